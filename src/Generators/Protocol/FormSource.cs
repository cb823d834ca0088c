/*
 * Generates, for each data record but not for messages, three companion classes and the two
 * methods that convert to and from the JSON mirror. AddForms fills one template per record. Mirror
 * decides the type of a mirror field and Convert the expression that fills it, so a change to one
 * usually needs the other. FromTwin does the same for the flat twin, whose numbers are int.
 */
using System.Linq;
using System.Text;

namespace Velda.Generators.Protocol;

/// <summary>
/// Writes the other forms of each data record: the mirror of its JSON object with the conversions to and fro, a read-only
/// view, and a flat twin whose numbers are all of one kind.
/// </summary>
static class FormSource
{
    public static StringBuilder Write(ProtocolSchema schema)
    {
        var code = new StringBuilder("#pragma warning disable CS8618 // The JSON reader fills the fields.\nnamespace Fibra;\n");
        foreach (var record in schema.Records) AddForms(code, record);
        return code;
    }

    static void AddForms(StringBuilder code, Shape record)
    {
        var name = record.Name;
        var snake = Names.LowerSnake(name);
        // The twin leaves out fields that are records themselves, so after the conversion back
        // they hold what the record's own constructor gave them.
        var flat = record.Fields.Where(f => f.Kind != FieldKind.Record).ToList();
        string Each(System.Collections.Generic.IEnumerable<Field> fields, System.Func<Field, string> write) =>
            string.Join(" ", fields.Select(write));
        // The read-only view reads the instance at each access: later changes show through, and
        // arrays are the instance's own. The twin's casts are unchecked so that they wrap: -1
        // becomes 4294967295 in a uint field.
        code.Append($$"""
            [System.Serializable] public class Json{{name}} { {{Each(record.Fields, f => $"public {Mirror(f)} {f.Name};")}} }
            partial class Serializer
            {
                public static Json{{name}} push_{{snake}}({{name}} param) =>
                    new() { {{Each(record.Fields, f => $"{f.Name} = {Convert(f, "push")},")}} };
            }
            partial class Deserializer
            {
                public static {{name}} pop_{{snake}}(Json{{name}} param) =>
                    new() { {{Each(record.Fields, f => $"{f.Name} = {Convert(f, "pop")},")}} };
            }
            public sealed class ReadOnly{{name}}({{name}} instance)
            {
                {{Each(record.Fields, f => $"public {f.CSharp} {Names.UpperCamel(f.Name)} => instance.{f.Name};")}}
                public override string ToString() => instance.ToString();
            }
            [System.Serializable] public sealed class Serializable{{name}}
            {
                {{Each(flat, f =>
                    $"public {(f.Type == "string" ? "string" : "int")}{(f.IsArray ? "[]" : "")} {Names.UpperCamel(f.Name)};")}}
                public {{name}} To{{name}}() => unchecked(new() { {{Each(flat, f => $"{f.Name} = {FromTwin(f)},")}} });
            }

            """);

        string Convert(Field field, string verb)
        {
            // Nested records use their own push or pop method, ulong uses push_uint64 or
            // pop_uint64, and the rest is copied. A ulong array ids gives push_array(param.ids,
            // push_uint64).
            var convert = field.Kind == FieldKind.Record ? $"{verb}_{Names.LowerSnake(field.Type)}"
                : field.Type == "ulong" ? $"{verb}_uint64" : null;
            var value = $"param.{field.Name}";
            return field.IsArray ? $"{verb}_array({value}, {convert ?? "static e => e"})" : convert == null ? value : $"{convert}({value})";
        }
    }

    /// <summary>
    /// A ulong is mirrored as a string. The brackets are removed first and added back once,
    /// whichever case chose the type.
    /// </summary>
    static string Mirror(Field field)
    {
        var type = field.Kind == FieldKind.Record ? $"Json{field.Type}" : field.Type == "ulong" ? "string" : field.CSharp.Replace("[]", "");
        return type + (field.IsArray ? "[]" : "");
    }

    /// <summary>
    /// Strings need no cast. A single enumeration stays an int, the form in which the record stores
    /// it, while byte, uint and ulong are cast from int.
    /// </summary>
    static string FromTwin(Field field)
    {
        var name = Names.UpperCamel(field.Name);
        if (field.Type == "string") return name;
        return field.IsArray
            ? $"System.Array.ConvertAll({name}, e => ({field.Type})e)"
            : field.Kind == FieldKind.Plain ? $"({field.Type}){name}" : name;
    }
}
