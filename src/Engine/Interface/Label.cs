using System.Numerics;

namespace Velda.Engine;

public enum LabelOverflow
{
    /// <summary>Takes a smaller font until the text fits into the widget.</summary>
    ShrinkContent,
    /// <summary>Leaves out the lines that don't fit.</summary>
    ClampContent,
    /// <summary>The widget takes the text's size; lines end only where the text says so.</summary>
    ResizeFreely,
    /// <summary>The widget keeps its width and takes the text's height.</summary>
    ResizeHeight,
}

public enum LabelAlignment
{
    /// <summary>To the side on which the pivot is.</summary>
    Automatic,
    Left,
    Center,
    Right,
}

public enum FontWeight
{
    Regular,
    Bold,
    Heavy,
}

/// <summary>Shows text. Those that players typed switch <see cref="UsesMarkup"/> off.</summary>
public class Label : DrawnWidget
{
    readonly TextLayout m_layout = new();
    readonly TextMesh m_mesh = new();
    readonly TextStyle m_style = new();
    string m_text = "";
    float m_fontSize = 24f;
    FontWeight m_weight = FontWeight.Bold;
    TextEffect m_effect;
    Color m_effectColor = Color.Black;
    Vector2 m_effectDistance = Vector2.One;
    Vector2 m_spacing;
    LabelOverflow m_overflow;
    LabelAlignment m_alignment;
    bool m_hasGradient;
    Color m_gradientTop = Color.White;
    Color m_gradientBottom = new(0.7f, 0.7f, 0.7f);
    int m_maxLines;
    bool m_usesMarkup = true;
    bool m_isLaidOut;
    bool m_isResizing;

    static Label() => Screen.Resized += RepaintAll;

    /// <summary>Letters are painted for the size at which the screen shows them: who zooms a camera over labels says so here.</summary>
    public static void RepaintAll()
    {
        foreach (var label in Scene.FindComponents<Label>()) label.MarkStale();
    }

    [SceneField] public string Text { get => m_text; set => Set(ref m_text, value ?? ""); }
    [SceneField] public float FontSize { get => m_fontSize; set => Set(ref m_fontSize, Math.Max(value, 1f)); }
    [SceneField] public FontWeight Weight { get => m_weight; set => Set(ref m_weight, value); }
    [SceneField] public TextEffect Effect { get => m_effect; set => Set(ref m_effect, value); }
    [SceneField] public Color EffectColor { get => m_effectColor; set => Set(ref m_effectColor, value); }

    /// <summary>How far the shadow falls, to the right and down, or how wide the outline is.</summary>
    [SceneField] public Vector2 EffectDistance { get => m_effectDistance; set => Set(ref m_effectDistance, value); }

    /// <summary>Extra room between letters (x) and lines (y).</summary>
    [SceneField] public Vector2 Spacing { get => m_spacing; set => Set(ref m_spacing, value); }
    [SceneField] public bool HasGradient { get => m_hasGradient; set => Set(ref m_hasGradient, value); }
    [SceneField] public Color GradientTop { get => m_gradientTop; set => Set(ref m_gradientTop, value); }
    [SceneField] public Color GradientBottom { get => m_gradientBottom; set => Set(ref m_gradientBottom, value); }
    [SceneField] public LabelOverflow Overflow { get => m_overflow; set => Set(ref m_overflow, value); }
    [SceneField] public LabelAlignment Alignment { get => m_alignment; set => Set(ref m_alignment, value); }

    /// <summary>0 means as many as fit.</summary>
    [SceneField] public int MaxLines { get => m_maxLines; set => Set(ref m_maxLines, value); }

    /// <summary>Whether codes such as "[FF0000]" colour the text.</summary>
    [SceneField] public bool UsesMarkup { get => m_usesMarkup; set => Set(ref m_usesMarkup, value); }

    /// <summary>How many letters show, from the first.</summary>
    public int VisibleLetters
    {
        get => m_mesh.VisibleLetters;
        set
        {
            if (m_mesh.VisibleLetters == value) return;
            m_mesh.VisibleLetters = value;
            MarkStale();
        }
    }

    /// <summary>All letters, without markup.</summary>
    public int LetterCount => Layout.LetterCount;

    public int LineCount => Layout.LineCount;

    /// <summary>The lines into which the text is broken.</summary>
    public IEnumerable<string> Lines => Layout.Lines;

    /// <summary>The size that the text takes up.</summary>
    public Vector2 PrintedSize => Layout.PrintedSize;

    internal TextLayout Layout
    {
        get
        {
            if (!m_isLaidOut) LayOut();
            return m_layout;
        }
    }

    void LayOut()
    {
        m_isLaidOut = true;
        UpdateStyle();
        switch (m_overflow)
        {
            case LabelOverflow.ResizeFreely:
                m_layout.Build(m_text, m_style, default);
                Resize((int)MathF.Ceiling(m_layout.PrintedSize.X), (int)MathF.Ceiling(m_layout.PrintedSize.Y));
                break;
            case LabelOverflow.ResizeHeight:
                m_layout.Build(m_text, m_style, LocalArea);
                Resize(Width, (int)MathF.Ceiling(m_layout.PrintedSize.Y));
                break;
        }
        m_layout.Build(m_text, m_style, LocalArea);
        if (m_overflow == LabelOverflow.ClampContent) Clamp();
    }

    void UpdateStyle()
    {
        m_style.Font = m_weight switch
        {
            FontWeight.Regular => Font.Regular,
            FontWeight.Heavy => Font.Heavy,
            _ => Font.Bold,
        };
        (m_style.Size, m_style.Spacing, m_style.HasMarkup) = (m_fontSize, m_spacing, m_usesMarkup);
        (m_style.Effect, m_style.EffectColor, m_style.EffectDistance) = (m_effect, m_effectColor, m_effectDistance);
        m_style.Align = m_alignment == LabelAlignment.Automatic ? (TextAlign)((int)Pivot % 3) : (TextAlign)(m_alignment - 1);
        m_style.VerticalAlign = 1f - Pivot.Share().Y;
        m_style.Gradient = m_hasGradient ? (m_gradientTop, m_gradientBottom) : null;
        m_style.MaxLines = m_maxLines;
        m_style.Shrinks = m_overflow == LabelOverflow.ShrinkContent;
    }

    void Clamp()
    {
        while (m_layout.LineCount > 1 && m_layout.PrintedSize.Y > Height)
        {
            m_style.MaxLines = m_layout.LineCount - 1;
            m_layout.Build(m_text, m_style, LocalArea);
        }
    }

    void Resize(int width, int height)
    {
        m_isResizing = true;
        SetSize(width, height);
        m_isResizing = false;
    }

    private protected override void OnChanged()
    {
        MarkStale();
        if (m_isResizing) return;
        m_isLaidOut = false;
        // Whoever sets a text may ask for the widget's size right afterwards.
        if (IsRunning && m_overflow is LabelOverflow.ResizeFreely or LabelOverflow.ResizeHeight) LayOut();
    }

    private protected override void Fill(DrawItem item, in Matrix3x2 toWorld, Color tint)
    {
        m_style.Color = tint with { A = 1f };
        var camera = Camera.ThatShows(Node.Layer);
        var pixelsPerUnit = camera is null ? Screen.Height / 2f : camera.View.PixelsPerUnit;
        m_mesh.Write(item, Layout, m_style, toWorld, pixelsPerUnit, tint.A);
        if (!m_mesh.IsFinal) MarkStaleNextFrame();
    }

    /// <summary>Where the next letter stands after a number of them: the middle of its height, in the label's own space.</summary>
    internal Vector2 PlaceAfter(int count)
    {
        var letters = Layout.Letters;
        var half = new Vector2(0f, FontSize * 0.38f);
        if (letters.Count == 0) return new Vector2(LocalArea.X + LocalArea.Width * (int)m_style.Align * 0.5f, LocalArea.Center.Y);
        if (count < letters.Count) return letters[count].Position + half;
        var last = letters[^1];
        return last.Position + new Vector2(last.Shape.Advance * last.Size, 0f) + half;
    }
}
