namespace Velda;

/// <summary>All cards of the player. A tap opens a card's detail, which leads on to equipping it.</summary>
public class SpiritListUI : SpiritMenuScreen
{
    [SceneField] SpiritPanel mPanel = null!;

    public Action<CardDataWithMst>? OnSpiritListToEquip { get; set; }

    public override void SetUI() => Show(mPanel, ended => mPanel.Grid.Show(MngCardData.ReleasedCharaCardList, ended), Leave);

    protected override void OnWake() => mPanel.Grid.OnTap = cell =>
    {
        var card = cell.Data!;
        mPanel.Grid.OpenDetail(cell, onEquip: () => mPanel.Hide(() => OnSpiritListToEquip?.Invoke(card)));
    };
}
