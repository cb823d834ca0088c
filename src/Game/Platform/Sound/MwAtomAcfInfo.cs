/*
 * Builds a tree of records, from the configuration down to cue sheets and cues, and keeps the
 * latest one in acfInfo. GetCueInfo fills it from a file found in a folder, but takes only names
 * and the path, so its lists stay empty. GetCueInfoInternal builds the full tree from the tables
 * below, without touching the disk. Either may replace what the other left, and readers must
 * expect null until one has succeeded.
 */
using System.Security.Cryptography;
using System.Text;

namespace Velda;

/// <summary>
/// A catalogue of the sound configuration, its cue sheets and their cues, for tools. The game itself goes by the sound tables.
/// </summary>
public static class MwAtomAcfInfo
{
    public const string Extension = ".acf";

    const int AisacControls = 16;

    /// <summary>
    /// Cue names are parted by spaces, and an empty text makes a sheet without cues. Ids come from
    /// positions, so inserting a sheet or cue shifts the ids of those after it.
    /// </summary>
    static readonly (string Sheet, string Cues)[] s_effects =
    [
        ("Local_bgm", "bgm_main"),
        ("Local_se", Effects(1, 2, 3, 6)),
        ("Local_voice", ""),
        ("se", Effects(4, 16, 18, 19, 20, 61, 60)),
        ("se_race", Effects(64, 71, 74, 77, 80, 83, 84, 85, 86, 89, 90, 91, 92, 93, 94, 95, 96, 98, 106, 111, 125, 161)),
        ("se_race_skill", Effects(160, 162, 163, 164, 182, 194, 197, 201, 242, 243, 244, 245)),
        ("jingle", "jin_0006"),
        ("jingle_race", "jin_0001 jin_0002 jin_0019"),
    ];

    static readonly string[] s_voices =
    [
        "corvin", "isaura", "tamsin", "aldris", "finley", "noemia", "baldwin", "josselin", "pernelle", "vesper", "kaspar", "odilia",
        "torsten", "myrte", "renato", "sylvain", "gwenna", "lucian", "osmond", "rosabelle", "ambrose", "erzsebet", "theophil", "valenka",
    ];

    static readonly string[] s_music =
        ["bgm_map", "bgm_race01", "bgm_race02", "bgm_boss01", "bgm_boss02", "bgm_result", "bgm_adv01",
            "bgm_adv02", "bgm_adv03", "bgm_adv04"];

    public static AcfInfo? acfInfo { get; private set; }

    /// <summary>Takes the first configuration file in a folder. False when there is none, and none was known before.</summary>
    public static bool GetCueInfo(bool forceReload, string searchPath)
    {
        // Without forceReload a known catalogue is kept whatever searchPath says, even if it is
        // the built-in one.
        if (acfInfo != null && !forceReload) return true;
        var files = Directory.Exists(searchPath) ? Directory.EnumerateFiles(searchPath) : [];
        // The extension is compared with case, so ".ACF" is passed over. With several matches, the
        // file system's order decides.
        if (files.FirstOrDefault(static file => Path.GetExtension(file) == Extension) is { } found)
            acfInfo = new(Path.GetFileNameWithoutExtension(found), 0, "", Path.GetFileName(found), "", "")
            {
                acfFilePath = Path.GetFullPath(found)
            };
        if (acfInfo == null) Log.Info($"MwAtomAcfInfo.acfInfo is null. \"{searchPath}\"");
        // Also true when a forced reload found no file, because the earlier catalogue then stays
        // in place.
        return acfInfo != null;
    }

    /// <summary>Takes the catalogue that is built in.</summary>
    public static void GetCueInfoInternal()
    {
        (string Sheet, string Cues)[] sheets =
            [.. s_effects, .. s_voices.Select(static name => ($"voice_{name}", "")), .. s_music.Select(static name => (name, name))];
        // Sheet ids run through the joined list: the 8 effect sheets have 0 to 7, the 24 voices 8
        // to 31 and the 10 pieces of music 32 to 41. The two named controls and the numbered ones
        // from 02 to 15 make up the 16 of AisacControls.
        acfInfo = new("ACF", 0, "", "Q3Velda.acf", GuidOf("ACF"), "DspBusSetting_0")
        {
            aisacControlNameList = ["Any", "Distance",
                .. Enumerable.Range(2, AisacControls - 2).Select(static number => $"AisacControl{number:00}")],
            acbInfoList = [.. sheets.Select(static (sheet, id) => SheetOf(sheet.Sheet, id, sheet.Cues))],
        };
    }

    /// <summary>
    /// Cues are numbered from 0 within their sheet, and that id is also the dictionary key:
    /// "jin_0001 jin_0002 jin_0019" gives 0, 1 and 2.
    /// </summary>
    static AcbInfo SheetOf(string name, int id, string cues) => new(name, id, "", name + ".acb", name + ".awb", GuidOf(name))
    {
        cueInfoList = cues.Split(' ', StringSplitOptions.RemoveEmptyEntries)
            .Select(static (cue, id) => new CueInfo(cue, id, "")).ToDictionary(static cue => cue.id),
    };

    /// <summary>
    /// Pads to four digits, so 1 and 64 become "se_0001 se_0064", in the form that SheetOf splits
    /// again.
    /// </summary>
    static string Effects(params int[] numbers) => string.Join(' ', numbers.Select(static number => $"se_{number:0000}"));

    /// <summary>
    /// Takes the first 16 of the hash's 32 bytes, the size of a Guid. The same name thus gives the
    /// same id on every run, and renaming a sheet changes it.
    /// </summary>
    static string GuidOf(string name) => new Guid(SHA256.HashData(Encoding.UTF8.GetBytes(name)).AsSpan(0, 16)).ToString();

    public abstract record InfoBase(string name, int id, string comment);

    public sealed record AcfInfo(string name, int id, string comment, string acfPath, string atomGuid, string dspBusSetting)
        : InfoBase(name, id, comment)
    {
        public List<AcbInfo> acbInfoList { get; init; } = [];
        public List<string> aisacControlNameList { get; init; } = [];

        /// <summary>Where it was read from; empty for the one that is built in.</summary>
        public string acfFilePath { get; init; } = "";
    }

    public sealed record AcbInfo(string name, int id, string comment, string acbPath, string awbPath, string atomGuid)
        : InfoBase(name, id, comment)
    {
        public Dictionary<int, CueInfo> cueInfoList { get; init; } = [];
    }

    public sealed record CueInfo(string name, int id, string comment) : InfoBase(name, id, comment);
}
