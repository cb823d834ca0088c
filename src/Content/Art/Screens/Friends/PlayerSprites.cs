/*
 * Paints the empty portrait and the tabs for the lists of players, with two pictures of equal size
 * for each tab.
 */
using Velda.Content.Art.Interface;

namespace Velda.Content.Art.Screens;

/// <summary>For the lists of other players.</summary>
static class PlayerSprites
{
    public static readonly SpriteTable All = new("Players")
    {
        { "nobody", 88, Plates.Empty(Glyphs.Person) },
        Tab("tab_friends", "フレンド"), Tab("tab_requests", "届いた申請"), Tab("tab_search", "さがす"),
    };

    /// <summary>
    /// The suffix _1 is the tab at rest, _2 the chosen one.
    /// </summary>
    static IEnumerable<AtlasSprite> Tab(string name, string text) =>
    [
        new("Players", $"{name}_1", 168, 58, default, Words.White(text, 21).On(Bars.Tab(chosen: false))),
        new("Players", $"{name}_2", 168, 58, default, Words.White(text, 21).On(Bars.Tab(chosen: true))),
    ];
}
