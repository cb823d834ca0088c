namespace Velda.Engine;

/// <summary>What stands on a page, from top to bottom.</summary>
abstract record PageBlock;

enum PageTextKind
{
    Paragraph,
    Heading1,
    Heading2,
    Heading3,
    ListItem,
}

/// <param name="Text">With the codes that labels understand.</param>
/// <param name="Mark">The dot or number before a list item.</param>
/// <param name="Depth">How many lists it stands in.</param>
sealed record PageText(PageTextKind Kind, string Text, string Mark, int Depth, bool IsCentered, IReadOnlyList<PageLink> Links) : PageBlock;

/// <param name="Start">The first of its letters in the text, without codes and line ends.</param>
/// <param name="End">After the last.</param>
readonly record struct PageLink(int Start, int End, string Address);

/// <param name="Width">0 when the page doesn't say.</param>
sealed record PagePicture(string Address, int Width) : PageBlock;

sealed record PageTable(IReadOnlyList<IReadOnlyList<PageText>> Rows) : PageBlock;

sealed record PageLine : PageBlock;
