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

    /// <summary>With these a verb's stem ends, and the word often goes on.</summary>
    static readonly SearchValues<char> s_stemEnds = SearchValues.Create("きぎしじちびみりえけげせねべめれ");

    /// <summary>Whether a line may end with one letter and the next begin with the other.</summary>
    public static bool MayBreak(int last, int first)
    {
        if (first == ' ' || Contains(s_neverFirst, first) || Contains(s_neverLast, last)) return false;
        return last == ' ' || !(IsWord(last) && IsWord(first));
    }

    /// <summary>Whether a phrase is likely to end here: after a mark, or where the kana behind a word meet the next word.</summary>
    /// <param name="second">The letter after <paramref name="first"/>; 0 for none.</param>
    public static bool EndsPhrase(int last, int first, int second)
    {
        if (!MayBreak(last, first) || IsPolitePrefix(last, first)) return false;
        if (last is ' ' or '、' or '。' or '！' or '？' or '…' or 'を') return true;
        return IsHiragana(last) && (!IsHiragana(first) || IsPolitePrefix(first, second));
    }

    /// <summary>Whether a word goes on where a phrase seems to end, as in 受け取る, 贈り物 and この世.</summary>
    public static bool JoinsWords(int beforeLast, int last, int first) => last == 'の'
        ? beforeLast is 'こ' or 'そ' or 'あ' or 'ど'
        : IsKanji(beforeLast) && Contains(s_stemEnds, last) && IsKanji(first);

    /// <summary>As in お読み and ご覧: kana that begin a word.</summary>
    static bool IsPolitePrefix(int letter, int next) => letter is 'お' or 'ご' && IsKanji(next);

    static bool IsKanji(int code) => code is >= 0x4e00 and <= 0x9fff;

    static bool IsHiragana(int code) => code is >= 0x3041 and <= 0x309f;

    /// <summary>Letters of scripts that keep their words together.</summary>
    static bool IsWord(int code) => code is > ' ' and < 0x2e80 and not (>= 0x2190 and < 0x2700);

    static bool Contains(SearchValues<char> letters, int code) => code <= char.MaxValue && letters.Contains((char)code);
}
