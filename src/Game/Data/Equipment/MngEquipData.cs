/*
 * Holds the player's equipment as the server's notices report it, and sends the requests to wear,
 * lock, craft, enhance and sell. The send methods don't touch the list; a change shows once a
 * list, update or delete notice has been handled. Marks for new pieces are kept in the options by
 * unique id, and each piece's IsNew is copied from them. Crafting spans two steps: the request
 * arms a flag, and the next update that adds a piece fills EquipMaked.
 */
namespace Common;

/// <summary>The player's equipment.</summary>
public static class MngEquipData
{
    static readonly JoinedList<ulong, CharaEquipData, EquipDataWithMst> m_List =
        new(static data => data.equip_uniqid, static data => new(data));
    /// <summary>
    /// Pieces that nobody wears are grouped under id 0.
    /// </summary>
    static readonly RecordIndex<uint, EquipDataWithMst> s_byChara = new(m_List, static equip => equip.CharaId);
    static readonly MarkList<ulong> s_new = new(static options => options.m_NewEquipUniqueIdList);
    /// <summary>
    /// True from a crafting request until an update notice adds a piece.
    /// </summary>
    static bool m_DoesMakeEquip;

    public static IReadOnlyList<EquipDataWithMst> List => m_List;
    public static List<EquipDataWithMst> NotEquippedList => [.. m_List.Where(static equip => !equip.IsEquipped)];

    /// <summary>What the last crafting has made: the first new piece since it was asked for.</summary>
    public static EquipDataWithMst? EquipMaked { get; private set; }

    public static void Init()
    {
        m_List.Clear();
        (EquipMaked, m_DoesMakeEquip) = (null, false);
    }

    public static void RegisterNotify() => Protocol.ClientProtocol
        .Recv_equip_list_notify_completed(static notify => ResetEquip(notify.chara_equip_data))
        .Recv_equip_update_notify_completed(static notify => UpdateEquip(notify.chara_equip_data))
        .Recv_equip_delete_notify_completed(static notify => DeleteEquip(notify.chara_equip_data));

    public static EquipDataWithMst? FindByUniqueId(ulong equipUniqueId) => m_List.Find(equipUniqueId);

    /// <summary>What the character wears.</summary>
    public static IReadOnlyList<EquipDataWithMst> FindAllByCharaId(uint charaId) => s_byChara.All(charaId);

    /// <summary>
    /// Takes the highest unique id as the latest; null when there is no equipment.
    /// </summary>
    public static EquipDataWithMst? FindLatest() => m_List.MaxBy(static equip => equip.EquipUniqueId);

    public static EquipDataWithMst? FindLatestByEquipId(uint equipId) =>
        m_List.Where(equip => equip.EquipId == equipId).MaxBy(static equip => equip.EquipUniqueId);

    /// <summary>
    /// The marks go first, because IsNew is then computed from those that remain.
    /// </summary>
    public static void ProcessReadEquip(ulong[] equipUniqueIds)
    {
        s_new.Remove(equipUniqueIds);
        UpdateEquipRead();
    }

    /// <param name="equipUniqueIds">In the order of their places on the character.</param>
    public static void SendSetCharaEquip(uint charaId, ulong[] equipUniqueIds, Action<RESULT_CODE>? onCompleted) => Protocol.ClientProtocol
        .Recv_set_equip_deck_list_r_completed_once(answer => onCompleted.Call(answer.ResultCode))
        .send_set_equip_deck_list(charaId, [.. equipUniqueIds.Select(static (id, i) => new CharaEquipDeckData((uint)i + 1, id))]);

    public static void SendLockEquip(ulong equipUniqueId, bool isLock, Action<RESULT_CODE>? onCompleted) => Protocol.ClientProtocol
        .Recv_update_equip_detail_r_completed_once(answer => onCompleted.Call(answer.ResultCode))
        .send_update_equip_detail(equipUniqueId, (byte)(isLock ? 1 : 0));

    public static void SendGetEquip(Action<RecvGetEquipListR> onCompleted) => Protocol.ClientProtocol
        .Recv_get_equip_list_r_completed_once(onCompleted)
        .send_get_equip_list();

    public static void SendMakeEquip(uint recipeId, ulong[] materialUniqueIds, Action<RecvCreateEquipByRecipeR> onCompleted)
    {
        // Comes before the request is sent, so that the piece is caught whether its notice arrives
        // before or after the answer.
        AwaitMadeEquip();
        Protocol.ClientProtocol
            .Recv_create_equip_by_recipe_r_completed_once(onCompleted)
            .send_create_equip_by_recipe(recipeId, materialUniqueIds);
    }

    /// <summary>The lesson's piece comes with the end of the lesson.</summary>
    public static void SendMakeEquipTutorial(Action? onCompleted)
    {
        AwaitMadeEquip();
        MngSubTutorialData.SendUpdateSubTutorialId(SUB_TUTORIAL_ID.WORK_SHOP, onCompleted);
    }

    public static void SendEnhanceEquip(ulong baseUniqueId, ulong[] materialUniqueIds, Action<RecvCombineEquipR> onCompleted) =>
        Protocol.ClientProtocol
            .Recv_combine_equip_r_completed_once(onCompleted)
            .send_combine_equip(baseUniqueId, materialUniqueIds);

    public static void SendSellEquip(ulong[] equipUniqueIds, Action<RecvSellEquipR> onCompleted) => Protocol.ClientProtocol
        .Recv_sell_equip_r_completed_once(onCompleted)
        .send_sell_equip(equipUniqueIds);

    /// <summary>
    /// Drops the previous result too, so EquipMaked is null until the new piece arrives.
    /// </summary>
    static void AwaitMadeEquip() => (EquipMaked, m_DoesMakeEquip) = (null, true);

    /// <summary>
    /// Adds no marks: a piece from the full list is new only if its id was marked before.
    /// </summary>
    static void ResetEquip(CharaEquipData[] datas)
    {
        m_List.Reset(datas);
        UpdateEquipRead();
    }

    /// <summary>Only pieces that come this way are new to the player.</summary>
    static void UpdateEquip(CharaEquipData[] datas)
    {
        // Holds the pieces that weren't in the list yet; those that were only changed, by locking
        // for instance, are not among them and so don't become new.
        var added = m_List.Merge(datas);
        // An update that only changes held pieces leaves the flag up. If one notice adds two
        // pieces, the first is taken and the flag falls, so later additions don't replace it.
        if (m_DoesMakeEquip && added.Count > 0) (EquipMaked, m_DoesMakeEquip) = (added[0], false);
        s_new.Add(added.Select(static equip => equip.EquipUniqueId));
        UpdateEquipRead();
    }

    static void DeleteEquip(CharaEquipData[] datas)
    {
        var deleted = datas.Select(static data => data.equip_uniqid).ToHashSet();
        m_List.RemoveAll(equip => deleted.Contains(equip.EquipUniqueId));
        // The marks go with the pieces, or their ids would stay in the options. The remaining
        // pieces keep their marks, so IsNew needs no refresh.
        s_new.Remove(deleted);
    }

    /// <summary>
    /// Has to run after each change that adds pieces or alters the marks, since IsNew doesn't
    /// follow them by itself. It overwrites the value on all pieces, so setting IsNew directly on
    /// one lasts only until the next call.
    /// </summary>
    static void UpdateEquipRead()
    {
        var marked = s_new.ToSet();
        foreach (var equip in m_List) equip.IsNew = marked.Contains(equip.EquipUniqueId);
    }
}
