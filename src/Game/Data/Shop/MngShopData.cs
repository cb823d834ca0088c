/*
 * Keeps the shops by id and derives two views of their lineups: joined lineups per shop, and the
 * orbs sold for money. Notices reach SetShopData, which merges the named shops into the list, and
 * FillLineups then rebuilds both views from the whole list. Whatever changes the list must
 * therefore call FillLineups afterwards, as Init and SetShopData do.
 */
namespace Common;

/// <summary>The shops and what they offer.</summary>
public static class MngShopData
{
    /// <summary>The shop in which orbs are bought with money.</summary>
    const uint BillingShopId = 1;

    static readonly RecordList<uint, ShopData> m_List = new(static shop => shop.shop_id);
    static readonly Dictionary<uint, List<ShopLineupDataWithMst>> m_ShopLineupListDictionary = [];
    static readonly List<ShopLineuBillingData> m_ShopLineupBillingList = [];

    public static IReadOnlyList<ShopData> List => m_List;
    public static int Count => m_List.Count;

    public static void Init()
    {
        m_List.Clear();
        // With no shops left this empties both views.
        FillLineups();
    }

    public static void RegisterNotify() =>
        Protocol.ClientProtocol.Recv_shop_data_list_notify_completed(static notify => SetShopData(notify.shop_data));

    public static ShopData? GetShopData(uint shopId) => m_List.Find(shopId);

    public static ShopData[] GetShopData() => [.. m_List];

    /// <summary>Null for a shop that isn't there. What is sold for money is in <see cref="GetShopLineupBillingList"/>.</summary>
    public static IReadOnlyList<ShopLineupDataWithMst>? GetShopLineupList(uint shopId) =>
        m_ShopLineupListDictionary.GetValueOrDefault(shopId);

    /// <summary>
    /// A copy, so the caller may sort or change it without touching the store.
    /// </summary>
    public static List<ShopLineuBillingData> GetShopLineupBillingList() => [.. m_ShopLineupBillingList];

    public static void SendGetShopList(Action<RecvGetShopListR> onComplete) => Protocol.ClientProtocol
        .Recv_get_shop_list_r_completed_once(onComplete)
        .send_get_shop_list();

    /// <summary>
    /// Changes nothing in the store; the caller handles the answer.
    /// </summary>
    public static void SendPurchase(uint shopId, uint shopLineupId, uint amount, Action<RecvShopBuyR> onComplete) => Protocol.ClientProtocol
        .Recv_shop_buy_r_completed_once(onComplete)
        .send_shop_buy(shopId, shopLineupId, amount);

    /// <summary>Shops that aren't named stay as they are.</summary>
    public static void SetShopData(ShopData[] datas)
    {
        // A shop already held is replaced whole, lineups included, and keeps its place; a new one
        // goes to the end.
        m_List.Put(datas);
        FillLineups();
    }

    static void FillLineups()
    {
        m_ShopLineupListDictionary.Clear();
        // The billing shop also gets an entry, but an empty one, so asking for its lineup gives an
        // empty list and not null. Elsewhere, lineups without rewards or without a design row are
        // dropped. The lists are new each time, so one fetched earlier keeps the old offers.
        foreach (var shop in m_List)
            m_ShopLineupListDictionary[shop.shop_id] = shop.shop_lineup_data
                .Where(lineup => shop.shop_id != BillingShopId && lineup.shop_reward_data.Length > 0)
                .JoinAll(static lineup => new ShopLineupDataWithMst(lineup));
        m_ShopLineupBillingList.Clear();
        // Without a billing shop the view is empty. Of equal lineup ids the first counts. A lineup
        // without a row fails the comparison with ANDROID, which is why the row can't be null in
        // the last step.
        m_ShopLineupBillingList.AddRange((m_List.Find(BillingShopId)?.shop_lineup_data ?? [])
            .DistinctBy(static lineup => lineup.shop_lineup_id)
            .Select(static lineup => (lineup, row: ShopLineupBillingMstTable.FindRow(lineup.shop_lineup_id)))
            .Where(static sold => sold.row?.OsType == OS_TYPE.ANDROID)
            .Select(static sold => new ShopLineuBillingData(sold.lineup, sold.row!)));
    }

    /// <summary>Orbs that are sold for money.</summary>
    public sealed record ShopLineuBillingData(ShopLineupData m_ShopLineupData, ShopLineupBillingMst m_Mst);
}
