namespace Velda;

/// <summary>The one way of all screens to header and footer. Without them, everything here does nothing.</summary>
/// <remarks>The first screen that brings a header and footer keeps them for all that follow.</remarks>
public class HeaderFooterManager : CSingletonSceneComponent<HeaderFooterManager>
{
    [SceneField] HeaderFooterObject? m_HeaderFooterObject;

    /// <summary>The header knows the player.</summary>
    public static bool IsInitialized { get; private set; }

    HeaderFooterObject? Target => m_HeaderFooterObject != null ? m_HeaderFooterObject : null;

    public bool IsActive => Target?.IsActive ?? false;
    public bool IsHeaderActive => Target?.IsHeaderActive ?? false;
    public bool IsFootetrActive => Target?.IsFootetrActive ?? false;
    public uint Orb => Target?.Header.Orb ?? 0;
    public uint Money => Target?.Header.Money ?? 0;
    public uint Stamina => Target?.Header.Stamina ?? 0;
    public long StaminaRecoveryTime => Target?.Header.StaminaRecoveryTime ?? 0;

    public void SetActive(bool active, bool headerActive = true, bool footerActive = true) =>
        Target?.SetActive(active, headerActive, footerActive);
    public void SetPageTitle(PageTitleKey pageTitleKey) => Target?.SetPageTitle(pageTitleKey);
    public void SetTouchEnable(bool isEnable) => Target?.SetTouchEnable(isEnable);
    public void SetTouchEnableWithOutGrayOut(bool isEnable) => Target?.SetTouchEnableWithOutGrayOut(isEnable);
    public void SetActiveButtonSprite(string? sceneName) => Target?.Footer.SetActiveButtonSprite(sceneName);
    public void UpdateTime() => Target?.Header.UpdateTime();

    /// <summary>A button of the main menu, for explanations that point at it.</summary>
    public UIButtonEvent? GetButton(FooterMenu.Button button) => Target?.Footer.GetButton(button);

    /// <summary>Once for the process, and once more after each <see cref="Destroy"/>.</summary>
    public void Init()
    {
        if (IsInitialized || Target is not { } target) return;
        IsInitialized = true;
        target.Header.Init();
    }

    public void Destroy()
    {
        IsInitialized = false;
        Destroy(Node);
    }

    protected override void OnWake()
    {
        if (Instance == this)
        {
            Node.SurviveSceneChange();
            if (Target == null) m_HeaderFooterObject = Scene.FindComponent<HeaderFooterObject>();
            if (Target != null) return;
        }
        else if (Instance.Target == null && Scene.FindComponent<HeaderFooterObject>() is { } found)
        {
            found.Transform.SetParent(Instance.Transform);
            Instance.m_HeaderFooterObject = found;
            Instance.Init();
        }
        Destroy(Node);
    }
}
