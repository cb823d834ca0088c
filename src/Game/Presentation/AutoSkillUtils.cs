using System.Text.RegularExpressions;

namespace Velda;

/// <summary>How the names of passive skills are written.</summary>
public static partial class AutoSkillUtils
{
    /// <summary>What stands in brackets is what the set has changed, and stands out; a name without brackets does so as a whole.</summary>
    public static string GetOverrideNameForEquipSetWithBBCode(AutoSkillMst? asMst, string originBBCode, string focusBBCode)
    {
        if (asMst == null) return "";
        var name = asMst.AutoSkillName;
        var bracket = Bracket().Match(name);
        if (!bracket.Success) return focusBBCode + name + originBBCode;
        return originBBCode + name.Replace(bracket.Value, $"({focusBBCode}{bracket.Groups["value"]}{originBBCode})") + originBBCode;
    }

    [GeneratedRegex(@"[（\(](?<value>.*?)[）\)]")]
    private static partial Regex Bracket();
}
