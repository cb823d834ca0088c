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

    public static readonly ArmPose Down = new(38, 182, 52, 348);
    public static readonly ArmPose Away = new(66, 174, 118, 332);
    public static readonly ArmPose OnHip = new(112, 140, 22, 252);
    public static readonly ArmPose OnChest = new(62, 176, -44, 84);
    public static readonly ArmPose Raised = new(96, 128, 132, -34);
    public static readonly ArmPose Offering = new(70, 168, 196, 128);
    public static readonly ArmPose Holding = new(76, 162, 158, 58);
    public static readonly ArmPose AtWaist = new(72, 174, -24, 232);
}

/// <summary>
/// How a figure stands: the line from neck to hips, the slope of shoulders and hips, the legs.
/// Units are those of the face; the head is at the origin.
/// </summary>
sealed record Stance(Vector2 Neck, Vector2 Chest, Vector2 Waist, Vector2 Hips, float Shoulders, float Pelvis, LegPose Left, LegPose Right)
{
    /// <summary>Weight on one leg, the other a little before it.</summary>
    public static readonly Stance Poised = new(new(4, 152), new(16, 272), new(6, 414), new(-24, 552), -5, 9,
        new(-76, 566, -78, 1009, -52, 1445, -1), new(30, 590, 92, 1024, 38, 1459));

    /// <summary>Hip out, one foot set aside.</summary>
    public static readonly Stance Lively = new(new(2, 150), new(-10, 264), new(-8, 398), new(18, 526), 6, -8,
        new(-34, 560, -84, 961, -158, 1358, -1), new(72, 544, 74, 979, 50, 1400));

    /// <summary>Straight and quiet, feet together.</summary>
    public static readonly Stance Quiet = new(new(0, 152), new(4, 272), new(2, 414), new(-4, 550), 2, -3,
        new(-52, 568, -46, 1009, -34, 1449, -1), new(46, 566, 50, 1009, 42, 1443));

    /// <summary>A man at rest, feet apart.</summary>
    public static readonly Stance Guard = new(new(0, 158), new(4, 296), new(2, 462), new(-6, 612), 2, -4,
        new(-56, 640, -92, 1093, -118, 1528, -1), new(50, 632, 66, 1093, 92, 1533));

    /// <summary>A man with his weight on one leg.</summary>
    public static readonly Stance Easy = new(new(2, 158), new(-10, 294), new(-12, 458), new(14, 606), 6, -7,
        new(-38, 640, -74, 1084, -142, 1504, -1), new(66, 628, 70, 1098, 52, 1542));

    /// <summary>A man who steps forward.</summary>
    public static readonly Stance Stride = new(new(-4, 160), new(8, 296), new(10, 460), new(-14, 608), -6, 8,
        new(-70, 624, -96, 1083, -84, 1536, -1), new(44, 644, 118, 1068, 128, 1497));
}
