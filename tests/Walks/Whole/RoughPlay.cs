using System.Numerics;

namespace Velda.Walks;

/// <summary>
/// Somebody who presses whatever there is, most of all what he has pressed least, and waits for nothing. There must be no error, and
/// always a way on. ROUGH_SEED in the environment makes him another one.
/// </summary>
class RoughPlay : Walk
{
    const float LongestStandstill = 90;

    protected override Who Player => Who.Veteran;

    protected override int Seed => ChosenSeed;

    public static int ChosenSeed => int.TryParse(Environment.GetEnvironmentVariable("ROUGH_SEED"), out var seed) ? seed : 1;

    protected virtual int Deeds => 500;

    /// <summary>For a player who keeps to one part of the game.</summary>
    protected virtual void Steer() { }

    protected override void Play()
    {
        FrameSeconds = 1 / 30f;
        for (var deed = 0; deed < Deeds; deed++)
        {
            Steer();
            var things = Array.Empty<(SceneNode, Vector2)>();
            Until(() => (things = Tempting()).Length > 0 && !UIButtonEvent.AlwaysBlocksInput, LongestStandstill, TapAndWait, "any button");
            ActOnWhim(things);
            Wait(Whim.Next(4) == 0 ? 0 : (float)Whim.NextDouble() * 1.5f);
        }
        TellWhims();
    }

    void TapAndWait()
    {
        TapAt(0, 0);
        Wait(0.4f);
    }
}

sealed class RoughPlayForLong : RoughPlay
{
    public override bool IsLong => true;

    protected override int Deeds => 2500;
}
