namespace Velda;

/// <summary>One of the screens on the way to a departure. It is filled unseen, and no button reacts while it comes or goes.</summary>
public abstract class ExpeditionScreen : SceneComponent
{
    [SceneField] PageTitleKey m_PageTitle;

    protected ExpeditionUIData Data { get; private set; } = null!;

    MenuTweenManager Motions => GetComponent<MenuTweenManager>()!;

    public void SetUI(ExpeditionUIData data, Action onCompleted)
    {
        Data = data;
        Node.SetActive(true);
        Motions.WaitToShow();
        Fill(onCompleted);
    }

    public void Show()
    {
        HeaderFooterManager.Instance.SetPageTitle(m_PageTitle);
        Motions.ShowUndisturbed(null);
    }

    public void Hide(Action onComplete) => Motions.HideUndisturbed(() =>
    {
        NotifyChangeUI();
        Node.SetActive(false);
        onComplete();
    });

    protected abstract void Fill(Action onCompleted);

    /// <summary>The screen has been left, and may let go of its pictures.</summary>
    protected virtual void NotifyChangeUI() { }
}
