namespace Velda;

/// <summary>Small answers about events.</summary>
public static class EventUtils
{
    public const string GiftEventUIAssetPath = "UI/Event/GiftEventTopUI.blueprint";
    public const string TowerEventUIAssetPath = "UI/Event/TowerEventTopUI.blueprint";
    public const string RankingEventUIAssetPath = "UI/Event/RankingEventTopUI.blueprint";

    public static string GetEventUIAssetPath(EVENT_TYPE eventType) => eventType switch
    {
        EVENT_TYPE.GIFT_EVENT => GiftEventUIAssetPath,
        EVENT_TYPE.TOWER_EVENT => TowerEventUIAssetPath,
        EVENT_TYPE.RANKING_EVENT => RankingEventUIAssetPath,
        _ => "",
    };

    /// <summary>Events of this kind have a screen of their own.</summary>
    public static bool ExistsTopUI(EVENT_TYPE eventType) => GetEventUIAssetPath(eventType) != "";

    /// <summary>The event that a gift belongs to; 0 for every other reward.</summary>
    public static uint GetEventId(REWARD_TYPE rewardType, uint rewardDetailid) =>
        rewardType == REWARD_TYPE.GIFT ? GiftMstTable.FindRow(rewardDetailid)?.EventId ?? 0 : 0;

    public static bool IsEventReward(REWARD_TYPE rewardType, uint rewardDetailid) => GetEventId(rewardType, rewardDetailid) != 0;

    /// <summary>What a card or a piece of equipment adds to a reward during an event.</summary>
    public static IEnumerable<EventBonusMst> GetActivatedEventBonus(
        uint eventId, EVENT_BONUS_TYPE bonusType, uint bonusTargetId, REWARD_TYPE targetType, uint targetId) =>
        EventBonusMstTable.ByEventId.All(eventId).Where(bonus => bonus.EventBonusType == bonusType && bonus.EventBonusId == bonusTargetId
            && bonus.TargetType == targetType && bonus.TargetId.Contains(targetId));

    public static bool IsActivatedEventBonus(
        uint eventId, EVENT_BONUS_TYPE bonusType, uint bonusTargetId, REWARD_TYPE rewardType, uint rewardTargetId) =>
        GetActivatedEventBonus(eventId, bonusType, bonusTargetId, rewardType, rewardTargetId).Any();

    public static string GetRankText(uint rank) => SystemTextKey.RankingRank.ToText(rank != 0 ? rank : SystemTextKey.None.ToText());

    /// <summary>The points of a team, once the player has joined one.</summary>
    public static string GetPointText(EventGiftDataWithMst eventData, GiftTeamRankingData? rankingData) =>
        SystemTextKey.RankingPoint.ToText(eventData.IsEntry ? rankingData?.sum_point ?? 0 : SystemTextKey.None.ToText());

    public static string GetPointText(EventRankingData? rankingData, PersonRankingData? personRankingData) =>
        SystemTextKey.RankingPoint.ToText(personRankingData is { rank: not 0 } ranked ? ranked.sum_point : SystemTextKey.None.ToText());
}
