namespace Velda;

/// <summary>How likely an expedition succeeds: the screens hint at it, and the server draws with it.</summary>
public static class ExpeditionChance
{
    const int Half = 50;

    /// <summary>From 0 to 100; one half comes from the rank, the other from the power.</summary>
    /// <param name="rank">Of character and partner together, as is <paramref name="power"/>: attack and defense.</param>
    public static int Of(ExpeditionMst mission, uint rank, uint power, bool hasPartner)
    {
        var (needRank, needPower) = hasPartner ? (mission.NeedRankFriend, mission.NeedPowerFriend) : (mission.NeedRank, mission.NeedPower);
        var byRank = Math.Clamp((int)rank + Half - (int)needRank, 0, Half);
        if (needPower == 0) return byRank + Half;
        if (power == 0) return byRank;
        return byRank + Math.Clamp((int)(Half / ((float)needPower / power)), 0, Half);
    }
}
