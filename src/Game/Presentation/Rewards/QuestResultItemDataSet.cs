namespace Velda;

/// <summary>A reward as results show it: what it is, how much, and the marks of its icon.</summary>
public sealed record QuestResultItemDataSet(REWARD_TYPE RewardType, uint DetailId, uint Amount)
{
    public QuestResultItemDataSet(RewardData reward) : this((REWARD_TYPE)reward.reward_type, reward.detail_id, reward.amount) { }

    public QuestResultItemDataSet(CourseRewardMst row) : this(row.CourseRewardType, row.CourseRewardDetailId, row.CourseRewardAmount) { }

    /// <summary>The player never had it before.</summary>
    public bool IsNew { get; init; }
    public bool IsEscapeBonus { get; init; }

    /// <summary>The rival who gave it in thanks; else 0.</summary>
    public uint CutinRivalGuardCharaId { get; init; }
    public bool IsEventItem { get; init; }

    /// <summary>How much of the amount an event's bonus has added.</summary>
    public uint EventBonusAmount { get; init; }

    public bool IsEventBonus => EventBonusAmount != 0;
    public RARITY Rarity => RewardUtils.GetRarity(new RewardData((byte)RewardType, DetailId, Amount));
}
