namespace Velda;

/// <summary>What the support deck lends to every character. The screens foretell it, and the server sends runners with it.</summary>
public static class SupportDeckRules
{
    /// <summary>The weight of each place in the deck.</summary>
    static readonly float[] s_places =
    [
        CCharaParameter.SUPPORT_FIRST_PARAMETER / 100f, CCharaParameter.SUPPORT_SECOND_PARAMETER / 100f,
        CCharaParameter.SUPPORT_THIRD_PARAMETER / 100f,
        .. Enumerable.Repeat(CCharaParameter.SUPPORT_OTHER_PARAMETER / 100f, CMaxValue.SUPPORT_CARD_MAX - 3),
    ];

    /// <summary>The share that a character gets, by the number of cards with its kind of weapon.</summary>
    static readonly float[] s_shares = Array.ConvertAll(
    [
        CCharaParameter.SUPPORT_WEAPON_TYPE_0, CCharaParameter.SUPPORT_WEAPON_TYPE_1, CCharaParameter.SUPPORT_WEAPON_TYPE_2,
        CCharaParameter.SUPPORT_WEAPON_TYPE_3, CCharaParameter.SUPPORT_WEAPON_TYPE_4, CCharaParameter.SUPPORT_WEAPON_TYPE_5,
        CCharaParameter.SUPPORT_WEAPON_TYPE_6, CCharaParameter.SUPPORT_WEAPON_TYPE_7, CCharaParameter.SUPPORT_WEAPON_TYPE_8,
        CCharaParameter.SUPPORT_WEAPON_TYPE_9, CCharaParameter.SUPPORT_WEAPON_TYPE_10,
    ], static percent => percent / 100f);

    /// <param name="values">One value of the card of each place, 0 where there is none.</param>
    public static uint Total(IEnumerable<uint> values) => (uint)values.Zip(s_places).Sum(static card => (uint)(card.First * card.Second));

    public static float ShareOf(int cardsWithItsWeapon) => s_shares[cardsWithItsWeapon];

    /// <param name="total">Of all places.</param>
    public static uint Lend(float share, uint total) => (uint)(share * total);
}
