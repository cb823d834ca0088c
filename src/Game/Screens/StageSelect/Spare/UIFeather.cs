/*
 * Setup shows the cost, opens or greys the button by course and stock and clears the choice, and
 * each tap then flips UsesFeather and the check mark together through SetUsesFeather.
 */
namespace Velda;

/// <summary>A box to tick for the feathers that call a judgment, for a screen without the dialog of tickets.</summary>
public class UIFeather : SceneComponent
{
    [SceneField] UIButtonEvent m_Button = null!;
    [SceneField] Label m_CostLabel = null!;
    [SceneField] SceneNode m_CheckMark = null!;

    public bool UsesFeather { get; private set; }

    static uint FeatherCost => ConfigKey.JudgmentFeatherUseNum.ToUIntOrDefault(0);

    public void Setup(CourseDataWithMst? courseData)
    {
        // Without a course, label, button and choice stay as they were.
        if (courseData == null) return;
        // An item missing from the inventory counts as 0. At a cost of 3, a stock of 3 is enough
        // and 2 is not.
        var isUsable =
            courseData.JudgmentFlag && (MngInventoryData.FindItemData(MngJudgmentData.JudgmentWingItemId)?.Amount ?? 0) >= FeatherCost;
        m_CostLabel.SetText(SystemTextKey.Common_ItemAmount, FeatherCost);
        m_Button.SetGrayoutInChildren(!isUsable, isColliderEnable: isUsable);
        SetUsesFeather(false);
    }

    public void SetUsesFeather(bool value)
    {
        m_CheckMark.SetActive(UsesFeather = value);
        // Only ticking brings up the message.
        if (!value) return;
        var message = SystemTextKey.Quest_FeatherUI_Message.ToText(FeatherCost);
        Dialog.Tell(SystemTextKey.Quest_FeatherUI_Title.ToText(), message);
    }

    protected override void OnWake() => m_Button.OnClick(() => SetUsesFeather(!UsesFeather));
}
