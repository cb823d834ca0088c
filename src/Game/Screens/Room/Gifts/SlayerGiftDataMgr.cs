using static Velda.SlayerRoomUI;

namespace Velda;

/// <summary>The gifts that one slayer can be given, by their kind, in the order that the player has chosen.</summary>
public sealed class SlayerGiftDataMgr
{
    List<GiftDataWithMst> m_gifts = [];

    /// <summary>The first kind of which there is any.</summary>
    public GIFT_TYPE ExistGiftType => m_gifts.Count == 0 ? GIFT_TYPE.GOODS : m_gifts.Min(static gift => gift.GiftType);

    /// <summary>Reads the inventory anew. What was listed before keeps its place among its equals.</summary>
    public void SetupItemData(uint charaId)
    {
        var before = m_gifts;
        m_gifts = [.. MngInventoryData.GiftDataList
            .Where(gift => gift.Amount > 0 && (gift.CharaId is [] || gift.CharaId.Contains(charaId)))
            .OrderBy(gift => before.FindIndex(known => known.ItemId == gift.ItemId))];
    }

    /// <summary>Sorts both kinds. Gifts that are equal by the rule keep the order that they had.</summary>
    public List<GiftDataWithMst> ItemList(GIFT_TYPE type, SortRule rule)
    {
        var direction = rule.SortOrder == SORT_ORDER.Descending ? -1 : 1;
        m_gifts = [.. m_gifts.OrderBy(gift => direction * KeyOf(gift, rule.SortType))];
        return m_gifts.FindAll(gift => gift.GiftType == type);
    }

    static long KeyOf(GiftDataWithMst gift, SORT_TYPE type) => type switch
    {
        SORT_TYPE.Get => gift.Data.updated,
        SORT_TYPE.Rarity => (long)gift.Rarity,
        SORT_TYPE.Possessions => gift.Amount,
        SORT_TYPE.Balance => gift.MindScaleType switch
        {
            MIND_SCALE_TYPE.LIGHT => gift.ItemEffectNum,
            MIND_SCALE_TYPE.SHADOW => -gift.ItemEffectNum,
            _ => 0,
        },
        _ => gift.SortId,
    };
}
