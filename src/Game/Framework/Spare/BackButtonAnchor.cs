namespace Velda;

/// <summary>Puts a back button at the left edge of the layout on screens of another shape.</summary>
public class BackButtonAnchor : SceneComponent
{
    const float UsualAspect = 0.5625f;

    [SceneField] public float Threshold = 0.01f;

    public void SetPosition()
    {
        if (MathF.Abs(ScreenSize.WIDTH / ScreenSize.HEIGHT - UsualAspect) <= Threshold || GetComponent<SpriteWidget>() is not { } sprite)
            return;
        this.SetLocalPositionX(sprite.Pivot.Share().X * sprite.Width - ScreenSize.DEFAULT_WIDTH_HALF);
    }
}
