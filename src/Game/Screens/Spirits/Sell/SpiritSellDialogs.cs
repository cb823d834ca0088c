/*
 * Holds the dialogs around a sale: the confirmation, the result and a separate warning of rare
 * cards. SpiritSellDialogUI works out the purse after the sale and collects its warnings when it
 * opens, then decides on OK whether to ask again. The confirm action is handed to Close only on
 * acceptance; cancelling closes without it. SetUp wires the buttons, whose handlers read the
 * fields that the latest Open has filled.
 */
namespace Velda;

/// <summary>The cards of a sale and what they bring. Before anything precious goes, or is lost, it asks once more.</summary>
public class SpiritSellDialogUI : StandardDialog
{
    [SceneField] SpiritScrollItemUI[] mCardUIList = [];
    [SceneField] PurseChange mPurse = null!;
    [SceneField] UIButtonEvent mCancelButton = null!;
    [SceneField] UIButtonEvent mOKButton = null!;
    [SceneField] RARITY mTargetRarity = RARITY.RARE3;

    string m_warnings = "";
    Action? OnConfirm;

    public void Open(IReadOnlyList<CardDataWithMst> cards, Action onConfirm)
    {
        var before = Purse.OfPlayer;
        // Left uncapped, since WarningsOf has to see by how much the limits are passed;
        // PurseChange caps what is displayed.
        var after = new Purse(before.Gold + cards.Sum(static card => card.GoldPrice),
            before.OrbPieces + cards.Sum(static card => card.OrbPieces));
        mPurse.Show(before, after);
        (m_warnings, OnConfirm) = (string.Concat(WarningsOf(cards, after).Select(static line => line.ToText() + "\n")), onConfirm);
        Open();
        foreach (var (i, cell) in mCardUIList.Index())
        {
            cell.SetActive(i < cards.Count);
            if (i < cards.Count)
                cell.SetUI(cards[i], 0, TARGET_STATUS_TYPE.NONE, CardUI.Display.All, CardUI.MultipleCardType.MainChara, null);
        }
    }

    protected override void SetUp()
    {
        mCancelButton.OnClick(() => Close());
        mOKButton.OnClick(OnReleasedOKButton);
        // Data is read at the tap, so one wiring serves whatever cards the cell shows later.
        foreach (var cell in mCardUIList) cell.mReleased = () => DetailDialog.Open(cell.Data, canLock: false);
    }

    IEnumerable<SystemTextKey> WarningsOf(IReadOnlyList<CardDataWithMst> cards, Purse after)
    {
        if (cards.Any(static card => card.HasLogo)) yield return SystemTextKey.Spirit_Sell_Dialog_Message_LogoCard;
        // The target rarity itself already counts as high, whereas a purse that lands exactly on
        // its limit gives no warning below.
        if (cards.Any(card => card.Rarity >= mTargetRarity)) yield return SystemTextKey.Spirit_Sell_Dialog_Message_HighRarity;
        if (after.Gold > CMaxValue.MONEY) yield return SystemTextKey.Spirit_Sell_Dialog_Message_Gold_Overflow;
        if (after.OrbPieces > CMaxValue.ORB_PIECES) yield return SystemTextKey.Spirit_Sell_Dialog_Message_SpiritGem_Overflow;
    }

    void OnReleasedOKButton()
    {
        // Without warnings a single OK sells; otherwise the collected lines precede the question,
        // and only a yes there goes on.
        if (m_warnings == "") Close(OnConfirm);
        else Dialog.Ask(SystemTextKey.Spirit_Sell_Dialog_Title.ToText(),
            $"{m_warnings}\n{SystemTextKey.Spirit_Sell_Dialog_Message.ToText()}", () => Close(OnConfirm));
    }
}

/// <summary>What a sale has brought.</summary>
public class SpiritSellResultDialogUI : StandardDialog
{
    [SceneField] PurseChange mPurse = null!;
    [SceneField] UIButtonEvent mOKButton = null!;

    public void Open(Purse before)
    {
        // The second purse is read from the player's data now, so this must open after the sale
        // has been booked, with a purse taken before it.
        mPurse.Show(before, Purse.OfPlayer);
        Open();
    }

    protected override void SetUp() => mOKButton.OnClick(() => Close());
}

/// <summary>A warning of rare cards by itself; the sale has it among its other warnings.</summary>
public class SpiritSellRareDialogUI : StandardDialog
{
    [SceneField] UIButtonEvent mButtonOK = null!;
    [SceneField] UIButtonEvent mButtonCancel = null!;
    Action? m_onOk;

    public void Open(Action onOk)
    {
        m_onOk = onOk;
        Open();
    }

    protected override void SetUp()
    {
        mButtonOK.OnClick(() => Close(m_onOk));
        mButtonCancel.OnClick(() => Close());
    }
}
