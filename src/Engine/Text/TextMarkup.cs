using System.Globalization;
using System.Text;

namespace Velda.Engine;

/// <summary>A letter with what the codes before it say.</summary>
/// <param name="Color">None means the text's own.</param>
/// <param name="Size">None means the text's own.</param>
record struct Letter(int Code, Color? Color, float? Size, bool IsBold, bool IsSlanted);

/// <summary>
/// Takes the codes out of a text: [RRGGBB] and [RRGGBBAA] up to [-], and color, size, b and i in angle brackets up to their
/// closing forms. Whatever is no code stays as it stands.
/// </summary>
sealed class TextMarkup
{
    static readonly Dictionary<string, Color> s_names = new(StringComparer.OrdinalIgnoreCase)
    {
        ["black"] = Color.Black,
        ["white"] = Color.White,
        ["red"] = new(1, 0, 0),
        ["green"] = new(0, 1, 0),
        ["blue"] = new(0, 0, 1),
        ["yellow"] = new(1, 1, 0),
        ["cyan"] = new(0, 1, 1),
        ["magenta"] = new(1, 0, 1),
        ["gray"] = new(0.5f, 0.5f, 0.5f),
        ["grey"] = new(0.5f, 0.5f, 0.5f),
        ["orange"] = new(1, 0.65f, 0),
        ["purple"] = new(0.5f, 0, 0.5f),
    };

    readonly Stack<Color> m_colors = new();
    readonly Stack<float> m_sizes = new();
    int m_bold;
    int m_slanted;

    public void Read(string text, bool hasMarkup, List<Letter> letters)
    {
        letters.Clear();
        m_colors.Clear();
        m_sizes.Clear();
        (m_bold, m_slanted) = (0, 0);
        for (var rest = text.AsSpan(); !rest.IsEmpty;)
        {
            var length = hasMarkup ? ReadCode(rest) : 0;
            if (length == 0)
            {
                Rune.DecodeFromUtf16(rest, out var letter, out length);
                if (letter.Value != '\r') letters.Add(new(letter.Value, Top(m_colors), Top(m_sizes), m_bold > 0, m_slanted > 0));
            }
            rest = rest[length..];
        }
    }

    /// <summary>The length of the code that the text begins with, or 0.</summary>
    int ReadCode(ReadOnlySpan<char> text)
    {
        if (text[0] is not ('[' or '<')) return 0;
        var end = text.IndexOf(text[0] == '[' ? ']' : '>');
        if (end < 2) return 0;
        var code = text[1..end];
        return (text[0] == '[' ? ApplyBracket(code) : ApplyTag(code)) ? end + 1 : 0;
    }

    bool ApplyBracket(ReadOnlySpan<char> code)
    {
        if (code is "-")
        {
            m_colors.TryPop(out _);
            return true;
        }
        if (code[0] == '#' || !Color.TryParse(code, out var color)) return false;
        m_colors.Push(color);
        return true;
    }

    bool ApplyTag(ReadOnlySpan<char> code)
    {
        switch (code)
        {
            case "b": m_bold++; return true;
            case "/b": m_bold--; return true;
            case "i": m_slanted++; return true;
            case "/i": m_slanted--; return true;
            case "/color": m_colors.TryPop(out _); return true;
            case "/size": m_sizes.TryPop(out _); return true;
        }
        if (code.StartsWith("color=") && ReadColor(code[6..].Trim('"'), out var color))
        {
            m_colors.Push(color);
            return true;
        }
        if (code.StartsWith("size=") && float.TryParse(code[5..].Trim('"'), CultureInfo.InvariantCulture, out var size) && size > 0)
        {
            m_sizes.Push(size);
            return true;
        }
        return false;
    }

    static bool ReadColor(ReadOnlySpan<char> text, out Color color) =>
        text.StartsWith("#") ? Color.TryParse(text, out color) : s_names.TryGetValue(text.ToString(), out color);

    static T? Top<T>(Stack<T> stack) where T : struct => stack.TryPeek(out var top) ? top : null;
}
