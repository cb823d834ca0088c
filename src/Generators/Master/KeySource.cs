/*
 * Writes each key enumeration as an enum with a toString extension, which finds the text in an
 * array by the member's number. Members get no explicit values and count from 0, so texts and
 * members must keep the same order. A number outside the array gives an empty text.
 */
using System.Collections.Generic;
using System.Linq;
using System.Text;

namespace Velda.Generators.Master;

/// <summary>Writes the key enumerations, each with the text of its members: the name, or the cue it names.</summary>
static class KeySource
{
    public static StringBuilder Write(IEnumerable<KeyEnumeration> enumerations)
    {
        var code = new StringBuilder("namespace Velda;\n");
        foreach (var enumeration in enumerations)
        {
            var texts = enumeration.Members.Select(member => enumeration.NamesCues ? Cue(member) : member);
            code.Append($$"""
                public enum {{enumeration.Name}} { {{string.Join(", ", enumeration.Members)}} }
                public static partial class {{enumeration.Name}}Extensions
                {
                    private static readonly string[] s_texts = ["{{string.Join("\", \"", texts)}}"];
                    public static string toString(this {{enumeration.Name}} key) =>
                        (uint)key < (uint)s_texts.Length ? s_texts[(int)key] : "";
                }

                """);
        }
        return code;
    }

    /// <summary>
    /// OPEN_DOOR becomes "open_door", and NONE becomes an empty text.
    /// </summary>
    static string Cue(string member) => member == "NONE" ? "" : member.ToLowerInvariant();
}
