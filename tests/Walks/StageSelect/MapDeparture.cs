/*
 * Plays one departure from start to finish. Prepare leaves the player without stamina and with an
 * injured slayer, Play goes to the team step, and ChooseTickets, MeetObstacles and SetOut follow
 * in that order. They share Selection, whose lists of owned and still unbought tickets show how
 * far a try got. The clock is shared too: the injury outlasts the half hour passed in
 * MeetObstacles and ends within the two hours passed in SetOut.
 */
using Velda.Race;

namespace Velda.Walks;

/// <summary>A team sets out against a boss with tickets, past all that can stop it.</summary>
sealed class MapDeparture : MapWalk
{
    /// <summary>
    /// Banquet and Feather are given in Prepare; Shade and Camp are not, so they have to be bought
    /// on the way.
    /// </summary>
    const uint Course = 1010303, Shade = 4405001, Banquet = 4405004, Camp = 4405003, Feather = 4404002;

    protected override void Prepare(Player player, Holdings holdings)
    {
        ClearUpTo(player, Course - 1, Tables);
        holdings.Give(REWARD_TYPE.ITEM, Banquet, 1);
        holdings.Give(REWARD_TYPE.ITEM, Feather, 4);
        holdings.Give(REWARD_TYPE.ITEM, 4201001, 1);
        player.Profile.stamina = 0;
        (player.Characters[0].chara_condition, player.Characters[0].last_condition_time) = (2,
            (uint)WalkClock.Beginning.ToUnixTimeSeconds());
    }

    protected override void Play()
    {
        EnterMap();
        UntilStep(StageSelectProc.WorldMapName);
        TapStage("Castle", 1);
        TapText("玉座への階段");
        UntilStep(StageSelectProc.CourseName);
        Look("a boss");
        TapText("玉座への階段・紅い風");
        UntilStep(StageSelectProc.TeamName);
        ChooseTickets();
        MeetObstacles();
        SetOut();
    }

    void ChooseTickets()
    {
        Tap("TeamMenu/Tickets");
        foreach (var slot in new[] { "Break", "Gourmet", "Feather", "Camp" }) Tap($"{slot}/Button");
        UntilSays("「野営の招待券」を購入しますか");
        TapText("はい");
        Look("tickets");
        CloseDialog();
        Look("tickets chosen");
        Assert.Equal([Banquet, Feather], Selection.RaceBuffItemList.Select(ticket => ticket.use_item_id));
        Assert.Equal([Shade, Camp], Selection.RaceBuffItemPurchaseList.Select(ticket => ticket.use_item_id));
    }

    void MeetObstacles()
    {
        Tap("TeamMenu/Start");
        TapText("回復する");
        UntilSays("月光のしずく");
        CloseDialog();
        Pass(TimeSpan.FromMinutes(30));

        Tap("TeamMenu/Start");
        UntilSays("養生の必要なスレイヤー");
        Look("injured");
        Back();

        // Buying comes before starting. With the purchase refused, both missing tickets stay on
        // the purchase list.
        RefuseNext(FUNCTIONS.SHOP_BUY);
        StartAndFail();
        Assert.Equal(2, Selection.RaceBuffItemPurchaseList.Count);

        // Now the purchase goes through and the start is refused, so the bought tickets have moved
        // over: 2 + 2 = 4 owned, 0 to buy.
        RefuseNext(FUNCTIONS.GET_START_RACE, RESULT_CODE.ERROR_CHARA_BUSY);
        StartAndFail();
        Assert.Equal((4, 0), (Selection.RaceBuffItemList.Count, Selection.RaceBuffItemPurchaseList.Count));
    }

    void StartAndFail()
    {
        Tap("TeamMenu/Start");
        TapText("出発する");
        // The team step is already on top when the start is tapped; without the pause UntilStep
        // could be met before the refusal arrives.
        Wait(1);
        UntilStep(StageSelectProc.TeamName);
    }

    void SetOut()
    {
        Dice.Shared = new LowestRolls();
        // The injury heals while the team waits: nobody asks about it any more.
        Assert.True(Shows("Card/Injury"));
        Pass(TimeSpan.FromHours(2));
        Assert.False(Shows("Card/Injury"));
        Tap("TeamMenu/Start");
        Until("CharaRequestProduction/Talk");
        Look("a wish", after: 1.5f);
        Until("RaceBuffProduction/Hint", meanwhile: () => TapAt(0, 0));
        Look("the feathers");
        Assert.True(Says($"見られてるよ、{Players.Name}"));
        TapAt(0, 0);
        UntilScreen(SceneName.Race);

        Until(() => RaceConfigDataManager.Instance is { IsReady: true });
        Assert.Equal(1.15f, RaceConfigDataManager.Instance.PlayerConfigureArray.Single().BasicParameter.MoveSpeed);
        var stored = Stored;
        Assert.Equal((Course, 4, true), (stored.Race!.course_id, stored.Race.buff_event_id_list.Length, stored.RaceCallsJudgment));
        var left = stored.Items[TAB_TYPE.ITEM].Where(item => item is { amount: > 0, item_id: Shade or Banquet or Camp or Feather });
        // Four feathers were given and one is left, so the start took three, and the refused one
        // before it took none for good.
        Assert.Equal([(Feather, 1u)], left.Select(item => (item.item_id, item.amount)));
        Assert.Equal(Course, Assert.Single(stored.Wishes).course_id);
    }

    /// <summary>Whatever has a chance comes to pass, a wish among it.</summary>
    internal sealed class LowestRolls() : Random(1)
    {
        /// <summary>
        /// A roll of 0 lies below any chance above zero. Next isn't overridden and goes on with the
        /// sequence of seed 1.
        /// </summary>
        public override double NextDouble() => 0;
    }
}
