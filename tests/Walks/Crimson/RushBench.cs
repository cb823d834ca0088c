/*
 * Puts a repeatable heavy load on the rush for a benchmark. ReachStart rewrites the settings and
 * resets the frame counter, IsOver moves the pointer as a side effect of being asked whether the
 * rush has ended, and ReachEnd checks that the load really came about before it waits for the rush
 * to close.
 */
using System.Numerics;
using CrimsonRush;
using Velda.Race;

namespace Velda.Walks;

/// <summary>A rush at its fullest: the largest wave every time, all its bombs, the boss, and a pointer that hardly rests.</summary>
sealed class RushBench() : RacingBench("rush", course: 1010301, races: 4)
{
    const int StrokeFrames = 24, RestFrames = 16;

    int m_frame;

    static CrimsonRushRoot Rush => CrimsonRushRoot.Instance;

    protected override void Ready(Player player)
    {
        player.RacesSinceRush = 4;
        RaceWalk.Grow(player, 40);
    }

    protected override void ReachStart()
    {
        Until(() => CrimsonRushRoot.Exists, 120);
        CrimsonRushSettings.LoadAssetBundle(settings => Fill(settings!));
        Until("CrimsonRush/Screen/Display");
        m_frame = 0;
    }

    protected override void ReachEnd()
    {
        Assert.True(Rush.Score is { MaxCombo: >= CrimsonManager.ACTIVE_CRIMSON_LIMIT, AppearBossRemainTime: > 0 });
        // The result can come in the middle of a stroke, so the touch is ended here in any case.
        Input.EndTouch(Vector2.Zero);
        Until(() => !ProductionManager.Instance.IsCrimsonRush);
    }

    static void Fill(CrimsonRushSettings settings)
    {
        // Only the first timeline is changed, and its last period keeps its own patterns.
        var largest = settings.mAppearPattern.mAppearSettings.MaxBy(static group => group.mAppear.Length)!;
        (settings.mProbSpawnBoss, settings.mProbSpawnBomb) = (100, 100);
        foreach (var period in settings.mTimeLines[0].mPeriod.SkipLast(1)) period.mAppearPatternId = [largest.mID];
    }

    /// <summary>Loops over the field, with a rest for the gauge after each stroke.</summary>
    protected override bool IsOver()
    {
        // One cycle is 40 frames: 0 begins the touch, 1 to 23 move it, 24 ends it and 25 to 39
        // rest. Both values use the same count, which goes up afterwards.
        var (frame, turn) = (m_frame % (StrokeFrames + RestFrames), m_frame++ * 0.3f);
        var pixel = new Vector2(Screen.Width * (0.5f + 0.38f * MathF.Sin(turn)), Screen.Height * (0.46f + 0.2f * MathF.Sin(turn * 0.37f)));
        if (frame == 0) Input.BeginTouch(pixel);
        else if (frame < StrokeFrames) Input.MoveTouch(pixel);
        else if (frame == StrokeFrames) Input.EndTouch(pixel);
        return Rush.Result != null;
    }
}
