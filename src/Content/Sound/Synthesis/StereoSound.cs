/*
 * Keeps a sound as one array of samples per channel, both of the same fixed length, and offers the
 * steps from which instruments, players and mastering build theirs. Mixing, scaling and fading
 * change the arrays in place; WithoutTail alone makes a new sound and leaves its source as it was.
 * Lengths in seconds become frames through FramesOf, so that they round alike everywhere.
 */
using System.Numerics;
using System.Runtime.InteropServices;

namespace Velda.Content.Sounds;

/// <summary>Samples of two channels at the game's rate.</summary>
sealed class StereoSound(int frames)
{
    public const int Rate = Velda.Engine.SoundMixer.SampleRate;

    /// <summary>
    /// About -54 dB against full scale, so it only makes sense once a sound has its final loudness.
    /// </summary>
    const float QuietestTail = 0.002f;

    public float[] Left { get; } = new float[frames];
    public float[] Right { get; } = new float[frames];
    public int Frames => Left.Length;

    public static int FramesOf(double seconds) => (int)Math.Round(seconds * Rate);

    public void Clear(int frames)
    {
        Left.AsSpan(0, Math.Min(frames, Frames)).Clear();
        Right.AsSpan(0, Math.Min(frames, Frames)).Clear();
    }

    /// <summary>Mixes in the first frames of another sound; what reaches over an end is left out.</summary>
    public void Add(StereoSound other, int at, int frames, float left, float right)
    {
        Add(Left, other.Left, at, frames, left);
        Add(Right, other.Right, at, frames, right);
    }

    static void Add(float[] to, float[] from, int at, int frames, float gain)
    {
        // A negative start skips the source's beginning: at -3 with 10 frames, samples 3 to 9 land
        // on 0 to 6 of the target.
        var skipped = Math.Max(0, -at);
        var count = Math.Min(Math.Min(frames, from.Length), to.Length - at) - skipped;
        if (count <= 0) return;
        var target = to.AsSpan(at + skipped, count);
        var source = from.AsSpan(skipped, count);
        var targets = MemoryMarshal.Cast<float, Vector<float>>(target);
        var sources = MemoryMarshal.Cast<float, Vector<float>>(source);
        for (var i = 0; i < targets.Length; i++) targets[i] += sources[i] * gain;
        // The cast to vectors drops what doesn't fill a whole one. With 8 lanes and a count of 20,
        // this loop adds the samples 16 to 19.
        for (var i = targets.Length * Vector<float>.Count; i < count; i++) target[i] += source[i] * gain;
    }

    public void Scale(float gain)
    {
        Scale(Left, gain);
        Scale(Right, gain);
    }

    static void Scale(float[] samples, float gain)
    {
        foreach (ref var sample in samples.AsSpan()) sample *= gain;
    }

    /// <summary>The sound up to where nothing is heard any more.</summary>
    public StereoSound WithoutTail()
    {
        var end = Frames;
        while (end > 1 && Math.Abs(Left[end - 1]) < QuietestTail && Math.Abs(Right[end - 1]) < QuietestTail) end--;
        var cut = new StereoSound(end);
        cut.Add(this, 0, end, 1f, 1f);
        // The cut may fall on a sample just below the limit, which would click without a fade.
        cut.FadeEnd(0.03);
        return cut;
    }

    public void FadeStart(double seconds)
    {
        var frames = Math.Min(Frames, FramesOf(seconds));
        for (var i = 0; i < frames; i++)
        {
            Left[i] *= (float)i / frames;
            Right[i] *= (float)i / frames;
        }
    }

    public void FadeEnd(double seconds)
    {
        // A sound shorter than the fade is faded over its whole length. The very last sample gets
        // the factor 0.
        var frames = Math.Min(Frames, FramesOf(seconds));
        for (var i = 0; i < frames; i++)
        {
            Left[^(i + 1)] *= (float)i / frames;
            Right[^(i + 1)] *= (float)i / frames;
        }
    }

    public float Peak() => Math.Max(Peak(Left), Peak(Right));

    static float Peak(float[] samples)
    {
        var peak = 0f;
        foreach (var sample in samples) peak = Math.Max(peak, Math.Abs(sample));
        return peak;
    }
}
