namespace Velda;

/// <summary>The arrow that bobs beside what the player is to tap: below it in the upper half of the screen, else above it.</summary>
public class NaviArrowUI : CachableSceneComponent
{
    const string PointingUp = "navigation_arrow_1", PointingDown = "navigation_arrow_2";

    [SceneField] SpriteWidget m_UISprite = null!;
    [SceneField] TweenBehaviour m_Tweener = null!;

    /// <summary>How far it bobs, up and down.</summary>
    [SceneField] Vector2 m_Movement;
    [SceneField] Ease mInEaseType = Ease.InQuad;
    [SceneField] Ease mOutEaseType = Ease.OutQuad;

    public void Init()
    {
        Node.SetActive(false);
        m_Tweener.mOnUpdate = value => m_UISprite.SetLocalPositionY(m_Movement.Y * value);
    }

    /// <param name="pos">The middle of the target, in the overlay's space.</param>
    /// <param name="isAdjustPos">Whether the arrow stands beside the target, or right on the place.</param>
    public void Play(Vector2 pos, Vector2 drawSize, bool isAdjustPos)
    {
        var isUpperHalf = pos.Y >= 0f;
        Node.SetActive(true);
        m_UISprite.SetSpriteName(isUpperHalf ? PointingUp : PointingDown);
        var distance = isAdjustPos ? (drawSize.Y + m_UISprite.Height) * 0.5f : 0f;
        Transform.LocalPosition = new Vector3(pos.X, isUpperHalf ? pos.Y - distance : pos.Y + distance, Transform.LocalPosition.Z);
        m_Tweener.Play(isUpperHalf ? mInEaseType : mOutEaseType);
    }

    public void Stop()
    {
        Node.SetActive(false);
        m_Tweener.Stop();
    }
}
