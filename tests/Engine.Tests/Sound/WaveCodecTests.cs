/*
 * Packs a generated chord with WaveCodec, unpacks it block by block and compares the two, so that
 * a codec change that costs size or quality shows up as a number. The samples are interleaved,
 * while a packed block holds one channel, with the channels taking turns.
 */
using Xunit;

namespace Velda.Engine.Tests;

public class WaveCodecTests
{
    /// <summary>What is lost in packing stays far below the sound: measured on a chord that fades, with noise on top.</summary>
    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    public void PackedSoundIsCloseToTheOriginal(int channels)
    {
        var random = new Random(1);
        var samples = new short[20_000 * channels];
        for (var i = 0; i < samples.Length; i++)
        {
            var t = i / channels / 48000.0;
            var chord = Math.Sin(t * 2764) + Math.Sin(t * 3480 + i % channels) + Math.Sin(t * 8200) * 0.2;
            samples[i] = (short)(8000 * Math.Exp(-t * 4) * chord + random.Next(-20, 20));
        }
        var packed = WaveCodec.Encode(samples, channels);
        Assert.True(packed.Length < samples.Length * 2 / 3.4);

        var unpacked = new float[WaveCodec.BlockFrames];
        double signal = 0, noise = 0;
        for (var block = 0; block < packed.Length / WaveCodec.BlockBytes; block++)
        {
            WaveCodec.DecodeBlock(packed.AsSpan(block * WaveCodec.BlockBytes), unpacked, 1);
            for (var i = 0; i < unpacked.Length; i++)
            {
                // In stereo, block 3 is the second block of the second channel, so its frame i
                // came from sample (1 * BlockFrames + i) * 2 + 1. Where a block reaches past the
                // samples, it is compared with silence.
                var at = (block / channels * WaveCodec.BlockFrames + i) * channels + block % channels;
                var original = at < samples.Length ? samples[at] / 32768.0 : 0;
                signal += original * original;
                noise += Math.Pow(unpacked[i] - original, 2);
            }
        }
        Assert.True(10 * Math.Log10(signal / noise) > 38, $"signal to noise: {10 * Math.Log10(signal / noise):0.0} dB");
    }
}
