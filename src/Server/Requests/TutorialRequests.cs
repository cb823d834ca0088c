namespace Velda.Server;

// The guided first steps, and the lessons that come later.
partial class GameRequests
{
    protected override void UpdateTutorial(RecvUpdateTutorial request, AnswerWriter answer)
    {
        var step = (TUTORIAL_ID)Player.Profile.tutorial_id;
        // The first two steps are reported when they are over, the last two when they are reached.
        var isNext = (step, (TUTORIAL_ID)request.tutorial_id) is (TUTORIAL_ID.PROLOGUE, TUTORIAL_ID.PROLOGUE) or (TUTORIAL_ID.CHARA_SELECET, TUTORIAL_ID.CHARA_SELECET)
            or (TUTORIAL_ID.TOUCH_SKINSHIP, TUTORIAL_ID.GIFT) or (TUTORIAL_ID.GIFT, TUTORIAL_ID.GACHA);
        // The guided steps have no screens yet.
        if (isNext && step == TUTORIAL_ID.PROLOGUE) SetTutorial(TUTORIAL_ID.END);
        else if (isNext) AdvanceTutorial();
        answer.PlayerInfoNotify(Player.Profile);
        answer.UpdateTutorialR();
    }

    static readonly TUTORIAL_ID[] s_steps = Enum.GetValues<TUTORIAL_ID>();

    void AdvanceTutorial() => SetTutorial(s_steps[Array.IndexOf(s_steps, (TUTORIAL_ID)Player.Profile.tutorial_id) + 1]);

    /// <summary>For the steps that no screen reports: they end with what the player does in them.</summary>
    void FinishStep(TUTORIAL_ID step)
    {
        if (Player.Profile.tutorial_id == (byte)step) AdvanceTutorial();
    }

    void SetTutorial(TUTORIAL_ID step)
    {
        Holdings.Change(Player.Profile).tutorial_id = (byte)step;
        if (step == TUTORIAL_ID.CARD_UPDATE) GiveSpareCard(TeamRules.MembersOf(Player.Teams[0])[0]);
    }

    /// <summary>Changing a card takes a second one: the best of up to three stars.</summary>
    void GiveSpareCard(uint character)
    {
        if (Player.Cards.Exists(card => card.chara_id == character && !IsMaterialCard(card) && !IsMainCard(card.card_uniqid))) return;
        Holdings.AddCard(Tables.Cards
            .Where(row => row is { EvoNum: 0, CombineMaterialFlag: 0, IsEventCardFlag: 0, Rarity: <= RARITY.RARE3 } && row.CharaId.SequenceEqual([character]))
            .MaxBy(row => row.Rarity)!.CardId);
    }

    protected override void UpdateSubTutorial(RecvUpdateSubTutorial request, AnswerWriter answer)
    {
        var lesson = (SUB_TUTORIAL_ID)request.sub_tutorial_id;
        Require(lesson is SUB_TUTORIAL_ID.WORK_SHOP or SUB_TUTORIAL_ID.SUB_TUTORIAL_REWARD, RESULT_CODE.ERROR_DATA_MISMATCH);
        if (Lessons.Finish(Player, lesson)) RewardLesson(lesson);
        Holdings.Tell(answer);
        answer.UpdateSubTutorialR();
    }

    void RewardLesson(SUB_TUTORIAL_ID lesson)
    {
        var isWorkshop = lesson == SUB_TUTORIAL_ID.WORK_SHOP;
        if (isWorkshop) Holdings.Give(REWARD_TYPE.EQUIP, LessonPiece, 1);
        foreach (var row in Tables.LessonRewards.Where(row => row.SubTutorialId == lesson))
        {
            if (isWorkshop) Holdings.Give(row.RewardType, row.DetailId, row.Amount);
            else Holdings.AddPresent(row.RewardType, row.DetailId, row.Amount, "すべての手ほどきを終えた記念に。");
        }
    }

    /// <summary>The first sword that the player makes in the workshop.</summary>
    const uint LessonPiece = 100001;
}
