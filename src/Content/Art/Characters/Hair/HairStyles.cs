/*
 * Puts together two hairstyles from the lock sets in Locks, a fresh HairStyle per call.
 * Coordinates are those of a head that looks ahead, with x 0 in its middle and y growing
 * downwards. The parting is given twice, as Parting and to Locks.Fringe; the two must agree, or
 * the fringe springs from another spot than Parting names.
 */
using Velda.Content.Art.Drawing;

namespace Velda.Content.Art.Characters;

/// <summary>The hairstyles of the cast.</summary>
static class HairStyles
{
    /// <summary>
    /// The wind bends only the Behind locks: 150 adds 150 to the x of a tip and lifts it by a tenth
    /// of the lock's length. Fixed seeds give the same hair for the same arguments.
    /// </summary>
    public static HairStyle LongWave(float length = 900, float wind = 150) => new()
    {
        Parting = -18,
        Wisp = true,
        Behind = [.. Locks.Waves(11, 104, -50, length, 76, wind, seed: 5), .. Locks.Waves(8, 112, -30, length * .84f, 52, wind, seed: 9)],
        Sides = Locks.Both(
            new Lock(30, [(100, -60), (117, 30), (114, 130), (130, 230), (122, 330), (140, 420)], .6f, .3f, 1.5f),
            new Lock(44, [(92, -90), (108, 0), (100, 110), (114, 210), (98, 300), (108, 380)], .6f, .3f, 1.4f),
            new Lock(14, [(90, -40), (96, 40), (90, 120), (98, 190), (90, 250)], .6f, .3f, 1.3f)),
        Fringe = Locks.Fringe(-18,
            (-97, 62, 42, 8), (97, 64, 42, -8), (-88, 14, 48, 8), (90, 12, 50, -10), (-66, -18, 50, 8), (68, -18, 54, -12), (-40, -30, 42, 6), (40, -24, 54, -14), (8, -22, 46, -14), (22, 0, 17, -16), (-52, -8, 13, 8)),
    };

    /// <summary>
    /// Both turns three locks into six, so only right halves are written; the fringe is uneven and
    /// lists both its sides.
    /// </summary>
    public static HairStyle Tousled() => new()
    {
        Parting = -30,
        Volume = 108,
        Behind = [.. Locks.Both(
            new Lock(42, [(66, -40), (96, 20), (92, 66), (106, 118)]),
            new Lock(42, [(52, -40), (76, 20), (74, 80), (84, 138)]),
            new Lock(42, [(30, -40), (48, 20), (46, 90), (50, 150)]))],
        Crown = Locks.Both(
            new Lock(40, [(70, -70), (102, -26), (104, 26), (122, 80)], .75f),
            new Lock(40, [(60, -104), (102, -62), (114, -12), (136, 30)], .75f),
            new Lock(38, [(34, -140), (92, -112), (114, -62), (138, -28)], .75f),
            new Lock(26, [(10, -164), (70, -146), (102, -112), (126, -84)], .5f)),
        Sides = Locks.Both(new Lock(24, [(92, -70), (107, -8), (98, 42), (108, 94)])),
        Fringe = Locks.Fringe(-30,
            (-96, 40, 42, 8), (98, 40, 44, -10), (-84, -2, 46, 8), (86, -2, 50, -12), (-60, -26, 46, 6), (60, -16, 54, -16), (30, -8, 52, -18), (-30, -26, 38, 3), (4, -10, 42, -14), (16, 14, 16, -16), (76, 14, 15, -12)),
    };
}
