/*
 * Checks that routines and R3 streams get their frames and their time from the engine's loop, so
 * that tests move time by stepping it and not by waiting. Each test hangs its work on a Runner
 * component, whose node or component also ends that work. Loop.Step passes one frame of the given
 * length, and Loop.Run passes a span of time.
 */
using System.Collections;
using R3;
using Xunit;

namespace Velda.Engine.Tests;

public class LoopTests : EngineTest
{
    /// <summary>
    /// Empty, because it serves as an owner that routines and subscriptions can be tied to.
    /// </summary>
    class Runner : SceneComponent;

    [Fact]
    public void RoutineTakesItsFirstStepAtOnceAndWaitsInScaledTime()
    {
        var steps = new List<string>();
        var runner = new SceneNode("r").AddComponent<Runner>();
        runner.StartRoutine(Steps());
        Assert.Equal(["first"], steps);
        Loop.Step(0.1f);
        Assert.Equal(["first", "frame"], steps);
        Clock.Scale = 0f;
        // At scale 0 frames go on but the wait of one second gets no nearer.
        Loop.Run(2f);
        Assert.Equal(2, steps.Count);
        Clock.Scale = 1f;
        Loop.Run(1.1f);
        // The inner routine takes its first step in the same run in which the outer one reaches
        // it. Its wait of 100 seconds holds the outer one back, so "never" is not added.
        Assert.Equal(["first", "frame", "second", "inner"], steps);

        IEnumerator Steps()
        {
            steps.Add("first");
            yield return null;
            steps.Add("frame");
            yield return Wait.Seconds(1f);
            steps.Add("second");
            yield return Inner();
            steps.Add("never");
        }

        IEnumerator Inner()
        {
            steps.Add("inner");
            yield return Wait.Seconds(100f);
        }
    }

    [Fact]
    public void RoutineEndsWithItsNode()
    {
        var ran = 0;
        var runner = new SceneNode("r").AddComponent<Runner>();
        runner.StartRoutine(Count());
        runner.Node.SetActive(false);
        Loop.Run(1f);
        // The one count comes from StartRoutine itself; the node was hidden before a frame ran.
        Assert.Equal(1, ran);

        IEnumerator Count()
        {
            while (true)
            {
                ran++;
                yield return null;
            }
        }
    }

    [Fact]
    public void NothingComesDueWhileTheProgramIsPaused()
    {
        var ended = new List<string>();
        var runner = new SceneNode("r").AddComponent<Runner>();
        runner.StartRoutine(Wait1s());
        Observable.Timer(TimeSpan.FromSeconds(1)).Subscribe(_ => ended.Add("timer")).AddTo(runner);
        var start = Clock.RealNow;
        Loop.SetPaused(true);
        Loop.Step(60f);
        Loop.SetPaused(false);
        // The real clock does run on through the pause. The waits of the routine and the timer do
        // not, so 0.9 seconds later both are still open, and at 1.1 both have ended.
        Assert.Equal(60d, Clock.RealNow - start, 3);
        Loop.Run(0.9f);
        Assert.Empty(ended);
        Loop.Run(0.2f);
        Assert.Equal(["routine", "timer"], ended);

        IEnumerator Wait1s()
        {
            yield return Wait.Seconds(1f);
            ended.Add("routine");
        }
    }

    [Fact]
    public void StreamsTakeFramesAndTimeFromTheLoop()
    {
        int frames = 0, ticks = 0, late = 0;
        var owner = new SceneNode("o").AddComponent<Runner>();
        Observable.EveryUpdate().Subscribe(_ => frames++).AddTo(owner);
        Observable.Interval(TimeSpan.FromSeconds(0.5)).Subscribe(_ => ticks++).AddTo(owner);
        Observable.TimerFrame(3).Subscribe(_ => late = frames).AddTo(owner);
        for (var i = 0; i < 20; i++) Loop.Step(0.1f);
        // Twenty steps of 0.1 make two seconds, with a tick each half second.
        Assert.Equal((20, 4), (frames, ticks));
        // A range, since the count seen depends on which stream runs first within a frame.
        Assert.InRange(late, 2, 4);
        // Destroying the component disposes the streams added to it, so the counts stand still
        // afterwards.
        SceneObject.DestroyNow(owner);
        Loop.Run(2f);
        Assert.Equal((20, 4), (frames, ticks));
    }
}
