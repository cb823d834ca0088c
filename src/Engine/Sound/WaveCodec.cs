namespace Velda.Engine;

/// <summary>
/// Packs 16-bit samples into a little over 4 bits each. Every block stands alone, so that playing can start and loop anywhere.
/// </summary>
/// <remarks>
/// A block holds 256 samples of one channel: a step, two weights that foretell each sample from the two before it, the two samples
/// before the block (16 bits each), then one signed 4-bit correction a sample, in steps. The channels' blocks take turns.
/// </remarks>
public static class WaveCodec
{
    public const int BlockFrames = 256;
    public const int BlockBytes = HeaderBytes + BlockFrames / 2;

    const int HeaderBytes = 10;
    const int WeightBits = 13;
    const float WeightUnit = 1 << WeightBits;

    /// <summary>How much the coding noise follows the sound's own spectrum, where it is hard to hear.</summary>
    const float NoiseShaping = 0.4f;

    public static int PackedLength(int frames, int channels) => BlockCount(frames) * channels * BlockBytes;

    static int BlockCount(int frames) => (frames + BlockFrames - 1) / BlockFrames;

    /// <summary>Unpacks one channel's block into every stride-th place of the output, from -1 to 1.</summary>
    public static void DecodeBlock(ReadOnlySpan<byte> block, Span<float> output, int stride)
    {
        int step = (ushort)ReadInt16(block, 0), near = ReadInt16(block, 2), far = ReadInt16(block, 4);
        int last = ReadInt16(block, 6), beforeLast = ReadInt16(block, 8);
        for (var i = 0; i < BlockFrames; i++)
        {
            var pair = block[HeaderBytes + (i >> 1)];
            var correction = (i & 1) == 0 ? (sbyte)(pair << 4) >> 4 : (sbyte)pair >> 4;
            var sample = Correct(Foretell(near, last, far, beforeLast), correction, step);
            output[i * stride] = sample / 32768f;
            (beforeLast, last) = (last, sample);
        }
    }

    static int Foretell(int near, int last, int far, int beforeLast) => near * last + far * beforeLast >> WeightBits;

    static int Correct(int foretold, int correction, int step) => Math.Clamp(foretold + correction * step, short.MinValue, short.MaxValue);

    /// <summary>Packs interleaved samples; what is missing in the last block is silence.</summary>
    public static byte[] Encode(ReadOnlySpan<short> samples, int channels)
    {
        var frames = samples.Length / channels;
        var packed = new byte[PackedLength(frames, channels)];
        // Two samples of the past stand before the block's own.
        var window = new int[BlockFrames + 2];
        for (var block = 0; block < BlockCount(frames); block++)
            for (var channel = 0; channel < channels; channel++)
            {
                for (var i = 0; i < window.Length; i++)
                {
                    var frame = block * BlockFrames + i - 2;
                    window[i] = frame >= 0 && frame < frames ? samples[frame * channels + channel] : 0;
                }
                EncodeBlock(window, packed.AsSpan((block * channels + channel) * BlockBytes, BlockBytes));
            }
        return packed;
    }

    static void EncodeBlock(ReadOnlySpan<int> window, Span<byte> block)
    {
        var (near, far) = FindWeights(window);
        var largest = 0;
        for (var i = 2; i < window.Length; i++)
            largest = Math.Max(largest, Math.Abs(window[i] - Foretell(near, window[i - 1], far, window[i - 2])));

        Span<byte> attempt = stackalloc byte[BlockBytes];
        var best = double.MaxValue;
        // The widest correction may be cut a little if that makes all others finer.
        foreach (var reach in (ReadOnlySpan<float>)[7.5f, 10f])
        {
            var error = EncodeBlock(window, attempt, Math.Max((int)MathF.Ceiling(largest / reach), 1), near, far);
            if (error >= best) continue;
            best = error;
            attempt.CopyTo(block);
        }
    }

    static double EncodeBlock(ReadOnlySpan<int> window, Span<byte> block, int step, int near, int far)
    {
        WriteInt16(block, 0, step);
        WriteInt16(block, 2, near);
        WriteInt16(block, 4, far);
        WriteInt16(block, 6, window[1]);
        WriteInt16(block, 8, window[0]);

        int last = window[1], beforeLast = window[0];
        float error = 0f, errorBefore = 0f;
        var nearNoise = near / WeightUnit * NoiseShaping;
        var farNoise = far / WeightUnit * NoiseShaping * NoiseShaping;
        var total = 0.0;
        for (var i = 0; i < BlockFrames; i++)
        {
            var wanted = window[i + 2] + nearNoise * error + farNoise * errorBefore;
            var foretold = Foretell(near, last, far, beforeLast);
            var correction = (int)Math.Clamp(MathF.Round((wanted - foretold) / step), -8f, 7f);
            var sample = Correct(foretold, correction, step);
            total += (sample - wanted) * (sample - wanted);
            (errorBefore, error) = (error, sample - window[i + 2]);
            (beforeLast, last) = (last, sample);

            ref var pair = ref block[HeaderBytes + (i >> 1)];
            pair = (i & 1) == 0 ? (byte)(correction & 15) : (byte)(pair | correction << 4);
        }
        return total;
    }

    /// <summary>The weights that foretell the block's samples with the least squared error.</summary>
    static (int Near, int Far) FindWeights(ReadOnlySpan<int> window)
    {
        // A trace of noise keeps the weights small where the past says nothing more.
        double nearNear = BlockFrames, nearFar = 0, farFar = BlockFrames, nearNow = 0, farNow = 0;
        for (var i = 2; i < window.Length; i++)
        {
            double now = window[i], near = window[i - 1], far = window[i - 2];
            nearNear += near * near;
            nearFar += near * far;
            farFar += far * far;
            nearNow += near * now;
            farNow += far * now;
        }
        var scale = nearNear * farFar - nearFar * nearFar;
        return (Round((nearNow * farFar - farNow * nearFar) / scale), Round((farNow * nearNear - nearNow * nearFar) / scale));

        static int Round(double weight) => (int)Math.Clamp(Math.Round(weight * WeightUnit), short.MinValue, short.MaxValue);
    }

    static int ReadInt16(ReadOnlySpan<byte> block, int at) => (short)(block[at] | block[at + 1] << 8);

    static void WriteInt16(Span<byte> block, int at, int value)
    {
        block[at] = (byte)value;
        block[at + 1] = (byte)(value >> 8);
    }
}
