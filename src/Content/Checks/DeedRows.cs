/*
 * Checks titles and missions against the deeds that grant them, then the place names in their
 * descriptions. Run asks Deeds for each row and reports those that come back as Deed.None. It then
 * pools the names of stages, races and courses and lets CheckNames compare every quoted name with
 * that pool.
 */
using System.Text.RegularExpressions;
using Velda.Content.Build;

namespace Velda.Content.Checks;

/// <summary>Something earns every title and clears every mission, and their texts name only places that there are.</summary>
sealed partial class DeedRows : ContentCheck
{
    protected override void Run()
    {
        foreach (var (place, title) in Tables.PlacedRowsOf("PlayerTitle"))
            if (Deeds.OfTitle(uint.Parse(title["title_id"]), uint.Parse(title["chara_id"])).Deed == Deed.None)
                Faults.Add(place, "no deed earns this title");
        foreach (var (place, mission) in Tables.PlacedRowsOf("PlayerMission"))
            if (Deeds.OfMission(uint.Parse(mission["mission_id"])) == Deed.None) Faults.Add(place, "no deed clears this mission");

        // The three kinds of place share one set, so a text that calls a race a course still
        // passes.
        var names = Names("Stage", "stage_name").Concat(Names("Race", "race_name")).Concat(Names("Course", "course_name")).ToHashSet();
        CheckNames("PlayerTitle", "title_desc");
        CheckNames("PlayerMission", "mission_detail");

        void CheckNames(string table, string column)
        {
            // A text may quote several places, and each unknown one is a fault of its own. A text
            // without quotes passes.
            foreach (var (place, row) in Tables.PlacedRowsOf(table))
                foreach (var name in Quoted().Matches(row[column]).Select(static match => match.Groups[1].Value))
                    if (!names.Contains(name)) Faults.Add(place, $"there is no place 「{name}」");
        }
    }

    IEnumerable<string> Names(string table, string column) => Tables.RowsOf(table).Select(row => row[column]);

    /// <summary>
    /// The lazy +? stops at the nearest closing bracket, so 「A」 and 「B」 in one text give two names
    /// instead of one long one.
    /// </summary>
    [GeneratedRegex("「(.+?)」")]
    private static partial Regex Quoted();
}
