/*
 * Wraps one drawn reward and finds its design row by kind and id. The kind decides which table
 * DetailId belongs to, so the same number can mean a card or an item.
 */
namespace Common;

/// <summary>Something that a draw has given.</summary>
public sealed class GachaResultDataWithMst(GachaResultData data)
{
    public REWARD_TYPE RewardType => (REWARD_TYPE)data.reward_type;
    public uint DetailId => data.detail_id;
    public uint Amount => data.amount;
    public ulong UniqueId => data.uniqid;

    public bool IsCard => RewardType == REWARD_TYPE.CARD;
    public bool IsEquip => RewardType == REWARD_TYPE.EQUIP;
    public bool IsMaterial => RewardType == REWARD_TYPE.MATERIAL;
    public bool IsItem => RewardType == REWARD_TYPE.ITEM;
    public bool IsGift => RewardType == REWARD_TYPE.GIFT;

    // The row of the thing: null for everything of another kind.

    public CardMst? Card => IsCard ? CardMstTable.FindRow(DetailId) : null;
    public EquipMst? Equip => IsEquip ? EquipMstTable.FindRow(DetailId) : null;
    public MaterialMst? Material => IsMaterial ? MaterialMstTable.FindRow(DetailId) : null;
    public ItemMst? Item => IsItem ? ItemMstTable.FindRow(DetailId) : null;
    public GiftMst? Gift => IsGift ? GiftMstTable.FindRow(DetailId) : null;

    /// <summary>
    /// At most one of these rows is there, since each is looked up only for its own kind. Other
    /// kinds, and ids without a row, end at NONE. The lookup is repeated at each access.
    /// </summary>
    public RARITY Rarity => Card?.Rarity ?? Equip?.Rarity ?? Material?.Rarity ?? Item?.Rarity ?? Gift?.Rarity ?? RARITY.NONE;

    public RARITY GetRarity() => Rarity;
}
