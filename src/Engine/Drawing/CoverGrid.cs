using System.Numerics;

namespace Velda.Engine;

/// <summary>Remembers for each small part of the picture which of the numbered commands has drawn there last.</summary>
sealed class CoverGrid
{
    const int Columns = 128, Rows = 128;

    readonly short[] m_last = new short[Columns * Rows];
    Vector2 m_origin;
    Vector2 m_cellsPerUnit;

    public void Clear(in Rect seen)
    {
        Array.Fill(m_last, (short)-1);
        m_origin = seen.Min;
        m_cellsPerUnit = new Vector2(Columns, Rows) / seen.Size;
    }

    /// <summary>The cells that a rectangle touches; it has to overlap what is seen.</summary>
    public Cells Find(in Rect bounds)
    {
        var min = (bounds.Min - m_origin) * m_cellsPerUnit;
        var max = (bounds.Max - m_origin) * m_cellsPerUnit;
        var (left, bottom) = (Math.Clamp((int)min.X, 0, Columns - 1), Math.Clamp((int)min.Y, 0, Rows - 1));
        // An edge right between two cells touches only one of them.
        var right = Math.Clamp((int)MathF.Ceiling(max.X - 0.01f), left + 1, Columns);
        var top = Math.Clamp((int)MathF.Ceiling(max.Y - 0.01f), bottom + 1, Rows);
        return new(left, bottom, right - left, top - bottom);
    }

    /// <summary>The largest number in any of the cells, or -1.</summary>
    public int Last(in Cells cells)
    {
        var last = -1;
        for (var row = 0; row < cells.Height; row++) last = Math.Max(last, Largest(Row(cells, row)));
        return last;
    }

    public void Mark(in Cells cells, int number)
    {
        for (var row = 0; row < cells.Height; row++) Row(cells, row).Fill((short)number);
    }

    Span<short> Row(in Cells cells, int row) => m_last.AsSpan((cells.Bottom + row) * Columns + cells.Left, cells.Width);

    static short Largest(ReadOnlySpan<short> numbers)
    {
        short largest = -1;
        if (numbers.Length >= Vector<short>.Count)
        {
            var all = new Vector<short>(numbers);
            for (; numbers.Length >= Vector<short>.Count; numbers = numbers[Vector<short>.Count..]) all = Vector.Max(all, new(numbers));
            for (var i = 0; i < Vector<short>.Count; i++) largest = Math.Max(largest, all[i]);
        }
        foreach (var number in numbers) largest = Math.Max(largest, number);
        return largest;
    }

    public readonly record struct Cells(int Left, int Bottom, int Width, int Height);
}
