/*
 * Lets the player choose cards and sell them. CardChoice tracks the selection on the grid, the
 * sell button opens the confirmation, and OnAcceptSell sends the sale, then refreshes the list and
 * shows the result.
 */
namespace Velda;

/// <summary>Turns cards into gold and orb pieces.</summary>
public class SpiritSellUI : SpiritMenuScreen
{
    [SceneField] SpiritPanel mPanel = null!;
    [SceneField] UIButtonEvent mSellButton = null!;
    [SceneField] SpiritSellDialogUI mSpiritSellDialogUI = null!;
    [SceneField] SpiritSellResultDialogUI mSpiritSellResultDialogUI = null!;

    CardChoice m_choice = null!;

    public override void SetUI() => Show(mPanel, CreateUI, Leave);

    protected override void OnWake()
    {
        // The button is greyed out and can't be pressed while nothing is chosen, so the dialog
        // doesn't open on an empty sale.
        m_choice = new(mPanel.Grid, CProtocolSendLimit.CARD_SELL,
            () => mSellButton.SetGrayoutInChildren(m_choice.Cards.Count == 0, isColliderEnable: m_choice.Cards.Count > 0));
        mSellButton.OnClick(() => mSpiritSellDialogUI.Open(m_choice.Cards, OnAcceptSell));
    }

    void CreateUI(Action? onComp)
    {
        m_choice.Reset([]);
        mPanel.Grid.Show(MngCardData.ReleasedCharaCardList, onComp);
    }

    void OnAcceptSell()
    {
        // Taken before sending, because the result dialog compares it with the purse after the
        // sale.
        var before = Purse.OfPlayer;
        MngCardData.SendSellCard(m_choice.Cards.Select(static card => card.CardUniqueId), result => Dialog.ResultCodeDialog(result, () =>
        {
            SoundDataKey.SE0202.Play();
            CreateUI(null);
            mSpiritSellResultDialogUI.Open(before);
        }, null));
    }
}
