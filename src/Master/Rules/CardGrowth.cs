namespace Velda;

/// <summary>What a material brings to the card that takes it in.</summary>
/// <param name="IsSameKind">It breaks the limit once, and brings its luck.</param>
public readonly record struct CardMaterial(uint Experience, bool IsSameKind, uint Luck);

/// <summary>What a card has gained.</summary>
public readonly record struct CardProgress(uint Level, uint Exp, uint LimitBreaks, uint Luck);

/// <summary>How a kind of spirit card grows, in whole numbers. The server applies it, and the screens foretell by it.</summary>
public readonly record struct CardGrowth(CardMst Row, CardMaxStatusMst Status, CardLimitBreakMst Limits)
{
    const uint Whole = 100;

    /// <summary>The card that the lessons in combining and awakening point at.</summary>
    public const uint LessonCardId = 10201011;

    /// <summary>The materials that the lesson in combining lends.</summary>
    public static IReadOnlyList<uint> LentCardIds { get; } = [10101011, LessonCardId, 12401011];

    /// <summary>Found after the first race: half of the players get the one card, half the other.</summary>
    public static uint TutorialCardOf(ulong userId) => userId % 2 == 1 ? 10102011u : 10102021u;

    /// <summary>With all limit breaks.</summary>
    public uint HighestLevel => MaxLevel(Limits.MaxLimitBreak);

    public static uint CombinePrice(uint level, int materials) =>
        (uint)materials * (level * CCombineCardCostCorrection.NORMAL + CCombineCardCost.NORMAL);

    public uint MaxLevel(uint limitBreaks) => Row.CombineMaterialFlag != 0 ? 1 : Status.MaxLevel + limitBreaks * Limits.UpLevel;

    public (uint Attack, uint Defense) ValuesAt(uint level) =>
        (At(level, Row.Attack, Row.AttackMax), At(level, Row.Defense, Row.DefenseMax));

    /// <summary>The experience that a card of this kind gives as a material.</summary>
    public uint ExperienceAt(uint level, bool isSameWeapon) => (uint)(
        ((ulong)Row.CombineExp * Whole + level * Status.ExpCorrectionValue)
            * (isSameWeapon ? CEquipTypeCombineValue.NORMAL : Whole) / (Whole * Whole));

    /// <param name="percent">Of the materials' experience; a great success brings more.</param>
    public CardProgress Combine(
        CardProgress card, IReadOnlyList<CardMaterial> materials, LevelupCardMstTable levels, uint percent = CCombineCardSuccess.NORMAL)
    {
        var same = materials.Where(static material => material.IsSameKind).ToList();
        var limitBreaks = Math.Min(card.LimitBreaks + (uint)same.Count, Limits.MaxLimitBreak);
        var luck = Math.Min(card.Luck + (uint)same.Sum(static material => material.Luck), Status.MaxLuck);
        var gained = (uint)(materials.Sum(static material => material.Experience) * percent / Whole);

        var (rarity, limit) = (Row.Rarity, MaxLevel(limitBreaks));
        // Experience beyond the limit is lost.
        var exp = Math.Min(card.Exp + gained, levels[limit].NeedExp(rarity));
        var level = levels.Where(row => row.CardLevel <= limit && row.NeedExp(rarity) <= exp).Max(static row => row.CardLevel);
        return new(level, exp, limitBreaks, luck);
    }

    uint At(uint level, uint first, uint last) =>
        HighestLevel < 2 ? first : (uint)(first + (ulong)(level - 1) * (last - first) / (HighestLevel - 1));
}
