namespace Velda.Server;

/// <summary>
/// What the last race has brought. All of it was given when the race ended, but for the rewards of a judgment: the screens may ask for
/// the report as often as they like.
/// </summary>
sealed record RaceReport(RaceResultData Result, uint[] NewCards, uint[] NewEquipment, uint[] NewItems)
{
    /// <summary>None after a race outside of events.</summary>
    public EventRaceResultData? Event { get; set; }

    /// <summary>The judgment that waits to be fought. Its rewards stand in the result already, where its screen previews them.</summary>
    public JudgmentBattleData? Judgment { get; set; }

    public void Tell(AnswerWriter answer)
    {
        answer.RaceResultNotify(Result);
        if (Event != null) answer.EventRaceResultNotify(Event);
        answer.NewCardListNotify(NewCards);
        answer.NewEquipListNotify(NewEquipment);
        answer.NewItemListNotify(NewItems);
    }

    /// <summary>Gives the judgment's rewards to a winner, once, and strikes them from a loser's report.</summary>
    public void CloseJudgment(bool isWon, Holdings holdings)
    {
        if (Judgment == null) return;
        Judgment = null;
        if (isWon) holdings.Give(Result.race_reward_data.Where(IsOfJudgment).SelectMany(static kind => kind.reward_data));
        else Result.race_reward_data = Array.FindAll(Result.race_reward_data, static kind => !IsOfJudgment(kind));
    }

    static bool IsOfJudgment(RaceRewardData kind) => kind.race_reward_type == (int)RACE_REWARD_TYPE.JUDGMENT;
}
