using System.Numerics;

namespace Velda.Engine;

/// <summary>A touch, or the mouse, and what it does to the interface.</summary>
public sealed class Contact(int id)
{
    public int Id { get; } = id;

    /// <summary>In pixels of the screen, 0, 0 at its bottom left.</summary>
    public Vector2 Position { get; internal set; }

    /// <summary>The way since the last frame, in units of the interface: 1024 are the height of the screen.</summary>
    public Vector2 Delta => PixelDelta * ((float)Screen.ReferenceHeight / Screen.Height);

    /// <summary>The way since the touch began, in units of the interface.</summary>
    public Vector2 TotalDelta { get; internal set; }

    public bool IsPressed { get; internal set; }
    public bool IsDragging { get; internal set; }

    /// <summary>The node under it now.</summary>
    public SceneNode? Over { get; internal set; }

    /// <summary>The node on which the touch began.</summary>
    public SceneNode? Pressed { get; internal set; }

    /// <summary>The camera that shows the node under it, or the one on which it was pressed.</summary>
    public Camera? Camera { get; internal set; }

    /// <summary>The place in the world that it points at.</summary>
    public Vector3 WorldPosition => Camera is { } camera && camera != null ? camera.ScreenToWorld(Position) : default;

    internal Vector2 PixelDelta { get; set; }

    /// <summary>The way since the last frame in the world.</summary>
    internal Vector3 WorldDelta =>
        Camera is { } camera && camera != null ? camera.ScreenToWorld(Position) - camera.ScreenToWorld(Position - PixelDelta) : default;

    /// <summary>The scroll view that moves along with this touch.</summary>
    internal ScrollView? Scrolls { get; set; }

    /// <summary>The touch was meant to stop a list that ran: it clicks nothing.</summary>
    internal bool StopsFling { get; set; }

    internal void LetGo()
    {
        IsPressed = IsDragging = StopsFling = false;
        Pressed = null;
    }

    internal void Forget()
    {
        LetGo();
        (Over, Camera, Scrolls) = (null, null, null);
    }
}
