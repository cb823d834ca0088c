namespace Velda;

/// <summary>A loading mark that fades in and out by a step a frame.</summary>
public class SmallLoadingUI : CachableSceneComponent
{
    /// <summary>The node's own, if no other is set.</summary>
    [SceneField] Widget? mWidget;

    /// <summary>Added in each frame while it is switched on.</summary>
    [SceneField] float mEnabledAlpha;

    /// <summary>Added in each frame while it is switched off; below 0.</summary>
    [SceneField] float mDisabledAlpha;

    bool mIsInit;

    /// <summary>Writing it does not show the node; <see cref="SetEnable"/> does.</summary>
    public new bool Enabled { get; set; }

    public void SetEnable(bool enabled)
    {
        Init();
        Node.SetActive(true);
        Enabled = enabled;
        Step();
    }

    /// <summary>Without fading: something else takes its place.</summary>
    public void HideAtOnce()
    {
        SetEnable(false);
        mWidget!.Alpha = 0f;
        Node.SetActive(false);
    }

    public void Init()
    {
        if (mIsInit) return;
        mIsInit = true;
        mWidget ??= GetComponent<Widget>();
        Enabled = false;
        Node.SetActive(false);
    }

    protected override void OnWake() => Init();

    protected override void OnUpdate() => Step();

    void Step()
    {
        mWidget!.Alpha = Math.Clamp(mWidget.Alpha + (Enabled ? mEnabledAlpha : mDisabledAlpha), 0f, 1f);
        if (mWidget.Alpha == 0f) Node.SetActive(false);
    }
}
