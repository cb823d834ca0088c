namespace Velda.Race;

/// <summary>One runner's part in the damage done to a boss.</summary>
public sealed class ContributionData
{
    public int Damage { get; set; }
    public int Percent { get; set; }

    /// <summary>The runner has reached the boss.</summary>
    public bool IsCount { get; set; }

    /// <summary>The rank.</summary>
    public int Num { get; set; }
}

/// <summary>Ranks the runners by the damage that they do to a boss. Of two equal ones the player's team comes first.</summary>
public sealed class Contributions
{
    readonly OrderedDictionary<int, ContributionData> mRivals = [];
    long mTotalDamage;

    public ContributionData Player { get; } = new();
    public int PlayerRank => 1 + CountRivalsAbove(Player.Percent, before: 0);

    /// <summary>The unique id of the rival with the largest share; 0 when there is none.</summary>
    public int BestRivalId => mRivals.Count == 0 ? 0 : mRivals.MaxBy(static rival => rival.Value.Percent).Key;

    public ContributionData? FindRival(int uniqueId) => mRivals.GetValueOrDefault(uniqueId);

    public void Start(int uniqueId, CHARACTER_TYPE type)
    {
        if (type == CHARACTER_TYPE.PLAYER) Player.IsCount = true;
        else mRivals.TryAdd(uniqueId, new ContributionData { IsCount = true });
    }

    /// <summary>False when the fighter's damage does not count.</summary>
    public bool Add(int uniqueId, int damage, CHARACTER_TYPE type)
    {
        var data = type switch { CHARACTER_TYPE.PLAYER => Player, CHARACTER_TYPE.NPC => FindRival(uniqueId), _ => null };
        if (data is not { IsCount: true }) return false;
        data.Damage += damage;
        mTotalDamage += damage;
        Share();
        Rank();
        return true;
    }

    void Share()
    {
        Player.Percent = PercentOf(Player);
        var left = 100 - Player.Percent;
        foreach (var rival in mRivals.Values)
        {
            rival.Percent = PercentOf(rival);
            left -= rival.Percent;
        }
        // What rounding has left over is the player's.
        if (Player.Damage > 0) Player.Percent += left;
    }

    void Rank()
    {
        Player.Num = PlayerRank;
        for (var i = 0; i < mRivals.Count; i++)
        {
            var rival = mRivals.GetAt(i).Value;
            rival.Num = 1 + CountRivalsAbove(rival.Percent, before: i) + (Player.Percent >= rival.Percent ? 1 : 0);
        }
    }

    int PercentOf(ContributionData data) => mTotalDamage <= 0 ? 0 : (int)(data.Damage * 100L / mTotalDamage);

    /// <param name="before">Rivals before this place count as above when they are equal.</param>
    int CountRivalsAbove(int percent, int before)
    {
        var count = 0;
        for (var i = 0; i < mRivals.Count; i++)
            if (mRivals.GetAt(i).Value.Percent + (i < before ? 1 : 0) > percent) count++;
        return count;
    }
}
