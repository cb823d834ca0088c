/*
 * Wraps the server's record of one request and finds its names and icons in the master tables. Set
 * only swaps Data; the rest is worked out at each read, so nothing else needs an update, and a
 * missing row gives an empty string. The time left depends on the start time and the configured
 * length, and both isExist and the share build on GetAtLastTimeSec.
 */
namespace Common;

/// <summary>A character's wish: a course to be cleared for it in time.</summary>
public sealed class CharaRequestDataWithMst(CharaRequestData data) : IJoinedRecord<CharaRequestData>
{
    public CharaRequestData Data { get; private set; } = data;

    public void Set(CharaRequestData data) => Data = data;

    public uint CharaId => Data.chara_id;
    public uint StageId => Data.stage_id;
    public uint RaceId => Data.race_id;
    public uint CourseId => Data.course_id;
    public uint RequestStartTime => Data.request_start_time;
    public REWARD_TYPE RewardType => (REWARD_TYPE)Data.reward_type;
    public uint DetailId => Data.detail_id;
    public uint Amount => Data.amount;

    public string CharaName => CharaMstTable.FindRow(CharaId)?.CharaName ?? "";
    public string StageName => StageMstTable.FindRow(StageId)?.StageName ?? "";
    public string RaceName => RaceMstTable.FindRow(RaceId)?.RaceName ?? "";
    public string CourseName => CourseMstTable.FindRow(CourseId)?.CourseName ?? "";
    public string CharaIconName => IconSpriteName;
    public string IconAtlasName => CharaImageMstTable.FindRow(CharaId)?.RaceSubAtlasName ?? "";
    public string IconSpriteName => CharaImageMstTable.FindRow(CharaId)?.RaceSubSpriteName ?? "";
    public string StageIconAtlasName => WorldMapStageMstTable.FindRow(StageId)?.IconAtlasName ?? "";
    public string StageIconSpriteName => WorldMapStageMstTable.FindRow(StageId)?.IconSpriteName ?? "";

    /// <summary>
    /// Without a setting this is 0, and GetAtLastTimePer then gives 0 rather than divide by it.
    /// With 3600 set and 900 seconds left it gives 0.25.
    /// </summary>
    static uint RequestTime => ConfigKey.CHARA_REQUEST_TIME.ToUIntOrDefault(0);

    /// <summary>The wish is there, and there is time left.</summary>
    public bool isExist => Amount != 0 && GetAtLastTimeSec() != 0;

    /// <summary>
    /// The cast drops fractions, so with 0.6 seconds left this is 0 and isExist is already false. A
    /// negative remainder counts as 0.
    /// </summary>
    public uint GetAtLastTimeSec() => (uint)Math.Max(0, MngUserData.GetRemainTime(RequestStartTime, RequestTime).TotalSeconds);

    /// <summary>The share of the time that is left.</summary>
    public float GetAtLastTimePer() => RequestTime == 0 ? 0f : (float)GetAtLastTimeSec() / RequestTime;
}
