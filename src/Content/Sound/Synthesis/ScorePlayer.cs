/*
 * Turns a score into an encoded wave. Render mixes each note dry into one sound and by its part's
 * share into a second one for the hall, and Mastering then sets the loudness. A piece that ends
 * loses its silent tail, while a looping one has its seam blended before Encode interleaves the
 * channels. Randomness is seeded from part and note, so a score renders alike each time.
 */
using Velda.Engine;

namespace Velda.Content.Sounds;

/// <summary>Plays a score into a finished wave.</summary>
static class ScorePlayer
{
    const double LongestNote = 12;

    /// <summary>Players are never exactly together: so far a note may be early or late.</summary>
    const double Looseness = 0.006;

    /// <summary>
    /// A looping piece is played on beyond its end until everything from before has died away; the loop spans from there to there,
    /// so that its seam can't be heard.
    /// </summary>
    public static SoundWave Play(Score score)
    {
        var (sound, loopStart) = Render(score);
        // Loudness comes first, because WithoutTail compares samples with a fixed level and the
        // gain that holds peaks down may differ at the two ends of the loop, which BlendSeam has
        // to even out.
        Mastering.Finish(sound, score.Loudness);
        if (loopStart < 0) return Encode(sound.WithoutTail());
        BlendSeam(sound, loopStart);
        return Encode(sound, loopStart);
    }

    public static (StereoSound Sound, int LoopStart) Render(Score score)
    {
        var end = StereoSound.FramesOf(score.Seconds(score.End));
        // Length of the loop in frames, 0 for a piece that ends. With the end at 60 s, a loop from
        // 20 s and a tail of 4 s, the sound lasts 64 s and loops from 24 s. Notes are repeated
        // once, so the tail may not outlast the loop.
        var loop = score.LoopStart < 0 ? 0 : end - StereoSound.FramesOf(score.Seconds(score.LoopStart));
        var tail = StereoSound.FramesOf(score.Hall + 2.5);
        if (loop > 0) tail = Math.Min(tail, loop);

        var sound = new StereoSound(end + tail);
        var hall = new StereoSound(sound.Frames);
        // Shared by all notes: instruments add to what it holds, so it is cleared after each one.
        var single = new StereoSound(StereoSound.FramesOf(LongestNote));
        for (var index = 0; index < score.Parts.Count; index++)
        {
            var part = score.Parts[index];
            foreach (var note in part.Notes)
            {
                var random = new Random(HashCode(index, note));
                var late = (random.NextDouble() * 2 - 1) * Looseness;
                var at = Math.Max(0, StereoSound.FramesOf(score.Seconds(note.Start) + late));
                var strength = Math.Clamp(note.Strength * (0.96f + 0.08f * random.NextSingle()), 0f, 1f);
                var frames = part.Instrument.Play(
                    new Tone(Note.Frequency(note.Pitch), score.Seconds(note.Length), strength, random.Next()), single);
                Place(part, single, frames, at, sound, hall);
                if (loop > 0 && at >= end - loop) Place(part, single, frames, at + loop, sound, hall);
                single.Clear(frames);
            }
        }
        new Hall(score.Hall).Fill(hall);
        sound.Add(hall, 0, sound.Frames, 1f, 1f);
        return (sound, loop > 0 ? sound.Frames - loop : -1);
    }

    static void Place(ScorePart part, StereoSound note, int frames, int at, StereoSound sound, StereoSound hall)
    {
        if (at >= sound.Frames) return;
        var gain = part.Level * part.Instrument.Level;
        // Pan only turns down the far side: 0.5 gives 0.5 left and 1 right.
        var (left, right) = (gain * Math.Min(1f, 1f - part.Pan), gain * Math.Min(1f, 1f + part.Pan));
        sound.Add(note, at, frames, left, right);
        hall.Add(note, at, frames, left * part.Room, right * part.Room);
    }

    /// <summary>The same on every machine and in every run, unlike the hash codes of the runtime.</summary>
    static int HashCode(int part, Note note) => unchecked(((part * 31 + note.Start) * 31 + note.Pitch) * 31 + note.Length);

    static void BlendSeam(StereoSound sound, int loopStart)
    {
        var frames = Math.Min(StereoSound.FramesOf(0.04), loopStart);
        foreach (var samples in (float[][])[sound.Left, sound.Right])
            for (var i = 0; i < frames; i++)
            {
                // The end fades into the samples just before loopStart, so that the jump back
                // carries on the same wave.
                ref var last = ref samples[^(frames - i)];
                last += (samples[loopStart - frames + i] - last) * i / frames;
            }
    }

    public static SoundWave Encode(StereoSound sound, int loopStart = -1)
    {
        var samples = new float[sound.Frames * 2];
        for (var i = 0; i < sound.Frames; i++) (samples[i * 2], samples[i * 2 + 1]) = (sound.Left[i], sound.Right[i]);
        return SoundWave.Encode(samples, 2, loopStart, loopStart < 0 ? -1 : sound.Frames);
    }
}
