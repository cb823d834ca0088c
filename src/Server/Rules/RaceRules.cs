namespace Velda.Server;

/// <summary>What waits on a course, and what a finished race brings.</summary>
static partial class RaceRules
{
    const uint FastTime = 90_000;
    const uint ExperiencePerStamina = 9, MoreForEachRank = 3;

    public static uint StaminaCost(CourseMst course) => course.Rank switch { 1 => 5, 2 => 8, _ => 12 };

    /// <summary>Picks a place of a list by its weights: the lots of 100 that no place has bring nothing (-1).</summary>
    /// <param name="percent">Of its weight that each place has: above 100, fewer lots bring nothing.</param>
    public static int Draw(uint[] lots, Random random, uint percent = 100)
    {
        var lot = random.Next((int)Math.Max(100 * 100, lots.Sum(weight => weight * percent)));
        return Array.FindIndex(lots, weight => (lot -= (int)(weight * percent)) < 0);
    }

    /// <summary>The missions that this run achieved, together with those from before.</summary>
    public static string Missions(IEnumerable<uint> ids, string before, RaceRunResultData run, Player player)
    {
        var (result, team) = (run.race_course_run_result_data, run.race_chara_run_result_data);
        return string.Concat(ids.Select((id, i) => before.ElementAtOrDefault(i) == '1' || id switch
        {
            1 => result.race_result == 1,
            2 => result.race_result <= 2,
            CourseMissions.NobodyFalls => !player.HasContinuedRace && Array.TrueForAll(team, member => member.chara_hp > 0),
            4 => result.course_record_time <= FastTime,
            5 => player.SupportItemsUsed.Count == 0,
            // The boss is part of every finished run.
            _ => true,
        } ? '1' : '0'));
    }

    /// <summary>A hard course is worth its stamina.</summary>
    public static uint Experience(CourseMst course) => StaminaCost(course) * (ExperiencePerStamina + MoreForEachRank * course.Rank);
}
