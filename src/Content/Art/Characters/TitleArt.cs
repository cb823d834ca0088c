using SkiaSharp;
using Velda.Content.Art.Drawing;

namespace Velda.Content.Art.Characters;

/// <summary>
/// The heroes of the title, each on a layer of their own so that the screen can let them breathe, and the petals around them.
/// All layers are as large as the screen, 576 x 1024.
/// </summary>
public static class TitleArt
{
    const float Size = .64f;

    static readonly Character Corvin = Roster.All[0] with
    {
        LeftArm = ArmPose.OnHip,
        RightArm = new ArmPose(8, 178, 44, 104),
        Mood = Mood.Resolve with { Brow = -6, Open = .96f },
        Wears =
        [
            Legwear.Trousers(), Coats.Waistcoat(), Coats.LongCoat(), Coats.Baldric(), Tops.Collar(Dye.White), Tops.Sleeves(grow: 8),
            Coats.Scarf(wind: Side.Left),
        ],
        Hands =
        [
            Arms.Hand(Side.Right, dye: Dye.Dark, turn: 2, upright: true, holds: Weapons.LongSword(590)),
            Arms.Hand(Side.Left, Grip.Gentle, Dye.Dark),
        ],
    };

    static readonly Character Isaura = Roster.All[1] with
    {
        LeftArm = ArmPose.AtWaist,
        RightArm = new ArmPose(24, 176, -52, 128),
        Face = Roster.All[1].Face with { Turn = -.3f },
        Hair = Roster.All[1].Hair.Blown(-330),
        Tilt = 2,
        Hands = [Arms.Hand(Side.Right, turn: -16, upright: true, holds: Weapons.RoseStem()), Arms.Hand(Side.Left, Grip.Gentle)],
    };

    public static void Hero(SKCanvas canvas, SKRect box) => Stand(canvas, box, Corvin, 376, 296);

    public static void Heroine(SKCanvas canvas, SKRect box) => Stand(canvas, box, Isaura, 176, 396);

    /// <summary>Small petals in the distance.</summary>
    public static void FarPetals(SKCanvas canvas, SKRect box) => Petals(canvas, box, 26, .5f, 0, 5);

    /// <summary>Large petals before everything, out of focus.</summary>
    public static void NearPetals(SKCanvas canvas, SKRect box) => Petals(canvas, box, 11, 1.7f, 1.6f, 9);

    /// <summary>Paints with the fineness of the canvas, then sinks the figure into the dusk at its feet.</summary>
    static void Stand(SKCanvas canvas, SKRect box, Character character, float x, float y)
    {
        float fine = canvas.TotalMatrix.ScaleX;
        var framing = new Framing((int)(box.Width * fine), (int)(box.Height * fine), x * fine, y * fine, Size * fine);
        using SKBitmap figure = Studio.Paint(character, character.Mood, framing);
        canvas.Layer(1, () =>
        {
            Finish.Against(canvas, box, figure, SKColor.Parse("#70FFD8B0"));
            canvas.Fill(box, Ink.Down(box, (.6f, SKColor.Parse("#3A1650").Fade(0)), (.88f, SKColor.Parse("#241038").Fade(.94f))), 0,
                SKBlendMode.SrcATop);
        });
    }

    /// <summary>Blurred petals lie before the figures and keep clear of their faces.</summary>
    static void Petals(SKCanvas canvas, SKRect box, int count, float size, float blur, int seed)
    {
        var random = new Random(seed);
        SKColor[] reds = [SKColor.Parse("#D8283E"), SKColor.Parse("#A8142E"), SKColor.Parse("#F05A6A")];
        for (int i = 0; i < count; i++)
        {
            float x = box.Left + random.NextSingle() * box.Width, y = box.Top + random.NextSingle() * box.Height * .9f,
                scale = size * (.6f + .8f * random.NextSingle());
            if (blur > 0 && x is > 96 and < 500 && y is > 180 and < 640) x = x < 288 ? x - 200 : x + 200;
            SKColor red = reds[i % reds.Length];
            canvas.At(x, y, scale, random.Next(360), () =>
            {
                canvas.Scale(1, .5f + random.NextSingle() * .5f);
                using SKPath petal = Shape.Closed((0, 13, Bend.Sharp), (-10, 2), (-7, -10), (1, -9.5f, Bend.Sharp), (8, -9), (9, 3));
                using SKPath fold = Shape.Closed((0, 13, Bend.Sharp), (-10, 2), (-7, -10, Bend.Sharp), (-5, 3));
                canvas.Fill(petal, Ink.Down(petal.Bounds, (0, red.Lighter(.12f)), (1, red.Times(.7f, .6f, .7f))), blur);
                canvas.Fill(fold, red.Lighter(.2f).Fade(.8f), blur);
            });
        }
    }
}
