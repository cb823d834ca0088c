/*
 * Makes two pictures for each roster character below an id limit, one struck by an arrow and one
 * turning to stone. All pairs each character with a paint method, and Of wraps that in a delegate,
 * so nothing is painted until the picture is asked for. Struck and Petrified both begin with Pose,
 * which paints the character without a weapon, and then lay their effects over it in units of Box.
 * Of ends both with the same darkening towards the foot.
 */
using SkiaSharp;
using Velda.Content.Art.Backgrounds;
using Velda.Content.Art.Characters;
using Velda.Content.Art.Drawing;

namespace Velda.Content.Art.Screens.Ritual;

/// <summary>Each slayer at the moment of the judgment's last blow: met by an arrow of light, or chained and turning to stone.</summary>
static class VictimPictures
{
    /// <summary>
    /// Arrow and Stone become folder names in the path of a picture. FirstOfTheTown is an exclusive
    /// limit, so id 20000000 itself is left out.
    /// </summary>
    const int Arrow = 60020004, Stone = 60020005, FirstOfTheTown = 20000000;

    /// <summary>Pixels for each unit of the screen, which the picture fills.</summary>
    const float Fine = 1.5f;

    /// <summary>
    /// Counted in units, not pixels: at Fine the picture is 864 by 1536 pixels.
    /// </summary>
    static readonly SKRect Box = SKRect.Create(576, 1024);
    static readonly SKSamplingOptions Smooth = new(SKFilterMode.Linear);
    static readonly SKColor Glow = SKColor.Parse("#FFC860");
    static readonly Mood Fading = new(MouthShape.Smile, 0, 0, 11, 2, .35f);
    static readonly Mood Waiting = new(MouthShape.Calm, .7f, .05f, 12, 2, .25f);

    public static IEnumerable<CharacterPicture> All => Roster.All.Where(c => c.Id < FirstOfTheTown)
        .SelectMany(c => new[] { Of(Arrow, c, Struck), Of(Stone, c, Petrified) });

    /// <summary>
    /// The id stands twice in the path, as folder and as name, so skill 60020004 and id 7 give
    /// Slayer/Judgment/60020004/7/7.
    /// </summary>
    static CharacterPicture Of(int skill, Character slayer, Action<SKCanvas, Character> paint) =>
        new($"Slayer/Judgment/{skill}/{slayer.Id}/{slayer.Id}", () => Baking.Bake(Box.Width, Box.Height, Fine, canvas =>
        {
            paint(canvas, slayer);
            // The shade starts at 66% of the height, about y 676. SrcATop keeps the alpha already
            // there, so empty parts of the picture stay empty.
            canvas.Fill(Box, Ink.Down(Box, (.66f, Palette.DeepNight.Fade(0)), (1, Palette.DeepNight.Fade(.9f))), 0, SKBlendMode.SrcATop);
        }))
        { Origin = slayer.Origin };

    static void Struck(SKCanvas canvas, Character slayer)
    {
        // The heart is a fixed point and does not follow the pose, so a change to the position or
        // lean below needs a new heart as well.
        var heart = new SKPoint(312, 520);
        using var figure = Pose(slayer with { LeftArm = ArmPose.Away, RightArm = ArmPose.AtWaist, Tilt = -9 }, Fading, 236, 306, -17);
        canvas.DrawBitmap(figure, Box, Smooth);
        canvas.Dot(heart.X, heart.Y, 56, Glow.Fade(.7f), 26, SKBlendMode.Plus);
        // Inside At the heart is the origin and the x axis points up to the right, so shaft and
        // feathers can be drawn as if the arrow lay flat.
        canvas.At(heart.X, heart.Y, 1, -28, () =>
        {
            canvas.Line(0, 0, 250, 0, 16, Glow.Fade(.8f), 9);
            canvas.Fill(Figures.Polygon((0, -1.5f), (256, -3.5f), (256, 3.5f), (0, 1.5f)), SKColors.White);
            // Four feathers on each side, at x 176, 195, 214 and 233; the sign of side mirrors
            // them across the shaft.
            foreach (var side in new[] { -1, 1 })
                for (var x = 176; x < 250; x += 19)
                    canvas.Fill(Figures.Polygon((x, 0), (x + 26, side * 21), (x + 41, side * 21), (x + 15, 0)), Palette.PaleGold);
        });
        canvas.RoseHalo(heart.X, heart.Y, 58, Palette.PaleGold, .9f, 8);
        canvas.Fill(Figures.Glint(heart.X, heart.Y, 130, 170), SKColors.White);
        canvas.PetalWind(SKRect.Create(190, 470, 360, 380), 26, SKColor.Parse("#E02848"), slayer.Id);
        canvas.Sparks(SKRect.Create(220, 420, 260, 220), 30, Glow, slayer.Id);
    }

    static void Petrified(SKCanvas canvas, Character slayer)
    {
        using var figure = Pose(slayer with { LeftArm = ArmPose.Down, RightArm = ArmPose.OnChest, Tilt = 7 }, Waiting, 288, 270, 2);
        canvas.DrawBitmap(figure, Box, Smooth);
        // SrcATop holds the stone to the figure's outline, so this comes after the figure and
        // before the chains. In a layer of its own, the mask that ends Statue wipes only stone and
        // not the living figure beneath.
        canvas.Layer(1, () => Statue(canvas, figure, slayer.Id), SKBlendMode.SrcATop);
        Chain(canvas, new(-30, 470), new(610, 760));
        Chain(canvas, new(610, 520), new(-30, 850));
        canvas.Sparks(SKRect.Create(60, 440, 456, 420), 36, Glow, slayer.Id);
    }

    /// <summary>The weapon has fallen from their hands.</summary>
    static SKBitmap Pose(Character slayer, Mood mood, float x, float y, float lean)
    {
        // Framing counts in pixels, hence each length times Fine, while the lean is passed as it
        // is. The caller owns the bitmap and disposes it.
        var unarmed = slayer with { Hands = [Arms.Hand(Side.Left, Grip.Gentle), Arms.Hand(Side.Right, Grip.Gentle)] };
        var framing = new Framing((int)(Box.Width * Fine), (int)(Box.Height * Fine), x * Fine, y * Fine, .92f * Fine) { Lean = lean };
        return Studio.Paint(unarmed, mood, framing);
    }

    /// <summary>All below a ragged line loses its colour and cracks; the face is still alive.</summary>
    static void Statue(SKCanvas canvas, SKBitmap figure, int seed)
    {
        // Red, green and blue all get the same weighted sum plus an offset that is a little higher
        // for blue: white becomes .9, .9, .95 and black .2, .2, .25. Alpha is kept.
        using var grey = SKColorFilter.CreateColorMatrix(
            [.2f, .4f, .1f, 0, .2f, .2f, .4f, .1f, 0, .2f, .2f, .4f, .1f, 0, .25f, 0, 0, 0, 1, 0]);
        using var paint = new SKPaint { ColorFilter = grey };
        canvas.DrawBitmap(figure, Box, Smooth, paint);
        canvas.Paint(Box, .5f, (x, y) => new(.2f, .2f, .26f, Noise.Cloud(x / 18, y / 18, 3) * .4f), SKBlendMode.SrcATop);
        var random = new Random(seed);
        for (var i = 0; i < 26; i++)
        {
            // The upper bounds of Next are exclusive. Each crack then climbs 6 to 21 units in each
            // of five bends, and the seed gives a slayer the same cracks at each painting.
            var at = new SKPoint(random.Next(90, 490), random.Next(520, 1000));
            using var crack = Figures.Build(path =>
            {
                path.MoveTo(at);
                for (var bend = 0; bend < 5; bend++) path.LineTo(at += new SKPoint(random.Next(-16, 17), -random.Next(6, 22)));
            });
            canvas.Stroke(crack, 1.3f, Palette.Night.Fade(.7f), 0, SKBlendMode.SrcATop);
        }
        // Must come last, as it cuts everything in the layer. Stone fades in where y plus noise
        // passes from 470 to 500; where the noise is .5, that is between y 405 and 435.
        canvas.Paint(Box, .5f, (x, y) => new(1, 1, 1, Noise.Step(470, 500, y + Noise.Cloud(x / 60, y / 60, 4, seed % 100) * 130)),
            SKBlendMode.DstIn);
    }

    static void Chain(SKCanvas canvas, SKPoint from, SKPoint to)
    {
        // The loop includes both ends, which makes 25 links. Over the first chain's length of
        // about 703 they sit 29 apart, and being 38 long they overlap.
        const int links = 24;
        var degrees = float.RadiansToDegrees(MathF.Atan2(to.Y - from.Y, to.X - from.X));
        canvas.Line(from.X, from.Y, to.X, to.Y, 18, Glow.Fade(.5f), 12);
        for (var i = 0; i <= links; i++)
        {
            // Even links show their broad side, 20 high, and odd ones their edge, 2 high, so that
            // they seem to pass through one another.
            var link = Figures.Box(i % 2 == 0 ? new(-19, -10, 19, 10) : new(-19, -1, 19, 1), 10);
            // Without the cast, i / links would be a whole-number division and put all links but
            // the last at the start.
            canvas.At(float.Lerp(from.X, to.X, (float)i / links), float.Lerp(from.Y, to.Y, (float)i / links), 1, degrees, () =>
            {
                canvas.Stroke(link, 6.5f, Palette.Bronze);
                canvas.Stroke(link, 4, Palette.PaleGold);
            });
        }
    }
}
