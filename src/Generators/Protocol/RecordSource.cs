/*
 * Generates the classes that carry protocol data. Write passes records and messages through the
 * same AddClass and differs in the members it adds: records get a constructor for all fields,
 * messages with a result get typed access to it. The small methods below each write one piece of
 * the class, chosen by the field's Kind and whether it is an array. The names of secret fields are
 * gathered last, into one constant.
 */
using System.Linq;
using System.Text;

namespace Velda.Generators.Protocol;

/// <summary>Writes a class for each data record and each message: its fields, constructors and JSON form.</summary>
static class RecordSource
{
    public static StringBuilder Write(ProtocolSchema schema)
    {
        var code = new StringBuilder("namespace Fibra;\n");
        foreach (var record in schema.Records) AddClass(code, record, "IProtocolRecord", AllFieldsConstructor(record));
        foreach (var message in schema.Messages)
            AddClass(code, message, message.HasResult ? "IProtocolRecord, IResultMessage" : "IProtocolRecord", ResultAccess(message));
        // Names are gathered from records and messages together and written once each, as in
        // "a|b", whichever class they come from.
        var secrets = schema.Records.Concat(schema.Messages).SelectMany(shape => shape.Fields).Where(f => f.IsSecret).Select(f => f.Name);
        return code.Append($"partial class Secrets {{ const string Names = \"{string.Join("|", secrets.Distinct())}\"; }}");
    }

    static void AddClass(StringBuilder code, Shape shape, string interfaces, string ownMembers)
    {
        var fields = shape.Fields;
        string Each(string separator, System.Func<Field, string> write) => string.Join(separator, fields.Select(write));
        // Write and Read go through the fields in the same order and with the same names. Secret
        // fields differ in Write, which calls Secret for them, but are read like the others.
        code.Append($$"""
            public sealed partial class {{shape.Name}} : {{interfaces}}
            {
                {{Each("\n    ", f => $"public {f.CSharp} {f.Name}{Initial(f)};")}}
                public {{shape.Name}}() { }
                public {{shape.Name}}({{shape.Name}} n) { {{Each(" ", f => $"{f.Name} = {Copy(f)};")}} }
                {{ownMembers}}
                {{string.Join("\n    ", fields.Where(f => f.Kind == FieldKind.Enumeration).Select(EnumerationAccess))}}
                void IProtocolRecord.Write(RecordWriter json)
                    { {{Each(" ", f => $"json.{(f.IsSecret ? "Secret" : "Field")}(\"{f.Name}\"u8, {f.Name});")}} }
                void IProtocolRecord.Read(ref RecordReader json) { {{Each(" ", f => $"json.Field(\"{f.Name}\"u8, ref {f.Name});")}} }
                public override string ToString() => RecordText.Of(this);
            }

            """);
    }

    /// <summary>
    /// The parameters have the names of the fields, hence the "this." in front of each assignment.
    /// </summary>
    static string AllFieldsConstructor(Shape record) =>
        $"public {record.Name}({string.Join(", ", record.Fields.Select(f => $"{f.CSharp} {f.Name}"))}) " +
        $"{{ {string.Join(" ", record.Fields.Select(f => $"this.{f.Name} = {f.Name};"))} }}";

    static string ResultAccess(Message message) => message.HasResult ? "public RESULT_CODE ResultCode => (RESULT_CODE)result;" : "";

    /// <summary>
    /// The field itself holds an int, and this pair of methods casts to and from the enumeration.
    /// </summary>
    static string EnumerationAccess(Field field)
    {
        var name = Names.UpperCamel(field.Name);
        return $"public void set{name}({field.Type} value) => {field.Name} = (int)value; " +
            $"public {field.Type} get{name}() => ({field.Type}){field.Name};";
    }

    /// <summary>
    /// Arrays are tested first, so an array of strings or records starts empty. Strings and single
    /// records also start non-null; numbers keep zero. Because a single record is created along
    /// with its owner, a record must not contain itself except through an array, or construction
    /// would never end.
    /// </summary>
    static string Initial(Field field) =>
        field.IsArray ? " = []" : field.Type == "string" ? " = \"\"" : field.Kind == FieldKind.Record ? " = new()" : "";

    /// <summary>A copy has arrays of its own, with copied records in them, and shares single records.</summary>
    static string Copy(Field field) =>
        !field.IsArray ? $"n.{field.Name}"
        : field.Kind == FieldKind.Record ? $"System.Array.ConvertAll(n.{field.Name}, e => new {field.Type}(e))"
        : $"[.. n.{field.Name}]";
}
