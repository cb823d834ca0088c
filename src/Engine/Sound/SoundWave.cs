using System.Collections.Concurrent;

namespace Velda.Engine;

/// <summary>Packed samples at <see cref="SoundMixer.SampleRate"/> with one or two channels, and where they loop.</summary>
public sealed class SoundWave
{
    public SoundWave(int channels, int frames, ReadOnlyMemory<byte> packed, int loopStart = -1, int loopEnd = -1)
    {
        if (channels is < 1 or > 2 || frames < 1) throw new InvalidDataException("A wave has one or two channels and at least one frame");
        if (packed.Length != WaveCodec.PackedLength(frames, channels))
            throw new InvalidDataException("The wave's data is not of its length");
        if (loopStart >= 0 && (loopEnd <= loopStart || loopEnd > frames)) throw new InvalidDataException("The loop lies outside the wave");
        (Channels, Frames, Packed, LoopStart, LoopEnd) = (channels, frames, packed, loopStart, loopEnd);
    }

    public int Channels { get; }
    public int Frames { get; }
    public ReadOnlyMemory<byte> Packed { get; }

    /// <summary>The first frame of the loop, or -1 for a wave that ends.</summary>
    public int LoopStart { get; }

    public int LoopEnd { get; }
    public double Seconds => (double)Frames / SoundMixer.SampleRate;

    /// <summary>Packs interleaved samples from -1 to 1.</summary>
    public static SoundWave Encode(ReadOnlySpan<float> samples, int channels, int loopStart = -1, int loopEnd = -1)
    {
        var rounded = new short[samples.Length];
        for (var i = 0; i < rounded.Length; i++) rounded[i] = (short)Math.Clamp(MathF.Round(samples[i] * 32767f), -32768f, 32767f);
        return new SoundWave(channels, samples.Length / channels, WaveCodec.Encode(rounded, channels), loopStart, loopEnd);
    }
}

/// <summary>Reads a wave block by block, as stereo, and follows its loop.</summary>
sealed class WaveReader(SoundWave wave, bool loops)
{
    /// <summary>A fight starts dozens of sounds a second: those that have ended hand on their blocks.</summary>
    static readonly ConcurrentQueue<float[]> s_spareBlocks = [];

    readonly float[] m_block = s_spareBlocks.TryDequeue(out var spare) ? spare : new float[WaveCodec.BlockFrames * 2];
    readonly int m_channels = wave.Channels;
    readonly int m_loopStart = Math.Max(wave.LoopStart, 0);
    readonly int m_end = wave.LoopStart >= 0 ? wave.LoopEnd : wave.Frames;
    ReadOnlyMemory<byte> m_packed = wave.Packed;
    int m_blockIndex = -1;

    /// <summary>What is heard when the wave runs at another speed than its own.</summary>
    float[]? m_bent;

    /// <summary>How far the place lies beyond <see cref="Position"/>.</summary>
    float m_fraction;

    public int Position { get; private set; }

    /// <summary>Once, after the last read. Whoever still asks how the sound ended doesn't keep a whole piece of music in memory.</summary>
    public void Close()
    {
        s_spareBlocks.Enqueue(m_block);
        m_packed = default;
    }

    /// <summary>The next stretch of stereo samples, at most the wanted frames; empty at the end.</summary>
    public ReadOnlySpan<float> Read(int frames)
    {
        frames = Skip(frames, out var from);
        if (frames == 0) return default;
        var block = from / WaveCodec.BlockFrames;
        if (block != m_blockIndex) Decode(block);
        return m_block.AsSpan(from % WaveCodec.BlockFrames * 2, frames * 2);
    }

    /// <summary>The next stretch at another speed, below 0 backwards; empty at the end.</summary>
    public ReadOnlySpan<float> Read(int frames, float speed)
    {
        m_bent ??= new float[WaveCodec.BlockFrames * 2];
        for (var i = 0; i < frames; i++)
        {
            if (!StaysInside()) return m_bent.AsSpan(0, i * 2);
            var block = Position / WaveCodec.BlockFrames;
            if (block != m_blockIndex) Decode(block);
            m_block.AsSpan(Position % WaveCodec.BlockFrames * 2, 2).CopyTo(m_bent.AsSpan(i * 2));
            var place = m_fraction + speed;
            var steps = (int)MathF.Floor(place);
            (Position, m_fraction) = (Position + steps, place - steps);
        }
        return m_bent.AsSpan(0, frames * 2);
    }

    /// <summary>Follows the loop when the place has left the wave; false when it ends there.</summary>
    bool StaysInside()
    {
        if (Position >= 0 && Position < m_end) return true;
        if (!loops) return false;
        Position = Position < 0 ? m_end - 1 : m_loopStart;
        return true;
    }

    /// <summary>Moves on without decoding, at most to the end of the block; says how far.</summary>
    public int Skip(int frames, out int from)
    {
        var isInside = StaysInside();
        from = Position;
        if (!isInside) return 0;
        var blockEnd = (from / WaveCodec.BlockFrames + 1) * WaveCodec.BlockFrames;
        frames = Math.Min(frames, Math.Min(blockEnd, m_end) - from);
        Position += frames;
        return frames;
    }

    void Decode(int block)
    {
        m_blockIndex = block;
        var packed = m_packed.Span[(block * m_channels * WaveCodec.BlockBytes)..];
        WaveCodec.DecodeBlock(packed, m_block, 2);
        if (m_channels == 2) WaveCodec.DecodeBlock(packed[WaveCodec.BlockBytes..], m_block.AsSpan(1), 2);
        else
            for (var i = 0; i < m_block.Length; i += 2) m_block[i + 1] = m_block[i];
    }
}
