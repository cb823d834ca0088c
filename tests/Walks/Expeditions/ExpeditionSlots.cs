/*
 * Walks one player through the expedition slots, from three trips that Prepare stores as already
 * begun to a full set of bought slots. Play works through them in a fixed order: slot 1 is called
 * back, slot 2 ends as a miss, the freed place takes a trip with a friend, and the trip still
 * running is finished early for orbs. Each step leaves an empty slot or a running trip that the
 * next one taps, so the order can't be changed freely.
 */
using DvkLibrary;

namespace Velda.Walks;

/// <summary>Buying slots, calling back, finishing early, and the three kinds of return.</summary>
sealed class ExpeditionSlots : ExpeditionWalk
{
    /// <summary>Every success is a great one.</summary>
    sealed class Lucky() : Random(1)
    {
        /// <summary>
        /// Zero is the lowest value NextDouble may return; the other methods keep the sequence of
        /// seed 1.
        /// </summary>
        public override double NextDouble() => 0;
    }

    uint Orbs => Stored.Profile.billing_data.free_billing_point;

    protected override void Prepare(Player player, Holdings holdings)
    {
        Send(player, 1, Isaura, Pilgrimage, secondsAgo: 0);
        Send(player, 2, Tamsin, Walls, secondsAgo: 3000, chance: 0);
        Send(player, 3, Finlay, 44, secondsAgo: 30_000);
        // Finlay is the only one still away when FinishEarly runs, and the message about the
        // highest affection is expected there.
        CharacterRules.AddExperience(Tables, player.Characters.Single(chara => chara.chara_id == Finlay), 9_999_999);
    }

    protected override void Play()
    {
        EnterExpeditions();
        Look("running");
        Assert.True(Says("あと25時間00分"));
        Tap(Slot(1, "Retire"));
        UntilSays("残り時間 25時間00分");
        Look("retire");
        Tap("Yes");
        TapText("確認");
        Until("Top/Empty");
        Assert.Equal(0u, Stored.Expeditions[0].chara_id);

        Tap(Slot(2, "Retire"));
        Settle();
        // The 3000 seconds from Prepare and these 600 make 3600, which ends the trip while the
        // retire dialog is open; the dialog has to go without an answer.
        Pass(TimeSpan.FromMinutes(10));
        Until(() => Shows("Finished") && !Shows("RetireDialog"));
        Tap("Collect");
        Until("Stage/Miss");
        LookAtMotion("miss", 4.6f);
        TakeResult("missed");

        GoWithFriend();
        FinishEarly();
        BuySlots();
    }

    void GoWithFriend()
    {
        // The request goes straight through the manager; the expeditions are then left and entered
        // anew before a partner is chosen.
        MngFriendData.SendEntryFriend(Residents.Greeters.Last(), null);
        Settle();
        Back();
        UntilScreen(SceneName.Home, meanwhile: GoOn);
        EnterExpeditions();
        Tap("Empty/Select");
        UntilSays("遠征中：門前の宝物庫");
        Look("away", 1.2f);
        ChooseSlayer(Isaura);
        Look("a friend first");
        Tap("Body/Friend");
        Tap("Missions/Mission");
        Until(() => CanTap("Depart"));
        Assert.Equal("フレンド", Text("Partner/Status"));
        Tap("Depart");
        Until(() => CanTap("Running/Now"));
        Pass(TimeSpan.FromMinutes(2));
        Tap("Collect");
        Until(() => CanTap("Result/Ok"));
        Assert.Equal("+500", Text("Bonus/Number"));
        TakeResult("with a friend");
    }

    void FinishEarly()
    {
        var orbs = Orbs;
        Tap("Running/Now");
        Look("finish early");
        // Replaced before Yes, so that the result is rolled with it; the miss and the friend's
        // trip before it used the usual dice.
        Dice.Shared = new Lucky();
        Tap("Yes");
        Until("Stage/Great");
        LookAtMotion("great", 3.4f);
        TapAt(0, 0);
        Assert.False(Shows("Cover"));
        UntilSays("親密度は最大です");
        CloseDialog();
        TakeResult("great");
        Assert.Equal(orbs - 5, Orbs);
    }

    void BuySlots()
    {
        // Send raised the maximum to 3 for Finlay's place, so buying starts at the fourth slot and
        // must end at five with none locked.
        for (var slots = 4; slots <= CMaxValue.EXPEDITION_MAX; slots++)
        {
            ScrollDown();
            Tap("Unlock");
            Look($"slot {slots}");
            Tap("Yes");
            TapText("確認");
            Settle();
        }
        Look("five");
        Assert.Equal((5, false), (Stored.Expeditions.Count, Shows("Locked")));
    }

    void TakeResult(string name)
    {
        Until(() => CanTap("Result/Ok"));
        Look(name);
        Tap("Result/Ok");
        // Later steps tap an empty slot or a running trip, so the result has to be gone first.
        Until(() => CanTap("Empty/Select"));
    }

    /// <summary>
    /// Positions count from one and Index from zero: position 2 finds Index 1. Rows that are not
    /// active are passed over, and First throws if none is left.
    /// </summary>
    static SceneNode Slot(int position, string button) =>
        Scene.FindComponents<ExpeditionSlotUI>().First(slot => slot.Index == position - 1 && slot.Node.ActiveInHierarchy).Node.FindDeep(
            button)!;
}
