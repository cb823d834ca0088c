using System.Numerics;

namespace Velda.Engine;

/// <summary>A letter in its place.</summary>
/// <param name="Position">Where it begins on its line, in the space of the text's area.</param>
readonly record struct PlacedLetter(GlyphShape Shape, Vector2 Position, float Size, Color? Color, bool IsSlanted);

/// <summary>Breaks a text into lines and places its letters in an area. It knows nothing of pixels.</summary>
public sealed class TextLayout
{
    /// <summary>From one line to the next, as a share of the font size.</summary>
    const float LineStep = 1.25f;

    /// <summary>From the bottom of the square that a Japanese letter fills to the line that letters stand on.</summary>
    internal const float Descent = 0.12f;

    const float SmallestSize = 6;

    /// <summary>How much of its width a line fills at least when it ends with a phrase; less, where that saves a lost rest.</summary>
    const float ShortestPhraseLine = 0.45f, ShortestBeforeRest = 0.3f;

    /// <summary>Fewer letters than these look lost on a paragraph's last line.</summary>
    const int ShortestRest = 5;

    static readonly TextMarkup s_markup = new();

    readonly List<Letter> m_letters = [];
    readonly List<Line> m_lines = [];
    readonly List<PlacedLetter> m_placed = [];
    float m_scale;
    bool m_endsWithPhrases;

    /// <summary>The size of the printed lines.</summary>
    public Vector2 PrintedSize { get; private set; }
    public int LineCount => m_lines.Count;

    /// <summary>Letters that are shown, spaces and line ends included.</summary>
    public int LetterCount => m_placed.Count;

    internal IReadOnlyList<PlacedLetter> Letters => m_placed;

    internal IEnumerable<string> Lines => m_lines.Select(line =>
        string.Concat(m_letters[line.Start..line.End].Select(static letter => char.ConvertFromUtf32(letter.Code))));

    /// <summary>Grows with every <see cref="Build"/>.</summary>
    internal int Version { get; private set; }

    /// <param name="area">The text keeps within its width, and within its height when the style shrinks; a width of 0 is no limit.</param>
    public void Build(string? text, TextStyle style, Rect area)
    {
        Version++;
        s_markup.Read(text ?? "", style.HasMarkup, m_letters);
        m_scale = 1;
        m_endsWithPhrases = true;
        Break(style, area.Width);
        if (style.Shrinks ? !Fits(style, area) : IsCut)
        {
            // Where room is short, none is given away.
            m_endsWithPhrases = false;
            Break(style, area.Width);
        }
        while (style.Shrinks && m_scale > SmallestSize / style.Size && !Fits(style, area))
        {
            m_scale = MathF.Max(m_scale - 1 / style.Size, SmallestSize / style.Size);
            Break(style, area.Width);
        }
        Place(style, area);
    }

    bool Fits(TextStyle style, Rect area)
    {
        if (area.Width > 0 && PrintedSize.X > area.Width + 0.01f) return false;
        if (area.Height > 0 && PrintedSize.Y > area.Height + 0.01f) return false;
        return !IsCut;
    }

    bool IsCut => m_lines.Count > 0 && m_lines[^1].Next < m_letters.Count;

    void Break(TextStyle style, float width)
    {
        m_lines.Clear();
        // A text that shrinks into one line is not broken: that would cut it.
        if (width <= 0 || style is { Shrinks: true, MaxLines: 1 }) width = float.PositiveInfinity;
        for (var start = 0; start < m_letters.Count && (style.MaxLines == 0 || m_lines.Count < style.MaxLines);)
        {
            var line = ReadLine(style, start, width);
            m_lines.Add(line);
            start = line.Next;
        }
        Measure(style);
    }

    Line ReadLine(TextStyle style, int start, float width)
    {
        var (x, inkedTo, height) = (0f, 0f, 0f);
        // The line as it would be if it ended at the last place where it may.
        var broken = new Line(start, start, start, 0, 0);
        // The same for the last place where a phrase ends, and where one at least seems to.
        var (phrase, joint) = (broken, broken);
        for (var i = start; i < m_letters.Count; i++)
        {
            var letter = m_letters[i];
            if (letter.Code == '\n') return new(start, i, i + 1, x, height > 0 ? height : SizeOf(letter, style));
            if (i > start && LineRules.MayBreak(m_letters[i - 1].Code, letter.Code))
            {
                broken = new(start, i, i, inkedTo, height);
                if (m_endsWithPhrases && BeginsPhrase(i) && !EndsSoon(i))
                {
                    joint = broken;
                    if (!LineRules.JoinsWords(CodeAt(i - 2), CodeAt(i - 1), CodeAt(i))) phrase = broken;
                }
            }

            var right = x + AdvanceOf(letter, style);
            if (right - style.Spacing.X * m_scale > width + 0.01f && i > start && letter.Code != ' ')
            {
                var shortest = width * (EndsSoon(broken.End) ? ShortestBeforeRest : ShortestPhraseLine);
                if (phrase.Width > shortest) return phrase;
                if (joint.Width > shortest) return joint;
                return broken.End > start ? broken : new(start, i, i, inkedTo, height);
            }
            x = right;
            if (letter.Code != ' ') inkedTo = x;
            height = MathF.Max(height, SizeOf(letter, style));
        }
        return new(start, m_letters.Count, m_letters.Count, x, height);
    }

    bool BeginsPhrase(int at) => LineRules.EndsPhrase(CodeAt(at - 1), CodeAt(at), CodeAt(at + 1));

    /// <summary>0 beyond the text.</summary>
    int CodeAt(int at) => at >= 0 && at < m_letters.Count ? m_letters[at].Code : 0;

    bool EndsSoon(int start)
    {
        for (var i = start; i < start + ShortestRest; i++)
            if (i == m_letters.Count || m_letters[i].Code == '\n') return true;
        return false;
    }

    void Measure(TextStyle style)
    {
        var (width, height) = (0f, 0f);
        for (var i = 0; i < m_lines.Count; i++)
        {
            width = MathF.Max(width, m_lines[i].Width - style.Spacing.X * m_scale);
            height += i == 0 ? m_lines[i].Height : StepTo(m_lines[i], style);
        }
        PrintedSize = new(width, height);
    }

    void Place(TextStyle style, Rect area)
    {
        m_placed.Clear();
        var y = area.Max.Y - (area.Height - PrintedSize.Y) * style.VerticalAlign;
        for (var i = 0; i < m_lines.Count; i++)
        {
            var line = m_lines[i];
            y -= i == 0 ? line.Height : StepTo(line, style);
            var x = area.X + (area.Width - (line.Width - style.Spacing.X * m_scale)) * Share(style.Align);
            for (var at = line.Start; at < line.End; at++)
            {
                var letter = m_letters[at];
                m_placed.Add(
                    new(ShapeOf(letter, style), new(x, y + line.Height * Descent), SizeOf(letter, style), letter.Color, letter.IsSlanted));
                x += AdvanceOf(letter, style);
            }
        }
    }

    float StepTo(in Line line, TextStyle style) => line.Height * LineStep + style.Spacing.Y * m_scale;

    float SizeOf(in Letter letter, TextStyle style) => (letter.Size ?? style.Size) * m_scale;

    float AdvanceOf(in Letter letter, TextStyle style) =>
        ShapeOf(letter, style).Advance * SizeOf(letter, style) + style.Spacing.X * m_scale;

    static GlyphShape ShapeOf(in Letter letter, TextStyle style) =>
        (letter.IsBold ? style.Font.Bolder : style.Font).Shape(letter.Code);

    static float Share(TextAlign align) => align switch { TextAlign.Left => 0, TextAlign.Right => 1, _ => 0.5f };

    /// <param name="End">After the last letter.</param>
    /// <param name="Next">Where the next line begins.</param>
    /// <param name="Height">The size of its largest letter.</param>
    readonly record struct Line(int Start, int End, int Next, float Width, float Height);
}
