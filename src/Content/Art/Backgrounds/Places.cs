using SkiaSharp;
using Velda.Content.Art.Drawing;

namespace Velda.Content.Art.Backgrounds;

/// <summary>Upright pictures of the race courses, for stories and for choosing a stage.</summary>
public static class Places
{
    public static void Paint(SKCanvas canvas, SKRect box, Course course, float from)
    {
        canvas.Save();
        canvas.Scale(1.5f);
        canvas.Translate(-from, 0);
        course.View(canvas, SKRect.Create(Course.Block, Course.ViewHeight));
        course.Ground(canvas, SKRect.Create(Course.Block, Course.Block));
        canvas.Restore();
    }
}
