namespace Velda;

public sealed partial class LevelupCardMst
{
    /// <summary>The total experience at which a card of that rarity reaches this level.</summary>
    public uint NeedExp(RARITY rarity) => rarity switch
    {
        RARITY.RARE1 => CardRare1NeedExp,
        RARITY.RARE2 => CardRare2NeedExp,
        RARITY.RARE3 => CardRare3NeedExp,
        RARITY.RARE4 => CardRare4NeedExp,
        _ => 0,
    };
}

public sealed partial class LevelupCardMstTable
{
    uint? m_highest;

    public static uint Highest => Instance.m_highest ??= Instance.Max(static row => row.CardLevel);
}
