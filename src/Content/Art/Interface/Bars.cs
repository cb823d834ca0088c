using SkiaSharp;
using Velda.Content.Art.Drawing;
using static Velda.Content.Art.Drawing.Figures;

namespace Velda.Content.Art.Interface;

/// <summary>Gauges, ribbons, headings, tabs and bases that lie behind texts.</summary>
public static class Bars
{
    /// <summary>The dark channel of a gauge.</summary>
    public static void Channel(SKCanvas canvas, SKRect box)
    {
        var plate = box.Inset(1);
        var round = plate.Height / 2;
        canvas.Fill(Box(plate, round), Ink.Gilt(plate));
        var inner = plate.Inset(1.3f);
        canvas.Fill(Box(inner, round), Palette.DeepNight);
        canvas.Fill(Box(inner, round), Ink.Down(inner, SKColor.Parse("#0A0614"), SKColor.Parse("#34285A")));
        canvas.EdgeShade(Box(inner, round), SKColors.Black.Fade(.8f), 1.6f, 0, 1);
    }

    /// <summary>What fills a gauge.</summary>
    public static Painter Filling(Material material) => (canvas, box) =>
    {
        var shape = Box(box, box.Height / 2);
        canvas.Fill(shape, Ink.Down(box, (0, material.Top.Lighten(.25f)), (.45f, material.Top), (.55f, material.Middle),
            (1, material.Middle.Lighten(.12f))));
        canvas.EdgeShade(shape, material.Bottom.Fade(.8f), 1.2f);
        var shine = SKRect.Create(box.Left + box.Height * .4f, box.Top + box.Height * .16f, box.Width - box.Height * .8f, box.Height * .2f);
        canvas.Fill(Box(shine, shine.Height / 2), SKColors.White.Fade(.65f), .3f);
    };

    /// <summary>A band that fades out to both sides, between two golden lines.</summary>
    public static Painter Ribbon(SKColor color, float opacity = .92f) => (canvas, box) =>
    {
        var band = box.Inset(0, 2);
        canvas.Fill(band, Ink.Across(box, (0, color.Fade(0)), (.2f, color.Fade(opacity)), (.8f, color.Fade(opacity)), (1, color.Fade(0))));
        var gold = Ink.Across(box, (0, Palette.Gold.Fade(0)), (.22f, Palette.Gold), (.5f, Palette.PaleGold), (.78f, Palette.Gold),
            (1, Palette.Gold.Fade(0)));
        canvas.Fill(SKRect.Create(box.Left, band.Top, box.Width, 1.1f), gold);
        canvas.Fill(SKRect.Create(box.Left, band.Bottom - 1.1f, box.Width, 1.1f), gold);
    };

    /// <summary>A band that starts full at the left and fades out to the right.</summary>
    public static Painter Streamer(SKColor color, float opacity = .92f) => (canvas, box) =>
    {
        var band = box.Inset(0, 1.5f);
        canvas.Fill(band, Ink.Across(box, (0, color.Fade(opacity)), (.6f, color.Fade(opacity * .8f)), (1, color.Fade(0))));
        canvas.Fill(SKRect.Create(band.Left, band.Top, 3, band.Height), Ink.Gilt(band));
        canvas.Fill(SKRect.Create(band.Left, band.Bottom - 1, band.Width, 1), Ink.Across(box, Palette.Gold, Palette.Gold.Fade(0)));
    };

    /// <summary>A quiet dark base behind a number or a short text.</summary>
    public static Painter Base(float opacity = .72f, SKColor? color = null) => (canvas, box) =>
    {
        var plate = box.Inset(1);
        var shape = Box(plate, Math.Min(plate.Height / 2, 9));
        canvas.Fill(shape, (color ?? Palette.DeepNight).Fade(opacity));
        canvas.Stroke(shape, 1, Ink.Down(plate, Palette.Gold.Fade(.45f), Palette.Gold.Fade(.9f)));
    };

    /// <summary>A page tab: lit and joined to the page below when chosen.</summary>
    public static Painter Tab(bool chosen, Material? chosenMaterial = null) => (canvas, box) =>
    {
        var material = chosen ? chosenMaterial ?? Material.Crimson : Material.Shadow;
        var plate = new SKRect(box.Left + 1.5f, box.Top + (chosen ? 1 : 5), box.Right - 1.5f, box.Bottom + 14);
        canvas.Save();
        canvas.ClipRect(box);
        Plates.Rimmed(canvas, inset => Notched(plate.Inset(inset), 9), plate, material);
        canvas.Restore();
        if (chosen)
            canvas.Fill(SKRect.Create(box.Left + 4, box.Bottom - 2, box.Width - 8, 2), Palette.PaleGold);
    };

    /// <summary>A speech balloon of parchment; the tail points to the speaker.</summary>
    public static Painter Balloon(float tail) => (canvas, box) =>
    {
        var plate = new SKRect(box.Left + 4, box.Top + 4, box.Right - 4, box.Bottom - 18);
        var at = box.Left + box.Width * tail;
        var shape = Box(plate, 16).And(Polygon((at - 11, plate.Bottom - 2), (at + 11, plate.Bottom - 2), (at + 2, box.Bottom - 3)));
        canvas.Shadow(shape, 1.5f, 2.5f, Palette.DeepNight.Fade(.6f));
        canvas.Fill(shape, Ink.Down(plate, SKColor.Parse("#FFFBF0"), SKColor.Parse("#F1E5C9")));
        canvas.EdgeShade(shape, SKColor.Parse("#A87C42").Fade(.4f), 4);
        canvas.Stroke(shape, 1.8f, Ink.Gilt(plate));
    };

    /// <summary>The moving part of a scroll bar.</summary>
    public static void Grip(SKCanvas canvas, SKRect box) =>
        canvas.Fill(Box(box, box.Width / 2), Ink.Down(box, Palette.PaleGold, Palette.Gold));

    /// <summary>A soft-edged shadow.</summary>
    public static Painter SoftBox(SKColor color) => (canvas, box) =>
        canvas.Fill(Box(box.Inset(box.Width * .2f, box.Height * .2f), Math.Min(box.Width, box.Height) * .2f), color,
            Math.Min(box.Width, box.Height) * .085f);

    /// <summary>Colour that creeps in from the edges of the screen.</summary>
    public static Painter Vignette(SKColor color) => (canvas, box) =>
    {
        canvas.EdgeShade(Box(box), color.Fade(.95f), box.Width * .11f);
        canvas.EdgeShade(Box(box), color.Lighten(.25f).Fade(.5f), box.Width * .04f);
    };

    /// <summary>Black that fades away in one direction.</summary>
    public static Painter Fade(SKColor from, SKColor to, bool across = false) => (canvas, box) =>
        canvas.Fill(box, across ? Ink.Across(box, from, to) : Ink.Down(box, from, to));
}
