/*
 * Gathers the creatures into one list and derives their still and moving drawings from it, so a
 * creature missing there gets neither here.
 */
using Velda.Content.Art.Interface;

namespace Velda.Content.Art.Creatures;

/// <summary>Everything that lies in wait along the road.</summary>
public static class Bestiary
{
    public static readonly Creature[] All =
    [
        Imps.Shade, Imps.Bat, Imps.LanternGhost, Imps.Mimic, Prowlers.ThornRose, Prowlers.Armor, Prowlers.Wolf, Prowlers.Gargoyle,
        Giants.Reaper, Giants.Golem, Giants.Dragon, Giants.Warden, MoonKing.Figure, Kin.DrownedGhost, Kin.TideBat, Kin.BurningArmor,
    ];

    /// <summary>
    /// Evaluated anew on each enumeration: a picture, then an icon, for each creature.
    /// </summary>
    public static IEnumerable<Artwork> Drawings => All.SelectMany(creature => (Artwork[])[creature.Picture, creature.Icon]);

    public static IEnumerable<FigureDrawing> Moving => All.Select(creature => creature.Figure);
}
