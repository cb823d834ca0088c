/*
 * Gathers what the home screen shows: friend bonus, news, missions, login bonuses, events,
 * expeditions, and new icons and titles. Several of these are told once, so opening the screen
 * also changes the player: lists are emptied after they are copied into the answer, and
 * expeditions are remembered as told.
 */
namespace Velda.Server;

// What the home screen asks for each time it opens.
partial class GameRequests
{
    protected override void GetMypageSceneData(RecvGetMypageSceneData request, AnswerWriter answer)
    {
        Missions.CountDay();
        Friends.CatchUp();
        PayFriendBonus(answer);
        answer.GetNotificationNotify(TellNews());
        TellMissions(answer, isAtHome: true);
        answer.LoginBonusListNotify(PendingBonuses());
        answer.GetNewsInfoNotify(NewsRules.Pages);
        TellEvents(answer);
        answer.ExpeditionListNotify(Expeditions());
        answer.GetIconNotify([.. Player.NewIcons]);
        answer.GetTitleNotify([.. Player.NewTitles]);
        // The lists were copied into the answer above; clearing them any earlier would send them
        // empty.
        Player.NewIcons.Clear();
        Player.NewTitles.Clear();
        answer.GetMypageSceneDataR();
    }

    /// <summary>Each thing is new once.</summary>
    NotificationData TellNews()
    {
        // Kept as a list because three of the fields below go through it.
        var missions = Missions.Open().ToList();
        // Add is both filter and record: it returns false for an id told before. With 1 and 2 told
        // and fields 1, 2 and 3 open, only 3 is reported. ToArray makes this happen here, exactly
        // once.
        var journeys = ExpeditionRules.Fields(Tables, Player).Select(field => field.expedition_id)
            .Where(Player.ToldExpeditions.Add).ToArray();
        var statuses = Player.NewStatuses.ToArray();
        Player.NewStatuses.Clear();
        return new NotificationData
        {
            news_version = NewsRules.Version,
            new_expedition_field_list = journeys,
            new_friend = Friends.HasUnseenRequest ? (byte)1 : (byte)0,
            new_q3id_status_list = statuses,
            clear_mission = (byte)missions.Count(mission => mission.is_clear_flag == 1),
            new_mission = Flag(mission => mission.is_read_flag != (byte)IS_READ_FLAG.READ),
            new_mission_flag = Flag(mission => mission.is_read_flag == (byte)IS_READ_FLAG.NONE
                && Tables.Missions[mission.mission_id].SpecialNotifyFlag == 0),
        };

        // Both callers test the read flag, but new_mission accepts anything other than READ, while
        // new_mission_flag wants NONE and a SpecialNotifyFlag of 0.
        byte Flag(Predicate<MissionData> isNew) => missions.Exists(isNew) ? (byte)1 : (byte)0;
    }

    protected override void GetNewsInfo(RecvGetNewsInfo request, AnswerWriter answer)
    {
        answer.GetNewsInfoNotify(NewsRules.Pages);
        answer.GetNewsInfoR();
    }

    protected override void GetBillingPoint(RecvGetBillingPoint request, AnswerWriter answer)
    {
        answer.BillingNotify(Player.Profile.billing_data, Player.MonthlyPayment);
        answer.GetBillingPointR();
    }
}
