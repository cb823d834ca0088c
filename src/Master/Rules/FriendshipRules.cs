namespace Velda;

/// <summary>Which friendship skills a team has.</summary>
public static class FriendshipRules
{
    /// <summary>The skills that the leader's friendships with these characters bring: of each group the one that asks for most.</summary>
    /// <param name="rankWith">The leader's rank of friendship with a character.</param>
    public static IEnumerable<FriendshipAutoSkillMst> ActiveSkills(
        IEnumerable<FriendshipAutoSkillMst> skills, uint leaderId, uint[] subCharaIds, Func<uint, uint> rankWith)
    {
        return skills.Where(IsActive).OrderByDescending(static skill => skill.AverageFriendshipRank)
            .DistinctBy(static skill => skill.GroupId);

        bool IsActive(FriendshipAutoSkillMst skill)
        {
            var friends = Array.FindAll(skill.CharaIdList, subCharaIds.Contains);
            return skill.CharaIdList.Contains(leaderId) && friends.Length > 0 && friends.Length + 1 >= skill.MustCharaAmount
                && friends.Average(id => (double)rankWith(id)) >= skill.AverageFriendshipRank;
        }
    }
}
