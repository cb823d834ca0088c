/*
 * Lets the player pick an amount on a slider, checks the orbs, asks for confirmation and sends the
 * purchase. Open picks the Box, which holds all that differs between cards and equipment, and
 * OpenEvent reads price, present size and remaining room from it. The slider is the only record of
 * the chosen amount: Steps, Places and Orbs are worked out from it each time, even in Confirm and
 * Buy after the dialog has closed.
 */
namespace Velda;

/// <summary>Sells room in the box of cards or of equipment for orbs, ten places at a time.</summary>
public class SubMenuExtension_Dialog : StandardDialog
{
    /// <summary>
    /// The values are indexes into s_boxes, so the order there must match.
    /// </summary>
    public enum ExtensionType
    {
        Spirit = 0,
        Equip = 1,
    }

    /// <summary>
    /// Used for counting and for the labels; what Buy sends is the number of steps, not of places.
    /// </summary>
    const uint AddExtensionNum = 10;

    /// <param name="Limit">No box gets larger.</param>
    sealed record Box(
        uint Limit, INVENTORY_TYPE Inventory, BILLING_ACTION_TYPE Action, Action<uint, Action<RESULT_CODE>> Send, SystemTextKey Title,
        SystemTextKey Message, SystemTextKey NowMax, SystemTextKey End, SystemTextKey Add, SystemTextKey Confirm, SystemTextKey Success);

    static readonly Box[] s_boxes =
    [
        new(CMaxValue.ADD_CARD_INVENTORY_MAX, INVENTORY_TYPE.CARD, BILLING_ACTION_TYPE.ADD_INVENTORY_CARD,
            MngBillingAction.SendCardExtension,
            SystemTextKey.Sprit_Extension_Title, SystemTextKey.Sprit_Extension_Message,
            SystemTextKey.Sprit_Extension_NowMaxNum, SystemTextKey.Sprit_Extension_NowNum,
            SystemTextKey.Sprit_Extension_AddExtensionNum, SystemTextKey.Sprit_Extension_Message2,
            SystemTextKey.Sprit_Extension_ExtensionSuccess),
        new(CMaxValue.ADD_EQUIP_INVENTORY_MAX, INVENTORY_TYPE.EQUIP, BILLING_ACTION_TYPE.ADD_INVENTORY_EQUIP,
            MngBillingAction.SendEquipExtension,
            SystemTextKey.Equip_Extension_Title, SystemTextKey.Equip_Extension_Message,
            SystemTextKey.Equip_Extension_NowMaxNum, SystemTextKey.Equip_Extension_NowNum,
            SystemTextKey.Equip_Extension_AddExtensionNum, SystemTextKey.Equip_Extension_Message2,
            SystemTextKey.Equip_Extension_ExtensionSuccess),
    ];

    [SceneField] Label m_MessageLabel = null!;
    [SceneField] Label m_NowMaxLabel = null!;
    [SceneField] Label m_NowMaxNumLabel = null!;
    [SceneField] Label m_NeedOrbLabel = null!;
    [SceneField] Label m_MinLabel = null!;
    [SceneField] Label m_MaxLabel = null!;
    [SceneField] Label m_AddExtensionLabel = null!;
    [SceneField] Slider m_Slider = null!;
    [SceneField] UIButtonEvent m_OkBtnEvent = null!;
    [SceneField] UIButtonEvent m_CancelBtnEvent = null!;
    [SceneField] UIButtonEvent m_LeftBtnEvent = null!;
    [SceneField] UIButtonEvent m_RightBtnEvent = null!;

    Box m_Box = s_boxes[0];
    uint m_OneNeedOrbNum;
    uint m_NowExtensionNum;

    /// <summary>How many times ten places still fit.</summary>
    int m_MostSteps;

    /// <summary>
    /// The slider runs from 0 to 1 over m_MostSteps stops. With 5 steps, 0.5 gives 1 + round(0.5 *
    /// 4) = 3; with a single step the result is 1 wherever it stands.
    /// </summary>
    int Steps => 1 + (int)MathF.Round(m_Slider.Value * (m_MostSteps - 1));
    uint Places => (uint)Steps * AddExtensionNum;
    uint Orbs => (uint)Steps * m_OneNeedOrbNum;

    /// <summary>Only for a box that has not reached its limit.</summary>
    public void Open(ExtensionType type)
    {
        // Set before opening, because OpenEvent reads everything from the box.
        m_Box = s_boxes[(int)type];
        Open();
    }

    protected override void SetUp()
    {
        m_Slider.Changed = _ => ShowAmount();
        m_LeftBtnEvent.OnClick(() => Move(-1));
        m_RightBtnEvent.OnClick(() => Move(1));
        m_OkBtnEvent.OnClick(() => Close(Confirm));
        m_CancelBtnEvent.OnClick(() => Close());
    }

    protected override void OpenEvent()
    {
        m_OneNeedOrbNum = MngBillingAction.FindMst(m_Box.Action)?.BillingCost ?? 0;
        m_NowExtensionNum = MngInventoryData.GetMaxCount(m_Box.Inventory);
        // Both numbers are unsigned: without Min, a size above the limit would wrap to a huge room
        // instead of 0.
        var room = m_Box.Limit - Math.Min(m_NowExtensionNum, m_Box.Limit);
        // Only whole tens count: room for 47 gives 4 steps. At least one is kept, so that
        // m_MostSteps - 1 can't be negative.
        m_MostSteps = Math.Max(1, (int)(room / AddExtensionNum));
        Title = m_Box.Title.ToText();
        m_MessageLabel.SetText(m_Box.Message, m_OneNeedOrbNum, AddExtensionNum);
        m_NowMaxLabel.SetText(m_Box.NowMax);
        m_NowMaxNumLabel.SetText(m_NowExtensionNum);
        m_MinLabel.SetText(m_Box.End, AddExtensionNum);
        m_MaxLabel.SetText(m_Box.End, room);
        (m_Slider.StepCount, m_Slider.Value) = (m_MostSteps, 0f);
        ShowAmount();
    }

    void Move(int steps)
    {
        // A single step would divide by zero. From step 3 of 5, moving right gives (3 - 1 + 1) / 4
        // = 0.75, which Steps reads as 4.
        if (m_MostSteps > 1) m_Slider.Value = (float)(Steps - 1 + steps) / (m_MostSteps - 1);
    }

    void ShowAmount()
    {
        m_NeedOrbLabel.SetText(Orbs);
        m_AddExtensionLabel.SetText("+" + m_Box.Add.ToText(Places));
    }

    void Confirm()
    {
        // With too few orbs, the parameterless Open is handed on, which keeps the chosen box.
        if (MngUserData.GetPlayerTotalBillingPoint < Orbs)
            Dialog.CreateNoBillingDialog(Open, BillingDialogManager.Open, isFade: true)?.Open();
        else Dialog.Ask(m_Box.Title.ToText(), m_Box.Confirm.ToText(Orbs, Places), Buy);
    }

    void Buy() => m_Box.Send((uint)Steps, result => Dialog.ResultCodeDialog(result, () =>
    {
        // The new size is reckoned from the one read at opening, not asked for again: 100 with 3
        // steps reads 100 and 130.
        var message = m_Box.Success.ToText(m_NowExtensionNum, m_NowExtensionNum + Places);
        Dialog.Tell(m_Box.Title.ToText(), message);
    }, null));
}
