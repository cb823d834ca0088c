/*
 * Holds the settings, layers and notes of one sound effect and renders them to a wave. Play mixes
 * layers and notes into one stereo buffer, adds the room, masters to Loudness, then drops the tail
 * and encodes.
 */
namespace Velda.Content.Sounds;

/// <summary>A sound effect: glides, rushes of noise and played notes, in a small room.</summary>
sealed class Effect(string[] cues)
{
    /// <summary>The names under which it can be played.</summary>
    public string[] Cues { get; } = cues;

    public double Loudness { get; set; } = -22;
    public double Tempo { get; set; } = 120;

    /// <summary>Seconds that the room sounds on, and how much of the sound goes there.</summary>
    public double Hall { get; set; } = 1.1;

    public float Room { get; set; } = 0.2f;
    public List<Layer> Layers { get; } = [];
    public List<(Instrument Instrument, float Level, Note Note)> Notes { get; } = [];

    public Velda.Engine.SoundWave Play()
    {
        var sound = Render();
        Mastering.FinishEffect(sound, Loudness);
        return ScorePlayer.Encode(sound.WithoutTail());
    }

    StereoSound Render()
    {
        // The appended 0 keeps Max from failing without layers. A layer at 0.05 with attack 0.002
        // and 0.5 seconds ends at 0.652.
        var length = Layers.Select(layer => layer.At + layer.Attack + layer.Seconds * 1.2).Append(0).Max();
        // Leaves each note 2.5 seconds to fade.
        foreach (var (_, _, note) in Notes) length = Math.Max(length, Seconds(note.End) + 2.5);
        var sound = new StereoSound(StereoSound.FramesOf(length + Hall));
        for (var i = 0; i < Layers.Count; i++) Layers[i].AddTo(sound, i + 1);

        // One buffer serves all notes, so the frames that a note filled are cleared before the
        // next.
        var single = new StereoSound(sound.Frames);
        foreach (var (instrument, level, note) in Notes)
        {
            var tone = new Tone(Note.Frequency(note.Pitch), Seconds(note.Length), note.Strength, note.Start + note.Pitch);
            var frames = instrument.Play(tone, single);
            sound.Add(single, StereoSound.FramesOf(Seconds(note.Start)), frames, level * instrument.Level, level * instrument.Level);
            single.Clear(frames);
        }
        if (Room > 0) AddRoom(sound);
        return sound;
    }

    void AddRoom(StereoSound sound)
    {
        // The room works on a copy scaled by Room, so the direct sound stays at full level.
        var hall = new StereoSound(sound.Frames);
        hall.Add(sound, 0, sound.Frames, Room, Room);
        new Hall(Hall).Fill(hall);
        sound.Add(hall, 0, sound.Frames, 1f, 1f);
    }

    /// <summary>
    /// At tempo 120, 960 ticks are 0.5 seconds. Tempo is read only when rendering, so it holds for
    /// notes added before it was set, too.
    /// </summary>
    double Seconds(int ticks) => (double)ticks / Note.TicksPerBeat * 60 / Tempo;
}
