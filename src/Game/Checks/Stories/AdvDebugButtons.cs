namespace Adv.Debug;

/// <summary>Lays the developers' controls over every story, from <see cref="JoinStories"/> on and for as long as it lives.</summary>
public class AdvDebugEntry : SceneComponent
{
    [SceneField] SceneNode mPuppet2DDebugRoot = null!;

    public void JoinStories() => AdvManager.Began += CreateScriptSettingUI;

    protected override void OnDestroyed() => AdvManager.Began -= CreateScriptSettingUI;

    void CreateScriptSettingUI(AdvManager story)
    {
        var controls = Instantiate(mPuppet2DDebugRoot, story.Transform);
        controls.SetActive(true);
        var start = controls.GetComponentInChildren<ScriptStartButton>()!;
        start.Controller = AdvManager.ScriptController;
        start.Controller.StopScript();
        start.mOnStarted += start.Controller.StarScript;
    }
}

/// <summary>Holds a story back until the developer has set it up.</summary>
public class ScriptStartButton : SceneComponent
{
    [SceneField] SceneNode mRootObject = null!;

    public event Action? mOnStarted;

    public ScriptController? Controller { get; set; }

    protected override void OnWake() => GetComponent<UIButtonEvent>().OnClick(() =>
    {
        mOnStarted.Call();
        Destroy(mRootObject);
    });
}

/// <summary>Cycles the speed of all scripts; it is the usual one again when the button is gone.</summary>
public class TextSpeedButton : SceneComponent
{
    const int Fastest = 4;

    [SceneField] Label mLabel = null!;

    protected override void OnWake() => GetComponent<UIButtonEvent>().OnClick(() =>
    {
        CommandTimer.TimeScale = CommandTimer.TimeScale % Fastest + 1f;
        mLabel.Text = $"× {CommandTimer.TimeScale}倍速";
    });

    protected override void OnDestroyed() => CommandTimer.TimeScale = 1f;
}

/// <summary>Hides the developers' controls, or shows them.</summary>
public class UIOffButton : SceneComponent
{
    [SceneField] SceneNode mDebugUIList = null!;
    [SceneField] SceneNode mOffIcon = null!;

    public void OnPushed()
    {
        mDebugUIList.SetActive(!mDebugUIList.ActiveSelf);
        mOffIcon.SetActive(!mOffIcon.ActiveSelf);
    }

    protected override void OnWake() => GetComponent<UIButtonEvent>().OnClick(OnPushed);
}

/// <summary>A button that shows one of several words, and the next at each click.</summary>
public class DebugChoice : SceneComponent
{
    [SceneField] string m_caption = "";
    [SceneField] string[] m_words = [];
    int m_index;

    public event Action? Changed;

    public string Text => m_words[m_index];

    protected override void OnWake()
    {
        var button = GetComponent<UIButtonEvent>()!;
        button.UILabel.SetText($"{m_caption} {Text}");
        button.OnClick(() =>
        {
            m_index = (m_index + 1) % m_words.Length;
            button.UILabel.SetText($"{m_caption} {Text}");
            Changed.Call();
        });
    }
}
