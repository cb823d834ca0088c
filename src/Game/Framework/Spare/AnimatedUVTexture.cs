namespace Velda;

/// <summary>Lets animations scroll and zoom the picture of its node.</summary>
public class AnimatedUVTexture : SceneComponent
{
    [SceneField] public Rect uvRect = new(0f, 0f, 1f, 1f);
    PictureWidget? mTexture;

    protected override void OnEnabled()
    {
        mTexture = GetComponent<PictureWidget>();
        mTexture.SetUVRect(uvRect);
    }

    protected override void OnLateUpdate() => mTexture.SetUVRect(uvRect);
}
