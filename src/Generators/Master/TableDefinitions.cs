/*
 * Parses the lines of Tables.def into tables with columns and into key enumerations, from which
 * the source is written. Parsing depends on the order of lines: one without a leading space opens
 * a table or an enumeration, and the indented lines below it belong to the last one opened. A line
 * that fits no form ends the parsing with an exception that carries its zero-based index.
 */
using System;
using System.Collections.Generic;
using System.Linq;
using System.Text.RegularExpressions;

namespace Velda.Generators.Master;

/// <summary>What Tables.def says; its head explains the lines.</summary>
sealed class TableDefinitions
{
    public readonly List<Table> Tables = new();
    public readonly List<KeyEnumeration> Keys = new();

    public static TableDefinitions Parse(IReadOnlyList<string> lines)
    {
        var definitions = new TableDefinitions();
        for (var i = 0; i < lines.Count; i++)
        {
            var line = lines[i].TrimEnd();
            if (line.Length == 0 || line[0] == '#') continue;
            if (!definitions.Add(line)) throw new DefinitionException(i, $"This line is no table, column or key enumeration: {line}");
        }
        return definitions;
    }

    /// <summary>
    /// The kind of the last head, which decides whether an indented line lists members or describes
    /// a column.
    /// </summary>
    bool m_inKeys;

    bool Add(string line)
    {
        if (line[0] != ' ') return AddHead(line.Split(' '));
        // The flag is set only when an enumeration is added, so Last finds one here.
        if (m_inKeys) Keys.Last().Members.AddRange(line.Split(new[] { ' ' }, StringSplitOptions.RemoveEmptyEntries));
        else
        {
            // "  item_id uint[] -> Item  What is given" yields the name item_id, the type uint, an
            // array, the target Item and the comment. The comment needs two spaces before it;
            // parts left out come as empty strings.
            var match = Regex.Match(line, @"^  (\w+)\s+(\w+)(\[\])?(?: -> (\w+))?(?:\s{2,}(.*))?$");
            if (!match.Success || Tables.Count == 0) return false;
            Tables.Last().Columns.Add(new Column(
                match.Groups[1].Value, match.Groups[2].Value, match.Groups[3].Success, match.Groups[4].Value, match.Groups[5].Value));
        }
        return true;
    }

    bool AddHead(string[] words)
    {
        m_inKeys = words[0] == "keys";
        // "table Shop/Goods by packaged" gives the folder Shop and a keyed, packaged table Goods.
        // The words after the path may stand in any order, but the path needs exactly one slash.
        if (m_inKeys) Keys.Add(new KeyEnumeration(words[1], words.Contains("cues")));
        else if (words[0] == "table" && words[1].Split('/') is { Length: 2 } path)
            Tables.Add(new Table(path[0], path[1], words.Contains("by"), words.Contains("repeated"), words.Contains("packaged")));
        else return false;
        return true;
    }
}

sealed class KeyEnumeration(string name, bool namesCues)
{
    public string Name => name;
    public bool NamesCues => namesCues;
    public readonly List<string> Members = new();
}

sealed class Table(string folder, string name, bool isKeyed, bool repeatsKeys, bool isPackaged)
{
    public string Folder => folder;
    public string Name => name;
    public bool IsKeyed => isKeyed;
    public bool RepeatsKeys => repeatsKeys;
    public bool IsPackaged => isPackaged;
    public string Record => name + "Mst";
    public string Class => name + "MstTable";
    /// <summary>
    /// Order matters: the first column of a keyed table is left out of IndexedColumns.
    /// </summary>
    public readonly List<Column> Columns = new();

    /// <summary>The columns that rows are looked up by: what refers to another table, and the first column of a list.</summary>
    public IEnumerable<Column> IndexedColumns =>
        Columns.Where((column, i) => !column.IsArray && (i == 0 ? !isKeyed : column.RefersToTable));
}

sealed class Column(string name, string type, bool isArray, string target, string comment)
{
    public string Name => name;

    /// <summary>The type as the definition writes it, without the array mark.</summary>
    public string Type => type;
    public bool IsArray => isArray;

    /// <summary>
    /// What the column's values must be found in: a table, the table of another column's kind of reward, or an enumeration.
    /// </summary>
    public string Target => target;
    /// <summary>
    /// TARGET_KIND and SystemTextKey count as enumerations, Item does not.
    /// </summary>
    public bool NamesMembers =>
        target.Length > 0 && (target.EndsWith("Key") || target.All(letter => letter == '_' || char.IsUpper(letter)));
    /// <summary>
    /// Item refers to a table; item_kind, with its small first letter, does not.
    /// </summary>
    public bool RefersToTable => target.Length > 0 && char.IsUpper(target[0]) && !NamesMembers;
    public string Comment => comment;
    public bool IsDate => type == "date";
    public bool IsEnumeration => type is not ("uint" or "int" or "float" or "string" or "date");

    /// <summary>
    /// item_id becomes ItemId, and the field mItemId. No part may be empty, so underscores can't be
    /// doubled or stand at either end.
    /// </summary>
    public string Property { get; } = string.Concat(name.Split('_').Select(part => char.ToUpperInvariant(part[0]) + part.Substring(1)));
    public string Field => "m" + Property;

    /// <summary>The type of the stored value: a date is stored as text.</summary>
    public string Element => IsDate ? "string" : type;
    public string Stored => Element + (isArray ? "[]" : "");
    /// <summary>
    /// Arrays and texts start empty instead of null; other types keep their default value.
    /// </summary>
    public string Initial => isArray ? " = []" : Element == "string" ? " = \"\"" : "";
}
