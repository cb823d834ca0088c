namespace Velda.DebugMenu;

/// <summary>A row of the profilers: a bar under a text.</summary>
public class ProfileData
{
    [SceneField] public string m_name = "";

    /// <summary>Lower ones stand higher up.</summary>
    [SceneField] public int m_priority;
    [SceneField] public Vector2 m_size = new(160f, 14f);
    [SceneField] public float m_fontOffsetY = 2f;
    [SceneField] public Color m_quadColor = Color.Black;
    [SceneField] public Color m_textColor = Color.White;

    Label? m_label;
    PictureWidget m_foreground = null!, m_background = null!;

    public bool HasWidgets => m_label != null;

    public void CreateUI(Transform anchor, int fontSize)
    {
        m_background = Create<PictureWidget>(anchor, new(m_quadColor.R / 2, m_quadColor.G / 2, m_quadColor.B / 2, m_quadColor.A), depth: 0);
        m_foreground = Create<PictureWidget>(anchor, m_quadColor, depth: 1);
        m_background.Texture = m_foreground.Texture = Texture.White;
        m_label = Create<Label>(anchor, m_textColor, depth: 2);
        (m_label.Overflow, m_label.FontSize) = (LabelOverflow.ResizeFreely, fontSize);
    }

    public void SetTransfrom(Vector3 topRight)
    {
        m_label!.Transform.LocalPosition = topRight - Vector3.UnitY * m_fontOffsetY;
        m_background.Transform.LocalPosition = m_foreground.Transform.LocalPosition = topRight;
    }

    /// <param name="rate">1 fills the bar; more overruns it.</param>
    public void Show(string text, double rate)
    {
        m_label!.Text = text;
        m_foreground.Transform.LocalScale = new((float)rate, 1f, 1f);
    }

    T Create<T>(Transform anchor, Color color, int depth) where T : Widget, new()
    {
        var widget = new SceneNode(m_name, anchor) { Layer = anchor.Node.Layer }.AddComponent<T>();
        (widget.Pivot, widget.Color, widget.Depth) = (Pivot.TopRight, color, depth);
        widget.SetSize((int)m_size.X, (int)m_size.Y);
        return widget;
    }
}

/// <summary>The column of the profilers' rows, which hangs down from its node.</summary>
public class ProfileManager : SceneComponent
{
    static ProfileManager? m_instance;

    readonly List<ProfileData> m_profileDataList = [];
    [SceneField] float m_space = 1f;
    [SceneField] int m_fonSize = 16;

    public static ProfileManager? GetInstance() => m_instance;

    public static void EntryProfileData(ProfileData data) => m_instance?.Add(data);

    public static ProfileData? FindProfileData(string name) => m_instance?.m_profileDataList.Find(data => data.m_name == name);

    protected override void OnWake() => m_instance = this;

    protected override void OnDestroyed()
    {
        if (ReferenceEquals(m_instance, this)) m_instance = null;
    }

    void Add(ProfileData data)
    {
        m_profileDataList.Add(data);
        data.CreateUI(Transform, m_fonSize);
        var place = Vector3.Zero;
        foreach (var row in m_profileDataList.OrderBy(static row => row.m_priority))
        {
            row.SetTransfrom(place);
            place.Y -= row.m_size.Y + m_space;
        }
    }
}
