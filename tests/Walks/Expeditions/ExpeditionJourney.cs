/*
 * Follows one expedition over two visits. The first tries the lists, sends a slayer out and
 * restarts after the expedition's time; the second collects the rewards and asks the partner for
 * friendship. What links the two is the stored player and the saved sort rule, which the second
 * visit checks first.
 */
using DvkLibrary;

namespace Velda.Walks;

/// <summary>From an empty slot to the rewards in the bag, with a restart on the way.</summary>
sealed class ExpeditionJourney : ExpeditionWalk
{
    protected override void Prepare(Player player, Holdings holdings)
    {
        player.Characters.Single(chara => chara.chara_id == Aldris).favorite_flag = 1;
        // One slayer falls ill at the player's last active time, so that the list has somebody to
        // mark as unwell.
        var ill = player.Characters.Single(chara => chara.chara_id == Tamsin);
        (ill.chara_condition, ill.last_condition_time) = (1, player.Profile.active_time);
        player.ToldExpeditions.Remove(Walls);
    }

    protected override void Play()
    {
        if (Visit == 0) Leave();
        else ComeBack();
    }

    void Leave()
    {
        EnterExpeditions();
        Look("slots");
        Tap("Empty/Select");
        Until(() => CanTap("Slayers/Slayer"));
        Look("slayers");
        Assert.True(Says("パーティに編成") && Says("体調をくずして"));
        ChooseSlayer(Aldris);
        Look("partners");
        Hold("Partner/Card");
        Until("SpiritImageDialog");
        Look("card");
        CloseDialog();
        GoAlone();
        Until(() => CanTap("Missions/Detail"));
        Look("missions alone");
        Assert.Equal(2, FindAll("Missions/Recommended").Count());
        Back();
        Until(() => CanTap("Partner/Card"));
        Tap("Partner/Card");
        Until(() => CanTap("Missions/Detail"));
        // Together they can manage harder ones: most are further down.
        Assert.Single(FindAll("Missions/Recommended"));

        Sort();
        Tap("Missions/Mission");
        Until(() => CanTap("Depart"));
        Look("confirmation");
        // The first departure is refused, and the confirmation must stay usable, since the second
        // tap goes out from the same screen.
        RefuseNext(FUNCTIONS.SET_START_EXPEDITION);
        Tap("Depart");
        UntilSays("送り出せませんでした");
        CloseDialog();
        Tap("Depart");
        Until("Stage/Departure");
        TapAt(0, 0);
        LookAtMotion("departure", 3.6f);
        Until("Top/Running");
        Look("running", 1);
        Assert.Equal("あと2分", Text("Running/Time"));
        Assert.Equal(100, Stored.ExpeditionChances[1]);
        // The slot shows two minutes left, so a restart after two minutes finds the expedition
        // finished.
        Restart(after: TimeSpan.FromMinutes(2));
    }

    /// <summary>
    /// The levels are switches that all start on. Tapping 1 to 6 turns them off and leaves nothing;
    /// tapping 1, 5 and 6 turns those on again, the rule ComeBack expects. It ends in ascending
    /// order, because the caller taps the first mission and counts on a short one.
    /// </summary>
    void Sort()
    {
        Tap("Sort");
        foreach (var level in "123456") Tap($"Levels/{level}");
        Tap("Yes");
        UntilSays("選んだ難易度の遠征先がありません");
        Look("nothing left");
        Tap("Sort");
        foreach (var level in "156") Tap($"Levels/{level}");
        Tap("Descending");
        Look("sort");
        Tap("Yes");
        UntilSays("25時間");
        Look("hardest first");
        Tap(Scene.FindComponents<ExpeditionListItem>().First(row => row.ExpeditionId == 44).Node.FindDeep("Detail")!);
        UntilSays("紅月の鋼");
        Look("materials");
        Tap("0001/Icon");
        UntilSays("月の光をよく映す銀");
        Look("material");
        CloseDialog();
        CloseDialog();
        Tap("Sort");
        Tap("Ascending");
        Tap("Yes");
        Settle();
    }

    void ComeBack()
    {
        Look("home");
        Assert.Equal(
            [true, false, false, false, true, true], SaveDataManager.Instance.ListMenuSaveData.LoadExpeditionSortRule().Difficulty);
        var money = Stored.Profile.money;
        EnterExpeditions();
        Look("finished");
        // The answer to the first collection is lost. The gold on the screen must still equal the
        // growth in the store, so a second payment for a repeated request would show up.
        LoseNextAnswer(FUNCTIONS.RESULT_EXPEDITION);
        Tap("Collect");
        Until("Cover");
        LookAtMotion("return", 4.8f);
        LookAtMotion("gains", 3.6f);
        Until(() => CanTap("Result/Ok"));
        Look("result");
        Assert.Equal($"+{Stored.Profile.money - money}", Text("Gold/Number"));
        Tap("Result/Ok");
        LookAtMotion("bag", 2.4f);
        Until("FriendRequestDialog");
        Look("friend request");
        Tap("Yes");
        UntilSays("フレンド申請を送りました");
        TapText("確認");
        Until(() => CanTap("Empty/Select"));
        Back();
        UntilScreen(SceneName.Home, meanwhile: GoOn);
    }
}
