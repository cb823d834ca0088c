/*
 * Checks the result scene against race outcomes that are set up beforehand, both in what it shows
 * and in what is stored afterwards. Prepare shapes the player, and Play then runs races through
 * the helpers of ResultWalk. Changes to a report are made with ChangeStored after EndRace, which
 * leaves the report, and before OpenResult, so that the scene shows them. The order of the steps
 * follows the order of the pages: HurryTo taps past whatever comes before its goal, so a page that
 * was passed cannot be checked later.
 */
namespace Velda.Walks;

/// <summary>A first race that brings all that an ordinary one can, watched at leisure; then the same course again, in a hurry.</summary>
sealed class ResultPages : ResultWalk
{
    const uint Course = 1010101;

    /// <summary>
    /// Experience and Items wait for NavigationUI to play, which relies on the guides not being
    /// known yet.
    /// </summary>
    protected override bool KnowsGuides => false;

    protected override void Prepare(Player player, Holdings holdings)
    {
        FormTrio(player, holdings);
        (player.Profile.user_rank, player.Profile.exp, player.Fame[1]) = (4, 1400, 30);
        (player.Characters[0].mind_scale_type, player.Characters[1].love_exp) = ((byte)MIND_SCALE_TYPE.SHADOW, 60);
        CharacterRules.SetRank(player.Characters[1], 2);
    }

    protected override void Play()
    {
        // Takes away the mark that the film on challenges was seen; the wait for the film further
        // down depends on it.
        SaveDataManager.Instance.TutorialSaveData.m_CloudData!.m_readSubTutorial.Remove(SUB_TUTORIAL_ID.CHARA_CHALLENGE);
        // The sums checked at the end start from these values, so they have to be read before the
        // race.
        var before = Stored.Profile;
        StartRace(Course);
        MngQuestData.SetCutinRivalGuardCharaId(10000009);
        EndRace(crimson: 1280, escapes: true, cutins:
            [new((int)CUTIN_TYPE.PARTY_BONUS_ATTACK, [Corvin, Isaura]), new((int)CUTIN_TYPE.RIVAL_GUARD, [10000009, Corvin])]);
        ChangeStored((player, _) =>
        {
            // Zip hands the conditions 1, 2 and 4 to the members in their order. Experience later
            // expects the condition dialogs of two of them, and the recipes set here bring the one
            // on new blueprints.
            var result = player.LastRace!.Result;
            foreach (var (member, condition) in result.chara_update_data.Zip<CharaUpdateData, byte>([1, 2, 4]))
                member.chara_condition = condition;
            result.reward_recipe_id_list = [101001, 400011];
        });
        OpenResult();
        Experience();
        Items();
        Rewards();

        // Gathers the lines of all four reward sources by type. Two lines of 100 and 50 money sum
        // to 150, and a type that did not occur gives an empty group and so 0, which keeps the
        // sums below valid whatever was dropped.
        var shown = Result.GetResultItemDataSetArray().Concat(Result.GetDropItemDataSetArray()).Concat(Result.GetMissionRewards())
            .Concat(Result.GetFirstClearReward()).ToLookup(line => line.RewardType, line => (long)line.Amount);
        Assert.Equal(before.money + Result.GetAddedGold() + shown[REWARD_TYPE.MONEY].Sum(), Stored.Profile.money);
        Assert.Equal(before.billing_data.free_billing_point + shown[REWARD_TYPE.BILLING_POINT].Sum(),
            Stored.Profile.billing_data.free_billing_point);
        Assert.Equal(1280u, Stored.Profile.crimson_point);

        // The first story, and once the film on challenges.
        TapAt(0, -480);
        Until(() => AdvManager.IsPlaying);
        // The inner wait reads as long as words are shown and ends when the film starts or the
        // words vanish. The outer one starts it again, so a gap between two lines does not end the
        // reading.
        Until(() => MovieUIRoot.IsMovie, 400, () => Until(() => MovieUIRoot.IsMovie || !Shows(Words), 400, Read));
        Look("film", 3);
        UntilSays("チャレンジに挑める", 120);
        Look("challenges open");
        CloseDialog();
        UntilMap();

        // The course is cleared and its news has been shown, so this time not a single dialog may
        // come up.
        Race(Course, place: 3);
        Assert.Empty(HurryOut());
    }

    /// <summary>
    /// Goes through the first page dialog by dialog. See closes what it has waited for, which lets
    /// the next one come, so the calls must stay in the order of the scene.
    /// </summary>
    void Experience()
    {
        LookAtMotion("opening", 1.6f);
        Assert.False(Shows("Footer") || Shows("Screen/Course"));
        // EndRace sends a time of 62,050 milliseconds, which is 1 minute and 2.05 seconds.
        Assert.Equal("01:02.05", Text("Time/Value"));
        See("PlayerRank", "スタミナの最大値が52に");
        UntilSays("新しい設計図");
        CloseDialog();
        LookAtMotion("member", 1.8f);
        See("CharaRank", "860");
        See("Mind", "コルヴィンの心が、光へ", 1);
        See("Mind", "イザウラの心が、影へ", 1);
        See("CharaRank", "タムシン");
        See("Condition", "イザウラ：深手");
        See("Condition", "タムシン：月酔い");
        Until(() => NavigationUI.IsPlaying);
        Until(Hint, meanwhile: GoOn);
        Look("experience");
        // Notices come up at their own pace, so each is tapped away only when it can be tapped,
        // until the course appears.
        Until("Screen/Course", 60, () =>
        {
            if (CanTap("Notices/Body")) Tap("Notices/Body");
        });
    }

    void Items()
    {
        HurryTo("Items");
        Wait(1.1f);
        LookAtMotion("boxes", 1.2f);
        TapAt(0, -480);
        // The guide has to start soon after the tap; only then does waiting for its end mean
        // anything, as it would otherwise be over at once.
        Until(() => NavigationUI.IsPlaying, 1);
        Until(() => !NavigationUI.IsPlaying, meanwhile: GoOn);
        Look("items");
        Tap("Drops/DropItem");
        Look("detail", 1);
        CloseDialog();
        TapAt(0, -480);
        LookAtMotion("bag", 2.4f);
    }

    void Rewards()
    {
        See("Kingdom", "月影の古城");
        LookAtMotion("missions", 2.4f);
        See("MissionReward");
        See("FirstClear");
        Until(Hint);
        // The 1280 crimson points given to EndRace, written with a separator.
        Assert.Equal("1,280", Text("Crimson/Number"));
        Look("rewards");
    }
}

/// <summary>Members clear groups of challenges: one comes to a fork of his story, one to the top of the ladder.</summary>
sealed class ResultChallenges : ResultWalk
{
    protected override void Prepare(Player player, Holdings holdings)
    {
        FormTrio(player, holdings);
        // The groups are chosen for what follows them: Corvin goes from 2 to 3, where the fork is
        // announced, and Isaura gets from 9 to the top. The checks after the first race rest on
        // these numbers.
        AlmostClear(player, Corvin, 2);
        AlmostClear(player, Isaura, 9);
        AlmostClear(player, Tamsin, 1);
        player.Courses[1010101] = new("111", 1, 1);
    }

    protected override void Play()
    {
        Race(1010101);
        HurryTo("Member/Talk");
        Look("talk", 1.5f);
        TapAt(0, 0);
        See("NewTitle", "銀のスレイヤー", 1);
        See("NextChallenge", "森のささやき");
        UntilSays("この先の物語が変わります");
        Look("fork");
        // The talk of the next member to clear a group; the words that follow tell it from the one
        // before.
        HurryTo("Member/Talk");
        UntilSays("この薔薇は、もう散りません");
        HurryTo("NewTitle");
        See("NewTitle", "グランドスレイヤー・", 1);
        See("NextChallenge", "すべてのチャレンジを達成");
        HurryTo("PrivateEpisodes");
        See("PrivateEpisodes", "「コルヴィン」「イザウラ」「タムシン」");
        HurryOut();
        Assert.True(MngCharaData.FindAtCharaId(Isaura)!.IsGrandSlayer);
        Assert.Equal(3u, MngCharaData.FindCharaDetailData(Corvin)!.chara_challenge_group_data.challenge_group_id);

        ChangeStored((player, _) =>
        {
            // Puts Corvin at the end of group 3, whose clearing decides the fork, and tips his
            // mind towards shadow so that it is known which way he goes.
            AlmostClear(player, Corvin, 3);
            CharacterRules.TipMind(player.Characters[0], MIND_SCALE_TYPE.SHADOW, 10);
        });
        Race(1010101);
        HurryTo("Member/Talk");
        UntilSays("暗がりは");
        HurryOut();
        // Of the two episodes only the one for the shadow side may be stored. Intersect drops all
        // others, so further episodes do not disturb the check.
        Assert.Equal([10201203u], Stored.Episodes.Keys.Intersect([10201103u, 10201203u]));
    }
}

/// <summary>A wish is turned down, granted, and refused by the server.</summary>
sealed class ResultWishes : ResultWalk
{
    const uint Course = 1010101, Thing = 201001;

    protected override void Prepare(Player player, Holdings holdings) => player.Courses[Course] = new("111", 1, 1);

    protected override void Play()
    {
        BringWishedThing();
        Look("wish");
        var held = Held();
        // The back key stands for a no, after which the stock must be unchanged.
        Back();
        HurryOut();
        Assert.Equal(held, Held());

        BringWishedThing();
        // Read again, because the race run in between can itself have added to the stock.
        held = Held();
        Tap("Wish/Yes");
        Until("Member/Talk");
        Look("thanks", 2);
        Assert.True(Says(Tables.Materials[Thing].MaterialName));
        HurryTo("Return");
        See("Return", "お礼に");
        HurryOut();
        // One less, because the wish asks for an amount of one.
        Assert.Equal(held - 1, Held());

        BringWishedThing();
        // Set only now, when the dialog is open, so that the refusal meets the answer to this
        // wish. Without a granted wish no dialog with a return gift may follow.
        RefuseNext(FUNCTIONS.UPDATE_CHARA_REQUEST_DATA);
        Tap("Wish/Yes");
        Wait(1);
        Assert.DoesNotContain("Return", HurryOut());
    }

    /// <summary>
    /// Adds up the amounts over all tabs, so stacks of 3 and 2 count as 5, and a thing that is not
    /// held gives 0.
    /// </summary>
    long Held() => Stored.Items.Values.SelectMany(tab => tab).Where(item => item.item_id == Thing).Sum(item => item.amount);

    /// <summary>
    /// Leaves the scene at the dialog that asks for the thing. The race is started first, because
    /// the stored race to be changed exists only from then on; the list of wishes is fetched after
    /// the change, so that the game learns of the new one.
    /// </summary>
    void BringWishedThing()
    {
        StartRace(Course);
        ChangeStored((player, _) =>
        {
            player.Race!.course_enemy_data[0].drop_item_data.drop_id = 11;
            player.Wishes =
                [new(Corvin, 1, 101010, Course, player.Profile.stamina_last_recover_time, (byte)REWARD_TYPE.MATERIAL, Thing, 1)];
        });
        MngCharaRequestData.Init();
        MngCharaRequestData.SendGetCharaRequestList(null);
        EndRace();
        OpenResult();
        HurryTo("GiftDialogs/Wish");
        Wait(0.3f);
    }
}

/// <summary>Full boxes, the highest ranks, a server that refuses, a defeat, and a game that is killed over the result.</summary>
sealed class ResultTroubles : ResultWalk
{
    const uint OfAnEvent = 100500501;

    protected override Who Player => Who.Veteran;

    /// <summary>
    /// Places the player at rank 199, one point of experience short of what 200 needs, and gives
    /// the first character one point less than level 100 needs. Even a small gain then reaches the
    /// highest ranks that Play waits for.
    /// </summary>
    protected override void Prepare(Player player, Holdings holdings)
    {
        (player.Profile.user_rank, player.Profile.exp, player.Fame[1]) = (199, Tables.PlayerLevels[200].UserNeedExp - 1, 595);
        CharacterRules.AddExperience(Tables, player.Characters[0], Tables.CharacterLevels[100].CharaNeedExp - 1);
    }

    protected override void Play()
    {
        // Restart at the end runs Play again from the top as the next visit. That visit only
        // compares the money with what was remembered.
        if (Visit == 1)
        {
            Assert.Equal(Recall("money"), $"{MngUserData.GetPlayerData.money}");
            return;
        }
        StartRace(1010303);
        // One enemy for each row of the drop table brings far more things than an ordinary race,
        // which fills the boxes.
        ChangeStored((player, _) => player.Race!.course_enemy_data =
            [.. Tables.Drops.Select(row => new CourseEnemyData { drop_item_data = new(row.DropId, 1, 0) })]);
        // Has to be set before EndRace sends the result. EndRace returns only when its request has
        // ended, so the game must get over the lost answer by itself.
        LoseNextAnswer(FUNCTIONS.SET_RACE_RESULT);
        EndRace(place: 2);
        // Read after the race has ended and compared once the result has been left: a refused and
        // repeated view must not pay out again.
        var money = Stored.Profile.money;
        RefuseNext(FUNCTIONS.GET_RACE_RESULT_VIEW);
        // Loaded directly, since OpenResult would go on to wait for the screen while the retry
        // button still has to be tapped.
        SceneLoader.LoadScene(SceneName.QuestResult);
        TapText(LocalTextKey.Retry.ToText());
        UntilSays("最大 RANK", 60, Hurry);
        UntilSays("ランクが上限に達しました", 60, Hurry);
        Look("highest");
        HurryTo("Items");
        Until(Hint);
        Look("many things");
        HurryTo("Fame");
        Until("Fame/Most");
        Look("full fame", 0.3f);
        UntilSays("プレゼント", 60, Hurry);
        Look("overflow");
        HurryOut();
        Assert.Equal(money, Stored.Profile.money);

        StartRace(OfAnEvent);
        // Ends the race as a defeat in place of EndRace; such a result must bring no dialogs.
        MngQuestData.SendRaceGameOver(null);
        Wait(1);
        OpenResult();
        Until(Hint);
        Look("defeat");
        Assert.Empty(HurryOut());

        Race(1010101, place: 4);
        Look("fourth", 1);
        // Has to come before Restart, as the next visit recalls it. The game is then ended with
        // the result still open.
        Remember("money", $"{Stored.Profile.money}");
        Restart();
    }
}

/// <summary>What events and judgments add to a result; the reports are made up here.</summary>
sealed class ResultEvents : ResultWalk
{
    const uint Floor = 100500401, Ranking = 100500501;

    protected override Who Player => Who.Veteran;

    /// <summary>
    /// Gives both kinds of boxes plenty of room, so that an overflow does not mix with the rewards
    /// checked here.
    /// </summary>
    protected override void Prepare(Player player, Holdings holdings) =>
        player.Capacities[INVENTORY_TYPE.CARD] = player.Capacities[INVENTORY_TYPE.EQUIP] = 999;

    protected override void Play()
    {
        // It was cleared before, too, but the tower has begun anew since the start.
        MngTowerEventData.IsPrevCourseCleared = true;
        Report(Floor, report =>
        {
            report.Event = new();
            // One '1' for each mission of the course, so three missions give "111", which marks
            // them all as done.
            report.Result.course_update_data.race_mission = new string('1', Tables.Courses[Floor].MissionIdList.Length);
        });
        HurryTo("MissionReward");
        See("MissionReward", "初回クリア報酬");
        Until(Hint);
        Look("floor");
        HurryOut();

        Report(Floor, report =>
        {
            report.Event = new() { challenge_bonus = "11" };
            report.Result.race_reward_data = [Things(RACE_REWARD_TYPE.CHALLENGE_BONUS, 4201001, 2)];
        });
        HurryTo("MissionReward");
        See("MissionReward", "チャレンジクリア報酬");
        Until(Hint);
        Look("trial");
        HurryOut();

        Report(Ranking, report =>
        {
            // The four point entries add up to the 170 that the ranking dialog must show: 100 + 50
            // + 0 + 20. The three things from the judgment below are the ones that the feathers
            // dialog counts.
            report.Event = new()
            {
                event_point_detail_list = [100, 50, 0, 20],
                race_reward_data = [Things(RACE_REWARD_TYPE.EVENT_ENEMY_DROP, 4201002, 12),
                    Things(RACE_REWARD_TYPE.EVENT_ENEMY_DROP_BONUS, 4201002, 2)],
            };
            report.Result.race_reward_data = [Things(RACE_REWARD_TYPE.JUDGMENT, 4404002, 3)];
        });
        HurryTo("Items");
        Until(Hint);
        Look("bonus");
        HurryTo("Ranking");
        See("Ranking", "170 Pt.");
        See("Feathers", "3枚");
    }

    static RaceRewardData Things(RACE_REWARD_TYPE origin, uint item, uint amount) =>
        new((int)origin, [new((byte)REWARD_TYPE.ITEM, item, amount)]);

    /// <summary>
    /// Runs a race and lets the caller rewrite its stored report. The change comes after EndRace,
    /// because only then is there a last race, and before OpenResult, because the scene is to show
    /// it.
    /// </summary>
    void Report(uint course, Action<RaceReport> change)
    {
        StartRace(course);
        EndRace();
        ChangeStored((player, _) => change(player.LastRace!));
        OpenResult();
        // The map forgets what was chosen unless it is left for a race.
        Selection.SetFromCourse(course);
    }
}

/// <summary>The first win over the grand boss leads through the last story to the epilogue.</summary>
sealed class ResultGrandBoss : ResultWalk
{
    protected override void Prepare(Player player, Holdings holdings)
    {
        ClearUpTo(player, 1090103, Tables);
        player.Characters[0].title_id = 10;
    }

    protected override void Play()
    {
        // A character's id is given as the team here, so Corvin runs by himself.
        StartRace(1090201, team: Corvin);
        EndRace();
        OpenResult();
        Look("alone", 1);
        Assert.False(SoundDataKey.BGM_RESULT.IsPlaying());
        // The race leads into a story this time, so the steps stop as soon as one plays and its
        // script can be checked.
        Until(() => AdvManager.IsPlaying, 120, Hurry);
        Assert.Contains("main_010", Assert.Single(AdvManager.ScriptNameList));
        UntilScreen(SceneName.Epilogue, 600, ReadAnyStory);
        Assert.True(SaveDataManager.Instance.OptionSaveData.m_IsReadStaffRoll);
    }
}

/// <summary>The scene by itself, and what no result calls for: the model and the dialog of a single recipe.</summary>
sealed class ResultSample : ResultWalk
{
    protected override string FirstScene => "Checks/SampleResult";

    protected override void Play()
    {
        UntilScreen(SceneName.QuestResult);
        HurryTo(Hint);
        Look("sample");

        var layer = QuestResultPuppet2D.Instance;
        var isShown = false;
        // Showing starts from the callback of loading, and the flag is set by the callback of
        // showing, so one wait covers both steps.
        layer.LoadModel(new(1, Isaura), () => layer.ShowModel(0f, () => isShown = true));
        Until(() => isShown);
        Look("model");
        // Releasing is passed on as the callback of hiding instead of being called right after it,
        // so that the model is not taken away while it is still being hidden.
        layer.HideModel(layer.ReleaseModel);
        Wait(1);

        // The search includes inactive nodes, since the dialog is not open yet. It is opened by
        // hand with a made-up reward, after which the sample goes on to its own dialogs.
        Find("GiftDialogs").GetComponentInChildren<QuestResultDialogGetRecipe>(includeInactive: true)!.Open(
            new(REWARD_TYPE.RECIPE, 101001, 1), () => { });
        See("Recipe", "薪割りの斧");
        HurryTo("NextChallenge");
    }
}
