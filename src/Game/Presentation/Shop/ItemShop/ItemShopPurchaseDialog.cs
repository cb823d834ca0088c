/*
 * Turns one shop entry and a chosen count into a purchase request. Open works out the highest
 * count, fills m_Item and, once that calls back, sets the count to 1 and shows the window; slider
 * and buttons then go through SetCount, which redraws what depends on the count. OK closes this
 * window before the question appears: agreeing sends the request, and declining leads to ReOpen.
 * m_Data and m_PurchaseCount must therefore outlive the closing, as the request and the success
 * message still read them.
 */
namespace ItemShop;

/// <summary>Lets the player choose how often to buy an entry, asks once more, and buys it.</summary>
public class ItemShopPurchaseDialog : StandardDialog
{
    [SceneField] ItemShopPurchaseItem m_Item = null!;
    /// <summary>The sizes of a box that is enlarged.</summary>
    [SceneField] Label m_Message = null!;
    [SceneField] Slider m_CountSlider = null!;
    [SceneField] UIButtonEvent m_CountPlusButton = null!;
    [SceneField] UIButtonEvent m_CountMinusButton = null!;
    [SceneField] Label m_Count = null!;
    [SceneField] Label m_PtAmountCost = null!;
    [SceneField] Label m_PtAmountBefore = null!;
    [SceneField] Label m_PtAmountAfter = null!;
    /// <summary>The currency, beside the amounts.</summary>
    [SceneField] SpriteWidget[] m_PtSprites = [];
    [SceneField] UIButtonEvent m_CancelButton = null!;
    [SceneField] UIButtonEvent m_OKButton = null!;

    ShopLineupDataWithMst m_Data = null!;
    int m_PurchaseCount;
    /// <summary>
    /// At least 1, even when GetPurchaseLimit gives 0 or less: Math.Clamp throws if its maximum is
    /// below its minimum, and SetCount divides by this.
    /// </summary>
    int m_PurchaseCountMax;

    public Action? NotifyPurchaseSuccess { get; set; }
    public Action? NotifyPurchaseFailure { get; set; }

    public void Open(ShopLineupDataWithMst data)
    {
        m_Data = data;
        m_PurchaseCountMax = Math.Max(Util.GetPurchaseLimit(data, considersWallet: true), Constants.PackagePurchaseMin);
        foreach (var sprite in m_PtSprites) sprite.SetShopIcon(data.ConsumptionType);
        Title = ShopTexts.Of(data).Title.ToText();
        // SetCount has to wait for the callback, because Setup writes the full remaining stock,
        // which SetCount then lowers by the chosen count.
        m_Item.Setup(data, isNew: false, () =>
        {
            SetCount(Constants.PackagePurchaseMin);
            Open();
        });
    }

    /// <summary>With the count that it had.</summary>
    public void ReOpen() => Open();

    /// <summary>The question before a purchase, or the news of it afterwards.</summary>
    public static (string Title, string Message) GetConfirmDialogContent(ShopLineupDataWithMst lineupData, int count, bool isBeforePurchase)
    {
        var texts = ShopTexts.Of(lineupData);
        // The limits are read afresh on each call, so after a purchase CurrentLimit has to be the
        // enlarged size already, and the growth is counted backwards. With a limit of 50, a step
        // of 5 and a count of 2, both texts say 50 to 60: first 50 + 0 to 50 + 10, later 60 - 10
        // to 60 + 0.
        if (Util.GetInventoryInfo(lineupData.LineupId) is { } box)
            return (box.Title, isBeforePurchase
                ? $"{Line(lineupData.LineupName, count)}{texts.Confirm.ToText()}\n{box.DescribeGrowth(0, count)}"
                : SystemTextKey.ItemShop_Dialog_InventoryExtendLimit_Message_Success.ToText(box.Name)
                    + $"\n{box.DescribeGrowth(-count, 0)}");

        // Amounts are for the whole purchase: 3 of a reward bought 4 times reads 12. Only a set of
        // several rewards gets line breaks.
        var goods = string.Concat(lineupData.RewardDataList.Select(reward =>
            Line(RewardUtils.GetRewardName((REWARD_TYPE)reward.reward_type, reward.detail_id, isSupplement: false), reward.amount * count)
            + (lineupData.RewardDataCount > 1 ? "\n" : "")));
        return (texts.Title.ToText(), isBeforePurchase ? goods + texts.Confirm.ToText() : texts.Success.ToText(goods));

        static string Line(string name, long amount) => SystemTextKey.ItemShop_Dialog_PurchaseSuccess_Item.ToText(name, amount);
    }

    protected override void SetUp()
    {
        // The share is scaled by the maximum and rounded: 0.3 of 10 is 3. A share of 0 gives 0,
        // which SetCount lifts to 1.
        m_CountSlider.Changed = share => SetCount((int)MathF.Round(m_PurchaseCountMax * share));
        m_CountPlusButton.OnClick(() => SetCount(m_PurchaseCount + 1));
        m_CountMinusButton.OnClick(() => SetCount(m_PurchaseCount - 1));
        m_CancelButton.OnClick(() => Close());
        m_OKButton.OnClick(() => Close(OpenConfirmDialog));
    }

    void SetCount(int wanted)
    {
        var count = m_PurchaseCount = Math.Clamp(wanted, Constants.PackagePurchaseMin, m_PurchaseCountMax);
        // Moves the slider to the exact step, such as 0.25 for 1 of 4. Without notifies: false
        // this would come back through Changed into SetCount.
        m_CountSlider.SetValue((float)count / m_PurchaseCountMax, notifies: false);
        Allow(m_CountPlusButton, count < m_PurchaseCountMax);
        Allow(m_CountMinusButton, count > Constants.PackagePurchaseMin);

        var (cost, before) = (m_Data.Price * count, m_Data.ConsumptionType.GetOwnAmount());
        m_Count.SetText(count);
        m_PtAmountCost.SetText(cost);
        m_PtAmountBefore.SetText(before);
        m_PtAmountAfter.SetText(before - cost);
        if (m_Data.IsRepeatLimited) m_Item.SetRemainCount(m_Data.RepeatRemain - (uint)count);
        m_Message.SetText(Util.GetInventoryInfo(m_Data.LineupId)?.DescribeGrowth(0, count) ?? "");

        static void Allow(UIButtonEvent button, bool isAllowed) => button.SetGrayoutInChildren(!isAllowed, isColliderEnable: isAllowed);
    }

    void OpenConfirmDialog()
    {
        var (title, message) = GetConfirmDialogContent(m_Data, m_PurchaseCount, isBeforePurchase: true);
        Dialog.Ask(title, message, Buy, ReOpen);
    }

    /// <summary>
    /// NotifyPurchaseFailure is read when the answer arrives, not when the request is sent.
    /// </summary>
    void Buy() => MngShopData.SendPurchase(m_Data.ShopId, m_Data.LineupId, (uint)m_PurchaseCount, answer =>
        Dialog.ResultCodeDialog(answer.ResultCode, TellSuccess, NotifyPurchaseFailure));

    void TellSuccess()
    {
        var (title, message) = GetConfirmDialogContent(m_Data, m_PurchaseCount, isBeforePurchase: false);
        Dialog.Tell(title, message, NotifyPurchaseSuccess);
    }
}
