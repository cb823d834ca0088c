namespace Velda.Server;

/// <summary>
/// What the tickets do that a team takes into a race. Speed is the client's to apply: it knows the tickets by their talks.
/// </summary>
static class TicketRules
{
    /// <summary>One for each ticket that has any.</summary>
    public static uint[] ChooseTalks(GameTables tables, IEnumerable<RaceBuffItemEffectMst> tickets, Random random) =>
    [
        .. from ticket in tickets
           let talks = tables.TicketTalks
               .Where(talk => talk.RaceBuffItemType == ticket.RaceBuffItemType && talk.IsRareFlag == ticket.IsRareFlag).ToArray()
           where talks.Length > 0
           select talks[random.Next(talks.Length)].TalkId,
    ];

    public static uint RareDropPercent(IEnumerable<RaceBuffItemEffectMst> tickets) => 100 + (uint)tickets
        .Where(static ticket => ticket.TargetStatusType == TARGET_STATUS_TYPE.RARE_DROP).Sum(static ticket => ticket.UpStatusValue);

    /// <summary>A copy of the runner, for this race alone.</summary>
    public static CharaData Strengthen(CharaData runner, IEnumerable<RaceBuffItemEffectMst> tickets)
    {
        var strong = new CharaData(runner);
        foreach (var ticket in tickets)
        {
            Raise(ref strong.chara_hp, TARGET_STATUS_TYPE.HP);
            Raise(ref strong.chara_hp_max, TARGET_STATUS_TYPE.HP);
            Raise(ref strong.chara_attack, TARGET_STATUS_TYPE.ATTACK);
            Raise(ref strong.chara_defense, TARGET_STATUS_TYPE.DEFENSE);

            void Raise(ref uint value, TARGET_STATUS_TYPE status)
            {
                if (ticket.TargetStatusType == status) value += value * ticket.UpStatusValue / 100;
            }
        }
        return strong;
    }
}
