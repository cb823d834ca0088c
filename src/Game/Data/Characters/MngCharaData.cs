namespace Common;

/// <summary>Which characters come first in a list.</summary>
public enum SortFlag { Favorite, Normal }

/// <summary>Whether a list holds the characters that have left.</summary>
public enum LeaveCharaFlag { WithIn, WithOut }

/// <summary>The player's characters, and what is known of each one's voices, profile, cards, trials and costumes.</summary>
public static class MngCharaData
{
    static readonly JoinedList<uint, CharaData, CharaDataWithMst> mList = new(static data => data.chara_id, static data => new(data));
    static readonly RecordList<uint, CharaDetailData> mDetailList = new(static data => data.chara_id);
    static readonly RecordIndex<ulong, CharaDataWithMst> s_byCard = new(mList, static chara => chara.CardUniqueId);

    public static IReadOnlyList<CharaDataWithMst> List => mList;
    public static IReadOnlyList<CharaDetailData> DetailList => mDetailList;
    public static int Count => mList.Count;

    public static void Init()
    {
        mList.Clear();
        mDetailList.Clear();
    }

    /// <summary>A list brings characters up to date like an update: nobody is taken away.</summary>
    public static void RegisterNotify() => Protocol.ClientProtocol
        .Recv_chara_list_notify_completed(static notify => SetCharaData(notify.chara_data))
        .Recv_chara_update_notify_completed(static notify => SetCharaData(notify.chara_data))
        .Recv_chara_detail_list_notify_completed(static notify => SetCharaDetailData(notify.chara_detail_data))
        .Recv_update_main_card_r_completed(static answer =>
        {
            if (answer.IsSuccess()) SetCharaData([answer.chara_data]);
        })
        .Recv_chara_challenge_group_update_notify_completed(static notify => SetCharaChallengeData(notify.chara_challenge_group_data))
        .Recv_chara_voice_update_notify_completed(static notify => SetCharaVoiceData(notify.chara_voice_data))
        .Recv_card_album_notify_completed(static notify => SetCharaAlbumData(notify.card_album_data))
        .Recv_chara_profile_list_notify_completed(static notify => SetCharaProfileData(notify.chara_profile_data))
        .Recv_chara_profile_update_notify_completed(static notify => SetCharaProfileData(notify.chara_profile_data))
        .Recv_chara_challenge_group_info_notify_completed(static notify => SetCharaChallengeData([notify.chara_challenge_group_data]))
        .Recv_chara_costume_update_notify_completed(static notify => SetCharaCostumeData(notify.chara_costume_data))
        .Recv_chara_up_status_list_notify_completed(static notify => SetCharaUpStatusData(notify.chara_up_status_data))
        .Recv_chara_up_status_update_notify_completed(static notify => SetCharaUpStatusData(notify.chara_up_status_data));

    /// <summary>The characters that the player has, and on request those that have left, behind them.</summary>
    public static List<CharaDataWithMst> CharaList(SortFlag sortFlag, LeaveCharaFlag leaveCharaFlag)
    {
        var present = mList.Where(static chara => chara.ReleaseFlag == IS_RELEASE_FLAG.NONE);
        if (sortFlag == SortFlag.Favorite)
            present = present.Where(static chara => chara.Favorite <= 1).OrderByDescending(static chara => chara.Favorite);
        if (leaveCharaFlag == LeaveCharaFlag.WithIn)
            present = present.Concat(mList.Where(static chara => chara.ReleaseFlag == IS_RELEASE_FLAG.LEAVE));
        return [.. present];
    }

    public static CharaDataWithMst? FindAtCharaId(uint charaId) => mList.Find(charaId);

    /// <summary>One for each id, null for a character that the player doesn't have.</summary>
    public static List<CharaDataWithMst?> FindAllAtCharaId(uint[] charaIds) => [.. charaIds.Select(mList.Find)];

    /// <summary>Who wears the card. Cards that the player doesn't own have the id 0.</summary>
    public static CharaDataWithMst? FindAtCardUniqueId(ulong cardUniqueId) => cardUniqueId == 0 ? null : s_byCard.First(cardUniqueId);

    public static CharaDetailData? FindCharaDetailData(uint charaId) => mDetailList.Find(charaId);

    public static IS_RELEASE_FLAG GetCharaReleaseFlag(uint charaId) => mList.Find(charaId)?.ReleaseFlag ?? IS_RELEASE_FLAG.CLOSE;

    public static void SendSwitchEquipView(uint charaId, bool adaptEquipView, Action<RecvUpdateCharaViewEquipR> onCompleted) =>
        Protocol.ClientProtocol
            .Recv_update_chara_view_equip_r_completed_once(onCompleted)
            .send_update_chara_view_equip(charaId, (byte)(adaptEquipView ? 0 : 1));

    public static void SetCharaCostumeId(uint charaId, uint costumeId, Action<RESULT_CODE>? onCompleted) => Protocol.ClientProtocol
        .Recv_update_chara_view_costume_r_completed_once(answer => onCompleted.Call(answer.ResultCode))
        .send_update_chara_view_costume(charaId, costumeId);

    public static void SetCharaData(CharaData[] datas) => mList.Merge(datas);

    public static void SetCharaUpStatusData(CharaUpStatusData[] datas)
    {
        foreach (var data in datas) mList.Find(data.chara_id)?.SetUpStatus(data);
    }

    public static void SetCharaDetailData(CharaDetailData[] datas) => mDetailList.Put(datas);

    // What follows belongs to details: it is dropped where these are not known.

    public static void SetCharaChallengeData(CharaChallengeGroupData[] datas)
    {
        foreach (var data in datas)
            if (mDetailList.Find(data.chara_id) is { } detail) detail.chara_challenge_group_data = data;
    }

    /// <summary>The page goes to the first of the card's characters whose details are known.</summary>
    public static void SetCharaAlbumData(CardAlbumData[] datas)
    {
        foreach (var data in datas)
            if (CardMstTable.Get(data.card_id) is { } card
                && mDetailList.FirstOrDefault(detail => card.CharaId.Contains(detail.chara_id)) is { } owner)
                Put(ref owner.card_album_data, data, page => page.card_id == data.card_id);
    }

    public static void SetCharaVoiceData(CharaVoiceData[] datas)
    {
        foreach (var data in datas)
            if (mDetailList.Find(data.chara_id) is { } detail) detail.chara_voice_data = [.. detail.chara_voice_data, data];
    }

    /// <summary>Costumes that are held keep their records: a new record is a new costume.</summary>
    public static void SetCharaCostumeData(CharaCostumeData[] datas)
    {
        foreach (var data in datas)
            if (mDetailList.Find(data.chara_id) is { } detail
                && !Array.Exists(detail.chara_costume_data, costume => costume.chara_costume_id == data.chara_costume_id))
                detail.chara_costume_data = [.. detail.chara_costume_data, data];
    }

    public static void SetCharaProfileData(CharaProfileData[] datas)
    {
        foreach (var data in datas)
            if (mDetailList.Find(data.chara_id) is { } detail)
                Put(ref detail.chara_profile_data, data, entry => entry.profile_id == data.profile_id);
    }

    static void Put<T>(ref T[] held, T data, Predicate<T> isSame)
    {
        var place = Array.FindIndex(held, isSame);
        if (place < 0) held = [.. held, data];
        else held[place] = data;
    }
}
