/*
 * Plays one cue on a mixer of its own and stores the result as 16-bit stereo samples. The public
 * Write takes the cue's name from the file's, sizes the buffer before rendering, and hands the
 * floats to the private Write, which puts down header and samples in the order the format demands.
 */
using Velda.Engine;

namespace Velda.Content.Sounds;

/// <summary>Lets people hear what they write: a cue as a WAV file, a loop with some seconds of its second round.</summary>
public static class WaveFile
{
    const int SecondsOfSecondRound = 10;

    /// <param name="file">Named like the cue, as in "bgm_main.wav".</param>
    public static void Write(string file, string sounds)
    {
        var cue = Path.GetFileNameWithoutExtension(file);
        var source = new SoundSources(sounds).Find(cue) ?? throw new ArgumentException($"{sounds} has no cue \"{cue}\"");
        var wave = source.Make();
        // Two floats per frame, left and right. A negative LoopStart means no loop, so no seconds
        // are added.
        var samples = new float[(wave.Frames + (wave.LoopStart < 0 ? 0 : SecondsOfSecondRound * SoundMixer.SampleRate)) * 2];
        var mixer = new SoundMixer();
        mixer.Start(new Cue(cue, cue, 1f, [wave]), new SoundCategory(cue));
        mixer.Render(samples);
        Write(file, samples);
    }

    static void Write(string file, float[] samples)
    {
        const short channels = 2, bytesPerSample = 2, plainSamples = 1;
        using var writer = new BinaryWriter(File.Create(file));
        writer.Write("RIFF"u8);
        // The bytes after this field: 4 for WAVE, 24 for the fmt chunk, 8 for the head of the data
        // chunk, then the samples.
        writer.Write(36 + samples.Length * bytesPerSample);
        writer.Write("WAVEfmt "u8);
        writer.Write(16);
        writer.Write(plainSamples);
        writer.Write(channels);
        writer.Write(SoundMixer.SampleRate);
        writer.Write(SoundMixer.SampleRate * channels * bytesPerSample);
        // The product of two shorts is an int; without the cast four bytes would go out and shift
        // all that follows.
        writer.Write((short)(channels * bytesPerSample));
        writer.Write((short)(bytesPerSample * 8));
        writer.Write("data"u8);
        writer.Write(samples.Length * bytesPerSample);
        foreach (var sample in samples) writer.Write((short)(sample * short.MaxValue));
    }
}
