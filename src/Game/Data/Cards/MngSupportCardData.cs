namespace Common;

/// <summary>The support deck: up to ten cards that lend every character a share of their strength.</summary>
public static class MngSupportCardData
{
    /// <summary>The weight of each place in the deck.</summary>
    static readonly float[] RankingCorrect = [1.0f, 0.7f, 0.4f, 0.1f, 0.1f, 0.1f, 0.1f, 0.1f, 0.1f, 0.1f];

    /// <summary>The share that a character gets, by the number of cards with its kind of weapon.</summary>
    static readonly float[] WeaponCorrect = [0.03f, 0.05f, 0.07f, 0.09f, 0.10f, 0.11f, 0.12f, 0.13f, 0.14f, 0.15f, 0.16f];

    static readonly List<SupportCardDeckData> mList = [];

    public static IReadOnlyList<SupportCardDeckData> List => mList;
    public static int Count => mList.Count;

    public static void Init() => mList.Clear();

    public static void RegisterNotify() => Protocol.ClientProtocol.Recv_support_card_deck_notify_completed(static notify =>
    {
        mList.Clear();
        mList.AddRange(notify.support_card_deck_data.OrderBy(static slot => slot.position_id).Take(RankingCorrect.Length));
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
    public static uint GetTotal(IEnumerable<CardDataWithMst?> deck, Func<CardDataWithMst, uint> status)
    {
        var total = 0u;
        var place = 0;
        foreach (var card in deck)
        {
            if (card != null) total += (uint)(status(card) * RankingCorrect[place]);
            place++;
        }
        return total;
    }

    /// <summary>What the deck adds to a character with this kind of weapon.</summary>
    public static void GetWeaponUpStatus(WEAPON_TYPE weaponType, out uint correctedAttack, out uint correctedDefense)
    {
        var share = GetWeaponCorrect(weaponType);
        (correctedAttack, correctedDefense) = ((uint)(share * GetTotalAttack()), (uint)(share * GetTotalDefense()));
    }

    public static float GetWeaponCorrect(WEAPON_TYPE weaponType) =>
        mList.Exists(static slot => slot.card_uniqid != 0)
            ? WeaponCorrect[GetCardDatas().Count(card => card?.ToWeaponType() == weaponType)]
            : 0f;
}
