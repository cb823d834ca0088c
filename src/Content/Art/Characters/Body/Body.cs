/*
 * Turns a character's stance, build and arm poses into panels for skin and clothing. TorsoEdge is
 * the base: it sets a width from the tables beside the bent axis, and the torso, the shoulder
 * joints and the sleeve seams come from it, so a change there moves the arms as well. Arms are
 * shaped by ArmShape, which reads the joints back from this class, and legs by Limb. Widths turns
 * the sparse tables into smooth outlines.
 */
using System.Numerics;
using Velda.Content.Art.Drawing;

namespace Velda.Content.Art.Characters;

/// <summary>
/// The values serve as signs that mirror x and widths, so they must stay -1 and 1.
/// </summary>
enum Side
{
    Left = -1,
    Right = 1,
}

/// <summary>A posed body; hands out panels on which skin and garments are drawn. Left and right are those of the picture.</summary>
sealed class Body
{
    /// <summary>
    /// Pairs of place along the part, from 0 to 1, and half width there. Places must rise strictly,
    /// because Widths divides by the distance between them.
    /// </summary>
    static readonly Widths TorsoOfWoman = new((0, 32), (.04f, 50), (.085f, 80), (.14f, 96), (.25f, 88), (.36f, 89), (.47f, 72), (.60f, 58),
        (.74f, 73), (.90f, 103), (1, 110));
    static readonly Widths TorsoOfMan =
        new((0, 43), (.04f, 67), (.085f, 106), (.14f, 128), (.25f, 124), (.36f, 116), (.50f, 100), (.64f, 87),
        (.78f, 88), (.92f, 96), (1, 99));
    static readonly Widths LegOfWoman = new((0, 44), (.05f, 51), (.12f, 55), (.28f, 48), (.44f, 34), (.50f, 32.5f), (.56f, 32.5f),
        (.67f, 38), (.76f, 35), (.90f, 20), (1, 16));
    static readonly Widths LegOfMan = new((0, 44), (.05f, 52), (.14f, 57), (.30f, 51), (.44f, 39), (.50f, 38), (.56f, 37), (.67f, 42),
        (.76f, 40), (.90f, 26), (1, 22));

    /// <summary>How far the front of the trunk stands before its sides.</summary>
    static readonly Widths FrontOfWoman = new((0, 2), (.14f, 14), (.35f, 38), (.48f, 24), (.62f, 15), (.8f, 18), (1, 14));
    static readonly Widths FrontOfMan = new((0, 2), (.14f, 18), (.35f, 34), (.64f, 20), (1, 14));

    readonly Stance _stance;
    readonly float _turn;
    readonly Trace _axis;
    readonly ArmPose _left, _right;

    public Body(Character character)
    {
        Stance stance = _stance = character.Stance;
        (Male, Build, _turn) = (character.Face.Male, character.Build, character.Face.Turn);
        (_left, _right) = (character.LeftArm, character.RightArm);
        // The extra point 60 below the hips carries the axis on straight down, so the lower end of
        // the torso lies beneath Hips.
        _axis = new Trace([stance.Neck, stance.Chest, stance.Waist, stance.Hips, stance.Hips + new Vector2(0, 60)], 8);
    }

    public bool Male { get; }
    public float Build { get; }
    public Vector2 Neck => _stance.Neck;
    public Vector2 Hips => _stance.Hips;

    public LegPose LegPose(Side side) => side == Side.Left ? _stance.Left : _stance.Right;

    /// <summary>
    /// The joint lies inside the outline, 14 units for a man and 8 for a woman, and follows the
    /// tilt and width of the torso.
    /// </summary>
    public Vector2 Shoulder(Side side) => TorsoEdge(Male ? .186f : .176f, (int)side, Male ? -14 : -8);

    /// <summary>Where the slope of the shoulder ends and the sleeve begins.</summary>
    public Vector2 ShoulderSeam(Side side, float grow = 0) => TorsoEdge(.085f, (int)side, grow * .7f);

    /// <summary>
    /// Elbow and wrist are both measured from the shoulder, so changing a pose's elbow leaves its
    /// wrist where it was.
    /// </summary>
    public Vector2 Elbow(Side side) => Shoulder(side) + Outwards(side, Pose(side).Elbow);
    public Vector2 Wrist(Side side) => Shoulder(side) + Outwards(side, Pose(side).Wrist);

    /// <summary>The forearm lies before the upper arm.</summary>
    public bool IsFolded(Side side) => Vector2.Dot(Vector2.Normalize(Pose(side).Elbow),
        Vector2.Normalize(Pose(side).Wrist - Pose(side).Elbow)) < -.25f;

    /// <summary>The trunk between two heights: 0 the base of the neck, .62 the waist, 1 the hips.</summary>
    public Panel Torso(float from = 0, float to = 1, float grow = 0, float sag = 12) => new(
        v => TorsoEdge(from + (to - from) * Math.Clamp(v, 0, 1), -1, grow),
        v => TorsoEdge(from + (to - from) * Math.Clamp(v, 0, 1), 1, grow))
    {
        // Shifts the front of the trunk by the turn times its depth at that height; from and to
        // map v onto the whole trunk, as for the edges.
        Bow = (0, sag),
        Turn = v => _turn * (Male ? FrontOfMan : FrontOfWoman).At(float.Lerp(from, to, v)),
    };

    public Panel Arm(Side side, float grow = 0, float from = 0, float to = 1, Func<float, float>? flare = null) =>
        new ArmShape(this, side, grow).Between(from, to, flare);

    /// <summary>
    /// Build widens legs by adding, not by multiplying as in the torso: 1.1 gives 3 more units
    /// along the whole leg.
    /// </summary>
    public Panel Leg(Side side, float grow = 0, float from = 0, float to = 1, Func<float, float>? flare = null) =>
        Limb(LegPose(side), Male ? LegOfMan : LegOfWoman, grow + (Build - 1) * 30, from, to, flare);

    Vector2 TorsoEdge(float t, int side, float grow)
    {
        // The tilt passes from that of the shoulders to that of the pelvis between t .1 and .9,
        // and is turned from degrees to radians.
        float slope = (_stance.Shoulders + (_stance.Pelvis - _stance.Shoulders) * Profile.Ease((t - .1f) / .8f)) * MathF.PI / 180;
        // Build takes hold over the first .08, so that a heavy body keeps its neck. Grow is added
        // later and is not scaled by it.
        float half = (Male ? TorsoOfMan : TorsoOfWoman).At(t) * float.Lerp(1, Build, Profile.Ease(t / .08f));
        // The shoulder that is turned away is seen shorter.
        half -= side * _turn * 7 * Profile.Arc(Math.Clamp(t / .32f, 0, 1));
        return _axis.At(t) + side * new Vector2(MathF.Cos(slope), MathF.Sin(slope)) * (half + grow);
    }

    ArmPose Pose(Side side) => side == Side.Left ? _left : _right;

    /// <summary>
    /// Poses are written with x pointing away from the body, and the side's sign mirrors them. A
    /// man's arms are 1.12 times as long.
    /// </summary>
    Vector2 Outwards(Side side, Vector2 v) => new Vector2(v.X * (int)side, v.Y) * (Male ? 1.12f : 1);

    static Panel Limb(LegPose joints, Widths widths, float grow, float from, float to, Func<float, float>? flare)
    {
        const float round = .12f;
        var (a, b, c, _) = joints;
        // The knee b is not a point of the spine; the points .12 before and after it cut the
        // corner, so the leg bends in a curve.
        var spine = new Trace([a, Vector2.Lerp(a, b, .14f), Vector2.Lerp(a, b, .55f), Vector2.Lerp(b, a, round),
            Vector2.Lerp(b, c, round), Vector2.Lerp(b, c, .55f), c], 6);
        Vector2 Edge(float v, int side)
        {
            float t = from + (to - from) * Math.Clamp(v, 0, 1);
            // The width is read at t, the place on the whole leg, but flare gets v, the place
            // within this panel.
            return spine.Beside(t, side * (widths.At(t) + grow + (flare?.Invoke(v) ?? 0)));
        }
        return new Panel(v => Edge(v, -1), v => Edge(v, 1)) { Bow = (4, 5) };
    }
}

/// <summary>Half widths along a part of the body, joined by a soft curve.</summary>
sealed class Widths(params (float At, float Width)[] rows)
{
    /// <summary>
    /// Cubic Hermite curve between two rows; outside the table the end width holds, as q is
    /// clamped. It needs at least two rows. For TorsoOfWoman at .195, midway between 96 and 88, the
    /// slopes of 48.5 and -31.8 lift the mean of 92 to about 93.1.
    /// </summary>
    public float At(float t)
    {
        int i = 0;
        while (i < rows.Length - 2 && t > rows[i + 1].At) i++;
        float gap = rows[i + 1].At - rows[i].At, q = Math.Clamp((t - rows[i].At) / gap, 0, 1);
        float a = rows[i].Width, b = rows[i + 1].Width, q2 = q * q, q3 = q2 * q;
        // Slopes are per unit of t, so they are multiplied by gap to fit q.
        return (2 * q3 - 3 * q2 + 1) * a + (q3 - 2 * q2 + q) * Slope(i) * gap + (-2 * q3 + 3 * q2) * b + (q3 - q2) * Slope(i + 1) * gap;
    }

    /// <summary>
    /// Taken across both neighbours, so the curves on either side of a row meet without a kink. At
    /// the ends the row itself replaces the missing neighbour.
    /// </summary>
    float Slope(int i)
    {
        var (before, after) = (rows[Math.Max(0, i - 1)], rows[Math.Min(rows.Length - 1, i + 1)]);
        return (after.Width - before.Width) / (after.At - before.At);
    }
}
