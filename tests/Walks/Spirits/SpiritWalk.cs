/*
 * Gives the spirit walks their way into the menu and the means to handle its card grid. Pick is
 * the centre: it finds a card in Grid, has CellOf scroll to it, taps it and rests until the screen
 * is still. ReadUntil and SkipProduction do the waiting where a guide or an animation runs.
 */
namespace Velda.Walks;

/// <summary>What the walks through the spirit screens have in common.</summary>
abstract class SpiritWalk : DeckWalk
{
    protected const uint Common = 10101011, Rare = 10102011, Wisp = 19902011;

    /// <summary>
    /// Single throws unless exactly one grid is active, so ask for it only when a change of panels
    /// is over.
    /// </summary>
    public static CardGrid Grid => Scene.FindComponents<CardGrid>().Single(grid => grid.Node.ActiveInHierarchy);

    protected CardData StoredCard(CardDataWithMst card) => Stored.Cards.Single(stored => stored.card_uniqid == card.CardUniqueId);

    protected void EnterMenu(string? entry = null)
    {
        EnterDeck();
        Tap("Top/Spirits");
        Until(() => CanTap("ToSell") && IsSettled);
        if (entry != null) Enter(entry);
    }

    /// <summary>Taps, and waits until the next panel has come.</summary>
    protected void Enter(string path)
    {
        Tap(path);
        Rest();
    }

    protected void GoBack()
    {
        Rest();
        Back();
        Rest();
    }

    protected void Rest()
    {
        Wait(0.3f);
        Settle();
    }

    protected SpiritScrollItemUI CellOf(CardDataWithMst card)
    {
        Settle();
        var cell = Grid.ScrollTo(card)!;
        Wait(0.1f);
        return cell;
    }

    /// <summary>Taps the first card of the grid that fits.</summary>
    protected CardDataWithMst Pick(Func<CardDataWithMst, bool> fits)
    {
        // First goes by the grid's present order, and throws if no card fits.
        var card = Grid.List.First(fits);
        Tap(CellOf(card).Card);
        Rest();
        return card;
    }

    protected void ReadUntil(Func<bool> condition) => Until(condition, 90, () =>
    {
        Wait(0.4f);
        // Asked again after the pause, so that no tap is made once the goal is reached or the
        // guide has fallen silent.
        if (condition() || !NavigationUI.IsPlaying) return;
        if (CanTap("Pictures/Close")) Tap("Pictures/Close");
        else TapAt(270, 60);
    });

    /// <summary>
    /// A dialog ends the wait as well, since it may come up before the Ok button can be tapped.
    /// </summary>
    protected void SkipProduction() => Until(() => CanTap("Controls/Ok") || DialogBehaviour.ExistsActiveDialog, meanwhile: () =>
    {
        if (CanTap("Controls/Skip")) TapAt(0, 0);
    });
}
