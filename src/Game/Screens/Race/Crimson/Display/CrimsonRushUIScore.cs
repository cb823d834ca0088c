namespace CrimsonRush;

/// <summary>A number in the rush's digits, which can give a punch.</summary>
public class CrimsonRushUIScore : CachableSceneComponent
{
    const float Punch = 0.25f;

    [SceneField] UISpriteNumber mNumbers = null!;
    [SceneField] int mMaxVal = 99999;
    [SceneField] TweenBehaviour? mTween;

    /// <summary>As it was set, even where it does not fit.</summary>
    public int Value { get; private set; }

    public void setNumber(int value) => mNumbers.SetNumber((uint)Math.Clamp(Value = value, 0, mMaxVal), isGrayout: false);

    public void PlayAnimation()
    {
        if (mTween == null) return;
        mTween.mOnUpdate ??= rate => Transform.LocalScale = new(1f + Punch * rate, 1f + Punch * rate, 1f);
        mTween.Play();
    }
}
