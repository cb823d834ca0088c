using Velda.Engine;

namespace Velda.Content.Sounds;

/// <summary>A cue sheet before it is made.</summary>
/// <param name="Type">The kind of its cues: BGM, SE, JINGLE or VOICE.</param>
/// <param name="Files">What it is made from.</param>
public sealed record SheetSource(string Name, string Type, IReadOnlyList<string> Cues, IReadOnlyList<string> Files, Func<CueSheet> Make)
{
    /// <summary>Ships with the application, for its cues have to sound before anything is downloaded.</summary>
    public bool IsPackaged { get; init; }

    /// <summary>Long sounds lie in a wave bank beside the sheet.</summary>
    public bool HasBank => Type != "SE";
}

/// <summary>All sounds of the game: what lies in content/sounds, sorted into cue sheets.</summary>
/// <remarks>
/// Each piece in "music" has a sheet of its own, and so has each speaker; the jingles share one; each file in "effects" is one.
/// </remarks>
public sealed class SoundSources(string folder)
{
    const string MusicCategory = "grp_BG";
    const string EffectCategory = "grp_SE";
    internal const string VoiceCategory = "grp_VC";

    static readonly HashSet<string> s_packagedCues = Enum.GetValues<LocalSoundDataKey>().Select(key => key.toString()).ToHashSet();
    static readonly HashSet<string> s_cues = Enum.GetValues<SoundDataKey>().Select(key => key.toString()).ToHashSet();

    public IEnumerable<SheetSource> Find() => Music().Concat(Effects()).Concat(Voices()).Append(Jingles());

    /// <summary>The cues that the game knows by name and that no sheet holds.</summary>
    public static IEnumerable<string> Missing(IEnumerable<SheetSource> sheets) =>
        s_cues.Concat(s_packagedCues).Where(cue => cue != "").Except(sheets.SelectMany(sheet => sheet.Cues));

    IEnumerable<SheetSource> Music() => FilesIn("music").Select(file =>
    {
        var name = Path.GetFileNameWithoutExtension(file);
        return new SheetSource(name, "BGM", [name], [file], () => new CueSheet([Play(file, MusicCategory)])) { IsPackaged = s_packagedCues.Contains(name) };
    });

    SheetSource Jingles()
    {
        var files = FilesIn("jingles");
        return new SheetSource("jingle", "JINGLE", files.ConvertAll(file => Path.GetFileNameWithoutExtension(file)), files,
            () => new CueSheet(files.ConvertAll(file => Play(file, EffectCategory))));
    }

    static Cue Play(string file, string category) =>
        new(Path.GetFileNameWithoutExtension(file), category, 1f, [ScorePlayer.Play(ScoreReader.Read(file))]);

    IEnumerable<SheetSource> Effects() => FilesIn("effects").Select(file =>
    {
        var effects = EffectReader.Read(file);
        var cues = effects.SelectMany(effect => effect.Cues).Where(IsKnown).ToList();
        return new SheetSource(Path.GetFileNameWithoutExtension(file), "SE", cues, [file], () => new CueSheet(effects.SelectMany(Record)))
        {
            IsPackaged = cues.Exists(s_packagedCues.Contains),
        };
    });

    static IEnumerable<Cue> Record(Effect effect)
    {
        var wave = effect.Play();
        return effect.Cues.Where(IsKnown).Select(cue => new Cue(cue, EffectCategory, 1f, [wave]));
    }

    /// <summary>Ranges of effects reach over numbers that the game doesn't have.</summary>
    static bool IsKnown(string cue) => s_cues.Contains(cue) || s_packagedCues.Contains(cue);

    IEnumerable<SheetSource> Voices()
    {
        var files = FilesIn("voices");
        var voices = new VoiceReader(Path.Combine(folder, "voices"));
        foreach (var speaker in voices.Speakers)
        {
            var cues = s_cues.Where(cue => cue.StartsWith($"cv{speaker.Number}_", StringComparison.Ordinal)).ToList();
            yield return new SheetSource($"voice_{speaker.Number}", "VOICE", cues, files, () => voices.Speak(speaker, cues));
        }
        // The title greets before anything is downloaded.
        var packaged = s_packagedCues.Concat(s_cues.Where(IsTitleCall)).Where(cue => cue.StartsWith("cv", StringComparison.Ordinal)).ToList();
        yield return new SheetSource("local_voice", "VOICE", packaged, files, () => new CueSheet(voices.Speakers.SelectMany(speaker =>
            voices.Speak(speaker, packaged.Where(cue => cue.StartsWith($"cv{speaker.Number}_", StringComparison.Ordinal))).Cues))) { IsPackaged = true };
    }

    static bool IsTitleCall(string cue) => cue.EndsWith("_ep00000001_0000", StringComparison.Ordinal);

    List<string> FilesIn(string kind) => Directory.EnumerateFiles(Path.Combine(folder, kind)).Order(StringComparer.Ordinal).ToList();
}
