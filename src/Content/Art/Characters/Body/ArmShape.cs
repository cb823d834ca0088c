using System.Numerics;

namespace Velda.Content.Art.Characters;

/// <summary>
/// The two edges of an arm. It grows out of the slope of the shoulder as a sleeve is set in, runs straight between its joints, and has
/// a point on one side of the elbow and a crease on the other.
/// </summary>
sealed class ArmShape
{
    /// <summary>Half widths at the shoulder, the upper arm, the elbow, the forearm and the wrist.</summary>
    static readonly float[] OfWoman = [26, 22.5f, 17, 19.5f, 11], OfMan = [34, 30, 23, 26, 15.5f];

    readonly Widths[] _outer, _inner;
    readonly Side _side;

    public ArmShape(Body body, Side side, float grow)
    {
        _side = side;
        float[] r = [.. (body.Male ? OfMan : OfWoman).Select(half => half * body.Build * body.Build + grow)];
        Vector2 shoulder = body.Shoulder(side), elbow = body.Elbow(side), wrist = body.Wrist(side), seam = body.ShoulderSeam(side, grow);
        Vector2 down = Vector2.Normalize(elbow - shoulder), on = Vector2.Normalize(wrist - elbow), first = Outwards(down),
            second = Outwards(on);

        // Positive where the forearm turns away from the body.
        float bend = MathF.Atan2(Vector2.Dot(on, first), Vector2.Dot(on, down)), sign = bend > 0 ? 1 : -1;
        CreasesOutside = bend > 0;
        Vector2 across = Vector2.Normalize(first + second) * sign;
        float crease = Math.Min(r[2] / MathF.Cos(bend / 2), r[2] * 2.1f), run = 16 * Math.Max(0, 1 - Math.Abs(bend) / 2);
        Vector2 upper = Vector2.Lerp(shoulder, elbow, .48f), fore = Vector2.Lerp(elbow, wrist, .42f), fold = elbow + across * crease;
        Vector2[] hollow =
            [Vector2.Lerp(fold, upper + first * sign * r[1], .26f), fold, Vector2.Lerp(fold, fore + second * sign * r[3], .3f)];
        Vector2[] point =
            [elbow - first * sign * r[2] - down * run, elbow - across * r[2] * 1.02f, elbow - second * sign * r[2] + on * run];
        var (outside, inside) = CreasesOutside ? (hollow, point) : (point, hollow);

        Vector2 low = Vector2.Lerp(elbow, wrist, .74f), inwards = new(-(int)side, 0);
        Vector2 pit = shoulder + (inwards * .62f + down * .9f) * r[0], top = (seam - shoulder) / r[0];
        Vector2 Cap(float share)
        {
            Vector2 cap = Vector2.Normalize(Vector2.Lerp(Vector2.Normalize(top), first, share)) * float.Lerp(top.Length(), 1, share);
            // However thick the arm, it goes on down the slope of the shoulder.
            return cap with { Y = Math.Max(cap.Y, top.Y + Math.Abs(cap.X - top.X) * share * .55f) };
        }
        float slim = float.Lerp(r[4], r[3], .36f);
        (float At, Vector2 Outer, Vector2 Inner)[] rows =
        [
            (0, seam, seam + new Vector2(0, 2)),
            (.04f, shoulder + Cap(.45f) * r[0], Vector2.Lerp(seam, pit, .3f) + inwards * 2),
            (.08f, shoulder + Cap(.8f) * r[0], Vector2.Lerp(seam, pit, .62f) + inwards * 3),
            (.14f, shoulder + (first + down * .5f) * r[0], pit),
            (.27f, upper + first * r[1], upper - first * r[1] * .92f),
            (.44f, outside[0], inside[0]), (.5f, outside[1], inside[1]), (.56f, outside[2], inside[2]),
            (.70f, fore + second * r[3], fore - second * r[3]),
            (.87f, low + second * slim, low - second * slim),
            (1, wrist + second * r[4], wrist - second * r[4]),
        ];
        (_outer, _inner) = (Through(row => row.Outer), Through(row => row.Inner));

        Widths[] Through(Func<(float At, Vector2 Outer, Vector2 Inner), Vector2> edge) =>
            [new([.. rows.Select(row => (row.At, edge(row).X))]), new([.. rows.Select(row => (row.At, edge(row).Y))])];
    }

    /// <summary>The hollow of the elbow lies on the edge away from the body.</summary>
    public bool CreasesOutside { get; }

    /// <param name="flare">How much wider it is along the panel. At the shoulder only the outer edge gives way.</param>
    /// <param name="hangs">The width is loose cloth, which falls to the lower edge.</param>
    public Panel Between(float from, float to, Func<float, float>? flare, bool hangs = false)
    {
        Vector2 Edge(float v, bool outer)
        {
            float t = float.Lerp(from, to, Math.Clamp(v, 0, 1)), more = flare?.Invoke(v) ?? 0;
            Vector2 a = new(_outer[0].At(t), _outer[1].At(t)), b = new(_inner[0].At(t), _inner[1].At(t)), way = Vector2.Normalize(a - b);
            if (hangs) return outer ? a + Hang(way) * more : b + Hang(-way) * more;
            return outer ? a + way * more : b - way * more * Math.Clamp(t * 2, .15f, 1);
        }
        return new Panel(v => Edge(v, _side == Side.Left), v => Edge(v, _side == Side.Right)) { Bow = (from == 0 ? 0 : 4, 5) };
    }

    static Vector2 Hang(Vector2 way) => way * .2f + new Vector2(0, Math.Max(0, way.Y) * 2.1f);

    Vector2 Outwards(Vector2 way) => new Vector2(way.Y, -way.X) * (int)_side;
}
