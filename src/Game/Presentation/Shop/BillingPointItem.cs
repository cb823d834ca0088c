namespace Velda;

/// <summary>A pack of orbs: what is in it, what it costs, and how often or how long there is one.</summary>
public class BillingPointItem : ScrollItemBehaviour
{
    const string UnknownPrice = "―";

    [SceneField] Label m_ItemName = null!;
    [SceneField] Label m_ItemInfo = null!;
    [SceneField] Label m_Price = null!;
    [SceneField] SceneNode m_LimitObject = null!;
    [SceneField] Label m_LimitAmount = null!;
    [SceneField] Label m_LimitTime = null!;
    [SceneField] BillingIcon m_Icon = null!;

    /// <summary>The question whether to buy has none.</summary>
    [SceneField] UIButtonEvent? m_BuyButton;
    int m_Index;
    Action<int>? m_OnBuyEvent;

    /// <param name="act">Told the index when the player wants to buy.</param>
    public void SetItem(int index, ShopLineupData lineupData, ShopLineupBillingMst billingMst, Action<int>? act)
    {
        (m_Index, m_OnBuyEvent) = (index, act);
        m_ItemName.SetText(billingMst.LineupName);
        m_ItemInfo.SetText(billingMst.LineupDetail);
        m_Price.SetText(Purchase.Instance.GetProductData(billingMst.ProductId)?.PriceText ?? UnknownPrice);
        m_LimitObject.SetActive(lineupData.shop_limit_f != 0);
        m_LimitAmount.SetText(lineupData.shop_limit);
        m_LimitTime.SetActive(lineupData.end_date != 0);
        m_LimitTime.SetText(SystemTextKey.Billing_LimitDate, $"{UNIXTime.ToDateTime(lineupData.end_date):yyyy/MM/dd HH:mm}");
        m_Icon.SetIcon(billingMst, null, null);
    }

    public void ReleaseIcon() => m_Icon.ReleaseIcon();

    /// <summary>What a pack holds, a line for each thing.</summary>
    public static string RewardDetail(IEnumerable<ShopRewardData> rewards) =>
        string.Join('\n', rewards.Select(static reward => "+" + GetRewardDetail(reward)));

    /// <summary>Empty for what packs don't hold, and for what is unknown.</summary>
    public static string GetRewardDetail(ShopRewardData reward) => (REWARD_TYPE)reward.reward_type switch
    {
        REWARD_TYPE.MONEY => SystemTextKey.Common_MoneyNum.ToText(reward.amount),
        REWARD_TYPE.BILLING_POINT => reward.amount + SystemTextKey.Common_BillingPoint.ToText(),
        var type and (REWARD_TYPE.ORB_PIECES or REWARD_TYPE.ICON or (>= REWARD_TYPE.CARD and <= REWARD_TYPE.RECIPE))
            when RewardUtils.GetRewardName(type, reward.detail_id, isSupplement: false) is var name and not RewardUtils.UnknownName =>
            name + SystemTextKey.Count.ToText(reward.amount),
        _ => "",
    };

    protected override void OnWake() => m_BuyButton.OnClick(() => m_OnBuyEvent?.Invoke(m_Index));

    protected override void OnDestroyed() => m_OnBuyEvent = null;
}
