/*
 * Lets the player pick the cards to feed to the base, and foretells the result. CardChoice holds
 * the picks and hooks into the grid; each change comes back through OnChoiceChanged, which redraws
 * the preview. OnWake must have built that choice before SetUI fills it. In a lesson the picks are
 * limited to lent cards made on the spot, and Back, the grid and the confirm button are governed
 * by the tutorial until all of them are chosen.
 */
namespace Velda;

/// <summary>The choice of the materials, with a preview that follows each tap.</summary>
public class SpiritCombineMaterialsUI : SpiritPanel
{
    [SceneField] UIButtonEvent mConfirmButton = null!;
    [SceneField] SpiritOverViewUI mSpiritOverView = null!;

    CardChoice m_choice = null!;
    CardDataWithMst mCardData = null!;

    /// <summary>The lesson's materials, which no store knows.</summary>
    CardDataWithMst[] m_lent = [];

    /// <summary>Set while the lesson waits for its cards to be chosen.</summary>
    Action? m_onLentChosen;

    public Action<IReadOnlyList<CardDataWithMst>>? OnConfirm { get; set; }

    public void SetUI(CardDataWithMst cardData, IReadOnlyList<CardDataWithMst> chosen, bool isLesson, Action onComp)
    {
        (mCardData, m_lent) = (cardData, isLesson ? LendCards() : []);
        // Set before Reset, which filters the earlier choice by this very rule.
        m_choice.IsSelectable = isLesson ? card => m_lent.Contains(card) : CardChoice.MayGo;
        m_choice.Reset(chosen);
        Grid.Show(MngCardData.ReleasedCharaCardList.Where(card => card != cardData), onComp);
    }

    /// <summary>Nothing but the lent cards can be tapped, until all are chosen.</summary>
    public void BeginSubTutorial(BackButton back)
    {
        Grid.ScrollTo(m_lent[0]);
        SetFree(false);
        m_onLentChosen = () =>
        {
            // Cleared first, so that undoing and repeating a choice doesn't start the guide again.
            m_onLentChosen = null;
            SetFree(true);
            NavigationUI.BeginFocusWithoutFade(mConfirmButton, static () => NavigationUI.SkipEnd());
        };
        NavigationUI.BeginMessage(
            [NaviTextKey.SpiritStrengthen0005, NaviTextKey.SpiritStrengthen0006, NaviTextKey.SpiritStrengthen0007,
                NaviTextKey.SpiritStrengthen0008],
            static () => NavigationUI.SkipEnd());

        void SetFree(bool isFree)
        {
            back.Enable = isFree;
            Grid.SetInputEnable(isFree);
            mConfirmButton.SetGrayoutInChildren(!isFree, isColliderEnable: isFree);
            HeaderFooterManager.Instance.SetTouchEnableWithOutGrayOut(isFree);
        }
    }

    protected override void OnWake()
    {
        // Assigned before CardChoice adds its own handler: the lent cards must be in the list by
        // the time it drops whatever isn't listed.
        Grid.Arrange = listed => listed.AddRange(m_lent);
        m_choice = new(Grid, CProtocolSendLimit.CARD_COMBINE_MATERIALS, OnChoiceChanged);
        Grid.Mark += cell => cell.Card.SetLimitVisible(BreaksLimit(cell.Data!));
        mConfirmButton.OnClick(() => OnConfirm?.Invoke([.. m_choice.Cards]));
    }

    static CardDataWithMst[] LendCards()
    {
        var top = MngCardData.List.Max(static card => card.CardUniqueId);
        // Ids are counted on from the highest one owned, so they can't clash: with a top of 500
        // the lent cards get 501, 502 and so on.
        return [.. CardGrowth.LentCardIds.Select((id, i) =>
            new CardDataWithMst(new CardData(new CardDataWithMst(id).Data) { card_uniqid = top + (ulong)i + 1 }))];
    }

    void OnChoiceChanged()
    {
        mSpiritOverView.SetUI(mCardData, m_choice.Cards);
        // In a lesson nothing but lent cards is selectable, so comparing the counts is enough.
        if (m_choice.Cards.Count == m_lent.Length) m_onLentChosen.Call();
    }

    /// <summary>Any card of the base's kind would, until enough are chosen; then only those do.</summary>
    bool BreaksLimit(CardDataWithMst card)
    {
        if (card.SameCardId != mCardData.SameCardId || !m_choice.IsSelectable(card)) return false;
        // Counts down the breaks that remain for each chosen card of the kind ahead of this one.
        // With a maximum of 4 and 2 done, left is 2: the first chosen card sees 2 and the second
        // sees 1, so both are marked; a third, unchosen one sees 0 and isn't.
        var left = (long)mCardData.MaxLimitBreak - mCardData.LimitBreakNum;
        for (var i = 0; i < m_choice.Cards.Count && m_choice.Cards[i] != card; i++)
            if (m_choice.Cards[i].SameCardId == card.SameCardId) left--;
        return left > 0;
    }
}
