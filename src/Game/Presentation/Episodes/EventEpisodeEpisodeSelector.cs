/*
 * Lists an event's episodes and loads the pictures they need before any row is made. Setup works
 * out the player's team, takes the ordered list, sorts the picture ids into characters and others,
 * and runs its steps one after another. Fill then draws only on the two image caches, and it is
 * also used alone to refresh rows after an unlock.
 */
namespace Velda;

/// <summary>The list of an event's episodes, each with those who appear in it.</summary>
public class EventEpisodeEpisodeSelector : SceneComponent
{
    public class ScrollUI : MultilineScrollUI<EventEpisodeEpisodeItem>;

    [SceneField] ScrollUI mScrollUI = new();
    [SceneField] Label mNotExistText = null!;
    [SceneField] CharacterBustupImageCache mCharaImageCache = null!;

    /// <summary>
    /// Keyed by picture id. An id whose load gave null is kept too, and so is not asked for again
    /// by a later Setup.
    /// </summary>
    readonly Dictionary<uint, Texture?> mEnemyImageCache = [];
    EpisodeDetailDataWithMst[] mEpisodeDatas = [];
    uint mEventId, mTeamId;

    /// <summary>Told the episode, and whether it can be unlocked.</summary>
    public Action<uint, bool>? OnSelectEpisode { get; set; }

    public void Setup(uint eventId, Action? onComp)
    {
        (mEventId, mTeamId) = (eventId, EventEpisodeOrder.TeamOf(eventId));
        mEpisodeDatas = EventEpisodeOrder.List(mEventId, mTeamId);
        mNotExistText.SetActive(mEpisodeDatas.Length == 0);
        // Looks the list up through the field when a row is filled, so the index must belong to
        // the current mEpisodeDatas.
        mScrollUI.mInitializedItem = data => Fill(data.mValue, mEpisodeDatas[data.mIndex]);
        // A lookup gives an empty sequence for a missing key, so an event with only one sort of
        // picture needs no special case.
        var pictures = mEpisodeDatas.SelectMany(PictureIds).Distinct().ToLookup(IsCharacter);
        new SingleTask
        {
            // The rows come last because Fill reads the caches and doesn't wait for a load. The
            // ids to load are copied with ToList, as each finished load adds to the dictionary
            // they are checked against.
            mScrollUI.Clear,
            ended => mCharaImageCache.Create(pictures[true], ended),
            ended => MultiTask.Play(pictures[false].Except(mEnemyImageCache.Keys).ToList().SelectTask(LoadEnemyImage), ended),
            ended => mScrollUI.ClearAndCreate(mEpisodeDatas.Length, ended),
        }.Play(onComp);
    }

    /// <summary>After an unlock: the next episode of that team joins the list, and the bookmarks may no longer do for others.</summary>
    public void ShowNextEpisode(uint openedEpisodeId)
    {
        // An equal length means that nothing joined, for instance after the last episode of a
        // team; the rows are then only refilled, since the keys spent may have changed what else
        // can be unlocked.
        if (EventEpisodeOrder.List(mEventId, mTeamId).Length == mEpisodeDatas.Length)
            foreach (var row in mScrollUI.List) Fill(row, mEpisodeDatas[row.Index]);
        else Setup(mEventId, () => mScrollUI.ScrollTo(Array.FindIndex(mEpisodeDatas, episode => episode.EpisodeId == openedEpisodeId)));
    }

    static bool IsCharacter(uint id) => CharaMstTable.FindRow(id) != null;

    /// <summary>
    /// Names that aren't numbers, and zero, are dropped, which leaves 0 free to mean "no picture"
    /// in Fill.
    /// </summary>
    static uint[] PictureIds(EpisodeDetailDataWithMst episode) =>
        [.. episode.Mst.EventEpisodeTextureName.Select(static name => uint.TryParse(name, out var id) ? id : 0)
            .Where(static id => id != 0)];

    Action<Action> LoadEnemyImage(uint id) => ended => TextureLoader.LoadEventEpisodeImage($"{id}", texture =>
    {
        mEnemyImageCache[id] = texture;
        ended();
    }).AddTo(this);

    /// <summary>
    /// Only a player with a team can buy, and only episodes outside that team; the player must also
    /// hold enough of the key item.
    /// </summary>
    bool CanUnLock(EpisodeDetailDataWithMst episode) =>
        episode.IsLock && mTeamId != 0 && episode.SubTypeId != mTeamId && EpisodeKey.Of(episode.EpisodeId) is { IsHeld: true };

    void Fill(EventEpisodeEpisodeItem row, EpisodeDetailDataWithMst episode)
    {
        row.OnSelect = OnSelectEpisode;
        row.SetUI(episode, CanUnLock(episode), canSelect: true);
        var ids = PictureIds(episode);
        // The first id decides for the whole row. Without ids the lookup is for 0, which is never
        // a key, and the null it gives hides the picture.
        if (ids is [var first, ..] && IsCharacter(first)) row.SetCharaTexture(mCharaImageCache.GetAll(ids.Order()));
        else row.SetEnemyTexture(mEnemyImageCache.GetValueOrDefault(ids.FirstOrDefault()));
    }
}
