namespace Velda.Walks;

/// <summary>The hundredth journey earns a title: the home tells of it, and the profile can wear it.</summary>
sealed class HomeTitles : ExpeditionWalk
{
    const uint Guide = 5;

    protected override void Prepare(Player player, Holdings holdings) =>
        new MissionRules(Tables, player, WalkClock.Beginning).Count(Deed.SendExpedition, 99);

    protected override void Play()
    {
        EnterExpeditions();
        Tap("Empty/Select");
        ChooseSlayer(Aldris);
        GoAlone();
        Tap("Missions/Mission");
        Tap("Depart");
        Until("Top/Running", meanwhile: () => TapAt(0, 0));
        Settle();
        Tap("Footer/Home");
        UntilSays("旅路の案内人");
        Look("earned");
        Tap("Window/Ok");
        Tap("Upper/Menu");
        Tap("Entries/Profile");
        Tap("Profile/ChangeTitle");
        Settle();
        Look("titles");
        Assert.Contains(Guide, Stored.Titles.Select(static title => title.title_id));
    }
}

/// <summary>Whose deeds are older than the rules that reward them has the rewards on entering the game.</summary>
sealed class HomeOfOldHand : Walk
{
    protected override void Prepare(Player player, Holdings holdings) =>
        new MissionRules(Tables, player, WalkClock.Beginning).Count(Deed.SendExpedition, 100);

    protected override void Play() => Assert.Equal(3, Stored.Titles.Count);
}
