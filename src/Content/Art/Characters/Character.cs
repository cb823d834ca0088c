using System.Runtime.CompilerServices;
using Velda.Content.Art.Drawing;
using Velda.Content.Art.Interface;

namespace Velda.Content.Art.Characters;

/// <summary>What makes a character: face, hair, stance, colours and wardrobe. Everything that is drawn of them follows from this.</summary>
/// <param name="Latin">The name in the small letters below their logo.</param>
sealed record Character(int Id, string Latin, [CallerFilePath] string File = "")
{
    /// <summary>For drawings of this one character.</summary>
    public Origin Origin => new(Name, [Path.GetFileName(File)]);

    public required FaceShape Face { get; init; }
    public required EyeShape Eyes { get; init; }
    public required HairStyle Hair { get; init; }
    public required Colouring Colours { get; init; }
    public required Stance Stance { get; init; }
    public ArmPose LeftArm { get; init; } = ArmPose.Down;
    public ArmPose RightArm { get; init; } = ArmPose.Down;

    /// <summary>In centimetres.</summary>
    public required float Height { get; init; }

    /// <summary>How broad trunk and limbs are, as a share of the usual.</summary>
    public float Build { get; init; } = 1;

    /// <summary>As players read it.</summary>
    public string Name => CharacterNames.Of(Id);

    /// <summary>How the head leans, in degrees.</summary>
    public float Tilt { get; init; }

    /// <summary>The face of everyday.</summary>
    public Mood Mood { get; init; } = Mood.Calm;
    public required Garment[] Wears { get; init; }

    /// <summary>What they fight with.</summary>
    public Action<Easel, Colouring>? Weapon { get; init; }

    /// <summary>Among friends: the weapon laid aside, its arm lowered.</summary>
    public Character AtPeace => this with { Weapon = null, LeftArm = Lowered(LeftArm), RightArm = Lowered(RightArm) };

    /// <summary>Claws are worn on both hands.</summary>
    public bool IsClawed { get; init; }

    /// <summary>What is seen of their clothes in a race.</summary>
    public RunnerWear Runner { get; init; } = new();

    /// <summary>Hands, and what they hold.</summary>
    public required Garment[] Hands { get; init; }

    /// <summary>Worn on the head, over the hair.</summary>
    public Adornment[] Adornments { get; init; } = [];

    static ArmPose Lowered(ArmPose arm) =>
        arm == ArmPose.Holding || arm == ArmPose.HoldingLow || arm == ArmPose.Raised ? ArmPose.Down : arm;
}
