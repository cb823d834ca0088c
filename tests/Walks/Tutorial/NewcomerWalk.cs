/*
 * Plays for someone who plans nothing: FollowUntil repeats Follow until a condition holds, and
 * Follow looks at the screen and does one thing. The guide comes first, then an open dialog, then
 * what the scene itself asks for in Act. As each deed depends only on what is shown, the same loop
 * can start anywhere, even after a restart. Derived walks bend it through overrides such as
 * Fidget, Answer and Act, while m_seen keeps the same sight from being pictured twice.
 */
using System.Numerics;

namespace Velda.Walks;

/// <summary>A player who knows nothing: wherever he finds himself, he reads what is said and does what he is shown.</summary>
abstract class NewcomerWalk : RoomWalk
{
    const string Lift = "Lift(Clone)";

    /// <summary>What leads on from a dialog or a presentation.</summary>
    static readonly string[] s_answers =
        ["LinkAsk/No", "Window/Yes", "Ok", "Window/Center", "AcquireCardUI/Close", "AcquireRewardUI/Close", "Front/Close", "Screen/Next"];

    readonly HashSet<string> m_seen = [];
    /// <summary>
    /// The touches make patting and stroking take turns; the pictures tell one closed set of guide
    /// pictures from the next.
    /// </summary>
    int m_touches, m_pictures;

    protected override Who Player => Who.Nobody;

    protected static TUTORIAL_ID TutorialStep => MngTutorialData.TutorialId;

    /// <summary>Whether the pictures show every line of the guide.</summary>
    protected virtual bool LooksAtLines => true;

    protected virtual bool SkipsStories => false;

    /// <summary>Nobody has anything to say, and he may go where he likes.</summary>
    protected static bool IsFree => IsSettled && !NavigationUI.IsPlaying && !AdvManager.IsPlaying && !DialogBehaviour.ExistsActiveDialog
        && !IsAt(SceneName.LoginBonus) && CanTap("Footer/Home");

    protected void FollowUntil(Func<bool> isThere, string what, float seconds = 400) => Until(isThere, seconds, () =>
    {
        Follow();
        // Up to eight frames pass between two deeds, but no more once the goal is reached, so that
        // nothing is tapped beyond it.
        for (var frames = 0; frames < 8 && !isThere(); frames++) Fidget();
    }, what);

    /// <summary>Until he has been free for a while.</summary>
    protected void Rest(float seconds = 400)
    {
        var since = Clock.RealNow;
        // Each busy look moves the start to now, so only an unbroken quiet of more than 3 seconds
        // counts. Free at 10 and busy at 12, he has to stay free until after 15.
        FollowUntil(() => Clock.RealNow - (since = IsFree ? since : Clock.RealNow) > 3, "a quiet screen", seconds);
    }

    /// <summary>Does the one thing that is asked of him now.</summary>
    protected void Follow()
    {
        if (NavigationUI.IsPlaying) FollowGuide();
        else if (!Answer()) Act();
    }

    /// <summary>A frame between two deeds.</summary>
    protected virtual void Fidget() => Step();

    /// <summary>
    /// Tells whether it tapped, so that callers can try one button after another.
    /// </summary>
    protected bool TryTap(string path)
    {
        if (!CanTap(path)) return false;
        var reached = Touchable().ToList();
        var node = FindAll(path).SelectMany(node => node.GetComponentsInChildren<BoxArea>()).Select(area => area.Node);
        // Prefers a place where one of the node's areas can really be touched, as its middle may
        // be covered; if there is none, the usual place of the path is taken.
        var place = node.Join(reached, node => node, thing => thing.Node, (_, thing) => thing.Place).DefaultIfEmpty(PlaceOf(path)).First();
        TapAt(place.X, place.Y);
        return true;
    }

    void FollowGuide()
    {
        // The guide lifts the button it points to above the rest, so its path starts at the lifted
        // copy and not at the screen it came from.
        var lifted = FindAll(Lift).SelectMany(lift => lift.Transform.Children).Select(button => $"{Lift}/{button.Name}").FirstOrDefault();
        if (Scene.FindComponent<NaviTextureUI>() is { } pages && (CanTap("Dialog/Close") || CanTap("Arrows/Right")))
        {
            LookOnce($"{SceneLoader.CurrentSceneName} {pages.Node.GetComponentInChildren<PagingUI>()?.CurrentIndex} {m_pictures}",
                "picture");
            // Closes as soon as that is possible and turns the page otherwise. The count goes up
            // on closing, so that page 0 of the next set is a new sight even in the same scene.
            if (TryTap("Dialog/Close")) m_pictures++;
            else TryTap("Arrows/Right");
        }
        else if (lifted != null && CanTap(lifted))
        {
            LookOnce($"{SceneLoader.CurrentSceneName} {lifted} {Line}", "pointed");
            TapLifted(lifted);
        }
        else if (Scene.FindComponent<NaviMessageUI>() is { } message)
        {
            // Asked before the tap, which may change the message. Only a complete line is
            // pictured, but the tap follows either way.
            var isRead = message.IsComplete();
            if (isRead) LookOnce(Line, "line");
            TapAt(-270, 300);
        }
        else if (!Answer()) TapAt(-270, 300);
    }

    protected virtual void TapLifted(string button) => TryTap(button);

    /// <summary>
    /// Joins all labels of the message, and is empty when there is none.
    /// </summary>
    static string Line =>
        string.Concat(Scene.FindComponent<NaviMessageUI>()?.Node.GetComponentsInChildren<Label>().Select(label => label.Text) ?? []);

    void LookOnce(string sight, string name)
    {
        // While pictures are off, nothing is added to the seen sights, so a sight met then can
        // still be pictured once they are on.
        if (LooksAtLines && m_seen.Add(sight)) Look($"{TutorialStep} {name}", after: name == "line" ? 0f : 0.4f);
    }

    /// <summary>
    /// True means that the turn is used up, by a tap or by waiting on a dialog; only false lets Act
    /// have its go.
    /// </summary>
    protected virtual bool Answer()
    {
        if (Shows("NameDialog/Ok")) GiveNames();
        // The first answer that can be tapped wins, so the order of the list matters: the offer to
        // link is declined before any Yes is tried.
        if (Array.Find(s_answers, CanTap) is { } answer)
        {
            if (!IsAt(SceneName.QuestResult)) LookOnce(Surroundings(), "asked");
            return TryTap(answer);
        }
        if (!DialogBehaviour.ExistsActiveDialog) return false;
        // It may still be opening.
        Wait(0.6f);
        // Looked at afresh after the wait. Only a dialog that still offers no known answer is left
        // by going back, and never the one for the names.
        if (DialogBehaviour.ExistsActiveDialog && !NavigationUI.IsPlaying && !Shows("NameDialog") && !Array.Exists(s_answers, CanTap))
            Back();
        return true;
    }

    void GiveNames()
    {
        // Both names have to be filled in before Ok is tapped, and each is confirmed with Enter.
        foreach (var field in (string[])["Window/Name", "Window/NickName"])
        {
            Tap(field);
            Type(Players.Name);
            Press(Key.Enter);
        }
        Tap("NameDialog/Ok");
        Wait(1);
    }

    /// <summary>What a screen asks for while the guide is silent.</summary>
    protected virtual void Act()
    {
        // The first case that fits wins, so the special ones stand before the general. A team
        // screen with the drag hint leads to AddMember, for instance, and only without it to the
        // Decide button. The last case taps on where the footer can't be used.
        if (AdvManager.IsPlaying && SkipsStories) Back();
        else if (AdvManager.IsPlaying) TapAt(0, 100);
        else if (DataDownLoadUIRoot.IsStartBtnActive && DataDownLoadUIRoot.isActive) TapAt(0, -406);
        else if (IsAt(SceneName.SlayerIntroduction)) TryTap("SlayerSelect/Foot/Decide");
        else if (Shows("CrimsonRush/Screen/Display")) Slash();
        else if (IsAt(SceneName.JudgmentScene)) Duel();
        else if (Shows("Lights/Prompt")) Drag(Vector2.Zero, Vector2.UnitX, 3.4f);
        else if (IsAt(SceneName.QuestResult)) TapAt(0, -480);
        else if (IsAt(SceneName.TouchSkinship)) Touch();
        else if (Shows("ef_tutorial_Charadeck_00")) AddMember();
        else if (Shows("ef_tutorial_SlayerRoom_Present_00")) Give();
        else if (Shows("Materials/Decide")) ChooseMaterials();
        else if (CanTap("Controls/Skip")) TapAt(0, 0);
        else if (IsAt(SceneName.CharaDeck) && !MngTutorialData.IsEnd) TryTap("Buttons/Decide");
        else if (IsAt(SceneName.CharaDeck) && SUB_TUTORIAL_ID.EVO_CARD.IsDoing()) TryTap("Top/Spirits");
        else if (!CanTap("Footer/Home") || IsAt(SceneName.LoginBonus)) TapAt(0, -150);
    }

    void Slash()
    {
        foreach (var (from, to) in RushWalk.Strokes) Drag(from, to, 0.07f);
    }

    /// <summary>Sends the leader; after that a tap strikes, or turns a page.</summary>
    void Duel()
    {
        if (!TryTap("Select/First")) TapAt(0, 100);
    }

    void AddMember()
    {
        LookOnce("members", "drag");
        var places = Find("Deck1").GetComponent<FormationTeam>()!.TeamCharaObjects;
        var free = places.FirstOrDefault(place => place.CharaId == 0);
        // Cards already in the team are passed over, or the same member would be dragged again.
        var waiting = Scene.FindComponents<FormationShiftWaitChara>()
            .FirstOrDefault(card => card.Node.ActiveInHierarchy && places.All(place => place.CharaId != card.CharaId));
        // One member for each call. When no place is free or nobody is left waiting, the team is
        // confirmed.
        if (free != null && waiting != null) Drag(PlaceOf(waiting.Node), PlaceOf(free.Node));
        else TryTap("Buttons/Decide");
        Wait(1);
    }

    void Touch()
    {
        // One deed for each call: a tapped button ends it, and so does a screen that can't take
        // touches yet or has been cleared.
        if (TryTap("Start") || TryTap("Next") || Scene.FindComponent<Puppet2DInputManager>() == null || Shows("Clear")) return;
        // The screen is about to be left.
        if (Camera.ThatShows(EmptyScene.InterfaceLayer) == null) return;
        var part = Shows("ef_tutorial_TouchSkinship_00") ? "BODY" : Shows("Grounds/Fever") ? "FACE" : "HEAD";
        if (PlacesOn(part).Count == 0) return;
        // Even counts pat and odd ones stroke, so both kinds of touch are tried on the way.
        if (m_touches++ % 2 == 0) Pat(part);
        else Stroke(part);
        Wait(1.5f);
    }

    void Give()
    {
        // Does nothing while the room is still moving; the loop comes back here with the next
        // deed.
        if (!IsSettled || !CanTap("Tray/List/View")) return;
        LookOnce("gift", "drag");
        Offer(RoomRules.TutorialRewards[0].detail_id);
        Wait(1);
    }

    void ChooseMaterials()
    {
        if (!IsSettled) return;
        Settle();
        // The list is copied before the first tap, since tapping may change which cells can be
        // selected.
        foreach (var cell in SpiritWalk.Grid.Cells.Where(cell => cell.IsSelectable).ToList()) Tap(cell.Card);
        LookOnce("materials", "chosen");
        Tap("Materials/Decide");
        Wait(2);
    }

    /// <summary>From home, where the tutorial ends, through the lessons in combining and awakening.</summary>
    protected void FollowSpiritLessons(Func<bool> isThere)
    {
        // The tutorial may end amid dialogs and scene changes, so the footer is tapped only once
        // home has settled.
        FollowUntil(() => IsAt(SceneName.Home) && IsSettled && CanTap("Footer/Formation"), "home");
        Look("home");
        Tap("Footer/Formation");
        FollowUntil(isThere, "the spirit lessons");
    }

    /// <summary>Nothing was lost, paid twice or given twice.</summary>
    protected void CheckHoldings()
    {
        var player = Stored;
        var (card, rewards) = (CardGrowth.TutorialCardOf(player.Profile.user_id), Tables.TutorialRewards);
        Assert.Equal(4, player.Characters.Count);
        // Single fails if the card is missing or held twice, and the one that is held must be the
        // one he wears.
        Assert.Equal(player.Cards.Single(held => held.card_id == card).card_uniqid, StoredSlayer(Corvin).card_uniqid);
        Assert.Equal(3, TeamRules.MembersOf(player.Teams[0]).Length);
        Assert.Single(player.Cards, held => held.card_id == CardGrowth.LessonCardId + 1 && held.card_limit_break == 1);
        Assert.True(player.Profile.stamina >= player.Profile.stamina_max);
        Assert.Equal(0u, player.Profile.last_skinship_time);
        // With an amount of 3, holding 3 to 5 passes, while 6 would mean that the reward was given
        // twice.
        var item = rewards.Single(row => row.RewardType == REWARD_TYPE.ITEM);
        // A race may have brought one more.
        Assert.InRange(player.Items[TAB_TYPE.ITEM].Single(held => held.item_id == item.DetailId).amount, item.Amount, item.Amount * 2 - 1);
    }
}
