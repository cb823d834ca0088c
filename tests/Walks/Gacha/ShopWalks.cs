/*
 * Buys in the sub menu's shop and at the counters of the item shop, then answers the questions
 * about expeditions in a scene of their own. ShopCounters is one long visit whose steps build on
 * each other: the sub menu fills the stamina and widens the spirits' box to 210, and BuyForOrbs
 * empties the one and widens the other further. Purchases are judged by the texts on the screen
 * and, for gold, by the stored profile too.
 */
namespace Velda.Walks;

/// <summary>The sub menu's shop, and then the item shops, which show what it has announced.</summary>
sealed class ShopCounters : WorkshopWalk
{
    /// <summary>
    /// One point of stamina leaves room for the first refill in the sub menu.
    /// </summary>
    protected override void Prepare(Player player, Holdings holdings)
    {
        (player.Status, player.Profile.stamina) = (4, 1);
        // Already at the limit, so both the sub menu and the orb counter have to refuse more.
        player.Capacities[INVENTORY_TYPE.EQUIP] = CMaxValue.ADD_EQUIP_INVENTORY_MAX;
        holdings.Give(REWARD_TYPE.MONEY, 0, 190_000);
        holdings.Give(REWARD_TYPE.BILLING_POINT, 0, 75);
    }

    protected override void Play()
    {
        VisitSubMenu();
        EnterFacilities();
        Tap("Shop/Entry");
        Until(() => CanTap("Members/Button"));
        Look("counters");
        BuyForGold();
        BuyForOrbs();

        Tap("BackButton");
        Tap("Members/Button");
        UntilSays("紅月の鋼");
        Look("members", 2);
        Assert.False(Says("天蚕の絹"));
        Tap("BackButton");
        GoBackTo(Workshop.Proc.ID.Facility);
        TapText("精霊石の交換所");
        TapText("召喚符");
        UntilSays("精霊石が足りません");
        Look("too few");
        CloseDialog();

        // Set before the shop is entered again, whose counters should then lack the members' one.
        // Waiting for the gold counter comes first, or the check would pass while nothing is there
        // yet.
        MngUserData.SetQ3idStatusData(new() { q3id_status = 1 });
        Tap("BackButton");
        Tap("Shop/Entry");
        Until(() => CanTap("Gold/Button"));
        Assert.False(Shows("Members/Button"));
    }

    void VisitSubMenu()
    {
        Tap("Upper/Menu");
        UntilScreen(SceneName.Menu);
        Look("menu");
        Tap("Entries/Shop");
        UntilSays("スタミナ回復");
        Look("shop");
        TapText("スタミナ回復");
        TapText("はい");
        UntilSays("スタミナが回復しました");
        CloseDialog();
        // The same purchase again, now with full stamina, has to be turned down.
        TapText("スタミナ回復");
        UntilSays("スタミナは満ちています");
        CloseDialog();
        TapText("装備の所持枠");
        UntilSays("これ以上広げられません");
        CloseDialog();
        TapText("精霊の所持枠");
        Look("extension");
        Tap("Yes");
        TapText("はい");
        UntilSays("200 → 210");
        CloseDialog();
        TapText("オーブ購入");
        Look("orbs", 2);
        CloseDialog();
        foreach (var page in (string[])["Trade", "Funds", "Terms"])
        {
            Tap($"Shop/{page}");
            Look(page, 1.5f);
            CloseDialog();
        }
    }

    void BuyForGold()
    {
        Tap("Gold/Button");
        UntilSays("月光のしずく");
        Look("gold", 2);
        Hold(Find<ItemShop.ItemShopPurchaseItem>().Node);
        Look("explained");
        CloseDialog();

        TapText("オディリアへの祝いの包み");
        Tap("Yes");
        TapText("はい");
        UntilSays("を購入しました");
        CloseDialog();

        TapText("月光のしずく");
        Settle();
        Drag("Slider/Thumb", 150, 0);
        // Where the slider stops isn't fixed, so the count is read from the window. Four presses
        // must add exactly four: 37 becomes 41.
        var count = int.Parse(Text("Window/Count"));
        for (var i = 0; i < 4; i++) Tap("Window/More");
        Assert.Equal($"{count += 4}", Text("Window/Count"));
        Look("count");
        Tap("Yes");
        TapText("いいえ");
        // Saying no at the last question keeps the chosen count.
        Assert.Equal($"{count}", Text("Window/Count"));
        Tap("Yes");
        // Read after the first purchase and before the second, whose price is checked below.
        var gold = Stored.Profile.money;
        LoseNextAnswer(FUNCTIONS.SHOP_BUY);
        TapText("はい");
        UntilSays("を購入しました", 90);
        CloseDialog();
        UntilSays($"(所持×{count})");
        // A thousand for each piece, paid once although the answer was lost: 41 pieces cost
        // 41,000, and a second charge would show here.
        Assert.Equal(gold - 1000 * count, Stored.Profile.money);

    }

    void BuyForOrbs()
    {
        Tap("BackButton");
        Tap("Orbs/Button");
        UntilSays("灯守の門出の包み");
        // The sub menu has filled the stamina. It is emptied again so that there is something for
        // the elixir to restore.
        ChangeStored((player, _) => player.Profile.stamina = 0);
        BuyOrbs();
        Look("for orbs", 2);
        TapText("灯守の門出の包み");
        Tap("Yes");
        Look("set");
        TapText("はい");
        UntilSays("を購入しました");
        CloseDialog();
        Until(() => !Says("灯守の門出の包み"));
        RestWithTheElixir();

        TapText("三夜の召喚符");
        for (var i = 0; i < 2; i++) Tap("Window/More");
        // Two presses reach the most that may be bought, and the button goes dead.
        Assert.False(CanTap("Window/More"));
        Tap("Yes");
        TapText("はい");
        UntilSays("を購入しました");
        CloseDialog();
        Wait(1);
        // The wheel turns while waiting, as the mark may lie below the rows in view. The turns
        // after it lead back up.
        Until("SoldOut", meanwhile: () => Wheel(new(0, 0), -1));
        Look("sold out", 1);
        Wheel(new(0, 0), 5);

        TapText("精霊の所持枠");
        // One press makes it two extensions of ten. The sub menu has gone from 200 to 210, so this
        // one ends at 230.
        Tap("Window/More");
        Look("box");
        Tap("Yes");
        TapText("はい");
        UntilSays("所持枠が広がりました。\n210 → 230");
        CloseDialog();
        TapText("装備の所持枠");
        UntilSays("これ以上広げられません");
        CloseDialog();
    }

    /// <summary>The only thing here that he has one of.</summary>
    void RestWithTheElixir()
    {
        UntilSays("(所持×1)");
        Tap("Header/Stamina");
        Tap("Elixir/Use");
        Tap("Use/Yes");
        TapText("はい");
        UntilSays("スタミナが回復しました");
        CloseDialog();
        // No other row says this, so its absence shows that the elixir is used up.
        Assert.False(Says("(所持×1)"));
    }

    void BuyOrbs()
    {
        Tap("Header/Orbs");
        TapText("20歳以上");
        Tap("Rows/Buy");
        TapText("購入する");
        TapText("はい");
        UntilSays(SystemTextKey.DlgBillingSuccess.ToText());
        // Two dialogs are closed: the news of the success, and the store under it.
        CloseDialog();
        CloseDialog();
        Assert.Equal($"{MngUserData.GetPlayerTotalBillingPoint}", Text("Purse/Value"));
    }
}

/// <summary>Orbs open a slot for expeditions or end one early; the question about the second goes when the time is up.</summary>
sealed class ShopExpeditionQuestions : Walk
{
    protected override string FirstScene => "Checks/Spending";

    protected override void Play()
    {
        TapText("遠征枠");
        UntilSays("3つめの遠征枠は、ランク25");
        Look("slot");
        CloseDialog();
        TapText("遠征を終える");
        UntilSays("あと1時間01分");
        Look("early");
        // The open question has to count on: a quarter of an hour off 1:01 leaves about 45
        // minutes.
        Pass(TimeSpan.FromMinutes(15));
        UntilSays("あと45分");
        Pass(TimeSpan.FromHours(1));
        // The hour is longer than what was left. Nothing is tapped, so the dialog has to close by
        // itself within two seconds.
        Until(() => !DialogBehaviour.ExistsActiveDialog, 2);
    }
}
