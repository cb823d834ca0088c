namespace Velda.Engine;

/// <summary>Base of settings objects that people write as files and components refer to by path.</summary>
public abstract class DataAsset : SceneObject
{
    public override string Name { get; set; } = "";

    /// <summary>Runs once all fields are set.</summary>
    protected internal virtual void OnLoaded() { }

    internal override void DestroySelf() => IsDestroyed = true;
}
