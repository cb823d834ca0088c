/*
 * Runs AnimatorHandler, AnimatorController and TweenBehaviour on a clock that moves only when a
 * test runs Loop. Each test starts something, advances to just before and just after the moment it
 * should end, and compares the strings its callbacks put into m_told. Add builds the node for the
 * two animator tests and gives its Animator the shared Graph; the tween needs no graph and gets
 * its own node.
 */
using Velda.Engine;
using Xunit;

namespace Velda.Game.Tests;

public class AnimationTests : ScreenTest
{
    /// <summary>
    /// The clip lasts 0.5 seconds, which the run times below straddle. Open and Silent both play
    /// it, but only Open carries the observable and leads on to Idle.
    /// </summary>
    const string Graph = """
        <animator>
          <clip name="Half" length="0.5"/>
          <state name="Idle"/>
          <state name="Open" clip="Half"><to state="Idle" after="1"/><AnimatorStateMachineObservable stateName="Open"/></state>
          <state name="Silent" clip="Half"/>
        </animator>
        """;

    readonly List<string> m_told = [];

    (T Component, Animator Animator) Add<T>(string fields) where T : Component
    {
        var node = Build($"""<scene><node name="it" id="it"><Animator/><{typeof(T).Name} animator="@it" {fields}/></node></scene>""");
        var animator = node.GetComponent<Animator>()!;
        animator.Graph = AnimatorXml.Read(Graph, "test", "test.animator");
        return (node.GetComponent<T>()!, animator);
    }

    [Fact]
    public void AHandlerTellsWhenAStateIsLeft()
    {
        var (handler, _) = Add<AnimatorHandler>("");
        handler.Play("Open", () => m_told.Add("replaced"));
        // Playing the state again drops the first callback, so "replaced" is not heard. Nothing is
        // told at 0.4 s, and "open" comes by 0.6 s, once the clip of 0.5 s is over.
        handler.Play("Open", () => m_told.Add("open"));
        Loop.Run(0.4f);
        Assert.Empty(m_told);
        Loop.Run(0.2f);
        // Silent has no observable to tell when it is left, so its callback comes within 0.1 s and
        // doesn't wait for the clip.
        handler.Play("Silent", () => m_told.Add("silent"));
        Loop.Run(0.1f);
        Assert.Equal(["open", "silent"], m_told);
    }

    [Theory]
    [InlineData(AnimatorController.ActionOnEnd.Hide, false, 1)]
    [InlineData(AnimatorController.ActionOnEnd.Stop, true, 0)]
    [InlineData(AnimatorController.ActionOnEnd.Continue, true, 1)]
    public void AControllerPlaysAStateToItsEnd(AnimatorController.ActionOnEnd atEnd, bool isShown, float speed)
    {
        var (controller, animator) = Add<AnimatorController>($"""animationState="Silent" actionOnEnd="{atEnd}" """);
        Assert.False(controller.Node.ActiveSelf);
        controller.Play(() => m_told.Add("end"));
        Loop.Run(0.2f);
        // The state has already played for 0.2 s of its 0.5, so a skip to 0.1 would lead backwards
        // and is refused. Skip succeeds, but its callback waits for the next run of the loop.
        Assert.False(controller.SkipTo(0.1f));
        Assert.True(controller.Skip());
        Assert.Empty(m_told);
        Loop.Run(0.1f);
        Assert.Equal(["end"], m_told);
        Assert.Equal((isShown, speed, false), (controller.Node.ActiveSelf, animator.Speed, controller.IsPlaying));
    }

    [Fact]
    public void ANewTweenReplacesTheLastAndWaitsAfterItsEnd()
    {
        var tween = new SceneNode("tween", Root.Transform).AddComponent<TweenBehaviour>();
        var value = 0f;
        (tween.mOnUpdate, tween.mOnBeforeCompleted, tween.mOnCompleted) =
            (now => value = now, () => m_told.Add("there"), () => m_told.Add("done"));
        tween.SetValues(new TweenSettings { StartValue = 10f, EndValue = 20f, TimeSec = 0.3f, WaitTimeSec = 0.3f });
        tween.Play();
        Loop.Run(0.2f);
        // Starts again from 10. Without the restart the value would have reached 20 after 0.4 s in
        // all; 0.2 s into the new run of 0.3 it is still on its way.
        tween.Play();
        Loop.Run(0.2f);
        Assert.InRange(value, 12f, 19f);
        Assert.Empty(m_told);
        Loop.Run(0.2f);
        // Now 0.4 s after the restart: the end value is reached at 0.3, but mOnCompleted waits
        // another 0.3 s and comes only by 0.7.
        Assert.Equal((20f, "there"), (value, string.Join(' ', m_told)));
        Loop.Run(0.3f);
        Assert.Equal(["there", "done"], m_told);
    }
}
