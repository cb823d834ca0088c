/*
 * Paints a hall from back to front: Outside lays the night, hills, town and mist, Wall covers them
 * except for the window opening, Floor adds marble, columns and candles, and Front hangs light
 * beams and curtains before it all. Paint runs these steps in order, and they can be called singly
 * to put something between them. Most positions are fixed numbers for a scene 576 wide with its
 * middle at 288; box mainly sets how far the surfaces reach. The ready-made halls differ in sky
 * and colours, not in layout.
 */
using SkiaSharp;
using Velda.Content.Art.Drawing;

namespace Velda.Content.Art.Backgrounds;

/// <summary>A hall with a great window on the night, marble and candles. The middle is kept calm for who stands there.</summary>
public sealed record Hall(Sky Night, SKColor Stone, SKColor Moonlight, SKColor Cloth)
{
    /// <summary>Where the slayers wait.</summary>
    public static readonly Hall Home = new(
        new("#0B0A26", "#222460", "#4A3A86", "#9A6AA6", "#1E1A48", "#E4D8FF", new(352, 238), 74)
        {
            HorizonAt = 700,
            Clouds = .46f,
            Seed = 17
        },
        SKColor.Parse("#3A2C5E"), SKColor.Parse("#B9B4FF"), SKColor.Parse("#A01232"));

    /// <summary>A slayer's own room, at dusk.</summary>
    public static readonly Hall Room = new(
        new("#2A1240", "#7A2C62", "#D8607A", "#FFC08A", "#4A1E50", "#FFE4C0", new(222, 420), 46)
        {
            HorizonAt = 700,
            Clouds = .52f,
            Seed = 8
        },
        SKColor.Parse("#5A3048"), SKColor.Parse("#FFC8A8"), SKColor.Parse("#2E5A6A"));

    /// <summary>Where teams are formed, under a clear sky.</summary>
    public static readonly Hall Council = new(
        new("#061428", "#123A66", "#2E7096", "#A8DCE0", "#0E2A48", "#E4FAFF", new(288, 250), 60)
        {
            HorizonAt = 700,
            Clouds = .4f,
            Seed = 29
        },
        SKColor.Parse("#26405E"), SKColor.Parse("#B4E4FF"), SKColor.Parse("#283C8A"));

    static readonly SKColor CandleLight = SKColor.Parse("#FFB35C");
    /// <summary>
    /// Wall, floor and window sill are all placed from this line, so they move together; the town
    /// and the bars of the window have their own numbers.
    /// </summary>
    const float FloorLine = 742;

    /// <summary>
    /// The order matters: Outside paints beyond the window without a clip and relies on Wall and
    /// Floor to cover the rest.
    /// </summary>
    public void Paint(SKCanvas canvas, SKRect box)
    {
        Outside(canvas, box);
        Wall(canvas, box);
        Floor(canvas, box);
        Front(canvas, box);
    }

    public void Outside(SKCanvas canvas, SKRect box)
    {
        Night.Paint(canvas, box);
        canvas.Hills(box, x => 600, Haze.Darken(.4f), Haze.Darken(.1f), 60, 3);
        // The fixed seed gives the same town for each hall. The tones go in as text because
        // Stonework parses its own colours.
        var town = new Gothic(canvas, new(Hex(Stone.Darken(.2f)), Hex(Haze), Hex(Moonlight), "#FFD08A", .4f), Night.Moon.X, 5);
        // The towers stand on 720, just below the window's lower end at 716, so their feet stay
        // hidden. The mist follows them to soften what is seen above.
        foreach (var (x, width, height) in new[] { (196f, 20f, 150f), (228, 28, 210), (262, 18, 130), (330, 20, 120), (362, 26, 170),
            (398, 18, 140) })
            town.Tower(x, 720, width, height, width * 2.4f);
        Mist.Paint(canvas, new(box.Left, 560, box.Right, 760), Haze.Darken(.25f), Haze.Lighten(.4f), .8f, 4);
    }

    public void Wall(SKCanvas canvas, SKRect box)
    {
        var opening = Figures.Lancet(new(152, 92, 424, FloorLine - 26));
        var wall = Figures.Box(new(box.Left, box.Top, box.Right, FloorLine + 4)).Without(opening);
        canvas.Fill(wall, Ink.Around(new(288, 430), 520, Stone.Lighten(.04f), Stone.Darken(.3f), Stone.Darken(.72f)));
        canvas.Inside(wall, () => Blocks(canvas, box));
        // Widest first: each narrower stroke covers the middle of the one before, which leaves
        // stepped mouldings. The dark line under each is 2.4 wider and shows as a shadow of 1.2 on
        // either side.
        foreach (var (width, tone) in new[] { (34f, Stone.Darken(.35f)), (22f, Stone.Lighten(.05f)), (11f, Stone.Darken(.25f)) })
        {
            canvas.Stroke(opening, width, tone.Darken(.4f));
            canvas.Stroke(opening, width - 2.4f, Ink.Down(opening.Bounds, tone.Mix(Moonlight, .3f), tone, tone.Darken(.2f)));
        }
        canvas.Stroke(opening, 2, Ink.Gilt(opening.Bounds));
        Tracery(canvas, opening);
    }

    public void Floor(SKCanvas canvas, SKRect box)
    {
        var floor = new SKRect(box.Left, FloorLine, box.Right, box.Bottom);
        canvas.MarbleFloor(floor, FloorLine - 34, Stone.Darken(.6f), Stone.Lighten(.1f), Cloth.Darken(.05f));
        // Lies over the joint of wall and floor, which overlap from 742 to 746.
        canvas.Fill(SKRect.Create(box.Left, FloorLine - 6, box.Width, 10),
            Ink.Down(new(0, FloorLine - 6, 1, FloorLine + 4), Stone.Lighten(.1f), Stone.Darken(.5f)));
        for (var pane = 0; pane < 3; pane++)
        {
            // The light of three panes, spreading from the middle. Tops are centred on 214, 288
            // and 362 and 52 wide; at the bottom the centres are x * 1.35 - 100, about 189, 289
            // and 389, and the width is 108.
            var x = 214 + pane * 74;
            canvas.Fill(Figures.Polygon((x - 26, FloorLine + 6), (x + 26, FloorLine + 6), (x * 1.35f - 92 + 46, box.Bottom),
                (x * 1.35f - 108 - 46, box.Bottom)), Ink.Down(floor, Moonlight.Fade(.5f), Moonlight.Fade(.04f)), 7, SKBlendMode.Screen);
        }
        // Columns and candles follow the moonlight so that they stand in front of it.
        foreach (var (x, side) in new[] { (92f, 1), (484f, -1) })
            canvas.Column(x, 150, FloorLine + 34, 46, Stone.Darken(.1f), Moonlight, side);
        canvas.Candelabra(138, 838, 230, CandleLight);
        canvas.Candelabra(438, 838, 230, CandleLight);
    }

    public void Front(SKCanvas canvas, SKRect box)
    {
        // Each beam widens from 46 to 110 and leans to the left. The lower ends meet edge to edge:
        // 60 to 170, 170 to 280, 280 to 390.
        for (var pane = 0; pane < 3; pane++)
            canvas.Beam(new(190 + pane * 76, 190), new(236 + pane * 76, 190), new(170 + pane * 110, 1000), new(60 + pane * 110, 1000),
                Moonlight.Fade(.22f), 9);
        // Each curtain takes 158, which leaves 260 free in the middle of a box 576 wide. They
        // start above the picture so that their upper ends do not show.
        canvas.Drape(new(box.Left, -20, box.Left + 158, 1080), true, Cloth);
        canvas.Drape(new(box.Right - 158, -20, box.Right, 1080), false, Cloth);
        canvas.Fill(new SKRect(box.Left, 0, box.Right, 180),
            Ink.Down(new(0, 0, 1, 180), Palette.DeepNight.Fade(.75f), Palette.DeepNight.Fade(0)));
        // Dust in the light. The fixed seed puts the same specks in the same places on each
        // painting.
        var random = new Random(4);
        for (var i = 0; i < 70; i++)
            canvas.Dot(random.NextSingle() * 576, 200 + random.NextSingle() * 700, .5f + random.NextSingle() * 1.3f,
                SKColor.Parse("#FFE6B8")
                .Fade(.2f + random.NextSingle() * .5f), .4f, SKBlendMode.Plus);
    }

    SKColor Haze => Stone.Mix(SKColor.Parse(Night.Horizon), .5f);

    /// <summary>
    /// SKColor writes itself as # with alpha, red, green and blue, a form that SKColor.Parse reads
    /// back.
    /// </summary>
    static string Hex(SKColor color) => color.ToString();

    void Blocks(SKCanvas canvas, SKRect box)
    {
        for (var row = 0; row < 26; row++)
            for (var column = 0; column < 10; column++)
            {
                // Odd rows move left by half a block. Ten columns then reach 588 from box.Left,
                // enough for a width of 576; a wider box would need more. One unit between the
                // blocks stays free as the joint.
                var block = SKRect.Create(box.Left + column * 62 - (row % 2) * 31, row * 30, 61, 29);
                canvas.Fill(Figures.Box(block, 2), (Noise.At(row * 5.1f, column * 3.7f) > .5f ? Moonlight : Palette.DeepNight).Fade(.05f));
                canvas.Stroke(Figures.Box(block, 2), .7f, Palette.DeepNight.Fade(.35f));
            }
    }

    /// <summary>Stone bars that divide the window into three lights below a round one.</summary>
    void Tracery(SKCanvas canvas, SKPath opening) => canvas.Inside(opening, () =>
    {
        // The middle light starts at 330, below the circle that ends at 324, while the outer two
        // start 24 higher beside it. All run past the sill and are cut by the clip to the opening.
        var bars = Figures.Circle(288, 262, 62);
        for (var pane = 0; pane < 3; pane++)
            bars = bars.And(Figures.Lancet(SKRect.Create(162 + pane * 86, 330 - (pane == 1 ? 0 : 24), 80, 470)));
        var lines = Figures.Build(path =>
        {
            path.AddPath(bars);
            for (var petal = 0; petal < 8; petal++)
            {
                var angle = petal * MathF.PI / 4;
                path.AddCircle(288 + 36 * MathF.Cos(angle), 262 + 36 * MathF.Sin(angle), 15);
            }
            path.AddCircle(288, 262, 16);
        });
        var panes = new[] { "#8E1E5A", "#3E3A9E", "#B0264A", "#5A3AA8" };
        for (var petal = 0; petal < 8; petal++)
        {
            var angle = petal * MathF.PI / 4;
            // Faded glass, so the night shines through. Eight petals share four colours, so
            // opposite ones match.
            canvas.Dot(288 + 36 * MathF.Cos(angle), 262 + 36 * MathF.Sin(angle), 15, SKColor.Parse(panes[petal % 4]).Lighten(.25f)
                .Fade(.72f));
        }
        canvas.Dot(288, 262, 16, SKColor.Parse("#FFD27A").Fade(.85f));
        for (var y = 400; y < 720; y += 62)
            canvas.Line(150, y, 430, y, 1.4f, Stone.Darken(.6f));
        // Stone goes on after the glass to cover its rims: a dark stroke, a narrower one that
        // leaves 1.25 of shadow on either side, and a thin gold line.
        canvas.Stroke(lines, 8.5f, Stone.Darken(.75f));
        canvas.Stroke(lines, 6, Ink.Down(new(0, 90, 1, 720), Stone.Mix(Moonlight, .35f), Stone.Darken(.25f)));
        canvas.Stroke(lines, 1, Palette.Gold.Fade(.75f));
    });
}
