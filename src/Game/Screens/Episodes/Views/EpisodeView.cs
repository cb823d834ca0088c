namespace Velda;

/// <summary>A view of the library. It has one pane or two, of which one shows; no button reacts while a pane is filled or moves.</summary>
public abstract class EpisodeView : SceneComponent
{
    MenuTweenManager? m_shown;

    [SceneField("pageTitle")] public PageTitleKey PageTitle { get; private set; }

    /// <summary>Told the episode to play, and how to take away its row's mark.</summary>
    public Action<EpisodeDetailDataWithMst, Action?>? OnSelectEpisode { get; set; }

    /// <summary>Fills the view and shows it.</summary>
    public abstract void Init();

    /// <summary>Goes one step back within the view; false when there is none.</summary>
    public virtual bool BackView() => false;

    public void Hide(Action onComplete) => m_shown!.HideUndisturbed(() =>
    {
        m_shown.Node.SetActive(false);
        onComplete();
    });

    protected bool IsShown(MenuTweenManager pane) => m_shown == pane;

    protected void Show(MenuTweenManager pane, Action<Action> fill)
    {
        UIButtonEvent.AlwaysInputEnable = false;
        m_shown = pane;
        pane.Node.SetActive(true);
        pane.WaitToShow();
        fill(() => pane.ShowUndisturbed(null));
    }

    protected void Play(EpisodeListItem row) => OnSelectEpisode?.Invoke(row.ListItemData, row.HideNewIcon);

    protected static EpisodeDetailDataWithMst[] OpenOnes(EpisodeDataWithMst group) =>
        [.. group.DetailData.Where(static episode => episode.IsOpen)];

    protected static void ExplainLock(string message) => Dialog.Tell(SystemTextKey.Episode_OpenCondition_Title.ToText(), message);
}

/// <summary>A view in which the player first picks a character, a kingdom or an event, and then one of its episodes.</summary>
public abstract class PickerEpisodeView : EpisodeView
{
    [SceneField] MenuTweenManager m_PickerPane = null!;
    [SceneField] MenuTweenManager m_EpisodePane = null!;

    public bool IsOpenEpisode => IsShown(m_EpisodePane);

    public sealed override void Init() => Show(m_PickerPane, FillPicker);

    public sealed override bool BackView()
    {
        if (!IsOpenEpisode) return false;
        Hide(Init);
        return true;
    }

    protected abstract void FillPicker(Action onComp);

    protected void ShowEpisodes(Action<Action> fill) => Hide(() => Show(m_EpisodePane, fill));
}
