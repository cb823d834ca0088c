/*
 * Paints the souls, card back, star, captions, rarity marks and names of the card reveal. Pieces
 * for the atlas sit in one table, while rarity marks and slayers' names become pictures with paths
 * of their own. Painters share their parts: the gold star serves alone and in rows, and the plate
 * serves as a sprite and as the ground of the card back.
 */
using SkiaSharp;
using Velda.Content.Art.Backgrounds;
using Velda.Content.Art.Characters;
using Velda.Content.Art.Drawing;
using Velda.Content.Art.Interface;
using static Velda.Content.Art.Drawing.Figures;

namespace Velda.Content.Art.Screens.Gacha;

/// <summary>Souls, the back of a card, stars and lettering of the reveal.</summary>
static class RevealThings
{
    const string Folder = "Textures/Scenens/Gacha";

    static readonly SKColor White = SKColors.White;

    public static readonly SpriteTable All = new("Gacha")
    {
        { "gacha_soul_1", 84, Soul("#C4D2EA", "#56648C") },
        { "gacha_soul_2", 84, Soul("#6CC4FF", "#1440B0") },
        { "gacha_soul_3", 84, Soul("#FFD860", "#C05E08") },
        { "gacha_soul_4", 84, Soul("#FF6A8C", "#A00430") },
        { "gacha_card_back", 300, 400, CardBack },
        { "gacha_thing_plate", 195, 261, (canvas, box) => Plate(canvas, box, Palette.Violet, box.Height * .37f) },
        { "gacha_star", 84, (canvas, box) =>
            {
                // A larger, soft star behind the sharp one leaves a glow around it.
                canvas.Fill(Star(box.MidX, box.MidY + 2, 33, 17, 5), SKColor.Parse("#FFB030").Fade(.8f), 5);
                GoldStar(canvas, box.MidX, box.MidY + 2, 30);
            } },
        { "gacha_new", 132, 64, Words.White("NEW", 30, 2).On((canvas, box) => Plates.Pointed(Material.Crimson)(canvas, box.Inset(0, 4))) },
        { "gacha_stroke", 440, 134, Stroke },
        { "gacha_result_title", 440, 110, (canvas, box) =>
            {
                using var letters = Lettering.Outline("召喚結果", box.MidX, 64, 50, Weight.Black, spacing: 8);
                Logo.Face(canvas, letters);
                Ornaments.Divider(canvas, SKRect.Create(20, 80, 400, 22));
            } },
    };

    /// <summary>Pictures of their own, since they clip the light that runs over them.</summary>
    public static IEnumerable<Picture> RarityMarks => Enumerable.Range(1, 5).Select(static stars =>
        new Picture($"{Folder}/Rarity/gacha_rarity_{stars}", 195, 48, (canvas, box) =>
        {
            // Centres the row: two stars stand at -18.5 and 18.5, five from -74 to 74, which with
            // radius 19 still fits the half width of 97.5. The 2f keeps the half step for even
            // counts.
            for (var i = 0; i < stars; i++) GoldStar(canvas, box.MidX + (i - (stars - 1) / 2f) * 37, box.MidY + 2, 19);
        }));

    public static IEnumerable<CharacterPicture> Names => Roster.All.Select(static slayer =>
        new CharacterPicture($"{Folder}/CharaName/chara_name_{slayer.Id}", () => Name(slayer)) { Origin = slayer.Origin });

    static SKBitmap Name(Character slayer) => Baking.Bake(544, 170, Artwork.PixelsPerUnit, canvas =>
    {
        // Names of up to five characters get size 92; longer ones shrink, as six give 470 / 6 =
        // 78. An empty name divides by zero as a float, and Min still yields 92.
        using var letters = Lettering.Outline(slayer.Name, 272, 104, Math.Min(92, 470f / slayer.Name.Length), Weight.Black, spacing: 2);
        Logo.Face(canvas, letters);
        canvas.Label(slayer.Latin.ToUpperInvariant(), 272, 148, 22, Palette.PaleGold, spacing: 12);
    });

    /// <summary>A ball of glass with light swirling in it.</summary>
    static Painter Soul(string bright, string deep) => (canvas, box) =>
    {
        var (x, y, light, dark) = (box.MidX, box.MidY, SKColor.Parse(bright), SKColor.Parse(deep));
        var ball = Circle(x, y, 30);
        canvas.Fill(Circle(x, y, 32), light, 4);
        // The gradient starts 5 below the ball's middle: the top is 35 away and fully dark, the
        // foot 25 away and still lighter.
        canvas.Fill(ball, Ink.Around(new(x, y + 5), 35, (0, White), (.25f, light.Lighten(.6f)), (.55f, light), (1, dark)));
        canvas.Inside(ball, () =>
        {
            for (var i = 0; i < 3; i++)
                canvas.At(x, y, 1, i * 120 + 20, () => canvas.Fill(Circle(0, -9, 17).Without(Circle(3, -5, 17)), White.Fade(.5f), .8f));
        });
        canvas.EdgeShade(ball, White.Fade(.9f), 1.6f);
        canvas.At(x - 12, y - 17, 1, -32, () => canvas.Fill(Oval(new(-9, -4, 9, 4)), White.Fade(.85f), 1));
        canvas.Fill(Glint(x, y + 2, 30, 38), White, .5f);
    };

    static void GoldStar(SKCanvas canvas, float x, float y, float radius)
    {
        var star = Star(x, y, radius, radius * .5f, 5);
        // Stroked before the fill, which covers the inner half, so a dark edge of .085 of the
        // radius remains.
        canvas.Stroke(star, radius * .17f, SKColor.Parse("#3A1604"));
        canvas.Fill(star, Ink.Down(star.Bounds, SKColor.Parse("#FFFBE0"), SKColor.Parse("#FFD24A"), SKColor.Parse("#E08410")));
        // At scales by the radius, so the facet is given for a star of radius 1. Its last point,
        // (.294, -.405), is the notch at 36 degrees and .5 from the middle; it must change with
        // the inner radius above.
        for (var i = 0; i < 5; i++)
            canvas.At(x, y, radius, i * 72,
                () => canvas.Fill(Polygon((0, 0), (0, -1), (.294f, -.405f)), SKColor.Parse("#A04C00").Fade(.3f)));
        canvas.EdgeShade(star, White.Fade(.9f), radius * .04f, radius * .03f, radius * .05f);
    }

    /// <summary>Dark cloth in a golden frame, with a halo at some height.</summary>
    static void Plate(SKCanvas canvas, SKRect box, SKColor heart, float haloY)
    {
        var card = Notched(box.Inset(4), box.Width * .04f);
        canvas.Fill(card, Ink.Around(new(box.MidX, haloY), box.Height * .62f, heart, Palette.Night, Palette.DeepNight));
        canvas.Inside(card, () =>
        {
            // Starts a whole height to the left, since the slanting lines move that far across on
            // their way down; otherwise corners on the left would stay bare.
            for (var across = -box.Height; across < box.Width; across += 25)
            {
                canvas.Line(across, 0, across + box.Height, box.Height, .6f, Palette.Gold.Fade(.16f));
                canvas.Line(across, box.Height, across + box.Height, 0, .6f, Palette.Gold.Fade(.16f));
            }
        });
        canvas.RoseHalo(box.MidX, haloY, box.Width * .39f, Palette.Gold, .95f, 12, 1.4f);
        // Wider than the gilt that follows, so a dark line stays on both sides of it: 8.1 against
        // 5.4 for a card 300 wide.
        canvas.Stroke(card, box.Width * .027f, Palette.DeepNight);
        canvas.Stroke(card, box.Width * .018f, Ink.Gilt(box));
        canvas.Stroke(Notched(box.Inset(box.Width * .05f), box.Width * .03f), 1, Palette.Gold.Fade(.8f));
    }

    static void CardBack(SKCanvas canvas, SKRect box)
    {
        Plate(canvas, box, SKColor.Parse("#7A1438"), box.MidY);
        // The cut circle lies 15 higher: it passes the moon's top (72 against 66) and leaves 24 at
        // the foot, a crescent open upwards, where the rose sits.
        var moon = Circle(box.MidX, box.MidY, 66).Without(Circle(box.MidX, box.MidY - 15, 57));
        canvas.Dot(box.MidX, box.MidY, 68, Palette.DeepNight.Fade(.85f), 3);
        canvas.Fill(moon, Ink.Gold(moon.Bounds));
        canvas.EdgeShade(moon, White.Fade(.8f), 1, 1, 1);
        canvas.Rose(box.MidX, box.MidY - 10, 38, SKColor.Parse("#D0183C"));
        foreach (var y in new[] { box.Top + 50, box.Bottom - 50 }) canvas.Fill(Glint(box.MidX, y, 34, 52), Palette.PaleGold);
        Ornaments.Corners(canvas, box.Inset(4), 1.15f);
    }

    /// <summary>One sweep of a broad, dry brush in crimson.</summary>
    static void Stroke(SKCanvas canvas, SKRect box) => canvas.Paint(box, 2, (x, y) =>
    {
        var (u, v) = (x / box.Width, (y - box.MidY) / box.Height * 2);
        // Slow along the stroke and fast across it, which draws the noise out into hairs.
        var hairs = Noise.Cloud(u * 2.2f, v * 17 + 40, 4, 9);
        var body = Noise.Step(1, .5f, MathF.Abs(v + (u - .5f) * .12f) + u * .1f) * Noise.Step(0, .1f, u) * Noise.Step(1, .66f, u);
        var shade = .62f + hairs * .7f;
        // The alpha is what the body has left over the hairs: where the body weakens, places with
        // strong noise turn clear first, like a brush running dry.
        return new(.56f * shade, .03f * shade, .14f * shade, Noise.Step(.0f, .12f, body - hairs * .95f) * .95f);
    });
}
