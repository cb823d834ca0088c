using SkiaSharp;
using Velda.Content.Art.Drawing;
using Velda.Content.Art.Interface;

namespace Velda.Content.Art.Creatures;

public enum Coat
{
    /// <summary>Has an outline, a lit side and a shaded one.</summary>
    Solid,

    /// <summary>Lies flat on the last solid patch, and within it.</summary>
    Marking,
    Light,
}

/// <summary>A shape and what it is made of.</summary>
public readonly record struct Patch(SKPath Shape, Material Material, Coat Coat = Coat.Solid);

/// <summary>A part that moves as one.</summary>
public sealed record Limb(string Name, params Patch[] Patches)
{
    /// <summary>The room the limb takes, with its outline and its glow.</summary>
    public SKRect Bounds { get; } = SKRect.Inflate(Patches.Select(patch => patch.Shape.Bounds).Aggregate(SKRect.Union), 16, 16);

    /// <param name="line">The width of the outline.</param>
    public void Paint(SKCanvas canvas, float line)
    {
        var ground = Patches[0].Shape;
        foreach (var (shape, tone, coat) in Patches)
        {
            if (coat == Coat.Solid) Model(canvas, ground = shape, tone, line);
            else if (coat == Coat.Light) Shine(canvas, shape, tone);
            else canvas.Inside(ground, () => canvas.Fill(shape, Ink.Down(shape.Bounds, tone.Top, tone.Middle)));
        }
    }

    /// <summary>Flat colour with a hard shadow, as the slayers have, and moonlight on the far edge.</summary>
    static void Model(SKCanvas canvas, SKPath shape, Material tone, float line)
    {
        var box = shape.Bounds;
        var depth = Math.Clamp(MathF.Min(box.Width, box.Height) * .15f, 1.2f, 9);
        canvas.Fill(shape.Moved(.6f, 2), tone.Bottom.Darken(.5f).Fade(.45f), 1.2f, SKBlendMode.SrcATop);
        canvas.Stroke(shape, line * 2, tone.Bottom.Darken(.62f));
        canvas.Fill(shape, Ink.Down(box, tone.Top, tone.Top.Mix(tone.Middle, .55f)));
        canvas.EdgeShade(shape, tone.Middle.Mix(tone.Bottom, .25f), .35f, -depth * .75f, -depth * .8f);
        canvas.EdgeShade(shape, tone.Bottom.Fade(.55f), depth * .4f, -depth * .2f, -depth * .35f);
        canvas.EdgeShade(shape, tone.Glow.Fade(.6f), .3f, line * .8f, line * 1.1f);
        canvas.EdgeShade(shape, new SKColor(190, 180, 255, 80), .3f, -line * .8f, 0);
    }

    static void Shine(SKCanvas canvas, SKPath shape, Material tone)
    {
        var box = shape.Bounds;
        canvas.Fill(shape, tone.Top.Fade(.9f), 3.5f, SKBlendMode.Screen);
        canvas.Fill(shape, Ink.Around(new(box.MidX, box.MidY), Math.Max(box.Width, box.Height) * .6f, SKColors.White, tone.Glow, tone.Top));
    }
}

/// <summary>An enemy, seen from the side and looking left, in a square of 200. The limbs lie from back to front.</summary>
/// <param name="Size">Width and height on the screen.</param>
public sealed record Creature(string Name, float Size, params Limb[] Limbs)
{
    /// <summary>About as wide on the screen for all of them.</summary>
    float Line => .5f + 200 / Size;

    /// <summary>What it stands before in its icon: bosses before red.</summary>
    public Material Ground { get; init; } = Size > 300 ? Material.Crimson : Material.Glass;

    /// <summary>The small ones are seen from near as well: a crimson rush makes giants of them.</summary>
    float Fineness => Size < 160 ? 4.8f : 2.4f;

    public void Paint(SKCanvas canvas, SKRect box) => canvas.At(box.MidX, box.MidY, box.Width / 216, 0, () =>
    {
        canvas.Translate(-100, -97);
        foreach (var limb in Limbs)
            limb.Paint(canvas, Line);
    });

    /// <summary>The creature as a whole, standing or floating over its shadow.</summary>
    public Picture Picture => new($"Enemy/Texture/Individually/enemy_{Name}/enemy_{Name}", Size, Size, Paint);

    /// <summary>Each limb cut out; the joints stand in its file below content/figures.</summary>
    public FigureDrawing Figure => new($"enemy_{Name}", $"creatures/{Name}.figure", Size / 200 * Fineness,
        [FigureDrawing.Shadow(102, 187, 150),
            .. Limbs.Select(limb => new FigurePart(limb.Name, limb.Bounds, canvas => limb.Paint(canvas, Line)))]);

    public AtlasSprite Icon => new("Enemy_01", $"enemy_{Name}", 92, 92, default, (canvas, box) =>
    {
        Plates.Slot(Ground)(canvas, box);
        canvas.Inside(Figures.Box(box.Inset(6), 6), () => Paint(canvas, box.Inset(5)));
    });
}
