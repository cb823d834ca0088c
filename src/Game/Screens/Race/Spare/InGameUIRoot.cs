namespace Velda.Race;

/// <summary>Lets widgets that stand in the world keep their size on the screen while the camera zooms.</summary>
public sealed class InGameUIRoot : SceneComponent
{
    [SceneField] Camera? mRaceCamera;

    protected override void OnLateUpdate()
    {
        if (mRaceCamera != null) Transform.LocalScale = new Vector3(mRaceCamera.Size, mRaceCamera.Size, Transform.LocalScale.Z);
    }
}
