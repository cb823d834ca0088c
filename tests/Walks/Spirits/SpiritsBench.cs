namespace Velda.Walks;

/// <summary>The lists of the spirit menu open and sort with a full box. A frame of these screens has 33 ms.</summary>
sealed class SpiritsBench : ScreenBench
{
    const double Budget = 33;

    protected override Who Player => Who.Veteran;

    protected override void Prepare(Player player, Holdings holdings)
    {
        player.Capacities[INVENTORY_TYPE.CARD] = CMaxValue.ADD_CARD_INVENTORY_MAX;
        foreach (var row in Tables.Cards.Take(CMaxValue.ADD_CARD_INVENTORY_MAX - player.Cards.Count)) holdings.AddCard(row.CardId);
    }

    protected override void Play()
    {
        Tap("Footer/Formation");
        Tap("Top/Spirits");
        // The first frames that a walk really draws compile shaders and upload all that has been loaded so far.
        Until(() => CanTap("ToSell"));
        Measure(10);
        foreach (var entry in (string[])["ToList", "ToEquip", "ToCombine", "ToAwake", "ToSell"])
        {
            Tap(entry);
            ReportFrame($"{entry}: worst frame of the opening", Measure(60), Budget, share: 1);
            if (entry == "ToList") Sort();
            Tap("BackButton");
        }
    }

    void Sort()
    {
        Tap("CardGrid/Sort");
        Tap("Buttons/Attack");
        TapText("決定");
        ReportFrame("sorting: worst frame", Measure(60), Budget, share: 1);
    }
}
