/*
 * Gathers the lines a character may say on a screen. Find narrows the character's rows in the talk
 * table to the types TypesFor allows, which depend on the screen and, for some screens, on the
 * hour, the challenges reached or a condition. The caller gets the whole list and can tell rare
 * lines by IsRare. Nothing is kept between calls, so hour and progress are read anew.
 */
namespace Velda;

/// <summary>Which lines a character has to say on a screen.</summary>
static class SerifLines
{
    static readonly TALK_TYPE[] s_room =
    [
        TALK_TYPE.SLAYER_ROOM_1, TALK_TYPE.SLAYER_ROOM_2, TALK_TYPE.SLAYER_ROOM_3, TALK_TYPE.SLAYER_ROOM_4,
        TALK_TYPE.RARE_1, TALK_TYPE.RARE_2,
    ];

    /// <summary>A character without lines for the screen says whatever it knows.</summary>
    /// <param name="conditionId">What the character suffers from; 0 for nothing.</param>
    public static List<CharacterTalksMst> Find(uint charaId, SCENE_TYPE sceneType, uint conditionId)
    {
        var all = CharacterTalksMstTable.Instance.Where(line => line.CharaId == charaId).ToList();
        var types = TypesFor(sceneType, charaId, conditionId);
        var lines = all.Where(line => types.Contains(line.TalkType)).ToList();
        // Relies on the shop screens being the last values of SCENE_TYPE, from 3 on. False sorts
        // before true and the sort is stable, so repeat lines go last and the others keep their
        // order.
        if (sceneType >= SCENE_TYPE.ITEM_SHOP_NORMAL)
            lines = [.. lines.OrderBy(static line => line.TalkType == TALK_TYPE.ITEM_SHOP_REPEAT)];
        // Added after the filter, so a card line alone is enough to prevent the fallback to all
        // lines.
        if (sceneType == SCENE_TYPE.HOME && FindCardLine(charaId) is { } ofCard) lines.Add(ofCard);
        return lines.Count > 0 ? lines : all;
    }

    public static bool IsRare(CharacterTalksMst line) => line.TalkType is TALK_TYPE.RARE_1 or TALK_TYPE.RARE_2;

    /// <summary>
    /// An empty result leads Find to its fallback, for example when the condition has no row or is
    /// neither injury nor illness.
    /// </summary>
    static TALK_TYPE[] TypesFor(SCENE_TYPE sceneType, uint charaId, uint conditionId) => sceneType switch
    {
        SCENE_TYPE.HOME => [.. TypesOf(CharaSerifUIDataSheet.Instance.SerifTimeZone), .. ChallengesOf(charaId)],
        SCENE_TYPE.SLAYER_ROOM when conditionId == 0 => s_room,
        SCENE_TYPE.SLAYER_ROOM => CharaConditionMstTable.FindRow(conditionId)?.CharaConditionType switch
        {
            CHARA_CONDITION_TYPE.INJURY => [TALK_TYPE.INJURY_1, TALK_TYPE.INJURY_2],
            CHARA_CONDITION_TYPE.ILL => [TALK_TYPE.ILL_1, TALK_TYPE.ILL_2],
            _ => [],
        },
        SCENE_TYPE.WORK_SHOP => [TALK_TYPE.WORK_SHOP_1, TALK_TYPE.WORK_SHOP_2],
        SCENE_TYPE.ITEM_SHOP_NORMAL => [TALK_TYPE.ITEM_SHOP_NORMAL, TALK_TYPE.ITEM_SHOP_REPEAT],
        SCENE_TYPE.ITEM_SHOP_ON_SALE => [TALK_TYPE.ITEM_SHOP_ON_SALE, TALK_TYPE.ITEM_SHOP_REPEAT],
        SCENE_TYPE.ITEM_SHOP_NEW => [TALK_TYPE.ITEM_SHOP_NEW, TALK_TYPE.ITEM_SHOP_REPEAT],
        SCENE_TYPE.ITEM_SHOP_LIMITED => [TALK_TYPE.ITEM_SHOP_LIMITED, TALK_TYPE.ITEM_SHOP_REPEAT],
        _ => [],
    };

    static TALK_TYPE[] TypesOf(SERIF_TIME_ZONE zone) => zone switch
    {
        SERIF_TIME_ZONE.MORNING => [TALK_TYPE.MORNING_1, TALK_TYPE.MORNING_2],
        SERIF_TIME_ZONE.NOON => [TALK_TYPE.NOON_1, TALK_TYPE.NOON_2],
        SERIF_TIME_ZONE.NIGHT => [TALK_TYPE.NIGHT_1, TALK_TYPE.NIGHT_2],
        SERIF_TIME_ZONE.LATE_NIGHT => [TALK_TYPE.LATE_NIGHT_1, TALK_TYPE.LATE_NIGHT_2],
        _ => [],
    };

    /// <summary>The further the character has come in its challenges, the more it says.</summary>
    static IEnumerable<TALK_TYPE> ChallengesOf(uint charaId)
    {
        // A character that isn't found counts as group 0. With the default thresholds 2, 3 and 4,
        // group 3 yields CHALLENGE_1 to CHALLENGE_3.
        var (sheet, group) = (CharaSerifUIDataSheet.Instance, MngCharaData.FindAtCharaId(charaId)?.ChallegeGroupId ?? 0);
        yield return TALK_TYPE.CHALLENGE_1;
        if (group >= sheet.ChallegeGroupId1) yield return TALK_TYPE.CHALLENGE_2;
        if (group >= sheet.ChallegeGroupId2) yield return TALK_TYPE.CHALLENGE_3;
        if (group >= sheet.ChallegeGroupId3) yield return TALK_TYPE.CHALLENGE_4;
    }

    /// <summary>
    /// Builds a row outside the table, or gives null when the character, its card data or the
    /// card's text is missing.
    /// </summary>
    static CharacterTalksMst? FindCardLine(uint charaId) =>
        MngCharaData.FindAtCharaId(charaId)?.ToCardData() is { Serif.Length: > 0 } card
            ? new CharacterTalksMst(charaId, TALK_TYPE.CARD, card.GetSerifToChara(charaId), card.GetVoiceToChara(charaId), "")
            : null;
}
