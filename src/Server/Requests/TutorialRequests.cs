namespace Velda.Server;

// The guided first steps, and the lessons that come later.
partial class GameRequests
{
    protected override void UpdateTutorial(RecvUpdateTutorial request, AnswerWriter answer)
    {
        // The first two steps are reported when they are over, the last two when they are reached.
        var isNext = (TutorialStep, (TUTORIAL_ID)request.tutorial_id)
            is (TUTORIAL_ID.PROLOGUE, TUTORIAL_ID.PROLOGUE) or (TUTORIAL_ID.CHARA_SELECET, TUTORIAL_ID.CHARA_SELECET)
            or (TUTORIAL_ID.TOUCH_SKINSHIP, TUTORIAL_ID.GIFT) or (TUTORIAL_ID.GIFT, TUTORIAL_ID.GACHA);
        if (isNext) FinishStep(TutorialStep);
        answer.PlayerInfoNotify(Player.Profile);
        answer.UpdateTutorialR();
    }

    static readonly TUTORIAL_ID[] s_steps = Enum.GetValues<TUTORIAL_ID>();

    /// <summary>Joins after the first race, so that there are three for a team.</summary>
    const uint ThirdSlayer = 10000024;

    TUTORIAL_ID TutorialStep => (TUTORIAL_ID)Player.Profile.tutorial_id;

    /// <summary>Leads to the next step, if this is the present one. Most steps end with what the player does in them.</summary>
    void FinishStep(TUTORIAL_ID step)
    {
        if (TutorialStep != step) return;
        Holdings.Change(Player.Profile).tutorial_id = (byte)s_steps[Array.IndexOf(s_steps, step) + 1];
        Starter.GiveRewards(Holdings, Tables, TutorialStep);
        if (TutorialStep != TUTORIAL_ID.CARD_UPDATE) return;
        Holdings.AddCard(CardGrowth.TutorialCardOf(Player.Profile.user_id));
        Holdings.AddCharacter(ThirdSlayer);
    }

    /// <summary>The gift may have been given while the report of that step never came.</summary>
    void KeepTutorialGift()
    {
        if (TutorialStep == TUTORIAL_ID.GIFT && !Player.Items[TAB_TYPE.GIFT].Exists(gift => gift.amount > 0))
            Holdings.Give(RoomRules.TutorialRewards);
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
        // The lesson shows it, even to who has no room left.
        if (isWorkshop) Holdings.AddEquipment(LessonPiece);
        foreach (var row in Tables.LessonRewards.Where(row => row.SubTutorialId == lesson))
        {
            if (isWorkshop) Holdings.Give(row.RewardType, row.DetailId, row.Amount);
            else Holdings.AddPresent(row.RewardType, row.DetailId, row.Amount, "すべての手ほどきを終えた記念に。");
        }
    }

    /// <summary>The first sword that the player makes in the workshop.</summary>
    const uint LessonPiece = 100001;
}
