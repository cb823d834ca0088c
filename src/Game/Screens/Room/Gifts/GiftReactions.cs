namespace Velda;

/// <summary>How a slayer takes a gift.</summary>
static class GiftReactions
{
    /// <summary>The table names only what is liked or disliked.</summary>
    public static TASTE_TYPE TasteFor(uint charaId, GiftMst gift) =>
        GiftCharaTasteMstTable.FirstOrDefault(row => row.CharaId == charaId && row.ItemId == gift.ItemId)?.TasteType ?? TASTE_TYPE.USUALLY;

    /// <summary>One from the group that is made for this very gift, else from that for its kind.</summary>
    public static GiftActionMst? Choose(uint charaId, GiftMst gift, TASTE_TYPE taste)
    {
        var own = GiftActionMstTable.Instance.FindAll(row => row.CharaId == charaId);
        var fitting = own.FindAll(row => row.TasteType == taste && row.GiftType == gift.GiftType);
        var first = fitting.Find(row => row.ItemId == gift.ItemId) ?? fitting.FirstOrDefault();
        return first is null ? null : own.FindAll(row => row.GroupId == first.GroupId).ElementAtRandom();
    }
}
