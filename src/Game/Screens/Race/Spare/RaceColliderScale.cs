/*
 * Sets the local X and Y scale from the screen's aspect offset, or its inverse, and keeps Z; the
 * value is assigned, not multiplied, so repeated SetScale calls don't add up.
 */
namespace Velda.Race;

/// <summary>Scales its node with a screen that is taller than 9:16.</summary>
public sealed class RaceColliderScale : SceneComponent
{
    [SceneField] bool mIsInverse;
    [SceneField] bool mIsChildScale;

    public void SetScale()
    {
        var scale = mIsInverse ? ScreenSize.INVERSE_ASPECT_WIDTH_OFFSET : ScreenSize.ASPECT_WIDTH_OFFSET;
        foreach (var node in mIsChildScale && ScreenSize.FitWidth ? Node.Walk(includeInactive: true) : [Node])
            node.Transform.LocalScale = new Vector3(scale, scale, node.Transform.LocalScale.Z);
    }

    protected override void OnStart() => SetScale();
}
