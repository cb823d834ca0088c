namespace Velda.Server;

// The judgment after a race. It is open from the race's result until its own, or until the next race.
partial class GameRequests
{
    JudgmentBattleData OpenJudgment => Player.LastRace?.Judgment ?? throw Refuse(RESULT_CODE.ERROR_NOT_SAME_COURSE_DATA);

    protected override void SetJudgmentContinue(RecvSetJudgmentContinue request, AnswerWriter answer)
    {
        Require(Player.LastRace?.Judgment != null, RESULT_CODE.ERROR_NOT_SAME_COURSE_DATA);
        PayAction(BILLING_ACTION_TYPE.CONTINUE_JUDGMENT, request.force_flag);
        Holdings.Tell(answer);
        answer.SetJudgmentContinueR();
    }

    protected override void SetJudgmentResult(RecvSetJudgmentResult request, AnswerWriter answer)
    {
        var (judgment, fought) = (OpenJudgment, request.race_judgment_result);
        Require(Array.Exists(judgment.judgment_enemy_data, foe => foe.chara_id == fought.chara_id), RESULT_CODE.ERROR_DATA_MISMATCH);
        var isWon = fought.judgment_result == 1;
        Player.LastRace!.CloseJudgment(isWon, Holdings);
        if (isWon && judgment.love_victim_flag == 1) JudgmentRules.Sacrifice(CharacterOf(fought.chara_id), Holdings);
        KeepProofs(fought.proof_data, answer);
        Lessons.Finish(Player, SUB_TUTORIAL_ID.JUDGMENT);
        Holdings.Tell(answer);
        answer.SetJudgmentResultR(Holdings.ToPresentBox);
    }

    /// <summary>The game was closed before the judgment had ended. Who had called it by feathers gets them back.</summary>
    void MissJudgment()
    {
        if (Player.LastRace?.Judgment == null) return;
        Player.LastRace.CloseJudgment(isWon: false, Holdings);
        if (!Player.RaceCallsJudgment) return;
        Holdings.AddPresent(REWARD_TYPE.ITEM, Tables.JudgmentLots.First().ItemId, Tables.Number(ConfigKey.JudgmentFeatherUseNum),
            "審判のまえに灯が消えたため、羽根をお返しします。");
    }

    /// <summary>An empty one where none follows.</summary>
    JudgmentBattleData DrawJudgment(CourseMst course, RaceReport report)
    {
        var fever = EventRules.PercentOf(Tables, EVENT_TYPE.FEVER_LOVE_VICTIM, ServerTime);
        if (JudgmentRules.Draw(Tables, Player, course, fever, Dice.Shared) is not { } judgment) return new();
        report.Judgment = judgment;
        report.Result.race_reward_data = [.. report.Result.race_reward_data, JudgmentRules.Rewards(Tables, course)];
        return judgment;
    }
}
