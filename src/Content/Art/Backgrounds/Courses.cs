/*
 * Builds the table of courses and paints the scenery of the castle, forest, town and ruin. Each
 * entry hands Course its colours, a floor painter from Floors and three painters from here:
 * skyline, roadside and what passes by; they draw only when called with a canvas. Static fields
 * are filled from top to bottom, so Lands and LitTown must stay above Told, and Lands above All.
 * Told swaps the town by comparing names, so both town entries must keep the same one. Trees,
 * leaves and houses in loops vary by remainders of their position or index, which makes their
 * layout repeatable.
 */
using SkiaSharp;
using Velda.Content.Art.Drawing;

namespace Velda.Content.Art.Backgrounds;

/// <summary>The places where races are run.</summary>
public static class Courses
{
    const float Road = Course.RoadTop;
    /// <summary>
    /// Iron and Lamp colour the town's fence, Rose both hedges of the castle.
    /// </summary>
    static readonly SKColor Iron = SKColor.Parse("#120A1E"), Lamp = SKColor.Parse("#FFB45E"), Rose = SKColor.Parse("#C8183A");

    /// <summary>Stories, expeditions and the lists of episodes lead here too.</summary>
    public static readonly Course[] Lands =
    [
        new("castle", new("#140C2E", "#3A1C5C", "#8A3A74", "#F08E8A", "#2C1644", "#FFD0B4", new(700, 120), 62) { HorizonAt = 400,
            Clouds = .48f },
            SKColor.Parse("#C8607E"), Floors.Marble, SKColor.Parse("#2A1C40"), SKColor.Parse("#4A3A6A"), CastleSkyline,
            CastleRoadside, RosesPassing) { Lamps = [256, 820], Races = 3, Vista = 90 },
        new("forest", new("#061420", "#0E3446", "#2A6A70", "#9AD4B0", "#0A2430", "#D4F8E4", new(260, 110), 52) { HorizonAt = 400,
            Clouds = .42f, Seed = 12 },
            SKColor.Parse("#5AA08E"), Floors.Moss, SKColor.Parse("#1E2220"), SKColor.Parse("#2E5A3C"), ForestSkyline,
            ForestRoadside, LeavesPassing) { Races = 3, Vista = 210 },
        new("town", new("#070A22", "#181C4E", "#3E3A7A", "#8A7AA8", "#12123A", "#C8CCF4", new(520, 100), 44) { HorizonAt = 400,
            Clouds = .5f, Seed = 23 },
            SKColor.Parse("#5E5A94"), Floors.Cobbles, SKColor.Parse("#10142C"), SKColor.Parse("#3E3C62"),
            canvas => TownSkyline(canvas, new("#2C2C5E", "#5E5A94", "#C8CCF4", "#7A84C0", .5f) { IsDark = true }),
            canvas => TownRoadside(canvas, new("#26244A", "#32305A", "#B8BCEC", "#7A84C0", .75f) { IsDark = true }), FencePassing)
            { DeadLamps = [128, 384, 654, 906], Races = 3, Vista = 330 },
        new("ruin", new("#16040C", "#4A0A1E", "#A0202E", "#FF8A4A", "#2A0610", "#FFC08A", new(740, 112), 74) { HorizonAt = 400,
            Clouds = .56f, Seed = 31 },
            SKColor.Parse("#B83A32"), Floors.Lava, SKColor.Parse("#200C14"), SKColor.Parse("#4A1E26"), RuinSkyline,
            RuinRoadside, ThornsPassing) { Races = 3, Vista = 450 },
    ];

    /// <summary>The town before its light went out, and when it has come back.</summary>
    public static readonly Course LitTown =
        new("town", new("#0C1030", "#2A2E6E", "#8A5A96", "#FFB27A", "#1E1C4A", "#FFE2B8", new(520, 100), 44)
        {
            HorizonAt = 400,
            Clouds = .5f,
            Seed = 23
        },
            SKColor.Parse("#C07E92"), Floors.Cobbles, SKColor.Parse("#161A34"), SKColor.Parse("#5A4A62"),
            canvas => TownSkyline(canvas, new("#4A3A78", "#B07A96", "#FFD8C0", "#FFD08A", .5f)),
            canvas => TownRoadside(canvas, new("#33254E", "#4A3458", "#FFC8A0", "#FFC870", .75f)), FencePassing)
        { Lamps = [128, 384, 654, 906], Vista = 330 };

    /// <summary>The lands as stories show them.</summary>
    public static readonly Course[] Told = [.. Lands.Select(static course => course.Name == LitTown.Name ? LitTown : course)];

    /// <summary>In the order of the map's stages; the sea is reached from the events.</summary>
    public static readonly Course[] All =
        [.. Lands, SongTemple.Course, StarTemple.Course, NameTemple.Course, ClosedGate.Course, NightsEnd.Course, AzureSea.Course];

    static void CastleSkyline(SKCanvas canvas)
    {
        // The 700 repeats the x of the point in this course's sky, so the two have to move
        // together.
        var far = new Gothic(canvas, new("#6A3470", "#C8607E", "#FFD0C0", "#FFD9A0", .35f), 700, 3);
        // The f suffixes on the first tuple make the whole array float; the later tuples are
        // converted to match.
        foreach (var (x, width, height) in new[] { (60f, 22f, 110f), (100, 30, 170), (146, 20, 120), (470, 18, 90), (510, 26, 130),
            (900, 22, 120), (940, 32, 180), (984, 22, 130) })
            far.Tower(x, 430, width, height, width * 2.2f);
        // Drawn after the outlying towers and before the three tall ones, which therefore overlap
        // the hall.
        far.Hall(318, 430, 84, 120);
        foreach (var (x, width, height) in new[] { (262f, 28f, 180f), (372, 30, 200), (318, 26, 250) })
            far.Tower(x, 430, width, height, width * 2.5f);
    }

    static void CastleRoadside(SKCanvas canvas)
    {
        var wall = new Gothic(canvas, new("#34224E", "#4A3060", "#FFC0B4", "#FFCC80", .6f), 700, 9);
        wall.Rampart(0, 1024, Road, 74, 13);
        foreach (var x in new[] { 150f, 660f })
            wall.Tower(x, Road, 74, 170, 120);
        // Seven trees, from x 300 to 564. The remainder gives each its own size without a random
        // source: 300 % 23 is 1, so 93, and 344 % 23 is 22, so 114.
        for (var x = 300f; x < 600; x += 44)
            canvas.Cypress(x, Road + 2, 92 + x % 23, SKColor.Parse("#1C1030"), SKColor.Parse("#FFB8A8"), 1, (int)x);
        // The wavy top runs between Road - 39 and Road - 21, which keeps it below the upper edge
        // of the rectangle at Road - 44.
        canvas.RoseHedge(new(724, Road - 44, 1010, Road + 2), x => Road - 30 - 9 * MathF.Sin(x / 24), SKColor.Parse("#2A5A4A"), Rose, 17,
            5);
    }

    static void ForestSkyline(SKCanvas canvas)
    {
        // The remainder binds before the sum: tree 3 stands at 120 + 21 % 19 = 122 with size 150 +
        // 111 % 90 = 171. The sign turns after tree 6, at x 260, which is also the x of the point
        // in the forest's sky.
        for (var tree = 0; tree < 26; tree++)
            canvas.Cypress(tree * 40 + tree * 7 % 19, 440, 150 + tree * 37 % 90, SKColor.Parse("#24584E"), SKColor.Parse("#BFF2D8"),
                tree * 40 < 260 ? 1 : -1, tree);
    }

    static void ForestRoadside(SKCanvas canvas)
    {
        foreach (var (x, height, seed) in new[] { (90f, 400f, 3), (430, 430, 21), (780, 410, 14) })
            canvas.Tree(x, Road + 3, height, SKColor.Parse("#1A1A22"), SKColor.Parse("#24604A"), SKColor.Parse("#B8F0D0"), x < 500 ? 1 : -1,
                seed);
        // Steps of 15 leave only four angles, -120, -105, -90 and -75, so the undergrowth repeats
        // its lean every fourth leaf while the sizes follow their own remainder.
        for (var x = 0; x < 1024; x += 15)
            canvas.Leaf(x, Road + 3, 26 + x * 7 % 13, -90 + x * 13 % 60 - 30, SKColor.Parse("#2A6A48"));
        canvas.Sparks(new(0, 150, 1024, Road), 70, SKColor.Parse("#D8FF9A"), 6);
    }

    /// <summary>
    /// The dark and the lit town both come through here and differ only in the tones, so a change
    /// of shape alters both. The tones argument is also why the table wraps this call in a lambda.
    /// </summary>
    static void TownSkyline(SKCanvas canvas, Stonework tones)
    {
        var town = new Gothic(canvas, tones, 520, 6);
        // Houses 62 wide at steps of 68 leave a narrow gap. Sizes run from 90 to 149; house 2 gets
        // 90 + 74 % 60 = 104.
        for (var house = 0; house < 15; house++)
            town.House(house * 68 + 34, 440, 62, 90 + house * 37 % 60);
        // The hall comes after the row of houses to stand in front of it, and its two towers are
        // set 52 to either side of x 600.
        town.Hall(600, 440, 92, 170);
        town.Tower(548, 440, 30, 230, 90);
        town.Tower(652, 440, 30, 230, 90);
    }

    static void TownRoadside(SKCanvas canvas, Stonework tones)
    {
        var street = new Gothic(canvas, tones, 520, 11);
        foreach (var (x, width, height) in new[] { (64f, 118f, 130f), (190, 110, 165), (316, 120, 120), (452, 128, 150), (590, 116, 135),
            (716, 120, 175), (844, 118, 125), (966, 112, 155) })
            street.House(x, Road + 1, width, height);
    }

    static void RuinSkyline(SKCanvas canvas)
    {
        // Two whole waves fit into 1024, so the ridge is at 364 on both edges and meets itself
        // when the picture is repeated. It dips to 456 at x 256 and 768.
        canvas.Hills(new(0, 300, 1024, 620), x => 410 - 46 * MathF.Cos(x / 1024 * MathF.Tau * 2), SKColor.Parse("#5A1420"),
            SKColor.Parse("#A03028"), 0, 4);
        var ruin = new Gothic(canvas, new("#4A101E", "#A03028", "#FFB080", "#FF9A4A", .3f), 430, 8);
        foreach (var (x, width, height) in new[] { (90f, 34f, 190f), (140, 24, 110), (600, 36, 210), (650, 26, 140), (880, 30, 170) })
            ruin.Tower(x, 440, width, height, width * 2.4f);
    }

    static void RuinRoadside(SKCanvas canvas)
    {
        // The sign changes at 430, so the column standing exactly there counts with those on the
        // right.
        foreach (var (x, top) in new[] { (70f, 150f), (250, 236), (430, 130), (640, 210), (830, 160) })
            canvas.Column(x, top, Road + 8, 42, SKColor.Parse("#3E2030"), SKColor.Parse("#FF9A60"), x < 430 ? 1 : -1);
        foreach (var (x, height, seed) in new[] { (160f, 200f, 4), (540, 230, 9) })
            canvas.Tree(x, Road + 3, height, SKColor.Parse("#1E0A12"), SKColor.Parse("#5A0E1C"), SKColor.Parse("#FF9A60"), 1, seed);
        canvas.Sparks(new(0, 100, 1024, Road), 120, SKColor.Parse("#FF8A3A"), 3);
    }

    /// <summary>
    /// Half a sine wave over the 500 units of width: the top is at 968 on both ends and rises to
    /// 942 in the middle, still below the rectangle's edge at 930.
    /// </summary>
    static void RosesPassing(SKCanvas canvas) =>
        canvas.RoseHedge(new(120, 930, 620, 1040), x => 968 - 26 * MathF.Sin((x - 120) / 500 * MathF.PI), SKColor.Parse("#1E4038"), Rose,
            40, 7);

    static void LeavesPassing(SKCanvas canvas)
    {
        // Angles spread from -135 to -46 around -90. The multipliers 31 and 47 keep neighbours
        // unlike: leaf 1 is 121 long at -88, leaf 2 is 152 long at -131.
        for (var leaf = 0; leaf < 60; leaf++)
            canvas.Leaf(140 + leaf * 9, 1040, 90 + leaf * 31 % 70, -90 + leaf * 47 % 90 - 45, SKColor.Parse("#123A2C"));
    }

    /// <summary>
    /// Both town entries use this one painter, so the fence keeps its lamp colour in the dark town
    /// too.
    /// </summary>
    static void FencePassing(SKCanvas canvas) => canvas.Fence(100, 560, 1050, 130, Iron, Lamp);

    static void ThornsPassing(SKCanvas canvas) =>
        canvas.Vine([(80, 1030), (240, 960), (420, 1000), (600, 948), (760, 1030)], 16, SKColor.Parse("#3A0C1A"), 5, 54);
}
