using SkiaSharp;
using Velda.Content.Art.Drawing;

namespace Velda.Content.Art.Backgrounds;

/// <summary>The workshop: a great hearth, tools on the wall, sparks in the air.</summary>
public static class Forge
{
    static readonly SKColor Stone = SKColor.Parse("#4A3238"), Fire = SKColor.Parse("#FF9A3C"), Iron = SKColor.Parse("#1A1018"),
        Wood = SKColor.Parse("#4E2E22");

    public static void Paint(SKCanvas canvas, SKRect box)
    {
        var wall = new SKRect(box.Left, box.Top, box.Right, 760);
        canvas.Fill(wall, Ink.Around(new(288, 560), 640, Stone.Mix(Fire, .3f), Stone, Stone.Darken(.75f)));
        for (var row = 0; row < 24; row++)
            for (var column = -1; column < 8; column++)
            {
                var block = SKRect.Create(column * 80 + row % 2 * 40, row * 33, 78, 31);
                canvas.Fill(Figures.Box(block, 5), (Noise.At(row * 4.1f, column * 2.3f) > .5f ? Fire : Palette.DeepNight).Fade(.07f));
                canvas.Stroke(Figures.Box(block, 5), 1, Palette.DeepNight.Fade(.4f));
            }
        Hearth(canvas);
        canvas.MarbleFloor(new(box.Left, 758, box.Right, box.Bottom), 720, Stone.Darken(.7f), Stone.Darken(.2f), Wood.Darken(.2f));
        Beams(canvas);
        Tools(canvas);
        canvas.Dot(288, 850, 270, Ink.Around(new(288, 850), 270, Fire.Fade(.42f), Fire.Fade(0)), 0, SKBlendMode.Screen);
        Anvil(canvas, 288, 870);
        canvas.Sparks(box, 190, Fire, 7);
        canvas.Fill(box, Ink.Down(box, (0, Palette.DeepNight.Fade(.75f)), (.25f, Palette.DeepNight.Fade(0)),
            (.8f, Palette.DeepNight.Fade(0)), (1, Palette.DeepNight.Fade(.8f))));
    }

    static void Hearth(SKCanvas canvas)
    {
        var mouth = Figures.Lancet(new(158, 396, 418, 766));
        canvas.Stroke(mouth, 64, Stone.Darken(.5f));
        canvas.Stroke(mouth, 56, Ink.Down(mouth.Bounds, Stone.Lighten(.08f), Stone.Mix(Fire, .4f), Stone.Darken(.3f)));
        for (var stone = 0; stone < 7; stone++)
            foreach (var side in new[] { -1, 1 })
                canvas.Line(288 + side * 126, 530 + stone * 36, 288 + side * 162, 530 + stone * 36, 2, Palette.DeepNight.Fade(.6f));
        canvas.Fill(mouth, Ink.Down(mouth.Bounds, SKColor.Parse("#1A0408"), SKColor.Parse("#7A1C08"), SKColor.Parse("#FF8A2A"),
            SKColor.Parse("#FFE08A")));
        canvas.Inside(mouth, () => canvas.Paint(mouth.Bounds, 1, (x, y) =>
        {
            var height = (766 - y) / 370;
            var tongue = Noise.Cloud(x / 46, y / 92 + 4, 5, 6) - height * .82f + .2f - MathF.Abs(x - 288) / 520;
            var heat = Noise.Step(.08f, .6f, tongue);
            return new(1, .35f + heat * .6f, .08f + heat * heat * .6f, Noise.Step(.02f, .24f, tongue));
        }));
        canvas.Dot(288, 640, 260, Ink.Around(new(288, 640), 260, Fire.Fade(.55f), Fire.Fade(0)), 0, SKBlendMode.Screen);
    }

    static void Anvil(SKCanvas canvas, float x, float y)
    {
        var block = SKRect.Create(x - 62, y - 6, 124, 92);
        canvas.Fill(Figures.Oval(SKRect.Create(x - 110, y + 64, 220, 40)), Palette.DeepNight.Fade(.7f), 8);
        canvas.Fill(Figures.Box(block, 8), Ink.Across(block, Wood.Darken(.55f), Wood.Mix(Fire, .25f), Wood.Darken(.6f)));
        foreach (var band in new[] { 14f, 70 })
            canvas.Fill(SKRect.Create(block.Left - 2, block.Top + band, block.Width + 4, 9), Iron);
        var anvil = Figures.Outline("M4 40H24V34H96C96 48 82 56 68 58C66 66 68 72 74 78H82V94H22V78H30C36 72 38 66 36 60C20 60 6 54 4 40Z")
            .Moved(x - 118, y - 158, 2.3f);
        canvas.Fill(anvil, Ink.Down(anvil.Bounds, SKColor.Parse("#8A7E90"), SKColor.Parse("#3A2E3E"), Iron));
        canvas.EdgeShade(anvil, Fire.Lighten(.3f).Fade(.95f), 2.2f, 0, 3, SKBlendMode.Screen);
        canvas.EdgeShade(anvil, Palette.DeepNight.Fade(.8f), 5, 0, -4);
    }

    static void Beams(SKCanvas canvas)
    {
        foreach (var (y, high) in new[] { (120f, 34f), (236, 26) })
        {
            var beam = SKRect.Create(-10, y, 596, high);
            canvas.Shadow(Figures.Box(beam), 8, 8, Palette.DeepNight.Fade(.6f));
            canvas.Fill(beam, Ink.Down(beam, Wood.Darken(.2f), Wood.Lighten(.06f), Wood.Mix(Fire, .35f)));
        }
        foreach (var x in new[] { 34f, 542 })
        {
            var post = SKRect.Create(x - 24, 0, 48, 800);
            canvas.Fill(post, Ink.Across(post, x < 288 ? Wood.Darken(.5f) : Wood.Mix(Fire, .4f), Wood, x < 288 ? Wood.Mix(Fire, .4f)
                : Wood.Darken(.5f)));
        }
    }

    static void Tools(SKCanvas canvas)
    {
        foreach (var (x, length) in new[] { (110f, 120f), (150, 96), (430, 104), (474, 126) })
        {
            canvas.Line(x, 264, x, 264 + length, 5, Wood.Darken(.3f));
            canvas.Fill(Figures.Box(SKRect.Create(x - 15, 258 + length, 30, 20), 4),
                Ink.Down(new(0, 258 + length, 1, 278 + length), SKColor.Parse("#8E8AA0"), Iron));
            canvas.Line(x - 13, 259 + length, x + 13, 259 + length, 1.6f, Fire.Lighten(.4f).Fade(.8f));
        }
    }
}
