/*
 * Paints one night map of 1536 by 2048 units as twelve square tiles. Paint shifts the canvas so
 * that all drawing uses map coordinates, and tiles meet without seams because each shape depends
 * on its place in the map and never on the tile. Ground comes first, then growth, roads, landmarks
 * and the chart's ornaments. Level gives the height that decides between sea, meadow, wood and
 * mountain, and Wayside holds points along the road so that growth keeps clear of it.
 */
using System.Numerics;
using SkiaSharp;
using Velda.Content.Art.Backgrounds;
using Velda.Content.Art.Drawing;
using Velda.Content.Art.Interface;

namespace Velda.Content.Art.Screens;

/// <summary>The map of the country by night: sea, land, woods, mountains and the towns where stages lie.</summary>
static class MapGround
{
    const int Cell = 512, Columns = 3, Rows = 4;
    const float Width = Cell * Columns, Height = Cell * Rows;

    /// <summary>The places with buildings, from south to north.</summary>
    static readonly (float X, float Y)[] Towns = [(690, 1800), (900, 1600), (560, 1440), (900, 1308), (610, 1080), (1060, 930),
        (620, 720), (960, 560), (740, 350)];

    /// <summary>
    /// These places are not checked against Level, so a change to the coast can leave a name on
    /// land.
    /// </summary>
    static readonly (float X, float Y, string Name)[] Seas = [(210, 1760, "月 待 ち の 海"), (1340, 330, "星 な き 海"), (190, 480, "忘 れ の 入 江")];
    /// <summary>
    /// Static fields are set in the order they are written, and FollowRoad reads Towns, so this
    /// must stay below it.
    /// </summary>
    static readonly Vector2[] Wayside = FollowRoad();
    static readonly SKPoint Compass = new(1310, 1790);

    public static IEnumerable<Picture> All =>
        from row in Enumerable.Range(0, Rows)
        from column in Enumerable.Range(0, Columns)
        select Picture.Alone("WorldMap/Texture", $"worldmap_1_{row}_{column}", Cell, Cell, (canvas, _) => Paint(canvas, column, row));

    static void Paint(SKCanvas canvas, int column, int row)
    {
        // Tile column 1, row 2 shifts by -512, -1024, which brings its corner to the canvas
        // origin.
        canvas.Translate(-column * Cell, -row * Cell);
        var part = SKRect.Create(column * Cell, row * Cell, Cell, Cell);
        canvas.Paint(part, 1, Ground);
        // The margin catches growth rooted outside the tile: a mountain of size 50 rises 67.5
        // above its foot and can reach in from the tile below.
        Growth(canvas, SKRect.Inflate(part, 70, 90));
        Roads(canvas);
        // The index joins a town to its landmark, so Towns and OfStages need the same length and
        // order. The margin must exceed the farthest reach of a landmark; the widest glow goes 160
        // up from its point.
        foreach (var (index, (x, y)) in Towns.Index())
            if (SKRect.Inflate(part, 160, 170).Contains(x, y))
                canvas.At(x, y, 1, 0, () => Landmarks.OfStages[index](canvas));
        Chart(canvas);
    }

    static float Level(float x, float y)
    {
        var (u, v) = ((x / Width - .5f) * 2.15f, (y / Height - .5f) * 2.05f);
        // Zero at the middle of the map and growing towards the edges, so that subtracting it
        // sinks the rim into the sea.
        var shore = u * u * 1.05f + v * v * v * v * .9f + v * v * .12f;
        var level = Noise.Cloud(x / 330 + 3, y / 330, 6, 4) * 1.05f + .12f - shore * .62f;
        foreach (var town in Towns)
        {
            // The edges are given in reverse: 1 within 30 of the town, 0 beyond 210. The next line
            // only ever raises ground, so at the town itself a level of .2 becomes .46, above the
            // sea's limit of .3.
            var near = Noise.Step(210, 30, Vector2.Distance(new(x, y), new(town.X, town.Y)));
            level += (Math.Max(level, .46f) - level) * near;
        }
        return level;
    }

    static Vector4 Ground(float x, float y)
    {
        var level = Level(x, y);
        if (level < .3f)
        {
            // From 0 at the shore, level .3, to 1 at .02 and below.
            var depth = Noise.Step(.3f, .02f, level);
            // Dividing x by 34 but y by 9 stretches the noise sideways into long waves.
            var wave = Noise.Step(.6f, .78f, Noise.Cloud(x / 34, y / 9, 3, 9)) * .16f;
            return Vector4.Lerp(new(.24f, .36f, .62f, 1), new(.05f, .07f, .22f, 1), depth)
                + new Vector4(wave, wave, wave * 1.2f, 0) * (1 - depth * .4f);
        }
        // Compares the height with a point up and to the left. Ground that faces that way has a
        // positive slope and is brightened, as if lit from there.
        var slope = (level - Level(x - 5, y - 6)) * 6.5f;
        var meadow = Noise.Cloud(x / 210 + 8, y / 210, 4, 14);
        var land = Vector4.Lerp(new(.23f, .37f, .41f, 1), new(.40f, .32f, .50f, 1), Noise.Step(.4f, .66f, meadow));
        land = Vector4.Lerp(land, new(.52f, .50f, .66f, 1), Noise.Step(.7f, .95f, level));
        // Full at the waterline and gone at .325, a narrow pale strip.
        var beach = Noise.Step(.325f, .3f, level);
        var lit = land * (1 + slope) + new Vector4(.62f, .55f, .5f, 0) * beach * .75f;
        // The slope has scaled alpha along with the colours, so it is set back to 1.
        return lit with { W = 1 };
    }

    /// <summary>Trees and mountains where the ground suits them, the farther ones first.</summary>
    static void Growth(SKCanvas canvas, SKRect part)
    {
        // A grid of places, each shifted by noise that depends only on line and step, so each tile
        // finds the same ones. Lines run from north to south, which lets nearer growth cover the
        // farther.
        for (var line = 0; line < Height / 17; line++)
            for (var step = 0; step < Width / 19; step++)
            {
                var (x, y) = (step * 19 + 13 * Noise.At(step * 2.1f, line * 3.3f, 2),
                    line * 17 + 9 * Noise.At(step * 1.7f, line * 2.9f, 5));
                if (!part.Contains(x, y) || IsCleared(new(x, y))) continue;
                var (level, wood) = (Level(x, y), Noise.Cloud(x / 150 + 40, y / 150, 4, 31));
                // The point 44 above the foot must be clear too, since the body of the mountain
                // would cover a town or road there. High ground that fails this test stays bare,
                // as trees need a level below .68.
                if (level > .68f && Noise.At(step * 5.7f, line * 3.9f, 8) > .7f && !IsCleared(new(x, y - 44)))
                    Mountain(canvas, x, y, 24 + (level - .68f) * 140 + 16 * Noise.At(step * 2.3f, line * 4.1f, 3));
                else if (level is > .36f and < .68f && wood > .53f)
                    Tree(canvas, x, y, 9 + 6 * Noise.At(step * 3.1f, line * 1.7f, 6), step * 31 + line);
            }
    }

    /// <summary>Nothing grows in the towns or on the road.</summary>
    static bool IsCleared(Vector2 place) =>
        Towns.Any(town => Vector2.Distance(new(town.X, town.Y + 6), place) < 92)
        || Wayside.Any(point => Vector2.Distance(point, place - new Vector2(0, 10)) < 26);

    /// <summary>
    /// Passes 10 below each town's point, in the order of Towns. Each call makes a new path, which
    /// the caller disposes.
    /// </summary>
    static SKPath Road() => Shape.Open([.. Towns.Select(town => new Dot(new Vector2(town.X, town.Y + 10)))]);

    static Vector2[] FollowRoad()
    {
        using var road = Road();
        using var measure = new SKPathMeasure(road);
        // One point for every full 12 units: a length of 1000 gives 83 points, from 0 to 984. The
        // query is read out in the return line, while measure still exists.
        var points = Enumerable.Range(0, (int)measure.Length / 12).Select(step => measure.GetPosition(step * 12));
        return [.. points.Select(point => new Vector2(point.X, point.Y))];
    }

    static void Tree(SKCanvas canvas, float x, float y, float size, int seed)
    {
        canvas.Fill(Figures.Oval(SKRect.Create(x - size, y - size * .2f, size * 2.3f, size * .7f)), Palette.DeepNight.Fade(.35f), 1.5f);
        // One seed in five gives a violet tree.
        var green = SKColor.Parse(seed % 5 == 0 ? "#4E3468" : "#2E5E64");
        canvas.Tuft(x, y - size * .7f, size, green.Darken(.35f), seed);
        // A smaller, lighter tuft up to the left, the side from which the ground is lit.
        canvas.Tuft(x - size * .16f, y - size * .95f, size * .66f, green.Lighten(.1f), seed + 1);
    }

    static void Mountain(SKCanvas canvas, float x, float y, float size)
    {
        canvas.Fill(Figures.Polygon((x - size, y), (x - size * .2f, y - size * 1.1f), (x, y - size * 1.35f),
            (x + size * .24f, y - size * 1.05f), (x + size, y)),
            Ink.Down(new(x - size, y - size * 1.35f, x + size, y), SKColor.Parse("#5E5A86"), SKColor.Parse("#2E2A50")));
        // The dark side lies over the right flank and the pale cap over both, so the order counts.
        canvas.Fill(Figures.Polygon((x, y - size * 1.35f), (x + size * .24f, y - size * 1.05f), (x + size, y), (x + size * .2f, y),
            (x + size * .08f, y - size * .6f)), SKColor.Parse("#1C1838").Fade(.7f));
        canvas.Fill(Figures.Polygon((x, y - size * 1.35f), (x + size * .2f, y - size * 1.06f), (x + size * .06f, y - size * .94f),
            (x - size * .04f, y - size * .82f), (x - size * .16f, y - size * .96f), (x - size * .24f, y - size * 1.02f)),
            SKColor.Parse("#C4C4EC").Fade(.7f));
    }

    /// <summary>A dotted way from town to town.</summary>
    static void Roads(SKCanvas canvas)
    {
        // A dash of .1 with round caps becomes a dot 5 wide, one for each 15.1 units of road.
        using var paint = new SKPaint
        {
            IsAntialias = true,
            Style = SKPaintStyle.Stroke,
            StrokeCap = SKStrokeCap.Round,
            StrokeWidth = 5,
            Color = Palette.Gold.Lighten(.25f).Fade(.85f),
            PathEffect = SKPathEffect.CreateDash([.1f, 15], 0),
        };
        using var way = Road();
        canvas.Stroke(way, 22, Palette.DeepNight.Fade(.3f), 4);
        canvas.Stroke(way, 15, SKColor.Parse("#D8B088").Fade(.42f), 1.5f);
        canvas.DrawPath(way, paint);
    }

    /// <summary>What a mapmaker adds where there is only water.</summary>
    static void Chart(SKCanvas canvas)
    {
        // Painted last and whole on each tile; whatever lies beyond the tile falls outside its
        // canvas.
        var ink = Palette.Gold.Fade(.6f);
        foreach (var (x, y, name) in Seas) canvas.Fill(Lettering.Outline(name, x, y, 24, Weight.Medium), Palette.Moonlight.Fade(.45f));
        canvas.RoseHalo(Compass.X, Compass.Y, 84, Palette.Gold, .55f, 16);
        canvas.Fill(Figures.Star(Compass.X, Compass.Y, 50, 10, 4, 45), ink.Fade(.35f));
        canvas.Fill(Figures.Star(Compass.X, Compass.Y, 100, 12, 4), ink);
        // Two frames around the whole map, so each outer tile receives just its own stretch of
        // them.
        canvas.Stroke(Figures.Box(SKRect.Create(Width, Height).Inset(14)), 3, ink);
        canvas.Stroke(Figures.Box(SKRect.Create(Width, Height).Inset(22)), 1, ink);
    }
}
