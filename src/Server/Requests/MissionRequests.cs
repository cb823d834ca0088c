/*
 * Lists the player's missions and pays out the rewards of cleared ones. Both claim handlers choose
 * the rows and the error for having none, then leave the rest to TakeRewards, which closes the
 * rows, gives the rewards and tells the new state.
 */
namespace Velda.Server;

// The player's missions.
partial class GameRequests
{
    /// <summary>
    /// Built anew at each use from the current tables, player and time, so whatever must last has
    /// to be kept in Player.
    /// </summary>
    MissionRules Missions => new(Tables, Player, ServerTime);

    /// <summary>Remembers that the player did something that missions count.</summary>
    void Count(Deed deed, uint times = 1) => Missions.Count(deed, times);

    protected override void GetPlayerMissionList(RecvGetPlayerMissionList request, AnswerWriter answer)
    {
        TellMissions(answer);
        Missions.MarkRead();
        answer.GetPlayerMissionListR();
    }

    void TellMissions(AnswerWriter answer, bool isAtHome = false)
    {
        // A category without missions gives an empty group, so the notification still gets all
        // three lists.
        var missions = Missions.Open().ToLookup(mission => MissionRules.CategoryOf(Tables.Missions[mission.mission_id]));
        answer.PlayerMissionInfoNotify([.. missions[MISSION_CATEGORY.NONE]], [.. missions[MISSION_CATEGORY.DAILY]],
            [.. missions[MISSION_CATEGORY.EVENT]]);
        Missions.MarkTold(isAtHome);
    }

    protected override void AcceptMissionReward(RecvAcceptMissionReward request, AnswerWriter answer)
    {
        var asked = request.mission_id_data;
        // The filter leaves nothing if the mission isn't cleared; the error then tells one whose
        // time is over from one still unfinished.
        TakeRewards(Missions.Cleared().Where(row => row.MissionId == asked.mission_id), answer,
            Missions.IsOver(asked) ? RESULT_CODE.ERROR_OUT_OF_PERIOD_MISSION_REWARD : RESULT_CODE.ERROR_NOT_CLEAR_MISSION);
        answer.AcceptMissionRewardR(Holdings.ToPresentBox);
    }

    protected override void AcceptMissionRewardAll(RecvAcceptMissionRewardAll request, AnswerWriter answer)
    {
        TakeRewards(Missions.Cleared(), answer, RESULT_CODE.ERROR_OUT_OF_PERIOD_OR_OVER_MISSION);
        answer.AcceptMissionRewardAllR(Holdings.ToPresentBox);
    }

    void TakeRewards(IEnumerable<PlayerMissionMst> missions, AnswerWriter answer, RESULT_CODE otherwise)
    {
        // Copied into a list first, because the sequence may be lazy and Close must not run while
        // the cleared missions are still being read.
        var cleared = missions.ToList();
        Require(cleared.Count > 0, otherwise);
        var rewards = cleared.Select(row => new RewardData((byte)row.RewardType, row.DetailId, row.Amount)).ToArray();
        foreach (var row in cleared) Missions.Close(row);
        Holdings.Give(rewards);
        Holdings.Tell(answer);
        TellMissions(answer);
        answer.PlayerMissionRewardNotify(rewards, (uint)rewards.Length);
    }
}
