namespace Velda.Content.Sounds;

/// <summary>A piece of music, ready to be played.</summary>
sealed class Score
{
    public double Tempo { get; set; } = 100;

    /// <summary>Where the piece goes back to from its end, in ticks; -1 for a piece that ends.</summary>
    public int LoopStart { get; set; } = -1;

    public int End { get; set; }

    /// <summary>Seconds that the hall sounds on.</summary>
    public double Hall { get; set; } = 2.4;

    public double Loudness { get; set; } = -19;
    public List<ScorePart> Parts { get; } = [];

    public double Seconds(double ticks) => ticks / Note.TicksPerBeat * 60 / Tempo;
}

/// <summary>What one instrument plays.</summary>
sealed class ScorePart(string name, Instrument instrument)
{
    public string Name { get; } = name;
    public Instrument Instrument { get; } = instrument;
    public float Level { get; set; } = 1f;

    /// <summary>From -1 (left) to 1 (right).</summary>
    public float Pan { get; set; }

    /// <summary>How much of the part goes to the hall.</summary>
    public float Room { get; set; } = 0.3f;

    /// <summary>The lowest pitch for chord tones.</summary>
    public int Floor { get; set; } = 48;

    public List<Note> Notes { get; } = [];
}
