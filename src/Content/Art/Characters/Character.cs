using Velda.Content.Art.Drawing;

namespace Velda.Content.Art.Characters;

/// <summary>What makes a character: face, hair, stance, colours and wardrobe. Everything that is drawn of them follows from this.</summary>
sealed record Character(int Id, string Name)
{
    public required FaceShape Face { get; init; }
    public required EyeShape Eyes { get; init; }
    public required HairStyle Hair { get; init; }
    public required Palette Colours { get; init; }
    public required Stance Stance { get; init; }
    public ArmPose LeftArm { get; init; } = ArmPose.Down;
    public ArmPose RightArm { get; init; } = ArmPose.Down;

    /// <summary>How the head leans, in degrees.</summary>
    public float Tilt { get; init; }

    /// <summary>The face of everyday.</summary>
    public Mood Mood { get; init; } = Mood.Calm;
    public required Garment[] Wears { get; init; }

    /// <summary>Worn on the head, over the hair.</summary>
    public Action<Easel, Palette>? Adornment { get; init; }
}
