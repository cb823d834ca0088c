namespace Velda;

/// <summary>A part of a menu that comes and goes with it: an element, a list or a group of such parts.</summary>
public abstract class MenuTweenBehaviour : SceneComponent
{
    /// <summary>Hides it, ready to be shown.</summary>
    public abstract void WaitToShow();

    /// <param name="forwards">Whether a slide enters from its own side.</param>
    public abstract void Show(float duration, float delayTime, bool forwards, Action? onComplete);

    public abstract void ShowImmediately();

    /// <summary>Ends a showing that is under way with its next step.</summary>
    public abstract void SkipShow();

    /// <param name="forwards">Whether a slide goes on in the direction in which it came.</param>
    public abstract void Hide(float duration, float delayTime, bool forwards, Action? onComplete);

    public abstract void SkipHide();
}
