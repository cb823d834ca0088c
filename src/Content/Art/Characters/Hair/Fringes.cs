namespace Velda.Content.Art.Characters;

/// <summary>What falls over the forehead. The tips are given for a head that looks ahead; the eyes lie at x = ±41.</summary>
static class Fringes
{
    /// <summary>Full, with a lock between the eyes and two that frame the cheeks.</summary>
    public static Lock[] Parted => Locks.Fringe(-18,
        (-78, 84, 34, 26), (80, 86, 34, -26), (-80, 20, 38, 8), (82, 22, 40, -8), (-60, -6, 38, 4), (62, -4, 42, -4),
        (-36, -14, 32, 6), (38, -10, 40, -5), (-8, -8, 28, 10), (12, 14, 38, 5));

    /// <summary>Tousled, one strand between the eyes.</summary>
    public static Lock[] Wild => Locks.Fringe(-30,
        (-86, 52, 32, 14), (88, 52, 34, -14), (-92, 6, 38, -8), (98, 4, 42, 10), (-64, 0, 36, 4), (70, 8, 42, 0),
        (-44, -20, 30, -6), (44, -6, 42, 10), (-10, -10, 30, 9), (12, 22, 40, 8));

    /// <summary>Swept to one side in broad locks.</summary>
    public static Lock[] Swept => Locks.Fringe(-46,
        (-80, 70, 32, 20), (-84, 14, 34, 0), (-66, -10, 26, 0), (84, 72, 34, -22), (98, 22, 42, 2), (84, 4, 46, 12),
        (60, -4, 46, 18), (34, -4, 42, 20), (8, 6, 36, 20));

    /// <summary>Swept the other way.</summary>
    public static Lock[] SweptBackwards => [.. Swept.Select(l => l.Mirrored())];

    /// <summary>Cut straight above the eyes, with square sides.</summary>
    public static Lock[] Straight =>
    [
        .. Locks.Both(Locks.Fall(82, 88, 36, -18, 0) with { Point = 3.2f }),
        .. ((int[])[-76, 76, -50, 50, -24, 24, 0]).Select(x => Cut(x, 40)),
        .. ((int[])[-64, 63, -38, 37, -13, 12]).Select(x => Cut(x, 22)),
    ];

    static Lock Cut(float x, float width) => Locks.Fall(x, -9 + x * x * .0016f, width, x * -.04f, 0) with { Point = 3.2f };

    /// <summary>Open in the middle like a curtain; the forehead shows.</summary>
    public static Lock[] Curtain => Locks.Fringe(-4,
        (-82, 92, 34, 20), (82, 92, 34, -20), (-92, 40, 40, -4), (92, 40, 40, 4), (-84, 10, 44, -16), (84, 10, 44, 16),
        (-62, -8, 36, -18), (62, -8, 36, 18), (-4, 20, 10, 12));

    /// <summary>Hides one eye.</summary>
    public static Lock[] Veil => Locks.Fringe(-50,
        (-82, 66, 32, 18), (-86, 10, 36, 0), (-68, -12, 28, 0), (88, 76, 40, -16), (76, 84, 46, -6), (58, 74, 48, 4),
        (36, 56, 46, 10), (8, 14, 38, 16), (-14, -14, 28, 12));

    /// <summary>Short, brushed to the sides.</summary>
    public static Lock[] Crop => Locks.Fringe(-22,
        (-84, 34, 28, 12), (84, 34, 28, -12), (-92, -22, 38, -10), (94, -20, 40, 10), (-64, -30, 38, -10), (68, -26, 42, 12),
        (-34, -38, 34, -6), (38, -26, 42, 14), (6, -22, 36, 10));

    /// <summary>Combed back; only a strand or two has come loose.</summary>
    public static Lock[] CombedBack => Locks.Fringe(-24,
        (-84, 34, 26, 14), (84, 34, 26, -14), (-108, -20, 44, -12), (108, -20, 48, 12), (-96, -52, 44, -24), (96, -54, 52, 30),
        (26, 0, 14, -14), (50, -22, 11, -10));
}
