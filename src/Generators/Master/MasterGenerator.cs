/*
 * Turns Tables.def into C# at build time: the definition is parsed once, and the parsed tables and
 * keys go to the source writers. The .csv files are read here only for their first column, which
 * can add members to a key enumeration.
 */
using System;
using System.Collections.Generic;
using System.IO;
using System.Linq;
using System.Text;
using Microsoft.CodeAnalysis;

namespace Velda.Generators.Master;

/// <summary>Makes the design tables, their records and their key enumerations from Tables.def.</summary>
[Generator]
public sealed class MasterGenerator : IIncrementalGenerator
{
    public void Initialize(IncrementalGeneratorInitializationContext context)
    {
        var rows = context.AdditionalTextsProvider.Where(file => file.Path.EndsWith(".csv")).Collect();
        context.RegisterSourceOutput(
            DefinitionFile.Find(context, "Tables.def").Combine(rows),
            (output, files) => DefinitionFile.Generate(output, files.Left, (lines, add) => Write(lines, files.Right, add)));
    }

    static void Write(string[] lines, IEnumerable<AdditionalText> rows, Action<string, StringBuilder> add)
    {
        var definitions = TableDefinitions.Parse(lines);
        // Tables of one folder are gathered even if they lie apart in the definition, so each
        // folder is added once.
        foreach (var folder in definitions.Tables.GroupBy(table => table.Folder))
            add(folder.Key, TableSource.Write(folder));
        add("MasterTables", TableListSource.Write(definitions.Tables));
        // Defined members keep their numbers, and new keys follow in the ordinal order of the file
        // paths. Except drops keys that are there already, and ToList ends the reading of Members
        // before AddRange changes it.
        foreach (var keys in definitions.Keys) keys.Members.AddRange(KeysInTopics(keys.Name, rows).Except(keys.Members).ToList());
        add("Keys", KeySource.Write(definitions.Keys));
    }

    /// <summary>The rows of SystemText.Gacha.csv are further members of SystemTextKey, and so on.</summary>
    static IEnumerable<string> KeysInTopics(string enumeration, IEnumerable<AdditionalText> files) =>
        from file in files.OrderBy(file => file.Path, StringComparer.Ordinal)
        where Path.GetFileName(file.Path).Split('.')[0] + "Key" == enumeration
        from row in file.GetText()!.Lines.Select(line => line.ToString()).Where(line => line != "" && line[0] != '#').Skip(1)
        select row.Split(',')[0];
}
