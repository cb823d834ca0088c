namespace Velda.Walks;

/// <summary>Takes the day's stamp, thinks better of a purchase in the store, buys orbs at a second visit, and gets a late pack.</summary>
sealed class HomeOrbs : Walk
{
    const string Banner = "Strip/Image(Clone)";

    /// <summary>He is tired, and has no orbs to rest for.</summary>
    protected override void Prepare(Player player, Holdings holdings)
    {
        player.Profile.stamina = 0;
        holdings.PayOrbs(player.Profile.billing_data.free_billing_point);
    }

    /// <summary>He taps a banner as soon as it is there, and gets the stamp all the same.</summary>
    protected override void Arrive()
    {
        Until(() => IsAt(SceneName.Home), 300, GoOn);
        // In longer frames the finger might come too late.
        FrameSeconds = 1 / 120f;
        Until(() => IsAt(SceneName.LoginBonus), meanwhile: () => TapAt(PlaceOf(Banner).X, PlaceOf(Banner).Y));
        FrameSeconds = null;
        Look("stamp", 4);
        EnterHome();
    }

    protected override void Play()
    {
        var before = MngUserData.GetPlayerTotalBillingPoint;
        Tap("Stamina");
        Tap("Orbs/Use");
        Tap("Spend/Yes");
        TapText("はい");
        UntilSays("20歳以上");
        Look("age");
        Assert.False(CanTap("Orbs/Use"));
        BuyPack();
        TapText("いいえ");
        UntilSays(SystemTextKey.DlgBillingCancel.ToText());
        CloseDialog();
        Look("shop");
        CloseDialog();
        Until(() => BillingDialogManager.Instance == null);
        Assert.Equal(before, MngUserData.GetPlayerTotalBillingPoint);
        CloseDialog();

        Tap("Orbs");
        BuyPack();
        TapText("はい");
        UntilSays(SystemTextKey.DlgBillingSuccess.ToText());
        Assert.True(MngUserData.GetPlayerTotalBillingPoint > before);
        Assert.Empty(Purchase.Instance.GetPendingList());
        Assert.Contains("purchase", File.ReadAllText(Path.Combine(DataFolder.Path, "milestones.log")));
        CloseDialog();
        CloseDialog();
        Until(() => BillingDialogManager.Instance == null);
        ReceiveLatePack();
    }

    /// <summary>Asked for one pack, the store first delivers another, which has left the shop's list since it was paid for.</summary>
    void ReceiveLatePack()
    {
        var store = (LocalStore)OutsideServices.Store;
        var (late, before) = (store.Products[^1], MngUserData.GetPlayerTotalBillingPoint);
        store.Ask = (_, _) =>
        {
            store.Ask = static (_, answer) => answer(null);
            store.InitiatePurchase(late);
        };
        Tap("Orbs");
        UntilSays("20歳以上");
        var news = new AnswerWriter();
        news.ShopDataListNotify([new ShopData(1, [new ShopLineupData { shop_lineup_id = 1001 }])]);
        Protocol.ClientProtocol.dispatch(news.Text, 0, null);
        Assert.DoesNotContain(MngShopData.GetShopLineupBillingList(), offered => offered.m_Mst.ProductId == late.Id);

        TapText("20歳以上");
        Tap("Rows/Buy");
        TapText("購入する");
        UntilSays(SystemTextKey.DlgBillingSuccess.ToText());
        var pack = ShopRules.PackOf(late.Id);
        // The statuses that so large a pack reaches bring orbs of their own.
        Assert.True(MngUserData.GetPlayerTotalBillingPoint >= before + pack.Paid + pack.Free);
        Assert.Empty(Purchase.Instance.GetPendingList());
    }

    /// <summary>Up to the question of the store.</summary>
    void BuyPack()
    {
        TapText("20歳以上");
        Tap("Rows/Buy");
        TapText("購入する");
        UntilSays("お金はかかりません");
    }
}
