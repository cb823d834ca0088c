/*
 * HeaderFooterManager passes the screens' calls on to this object, which spreads them over the
 * header, the footer and the title. On waking it picks the background sprites for phones with or
 * without a notch. The title has two separate switches: SetActive works on its node, SetPageTitle
 * on its widget, so a new title doesn't bring back a hidden bar.
 */
namespace Velda;

/// <summary>The header with the player's status, the footer with the main menu, and the page's title between them.</summary>
public class HeaderFooterObject : SceneComponent
{
    [SceneField] HeaderStatus m_HeaderUI = null!;
    [SceneField] SceneNode? m_HeaderGeneralTopSprite;
    [SceneField] SceneNode? m_HeaderIPhoneXTopSprite;
    [SceneField] SceneNode m_FooterUI = null!;
    [SceneField] SceneNode? m_FooterGeneralBackSprite;
    [SceneField] SceneNode? m_FooterIphoneXBackSprite;
    [SceneField] FooterMenu m_HomeButtonsUI = null!;
    [SceneField] Widget m_PageTitleRoot = null!;
    [SceneField] SpriteWidget m_PageTitleSprite = null!;

    public bool IsActive { get; private set; }
    /// <summary>
    /// Asks the hierarchy, so it is also false when a parent is switched off.
    /// </summary>
    public bool IsHeaderActive => m_HeaderUI.Node.ActiveInHierarchy;
    public bool IsFootetrActive => m_FooterUI.ActiveInHierarchy;
    public HeaderStatus Header => m_HeaderUI;
    public FooterMenu Footer => m_HomeButtonsUI;

    protected override void OnWake()
    {
        var hasNotch = VeldaNativePlugin.IsIPhoneX();
        Show(m_HeaderGeneralTopSprite, !hasNotch);
        Show(m_FooterGeneralBackSprite, !hasNotch);
        Show(m_HeaderIPhoneXTopSprite, hasNotch);
        Show(m_FooterIphoneXBackSprite, hasNotch);
    }

    static void Show(SceneNode? node, bool isShown)
    {
        if (node != null) node.SetActive(isShown);
    }

    public void SetActive(bool active, bool headerActive, bool footerActive)
    {
        // Keeps only the first flag: after (true, false, false) IsActive is true and the title's
        // node is on, though header and footer are both hidden.
        IsActive = active;
        m_HeaderUI.Node.SetActive(active && headerActive);
        m_FooterUI.SetActive(active && footerActive);
        m_PageTitleRoot.Node.SetActive(active);
    }

    public void SetPageTitle(PageTitleKey pageTitleKey)
    {
        m_PageTitleRoot.Enabled = pageTitleKey != PageTitleKey.None;
        var sprite = pageTitleKey == PageTitleKey.None ? null : SpriteOf(pageTitleKey.ToString());
        // A key without a row or sprite name hides only the sprite; the title's root stays
        // enabled. For None both go.
        m_PageTitleSprite.Node.SetActive(!string.IsNullOrEmpty(sprite));
        if (!string.IsNullOrEmpty(sprite)) m_PageTitleSprite.SetSpriteNameAndSnap(sprite);
    }

    /// <summary>
    /// Rows hold the key as text, so the enum's member name must match it exactly. Null if the
    /// table isn't there or has no such row.
    /// </summary>
    static string? SpriteOf(string key) => PageTitleMstTable.Instance?.FirstOrDefault(row => row.PageTitleKey == key)?.SpriteName;

    public void SetTouchEnable(bool isEnable)
    {
        m_HeaderUI.SetTouchEnable(isEnable);
        m_HomeButtonsUI.SetTouchEnable(isEnable);
    }

    public void SetTouchEnableWithOutGrayOut(bool isEnable)
    {
        m_HeaderUI.SetTouchEnableWithOutGrayOut(isEnable);
        m_HomeButtonsUI.SetTouchEnableWithOutGrayOut(isEnable);
    }
}
