/*
 * Writes the vertices of one picture into a DrawItem, according to the style it is shown in. Fill
 * chooses the first case that fits; the method for that case sets the number of quads and has a
 * Pen write their corners. The styles reckon in shares of the area, from 0 to 1, and only Pen
 * turns these into places in the world, texture coordinates and colours. Flips, tint and gradient
 * therefore need no code in the styles. Nothing is kept between calls but what lands in the item.
 */
using System.Numerics;

namespace Velda.Engine;

/// <summary>Turns a picture and the way it is shown into quads.</summary>
readonly ref struct PictureShape
{
    /// <summary>
    /// Between its borders a picture is squeezed so far and no farther; then its middle is left out. More would blur the edges too.
    /// </summary>
    const float MostSqueeze = 2f;

    /// <summary>
    /// Keeps the low 24 bits of a packed colour and clears the top byte, which holds the alpha.
    /// </summary>
    const uint WithoutAlpha = 0x00FFFFFF;

    public required Rect Area { get; init; }

    /// <summary>The picture's part of its texture; y counts from the top.</summary>
    public required Rect Uv { get; init; }
    /// <summary>
    /// In the same unit as Area and Border, since Split divides border widths by both lengths. If
    /// Uv is a part of the texture, this is the size of that part.
    /// </summary>
    public required Vector2 PictureSize { get; init; }
    public required Border Border { get; init; }
    public required PictureStyle Style { get; init; }
    public required FillDirection FillDirection { get; init; }
    public required float FillAmount { get; init; }
    public required bool FillsInverted { get; init; }
    public required Flip Flip { get; init; }
    public required Color Top { get; init; }
    public required Color Bottom { get; init; }
    /// <summary>
    /// A share of the area's width, taken at both sides. It counts only where no earlier case in
    /// Fill applies.
    /// </summary>
    public required float SoftSides { get; init; }

    public void Fill(DrawItem item, in Matrix3x2 toWorld, Color tint)
    {
        // Split and FillTiled divide by the area's size, so an empty area has to end here.
        if (Area.IsEmpty)
        {
            item.SetQuads(0);
            return;
        }
        var pen = new Pen(this, toWorld, tint);
        // The order matters, as the first case that fits wins. Sliced without borders, Tiled with
        // a picture under one pixel and Filled at 1 without borders go on to the last two cases.
        // Radial fills ignore the borders.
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
            case var _ when SoftSides > 0f:
                FillSoftly(item, pen);
                break;
            default:
                pen.Quad(item.SetQuads(1), new Rect(0, 0, 1, 1));
                break;
        }
    }

    void FillSoftly(DrawItem item, Pen pen)
    {
        var quads = item.SetQuads(3);
        pen.Quad(quads, new Rect(0, 0, SoftSides, 1));
        pen.Quad(quads[4..], new Rect(SoftSides, 0, 1 - 2 * SoftSides, 1));
        pen.Quad(quads[8..], new Rect(1 - SoftSides, 0, SoftSides, 1));
        // Pen.Quad writes bottom left, top left, top right, bottom right. So 0 and 1 are the left
        // edge of the first quad, 10 and 11 the right edge of the third.
        foreach (var outer in (ReadOnlySpan<int>)[0, 1, 10, 11]) quads[outer].Color &= WithoutAlpha;
    }

    Rect FilledPart()
    {
        // Filling starts at the left or the bottom; inverted, at the right or the top. An amount
        // of 0.25 gives 0 to 0.25, or inverted 0.75 to 1.
        var rest = FillsInverted ? 1f - FillAmount : 0f;
        return FillDirection == FillDirection.Horizontal ? new Rect(rest, 0, FillAmount, 1) : new Rect(0, rest, 1, FillAmount);
    }

    /// <param name="part">Nothing is drawn outside it; the borders keep the places that they have in the whole.</param>
    void FillSliced(DrawItem item, Pen pen, Rect part)
    {
        // Borders that are wider than the widget shrink together.
        var shrink = Vector2.Min(Vector2.One, Area.Size / Vector2.Max(
            new Vector2(Border.Left + Border.Right, Border.Top + Border.Bottom), new Vector2(1e-3f)));
        // Borders of 30 and 30 on a width of 40 shrink by 40 / 60 to 20 each. Rows take the bottom
        // border first, because places count upwards.
        var columns = Split(stackalloc Slice[4], Border.Left, Border.Right, shrink.X, Area.Width, PictureSize.X);
        var rows = Split(stackalloc Slice[4], Border.Bottom, Border.Top, shrink.Y, Area.Height, PictureSize.Y);
        var quads = item.SetQuads(columns.Length * rows.Length);
        for (var row = 0; row < rows.Length; row++)
            for (var column = 0; column < columns.Length; column++)
            {
                // Slices outside the part collapse to no width at its edge instead of being
                // dropped, so the number of quads set above still holds.
                var (x, y) = (columns[column].Within(part.Min.X, part.Max.X), rows[row].Within(part.Min.Y, part.Max.Y));
                pen.Quad(quads[((row * columns.Length + column) * 4)..], Rect.FromCorners(new(x.Start, y.Start), new(x.End, y.End)),
                    Rect.FromCorners(new(x.From, y.From), new(x.To, y.To)));
            }
    }

    static ReadOnlySpan<Slice> Split(Span<Slice> slices, float first, float last, float shrink, float length, float pictureLength)
    {
        var (start, end) = (first * shrink / length, 1 - last * shrink / length);
        var (from, to) = (first / pictureLength, 1 - last / pictureLength);
        // The largest share of the picture that the middle may show. For a picture of 100, borders
        // of 10 and a length of 50, the middle lies at 0.2 to 0.8 and this is 2 * 0.6 * 50 / 100 =
        // 0.6. The picture has 0.8 there, so the halves show 0.1 to 0.4 and 0.6 to 0.9.
        var most = MostSqueeze * (end - start) * length / pictureLength;
        slices[0] = new Slice(0, start, 0, from);
        if (end <= start || to - from <= most)
        {
            slices[1] = new Slice(start, end, from, to);
            slices[2] = new Slice(end, 1, to, 1);
            return slices[..3];
        }
        var middle = (start + end) / 2;
        slices[1] = new Slice(start, middle, from, from + most / 2);
        slices[2] = new Slice(middle, end, to - most / 2, to);
        slices[3] = new Slice(end, 1, to, 1);
        return slices;
    }

    /// <summary>
    /// A border, or something between the two: its place in the widget, and the part of the picture that it shows, both as shares.
    /// </summary>
    readonly record struct Slice(float Start, float End, float From, float To)
    {
        public Slice Within(float start, float end)
        {
            // The source is cut along with the place, so a partly filled picture is cropped, not
            // squeezed.
            var (first, last) = (Math.Clamp(Start, start, end), Math.Clamp(End, start, end));
            return new Slice(first, last, SourceAt(first), SourceAt(last));
        }

        /// <summary>
        /// A slice without length, as when the borders meet, would divide by zero.
        /// </summary>
        float SourceAt(float place) => End > Start ? float.Lerp(From, To, (place - Start) / (End - Start)) : From;
    }

    void FillTiled(DrawItem item, Pen pen)
    {
        const int most = 100;
        var step = PictureSize / Area.Size;
        // The small deduction keeps a rounding error from adding a column when the tiles fit
        // exactly. The limit caps the number of quads; tiles keep their size, so what lies beyond
        // it stays undrawn.
        var columns = Math.Clamp((int)MathF.Ceiling(1f / step.X - 1e-3f), 1, most);
        var rows = Math.Clamp((int)MathF.Ceiling(1f / step.Y - 1e-3f), 1, most);
        var quads = item.SetQuads(columns * rows);
        for (var i = 0; i < columns * rows; i++)
        {
            var start = new Vector2(i % columns, i / columns) * step;
            var end = Vector2.Min(start + step, Vector2.One);
            // The last tiles are cropped: at a width of 250 and a picture of 100, step is 0.4, and
            // the third tile runs from 0.8 to 1 and shows half the picture.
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
            // Each quad ends at the next corner or at the fill's end. An amount of 0.5 is 4
            // eighths and gives three quads: 0 to 1, 1 to 3 and 3 to 4.
            var to = Math.Min(i * 2 + 1, end);
            var fan = quads[(i * 4)..];
            fan[0] = pen.Point(new(0.5f, 0.5f));
            fan[1] = pen.Point(OnEdge(from));
            // Both ends lie on the same side of the square, so this point only supplies the fourth
            // corner and leaves the outline as it is.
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
        // Dividing by the longer component stretches the direction to the edge: one eighth gives
        // equal components and so the corner 1, 1.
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
            // Uv counts from the top but sources from the bottom, hence the start at the lower
            // edge and the negative height.
            var uv = shape.Uv;
            (m_uvStart, m_uvSize) = (new(uv.X, uv.Y + uv.Height), new(uv.Width, -uv.Height));
            // Start moves to the opposite edge and the size changes sign. Both right-hand values
            // are read before either is assigned, so this has to stay one assignment.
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
            // Blends by place, not by source, so the gradient runs once over the whole area
            // instead of starting anew in each tile or slice.
            var color = m_top == m_bottom ? m_top : Color.Lerp(m_bottom, m_top, place.Y);
            return new Vertex(Vector2.Transform(place, m_toWorld), m_uvStart + source * m_uvSize, color.ToBytes());
        }
    }
}
