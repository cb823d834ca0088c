using System.Numerics;

namespace Velda.Engine;

/// <summary>Turns a picture and the way it is shown into quads.</summary>
readonly ref struct PictureShape
{
    public required Rect Area { get; init; }

    /// <summary>The picture's part of its texture; y counts from the top.</summary>
    public required Rect Uv { get; init; }
    public required Vector2 PictureSize { get; init; }
    public required Border Border { get; init; }
    public required PictureStyle Style { get; init; }
    public required FillDirection FillDirection { get; init; }
    public required float FillAmount { get; init; }
    public required bool FillsInverted { get; init; }
    public required Flip Flip { get; init; }
    public required Color Top { get; init; }
    public required Color Bottom { get; init; }

    public void Fill(DrawItem item, in Matrix3x2 toWorld, Color tint)
    {
        if (Area.IsEmpty)
        {
            item.SetQuads(0);
            return;
        }
        var pen = new Pen(this, toWorld, tint);
        switch (Style)
        {
            case PictureStyle.Sliced when Border != default:
                FillSliced(item, pen, new Rect(0, 0, 1, 1));
                break;
            case PictureStyle.Filled when Border != default && FillDirection != FillDirection.Radial:
                FillSliced(item, pen, FilledPart());
                break;
            case PictureStyle.Tiled when PictureSize is { X: >= 1, Y: >= 1 }:
                FillTiled(item, pen);
                break;
            case PictureStyle.Filled when FillAmount < 1f && FillDirection == FillDirection.Radial:
                FillRadial(item, pen);
                break;
            case PictureStyle.Filled when FillAmount < 1f:
                pen.Quad(item.SetQuads(1), FilledPart());
                break;
            default:
                pen.Quad(item.SetQuads(1), new Rect(0, 0, 1, 1));
                break;
        }
    }

    Rect FilledPart()
    {
        var rest = FillsInverted ? 1f - FillAmount : 0f;
        return FillDirection == FillDirection.Horizontal ? new Rect(rest, 0, FillAmount, 1) : new Rect(0, rest, 1, FillAmount);
    }

    /// <param name="part">Nothing is drawn outside it; the borders keep the places that they have in the whole.</param>
    void FillSliced(DrawItem item, Pen pen, Rect part)
    {
        // Borders that are wider than the widget shrink together.
        var shrink = Vector2.Min(Vector2.One, Area.Size / Vector2.Max(
            new Vector2(Border.Left + Border.Right, Border.Top + Border.Bottom), new Vector2(1e-3f)));
        Span<float> x = [0, Border.Left * shrink.X / Area.Width, 1 - Border.Right * shrink.X / Area.Width, 1];
        Span<float> y = [0, Border.Bottom * shrink.Y / Area.Height, 1 - Border.Top * shrink.Y / Area.Height, 1];
        Span<float> u = [0, Border.Left / PictureSize.X, 1 - Border.Right / PictureSize.X, 1];
        Span<float> v = [0, Border.Bottom / PictureSize.Y, 1 - Border.Top / PictureSize.Y, 1];
        Cut(x, u, part.Min.X, part.Max.X);
        Cut(y, v, part.Min.Y, part.Max.Y);
        var quads = item.SetQuads(9);
        for (var row = 0; row < 3; row++)
            for (var column = 0; column < 3; column++)
            {
                var place = Rect.FromCorners(new(x[column], y[row]), new(x[column + 1], y[row + 1]));
                var source = Rect.FromCorners(new(u[column], v[row]), new(u[column + 1], v[row + 1]));
                pen.Quad(quads[((row * 3 + column) * 4)..], place, source);
            }
    }

    /// <summary>Moves the lines between the slices into a range, and what the picture shows there along with them.</summary>
    static void Cut(Span<float> lines, Span<float> sources, float from, float to)
    {
        var (first, last) = (SourceAt(lines, sources, from), SourceAt(lines, sources, to));
        for (var i = 0; i < lines.Length; i++)
        {
            if (lines[i] < from) (lines[i], sources[i]) = (from, first);
            else if (lines[i] > to) (lines[i], sources[i]) = (to, last);
        }
    }

    static float SourceAt(ReadOnlySpan<float> lines, ReadOnlySpan<float> sources, float place)
    {
        var next = 1;
        while (next < lines.Length - 1 && place > lines[next]) next++;
        var share = (place - lines[next - 1]) / Math.Max(lines[next] - lines[next - 1], 1e-6f);
        return float.Lerp(sources[next - 1], sources[next], share);
    }

    void FillTiled(DrawItem item, Pen pen)
    {
        const int most = 100;
        var step = PictureSize / Area.Size;
        var columns = Math.Clamp((int)MathF.Ceiling(1f / step.X - 1e-3f), 1, most);
        var rows = Math.Clamp((int)MathF.Ceiling(1f / step.Y - 1e-3f), 1, most);
        var quads = item.SetQuads(columns * rows);
        for (var i = 0; i < columns * rows; i++)
        {
            var start = new Vector2(i % columns, i / columns) * step;
            var end = Vector2.Min(start + step, Vector2.One);
            pen.Quad(quads[(i * 4)..], Rect.FromCorners(start, end), Rect.FromCorners(Vector2.Zero, (end - start) / step));
        }
    }

    /// <summary>A fan of triangles round the middle, written as quads of which two corners may meet.</summary>
    void FillRadial(DrawItem item, Pen pen)
    {
        const int corners = 4;
        var end = FillAmount * 8f;
        // Eighths of the way round at which the edge has a corner: 1, 3, 5 and 7.
        var count = 1;
        while (count <= corners && count * 2 - 1 < end) count++;
        var quads = item.SetQuads(count);
        var from = 0f;
        for (var i = 0; i < count; i++)
        {
            var to = Math.Min(i * 2 + 1, end);
            var fan = quads[(i * 4)..];
            fan[0] = pen.Point(new(0.5f, 0.5f));
            fan[1] = pen.Point(OnEdge(from));
            fan[2] = pen.Point(OnEdge((from + to) / 2));
            fan[3] = pen.Point(OnEdge(to));
            from = to;
        }
    }

    /// <summary>The point of the unit square's edge after a number of eighths from the top's middle.</summary>
    Vector2 OnEdge(float eighths)
    {
        var angle = eighths * MathF.PI / 4f;
        var direction = new Vector2(FillsInverted ? -MathF.Sin(angle) : MathF.Sin(angle), MathF.Cos(angle));
        var reach = Math.Max(MathF.Abs(direction.X), MathF.Abs(direction.Y));
        return new Vector2(0.5f, 0.5f) + direction / (2 * reach);
    }

    /// <summary>Writes vertices whose places and sources are shares of the area and of the picture, 0, 0 at the bottom left.</summary>
    readonly ref struct Pen
    {
        readonly Matrix3x2 m_toWorld;
        readonly Vector2 m_uvStart;
        readonly Vector2 m_uvSize;
        readonly Color m_top;
        readonly Color m_bottom;

        public Pen(in PictureShape shape, in Matrix3x2 toWorld, Color tint)
        {
            m_toWorld = Matrix3x2.CreateScale(shape.Area.Size) * Matrix3x2.CreateTranslation(shape.Area.Min) * toWorld;
            var uv = shape.Uv;
            (m_uvStart, m_uvSize) = (new(uv.X, uv.Y + uv.Height), new(uv.Width, -uv.Height));
            if ((shape.Flip & Flip.Horizontally) != 0) (m_uvStart.X, m_uvSize.X) = (m_uvStart.X + m_uvSize.X, -m_uvSize.X);
            if ((shape.Flip & Flip.Vertically) != 0) (m_uvStart.Y, m_uvSize.Y) = (m_uvStart.Y + m_uvSize.Y, -m_uvSize.Y);
            (m_top, m_bottom) = (shape.Top * tint, shape.Bottom * tint);
        }

        public void Quad(Span<Vertex> vertices, Rect part) => Quad(vertices, part, part);

        public void Quad(Span<Vertex> vertices, Rect place, Rect source)
        {
            vertices[0] = Point(place.Min, source.Min);
            vertices[1] = Point(new(place.X, place.Y + place.Height), new(source.X, source.Y + source.Height));
            vertices[2] = Point(place.Max, source.Max);
            vertices[3] = Point(new(place.X + place.Width, place.Y), new(source.X + source.Width, source.Y));
        }

        public Vertex Point(Vector2 place) => Point(place, place);

        Vertex Point(Vector2 place, Vector2 source)
        {
            var color = m_top == m_bottom ? m_top : Color.Lerp(m_bottom, m_top, place.Y);
            return new Vertex(Vector2.Transform(place, m_toWorld), m_uvStart + source * m_uvSize, color.ToBytes());
        }
    }
}
