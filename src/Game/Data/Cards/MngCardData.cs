/*
 * Holds the player's cards in mList, by unique id, and the ids of cards marked as new in s_new,
 * which is kept in the options. Once RegisterNotify has run, server notices replace, merge or
 * delete cards. IsNew on each card is only a copy of its mark, so UpdateCardRead has to follow a
 * change that can alter it. The Send methods pass a request to the server and hand back its
 * answer; they don't touch mList themselves.
 */
namespace Common;

/// <summary>The player's spirit cards.</summary>
public static class MngCardData
{
    static readonly JoinedList<ulong, CardData, CardDataWithMst> mList = new(static data => data.card_uniqid, static data => new(data));
    static readonly MarkList<ulong> s_new = new(static options => options.m_NewCardUniqueIdList);

    public static IReadOnlyList<CardDataWithMst> List => mList;
    public static int Count => mList.Count;
    public static CardDataWithMst? LastestCard => mList.LastOrDefault();

    /// <summary>All but one card of each character that the player doesn't have yet: that one comes with the character.</summary>
    public static List<CardDataWithMst> ReleasedCharaCardList
    {
        get
        {
            var closed = MngCharaData.List.Where(static chara => chara.ReleaseFlag == IS_RELEASE_FLAG.CLOSE)
                .Select(static chara => chara.CharaId).ToHashSet();
            // Remove is true only when it takes an id out, so the first card of a closed character
            // is dropped and later ones stay. With character 5 closed and cards A and B both
            // showing it, A goes and B is kept. Materials are tested first, so that one never uses
            // up its character's id.
            return [.. mList.Where(card => card.IsConmbinMtl || !closed.Remove(card.MainCharaId))];
        }
    }

    public static CardDataWithMst? FindAtCardUniqueId(ulong cardUniqueId) => mList.Find(cardUniqueId);

    public static void Init() => mList.Clear();

    public static void RegisterNotify() => Protocol.ClientProtocol
        .Recv_card_list_notify_completed(static notify => ResetCardData(notify.card_data))
        .Recv_card_update_notify_completed(static notify => UpdateCardData(notify.card_data))
        .Recv_card_delete_notify_completed(static notify => DeleteCardData(notify.card_data));

    public static void ProcessReadCard(ulong[] cardUniqueIds)
    {
        s_new.Remove(cardUniqueIds);
        UpdateCardRead();
    }

    public static void ProcessReadCardAll()
    {
        s_new.RemoveAll(static _ => true);
        UpdateCardRead();
    }

    /// <summary>
    /// The one-time handler is set before the request goes out, so that the answer finds it in
    /// place.
    /// </summary>
    public static void SendSellCard(IEnumerable<ulong> cardUniqueIds, Action<RESULT_CODE> onCompleted) => Protocol.ClientProtocol
        .Recv_sell_card_r_completed_once(answer => onCompleted(answer.ResultCode))
        .send_sell_card([.. cardUniqueIds]);

    public static void SendCombineCard(
        CardDataWithMst baseCard, IEnumerable<CardDataWithMst> materials, Action<RecvCombineCardR> onCompleted) =>
        Protocol.ClientProtocol
            .Recv_combine_card_r_completed_once(onCompleted)
            .send_combine_card(baseCard.CardUniqueId, [.. materials.Select(static card => card.CardUniqueId)]);

    public static void SendEvoCard(CardDataWithMst card, Action<RESULT_CODE>? onCompleted) => Protocol.ClientProtocol
        .Recv_evo_card_r_completed_once(answer => onCompleted.Call(answer.ResultCode))
        .send_evo_card(card.CardUniqueId);

    public static void SendEquipCard(uint charaId, CardDataWithMst card, Action<RESULT_CODE>? onCompleted) => Protocol.ClientProtocol
        .Recv_update_main_card_r_completed_once(answer => onCompleted.Call(answer.ResultCode))
        .send_update_main_card(charaId, card.CardUniqueId);

    public static void SendDetailCard(CardDataWithMst card, byte IsLock, byte IsViewEvoCard, Action<RESULT_CODE>? onCompleted) =>
        Protocol.ClientProtocol
            .Recv_update_card_detail_r_completed_once(answer => onCompleted.Call(answer.ResultCode))
            .send_update_card_detail(card.CardUniqueId, IsLock, IsViewEvoCard);

    public static void ResetCardData(CardData[] datas)
    {
        mList.Reset(datas);
        UpdateCardRead();
    }

    /// <summary>Only cards that come this way are new to the player.</summary>
    static void UpdateCardData(CardData[] datas)
    {
        // Merge has to come first, as its result names the cards to mark; the refresh then carries
        // the marks over to IsNew.
        s_new.Add(mList.Merge(datas).Select(static card => card.CardUniqueId));
        UpdateCardRead();
    }

    static void DeleteCardData(CardData[] datas)
    {
        // Ids that the player doesn't hold are left out. The set is filled before RemoveAll, since
        // the lookup needs the cards still in the list.
        var deleted = datas.Select(static data => data.card_uniqid).Where(static id => mList.Find(id) != null).ToHashSet();
        mList.RemoveAll(card => deleted.Contains(card.CardUniqueId));
        s_new.Remove(deleted);
    }

    static void UpdateCardRead()
    {
        var marked = s_new.ToSet();
        foreach (var card in mList) card.IsNew = marked.Contains(card.CardUniqueId);
    }
}
