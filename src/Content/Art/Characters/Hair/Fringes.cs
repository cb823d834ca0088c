namespace Velda.Content.Art.Characters;

/// <summary>What falls over the forehead. The tips are given for a head that looks ahead; the eyes lie at x = ±41.</summary>
static class Fringes
{
    /// <summary>Full, with a gap over the nose.</summary>
    public static Lock[] Parted => Locks.Fringe(-18,
        (-97, 62, 42, 8), (97, 64, 42, -8), (-88, 14, 48, 8), (90, 12, 50, -10), (-66, -18, 50, 8), (68, -18, 54, -12),
            (-40, -30, 42, 6), (40, -24, 54, -14), (8, -22, 46, -14), (22, 0, 17, -16), (-52, -8, 13, 8));

    /// <summary>Tousled, one strand between the eyes.</summary>
    public static Lock[] Wild => Locks.Fringe(-30,
        (-96, 40, 42, 8), (98, 40, 44, -10), (-84, -2, 46, 8), (86, -2, 50, -12), (-60, -26, 46, 6), (60, -16, 54, -16),
            (30, -8, 52, -18), (-30, -26, 38, 3), (4, -10, 42, -14), (16, 14, 16, -16), (76, 14, 15, -12));

    /// <summary>Swept to one side in broad locks.</summary>
    public static Lock[] Swept => Locks.Fringe(-52,
        (-96, 56, 38, 8), (-90, 8, 40, 8), (-76, -26, 34, 5), (102, 54, 42, -12), (98, 14, 52, -20), (82, -10, 56, -28),
            (56, -20, 58, -32), (26, -26, 54, -32), (-4, -36, 42, -24), (66, 6, 16, -30));

    /// <summary>Swept the other way.</summary>
    public static Lock[] SweptBackwards => [.. Swept.Select(l => l.Mirrored())];

    /// <summary>Cut straight above the brows, with square sides.</summary>
    public static Lock[] Straight
    {
        get
        {
            var locks = new List<Lock>(Locks.Both(Locks.Fall(94, 84, 42, -6, 0) with { Point = 4.5f }));
            foreach (int x in (ReadOnlySpan<int>)[-82, 82, -62, 62, -41, 41, -20, 20, 0]) locks.Add(Locks.Fall(x,
                -22 - Math.Abs(x) % 3 * 3, 34, x * -.05f, 0) with
            { Point = 3.4f });
            return [.. locks];
        }
    }

    /// <summary>Open in the middle like a curtain; the forehead shows.</summary>
    public static Lock[] Curtain => Locks.Fringe(-4,
        (-98, 84, 40, 12), (98, 84, 40, -12), (-94, 34, 46, 16), (94, 34, 46, -16), (-82, -4, 48, 20), (82, -4, 48, -20),
            (-62, -34, 40, 22), (62, -34, 40, -22), (-84, 26, 13, 18), (40, -52, 24, -20));

    /// <summary>Hides one eye.</summary>
    public static Lock[] Veil => Locks.Fringe(-56,
        (-96, 50, 38, 8), (-88, 2, 42, 8), (-72, -28, 34, 4), (100, 66, 44, -10), (86, 82, 52, -18), (62, 78, 54, -24),
            (36, 54, 50, -28), (12, -4, 46, -28), (-14, -30, 38, -20));

    /// <summary>Short, brushed up from the brow.</summary>
    public static Lock[] Crop => Locks.Fringe(-22,
        (-92, 16, 38, 8), (92, 16, 38, -8), (-82, -26, 42, 8), (84, -24, 44, -10), (-58, -44, 44, 8), (60, -42, 48, -14),
            (-28, -48, 42, 4), (30, -42, 50, -16), (2, -46, 44, -12));

    /// <summary>Combed back; only a strand or two has come loose.</summary>
    public static Lock[] CombedBack => Locks.Fringe(-24, (-92, 24, 30, 10), (92, 24, 30, -10), (34, -6, 15, -34), (52, -28, 11, -34));
}
