namespace Velda.Server;

/// <summary>When a race may have a crimson rush, and what it pays.</summary>
static class RushRules
{
    /// <summary>More than any rush can score.</summary>
    public const uint MostPoints = 20_000;

    const int PercentForEachRace = 25;

    /// <summary>The red moon waxes: none follows right after another, and the fifth race has one for sure.</summary>
    public static bool Draw(Player player, Random random) =>
        Lessons.IsDue(player, SUB_TUTORIAL_ID.RACE_3) || Lessons.IsOver(player, SUB_TUTORIAL_ID.RACE_3) && player.RacesSinceRush > 0
        && random.Next(100) < player.RacesSinceRush * PercentForEachRace;

    /// <summary>Corrects the player's report to what is credited.</summary>
    public static void Settle(GameTables tables, Player player, RaceStartData race, RaceCourseRunResultData played)
    {
        var hadRush = race.is_crimson_flag != 0 && played.crimson_result == 1;
        var percent = CrimsonPoints.Percent(player.Characters.Where(character => player.RaceTeam.Contains(character.chara_id))
            .SelectMany(member => TeamRules.CarriedSkills(tables, player, member)));
        played.crimson_result = hadRush ? 1u : 0u;
        played.crimson_point = hadRush ? (uint)CrimsonPoints.WithSkills((int)Math.Min(played.crimson_point, MostPoints), percent) : 0;
        player.RacesSinceRush = hadRush ? 0 : player.RacesSinceRush + 1;
    }
}
