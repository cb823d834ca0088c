namespace Velda.Walks;

/// <summary>
/// The last stamp brings a spirit that has no room, and the newcomers' fifth day two things. Then two banners lead to the summons
/// and the workshop.
/// </summary>
sealed class HomeInvitations : Walk
{
    const uint Spirit = 10202011;

    protected override void Prepare(Player player, Holdings holdings)
    {
        (player.LoginBonuses[1], player.LoginBonuses[2]) = (new(27, Day: 0), new(4, Day: 0));
        holdings.Give(REWARD_TYPE.CARD, 19901011, player.Capacities[INVENTORY_TYPE.CARD] - (uint)player.Cards.Count);
    }

    protected override void Arrive()
    {
        foreach (var words in (string[])["紅薔薇の誓い×1", "持ちきれなかった「紅薔薇の誓い」", "薔薇水×1", "金の声水晶×1"])
        {
            Until(() => Says(words), 300, GoOn);
            Look(words, 1);
        }
        EnterHome();
    }

    protected override void Play()
    {
        Assert.Contains(Stored.Presents, present => present.detail_id == Spirit);
        foreach (var (index, scene) in new[] { (2, SceneName.Gacha), (3, SceneName.Workshop) })
        {
            // The strip pages on by itself.
            var banner = Find<HomeBanner>().Node.GetComponentsInChildren<HomeBannerImage>().First(banner => banner.Index == index);
            Until(() => CanTap(banner.Node));
            Look("banner", 1);
            Tap(banner);
            UntilScreen(scene);
            Settle();
            Tap("Footer/Home");
            UntilScreen(SceneName.Home);
            Settle();
        }
    }
}
