namespace Velda;

/// <summary>
/// Gives each press of the back key (Escape) one meaning: the newest one-shot listener, else the top dialog, else the newest back button.
/// </summary>
public class AndroidBackKey : CSingletonSceneComponent<AndroidBackKey>
{
    readonly List<Action?> m_GeneralOnceStack = [];
    readonly List<Action?> m_BackButtonStack = [];
    bool m_isPressed;

    /// <summary>Errors can be answered all the same: what loads may be waiting for the answer.</summary>
    static bool IsClosedByLoading => LoadingManager.IsLoading && !ErrorDialogManager.IsShowing;

    /// <summary>Called for one press only.</summary>
    public void AddBackKeyEvent(Action? action) => m_GeneralOnceStack.Add(action);

    public void RemoveBackKeyEvent(Action? action) => RemoveLast(m_GeneralOnceStack, action);

    public void ClearBackKeyEvent() => m_GeneralOnceStack.Clear();

    /// <summary>Called for every press while it is the newest.</summary>
    public void PushBackButtonEvent(Action? action) => m_BackButtonStack.Add(action);

    public void PopBackButtonEvent(Action? action) => RemoveLast(m_BackButtonStack, action);

    public void ClearBackButtonEvent() => m_BackButtonStack.Clear();

    protected override void OnWake()
    {
        if (Instance == this) Node.SurviveSceneChange();
        else Destroy(Node);
    }

    protected override void OnEnabled() => Pointer.BackPressed += Hear;

    protected override void OnDisabled() => Pointer.BackPressed -= Hear;

    /// <summary>Not called for a press that only leaves a text field.</summary>
    void Hear() => m_isPressed = true;

    /// <summary>Holding the key is one press, which counts when it ends.</summary>
    protected override void OnLateUpdate()
    {
        if (!m_isPressed || Input.IsDown(Key.Escape)) return;
        m_isPressed = false;
        if (!UIButtonEvent.AlwaysBlocksInput && !IsClosedByLoading) Press();
    }

    void Press()
    {
        if (m_GeneralOnceStack.Count > 0)
        {
            var once = m_GeneralOnceStack[^1];
            m_GeneralOnceStack.RemoveAt(m_GeneralOnceStack.Count - 1);
            once.Call();
        }
        else if (DialogBehaviour.ActiveStack is [.., var dialog])
        {
            if (dialog.CloseByAndroidBackKey()) LocalSoundDataKey.SE0003.Play();
        }
        else if (m_BackButtonStack.Count > 0)
        {
            m_BackButtonStack[^1].Call();
        }
    }

    static void RemoveLast(List<Action?> stack, Action? action)
    {
        var index = stack.LastIndexOf(action);
        if (index >= 0) stack.RemoveAt(index);
    }
}
