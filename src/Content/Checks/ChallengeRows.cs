/*
 * Compares the challenges of the slayers with the courses, enemies and end-of-group words that
 * they rely on. Run first checks that each challenge's target exists and that its title names what
 * is counted, using EnemiesOnTheMap for the enemies that can be met. CheckTalks then works out
 * which routes each group can end on and looks for words for them. Problems are added to Faults
 * with the place of the row, and checking goes on.
 */
using Velda.Content.Build;
using Row = System.Collections.Generic.IReadOnlyDictionary<string, string>;

namespace Velda.Content.Checks;

/// <summary>
/// A challenge says what its row counts, and there is a course for it. The slayer has words for the end of each group.
/// </summary>
sealed class ChallengeRows : ContentCheck
{
    /// <summary>The last group also opens the last chapter.</summary>
    const string LastGroup = "9";

    protected override void Run()
    {
        // Building these dictionaries throws if an id occurs twice.
        var courses = Tables.RowsOf("Course").ToDictionary(static course => course["course_id"]);
        var enemies = Tables.RowsOf("Enemy").ToDictionary(static enemy => enemy["enemy_id"], static enemy => enemy["chara_name"]);
        var met = EnemiesOnTheMap();
        foreach (var (place, challenge) in Tables.PlacedRowsOf("CharaChallenge"))
        {
            var (title, target) = (challenge["title"], challenge["condition1"]);
            // Yields the text that the title must contain and whether the target exists. Course
            // names are expected in 「」 brackets. A missing course gives empty brackets, but only
            // its absence is reported, since that is tested first. Types without a case of their
            // own need just their goal_count in the title.
            var (named, isThere) = challenge["challenge_type"] switch
            {
                "COURSE_TOP" => ($"「{courses.GetValueOrDefault(target)?["course_name"]}」", courses.ContainsKey(target)),
                "ATTACK_ENEMY" => (enemies.GetValueOrDefault(target, ""), met.Contains(target)),
                _ => (challenge["goal_count"], true),
            };
            if (!isThere) Faults.Add(place, $"no course of the map has {target}");
            else if (!title.Contains(named)) Faults.Add(place, $"the text must name {named}, which the row counts");
        }
        CheckTalks();
    }

    /// <summary>
    /// Only courses with challenge_boolean "1" count. Their road and boss lists are joined, so
    /// "3/5" and "7" become 3, 5 and 7; those are course_enemy_id values, which CourseEnemy then
    /// turns into enemy ids.
    /// </summary>
    HashSet<string> EnemiesOnTheMap()
    {
        var placed = Tables.RowsOf("Course").Where(static course => course["challenge_boolean"] == "1")
            .SelectMany(static course => $"{course["course_enemy_id_list"]}/{course["boss_enemy_id_list"]}".Split('/')).ToHashSet();
        return [.. Tables.RowsOf("CourseEnemy").Where(enemy => placed.Contains(enemy["course_enemy_id"]))
            .Select(static enemy => enemy["enemy_id"])];
    }

    /// <summary>The result looks for words of the route that the group's episode takes, or of none.</summary>
    void CheckTalks()
    {
        var talks = Tables.RowsOf("CharaChallengeTalk")
            .Select(static talk => (talk["chara_id"], talk["challenge_group_id"], talk["route"])).ToHashSet();
        var chapters = Tables.RowsOf("Episode").Where(static row => row["episode_type"] == "PRIVATE")
            .ToLookup(static row => row["category_id"]);
        // One row stands for each pair of slayer and group, and its place is the one reported.
        foreach (var (place, group) in Tables.PlacedRowsOf("CharaChallenge")
            .DistinctBy(static entry => (entry.Row["chara_id"], entry.Row["challenge_group_id"])))
        {
            var (slayer, number) = (group["chara_id"], group["challenge_group_id"]);
            // Chapters on route 1 or 2 each demand their own words. If the group opens none of
            // these, route "0" is demanded instead: chapters with "1" and "2" need two talks, a
            // chapter with neither needs one for "0".
            var routes = chapters[slayer].Where(row => Opens(number, row)).Select(static row => row["sub_type_id"])
                .Where(static route => route is "1" or "2").DefaultIfEmpty("0").Distinct();
            foreach (var route in routes.Where(route => !talks.Contains((slayer, number, route))))
                Faults.Add(place, $"CharaChallengeTalk has no words for the end of group {number} on route {route}");
        }
    }

    /// <summary>
    /// Group "9" matches both chapter 9 and the last chapter, so the routes of both are gathered
    /// for it.
    /// </summary>
    static bool Opens(string group, Row chapter) =>
        chapter["sub_category_id"] == group || (group == LastGroup && chapter["sub_category_id"] == $"{CCharaTitle.LAST_CHAPTER}");
}
