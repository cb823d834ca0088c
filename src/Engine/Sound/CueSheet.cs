/*
 * Keeps cues by name and stores them in a binary file. Save writes mark, version, a flag for the
 * bank, the format of each wave and the cues, which name their waves by index; the packed waves
 * follow there or in a bank with a mark and version of its own. Load goes through CheckMark and
 * ReadCues in the same order, so a change to one side needs the same on the other and a new
 * Version.
 */
using System.Text;

namespace Velda.Engine;

/// <summary>A named sound. Of several waves each play takes another one.</summary>
public sealed record Cue(string Name, string Category, float Volume, IReadOnlyList<SoundWave> Waves)
{
    int m_plays;

    /// <summary>Seconds; of a looping cue, one round.</summary>
    public double Length => Waves.Max(wave => wave.Seconds);

    /// <summary>
    /// Takes turns: three waves play as 0, 1, 2, 0. An empty list would divide by zero, which
    /// ReadCues rules out for loaded cues.
    /// </summary>
    internal SoundWave NextWave() => Waves[m_plays++ % Waves.Count];
}

/// <summary>A file of cues. The packed waves lie in the same file or, for music and many voices, in a wave bank beside it.</summary>
public sealed class CueSheet
{
    const uint SheetMark = 0x45554356; // "VCUE"
    const uint BankMark = 0x4B4E4256; // "VBNK"
    const int Version = 1;

    readonly Dictionary<string, Cue> m_cues;

    public CueSheet(IEnumerable<Cue> cues) => m_cues = cues.ToDictionary(cue => cue.Name);

    public IReadOnlyCollection<Cue> Cues => m_cues.Values;

    public Cue? Find(string name) => m_cues.GetValueOrDefault(name);

    /// <summary>Reads a sheet; a missing or damaged file is an <see cref="IOException"/> or <see cref="InvalidDataException"/>.</summary>
    public static CueSheet Load(string sheetFile, string? bankFile = null)
    {
        var sheet = File.ReadAllBytes(sheetFile);
        try
        {
            using var reader = new BinaryReader(new MemoryStream(sheet), Encoding.UTF8);
            CheckMark(reader, SheetMark, sheetFile);
            return new CueSheet(ReadCues(reader, sheet, bankFile));
        }
        catch (Exception e) when (e is EndOfStreamException or ArgumentException or FormatException)
        {
            // Comes from data that ends early, a slice or wave index out of range, a bad string
            // length or a cue name used twice.
            throw new InvalidDataException($"The cue sheet {Path.GetFileName(sheetFile)} is damaged", e);
        }
    }

    /// <summary>Writes the sheet; with a second file name, the waves go there.</summary>
    public void Save(string sheetFile, string? bankFile = null)
    {
        // A wave that several cues share is written once. Distinct and IndexOf compare alike, so
        // the search below finds each.
        var waves = m_cues.Values.SelectMany(cue => cue.Waves).Distinct().ToList();
        using var writer = new BinaryWriter(File.Create(sheetFile), Encoding.UTF8);
        writer.Write(SheetMark);
        writer.Write(Version);
        writer.Write(bankFile != null);
        writer.Write(waves.Count);
        foreach (var wave in waves)
        {
            writer.Write(wave.Channels);
            writer.Write(wave.Frames);
            writer.Write(wave.LoopStart);
            writer.Write(wave.LoopEnd);
        }
        writer.Write(m_cues.Count);
        foreach (var cue in m_cues.Values)
        {
            writer.Write(cue.Name);
            writer.Write(cue.Category);
            writer.Write(cue.Volume);
            writer.Write(cue.Waves.Count);
            foreach (var wave in cue.Waves) writer.Write(waves.IndexOf(wave));
        }
        if (bankFile == null)
        {
            // Has to be last, as the reader takes what follows the cues for wave data.
            WriteWaves(writer, waves);
            return;
        }
        using var bank = new BinaryWriter(File.Create(bankFile));
        bank.Write(BankMark);
        bank.Write(Version);
        WriteWaves(bank, waves);
    }

    static void WriteWaves(BinaryWriter writer, List<SoundWave> waves)
    {
        // No lengths are written: ReadCues works them out from frames and channels, in the order
        // of the formats.
        foreach (var wave in waves) writer.Write(wave.Packed.Span);
    }

    static List<Cue> ReadCues(BinaryReader reader, byte[] sheet, string? bankFile)
    {
        var hasBank = reader.ReadBoolean();
        var formats =
            ReadMany(reader, r => (Channels: r.ReadInt32(), Frames: r.ReadInt32(), LoopStart: r.ReadInt32(), LoopEnd: r.ReadInt32()));
        var entries = ReadMany(reader, r =>
            (Name: r.ReadString(), Category: r.ReadString(), Volume: r.ReadSingle(), Waves: ReadMany(r, w => w.ReadInt32())));

        var data = sheet.AsMemory((int)reader.BaseStream.Position);
        if (hasBank) data = ReadBank(bankFile ?? throw new InvalidDataException("The cue sheet needs its wave bank"));
        var waves = formats.ConvertAll(format =>
        {
            var packed = data[..WaveCodec.PackedLength(format.Frames, format.Channels)];
            // Moves past the wave just cut: lengths of 100 and 60 give bytes 0 to 99 and 100 to
            // 159.
            data = data[packed.Length..];
            return new SoundWave(format.Channels, format.Frames, packed, format.LoopStart, format.LoopEnd);
        });
        if (entries.Exists(entry => entry.Waves.Count == 0)) throw new InvalidDataException("A cue has no wave");
        return entries.ConvertAll(entry => new Cue(entry.Name, entry.Category, entry.Volume, entry.Waves.ConvertAll(i => waves[i])));
    }

    static List<T> ReadMany<T>(BinaryReader reader, Func<BinaryReader, T> read)
    {
        var count = reader.ReadInt32();
        // Grows as it reads, so a damaged, huge count meets the end of the stream before it claims
        // memory for all entries.
        var all = new List<T>();
        for (var i = 0; i < count; i++) all.Add(read(reader));
        return all;
    }

    static Memory<byte> ReadBank(string bankFile)
    {
        var bank = File.ReadAllBytes(bankFile);
        using var reader = new BinaryReader(new MemoryStream(bank));
        CheckMark(reader, BankMark, bankFile);
        // Mark and version take 4 bytes each, so the waves start at byte 8.
        return bank.AsMemory((int)reader.BaseStream.Position);
    }

    static void CheckMark(BinaryReader reader, uint mark, string file)
    {
        // On success the reader stands behind the version, where both callers go on.
        if (reader.ReadUInt32() != mark || reader.ReadInt32() != Version)
            throw new InvalidDataException($"{Path.GetFileName(file)} is no sound file of this version");
    }
}
