/*
 * Tests whether courses, their rewards and events keep what they show to the player. Run first
 * joins course enemies with their Enemy rows into m_enemies, which CheckCourse reads through
 * EnemiesOf, so this has to come before the loop over the courses. Each course is checked for its
 * place on the map and for its enemies. After that come the paired reward lists and the events,
 * which depend on nothing gathered before.
 */
using MasterCreator;
using Velda.Content.Build;
using Velda.Race;

namespace Velda.Content.Checks;

/// <summary>What the map and the events announce comes true.</summary>
sealed class CoursePromises : ContentCheck
{
    /// <summary>
    /// From course_enemy_id to the row of the Enemy table; null until Run fills it.
    /// </summary>
    Dictionary<string, Dictionary<string, string>> m_enemies = null!;

    protected override void Run()
    {
        // Entries with the same enemy_id share one row object, and the escort check compares those
        // objects. An enemy_id that Enemy lacks throws here.
        var kinds = Tables.PlacedRowsOf("Enemy").ToDictionary(static enemy => enemy.Row["enemy_id"], static enemy => enemy.Row);
        m_enemies = Tables.PlacedRowsOf("CourseEnemy")
            .ToDictionary(static enemy => enemy.Row["course_enemy_id"], enemy => kinds[enemy.Row["enemy_id"]]);
        foreach (var (place, course) in Tables.PlacedRowsOf("Course"))
        {
            CheckPlace(place, course);
            CheckCourse(place, course);
        }
        CheckLots("CourseRewardGroup", "course_reward_list", "drop_lot_list");
        CheckLots("CourseRecipe", "recipe_id_list", "drop_lot");
        CheckEvents();
    }

    /// <summary>The map opens for nobody while a course lies nowhere on it.</summary>
    void CheckPlace(string place, Dictionary<string, string> course)
    {
        // Course "1020314" needs race "102031" and stage "2", from the digits "02". The longer
        // event course "90203112" needs race "9020310": both digits of its number go, and a 0
        // takes the place of the difficulty.
        var id = course["course_id"];
        var isOfEvent = id.Length > 7;
        // World, stage, race, difficulty and number; events have one difficulty, so their courses count in two digits.
        RequireRow(place, "Race", "race_id", isOfEvent ? id[..^2] + "0" : id[..^1]);
        if (!isOfEvent) RequireRow(place, "WorldMapStage", "stage_id", id[1..3].TrimStart('0'));

        // An empty or "0" setting means that the course has a stage under its own id.
        var sheet = course["course_setting_id"] is "" or "0" ? id : course["course_setting_id"];
        if (!Assets.ByPath(string.Format(RaceStageManager.STAGE_PATH, sheet)).Any()) Faults.Add(place, $"there is no race stage {sheet}");
    }

    void RequireRow(string place, string table, string key, string id)
    {
        if (!Tables.RowsOf(table).Any(row => row[key] == id)) Faults.Add(place, $"{table} has no row {id} for it");
    }

    void CheckCourse(string place, Dictionary<string, string> course)
    {
        var (road, bosses) = (EnemiesOf(course["course_enemy_id_list"]), EnemiesOf(course["boss_enemy_id_list"]));
        var advice = course["advantage_attribute_type"];
        // Single throws unless exactly one row describes the recommended attribute.
        var power = Tables.RowsOf("AttributeCorrelation").Single(row => row["attribute_type"] == advice);
        // A factor above 1 against one enemy, on the road or among the bosses, is enough. A course
        // without enemies fails this too.
        if (!road.Concat(bosses).Any(enemy => float.Parse(power[$"enemy_correlation_{enemy["attribute_type"].ToLowerInvariant()}"]) > 1))
            Faults.Add(place, $"it recommends {advice}, which beats none of its enemies");

        // What follows concerns a boss with escorts, where the first entry is the boss and the
        // rest are its escorts.
        if (bosses.Length < 2) return;
        // The map would show the last of them, and look for any of them here.
        if (course.GetValueOrDefault("symbol_image_sprite_name") != bosses[0]["thumb_sprite_name"])
            Faults.Add(place, "a boss with escorts has to be the course's symbol");
        // Dictionaries are compared by reference, which works because equal enemies share one row:
        // an escort listed under another course_enemy_id still matches the same enemy on the road.
        // Only the first one missing is reported.
        if (bosses.Skip(1).Except(road).FirstOrDefault() is { } escort)
            Faults.Add(place, $"the escort {escort["chara_name"]} counts for no challenge, unless it also stands on the road");
    }

    /// <summary>
    /// Empty parts are dropped, so an empty list gives no enemies; an id without a CourseEnemy row
    /// throws.
    /// </summary>
    Dictionary<string, string>[] EnemiesOf(string ids) => [.. ids.Split('/').Where(static id => id != "").Select(id => m_enemies[id])];

    /// <summary>The server draws a place in one list, and gives what stands there in the other.</summary>
    void CheckLots(string table, string things, string lots)
    {
        // Entries of both lists belong together by position, so three things with two lots are a
        // fault.
        foreach (var (place, row) in Tables.PlacedRowsOf(table))
            if (row[things].ToParts().Length != row[lots].ToParts().Length) Faults.Add(place, $"{things} and {lots} differ in length");
    }

    void CheckEvents()
    {
        // An event that has a race needs no rule. The others must have a type that Campaigns
        // knows, unless it is NONE; a name that the enum lacks throws.
        var raced = Tables.PlacedRowsOf("Race").Select(static race => race.Row["event_id"]).ToHashSet();
        foreach (var (place, row) in Tables.PlacedRowsOf("Event").Where(held => !raced.Contains(held.Row["event_id"])))
            if (Enum.Parse<EVENT_TYPE>(row["event_type"]) is var type && type != EVENT_TYPE.NONE && !Campaigns.Exists(type))
                Faults.Add(place, $"the event has no race, and no rule reads {type}");
    }
}
