/*
 * Adds the basic drawing operations to SKCanvas. The fill and line methods build a short-lived
 * paint through Paint, which takes colour or gradient from an Ink. The others wrap a drawing step
 * in Save and Restore, so that a clip, transform or layer ends with the call. Paths passed in
 * remain the caller's to dispose.
 */
using SkiaSharp;

namespace Velda.Content.Art.Drawing;

/// <summary>The strokes of the brush: fills, outlines, light and shadow on a canvas.</summary>
public static class Painting
{
    extension(SKCanvas canvas)
    {
        public void Fill(SKPath shape, Ink ink, float blur = 0, SKBlendMode blend = SKBlendMode.SrcOver)
        {
            using var paint = Paint(ink, blur, blend);
            canvas.DrawPath(shape, paint);
        }

        public void Fill(SKRect box, Ink ink, float blur = 0, SKBlendMode blend = SKBlendMode.SrcOver)
        {
            using var paint = Paint(ink, blur, blend);
            canvas.DrawRect(box, paint);
        }

        public void Dot(float x, float y, float radius, Ink ink, float blur = 0, SKBlendMode blend = SKBlendMode.SrcOver)
        {
            using var paint = Paint(ink, blur, blend);
            canvas.DrawCircle(x, y, radius, paint);
        }

        public void Stroke(SKPath shape, float width, Ink ink, float blur = 0, SKBlendMode blend = SKBlendMode.SrcOver)
        {
            using var paint = Paint(ink, blur, blend);
            paint.Style = SKPaintStyle.Stroke;
            // The stroke is centred on the path, so half of this width falls on either side.
            paint.StrokeWidth = width;
            paint.StrokeJoin = SKStrokeJoin.Round;
            paint.StrokeCap = SKStrokeCap.Round;
            canvas.DrawPath(shape, paint);
        }

        public void Line(float x0, float y0, float x1, float y1, float width, Ink ink, float blur = 0)
        {
            using var paint = Paint(ink, blur, SKBlendMode.SrcOver);
            paint.StrokeWidth = width;
            paint.StrokeCap = SKStrokeCap.Round;
            // DrawLine strokes whatever the paint's style, so no style is set here.
            canvas.DrawLine(x0, y0, x1, y1, paint);
        }

        /// <summary>A soft shadow below the shape.</summary>
        public void Shadow(SKPath shape, float down, float blur, SKColor color)
        {
            canvas.Save();
            canvas.Translate(0, down);
            canvas.Fill(shape, color, blur);
            canvas.Restore();
        }

        /// <summary>Light or shade that creeps in from the edge of the shape; the shift says from which side.</summary>
        public void EdgeShade(SKPath shape, SKColor color, float blur, float right = 0, float down = 0,
            SKBlendMode blend = SKBlendMode.SrcOver)
        {
            var around = shape.Bounds;
            // The surrounding box must still cover the clip after the shift, with its own blurred
            // rim out of sight. With blur 5 and right 10 it grows by 20 + 10 + 4 = 34 at the left
            // and right.
            around.Inflate(blur * 4 + Math.Abs(right) + 4, blur * 4 + Math.Abs(down) + 4);
            using var outside = Figures.Box(around).Without(shape);
            canvas.Save();
            // The clip comes before the shift, so it stays on the shape while the surroundings
            // move. A positive right therefore brings the shade in from the left edge, a positive
            // down from the top.
            canvas.ClipPath(shape, antialias: true);
            canvas.Translate(right, down);
            canvas.Fill(outside, color, blur, blend);
            canvas.Restore();
        }

        /// <summary>Draws only inside the shape.</summary>
        public void Inside(SKPath shape, Action draw)
        {
            canvas.Save();
            canvas.ClipPath(shape, antialias: true);
            // The callback must balance its own Save and Restore calls, because the Restore below
            // undoes only the latest state.
            draw();
            canvas.Restore();
        }

        /// <summary>Draws with the middle at (x, y), turned by degrees and scaled.</summary>
        public void At(float x, float y, float scale, float degrees, Action draw)
        {
            canvas.Save();
            // Points are scaled first, then turned, then moved, the reverse of the calls. At (100,
            // 50) with scale 2 and 90 degrees, (10, 0) becomes (20, 0), then (0, 20), then (100,
            // 70). Stroke widths and blurs inside scale too.
            canvas.Translate(x, y);
            canvas.RotateDegrees(degrees);
            canvas.Scale(scale);
            draw();
            canvas.Restore();
        }

        /// <summary>Draws several things as one see-through layer.</summary>
        public void Layer(float opacity, Action draw, SKBlendMode blend = SKBlendMode.SrcOver, float blur = 0)
        {
            using var paint = new SKPaint { Color = SKColors.White.Fade(opacity), BlendMode = blend };
            if (blur > 0)
                paint.ImageFilter = SKImageFilter.CreateBlur(blur, blur);
            // The layer is blended as a whole at Restore, so overlapping things inside do not show
            // through one another, and the blur acts on their joint picture.
            canvas.SaveLayer(paint);
            draw();
            canvas.Restore();
        }
    }

    static SKPaint Paint(Ink ink, float blur, SKBlendMode blend)
    {
        var paint = new SKPaint { IsAntialias = true, IsDither = true, BlendMode = blend };
        ink.Apply(paint);
        // Sets no mask filter at zero, which keeps edges crisp. The caller owns the returned paint
        // and disposes it.
        if (blur > 0)
            paint.MaskFilter = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, blur);
        return paint;
    }
}
