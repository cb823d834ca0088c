namespace Velda.Server;

// What the home screen asks for each time it opens.
partial class GameRequests
{
    protected override void GetMypageSceneData(RecvGetMypageSceneData request, AnswerWriter answer)
    {
        var missions = MissionRules.Open(Tables, Player, Today).ToList();
        var clear = missions.Count(mission => mission.is_clear_flag == 1);
        var isNew = missions.Exists(mission => mission.is_read_flag == (byte)IS_READ_FLAG.NONE) ? (byte)1 : (byte)0;
        answer.GetNotificationNotify(new NotificationData
        {
            news_version = NewsRules.Version, new_mission = isNew, new_mission_flag = isNew, clear_mission = (byte)clear,
        });
        answer.LoginBonusListNotify(PendingBonuses());
        answer.GetNewsInfoNotify(NewsRules.Pages);
        answer.ExpeditionListNotify(Expeditions());
        answer.GetIconNotify([.. Player.NewIcons]);
        answer.GetTitleNotify([.. Player.NewTitles]);
        Player.NewIcons.Clear();
        Player.NewTitles.Clear();
        answer.GetMypageSceneDataR();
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
