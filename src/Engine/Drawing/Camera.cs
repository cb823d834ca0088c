using System.Numerics;

namespace Velda.Engine;

/// <summary>Draws the layers of its mask, seen from its transform, onto the screen or into a texture.</summary>
public sealed class Camera : SceneComponent
{
    static readonly List<Camera> s_all = [];
    static bool s_areSorted = true;
    int m_order;

    static Camera() => Loop.On(FramePhase.Draw, DrawAll);

    /// <summary>The cameras that draw, in the order in which they do.</summary>
    public static IReadOnlyList<Camera> All
    {
        get
        {
            if (!s_areSorted) SortAll();
            return s_all;
        }
    }

    public event Action? BeforeRender;
    public event Action? AfterRender;

    /// <summary>Half the height of what is seen, in the world.</summary>
    [SceneField] public float Size { get; set; } = 1;

    /// <summary>A bit for each node layer that it draws.</summary>
    [SceneField] public uint Mask { get; set; } = uint.MaxValue;

    /// <summary>Cameras with small numbers draw first.</summary>
    [SceneField]
    public int Order
    {
        get => m_order;
        set => (m_order, s_areSorted) = (value, false);
    }

    /// <summary>The part of the screen or texture that it fills; 0, 0 is the bottom left, 1, 1 the top right.</summary>
    [SceneField] public Rect Viewport { get; set; } = new(0, 0, 1, 1);

    /// <summary>Whether it wipes its part of the picture before it draws.</summary>
    [SceneField] public bool Clears { get; set; } = true;
    [SceneField] public Color ClearColor { get; set; } = Color.Black;

    /// <summary>None means the screen.</summary>
    public RenderTexture? Target { get; set; }

    /// <summary>What it looks at: the scene, unless it takes the picture of something that stands apart.</summary>
    public DrawList Subject { get; set; } = DrawList.Scene;

    /// <summary>What it drew last.</summary>
    public DrawCommands Commands { get; } = new();

    public View View
    {
        get
        {
            var world = Transform.World;
            var target = Target;
            var size = target == null ? new Vector2(Screen.Width, Screen.Height) : new Vector2(target.Width, target.Height);
            var turn = MathF.Atan2(world.M12, world.M11);
            return new(new(world.M41, world.M42), Size, turn, Rect.FromCorners(Viewport.Min * size, Viewport.Max * size));
        }
    }

    /// <summary>The camera that shows a node layer on the screen; of several, the one that draws last.</summary>
    public static Camera? ThatShows(int layer)
    {
        for (var i = All.Count - 1; i >= 0; i--)
            if ((s_all[i].Mask & 1u << layer) != 0 && s_all[i].Target == null) return s_all[i];
        return null;
    }

    public Vector2 WorldToScreen(Vector3 world) => View.WorldToScreen(new(world.X, world.Y));
    public Vector3 ScreenToWorld(Vector2 screen) => new(View.ScreenToWorld(screen), Transform.Position.Z);
    public Vector2 WorldToViewport(Vector3 world) => View.WorldToViewport(new(world.X, world.Y));
    public Vector3 ViewportToWorld(Vector2 viewport) => new(View.ViewportToWorld(viewport), Transform.Position.Z);

    /// <summary>Draws now, whether the camera is enabled or not.</summary>
    public void Render() => Render(paints: true);

    /// <summary>Nobody will see this frame.</summary>
    internal static bool SkipsPainting { get; set; }

    void Render(bool paints)
    {
        BeforeRender?.Invoke();
        var view = View;
        Commands.Build(Subject, view, Mask);
        if (paints && Gpu.IsReady) Painter.Paint(Commands, view, Target, Clears ? ClearColor : null);
        AfterRender?.Invoke();
    }

    protected override void OnEnabled()
    {
        s_all.Add(this);
        s_areSorted = false;
    }

    protected override void OnDisabled() => s_all.Remove(this);

    static void DrawAll()
    {
        // A notice may switch cameras on and off.
        for (var i = 0; i < All.Count; i++) Guard.Call(s_all[i], static camera => camera.Render(!SkipsPainting));
    }

    static void SortAll()
    {
        var sorted = s_all.OrderBy(static camera => camera.Order).ToArray();
        s_all.Clear();
        s_all.AddRange(sorted);
        s_areSorted = true;
    }
}
