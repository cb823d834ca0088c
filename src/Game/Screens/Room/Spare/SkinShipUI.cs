namespace Velda;

/// <summary>Marks a node as belonging to the touch game.</summary>
public class SkinShipUI : SceneComponent;
