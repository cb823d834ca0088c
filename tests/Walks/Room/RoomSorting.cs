/*
 * Checks the sort dialog of the gift tray with four gifts whose place differs in each order. Play
 * runs once per visit: it first checks the list left by the visit before, then tries the next
 * order in both directions and restarts. Five visits are needed for four orders, as the last only
 * checks and stops.
 */
namespace Velda.Walks;

/// <summary>Each of the four orders of the gifts, in both directions. Each outlives the program.</summary>
sealed class RoomSorting : RoomWalk
{
    // In the order of their coming, with the amounts 2, 4, 1 and 3.
    const uint Rare = 301007, Epic = 301011, Plain = 301001, Fine = 301002;

    /// <summary>
    /// The index is the visit that tries the order, and the visit after it expects the same list.
    /// </summary>
    static readonly (string Button, uint[] Descending)[] s_orders =
    [
        ("Get", [Fine, Plain, Epic, Rare]),
        ("Rarity", [Epic, Rare, Fine, Plain]),
        ("Balance", [Rare, Plain, Fine, Epic]),
        ("Possessions", [Epic, Fine, Rare, Plain]),
    ];

    protected override void Prepare(Player player, Holdings holdings)
    {
        // Adds 0, 1, 2 and 3 to the times, so gifts granted in the same second still have a clear
        // order.
        foreach (var (index, (gift, amount)) in new (uint, uint)[] { (Rare, 2), (Epic, 4), (Plain, 1), (Fine, 3) }.Index())
        {
            holdings.Give(REWARD_TYPE.GIFT, gift, amount);
            player.Items[TAB_TYPE.GIFT].Find(item => item.item_id == gift)!.updated += (uint)index;
        }
    }

    protected override void Play()
    {
        OpenSelection();
        EnterRoom(Isaura);
        OpenGifts();
        // Before anything is sorted, the ids are expected to ascend.
        Assert.Equal(Visit == 0 ? [Plain, Fine, Rare, Epic] : s_orders[Visit - 1].Descending, Listed);
        if (Visit == s_orders.Length) return;

        var (button, descending) = s_orders[Visit];
        // Descending has to come last, because that is what the next visit expects to find.
        Sort(button, "Ascending");
        Assert.Equal(descending.AsEnumerable().Reverse(), Listed);
        Sort(button, "Descending");
        Assert.Equal(descending, Listed);
        Look(button);
        Restart();
    }

    void Sort(string key, string direction)
    {
        Tap("Tray/Sort");
        Tap($"SortDialog/{key}");
        Tap($"SortDialog/{direction}");
        Tap("SortDialog/Yes");
        Wait(0.5f);
    }
}
