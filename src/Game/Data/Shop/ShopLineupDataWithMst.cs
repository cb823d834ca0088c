/*
 * Joins a shop offer's record with the master row of the same id, so that callers read both
 * through one object. Price, rewards, limits and dates come from the record; names, icon, flags
 * and display order come from the row. Whether the offer is open is worked out at each reading
 * from TimeManager's clock. Set takes both halves from the other object, which keeps them a
 * matching pair.
 */
using MasterCreator;

namespace Common;

/// <summary>Something that a shop offers.</summary>
public sealed class ShopLineupDataWithMst(ShopLineupData data)
{
    const uint OrbPiecesShopId = 6;
    const uint PhantomPointShopId = 11;

    public ShopLineupData Data { get; private set; } = data;
    /// <summary>
    /// An offer without a row fails here, in construction, so the getters below needn't check for
    /// null.
    /// </summary>
    public ShopLineupMst Mst { get; private set; } =
        ShopLineupMstTable.ByShopLineupId.First(data.shop_lineup_id)
        ?? throw new MissingRowException(typeof(ShopLineupMstTable), data.shop_lineup_id);

    /// <summary>Becomes the same as the other.</summary>
    public void Set(ShopLineupDataWithMst other) => (Data, Mst) = (other.Data, other.Mst);

    public uint LineupId => Data.shop_lineup_id;
    public uint Price => Data.price;
    public CONSUMPTION_TYPE ConsumptionType => Data.getConsumptionType();
    public List<ShopRewardData> RewardDataList => [.. Data.shop_reward_data];
    public int RewardDataCount => Data.shop_reward_data.Length;
    /// <summary>
    /// Null when the offer has no rewards, in which case Amount is 0.
    /// </summary>
    public ShopRewardData? RewardDataFirst => Data.shop_reward_data.FirstOrDefault();

    /// <summary>Several things count as one set.</summary>
    public uint Amount => RewardDataCount > 1 ? 1 : RewardDataFirst?.amount ?? 0;
    public bool IsRepeatLimited => Data.shop_limit_f != 0;
    public uint RepeatRemain => Data.shop_limit;
    /// <summary>
    /// A remainder of 0 counts only when the limit flag is set; an unlimited offer with 0 left is
    /// not sold out.
    /// </summary>
    public bool IsSoldOut => IsRepeatLimited && RepeatRemain == 0;

    public DateTime BeginTime => UNIXTime.ToDateTime(Data.start_date);
    public DateTime EndTime => UNIXTime.ToDateTime(Data.end_date);
    public bool HasEndTime => Data.end_date != 0;
    /// <summary>
    /// Open from the very second of BeginTime up to, but not including, EndTime, because IsOver is
    /// already true at the moment itself.
    /// </summary>
    public bool IsOpen => TimeManager.IsOver(BeginTime) && !IsEnd;
    /// <summary>
    /// An end_date of 0 means no end, so it must be ruled out before it is compared as a date.
    /// </summary>
    public bool IsEnd => HasEndTime && TimeManager.IsOver(EndTime);

    public uint ShopId => Mst.ShopId;
    public string LineupName => Mst.LineupName;
    public string LineupDetail => Mst.LineupDetail;
    public string IconSpriteName => Mst.IconSpriteName;
    public string IconAtlasName => Mst.IconAtlasName;
    public bool IsIconExist => IconSpriteName.Length > 0;
    public bool IsOnSale => Mst.OnSale != 0;
    public bool IsNew => Mst.NewLineupFlag > 0;
    public bool IsTimeLimit => Mst.TimeLimitFlag > 0;
    public bool HidesOnSoldOut => Mst.HidesSoldOutFlag > 0;
    public uint DisplayOrder => Mst.DispRank;

    /// <summary>The standing with the id service from which it is offered.</summary>
    public uint Q3idStatus => Mst.OpenQ3idStatus;
    public bool IsOrbPiecesExchange => ShopId == OrbPiecesShopId;
    public bool IsPhantomPointExchange => ShopId == PhantomPointShopId;
}
