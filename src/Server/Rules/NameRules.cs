using System.Globalization;

namespace Velda.Server;

/// <summary>Which names a player may take.</summary>
static class NameRules
{
    const int UserNameLength = 10;
    const int NicknameLength = 8;

    /// <summary>Words that no name may hold, whatever stands around them.</summary>
    static readonly string[] s_forbidden = ["運営", "管理人", "公式", "死ね", "殺す", "ちんこ", "まんこ", "セックス", "fuck", "shit", "admin"];

    public static RESULT_CODE CheckUserName(string name) => Check(name, UserNameLength);

    /// <summary>The characters say this name aloud: it has to be written in full-width letters.</summary>
    public static RESULT_CODE CheckNickname(string name)
    {
        var result = Check(name, NicknameLength);
        return result == RESULT_CODE.SUCCESS && name.Any(IsHalfWidth) ? RESULT_CODE.ERROR_TEXT_USE_ALPHANUMERIC : result;
    }

    public static RESULT_CODE Check(string text, int length)
    {
        if (string.IsNullOrWhiteSpace(text)) return RESULT_CODE.ERROR_TEXT_EMPTY;
        if (text.Length > length) return RESULT_CODE.ERROR_TEXT_OVER;
        if (text.Any(IsPicture)) return RESULT_CODE.ERROR_TEXT_EMOJI;
        return s_forbidden.Any(word => text.Contains(word, StringComparison.OrdinalIgnoreCase))
            ? RESULT_CODE.ERROR_TEXT_NG_WORD
            : RESULT_CODE.SUCCESS;
    }

    static bool IsPicture(char letter) =>
        char.IsSurrogate(letter) || char.IsControl(letter)
            || char.GetUnicodeCategory(letter) is UnicodeCategory.OtherSymbol or UnicodeCategory.Format;

    /// <summary>Latin letters, and the narrow katakana.</summary>
    static bool IsHalfWidth(char letter) => letter is < '\u0100' or (>= '\uFF61' and <= '\uFF9F');
}
