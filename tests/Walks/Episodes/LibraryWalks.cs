/*
 * Walks through the story library: its panes, locked rows, rewards for reading, and the screens
 * that open from it. Each walk shapes the player in Prepare, then Play enters from the footer and
 * goes through the views, comparing texts and marks on screen and sometimes the player stored on
 * the server. LibraryWalk holds the steps for entering, choosing, going back and skipping a story.
 * The order inside a Play matters, since stories read and bookmarks spent early decide what later
 * steps must find.
 */
namespace Velda.Walks;

/// <summary>What the walks through the library share.</summary>
abstract class LibraryWalk : StoryWalk
{
    /// <summary>
    /// Item that opens locked stories; the walks give a small number so that it runs out.
    /// </summary>
    protected const uint Bookmark = 4404006;

    /// <summary>
    /// Names of the visible rows in list order. Sorting by index makes the comparison independent
    /// of the order of the nodes.
    /// </summary>
    protected static string[] Rows =>
        [.. FindAll("Rows").SelectMany(rows => rows.GetComponentsInChildren<EpisodeListItem>())
            .Where(row => row.Alpha > 0).OrderBy(row => row.Index)
            .Select(row => row.ListItemData.EpisodeName)];

    /// <summary>
    /// The screen's name alone isn't enough: the panes must also take taps before a walk goes on.
    /// </summary>
    protected void Enter()
    {
        Tap("Footer/Episode");
        UntilScreen(SceneName.Episode);
        Until(() => CanTap("Pane/Main"));
        Settle();
    }

    /// <summary>
    /// The words should be ones that only the new view shows. If the old view had them too, the
    /// wait would end before the change.
    /// </summary>
    protected void Choose(string path, string words)
    {
        Tap(path);
        UntilSays(words);
        Settle();
    }

    /// <summary>
    /// The path names something in the view that he returns to, which tells that the way back is
    /// done.
    /// </summary>
    protected void BackTo(string path)
    {
        Back();
        Until(path);
        Settle();
    }

    /// <summary>Taps a row or a button, and closes the dialog that answers.</summary>
    protected void Hear(string caption, string answer, string? picture = null)
    {
        TapText(caption);
        UntilSays(answer);
        if (picture != null) Look(picture);
        CloseDialog();
    }

    /// <summary>
    /// Waits for the story's text before going back, so that the key reaches the story and not the
    /// list. The footer must be hidden meanwhile.
    /// </summary>
    protected void SkipStory()
    {
        Until(Words, 120);
        Assert.False(Shows("Footer"));
        UntilOver(Back);
    }
}

/// <summary>A player on his way: marks, locks and the reward for reading.</summary>
sealed class LibraryFirstStories : LibraryWalk
{
    /// <summary>
    /// Gives a record to each course up to 1020103, so that some stories are open and others still
    /// locked.
    /// </summary>
    protected override void Prepare(Player player, Holdings holdings)
    {
        foreach (var course in Tables.Courses.Where(row => row.CourseId <= 1020103))
            player.Courses[course.CourseId] = new("100", 1, 60_000);
        player.Fame[1] = 120;
    }

    /// <summary>
    /// Reads one main story twice to see that the reward comes once, then visits side characters,
    /// kingdoms and an event, and leaves by the back key.
    /// </summary>
    protected override void Play()
    {
        Enter();
        Look("top");
        Assert.True(Shows("Pane/Main/New"));

        Choose("Pane/Main", "エピソード3");
        Look("main");
        Assert.Equal(["灯をともす者", "薔薇館の招待", "迷子のランタン"], Rows);
        TapText("灯をともす者");
        SkipStory();
        UntilSays("1個受け取りました");
        Look("reward");
        CloseDialog();
        // Asks the server's copy, so the reading has been saved and not just shown.
        Assert.True(Stored.Episodes[10100001]);
        // Three stories are listed and one has been read, which leaves two marks.
        Assert.Equal(2, FindAll("Rows/New").Count());
        TapText("灯をともす者");
        SkipStory();
        // Gives a second reward dialog time to appear before checking that there is none.
        Wait(1);
        Assert.False(DialogBehaviour.ExistsActiveDialog);
        BackTo("Pane/Sub");

        Choose("Pane/Sub", "リーゼル");
        Look("side characters");
        Hear("リーゼル", "物語を進めると");
        TapText("マルゴ");
        UntilSays("パンひとつの値段");
        Look("side stories");
        // Two steps back: from the stories to the choice of characters, then to the panes.
        BackTo("SubView/Picker");
        BackTo("Pane/Kingdom");

        Choose("Pane/Kingdom", "月影の古城");
        Look("kingdoms");
        // A locked kingdom hides its name in the row, but the dialog says what opens it.
        Hear("？？？", "ささやきの森", "kingdom locked");
        TapText("月影の古城");
        UntilSays("鳴らない鐘");
        Look("kingdom stories");
        TapText("門番の交代");
        SkipStory();
        UntilSays("物語のしおり");
        CloseDialog();

        Choose("Footer/Episode", "スレイヤーエピソード");
        Choose("Pane/Event", "夢のはざま");
        Tap(FindAll("EventView/Rows").Single().GetComponentsInChildren<EventSelectListItem>().Single(row => row.EventId == 107));
        UntilSays("霧のなかの塔");
        Look("tower");
        BackTo("EventView/Picker");
        BackTo("Pane/Main");
        Back();
        UntilScreen(SceneName.Home);
    }
}

/// <summary>A slayer's three tabs: routes, bookmarks, and what opens the locked rows.</summary>
sealed class LibrarySlayer : LibraryWalk
{
    /// <summary>
    /// False enters a story as not yet read; reading turns it to true. The three slayers, the gift
    /// and the card set up the different kinds of locked row, and the three bookmarks allow one
    /// unlocking but not a second of that price.
    /// </summary>
    protected override void Prepare(Player player, Holdings holdings)
    {
        foreach (var id in (uint[])[10201001, 10201002, 10201103, 10202203]) player.Episodes[id] = false;
        holdings.Give(REWARD_TYPE.CHARACTER, 10000002, 1);
        holdings.Give(REWARD_TYPE.CHARACTER, 10000005, 1);
        holdings.Give(REWARD_TYPE.ITEM, Bookmark, 3);
        holdings.Give(REWARD_TYPE.GIFT, 303001, 1);
        holdings.Give(REWARD_TYPE.CARD, 10102011, 1);
    }

    protected override void Play()
    {
        Enter();
        TapText("コルヴィン");
        UntilSays("同じ名のやつ");
        Look("light");
        Choose("Window/Mind", "灯の届かない路地");
        Look("shadow");
        Assert.Equal(["夜番の黒パン", "千と八つ目", "灯の届かない路地"], Rows);

        // The first request is refused, so nothing may be reported as opened. The same row is then
        // tried again and must open.
        RefuseNext(FUNCTIONS.UNLOCK_EPISODE);
        TapText("灯の届かない路地");
        Until(() => CanTap("Window/Yes"));
        Look("unlock");
        Tap("Window/Yes");
        Wait(1);
        Assert.False(Says("ひらきました"));
        CloseDialog();
        TapText("灯の届かない路地");
        Tap("Window/Yes");
        UntilSays("ひらきました");
        Look("unlocked");
        CloseDialog();
        // The story just opened was the last locked one on this tab.
        Assert.False(Shows("Rows/Lock"));

        Choose("Window/Profile", "雲を待つ丘");
        Look("profile");
        Hear("夜番明けの匂い", "0/3", "profile locked");
        Choose("Window/Special", "？？？");
        Look("special");
        // The first hidden row must ask for an awakening and the second for a gift. ToList finds
        // the rows before the first tap, because the dialogs change the scene during the loop.
        foreach (var (row, words) in FindAll("Rows/Question").Zip(["覚醒させると", "贈ると"]).ToList())
        {
            // The question mark is a part of the row; its parent takes the tap.
            Tap(row.Transform.Parent!.Node);
            UntilSays(words);
            Look(words);
            CloseDialog();
        }

        BackTo("Pane/Main");
        // One of the three bookmarks is left after the unlocking above. The dialog shows that
        // number, and the button to confirm can't be tapped.
        TapText("イザウラ");
        TapText("四十の窓");
        UntilSays("所持数 1");
        Look("too few");
        Assert.False(CanTap("Window/Yes"));
        CloseDialog();

        BackTo("Pane/Main");
        // A slayer without any story still gets a page, but its second tab stays closed.
        TapText("フィンレイ");
        UntilSays("フィンレイのエピソード");
        Look("nothing");
        Assert.False(CanTap("Window/Mind"));
    }
}

/// <summary>The stories of a gift event, on its own screen and then in the library.</summary>
sealed class LibraryFestival : LibraryWalk
{
    const uint Festival = 100000;

    /// <summary>
    /// The last two digits of the ids in list order, for the team the player has now: 10710601
    /// becomes 1.
    /// </summary>
    static uint[] Listed => [.. EventEpisodeOrder.List(Festival, EventEpisodeOrder.TeamOf(Festival)).Select(row => row.EpisodeId % 100)];

    /// <summary>
    /// Puts the player in team 2 with a single bookmark, enough for one story of another team.
    /// </summary>
    protected override void Prepare(Player player, Holdings holdings)
    {
        player.EventTeams[Festival] = 2;
        player.Courses[100500301] = new("100", 1, 60_000);
        holdings.Give(REWARD_TYPE.ITEM, Bookmark, 1);
    }

    /// <summary>
    /// Opens the event's own screen first, then finds the same stories in the library, where other
    /// teams' stories can be unlocked too.
    /// </summary>
    protected override void Play()
    {
        Enter();
        // The library is hidden while the event screen lies over it, so that texts and taps belong
        // to the event screen alone.
        var (library, isBack) = (Find<EpisodeUIRoot>(), false);
        library.SetActiveView(false);
        // The screen is made in the callback, once the server has answered with the event's data.
        // Its closing callback sets isBack.
        MngGiftEventData.SendGetGiftEventTopData(Festival, _ =>
            EventEpisodeMain.CreateInstance(Find("Episode/Screen"), null, Festival, () => isBack = true, null));
        UntilSays("四つの花束");
        Look("event screen");
        Assert.Equal([1, 21, 22, 23, 11, 31, 41], Listed);
        Hear("正々堂々", "花ざかりの丘", "own locked");
        TapText("四つの花束");
        SkipStory();
        Assert.True(Stored.Episodes[10710601]);
        Tap("EventEpisodeUI/BackButton");
        // Waits for the closing callback before the library is shown again.
        Until(() => isBack);
        library.SetActiveView(true);

        Choose("Pane/Event", "夢のはざま");
        Look("events");
        Tap(FindAll("EventView/Rows").Single().GetComponentsInChildren<EventSelectListItem>().First(row => row.EventId == Festival));
        UntilSays("四つの花束");
        Settle();
        TapText("四つの花束");
        // This story was read on the event screen, so reading it here must bring no second reward.
        SkipStory();
        Wait(1);
        Assert.False(DialogBehaviour.ExistsActiveDialog);
        Wheel(new(0, -100), -20);
        Wait(1);
        Look("other teams");
        TapText("つぼみの見張り");
        Until(() => CanTap("Window/Yes"));
        Look("unlock");
        Tap("Window/Yes");
        UntilSays("黒薔薇組」のエピソード");
        CloseDialog();
        Look("unlocked");
        // The unlocked story 12 joins at the end and the seven before it keep their places.
        Assert.Equal([1, 21, 22, 23, 11, 31, 41, 12], Listed);
        // The only bookmark has been spent, so the question still comes but can't be confirmed.
        TapText("迷子の花");
        UntilSays("ひらきますか");
        Look("no bookmarks");
        Assert.False(CanTap("Window/Yes"));
    }
}

/// <summary>Full shelves; the last story brings the epilogue with it.</summary>
sealed class LibraryEpilogue : LibraryWalk
{
    protected override Who Player => Who.Veteran;

    /// <summary>
    /// Marks one festival story as read without choosing a team, for the view of the event without
    /// one.
    /// </summary>
    protected override void Prepare(Player player, Holdings holdings) => player.Episodes[10710601] = true;

    /// <summary>
    /// Looks at full lists, then reads the last main story, which must lead through the epilogue, a
    /// story and the reward back to the list. The staff roll is played by itself at the end.
    /// </summary>
    protected override void Play()
    {
        Enter();
        Drag("Slayers/View", -400, 0);
        Look("top", 1.5f);
        Choose("Pane/Event", "夢のはざま");
        Tap(FindAll("EventView/Rows").Single().GetComponentsInChildren<EventSelectListItem>().First(row => row.EventId == 100000));
        UntilSays("茨のぶんの花");
        Look("without a team");
        Choose("Footer/Episode", "スレイヤーエピソード");
        Choose("Pane/Sub", "リーゼル");
        TapText("リーゼル");
        TapText("何でも書く人");
        Until(Words);
        // Reads on to a certain line for the picture, and leaves the rest to the back key.
        ReadTo("あくび");
        Look("archivist");
        UntilOver(Back);
        CloseDialog();

        Choose("Footer/Episode", "スレイヤーエピソード");
        Choose("Pane/Main", "エピソード1");
        // Scrolls down to the last story, which has to be in view before it can be tapped.
        Wheel(new(0, -100), -30);
        Look("the end", 1.5f);
        TapText("夜の果て");
        // In a hurry: the list still has to be there afterwards.
        Back();
        // Both conditions are needed: the epilogue is there and the library's footer has gone.
        Until(() => Shows("Epilogue") && !Shows("Footer"));
        UntilSays(Players.Name, 60);
        Look("epilogue");
        // The epilogue runs by itself; the story comes after it and must not be playing yet.
        Assert.False(Shows("Footer") || AdvManager.IsPlaying);
        Until(Words, 120);
        Look("story");
        UntilOver(Back);
        UntilSays("1個受け取りました");
        CloseDialog();
        Look("back");
        Assert.True(Shows("Footer") && Says("夜の果て"));

        // Started directly, with a callback that tells its end. After the picture the back key
        // cuts it short, and the library must then be there again.
        var isOver = false;
        Find<EpisodeUIRoot>().PlayStaffRoll(2, () => isOver = true);
        Wait(6);
        Look("staff roll");
        Until(() => isOver, 30, Back);
        Assert.True(Shows("Footer"));
    }
}
