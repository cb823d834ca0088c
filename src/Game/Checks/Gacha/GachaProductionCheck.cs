/*
 * Plays the reveal of a draw with results made up on the spot. Each button builds its results when
 * it is pressed, through Card or Equipment, which both end in Result, and hands them to Play. Play
 * opens a scene for them and wires what its buttons ask for.
 */
using Gacha;
using static RARITY;

namespace Velda;

/// <summary>A screen for developers, which plays the reveal of a draw with chosen rarities.</summary>
public class GachaProductionCheck : CheckScene
{
    const uint Premium = 1002, Plain = 2002;

    [SceneField] CheckButtons m_buttons = null!;

    protected override void Show(Action onCompleted)
    {
        // Each pair holds the real rarity first and the shown one second, while the caption turns
        // them round: (RARE4, RARE3) is shown as 3 and turns out to be 4.
        foreach (var (real, shown) in (ValueTuple<RARITY, RARITY>[])[(RARE1, RARE1), (RARE2, RARE2),
            (RARE3, RARE3), (RARE3, RARE2), (RARE4, RARE4), (RARE4, RARE3)])
            m_buttons.Add($"精霊 {(int)shown}→{(int)real}", () => Play(Premium, [Card(real, shown)]));
        m_buttons.Add("装備 2→2", () => Play(Plain, [Equipment(RARE2, RARE2)]));
        m_buttons.Add("装備 3→4", () => Play(Plain, [Equipment(RARE4, RARE3)]));
        m_buttons.Add("お知らせ", () => Play(Plain, [Equipment(RARE1, RARE1)], hasNotices: true));
        // Range(2, 10) gives 2 to 11, and Mixed has 11 results, so the last button plays them all.
        // The count is taken from the end, so even the pair has two RARE4 cards, the first of them
        // shown as RARE3.
        foreach (var count in Enumerable.Range(2, 10)) m_buttons.Add($"{count}体", () => Play(Premium, [.. Mixed().TakeLast(count)]));
        DataDownLoadUtil.DownLoadMnagerInitialize(onCompleted);
    }

    static GachaProductionResultData[] Mixed() =>
    [
        Card(RARE1, RARE1), Equipment(RARE1, RARE1), Card(RARE2, RARE2), Card(RARE3, RARE2), Equipment(RARE3, RARE2), Card(RARE2, RARE2),
        Card(RARE2, RARE2), Equipment(RARE4, RARE3), Card(RARE3, RARE3), Card(RARE4, RARE3), Card(RARE4, RARE4),
    ];

    /// <summary>
    /// Picks among the cards that have not evolved. The pick is made anew at each press.
    /// </summary>
    static GachaProductionResultData Card(RARITY real, RARITY shown) =>
        Result(REWARD_TYPE.CARD,
            CardMstTable.Instance.Where(row => row.Rarity == real && row.EvoNum == 0).Select(static row => row.CardId), real, shown);

    static GachaProductionResultData Equipment(RARITY real, RARITY shown) =>
        Result(REWARD_TYPE.EQUIP, EquipMstTable.Instance.Where(row => row.Rarity == real).Select(static row => row.EquipId), real, shown);

    /// <summary>
    /// IsNew follows the real rarity: a RARE3 shown as RARE2 is new, a RARE2 is not.
    /// </summary>
    static GachaProductionResultData Result(REWARD_TYPE type, IEnumerable<uint> ids, RARITY real, RARITY shown) =>
        new(new(new GachaResultData((byte)type, RandomUtils.Random([.. ids]), 1, 0)), real, shown, IsNew: real >= RARE3);

    static void Play(uint gachaId, GachaProductionResultData[] results, bool hasNotices = false) =>
        GachaProduction.CreateScene(production =>
        production.Load(new(new(new GachaData { gacha_id = gachaId }), results)
        {
            // These need the production itself, so the data is built inside the callback that
            // receives it. Asking again plays the same results, without a new pick.
            RequestClose = production.Close,
            RequestAgain = () => Play(gachaId, results, hasNotices),
            CanGachaAgain = !hasNotices,
            ExistsExtraReward = hasNotices,
            IsCardOverflow = hasNotices,
            IsEquipOverFlow = hasNotices,
            IsItemOverFlow = hasNotices,
        }, production.Open));
}
