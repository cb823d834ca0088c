/*
 * Checks the task lists and timers that order the game's steps. A step is handed an action to call
 * when it is over, and the tests keep these actions to end steps at moments of their choosing.
 * SingleTask runs its steps in turn and MultiTask all together, while the serializable lists keep
 * their steps for another Play. Waits and timers are driven by stepping the loop with a changed
 * time scale.
 */
using Velda.Engine;
using Xunit;

namespace Velda.Game.Tests;

public class TaskTests : GameTest
{
    readonly List<string> m_steps = [];

    [Fact]
    public void StepsFollowOneAnotherAndMayBeAddedOnTheWay()
    {
        Action? endFirst = null;
        // The first step stays open until endFirst is called; the second takes no action and so
        // ends by itself.
        var list = new SingleTask { ended => { m_steps.Add("first"); endFirst = ended; }, () => m_steps.Add("second") };
        list.Play(() => m_steps.Add($"done {list.IsPlay}"));
        Assert.Equal(["first"], m_steps);
        // Added while the first step runs, it still gets its turn before the completion, by which
        // time the list no longer counts as playing.
        list.Add(() => m_steps.Add("late"));
        endFirst!();
        Assert.Equal(["first", "second", "late", "done False"], m_steps);
    }

    [Fact]
    public void ClearedListRunsOutWithoutItsCompletion()
    {
        Action? end = null;
        var list = new SingleTask { ended => end = ended, () => m_steps.Add("second") };
        list.Play(() => m_steps.Add("done"));
        // Drops the waiting step and the completion but not the running step, so the list exists
        // until that one ends.
        list.Clear();
        Assert.True(list.IsExist());
        end!();
        Assert.Empty(m_steps);
        Assert.False(list.IsExist());
    }

    [Fact]
    public void GroupReportsOnceWhenEveryStepHasEnded()
    {
        var ends = new List<Action>();
        var group = new MultiTask { ends.Add, ends.Add };
        group.Play(() => m_steps.Add("done"));
        // The group is still playing, so this call is ignored together with its completion.
        group.Play(() => m_steps.Add("ignored"));
        ends[0]();
        // The same step ending twice counts once, so the group still waits for the other.
        ends[0]();
        Assert.Empty(m_steps);
        ends[1]();
        Assert.Equal(["done"], m_steps);
        // With no steps to wait for, the completion comes within Play.
        new MultiTask().Play(() => m_steps.Add("empty"));
        Assert.Equal(["done", "empty"], m_steps);
    }

    [Fact]
    public void WaitsFollowScaledTimeAndNeverEndAtOnce()
    {
        RoutineUtils.CallWaitForSeconds(0f, () => m_steps.Add("soon"));
        RoutineUtils.CallWaitForSeconds(1f, () => m_steps.Add("later"));
        RoutineUtils.CallNumberOfFrames(2, () => m_steps.Add("frames over"), () => m_steps.Add("frame"));
        RoutineUtils.CallWaitForCondition(() => true, () => m_steps.Add("holds"));
        // The frame action and a condition that already holds run within the call; a wait of 0
        // seconds does not.
        Assert.Equal(["frame", "holds"], m_steps);
        Clock.Scale = 0.5f;
        // At half speed 1.5 seconds count as 0.75, short of the 1 second wait; one more second
        // makes it 1.25.
        Loop.Run(1.5f);
        Assert.Equal(["frame", "holds", "soon", "frame", "frames over"], m_steps);
        Loop.Run(1f);
        Assert.Equal("later", m_steps[^1]);
    }

    [Fact]
    public void GeneralTimerIgnoresTheTimeScaleAndTellsItsEndOneFrameLater()
    {
        var timer = new GeneralTimer(0.5f, () => m_steps.Add("end")) { IsAutoRestart = true };
        timer.Start();
        Clock.Scale = 0f;
        // Five steps fill the half second, yet the end is told only in the sixth. Twelve steps in
        // all give two ends, since the timer restarts.
        for (var i = 0; i < 5; i++) Loop.Step(0.1f);
        Assert.Empty(m_steps);
        for (var i = 0; i < 7; i++) Loop.Step(0.1f);
        Assert.Equal(["end", "end"], m_steps);
    }

    [Theory]
    [InlineData(true, "a b done a b late")]
    [InlineData(false, "a b done a")]
    public void ListsThatKeepTheirStepsPlayAgain(bool isTogether, string steps)
    {
        SerializableTaskList list = isTogether ? new SerializableMultiTask() : new SerializableSingleTask();
        Action? endFirst = null;
        list.Add(ended => { m_steps.Add("a"); endFirst = ended; });
        // Ends twice on purpose; the second call must not move the list on.
        list.Add(ended => { m_steps.Add("b"); ended(); ended(); });
        list.Play(() => m_steps.Add("done"));
        // Unlike SingleTask, these lists take no new steps while they play.
        list.Add(_ => m_steps.Add("refused"));
        endFirst!();
        list.Add(_ => m_steps.Add("late"));
        // Played in turn, the list stops at "a", which nobody ends this time; played together, all
        // three steps start.
        list.Play(null);
        Assert.Equal(steps, string.Join(' ', m_steps));
    }
}
