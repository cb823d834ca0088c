namespace Velda.Server;

// The player's missions.
partial class GameRequests
{
    /// <summary>Remembers that the player did something that missions count.</summary>
    void Count(Deed deed, uint times = 1) => MissionRules.Count(Player, deed, times, Today);

    protected override void GetPlayerMissionList(RecvGetPlayerMissionList request, AnswerWriter answer)
    {
        TellMissions(answer);
        MissionRules.MarkRead(Tables, Player, Today);
        answer.GetPlayerMissionListR();
    }

    void TellMissions(AnswerWriter answer)
    {
        var missions = MissionRules.Open(Tables, Player, Today).ToLookup(mission => MissionRules.IsDaily(mission.mission_id));
        answer.PlayerMissionInfoNotify([.. missions[false]], [.. missions[true]], []);
    }

    protected override void AcceptMissionReward(RecvAcceptMissionReward request, AnswerWriter answer)
    {
        TakeRewards(MissionRules.Cleared(Tables, Player, Today).Where(row => row.MissionId == request.mission_id_data.mission_id), answer);
        answer.AcceptMissionRewardR(Holdings.ToPresentBox);
    }

    protected override void AcceptMissionRewardAll(RecvAcceptMissionRewardAll request, AnswerWriter answer)
    {
        TakeRewards(MissionRules.Cleared(Tables, Player, Today), answer);
        answer.AcceptMissionRewardAllR(Holdings.ToPresentBox);
    }

    void TakeRewards(IEnumerable<PlayerMissionMst> missions, AnswerWriter answer)
    {
        var cleared = missions.ToList();
        Require(cleared.Count > 0, RESULT_CODE.ERROR_NOT_CLEAR_MISSION);
        var rewards = cleared.Select(row => new RewardData((byte)row.RewardType, row.DetailId, row.Amount)).ToArray();
        foreach (var row in cleared) MissionRules.Close(Player, row.MissionId);
        Holdings.Give(rewards);
        Holdings.Tell(answer);
        TellMissions(answer);
        answer.PlayerMissionRewardNotify(rewards, (uint)rewards.Length);
    }
}
