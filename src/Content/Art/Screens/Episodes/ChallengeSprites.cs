using Velda.Content.Art.Backgrounds;
using Velda.Content.Art.Interface;

namespace Velda.Content.Art.Screens.Episodes;

/// <summary>What stands behind a slayer in the list of challenges.</summary>
static class ChallengeSprites
{
    public static readonly SpriteTable All = new("Challenge")
    {
        { "challenge_window", 552, 240, PlaceSprites.Framed((canvas, box) => Backdrops.Scene(canvas, box, 1, .27f)) },
    };
}
