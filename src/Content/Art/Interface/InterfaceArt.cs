using Velda.Content.Art.Interface.Common;

namespace Velda.Content.Art.Interface;

/// <summary>Everything drawn that is not a character, ready for the content build: bake each, in parallel.</summary>
public static class InterfaceArt
{
    public static IReadOnlyList<Artwork> All { get; } =
    [
        .. WindowSprites.All, .. ElementSprites.All, .. HomeSprites.All, .. TitleSprites.All,
        .. RaceSprites.All, .. SpiritSprites.All, .. StorySprites.All,
        .. Scenery.All,
    ];
}
