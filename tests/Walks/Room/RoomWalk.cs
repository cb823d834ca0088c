/*
 * Holds the steps that walks through the slayer room share: entering a room, offering gifts and
 * touching the slayer. Steps that change the panel end in UntilFree or UntilMenu, so the caller
 * can tap at once. Touches rest on PlacesOn, which asks the game's own hit check where a part can
 * be reached; PlaceOn picks one such place, Pat and Stroke act on it, and Please alternates the
 * two until its condition holds.
 */
using System.Numerics;

namespace Velda.Walks;

/// <summary>The ways of the slayer room.</summary>
abstract class RoomWalk : StoryWalk
{
    protected const uint Corvin = 10000001, Isaura = 10000002;

    protected CharaData StoredSlayer(uint id) => Stored.Characters.First(slayer => slayer.chara_id == id);

    /// <summary>The gifts of the open tab, from left to right.</summary>
    protected IEnumerable<uint> Listed => Find("Tray").GetComponentsInChildren<SlayerGiftItem>()
        .Where(cell => cell.Alpha > 0f).OrderBy(cell => cell.Index).Select(cell => cell.Gift.ItemId);

    protected void OpenGifts()
    {
        Tap("Menu/Present/Button");
        UntilFree("Tray/Sort");
    }

    protected void OpenSelection()
    {
        Tap("Footer/Slayer");
        UntilScreen(SceneName.SlayerRoom);
        UntilFree("SlayerSelect/Foot/Decide");
    }

    protected SceneNode IconOf(uint slayer) =>
        Find("SlayerSelect").GetComponentsInChildren<SlayerSelectCharaIcon>().First(icon => icon.CharaId == slayer).Node;

    protected void EnterRoom(uint slayer)
    {
        Tap(IconOf(slayer));
        Wait(0.5f);
        Tap("SlayerSelect/Foot/Decide");
        UntilMenu();
    }

    protected void UntilMenu() => UntilFree("Menu/Touch/Button");

    protected void UntilFree(string path) => Until(() => CanTap(path) && IsSettled, 30, null, $"\"{path}\" to answer");

    protected void BackToMenu()
    {
        Tap("BackButton");
        UntilMenu();
    }

    /// <summary>Drags a gift that is in view up onto the slayer.</summary>
    protected void Offer(uint gift, Action? beforeRelease = null)
    {
        UntilFree("Tray/List/View");
        // Cells with an alpha of 0 are passed over, as in Listed. Nothing scrolls the tray here,
        // so First throws if the gift isn't in view.
        var cell = Find("Tray").GetComponentsInChildren<SlayerGiftItem>().First(cell => cell.Alpha > 0f && cell.Gift.ItemId == gift);
        Drag(PlaceOf(cell.Node), new Vector2(0f, -40f), 0.4f, beforeRelease);
    }

    /// <summary>A place on one of the slayer's parts where no other part lies over it.</summary>
    protected Vector2 PlaceOn(string part)
    {
        var places = PlacesOn(part);
        Assert.True(places.Count > 0, $"{part} is out of reach");
        // The places run column by column, so the middle one tends to lie away from the left and
        // right edges: of 9 places it is index 4.
        return places[places.Count / 2];
    }

    protected List<Vector2> PlacesOn(string part)
    {
        var (camera, input) = (Camera.ThatShows(5)!, Find<Puppet2DInputManager>());
        // Probes a grid with steps of 20: x runs from -280 to 280 and y from -400 to 380. Only the
        // first hit counts, so a place where another part lies on top is left out.
        return [.. from x in Enumerable.Range(-14, 29)
                   from y in Enumerable.Range(-20, 40)
                   let place = new Vector2(x, y) * 20f
                   where input.HitCheck(new(camera.WorldToScreen(new(place / 512f, 0f)), 0f)) is [var first, ..] && first.AreaName == part
                   select place];
    }

    protected void Pat(string part)
    {
        var place = PlaceOn(part);
        TapAt(place.X, place.Y);
    }

    protected void Stroke(string part) => Drag(PlaceOn(part), PlaceOn(part) + new Vector2(60f, 0f), 0.7f);

    /// <summary>Strokes and pats in turn, with time for the hearts, until something shows.</summary>
    protected void Please(string part, Func<bool> isEnough)
    {
        // Even touches pat and odd ones stroke. Each is followed by at most 12 waits of 0.2, which
        // end early when the goal is reached; after 60 touches without success the walk fails.
        for (var touches = 0; !isEnough(); touches++)
        {
            Assert.True(touches < 60, "the gauge doesn't fill");
            if (touches % 2 == 0) Pat(part);
            else Stroke(part);
            for (var waited = 0; waited < 12 && !isEnough(); waited++) Wait(0.2f);
        }
    }
}
