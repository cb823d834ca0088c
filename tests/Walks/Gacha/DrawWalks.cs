/*
 * Plays the summons screen with different players, from a single ticket to full boxes and the
 * tutorial. GachaWalk holds the shared steps; each walk sets its counters and currency in Prepare
 * or ChangeStored, draws through the buttons, and then compares the stored player with what the
 * client holds. Two walks lose the answer to a draw after it was carried out, one within a session
 * and one across a restart, to check that payment and delivery happen once.
 */
namespace Velda.Walks;

/// <summary>What all walks through the summons do.</summary>
abstract class GachaWalk : Walk
{
    protected const uint Ticket = 4404001, NightTicket = 4404007;

    protected uint Orbs => Stored.Profile.billing_data.free_billing_point + Stored.Profile.billing_data.paid_billing_point;

    protected void Enter()
    {
        Tap("Footer/Summons");
        UntilScreen(SceneName.Gacha);
    }

    protected void ScrollTo(string button)
    {
        // Accepts a button between -320 and 120, and turns the wheel towards it otherwise, up or
        // down by its sign. The wait lets the list move before the position is read again.
        Until(() => MathF.Abs(PlaceOf(button).Y + 100) < 220, meanwhile: () =>
        {
            Wheel(new(0, 0), PlaceOf(button).Y > 0 ? 2 : -2);
            Wait(0.3f);
        });
        Wait(0.5f);
    }

    protected void SkipToEnd()
    {
        Tap("Front/Skip");
        Until("Front/Close", 60);
    }
}

/// <summary>Draws with tickets and orbs; one whose answer is lost is paid once and delivered once.</summary>
sealed class GachaDraws : GachaWalk
{
    protected override void Prepare(Player player, Holdings holdings)
    {
        // Together with the ticket draw, the seven runs below make eight, after which the screen
        // counts 2.
        player.GachaRuns[4001] = 1;
        player.RunsSinceChance[1001] = 7;
        holdings.Give(REWARD_TYPE.ITEM, NightTicket, 5);
        (player.Profile.billing_data.paid_billing_point, player.Profile.billing_data.free_billing_point) = (45, 30);
    }

    protected override void Play()
    {
        ChangeStored(static (player, _) => player.Items[TAB_TYPE.ITEM].Find(static item => item.item_id == Ticket)!.amount = 1);
        Enter();
        Look("menu");
        Assert.Equal("1枚", Text("Group1/Once/Value"));
        Tap("Group1/Lineup");
        Look("line-up", 2);
        CloseDialog();

        Tap("Group1/Once");
        Look("ticket");
        Tap("Yes");
        Until("Front/Again", 60);
        // The ticket paid for this draw, so the 45 paid and 30 free orbs are untouched.
        Assert.Equal(75u, Orbs);
        Tap("Front/Close");
        Until("Group1/Once/Chance");
        Assert.Equal("2", Text("Group1/Once/Count"));
        Look("chance");

        // The shop closes the bundles, while the souls wait for the next draw.
        Tap("Orbs");
        UntilSays("20歳以上");
        CloseDialog();
        Tap("Group1/More");
        Look("orbs");
        // The draw costs 50: all 45 paid orbs go first, then 5 of the 30 free ones, leaving 25.
        Assert.Equal(("0", "25"), (Text("Paid/After"), Text("Free/After")));
        // Set just before Yes, so that the draw itself loses its answer; the run count of 1 below
        // shows that it wasn't carried out twice.
        LoseNextAnswer(FUNCTIONS.RUN_GACHA);
        Tap("Yes");
        Tap("Front/Skip", within: 90);
        UntilSays("おまけを", 60);
        Look("bonus");
        CloseDialog();
        Assert.Equal((25u, 1u, 11), (Orbs, Stored.GachaRuns[1002], MngGachaData.ResultList.Count));
        Assert.Equal(Stored.Cards.Count, MngCardData.Count);
        Assert.False(Shows("Front/Again"));
        Tap("Results/Slots/11");
        Look("detail", 1);
        CloseDialog();
        RefuseNext(FUNCTIONS.GET_GACHA_LIST);
        Tap("Front/Close");
        CloseDialog();
        Tap("Group1/More");
        // The 25 orbs left don't cover another 50, which also shows that the screen still works
        // after its list was refused.
        UntilSays("オーブが");
        CloseDialog();

        // Again spends all the tickets that the limit allows, and says so.
        Tap("EventTicket/Open");
        Look("tickets");
        Tap("Draw");
        Tap("Yes");
        SkipToEnd();
        Tap("Front/Again");
        UntilSays("2枚使って");
        Look("again");
        // The present list fails after the draw, which must still play to its end.
        RefuseNext(FUNCTIONS.GET_PRESENT_BOX_LIST);
        Tap("Yes");
        Tap("Window/Center");
        SkipToEnd();
        // Five tickets less one for the first draw and two for the second leave two; the limit,
        // not a lack of tickets, stops the next draw.
        Assert.Equal((6, 2u), (MngGachaData.ResultList.Count, MngInventoryData.FindItemData(NightTicket)!.Amount));
        Tap("Front/Close");
        Tap("EventTicket/Open");
        Tap("Draw");
        UntilSays("これ以上行えません");
        Look("limit");
    }
}

/// <summary>The program ends while a draw's answer is missing: the next start finds it paid once and delivered.</summary>
sealed class GachaInterrupted : GachaWalk
{
    protected override void Play()
    {
        if (Visit == 1)
        {
            // Compared as text, because the expected sum was remembered as a string before the
            // restart.
            Assert.Equal(Recall("paid"), $"{MngUserData.GetPlayerTotalBillingPoint}");
            Assert.Equal((1u, Stored.Cards.Count), (Stored.GachaRuns[1002], MngCardData.Count));
            Assert.Contains(MngCardData.List, static card => card.Rarity == RARITY.RARE4);
            return;
        }

        // Noted before the draw, with its price of 50 already taken off.
        Remember("paid", $"{Orbs - 50}");
        Enter();
        ScrollTo("Group2/More");
        Tap("Group2/More");
        UntilSays("ゴールドが足りません");
        CloseDialog();
        ScrollTo("Group1/More");
        Tap("Group1/More");
        LoseNextAnswer(FUNCTIONS.RUN_GACHA);
        Tap("Yes");
        // Waits on the store and not on the screen: the draw has been carried out there while the
        // client has no result. Restarting sooner could end the program before the draw.
        Until(() => Stored.GachaRuns.ContainsKey(1002));
        Assert.Empty(MngGachaData.ResultList);
        Restart();
    }
}

/// <summary>With full boxes, draws for gold go on and on; what has no room waits in the present box.</summary>
sealed class GachaFullBoxes : GachaWalk
{
    protected override Who Player => Who.Veteran;

    protected override void Prepare(Player player, Holdings holdings)
    {
        player.GachaRuns[4001] = 1;
        // One run more than in GachaDraws after its ticket, and the button promises a sure chance
        // instead of counting down.
        player.RunsSinceChance[1001] = 9;
    }

    protected override void Play()
    {
        ChangeStored(static (player, _) => player.Items[TAB_TYPE.ITEM].Find(static item => item.item_id == Ticket)!.amount = 0);
        Enter();
        Assert.True(Shows("Group1/Once/Sure"));
        Look("all");
        ScrollTo("Group3/More");
        Look("bottom");
        ScrollTo("Group2/More");
        var (gold, presents) = (Stored.Profile.money, Stored.Presents.Count);
        Tap("Group2/More");
        Look("gold");
        for (var draw = 1; draw <= 5; draw++)
        {
            Tap("Yes");
            SkipToEnd();
            UntilSays("精霊をプレゼント");
            // The number of dialogs after a draw isn't fixed, so all are closed; the pause gives a
            // following one time to open.
            while (DialogBehaviour.ExistsActiveDialog)
            {
                CloseDialog();
                Wait(0.4f);
            }

            Assert.Equal(gold - 50_000 * draw, Stored.Profile.money);
            // Opens the question that the next round answers with Yes. After the fifth draw it is
            // left open and answered with No below the loop.
            Tap("Front/Again");
        }

        Tap("No");
        Look("fifth");
        // Five draws must send more than five things to the present box.
        Assert.True(Stored.Presents.Count > presents + 5);
        Settle();
        Back();
        Until("Group2");
        Look("back");
        Assert.Equal(Stored.Profile.money, HeaderFooterManager.Instance.Money);
        Back();
        UntilScreen(SceneName.Home);
    }
}

/// <summary>The first piece of an equipment set is explained after the bonus.</summary>
sealed class GachaEquipmentSet : GachaWalk
{
    /// <summary>
    /// Leaves the guides unseen, so that the one about equipment sets can start.
    /// </summary>
    protected override bool KnowsGuides => false;

    protected override void Prepare(Player player, Holdings holdings) => holdings.Give(REWARD_TYPE.ORB_PIECES, 0, 300);

    protected override void Play()
    {
        Enter();
        ScrollTo("Group3/More");
        Tap("Group3/More");
        Tap("Yes");
        SkipToEnd();
        // The guide depends on a drawn piece that belongs to a set, so this is checked before
        // waiting for it.
        Assert.Contains(MngGachaData.ResultList, static result => result.Equip?.SetMst != null);
        CloseDialog();
        Until(() => NavigationUI.IsPlaying);
        Look("guide", 2);
    }
}

/// <summary>The last step of the tutorial.</summary>
sealed class GachaTutorial : GachaWalk
{
    protected override void Prepare(Player player, Holdings holdings) => player.Profile.tutorial_id = (byte)TUTORIAL_ID.GACHA;

    /// <summary>
    /// Replaces the usual arrival, because the stored tutorial step leads to the summons; taps
    /// carry the talk on until then.
    /// </summary>
    protected override void Arrive() => UntilScreen(SceneName.Gacha, 600, () =>
    {
        if (CanTap("Window/Center")) Tap("Window/Center");
        else Next();
    });

    protected override void Play()
    {
        Until(() => CanTap("Group4/Once"), meanwhile: Next);
        Look("guide");
        Tap("Group4/Once");
        Tap("Front/Close", within: 60);
        UntilSays("はじめて出会った");
        Look("help");
        TapText("閉じる");
        UntilSays("すぐに編成できます");
        TapText("閉じる");
        UntilSays("すばらしい精霊");
        Look("farewell", 2);
        UntilSays("よい夜を", 60, Next);
        // The end of the tutorial is checked only once the summons have been left, with taps going
        // on meanwhile.
        Until(() => !IsAt(SceneName.Gacha), meanwhile: Next);
        Assert.Equal((byte)TUTORIAL_ID.END, Stored.Profile.tutorial_id);
    }

    void Next()
    {
        TapAt(0, -200);
        Wait(0.4f);
    }
}
