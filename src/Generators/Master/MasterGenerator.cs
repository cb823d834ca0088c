using System;
using System.Linq;
using System.Text;
using Microsoft.CodeAnalysis;

namespace Velda.Generators.Master;

/// <summary>Makes the design tables, their records and their key enumerations from Tables.def.</summary>
[Generator]
public sealed class MasterGenerator : IIncrementalGenerator
{
    public void Initialize(IncrementalGeneratorInitializationContext context) =>
        DefinitionFile.Register(context, "Tables.def", Write);

    static void Write(string[] lines, Action<string, StringBuilder> add)
    {
        var definitions = TableDefinitions.Parse(lines);
        foreach (var folder in definitions.Tables.GroupBy(table => table.Folder))
            add(folder.Key, TableSource.Write(folder));
        add("MasterTables", TableListSource.Write(definitions.Tables));
        add("Keys", KeySource.Write(definitions.Keys));
    }
}
