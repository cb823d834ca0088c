/*
 * Plays stories and checks what surrounds them: the tutorial's opening, skipping, the reading of
 * whole scripts, staging, download, a card's own story, the staff roll, the viewers, the slayer
 * panel and a measurement. The walks don't call each other. Several open scripts with Open or
 * arrive through UntilStory, read on with ReadTo or UntilOver, and compare the text, the screen
 * and AdvManager's state. Time runs in between, so the order of taps, waits and checks is part of
 * what they test.
 */
namespace Velda.Walks;

/// <summary>The tutorial's first stories, with everything that their frame can do, and the introduction of the slayers.</summary>
sealed class StoryOpening : StoryWalk
{
    protected override void Prepare(Player player, Holdings holdings) => player.Profile.tutorial_id = (byte)TUTORIAL_ID.CHARA_SELECET;

    protected override void Arrive() => UntilStory();

    protected override void Play()
    {
        Until("PlaceCard");
        Look("place card", after: 1.8f);
        Until(Words);
        Until(() => Text(Words) != "");
        TapAt(0, 100);
        // The tap falls while the text is being written; it must complete the first line at once,
        // though the cursor doesn't show yet.
        Assert.StartsWith("月が沈まなくなって、二十四年。\n", Text(Words));
        Assert.False(Shows(Cursor));
        ReadTo("一度もつかないんだ");
        Look("a picture speaks");
        ReadTo("目をさました");
        Look("still");
        ReadTo("名を喰われるよ");
        Look("shadow", after: 1);
        ReadTo("夜番のコルヴィンだ");
        Look("a model speaks");
        LogAndMenu();
        ReadTo($"{Players.Name}さま");
        Look("two");
        Back();
        Introduction();
    }

    void LogAndMenu()
    {
        Tap("Window/Log");
        Look("log");
        // It isn't enough that the row exists: it has to stand above -440 without any scrolling.
        Assert.Contains(FindAll("Log/Rows/Text"), row => row.GetComponent<Label>()!.Text.Contains("けがはないな") && PlaceOf(row).Y > -440);
        var hint = PlaceOf("Log/Hint");
        TapAt(hint.X, hint.Y);
        Tap("TopBar/Menu");
        Look("menu");
        Tap("TopBar/Hide");
        Look("hidden");
        Assert.False(Shows(Words));
        // The tap that brings the frame back must not turn the page: the words are still the same.
        TapAt(0, 100);
        Assert.Contains("けがはないな", Text(Words));

        Tap("TopBar/Auto");
        // No tap is given while waiting: auto has to turn the pages, on into the second script,
        // which has index 1.
        UntilSays("塵ひとつない");
        Assert.Equal(1, AdvManager.CurrentScriptIndex);
        Assert.True(SaveDataManager.Instance.OptionSaveData.m_AdvAutoFlg);
        Look("auto");
        // Opening the menu switches auto off, and the saved option with it.
        Tap("TopBar/Menu");
        Assert.False(SaveDataManager.Instance.OptionSaveData.m_AdvAutoFlg);
    }

    void Introduction()
    {
        UntilScreen(SceneName.SlayerIntroduction);
        UntilSays("二十四人");
        CloseDialog();
        UntilSays("人となり");
        CloseDialog();
        Look("introduction");
        // Inactive icons count too: the list holds 24, shown or not.
        Assert.Equal(24, Find("Columns").GetComponentsInChildren<SlayerSelectCharaIcon>(includeInactive: true).Count());
        Drag("SlayerSelect/List/View", -900, 0);
        Wait(1.5f);
        Tap(Scene.FindComponents<SlayerSelectCharaIcon>().First(icon => icon.CharaId == 10000021));
        Assert.Equal("アンブローズ", Text("About/Names/Name"));
        Look("another slayer");
        Tap("SlayerSelect/Status");
        ReadTo("無免許");
        Look("closer");
        UntilOver(Read);
        Look("back");
        TapText("先へ進む");
        TapText("はい");
        UntilScreen(SceneName.AdvMain);

        ReadTo("灯台があります");
        Assert.Equal((byte)TUTORIAL_ID.RACE1, Stored.Profile.tutorial_id);
        Until(() => NavigationUI.IsPlaying, 60, Read);
        Look("guide", after: 1);
        // While the guide is up, the back key must not skip the story beneath.
        Back();
        Wait(1);
        Assert.True(AdvManager.IsPlaying);
        UntilScreen(SceneName.Home, meanwhile: Read);
    }
}

/// <summary>A skip loses no dialog, whatever hides the frame, and the back key belongs to what lies over the story.</summary>
sealed class StorySkipping : StoryWalk
{
    protected override void Play()
    {
        // tutorial_card stands at both ends: the first time it is skipped early, the last time it
        // is read as far as the card and its dialog.
        Open("tutorial_card", "main/main_001", "tutorial_card");
        ReadTo("精霊です");
        Tap("TopBar/Menu");
        Tap("TopBar/Hide");
        // With the frame hidden, the first Back just brings it back; the next one skips, and the
        // dialog further on in the script must still come.
        Back();
        Wait(1);
        Assert.True(Shows(Words));
        Back();
        UntilSays("その技を使える");
        Look("the dialog that was passed over", after: 1);
        CloseDialog();
        Until("PlaceCard");
        Look("animated background", after: 3.2f);
        ReadTo("閉める者が");
        Tap("Window/Log");
        Look("short log");
        Back();
        Wait(2);
        Assert.Contains("閉める者が", Text(Words));
        Back();
        Until(() => CanTap("AcquireCardUI/Close"), 120, Read);
        Look("card");
        Back();
        ReadTo("気に入った");
        Until(() => DialogBehaviour.ExistsActiveDialog, 30, Read);
        CloseDialog();
        ReadTo("さっそく");
        // The dialog has been seen by now, so skipping the rest must leave none behind, even with
        // Back pressed right after.
        Tap("TopBar/Skip");
        Back();
        UntilOver();
        Assert.False(DialogBehaviour.ExistsActiveDialog);
        Look("home again");
        Assert.True(CanTap("Footer/Formation"));
    }
}

/// <summary>Every script is read to its end, and skipped from somewhere; nothing is missed, and nothing stays behind.</summary>
sealed class StoryEveryScript : StoryWalk
{
    public override bool IsLong => true;

    protected override void Play()
    {
        var complaints = new List<string>();
        // Warnings are gathered during the whole run and checked after each script, so the walk
        // stops at the script that brought the first one.
        Log.Written += entry => complaints.AddRange(entry.Kind == LogKind.Warning ? [entry.Text] : []);
        var tutorial = TutorialAdvMstTable.Instance.SelectMany(row => new[] { row.ScriptName1, row.ScriptName2 });
        var chance = new Random(Seed);
        // Taken before any script is opened; a story that leaves a model behind raises the count.
        var models = Scene.FindComponents<Puppet2DModel>().Count();
        foreach (var script in EpisodeMstTable.Instance.Select(row => row.ScriptName).Concat(tutorial).Where(name => name != ""))
        {
            Open(script);
            // Next stays below the number of commands, so with 40 commands the skip falls between
            // 0 and 39. The list is that of the script just opened.
            var skipAt = chance.Next(AdvManager.ScriptController.CommandList.Length);
            UntilOver(Read);
            // Two copies in a row, so that the skip also has to get from one script into the next.
            Open(script, script);
            Until(() => AdvManager.ScriptController.CommandController.CurrentIndex >= skipAt, 300, Read);
            UntilOver(Skip);
            Assert.Empty(complaints);
            Assert.Equal(models, Scene.FindComponents<Puppet2DModel>().Count());
            // Sounds of the sheet common and cues starting with cv may still play; any other would
            // be left over from the story.
            Assert.DoesNotContain(Scene.FindComponents<SoundSource>(),
                source => source.Status == SoundStatus.Playing && source.SheetName != "common" && !source.CueName.StartsWith("cv"));
            Assert.True(CanTap("Footer/Formation"), script);
        }
    }
}

/// <summary>The pictures of the main story, for whoever changes its staging.</summary>
sealed class StoryStaging : StoryWalk
{
    public override bool IsLong => true;

    protected override void Play()
    {
        // The format 000 turns 1 into main/main_001 and 10 into main/main_010; the ten play as one
        // story.
        Open([.. Enumerable.Range(1, 10).Select(number => $"main/main_{number:000}")]);
        // The words have to stand in the order of the story: ReadTo goes forward, and words
        // already passed would run into its limit.
        foreach (var words in (string[])["開いたままだった", "剣が……燃えて", "お足ごと", "戻りになる", "きのこになった", "干し魚が", "孫を待って", "何も燃やして", "朝までだと",
            "文通相手", "まちがえます", "間にあえ", "ベツノ", "はみ出しました", "お名前は", "まぶしい", "吹き消した"])
        {
            ReadTo(words);
            Look(words, after: 0.8f);
        }
        UntilOver(Read);
        foreach (var (slayer, words) in new[] { (13, "雪が聞いとる"), (23, "片方の手袋"), (7, "三十七番目") })
        {
            Open($"private/private_100000{slayer:00}_01");
            ReadTo(words);
            Look(words, after: 1.5f);
            UntilOver(Skip);
        }
    }
}

/// <summary>A device that has only what the tutorial needs fetches the rest of a story when it begins.</summary>
sealed class StoryDownload : StoryWalk
{
    public override bool IsLong => true;
    public override bool HasEmptyDevice => true;

    protected override void Prepare(Player player, Holdings holdings) => player.Profile.tutorial_id = (byte)TUTORIAL_ID.CHARA_SELECET;

    /// <summary>
    /// UntilStory also presses the download's start button, so Play begins with the story already
    /// running.
    /// </summary>
    protected override void Arrive() => UntilStory();

    protected override void Play()
    {
        LookAtMotion("download", 4);
        ReadTo("名を喰われるよ");
        TapAt(0, 100);
        LookAtMotion("a picture fades, a model slides in", 1.2f);
        ReadTo("そのまま上げていろ");
        TapAt(0, 100);
        LookAtMotion("strike, gesture and lips", 2.4f, 24);
        UntilScreen(SceneName.SlayerIntroduction, 120, Read);
    }
}

/// <summary>An awakened card's own story plays from its detail, and leads back there.</summary>
sealed class StoryOfCard : StoryWalk
{
    protected override void Prepare(Player player, Holdings holdings) => holdings.Give(REWARD_TYPE.CARD, 10102012, 1);

    protected override void Play()
    {
        DetailDialog.OpenSmartly(REWARD_TYPE.CARD, 10102012, amount: 1);
        Until(() => CanTap("Body/Story"));
        Look("detail");
        Tap("Body/Story");
        // In a hurry: the dialog still has to be there afterwards.
        Back();
        Until(Words);
        ReadTo("色硝子");
        Look("story");
        Back();
        UntilOver();
        // The detail must still be open under the story, and closing it must leave no other
        // dialog.
        TapText("閉じる");
        Until(() => !DialogBehaviour.ExistsActiveDialog);
    }
}

/// <summary>The staff roll leads to the epilogue, which names the player.</summary>
sealed class StoryClosing : Walk
{
    protected override void Play()
    {
        StaffRollRoot.LoadScene(StaffRollRoot.TYPE.Normal, null, null);
        UntilScreen(SceneName.StaffRoll);
        Look("title", after: 8);
        Look("slayers", after: 11);
        Look("more", after: 14);
        Look("libraries", after: 9);
        Until(() => CanTap("Roll/Button"), 60);
        Look("the end", after: 5);
        // The same place a second later shows that the roll has come to rest.
        var place = PlaceOf("Roll/Button");
        Wait(1);
        Assert.Equal(place, PlaceOf("Roll/Button"));
        TapText("閉じる");
        UntilSays($"{Players.Name}――それが");
        Look("night", after: 1.5f);
        Home.TalkUI? line = null;
        // A line has to be caught while it is being written, or the tap would not show that it
        // completes the line.
        Until(() => (line = Scene.FindComponents<Home.TalkUI>().FirstOrDefault(IsTyping)) != null);
        Tap(line!);
        Assert.True(line!.IsComplete);
        UntilSays("もう恐れることはない。", 60);
        Look("morning");
        UntilScreen(SceneName.StageSelect);
        Look("map", after: 2);
    }

    static bool IsTyping(Home.TalkUI line) => !line.IsComplete && line.GetComponent<Label>()!.Text != "";
}

/// <summary>The developers' viewers: a row of episodes under the debug panel, and the staff roll over a screen.</summary>
sealed class StoryViewer : StoryWalk
{
    protected override string FirstScene => SceneName.AdvScriptCheck;

    protected override void Play()
    {
        UntilSays("private_10000001_01");
        Look("viewer");
        TapText("続けて再生");
        Assert.False(AdvManager.IsPlaying);
        Tap("Episodes");
        // The entries are parted by semicolons: x names no episode, 10203001 does. The unknown one
        // must not stop the other, and its complaint is looked for once the story is over.
        Type(" x; 10203001;");
        TapText("続けて再生");
        // The button turns the speed from 1 to 2; by the end of the story it has to be back at 1.
        TapText("× 1倍速");
        Assert.Equal(2f, CommandTimer.TimeScale);
        TapText("開始");
        ReadTo("たぶん近道");
        TapText("モデル確認");
        Until("テスト2");
        Tap("Controls/Face");
        TapText("実行");
        Look("debug panel", after: 1);
        Assert.False(Shows("タムシン"));
        TapText("モデル確認");
        Assert.True(Shows("タムシン") && !Shows("テスト1"));
        UntilOver(Skip);
        Assert.Equal(1f, CommandTimer.TimeScale);
        UntilSays("エピソードID  x は存在しません");

        TapText("staff roll");
        Tap("TopBar/Menu");
        Look("staff roll's menu", after: 4);
        Tap("TopBar/Skip");
        TapText("main");
        UntilSays("灯をともす者");
    }
}

/// <summary>
/// Plays the first talk of the list: the other speaks without the slayer's plate, then the slayer
/// answers, and taps lead on until the list is back.
/// </summary>
sealed class StoryNpcTalk : Walk
{
    protected override string FirstScene => SceneName.NpcTalkCheck;

    protected override void Play()
    {
        Tap("Rows/Item0");
        UntilSays("印つきだよ");
        Look("the other speaks");
        Assert.False(Shows("Slayer/Plate"));
        TapAt(0, 0);
        UntilSays("上下があったの！？");
        Look("the slayer speaks");
        Until("Rows/Item0", meanwhile: () => TapAt(0, -400));
    }
}

/// <summary>The panel in which the room, the map and the introduction let the player choose.</summary>
sealed class StorySlayerChoice : Walk
{
    const uint Hurt = 10000003;

    protected override Who Player => Who.Veteran;

    /// <summary>
    /// Condition 2 from the walk's beginning lasts two hours, as the panel's countdown shows.
    /// </summary>
    protected override void Prepare(Player player, Holdings holdings)
    {
        var slayer = player.Characters.Find(slayer => slayer.chara_id == Hurt)!;
        (slayer.chara_condition, slayer.last_condition_time) = (2, (uint)WalkClock.Beginning.ToUnixTimeSeconds());
    }

    protected override void Play()
    {
        SlayerSelectMain? panel = null;
        var decided = 0u;
        var screen = Find<HomeUIRoot>().Node.GetComponentInChildren<ScreenRoot>()!;
        // Done before the panel is loaded, so that the panel isn't switched off with the rest.
        foreach (var part in screen.Transform.Children) part.Node.SetActive(false);
        // The panel arrives through the callback, perhaps frames later; nothing may touch it
        // before it is set.
        GoLoader.Load<SlayerSelectMain>("UI/SlayerSelect/SlayerSelect", screen.Node, loaded => panel = loaded);
        Until(() => panel != null);
        Common.SlayerRoomDataManager.CurrentCharaID = Hurt;
        panel!.Setup(SlayerSelectMain.MODE.SlayerSelect, id => decided = id, null, () => panel.Show(null, isCompFade: false));
        UntilSays("あと2時間00分");
        Look("injured", after: 1);
        Pass(TimeSpan.FromHours(2));
        Wait(0.2f);
        Assert.False(Shows("BadCondition"));
        TapText("部屋に行く");
        Assert.Equal(Hurt, decided);

        // Back to 0, so that the check below can tell that the button called nothing back.
        decided = 0;
        panel.Hide(() =>
            panel.Setup(SlayerSelectMain.MODE.VsGrandBoss, id => decided = id, null, () => panel.Show(null, isCompFade: true)));
        TapText("決定");
        Assert.Equal(0u, decided);
        Assert.False(CanTap("Columns/0001"));
        Look("nobody is a grand slayer");

        panel.Hide(() => panel.Setup(SlayerSelectMain.MODE.SlayerSelect, null, null, () => panel.Show(null, isCompFade: true)));
        // A selected slayer means that loading has begun. Destroying the panel in the middle must
        // not leave LoadingManager busy.
        Until(() => panel.SelectedCharaId != 0);
        // The picture is still on its way.
        SceneObject.Destroy(panel.Node);
        Wait(1);
        Assert.False(LoadingManager.IsLoading);
    }
}

/// <summary>A story that waits for a tap allocates nothing.</summary>
sealed class StoryBench : ScreenBench
{
    protected override void Play()
    {
        AdvManager.PlayOver(["tutorial_touch_1"], Find<SceneBase>().Node.SetActive, null);
        Until("Window/Cursor");
        // A first run of 300 frames is thrown away; the next 600 count, ten seconds at 60 frames a
        // second.
        Measure(300);
        var cost = Measure(600);
        ReportFrame("story: a frame with two models", cost, 8);
        Report("story: bytes allocated while it waits for ten seconds", cost.Allocated, 0);
    }
}
