/*
 * Lays out coloured bars with text in a column, for profilers to write to. A profiler enters its
 * ProfileData through the static EntryProfileData, and the living ProfileManager creates the
 * widgets and places the rows by priority. From then on the profiler sets m_rate and the text, and
 * the manager stretches the bars in its late update. Text gathered after ResetText reaches the
 * screen only with ApplyText.
 */
using System.Text;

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

    /// <summary>1 fills the bar; more overruns it.</summary>
    public float m_rate;

    readonly StringBuilder m_sb = new();
    Label? m_label;
    PictureWidget m_foreground = null!, m_background = null!;

    public ProfileData() { }

    public ProfileData(string name, int priority, Color quadColor, Color textColor) =>
        (m_name, m_priority, m_quadColor, m_textColor) = (name, priority, quadColor, textColor);

    /// <summary>
    /// False until CreateUI has run. SetFontSize, SetTransfrom, ApplyText and Update need the
    /// widgets, so a row must be entered before they are called.
    /// </summary>
    public bool HasWidgets => m_label != null;

    public void CreateUI(Transform anchor)
    {
        // The bar's colour at half strength with the same alpha, so the unfilled part stays
        // visible behind the foreground.
        m_background = CreateUITexture(anchor, new(m_quadColor.R / 2, m_quadColor.G / 2, m_quadColor.B / 2, m_quadColor.A), depth: 0);
        m_foreground = CreateUITexture(anchor, m_quadColor, depth: 1);
        m_label = Create<Label>(anchor, m_textColor, depth: 2);
        m_label.Overflow = LabelOverflow.ResizeFreely;
    }

    public void SetFontSize(int size) => m_label!.FontSize = size;

    public void SetTransfrom(Vector3 topRight)
    {
        m_label!.Transform.LocalPosition = topRight - Vector3.UnitY * m_fontOffsetY;
        m_background.Transform.LocalPosition = m_foreground.Transform.LocalPosition = topRight;
    }

    public void ResetText() => m_sb.Clear();
    public void AppendText(string text) => m_sb.Append(text);
    public void AppendTextLine(string text) => m_sb.Append(text).Append('\n');
    public void ApplyText() => m_label!.Text = m_sb.ToString();

    /// <summary>
    /// The pivot is at the top right, so the bar grows to the left: 0.5 covers the right half.
    /// </summary>
    public void Update() => m_foreground.Transform.LocalScale = new(m_rate, 1f, 1f);

    PictureWidget CreateUITexture(Transform anchor, Color color, int depth)
    {
        var bar = Create<PictureWidget>(anchor, color, depth);
        bar.Texture = Texture.White;
        return bar;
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

    /// <summary>
    /// With no manager alive the row is dropped, not kept for later, and its HasWidgets stays
    /// false.
    /// </summary>
    public static void EntryProfileData(ProfileData data) => m_instance?.Add(data);

    public static ProfileData? FindProfileData(string name) => m_instance?.m_profileDataList.Find(data => data.m_name == name);

    protected override void OnWake() => m_instance = this;

    protected override void OnLateUpdate() => m_profileDataList.ForEach(static row => row.Update());

    protected override void OnDestroyed()
    {
        // A newer manager may already have taken the place in OnWake, and must not be cleared by
        // an older one.
        if (ReferenceEquals(m_instance, this)) m_instance = null;
    }

    void Add(ProfileData data)
    {
        m_profileDataList.Add(data);
        data.CreateUI(Transform);
        data.SetFontSize(m_fonSize);
        var place = Vector3.Zero;
        // Places the whole column again, since a new row may belong in the middle. OrderBy is
        // stable, so equal priorities keep their order of entry. With height 14 and space 1 the
        // rows stand at 0, -15 and -30.
        foreach (var row in m_profileDataList.OrderBy(static row => row.m_priority))
        {
            row.SetTransfrom(place);
            place.Y -= row.m_size.Y + m_space;
        }
    }
}
