/*
 * Gathers the sprite tables and picture lists of the interface, items, cards, creatures and
 * scenery into one flat list, so that a caller can bake them without knowing which class declares
 * them.
 */
using Velda.Content.Art.Creatures;
using Velda.Content.Art.Interface.Common;
using Velda.Content.Art.Interface.Items;

namespace Velda.Content.Art.Interface;

/// <summary>Everything drawn that is not a character, ready for the content build: bake each, in parallel.</summary>
public static class InterfaceArt
{
    /// <summary>
    /// The initialiser runs once, on first use of the class, so computed members such as
    /// CardFrames.Pictures are read here a single time.
    /// </summary>
    public static IReadOnlyList<Artwork> All { get; } =
    [
        .. WindowSprites.All, .. ElementSprites.All, .. HomeSprites.All, .. TitleSprites.All,
        .. ScreenSprites.All, .. PlaceSprites.All, .. PlaceSprites.BossTelops, .. EffectSprites.All, .. RaceSprites.All,
        .. SpiritSprites.All, .. StorySprites.All,
        .. Armoury.All, .. Icons.All, .. Icons.Keepsakes, .. CardFrames.Sprites, .. CardFrames.Pictures, .. Cards.All,
        .. Bestiary.All.Select(creature => creature.Picture), .. Bestiary.All.Select(creature => creature.Icon),
        .. Bestiary.All.SelectMany(creature => creature.Sprites),
        .. Scenery.All,
    ];
}
