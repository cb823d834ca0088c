using SkiaSharp;
using Velda.Content.Art.Interface;

namespace Velda.Content.Art;

/// <summary>A picture of a figure that moves as one, painted where it is while the figure is at rest.</summary>
/// <param name="Room">No paint lies outside it; what stays empty is cut off.</param>
public sealed record FigurePart(string Name, SKRect Room, Action<SKCanvas> Paint);

/// <summary>The pictures of a skeletal figure.</summary>
/// <param name="Name">Its file name in the table of skeletons.</param>
/// <param name="Rig">The file below content/figures that moves it.</param>
public sealed record FigureDrawing(string Name, string Rig, float PixelsPerUnit, IReadOnlyList<FigurePart> Parts)
{
    public Origin Origin { get; init; }

    /// <summary>The same parts with the same outlines in other colours, by the names of their textures.</summary>
    public IReadOnlyList<(string Name, IReadOnlyList<FigurePart> Parts)> Costumes { get; init; } = [];

    /// <summary>What lies on the ground below a figure.</summary>
    public static FigurePart Shadow(float x, float y, float width) => new("shadow", new(x - width, y - 40, x + width, y + 40), canvas =>
    {
        using var paint = new SKPaint { Color = new(10, 4, 24, 120), IsAntialias = true };
        paint.MaskFilter = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, width / 30);
        canvas.DrawOval(x, y, width / 2, width / 9, paint);
    });
}
