using System.Numerics;
using SkiaSharp;

namespace Velda.Content.Art.Characters;

/// <summary>The parts of a runner, from the back to the front.</summary>
public enum RunnerSlot
{
    Cape,
    HairBehind,
    FarUpperArm,
    FarForearm,
    FarThigh,
    FarShin,
    Tail,
    NearThigh,
    NearShin,
    Body,
    Skirt,
    Scarf,
    Head,
    NearUpperArm,
    NearForearm,
}

/// <summary>A bone of the runners' skeleton and the picture it carries. Units are those of the interface, y runs down.</summary>
/// <param name="Parent">None for the body, whose joint lies between the hips.</param>
/// <param name="Joint">Where the part turns, seen from its parent's joint.</param>
/// <param name="Box">The picture around the part's own joint.</param>
public sealed record RunnerPart(RunnerSlot Slot, RunnerSlot? Parent, Vector2 Joint, SKRect Box);
