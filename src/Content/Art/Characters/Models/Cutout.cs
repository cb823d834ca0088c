using System.Numerics;
using SkiaSharp;

namespace Velda.Content.Art.Characters;

/// <summary>The value of each parameter of a model, by its id.</summary>
delegate float Setting(string parameter);

/// <summary>Where a point of a lattice lies, and which point of the drawing it shows. Both shares run from 0 to 1.</summary>
delegate (Vector2 At, Vector2 Shows) Bending(Setting setting, float across, float down);

/// <summary>One layer of a model before the rig gets it: a sheet on a lattice.</summary>
/// <param name="Tags">What the rig calls it, with blanks between.</param>
/// <param name="Sheet">None for a mere mark.</param>
sealed record Cutout(string Id, string Tags, Sheet? Sheet, int Columns, int Rows, Bending Bending)
{
    public string Part { get; init; } = "PARTS_BODY";

    /// <summary>From its own drawing to the figure's.</summary>
    public Matrix3x2 Place { get; init; } = Matrix3x2.Identity;

    /// <summary>The parameters that its own bending listens to; the rig moves it besides.</summary>
    public string[] Follows { get; init; } = [];
    public float Opacity { get; init; } = 1;

    /// <summary>It is gone while the parameter has the first value, and all there from the second on.</summary>
    public (string Parameter, float From, float To)? Fade { get; init; }

    /// <summary>Its lattice lies evenly over the sheet, and needs no triangles where that is empty.</summary>
    bool IsFlat { get; init; }

    /// <param name="mesh">The side of a cell, in units.</param>
    public static Cutout Flat(string id, string tags, Sheet sheet, float mesh) =>
        new(id, tags, sheet, (int)MathF.Ceiling(sheet.Size.X / mesh), (int)MathF.Ceiling(sheet.Size.Y / mesh),
            Over(sheet.Corner, sheet.Size))
        {
            IsFlat = true,
        };

    public static Cutout Mark(string id, string tags, SKRect box) =>
        new(id, tags, null, 1, 1, Over(new(box.Left, box.Top), new(box.Width, box.Height)));

    /// <returns>The points of the lattice that are needed, as its shares, and the triangles between them.</returns>
    public (Vector2[] Points, ushort[] Triangles) Weave()
    {
        var size = new Vector2(Columns, Rows);
        var numbers = new OrderedDictionary<Vector2, ushort>();
        var triangles = new List<ushort>();
        for (int cell = 0; cell < Columns * Rows; cell++)
        {
            var corner = new Vector2(cell % Columns, cell / Columns);
            if (IsFlat && !Sheet!.IsPainted(corner / size, (corner + Vector2.One) / size)) continue;
            foreach (Vector2 step in (ReadOnlySpan<Vector2>)[new(0, 0), new(1, 0), new(1, 1), new(0, 0), new(1, 1), new(0, 1)])
            {
                numbers.TryAdd(corner + step, (ushort)numbers.Count);
                triangles.Add(numbers[corner + step]);
            }
        }
        return ([.. numbers.Keys.Select(point => point / size)], Sheet is null ? [] : [.. triangles]);
    }

    static Bending Over(Vector2 corner, Vector2 size) => (_, u, v) =>
        (corner + size * new Vector2(u, v), corner + size * new Vector2(u, v));
}
