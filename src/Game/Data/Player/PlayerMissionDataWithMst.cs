/*
 * Joins a mission record with its master row and offers both as one set of read-only properties.
 * The row is looked up once, at construction, by mission_id, and supplies titles, reward and
 * sorting; progress, limits and flags come from the record.
 */
namespace Common;

/// <summary>One of the player's missions.</summary>
public sealed class PlayerMissionDataWithMst(MISSION_CATEGORY category, MissionData data)
{
    const string DateFormat = "MM/dd HH:mm";

    readonly PlayerMissionMst mMst = PlayerMissionMstTable.Require(data.mission_id);

    public MissionData MissionData => data;
    public MissionIdData MissionIdData { get; } = new(data.mission_id, data.mission_date);
    public MISSION_CATEGORY MissionCategory => category;

    public uint MissionId => MissionData.mission_id;
    public uint MissionDate => MissionData.mission_date;
    /// <summary>
    /// Capped at the goal: a count of 12 towards a goal of 10 reads as 10.
    /// </summary>
    public uint MissionNowCount => Math.Min(MissionData.now_count, MissionGoalCount);
    public uint MissionGoalCount => MissionData.goal_count;
    public uint MissionLimitDate => MissionData.limit_mission_time;
    public uint MissionRewardLimitDate => MissionData.limit_reward_time;

    /// <summary>The reward can be collected.</summary>
    public bool IsClear => MissionData.is_clear_flag == 1;
    public byte ReadFlag => MissionData.is_read_flag;
    public bool IsRead => ReadFlag == (byte)IS_READ_FLAG.READ;

    public uint EventId => mMst.EventId;
    public REWARD_TYPE RewardType => mMst.RewardType;
    public uint RewardId => mMst.DetailId;
    public uint RewardAmount => mMst.Amount;
    public uint SortId => mMst.SortId;
    public string MissionDetailTitle => mMst.MissionTitle;
    public string MissionDetail => mMst.MissionDetail;
    public bool SpecialNotifyFlag => mMst.SpecialNotifyFlag == 1;
    public string RewardName => RewardUtils.GetRewardName(RewardType, RewardId, isSupplement: false);
    public string RewardNameAmount => RewardUtils.GetRewardNameAmount(RewardType, RewardId, RewardAmount);

    public string MissionLimitDateToString() => ToText(MissionLimitDate);
    public string MissionRewardLimitDateToString() => ToText(MissionRewardLimitDate);
    public string MissionDateToString() => ToText(MissionDate);

    /// <summary>
    /// A time of 0 gives an empty text instead of the formatted start of the epoch. The invariant
    /// culture keeps the separators fixed, since '/' and ':' in a custom format otherwise turn into
    /// those of the current culture, such as 03.05 for 03/05.
    /// </summary>
    static string ToText(uint time) =>
        time == 0 ? "" : UNIXTime.ToDateTime(time).ToString(DateFormat, System.Globalization.CultureInfo.InvariantCulture);
}
