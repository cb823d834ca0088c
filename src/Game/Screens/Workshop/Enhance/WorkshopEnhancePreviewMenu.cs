/*
 * Shows a piece before and after enhancement, the materials in their slots and the price. The
 * process sets the two Notify actions and then calls Show with results it has computed; nothing is
 * calculated here but whether the player may go on. Presses go back to the process through those
 * actions.
 */
using UI;

namespace Workshop;

/// <summary>A piece as it will be, its materials, and the cost.</summary>
public class WorkshopEnhancePreviewMenu : WorkshopMenu
{
    [SceneField] WorkshopEnhancePreviewMenuDetail m_Detail = null!;

    /// <summary>Each lies over the sign of an empty slot.</summary>
    [SceneField] UIEquipIconBehaviour[] m_MaterialIcons = [];
    [SceneField] UIButtonEvent m_MaterialPanelButton = null!;
    [SceneField] Label m_Price = null!;
    [SceneField] UIButtonEvent m_DecideButton = null!;

    public Action? NotifyDecide { get; set; }
    public Action? NotifyChangeMaterial { get; set; }

    public void Show(EquipDataWithMst equipBefore, EquipDataWithMst equipAfter, EquipDataWithMst[] materialList,
        uint price, Action onComplete) =>
        Appear(isForward: false, () =>
        {
            m_Detail.Setup(equipBefore, equipAfter);
            // Runs over the slots, not the materials: with two materials and five slots, the first
            // two icons are filled and the other three hidden.
            foreach (var (i, icon) in m_MaterialIcons.Index())
            {
                var material = materialList.ElementAtOrDefault(i);
                icon.SetActive(material != null);
                // The icon is given the action as it stands now, so NotifyChangeMaterial has to be
                // set before Show.
                if (material != null) icon.Setup(material, null, NotifyChangeMaterial, () => DetailDialog.Open(material, canLock: false));
            }
            var canPay = Util.Money >= price;
            m_Price.SetPrice(price, canPay);
            // Money alone isn't enough: without materials the button stays grey and can't be
            // pressed, even at a price of 0.
            var isEnhancable = canPay && materialList.Length > 0;
            m_DecideButton.SetGrayoutInChildren(!isEnhancable, isColliderEnable: isEnhancable);
        }, onComplete);

    protected override void OnWake()
    {
        // The buttons are bound once and read the property at each press, so the process may
        // replace its actions freely.
        m_MaterialPanelButton.OnClick(() => NotifyChangeMaterial.Call());
        m_DecideButton.OnClick(() => NotifyDecide.Call());
    }
}

/// <summary>The comparison. Its gauge runs to where the piece will stand within its new rank.</summary>
public class WorkshopEnhancePreviewMenuDetail : SceneComponent
{
    [SceneField] UIEquipDetail m_Detail = null!;
    [SceneField] Label m_ExpText = null!;
    [SceneField] UIGauge m_ExpGauge = null!;

    public void Setup(EquipDataWithMst equipBefore, EquipDataWithMst equipAfter)
    {
        m_Detail.SetupCompare(equipBefore, equipAfter, onLongPressIcon: () => DetailDialog.Open(equipBefore, canLock: true));
        // Both values are shares of the piece's own rank: going from 0.8 of one rank to 0.3 of the
        // next sets 0.8 and then changes to 0.3.
        m_ExpGauge.Set(Util.GetRankProgress(equipBefore));
        m_ExpGauge.Change(Util.GetRankProgress(equipAfter));
        m_ExpText.SetText(equipAfter.IsRankMax ? "MAX" : $"Next {equipAfter.GetExpToNextRank():N0}");
    }
}
