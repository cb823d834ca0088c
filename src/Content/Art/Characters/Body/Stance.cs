using System.Numerics;

namespace Velda.Content.Art.Characters;

/// <summary>Hip, knee and ankle of a leg.</summary>
readonly record struct LegPose(Vector2 Hip, Vector2 Knee, Vector2 Ankle, float Foot = 1)
{
    public LegPose(float hipX, float hipY, float kneeX, float kneeY, float ankleX, float ankleY, float foot = 1)
        : this(new(hipX, hipY), new(kneeX, kneeY), new(ankleX, ankleY), foot) { }
}

/// <summary>Elbow and wrist, seen from the shoulder; x runs away from the body.</summary>
readonly record struct ArmPose(Vector2 Elbow, Vector2 Wrist)
{
    public ArmPose(float elbowX, float elbowY, float wristX, float wristY) : this(new(elbowX, elbowY), new(wristX, wristY)) { }

    public static readonly ArmPose Down = new(24, 182, 36, 348);
    public static readonly ArmPose Away = new(44, 178, 100, 332);
    public static readonly ArmPose OnHip = new(78, 154, 4, 250);
    public static readonly ArmPose OnChest = new(30, 174, -58, 88);
    public static readonly ArmPose Raised = new(62, 156, 122, 4);
    public static readonly ArmPose Offering = new(16, 178, 82, 250);
    public static readonly ArmPose Holding = new(34, 174, 128, 92);
    public static readonly ArmPose HoldingLow = new(20, 178, 90, 256);
    public static readonly ArmPose AtChin = new(10, 168, -58, 18);
    public static readonly ArmPose Waving = new(54, 160, 92, 14);
    public static readonly ArmPose AtWaist = new(44, 176, -48, 240);
}

/// <summary>
/// How a figure stands: the line from neck to hips, the slope of shoulders and hips, the legs.
/// Units are those of the face; the head is at the origin.
/// </summary>
sealed record Stance(Vector2 Neck, Vector2 Chest, Vector2 Waist, Vector2 Hips, float Shoulders, float Pelvis, LegPose Left, LegPose Right)
{
    /// <summary>The same with the weight on the other leg.</summary>
    public Stance Mirrored() => new(Flip(Neck), Flip(Chest), Flip(Waist), Flip(Hips), -Shoulders, -Pelvis, Flip(Right), Flip(Left));

    static Vector2 Flip(Vector2 point) => point with { X = -point.X };

    static LegPose Flip(LegPose leg) => new(Flip(leg.Hip), Flip(leg.Knee), Flip(leg.Ankle), -leg.Foot);

    /// <summary>Weight on one leg, the other a little before it.</summary>
    public static readonly Stance Poised = new(new(4, 141), new(16, 266), new(6, 414), new(-24, 552), -5, 9,
        new(-76, 566, -78, 1009, -52, 1445, -1), new(30, 590, 92, 1024, 38, 1459));

    /// <summary>Hip out, one foot set aside.</summary>
    public static readonly Stance Lively = new(new(2, 140), new(-10, 258), new(-8, 398), new(18, 526), 6, -8,
        new(-34, 560, -84, 961, -158, 1358, -1), new(72, 544, 74, 979, 50, 1400));

    /// <summary>Straight and quiet, feet together.</summary>
    public static readonly Stance Quiet = new(new(0, 141), new(-6, 266), new(-5, 414), new(8, 550), 4, -5,
        new(-42, 572, -34, 1012, -40, 1443, -1), new(58, 562, 50, 1005, 36, 1449));

    /// <summary>A man at rest, feet apart.</summary>
    public static readonly Stance Guard = new(new(0, 147), new(-5, 290), new(-5, 462), new(8, 612), 3.5f, -5,
        new(-44, 640, -88, 1093, -118, 1528, -1), new(62, 632, 72, 1093, 92, 1533));

    /// <summary>A man with his weight on one leg.</summary>
    public static readonly Stance Easy = new(new(2, 147), new(-10, 288), new(-12, 458), new(14, 606), 6, -7,
        new(-38, 640, -74, 1084, -142, 1504, -1), new(66, 628, 70, 1098, 52, 1542));

    /// <summary>A man who steps forward.</summary>
    public static readonly Stance Stride = new(new(-4, 149), new(8, 290), new(10, 460), new(-14, 608), -6, 8,
        new(-70, 624, -96, 1083, -84, 1536, -1), new(44, 644, 118, 1068, 128, 1497));
}
