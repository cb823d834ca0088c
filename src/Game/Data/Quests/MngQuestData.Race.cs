/*
 * Carries one race from the request to start it to the view of its result. SendRaceStart clears
 * what the last race left, and once the server accepts, it stores the four selected ids and lets
 * EnterRace settle the team. SendRaceEnd and SendGetRaceResult send these ids back, so they need
 * an accepted start before them. Beside these calls, the handlers set in RegisterRaceNotify fill
 * in the characters, the results and the overflow flags. All of it is static state, and
 * GetWorldData in the other half of the class falls back on the selected world id kept here.
 */
namespace Common;

// The race that is played, from its start to its result.
partial class MngQuestData
{
    const uint DebugWorldId = 1;
    const uint DebugTeamId = 1;

    /// <summary>
    /// Outlives ResetRace: starting a new race leaves the former characters here until
    /// SetRaceCharacters replaces them or InitRace clears them.
    /// </summary>
    static readonly List<CharaDataWithMst> mRaceStartCharaDataList = [];
    static uint mSelectWorldId;
    static uint mSelectStageId;
    static uint mSelectRaceId;
    static uint mSelectCourseId;
    /// <summary>
    /// Kept apart from the judgment's flag because the two answers come separately. With a single
    /// flag, a judgment without overflow would wipe out the overflow of the race before it.
    /// </summary>
    static bool mIsRaceRewardOverflow;
    static bool mIsJudgmentRewardOverflow;

    public static TeamDataWithMst? SelectTeamData { get; private set; }

    /// <summary>The characters as they enter the race.</summary>
    public static IReadOnlyList<CharaDataWithMst> CharaDataList => mRaceStartCharaDataList;

    public static RaceStartDataWithMst? RaceStartData { get; private set; }

    /// <summary>The course had been cleared before this race.</summary>
    public static bool IsSelectCourseClearBeforePlaying { get; private set; }

    /// <summary>Who was guarded from a rival in this race.</summary>
    public static uint CutinRivalGuardCharaId { get; private set; }

    /// <summary>The items that the team took along.</summary>
    public static IReadOnlyList<UseItemData> RaceBuffItemList { get; private set; } = [];

    public static RaceResultData? RaceResultData { get; private set; }
    public static EventRaceResultData? EventRaceResultData { get; private set; }

    /// <summary>Rewards of the race, or of the judgment after it, went to the present box.</summary>
    public static bool IsRaceRewardOverflow => mIsRaceRewardOverflow || mIsJudgmentRewardOverflow;

    /// <summary>The characters' trials that the race has moved on.</summary>
    public static IReadOnlyList<CharaChallengeGroupData> CharaChallengeUpdateList { get; private set; } = [];

    // What the player had never had before the race.

    public static IReadOnlyList<uint> NewCardIdList { get; private set; } = [];
    public static IReadOnlyList<uint> NewEquipIdList { get; private set; } = [];
    public static IReadOnlyList<uint> NewItemIdList { get; private set; } = [];

    /// <summary>The score of the last crimson rush.</summary>
    public static uint CrimsonPoint { get; set; }

    /// <summary>
    /// These four look the object up by id on each call, so they follow the lists when a reload
    /// replaces an object. They give null when the list doesn't hold the id, and the ids are 0
    /// until a start is accepted.
    /// </summary>
    public static WorldDataWithMst? GetSelectWorldData() => GetWorldData(mSelectWorldId);
    public static StageDataWithMst? GetSelectStageData() => GetStageData(mSelectStageId);
    public static RaceDataWithMst? GetSelectRaceData() => GetRaceData(mSelectRaceId);
    public static CourseDataWithMst? GetSelectCourseData() => GetCourseData(mSelectCourseId);

    public static void SetCutinRivalGuardCharaId(uint charaId) => CutinRivalGuardCharaId = charaId;

    /// <summary>
    /// Only takes over the team that is selected now and sends nothing. SendRaceStart drops this
    /// choice again, and EnterRace makes it anew.
    /// </summary>
    public static void CreateRaceStartData() => SelectTeamData = MngTeamData.SelectedTeamData;

    /// <param name="charaTeamId">The team, or on a grand boss's course the character that goes alone.</param>
    /// <param name="onComplete">Told of a success only.</param>
    /// <param name="onFailed">The race hasn't begun. The player has been told why.</param>
    public static void SendRaceStart(
        uint worldId, uint stageId, uint raceId, uint courseId, uint charaTeamId, IReadOnlyList<UseItemData>? raceBuffItemList,
        Action? onComplete, Action? onFailed = null)
    {
        // Comes before the request, not in its answer: RaceStartData is filled by a notify of its
        // own, and a later reset would wipe it if that notify came first. It also means that after
        // a refusal the former race's ids and results are gone.
        ResetRace();
        // A copy, so that changes to the caller's list can't alter what was sent; null counts as
        // no items. ResetRace doesn't touch this list, hence each start has to set it.
        RaceBuffItemList = [.. raceBuffItemList ?? []];
        Protocol.ClientProtocol
            .Recv_get_start_race_r_completed_once(answer => Dialog.ResultCodeDialog(answer.ResultCode, () =>
            {
                (mSelectWorldId, mSelectStageId, mSelectRaceId, mSelectCourseId) = (worldId, stageId, raceId, courseId);
                // Needs the ids from the line above, since it looks up the selected course through
                // them.
                EnterRace(charaTeamId);
                onComplete.Call();
            }, onFailed))
            .send_get_start_race(stageId, raceId, courseId, charaTeamId, [.. RaceBuffItemList]);
    }

    /// <summary>
    /// Stage, race and course aren't parameters: they are the ids stored by the accepted start, and
    /// would be 0 after a reset. onComplete gets the result code whatever it is, so the caller has
    /// to tell success from refusal. The overflow flag is taken from the same answer by the handler
    /// in RegisterRaceNotify.
    /// </summary>
    public static void SendRaceEnd(
        byte raceResult, uint courseRecordTime, bool crimsonResult, uint crimsonPoint, byte escapeBonus,
        RaceCharaRunResultData[] charaDatas, ItemData[] useItems, CutinData[] cutinDatas, Action<RESULT_CODE>? onComplete) =>
            Protocol.ClientProtocol
            .Recv_set_race_result_r_completed_once(answer => onComplete.Call(answer.ResultCode))
            .send_set_race_result(new RaceRunResultData
            {
                race_course_run_result_data = new RaceCourseRunResultData
                {
                    stage_id = mSelectStageId,
                    race_id = mSelectRaceId,
                    course_id = mSelectCourseId,
                    race_result = raceResult,
                    course_record_time = courseRecordTime,
                    crimson_result = crimsonResult ? 1u : 0u,
                    crimson_point = crimsonPoint,
                    escape_bonus = escapeBonus,
                },
                race_chara_run_result_data = charaDatas,
                race_use_item_data = useItems,
                proof_data = [.. MngProofData.GetSpiritBurstProofData()],
                cutin_data = cutinDatas,
            });

    /// <summary>
    /// No ids are sent, and the selected ones stay set afterwards. As with the game over below, a
    /// refusal also reaches onComplete, through its code.
    /// </summary>
    public static void SendRaceRetire(Action<RESULT_CODE>? onComplete) => Protocol.ClientProtocol
        .Recv_set_race_retire_r_completed_once(answer => onComplete.Call(answer.ResultCode))
        .send_set_race_retire([.. MngProofData.GetSpiritBurstProofData()]);

    public static void SendRaceGameOver(Action<RESULT_CODE>? onComplete) => Protocol.ClientProtocol
        .Recv_set_race_game_over_r_completed_once(answer => onComplete.Call(answer.ResultCode))
        .send_set_race_game_over([.. MngProofData.GetSpiritBurstProofData()]);

    public static void SendRaceContinue(Action<RESULT_CODE>? onComplete) => MngBillingAction.SendSetRaceContinue(onComplete);

    /// <summary>
    /// The three lists are emptied before asking, so that if no notify comes for one kind, it reads
    /// as nothing new rather than showing the finds of an earlier race.
    /// </summary>
    public static void SendGetRaceResult(Action<RESULT_CODE>? onComplete)
    {
        (NewCardIdList, NewEquipIdList, NewItemIdList) = ([], [], []);
        Protocol.ClientProtocol
            .Recv_new_card_list_notify_completed_once(static notify => NewCardIdList = notify.new_card_id_list)
            .Recv_new_equip_list_notify_completed_once(static notify => NewEquipIdList = notify.new_equip_id_list)
            .Recv_new_item_list_notify_completed_once(static notify => NewItemIdList = notify.new_item_id_list)
            .Recv_get_race_result_view_r_completed_once(answer => onComplete.Call(answer.ResultCode))
            .send_get_race_result_view(mSelectStageId, mSelectRaceId, mSelectCourseId);
    }

    /// <summary>For development: a race from anywhere.</summary>
    public static void Debug_SendRaceStart(uint stageId, uint raceId, uint courseId, Action? onComplete)
    {
        // Both counts are read while the task is put together, before a step has run. A list that
        // holds anything is taken as enough, even if it was loaded for another stage. The last
        // step passes its end on as onComplete of SendRaceStart, which is told of a success only,
        // so a refused start doesn't reach the caller's onComplete.
        var task = new SingleTask();
        if (mWorldDataList.Count == 0) task.Add(ended => SendGetStageList(DebugWorldId, ended));
        if (mRaceDataList.Count == 0) task.Add(ended => SendGetRaceList(DebugWorldId, stageId, QUEST_RANK.NORMAL, ended));
        task.Add(ended => SendRaceStart(DebugWorldId, stageId, raceId, courseId, DebugTeamId, null, ended));
        task.Play(onComplete);
    }

    /// <summary>The same without a look at the lists.</summary>
    public static void RaceDebug_SendRaceStart(uint stageId, uint raceId, uint courseId, Action? onComplete) =>
        SendRaceStart(0, stageId, raceId, courseId, DebugTeamId, null, onComplete);

    /// <summary>
    /// Replaces the whole list; nothing is merged by character.
    /// </summary>
    public static void SetRaceCharacters(IEnumerable<CharaDataWithMst> charas)
    {
        // The list is cleared before charas is read. A sequence that draws on CharaDataList itself
        // would therefore arrive empty and must be copied by the caller first.
        mRaceStartCharaDataList.Clear();
        mRaceStartCharaDataList.AddRange(charas);
    }

    /// <summary>
    /// Handlers that stay for the whole session, unlike the once handlers of the Send methods. The
    /// answers to the race result and to the judgment result are heard here only for their
    /// overflow; the judgment's request is sent by MngJudgmentData.
    /// </summary>
    static void RegisterRaceNotify() => Protocol.ClientProtocol
        .Recv_race_start_notify_completed(static notify => RaceStartData = new(notify.race_start_data))
        .Recv_race_chara_update_notify_completed(static notify =>
        {
            // An update without characters keeps those held, where passing it on would empty the
            // list.
            if (notify.race_chara_data.Length > 0)
                SetRaceCharacters(notify.race_chara_data.JoinAll(static data => new CharaDataWithMst(data)));
        })
        .Recv_chara_challenge_group_update_notify_completed(
            static notify => SetCharaChallengeGroupUpdateData(notify.chara_challenge_group_data))
        .Recv_race_result_notify_completed(static notify => RaceResultData = notify.race_result_data)
        .Recv_event_race_result_notify_completed(static notify => EventRaceResultData = notify.event_race_result_data)
        .Recv_set_race_result_r_completed(static answer => mIsRaceRewardOverflow = answer.goto_present_box.HasGoneToPresentBox())
        .Recv_set_judgment_result_r_completed(static answer => mIsJudgmentRewardOverflow = answer.goto_present_box.HasGoneToPresentBox());

    /// <summary>
    /// Clears also what a mere start leaves alone: the characters, the items taken along and the
    /// lists of new finds. SendRaceStart and SendGetRaceResult renew the latter two themselves.
    /// </summary>
    static void InitRace()
    {
        ResetRace();
        mRaceStartCharaDataList.Clear();
        (RaceBuffItemList, NewCardIdList, NewEquipIdList, NewItemIdList) = ([], [], [], []);
    }

    /// <summary>
    /// Zero ids and null data stand for no race. Called for each start as well as by InitRace, so
    /// anything added here is lost when the next race is requested.
    /// </summary>
    static void ResetRace()
    {
        (mSelectWorldId, mSelectStageId, mSelectRaceId, mSelectCourseId) = (0, 0, 0, 0);
        (SelectTeamData, RaceStartData, RaceResultData, EventRaceResultData) = (null, null, null, null);
        (mIsRaceRewardOverflow, mIsJudgmentRewardOverflow, IsSelectCourseClearBeforePlaying) = (false, false, false);
        (CharaChallengeUpdateList, CutinRivalGuardCharaId) = ([], 0);
    }

    /// <summary>
    /// Call it only after the selected ids are stored. On a grand boss's course charaTeamId is a
    /// character: 1203 gives a team with character 1203 alone at position 1. Elsewhere the id isn't
    /// used here and the team selected in MngTeamData counts. A course missing from the list is
    /// treated as an ordinary one that wasn't cleared.
    /// </summary>
    static void EnterRace(uint charaTeamId)
    {
        var course = GetSelectCourseData();
        SelectTeamData = course is { GrandBoss: true }
            ? new(new CharaTeamData { chara_postion_data = [new CharaPostionData(1, charaTeamId)] })
            : MngTeamData.SelectedTeamData;
        MngTeamData.SetDirty();
        // Has to be noted at the start: course data that arrives later can turn IsClear true
        // through this very race, and a first clear could no longer be told apart.
        IsSelectCourseClearBeforePlaying = course is { IsClear: true };
    }

    /// <summary>During the tutorial only finished trials are told, and each of them raises the character's title.</summary>
    static void SetCharaChallengeGroupUpdateData(CharaChallengeGroupData[] groups)
    {
        // After the tutorial the groups are taken as they come, unfinished ones included.
        if (MngTutorialData.IsEnd)
        {
            CharaChallengeUpdateList = groups;
            return;
        }
        // Of three groups with one finished, only that one is kept. FindAll copies references, so
        // the title mark set below is written into the notify's own objects.
        var cleared = Array.FindAll(groups, static group => group.is_clear_flag == 1);
        foreach (var group in cleared) group.is_chara_title_update = 1;
        CharaChallengeUpdateList = cleared;
    }
}
