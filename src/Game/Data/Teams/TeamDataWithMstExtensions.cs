namespace Common;

/// <summary>A team's members, and what they bring together.</summary>
public static class TeamDataWithMstExtensions
{
    public static CharaDataWithMst? ToLeaderCharaData(this TeamDataWithMst team) => MngCharaData.FindAtCharaId(team.LeaderCharaId);

    /// <summary>In the order of the player's characters.</summary>
    public static CharaDataWithMst[] ToCharaDatas(this TeamDataWithMst team) =>
        [.. MngCharaData.List.Where(chara => Array.Exists(team.CharaPostionDatas, position => position.chara_id == chara.CharaId))];

    /// <summary>One for each position, in their order; null where the player doesn't have the character.</summary>
    public static CharaDataWithMst?[] ToSortCharaDatas(this TeamDataWithMst team) =>
        [.. team.CharaPostionDatas.OrderBy(static position => position.position_id)
            .Select(static position => MngCharaData.FindAtCharaId(position.chara_id))];

    public static IEnumerable<FriendshipAutoSkillMst> ToFriendshipSkillMsts(this TeamDataWithMst team) =>
        team.ToLeaderCharaData()?.ToFriendshipSkillMsts(team.SubCharaIds) ?? [];

    /// <summary>The passive skills behind <see cref="ToFriendshipSkillMsts"/>, in the order of their table.</summary>
    public static List<AutoSkillMst> ToFriendshipAutoSkillMsts(this TeamDataWithMst team)
    {
        var ids = team.ToFriendshipSkillMsts().Select(static skill => skill.AutoSkillId).ToHashSet();
        return AutoSkillMstTable.Instance.FindAll(skill => ids.Contains(skill.AutoSkillId));
    }

    /// <summary>The rewards that the team's cards, equipment or support cards raise in an event.</summary>
    public static IEnumerable<RewardData> CheckActivatedEventBonus(this TeamDataWithMst team, uint eventId, RewardData[]? rewards)
    {
        if (eventId == 0 || rewards is not { Length: > 0 }) yield break;
        var members = team.ToCharaDatas();
        var cards = members.Select(static chara => chara.ToCardData()).Concat(MngSupportCardData.GetCardDatas()).NotNull().ToList();
        var equips = members.SelectMany(static chara => chara.ToEquipDatas()).ToList();
        foreach (var reward in rewards)
        {
            var type = (REWARD_TYPE)reward.reward_type;
            if (cards.Exists(card => card.IsActivatedEventBonus(eventId, type, reward.detail_id))
                || equips.Exists(equip => equip.IsActivatedEventBonus(eventId, type, reward.detail_id)))
                yield return reward;
        }
    }
}
