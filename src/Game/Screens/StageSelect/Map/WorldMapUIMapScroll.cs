namespace Velda;

/// <summary>Scrolls the world. A drag may go into its border and springs back; nothing goes beyond its edge.</summary>
public class WorldMapUIMapScroll : ScrollView
{
    [SceneField] WorldMapUISetting m_Setting = null!;

    [SceneField] public WorldMapUIMapScrollAdapter Adapter { get; private set; } = null!;

    public override Rect Bounds => Rect.FromCorners(-Adapter.ViewBoundsMax, Adapter.ViewBoundsMax);

    /// <summary>Where the origin of the world lies on the screen.</summary>
    public Vector2 Position
    {
        get => Transform.LocalPosition.AsVector2();
        set => MoveRelative(new Vector3(value - Position, 0f));
    }

    /// <summary>Makes the view as large as the screen, and keeps the world from ever being smaller.</summary>
    public void Fit()
    {
        var size = Node.GetComponentInParent<ScreenRoot>()!.ActiveSize;
        Panel.BaseClip = Rect.FromCorners(-size / 2f, size / 2f);
        var covering = size / (Adapter.WorldSize - 2f * Adapter.WorldBorder);
        m_Setting.LimitScaleMin(MathF.Max(covering.X, covering.Y));
        Adapter.Scale = Math.Clamp(Adapter.Scale, m_Setting.MapScaleMin, m_Setting.MapScaleMax);
        Adapt();
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        Screen.Resized += Fit;
        Fit();
    }

    protected override void OnDisabled()
    {
        Screen.Resized -= Fit;
        base.OnDisabled();
    }

    protected override void OnLateUpdate()
    {
        base.OnLateUpdate();
        Adapt();
    }

    /// <summary>A fling that meets an edge stops dead along that axis.</summary>
    void Adapt()
    {
        var reach = Vector2.Max((Adapter.ViewSize - Panel.ViewSize) / 2f, Vector2.Zero);
        var (position, allowed) = (Position, Vector2.Clamp(Position, -reach, reach));
        if (position == allowed) return;
        CurrentMomentum *= new Vector3(position.X == allowed.X ? 1f : 0f, position.Y == allowed.Y ? 1f : 0f, 0f);
        Position = allowed;
    }
}

/// <summary>Stands between the scroll view and the world, and carries the zoom as its scale.</summary>
public class WorldMapUIMapScrollAdapter : SceneComponent
{
    public Vector2 WorldSize { get; set; } = new(4096f);
    public Vector2 WorldBorder { get; set; } = new(64f);

    public float Scale { get => Transform.LocalScale.X; set => Transform.LocalScale = new Vector3(value); }

    public Vector2 ViewSize => WorldSize * Scale;

    /// <summary>The upper right corner of the world within its border, as large as it shows.</summary>
    public Vector2 ViewBoundsMax => (WorldSize / 2f - WorldBorder) * Scale;
}

/// <summary>How near and how far the map can be seen, and the tutorial's flight over it.</summary>
public class WorldMapUISetting : SceneComponent
{
    [SceneField] float m_MapScaleDefault = 0.5f;
    [SceneField] float m_MapScaleMin = 0.333333f;
    [SceneField] float m_MapScaleMax = 0.75f;

    float m_Limit;

    public float MapScaleDefault => MathF.Max(m_MapScaleDefault, MapScaleMin);
    public float MapScaleMin => MathF.Max(m_MapScaleMin, m_Limit);
    public float MapScaleMax => MathF.Max(m_MapScaleMax, MapScaleMin);

    [SceneField] public float StageNameplateDisplayScaleThreshold { get; private set; } = 0.666666f;

    /// <summary>The control points of a Bézier curve.</summary>
    [SceneField] public Vector3[] TutorialOverviewPivotList { get; private set; } = [];

    [SceneField] public float TutorialOverviewBeginWait { get; private set; } = 1f;
    [SceneField] public float TutorialOverviewDuration { get; private set; } = 5f;
    [SceneField] public float TutorialOverviewEndWait { get; private set; } = 1f;

    /// <summary>No scale lies below this one, until the screen has another shape.</summary>
    public void LimitScaleMin(float minScaleLimit) => m_Limit = minScaleLimit;
}
