namespace Velda;

/// <summary>Cards of a grid that the player is about to give away, numbered in the order of choice.</summary>
public sealed class CardChoice
{
    readonly List<CardDataWithMst> m_cards = [];
    readonly CardGrid m_grid;
    readonly int m_most;
    readonly Action m_onChanged;

    public CardChoice(CardGrid grid, int most, Action onChanged)
    {
        (m_grid, m_most, m_onChanged) = (grid, most, onChanged);
        grid.Mark += Mark;
        grid.OnTap = Toggle;
        // Nothing goes that the player can't see, or has just locked.
        grid.Arrange += listed => Drop(card => !listed.Contains(card));
        grid.OnDetailClosed = _ => Drop(card => !IsSelectable(card));
    }

    public IReadOnlyList<CardDataWithMst> Cards => m_cards;
    public Func<CardDataWithMst, bool> IsSelectable { get; set; } = MayGo;

    public static bool MayGo(CardDataWithMst card) =>
        !card.IsEquipped() && !card.IsSupport() && !card.IsLock && card.CharaReleaseFlag != IS_RELEASE_FLAG.LEAVE;

    /// <summary>Begins with cards that were chosen before, as far as they may still go.</summary>
    public void Reset(IEnumerable<CardDataWithMst> cards)
    {
        m_cards.Clear();
        m_cards.AddRange(cards.Where(IsSelectable));
    }

    void Mark(SpiritScrollItemUI cell)
    {
        var number = m_cards.IndexOf(cell.Data!) + 1;
        cell.SetSelectable(IsSelectable(cell.Data!));
        cell.Card.SetCheckedVisible(number > 0, number);
    }

    void Toggle(SpiritScrollItemUI cell)
    {
        CardGrid.MarkRead(cell);
        if (!m_cards.Remove(cell.Data!))
        {
            if (m_cards.Count < m_most) m_cards.Add(cell.Data!);
            else Dialog.Tell(SystemTextKey.Dialog_Limit_Title.ToText(), SystemTextKey.Dialog_Limit_Message.ToText(m_most));
        }
        m_grid.Refresh();
        m_onChanged();
    }

    void Drop(Predicate<CardDataWithMst> isGone)
    {
        m_cards.RemoveAll(isGone);
        m_onChanged();
    }
}
