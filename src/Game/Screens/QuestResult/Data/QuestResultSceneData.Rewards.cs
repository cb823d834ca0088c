/*
 * Turns the raw rewards of a race into lines that the result screen can show as icons. RewardsOf
 * gathers one kind from the normal and the event result; the public methods convert these, join
 * several kinds and mark lines as new, as bonus or as won from a rival. Lists are built anew at
 * each call. The marks for new things and rivals come from MngQuestData as it stands at that
 * moment, so it must be filled beforehand.
 */
using static RACE_REWARD_TYPE;

namespace Velda;

// The things that were won, as lines for icons.
partial class QuestResultSceneData
{
    /// <summary>Beside these lists of an event stands another, which says how much of each amount is a bonus.</summary>
    static readonly Dictionary<RACE_REWARD_TYPE, RACE_REWARD_TYPE> s_bonuses = new()
    {
        [EVENT_ENEMY_DROP] = EVENT_ENEMY_DROP_BONUS,
        [EVENT_RACE_RESULT] = EVENT_RACE_RESULT_BONUS,
        [EVENT_FIRST_FIX] = EVENT_FIRST_FIX_BONUS,
        [EVENT_ESCAPE_BONUS] = EVENT_ESCAPE_BONUS_BONUS,
        [EVENT_CUTIN_RIVAL_GUARD] = EVENT_CUTIN_RIVAL_GUARD_BONUS,
    };

    public QuestResultItemDataSet[] GetRewardItemDataSetArray(RACE_REWARD_TYPE raceRewardType) =>
        [.. RewardsOf(raceRewardType).Select(static reward => new QuestResultItemDataSet(reward))];

    /// <summary>
    /// A kind without an entry in the bonus table gives an empty array, not lines without a bonus.
    /// </summary>
    public QuestResultItemDataSet[] GetEventRewardItemDataSetArray(RACE_REWARD_TYPE evRaceRewardType)
    {
        if (!s_bonuses.TryGetValue(evRaceRewardType, out var bonusType)) return [];
        // Matched by position, not by item: three rewards with bonus amounts 1 and 4 get 1, 4 and
        // 0. Both lists must therefore keep their order.
        var bonuses = RewardsOf(bonusType);
        return [.. GetRewardItemDataSetArray(evRaceRewardType).Select((line, i) =>
            line with { IsEventItem = true, EventBonusAmount = bonuses.ElementAtOrDefault(i)?.amount ?? 0 })];
    }

    public QuestResultItemDataSet[] GetResultItemDataSetArray() =>
        MarkNew([.. GetRewardItemDataSetArray(RACE_RESULT), .. GetEventRewardItemDataSetArray(EVENT_RACE_RESULT)]);

    /// <summary>
    /// The order here is the order of the lines. InitWithDummy takes the first one as the wished
    /// item and expects an enemy drop there.
    /// </summary>
    public QuestResultItemDataSet[] GetDropItemDataSetArray() => MarkNew(
    [
        .. GetRewardItemDataSetArray(ENEMY_DROP),
        .. GetRewardItemDataSetArray(ESCAPE_BONUS).Select(static line => line with { IsEscapeBonus = true }),
        .. GetRewardItemDataSetArray(CUTIN_RIVAL_GUARD).Select(FromRival),
        .. GetEventRewardItemDataSetArray(EVENT_ENEMY_DROP),
        .. GetEventRewardItemDataSetArray(EVENT_ESCAPE_BONUS),
        .. GetEventRewardItemDataSetArray(EVENT_CUTIN_RIVAL_GUARD).Select(FromRival),
    ]);

    /// <summary>
    /// Joins normal and event rewards as they are; nothing here is marked as new.
    /// </summary>
    public QuestResultItemDataSet[] GetFirstClearReward() =>
        [.. GetRewardItemDataSetArray(FIRST_FIX), .. GetEventRewardItemDataSetArray(EVENT_FIRST_FIX)];

    public RewardData[] GetJudgementRewardList() => RewardsOf(JUDGMENT);

    public QuestResultItemDataSet[] GetChallengeBonus() => GetRewardItemDataSetArray(CHALLENGE_BONUS);

    public QuestResultItemDataSet[] GetRecipeDataSetList() => Recipes(isEquipSet: false);

    public QuestResultItemDataSet[] GetEquipSetRecipeDataSetList() => Recipes(isEquipSet: true);

    /// <summary>What the missions bring that this race has achieved.</summary>
    public QuestResultItemDataSet[] GetMissionRewards() =>
        Lines(CourseData.MissonRewardList.Zip(GetClearMission(), static (reward, isAchieved) => isAchieved ? reward : null));

    /// <summary>What all missions of the course bring.</summary>
    public QuestResultItemDataSet[] GetClearRewards() => Lines(CourseData.MissonRewardList);

    /// <summary>
    /// Null when there is no answer from a character, so the caller can leave the gift out.
    /// </summary>
    public QuestResultItemDataSet? GetSlayerRequestReturn() =>
        CharaResponseData is { } gift ? new((REWARD_TYPE)gift.reward_type, gift.detail_id, gift.amount) : null;

    /// <summary>
    /// Entries of the same kind are strung together, the normal result before the event's; without
    /// an event result only the former counts. NONE gives nothing, even if an entry carries that
    /// number.
    /// </summary>
    RewardData[] RewardsOf(RACE_REWARD_TYPE type) =>
    [
        .. RaceResultData.race_reward_data.Concat(EventRaceResultData?.race_reward_data ?? [])
            .Where(kind => kind.race_reward_type == (int)type && type != NONE)
            .SelectMany(static kind => kind.reward_data),
    ];

    /// <summary>
    /// An id without a row in the recipe table compares as null, which equals neither true nor
    /// false, so it appears in neither list. Every recipe listed counts as new.
    /// </summary>
    QuestResultItemDataSet[] Recipes(bool isEquipSet) =>
    [
        .. from id in RaceResultData.reward_recipe_id_list
           where RecipeMstTable.FindRow(id)?.IsEquipSet == isEquipSet
           select new QuestResultItemDataSet(REWARD_TYPE.RECIPE, id, 1) { IsNew = true },
    ];

    /// <summary>Only what comes in boxes counts.</summary>
    bool IsFulfilled(CharaRequestDataWithMst wish) =>
        wish.CourseId == CourseData.CourseId && CharaUpdateDataList.Any(update => update.CharaId == wish.CharaId)
        && GetResultItemDataSetArray().Concat(GetDropItemDataSetArray())
            .Any(line => line.RewardType == wish.RewardType && line.DetailId == wish.DetailId);

    /// <summary>
    /// Drops the nulls that stand for missions not achieved: with the first and third of three
    /// achieved, two lines remain, in course order.
    /// </summary>
    static QuestResultItemDataSet[] Lines(IEnumerable<CourseRewardMst?> rows) =>
        [.. rows.NotNull().Select(static row => new QuestResultItemDataSet(row))];

    static QuestResultItemDataSet FromRival(QuestResultItemDataSet line) =>
        line with { CutinRivalGuardCharaId = MngQuestData.CutinRivalGuardCharaId };

    /// <summary>
    /// Makes copies and leaves the lines passed in unchanged. Ids are compared within the list for
    /// the line's type, as a card and an item may share a number.
    /// </summary>
    static QuestResultItemDataSet[] MarkNew(QuestResultItemDataSet[] lines) =>
        Array.ConvertAll(lines, static line => line with { IsNew = NewIdsOf(line.RewardType).Contains(line.DetailId) });

    /// <summary>
    /// Every type other than card and equipment is looked up among the items.
    /// </summary>
    static IReadOnlyList<uint> NewIdsOf(REWARD_TYPE type) => type switch
    {
        REWARD_TYPE.CARD => MngQuestData.NewCardIdList,
        REWARD_TYPE.EQUIP => MngQuestData.NewEquipIdList,
        _ => MngQuestData.NewItemIdList,
    };
}
