/*
 * Judges one cell at a time, by its column's type and by the rows of the table it refers to, and
 * answers with a sentence on the first fault or with null. Fault picks the table, splits the cell
 * into values and sends each through ValueFault before TargetFault, so a malformed number is
 * reported as such and not as a missing row. The tables are only read here, and all of them must
 * be filled before the first check, or good references would look broken.
 */
using System.Globalization;
using System.Text;
using MasterCreator;

namespace Velda.Sources;

/// <summary>Finds what is wrong with a cell: its value, or that nothing is where it points.</summary>
sealed class CellCheck(IReadOnlyDictionary<string, TableSource> tables)
{
    /// <summary>Where the things that can be given to a player stand. The other kinds have no table.</summary>
    static readonly Dictionary<REWARD_TYPE, string> s_rewardTables = new()
    {
        [REWARD_TYPE.CHARACTER] = "Chara",
        [REWARD_TYPE.CARD] = "Card",
        [REWARD_TYPE.EQUIP] = "Equip",
        [REWARD_TYPE.MATERIAL] = "Material",
        [REWARD_TYPE.ITEM] = "Item",
        [REWARD_TYPE.RECIPE] = "Recipe",
        [REWARD_TYPE.VOICE] = "Voice",
        [REWARD_TYPE.GIFT] = "Gift",
        [REWARD_TYPE.COLLECTION] = "Collection",
        [REWARD_TYPE.ICON] = "PlayerIcon",
        [REWARD_TYPE.TITLE] = "PlayerTitle",
        [REWARD_TYPE.COSTUME] = "CharaCostume",
        [REWARD_TYPE.EPISODE] = "Episode",
        [REWARD_TYPE.LOGIN_BONUS] = "LoginBonusRewardDetail",
        [REWARD_TYPE.PROOF] = "Proof",
    };

    public string? Fault(MasterColumn column, IReadOnlyDictionary<string, string> row)
    {
        var cell = row[column.Name];
        // Must come before the lookup below, which reads the kind's text as an enum member.
        if (column.KindColumn is { } kind && cell != "" && row[kind] == "") return $"its {kind} is missing";
        // A kind without an entry in the dictionary gives null, and then only the form of the
        // value is checked.
        var table = column.KindColumn == null
            ? column.Table
            : s_rewardTables.GetValueOrDefault(row[column.KindColumn].ToEnum<REWARD_TYPE>());
        var values = column.IsArray ? cell.ToParts() : [cell];
        var isReward = table != null && column.KindColumn != null || table is "CourseReward" or "EventReward";
        // Elsewhere an empty value or a 0 means no reference and passes. A reward has to point at
        // a row, so a single such part in an array is a fault.
        if (isReward && Array.Exists(values, static value => value is "" or "0")) return $"the reward is no row of {table}";
        foreach (var value in values)
            if (value != "" && (ValueFault(column, value) ?? TargetFault(table, value)) is { } fault) return fault;
        return null;
    }

    static string? ValueFault(MasterColumn column, string value)
    {
        var type = column.Type;
        // Names in a text column must match in case; those in a column of an enum type need not.
        if (type == typeof(string)) return column.Names is { } names ? MemberFault(names, value, StringComparer.Ordinal) : TextFault(value);
        if (type.IsEnum) return MemberFault(type, value, StringComparer.OrdinalIgnoreCase);
        // The styles set what may be written: for uint, "-1", "+1" and " 1" all fail, as does
        // 4294967296, which is out of range; int takes a sign in front.
        var fits = type == typeof(uint) ? uint.TryParse(value, NumberStyles.None, CultureInfo.InvariantCulture, out _)
            : type == typeof(int) ? int.TryParse(value, NumberStyles.AllowLeadingSign, CultureInfo.InvariantCulture, out _)
            : type == typeof(float) ? float.TryParse(value, NumberStyles.Float, CultureInfo.InvariantCulture, out _)
            : DateTime.TryParse(value, CultureInfo.InvariantCulture, out _);
        return fits ? null : $"\"{value}\" is no {type.Name}";
    }

    static string? MemberFault(Type enumeration, string value, StringComparer comparer) =>
        Enum.GetNames(enumeration).Contains(value, comparer) ? null : $"{enumeration.Name} has no member \"{value}\"";

    /// <summary>Any text may have places for arguments.</summary>
    static string? TextFault(string value)
    {
        try
        {
            // Parsed only for its exception: "{0}" passes, "{0" throws.
            CompositeFormat.Parse(value);
            return null;
        }
        catch (FormatException)
        {
            return $"the braces in \"{value}\" don't fit together";
        }
    }

    /// <summary>
    /// Keys are compared as text, so "07" doesn't find the row "7".
    /// </summary>
    string? TargetFault(string? table, string value) =>
        table == null || value == "0" || tables[table].Keys.Contains(value) ? null : $"{table} has no row {value}";
}
