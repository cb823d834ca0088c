/*
 * Generates the enums of the protocol and static classes that convert their values to and from
 * text. Each schema enumeration goes through AddEnumeration and AddConversions. The FUNCTIONS enum
 * is made from the messages instead, and AddFunctionTexts adds its texts and the questions that
 * can be asked about a message. Both text classes hold one EnumTexts, built from the string that
 * Table writes: a line per member with number, name and comment, parted by escaped line breaks so
 * that the generated literal stays on one line.
 */
using System.Linq;
using System.Text;

namespace Velda.Generators.Protocol;

/// <summary>Writes the schema's enumerations and FUNCTIONS, each with the class of its texts.</summary>
static class EnumerationSource
{
    public static StringBuilder Write(ProtocolSchema schema)
    {
        var code = new StringBuilder("using System;\n");
        foreach (var enumeration in schema.Enumerations)
        {
            AddEnumeration(code, enumeration.Name, enumeration.Members.Select(m => (m.Name, m.Value)));
            AddConversions(code, enumeration);
        }
        // Requests, answers and pushes all become members, with their message numbers as values,
        // so a number from the wire can be cast to FUNCTIONS.
        AddEnumeration(code, "FUNCTIONS", schema.Messages.Select(m => (m.Function, m.Number)));
        AddFunctionTexts(code, schema);
        return code;
    }

    static void AddEnumeration(StringBuilder code, string name, System.Collections.Generic.IEnumerable<(string, int)> members) =>
        code.Append($"public enum {name} {{ {string.Join(", ", members.Select(m => $"{m.Item1} = {m.Item2}"))} }}\n");

    /// <summary>One text for all members: a table of them would be slow to set up.</summary>
    static string Table(System.Collections.Generic.IEnumerable<(string Name, int Value, string Comment)> members) =>
        $"new(\"{string.Join("\\n", members.Select(m => $"{m.Value} {m.Name} {m.Comment}"))}\")";

    static void AddConversions(StringBuilder code, Enumeration enumeration)
    {
        var name = enumeration.Name;
        // Starts an overload that takes a plain int. It still works, but calling it gives a
        // compiler warning that points to the overload taking the enum.
        string Instead(string method) => $"[Obsolete(\"Use {method}( this {name} ) : string\")] public static string";
        // List and ListWithoutNone build their array once and hand the same one to all callers, so
        // a caller that changes it changes it for the others. The methods pass the enum's int
        // value to texts, which is why the int overloads can share the same calls.
        code.Append($$"""
            public static class CEnum{{Names.UpperCamel(name)}}
            {
                public const int _ERR_PARSE = -1;
                static readonly Fibra.EnumTexts texts = {{Table(enumeration.Members.Select(m => (m.Name, m.Value, m.Comment)))}};
                public static {{name}} fromString(string? str) => ({{name}})texts.Parse(str);
                {{Instead("toUpper")}} toString(int val) => texts.Upper(val);
                public static string toUpperCamel(this {{name}} self) => texts.UpperCamel((int)self);
                {{Instead("toUpperCamel")}} toUpperCamel(int val) => texts.UpperCamel(val);
                public static string toLowerCamel(this {{name}} self) => texts.LowerCamel((int)self);
                {{Instead("toLowerCamel")}} toLowerCamel(int val) => texts.LowerCamel(val);
                public static string toUpper(this {{name}} self) => texts.Upper((int)self);
                {{Instead("toUpper")}} toUpper(int val) => texts.Upper(val);
                public static string toLower(this {{name}} self) => texts.Lower((int)self, "_ERROR");
                {{Instead("toLower")}} toLower(int val) => texts.Lower(val, "_ERROR");
                public static string toComment(this {{name}} self) => texts.Comment((int)self);
                public static {{name}}[] List => field ??= texts.Values<{{name}}>();
                public static {{name}}[] ListWithoutNone => field ??= texts.Values<{{name}}>(withNone: false);
            }

            """);
    }

    /// <summary>
    /// Builds the pattern after "self is", such as FUNCTIONS.A or FUNCTIONS.B. It looks at requests
    /// alone, so IsQuiet and IsDevelopment are false for answers and pushes.
    /// </summary>
    static string AnyOf(ProtocolSchema schema, System.Func<Message, bool> condition) =>
        string.Join(" or ", schema.Requests.Where(condition).Select(m => $"FUNCTIONS.{m.Function}"));

    /// <summary>
    /// Writes one switch arm, such as FUNCTIONS.A =&gt; [FUNCTIONS.B, FUNCTIONS.C]. The awaited
    /// names are known to exist as members, because ProtocolSchema.ResolveTypes rejects a name that
    /// no message has.
    /// </summary>
    static string Awaited(Message request) =>
        $"FUNCTIONS.{request.Function} => [{string.Join(", ", request.Awaited.Select(notify => $"FUNCTIONS.{notify}"))}],";

    /// <summary>
    /// Message descriptions serve as the comments here. Requests that await nothing get no arm in
    /// Awaited and fall to the empty array. Unlike the enumerations, ToLower passes an empty text
    /// as its second argument, not "_ERROR".
    /// </summary>
    static void AddFunctionTexts(StringBuilder code, ProtocolSchema schema) =>
        code.Append($$"""
            public static class FunctionsParseExtensions
            {
                static readonly Fibra.EnumTexts texts = {{Table(schema.Messages.Select(m => (m.Function, m.Number, m.Description)))}};
                public static string ToUpper(this FUNCTIONS self) => texts.Upper((int)self);
                public static string ToLower(this FUNCTIONS self) => texts.Lower((int)self, "");
                public static string ToUpperCamel(this FUNCTIONS self) => texts.UpperCamel((int)self);
                public static string ToLowerCamel(this FUNCTIONS self) => texts.LowerCamel((int)self);
                public static string ToComment(this FUNCTIONS self) => texts.Comment((int)self);
                public static bool IsQuiet(this FUNCTIONS self) => self is {{AnyOf(schema, m => m.IsQuiet)}};
                /// <summary>The notifies that the request's sender waits for with the answer.</summary>
                public static FUNCTIONS[] Awaited(this FUNCTIONS self) => self switch
                {
                    {{string.Join("\n        ", schema.Requests.Where(m => m.Awaited.Count > 0).Select(Awaited))}}
                    _ => [],
                };
                public static bool IsDevelopment(this FUNCTIONS self) => self is {{AnyOf(schema, m => m.IsDevelopment)}};
            }

            """);
}
