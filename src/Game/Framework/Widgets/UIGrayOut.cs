namespace Velda;

/// <summary>Darkens the widget of its node to show that it cannot be used, and gives it back its colours.</summary>
public class UIGrayOut : CachableSceneComponent
{
    const float GRAYOUT_COLOR = 0.5f;

    bool m_isGrayOut;
    Widget? m_uiWidget;
    Label? m_uiLabel;
    Color m_defaultColor;
    Color m_defaultEffectColor;
    string m_defaultSprite = "";
    UIGrayOut[] m_children = [];

    /// <summary>What the colours are multiplied by. Plain gray turns parchment olive, which therefore takes a violet one.</summary>
    [SceneField] public Color Gray { get; set; } = new(GRAYOUT_COLOR, GRAYOUT_COLOR, GRAYOUT_COLOR, 1f);

    /// <summary>Takes the place of the widget's sprite meanwhile: a red button would invite the player even in the dark.</summary>
    [SceneField] public string GraySprite { get; set; } = "";

    /// <summary>This one stays: it is dark by itself, and has another shape.</summary>
    [SceneField] public string KeptSprite { get; set; } = "";

    public bool IsGrayOut => m_isGrayOut;

    /// <summary>Told of every change of the whole tree below.</summary>
    public Action<bool>? OnChanged { get; set; }

    /// <summary>Notes the widget's own colours, once; every other operation does so first.</summary>
    public void Init()
    {
        if (m_uiWidget is not null) return;
        m_uiWidget = GetComponent<Widget>() ?? throw new InvalidOperationException($"{Name} has no widget to gray out");
        m_uiLabel = m_uiWidget as Label ?? GetComponent<Label>();
        NoteColors(m_uiWidget);
    }

    /// <summary>Gives the widget other colours of its own, whether or not it is grayed out now.</summary>
    public void Recolor(Action change)
    {
        var isGrayOut = m_isGrayOut;
        SetGrayOut(false);
        change();
        NoteColors(m_uiWidget!);
        SetGrayOut(isGrayOut);
    }

    public void SetGrayOut(bool isGrayOut) => SetGrayOut(isGrayOut, isForce: false);

    public void SetGrayOut(bool isGrayOut, bool isForce)
    {
        Init();
        if (m_isGrayOut == isGrayOut && !isForce) return;
        if (m_isGrayOut != isGrayOut && GraySprite != "" && m_uiWidget is SpriteWidget sprite) ExchangeSprite(sprite, isGrayOut);
        m_isGrayOut = isGrayOut;
        m_uiWidget!.Color = Shade(m_defaultColor);
        if (m_uiLabel is { } label) label.EffectColor = Shade(m_defaultEffectColor);
    }

    /// <summary>Sets the colours again that belong to the present state.</summary>
    public void UpdateGrayOut() => SetGrayOut(m_isGrayOut, isForce: true);

    /// <summary>Together with everything below that can be grayed out.</summary>
    public void SetGrayOutInChildren(bool isGrayOut)
    {
        if (m_children.Length == 0) m_children = Node.GetComponentsInChildren<UIGrayOut>(includeInactive: true);
        foreach (var child in m_children)
            if (child != null) child.SetGrayOut(isGrayOut);
        OnChanged.Call(isGrayOut);
    }

    void ExchangeSprite(SpriteWidget sprite, bool isGrayOut)
    {
        if (sprite.SpriteName == KeptSprite) return;
        if (isGrayOut) m_defaultSprite = sprite.SpriteName;
        sprite.SpriteName = isGrayOut ? GraySprite : m_defaultSprite;
    }

    void NoteColors(Widget widget) =>
        (m_defaultColor, m_defaultEffectColor) = (widget.Color, m_uiLabel is { } label ? label.EffectColor : Color.White);

    Color Shade(Color color) => m_isGrayOut ? color * Gray : color;
}
