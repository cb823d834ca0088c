namespace Common;

/// <summary>A gacha that the player can draw from.</summary>
public sealed class GachaDataWithMst(GachaData data)
{
    public GachaData Data => data;
    public GachaMst Mst { get; } = GachaMstTable.Require(data.gacha_id);

    public uint GachaId => Mst.GachaId;
    public uint GachaGroupId => Mst.GachaGroupId;
    public string GachaName => Mst.GachaName;
    public string GachaDetail => Mst.GachaDetail;
    public GACHA_TYPE GachaType => Mst.GachaType;
    public uint Cost => Mst.Cost;
    public CONSUMPTION_TYPE ConsumptionType => Mst.ConsumptionType;
    public uint SortId => Mst.SortId;

    /// <summary>How much one run gives. The first number of the design row counts the special ones.</summary>
    public uint DropCount => DropCountBase + DropCountSpecial;
    public uint DropCountBase => (uint)Mst.DropNum.Skip(1).Sum(static count => count);
    public uint DropCountSpecial => Mst.DropNum.FirstOrDefault();

    public uint LimitCount => data.gacha_limit_f;
    public uint RemainCount => data.gacha_limit;
    public bool IsLimited => LimitCount != 0;
    public bool HasStartDate => data.start_date != 0;
    public bool HasEndDate => data.end_date != 0;

    /// <summary>After so many runs comes one with better chances; 0 for never.</summary>
    public uint ChanceCount => Mst.ChanceCount;
    public uint RanCount => data.count;
    public bool HasChance => ChanceCount != 0;
    public bool IsChance => HasChance && RanCount >= ChanceCount;
    public RARITY SpecialDropMinRarity => IsChance ? Mst.ChanceMinRarity : Mst.MinRarity;
}
