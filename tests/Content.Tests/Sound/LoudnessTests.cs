using System.Runtime.CompilerServices;
using Velda.Content.Sounds;
using Velda.Engine;
using Xunit;

namespace Velda.Content.Tests;

/// <summary>Listens to every cue of the built content, as the game's mixer plays it.</summary>
public sealed class LoudnessTests
{
    /// <summary>From here on the mixer bends what it plays.</summary>
    const float Clipping = 0.8f;
    const double Moment = 0.2;
    const double Start = 3;

    static readonly Lazy<List<Heard>> s_cues = new(() => [.. Sheets().AsParallel().SelectMany(Hear)]);

    /// <param name="Loudness">In LUFS: music as a whole, the others at their loudest moment.</param>
    sealed record Heard(string Name, string Category, float Peak, double Loudness, double StartLoudness);

    [Fact]
    public void NothingClips()
    {
        Assert.NotEmpty(s_cues.Value);
        Assert.DoesNotContain(s_cues.Value, cue => cue.Peak >= Clipping);
    }

    /// <summary>Effects have the widest range: a tick is meant to be quieter than a fanfare.</summary>
    [Theory]
    [InlineData("grp_BG", 3)]
    [InlineData("grp_VC", 3)]
    [InlineData("grp_SE", 8)]
    public void NoCueStandsOutOfItsGroup(string category, double decibels)
    {
        var cues = s_cues.Value.Where(cue => cue.Category == category).OrderBy(cue => cue.Loudness).ToList();
        var usual = cues[cues.Count / 2].Loudness;
        Assert.DoesNotContain(cues, cue => Math.Abs(cue.Loudness - usual) > decibels);
    }

    /// <summary>Many a visit to a screen is over before a slow beginning is.</summary>
    [Fact]
    public void MusicIsHeardFromTheStart() =>
        Assert.DoesNotContain(s_cues.Value, cue => cue.Category == "grp_BG" && cue.StartLoudness < cue.Loudness - 7);

    static string[] Sheets([CallerFilePath] string here = "") =>
        Directory.GetFiles(Path.Combine(Path.GetDirectoryName(here)!, "../../../build/content"), "*.acb", SearchOption.AllDirectories);

    static IEnumerable<Heard> Hear(string sheet) =>
        CueSheet.Load(sheet, Path.ChangeExtension(sheet, "awb")).Cues.DistinctBy(cue => cue.Waves[0]).Select(Hear);

    static Heard Hear(Cue cue)
    {
        var mixer = new SoundMixer();
        mixer.Start(cue, new SoundCategory(cue.Category));
        var isMusic = cue.Category == "grp_BG";
        var parts = Enumerable.Range(0, isMusic ? 1 : (int)Math.Ceiling(cue.Length / Moment))
            .Select(_ => Record(mixer, isMusic ? cue.Length : Moment)).ToList();
        var start = new StereoSound(StereoSound.FramesOf(Start));
        start.Add(parts[0], 0, start.Frames, 1f, 1f);
        return new(cue.Name, cue.Category, parts.Max(part => part.Peak()), parts.Max(Mastering.Loudness), Mastering.Loudness(start));
    }

    static StereoSound Record(SoundMixer mixer, double seconds)
    {
        var sound = new StereoSound(StereoSound.FramesOf(seconds));
        var samples = new float[sound.Frames * 2];
        mixer.Render(samples);
        for (var i = 0; i < sound.Frames; i++) (sound.Left[i], sound.Right[i]) = (samples[i * 2], samples[i * 2 + 1]);
        return sound;
    }
}
