namespace Velda.Server;

/// <summary>What passive skills add to the chances and the gains of those who race together, in percent.</summary>
/// <param name="members">The leader first.</param>
sealed class TeamSkills(GameTables tables, Player player, CharaData[] members)
{
    /// <summary>For a single member its own skills count, and those that the leader's friendships bring to all.</summary>
    public uint Percent(TARGET_STATUS_TYPE type, CharaData? single = null) => (uint)(single == null ? members : [single])
        .SelectMany(member => TeamRules.WornSkillIds(tables, player, member)).Concat(TeamRules.FriendshipSkillIds(tables, members))
        .Where(tables.AutoSkills.ContainsKey).Select(id => tables.AutoSkills[id])
        .Where(skill => skill.TargetStatusType == type).Sum(static skill => skill.SkillPower);

    public uint Raise(uint gain, TARGET_STATUS_TYPE type, CharaData? single = null) => gain * (100 + Percent(type, single)) / 100;
}
