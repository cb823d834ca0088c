/*
 * Keeps the list of gachas and the outcome of the latest draw in static lists. RegisterNotify
 * connects the lasting handlers that fill the gachas, the results and the extras from the server's
 * notices. SendRunGacha empties the old outcome, listens once for the ids of new things and sends
 * the draw; its answer only decides which callback runs.
 */
namespace Common;

/// <summary>The gachas, and what the last draw has given.</summary>
public static class MngGachaData
{
    static readonly List<GachaDataWithMst> m_GachaList = [];
    static readonly List<GachaResultDataWithMst> m_ResultList = [];
    static readonly List<GachaResultDataWithMst> m_OmakeList = [];

    public static IReadOnlyList<GachaDataWithMst> GachaList => m_GachaList;
    public static IReadOnlyList<GachaResultDataWithMst> ResultList => m_ResultList;

    /// <summary>What came on top of the last draw.</summary>
    public static IReadOnlyList<GachaResultDataWithMst> OmakeList => m_OmakeList;

    // What the player had never had before the last draw.

    public static IReadOnlyList<uint> NewCardIdList { get; private set; } = [];
    public static IReadOnlyList<uint> NewEquipIdList { get; private set; } = [];
    public static IReadOnlyList<uint> NewItemIdList { get; private set; } = [];

    /// <summary>
    /// Forgets the data only; handlers that are registered stay so.
    /// </summary>
    public static void Init()
    {
        m_GachaList.Clear();
        ClearResults();
    }

    public static void RegisterNotify() => Protocol.ClientProtocol
        .Recv_gacha_info_notify_completed(static notify => SetGachaList(notify.gacha_data))
        .Recv_gacha_result_list_notify_completed(static notify =>
        {
            // Both lists come from one notice and are replaced together, so the extras belong to
            // the results beside them.
            SetResultList(notify.gacha_result_data);
            SetOmakeList(notify.gacha_omake_data);
        });

    /// <summary>
    /// Nothing of the answer is stored here: it goes to the caller, and the list changes through
    /// the gacha info notice.
    /// </summary>
    public static void SendGetGacha(Action<RecvGetGachaListR> onComplete) => Protocol.ClientProtocol
        .Recv_get_gacha_list_r_completed_once(onComplete)
        .send_get_gacha_list();

    /// <param name="onComplete">Told of a success only; a failure is shown to the player.</param>
    /// <param name="onRefused">After the player has read why.</param>
    public static void SendRunGacha(uint gachaId, uint runCount, uint ticketId, Action? onComplete, Action? onRefused = null)
    {
        // Must come before the request: a kind for which no notice arrives then stays empty
        // instead of showing the ids of the draw before.
        ClearResults();
        Protocol.ClientProtocol
            .Recv_new_card_list_notify_completed_once(static notify => NewCardIdList = notify.new_card_id_list)
            .Recv_new_equip_list_notify_completed_once(static notify => NewEquipIdList = notify.new_equip_id_list)
            .Recv_new_item_list_notify_completed_once(static notify => NewItemIdList = notify.new_item_id_list)
            .Recv_run_gacha_r_completed_once(answer => Dialog.ResultCodeDialog(answer.ResultCode, onComplete, onRefused))
            .send_run_gacha(gachaId, runCount, ticketId);
    }

    public static void SetGachaList(GachaData[] datas)
    {
        m_GachaList.Clear();
        // A gacha whose design row is missing is left out with a line in the log.
        m_GachaList.AddRange(datas.JoinAll(static data => new GachaDataWithMst(data)));
    }

    public static void SetResultList(GachaResultData[] datas) => Replace(m_ResultList, datas);

    public static void SetOmakeList(GachaResultData[] datas) => Replace(m_OmakeList, datas);

    /// <summary>
    /// Refills the same list, so whoever holds ResultList or OmakeList sees the new draw. Unlike
    /// the gachas, a result without a design row is kept, with rarity NONE.
    /// </summary>
    static void Replace(List<GachaResultDataWithMst> list, GachaResultData[] datas)
    {
        list.Clear();
        list.AddRange(datas.Select(static data => new GachaResultDataWithMst(data)));
    }

    static void ClearResults()
    {
        m_ResultList.Clear();
        m_OmakeList.Clear();
        (NewCardIdList, NewEquipIdList, NewItemIdList) = ([], [], []);
    }
}
