namespace ItemShop;

/// <summary>The rules of the item shops that several screens need: marks, limits, and why something can't be bought.</summary>
public static class Util
{
    /// <param name="consumptionType">None for any currency.</param>
    public static bool IsOnSale(uint shopId, CONSUMPTION_TYPE consumptionType) => LineupOf(shopId)
        .Any(entry => entry.IsOnSale && (consumptionType == CONSUMPTION_TYPE.NONE || entry.ConsumptionType == consumptionType));

    public static bool ExistsOnSale(IEnumerable<uint> shopIds) => shopIds.SelectMany(LineupOf).Any(static entry => entry.IsOnSale);

    public static bool ExistsNew(IEnumerable<uint> shopIds) => shopIds.SelectMany(LineupOf).Any(static entry => entry.IsNew);

    /// <summary>Something that is offered for a time only can still be had.</summary>
    public static bool IsTimeLimit(uint shopId) => shopId == CShopId.SHOP_BILLING
        ? MngShopData.GetShopLineupBillingList().Exists(static orbs =>
            orbs.m_ShopLineupData is { end_date: not 0 } and ({ shop_limit_f: 0 } or { shop_limit: not 0 }))
        : LineupOf(shopId).Any(static entry => entry.IsTimeLimit && !entry.IsSoldOut);

    public static bool ExistsTimeLimit(IEnumerable<uint> shopIds) => shopIds.Any(IsTimeLimit);

    public static bool IsInventoryExpansionShopLineup(uint shopLineupId) => GetInventoryInfo(shopLineupId) != null;

    /// <summary>The box that the entry enlarges; null for every other entry.</summary>
    public static InventoryInfo? GetInventoryInfo(uint shopLineupId)
    {
        var item = BillingActionMstTable.FindRow(shopLineupId) is { } action ? ItemMstTable.FindRow(action.ItemId) : null;
        return item switch
        {
            { ItemType: ITEM_TYPE.TO_PLAYER, ItemEffectNum: 1 } =>
                Box(REWARD_TYPE.CARD, CShopParameter.ADD_INVENTORY_CARD, SystemTextKey.ItemShop_Dialog_InventoryExtendLimit_Type_Spirit),
            { ItemType: ITEM_TYPE.TO_PLAYER, ItemEffectNum: 2 } =>
                Box(REWARD_TYPE.EQUIP, CShopParameter.ADD_INVENTORY_EQUIP, SystemTextKey.ItemShop_Dialog_InventoryExtendLimit_Type_Equip),
            _ => null,
        };

        static InventoryInfo Box(REWARD_TYPE type, uint step, SystemTextKey name) =>
            new(name.ToText(), (int)type.InventoryLimit(), (int)type.InventoryMaxLimit(), (int)step);
    }

    /// <summary>How often the entry may be bought at once: 0 or less when there is no room for it.</summary>
    public static int GetPurchaseLimit(ShopLineupDataWithMst shopLineupData, bool considersWallet)
    {
        long limit = GetInventoryInfo(shopLineupData.LineupId) is { } box ? (box.MaxLimit - box.CurrentLimit) / box.ExpandCount
            : shopLineupData.IsRepeatLimited ? shopLineupData.RepeatRemain
            : Constants.PackagePurchaseMax;
        foreach (var reward in shopLineupData.RewardDataList) limit = Math.Min(limit, RoomFor(reward) / Math.Max(reward.amount, 1));
        if (considersWallet && shopLineupData.Price != 0)
            limit = Math.Min(limit, shopLineupData.ConsumptionType.GetOwnAmount() / shopLineupData.Price);
        return (int)Math.Min(limit, int.MaxValue);
    }

    /// <summary>When it can't be bought, a dialog tells the player why.</summary>
    public static bool CheckCanPurchase(ShopLineupDataWithMst data)
    {
        if (data.ConsumptionType.GetOwnAmount() < data.Price) return RefuseForPrice(data);

        if (GetInventoryInfo(data.LineupId) is { } box)
            return box.CurrentLimit < box.MaxLimit
                || Refuse(box.Title, SystemTextKey.ItemShop_Dialog_InventoryExtendLimit_Message_Error_NoMore.ToText(box.Name));

        var texts = ShopTexts.Of(data);
        return GetPurchaseLimit(data, considersWallet: false) > 0 || Refuse(texts.NoRoomTitle.ToText(), texts.NoRoom.ToText());
    }

    public static ShopLineupDataWithMst? FindRaceBuffItemShopLineupData(uint itemId) => LineupOf(CShopId.BUFF_ITEM_SHOP)
        .FirstOrDefault(entry =>
            entry.RewardDataList.Exists(reward => (REWARD_TYPE)reward.reward_type == REWARD_TYPE.ITEM && reward.detail_id == itemId));

    public static ShopLineupDataWithMst? FindRaceBuffItemShopLineupData(UseItemData? item) =>
        item == null ? null : FindRaceBuffItemShopLineupData(item.use_item_id);

    /// <summary>The currencies of which the player has too little to buy each of the items once.</summary>
    public static List<CONSUMPTION_TYPE> CheckCanPurchaseRaceBuffItem(IEnumerable<UseItemData> purchaseList) =>
        CheckCanPurchaseRaceBuffItem(purchaseList.Select(FindRaceBuffItemShopLineupData).OfType<ShopLineupDataWithMst>());

    public static List<CONSUMPTION_TYPE> CheckCanPurchaseRaceBuffItem(IEnumerable<ShopLineupDataWithMst> entries) =>
    [
        .. entries.GroupBy(static entry => entry.ConsumptionType)
            .Where(static bill => bill.Key.GetOwnAmount() < bill.Sum(static entry => entry.Price))
            .Select(static bill => bill.Key),
    ];

    /// <summary>Says that the orbs are too few, and leads to where they are bought.</summary>
    public static void OfferOrbs() => Dialog.CreateDialog(
        SystemTextKey.ItemShop_Dialog_NotEnoughOrb_Title.ToText(), SystemTextKey.ItemShop_Dialog_NotEnoughOrb_Message.ToText(),
        SystemTextKey.ItemShop_Dialog_NotEnoughOrb_Cancel.ToText(), null,
        SystemTextKey.ItemShop_Dialog_NotEnoughOrb_OK.ToText(), BillingDialogManager.Open, isFade: true)?.Open();

    static IEnumerable<ShopLineupDataWithMst> LineupOf(uint shopId) => MngShopData.GetShopLineupList(shopId) ?? [];

    static long RoomFor(ShopRewardData reward)
    {
        var type = (REWARD_TYPE)reward.reward_type;
        long owned = type switch
        {
            REWARD_TYPE.EQUIP => MngEquipData.List.Count,
            REWARD_TYPE.CARD => MngCardData.Count,
            _ => RewardUtils.GetOwnsAmount(type, reward.detail_id),
        };
        return type.InventoryLimit() - owned;
    }

    static bool RefuseForPrice(ShopLineupDataWithMst data)
    {
        if (data.ConsumptionType != CONSUMPTION_TYPE.BILLING_POINT)
        {
            var texts = ShopTexts.Of(data);
            return Refuse(texts.NotEnoughTitle.ToText(), texts.NotEnough.ToText(data.ConsumptionType.ToName()));
        }

        OfferOrbs();
        return false;
    }

    static bool Refuse(string title, string message)
    {
        Dialog.Tell(title, message);
        return false;
    }
}

/// <summary>A box of the player's that a shop enlarges.</summary>
/// <param name="ExpandCount">The places that one purchase adds.</param>
public sealed record InventoryInfo(string Name, int CurrentLimit, int MaxLimit, int ExpandCount)
{
    public string Title => SystemTextKey.ItemShop_Dialog_InventoryExtendLimit_Title.ToText(Name);

    /// <summary>From which size to which it grows, from a number of purchases before now to a number after.</summary>
    public string DescribeGrowth(int from, int to) => SystemTextKey.ItemShop_Dialog_InventoryExtendLimit_Detail.ToText(
        CurrentLimit + ExpandCount * from, CurrentLimit + ExpandCount * to, MaxLimit);
}

public static class Constants
{
    public const int PackagePurchaseMin = 1;

    /// <summary>For entries whose stock has no end.</summary>
    public const int PackagePurchaseMax = 100;
}
