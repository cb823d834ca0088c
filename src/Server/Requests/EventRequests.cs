namespace Velda.Server;

// How a player stands in the events that have a screen of their own.
partial class GameRequests
{
    void RequireRunning(uint eventId) => Require(EventRules.IsRunning(Tables, eventId, ServerTime), RESULT_CODE.ERROR_OUT_OF_PERIOD_EVENT);

    protected override void GetTowerEventTopData(RecvGetTowerEventTopData request, AnswerWriter answer)
    {
        RequireRunning(request.event_id);
        answer.EventTowerDataNotify(new(request.event_id, EventRules.ClearedFloor(Tables, Player, request.event_id)));
        answer.PlayerInfoNotify(Player.Profile);
        answer.GetTowerEventTopDataR();
    }

    /// <summary>Also for an event that is over: the library lists its stories by the player's team.</summary>
    protected override void GetGiftEventTopData(RecvGetGiftEventTopData request, AnswerWriter answer)
    {
        answer.EventGiftDataNotify(new(request.event_id, Player.EventTeams.GetValueOrDefault(request.event_id), 0));
        answer.GetGiftEventTopDataR();
    }

    protected override void GetRankingEventTopData(RecvGetRankingEventTopData request, AnswerWriter answer)
    {
        RequireRunning(request.event_id);
        answer.GetRankingEventTopDataR();
    }

    /// <summary>No event has rewards for points.</summary>
    protected override void GetEventRewardReceipt(RecvGetEventRewardReceipt request, AnswerWriter answer)
    {
        answer.EventRewardReceiptNotify([]);
        answer.GetEventRewardReceiptR();
    }
}
