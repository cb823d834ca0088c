/*
 * Paints a moonlit castle scene as four separate layers, Heaven, Far, Middle and Near, each of
 * which a caller can draw on its own. Far and Middle hand the moon's x from the shared sky to
 * their buildings, so all of them refer to the same moon. Within a layer things are painted from
 * back to front, and hills and mist come after the towers to hide their feet. Rock gives the
 * ground line on which both the hill and the trees of the middle layer rest.
 */
using SkiaSharp;
using Velda.Content.Art.Drawing;

namespace Velda.Content.Art.Backgrounds;

/// <summary>The castle under the great moon, in four layers for the title.</summary>
public static class MoonlitCastle
{
    static readonly Sky Night = Sky.CrimsonNight;
    static readonly Stonework Distant = new("#5A2A62", "#C05A78", "#FFC8B0", "#FFD9A0", .3f);
    static readonly Stonework Town = new("#3E1E52", "#8E3A68", "#FFB8A8", "#FFCC88", .45f);
    static readonly Stonework Castle = new("#241338", "#5A2658", "#FFC9B4", "#FFC877", .62f);
    static readonly SKColor Ground = SKColor.Parse("#1C0F2E"), Rim = SKColor.Parse("#FFB8A8");

    public static void Heaven(SKCanvas canvas, SKRect box) => Night.Paint(canvas, box);

    public static void Far(SKCanvas canvas, SKRect box)
    {
        var town = new Gothic(canvas, Distant, Night.Moon.X, 4);
        // Feet stand at 830, below the hill line of 800 that is painted next, so no tower shows
        // its lower edge.
        foreach (var (x, width, height) in new[] { (18f, 22f, 150f), (52, 16, 110), (84, 24, 170), (118, 14, 90), (548, 24, 180),
            (516, 16, 120), (486, 20, 140), (452, 13, 80) })
            town.Tower(x, 830, width, height, width * 2.3f);
        canvas.Hills(box, x => 800, SKColor.Parse("#8A3C6C"), SKColor.Parse("#B8587C"), 50, 5);
        Mist.Paint(canvas, new(box.Left, 640, box.Right, 960), SKColor.Parse("#A84A74"), SKColor.Parse("#FFB4A4"), .92f, 2);
        foreach (var (x, y, size, turn) in new[] { (120f, 250f, 34f, -12f), (152, 226, 22, 8), (470, 186, 30, 14), (446, 224, 18, -6),
            (92, 300, 16, 10) })
            canvas.Bat(x, y, size, turn, SKColor.Parse("#190C28"));
    }

    public static void Middle(SKCanvas canvas, SKRect box)
    {
        var back = new Gothic(canvas, Town, Night.Moon.X, 8);
        foreach (var (x, width, height, roof) in new[] { (206f, 30f, 300f, 86f), (246, 22, 360, 80), (398, 30, 330, 92), (436, 24, 250, 70),
            (166, 26, 220, 70), (474, 26, 190, 66) })
            back.Tower(x, 830, width, height, roof);

        // Painted after the back towers so that the castle covers them. The main tower and the
        // hall share x = 322, the peak of Rock, which is 846 there and falls to 916 at 260 to
        // either side.
        var front = new Gothic(canvas, Castle, Night.Moon.X, 15);
        front.Tower(322, 850, 50, 430, 158);
        front.Tower(268, 850, 36, 300, 112);
        front.Tower(372, 850, 38, 340, 124);
        front.Rampart(120, 520, 900, 162, 8);
        front.Hall(322, 850, 116, 190);
        front.Tower(222, 860, 42, 200, 104);
        front.Tower(424, 860, 44, 220, 112);
        front.Tower(140, 870, 34, 170, 84);
        front.Tower(502, 870, 36, 180, 88);

        canvas.Hills(box, Rock, SKColor.Parse("#341A44"), SKColor.Parse("#150A24"), 16, 31);
        // A fixed seed gives the same trees on every paint; one more or one fewer call to it
        // changes all that follow.
        var random = new Random(5);
        // Trees stand 9 to 24 apart, but none within 62 of the middle, which keeps the hall free.
        // Each is sunk 14 below the rock line, and the side argument flips at 322.
        for (var x = -6f; x < 590; x += 9 + random.NextSingle() * 15)
            if (Math.Abs(x - 322) > 62)
                canvas.Cypress(x, Rock(x) + 14, 34 + random.NextSingle() * 44, Ground, Rim, x < 322 ? 1 : -1, (int)x);
        Mist.Paint(canvas, new(box.Left, 800, box.Right, 1010), SKColor.Parse("#5A2660"), SKColor.Parse("#E08A9A"), .82f, 6);
    }

    public static void Near(SKCanvas canvas, SKRect box)
    {
        var iron = SKColor.Parse("#0E0718");
        canvas.Fence(box.Left, box.Right, 1010, 118, iron, Rim);
        canvas.Lantern(64, 1010, 236, iron, SKColor.Parse("#FFB45E"));
        canvas.Lantern(512, 1010, 236, iron, SKColor.Parse("#FFB45E"));
        // The hedge line is 1004 in the middle (x = 288) and rises to 912 at x = 0 and 576, which
        // frames the view.
        canvas.RoseHedge(box, x => 1004 - 92 * MathF.Pow(Math.Abs(x - 288) / 288, 2.4f), SKColor.Parse("#254A44"), SKColor.Parse("#C8183A"),
            24, 3);
        // SrcATop darkens only what this layer has already painted and leaves clear pixels clear,
        // so it has to come last.
        canvas.Fill(new SKRect(box.Left, 860, box.Right, box.Bottom),
            Ink.Down(new(0, 860, 10, box.Bottom), Palette.DeepNight.Fade(0), Palette.DeepNight.Fade(.72f)), 0, SKBlendMode.SrcATop);
    }

    /// <summary>The rock that carries the castle.</summary>
    static float Rock(float x) => 846 + MathF.Pow(Math.Abs(x - 322) / 260, 2) * 70;
}
