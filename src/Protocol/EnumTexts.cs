using System.Globalization;
using System.Runtime.CompilerServices;

namespace Fibra;

/// <summary>The names and comments of a schema enumeration, in the order of its declaration.</summary>
sealed class EnumTexts
{
    // Numbers and classes only: with a type of its own for each enumeration, the first use of each would take milliseconds.
    sealed record Member(int Value, string Upper, string UpperCamel, string LowerCamel, string Lower, string Comment);

    readonly List<Member> m_members = [];
    readonly Dictionary<int, Member> m_byValue = [];
    readonly Dictionary<string, Member> m_byName = [];

    /// <summary>Takes a line for each member: its value, its name and its comment.</summary>
    public EnumTexts(string members)
    {
        foreach (var line in members.Split('\n'))
        {
            var parts = line.Split(' ', 3);
            var name = parts[1];
            var camel = string.Concat(name.Split('_').Select(word => word[..1] + word[1..].ToLowerInvariant()));
            var member = new Member(int.Parse(parts[0], CultureInfo.InvariantCulture),
                name, camel, char.ToLowerInvariant(camel[0]) + camel[1..], name.ToLowerInvariant(), parts[2]);
            m_members.Add(member);
            m_byValue.Add(member.Value, member);
            m_byName.Add(name, member);
        }
    }

    /// <summary>The value of the member of that exact name, or -1.</summary>
    public int Parse(string? name) => name != null && m_byName.TryGetValue(name, out var member) ? member.Value : -1;

    public string Upper(int value) => Of(value)?.Upper ?? "";
    public string UpperCamel(int value) => Of(value)?.UpperCamel ?? "";
    public string LowerCamel(int value) => Of(value)?.LowerCamel ?? "";
    public string Lower(int value, string unknown) => Of(value)?.Lower ?? unknown;
    public string Comment(int value) => Of(value)?.Comment ?? "";

    public E[] Values<E>(bool withNone = true) where E : struct, Enum
    {
        var members = withNone ? m_members : m_members.FindAll(member => member.Upper != "NONE");
        var values = new E[members.Count];
        for (var i = 0; i < values.Length; i++) values[i] = Unsafe.BitCast<int, E>(members[i].Value);
        return values;
    }

    Member? Of(int value) => m_byValue.GetValueOrDefault(value);
}
