/*
 * Joins the banner, the episode list and the unlock dialog of one event. Setup wires the
 * callbacks, loads the banner and then fills the list; a tap comes back to OnSelectEpisode, which
 * sends it to a message, the dialog or OnPlay. After a purchase the dialog calls the list directly
 * to refresh it.
 */
namespace Velda;

/// <summary>An event's banner over its episodes. It deals with the locked ones itself, and passes on those to be read.</summary>
public class EventEpisodeShelf : SceneComponent
{
    [SceneField] PictureWidget mEventBannerTex = null!;
    [SceneField] EventEpisodeEpisodeSelector mEpisodeSelector = null!;
    [SceneField] EventEpisodeUnLockDlg mUnLockDlg = null!;

    uint mEventId;

    public Action<EpisodeDetailDataWithMst>? OnPlay { get; set; }

    public static IDisposable LoadBanner(uint eventId, Action<Texture?> onLoaded) =>
        TextureLoader.LoadTexture(TextureLoader.PATH_EVENT_RACE_LIST, EventMstTable.Require(eventId).RaceListTextureName, onLoaded);

    public void Setup(uint eventId, Action? onComp)
    {
        mEventId = eventId;
        // Set before the list is filled, because each row is handed this callback in its fill.
        mEpisodeSelector.OnSelectEpisode = OnSelectEpisode;
        mUnLockDlg.OnDecide = mEpisodeSelector.ShowNextEpisode;
        LoadBanner(eventId, banner =>
        {
            mEventBannerTex.SetTexture(banner);
            mEpisodeSelector.Setup(eventId, onComp);
        }).AddTo(this);
    }

    void OnSelectEpisode(uint episodeId, bool canUnLock)
    {
        // The team check must come first: the list also holds episodes of the player's team that
        // the server hasn't sent, and the lookup below would end silently for those.
        if (EventEpisodeUnLockDlg.CheckMyTeamEpisode(episodeId, mEventId)) return;
        if (MngEpisodeData.GetEventEpisodeData(mEventId)?.FindDetail(episodeId) is not { } episode) return;
        if (episode.IsLock) mUnLockDlg.Open(episode.Mst, canUnLock);
        else OnPlay?.Invoke(episode);
    }
}
