/*
 * Shows the player's present status and a scrolling list of the statuses with their rewards.
 * OpenEvent fills the header, OpenedEvent joins the status table with the shop lineup and creates
 * the rows, which SetItem fills, and ClosedEvent clears them again.
 */
namespace Velda;

/// <summary>Lists the statuses that customers can reach, and what each of them opens in the members' shop.</summary>
public class Q3IDStatusInfoDialog : StandardDialog
{
    const uint FirstStatus = 1, MembersShop = 10;

    public class ScrollUI : MultilineScrollUI<Q3IDStatusInfoItem>;

    [SceneField] Label m_NowStatusLabel = null!;
    [SceneField] SpriteWidget m_NowStatusSprite = null!;
    [SceneField] UIButtonEvent m_CloseButtonEvent = null!;
    [SceneField] ScrollUI m_ScrollUI = new();

    protected override void SetUp() => m_CloseButtonEvent.OnClick(() => Close());

    protected override void OpenEvent()
    {
        var now = Q3idStatusMstTable.FindRow(MngUserData.GetQ3idStatusData.q3id_status);
        // A status without a table row gives an empty name and a hidden sprite.
        m_NowStatusLabel.SetText(now?.Q3idStatusName ?? "");
        m_NowStatusSprite.SetActive(now != null);
        if (now != null) m_NowStatusSprite.SetSpriteName(now.Q3idSpriteName);
    }

    protected override void OpenedEvent()
    {
        var statuses = Q3idStatusMstTable.Instance.Where(static status => status.Status != FirstStatus).ToList();
        // A lookup answers an unknown status with an empty sequence, so a status without lineups
        // gets a row without rewards.
        var rewards = (MngShopData.GetShopLineupList(MembersShop) ?? [])
            .ToLookup(static lineup => lineup.Q3idStatus, static lineup => lineup.RewardDataFirst!);
        // Must be set before ClearAndCreate, which makes the rows that it fills.
        m_ScrollUI.mInitializedItem = row => row.mValue.SetItem(statuses[row.mIndex], [.. rewards[statuses[row.mIndex].Status]]);
        m_ScrollUI.ClearAndCreate(statuses.Count);
    }

    protected override void ClosedEvent() => m_ScrollUI.Clear(null);
}

/// <summary>One status, with its rewards.</summary>
public class Q3IDStatusInfoItem : ScrollItemBehaviour
{
    [SceneField] Label m_StatusLabel = null!;
    [SceneField] SpriteWidget m_StatusSprite = null!;
    [SceneField] RewardIcon[] m_RewardIcons = [];

    public void SetItem(Q3idStatusMst data, ShopRewardData[] rewardDatas)
    {
        m_StatusLabel.SetText(data.Q3idStatusName);
        m_StatusSprite.SetSpriteName(data.Q3idSpriteName);
        // Goes through the icons, not the rewards: with 3 icons and 2 rewards the third is hidden,
        // and rewards beyond the icons are left out.
        for (var i = 0; i < m_RewardIcons.Length; i++)
        {
            m_RewardIcons[i].SetActive(i < rewardDatas.Length);
            if (i >= rewardDatas.Length) continue;
            var reward = rewardDatas[i];
            m_RewardIcons[i].SetIcon((REWARD_TYPE)reward.reward_type, reward.detail_id, reward.amount, null, null, null);
        }
    }
}
