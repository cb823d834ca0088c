namespace Velda;

/// <summary>The result of the last race, as its screens read it.</summary>
public sealed partial class QuestResultSceneData
{
    const char Achieved = '1';

    public static QuestResultSceneData Instance { get; } = new();

    public StageDataWithMst StageData { get; private set; } = null!;
    public CourseDataWithMst CourseData { get; private set; } = null!;
    public TeamDataWithMst TeamData { get; private set; } = null!;
    public RaceResultData RaceResultData { get; private set; } = null!;
    public EventRaceResultData? EventRaceResultData { get; private set; }

    public ExpUpdateData PlayerUpdateData { get; private set; } = null!;
    public IReadOnlyList<ExpUpdateData> CharaUpdateDataList { get; private set; } = [];
    public ExpUpdateData FameUpdateData { get; private set; } = null!;
    public IReadOnlyList<CharaChallengeGroupData> CharaChallengeUpdateList { get; private set; } = [];

    /// <summary>The wish of a member for something that this race has brought.</summary>
    public CharaRequestDataWithMst? CharaRequestData { get; private set; }

    /// <summary>What the member gave in return.</summary>
    public CharaResponseData? CharaResponseData { get; private set; }
    public bool ClearsCourseFirstTime { get; private set; }
    public bool IsRewardOverflow => MngQuestData.IsRaceRewardOverflow;

    /// <summary>The leader first.</summary>
    public IEnumerable<uint> TeamCharaIds =>
        TeamData.CharaPostionDatas.OrderBy(static at => at.position_id).Select(static at => at.chara_id);

    public bool IsPlayCrimsonRash => Course.crimson_result == 1;
    public bool IsPlayTowerEvent => !IsPlayCrimsonRash && TowerEventDtlMst != null;

    /// <summary>No challenge was judged when the tower has begun anew during the race: then it was a first clear again.</summary>
    public bool IsPlayClearedTower =>
        IsPlayTowerEvent && MngTowerEventData.IsPrevCourseCleared && EventRaceResultData is not { challenge_bonus: "" };

    public bool IsPlayNotClearTower => IsPlayTowerEvent && !IsPlayClearedTower;
    public bool IsMissionComplete => CourseData.IsCompMission;

    /// <summary>The floor, if the course is one of the tower.</summary>
    public EventCourseDetailMst? TowerEventDtlMst =>
        EventCourseDetailMstTable.ByCourseId.All(CourseData.CourseId)
            .FirstOrDefault(static row => row.EventId == MngTowerEventData.TowerEventId);

    CourseUpdateData Course => RaceResultData.course_update_data;

    /// <summary>False, and nothing changes, when the stores know of no race that has been run.</summary>
    public bool Init()
    {
        if (MngQuestData.SelectTeamData is not { } team || MngQuestData.RaceResultData is not { } result
            || MngQuestData.GetCourseData(result.course_update_data.course_id) is not { } course
            || MngQuestData.GetStageData(course.StageId) is not { } stage) return false;

        Set(team, stage, course, result, MngQuestData.EventRaceResultData);
        IsDummy = false;
        CharaRequestData = MngCharaRequestData.CharaRequestDataList.Find(IsFulfilled);
        CharaChallengeUpdateList = MngQuestData.CharaChallengeUpdateList;
        ClearsCourseFirstTime = course.IsClear && !MngQuestData.IsSelectCourseClearBeforePlaying;
        return true;
    }

    public uint PositionId2CharaId(uint positionId) =>
        Array.Find(TeamData.CharaPostionDatas, at => at.position_id == positionId)?.chara_id ?? 0;

    public CharaDataWithMst? GetDeckChara(uint positionId) => MngCharaData.FindAtCharaId(PositionId2CharaId(positionId));

    /// <summary>What the race has changed for a member.</summary>
    public CharaUpdateData? GetCharaUpdate(uint charaId) =>
        Array.Find(RaceResultData.chara_update_data, update => update.chara_id == charaId);

    public CharaFriendshipData[] GetAddedFriendshipExp(uint positionId) =>
        GetCharaUpdate(PositionId2CharaId(positionId))?.chara_friendship_data ?? [];

    /// <summary>The limits that have risen with the player's rank.</summary>
    public PlayerParamSet[] GetPlayerRankupParams()
    {
        var update = RaceResultData.player_update_data;
        PlayerParamSet[] limits =
            [new(PlayerParam.Stamina, update.stamina_max), new(PlayerParam.Friend, update.friend_max),
                new(PlayerParam.Expedition, update.expedition_max)];
        return Array.FindAll(limits, static limit => limit.Value != 0);
    }

    /// <summary>The place; 0 after a defeat.</summary>
    public byte GetRaceResult() => Course.race_result;
    public uint GetRecordTime() => Course.course_record_time;
    public uint GetAddedGold() => RaceResultData.player_update_data.money;
    public uint GetAddedCrimson() => MngQuestData.CrimsonPoint;
    public uint GetAddedPhantomPoint() => EventRaceResultData == null ? 0 : TowerEventDtlMst?.PhantomPoint ?? 0;

    /// <summary>For each mission, whether this race was the first to achieve it; on a floor of the tower, whether it did at all.</summary>
    public bool[] GetClearMission() => Flags(Course.race_mission);
    public bool[] GetClearTowerEventChallengeMission() => Flags(EventRaceResultData?.challenge_bonus ?? "");

    /// <summary>The episodes about a stage or a character that this race has opened.</summary>
    public IEnumerable<EpisodeDetailDataWithMst> GetOpenedEpisodes(EPISODE_TYPE type, uint categoryId) =>
        MngEpisodeData.UpdateDataList.Where(group => group.EpisodeType == type && group.CategoryId == categoryId)
            .SelectMany(static group => group.DetailData).Where(static episode => episode.IsOpen);

    public bool CheckChallengeClear(uint positionId) =>
        CharaChallengeUpdateList.Any(group => group.chara_id == PositionId2CharaId(positionId) && group.is_clear_flag != 0);

    public string GetCharaTitleName(uint positionId) => GetDeckChara(positionId)?.TitleName ?? "";

    /// <summary>0 when the race has opened none for this member.</summary>
    public uint GetPrivateEpisodeId(uint positionId) =>
        GetOpenedEpisodes(EPISODE_TYPE.PRIVATE, PositionId2CharaId(positionId)).FirstOrDefault()?.EpisodeId ?? 0;

    /// <summary>Grants the wish. Afterwards <see cref="CharaResponseData"/> is the gift in return, if there is one.</summary>
    public void SendRespondCharaRequest(Action onComplete)
    {
        if (IsDummy) onComplete();
        else MngCharaRequestData.SendUpdateCharaRequestData(CharaRequestData!, () =>
        {
            CharaResponseData = MngCharaRequestData.CharaResponseData;
            onComplete();
        });
    }

    void Set(TeamDataWithMst team, StageDataWithMst stage, CourseDataWithMst course, RaceResultData result, EventRaceResultData? ofEvent)
    {
        (TeamData, StageData, CourseData, RaceResultData, EventRaceResultData) = (team, stage, course, result, ofEvent);
        PlayerUpdateData = ExpUpdateData.CreateFromPlayer(result.player_update_data);
        CharaUpdateDataList =
            [.. team.CharaPostionDatas.Select(at => ExpUpdateData.CreateFromChara(GetCharaUpdate(at.chara_id), at.position_id)).NotNull()];
        FameUpdateData = ExpUpdateData.CreateFromFame(result, stage);
    }

    static bool[] Flags(string marks) => [.. marks.Select(static mark => mark == Achieved)];
}

/// <summary>A limit that grows with the player's rank.</summary>
public enum PlayerParam
{
    Stamina = 0,
    Friend = 1,
    Expedition = 2,
}

public readonly record struct PlayerParamSet(PlayerParam Param, uint Value);
