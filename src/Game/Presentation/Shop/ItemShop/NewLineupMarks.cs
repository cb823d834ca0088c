namespace ItemShop;

/// <summary>Which line-ups are still new to the player. The options remember each from its announcement until it is first tapped.</summary>
public static class NewLineupMarks
{
    static OptionSaveData Options => SaveDataManager.Instance.OptionSaveData;

    static List<NewFlag> Marks => Options.m_CloudData!.m_NewShopLineupList;

    public static bool IsNew(uint lineupId) => Marks.Exists(mark => mark.id == lineupId && mark.isNew);

    public static bool HasNew(uint shopId) =>
        Marks.Exists(mark => mark.isNew && ShopLineupMstTable.ByShopLineupId.First(mark.id)?.ShopId == shopId);

    /// <summary>Marks what the shops call new, unless it has been marked before.</summary>
    public static void Announce()
    {
        var added = MngShopData.List.SelectMany(static shop => shop.shop_lineup_data).Select(static lineup => lineup.shop_lineup_id)
            .Where(static id => ShopLineupMstTable.ByShopLineupId.First(id) is { NewLineupFlag: > 0 })
            .Except(Marks.Select(static mark => mark.id)).ToList();
        if (added.Count == 0) return;
        Marks.AddRange(added.Select(static id => new NewFlag { id = id, isNew = true }));
        Options.Save();
    }

    public static void Clear(uint lineupId)
    {
        if (Marks.Find(mark => mark.id == lineupId) is not { isNew: true } seen) return;
        seen.isNew = false;
        Options.Save();
    }
}
