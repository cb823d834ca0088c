namespace Workshop;

/// <summary>What the workshop works out before the server does.</summary>
public static class Util
{
    public static uint Money => MngUserData.GetPlayerData.money;

    /// <summary>The player is asked before he loses such a piece.</summary>
    public static bool IsRare(EquipDataWithMst piece) => piece.Rarity >= RARITY.RARE3;

    /// <summary>Goes on at once unless a rare piece would be used up.</summary>
    public static void AskIfRare(IEnumerable<EquipDataWithMst> pieces, SystemTextKey title, SystemTextKey question, Action onYes)
    {
        if (pieces.Any(IsRare)) Dialog.Ask(title, question, onYes);
        else onYes();
    }

    public static ulong[] ToUniqueIds(this IEnumerable<EquipDataWithMst> pieces) => [.. pieces.Select(static piece => piece.EquipUniqueId)];

    /// <summary>The value by which pieces of a kind are compared.</summary>
    public static TARGET_STATUS_TYPE ToMainParam(this EQUIP_TYPE type) => type switch
    {
        EQUIP_TYPE.WEAPON => TARGET_STATUS_TYPE.ATTACK,
        EQUIP_TYPE.ARMOR => TARGET_STATUS_TYPE.DEFENSE,
        _ => TARGET_STATUS_TYPE.NONE,
    };

    public static void SetArrow(this SpriteWidget arrow, uint from, uint to) => arrow.SetSpriteName(
        to > from ? AtlasConst.CommonUI.icon_announce_status_arrow_up
        : to < from ? AtlasConst.CommonUI.icon_announce_status_arrow_down
        : AtlasConst.CommonUI.icon_announce_status_arrow_same);

    public static void SetPrice(this Label label, uint price, bool canPay)
    {
        label.SetText(price);
        label.Color = canPay ? VeldaColor.Yellow : VeldaColor.Red;
    }

    public static uint GetEnhanceExp(EquipDataWithMst enhanceBase, IEnumerable<EquipDataWithMst> materialEquips) => (uint)materialEquips
        .Sum(material => EquipGrowth.ExpFrom(material.Mst, material.EnhanceExpRarity, material.EnhanceExpRateRank, enhanceBase.Mst));

    /// <summary>A new record: the base stays as it is.</summary>
    public static EquipDataWithMst GetEnhanceResult(EquipDataWithMst enhanceBase, uint incomeExp)
    {
        var grown = new CharaEquipData
        {
            equip_uniqid = enhanceBase.EquipUniqueId,
            equip_id = enhanceBase.EquipId,
            chara_id = enhanceBase.CharaId,
            equip_rarity = (uint)enhanceBase.Rarity,
            equip_speed = enhanceBase.Speed,
            equip_critical = enhanceBase.Critical,
        };
        (grown.equip_exp, grown.equip_hp, grown.equip_attack, grown.equip_defense) =
            EquipGrowth.Grow(enhanceBase.Mst, enhanceBase.Exp + incomeExp, LevelupEquipMstTable.Instance);
        return new EquipDataWithMst(grown);
    }

    public static uint GetEquipParam(uint equipId, uint rank, TARGET_STATUS_TYPE targetStatusType) =>
        EquipMstTable.FindRow(equipId) is { } row ? EquipGrowth.ValueAt(row, targetStatusType, rank, LevelupEquipMstTable.Highest) : 0;

    /// <summary>The experience from a rank to the next; 0 at the highest.</summary>
    /// <param name="rank">The piece's own when not given.</param>
    public static uint GetEquipRankUpExp(EquipDataWithMst? equipData, uint? rank = null)
    {
        var from = rank ?? equipData?.Rank ?? 0;
        var (reached, next) = (equipData.GetRankExpSum(from), equipData.GetRankExpSum(from + 1));
        return next > reached ? next - reached : 0;
    }

    /// <summary>How much of the way to the next rank the piece has come; all of it at the highest.</summary>
    public static float GetRankProgress(EquipDataWithMst piece) =>
        piece.IsRankMax ? 1f : 1f - (float)piece.GetExpToNextRank() / GetEquipRankUpExp(piece);

    public static Vector3 BezierCurve(Vector3 vecFrom, Vector3 vecControl, Vector3 vecTo, float t)
    {
        t = Math.Clamp(t, 0f, 1f);
        return Vector3.Lerp(Vector3.Lerp(vecFrom, vecControl, t), Vector3.Lerp(vecControl, vecTo, t), t);
    }
}
