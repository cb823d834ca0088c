/*
 * Drives buttons with simulated fingers and checks which of their callbacks run, and when. A test
 * adds buttons at given places, presses, moves or releases there, runs Loop to let the pop or the
 * hold pass, and compares m_heard with the expected order. Since a click acts only some time after
 * its tap, the run that follows a tap is part of the test and can't be left out.
 */
using System.Numerics;
using Velda.Engine;
using Xunit;

namespace Velda.Game.Tests;

public class ButtonTests : ScreenTest
{
    readonly List<string> m_heard = [];

    [Fact]
    public void AClickActsAfterThePopAndNothingElseReactsMeanwhile()
    {
        var first = AddButton(0, 200, () => m_heard.Add("first"));
        AddButton(0, 0, () => m_heard.Add("second"));
        first.OnClickOnce(() => m_heard.Add("once"));
        // A resting scale other than one shows that the pop grows from the button's own scale and
        // returns to it, not to one.
        first.Transform.LocalScale = new Vector3(0.9f);

        Tap(0, 200);
        Assert.Empty(m_heard);
        Assert.True(first.Transform.LocalScale.X > 0.9f);
        // Falls into the pop of the first button, so "second" is missing from the list below
        // although the tap hits its button.
        Tap(0, 0);
        Loop.Run(0.3f);
        Assert.Equal(["first", "once"], m_heard);
        Assert.Equal(new Vector3(0.9f), first.Transform.LocalScale);

        // In this second round each tap has its own time to finish, so both count. "once" doesn't
        // come again, because OnClickOnce holds for a single click.
        Tap(0, 0);
        Loop.Run(0.3f);
        Tap(0, 200);
        Loop.Run(0.3f);
        Assert.Equal(["first", "once", "second", "first"], m_heard);
    }

    [Fact]
    public void AnErrorInAClickIsReported()
    {
        ExpectError("broken");
        // Writes down the kind and text of the entry, so the test sees that the exception from the
        // delayed click ends in the log and doesn't break out of Loop.Run.
        void Listen(LogEntry entry) => m_heard.Add($"{entry.Kind} {entry.Text}");
        AddButton(0, 0, static () => throw new InvalidOperationException("broken"));
        Log.Written += Listen;
        Tap(0, 0);
        Loop.Run(0.3f);
        Log.Written -= Listen;
        Assert.Equal(["Exception InvalidOperationException: broken"], m_heard);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void AButtonThatGoesWhileItsClickWaitsLeavesTheOthersFree(bool isDestroyed)
    {
        var gone = AddButton(0, 200, () => m_heard.Add("gone"));
        AddButton(0, 0, () => m_heard.Add("other"));
        Tap(0, 200);
        // Both ways of going happen before the click has acted. A destroyed button loses its
        // click, a hidden one still delivers it, and in both cases the other button must react
        // again afterwards.
        if (isDestroyed) SceneObject.Destroy(gone.Node);
        else gone.Node.SetActive(false);
        Loop.Run(0.3f);
        Tap(0, 0);
        Loop.Run(0.3f);
        // A screen that merely hides its button still means the click.
        Assert.Equal(isDestroyed ? ["other"] : ["gone", "other"], m_heard);
    }

    [Fact]
    public void LongPressesAndDragsAreNoClicks()
    {
        var button = AddButton(0, 0, () => m_heard.Add("click"));
        button.OnLongPress(() => m_heard.Add("long"));
        button.OnDragStarted += () => m_heard.Add("drag");
        button.OnDragEnded += () => m_heard.Add("drop");

        Press(0, 0);
        // Held well past the time of a long press, which is told while the finger is still down.
        Loop.Run(1.5f);
        Assert.Equal(["long"], m_heard);
        Release(300, 0);

        Loop.Run(0.2f);
        // Whatever the release far from the button has told doesn't belong to the drag that
        // follows.
        m_heard.Clear();
        Press(0, 0);
        // Moving by 30 turns the press into a drag. From then on neither the wait of 1.5 s counts
        // as a long press nor the release as a click.
        Move(30, 0);
        Loop.Run(1.5f);
        Release(30, 0);
        Loop.Run(0.3f);
        Assert.Equal(["drag", "drop"], m_heard);
    }

    [Fact]
    public void AHoldStopsWhereSomethingComesOverTheButton()
    {
        AddButton(0, 0).OnLongPress(() => m_heard.Add("long"));
        Press(0, 0);
        Loop.Run(0.3f);
        var cover = AddButton(0, 0);
        // The greater depth puts the cover in front of the held button. The finger stays down
        // throughout, so once the cover is gone the hold can complete without a new press.
        cover.GetComponent<Widget>()!.Depth = 1;
        Loop.Run(1.5f);
        Assert.Empty(m_heard);
        cover.Node.SetActive(false);
        Loop.Run(1.5f);
        Assert.Equal(["long"], m_heard);
    }

    [Fact]
    public void ScreensStopAllButtonsButThoseOfExemptLayers()
    {
        AddButton(0, 200, () => m_heard.Add("usual"));
        // Layer 28 is one of the exempt layers, so this button still reacts when AlwaysInputEnable
        // is off.
        AddButton(0, 0, () => m_heard.Add("exempt")).Node.Layer = 28;
        UIButtonEvent.AlwaysInputEnable = false;
        Tap(0, 200);
        Loop.Run(0.3f);
        Tap(0, 0);
        Loop.Run(0.3f);
        // The switch is static and would otherwise stay off for whatever runs next.
        UIButtonEvent.AlwaysInputEnable = true;
        Assert.Equal(["exempt"], m_heard);
    }

    [Fact]
    public void AFingerThatLiftsWhileNothingReactsNoLongerPresses()
    {
        var button = AddButton(0, 0, () => m_heard.Add("click"));
        button.OnLongPress(() => m_heard.Add("long"));
        Press(0, 0);
        UIButtonEvent.AlwaysInputEnable = false;
        // The finger lifts while input is off. If the button missed that, the hold would go on
        // once input is back and "long" would be heard within the 1.5 s.
        Release(0, 0);
        UIButtonEvent.AlwaysInputEnable = true;
        Loop.Run(1.5f);
        Assert.Empty(m_heard);
        Assert.False(button.mPressTrigger.CurrentValue);
        Assert.Equal(Vector3.One, button.Transform.LocalScale);
    }
}
