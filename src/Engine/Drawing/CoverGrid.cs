using System.Numerics;
using System.Runtime.Intrinsics;

namespace Velda.Engine;

/// <summary>
/// Tells roughly which parts of the picture something covers: 8 columns by 32 rows, a bit for each.
/// Two things without a common bit don't touch.
/// </summary>
readonly struct CoverGrid(Rect seen)
{
    const int Columns = 8, Rows = 32;

    readonly Vector2 m_origin = seen.Min;
    readonly Vector2 m_cellsPerUnit = new Vector2(Columns, Rows) / seen.Size;

    /// <param name="bounds">Overlaps what is seen.</param>
    public Vector256<ulong> Cover(in Rect bounds)
    {
        var min = (bounds.Min - m_origin) * m_cellsPerUnit;
        var max = (bounds.Max - m_origin) * m_cellsPerUnit;
        var (left, right) = (Cell(min.X, Columns), Cell(max.X, Columns));
        var (bottom, top) = (Cell(min.Y, Rows), Cell(max.Y, Rows));

        // One byte is one row.
        var row = (byte)((2 << right) - (1 << left));
        var rows = Vector256.GreaterThanOrEqual(s_rowNumbers, Vector256.Create((sbyte)bottom))
            & Vector256.LessThanOrEqual(s_rowNumbers, Vector256.Create((sbyte)top));
        return (rows.AsByte() & Vector256.Create(row)).AsUInt64();
    }

    static readonly Vector256<sbyte> s_rowNumbers = Vector256.CreateSequence<sbyte>(0, 1);

    static int Cell(float place, int count) => (int)Math.Clamp(place, 0, count - 1);
}
