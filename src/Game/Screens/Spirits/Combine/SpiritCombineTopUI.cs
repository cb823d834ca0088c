/*
 * Offers the player's cards as a base, leaving out those that serve purely as material. ResetUI
 * gathers the cards again, while UpdateUI redraws the present ones for a return without a
 * combination. A tap passes the card on through OnSelected.
 */
namespace Velda;

/// <summary>The choice of the card that is to grow.</summary>
public class SpiritCombineTopUI : SpiritPanel
{
    public Action<CardDataWithMst>? OnSelected { get; set; }

    public void ResetUI(Action onComp) => Grid.Show(MngCardData.ReleasedCharaCardList.Where(static card => !card.IsConmbinMtl), onComp);

    /// <summary>The list stays where it is.</summary>
    public void UpdateUI(Action onComp)
    {
        Grid.Refresh();
        onComp();
    }

    public void BeginSubTutorial()
    {
        if (FindLessonCard() is { } card)
            NavigationUI.SetDispTexture(NaviTextureKey.TutorialSpiritUp0001,
                () => Focus(card, [NaviTextKey.SpiritStrengthen0003, NaviTextKey.SpiritStrengthen0004]));
    }

    protected override void OnWake()
    {
        Grid.Mark = Mark;
        Grid.OnTap = cell =>
        {
            CardGrid.MarkRead(cell);
            OnSelected?.Invoke(cell.Data!);
        };
    }

    void Mark(SpiritScrollItemUI cell)
    {
        var card = cell.Data!;
        // Cards that can't be chosen stay in the list, with a mark for the reason where there is
        // one.
        cell.SetSelectable(!card.IsFullyGrown && !card.IsExpedition && card.CharaReleaseFlag != IS_RELEASE_FLAG.LEAVE);
        cell.Card.SetInvalidCombineVisible(card.IsFullyGrown);
        // Being fully grown takes precedence, so the two marks don't appear together.
        cell.Card.SetExpeditionVisible(card.IsExpedition && !card.IsFullyGrown);
        cell.Card.SetLuckVisible(card.Luck, isVisible: true, isChangeColorByMax: true);
        cell.SetStatusUI(card, Grid.StatusType, isChanleColorByMax: true);
    }
}
