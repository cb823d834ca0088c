/*
 * Looks up the button's widget, sprite, gray-out and label on first use and keeps them, so nothing
 * has to be set up beforehand. The gray-out setters do nothing when that component is missing. The
 * default size is whatever the widget measures at the first request, so ask before resizing it.
 */
namespace Velda;

public partial class UIButtonEvent
{
    Widget? m_UIWidget;
    SpriteWidget? m_UISprite;
    UIGrayOut? m_UIGrayout;
    Label? m_UILabel;
    int m_DefaultWidth;
    int m_DefaultHeight;

    public Widget? UIWidget => Find(ref m_UIWidget);
    public SpriteWidget? UISprite => Find(ref m_UISprite);
    public UIGrayOut? UIGrayout => Find(ref m_UIGrayout);

    /// <summary>The first label on the node or below it.</summary>
    public Label? UILabel => m_UILabel != null ? m_UILabel : m_UILabel = Node.GetComponentInChildren<Label>(includeInactive: true);

    public bool IsGrayout => UIGrayout is { IsGrayOut: true };

    /// <summary>The width when it was asked for first.</summary>
    public int DefaultWidth
    {
        get
        {
            // Keeps the height too, so both defaults come from the same moment.
            KeepDefaultSize();
            return m_DefaultWidth;
        }
    }

    public int DefaultHeight
    {
        get
        {
            KeepDefaultSize();
            return m_DefaultHeight;
        }
    }

    public void SetSpriteName(string spriteName) => UISprite.SetSpriteName(spriteName);

    public void SetSpriteNameAndSnap(string spriteName) => UISprite.SetSpriteNameAndSnap(spriteName);

    public void SetGrayout(bool isGrayout)
    {
        if (UIGrayout is { } grayOut) grayOut.SetGrayOut(isGrayout);
    }

    public void SetGrayout(bool isGrayout, bool isColliderEnable)
    {
        // Without a gray-out component the collider stays as it was, whatever isColliderEnable
        // says.
        if (UIGrayout is not { } grayOut) return;
        grayOut.SetGrayOut(isGrayout);
        this.SetEnableCollider(isColliderEnable);
    }

    public void SetGrayoutInChildren(bool isGrayout)
    {
        if (UIGrayout is { } grayOut) grayOut.SetGrayOutInChildren(isGrayout);
    }

    public void SetGrayoutInChildren(bool isGrayout, bool isColliderEnable)
    {
        if (UIGrayout is not { } grayOut) return;
        grayOut.SetGrayOutInChildren(isGrayout);
        this.SetEnableCollider(isColliderEnable);
    }

    void KeepDefaultSize()
    {
        // Both at zero means nothing is kept yet: 200 by 0 stays, 0 by 0 is read again next time.
        if (m_DefaultWidth != 0 || m_DefaultHeight != 0 || UIWidget is not { } widget) return;
        (m_DefaultWidth, m_DefaultHeight) = (widget.Width, widget.Height);
    }

    /// <summary>
    /// A miss isn't remembered, so a component added later is still found.
    /// </summary>
    T? Find<T>(ref T? component) where T : Component => component != null ? component : component = GetComponent<T>();
}
