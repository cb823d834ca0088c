namespace Velda;

public static class WidgetTweenExtensions
{
    /// <summary>Plays the whole way, wherever it stands.</summary>
    public static void Restart(this WidgetTween tween, bool forward = true)
    {
        tween.Play(forward);
        tween.ResetToBeginning();
    }
}
