/*
 * Shows the category buttons and the character list, and turns a click on either into
 * OnSelectView. OnWake wires the clicks once, while Init runs on each entry and works out the
 * marks again, since episodes may have been read in between.
 */
namespace Velda;

/// <summary>The library's first view: the categories, and the player's characters.</summary>
public class ViewEpisodeTop : EpisodeView
{
    [SceneField] MenuTweenManager m_Pane = null!;
    [SceneField] EpisodeMoveButton[] mMoveEpisodeButton = [];
    [SceneField] SlayerSelectList mSlayerList = null!;

    /// <summary>Told the category; a character comes with the private one.</summary>
    public Action<EPISODE_TYPE, SlayerSelectData?>? OnSelectView { get; set; }

    public override void Init() => Show(m_Pane, ended =>
    {
        foreach (var button in mMoveEpisodeButton) button.UpdateNewIcon(EpisodeDatas(button.EpisodeType));
        // The list calls ended when its rows are ready, and only that lets the pane show.
        mSlayerList.CreateScrollUI(ended);
    });

    protected override void OnWake()
    {
        foreach (var button in mMoveEpisodeButton) button.OnSelect = type => OnSelectView?.Invoke(type, null);
        mSlayerList.OnSelect = slayer => OnSelectView?.Invoke(EPISODE_TYPE.PRIVATE, slayer);
    }

    /// <summary>
    /// Events go through ListedEvents, so that the button is not marked for an event that the event
    /// view would leave out.
    /// </summary>
    static IEnumerable<EpisodeDataWithMst> EpisodeDatas(EPISODE_TYPE type) =>
        type == EPISODE_TYPE.EVENT ? ViewEventEpisode.ListedEvents : MngEpisodeData.List.Where(group => group.EpisodeType == type);
}

/// <summary>The button of a category.</summary>
public class EpisodeMoveButton : SceneComponent
{
    [SceneField] UIButtonEvent mButton = null!;
    [SceneField] SpriteWidget mNewIcon = null!;

    [SceneField("episodeType")] public EPISODE_TYPE EpisodeType { get; private set; }

    public Action<EPISODE_TYPE>? OnSelect { get; set; }

    /// <summary>
    /// One new episode in any group is enough; without groups or episodes the mark goes off.
    /// </summary>
    public void UpdateNewIcon(IEnumerable<EpisodeDataWithMst> groups) =>
        mNewIcon.SetActive(groups.SelectMany(static group => group.DetailData).Any(static episode => episode.IsNew));

    protected override void OnWake() => mButton.OnClick(() => OnSelect?.Invoke(EpisodeType));
}
