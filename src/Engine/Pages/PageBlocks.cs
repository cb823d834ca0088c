namespace Velda.Engine;

/// <summary>What stands on a page, from top to bottom.</summary>
abstract record PageBlock;

/// <summary>A part with contents of its own, such as a paragraph, a table or the whole page.</summary>
/// <param name="Tag">In lower case, as the page writes it.</param>
sealed record PageBox(string Tag) : PageBlock
{
    /// <summary>Chosen by the page; "" when it says nothing.</summary>
    public string Class { get; init; } = "";

    /// <summary>Where a click leads.</summary>
    public string Address { get; init; } = "";

    /// <summary>The name that addresses such as "#name" lead to.</summary>
    public string Id { get; init; } = "";

    /// <summary>The dot or number before a list item.</summary>
    public string Mark { get; init; } = "";

    public bool IsCentered { get; init; }
    public List<PageBlock> Parts { get; } = [];
}

/// <param name="Text">With the codes that labels understand.</param>
/// <param name="Length">The letters of the longest line.</param>
sealed record PageText(string Text, int Length, IReadOnlyList<PageSpan> Spans) : PageBlock;

/// <summary>Letters within a text that can be clicked, or that stand out by a look of their own.</summary>
/// <param name="Start">The first of its letters in the text, without codes and line ends.</param>
/// <param name="End">After the last.</param>
readonly record struct PageSpan(int Start, int End, string Address, PageLook? Look);

/// <param name="Width">0 when the page doesn't say; likewise the height.</param>
/// <param name="IsBeside">At the left of what follows in the same box.</param>
sealed record PagePicture(string Address, int Width, int Height, bool IsBeside) : PageBlock;
