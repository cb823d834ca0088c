namespace Velda;

/// <summary>The cards that have an awakened form yet to reach; those that could reach it now are marked.</summary>
public class SpiritAwakeSelect : SpiritPanel
{
    [SceneField] Label mNoneAwakeLabel = null!;

    /// <summary>The kinds of cards for which the player has all that it takes.</summary>
    HashSet<uint> m_possible = [];

    public Action<CardDataWithMst>? OnSelect { get; set; }

    public void ResetUI(Action onComp)
    {
        var cards = MngCardData.ReleasedCharaCardList.FindAll(static card =>
            card is { IsConmbinMtl: false, IsEvolved: false } && card.GetAfterEvoCardId() != 0);
        m_possible = [.. cards.DistinctBy(static card => card.CardId).Where(static card => card.IsAwakePossible())
            .Select(static card => card.CardId)];
        Grid.Show(cards, onComp);
    }

    public void BeginSubTutorial()
    {
        if (FindLessonCard() is { } card)
            NavigationUI.SetDispTexture(NaviTextureKey.TutorialSpiritUp0003, () => Focus(card, [NaviTextKey.SpiritAwake0003]));
    }

    protected override void OnWake()
    {
        mNoneAwakeLabel.SetText(SystemTextKey.SpiritAwakeNoneSpirit.ToText());
        Grid.Mark = cell =>
        {
            var card = cell.Data!;
            cell.SetSelectable(!card.IsExpedition);
            cell.Card.SetAwakeVisible(!card.IsExpedition && m_possible.Contains(card.CardId));
        };
        Grid.OnTap = cell =>
        {
            CardGrid.MarkRead(cell);
            OnSelect?.Invoke(cell.Data!);
        };
    }
}
