/*
 * Makes a soft light out of the outline of each roster character that has a weapon. All is lazy
 * and only pairs a path with a call of Light, which paints the figure, reduces it to a silhouette
 * and bakes blurred copies of that on top of one another.
 */
using SkiaSharp;
using Velda.Content.Art.Characters;
using Velda.Content.Art.Drawing;

namespace Velda.Content.Art.Screens.Judgment;

/// <summary>The light in the shape of each slayer, behind the one who is chosen for a judgment.</summary>
static class SlayerLights
{
    const float Coarse = .25f;

    public static IEnumerable<CharacterPicture> All => Roster.All.Where(slayer => slayer.Weapon is not null).Select(slayer =>
        new CharacterPicture($"Slayer/Judgment/Common/Individually/{slayer.Id}_ef/{slayer.Id}_ef", () => Light(slayer))
        {
            Origin = slayer.Origin,
        });

    static SKBitmap Light(Character slayer)
    {
        using var figure = Studio.Paint(slayer, slayer.Mood, Studio.Body);
        using var shape = Studio.Silhouette(figure);
        return Baking.Bake(shape.Width, shape.Height, Coarse, canvas =>
        {
            // From the widest blur to the narrowest: 26 gives the far glow, 7 keeps the outline
            // readable, and the repeated 12 strengthens what lies between.
            foreach (var blur in (float[])[26, 12, 12, 7])
                canvas.Layer(1, () => canvas.DrawBitmap(shape, 0, 0, new SKSamplingOptions(SKFilterMode.Linear)), blur: blur);
        });
    }
}
