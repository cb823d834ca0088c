/*
 * Fills a scroll window with episode rows. Create clears the old rows, has the cache load the
 * bust-ups of the characters that EpisodeCharaIds names, and only then sets up the rows, which the
 * scroll fills one by one by their index. Tab has to be set before Create, because the rows read
 * it while they are filled.
 */
namespace Velda;

/// <summary>A window of episodes. The bust-ups of all rows are loaded once, before the rows show.</summary>
public class EpisodeList : SceneComponent
{
    public class EpisodeScrollUI : MultilineScrollUI<EpisodeListItem>;

    [SceneField] EpisodeScrollUI mScrollUI = new();
    [SceneField] Label mTitleLabel = null!;
    [SceneField] Label mNotExistText = null!;
    [SceneField] CharacterBustupImageCache mCharaImageCache = null!;

    EpisodeDetailDataWithMst[] m_episodes = [];

    public bool HasEpisodes => m_episodes.Length > 0;

    public string Title { set => mTitleLabel.SetText(value); }

    /// <summary>Decides how locked rows look; those of the profile tab are numbered.</summary>
    public UIEpisodeTab.TAB_TYPE Tab { get; set; } = UIEpisodeTab.TAB_TYPE.PROFILE;

    public void Create(EpisodeDetailDataWithMst[] episodes, Action<EpisodeListItem> onSelect, Action? onComp) =>
        mScrollUI.Clear(() => mCharaImageCache.Create(episodes.SelectMany(EpisodeCharaIds), () =>
        {
            // Taken over only after the images have loaded, so on a first fill HasEpisodes stays
            // false until then.
            m_episodes = episodes;
            mNotExistText.SetActive(episodes.Length == 0);
            // Has to be set before mScrollUI.Create, which makes the rows that it fills.
            mScrollUI.mInitializedItem = data =>
            {
                var (row, episode) = (data.mValue, episodes[data.mIndex]);
                row.OnSelect = onSelect;
                row.UpdateUI(episode, Tab, data.mIndex + 1);
                row.SetCharaTexture(mCharaImageCache.GetAll(EpisodeCharaIds(episode)));
            };
            mScrollUI.SetLimitSafe(episodes.Length);
            mScrollUI.Create(onComp);
        }));

    /// <summary>
    /// Searches the array of the last Create whose images have loaded, so the episode has to come
    /// from that one; any other gives the index -1.
    /// </summary>
    public void ScrollTo(EpisodeDetailDataWithMst episode) => mScrollUI.ScrollTo(Array.IndexOf(m_episodes, episode));

    /// <summary>A card's story shows all who are on the card.</summary>
    static IEnumerable<uint> EpisodeCharaIds(EpisodeDetailDataWithMst episode) => episode.EpisodeType switch
    {
        EPISODE_TYPE.SPECIAL =>
            (CardMstTable.FindRow(episode.Mst.OpenCondition.FirstOrDefault())?.CharaId ?? []).Union([episode.CategoryId]),
        EPISODE_TYPE.PRIVATE or EPISODE_TYPE.PROFILE => [episode.CategoryId],
        EPISODE_TYPE.SUB when episode.CharaSpriteName != "" => [episode.CategoryId],
        _ => [],
    };
}
