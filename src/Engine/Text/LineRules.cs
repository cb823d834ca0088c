using System.Buffers;

namespace Velda.Engine;

/// <summary>Where a Japanese text may go on in a new line.</summary>
static class LineRules
{
    static readonly SearchValues<char> s_neverFirst = SearchValues.Create(
        "、。，．,.・：；:;？！?!゛゜´｀¨ヽヾゝゞ々〻‐゠–〜～ー―…‥" +
        "）」』】〕］｝〉》’”〟｠»)]}｡､｣･ﾞﾟｰ％%℃" +
        "ぁぃぅぇぉっゃゅょゎゕゖァィゥェォッャュョヮヵヶㇰㇱㇲㇳㇴㇵㇶㇷㇸㇹㇺㇻㇼㇽㇾㇿｧｨｩｪｫｬｭｮｯ");

    static readonly SearchValues<char> s_neverLast = SearchValues.Create("（「『【〔［｛〈《‘“〝｟«([{｢￥¥＄$№＃#");

    /// <summary>Whether a line may end with one letter and the next begin with the other.</summary>
    public static bool MayBreak(int last, int first)
    {
        if (first == ' ' || Contains(s_neverFirst, first) || Contains(s_neverLast, last)) return false;
        return last == ' ' || !(IsWord(last) && IsWord(first));
    }

    /// <summary>Whether a phrase is likely to end here: after a mark, or where the kana behind a word meet the next word.</summary>
    public static bool EndsPhrase(int last, int first) =>
        MayBreak(last, first) && (last is ' ' or '、' or '。' or '！' or '？' or '…' || IsHiragana(last) && !IsHiragana(first));

    static bool IsHiragana(int code) => code is >= 0x3041 and <= 0x309f;

    /// <summary>Letters of scripts that keep their words together.</summary>
    static bool IsWord(int code) => code is > ' ' and < 0x2e80 and not (>= 0x2190 and < 0x2700);

    static bool Contains(SearchValues<char> letters, int code) => code <= char.MaxValue && letters.Contains((char)code);
}
