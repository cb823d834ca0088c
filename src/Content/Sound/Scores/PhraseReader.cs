using System.Globalization;

namespace Velda.Content.Sounds;

/// <summary>
/// Reads notes written as text. Lower-case letters are pitches, upper-case ones tones of the chord that sounds at that place.
/// </summary>
/// <remarks>
/// <code>
/// c d+ e-      pitches, sharp, flat          r        rest
/// A B C ... L  chord tones from the part's floor up   R Q   bass note and fifth of the chord
/// 4 8. 2^8     length after a note, kept by those that follow: a quarter, a dotted eighth, a half tied to an eighth
/// l8           the length from here on       o4 &lt; &gt;   octave, one down, one up
/// (c e g)2     together                      ~(c e g)2   rolled upwards
/// {A8 B C}3    three times                   |        must fall on a bar line
/// v80          strength in per cent          q50      sounding part of the length in per cent
/// c!           accent
/// </code>
/// </remarks>
sealed class PhraseReader(string text, int beatsPerBar, int floor, Func<int, Chord?> chordAt)
{
    const int RollTicks = 60;
    const string Pitches = "c d ef g a b";

    readonly List<Note> m_notes = [];
    int m_at;
    int m_octave = 4;
    int m_length = Note.TicksPerBeat;
    float m_strength = 0.75f;
    float m_gate = 0.95f;

    /// <summary>The place in the text that is being read.</summary>
    public int TextPosition => m_at;

    /// <summary>Where the next note would start.</summary>
    public int Position { get; private set; }

    public List<Note> Read()
    {
        ReadUntil('\0');
        return m_notes;
    }

    char Next => m_at < text.Length ? text[m_at] : '\0';

    void ReadUntil(char end)
    {
        while (Next != end)
        {
            var symbol = Next;
            m_at++;
            switch (symbol)
            {
                case ' ': break;
                case '\0': throw new FormatException($"\"{end}\" is missing");
                case '|': CheckBar(); break;
                case 'l': m_length = ReadLength(); break;
                case 'o': m_octave = ReadNumber(); break;
                case '>': m_octave++; break;
                case '<': m_octave--; break;
                case 'v': m_strength = ReadNumber() / 100f; break;
                case 'q': m_gate = ReadNumber() / 100f; break;
                case 'r': Position += ReadLengthOrKeep(); break;
                case '{': Repeat(); break;
                case '(': ReadTogether(rollTicks: 0); break;
                case '~':
                    if (Next != '(') throw new FormatException("\"~\" stands before a group of notes in brackets");
                    m_at++;
                    ReadTogether(RollTicks);
                    break;
                default: AddNotes([ReadPitch(symbol)], rollTicks: 0); break;
            }
        }
    }

    void CheckBar()
    {
        var bar = beatsPerBar * Note.TicksPerBeat;
        if (Position % bar == 0) return;
        var beats = (Position % bar / (double)Note.TicksPerBeat).ToString("0.##", CultureInfo.InvariantCulture);
        throw new FormatException($"Bar {Position / bar + 1} has {beats} beats when its line is reached");
    }

    void Repeat()
    {
        var start = m_at;
        ReadUntil('}');
        m_at++;
        var times = ReadNumber();
        var after = m_at;
        for (var i = 1; i < times; i++)
        {
            m_at = start;
            ReadUntil('}');
        }
        m_at = after;
    }

    void ReadTogether(int rollTicks)
    {
        var pitches = new List<int>();
        var octave = m_octave;
        while (Next != ')')
        {
            var symbol = Next;
            m_at++;
            if (symbol == '>') m_octave++;
            else if (symbol == '<') m_octave--;
            else if (symbol != ' ') pitches.Add(ReadPitch(symbol));
        }
        m_at++;
        m_octave = octave;
        AddNotes(pitches, rollTicks);
    }

    void AddNotes(List<int> pitches, int rollTicks)
    {
        var length = ReadLengthOrKeep();
        var strength = m_strength;
        if (Next == '!')
        {
            m_at++;
            strength = Math.Min(1f, strength * 1.25f);
        }
        for (var i = 0; i < pitches.Count; i++)
        {
            var delay = Math.Min(i * rollTicks, length / 2);
            m_notes.Add(new Note(Position + delay, Math.Max(1, (int)(length * m_gate) - delay), pitches[i], strength));
        }
        Position += length;
    }

    int ReadPitch(char symbol)
    {
        if (symbol is >= 'A' and <= 'L') return ChordHere().ToneAbove(floor, symbol - 'A');
        if (symbol == 'R') return Chord.NextAbove(floor, ChordHere().Bass);
        if (symbol == 'Q') return Chord.NextAbove(Chord.NextAbove(floor, ChordHere().Bass), ChordHere().Fifth);
        var natural = symbol is >= 'a' and <= 'g' ? Pitches.IndexOf(symbol) : -1;
        if (natural < 0) throw new FormatException($"\"{symbol}\" means nothing in a phrase");
        var pitch = 12 * (m_octave + 1) + natural;
        for (; Next is '+' or '-'; m_at++) pitch += Next == '+' ? 1 : -1;
        return pitch;
    }

    Chord ChordHere() => chordAt(Position) ?? throw new FormatException("A chord tone stands where no chord is given");

    int ReadLengthOrKeep() => char.IsAsciiDigit(Next) ? m_length = ReadLength() : m_length;

    int ReadLength()
    {
        var length = 4 * Note.TicksPerBeat / ReadNumber();
        for (var dot = length / 2; Next == '.'; m_at++, dot /= 2) length += dot;
        if (Next != '^') return length;
        m_at++;
        return length + ReadLength();
    }

    int ReadNumber()
    {
        var start = m_at;
        while (char.IsAsciiDigit(Next)) m_at++;
        if (start == m_at || !int.TryParse(text.AsSpan(start, m_at - start), out var number) || number == 0)
            throw new FormatException($"A number is missing after \"{text[..start].TrimStart()}\"");
        return number;
    }
}
