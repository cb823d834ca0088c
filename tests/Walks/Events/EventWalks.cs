/*
 * Holds what event walks share, and the walks for the festival, the ranking, the tower, the banner
 * at home and the lists. A walk mostly sets the stored state, enters with EnterEvent, waits with
 * UntilTop and then taps and looks. For races there are two ways: RaceAndReturn is told the place
 * to finish in and comes back to the top, while RunRace plays a real race from the team's step and
 * stops at the result. KnowOpening has to come before EnterEvent to have an effect on it. Expected
 * values are often read from the store, so that screen and store are checked against each other.
 */
using System.Numerics;

namespace Velda.Walks;

/// <summary>What the walks through events share.</summary>
abstract class EventWalk : ResultWalk
{
    protected override Who Player => Who.Veteran;

    /// <summary>
    /// Gives room for rewards and stamina for several races, and makes the event courses unplayed.
    /// A walk that overrides this has to call it, or it starts with whatever event courses the
    /// player had.
    /// </summary>
    protected override void Prepare(Player player, Holdings holdings)
    {
        player.Capacities[INVENTORY_TYPE.CARD] = player.Capacities[INVENTORY_TYPE.EQUIP] = 999;
        player.Profile.stamina = 200;
        // ToArray collects the ids first, so the loop doesn't walk through the keys while it
        // removes from them.
        foreach (var course in player.Courses.Keys.Where(id => CourseMap.WorldOf(id) == CourseMap.EventWorld).ToArray())
            player.Courses.Remove(course);
    }

    /// <summary>As a banner at home does.</summary>
    protected void EnterEvent(uint eventId)
    {
        // The target is set first and the scene loaded by the callback, so the stage selection
        // opens on the event and not on its usual first step.
        Selection.SetJumpsToEventTop(MngEventData.GetEventData(eventId), static () => SceneLoader.LoadScene(SceneName.StageSelect));
        ReadOpening();
    }

    /// <summary>
    /// Waits in two stages, for the scene and then for its screen without the guard that blocks
    /// taps. A story may play during either, so both read on while they wait.
    /// </summary>
    protected void ReadOpening()
    {
        UntilScreen(SceneName.StageSelect, 120, ReadAnyStory);
        Until(() => Shows("StageSelect/Screen") && !Shows("StageSelect/Screen/Guard"), 120, ReadAnyStory);
    }

    protected void UntilTop() => UntilStep(StageSelectProc.EventContentName);

    /// <summary>Runs a course, and comes back from its result to the event's top.</summary>
    protected void RaceAndReturn(uint course, byte place = 1)
    {
        // Going home first gives each race the same starting point, wherever the walk stands.
        SceneLoader.LoadScene(SceneName.Home);
        UntilScreen(SceneName.Home);
        Race(course, place);
        HurryOut();
        // A course picked from a list leads back to that list, one step below the top; a tower
        // floor has no such list.
        if (Find<StageSelectScene>().TopProc!.Name == StageSelectProc.CourseName) Back();
        UntilTop();
    }

    /// <summary>From the team's step through a race that plays itself, to its result.</summary>
    protected void RunRace(Action? meanwhile = null)
    {
        // Set in the saved options before the start, so that the race needs no hand. Nothing here
        // sets it back, so later races of the walk run by themselves too.
        SaveDataManager.Instance.OptionSaveData.m_RaceAutoFlg = true;
        UntilStep(StageSelectProc.TeamName);
        Tap("TeamMenu/Start");
        // A talk may come before the race and waits for a tap, so the loop taps whenever its area
        // is there. Without that the race would not settle within the 60 seconds.
        Until(() => IsAt(SceneName.Race) && IsSettled, 60, () =>
        {
            if (CanTap("Talk/TapArea")) TapAt(0, 0);
            Wait(0.3f);
        });
        // Called once, when the race is under way and before the wait for its result. Time that
        // passes in here therefore passes during the race.
        meanwhile?.Invoke();
        Until(() => IsAt(SceneName.QuestResult), 400, () =>
        {
            // A rush may follow the race, and ends with a dialog.
            if (CanTap("Window/Ok")) Tap("Window/Ok");
            else TapAt(0, 0);
            Wait(0.3f);
        });
    }

    /// <summary>Skips the story that opens an event.</summary>
    protected void KnowOpening(uint episodeId)
    {
        // This changes only the store. The forced synchronization brings it to the game's own
        // episode list, which would otherwise still count the story as unread.
        ChangeStored((player, _) => player.Episodes[episodeId] = true);
        MngEpisodeData.SynchronizeEpisodeList(forcesSync: true, null);
    }

    /// <summary>
    /// Waits until the page is gone, so that the next tap can't land on a page that is still
    /// closing.
    /// </summary>
    protected void Leave(string page)
    {
        Tap($"{page}/BackButton");
        Until(() => !Shows(page));
    }
}

/// <summary>A team is joined, gifts are collected and rewarded, and the festival ends under the player's eyes.</summary>
sealed class EventGift : EventWalk
{
    const uint Festival = 100000;

    protected override void Play()
    {
        EnterEvent(Festival);
        UntilTop();
        Look("before joining");
        Assert.Equal("---", Text("Own/First/Team"));
        // Without a team there is neither a start nor a way to the rewards; both depend on the
        // joining that follows.
        Assert.False(Shows("Own/Start") || CanTap("Own/Rewards"));
        Tap("Invitation/Join");
        UntilSays("ひなげし組");
        Look("teams");
        TapText("白百合組");
        Look("confirmation");
        Tap("Confirm/Yes");
        Tap("Own/Start");
        UntilStep(StageSelectProc.CourseName);
        RaceAndReturn(100500301);
        Look("after a race");
        // The race was settled in the store, so the label is compared with the stored sum and not
        // with a fixed number.
        Assert.Equal($"{Stored.EventRuns[Festival].Points}pt", Text("Team/OwnPoints"));
        Assert.NotEqual("0", Text("Own/First/Own"));
        RaceAndReturn(100500302);

        SeeRankings();
        Receive();
        Tap("Buttons/Stories");
        Look("stories", 1.5f);
        TapText("裏庭の一株");
        Until(() => AdvManager.IsPlaying);
        Look("a story", 4);
        UntilOver(Read);
        Look("after the story", 1);
        UntilTop();
        Leave("EventEpisodeUI");

        // The time passes while the top is open, so the start is still there to be tapped. Only
        // the dialog it brings makes the top change to its ended state.
        Pass(TimeSpan.FromDays(24));
        Tap("Own/Start");
        CloseDialog();
        Until("Own/Ended");
        Look("ended");
    }

    void SeeRankings()
    {
        Tap("Own/Team");
        UntilSays("参加中");
        Look("team ranking", 1);
        Tap("TeamRanking/Persons");
        Until("PersonRanking/Crown");
        Look("top ranks", 1);
        Tap("PersonRanking/Second/Button");
        Look("own rank", 1);
        // The second tab must show the ranks around the player, so his own name has to be among
        // them.
        Assert.Contains(FindAll("PersonRanking/Name"), name => name.GetComponent<Label>()!.Text == Stored.Profile.user_name);
        Leave("PersonRanking");
        Leave("TeamRanking");
    }

    void Receive()
    {
        Tap("Own/Rewards");
        Look("rewards", 1.5f);
        // Only the next request is refused. The first tap must end in a dialog and give nothing,
        // and the same button must still work for the second.
        RefuseNext(FUNCTIONS.UPDATE_EVENT_REWARD_RECEIPT);
        Tap("Steps/Receive");
        CloseDialog();
        Assert.False(Shows("GetDialog"));
        Tap("Steps/Receive");
        See("GetDialog", "個人報酬");
        Tap("ReceiveAll");
        See("GetDialog", "次の報酬");
        // The personal rewards are all taken, so their tab loses its notice, while the team's
        // rewards still wait behind the other. The notice on the top goes only when both are done.
        Assert.Equal((false, true), (Shows("Tabs/First/Notice"), Shows("Tabs/Second/Notice")));
        Tap("RewardMenu/Tabs/Second/Button");
        Look("team rewards");
        Tap("ReceiveAll");
        See("GetDialog", "チーム報酬");
        Assert.False(Shows("Tabs/Second/Notice"));
        Look("received");
        Leave("RewardMenu");
        Assert.False(Shows("Own/Rewards/Notice"));
    }
}

/// <summary>The festival's last steps bring steel and a card, once. The card has no room, and the player hears of it.</summary>
sealed class EventLastRewards : EventWalk
{
    const uint Festival = 100000, Opening = 10710601, Wildflower = 304001, Card = 10203011;

    protected override void Play()
    {
        ChangeStored((player, holdings) =>
        {
            player.EventTeams[Festival] = 1;
            // Room for exactly the cards already held, so that one more doesn't fit. It replaces
            // the 999 from Prepare, which ran earlier.
            player.Capacities[INVENTORY_TYPE.CARD] = (uint)player.Cards.Count;
            // Gives 400 each of three gifts with successive ids, 304001 to 304003, which is enough
            // for the last step of each.
            for (var gift = Wildflower; gift < Wildflower + 3; gift++) holdings.Give(REWARD_TYPE.GIFT, gift, 400);
        });
        KnowOpening(Opening);
        EnterEvent(Festival);
        UntilTop();
        var cards = CardsInBox();
        Tap("Own/Rewards");
        Tap("Gifts/Second/Button");
        Look("steel", 1);
        Tap("Gifts/Third/Button");
        Look("card", 1);
        Tap("ReceiveAll");
        See("GetDialog", "次の報酬");
        Look("all received", 1);
        // The card that has no room goes to the presents, so their count must grow by exactly one.
        Assert.Equal(cards + 1, CardsInBox());
        UntilSays("持ちきれなかった");
        CloseDialog();
        Assert.False(CanTap("Steps/Receive"));
    }

    int CardsInBox() => Stored.Presents.Count(present => present.detail_id == Card);
}

/// <summary>A race changes points, rank and the next reward; an event that has ended still shows its rewards and ranks.</summary>
sealed class EventRanking : EventWalk
{
    protected override void Play()
    {
        EnterEvent(108);
        UntilTop();
        Look("without points");
        Assert.Equal("300pt", Text("Next/Step/Points"));
        RaceAndReturn(100500501);
        Look("after a race");
        // Before the race the next step was 300 points. That it is now 1,000 shows that the race
        // brought at least 300 but fewer than 1,000.
        Assert.Equal("1,000pt", Text("Next/Step/Points"));
        // The exact rank isn't fixed here; the pattern only asks for a number, so an empty or
        // dashed label fails.
        Assert.Matches(@"^\d+位$", Text("Own/Rank/Value"));

        Tap("Own/Rewards");
        Until("RewardMenu/Steps");
        LookAtMotion("rewards come", 0.9f, 6);
        Look("steps", 1);
        Tap("RewardMenu/Tabs/Second/Button");
        Look("bands");
        Wheel(Vector2.Zero, -10);
        Look("last bands", 1);
        TapText("5~20位");
        Look("band");
        Tap("BandDialog/Second/Icon");
        Look("detail", 1);
        // Two dialogs lie on each other, the detail above the band, and each needs its own
        // closing.
        CloseDialog();
        CloseDialog();
        Leave("RewardMenu");
        Tap("Buttons/Detail");
        Look("page", 1.5f);
        CloseDialog();

        Tap("Top/Buttons/BackButton");
        UntilStep(StageSelectProc.EventName);
        Wheel(Vector2.Zero, -20);
        Look("list", 1);
        TapText("三夜の早駆け");
        UntilTop();
        Look("ended");
        // An event that is over can still be opened from the list, but only to look: the start is
        // missing and the ranking stays.
        Assert.False(Shows("Own/Start"));
        Tap("Own/Ranking");
        Until("PersonRanking/Crown");
        Look("final ranks", 1);
        Tap("Footer/Home");
        UntilScreen(SceneName.Home);
    }
}

/// <summary>Floors open one by one, for a run that meets all conditions, and challenges are used up and bought.</summary>
sealed class EventTower : EventWalk
{
    const uint FirstFloor = 100500401, Opening = 10710701;

    protected override void Play()
    {
        KnowOpening(Opening);
        EnterEvent(107);
        // The flag is already saved while the explanation is still on the screen, not when it is
        // closed.
        Assert.True(SaveDataManager.Instance.OptionSaveData.m_IsPlayTowerEvent);
        Look("explanation", 1.5f);
        UntilTop();
        Look("at the foot");
        TapText("3F");
        Look("too high");
        // A floor that is still closed can be chosen and viewed. Only the start refuses it, and
        // names the floor to be cleared first.
        Tap("Front/Start");
        UntilSays("先に2階");
        CloseDialog();
        Tap("FloorInfo/Detail");
        Look("course", 1);
        CloseDialog();
        MoveTower();
        Hold("Front/Up", 3.5f);
        TapText("12F");
        Look("at the top");
        Assert.False(Shows("Front/Up"));
        Wheel(new(0, 100), -20);
        Until(() => !Shows("Front/Down"));

        // Third place leaves the choice at 1F, so it doesn't clear the floor, while first place
        // opens 2F. Repeating the cleared floor then stays at 1F. The three climbs also use up all
        // three challenges, which the purchase below relies on when it expects 0/3 → 3/3.
        Climb("1F", FirstFloor, place: 3);
        Assert.Equal("1F", Text("FloorInfo/Floor"));
        Climb("1F", FirstFloor, place: 1);
        Assert.Equal("2F", Text("FloorInfo/Floor"));
        TapText("1F");
        Look("completed");
        Climb("1F", FirstFloor, place: 1);
        Assert.Equal("1F", Text("FloorInfo/Floor"));

        Tap("Front/Recover");
        Look("buying");
        Tap("OrbAndTicketUseConfirmDialog/Yes");
        UntilSays("0/3 → 3/3");
        Look("bought");
    }

    void MoveTower()
    {
        // The positions at the foot are kept as the zero point for all later measurements.
        var (view, sky) = (Find("Tower/View").Transform, Find("TowerTop/Sky").Transform);
        var (foot, skyAtFoot) = (view.LocalPosition.Y, sky.LocalPosition.Y);
        Tap("Front/Up");
        // The start is blocked while the tower moves, and its return tells that the step is over.
        // The height is measured only then: one step lowers the view by 122.
        Assert.False(CanTap("Front/Start"));
        LookAtMotion("a step up", 0.24f, 6);
        Until(() => CanTap("Front/Start"));
        Assert.Equal(foot - 122, view.LocalPosition.Y, 0.1);

        Drag(new(0, 300), new(0, 0), 0.4f, () => Wait(0.3f));
        Look("dragged");
        // The drag covers 300 units. The range allows for a little loss at its start and a little
        // drift at its end.
        Assert.InRange(foot - 122 - view.LocalPosition.Y, 270, 310);
        // The sky moves 0.35 times as far as the view and starts over every 1024 units. The
        // remainder takes out such jumps: with the view 422 below its foot, −147.7 is expected,
        // and a sky that reads 876.3 gives 876.3 − 1024 = −147.7. This holds only while the
        // expected value stays within 512 either way.
        Assert.Equal((view.LocalPosition.Y - foot) * 0.35, MathF.IEEERemainder(sky.LocalPosition.Y - skyAtFoot, 1024), 1.0);
        Assert.Equal("3F", Text("FloorInfo/Floor"));
    }

    void Climb(string floor, uint course, byte place)
    {
        Wait(0.5f);
        TapText(floor);
        Tap("Front/Start");
        Wait(0.07f);
        // Too late: the tower is on its way out.
        Back();
        UntilStep(StageSelectProc.TeamName);
        // Shows that the tapped floor was really chosen. The race below goes by the course id
        // alone and starts from home, so it would not notice a wrong floor.
        Assert.Equal(course, Selection.CourseId);
        RaceAndReturn(course, place);
    }
}

/// <summary>From a banner at home through a real race, and back to the event.</summary>
sealed class EventFromHome : EventWalk
{
    protected override void Play()
    {
        Tap(Find<HomeBanner>().Node.GetComponentInChildren<HomeBannerImage>()!);
        // The opening was not marked as known here, so its story may come up and is read.
        ReadOpening();
        UntilTop();
        Tap("Own/Start");
        UntilStep(StageSelectProc.CourseName);
        TapText("予選");
        RunRace();
        Until(() => Says("タイムボーナス"), 120, Hurry);
        Look("points", 1);
        HurryOut();
        // The race was chosen from the course list, and the result leads back there, so one step
        // back is needed without asking.
        Back();
        UntilTop();
        Assert.Equal($"{Stored.EventRuns[108].Points}pt", Text("Own/Points/Value"));
    }
}

/// <summary>The lists that stand by themselves.</summary>
sealed class EventLists : EventWalk
{
    protected override void Play()
    {
        // Has to come before the scene is loaded, so that its lists are built with these points.
        ChangeStored((player, _) => player.EventRuns[EventRules.Sprint].Points = 2000);
        SceneLoader.LoadScene("Checks/EventLists");
        UntilSays("5個");
        Look("rewards", 1);
        Tap("Lists/Batch");
        UntilSays("受け取れる報酬がありません");
        CloseDialog();
        Tap("Lists/Next");
        Tap("Lists/Tabs/Second/Button");
        Assert.Equal("25", Text("Lists/Own/Value"));
        Look("ranks", 1);

        Tap("Lists/Receive");
        // Read just before receiving, so the difference is that one reward of 5000 and nothing
        // else.
        var money = Stored.Profile.money;
        Tap("RewardUI/Point/Receive");
        UntilSays("報酬を受け取りました");
        CloseDialog();
        Look("one received");
        Assert.Equal(money + 5000, Stored.Profile.money);
        Tap("RewardUI/ReceiveAll");
        UntilSays("まとめて受け取りました");
        CloseDialog();
        Assert.False(CanTap("RewardUI/Point/Receive"));
        Tap("RewardUI/Tabs/Second/Button");
        Look("bands");
        Tap("Rank/Check");
        Look("band");
        CloseDialog();
        Leave("RewardUI");
        Tap("Lists/BackButton");
        UntilScreen(SceneName.Home);
    }
}
