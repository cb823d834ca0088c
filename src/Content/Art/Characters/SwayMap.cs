using SkiaSharp;
using Velda.Content.Art.Drawing;

namespace Velda.Content.Art.Characters;

/// <summary>
/// Tells how a painted figure may move: red where hair and cloth hang loose, green what follows the head.
/// </summary>
static class SwayMap
{
    /// <summary>Movement has no fine edges, so a small picture is enough.</summary>
    const float Size = .25f, Softness = 3;

    /// <summary>So far round the figure its movement goes on: hair has to find room where there is none yet.</summary>
    const float Room = 9;

    /// <summary>From the face's middle: nearer than the first nothing waves, further than the second all of it.</summary>
    const float Held = 90, Free = 420;

    static readonly SKColor Loose = new(255, 0, 0), Head = new(0, 255, 0), LooseAtHead = new(255, 255, 0), Still = SKColors.Black;

    public static SKBitmap Paint(Character character, Framing framing)
    {
        var figure = new Figure(character, character.Mood);
        using SKBitmap parts = Baking.Bake(framing.Width, framing.Height, Size, canvas =>
        {
            foreach (Layer layer in figure.Layers) PaintPart(canvas, layer, framing);
        });
        return Baking.Bake(parts.Width, parts.Height, 1, canvas =>
        {
            canvas.Clear(Still);
            using var room = new SKPaint { ImageFilter = SKImageFilter.CreateBlur(Softness, Softness, SKImageFilter.CreateDilate(Room, Room)) };
            canvas.DrawBitmap(parts, 0, 0, SKSamplingOptions.Default, room);
            using var soft = new SKPaint { ImageFilter = SKImageFilter.CreateBlur(Softness, Softness) };
            canvas.DrawBitmap(parts, 0, 0, SKSamplingOptions.Default, soft);
            Hold(canvas, framing);
        });
    }

    static void PaintPart(SKCanvas canvas, Layer layer, Framing framing)
    {
        using var colour = new SKPaint { ColorFilter = SKColorFilter.CreateBlendMode(ColourOf(layer.Depth), SKBlendMode.SrcIn) };
        canvas.SaveLayer(colour);
        var easel = new Easel(canvas);
        easel.Placed(framing.X, framing.Y, framing.Lean, framing.Scale, framing.Scale, () => layer.Draw(easel));
        canvas.Restore();
    }

    static SKColor ColourOf(Depth depth) => depth switch
    {
        Depth.HairBehind => LooseAtHead,
        Depth.Head => Head,
        Depth.Aura or Depth.Cloak or Depth.Scarf or Depth.Before => Loose,
        _ => Still,
    };

    /// <summary>What is loose hangs from somewhere: near the face it keeps still.</summary>
    static void Hold(SKCanvas canvas, Framing framing)
    {
        var (x, y, free) = (framing.X * Size, framing.Y * Size, Free * framing.Scale * Size);
        using var shader = SKShader.CreateRadialGradient(new(x, y), free, [new SKColor(0, 255, 255), SKColors.White], [Held / Free, 1], SKShaderTileMode.Clamp);
        using var paint = new SKPaint { Shader = shader, BlendMode = SKBlendMode.Multiply };
        canvas.DrawPaint(paint);
    }
}
