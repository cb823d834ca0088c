namespace Workshop;

/// <summary>What a step shows. Its node is inactive while it is hidden, and has the <see cref="MenuTweenManager"/> of its parts.</summary>
public abstract class WorkshopMenu : SceneComponent
{
    protected MenuTweenManager Motion => GetComponent<MenuTweenManager>()!;

    public virtual void Hide(bool isForward, Action onComplete) => Motion.Hide(isForward, () =>
    {
        Node.SetActive(false);
        onComplete();
    });

    /// <param name="fill">Runs while the menu is there, but can't be seen yet.</param>
    protected void Appear(bool isForward, Action<Action> fill, Action onComplete)
    {
        Node.SetActive(true);
        Motion.WaitToShow();
        fill(() => Motion.Show(isForward, onComplete));
    }

    protected void Appear(bool isForward, Action fill, Action onComplete) => Appear(isForward, ended =>
    {
        fill();
        ended();
    }, onComplete);
}
