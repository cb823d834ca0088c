/*
 * Pairs an event's stories with the row that shows them as a banner. Setup can be called again for
 * another event: it replaces the id and the callback, then starts loading the new banner, and a
 * click reports the current EventId.
 */
namespace Velda;

/// <summary>An event whose stories the player has.</summary>
public sealed record EventSelectData(EpisodeDataWithMst EventEpisodeData)
{
    public uint EventId => EventEpisodeData.CategoryId;

    public bool IsNew => Array.Exists(EventEpisodeData.DetailData, static episode => episode.IsNew);
}

/// <summary>An event in the list, by its banner.</summary>
public class EventSelectListItem : ScrollItemBehaviour
{
    [SceneField] UIButtonEvent mButton = null!;
    [SceneField] SpriteWidget mNewIcon = null!;
    [SceneField] PictureWidget mEventBannerTex = null!;

    readonly SerialDisposable m_load = new();
    Action<uint>? mOnSelect;

    public uint EventId { get; private set; }

    public void Setup(EventSelectData data, Action<uint> onSelect)
    {
        (EventId, mOnSelect) = (data.EventId, onSelect);
        mNewIcon.SetActive(data.IsNew);
        // Cleared first, so that the former event's banner does not stay while the new one loads.
        mEventBannerTex.SetTexture(null);
        // Assigning disposes the load before it, so one row keeps at most one load.
        m_load.Disposable = EventEpisodeShelf.LoadBanner(EventId, mEventBannerTex.SetTexture);
    }

    protected override void OnWake() => mButton.OnClick(() => mOnSelect?.Invoke(EventId));

    protected override void OnDestroyed() => m_load.Dispose();
}
