/*
 * Shows the possible materials of an expedition in a scrolling dialog. Open gathers and sorts them
 * before the dialog opens, OpenedEvent makes the rows from that array, and ClosedEvent removes
 * them. Each row shows one material and opens its explanation when its icon is tapped.
 */
using Common;

namespace Velda;

/// <summary>Lists the materials that an expedition can bring, the common ones first.</summary>
public class ExpeditionRewardDetailDialog : StandardDialog
{
    public const string DefaultBlueprintPath = "UI/Scenens/Expedition/RewardDetailDialog/ExpeditionRewardDetailDialog.blueprint";

    public class ItemScroll : MultilineScrollUI<ExpeditionRewardDetailDialogItem>;

    [SceneField] Label m_CourseNameLabel = null!;
    [SceneField] ItemScroll m_ItemScroll = new();
    [SceneField] UIButtonEvent m_CloseButton = null!;

    /// <summary>
    /// Sets the number of rows and is indexed by them, so it has to be complete before OpenedEvent
    /// runs.
    /// </summary>
    MaterialMst[] m_ItemDataList = [];

    /// <summary>Nothing opens for an expedition that doesn't exist.</summary>
    public void Open(uint expeditionId)
    {
        if (ExpeditionMstTable.FindRow(expeditionId) is not { } mission) return;
        // Each reward is looked up as a material by its id, and those without a row are dropped by
        // OfType. The material id settles the order among equal rarities.
        m_ItemDataList = [.. MngExpeditionData.GetExpeditionRewardDataMst(expeditionId)
            .Select(static reward => MaterialMstTable.FindRow(reward.DetailId)).OfType<MaterialMst>()
            .OrderBy(static material => material.Rarity).ThenBy(static material => material.MaterialId)];
        m_CourseNameLabel.SetText(mission.ExpeditionName);
        Open();
    }

    protected override void SetUp()
    {
        // Set once; it reads the field at each fill, so it serves whichever expedition was opened
        // last.
        m_ItemScroll.mInitializedItem = data => data.mValue.Setup(m_ItemDataList[data.mIndex]);
        m_CloseButton.OnClick(() => Close());
    }

    protected override void OpenedEvent() => m_ItemScroll.ClearAndCreate(m_ItemDataList.Length);

    protected override void ClosedEvent() => m_ItemScroll.Clear(null);
}

/// <summary>A material with its name. A tap explains it.</summary>
public class ExpeditionRewardDetailDialogItem : ScrollItemBehaviour
{
    [SceneField] RewardIcon m_Icon = null!;
    [SceneField] Label m_Name = null!;

    public void Setup(MaterialMst material)
    {
        m_Name.SetText(material.MaterialName);
        // The icon gets the amount 0, as this list tells what may come and not how much. The tap
        // keeps hold of the material given here.
        m_Icon.SetIcon(REWARD_TYPE.MATERIAL, material.MaterialId, 0, () => DetailDialog.Open(REWARD_TYPE.MATERIAL, material.MaterialId, 1),
            null, null);
    }
}
