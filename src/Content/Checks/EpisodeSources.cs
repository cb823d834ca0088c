/*
 * Looks for episodes whose condition for opening can't be met. Run collects the keys of everything
 * that can open an episode, then picks the test by episode_type and reports at most one fault for
 * each row.
 */
using Velda.Content.Build;

namespace Velda.Content.Checks;

/// <summary>A new player can come by every episode.</summary>
sealed class EpisodeSources : ContentCheck
{
    protected override void Run()
    {
        var challenges = Keys("CharaChallenge", "chara_id", "challenge_group_id");
        var profiles = Keys("CharaProfile", "chara_id", "episode_id");
        var keepsakes = Keys("Card", "card_id").Union(Keys("Gift", "item_id")).ToHashSet();
        var stages = Tables.RowsOf("Stage").Where(static stage => stage["exists_fame"] == "1")
            .Select(static stage => stage["stage_id"]).ToHashSet();
        // Courses of the tutorial are taken out, so an episode that waits for one of them is
        // reported.
        var courses = Keys("Course", "course_id").Except(Keys("TutorialRace", "course_id")).ToHashSet();

        foreach (var (place, episode) in Tables.PlacedRowsOf("Episode"))
        {
            var (owner, chapter) = (episode["category_id"], episode["sub_category_id"]);
            var conditions = episode["open_condition"].Split('/', StringSplitOptions.RemoveEmptyEntries);
            // A case matches only when its test fails, so a good row falls through to null.
            // "SPECIAL" needs one known card or gift among its conditions, while "MAIN" and its
            // like need all their courses; with no conditions the first is a fault and the second
            // isn't.
            var fault = episode["episode_type"] switch
            {
                "PRIVATE" when chapter != $"{CCharaTitle.LAST_CHAPTER}" && !challenges.Contains($"{owner} {chapter}") =>
                    $"the slayer has no challenges in group {chapter}",
                "PROFILE" when !profiles.Contains($"{owner} {episode["episode_id"]}") => "no entry of the slayer's profile names it",
                "SPECIAL" when !conditions.Any(keepsakes.Contains) => "no card or gift opens it",
                "KINGDOM" when !stages.Contains(owner) => "its stage has no fame",
                "MAIN" or "SUB" or "NPC" or "EVENT" when conditions.FirstOrDefault(id => !courses.Contains(id)) is { } missing =>
                    $"no map has the course {missing}",
                _ => null,
            };
            if (fault != null) Faults.Add(place, $"it can never be opened: {fault}");
        }
    }

    /// <summary>
    /// Joins several columns with a space: slayer 12 and group 3 become "12 3", the form in which
    /// Run looks them up.
    /// </summary>
    HashSet<string> Keys(string table, params string[] columns) =>
        [.. Tables.RowsOf(table).Select(row => string.Join(' ', columns.Select(column => row[column])))];
}
