/*
 * Builds a camera and a root panel for each interface test and plays the finger. Places are
 * counted from the centre of the screen with y upwards, and Pixel turns them into screen pixels.
 * Press, Move and Release each hand one input over and step one frame, so a test can look at the
 * outcome at once; Tap and Drag are made of them. An Ear on a node keeps the order of the calls it
 * gets.
 */
using System.Numerics;

namespace Velda.Engine.Tests;

/// <summary>An interface on the reference screen, where a unit is a pixel, and a finger for it.</summary>
public abstract class InterfaceTest : EngineTest
{
    protected const float Frame = 1f / 30f;

    protected readonly SceneNode Root;

    protected InterfaceTest()
    {
        // The mouse starts outside the screen, so that no widget hears a hover which the test did
        // not ask for.
        Input.MoveMouse(new Vector2(-1f, -1f));
        new SceneNode("camera").AddComponent<Camera>();
        Root = new SceneNode("root");
        Root.AddComponent<ScreenRoot>();
        Root.AddComponent<Panel>();
    }

    /// <summary>A node with a widget that can be touched.</summary>
    protected static T Add<T>(SceneNode parent, string name, float x, float y, int width = 100, int height = 100, int depth = 0)
        where T : Widget, new()
    {
        var node = new SceneNode(name, parent.Transform);
        node.Transform.LocalPosition = new Vector3(x, y, 0f);
        var widget = node.AddComponent<T>();
        widget.SetSize(width, height);
        widget.Depth = depth;
        node.AddComponent<BoxArea>();
        return widget;
    }

    /// <summary>
    /// Half of the reference size, 576 by 1024, is the centre.
    /// </summary>
    protected static Vector2 Pixel(float x, float y) => new(288 + x, 512 + y);

    protected static void Press(float x, float y, int id = Input.MouseId)
    {
        Input.BeginTouch(Pixel(x, y), id);
        Loop.Step(Frame);
    }

    protected static void Move(float x, float y, int id = Input.MouseId)
    {
        Input.MoveTouch(Pixel(x, y), id);
        Loop.Step(Frame);
    }

    protected static void Release(float x, float y, int id = Input.MouseId)
    {
        Input.EndTouch(Pixel(x, y), id);
        Loop.Step(Frame);
    }

    protected static void Tap(float x, float y)
    {
        Press(x, y);
        Release(x, y);
    }

    /// <summary>Presses, moves in even steps, one a frame, and lets go.</summary>
    protected static void Drag(Vector2 from, Vector2 to, int frames = 5)
    {
        Press(from.X, from.Y);
        for (var i = 1; i <= frames; i++)
        {
            // Counting starts at 1 because Press has already touched the first point. From 0 to
            // 100 in 5 frames the finger goes to 20, 40, 60, 80 and 100, and Release repeats the
            // last place, so it adds no movement.
            var at = Vector2.Lerp(from, to, (float)i / frames);
            Move(at.X, at.Y);
        }
        Release(to.X, to.Y);
    }
}

/// <summary>Writes down what its node hears of touches.</summary>
public sealed class Ear
    : SceneComponent, IHoverHandler, IPressHandler, IClickHandler, IDragStartHandler, IDragHandler, IDragEndHandler, IDropHandler
{
    public List<string> Heard { get; } = [];

    public void OnHover(bool isOver) => Heard.Add(isOver ? "over" : "out");
    public void OnPress(bool isPressed) => Heard.Add(isPressed ? "press" : "release");
    public void OnClick() => Heard.Add("click");
    public void OnDragStart() => Heard.Add("drag start");
    /// <summary>
    /// Rounded to whole units, so that tests can compare exact text.
    /// </summary>
    public void OnDrag(Vector2 delta) => Heard.Add($"drag {delta.X:0} {delta.Y:0}");
    public void OnDragEnd() => Heard.Add("drag end");
    public void OnDrop(SceneNode dragged) => Heard.Add($"drop {dragged.Name}");
}
