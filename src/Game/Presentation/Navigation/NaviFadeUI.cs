namespace Velda;

/// <summary>The dimming behind the overlay. Its tween runs from clear to dim.</summary>
public class NaviFadeUI : CachableSceneComponent
{
    [SceneField] AlphaTween m_TweenAlpha = null!;

    public void Init() => Node.SetActive(false);

    public void FadeIn(float duration, Action? onComplete) => Fade(isIn: true, duration, onComplete);

    public void FadeOut(float duration, Action? onComplete) => Fade(isIn: false, duration, onComplete);

    /// <summary>Calls back at once when there is nothing to be seen of it. Only the latest fade calls back.</summary>
    void Fade(bool isIn, float duration, Action? onComplete)
    {
        m_TweenAlpha.Finished.Clear();
        if (duration > 0f && Node.ActiveInHierarchy)
        {
            if (onComplete is not null) m_TweenAlpha.Finished.Add(onComplete);
            m_TweenAlpha.Duration = duration;
            m_TweenAlpha.Play(isIn);
            return;
        }
        m_TweenAlpha.Play(isIn);
        m_TweenAlpha.Factor = isIn ? 1f : 0f;
        m_TweenAlpha.Sample();
        onComplete.Call();
    }
}
