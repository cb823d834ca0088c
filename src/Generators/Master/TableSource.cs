/*
 * Turns table definitions into C# text: for each table a record class that reads its rows from
 * text cells or JSON, then a table class that holds those rows. AddRecord joins the snippets that
 * Property, Cell, Written and Read make for single columns. Written and Read are a pair and must
 * agree on the JSON form of a column, or stored files can no longer be read. AddTable picks the
 * base class and adds the key types and indexes. All of it appends to one shared StringBuilder,
 * after the using lines.
 */
using System;
using System.Collections.Generic;
using System.Linq;
using System.Text;

namespace Velda.Generators.Master;

/// <summary>Writes the record and the table class of each table.</summary>
static class TableSource
{
    public static StringBuilder Write(IEnumerable<Table> tables)
    {
        var code = new StringBuilder("""
            using System;
            using System.Collections.Generic;
            using System.Text.Json;
            using MasterCreator;
            namespace Velda;

            """);
        foreach (var table in tables)
        {
            AddRecord(code, table);
            AddTable(code, table);
        }
        return code;
    }

    static void AddRecord(StringBuilder code, Table table)
    {
        var columns = table.Columns;
        string Each(string separator, Func<Column, string> write) => string.Join(separator, columns.Select(write));
        // The public constructor and FromRow both follow the order of table.Columns, because
        // FromRow passes its cells by position. The private constructor lets Read start from an
        // empty row, whose members keep their initial values when the JSON lacks them. Members out
        // of order are still read, by further rounds of the loop: with columns a, b and a file
        // holding b, a, the first round takes b and the second a. A round that consumes nothing
        // skips the member, as the loop would otherwise never end.
        code.Append($$"""

            public sealed partial class {{table.Record}} : IMasterRecord<{{table.Record}}>
            {
                {{Each("\n    ", c => $"private {c.Stored} {c.Field}{c.Initial};")}}
                private {{table.Record}}() { }
                public {{table.Record}}({{Each(", ", c => $"{c.Stored} {c.Name}")}}) { {{Each(" ", c => $"{c.Field} = {c.Name};")}} }
                {{Each("\n    ", Property)}}
                public override string ToString() => MasterJson.ToText(((IMasterRecord<{{table.Record}}>)this).Write);
                static {{table.Record}} IMasterRecord<{{table.Record}}>.FromRow(IReadOnlyDictionary<string, string> row) =>
                    new({{Each(", ", Cell)}});
                void IMasterRecord<{{table.Record}}>.Write(Utf8JsonWriter json)
                {
                    json.WriteStartObject();
                    {{Each(" ", c => $"json.Member(\"{c.Field}\"u8, {Written(c)});")}}
                    json.WriteEndObject();
                }
                static {{table.Record}} IMasterRecord<{{table.Record}}>.Read(ref Utf8JsonReader json)
                {
                    var row = new {{table.Record}}();
                    json.EnterObject();
                    while (json.TokenType == JsonTokenType.PropertyName)
                    {
                        // Files hold the members in this order: one pass reads them all.
                        var before = json.BytesConsumed;
                        {{Each("\n            ", c => $"if (json.IsAt(\"{c.Field}\"u8)) row.{c.Field} = {Read(c)};")}}
                        if (json.BytesConsumed == before) json.SkipMember();
                    }
                    json.Read();
                    return row;
                }
            }

            """);
    }

    /// <summary>
    /// A date is kept in its stored form and converted on first use; the nullable DateTime field
    /// beside it then holds the result for later calls.
    /// </summary>
    static string Property(Column column)
    {
        var comment = $"/// <summary>{Escape(column.Comment)}</summary>\n    ";
        return column.IsDate
            ? $"private DateTime? {column.Field}DateTime;\n    "
                + $"{comment}public DateTime {column.Property} => {column.Field}DateTime ??= {column.Field}.ToDateTime();"
            : $"{comment}public {column.Stored} {column.Property} => {column.Field};";
    }

    /// <summary>
    /// The ampersand has to be replaced first, or the ones that the other two replacements bring in
    /// would be escaped again.
    /// </summary>
    static string Escape(string text) => text.Replace("&", "&amp;").Replace("<", "&lt;").Replace(">", "&gt;");

    static string Cell(Column column)
    {
        // A null means that the text is used as it is. An element type not listed here is taken
        // for an enumeration.
        var convert = column.Element switch
        {
            "string" => null,
            "uint" => "ToUint",
            "int" => "ToInt",
            "float" => "ToFloat",
            var enumeration => $"ToEnum<{enumeration}>",
        };
        var cell = $"row[\"{column.Name}\"]";
        // The same converter serves both forms: an int column n gives row["n"].ToInt(), and as an
        // array row["n"].ToArray(MasterCreatorUtility.ToInt).
        if (column.IsArray) return $"{cell}.ToArray({(convert == null ? "static part => part" : $"MasterCreatorUtility.{convert}")})";
        return convert == null ? cell : $"{cell}.{convert}()";
    }

    /// <summary>
    /// Enumeration values are written to JSON as their int numbers, so renaming a member keeps
    /// files readable, while renumbering it changes what they mean.
    /// </summary>
    static string Written(Column column) =>
        !column.IsEnumeration ? column.Field
        : column.IsArray ? $"Array.ConvertAll({column.Field}, static value => (int)value)"
        : $"(int){column.Field}";

    static string Read(Column column)
    {
        // The method name is built from the element type, so uint gives MasterJson.TakeUint. An
        // array passes that method to TakeArray; a single value drops the class name and calls
        // json.TakeUint() instead. Enumerations are read as int and cast back, the reverse of
        // Written.
        var read = column.IsEnumeration
            ? $"static (ref Utf8JsonReader json) => ({column.Type})json.TakeInt()"
            : $"MasterJson.Take{char.ToUpperInvariant(column.Element[0])}{column.Element.Substring(1)}";
        if (column.IsArray) return $"json.TakeArray<{column.Element}>({read})";
        return column.IsEnumeration ? $"({column.Type})json.TakeInt()" : $"json.{read.Substring("MasterJson.".Length)}()";
    }

    static void AddTable(StringBuilder code, Table table)
    {
        var path = $"Mst/{table.Folder}/{table.Class}{(table.IsPackaged ? "" : ".bytes")}";
        // The first column is the key of a keyed table: its stored type goes into the base class
        // here, and KeyOf below returns its property.
        var key = table.Columns[0].Stored;
        var dictionary = $"{table.Record}Dictionary";
        var pair = $"{table.Record}Key";
        // The dictionary and pair classes are nested in the table class, and nested names are not
        // in scope in a base list, so they are written with the class name in front.
        var storage = table.IsKeyed
            ? $"KeyedMasterTable<{table.Class}, {key}, {table.Record}, {table.Class}.{dictionary}, {table.Class}.{pair}>"
            : $"ListMasterTable<{table.Class}, {table.Record}>";
        code.Append($$"""

            public sealed partial class {{table.Class}} : {{storage}}
            {
                public const string ASSET_PATH = "{{path}}";
                public static void LoadAssetBundle(Action? onCompleted) =>
                    {{(table.IsPackaged ? "LoadPackaged" : "LoadDownloaded")}}(ASSET_PATH, onCompleted);

            """);
        if (table.IsKeyed)
            code.Append($$"""
                    public sealed class {{pair}} : MasterKeyValuePair<{{key}}, {{table.Record}}>;
                    public sealed class {{dictionary}} : MasterDictionary<{{key}}, {{table.Record}}, {{pair}}>;
                    protected override {{key}} KeyOf({{table.Record}} row) => row.{{table.Columns[0].Property}};

                """);
        // An index is built on first use and kept in a field of the Instance whose rows it covers,
        // so another instance starts without one.
        foreach (var column in table.IndexedColumns)
            code.Append($$"""
                    private MasterIndex<{{column.Stored}}, {{table.Record}}>? m_by{{column.Property}};
                    /// <summary>The rows by {{column.Name}}.</summary>
                    public static MasterIndex<{{column.Stored}}, {{table.Record}}> By{{column.Property}} =>
                        Instance.m_by{{column.Property}} ??= new(Instance, static row => row.{{column.Property}});

                """);
        code.Append("}\n");
    }
}
