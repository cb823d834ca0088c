/*
 * Asks before a sale and reports the money after it. The first dialog works out the new sum,
 * gathers the warnings that apply and fills its icons; confirming either closes it with the
 * callback or, if there are warnings, asks once more. It sells nothing itself, as that is left to
 * the callback given to Open. The second dialog only shows the two sums it is handed.
 */
using UI;

namespace Workshop;

/// <summary>Shows what is about to be sold and what it brings, and warns of what the player may regret.</summary>
public class WorkshopSellConfirmDialog : StandardDialog
{
    /// <summary>Holds an icon for each piece that can be sold at once.</summary>
    [SceneField] Grid m_Grid = null!;
    [SceneField] Label m_MoneyBefore = null!;
    [SceneField] Label m_MoneyAfter = null!;
    [SceneField] UIButtonEvent m_CancelButton = null!;
    [SceneField] UIButtonEvent m_OkButton = null!;

    /// <summary>
    /// Rebuilt with each opening, and read again when the player confirms.
    /// </summary>
    readonly List<string> m_warnings = [];
    Action? m_NotifyOK;

    public void Open(IReadOnlyList<EquipDataWithMst> equipDatas, uint moneyHold, Action notifyOK)
    {
        m_NotifyOK = notifyOK;
        // Kept uncapped, because the overflow warning below compares it with the limit while the
        // label shows the capped sum. If the limit were 1,000, holding 900 and selling for 200
        // would show 1,000 and add the warning.
        var after = moneyHold + equipDatas.Sum(static piece => piece.SellPrice);
        m_MoneyBefore.SetText(moneyHold);
        m_MoneyAfter.SetText(Math.Min(after, CMaxValue.MONEY));
        m_warnings.Clear();
        if (equipDatas.Any(Util.IsRare)) m_warnings.Add(SystemTextKey.Equip_Sell_Dialog_Warning_Message_HiRarity.ToText());
        if (after > CMaxValue.MONEY) m_warnings.Add(SystemTextKey.Equip_Sell_Dialog_Warning_Message_MoneyOverflow.ToText());
        Open();
        // Inactive icons are included, since those switched off by an earlier, smaller selection
        // must be found again. With 3 pieces the icons 0 to 2 are filled and the rest hidden.
        foreach (var (i, icon) in m_Grid.Node.GetComponentsInChildren<UIEquipIconBehaviour>(includeInactive: true).Index())
        {
            icon.SetActive(i < equipDatas.Count);
            if (i < equipDatas.Count) icon.Setup(equipDatas[i], onClick: () => DetailDialog.Open(equipDatas[i], canLock: false));
        }
        // The number of visible icons has changed, so the grid has to arrange them anew.
        m_Grid.RequestReposition();
    }

    protected override void SetUp()
    {
        m_OkButton.OnClick(OnClickOKButton);
        m_CancelButton.OnClick(() => Close());
    }

    void OnClickOKButton()
    {
        // The callback is handed to Close, not called directly. With warnings, this dialog stays
        // open behind the question and closes only on consent.
        if (m_warnings.Count == 0) Close(m_NotifyOK);
        else Dialog.Ask(SystemTextKey.Equip_Sell_Dialog_Warning_Title.ToText(),
            SystemTextKey.Equip_Sell_Dialog_Warning_Message.ToText(string.Join('\n', m_warnings)), () => Close(m_NotifyOK));
    }
}

/// <summary>The gold before and after a sale.</summary>
public class WorkshopSellResultDialog : StandardDialog
{
    [SceneField] Label m_MoneyBefore = null!;
    [SceneField] Label m_MoneyAfter = null!;
    [SceneField] UIButtonEvent m_CloseButton = null!;

    public void Open(uint moneyBefore, uint moneyAfter)
    {
        m_MoneyBefore.SetText(moneyBefore);
        m_MoneyAfter.SetText(moneyAfter);
        Open();
    }

    protected override void SetUp() => m_CloseButton.OnClick(() => Close());
}
