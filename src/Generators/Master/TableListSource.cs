/*
 * Produces the C# text of MasterTables.All, a list with one entry per table: its asset path, its
 * flags, and the load, deserialize and pack methods of its class. Write is the entry point, and
 * the other methods turn one column into one constructor expression. The entries refer to members
 * by name, so those names must match what TableSource writes.
 */
using System.Collections.Generic;
using System.Linq;
using System.Text;

namespace Velda.Generators.Master;

/// <summary>Writes the list of all tables, with the columns that the sources of their rows are checked against.</summary>
static class TableListSource
{
    public static StringBuilder Write(IEnumerable<Table> tables)
    {
        var code = new StringBuilder("using MasterCreator;\nnamespace Velda;\npublic static partial class MasterTables\n{\n");
        code.Append("    public static IReadOnlyList<MasterTableInfo> All { get; } =\n    [\n");
        foreach (var table in tables)
            code.Append(
                $"        new({table.Class}.ASSET_PATH, \"{table.Folder}\", \"{table.Name}\", " +
                $"{Flag(table.IsKeyed)}, {Flag(table.RepeatsKeys)}, {Flag(table.IsPackaged)}, " +
                $"{table.Class}.LoadAssetBundle, {table.Class}.Deseriaize, {table.Class}.Pack, Columns{table.Name}),\n");
        code.Append("    ];\n");
        // The entries above name these methods without calling them, so a table's column array is
        // made when its method is called, not when the list is.
        foreach (var table in tables)
            code.Append(
                $"    private static MasterColumn[] Columns{table.Name}() => [{string.Join(", ", table.Columns.Select(Column))}];\n");
        return code.Append("}\n");
    }

    static string Column(Column column) =>
        $"new(\"{column.Name}\", typeof({(column.IsDate ? "System.DateTime" : column.Type)}), {Flag(column.IsArray)}){Target(column)}";

    /// <summary>
    /// The first match wins: an empty target adds nothing, and a target that neither names members
    /// nor refers to a table is written as a KindColumn.
    /// </summary>
    static string Target(Column column) =>
        column.Target.Length == 0 ? ""
        : column.NamesMembers ? $" {{ Names = typeof({column.Target}) }}"
        : column.RefersToTable ? $" {{ Table = \"{column.Target}\" }}"
        : $" {{ KindColumn = \"{column.Target}\" }}";

    static string Flag(bool value) => value ? "true" : "false";
}
