/*
 * Describes the cue sheets of the sound tables as media that can be made later. The public Find
 * reads the written sounds and runs the private Find twice, for the sheets of the application and
 * for the downloaded ones. That one joins each sheet with its cues and yields a fingerprint, the
 * file paths and a callback to Make, which renders the waves only when it is called.
 */
using Velda.Content.Sounds;
using Velda.Engine;
using Velda.Sources;

namespace Velda.Content.Build;

/// <summary>The cue sheets that the sound tables name.</summary>
/// <param name="sources">Where the sounds are written.</param>
sealed class SoundBuild(MasterSources tables, string sources, CodePrints code, Faults faults)
{
    const string Folder = "Sounds/Android";

    /// <summary>
    /// Jingles share the group of the sound effects. A sound_type without an entry here throws when
    /// the cue is read.
    /// </summary>
    static readonly Dictionary<string, string> s_categories = new()
    {
        ["BGM"] = "grp_BG",
        ["SE"] = "grp_SE",
        ["JINGLE"] = "grp_SE",
        ["VOICE"] = "grp_VC"
    };

    sealed record SheetCue(string Name, string Category, CueSource Source);

    public IReadOnlyList<MediaSource> Find()
    {
        // The private Find is lazy, but the spreads run it to its end inside this try, so a
        // FormatException from either pass is caught here. One such fault gives up all sheets, not
        // just its own.
        try
        {
            var sounds = new SoundSources(sources);
            return [.. Find(sounds, "app", "LocalSoundFile", "LocalSoundData"), .. Find(sounds, "cdn", "SoundFile", "SoundData")];
        }
        catch (FormatException fault)
        {
            faults.Add(fault.Message);
            return [];
        }
    }

    IEnumerable<MediaSource> Find(SoundSources sounds, string place, string sheetTable, string cueTable)
    {
        // A lookup gives an empty group for a key it lacks, so a sheet without cues is still
        // yielded.
        var rows = tables.RowsOf(cueTable).ToLookup(row => row["cue_sheet_name"]);
        foreach (var sheet in tables.RowsOf(sheetTable))
        {
            var cues = new List<SheetCue>();
            foreach (var row in rows[sheet["file_name"]])
                if (sounds.Find(row["cue_name"]) is { } source)
                    cues.Add(new SheetCue(row["cue_name"], s_categories[row["sound_type"]], source));
                else faults.Add(sources, $"the cue {row["cue_name"]} of the table {cueTable} is not written");
            var path = $"{place}/{Folder}/{sheet["file_name"]}";
            // With with_awb "0" there is one path and files[1] doesn't exist, so Save gets null as
            // its second argument; otherwise the .awb path comes second.
            yield return new MediaSource(FingerprintOf(cues), sheet["with_awb"] == "0" ? [path + ".acb"] : [path + ".acb", path + ".awb"],
                files => Make(cues).Save(files[0], files.ElementAtOrDefault(1)))
            {
                // One cue of background music is enough to make the whole sheet long.
                IsLong = cues.Exists(cue => cue.Category == s_categories["BGM"]),
                IsKept = true,
            };
        }
    }

    /// <summary>
    /// Covers the code of a cue's makers as well as its name, category and source key. The order of
    /// the cues counts too.
    /// </summary>
    string FingerprintOf(List<SheetCue> cues) => Fingerprint.Of(
        [.. cues.SelectMany(cue => cue.Source.Makers.Select(maker => code.Of(maker)).Concat([cue.Name, cue.Category, cue.Source.Key]))]);

    /// <summary>
    /// Cues with the same source key share one wave: three cues over two keys call Make on two
    /// sources, and the third cue reuses a wave.
    /// </summary>
    static CueSheet Make(List<SheetCue> cues)
    {
        var waves = cues.Select(cue => cue.Source).DistinctBy(source => source.Key)
            .ToDictionary(source => source.Key, source => source.Make());
        return new CueSheet(cues.Select(cue => new Cue(cue.Name, cue.Category, 1f, [waves[cue.Source.Key]])));
    }
}
