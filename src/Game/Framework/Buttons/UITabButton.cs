namespace Velda;

/// <summary>One tab of a bar: once chosen it stays so, and takes no touches, until its owner chooses another.</summary>
public class UITabButton : CachableSceneComponent
{
    readonly ReactiveProperty<bool> m_IsSelected = new();
    bool m_IsAwake;

    [SceneField] public UIButtonEvent m_Btn = null!;

    /// <summary>Shows while the tab is chosen.</summary>
    [SceneField] public SceneNode? m_TabOnObject;

    /// <summary>Its sprite is named "..._1", and "..._2" while the tab is chosen.</summary>
    [SceneField] public SpriteWidget? m_TabOnTextSprite;

    public Func<bool>? mAskIfCanClick { set => m_Btn.mAskIfCanClick = value; }

    protected override void OnWake() => SetUp();

    public void SetTab(bool on)
    {
        SetUp();
        m_IsSelected.Value = on;
    }

    /// <summary>The tab is chosen before the action runs.</summary>
    public void OnClickEvent(Action? onClick)
    {
        SetUp();
        m_Btn.OnClick(() =>
        {
            m_IsSelected.Value = true;
            onClick.Call();
        });
    }

    /// <summary>The width of everything but the caption. Touch areas follow their widgets by themselves.</summary>
    public void SetWidth(int value)
    {
        SetUp();
        if (m_TabOnTextSprite == null) return;
        foreach (var sprite in Node.GetComponentsInChildren<SpriteWidget>(includeInactive: true))
            if (sprite != m_TabOnTextSprite) sprite.Width = value;
    }

    void SetUp()
    {
        if (m_IsAwake) return;
        m_IsAwake = true;
        m_IsSelected.Subscribe(Show).AddTo(this);
    }

    void Show(bool isSelected)
    {
        if (m_TabOnObject != null) m_TabOnObject.SetActive(isSelected);
        if (m_TabOnTextSprite != null)
        {
            var (from, to) = isSelected ? ("_1", "_2") : ("_2", "_1");
            m_TabOnTextSprite.SetSpriteName(m_TabOnTextSprite.SpriteName.Replace(from, to, StringComparison.Ordinal));
        }
        m_Btn.SetEnableCollider(!isSelected);
    }
}
