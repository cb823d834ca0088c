/*
 * Draws ornaments in thread on cloth that is already painted. Lilies and Damask choose places in a
 * panel's u and v and leave each flower to Lily, which turns it to the local run of the panel,
 * while Scrolls follows a Trace. Counts come from measured lengths, so motifs keep their size and
 * their number changes.
 */
using System.Numerics;
using SkiaSharp;
using Velda.Content.Art.Drawing;

namespace Velda.Content.Art.Characters;

/// <summary>Needlework that follows a panel: lilies along a hem, scrolls beside an edge, a damask over all of it.</summary>
static class Embroidery
{
    const Bend S = Bend.Sharp;

    /// <summary>Large and small lilies that stand on a row.</summary>
    public static void Lilies(this Easel easel, Panel panel, Tone thread, float v, float height)
    {
        // Doubled to leave room for small lilies between large ones: width 220 and height 40 give
        // 5, so count is 10, with 5 large at odd i and 4 small. A narrow panel still gets one
        // large lily in its middle.
        int count = Math.Max(1, (int)(panel.Width(v) / (height * 1.05f))) * 2;
        for (int i = 1; i < count; i++)
        {
            float u = i / (float)count;
            Lily(easel, panel, u, v, height * (i % 2 == 1 ? 1 : .42f), thread.Base.Mix(thread.Shade, u).Fade(.92f));
        }
    }

    /// <summary>Lilies woven into the cloth, a shade brighter than it.</summary>
    public static void Damask(this Easel easel, Panel panel, Tone cloth, float height = 30)
    {
        // A panel lower than .8 of the height gets no rows. Width 180 and height 30 give 6
        // columns: odd rows start half a column in and hold 6 lilies, even ones hold 7, the outer
        // two on the edges.
        int rows = (int)(panel.Height / (height * .8f)), columns = Math.Max(2, (int)(panel.Width(.6f) / height));
        // On pale cloth a lighter thread would hardly show, so the shade is used there.
        SKColor sheen = cloth.Base.Luminance() > .6f ? cloth.Shade.Fade(.3f) : cloth.Light.Fade(.36f);
        for (int row = 1; row <= rows; row++)
            for (float column = row % 2 * .5f; column <= columns; column++)
                Lily(easel, panel, column / columns, row / (float)rows, height, sheen);
    }

    /// <summary>A vine that curls to both sides of a way.</summary>
    public static void Scrolls(this Easel easel, Trace way, Tone thread, float size)
    {
        int count = Math.Max(2, (int)(way.Length / (size * 2.2f)));
        // One half wave for each curl, so the vine swings to the other side from curl to curl.
        easel.Line(way.Offset(0, 1, t => size * .45f * MathF.Sin(t * count * MathF.PI)), size * .2f, thread.Base, Profile.Taper(.1f, .1f));
        for (int i = 0; i < count; i++)
        {
            Vector2 at = way.At((i + .5f) / count), aside = way.NormalAt((i + .5f) / count);
            // Curls sit at the peaks of the wave, and the sign of the x scale flips with i to
            // alternate their side.
            easel.Placed(at.X, at.Y, float.RadiansToDegrees(MathF.Atan2(aside.Y, aside.X)), size / 10 * (1 - i % 2 * 2), size / 10, () =>
            {
                easel.Line(2.2f, thread.Base, (3, -6), (2, 3), (-4, 6), (-8, 1), (-5, -3), (-2.5, 0));
                easel.Line(3.4f, thread.Shade, (5, 1), (8, 5), (8.5, 11));
            });
        }
    }

    static void Lily(Easel easel, Panel panel, float u, float v, float height, SKColor colour)
    {
        // The step from slightly higher up gives the panel's direction here. Straight down yields
        // an angle of 0, and otherwise the lily leans so that it grows back along the panel.
        Vector2 foot = panel.At(u, v), down = foot - panel.At(u, v - .04f);
        easel.Placed(foot.X, foot.Y, float.RadiansToDegrees(MathF.Atan2(-down.X, down.Y)), height / 40, height / 40, () =>
        {
            using SKPath bud = Shape.Closed((0, -8, S), (-4.6, -24), (0, -42, S), (4.6, -24));
            easel.Fill(bud, colour);
            foreach (int s in (ReadOnlySpan<int>)[-1, 1])
            {
                easel.Line(4, colour, (0, -3), (s * 6, -16), (s * 14, -21), (s * 18, -14), (s * 12, -11));
                easel.Line(2.6f, colour, (0, -6), (s * 7, -1), (s * 13, -5));
            }
        });
    }
}
