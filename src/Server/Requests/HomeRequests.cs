namespace Velda.Server;

// What the home screen asks for each time it opens.
partial class GameRequests
{
    protected override void GetMypageSceneData(RecvGetMypageSceneData request, AnswerWriter answer)
    {
        answer.GetNotificationNotify(new NotificationData { news_version = NewsRules.Version });
        answer.LoginBonusListNotify([]);
        answer.GetNewsInfoNotify(NewsRules.Pages);
        answer.ExpeditionListNotify([.. Player.Expeditions]);
        answer.GetIconNotify([]);
        answer.GetTitleNotify([]);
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

    protected override void GetCharaDetailInfo(RecvGetCharaDetailInfo request, AnswerWriter answer)
    {
        answer.CharaDetailListNotify([.. Player.Details]);
        answer.GetCharaDetailInfoR(card_version: 1);
    }

    protected override void GetExpeditionInfo(RecvGetExpeditionInfo request, AnswerWriter answer)
    {
        answer.ExpeditionFieldListNotify([]);
        answer.ExpeditionListNotify([.. Player.Expeditions]);
        answer.GetExpeditionInfoR();
    }

    protected override void GetEpisodeList(RecvGetEpisodeList request, AnswerWriter answer)
    {
        answer.EpisodeDataListNotify(EpisodeRules.Groups(Tables, Player));
        answer.GetEpisodeListR();
    }

    protected override void GetPresentBoxList(RecvGetPresentBoxList request, AnswerWriter answer)
    {
        answer.PresentBoxDataListNotify([.. Player.Presents]);
        answer.GetPresentBoxListR();
    }
}
