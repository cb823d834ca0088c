/*
 * Builds hair as lists of points in the head's own space, where x is 0 at the middle and y grows
 * downwards. Every way must run from root to tip, because HairPainter reads its last point as the
 * tip. The numbers describe a head that looks ahead; HairPainter shifts the locks for a turned
 * face, but takes braids as they stand. Order within an array counts too, since later locks are
 * painted over earlier ones. Parameters such as length and wind let one shape serve several
 * styles, and no state is kept between calls.
 */
using Velda.Content.Art.Drawing;

namespace Velda.Content.Art.Characters;

/// <summary>What falls down the back, hangs beside the face and breaks the outline of the head.</summary>
static class Backs
{
    /// <summary>Long and flowing.</summary>
    public static Lock[] Wavy(float length = 900, float wind = 150) =>
        [.. Locks.Waves(11, 104, -50, length, 76, wind, seed: 5), .. Locks.Waves(8, 112, -30, length * .84f, 52, wind, seed: 9)];

    /// <summary>Long and smooth.</summary>
    public static Lock[] Straight(float length = 700, float wind = 30) =>
        [.. Locks.Waves(11, 106, -50, length, 70, wind, 8, .6f, .18f, seed: 4),
            .. Locks.Waves(8, 110, -30, length * .92f, 46, wind, 7, .6f, .2f, seed: 8)];

    /// <summary>A cloud of curls.</summary>
    public static Lock[] Curls(float length = 560, float wind = 20) =>
        [.. Locks.Waves(13, 124, -60, length, 66, wind, 24, 2.6f, .5f, seed: 6),
            .. Locks.Waves(9, 132, -30, length * .8f, 48, wind, 26, 2.4f, .55f, seed: 12)];

    /// <summary>Ends at the nape.</summary>
    public static Lock[] Short => Locks.Both(
        new Lock(36, [(66, -40), (88, 16), (80, 56), (92, 98)]),
        new Lock(38, [(52, -40), (70, 20), (62, 74), (76, 122)]),
        new Lock(40, [(30, -40), (46, 20), (42, 86), (50, 138)]));

    /// <summary>Close to the head.</summary>
    public static Lock[] Cropped => Locks.Both(new Lock(34, [(66, -40), (82, 6), (70, 46), (72, 82)]),
        new Lock(40, [(40, -40), (56, 20), (48, 70), (52, 108)]));

    /// <summary>Chin-long, the ends turning in.</summary>
    public static Lock[] Bob(float length = 128) => Locks.Both(
        new Lock(50, [(70, -60), (118, 10), (122, length * .6f), (94, length + 10)], .7f, .5f, 2.6f),
        new Lock(50, [(50, -60), (88, 10), (94, length * .6f), (74, length + 16)], .7f, .5f, 2.6f),
        new Lock(48, [(20, -60), (40, 10), (44, length * .6f), (38, length + 20)], .7f, .5f, 2.6f));

    /// <summary>A tail that springs from a point high behind the head.</summary>
    public static Lock[] HighTail(float length = 620, float wind = 80)
    {
        // Only heights from the fifth point on are scaled, so the root stays where it springs from
        // the head at any length. At the default 620, k is about .97 and the last point lies at y
        // = 572 instead of 590.
        float k = length / 640;
        // Wind adds to x in growing shares, from .2 at the fifth point to 1.6 at the tip, so the
        // tail swings out from a still root. With a wind of 80 the last x is 310 + 128 = 438.
        return Locks.Tail(126, 9, 15, (20, -140), (66, -200), (142, -206), (200, -136), (214 + wind * .2f, 10 * k),
            (186 + wind * .4f, 150 * k), (216 + wind * .7f, 290 * k), (276 + wind, 390 * k), (262 + wind * 1.3f, 500 * k),
            (310 + wind * 1.6f, 590 * k));
    }

    /// <summary>Two tails at the sides.</summary>
    public static Lock[] TwinTails(float length = 640, float width = 112, float wind = 40)
    {
        // Scales the heights from the fourth point of each tail on; the three above it are fixed
        // to the head. At the default 640, k is about .91, which puts the left tip at y = 576 and
        // the right one at 549.
        float k = length / 700;
        // Each side is written out because wind pushes both tails towards positive x: the left one
        // swings in towards the body and the right one away from it. With a wind of 40 the tips
        // lie at x = -130 and 258, which a mirrored pair could not give.
        return
        [
            .. Locks.Tail(width, 8, 14, (-92, -112), (-136, -134), (-172, -76), (-184, 50 * k), (-168 + wind * .1f, 190 * k),
                (-150 + wind * .2f, 310 * k), (-166 + wind * .5f, 430 * k), (-194 + wind, 530 * k), (-178 + wind * 1.2f, 630 * k)),
            .. Locks.Tail(width, 8, 14, (92, -112), (138, -136), (176, -80), (190, 46 * k), (174 + wind * .2f, 180 * k),
                (156 + wind * .4f, 300 * k), (178 + wind * .8f, 410 * k), (216 + wind, 500 * k), (206 + wind * 1.3f, 600 * k)),
        ];
    }

    /// <summary>A thin tail, tied at the nape.</summary>
    public static Lock[] LowTail(float length = 420, float wind = 90) =>
        Locks.Tail(58, 5, 10, (10, 80), (64, 128), (96 + wind * .2f, 200), (90 + wind * .6f, 120 + length * .5f),
            (130 + wind, 120 + length * .8f), (150 + wind * 1.5f, 120 + length));
}

/// <summary>Plaits over the shoulders.</summary>
static class Braids
{
    /// <summary>
    /// Centre lines only; HairPainter.Braid plaits the strands along them. They must start at the
    /// top, since the plait narrows towards the last point and gets its tie and loose end there.
    /// </summary>
    public static Dot[][] Pair =>
    [
        [(-116, 124), (-116, 176), (-96, 240), (-104, 330), (-88, 400)],
        [(116, 124), (116, 176), (98, 240), (108, 330), (92, 400)],
    ];
}

/// <summary>Strands beside the face.</summary>
static class Sides
{
    /// <summary>
    /// Reaches the chest. HairPainter.FollowFace lessens the sideways shift between y = 60 and 220,
    /// so these roots go with a turned face while the ends near y = 400 stay hanging. The narrow
    /// third lock lies nearest the face.
    /// </summary>
    public static Lock[] Long => Locks.Both(
        new Lock(30, [(100, -60), (117, 30), (114, 130), (130, 230), (122, 330), (140, 420)], .6f, .3f, 1.5f),
        new Lock(44, [(92, -90), (108, 0), (100, 110), (114, 210), (98, 300), (108, 380)], .6f, .3f, 1.4f),
        new Lock(14, [(90, -40), (96, 40), (90, 120), (98, 190), (90, 250)], .6f, .3f, 1.3f));

    /// <summary>
    /// Both ways end below y = 140, at 214 and 150, so HairPainter.Flowing gives them stray hairs.
    /// Raising a tip above that height would take its strays away.
    /// </summary>
    public static Lock[] Middle => Locks.Both(
        new Lock(36, [(92, -80), (110, 0), (102, 80), (116, 150), (102, 214)], .6f, .35f, 1.4f),
        new Lock(14, [(90, -40), (98, 40), (92, 100), (98, 150)], .6f, .3f, 1.3f));

    /// <summary>
    /// The tip at y = 66 is too high for stray hairs, and nearly the whole lock shifts with a
    /// turned face.
    /// </summary>
    public static Lock[] Short => Locks.Both(new Lock(22, [(90, -70), (100, -14), (94, 26), (96, 66)]));

    /// <summary>Smooth and cut off straight.</summary>
    public static Lock[] Square(float length = 150) => Locks.Both(
        new Lock(52, [(90, -100), (116, -30), (118, length * .5f), (104, length)], .6f, .5f, 4.5f),
        new Lock(30, [(90, -70), (104, 0), (102, length * .5f), (90, length * .86f)], .6f, .5f, 4));
}

/// <summary>Tufts on the crown.</summary>
static class Crowns
{
    /// <summary>
    /// Tips fan out from (114, 54) at the side to (138, -54) near the top. Tousled spreads these
    /// same locks into its own array, so a change here alters that style as well.
    /// </summary>
    public static Lock[] Tufts => Locks.Both(
        new Lock(34, [(70, -70), (98, -30), (100, 14), (114, 54)], .75f),
        new Lock(38, [(60, -104), (98, -70), (112, -28), (134, 2)], .75f),
        new Lock(36, [(34, -140), (88, -120), (112, -78), (138, -54)], .75f));

    /// <summary>As if he had slept on it: ends turn up on the crown and at the sides.</summary>
    public static Lock[] Tousled =>
    [
        .. Tufts,
        new(34, [(-10, -140), (-56, -160), (-92, -142), (-126, -118)], .7f),
        new(36, [(0, -140), (52, -162), (96, -140), (130, -122)], .7f),
        new(24, [(-20, -140), (-30, -172), (-52, -186), (-78, -182)], .7f),
        new(26, [(-20, -140), (-2, -176), (28, -190), (62, -184)], .7f),
    ];

    /// <summary>Stands up as if the wind had it.</summary>
    public static Lock[] Spikes =>
    [
        .. Locks.Both(
            Spike(64, (94, -62), (112, -34), (128, 10), (142, 44)),
            Spike(70, (80, -102), (108, -76), (136, -44), (160, -22)),
            Spike(72, (58, -136), (92, -120), (122, -104), (154, -98)),
            Spike(70, (30, -130), (62, -150), (92, -164), (120, -176))),
        Spike(66, (-12, -130), (-26, -164), (-44, -186), (-66, -206)),
        Spike(70, (16, -130), (30, -166), (44, -192), (72, -216)),
        Spike(60, (2, -130), (-2, -168), (2, -196), (14, -224)),
    ];

    /// <summary>
    /// Gives all spikes the same form, so that Spikes varies only their width and way. The points
    /// go from the root on the skull to the tip in the air.
    /// </summary>
    static Lock Spike(float width, params Dot[] way) => new(width, way, 1, .12f, 1.15f) { Free = .3f };
}
