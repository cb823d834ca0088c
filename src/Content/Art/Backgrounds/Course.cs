using SkiaSharp;
using Velda.Content.Art.Drawing;

namespace Velda.Content.Art.Backgrounds;

/// <summary>The scenery of a race: a distant view, the road with its roadside, and what passes close by. All repeat after one
/// block.</summary>
public sealed record Course(string Name, Sky Sky, SKColor Haze, Action<SKCanvas, Course> Floor, SKColor Seam, SKColor Verge,
    Action<SKCanvas> Skyline, Action<SKCanvas> Roadside, Action<SKCanvas> Passing)
{
    /// <summary>Where lanterns stand at the roadside.</summary>
    public float[] Lamps { get; init; } = [];

    /// <summary>Where lanterns stand that have gone out.</summary>
    public float[] DeadLamps { get; init; } = [];

    /// <summary>How many races are run here; each is announced by a view of its own.</summary>
    public int Races { get; init; } = 1;

    /// <summary>Where an upright picture of the place begins.</summary>
    public float Vista { get; init; } = 320;

    public const float Block = 1024, ViewHeight = 620;

    /// <summary>Where the road begins, and the lines on which the four lanes run, from the top of the block.</summary>
    public const float RoadTop = 366;
    static readonly SKColor LampLight = SKColor.Parse("#FFB45E"), LampIron = SKColor.Parse("#120A1E");
    public static readonly float[] Lanes = [410, 512, 614, 717];

    public void View(SKCanvas canvas, SKRect box)
    {
        (Sky with { Span = Block }).Paint(canvas, box);
        Repeat(canvas, Skyline);
        Mist.Paint(canvas, new(box.Left, 250, box.Right, box.Bottom), Haze.Darken(.3f), Haze.Lighten(.3f), .8f, 3, Block);
    }

    /// <summary>View and road together, as one sees them standing still.</summary>
    public void Whole(SKCanvas canvas, SKRect box)
    {
        View(canvas, box);
        Ground(canvas, SKRect.Create(Block, Block));
    }

    public void Ground(SKCanvas canvas, SKRect box)
    {
        Repeat(canvas, Roadside);
        Pave(canvas, new(box.Left, RoadTop, box.Right, box.Bottom));
        Repeat(canvas, Light);
    }

    /// <summary>The last block: the same road with the gate of the goal over it.</summary>
    public void Goal(SKCanvas canvas, SKRect box)
    {
        Ground(canvas, box);
        for (var square = 0; square < 44; square++)
            for (var column = 0; column < 4; column++)
                canvas.Fill(SKRect.Create(484 + column * 14 - (square - 22) * .9f, RoadTop + square * 15, 14, 15),
                    (square + column) % 2 == 0 ? SKColors.White.Fade(.85f) : Palette.DeepNight.Fade(.8f));
        foreach (var side in new[] { -1, 1 })
            canvas.Column(512 + side * 190, 156, RoadTop + 46, 40, SKColor.Parse("#4A3870"), SKColor.Parse("#FFD9A0"), -side);
        canvas.Save();
        canvas.Translate(0, 60);
        var banner = Figures.Build(path =>
        {
            path.MoveTo(300, 104); path.QuadTo(512, 150, 724, 104); path.LineTo(724, 176);
            path.QuadTo(512, 226, 300, 176); path.Close();
        });
        canvas.Shadow(banner, 6, 5, Palette.DeepNight.Fade(.6f));
        canvas.Fill(banner, Ink.Down(banner.Bounds, SKColor.Parse("#D42444"), SKColor.Parse("#780A22")));
        canvas.Stroke(banner, 4, Ink.Gilt(banner.Bounds));
        canvas.GoldLabel("GOAL", 512, 182, 54, Weight.Black, spacing: 10);
        foreach (var x in new[] { 322f, 702f })
            canvas.Rose(x, 140, 26, SKColor.Parse("#D0183C"), x);
        canvas.Restore();
    }

    /// <summary>It rises out of the dark to just below the last lane.</summary>
    public void Front(SKCanvas canvas, SKRect box)
    {
        canvas.Save();
        canvas.Translate(0, -170);
        Repeat(canvas, Passing);
        canvas.Restore();
        var dark = new SKRect(box.Left, 800, box.Right, box.Bottom);
        canvas.Fill(dark, Ink.Down(dark, (0, Palette.DeepNight.Fade(0)), (.28f, Palette.DeepNight), (1, Palette.DeepNight)));
    }

    void Pave(SKCanvas canvas, SKRect box)
    {
        canvas.Fill(box, Seam);
        canvas.Save();
        canvas.ClipRect(box);
        Repeat(canvas, layer => Floor(layer, this));
        canvas.Restore();
        var curb = new SKRect(box.Left, box.Top - 7, box.Right, box.Top + 7);
        canvas.Fill(curb, Ink.Down(curb, (0, Verge.Lighten(.35f)), (.45f, Verge), (.5f, Verge.Darken(.45f)), (1, Verge.Darken(.7f))));
        canvas.Fill(new SKRect(box.Left, box.Top + 7, box.Right, box.Top + 40),
            Ink.Down(new(0, box.Top + 7, 1, box.Top + 40), Palette.DeepNight.Fade(.45f), Palette.DeepNight.Fade(0)));
        canvas.Fill(new SKRect(box.Left, 740, box.Right, box.Bottom),
            Ink.Down(new(0, 740, 1, box.Bottom), Palette.DeepNight.Fade(0), Palette.DeepNight.Fade(.78f)));
    }

    /// <summary>Moonlight in patches, and the pools of light below the lanterns, which stand before them.</summary>
    void Light(SKCanvas canvas)
    {
        var random = new Random(Name.Length);
        for (var patch = 0; patch < 14; patch++)
            Pool(canvas, random.NextSingle() * Block, RoadTop + 40 + random.NextSingle() * 460, 130 + random.NextSingle() * 130,
                patch % 3 == 0 ? Palette.DeepNight.Fade(.3f) : Haze.Lighten(.35f).Fade(.13f), SKBlendMode.SrcOver);
        foreach (var x in Lamps)
        {
            Pool(canvas, x, RoadTop + 44, 250, LampLight.Fade(.5f), SKBlendMode.Screen);
            canvas.Lantern(x, RoadTop + 6, 150, LampIron, LampLight);
        }
        foreach (var x in DeadLamps) canvas.Lantern(x, RoadTop + 6, 150, LampIron, SKColor.Parse("#8A90C8"), isLit: false);
    }

    static void Pool(SKCanvas canvas, float x, float y, float reach, SKColor color, SKBlendMode blend)
    {
        canvas.Save();
        canvas.ClipRect(new(-Block, RoadTop + 7, Block * 2, Block));
        canvas.Translate(x, y);
        canvas.Scale(1, .3f);
        canvas.Dot(0, 0, reach, Ink.Around(new(0, 0), reach, color, color.Fade(.5f), color.Fade(0)), 0, blend);
        canvas.Restore();
    }

    /// <summary>Draws the same once more on either side, so that nothing is cut at the edges.</summary>
    static void Repeat(SKCanvas canvas, Action<SKCanvas> draw)
    {
        foreach (var shift in new[] { -Block, Block, 0 })
        {
            canvas.Save();
            canvas.Translate(shift, 0);
            draw(canvas);
            canvas.Restore();
        }
    }
}
