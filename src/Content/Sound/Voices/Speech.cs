/*
 * Turns written syllables into a spoken sound. Speak makes one Speech for each text, and Add
 * appends points in time to it, each with a mouth position and a pitch. Render then glides from
 * point to point and sends a buzz and breath noise through five resonances in a row, with hiss
 * added behind them. Points must be added in the order of speaking, and Render runs once, after
 * the last, because it appends the closing point itself.
 */
namespace Velda.Content.Sounds;

/// <summary>Someone's way to speak.</summary>
/// <param name="Pitch">Of a calm voice, in Hertz.</param>
/// <param name="Size">1 for a man's mouth and throat, up to 1.25 for a small one.</param>
/// <param name="Breath">How much air is in the voice, 0 to 1.</param>
/// <param name="Pace">1 for a calm one, more for a quick one.</param>
sealed record Speaker(string Number, double Pitch, double Size, double Breath, double Pace);

/// <summary>Part of a syllable: where the mouth stands, and what is heard of voice, air and hiss.</summary>
readonly record struct Sound(double F1, double F2, double F3, double Voice, double Air, double Hiss = 0, double HissFrequency = 0)
{
    /// <summary>
    /// The hiss frequency is not mixed, because a vowel has none: between a vowel and "s" it stays
    /// at 6800 Hz both ways while only the loudness of the hiss fades.
    /// </summary>
    public static Sound Between(Sound a, Sound b, double way) => new(
        Mix(a.F1, b.F1, way), Mix(a.F2, b.F2, way), Mix(a.F3, b.F3, way),
        Mix(a.Voice, b.Voice, way), Mix(a.Air, b.Air, way), Mix(a.Hiss, b.Hiss, way), b.HissFrequency > 0
            ? b.HissFrequency
            : a.HissFrequency);

    static double Mix(double a, double b, double way) => a + (b - a) * way;
}

/// <summary>
/// Speaks short exclamations. They are written as syllables with a pitch in half-tones and a length in hundredths of a second:
/// "ha+5/14 a+1/10".
/// </summary>
sealed class Speech
{
    /// <summary>
    /// Smaller than the factor for air because the slope of Flow reaches about 7.85 where the cords
    /// close, which makes 0.094 here.
    /// </summary>
    const double VoiceLoudness = 0.012;
    const double AirLoudness = 0.09;
    const double HissLoudness = 0.35;
    /// <summary>
    /// Mouth, pitch and hiss are set anew once in so many samples, which spares their exponentials
    /// and cosines for the rest.
    /// </summary>
    const int StepFrames = 32;

    /// <summary>
    /// The letter right before the pitch is looked up here, so "n" can carry a syllable of its own
    /// as well as open one.
    /// </summary>
    static readonly Dictionary<char, Sound> s_vowels = new()
    {
        ['a'] = new(760, 1180, 2520, 1, 0.1),
        ['i'] = new(300, 2150, 2950, 0.8, 0.1),
        ['u'] = new(340, 1150, 2300, 0.8, 0.1),
        ['e'] = new(510, 1850, 2550, 0.9, 0.1),
        ['o'] = new(500, 880, 2450, 0.95, 0.1),
        ['n'] = new(270, 1150, 2300, 0.4, 0.05),
    };

    /// <summary>Seconds, and the sound with the mouth where the vowel will need it.</summary>
    static readonly Dictionary<string, (double Seconds, Func<Sound, Sound> Shape)> s_consonants = new()
    {
        ["h"] = (0.06, v => v with { Voice = 0.05, Air = 0.9 }),
        ["f"] = (0.07, v => v with { Voice = 0, Air = 0.35, Hiss = 0.12, HissFrequency = 2600 }),
        ["s"] = (0.08, v => v with { Voice = 0, Air = 0, Hiss = 0.28, HissFrequency = 6800 }),
        ["sh"] = (0.09, v => v with { Voice = 0, Air = 0, Hiss = 0.34, HissFrequency = 3600 }),
        ["k"] = (0.05, v => v with { Voice = 0, Air = 0.25, Hiss = 0.3, HissFrequency = 2100 }),
        ["t"] = (0.04, v => v with { Voice = 0, Air = 0.2, Hiss = 0.32, HissFrequency = 4600 }),
        ["p"] = (0.04, v => v with { F1 = 250, Voice = 0, Air = 0.25, Hiss = 0.16, HissFrequency = 1100 }),
        ["g"] = (0.05, v => v with { F1 = 250, Voice = 0.3, Air = 0 }),
        ["d"] = (0.045, v => v with { F1 = 250, F2 = 1700, Voice = 0.3, Air = 0 }),
        ["b"] = (0.05, v => v with { F1 = 220, F2 = 800, Voice = 0.3, Air = 0 }),
        ["v"] = (0.06, v => v with { F1 = 250, F2 = 1000, Voice = 0.35, Air = 0.05, Hiss = 0.06, HissFrequency = 3000 }),
        ["r"] = (0.03, v => v with { F1 = 350, F2 = 1500, F3 = 2100, Voice = 0.4, Air = 0 }),
        ["m"] = (0.06, _ => new Sound(260, 1050, 2200, 0.4, 0.03)),
        ["n"] = (0.05, _ => new Sound(270, 1500, 2400, 0.4, 0.03)),
        ["y"] = (0.07, _ => new Sound(290, 2200, 2950, 0.7, 0.05)),
        ["w"] = (0.07, _ => new Sound(310, 700, 2200, 0.7, 0.05)),
    };

    readonly Speaker m_speaker;
    /// <summary>
    /// In rising order of time, on which Render's walk relies.
    /// </summary>
    readonly List<(double Time, Sound Sound, double Pitch)> m_points = [];
    /// <summary>
    /// Time of the latest point. It starts above 0 to leave room for the silent point at 0.
    /// </summary>
    double m_time = 0.01;

    Speech(Speaker speaker) => m_speaker = speaker;

    /// <summary>
    /// The text needs at least one syllable, as Render builds on the last point. The same seed
    /// gives the same noise and drift.
    /// </summary>
    public static StereoSound Speak(Speaker speaker, string syllables, int seed)
    {
        var speech = new Speech(speaker);
        foreach (var syllable in syllables.Split(' ', StringSplitOptions.RemoveEmptyEntries)) speech.Add(syllable);
        return speech.Render(seed);
    }

    void Add(string syllable)
    {
        // In "ha+5/14" the sign is at 2 and the slash at 4: the vowel is "a", the consonant "h",
        // the pitch 5 and the length 0.14 s at a pace of 1. A missing sign, vowel or slash fails
        // the check below.
        var pitchAt = syllable.IndexOfAny(['+', '-']);
        var lengthAt = syllable.IndexOf('/');
        if (pitchAt < 1 || lengthAt < pitchAt || !s_vowels.TryGetValue(syllable[pitchAt - 1], out var vowel))
            throw new FormatException($"\"{syllable}\" is no syllable such as ha+5/14");
        var pitch = int.Parse(syllable[pitchAt..lengthAt]);
        var seconds = int.Parse(syllable[(lengthAt + 1)..]) / 100.0 / m_speaker.Pace;
        var consonant = syllable[..(pitchAt - 1)];
        // The mouth already stands at the first vowel while nothing sounds, so the voice fades in
        // without a sweep.
        if (m_points.Count == 0) m_points.Add((0, vowel with { Voice = 0, Air = 0 }, pitch));
        if (consonant != "")
        {
            if (!s_consonants.TryGetValue(consonant, out var start))
                throw new FormatException($"\"{consonant}\" is no consonant that can be spoken");
            var shaped = start.Shape(vowel);
            // Two points of the same shape: the mouth takes 0.02 s to get there, then holds it for
            // the consonant's length.
            m_points.Add((m_time += 0.02, shaped, pitch));
            m_points.Add((m_time += start.Seconds, shaped, pitch));
        }
        m_points.Add((m_time += 0.035, vowel, pitch));
        // Pace shortens only this held part. "ha+5/14" as the first syllable has its points at 0,
        // 0.03, 0.09, 0.125 and 0.265 s. Voice and pitch sink a little towards the end.
        m_points.Add((m_time += seconds, vowel with { Voice = vowel.Voice * 0.7 }, pitch - 0.7));
    }

    StereoSound Render(int seed)
    {
        var last = m_points[^1];
        // Fades to silence within 0.12 s; the sound lasts 0.02 s longer so that the resonances can
        // ring out.
        m_points.Add((last.Time + 0.12, last.Sound with { Voice = 0, Air = 0, Hiss = 0 }, last.Pitch - 2));
        var random = new Random(seed);
        var sound = new StereoSound(StereoSound.FramesOf(last.Time + 0.14));
        Span<Resonance> mouth = stackalloc Resonance[5];
        var hiss = new NoiseBand(seed);
        var (phase, flow, drift, point) = (0.0, 0.0, 0.0, 0);
        Sound now = default;
        var step = 0.0;
        for (var i = 0; i < sound.Frames; i++)
        {
            if (i % StepFrames == 0)
            {
                var time = (double)i / StereoSound.Rate;
                while (point < m_points.Count - 2 && m_points[point + 1].Time <= time) point++;
                // The walk stops at the last but one point, so there is a next one to glide to.
                var (from, to) = (m_points[point], m_points[point + 1]);
                var way = Math.Clamp((time - from.Time) / Math.Max(1e-6, to.Time - from.Time), 0, 1);
                // The mouth eases in and out of each point, while the pitch below moves in a
                // straight line.
                now = Sound.Between(from.Sound, to.Sound, way * way * (3 - 2 * way));
                // No throat holds a pitch quite still.
                drift = drift * 0.98 + (random.NextDouble() - 0.5) * 0.06;
                // In half-tones. The drift gains at most 0.03 a step and keeps 98 %, so it stays
                // within 1.5.
                var pitch = from.Pitch + (to.Pitch - from.Pitch) * way + drift + 0.12 * Math.Sin(Math.Tau * 5.5 * time);
                // Part of a swing per sample; 12 half-tones double it. The first sample already
                // sets it, before anything divides by it.
                step = m_speaker.Pitch * Math.Pow(2, pitch / 12) / StereoSound.Rate;
                Shape(mouth, now);
                if (now.HissFrequency > 0) hiss.Tune(now.HissFrequency, 0.5);
            }
            phase += step;
            if (phase >= 1) phase -= 1;
            var before = flow;
            flow = Flow(phase);
            // The noise swells as the cords open, and a breathy speaker adds air in proportion to
            // the voice.
            var air = (random.NextDouble() - 0.5) * (0.4 + flow) * (now.Air + m_speaker.Breath * 0.25 * now.Voice);
            // What sounds is the change of the flow, not the flow itself. Dividing by step makes
            // it a slope per swing, so a higher pitch isn't louder.
            var sample = (flow - before) / step * VoiceLoudness * now.Voice + air * AirLoudness;
            // By reference, as each resonance is a struct that must remember its last outputs.
            foreach (ref var resonance in mouth) sample = resonance.Next(sample);
            // Added after the resonances, so the hiss keeps its own band whatever the mouth does.
            sample += hiss.Next() * now.Hiss * HissLoudness;
            sound.Left[i] = sound.Right[i] = (float)sample;
        }
        return sound;
    }

    void Shape(Span<Resonance> mouth, Sound sound)
    {
        // Size moves the centres and not the widths: at 1.2, the 760 Hz of an "a" become 912. The
        // two highest resonances don't depend on the sound.
        mouth[0].Tune(sound.F1 * m_speaker.Size, 90);
        mouth[1].Tune(sound.F2 * m_speaker.Size, 120);
        mouth[2].Tune(sound.F3 * m_speaker.Size, 180);
        mouth[3].Tune(3500 * m_speaker.Size, 300);
        mouth[4].Tune(4500 * m_speaker.Size, 450);
    }

    /// <summary>Air through the vocal cords in the course of one swing: it opens softly and closes faster.</summary>
    static double Flow(double phase) => phase switch
    {
        < 0.42 => 0.5 - 0.5 * Math.Cos(Math.PI * phase / 0.42),
        < 0.62 => Math.Cos(Math.PI / 2 * (phase - 0.42) / 0.2),
        _ => 0,
    };

    struct Resonance
    {
        double m_gain, m_near, m_far, m_last, m_beforeLast;

        public void Tune(double frequency, double width)
        {
            // This is minus the square of the factor by which the ringing shrinks per sample; a
            // wider resonance dies away sooner. Only the factors change here, so tuning in the
            // middle of a sound keeps it ringing.
            m_far = -Math.Exp(-Math.Tau * width / StereoSound.Rate);
            m_near = 2 * Math.Exp(-Math.PI * width / StereoSound.Rate) * Math.Cos(Math.Tau * frequency / StereoSound.Rate);
            // Lets a constant input through at its own level, so moving the resonance doesn't
            // shift the lowest frequencies.
            m_gain = 1 - m_near - m_far;
        }

        public double Next(double input)
        {
            var output = m_gain * input + m_near * m_last + m_far * m_beforeLast;
            (m_beforeLast, m_last) = (m_last, output);
            return output;
        }
    }
}
