/*
 * Checks which node a touch reaches and which calls it hears, in what order. Listen makes a
 * touchable widget with an Ear, AddPanel a further panel under the root, and the inherited finger
 * methods step the loop after each input. Most tests then compare the Ear's list; some call Input
 * directly to put several inputs into one frame.
 */
using Xunit;

namespace Velda.Engine.Tests;

public class PointerTests : InterfaceTest
{
    /// <summary>
    /// The widget is 100 by 100 around x, so it reaches 50 to each side of it.
    /// </summary>
    Ear Listen(SceneNode parent, string name, int depth, float x = 0f) =>
        Add<Widget>(parent, name, x, 0f, depth: depth).Node.AddComponent<Ear>();

    SceneNode AddPanel(int depth = 0, int order = 0)
    {
        var panel = new SceneNode("panel", Root.Transform).AddComponent<Panel>();
        (panel.Depth, panel.SortingOrder) = (depth, order);
        return panel.Node;
    }

    [Fact]
    public void AClickComesInTheFrameOfTheRelease()
    {
        var ear = Listen(Root, "a", 0);
        Press(0, 0);
        Assert.Equal(["over", "press"], ear.Heard);
        Release(5, 5);
        Assert.Equal(["over", "press", "release", "click"], ear.Heard);
    }

    [Fact]
    public void AMouseThatHurriesOnAfterItsClickHasClicked()
    {
        var ear = Listen(Root, "a", 0);
        Press(0, 0);
        // Release and move both arrive before the step, so the click has to be judged by where the
        // button was let go, not by where the mouse is by then.
        Input.EndTouch(Pixel(0, 0));
        Input.MoveMouse(Pixel(200, 0));
        Loop.Step(Frame);
        Assert.Contains("click", ear.Heard);
    }

    [Fact]
    public void ADragNeverEndsInAClick()
    {
        var ear = Listen(Root, "a", 0);
        var other = Listen(Root, "b", 0, x: 200f);
        Press(0, 0);
        // At 30 the finger is still on the widget, yet far enough to begin a drag. Coming back to
        // the start does not turn it into a click again.
        Move(30, 0);
        Move(0, 0);
        Release(0, 0);
        Assert.Equal(["over", "press", "drag start", "drag 30 0", "drag -30 0", "drag end", "release"], ear.Heard);

        Press(0, 0);
        Move(200, 0);
        Release(200, 0);
        // The node under the release hears the drop with the name of the dragged one, but no
        // press, as the touch began elsewhere.
        Assert.Equal(["over", "drop a"], other.Heard);
        Assert.DoesNotContain("click", ear.Heard);
    }

    [Fact]
    public void TheForemostAreaGetsTheTouch()
    {
        // The three lie on the same spot. Sorting order counts before panel depth, and panel depth
        // before widget depth: depth 100 loses to a panel one deeper, and depth -5 wins through
        // its panel's order.
        var low = Listen(Root, "low", depth: 100);
        var high = Listen(AddPanel(depth: 1), "high", depth: 0);
        var highest = Listen(AddPanel(order: 1), "highest", depth: -5);
        Tap(0, 0);
        Assert.Equal((0, 0), (low.Heard.Count, high.Heard.Count));
        Assert.Contains("click", highest.Heard);

        // A disabled area lets touches through, and a raised panel lifts what is in it.
        highest.GetComponent<BoxArea>()!.Enabled = false;
        Tap(0, 0);
        Assert.Contains("click", high.Heard);
        Root.GetComponent<Panel>()!.SortingOrder = 2;
        Tap(0, 0);
        Assert.Contains("click", low.Heard);
    }

    [Fact]
    public void WhatAPanelDoesNotShowCannotBeTouched()
    {
        var panel = AddPanel();
        // The clip shows x from 0 to 50 only, while the widget begins at -50, so a tap at -20 is
        // on the widget but outside what is shown.
        var clip = panel.GetComponent<Panel>()!;
        (clip.Clipping, clip.BaseClip) = (PanelClipping.Area, new Rect(0, -50, 50, 100));
        var ear = Listen(panel, "a", 0);
        Tap(-20, 0);
        Assert.Empty(ear.Heard);
        // The smallest alpha above zero is still nothing to see, so it must stop touches like
        // zero.
        clip.Alpha = float.Epsilon;
        Tap(20, 0);
        Assert.Empty(ear.Heard);
        clip.Alpha = 1f;
        Tap(20, 0);
        Assert.Contains("click", ear.Heard);
    }

    [Fact]
    public void SeveralFingersPressOnTheirOwn()
    {
        var left = Listen(Root, "left", 0);
        var right = Listen(Root, "right", 0, x: 200f);
        Press(0, 0, id: 1);
        Press(200, 0, id: 2);
        // Each id is a contact of its own until its release. Unlike the mouse, these fingers give
        // no "over" or "out".
        Assert.Equal(2, Pointer.Contacts.Count);
        Assert.True(Pointer.IsPressed(left.Node));
        Release(0, 0, id: 1);
        Assert.Equal(["press", "release", "click"], left.Heard);
        Assert.Equal(["press"], right.Heard);
        Release(200, 0, id: 2);
        Assert.Empty(Pointer.Contacts);
    }

    [Fact]
    public void EscapeGoesBackOnceHoweverLongItIsHeld()
    {
        var count = 0;
        Pointer.BackPressed += GoBack;
        Input.PressKey(Key.Escape);
        Loop.Step(Frame);
        // A second press without a release stands for a key that is held down, and must not go
        // back again.
        Input.PressKey(Key.Escape);
        Loop.Step(Frame);
        Input.ReleaseKey(Key.Escape);
        Loop.Step(Frame);
        Pointer.BackPressed -= GoBack;
        Assert.Equal(1, count);

        void GoBack() => count++;
    }

    [Fact]
    public void AHandlerMayDestroyItsNode()
    {
        var ear = Listen(Root, "a", 0);
        // The node goes during the press, so the release in Tap comes to a widget that no longer
        // exists. A failure would show up in the log, which is why the test reads Logged.
        PointerListener.Of(ear.Node).Pressed = _ => SceneObject.DestroyNow(ear.Node);
        Tap(0, 0);
        Assert.DoesNotContain(Logged, entry => entry.Kind == LogKind.Exception);
        Assert.DoesNotContain("click", ear.Heard);
    }

    [Fact]
    public void TheWheelPinchesWhereNothingScrolls()
    {
        var ear = Listen(Root, "map", 0);
        Input.MoveMouse(Pixel(0, 0));
        // The pointer needs a frame over the map before the wheel turns.
        Loop.Step(Frame);
        Input.TurnWheel(new(0, 1));
        Loop.Step(Frame);
        Loop.Step(Frame);
        // The wheel appears as two touches, and turning it further the same way draws them apart.
        // When it rests they go away, and the node has heard no press from them.
        var distance = Distance();
        Input.TurnWheel(new(0, 1));
        Loop.Step(Frame);
        Loop.Step(Frame);
        Assert.True(Distance() > distance);
        Loop.Run(0.5f, Frame);
        Assert.Empty(Input.Touches);
        Assert.Equal(["over"], ear.Heard);

        // Anything but exactly two touches counts as no distance.
        static float Distance() => Input.Touches is [var a, var b] ? (a.Position - b.Position).Length() : 0f;
    }
}
