using Fibra;

namespace Velda;

/// <summary>
/// What the shops sell, by line-up. Names, currencies and prices stand in the tables; the server sells by this list, and the content
/// build counts it among the places where things come from.
/// </summary>
public static class ShopOffers
{
    /// <summary>Before the line-ups, and the gifts, of the slayers' birthdays: they follow in the slayers' order.</summary>
    const uint BirthdayLineups = 2100, BirthdayGifts = 303000;

    /// <summary>As the slayers' profiles tell. A parcel is sold on that day of every month.</summary>
    static readonly int[] s_birthdays = [13, 7, 22, 1, 9, 30, 4, 16, 2, 19, 11, 6, 25, 8, 14, 1, 27, 5, 10, 15, 3, 31, 20, 12];

    public static IReadOnlyDictionary<uint, Offer> All { get; } = new Dictionary<uint, Offer>(Birthdays())
    {
        [2001] = new(Item(4201001)),
        [2004] = new(Item(4101001)),
        [2005] = new(Item(4101003)),
        [2006] = new(Item(4201002)),
        [2007] = new(Gift(302003)),
        [2008] = new(Item(4201001, 5)) { Stock = 3, Days = (8, 15) },
        [2010] = new(Gift(302009)) { Days = (1, 7) },
        [2011] = new(Gift(302010)) { Days = (16, 22) },
        [2012] = new(Item(4404001), Item(4201002), Gift(301007)) { Stock = 1 },
        [2013] = new(Item(4404007)) { Stock = 3 },
        [2021] = new(Item(4101006)),
        [2022] = new(Item(4101007)),
        [2023] = new(Item(4101004)),
        [2024] = new(Item(4101005)),
        [2031] = new(Gift(301002)),
        [2032] = new(Gift(301005)),
        [2033] = new(Gift(302005)),
        [2034] = new(Gift(302008)),
        [2036] = new(Item(4101002)) { Days = (23, 27) },
        // These two widen a box at once. The client shows nothing without goods.
        [4001] = new(Item(4201011)),
        [5001] = new(Item(4201012)),
        [6001] = new(Item(4404001)),
        [6002] = new(new ShopRewardData((byte)REWARD_TYPE.CARD, 19903011, 1)),
        [6003] = new(Material(203003)),
        [6004] = new(Item(4404001, 2)) { Days = (8, 15) },
        [6101] = new(new ShopRewardData((byte)REWARD_TYPE.CARD, 10604011, 1)) { Stock = 5 },
        [6111] = new(Material(202011)),
        [6112] = new(Material(202012)),
        [6113] = new(Material(202013)),
        [6121] = new(Material(202021)),
        [6122] = new(Material(202022)),
        [6123] = new(Material(202023)),
        [6131] = new(Material(202031)),
        [6132] = new(Material(202032)),
        [6133] = new(Material(202033)),
        [6141] = new(Material(202041)),
        [6142] = new(Material(202042)),
        [6143] = new(Material(202043)),
        [6151] = new(Material(202051)),
        [6152] = new(Material(202052)),
        [6153] = new(Material(202053)),
        [10001] = new(Item(4404004)),
        [10002] = new(Material(201004)),
        [10003] = new(Material(201007)),
        [10004] = new(Material(201008)),
        [10005] = new(Item(4404003)) { Stock = 1 },
        [10006] = new(Material(201012)),
        [11001] = new(Material(201012)),
        [11002] = new(Material(203003)),
        [11003] = new(Gift(301010)),
        [11004] = new(Gift(301011)),
        [11005] = new(Item(4201012)) { Days = (16, 22) },
        [12001] = new(Item(4405001)),
        [12002] = new(Item(4405002)),
        [12003] = new(Item(4405003)),
        [12004] = new(Item(4405004)),
    };

    static IEnumerable<KeyValuePair<uint, Offer>> Birthdays() => s_birthdays.Select(static (day, index) =>
        KeyValuePair.Create(BirthdayLineups + (uint)index + 1, new Offer(Gift(BirthdayGifts + (uint)index + 1)) { Days = (day, day) }));

    static ShopRewardData Item(uint id, uint amount = 1) => new((byte)REWARD_TYPE.ITEM, id, amount);

    static ShopRewardData Gift(uint id) => new((byte)REWARD_TYPE.GIFT, id, 1);

    static ShopRewardData Material(uint id) => new((byte)REWARD_TYPE.MATERIAL, id, 1);
}

/// <summary>What a line-up brings, and for how long it can be had.</summary>
public record Offer(params ShopRewardData[] Goods)
{
    /// <summary>How often each player may buy it; 0 for no end.</summary>
    public uint Stock { get; init; }

    /// <summary>The days of each month on which it is sold; none for always. What a short month lacks falls on its last day.</summary>
    public (int First, int Last)? Days { get; init; }

    public bool IsOpen(DateTimeOffset now) => DaysIn(now) is not var (first, last) || now.Day >= first && now.Day <= last;

    /// <summary>The last second of its present period; 0 when it has none.</summary>
    public uint EndOf(DateTimeOffset now) => DaysIn(now) is var (_, last)
        ? (uint)new DateTimeOffset(now.Year, now.Month, last, 23, 59, 59, now.Offset).ToUnixTimeSeconds()
        : 0;

    (int First, int Last)? DaysIn(DateTimeOffset month)
    {
        var length = DateTime.DaysInMonth(month.Year, month.Month);
        return Days is var (first, last) ? (Math.Min(first, length), Math.Min(last, length)) : null;
    }
}
