using SkiaSharp;
using Velda.Content.Art.Drawing;

namespace Velda.Content.Art.Backgrounds;

/// <summary>The scenery of a race: a distant view, the road with its roadside, and what passes close by. All repeat after one
/// block.</summary>
public sealed record Course(string Name, Sky Sky, SKColor Haze, SKColor Road, SKColor Seam, SKColor Verge, Action<SKCanvas> Skyline,
    Action<SKCanvas> Roadside, Action<SKCanvas> Passing)
{
    /// <summary>Where lanterns stand at the roadside.</summary>
    public float[] Lamps { get; init; } = [];

    public const float Block = 1024, ViewHeight = 620;

    /// <summary>Where the road begins, and the lines on which the four lanes run, from the top of the block.</summary>
    public const float RoadTop = 366;
    static readonly SKColor LampLight = SKColor.Parse("#FFB45E");
    static readonly float[] Lanes = [410, 512, 614, 717];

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
        Ground(canvas, SKRect.Create(Block, Block), lanes: false);
    }

    public void Ground(SKCanvas canvas, SKRect box) => Ground(canvas, box, lanes: true);

    public void Ground(SKCanvas canvas, SKRect box, bool lanes)
    {
        Repeat(canvas, Roadside);
        Pave(canvas, new(box.Left, RoadTop, box.Right, box.Bottom));
        Repeat(canvas, Light);
        if (lanes)
            Inlay(canvas, box);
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
            canvas.Column(512 + side * 190, 96, RoadTop + 46, 40, SKColor.Parse("#4A3870"), SKColor.Parse("#FFD9A0"), -side);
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
    }

    public void Front(SKCanvas canvas, SKRect box) => Repeat(canvas, Passing);

    /// <summary>Flat flagstones that grow towards the viewer, worn smooth.</summary>
    void Pave(SKCanvas canvas, SKRect box)
    {
        canvas.Fill(box, Ink.Down(box, (0, Road.Mix(Haze, .55f)), (.25f, Road.Mix(Seam, .25f)), (1, Seam)));
        float y = box.Top, size = 5;
        for (var row = 0; y < box.Bottom; row++)
        {
            var count = (int)MathF.Round(Block / (size * 5.2f));
            var width = Block / count;
            var near = Math.Min(1, (y - box.Top) / 300);
            for (var stone = -1; stone <= count; stone++)
            {
                var tone = Noise.At((stone + count) % count * 3.7f, row * 5.3f, 7) - .5f;
                var slab = SKRect.Create((stone + row * .37f % 1) * width + .5f, y, width - .6f - size * .07f, size * .93f);
                var color = (tone > 0 ? Road.Lighten(tone * .22f) : Road.Darken(-tone * .4f)).Mix(Haze, .42f * (1 - near));
                canvas.Fill(Figures.Box(slab, size * .16f), Ink.Down(slab, color.Lighten(.05f), color.Darken(.1f)));
            }
            y += size;
            size *= 1.042f;
        }
        Puddles(canvas);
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
            canvas.Lantern(x, RoadTop + 6, 150, SKColor.Parse("#120A1E"), LampLight);
        }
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

    /// <summary>Lines of brass between the lanes.</summary>
    static void Inlay(SKCanvas canvas, SKRect box)
    {
        foreach (var (upper, lower) in Lanes.Zip(Lanes.Skip(1)))
        {
            var line = (upper + lower) / 2;
            canvas.Fill(SKRect.Create(box.Left, line - 1, box.Width, 3.4f), Palette.DeepNight.Fade(.35f));
            canvas.Fill(SKRect.Create(box.Left, line - 1.4f, box.Width, 1.8f), Palette.Gold.Lighten(.3f).Fade(.55f));
        }
    }

    /// <summary>Rain water that mirrors the sky, and petals that lie about.</summary>
    void Puddles(SKCanvas canvas) => Repeat(canvas, layer =>
    {
        var random = new Random(Name.Length * 7);
        for (var i = 0; i < 9; i++)
        {
            var (x, y) = (random.NextSingle() * Block, RoadTop + 34 + MathF.Pow(random.NextSingle(), 1.3f) * 420);
            var reach = 26 + (y - RoadTop) * .22f;
            var pool = Figures.Oval(SKRect.Create(x - reach, y - reach * .13f, reach * 2, reach * .26f))
                .And(Figures.Oval(SKRect.Create(x - reach * .2f, y - reach * .05f, reach * 1.7f, reach * .24f)));
            layer.Fill(pool, Ink.Down(pool.Bounds, Haze.Lighten(.35f).Fade(.6f), Haze.Darken(.3f).Fade(.35f)));
            layer.EdgeShade(pool, SKColors.White.Fade(.5f), .8f, 0, -.8f);
        }
        for (var i = 0; i < 46; i++)
        {
            var y = RoadTop + 16 + random.NextSingle() * 460;
            layer.Save();
            layer.Translate(random.NextSingle() * Block, y);
            layer.Scale(1, .5f);
            layer.Petal(0, 0, 2.5f + (y - RoadTop) * .014f, random.NextSingle() * 360, Haze.Mix(Palette.Crimson, .5f));
            layer.Restore();
        }
    });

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
