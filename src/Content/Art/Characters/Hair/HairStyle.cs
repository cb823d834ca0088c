using Velda.Content.Art.Drawing;

namespace Velda.Content.Art.Characters;

/// <summary>A lock of hair: a way from root to tip, and how thick it is.</summary>
/// <param name="Root">Width at the root, as part of the whole width.</param>
/// <param name="Peak">Where along its way the lock is thickest.</param>
/// <param name="Point">Low values end in a long thin point, high values in a blunt one.</param>
sealed record Lock(float Width, Dot[] Way, float Root = .5f, float Peak = .4f, float Point = 1.8f)
{
    /// <summary>Up to here the lock is one with the hair around it.</summary>
    public float Free { get; init; } = .12f;

    public float Profile(float t)
    {
        if (t >= Peak) return Math.Max(0, 1 - MathF.Pow((t - Peak) / (1 - Peak), Point));
        float round = t < .08f ? MathF.Sqrt(Math.Max(0, 1 - (1 - t / .08f) * (1 - t / .08f))) : 1;
        return (Root + (1 - Root) * MathF.Sin(MathF.PI / 2 * t / Peak)) * round;
    }

    public Lock Mirrored() => this with { Way = [.. Way.Select(d => d with { At = d.At with { X = -d.X } })] };
}

/// <summary>A hairstyle in parts that can be combined freely. All ways are given for a head that looks ahead.</summary>
sealed record HairStyle
{
    /// <summary>Falls behind neck and shoulders.</summary>
    public Lock[] Behind { get; init; } = [];

    /// <summary>Bound hair that hangs or flies beside the head, in full light.</summary>
    public Lock[] Tails { get; init; } = [];

    /// <summary>Plaits, laid over the shoulders: the way of each.</summary>
    public Dot[][] Braids { get; init; } = [];

    /// <summary>Tufts that give the outline of the head its life.</summary>
    public Lock[] Crown { get; init; } = [];

    /// <summary>Beside the face, in front of the shoulders.</summary>
    public Lock[] Sides { get; init; } = [];

    public Lock[] Fringe { get; init; } = [];

    /// <summary>Where the hair parts on the crown.</summary>
    public float Parting { get; init; } = -14;

    /// <summary>Half the width of the skull with its hair.</summary>
    public float Volume { get; init; } = 114;

    /// <summary>How much higher the ring of light lies; hair that leaves the forehead free needs it.</summary>
    public float ShineLift { get; init; }

    /// <summary>One stray hair on top.</summary>
    public bool Wisp { get; init; }

    /// <summary>Where long hair has fully taken its second colour.</summary>
    public float TipAt { get; init; } = 600;

    /// <summary>In a wind from the left, or a negative one from the right: the longer a lock, the further it is carried.</summary>
    public HairStyle Blown(float wind) =>
        this with { Behind = Carried(Behind, wind), Tails = Carried(Tails, wind * .7f), Sides = Carried(Sides, wind * .3f) };

    static Lock[] Carried(Lock[] locks, float wind) =>
        [.. locks.Select((l, i) => l with { Way = [.. l.Way.Select(dot => Carried(dot, wind * (1 + .3f * MathF.Sin(i * 2.4f))))] })];

    static Dot Carried(Dot dot, float wind)
    {
        float below = Math.Max(0, dot.Y - 50) / 540;
        return dot.Move(wind * (MathF.Pow(below, 1.4f) + .09f * MathF.Sin(below * 7)), -Math.Abs(wind) * .4f * below * below);
    }
}
