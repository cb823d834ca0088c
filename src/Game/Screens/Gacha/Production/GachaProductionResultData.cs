namespace Gacha;

/// <summary>A result of a draw as the reveal presents it.</summary>
/// <param name="FakeRarity">What its soul shows; never more than the real one, on which the flip ends.</param>
/// <param name="IsNew">The player never had it before.</param>
public sealed record GachaProductionResultData(GachaResultDataWithMst Data, RARITY RealRarity, RARITY FakeRarity, bool IsNew)
{
    public bool IsCard => Data.IsCard;
    public bool IsEquip => Data.IsEquip;

    /// <summary>It has an entrance of its own, and is shown even to a player who skips.</summary>
    public bool IsRareCard => IsCard && RealRarity >= RARITY.RARE4;
}
