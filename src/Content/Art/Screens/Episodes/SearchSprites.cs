using Velda.Content.Art.Interface;

namespace Velda.Content.Art.Screens.Episodes;

/// <summary>The tabs of the list that says where a thing is found.</summary>
static class SearchSprites
{
    public static readonly IReadOnlyList<AtlasSprite> All =
        [.. Tab("Search", "tab_course", "レース"), .. Tab("Search", "tab_expedition", "遠征")];

    internal static AtlasSprite[] Tab(string atlas, string name, string text) =>
    [
        new(atlas, $"{name}_1", 168, 56, default, Words.White(text, 21).On(Bars.Tab(chosen: false))),
        new(atlas, $"{name}_2", 168, 56, default, Words.White(text, 21).On(Bars.Tab(chosen: true))),
    ];
}
