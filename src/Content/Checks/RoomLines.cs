/*
 * Checks the texts and voices of the room and, for each slayer of type MAIN, that the touch game
 * has its rows and can be won. Run first goes through whole tables with CheckLines, then through
 * the slayers one by one, where CheckGame weighs the verdicts of each mode, tension and gesture
 * against the limits in Config. Faults are gathered, not thrown, so one run reports those of all
 * slayers.
 */
using Velda.Content.Build;

namespace Velda.Content.Checks;

/// <summary>
/// Every slayer has what the room asks for: lines that fit their balloons, voices that exist, and a touch game that can be won.
/// </summary>
sealed class RoomLines : ContentCheck
{
    const int Rows = 3, TouchColumns = 16, GiftColumns = 11, VoiceColumns = 20;

    static readonly string[] s_tables = ["TouchSkinshipDecision", "TouchSkinshipSerif", "GiftAction", "Voice", "CharaProfile"];

    protected override void Run()
    {
        CheckLines("TouchSkinshipSerif", TouchColumns, "serif_text");
        CheckLines("GiftAction", GiftColumns, "serif_text1", "serif_text2", "serif_text3");
        CheckLines("VoiceDetail", VoiceColumns, "serif1");
        foreach (var (place, slayer) in Tables.PlacedRowsOf("Chara").Where(static chara => chara.Row["chara_type"] == "MAIN"))
        {
            // A slayer without rows in a decision table gets the fault here alone, since CheckGame
            // then has nothing to go through.
            foreach (var table in s_tables.Where(table => RowsFor(slayer["chara_id"], table).Count == 0))
                Faults.Add(place, $"the slayer has no rows in {table}");
            CheckGame(place, slayer["chara_id"]);
        }
    }

    List<IReadOnlyDictionary<string, string>> RowsFor(string slayer, string table) =>
        [.. Tables.RowsOf(table).Where(row => row["chara_id"] == slayer)];

    void CheckLines(string table, int columns, params string[] texts)
    {
        var cues = Tables.RowsOf("SoundData").Select(static row => row["cue_name"]).ToHashSet();
        foreach (var (place, row) in Tables.PlacedRowsOf(table))
        {
            // Rows are split at line feeds only, and an empty text is one row of length 0, which
            // fits.
            foreach (var text in texts.Select(text => row[text]))
                if (text.Split('\n') is var rows && (rows.Length > Rows || rows.Any(line => line.Length > columns)))
                    Faults.Add(place, $"\"{text.ReplaceLineEndings(" / ")}\" doesn't fit into {Rows} rows of {columns} letters");
            foreach (var cue in row["voice_name"].Split('/').Where(cue => !cues.Contains(cue)))
                Faults.Add(place, $"there is no voice {cue}");
        }
    }

    /// <summary>Who knows the best place for each gesture at each tension reaches the fever, with touches to spare.</summary>
    void CheckGame(string place, string slayer)
    {
        var lines = RowsFor(slayer, "TouchSkinshipSerif").Select(static row => row["serif_type"]).ToHashSet();
        var decisions = RowsFor(slayer, "TouchSkinshipDecision");
        // Both line types of a decision need a line of this slayer; Distinct reports a missing
        // type once, however many decisions name it.
        foreach (var type in decisions.SelectMany(static row => new[] { row["serif_type1"], row["serif_type2"] }).Distinct().Except(lines))
            Faults.Add(place, $"the slayer has no line {type}");

        foreach (var touches in decisions.GroupBy(static row =>
            (Mode: row["skinship_mode"], Tension: row["tension_type"], Gesture: row["touch_type"])))
        {
            // Parts are counted once each, so a second verdict for the same part can't stand in
            // for a missing one: NORMAL needs 4 parts, other modes 5.
            if (touches.DistinctBy(static row => row["parts_type"]).Count() != (touches.Key.Mode == "NORMAL" ? 4 : 5))
                Faults.Add(place, $"a part has no verdict for {touches.Key}");

            var best = touches.Max(row => Setting($"TOUCHSKINSHIP_GAUGE{row["decision_type"]}POINT"));
            // Three rounds of the best touch must go beyond the gauge, not just reach it: 10
            // points with 5 touches make 150, which passes for a gauge of 149 and fails for one of
            // 150.
            if (best * Setting($"TOUCHSKINSHIP_TOUCHLIMIT_{touches.Key.Mode}") * 3 <= Setting("TOUCHSKINSHIP_GAUGEMAX"))
                Faults.Add(place, $"no touch fills the gauge fast enough for {touches.Key}");
        }
    }

    /// <summary>
    /// A missing key reads as 0, so points or a touch limit that Config lacks make the product 0
    /// and bring up the fault above.
    /// </summary>
    int Setting(string key) => Tables.RowsOf("Config").FirstOrDefault(row => row["key"] == key) is { } row ? int.Parse(row["value"]) : 0;
}
