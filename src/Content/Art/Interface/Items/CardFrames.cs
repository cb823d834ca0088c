/*
 * Paints card frames in two designs, Large for the full card and Small for lists and formations.
 * Both look up metal and gem in Ranks by rarity, draw the ring with Border, and then add corners
 * and a crest as the rarity or the evolved state allows. Pictures and Sprites only pair names and
 * sizes with these painters; the drawing happens when a painter is called with a canvas and a box.
 */
using SkiaSharp;
using Velda.Content.Art.Drawing;
using static Velda.Content.Art.Drawing.Figures;

namespace Velda.Content.Art.Interface.Items;

/// <summary>The frames of spirit cards; they grow richer with the rarity.</summary>
static class CardFrames
{
    /// <summary>
    /// The index is the rarity. Large and Small read it unchecked, so a rarity outside 0 to 5
    /// throws when the frame is painted.
    /// </summary>
    static readonly (SKColor Metal, Material Gem)[] Ranks =
    [
        (SKColor.Parse("#7C7488"), Material.Steel), (SKColor.Parse("#A8704A"), Material.Steel), (SKColor.Parse("#A9B4CC"), Material.Azure),
        (SKColor.Parse("#D9B45B"), Material.Emerald), (SKColor.Parse("#E8BE5C"), Material.Crimson),
        (SKColor.Parse("#F2CC74"), Material.Crimson),
    ];

    /// <summary>
    /// Six large and six small frames. The small tiers 0, 1 and 2 take the ranks 1, 3 and 4, so
    /// rank 2 does not occur among them.
    /// </summary>
    public static IEnumerable<Picture> Pictures =>
    [
        .. Enumerable.Range(0, 6).Select(rarity => new Picture($"Card/Texture/Frame/Card_Frame_Rare{rarity}", 480, 640, Large(rarity))),
        .. from tier in Enumerable.Range(0, 3) from evolved in Enumerable.Range(0, 2)
           select new Picture($"Card/Texture/SmallFrame/Card_Frame_{tier}_{evolved}", 150, 200,
               Small(tier + (tier == 0 ? 1 : 2), evolved == 1)),
    ];

    /// <summary>
    /// Four places times four rarities make sixteen sprites. The number in the name is one below
    /// the rank used: formation_1 is painted with rank 2.
    /// </summary>
    public static IEnumerable<AtlasSprite> Sprites =>
        from rarity in Enumerable.Range(1, 4)
        from place in new[] { ("formation", 150f, 200f), ("formation_edit", 120, 160), ("support_large", 150, 200),
            ("support_medium", 108, 144) }
        select new AtlasSprite("CardFrame", $"{place.Item1}_{rarity}", place.Item2, place.Item3, default,
            Small(rarity + 1, evolved: false));

    /// <summary>
    /// The order is from back to front: border, name plate, corners, crest, and last the gems or
    /// roses that overlap the plate's ends.
    /// </summary>
    static Painter Large(int rarity) => (canvas, box) =>
    {
        var (metal, gem) = Ranks[rarity];
        Border(canvas, box.Inset(8), 17, 16, metal);
        // On a card of 480 by 640 the plate reaches from (44, 536) to (436, 606).
        var plate = new SKRect(box.Left + 44, box.Bottom - 104, box.Right - 44, box.Bottom - 34);
        var name = Pointed(plate, 24);
        canvas.Shadow(name, 3, 4, Palette.DeepNight.Fade(.7f));
        canvas.Fill(name, Ink.Down(plate, SKColor.Parse("#3A2B66").Fade(.93f), SKColor.Parse("#120A24").Fade(.96f)));
        canvas.EdgeShade(name, gem.Glow.Fade(.55f), 9, 0, -3, SKBlendMode.Plus);
        canvas.Stroke(name, 5, Palette.DeepNight);
        canvas.Stroke(name, 3, Ink.Metal(plate, metal));
        canvas.Stroke(Pointed(plate.Inset(7, 5), 20), 1, metal.Lighten(.3f).Fade(.7f));

        // Corners begin at rarity 2 with a scale of 1.59 and reach 2.1 at rarity 5.
        if (rarity >= 2)
            Ornaments.Corners(canvas, box.Inset(5), 1.25f + rarity * .17f, metal, gem);
        // Rarity 4 has the jewel alone, rarity 5 adds the wings.
        if (rarity >= 4)
            Crest(canvas, box.MidX, box.Top + 38, metal, gem, wings: rarity == 5);
        if (rarity < 5)
            foreach (var x in new[] { plate.Left + 10, plate.Right - 10 })
                Plates.Gem(canvas, x, plate.MidY, 22, gem);
        else
            foreach (var (side, turn) in new[] { (-1, 30f), (1, 150f) })
            {
                // Measured from the middle, so side mirrors the place: at a width of 480 the large
                // roses sit at 56 and 424.
                canvas.Rose(box.MidX + side * 184, box.Bottom - 54, 33, SKColor.Parse("#D0183C"), turn);
                canvas.Rose(box.MidX + side * 206, box.Bottom - 94, 22, SKColor.Parse("#B0143A"), turn + 70);
            }
    };

    static Painter Small(int rarity, bool evolved) => (canvas, box) =>
    {
        var (metal, gem) = Ranks[rarity];
        // The measures are written for a width of 150, so a frame of 108 is drawn at .72 of them.
        var scale = box.Width / 150;
        Border(canvas, box.Inset(2 * scale), 7 * scale, 8 * scale, metal);
        if (rarity >= 3)
            Ornaments.Corners(canvas, box.Inset(1), .5f * scale + (rarity - 3) * .08f, metal, gem);
        if (evolved)
            Crest(canvas, box.MidX, box.Top + 16 * scale, metal, gem, wings: true, scale * .4f);
    };

    /// <summary>A metal border around an open middle.</summary>
    static void Border(SKCanvas canvas, SKRect box, float width, float notch, SKColor metal)
    {
        // The inner notch is smaller because the inner outline is shorter.
        var (outer, inner) = (Notched(box, notch), Notched(box.Inset(width), notch * .8f));
        var ring = outer.Without(inner);
        // Clipped to the opening, so the frame casts a soft shade inward and the rest of the
        // middle stays clear for the picture.
        canvas.Inside(inner, () => canvas.EdgeShade(inner, Palette.DeepNight.Fade(.75f), width * .45f));
        canvas.Fill(ring, metal.Darken(.5f));
        // Light and dark stops alternate along the diagonal, which makes flat colour look like
        // polished metal.
        canvas.Fill(ring, Ink.Between(new(box.Left, box.Top), new(box.Right, box.Bottom),
            (0, metal.Lighten(.6f)), (.16f, metal), (.3f, metal.Darken(.35f)), (.42f, metal.Lighten(.35f)), (.55f, metal),
                (.7f, metal.Darken(.4f)), (.84f, metal.Lighten(.3f)), (1, metal.Darken(.3f))));
        canvas.EdgeShade(ring, metal.Darken(.65f).Fade(.8f), width * .13f, -width * .05f, -width * .08f);
        canvas.EdgeShade(ring, SKColors.White.Fade(.8f), width * .05f, width * .05f, width * .07f);
        // A dark line halfway across the ring and a thin light one just inside it read together as
        // an engraved groove.
        canvas.Stroke(Notched(box.Inset(width * .5f), notch * .9f), width * .17f, metal.Darken(.6f).Fade(.75f));
        canvas.Stroke(Notched(box.Inset(width * .5f + width * .06f), notch * .9f), width * .05f, metal.Lighten(.6f).Fade(.8f));
        // The outlines come last to cover the edges of the fills and shades.
        canvas.Stroke(outer, width * .12f, Palette.DeepNight);
        canvas.Stroke(inner, width * .09f, Palette.DeepNight);
    }

    /// <summary>The jewel on the upper edge, with wings for the noblest.</summary>
    static void Crest(SKCanvas canvas, float x, float y, SKColor metal, Material gem, bool wings, float scale = 1) =>
        canvas.At(x, y, scale, 0, () =>
    {
        if (wings)
            foreach (var side in new[] { -1, 1 })
            {
                // Scaling by -1 mirrors the wing about the crest's middle. Without the Restore the
                // mirroring would carry over to the second wing, which would land on the first.
                canvas.Save();
                canvas.Scale(side, 1);
                var wing = Glyphs.Wing.Moved(-8, -92).Moved(12, 10, .8f, 40);
                canvas.Stroke(wing, 6, Palette.DeepNight);
                canvas.Fill(wing, Ink.Metal(wing.Bounds, metal));
                canvas.EdgeShade(wing, SKColors.White.Fade(.8f), 1, 1, 1.4f);
                canvas.Restore();
            }
        // The gem follows the wings so that it covers their inner ends.
        Plates.Gem(canvas, 0, 0, 46, gem);
    });
}
