using SkiaSharp;
using Velda.Content.Art.Drawing;
using Velda.Content.Art.Interface;

namespace Velda.Content.Art.Creatures;

/// <summary>A shape and what it is made of. Light ones glow of their own.</summary>
public readonly record struct Patch(SKPath Shape, Material Material, bool Glows = false);

/// <summary>A part that moves as one.</summary>
public sealed record Limb(string Name, params Patch[] Patches)
{
    /// <summary>The room the limb takes, with its outline.</summary>
    public SKRect Bounds { get; } = SKRect.Inflate(Patches.Select(patch => patch.Shape.Bounds).Aggregate(SKRect.Union), 8, 8);

    public void Paint(SKCanvas canvas)
    {
        foreach (var patch in Patches.Where(patch => !patch.Glows))
            canvas.Stroke(patch.Shape, 5, Palette.DeepNight);
        foreach (var patch in Patches)
            Fill(canvas, patch);
    }

    static void Fill(SKCanvas canvas, Patch patch)
    {
        var (shape, tone) = (patch.Shape, patch.Material);
        var box = shape.Bounds;
        if (patch.Glows)
        {
            canvas.Fill(shape, tone.Glow.Fade(.9f), 5, SKBlendMode.Screen);
            canvas.Fill(shape, Ink.Around(new(box.MidX, box.MidY), Math.Max(box.Width, box.Height) * .6f, SKColors.White, tone.Glow,
                tone.Top));
            return;
        }
        canvas.Stroke(shape, 1.6f, Palette.DeepNight);
        canvas.Fill(shape, Ink.Between(new(box.Left, box.Top), new(box.Left + box.Width * .55f, box.Bottom), (0, tone.Top.Lighten(.18f)),
            (.35f, tone.Top), (.65f, tone.Middle), (1, tone.Bottom)));
        canvas.EdgeShade(shape, tone.Bottom.Darken(.3f).Fade(.8f), 6, -4, -5);
        canvas.EdgeShade(shape, tone.Glow.Fade(.55f), 1.5f, 2, 2.4f);
    }
}

/// <summary>An enemy, seen from the side and looking left, in a square of 200. The limbs lie from back to front.</summary>
/// <param name="Size">Width and height on the screen.</param>
public sealed record Creature(string Name, float Size, params Limb[] Limbs)
{
    public void Paint(SKCanvas canvas, SKRect box) => canvas.At(box.MidX, box.MidY, box.Width / 216, 0, () =>
    {
        canvas.Translate(-100, -97);
        foreach (var limb in Limbs)
            limb.Paint(canvas);
    });

    /// <summary>The creature as a whole, standing or floating over its shadow.</summary>
    public Picture Picture => new($"Enemy/Texture/Individually/enemy_{Name}/enemy_{Name}", Size, Size, Paint);

    /// <summary>Each limb cut out; the joints stand in its file below content/figures.</summary>
    public FigureDrawing Figure => new($"enemy_{Name}", $"creatures/{Name}.figure", Size / 200 * 2.4f,
        [FigureDrawing.Shadow(102, 187, 150), .. Limbs.Select(limb => new FigurePart(limb.Name, SKRect.Inflate(limb.Bounds, 12, 12), limb.Paint))]);

    public AtlasSprite Icon => new("Enemy_01", $"enemy_{Name}", 92, 92, default, (canvas, box) =>
    {
        Plates.Slot(Size > 300 ? Material.Crimson : Material.Glass)(canvas, box);
        canvas.Inside(Figures.Box(box.Inset(6), 6), () => Paint(canvas, box.Inset(5)));
    });
}
