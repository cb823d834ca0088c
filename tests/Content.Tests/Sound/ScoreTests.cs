/*
 * Checks the way from written music to sound in stages. `Play` reads a single phrase and prints
 * its notes, other tests read whole scores from `m_file`, and the last one renders a score and
 * runs it through the mixer past its loop. Each test case has its own instance and so its own
 * temporary file, which `Dispose` deletes.
 */
using Velda.Content.Sounds;
using Velda.Engine;
using Xunit;

namespace Velda.Content.Tests;

public sealed class ScoreTests : IDisposable
{
    readonly string m_file = Path.GetTempFileName();

    /// <summary>Each note as pitch, start and length, in eighths.</summary>
    static string Play(string text)
    {
        const int eighth = Note.TicksPerBeat / 2;
        // The chord is the same at every place, so chord letters can be checked against a floor of
        // 48: A to E climb through 48, 50, 53 and 57 to 60, an octave above the start.
        var notes = new PhraseReader("q100 " + text, beatsPerBar: 4, floor: 48, _ => new Chord("Dm7/C")).Read();
        return string.Join(' ', notes.Select(note => $"{note.Pitch}:{note.Start / eighth}+{note.Length / eighth}"));
    }

    /// <summary>
    /// A length holds until another is given: in "c d8 e f4" the e takes over the eighth of d, and
    /// f starts at 4 and lasts 2. Braces repeat their content, and parentheses sound it together.
    /// </summary>
    [Theory]
    [InlineData("c d8 e f4", "60:0+2 62:2+1 64:3+1 65:4+2")]
    [InlineData("o5 c2. < b-4 > | f+1", "72:0+6 70:6+2 78:8+8")]
    [InlineData("c4^8 r d", "60:0+3 62:6+3")]
    [InlineData("{c8 d}2 e", "60:0+1 62:1+1 60:2+1 62:3+1 64:4+1")]
    [InlineData("(c e > c)2 c", "60:0+4 64:0+4 72:0+4 60:4+4")]
    [InlineData("A4 B C D E", "48:0+2 50:2+2 53:4+2 57:6+2 60:8+2")]
    [InlineData("R4 Q", "48:0+2 57:2+2")]
    public void PhrasesAreReadAsWritten(string text, string notes) => Assert.Equal(notes, Play(text));

    [Theory]
    [InlineData("c4 d | e", "Bar 3 has 2 beats")]
    [InlineData("c4 {d e", "\"}\" is missing")]
    [InlineData("c4 h", "\"h\" means nothing")]
    public void FaultsNameTheirLine(string phrase, string fault)
    {
        // The phrase lands on the sixth line of the file. The lead line above it fills two bars,
        // so the first bar of the phrase is bar 3.
        File.WriteAllText(m_file, $"play A\npart lead piano\n\n[A]\nlead c1 | d |\nlead {phrase}\n");
        var message = Assert.Throws<FormatException>(() => ScoreReader.Read(m_file)).Message;
        Assert.StartsWith($"{m_file}:6: ", message);
        Assert.Contains(fault, message);
    }

    [Fact]
    public void SectionsRepeatPatternsAndTakeOverLines()
    {
        File.WriteAllText(m_file, """
            tempo 120
            play  A B
            loop  B
            part  lead piano
            part  bass bass  floor c2

            [A]
            chords  C | F G |
            lead    c1 | d |
            bass    * R2 |

            [B from A]
            lead    -
            """.Replace("R2 |", "R2"));
        var score = ScoreReader.Read(m_file);
        // At tempo 120 a bar of four beats lasts 2 seconds. Sections A and B have two bars each,
        // so the loop starts at 4 and the end is at 8.
        Assert.Equal((8.0, 4.0), (score.Seconds(score.End), score.Seconds(score.LoopStart)));
        Assert.Equal([60, 62], score.Parts[0].Notes.Select(note => note.Pitch));
        // The pattern follows the chords: twice 36 over C, then 41 and 43 as F and G share a bar.
        // B takes this over from A, but silences the lead.
        Assert.Equal([36, 36, 41, 43, 36, 36, 41, 43], score.Parts[1].Notes.Select(note => note.Pitch));
    }

    /// <summary>What is heard before the loop's end must be what was heard before its start, or the seam would be audible.</summary>
    [Fact]
    public void LoopsAreSeamlessAndRunsAreEqual()
    {
        File.WriteAllText(m_file,
            "tempo 150\nhall 0.8\nplay A\nloop A\npart lead harp\npart pad strings\n[A]\nlead {c8 e g >c <}6 |\npad {(c e g)1}3 |\n");
        var wave = ScorePlayer.Play(ScoreReader.Read(m_file));
        Assert.True(wave.Packed.Span.SequenceEqual(ScorePlayer.Play(ScoreReader.Read(m_file)).Packed.Span));

        var mixer = new SoundMixer();
        mixer.Start(new Cue("piece", "music", 1f, [wave]), new SoundCategory("music"));
        var heard = new float[(wave.LoopEnd + SoundMixer.SampleRate) * 2];
        mixer.Render(heard);
        double difference = 0, total = 0;
        // The window reaches half a second to either side, so `LoopStart` must lie at least that
        // far in, or the index turns negative. Only the left channel is compared.
        for (var i = -SoundMixer.SampleRate / 2; i < SoundMixer.SampleRate / 2; i++)
        {
            var (first, second) = (heard[(wave.LoopStart + i) * 2], heard[(wave.LoopEnd + i) * 2]);
            difference += (first - second) * (first - second);
            total += first * first;
        }
        // A thousandth of the energy is 30 dB down. The comparison is strict, so silence fails
        // too.
        Assert.True(difference < total / 1000, $"{10 * Math.Log10(difference / total):0} dB apart");
    }

    public void Dispose() => File.Delete(m_file);
}
