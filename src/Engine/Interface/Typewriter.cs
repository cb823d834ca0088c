namespace Velda.Engine;

/// <summary>Writes a label's text character by character.</summary>
public sealed class Typewriter : SceneComponent
{
    [SceneField] public float CharactersPerSecond { get; set; } = 30f;

    public Action? Finished { get; set; }
    public bool IsActive { get; private set; }

    /// <summary>Begins again with the label's present text.</summary>
    public void ResetToBeginning() { }

    /// <summary>Shows the whole text at once.</summary>
    public void Finish() { }
}
