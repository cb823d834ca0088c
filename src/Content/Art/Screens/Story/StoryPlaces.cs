/*
 * Paints the backgrounds that the story shows behind its scenes. Each screen has a method that
 * works from back to front: a sky, then hills or buildings, then mist and whatever stands nearest.
 * The wide pictures are taken from existing courses through Wide instead. Grove plants the rows of
 * trees for Snow and Lake. Dawn is public since StoryStills uses it as the ground of another
 * picture.
 */
using SkiaSharp;
using Velda.Content.Art.Backgrounds;
using Velda.Content.Art.Drawing;
using Velda.Content.Art.Interface;

namespace Velda.Content.Art.Screens;

/// <summary>Places that are seen only in stories.</summary>
static class StoryPlaces
{
    const string Folder = "ADV/Texture/BG";

    static readonly SKColor Iron = SKColor.Parse("#0E0718"), Lamp = SKColor.Parse("#FFB45E");

    /// <summary>
    /// Some painters repeat the place of the moon as plain numbers: Dawn uses (96, 690) from
    /// Morning, and Gate uses (288, 330) from Blood. Whoever moves one of these moons has to move
    /// the lights there too. Hill reads the x from Heights itself.
    /// </summary>
    static readonly Sky
        Morning = new("#4A78C0", "#9AB4E0", "#FFD0B0", "#FFF0B8", "#B890B0", "#FFF4D8", new(96, 690), 19) { Clouds = .42f },
        Frost = new("#081028", "#1C2E5C", "#56689E", "#C8C4E0", "#1A2448", "#E8EEFF", new(450, 170), 62) { HorizonAt = 620, Seed = 9 },
        Water = new("#06101E", "#123050", "#3A5E86", "#B890B0", "#0E2038", "#E0E8FF", new(130, 190), 70) { HorizonAt = 560, Seed = 14 },
        Heights = new("#070520", "#1E1858", "#4A3488", "#B070A0", "#1C1444", "#F0D8FF", new(470, 140), 48)
        {
            HorizonAt = 720,
            Clouds = .3f,
            Seed = 21
        },
        Blood = new("#12020A", "#400818", "#8E1428", "#F0603A", "#240410", "#FF9A7A", new(288, 330), 130) { Seed = 40 };

    public static IEnumerable<Picture> All =>
    [
        Picture.Screen(Folder, "adv_bg_dawn", Dawn),
        Picture.Screen(Folder, "adv_bg_manor", Manor),
        Picture.Screen(Folder, "adv_bg_snow", Snow),
        Picture.Screen(Folder, "adv_bg_lake", Lake),
        Picture.Screen(Folder, "adv_bg_hill", Hill),
        Picture.Screen(Folder, "adv_bg_gate", Gate),
        .. Courses.Told.Where(course => course.Name is "town" or "ruin").Select(course => Wide(course.Name, course)),
        Wide("town_dark", Courses.Lands.First(course => course.Name == "town")),
    ];

    /// <summary>
    /// Passes 0 where the film's town passes the course's own Vista. The name is separate from the
    /// course, because two different courses called "town" are painted, and the second needs the
    /// file name "town_dark".
    /// </summary>
    static Picture Wide(string name, Course course) =>
        Picture.Alone(Folder, $"adv_bg_{name}_wide", 1536, 1024, (canvas, box) => Places.Paint(canvas, box, course, 0));

    /// <summary>The castle of the title, without its moon.</summary>
    public static void Dawn(SKCanvas canvas, SKRect box)
    {
        Morning.Paint(canvas, box);
        canvas.Dot(96, 690, 190, SKColor.Parse("#FFF0C0").Fade(.85f), 70, SKBlendMode.Screen);
        // SrcATop colours only what is already in the layer. Far and Middle are therefore tinted
        // by the morning light while the sky behind stays as it was; without the layer the tint
        // would cover the whole picture.
        canvas.Layer(1, () =>
        {
            MoonlitCastle.Far(canvas, box);
            MoonlitCastle.Middle(canvas, box);
            canvas.Fill(box, Ink.Around(new(96, 690), 640, SKColor.Parse("#FFD8A0").Fade(.62f), SKColor.Parse("#8AA0E0").Fade(.3f)),
                0, SKBlendMode.SrcATop);
        });
        // Painted outside the layer, so the nearest part keeps its own colours and stands out
        // against the tinted ones.
        MoonlitCastle.Near(canvas, box);
    }

    static void Manor(SKCanvas canvas, SKRect box)
    {
        (Sky.CrimsonNight with { Moon = new(120, 170), MoonSize = 70, HorizonAt = 640, Seed = 17 }).Paint(canvas, box);
        // The 120 is the x of the moon in the sky above, and Hill and Gate pair their buildings
        // with their moons in the same way.
        var house = new Gothic(canvas, new("#3A2450", "#7A3A68", "#FFC9B4", "#FFD08A", .8f), 120, 6);
        house.Tower(96, 680, 70, 250, 110);
        house.Tower(480, 680, 70, 250, 110);
        house.House(180, 680, 130, 210);
        house.House(396, 680, 130, 210);
        // The hall stands on the middle line and comes last, in front of the wings, which lie 108
        // to either side, and the towers, which lie 192 away.
        house.Hall(288, 680, 170, 300);
        // The ground begins at 672, 8 above the foot of the buildings, and so hides their lower
        // edge.
        canvas.Hills(box, x => 672, SKColor.Parse("#2C2044"), SKColor.Parse("#120A20"), 6, 3);
        canvas.RoseHedge(box, x => 700, SKColor.Parse("#254A44"), SKColor.Parse("#C8183A"), 13, 8);
        MoonlitCastle.Near(canvas, box);
    }

    static void Snow(SKCanvas canvas, SKRect box)
    {
        Frost.Paint(canvas, box);
        // The ridge moves between 520 and 400. Taking the absolute value turns each half wave
        // upwards, which gives rounded tops, the first near x = 204, with sharp dips between them,
        // the first near x = 408.
        canvas.Hills(box, x => 520 - 120 * MathF.Abs(MathF.Sin(x / 130)), SKColor.Parse("#9AA8D4"), SKColor.Parse("#4A5688"), 40, 4);
        Mist.Paint(canvas, new(box.Left, 500, box.Right, 720), SKColor.Parse("#7A86B8"), SKColor.Parse("#E8EEFF"), .8f, 5);
        Grove(canvas, box, 660, SKColor.Parse("#16243E"), SKColor.Parse("#DDE8FF"), 150);
        canvas.Hills(box, x => 650 + x * .04f, SKColor.Parse("#D4DCF4"), SKColor.Parse("#4A5688"), 14, 9);
    }

    static void Lake(SKCanvas canvas, SKRect box)
    {
        // The waterline: trees, mirror, clip and tint all depend on it, and the sky called Water
        // has its horizon at the same height.
        const float shore = 560;
        Shore();
        // The water shows the same again, upside down and softer.
        canvas.Inside(Shape.Box(box.Left, shore, box.Right, box.Bottom), () => canvas.Layer(1, () =>
        {
            // Flips around the waterline, so a hilltop at 480 appears at 640. The clip was set
            // before the flip and still covers the part below the shore.
            canvas.Scale(1, -1, 0, shore);
            Shore();
        }, blur: 3));
        // The tint lies over the reflection and grows denser downwards, from .35 to .75, so the
        // mirrored scene sinks into the dark.
        var water = box with { Top = shore };
        canvas.Fill(water, Ink.Down(water, SKColor.Parse("#1A3A5C").Fade(.35f), SKColor.Parse("#06101E").Fade(.75f)));
        Mist.Paint(canvas, new(box.Left, 480, box.Right, 660), SKColor.Parse("#5A7AA0"), SKColor.Parse("#E0E8FF"), .6f, 3);

        void Shore()
        {
            Water.Paint(canvas, box);
            canvas.Hills(box, x => 480 + 40 * MathF.Sin(x / 90), SKColor.Parse("#2A4468"), SKColor.Parse("#16263E"), 30, 7);
            // The feet stand 4 below the waterline, so that no gap opens between the trees and
            // their reflection.
            Grove(canvas, box, shore + 4, SKColor.Parse("#0A1626"), SKColor.Parse("#A8C4E8"), 110);
        }
    }

    static void Hill(SKCanvas canvas, SKRect box)
    {
        Heights.Paint(canvas, box);
        canvas.Hills(box, x => 650, SKColor.Parse("#5A3E88"), SKColor.Parse("#3A2866"), 50, 12);
        var chapel = new Gothic(canvas, new("#261A48", "#5A3E88", "#E8D0FF", "#FFD08A"), Heights.Moon.X, 5);
        chapel.Tower(70, 690, 54, 270, 100);
        chapel.House(140, 690, 100, 120);
        canvas.Tree(520, 740, 260, SKColor.Parse("#140C26"), SKColor.Parse("#22204A"), SKColor.Parse("#C8B0F0"), -1, 4);
        // Comes after chapel and tree to cover their feet. The slope lies at 677 under the tower
        // and 684 under the house, which both stand at 690, and at 722 under the tree, which
        // stands at 740.
        canvas.Hills(box, x => 670 + x * .1f, SKColor.Parse("#2A2A54"), SKColor.Parse("#0E0A20"), 12, 2);
    }

    static void Gate(SKCanvas canvas, SKRect box)
    {
        Blood.Paint(canvas, box);
        canvas.RoseHalo(288, 330, 230, SKColor.Parse("#FFB090"), .55f);
        var gate = new Gothic(canvas, new("#220A18", "#6A1428", "#FF9A7A", "#FF5A3A", .7f), 288, 11);
        // The inner towers lie 150 from the middle, the outer ones 236. The outer are larger,
        // stand lower and are painted second, so they come to the front.
        foreach (var side in new[] { -1, 1 })
        {
            gate.Tower(288 + side * 150, 780, 50, 330, 120);
            gate.Tower(288 + side * 236, 800, 96, 520, 190);
        }
        for (var step = 0; step < 16; step++)
        {
            // The steps grow wider and further apart towards the viewer. The first lies at 600
            // with a half width of 70, the last at 982.5 with 355. The distance between two steps
            // rises from 10.1 to 40.9.
            var (top, half) = (600 + step * step * 1.1f + step * 9, 70 + step * 19);
            // Each tread reaches down to the bottom of the picture and is partly covered by the
            // next, so no gaps can appear between them.
            var tread = new SKRect(288 - half, top, 288 + half, box.Bottom);
            canvas.Fill(tread, Ink.Down(tread with { Bottom = top + 14 + step * 2 }, SKColor.Parse("#A8384A"), SKColor.Parse("#220A18")));
        }
        Mist.Paint(canvas, new(box.Left, 680, box.Right, 1024), SKColor.Parse("#400818"), SKColor.Parse("#E0503A"), .6f, 8);
        canvas.Lantern(50, 1010, 300, Iron, Lamp);
        canvas.Lantern(526, 1010, 300, Iron, Lamp);
    }

    /// <summary>Cypresses that grow taller towards both sides.</summary>
    static void Grove(SKCanvas canvas, SKRect box, float foot, SKColor color, SKColor edge, float height)
    {
        // The fixed seed gives the same trees on every call. Lake depends on this, since it paints
        // its shore twice and the reflection has to match. A further draw from random inside the
        // loop would change all the trees after it.
        var random = new Random(7);
        // Trees stand 12 to 32 apart. The first factor of their height is .3 in the middle and 1.1
        // at the sides, the second varies from .7 to 1.2. With a height of 150 that makes 31 to 54
        // in the middle and 115 to 198 at the edges.
        for (var x = box.Left; x < box.Right; x += 12 + random.NextSingle() * 20)
            canvas.Cypress(x, foot, height * (.3f + MathF.Abs(x - box.MidX) / box.Width * 1.6f) * (.7f + random.NextSingle() * .5f),
                color, edge, 1, (int)x);
    }
}
