namespace Velda;

/// <summary>One thing that can be known of a slayer, and whether the player knows it.</summary>
/// <param name="Count">Gifts that have counted towards it.</param>
public sealed record ProfileEntry(CharaProfileMst Row, bool IsOpen, bool IsNew, uint Count)
{
    public static bool IsUnseen(CharaProfileData data) => data is { is_open_flag: 1, is_read_flag: 0 };

    /// <summary>An entry without an episode is open from the start, and never new.</summary>
    public static List<ProfileEntry> AllOf(uint charaId)
    {
        var known = MngCharaData.FindCharaDetailData(charaId)?.chara_profile_data;
        return CharaProfileMstTable.Instance.FindAll(row => row.CharaId == charaId).ConvertAll(row =>
            row.EpisodeId != 0 && known?.FirstOrDefault(data => data.profile_id == row.ProfileId) is { } data
                ? new ProfileEntry(row, data.is_open_flag == 1, IsUnseen(data), data.now_count)
                : new ProfileEntry(row, IsOpen: row.EpisodeId == 0 && known is not null, IsNew: false, Count: 0));
    }
}
