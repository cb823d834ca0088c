using System.Runtime.CompilerServices;

namespace Fibra;

/// <summary>The names and comments of a schema enumeration, in the order of its declaration.</summary>
public sealed class EnumTexts<E> where E : struct, Enum
{
    readonly record struct Texts(string Upper, string UpperCamel, string LowerCamel, string Lower, string Comment);

    readonly Dictionary<int, Texts> m_byValue;
    readonly Dictionary<string, E> m_byName;

    public E[] List { get; }
    public E[] ListWithoutNone { get; }

    public EnumTexts((E Value, string Name, string Comment)[] members)
    {
        m_byValue = new(members.Length);
        m_byName = new(members.Length);
        foreach (var (value, name, comment) in members)
        {
            var camel = string.Concat(name.Split('_').Select(word => word[..1] + word[1..].ToLowerInvariant()));
            m_byValue.Add(Number(value), new(name, camel, char.ToLowerInvariant(camel[0]) + camel[1..], name.ToLowerInvariant(), comment));
            m_byName.Add(name, value);
        }
        List = [.. members.Select(m => m.Value)];
        ListWithoutNone = [.. members.Where(m => m.Name != "NONE").Select(m => m.Value)];
    }

    /// <summary>The member of that exact name, or -1.</summary>
    public E Parse(string? name) =>
        name != null && m_byName.TryGetValue(name, out var value) ? value : Unsafe.BitCast<int, E>(-1);

    public string Upper(E value) => Of(value)?.Upper ?? "";
    public string UpperCamel(E value) => Of(value)?.UpperCamel ?? "";
    public string LowerCamel(E value) => Of(value)?.LowerCamel ?? "";
    public string Lower(E value, string unknown) => Of(value)?.Lower ?? unknown;
    public string Comment(E value) => Of(value)?.Comment ?? "";

    Texts? Of(E value) => m_byValue.TryGetValue(Number(value), out var texts) ? texts : null;

    static int Number(E value) => Unsafe.BitCast<E, int>(value);
}
