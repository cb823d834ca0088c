/*
 * Fills one shop entry's display from a ShopLineupDataWithMst, and passes taps on to whoever set
 * NotifyClick. Setup stores the entry in Data before anything else, since ShowStatusOrOwned,
 * ShowIcon and the long press read it from there. The icon comes last because it decides when
 * onComplete runs. ItemShopPurchaseDialog shows its entry with this class too, and afterwards
 * changes the remaining count through SetRemainCount.
 */
using System.Globalization;
using UI;

namespace ItemShop;

/// <summary>An entry of a line-up: what it is, what it costs, and how much of it is left.</summary>
public class ItemShopPurchaseItem : ScrollItemBehaviour
{
    [SceneField] RewardIcon m_RewardIcon = null!;
    /// <summary>For an entry with a picture of its own.</summary>
    [SceneField] SpriteWidget m_SpecialIcon = null!;
    [SceneField] SceneNode m_NewIcon = null!;
    [SceneField] Label m_ItemName = null!;
    [SceneField] Label m_ItemDetail = null!;
    [SceneField] Label m_ItemAmount = null!;
    [SceneField] Label m_ItemRemain = null!;
    [SceneField] SceneNode m_ItemRemainUnit = null!;
    [SceneField] SceneNode m_SoldOutMark = null!;
    [SceneField] Label m_TimeLimit = null!;
    [SceneField] SpriteWidget m_PriceSprite = null!;
    [SceneField] Label m_PriceValue = null!;
    [SceneField] SceneNode m_OnSaleMark = null!;
    [SceneField] SceneNode m_SetMark = null!;
    [SceneField] Label m_OwnsAmount = null!;
    [SceneField] SpriteWidget m_Q3idStatusTag = null!;
    [SceneField] Label m_Q3idStatusTagText = null!;
    [SceneField] UIButtonEvent m_Button = null!;

    public ShopLineupDataWithMst Data { get; private set; } = null!;

    public Action<ItemShopPurchaseItem>? NotifyClick { get; set; }

    public void Setup(ShopLineupDataWithMst data, bool isNew, Action? onComplete)
    {
        Data = data;
        m_ItemName.SetText(data.LineupName);
        m_ItemDetail.SetText(data.LineupDetail);
        // A single piece shows no number; 3 pieces show "x3".
        m_ItemAmount.SetText(data.Amount > 1 ? $"x{data.Amount}" : "");
        // The invariant culture keeps the Gregorian year and the colons, whatever calendar and
        // separators the device's culture uses.
        var end = data.EndTime.ToString("yyyy年M月d日 HH:mm:ss", CultureInfo.InvariantCulture);
        m_TimeLimit.SetText(data.HasEndTime ? end + SystemTextKey.ItemShop_Dialog_TimeLimit.ToText() : "");
        m_PriceValue.SetText(data.Price);
        m_PriceSprite.SetShopIcon(data.ConsumptionType);

        m_OnSaleMark.SetActive(data.IsOnSale);
        m_NewIcon.SetActive(isNew);
        m_SetMark.SetActive(data.RewardDataCount > 1);
        m_SoldOutMark.SetActive(data.IsSoldOut);
        // A sold-out entry has its mark instead of a remaining count, and an unlimited one has
        // neither. The number is written below in any case, but it matters only while this unit is
        // shown.
        m_ItemRemainUnit.SetActive(data.IsRepeatLimited && !data.IsSoldOut);
        SetRemainCount(data.RepeatRemain);
        m_Button.SetGrayoutInChildren(data.IsSoldOut, isColliderEnable: !data.IsSoldOut);

        ShowStatusOrOwned();
        ShowIcon(onComplete);
    }

    /// <summary>
    /// Changes the label only, not Data: the purchase dialog passes what would be left, such as 3
    /// when 2 of 5 are chosen.
    /// </summary>
    public void SetRemainCount(uint count) => m_ItemRemain.SetText(count);

    public void HideNewIcon() => m_NewIcon.SetActive(false);

    protected override void OnWake()
    {
        // NotifyClick is looked up at each tap, so it may be set or replaced after waking.
        m_Button.OnClick(() => NotifyClick.Call(this));
        m_Button.OnLongPress(OpenDetail);
    }

    void ShowStatusOrOwned()
    {
        var status = Q3idStatusMstTable.FindRow(Data.Q3idStatus);
        m_Q3idStatusTag.SetActive(status != null);
        // Emptied first, so that a second Setup doesn't leave the former entry's number beside a
        // status tag or a set.
        m_OwnsAmount.SetEmpty();
        if (status != null)
        {
            m_Q3idStatusTag.SetSpriteName(status.Q3idItemShopTagSpriteName);
            m_Q3idStatusTagText.SetText(status.Q3idStatusName);
            m_Q3idStatusTagText.Color = ColorOf(status.StatusNameTextColor);
            m_Q3idStatusTagText.EffectColor = ColorOf(status.StatusNameTextOutlineColor);
        }
        else if (Data.RewardDataList is [var only] && !Util.IsInventoryExpansionShopLineup(Data.LineupId))
        {
            m_OwnsAmount.SetText($"(所持×{RewardUtils.GetOwnsAmount((REWARD_TYPE)only.reward_type, only.detail_id):N0})");
        }

        // Halves red, green and blue for a sold-out entry but keeps the alpha: 0.8 becomes 0.4,
        // and the text stays as opaque as before.
        Color ColorOf(string hex) => ColorUtils.ToRGBA(hex) * (Data.IsSoldOut ? new Color(0.5f, 0.5f, 0.5f, 1f) : Color.White);
    }

    void ShowIcon(Action? onComplete)
    {
        m_SpecialIcon.SetActive(Data.IsIconExist);
        m_RewardIcon.SetActive(!Data.IsIconExist);
        if (Data.IsIconExist)
        {
            // The callback goes along with the picture here, whereas the branch below calls it
            // itself without waiting for the reward icon.
            Icon.SetSprite(m_SpecialIcon, Icon.Type.ItemShop, Data.LineupId, onComplete);
            return;
        }

        // An entry without a picture of its own needs at least one reward; of a set, the first
        // stands for all.
        var reward = Data.RewardDataFirst!;
        // The rarity effect waits for the icon's callback, as it asks the icon for its rarity.
        m_RewardIcon.SetIcon((REWARD_TYPE)reward.reward_type, reward.detail_id, amount: 0, null, null,
            () => m_RewardIcon.SetRarityEffect(m_RewardIcon.GetRarity(), isEnable: !Data.IsSoldOut));
        onComplete.Call();
    }

    void OpenDetail()
    {
        // Without a picture or a reward, a long press opens nothing.
        if (Data.IsIconExist) DetailDialog.Open(Data);
        else if (Data.RewardDataFirst is { } first) DetailDialog.OpenSmartly((REWARD_TYPE)first.reward_type, first.detail_id, first.amount);
    }
}
