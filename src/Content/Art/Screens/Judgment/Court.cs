/*
 * Paints the place of judgment as three pictures, sky, shadow and hall, with eyes, a wing and a
 * halo as sprites. The hall leaves gaps above its floor through which what lies behind can show,
 * and the sky reaches 40 below the horizon, so the two overlap. Robe, hood and eyes are half
 * outlines mirrored about x = 0. Black shapes are often stroked before they are filled, which
 * leaves a glowing rim. One wing serves both the sprite and the shadow's back.
 */
using SkiaSharp;
using Velda.Content.Art.Backgrounds;
using Velda.Content.Art.Drawing;
using Velda.Content.Art.Interface;

namespace Velda.Content.Art.Screens.Judgment;

/// <summary>Where judgments are held: a broken hall under a moon of blood, over which the shadow behind the foe bends.</summary>
static class Court
{
    const string Folder = "Textures/Scenens/Judgment";

    /// <summary>Larger than the screen, for the camera roams during special skills.</summary>
    const float Width = 860, Height = 1240, Middle = Width / 2, Horizon = 676;

    static readonly SKColor Blood = SKColor.Parse("#FF2A38"), Ember = SKColor.Parse("#FF9070"), Black = SKColor.Parse("#07020A");

    static readonly Sky Night = new("#050108", "#22040F", "#6E0A1C", "#E8402E", "#12020A", "#FF5A48", new(Middle, 350), 215)
    {
        HorizonAt = Horizon,
        Clouds = .55f,
        Seed = 41,
    };

    public static readonly Picture[] Pictures =
    [
        Picture.Alone(Folder, "judgment_sky", Width, Horizon + 40, Heaven),
        Picture.Alone(Folder, "judgment_shadow", 760, 560, Shadow),
        Picture.Alone(Folder, "judgment_hall", Width, Height, Hall),
    ];

    public static readonly SpriteTable All = new("Judgment")
    {
        { "eyes", 120, 60, Eyes },
        { "wing", 200, 240, (canvas, _) => Wing(canvas, SKColor.Parse("#5A0A22"), Ember) },
        { "halo", 160, Halo },
    };

    static void Heaven(SKCanvas canvas, SKRect box)
    {
        Night.Paint(canvas, box);
        // Multiply tints the moon that the sky has just painted, so it must follow Paint; Plus
        // then adds light along the edge.
        canvas.Dot(Night.Moon.X, Night.Moon.Y, Night.MoonSize + 6, SKColor.Parse("#FF4038"), 5, SKBlendMode.Multiply);
        canvas.Stroke(Figures.Circle(Night.Moon.X, Night.Moon.Y, Night.MoonSize), 7, Ember.Fade(.7f), 7, SKBlendMode.Plus);
        canvas.RoseHalo(Night.Moon.X, Night.Moon.Y, Night.MoonSize + 62, Blood, .5f, 16);
    }

    /// <summary>A hooded giant with ragged wings, which holds the scales. It thins out towards the ground.</summary>
    static void Shadow(SKCanvas canvas, SKRect box) => canvas.Layer(1, () =>
    {
        foreach (var side in (int[])[-1, 1])
        {
            // A negative scale mirrors the left wing. Its reach of 200 * 1.72 + 36 = 380 is just
            // half the picture's width. Restore keeps the scale from the second wing and the robe.
            canvas.Save();
            canvas.Translate(box.MidX + side * 36, -20);
            canvas.Scale(side * 1.72f, 2.05f);
            Wing(canvas, Black, Blood.Fade(.55f));
            canvas.Restore();
        }
        canvas.At(box.MidX, 0, 1, 0, () =>
        {
            Robe(canvas);
            Scales(canvas);
        });
        // DstIn multiplies what is already painted by this alpha, full down to .62 of the height
        // and gone at .98. The layer confines that to the giant; without it, whatever lay beneath
        // would be wiped out too.
        canvas.Fill(box, Ink.Down(box, (.62f, SKColors.Black), (.98f, SKColors.Black.Fade(0))), 0, SKBlendMode.DstIn);
    });

    static void Robe(SKCanvas canvas)
    {
        // Seven thorns spread from -57 to 57 degrees. As thorn & 1 is 1 for negative odd numbers
        // too, both sides match: from the middle outwards the tips lie at -158, -123, -140 and
        // -105.
        for (var thorn = -3; thorn <= 3; thorn++)
            canvas.At(0, 170, 1, thorn * 19, () =>
                canvas.Fill(Figures.Polygon((-9, -60), (0, -158 + Math.Abs(thorn) * 9 + (thorn & 1) * 26), (9, -60)), Black));
        var robe = Figures.Outline("M0 72C34 84 62 128 66 196C70 218 104 226 138 222L128 244C166 300 176 420 206 560H0Z").Mirrored(0);
        canvas.Stroke(robe, 3, Ember.Fade(.8f), 2.5f);
        canvas.Fill(robe, Black);
        foreach (var x in (float[])[-104, -58, 58, 104])
            canvas.Stroke(Shape.Open((x * .55, 250), (x, 360), (x * 1.3, 540)), 2.5f, Palette.Wine.Fade(.8f), 1.5f);
        var hood = Figures.Outline("M0 112C26 122 44 158 42 196C38 222 16 242 0 256Z").Mirrored(0);
        canvas.Stroke(hood, 4, Palette.Wine, 1.5f);
        canvas.Fill(hood, SKColors.Black);

        // All that shows of its face is the row of its teeth.
        for (var tooth = -4; tooth <= 4; tooth++)
        {
            // The square bends the row: the middle tooth stands at 216 and the outer ones at 216 -
            // 16 * .75 = 204, so the ends rise.
            var (x, y) = (tooth * 5.6f, 216 - tooth * tooth * .75f);
            canvas.Fill(Figures.Diamond(x, y, 2.3f, 9 - Math.Abs(tooth)), SKColor.Parse("#D8888A").Fade(.75f));
        }
    }

    /// <summary>They hang askew, on the side where the slayer stands.</summary>
    static void Scales(SKCanvas canvas)
    {
        var brass = SKColor.Parse("#C8604A");
        // The left end hangs at 318 and the right at 262; the chains and pans below repeat these
        // two points and must move with them.
        canvas.Stroke(Shape.Open((-168, 318), (-80, 286), (0, 286), (80, 270), (168, 262)), 4, brass);
        canvas.Fill(Figures.Diamond(0, 286, 11, 26), brass);
        canvas.Dot(0, 286, 5, Blood);
        foreach (var (x, y) in ((float, float)[])[(-168, 318), (168, 262)])
        {
            foreach (var chain in (float[])[-38, 0, 38]) canvas.Line(x, y, x + chain, y + 88, 1.4f, brass);
            canvas.Dot(x, y + 76, 20, Blood.Fade(.8f), 10);
            var pan = Figures.Outline("M-42 0H42C32 26 -32 26 -42 0Z").Moved(x, y + 88);
            canvas.Fill(pan, Black);
            canvas.Stroke(pan, 2, brass);
        }
    }

    /// <summary>A right wing, 200 by 240, that grows from (4, 150).</summary>
    static void Wing(SKCanvas canvas, SKColor color, SKColor rim)
    {
        var arm = new Trace([(8, 150), (40, 112), (70, 52), (112, 22)]);
        const int Feathers = 13;
        // Goes from the tip to the shoulder, so feathers nearer the body lie over those further
        // out.
        for (var i = Feathers - 1; i >= 0; i--)
        {
            var share = i / (Feathers - 1f);
            // The term i % 3 * 9 shortens feathers by 0, 9 or 18 in turn, which makes the edge
            // ragged.
            var (root, length) = (arm.At(.1f + share * .9f), 76 + 50 * Profile.Arc(share * .85f) - i % 3 * 9);
            // Drawn 100 long, then scaled to its length and turned, from 84 degrees at the
            // shoulder, almost straight down, to 0 at the tip.
            var feather = Figures.Outline("M0 -5C30 -13 70 -9 100 4C78 2 72 8 60 5C52 12 24 11 0 5Z")
                .Moved(root.X, root.Y, length / 100, 84 - share * 84);
            canvas.Stroke(feather, 1.3f, rim, .5f);
            canvas.Fill(feather, color);
        }
        var bone = Shape.Stroke(arm, 15, Profile.Taper(.1f, .35f, .2f));
        canvas.Stroke(bone, 1.3f, rim, .5f);
        canvas.Fill(bone, color);
    }

    static void Eyes(SKCanvas canvas, SKRect box) => canvas.At(box.MidX, box.MidY, 1, 0, () =>
    {
        var eyes = Figures.Outline("M7 7C14 -2 24 -7 34 -9C33 3 22 10 7 7Z").Mirrored(0);
        canvas.Fill(eyes, Blood, 8);
        canvas.Stroke(eyes, 3, Blood, 2);
        canvas.Fill(eyes, SKColor.Parse("#FFE0C0"));
    });

    static void Halo(SKCanvas canvas, SKRect box)
    {
        // The hole of 47 is smaller than the star's inner radius of 52, so a closed band holds the
        // thorns together.
        var thorns = Figures.Star(box.MidX, box.MidY, 76, 52, 14).Without(Figures.Circle(box.MidX, box.MidY, 47));
        canvas.Stroke(thorns, 4, Blood, 2.5f);
        canvas.Fill(thorns, Black);
        canvas.Stroke(Figures.Circle(box.MidX, box.MidY, 47), 1.5f, Ember);
    }

    static void Hall(SKCanvas canvas, SKRect box)
    {
        var ruins = new Gothic(canvas, new("#2A0612", "#B02426", "#FF6A50", "#FF8A50", .1f), Middle, 13);
        // Painting goes from far to near, starting with towers that grow lower towards the middle
        // and leave it open.
        foreach (var (x, height) in ((float, float)[])[(60, 190), (190, 110), (262, 60), (604, 70), (676, 124), (800, 180)])
            ruins.Tower(x, Horizon + 6, 22, height, 62);
        Mist.Paint(canvas, new(0, Horizon - 150, Width, Horizon + 10), SKColor.Parse("#A01424"), Ember, .75f, 7);
        Floor(canvas, new(0, Horizon, Width, Height));
        foreach (var (x, top, side) in ((float, float, int)[])[(150, 410, 1), (712, 350, -1), (30, 220, 1), (832, 260, -1)])
            canvas.Column(x, top, Horizon + 34, 40, SKColor.Parse("#240812"), Blood, side);
        Chain(canvas, new([(100, 130), (130, 330), (40, 480)]));
        Chain(canvas, new([(640, -10), (700, 170), (870, 290)]));
        Chain(canvas, new([(250, -10), (170, 150), (-10, 250)]));
        // Clear up to .42 * 620 = 260 from the point (430, 600), then darker outwards; it comes
        // last to cover columns and chains too.
        canvas.Fill(box, Ink.Around(new(Middle, 600), 620, (.42f, Black.Fade(0)), (1, Black.Fade(.95f))));
    }

    static void Floor(SKCanvas canvas, SKRect floor)
    {
        var dark = SKColor.Parse("#12040C");
        canvas.MarbleFloor(floor, Horizon - 70, dark, SKColor.Parse("#3C1020"), SKColor.Parse("#2A040E"));
        canvas.Fill(floor,
            Ink.Down(floor, (0, SKColor.Parse("#D8302A").Fade(.85f)), (.14f, Palette.Wine.Fade(.35f)), (.7f, Black.Fade(.85f))));
        // Flattens the halo as if it lay on the floor: a radius of 262 becomes 58 in height.
        // Without Restore the columns and chains that follow would be squashed too.
        canvas.Save();
        canvas.Translate(Middle, 748);
        canvas.Scale(1, .22f);
        canvas.Dot(0, 0, 230, Blood.Fade(.3f), 40, SKBlendMode.Plus);
        canvas.RoseHalo(0, 0, 262, Ember, .95f, 12, 3.5f);
        canvas.Restore();
    }

    static void Chain(SKCanvas canvas, Trace way)
    {
        // Places a ring about every 15 units, both ends included. The way must be at least 15
        // long, or links is 0 and the place becomes 0 / 0.
        for (var (link, links) = (0, (int)(way.Length / 15)); link <= links; link++)
        {
            var (at, across) = (way.At((float)link / links), way.NormalAt((float)link / links));
            // Rings alternate between face on and edge on; at 20 long and about 15 apart they
            // overlap like links.
            var half = link % 2 == 0 ? 5.5f : 1.5f;
            // The ring's x axis is turned to the normal, so its long side follows the way.
            var ring = Figures.Oval(new(-half, -10, half, 10)).Moved(at.X, at.Y, 1, MathF.Atan2(across.Y, across.X) * 180 / MathF.PI);
            canvas.Stroke(ring, 4.6f, Blood.Fade(.5f));
            canvas.Stroke(ring, 3.2f, Black);
        }
    }
}
