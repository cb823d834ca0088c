using Velda.Engine;

namespace Velda.Content.Sounds;

/// <summary>How a cue comes to sound.</summary>
/// <param name="Key">Cues with the same key sound the same.</param>
/// <param name="File">Where it is written.</param>
public sealed record CueSource(string Key, string File, Func<SoundWave> Make);

/// <summary>Everything that is written in content/sounds, by the names of the cues.</summary>
public sealed class SoundSources
{
    readonly Dictionary<string, CueSource> m_written = [];
    readonly VoiceReader m_voices;

    public SoundSources(string folder)
    {
        foreach (var file in FilesIn("music").Concat(FilesIn("jingles")))
            m_written.Add(Path.GetFileNameWithoutExtension(file), new CueSource(file, file, () => ScorePlayer.Play(ScoreReader.Read(file))));
        foreach (var file in FilesIn("effects"))
            foreach (var effect in EffectReader.Read(file))
                foreach (var cue in effect.Cues) m_written.Add(cue, new CueSource(effect.Cues[0], file, effect.Play));
        m_voices = new VoiceReader(Path.Combine(folder, "voices"));

        IEnumerable<string> FilesIn(string kind) => Directory.EnumerateFiles(Path.Combine(folder, kind));
    }

    public CueSource? Find(string cue) => m_written.GetValueOrDefault(cue) ?? m_voices.Find(cue);
}
