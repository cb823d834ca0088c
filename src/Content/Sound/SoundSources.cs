using Velda.Content.Build;
using Velda.Engine;

namespace Velda.Content.Sounds;

/// <summary>How a cue comes to sound.</summary>
/// <param name="Key">Cues with the same key sound the same.</param>
/// <param name="Makers">The names of the types whose code makes it.</param>
public sealed record CueSource(string Key, string[] Makers, Func<SoundWave> Make);

/// <summary>Everything that is written in content/sounds, by the names of the cues.</summary>
public sealed class SoundSources
{
    readonly Dictionary<string, CueSource> m_written = [];
    readonly VoiceReader m_voices;

    public SoundSources(string folder)
    {
        foreach (var file in FilesIn("music").Concat(FilesIn("jingles")))
            m_written.Add(Path.GetFileNameWithoutExtension(file), new CueSource(
                File.ReadAllText(file), [nameof(ScoreReader), nameof(ScorePlayer)], () => ScorePlayer.Play(ScoreReader.Read(file))));
        foreach (var file in FilesIn("effects"))
        {
            var written = Fingerprint.OfFile(file);
            foreach (var effect in EffectReader.Read(file))
                foreach (var cue in effect.Cues)
                    m_written.Add(cue, new CueSource(written + effect.Cues[0], [nameof(EffectReader)], effect.Play));
        }
        m_voices = new VoiceReader(Path.Combine(folder, "voices"));

        IEnumerable<string> FilesIn(string kind) => Directory.EnumerateFiles(Path.Combine(folder, kind));
    }

    public CueSource? Find(string cue) => m_written.GetValueOrDefault(cue) ?? m_voices.Find(cue);
}
