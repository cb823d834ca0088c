/*
 * Holds name and value pairs in a list, so their order and repeated names survive. ToBytes writes
 * them through Escape; Parse splits the bytes into fields and sends both halves through Unescape.
 * Both directions work on UTF-8 bytes, so a letter of several bytes becomes several codes and is
 * put together again on reading.
 */
using System.Buffers;
using System.Text;

namespace Velda.Engine;

/// <summary>Named texts in the order in which they were added, as application/x-www-form-urlencoded bytes and back.</summary>
public sealed class WebForm
{
    static readonly SearchValues<byte> s_escaped = SearchValues.Create("@&;:<>=?\"'/\\!#%+$,{}|^[]`"u8);

    readonly List<(string Name, string Value)> m_fields = [];

    public IReadOnlyList<(string Name, string Value)> Fields => m_fields;

    /// <summary>
    /// The first field of that name counts; without one, Find gives a default pair, whose value is
    /// null.
    /// </summary>
    public string? this[string name] => m_fields.Find(field => field.Name == name).Value;

    public void Add(string name, string value) => m_fields.Add((name, value));

    /// <summary>Gives a field that is there another value.</summary>
    public void Set(string name, string value) => m_fields[m_fields.FindIndex(field => field.Name == name)] = (name, value);

    public byte[] ToBytes()
    {
        var text = new MemoryStream();
        foreach (var (name, value) in m_fields)
        {
            if (text.Length > 0) text.WriteByte((byte)'&');
            Escape(name, text);
            text.WriteByte((byte)'=');
            Escape(value, text);
        }
        return text.ToArray();
    }

    public static WebForm Parse(ReadOnlySpan<byte> text)
    {
        var form = new WebForm();
        foreach (var range in text.Split((byte)'&'))
        {
            var field = text[range];
            if (field.IsEmpty) continue;
            // Only the first equals sign divides: "a=b=c" gives the name "a" and the value "b=c".
            var equals = field.IndexOf((byte)'=');
            if (equals < 0) form.Add(Unescape(field), "");
            else form.Add(Unescape(field[..equals]), Unescape(field[(equals + 1)..]));
        }
        return form;
    }

    static void Escape(string value, MemoryStream text)
    {
        foreach (var letter in Encoding.UTF8.GetBytes(value))
        {
            // A space becomes a plus, while a real plus is in the escaped set and becomes "%2b",
            // so the two stay apart.
            if (letter == ' ') text.WriteByte((byte)'+');
            else if (letter is < 0x20 or > 0x7E || s_escaped.Contains(letter)) text.Write(Encoding.ASCII.GetBytes($"%{letter:x2}"));
            else text.WriteByte(letter);
        }
    }

    static string Unescape(ReadOnlySpan<byte> text)
    {
        var letters = new byte[text.Length];
        var length = 0;
        for (var i = 0; i < text.Length; i++)
        {
            // A percent sign without two hex digits after it is kept, so "5%" reads as "5%".
            var isCode = text[i] == '%' && i + 2 < text.Length && char.IsAsciiHexDigit((char)text[i + 1])
                && char.IsAsciiHexDigit((char)text[i + 2]);
            letters[length++] = isCode ? Convert.FromHexString(text.Slice(i + 1, 2))[0] : text[i] == '+' ? (byte)' ' : text[i];
            if (isCode) i += 2;
        }
        return Encoding.UTF8.GetString(letters, 0, length);
    }
}
