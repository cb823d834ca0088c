namespace Velda;

/// <summary>The cards for one place of the support deck. Their marks show the deck as OK would make it.</summary>
public class SpiritSupportList : SpiritPanel
{
    [SceneField] UIButtonEvent mOkButton = null!;

    CardDataWithMst?[] m_deck = [];
    CardDataWithMst?[] m_outcome = [];
    int mSelectedIndex;

    public Action<CardDataWithMst?[]>? OnDecide { get; set; }

    CardDataWithMst? Origin => m_deck[mSelectedIndex];
    CardDataWithMst? Target => m_outcome[mSelectedIndex];

    public void Open(CardDataWithMst?[] deck, int slot, TARGET_STATUS_TYPE status, Action onComp)
    {
        (m_deck, m_outcome, mSelectedIndex, Grid.StatusType) = (deck, deck, slot, status);
        Grid.Show(MngCardData.ReleasedCharaCardList.Where(static card => !card.IsConmbinMtl), onComp);
    }

    protected override void OnWake()
    {
        Grid.Arrange = SortListWithGroup;
        Grid.Mark = Mark;
        Grid.OnTap = OnReleased;
        mOkButton.OnClick(() => OnDecide?.Invoke(m_outcome));
    }

    /// <summary>The card of this place comes first, then the rest of the deck.</summary>
    void SortListWithGroup(List<CardDataWithMst> cards)
    {
        var grouped = cards.OrderByDescending(card => card == Origin).ThenByDescending(card => m_deck.Contains(card)).ToList();
        cards.Clear();
        cards.AddRange(grouped);
    }

    void Mark(SpiritScrollItemUI cell)
    {
        if (cell.Data is not { } card) return;
        var place = Array.IndexOf(m_outcome, card);
        cell.SetSelectable(!card.IsEquipped() && (card.CharaReleaseFlag != IS_RELEASE_FLAG.LEAVE || card == Origin));
        cell.Card.SetSupportedVisible(place >= 0);
        cell.Card.SetSelectedVisible(card == Target);
        cell.Node.GetComponentInChildren<SpiritSupportListItem>(includeInactive: true)!
            .Show(place, canRemove: card == Target && card == Origin);
    }

    /// <summary>A second tap takes a choice back; on the place's own card it empties the place.</summary>
    void OnReleased(SpiritScrollItemUI cell)
    {
        var card = cell.Data;
        CardGrid.MarkRead(cell);
        m_outcome = SupportDeck.With(m_deck, mSelectedIndex, card != Target ? card : card == Origin ? null : Origin);
        Grid.Refresh();
    }
}

/// <summary>What a cell has besides in the list of the support deck.</summary>
public class SpiritSupportListItem : SceneComponent
{
    /// <summary>All places from the fourth on count alike.</summary>
    static readonly string[] s_ranks = [.. Enumerable.Range(1, 4).Select(static rank => $"formation_icon_support_rank_{rank}")];

    [SceneField] SceneNode m_Remove = null!;
    [SceneField] SpriteWidget m_SupportValue = null!;

    /// <param name="place">Negative for a card outside the deck.</param>
    public void Show(int place, bool canRemove)
    {
        m_Remove.SetActive(canRemove);
        m_SupportValue.SetActive(place >= 0);
        m_SupportValue.SetSpriteName(s_ranks[Math.Clamp(place, 0, s_ranks.Length - 1)]);
    }
}
