namespace Velda.Server;

/// <summary>What the tickets do that a team takes into a race. Speed is the client's to apply: it knows the tickets by their talks.</summary>
static class TicketRules
{
    /// <summary>One for each ticket that has any.</summary>
    public static uint[] ChooseTalks(GameTables tables, IEnumerable<RaceBuffItemEffectMst> tickets, Random random) =>
    [
        .. from ticket in tickets
           let talks = tables.TicketTalks.Where(talk => talk.RaceBuffItemType == ticket.RaceBuffItemType && talk.IsRareFlag == ticket.IsRareFlag).ToArray()
           where talks.Length > 0
           select talks[random.Next(talks.Length)].TalkId,
    ];

    /// <summary>A copy of the runner, for this race alone.</summary>
    public static CharaData Strengthen(CharaData runner, IEnumerable<RaceBuffItemEffectMst> tickets)
    {
        var strong = new CharaData(runner);
        foreach (var ticket in tickets)
        {
            switch (ticket.TargetStatusType)
            {
                case TARGET_STATUS_TYPE.HP: (strong.chara_hp, strong.chara_hp_max) = (Raise(strong.chara_hp), Raise(strong.chara_hp_max)); break;
                case TARGET_STATUS_TYPE.ATTACK: strong.chara_attack = Raise(strong.chara_attack); break;
                case TARGET_STATUS_TYPE.DEFENSE: strong.chara_defense = Raise(strong.chara_defense); break;
            }

            uint Raise(uint value) => value + value * ticket.UpStatusValue / 100;
        }
        return strong;
    }
}
