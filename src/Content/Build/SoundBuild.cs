using System.Collections.Concurrent;
using System.Security.Cryptography;
using System.Text.Json;
using Velda.Content.Sounds;
using Velda.Engine;
using Velda.Sources;

namespace Velda.Content.Build;

/// <summary>Writes the cue sheets that the sound tables name, and only those whose sounds changed since the last time.</summary>
/// <param name="code">The folder of the code that makes sounds: a sheet is as old as that.</param>
sealed class SoundBuild(MasterSources tables, string sources, string code, string output, Faults faults)
{
    const string Folder = "Sounds/Android";
    const string RecordFile = "sounds.json";

    static readonly Dictionary<string, string> s_categories = new() { ["BGM"] = "grp_BG", ["SE"] = "grp_SE", ["JINGLE"] = "grp_SE", ["VOICE"] = "grp_VC" };

    /// <summary>What a written sheet was made from, and what the download needs to know of it.</summary>
    public sealed record Stamp(string Fingerprint, bool IsPackaged, bool WithBank, long Size, string SheetMd5, string BankMd5);

    sealed record Sheet(string Name, bool IsPackaged, bool WithBank, List<(string Name, string Category, CueSource Source)> Cues)
    {
        public string Key => IsPackaged ? $"app/{Name}" : Name;
    }

    public IReadOnlyDictionary<string, Stamp> Write()
    {
        var sheets = FindSheets();
        var recordFile = Path.Combine(output, RecordFile);
        var known = File.Exists(recordFile) ? JsonSerializer.Deserialize<Dictionary<string, Stamp>>(File.ReadAllBytes(recordFile))! : [];
        var written = new ConcurrentDictionary<string, Stamp>();
        // The long pieces first, so that no core is left alone with one at the end.
        var order = sheets.OrderByDescending(sheet => sheet.Cues.Exists(cue => cue.Category == s_categories["BGM"]));
        Parallel.ForEach(Partitioner.Create(order, EnumerablePartitionerOptions.NoBuffering), sheet =>
        {
            var fingerprint = FingerprintOf(sheet);
            if (known.TryGetValue(sheet.Key, out var stamp) && stamp.Fingerprint == fingerprint && File.Exists(FileOf(sheet, ".acb"))) written[sheet.Key] = stamp;
            else if (Write(sheet, fingerprint) is { } made) written[sheet.Key] = made;
        });
        DeleteStrangers(sheets);
        var stamps = new SortedDictionary<string, Stamp>(written, StringComparer.Ordinal);
        File.WriteAllBytes(recordFile, JsonSerializer.SerializeToUtf8Bytes(stamps));
        return stamps;
    }

    /// <summary>What no table names any more must not be delivered.</summary>
    void DeleteStrangers(List<Sheet> sheets)
    {
        var files = sheets.Select(sheet => FileOf(sheet, ".acb")).Concat(sheets.Where(sheet => sheet.WithBank).Select(sheet => FileOf(sheet, ".awb"))).ToHashSet();
        foreach (var folder in files.Select(Path.GetDirectoryName).Distinct().ToList())
            foreach (var file in Directory.EnumerateFiles(folder!))
                if (!files.Contains(file)) File.Delete(file);
    }

    List<Sheet> FindSheets()
    {
        try
        {
            var sounds = new SoundSources(sources);
            return [.. FindSheets(sounds, "LocalSoundFile", "LocalSoundData", isPackaged: true), .. FindSheets(sounds, "SoundFile", "SoundData", isPackaged: false)];
        }
        catch (FormatException fault)
        {
            faults.Add(fault.Message);
            return [];
        }
    }

    IEnumerable<Sheet> FindSheets(SoundSources sounds, string sheetTable, string cueTable, bool isPackaged)
    {
        var cues = tables.RowsOf(cueTable).ToLookup(row => row["cue_sheet_name"]);
        foreach (var row in tables.RowsOf(sheetTable))
        {
            var sheet = new Sheet(row["file_name"], isPackaged, row["with_awb"] != "0", []);
            foreach (var cue in cues[sheet.Name])
                if (sounds.Find(cue["cue_name"]) is { } source) sheet.Cues.Add((cue["cue_name"], s_categories[cue["sound_type"]], source));
                else faults.Add(sources, $"the cue {cue["cue_name"]} of the table {cueTable} is not written");
            yield return sheet;
        }
    }

    readonly string m_code = Fingerprint.OfFolder(code, "*.cs");
    readonly ConcurrentDictionary<string, string> m_files = new();

    string FingerprintOf(Sheet sheet) => Fingerprint.Of(
        [m_code, sheet.WithBank.ToString(), .. sheet.Cues.SelectMany(cue => new[] { cue.Name, cue.Category, m_files.GetOrAdd(cue.Source.File, Fingerprint.OfFile), cue.Source.Key })]);

    Stamp? Write(Sheet sheet, string fingerprint)
    {
        try
        {
            var (sheetFile, bankFile) = (FileOf(sheet, ".acb"), sheet.WithBank ? FileOf(sheet, ".awb") : null);
            Directory.CreateDirectory(Path.GetDirectoryName(sheetFile)!);
            Make(sheet).Save(sheetFile, bankFile);
            var size = new FileInfo(sheetFile).Length + (bankFile == null ? 0 : new FileInfo(bankFile).Length);
            return new Stamp(fingerprint, sheet.IsPackaged, sheet.WithBank, size, Md5(sheetFile), bankFile == null ? "" : Md5(bankFile));
        }
        catch (FormatException fault)
        {
            faults.Add(fault.Message);
            return null;
        }
    }

    static CueSheet Make(Sheet sheet)
    {
        var waves = sheet.Cues.Select(cue => cue.Source).DistinctBy(source => source.Key).ToDictionary(source => source.Key, source => source.Make());
        return new CueSheet(sheet.Cues.Select(cue => new Cue(cue.Name, cue.Category, 1f, [waves[cue.Source.Key]])));
    }

    string FileOf(Sheet sheet, string extension) => Path.Combine(output, sheet.IsPackaged ? "app" : "cdn", Folder, sheet.Name + extension);

    static string Md5(string file)
    {
        using var stream = File.OpenRead(file);
        return Convert.ToHexStringLower(MD5.HashData(stream));
    }
}
