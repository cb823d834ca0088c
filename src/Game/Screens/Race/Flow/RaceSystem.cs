namespace Velda.Race;

/// <summary>Base of what a race has exactly one of. A second one destroys itself.</summary>
public abstract class RaceSystem<T> : CachableSceneComponent where T : RaceSystem<T>
{
    /// <summary>Null where the scene has none: the judgment, for one, has no director.</summary>
    public static T Instance { get; private set; } = null!;

    public static bool Exists => Instance is not null;

    protected virtual void OnCreated() { }
    protected virtual void OnReleased() { }

    protected sealed override void OnWake()
    {
        if (Instance != null)
        {
            Destroy(this);
            return;
        }
        Instance = (T)this;
        OnCreated();
    }

    protected sealed override void OnDestroyed()
    {
        if (!ReferenceEquals(Instance, this)) return;
        OnReleased();
        Instance = null!;
    }
}

/// <summary>The node layers of a race, which decide what each camera draws.</summary>
public static class RaceLayers
{
    public const int Interface = 5;
    public const int Fighters = 8;
    public const int Bullets = 11;

    /// <summary>Drawn only by the <see cref="VeldaRenderTextureCamera"/>.</summary>
    public const int Tinted = 12;
    public const int Scenery = 14;
}
