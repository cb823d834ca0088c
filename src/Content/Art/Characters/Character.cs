namespace Velda.Content.Art.Characters;

/// <summary>What makes a character: face, hair, stance, colours and wardrobe. Everything that is drawn of them follows from this.</summary>
/// <param name="Name">As players read it.</param>
/// <param name="Latin">The same in small letters below the logo.</param>
sealed record Character(int Id, string Name, string Latin)
{
    public required FaceShape Face { get; init; }
    public required EyeShape Eyes { get; init; }
    public required HairStyle Hair { get; init; }
    public required Palette Colours { get; init; }
    public required Stance Stance { get; init; }
    public ArmPose LeftArm { get; init; } = ArmPose.Down;
    public ArmPose RightArm { get; init; } = ArmPose.Down;

    /// <summary>Against the others of their kind; 1 is usual.</summary>
    public float Height { get; init; } = 1;

    /// <summary>How the head leans, in degrees.</summary>
    public float Tilt { get; init; }

    /// <summary>The face of everyday.</summary>
    public Mood Mood { get; init; } = Mood.Calm;
    public required Garment[] Wears { get; init; }

    /// <summary>Worn on the head, over the hair.</summary>
    public Adornment[] Adornments { get; init; } = [];
}
