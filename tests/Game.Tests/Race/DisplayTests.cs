/*
 * Checks the displays of a race: health gauges with a trailing loss, a boss gauge of several bars,
 * the stopwatch and the touch area that tells taps from long presses. The single gauge is updated
 * by hand, while the others are driven by frames through Pass.
 */
using Velda.Engine;
using Velda.Race;
using Xunit;

namespace Velda.Game.Tests.Race;

public class DisplayTests : BattleTest
{
    [Fact]
    public void ALossShowsAtOnceAndItsTrailFollows()
    {
        var gauge = LoadTemplate("UI/Race/HpGauge").GetComponent<HpGaugeUI>()!;
        gauge.SetGauge(0.5f, isAnimated: true);
        // After 21 updates the trail is still on its way, and the next one brings it exactly to
        // the new amount.
        for (var step = 0; step < 21; step++) gauge.UpdateGauge();
        Assert.True(gauge is { CurrentAmount: 0.5f, ReduceAmount: > 0.5f });
        gauge.UpdateGauge();
        Assert.Equal(0.5f, gauge.ReduceAmount);
    }

    /// <summary>
    /// Three bars share 300 health, 100 each. 150 is half of the second bar, 275 three quarters of
    /// the third, and going from 50 to 275 climbs back up. Zero stays on bar 1, empty.
    /// </summary>
    [Theory]
    [InlineData(new[] { 150 }, 2, 0.5f)]
    [InlineData(new[] { 200, 50 }, 1, 0.5f)]
    [InlineData(new[] { 50, 275 }, 3, 0.75f)]
    [InlineData(new[] { 0 }, 1, 0f)]
    public void ABossLosesBarAfterBar(int[] healths, int bar, float fill)
    {
        var boss = LoadTemplate("UI/Race/BossGauge").GetComponent<MultipleHpGaugeUI>()!;
        boss.NumGauge = 3;
        foreach (var health in healths)
        {
            boss.SetGauge(health, 300, isAnimated: true);
            Pass(3f);
        }
        Pass(6f);
        Assert.Equal((bar, fill), (boss.CurrentNumGauge, boss.Node.GetComponentInChildren<HpGaugeUI>()!.CurrentAmount));
    }

    [Fact]
    public void TheStopwatchRunsOnlyWhileNothingHoldsIt()
    {
        var timer = new SceneNode().AddComponent<RaceTimerUI>();
        timer.FirstTimerPlay();
        Pass(1f);
        // Two holds overlap here, and lifting the system's leaves the other in force, so the
        // middle second doesn't count. After EndTimerPlay nothing starts the watch again, which
        // leaves two seconds in all.
        timer.SystemTimerStop();
        timer.TimerStop();
        timer.SystemTimerPlay();
        Pass(1f);
        timer.TimerPlay();
        Pass(1f);
        timer.EndTimerPlay();
        timer.SystemTimerPlay();
        Pass(1f);
        Assert.InRange(timer.GetElapsedMilliseconds, 1999u, 2001u);
        Assert.Equal("99:59:99", RaceTimerUI.ConvertTimeSpanToString(TimeSpan.FromMilliseconds(RaceTimerUI.STOP_TIME)));
    }

    [Fact]
    public void ALongPressIsNoTapAndNeedsTheRaceToRun()
    {
        var (area, taps, holds) = (new SceneNode().AddComponent<BarrageEvent>(), 0, 0);
        area.SetupLongPressMode();
        area.OnClickEvent += () => taps++;
        area.OnLongPressEvent += () => holds = 1;

        RaceTimeManager.Instance.Pause();
        // With the race paused even a full second is no long press, so its click counts as a tap.
        Press(1f);
        RaceTimeManager.Instance.Resume();
        Press(0.2f);
        Assert.Equal((2, 0), (taps, holds));
        // 0.3 seconds is long enough where 0.2 was not, and the click that follows must be
        // swallowed.
        Press(0.3f);
        Assert.Equal((2, 1), (taps, holds));

        // The click is sent after each release, however long the press was, so the area itself has
        // to drop it after a long one.
        void Press(float seconds)
        {
            area.OnPress(true);
            Pass(seconds);
            area.OnPress(false);
            area.OnClick();
        }
    }
}
