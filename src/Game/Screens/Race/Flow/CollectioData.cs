namespace Velda.Race;

/// <summary>What a race has brought so far.</summary>
public sealed class CollectioData
{
    public int KillCount { get; set => field = Math.Clamp(value, 0, 99); }
    public int RankNum { get; set => field = Math.Clamp(value, 1, RaceConfigDataManager.LaneCount); } = 1;
    public int TreasureBox { get; set => field = Math.Clamp(value, 0, 99); }
    public int CoinNum { get; set => field = Math.Clamp(value, 0, 999_999); }

    /// <summary>Milliseconds, in steps of 10.</summary>
    public uint RaceTime { get; set => field = value - value % 10; }
    public bool IsCrimson { get; set; }
    public int CrimsonPoint { get; set => field = Math.Clamp(value, 0, 99_999_999); }
    public byte EscapeBornus { get; set; }

    public List<ItemData> UseItemList { get; } = [];
    public List<CutinData> CutinDataList { get; } = [];

    /// <summary>The ailments that each fighter of the team has, in the order in which they came, by its unique id.</summary>
    public Dictionary<int, List<uint>> AbormalTable { get; } = [];
    public Contributions Contributions { get; } = new();
}
