/*
 * Lists the cards that fit one slayer and compares the worn card with the chosen one in two
 * panels. A tap changes mSelectedCard, and then the grid's marks and both panels are redrawn from
 * it. Nothing is equipped here: OK hands the choice, or null, to OnEquip. SetUI must set the
 * slayer first, since the sorting, the marks and the panels depend on it.
 */
namespace Velda;

/// <summary>The cards that one slayer can wear, below the worn one and the chosen one.</summary>
public class SpiritEquipSelectUI : SpiritPanel
{
    [SceneField] UIButtonEvent mOKButton = null!;
    [SceneField] SpiritEquipSlayerUI mSlayerBefor = null!;
    [SceneField] SpiritEquipSlayerUI mSlayerAfter = null!;

    CardDataWithMst? mSelectedCard;

    public CharaDataWithMst Slayer { get; private set; } = null!;

    /// <summary>OK was pressed, with a card chosen or without.</summary>
    public Action<CardDataWithMst?>? OnEquip { get; set; }

    /// <summary>
    /// A card suggested by the opener counts as chosen if nobody wears it; a worn one, or none,
    /// leaves the choice empty.
    /// </summary>
    public void SetUI(CharaDataWithMst slayer, CardDataWithMst? chosen, Action onComp)
    {
        (Slayer, mSelectedCard, Grid.CharaId) = (slayer, chosen?.IsEquipped() == false ? chosen : null, slayer.CharaId);
        ShowPanels();
        Grid.Show(MngCardData.ReleasedCharaCardList.Where(card => !card.IsConmbinMtl && card.CharaIds.Contains(slayer.CharaId)), () =>
        {
            // Waits for the list to be built, as there is nothing to scroll to before that.
            if (mSelectedCard != null) Grid.ScrollTo(mSelectedCard);
            onComp();
        });
    }

    /// <summary>Leads to the last free card, and then to OK.</summary>
    public void StartTutorial()
    {
        // Does nothing if every listed card is worn, or if the grid yields no cell for the card.
        if (Grid.List.LastOrDefault(static card => !card.IsEquipped()) is not { } card || Grid.ScrollTo(card) is not { } cell) return;
        // The list stays closed to input during the message and the focus on the card, and opens
        // just before OK is focused.
        Grid.SetInputEnable(false);
        new SingleTask
        {
            static ended => NavigationUI.BeginMessageWithoutFade(NaviTextKey.CharaDeck0003, ended),
            ended => NavigationUI.BeginFocusWithoutFade(cell.GetButton(), ended),
            static ended => NavigationUI.EndMessage(ended),
            () => Grid.SetInputEnable(true),
            ended => NavigationUI.BeginFocusWithoutFade(mOKButton, ended),
        }.Play(static () => NavigationUI.End());
    }

    protected override void OnWake()
    {
        mOKButton.OnClick(() => OnEquip?.Invoke(mSelectedCard));
        Grid.Arrange = MoveTopEquippedCard;
        Grid.Mark = Mark;
        Grid.OnTap = SelectSpirit;
        Grid.OnDetailClosed = _ => ShowPanels();
        foreach (var panel in (SpiritEquipSlayerUI[])[mSlayerBefor, mSlayerAfter]) panel.OnClickIcon = () => OnClickSlayerSpiritIcon(panel);
    }

    void MoveTopEquippedCard(List<CardDataWithMst> cards)
    {
        // Inserted only if Remove found it, so the worn card moves to the top without appearing
        // twice or slipping past the filter.
        if (Slayer.ToCardData() is { } worn && cards.Remove(worn)) cards.Insert(0, worn);
    }

    void Mark(SpiritScrollItemUI cell)
    {
        // Cards worn by any slayer, this one included, are shown but can't be chosen.
        cell.SetSelectable(!cell.Data!.IsEquipped());
        cell.Card.SetSelectedVisible(cell.Data == mSelectedCard);
    }

    void SelectSpirit(SpiritScrollItemUI cell)
    {
        CardGrid.MarkRead(cell);
        mSelectedCard = cell.Data;
        Grid.Refresh();
        ShowPanels();
    }

    void OnClickSlayerSpiritIcon(SpiritEquipSlayerUI panel)
    {
        if (!MngTutorialData.IsEnd) return;
        panel.OpenDetail(() =>
        {
            // The detail may have changed the card's lock, so both the list and the panels are
            // drawn again.
            Grid.Refresh();
            ShowPanels();
        });
    }

    void ShowPanels()
    {
        mSlayerBefor.SetUI(Slayer, Slayer.ToCardData());
        mSlayerAfter.SetUI(Slayer, mSelectedCard);
    }
}
