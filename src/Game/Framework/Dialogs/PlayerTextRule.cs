using Fibra;

namespace Velda;

/// <summary>How a text that players write about themselves is brought into form.</summary>
/// <param name="Length">The most characters that are kept.</param>
public sealed record PlayerTextRule(int Length, bool HasBlanks = true)
{
    public static readonly PlayerTextRule UserName = new(10), Nickname = new(8, HasBlanks: false), Comment = new(20);

    public string FormWhileTyping(string text)
    {
        var line = string.Concat(text.RemoveNewLine().RemoveSurrogate().Where(letter => Font.Regular.CanShow(letter)));
        return HasBlanks ? line.TrimStart() : line.RemoveSpace();
    }

    public string Form(string text) => FormWhileTyping(text).TrimEnd().Limit(Length);
}
