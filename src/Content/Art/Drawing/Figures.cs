/*
 * Makes Skia paths from a few numbers and derives new paths from existing ones. Apart from
 * Outline, which parses SVG path text, the shapes pass through Build, some of them by way of
 * Polygon. The extension members then move, mirror, combine or thicken a path, so calls can be
 * chained as in Circle(...).Without(Circle(...)). Heights grow downward, so a top edge has the
 * smaller y.
 */
using SkiaSharp;

namespace Velda.Content.Art.Drawing;

/// <summary>The outlines that most drawings start from.</summary>
public static class Figures
{
    /// <summary>
    /// The parser answers bad text with null; throwing here names the faulty text at once instead
    /// of failing later in a drawing.
    /// </summary>
    public static SKPath Outline(string data) =>
        SKPath.ParseSvgPathData(data) ?? throw new FormatException($"Not a path: {data}");

    public static SKPath Build(Action<SKPathBuilder> build)
    {
        using var builder = new SKPathBuilder();
        build(builder);
        // Detach hands the finished path over to the caller, so it outlives the builder disposed
        // here.
        return builder.Detach();
    }

    public static SKPath Box(SKRect box, float radius = 0) =>
        Build(path => path.AddRoundRect(box, radius, radius, SKPathDirection.Clockwise));

    public static SKPath Circle(float x, float y, float radius) => Build(path => path.AddCircle(x, y, radius, SKPathDirection.Clockwise));

    public static SKPath Oval(SKRect box) => Build(path => path.AddOval(box, SKPathDirection.Clockwise));

    /// <summary>
    /// The final true closes the outline, so the first point need not be repeated.
    /// </summary>
    public static SKPath Polygon(params (float X, float Y)[] points) =>
        Build(path => path.AddPoly([.. points.Select(point => new SKPoint(point.X, point.Y))], true));

    /// <summary>A plate whose corners are cut by small inward curves, as on old book covers.</summary>
    public static SKPath Notched(SKRect box, float notch) => Build(path =>
    {
        path.MoveTo(box.Left + notch, box.Top);
        path.LineTo(box.Right - notch, box.Top);
        // The control point is the inner corner of the cut, which bends the curve into the plate.
        // For a box from 0 to 100 and a notch of 10 it runs from (90, 0) by (90, 10) to (100, 10).
        // A notch above half the shorter side makes the edges cross.
        path.QuadTo(box.Right - notch, box.Top + notch, box.Right, box.Top + notch);
        path.LineTo(box.Right, box.Bottom - notch);
        path.QuadTo(box.Right - notch, box.Bottom - notch, box.Right - notch, box.Bottom);
        path.LineTo(box.Left + notch, box.Bottom);
        path.QuadTo(box.Left + notch, box.Bottom - notch, box.Left, box.Bottom - notch);
        path.LineTo(box.Left, box.Top + notch);
        path.QuadTo(box.Left + notch, box.Top + notch, box.Left + notch, box.Top);
        path.Close();
    });

    /// <summary>A plate that runs out in points at both ends.</summary>
    public static SKPath Pointed(SKRect box, float point) => Polygon(
        (box.Left + point, box.Top), (box.Right - point, box.Top), (box.Right, box.MidY),
        (box.Right - point, box.Bottom), (box.Left + point, box.Bottom), (box.Left, box.MidY));

    public static SKPath Diamond(float x, float y, float width, float height) =>
        Polygon((x, y - height / 2), (x + width / 2, y), (x, y + height / 2), (x - width / 2, y));

    /// <summary>A star; a small inner radius gives a glint, a large one a rosette.</summary>
    public static SKPath Star(float x, float y, float outer, float inner, int points, float degrees = 0) => Build(path =>
    {
        for (var i = 0; i < points * 2; i++)
        {
            // Subtracting 90 puts the first tip at the top. Tips and inner corners alternate at
            // half steps: with four points, i = 0 is a tip at -90 degrees, i = 1 a corner at -45
            // and i = 2 a tip at 0.
            var angle = (degrees - 90 + 180f * i / points) * MathF.PI / 180;
            var radius = i % 2 == 0 ? outer : inner;
            var point = new SKPoint(x + radius * MathF.Cos(angle), y + radius * MathF.Sin(angle));
            if (i == 0)
                path.MoveTo(point);
            else
                path.LineTo(point);
        }
        path.Close();
    });

    /// <summary>A four-pointed sparkle with hollow sides.</summary>
    public static SKPath Glint(float x, float y, float width, float height) => Build(path =>
    {
        path.MoveTo(x, y - height / 2);
        // Using the centre as control point hollows the side: at 8 by 8 its middle lies only 1
        // right of and 1 above the centre.
        path.QuadTo(x, y, x + width / 2, y);
        path.QuadTo(x, y, x, y + height / 2);
        path.QuadTo(x, y, x - width / 2, y);
        path.QuadTo(x, y, x, y - height / 2);
        path.Close();
    });

    /// <summary>A window with a pointed gothic head.</summary>
    public static SKPath Lancet(SKRect box) => Build(path =>
    {
        // The height where the straight sides end and the arch begins. A box of 100 by 200 gets an
        // arch 90 high; one of 100 by 100 is held to 60, so at least two fifths of the height stay
        // straight.
        var spring = box.Top + Math.Min(box.Width * .9f, box.Height * .6f);
        path.MoveTo(box.Left, box.Bottom);
        path.LineTo(box.Left, spring);
        // The first control lies straight above the side, so wall and arch join without a kink;
        // the second lies left of the middle, so the two halves meet in a point.
        path.CubicTo(box.Left, spring - (spring - box.Top) * .55f, box.MidX - box.Width * .18f, box.Top + (spring - box.Top) * .18f,
            box.MidX, box.Top);
        path.CubicTo(box.MidX + box.Width * .18f, box.Top + (spring - box.Top) * .18f, box.Right, spring - (spring - box.Top) * .55f,
            box.Right, spring);
        path.LineTo(box.Right, box.Bottom);
        path.Close();
    });

    extension(SKPath path)
    {
        public SKPath Moved(float x, float y, float scale = 1, float degrees = 0)
        {
            var result = new SKPath();
            // PreConcat makes the last matrix act first: scale, then turn, then move, so x and y
            // are not scaled. With scale 2, 90 degrees and a move of (5, 5), the point (10, 0)
            // becomes (20, 0), (0, 20) and finally (5, 25).
            var matrix = SKMatrix.CreateTranslation(x, y).PreConcat(SKMatrix.CreateRotationDegrees(degrees))
                .PreConcat(SKMatrix.CreateScale(scale, scale));
            path.Transform(in matrix, result);
            return result;
        }

        /// <summary>The path together with its mirror image at a vertical axis.</summary>
        public SKPath Mirrored(float axis)
        {
            var other = new SKPath();
            // Maps x to 2 * axis - x and leaves y alone: at axis 50, 20 becomes 80.
            var matrix = new SKMatrix(-1, 0, 2 * axis, 0, 1, 0, 0, 0, 1);
            path.Transform(in matrix, other);
            return path.Op(other, SKPathOp.Union);
        }

        /// <summary>Inner outlines become holes.</summary>
        public SKPath Even()
        {
            // This sets the rule on the path it is called on, which keeps it afterwards; Simplify
            // then returns a separate path.
            path.FillType = SKPathFillType.EvenOdd;
            return path.Simplify();
        }

        // Order matters here, unlike in And: only what lies outside the hole remains.
        public SKPath Without(SKPath hole) => path.Op(hole, SKPathOp.Difference);

        public SKPath And(SKPath other) => path.Op(other, SKPathOp.Union);

        /// <summary>The outline of a line of this width along the path.</summary>
        public SKPath Outlined(float width, SKStrokeCap cap = SKStrokeCap.Round)
        {
            using var paint = new SKPaint
            {
                Style = SKPaintStyle.Stroke,
                StrokeWidth = width,
                StrokeCap = cap,
                StrokeJoin = SKStrokeJoin.Round
            };
            // The line is centred on the path, so a width of 4 reaches 2 to each side, and a
            // closed path yields a band rather than a filled shape.
            return paint.GetFillPath(path);
        }
    }

    extension(SKRect box)
    {
        // The amount comes off each side, so 2 makes a box 10 wide 6 wide; a negative amount
        // enlarges it.
        public SKRect Inset(float by) => box.Inset(by, by);

        public SKRect Inset(float x, float y) => new(box.Left + x, box.Top + y, box.Right - x, box.Bottom - y);
    }
}
