/*
 * Collects the ids of the album pages that the server's notices name and remembers which were
 * looked at. Pages only accumulate until Init.
 */
namespace Common;

/// <summary>The pages of the equipment album that the player has, and which of them were looked at.</summary>
public static class MngEquipAlbumData
{
    static readonly List<uint> m_List = [];
    /// <summary>
    /// These marks belong to the options and not to the list, so Init leaves them alone.
    /// </summary>
    static readonly MarkList<uint> s_read = new(static options => options.m_ReadEquipAlbumIdList);

    public static IReadOnlyList<uint> List => m_List;

    public static void Init() => m_List.Clear();

    public static void RegisterNotify() => Protocol.ClientProtocol.Recv_equip_album_notify_completed(static notify => UpdateData(
        notify.chara_equip_album_data.Select(static page => page.equip_id)));

    public static void SendGetAlbum(Action? onCompleted) => Protocol.ClientProtocol
        .Recv_get_equip_album_list_r_completed_once(answer => answer.ShowThen(onCompleted))
        .send_get_equip_album_list();

    public static void ProcessRead(uint[]? equipIds) => s_read.Add(equipIds ?? []);

    public static bool IsRead(uint equipId) => s_read.Contains(equipId);

    /// <summary>
    /// Skips ids that are held, repeated or without a design row: with 1 and 2 held, a message of
    /// 2, 3, 3 adds only 3.
    /// </summary>
    static void UpdateData(IEnumerable<uint> equipIds) =>
        m_List.AddRange([.. equipIds.Except(m_List).Where(static id => EquipMstTable.Get(id) != null)]);
}
