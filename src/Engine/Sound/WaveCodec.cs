namespace Velda.Engine;

/// <summary>
/// Packs 16-bit samples into less than 5 bits each. Every block stands alone, so that playing can start and loop anywhere.
/// </summary>
/// <remarks>
/// A block holds 256 samples of one channel: a step, the weights of the last samples in foretelling the next one, the samples before
/// the block (16 bits each), then one signed 4-bit correction a sample. Blocks of the channels follow each other in turn.
/// </remarks>
public static class WaveCodec
{
    public const int BlockFrames = 256;
    public const int BlockBytes = HeaderBytes + BlockFrames / 2;

    const int Taps = 4;
    const int HeaderBytes = 2 + Taps * 4;
    const int WeightBits = 12;
    const float WeightUnit = 1 << WeightBits;

    /// <summary>How much the coding noise follows the sound's own spectrum, where it is hard to hear.</summary>
    const float NoiseShaping = 0.6f;

    public static int PackedLength(int frames, int channels) => BlockCount(frames) * channels * BlockBytes;

    static int BlockCount(int frames) => (frames + BlockFrames - 1) / BlockFrames;

    /// <summary>Unpacks one channel's block into every stride-th place of the output, from -1 to 1.</summary>
    public static void DecodeBlock(ReadOnlySpan<byte> block, Span<float> output, int stride)
    {
        Span<int> weights = stackalloc int[Taps];
        Span<int> samples = stackalloc int[Taps + BlockFrames];
        for (var i = 0; i < Taps; i++)
        {
            weights[i] = ReadInt16(block, 2 + i * 2);
            samples[i] = ReadInt16(block, 2 + (Taps + i) * 2);
        }
        int step = (ushort)ReadInt16(block, 0);
        for (var i = 0; i < BlockFrames; i++)
        {
            var pair = block[HeaderBytes + (i >> 1)];
            var correction = (i & 1) == 0 ? (sbyte)(pair << 4) >> 4 : (sbyte)pair >> 4;
            var sample = Correct(Foretell(weights, samples[i..]), correction, step);
            samples[i + Taps] = sample;
            output[i * stride] = sample / 32768f;
        }
    }

    static int Foretell(ReadOnlySpan<int> weights, ReadOnlySpan<int> past)
    {
        var sum = 0L;
        for (var i = 0; i < Taps; i++) sum += (long)weights[i] * past[i];
        return (int)(sum >> WeightBits);
    }

    static int Correct(int foretold, int correction, int step) => Math.Clamp(foretold + correction * step, short.MinValue, short.MaxValue);

    /// <summary>Packs interleaved samples; what is missing in the last block is silence.</summary>
    public static byte[] Encode(ReadOnlySpan<short> samples, int channels)
    {
        var frames = samples.Length / channels;
        var packed = new byte[PackedLength(frames, channels)];
        // The last samples of the past stand before the block's own.
        var window = new int[Taps + BlockFrames];
        for (var block = 0; block < BlockCount(frames); block++)
            for (var channel = 0; channel < channels; channel++)
            {
                for (var i = 0; i < window.Length; i++)
                {
                    var frame = block * BlockFrames + i - Taps;
                    window[i] = frame >= 0 && frame < frames ? samples[frame * channels + channel] : 0;
                }
                EncodeBlock(window, packed.AsSpan((block * channels + channel) * BlockBytes, BlockBytes));
            }
        return packed;
    }

    static void EncodeBlock(ReadOnlySpan<int> window, Span<byte> block)
    {
        Span<int> weights = stackalloc int[Taps];
        FindWeights(window, weights);
        var largest = 0;
        for (var i = 0; i < BlockFrames; i++) largest = Math.Max(largest, Math.Abs(window[i + Taps] - Foretell(weights, window[i..])));

        Span<byte> attempt = stackalloc byte[BlockBytes];
        var best = double.MaxValue;
        // The widest correction may be cut a little if that makes all others finer.
        foreach (var reach in (ReadOnlySpan<float>)[7.5f, 9f, 11f])
        {
            var step = Math.Max((int)MathF.Ceiling(largest / reach), 1);
            var error = EncodeBlock(window, attempt, step, weights);
            if (error >= best) continue;
            best = error;
            attempt.CopyTo(block);
        }
    }

    static double EncodeBlock(ReadOnlySpan<int> window, Span<byte> block, int step, ReadOnlySpan<int> weights)
    {
        Span<int> samples = stackalloc int[Taps + BlockFrames];
        Span<float> errors = stackalloc float[Taps + BlockFrames];
        Span<float> shaping = stackalloc float[Taps];
        errors.Clear();
        WriteInt16(block, 0, step);
        for (var i = 0; i < Taps; i++)
        {
            WriteInt16(block, 2 + i * 2, weights[i]);
            WriteInt16(block, 2 + (Taps + i) * 2, samples[i] = window[i]);
            shaping[i] = weights[i] / WeightUnit * MathF.Pow(NoiseShaping, Taps - i);
        }
        var total = 0.0;
        for (var i = 0; i < BlockFrames; i++)
        {
            float wanted = window[i + Taps];
            for (var tap = 0; tap < Taps; tap++) wanted += shaping[tap] * errors[i + tap];
            var foretold = Foretell(weights, samples[i..]);
            var correction = (int)Math.Clamp(MathF.Round((wanted - foretold) / step), -8f, 7f);
            var sample = Correct(foretold, correction, step);
            total += (double)(sample - wanted) * (sample - wanted);
            samples[i + Taps] = sample;
            errors[i + Taps] = sample - window[i + Taps];

            ref var pair = ref block[HeaderBytes + (i >> 1)];
            pair = (i & 1) == 0 ? (byte)(correction & 15) : (byte)(pair | correction << 4);
        }
        return total;
    }

    /// <summary>The weights that foretell the block's samples with the least squared error, by elimination.</summary>
    static void FindWeights(ReadOnlySpan<int> window, Span<int> weights)
    {
        const int columns = Taps + 1;
        Span<double> rows = stackalloc double[Taps * columns];
        rows.Clear();
        for (var i = 0; i < BlockFrames; i++)
            for (var row = 0; row < Taps; row++)
                for (var column = row; column < columns; column++) rows[row * columns + column] += (double)window[i + row] * window[i + column];
        for (var row = 0; row < Taps; row++)
        {
            for (var column = 0; column < row; column++) rows[row * columns + column] = rows[column * columns + row];
            // A trace of noise keeps the weights small where the past says nothing more.
            rows[row * columns + row] = rows[row * columns + row] * (1 + 1e-7) + BlockFrames;
        }
        for (var pivot = 0; pivot < Taps; pivot++)
            for (var row = 0; row < Taps; row++)
            {
                if (row == pivot) continue;
                var factor = rows[row * columns + pivot] / rows[pivot * columns + pivot];
                for (var column = pivot; column < columns; column++) rows[row * columns + column] -= factor * rows[pivot * columns + column];
            }
        for (var row = 0; row < Taps; row++)
        {
            var weight = rows[row * columns + Taps] / rows[row * columns + row];
            weights[row] = (int)Math.Clamp(Math.Round(weight * WeightUnit), short.MinValue, short.MaxValue);
        }
    }

    static int ReadInt16(ReadOnlySpan<byte> block, int at) => (short)(block[at] | block[at + 1] << 8);

    static void WriteInt16(Span<byte> block, int at, int value)
    {
        block[at] = (byte)value;
        block[at + 1] = (byte)(value >> 8);
    }
}
