namespace Velda;

/// <summary>The bag into which rewards fly: it opens, gulps at each arrival, and closes after the last.</summary>
public class SuctionBag : SceneComponent
{
    public const string DefaultBlueprintPath = "UI/Scenens/Common/SuctionBag/SuctionBag.blueprint";

    const string SkipTrigger = "Skip";
    const float AmountFade = 0.15f;

    readonly List<SuctionBagNode> m_NodeList = [];

    [SceneField] AnimatorHandler? m_Animation;

    /// <summary>Seconds between the starts of two rewards.</summary>
    [SceneField] float m_SuckTimeInterval = 0.1333333f;

    /// <summary>Seconds of one flight.</summary>
    [SceneField] float m_SuckDuration = 0.5f;
    [SceneField] SuctionBagSettings? m_Settings;

    SingleTask m_SuctionTask = new();
    Action? m_OnSuckComplete;

    public void Show(Action? onComplete) => PlayAnimation("Show", onComplete);

    public void ShowImmediately() => PlayAnimation("Show_End", null);

    public void Hide(Action? onComplete) => PlayAnimation("Hide", onComplete);

    public void HideImmediately() => PlayAnimation("Hide_End", null);

    public void SkipShow() => SkipAnimation();

    public void SkipHide() => SkipAnimation();

    /// <summary>Lets reward icons fly in, the first in front of all others.</summary>
    /// <param name="rewards">The icons, or whatever stands on their nodes.</param>
    public void SuckReward(IEnumerable<Component> rewards, Action? onComplete)
    {
        var icons = rewards.Where(static reward => reward != null).Select(IconOf).ToList();
        var depth = 0;
        foreach (var icon in icons.AsEnumerable().Reverse())
        {
            depth = Stack(icon, depth);
            icon.EnableButton(false);
        }
        Suck(
            icons.Select(static icon => icon.GetOrAddComponent<SuctionBagNode>()),
            static (node, ended) => IconOf(node).FadeOutAmount(AmountFade, ended),
            static node => IconOf(node).HideRarityEffect(),
            onComplete);
    }

    /// <summary>Lets the nodes fly in, one after another.</summary>
    /// <param name="onNodeChangeParent">Readies a node that now belongs to the bag, and says when it may fly.</param>
    /// <param name="onNodeMoveBegin">A node takes off.</param>
    public void Suck(
        IEnumerable<SuctionBagNode> nodes,
        Action<SuctionBagNode, Action>? onNodeChangeParent,
        Action<SuctionBagNode>? onNodeMoveBegin,
        Action? onComplete)
    {
        m_SuctionTask.Clear();
        m_NodeList.Clear();
        m_NodeList.AddRange(nodes);
        m_OnSuckComplete = onComplete;
        m_SuctionTask = new SingleTask { ended => PlayAnimation("Open", ended) };
        if (m_NodeList.Count > 0)
        {
            m_SuctionTask.Add(ended => TakeOver(onNodeChangeParent, ended));
            m_SuctionTask.Add(ended => Fly(onNodeMoveBegin, ended));
        }
        m_SuctionTask.Add(ended => PlayAnimation("Close", ended));
        m_SuctionTask.Play(Complete);
    }

    /// <summary>Hides what still flies, and closes the bag.</summary>
    public void SkipSuck()
    {
        if (m_SuctionTask.IsEmpty || IsClosing) return;
        m_SuctionTask.Clear();
        m_SuctionTask = new SingleTask();
        foreach (var node in m_NodeList) node.SetActive(false);
        PlayAnimation("Close", Complete);
    }

    /// <param name="onComplete">Called when the state has ended, unless another one is played before.</param>
    public void PlayAnimation(string stateName, Action? onComplete)
    {
        if (m_Animation == null)
        {
            onComplete.Call();
            return;
        }
        m_Animation.Play(stateName, onComplete);
        // A skip that was meant for an earlier state.
        m_Animation.ResetTrigger(SkipTrigger);
    }

    public void SkipAnimation()
    {
        if (m_Animation != null) m_Animation.SetTrigger(SkipTrigger);
    }

    protected override void OnDestroyed()
    {
        m_SuctionTask.Clear();
        m_OnSuckComplete = null;
        foreach (var node in m_NodeList) node.DestroySceneNodeIfExists();
        m_NodeList.Clear();
    }

    static RewardIcon IconOf(Component reward) => reward.GetComponent<RewardIcon>()!;

    /// <summary>Moves all widgets of an icon forward.</summary>
    /// <returns>The first depth in front of them.</returns>
    static int Stack(Component icon, int depth)
    {
        var next = depth;
        foreach (var widget in icon.Node.GetComponentsInChildren<Widget>())
        {
            widget.Depth += depth;
            next = Math.Max(next, widget.Depth + 1);
        }
        return next;
    }

    bool IsClosing => m_Animation != null && m_Animation.Animator.GetCurrentState().Name is "Close" or "Close_End";

    void TakeOver(Action<SuctionBagNode, Action>? onNodeChangeParent, Action onCompleted)
    {
        var tasks = new MultiTask();
        foreach (var node in m_NodeList)
        {
            node.SetParent(this);
            if (onNodeChangeParent is not null) tasks.Add(ended => onNodeChangeParent(node, ended));
        }
        tasks.Play(onCompleted);
    }

    /// <summary>Done when the bag has gulped down the last one.</summary>
    void Fly(Action<SuctionBagNode>? onNodeMoveBegin, Action onCompleted)
    {
        var curve = m_Settings == null ? null : m_Settings.NodeMoveCurve;
        for (var i = 0; i < m_NodeList.Count; i++)
        {
            var isLast = i == m_NodeList.Count - 1;
            m_NodeList[i].Move(curve, i * m_SuckTimeInterval, m_SuckDuration, onNodeMoveBegin, () =>
            {
                PlayAnimation("Suck", isLast ? onCompleted : null);
                SoundDataKey.SE0602.Play();
            });
        }
    }

    void Complete()
    {
        var completed = m_OnSuckComplete;
        m_OnSuckComplete = null;
        completed.Call();
    }
}

/// <summary>How rewards fly into the bag.</summary>
public class SuctionBagSettings : DataAsset
{
    /// <summary>From the share of the time to the share of the way.</summary>
    [SceneField("nodeMoveCurve")] public Curve NodeMoveCurve { get; private set; } = new();
}
