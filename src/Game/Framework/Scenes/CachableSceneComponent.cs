namespace Velda;

/// <summary>Base of the game's scene components. The engine keeps the transform at hand.</summary>
public abstract class CachableSceneComponent : SceneComponent;
