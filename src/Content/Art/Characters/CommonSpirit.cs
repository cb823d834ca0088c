/*
 * Paints three flame spirits in four card and thumbnail sizes, and supplies masks for the largest.
 * Pictures pairs each spirit with each size and wraps Paint in a delegate, so no bitmap exists
 * until someone calls Draw. Paint lays down the background, then scales and centres Flame, which
 * is drawn in units of its own around the origin. A new spirit therefore needs just one more row
 * of name and colours.
 */
using System.Numerics;
using SkiaSharp;
using Velda.Content.Art.Drawing;

namespace Velda.Content.Art.Characters;

/// <summary>The small nameless spirits that others learn from: a flame with a face.</summary>
static class CommonSpirit
{
    /// <summary>
    /// Short for the point list in Flame, where it marks the three tips; the other points stay
    /// rounded.
    /// </summary>
    const Bend S = Bend.Sharp;

    /// <summary>
    /// The name becomes both folder and file name in the asset path, so renaming a spirit changes
    /// where the game finds it. Body colours the flame and its halo, Heart the bright inside.
    /// </summary>
    static readonly (string Name, string Body, string Heart)[] All = [("spirit_1", "#F08AA0", "#FFE8D0"), ("spirit_2", "#9A6AE0", "#F0D0FF"), ("spirit_3", "#3E6AD0", "#C8F0FF")];

    /// <summary>
    /// Three spirits in four sizes give twelve pictures. The query runs anew on each enumeration
    /// and makes new records each time.
    /// </summary>
    public static IEnumerable<CharacterPicture> Pictures =>
        from spirit in All
        from size in new[] { ("Card", 768, 1024), ("SmallCard", 300, 400), ("Thumbnail", 192, 192), ("SupportThumbnail", 300, 400) }
        select new CharacterPicture($"Card/Texture/{size.Item1}/Individually/{spirit.Name}/{spirit.Name}", () => Paint(size.Item2, size.Item3, SKColor.Parse(spirit.Body), SKColor.Parse(spirit.Heart)));

    /// <summary>
    /// Made for the "Card" size alone, and white throughout, so the mask hides nothing.
    /// </summary>
    public static IEnumerable<CharacterPicture> Masks =>
        All.Select(spirit => new CharacterPicture($"Card/Texture/Card/Individually/{spirit.Name}_Alpha/{spirit.Name}_Alpha", CharacterArt.OpenMask));

    static SKBitmap Paint(int width, int height, SKColor body, SKColor heart) => Baking.Bake(width, height, 1, canvas =>
    {
        SpiritGround.Paint(canvas, SKRect.Create(width, height), "card_bg_none");
        using var easel = new Easel(canvas);
        // The flame is drawn as if the picture were 500 units wide. Both axes scale by width, so
        // it keeps its shape in tall and square formats: a card of 768 by 1024 gives a scale of
        // 1.536 around (384, 532), the square of 192 gives .384 around (96, 100).
        easel.Placed(width / 2f, height * .52f, 0, width / 500f, width / 500f, () => Flame(easel, body, heart));
    });

    static void Flame(Easel e, SKColor body, SKColor heart)
    {
        // Y grows downwards: the foot lies at 130 and the highest tip at -210. At the thumbnail's
        // scale of .384 that spans about 19 to 150 of its 192 pixels, so taller tips would soon be
        // cut off.
        Dot[] outline = [(0, 130), (-104, 70), (-96, -30), (-40, -96), (-52, -170, S), (10, -124), (30, -210, S), (72, -110), (104, -20), (100, 74)];
        using SKPath flame = Shape.Closed(outline), halo = Shape.Ellipse(0, 0, 240, 240);
        // Goes first so that the flame covers its middle. It fades to nothing at its radius of
        // 240, which just fits into the 500 units of width and leaves no visible rim.
        e.Glow(halo, Vector2.Zero, 240, (0, body.Fade(.8f)), (.5f, body.Fade(.35f)), (1, body.Fade(0)));
        e.Glow(flame, new(0, 50), 230, (0, SKColors.White), (.3f, heart), (.75f, body), (1, body.Times(.6f, .5f, .8f)));
        e.Outline(outline, 4, body.Times(.4f, .3f, .5f));
        // Mirrors eye and cheek about the middle. The reflection's offset of -4 is not multiplied
        // by side, so it sits to the left in both eyes, at -42 and 34, as if lit from one side.
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
        {
            using SKPath eye = Shape.Ellipse(side * 38, 26, 13, 19), light = Shape.Ellipse(side * 38 - 4, 18, 5, 6), cheek = Shape.Ellipse(side * 64, 56, 18, 10);
            e.Soft(cheek, SKColor.Parse("#F0607A").Fade(.5f), 5);
            e.Fill(eye, SKColor.Parse("#2A1436"));
            e.Fill(light, SKColors.White);
        }
        // The middle point is lower than the ends, 64 against 56, which makes a smile.
        e.Line(4, SKColor.Parse("#5A2440"), (-12, 56), (0, 64), (12, 56));
    }
}
