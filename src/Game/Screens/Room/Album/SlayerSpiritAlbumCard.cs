/*
 * Shows a card face up, or its back when Set gets null, and passes taps to the callback of the
 * latest Set.
 */
namespace Velda;

/// <summary>One card of the album, or its back.</summary>
public class SlayerSpiritAlbumCard : ScrollItemBehaviour
{
    [SceneField] CardInfo mCardInfo = null!;
    [SceneField] UIButtonEvent mButton = null!;
    [SceneField] SceneNode mBackUI = null!;
    [SceneField] SceneNode mNewIcon = null!;

    CardMst? m_card;
    Action<CardMst>? mOnSelect;

    /// <param name="cardMst">None for a card that the player has never had.</param>
    public void Set(CardMst? cardMst, bool isNew, Action<CardMst> onSelect)
    {
        (m_card, mOnSelect) = (cardMst, onSelect);
        mNewIcon.SetActive(isNew);
        mBackUI.SetActive(cardMst is null);
        mCardInfo.SetActive(cardMst is not null);
        // Without a card no tap arrives, which the click handler relies on when it passes m_card
        // as not null.
        mButton.SetEnableCollider(cardMst is not null);
        if (cardMst is not null) mCardInfo.SetUI(cardMst, null);
    }

    public void ReleaseImage() => mCardInfo.ReleaseResource();

    protected override void OnWake() => mButton.OnClick(() =>
    {
        // Only hides the mark here; SlayerSpiritAlbumMain remembers the id, so a refilled cell
        // stays unmarked.
        mNewIcon.SetActive(false);
        mOnSelect.Call(m_card!);
    });
}
