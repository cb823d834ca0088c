using System.Collections.Concurrent;
using System.Security.Cryptography;
using System.Text.Json;
using Velda.Content.Sounds;

namespace Velda.Content.Build;

/// <summary>Writes the cue sheets, and only those whose sources changed since the last time.</summary>
/// <param name="code">The folder of the code that makes sounds: a sheet is as old as that.</param>
sealed class SoundBuild(string sources, string code, string output, Faults faults)
{
    const string Folder = "Sounds/Android";
    const string RecordFile = "sounds.json";

    /// <summary>What a written sheet was made from, and what the download needs to know of it.</summary>
    public sealed record Stamp(string Fingerprint, bool IsPackaged, bool HasBank, long Size, string SheetMd5, string BankMd5);

    public IReadOnlyDictionary<string, Stamp> Write()
    {
        List<SheetSource> sheets;
        try
        {
            sheets = new SoundSources(sources).Find().ToList();
        }
        catch (FormatException fault)
        {
            faults.Add(fault.Message);
            return new Dictionary<string, Stamp>();
        }
        foreach (var cue in SoundSources.Missing(sheets)) faults.Add(sources, $"the cue {cue} is missing");

        var recordFile = Path.Combine(output, RecordFile);
        var known = File.Exists(recordFile) ? JsonSerializer.Deserialize<Dictionary<string, Stamp>>(File.ReadAllBytes(recordFile))! : [];
        var codeFingerprint = Fingerprint.OfFolder(code, "*.cs");
        var written = new ConcurrentDictionary<string, Stamp>();
        // The long pieces first, so that no core is left alone with one at the end.
        Parallel.ForEach(Partitioner.Create(sheets.OrderBy(sheet => sheet.Type != "BGM"), EnumerablePartitionerOptions.NoBuffering), sheet =>
        {
            var fingerprint = Fingerprint.Of([codeFingerprint, sheet.Name, .. sheet.Cues, .. sheet.Files.Select(Fingerprint.OfFile)]);
            if (known.TryGetValue(sheet.Name, out var stamp) && stamp.Fingerprint == fingerprint && File.Exists(FileOf(sheet, ".acb"))) written[sheet.Name] = stamp;
            else if (Write(sheet, fingerprint) is { } made) written[sheet.Name] = made;
        });
        var stamps = new SortedDictionary<string, Stamp>(written, StringComparer.Ordinal);
        if (!faults.Any) File.WriteAllBytes(recordFile, JsonSerializer.SerializeToUtf8Bytes(stamps));
        return stamps;
    }

    Stamp? Write(SheetSource sheet, string fingerprint)
    {
        try
        {
            var (sheetFile, bankFile) = (FileOf(sheet, ".acb"), sheet.HasBank ? FileOf(sheet, ".awb") : null);
            Directory.CreateDirectory(Path.GetDirectoryName(sheetFile)!);
            sheet.Make().Save(sheetFile, bankFile);
            var size = new FileInfo(sheetFile).Length + (bankFile == null ? 0 : new FileInfo(bankFile).Length);
            return new Stamp(fingerprint, sheet.IsPackaged, sheet.HasBank, size, Md5(sheetFile), bankFile == null ? "" : Md5(bankFile));
        }
        catch (FormatException fault)
        {
            faults.Add(fault.Message);
            return null;
        }
    }

    string FileOf(SheetSource sheet, string extension) =>
        Path.Combine(output, sheet.IsPackaged ? "app" : "cdn", Folder, sheet.Name + extension);

    static string Md5(string file)
    {
        using var stream = File.OpenRead(file);
        return Convert.ToHexStringLower(MD5.HashData(stream));
    }
}
