namespace Velda;

/// <summary>Makes a button the screen's way back: while it is there, the back key does the same as a click on it.</summary>
public class BackButton : SceneComponent
{
    [SceneField] UIButtonEvent? m_Button;
    BoxArea? m_Collider;
    bool m_IsTutorialEnable;

    public Action? NotifyClickBegin { get; set; }
    public Action? NotifyClick { get; set; }

    /// <summary>Forgotten when it has been called.</summary>
    public Action? NotifyClickOnce { get; set; }

    public bool Enable
    {
        get => m_Collider != null && m_Collider.Enabled;
        set
        {
            if (m_Collider != null) m_Collider.Enabled = value;
        }
    }

    public static BackButton? AttachToButton(UIButtonEvent? button)
    {
        if (button == null) return null;
        var back = button.GetOrAddComponent<BackButton>();
        back.LinkButton(button);
        return back;
    }

    public void LinkButton(UIButtonEvent? button)
    {
        if (button != null) (m_Button, m_Collider) = (button, button.GetComponent<BoxArea>());
    }

    public void SetActive(bool isActive) => Node.SetActive(isActive);

    public void SetGrayout(bool isGrayout) => m_Button!.SetGrayoutInChildren(isGrayout);

    /// <summary>The back key works during the tutorial too.</summary>
    public void SetTutorialEnable(bool enable) => m_IsTutorialEnable = enable;

    public void ForceClick()
    {
        NotifyClick.Call();
        var once = NotifyClickOnce;
        NotifyClickOnce = null;
        once.Call();
    }

    protected override void OnWake() => LinkButton(m_Button != null ? m_Button : GetComponent<UIButtonEvent>());

    protected override void OnStart()
    {
        m_Button.OnBeginClick(() => NotifyClickBegin.Call());
        m_Button.OnClick(ForceClick);
    }

    protected override void OnEnabled() => AndroidBackKey.Instance.PushBackButtonEvent(OnBackKey);

    protected override void OnDisabled()
    {
        if (AndroidBackKey.IsInstanceExist) AndroidBackKey.Instance.PopBackButtonEvent(OnBackKey);
    }

    protected override void OnDestroyed()
    {
        (m_Button, m_Collider) = (null, null);
        NotifyClickBegin = NotifyClick = NotifyClickOnce = null;
    }

    void OnBackKey()
    {
        if (!IsRunning || !Enable || m_Button is not { IsGrayout: false } || LoadingManager.IsLoading || NavigationUI.IsPlaying) return;
        // What a tap has asked for just now isn't on its way yet, but its answer will need this screen.
        if (Protocol.ClientProtocol.IsAwaited()) return;
        if (!m_IsTutorialEnable && MngTutorialData.IsSynchronized && !MngTutorialData.IsEnd) return;
        m_Button.ForceOnClickWithoutAnimation();
    }
}

public static class BackButtonExtensions
{
    public static void OnClick(this BackButton? self, Action? action)
    {
        if (self != null) self.NotifyClick = action;
    }

    public static void OnClickOnce(this BackButton? self, Action? action)
    {
        if (self != null) self.NotifyClickOnce = action;
    }
}
