using Fibra;

namespace Velda;

/// <summary>How a text that players write about themselves is brought into form.</summary>
/// <param name="Length">The most characters that are kept.</param>
public sealed record PlayerTextRule(int Length, bool HasBlanks = true)
{
    public static readonly PlayerTextRule UserName = new(10), Nickname = new(8, HasBlanks: false), Comment = new(20);

    /// <summary>The most characters in the field: what is yet to be converted needs more room.</summary>
    public int TypedLength => Length * 2;

    public string FormWhileTyping(string text)
    {
        var line = text.RemoveNewLine().RemoveSurrogate();
        return HasBlanks ? line.TrimStart() : line.RemoveSpace();
    }

    public string Form(string text) => FormWhileTyping(text).TrimEnd().Limit(Length);
}
