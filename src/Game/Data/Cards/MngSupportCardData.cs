namespace Common;

/// <summary>The support deck: up to ten cards that lend every character a share of their strength.</summary>
public static class MngSupportCardData
{
    static readonly List<SupportCardDeckData> mList = [];

    public static IReadOnlyList<SupportCardDeckData> List => mList;
    public static int Count => mList.Count;

    public static void Init() => mList.Clear();

    public static void RegisterNotify() => Protocol.ClientProtocol.Recv_support_card_deck_notify_completed(static notify =>
    {
        mList.Clear();
        mList.AddRange(notify.support_card_deck_data.OrderBy(static slot => slot.position_id).Take(CMaxValue.SUPPORT_CARD_MAX));
    });

    public static void Send(SupportCardDeckData[] deck, Action<RESULT_CODE> onCompleted) => Protocol.ClientProtocol
        .Recv_update_support_card_r_completed_once(answer => onCompleted(answer.ResultCode))
        .send_update_support_card(deck);

    /// <summary>One for each place, null where it is empty.</summary>
    public static IEnumerable<CardDataWithMst?> GetCardDatas() =>
        mList.Select(static slot => MngCardData.FindAtCardUniqueId(slot.card_uniqid));

    public static bool IsExist(ulong cardUniqueId)
    {
        for (var i = 0; i < mList.Count; i++)
            if (mList[i].card_uniqid == cardUniqueId) return true;
        return false;
    }

    public static bool IsExist(CardDataWithMst card) => IsExist(card.CardUniqueId);

    public static uint GetTotalAttack() => GetTotal(GetCardDatas(), static card => card.Attack);

    public static uint GetTotalDefense() => GetTotal(GetCardDatas(), static card => card.Defense);

    public static void GetTotalAttack_Defense(out uint totalAttack, out uint totalDefense) =>
        (totalAttack, totalDefense) = (GetTotalAttack(), GetTotalDefense());

    /// <summary>What a deck makes of one value of its cards, each by the weight of its place.</summary>
    public static uint GetTotal(IEnumerable<CardDataWithMst?> deck, Func<CardDataWithMst, uint> status) =>
        SupportDeckRules.Total(deck.Select(card => card == null ? 0 : status(card)));

    /// <summary>What the deck adds to a character with this kind of weapon.</summary>
    public static void GetWeaponUpStatus(WEAPON_TYPE weaponType, out uint correctedAttack, out uint correctedDefense)
    {
        var share = GetWeaponCorrect(weaponType);
        (correctedAttack, correctedDefense) =
            (SupportDeckRules.Lend(share, GetTotalAttack()), SupportDeckRules.Lend(share, GetTotalDefense()));
    }

    public static float GetWeaponCorrect(WEAPON_TYPE weaponType) =>
        mList.Exists(static slot => slot.card_uniqid != 0)
            ? SupportDeckRules.ShareOf(GetCardDatas().Count(card => card?.ToWeaponType() == weaponType))
            : 0f;
}
