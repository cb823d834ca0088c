/*
 * Maps the names used in a score's part lines to ready instruments and holds the formulas that
 * give them their colour. ScoreReader comes in through Find while it reads a part. Struck
 * instruments get a list of partials, either fixed or worked out by Strings; sustained ones get a
 * soft and a strong spectrum, many of them shaped by BowedBody or Vowel; drums are put together
 * from layers. The formulas are handed over as lambdas, so they run when an instrument calls them,
 * not when the table is built. They depend on their arguments alone, which lets one instance serve
 * all pieces.
 */
namespace Velda.Content.Sounds;

/// <summary>The instruments that scores call by name.</summary>
static class Instruments
{
    /// <summary>
    /// Names must match in case, and a name written twice would silently keep the later entry.
    /// Partials that ignore the frequency have the same ratios at every pitch; ratios off the whole
    /// numbers, such as 6.27, give a metallic ring. Strong spectra fall more slowly than soft ones,
    /// so loud notes are brighter: for strings the fourth harmonic has 4^-1.7, about 0.09, when
    /// soft and 4^-1.05, about 0.23, when strong, before the body is applied. Drums take no pitch
    /// or length from the note: "drum" lasts 0.002 + 0.7 * 1.2 = 0.842 seconds, set by its longest
    /// layer.
    /// </summary>
    static readonly Dictionary<string, Instrument> s_all = new()
    {
        ["piano"] = new StruckInstrument
        {
            Partials = frequency => Strings(frequency, 18, stiffness: 0.0003, fall: 1.35, struckAt: 0.12, decay: 11),
            Detune = 1.8,
            Damping = 0.35,
            Knock = 0.25f,
            KnockFrequency = 900,
            Softness = 1.1,
            Level = 0.16f,
        },
        ["harp"] = new StruckInstrument
        {
            Partials = frequency => Strings(frequency, 14, stiffness: 0.00008, fall: 1.5, struckAt: 0.36, decay: 6.5),
            Detune = 1,
            Attack = 0.003,
            Damping = 2.5,
            Knock = 0.12f,
            KnockFrequency = 1600,
            Softness = 0.8,
            Level = 0.19f,
        },
        ["harpsichord"] = new StruckInstrument
        {
            Partials = frequency => Strings(frequency, 30, stiffness: 0.00005, fall: 0.75, struckAt: 0.14, decay: 6),
            Detune = 3,
            Attack = 0.001,
            Damping = 0.12,
            Knock = 0.2f,
            KnockFrequency = 3500,
            Softness = 0.2,
            Level = 0.105f,
        },
        ["pizzicato"] = new StruckInstrument
        {
            Partials = frequency => Strings(frequency, 9, stiffness: 0.0001, fall: 1.5, struckAt: 0.2, decay: 1.1),
            Detune = 6,
            Attack = 0.004,
            Damping = 0.5,
            Knock = 0.25f,
            KnockFrequency = 700,
            Level = 0.37f,
        },
        ["bass"] = new StruckInstrument
        {
            Partials = frequency => Strings(frequency, 10, stiffness: 0.0001, fall: 1.7, struckAt: 0.22, decay: 3.4),
            Detune = 2,
            Attack = 0.006,
            Damping = 0.25,
            Knock = 0.3f,
            KnockFrequency = 400,
            Level = 0.32f,
        },
        ["musicbox"] = new StruckInstrument
        {
            Partials = _ => [new(1, 1, 2.6), new(2.002, 0.1, 1.4), new(3.01, 0.16, 0.8), new(6.27, 0.16, 0.35), new(11.3, 0.06, 0.12)],
            Detune = 1,
            Attack = 0.001,
            Knock = 0.1f,
            KnockFrequency = 5000,
            Softness = 0.8,
            Level = 0.27f,
        },
        ["celesta"] = new StruckInstrument
        {
            Partials = _ => [new(1, 1, 2.0), new(3.98, 0.22, 0.7), new(9.1, 0.06, 0.2)],
            Detune = 2,
            Attack = 0.002,
            Knock = 0.08f,
            KnockFrequency = 3000,
            Level = 0.3f,
        },
        ["bell"] = new StruckInstrument
        {
            Partials = _ =>
            [
                new(0.5, 0.35, 7), new(1, 0.8, 6), new(1.19, 0.45, 4.5), new(1.5, 0.2, 3), new(2, 0.6, 3.6),
                new(2.51, 0.2, 2), new(2.66, 0.18, 1.8), new(3.01, 0.2, 1.5), new(4.1, 0.16, 1.1), new(5.4, 0.1, 0.7), new(6.8, 0.06, 0.4),
            ],
            Detune = 1.5,
            Attack = 0.001,
            Knock = 0.1f,
            KnockFrequency = 2500,
            Level = 0.2f,
        },
        ["glass"] = new StruckInstrument
        {
            Partials = _ => [new(1, 1, 1.9), new(2.32, 0.35, 1.2), new(4.25, 0.2, 0.7), new(6.63, 0.12, 0.4), new(9.38, 0.06, 0.2)],
            Detune = 3,
            Attack = 0.001,
            Level = 0.3f,
        },
        ["timpani"] = new StruckInstrument
        {
            Partials = _ =>
                [new(1, 1, 1.5), new(1.5, 0.6, 1.1), new(1.99, 0.35, 0.8), new(2.44, 0.2, 0.5), new(2.9, 0.12, 0.35), new(0.5, 0.2, 0.25)],
            Detune = 0,
            Attack = 0.002,
            Knock = 0.9f,
            KnockFrequency = 300,
            Level = 0.34f,
        },

        ["strings"] = new SustainedInstrument
        {
            Soft = (n, f) => Math.Pow(n, -1.7) * BowedBody(f),
            Strong = (n, f) => Math.Pow(n, -1.05) * BowedBody(f),
            Voices = 6,
            Detune = 16,
            Width = 0.9,
            Attack = 0.16,
            Release = 0.45,
            Vibrato = 10,
            Breath = 0.01f,
            Level = 0.42f,
        },
        ["marcato"] = new SustainedInstrument
        {
            Soft = (n, f) => Math.Pow(n, -1.5) * BowedBody(f),
            Strong = (n, f) => Math.Pow(n, -0.95) * BowedBody(f),
            Voices = 5,
            Detune = 14,
            Width = 0.9,
            Attack = 0.028,
            Release = 0.12,
            Sustain = 0.55,
            Vibrato = 5,
            Breath = 0.04f,
            Level = 0.44f,
        },
        ["violin"] = new SustainedInstrument
        {
            Soft = (n, f) => Math.Pow(n, -1.5) * BowedBody(f),
            Strong = (n, f) => Math.Pow(n, -0.95) * BowedBody(f),
            Voices = 2,
            Detune = 4,
            Width = 0.15,
            Attack = 0.07,
            Release = 0.2,
            Vibrato = 17,
            VibratoRate = 5.6,
            Breath = 0.02f,
            Level = 0.4f,
        },
        ["cello"] = new SustainedInstrument
        {
            Soft = (n, f) => Math.Pow(n, -1.6) * BowedBody(f * 1.9),
            Strong = (n, f) => Math.Pow(n, -1.0) * BowedBody(f * 1.9),
            Voices = 2,
            Detune = 4,
            Width = 0.15,
            Attack = 0.09,
            Release = 0.25,
            Vibrato = 14,
            VibratoRate = 5,
            Breath = 0.02f,
            Level = 0.44f,
        },
        ["choir"] = new SustainedInstrument
        {
            Soft = (n, f) => Math.Pow(n, -0.9) * Vowel(f, 430, 820, 2700),
            Strong = (n, f) => Math.Pow(n, -0.7) * Vowel(f, 700, 1150, 2800),
            Voices = 6,
            Detune = 20,
            Width = 1,
            Attack = 0.22,
            Release = 0.5,
            Vibrato = 16,
            VibratoRate = 5,
            Breath = 0.015f,
            Level = 0.44f,
        },
        ["soprano"] = new SustainedInstrument
        {
            Soft = (n, f) => Math.Pow(n, -1.2) * Vowel(f, 480, 950, 2900),
            Strong = (n, f) => Math.Pow(n, -0.9) * Vowel(f, 800, 1250, 2900),
            Voices = 2,
            Detune = 7,
            Width = 0.3,
            Attack = 0.11,
            Release = 0.35,
            Vibrato = 26,
            VibratoRate = 5.4,
            Breath = 0.01f,
            Level = 0.4f,
        },
        ["flute"] = new SustainedInstrument
        {
            Soft = (n, _) => n switch { 1 => 1, 2 => 0.16, 3 => 0.07, 4 => 0.02, _ => 0 },
            Strong = (n, _) => n switch { 1 => 1, 2 => 0.42, 3 => 0.2, 4 => 0.08, 5 => 0.04, _ => 0 },
            Voices = 1,
            Detune = 0,
            Attack = 0.06,
            Release = 0.14,
            Vibrato = 12,
            VibratoRate = 4.9,
            Breath = 0.09f,
            Level = 0.42f,
        },
        ["oboe"] = new SustainedInstrument
        {
            Soft = (n, f) => Math.Pow(n, -0.9) * Vowel(f, 900, 1500, 3000),
            Strong = (n, f) => Math.Pow(n, -0.6) * Vowel(f, 1100, 1700, 3100),
            Voices = 1,
            Detune = 0,
            Attack = 0.05,
            Release = 0.12,
            Vibrato = 10,
            VibratoRate = 5.1,
            Breath = 0.01f,
            Level = 0.38f,
        },
        ["horn"] = new SustainedInstrument
        {
            Soft = (n, f) => Math.Pow(n, -1.4) / (1 + Math.Pow(f / 700, 3)),
            Strong = (n, f) => Math.Pow(n, -0.5) / (1 + Math.Pow(f / 1500, 2.6)),
            Voices = 3,
            Detune = 9,
            Width = 0.4,
            Attack = 0.06,
            Release = 0.2,
            Vibrato = 3,
            Level = 0.46f,
        },
        ["organ"] = new SustainedInstrument
        {
            Soft = (n, f) => Stops(n, 1, 0.8, 0.3, 0.45, 0.2) / (1 + Math.Pow(f / 4000, 2)),
            Strong = (n, f) => Stops(n, 1, 0.9, 0.5, 0.75, 0.45) / (1 + Math.Pow(f / 7000, 2)),
            Voices = 3,
            Detune = 7,
            Width = 0.8,
            Attack = 0.035,
            Release = 0.12,
            Sustain = 1,
            Vibrato = 0,
            Breath = 0.01f,
            Level = 0.4f,
        },
        ["accordion"] = new SustainedInstrument
        {
            Soft = (n, f) => Math.Pow(n, -1.0) * Vowel(f, 700, 1600, 3000),
            Strong = (n, f) => Math.Pow(n, -0.7) * Vowel(f, 800, 1900, 3300),
            Voices = 2,
            Detune = 15,
            Width = 0.5,
            Attack = 0.05,
            Release = 0.08,
            Sustain = 1,
            Vibrato = 0,
            Breath = 0.01f,
            Level = 0.38f,
        },

        ["drum"] = new DrumInstrument(
            new Glide(130, 52) { Over = 0.06, Seconds = 0.7, Level = 0.9f }, new Rush(900, 200) { Seconds = 0.12, Level = 0.5f })
        { Level = 0.55f },
        ["taiko"] = new DrumInstrument(
            new Glide(110, 66) { Over = 0.09, Seconds = 1.1, Level = 0.9f },
            new Glide(176, 118) { Over = 0.05, Seconds = 0.4, Level = 0.4f },
            new Rush(1800, 250) { Seconds = 0.16, Level = 0.5f })
        { Level = 0.45f },
        ["snare"] = new DrumInstrument(
            new Glide(240, 180) { Over = 0.03, Seconds = 0.18, Level = 0.45f },
            new Rush(2600, 3400) { Seconds = 0.28, Width = 1.6, Level = 0.5f })
        { Level = 1f },
        ["brush"] = new DrumInstrument(new Rush(3200, 4200) { Attack = 0.02, Seconds = 0.2, Width = 1.8, Level = 0.4f }) { Level = 0.8f },
        ["hat"] = new DrumInstrument(new Rush(7400, 7400) { Seconds = 0.09, Width = 1.2, Level = 0.5f }) { Level = 1.2f },
        ["shaker"] = new DrumInstrument(new Rush(5600, 6400) { Attack = 0.025, Seconds = 0.1, Width = 1, Level = 0.5f }) { Level = 0.9f },
        ["clap"] = new DrumInstrument(
            new Rush(1500, 1500) { Seconds = 0.05, Level = 0.5f }, new Rush(1500, 1300) { At = 0.014, Seconds = 0.2, Level = 0.5f })
        { Level = 1.9f },
        ["cymbal"] = new DrumInstrument(
            new Rush(7000, 5200) { Seconds = 2.4, Width = 1.8, Level = 0.5f },
            new Rush(3800, 3000) { Seconds = 1.2, Width = 1.2, Level = 0.25f })
        { Level = 0.7f },
        ["swell"] = new DrumInstrument(
            new Rush(3000, 7000) { Attack = 1.7, Seconds = 0.9, Width = 1.8, Level = 0.5f, Over = 1.7 })
        { Level = 0.4f },
    };

    /// <summary>
    /// An unknown name ends in a FormatException because ScoreReader.Read catches that kind and
    /// puts the file and line before the message.
    /// </summary>
    public static Instrument Find(string name) =>
        s_all.TryGetValue(name, out var instrument) ? instrument : throw new FormatException($"There is no instrument \"{name}\"");

    /// <summary>A string's partials: high ones fade first, and those with a node where it is struck are missing.</summary>
    static IEnumerable<Partial> Strings(double frequency, int count, double stiffness, double fall, double struckAt, double decay)
    {
        // Short strings are stiffer and ring less long.
        var height = frequency / 262;
        // Counts from 1, the fundamental. Partials are made only while the caller enumerates them,
        // and are worked out again each time it does. The height used below is 1 at 262 Hz and
        // doubles with each octave.
        for (var n = 1; n <= count; n++)
        {
            // Stiffness pulls high partials sharp, the more the higher the note. Dividing by the
            // stretch of the first partial keeps its ratio at exactly 1, so the note stays in
            // tune. For the piano at 262 Hz the tenth partial lies at 10 * sqrt(1.03 / 1.0003),
            // about 10.15 instead of 10; an octave higher it lies at about 10.29.
            var ratio = n * Math.Sqrt((1 + stiffness * height * n * n) / (1 + stiffness * height));
            // The sine is the string's swing at the point where it is struck, taken relative to
            // the first partial, whose level is thus 1. It vanishes where n * struckAt is whole:
            // the pizzicato, struck at 0.2, lacks its fifth partial. The piano's second gets 1.86
            // * 2^-1.35, about 0.73. struckAt must lie between 0 and 1, both excluded, or the
            // divisor is no longer a positive number.
            var level = Math.Abs(Math.Sin(Math.PI * n * struckAt)) / Math.Sin(Math.PI * struckAt) * Math.Pow(n, -fall);
            // For the piano at 262 Hz the first partial has a decay of 11 and the eleventh 11 /
            // 3.2, about 3.4. An octave higher the first is down to 11 / 2^0.45, about 8.
            yield return new Partial(ratio, level, decay / Math.Pow(height, 0.45) / (1 + 0.22 * (n - 1)));
        }
    }

    /// <summary>
    /// The resonances stay at their frequencies whatever note is played, so each pitch has its
    /// partials weighted differently, as in a wooden body. The constant 0.35 keeps partials between
    /// the peaks audible. The divisor takes away the top: it halves the level at 7500 Hz and leaves
    /// a ninth at 15000 Hz. The cello passes f * 1.9, which moves the resonances down, the lowest
    /// from 290 to about 153 Hz.
    /// </summary>
    static double BowedBody(double f) =>
        (0.35 + Peak(f, 290, 90) + 0.8 * Peak(f, 470, 130) + 0.7 * Peak(f, 900, 350)
            + 1.1 * Peak(f, 2600, 1100)) / (1 + Math.Pow(f / 7500, 3));

    /// <summary>
    /// The three given peaks make the vowel; the one at 3900 Hz is common to all callers, and 0.03
    /// keeps partials between the peaks from vanishing. With the choir's soft values a partial at
    /// 430 Hz gets about 1.12, because the skirts of the other peaks add to the first. Its strong
    /// values move the first peak from 430 to 700 Hz, so the vowel opens as the voices get louder.
    /// </summary>
    static double Vowel(double f, double first, double second, double third) =>
        0.03 + Peak(f, first, 110) + 0.6 * Peak(f, second, 150) + 0.25 * Peak(f, third, 350) + 0.12 * Peak(f, 3900, 700);

    /// <summary>
    /// Is 1 at the centre, a half at one width from it and a fifth at two, the same on both sides.
    /// It never quite reaches 0, so neighbouring peaks overlap. The width must not be 0, which
    /// would divide 0 by 0 at the centre.
    /// </summary>
    static double Peak(double f, double centre, double width) => 1 / (1 + Math.Pow((f - centre) / width, 2));

    /// <summary>
    /// Harmonics 6, 12 and 16 follow from the levels given for the third and the eighth, so a
    /// caller sets five numbers only. With the organ's strong values the sixth gets 0.5 * 0.5 =
    /// 0.25 and the twelfth 0.45 * 0.4 = 0.18. The rest stay barely present: the fifth gets 0.02 /
    /// 5 = 0.004. Harmonics count from 1, as the last case divides by the number.
    /// </summary>
    static double Stops(int harmonic, double first, double second, double third, double fourth, double eighth) => harmonic switch
    {
        1 => first,
        2 => second,
        3 => third,
        4 => fourth,
        6 => third * 0.5,
        8 => eighth,
        12 => eighth * 0.4,
        16 => eighth * 0.4,
        _ => 0.02 / harmonic,
    };
}
