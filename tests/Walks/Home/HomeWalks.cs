namespace Velda.Walks;

/// <summary>
/// Presents are taken once, even when the answer is lost, and are still there after a restart. One that expires meanwhile leaves the list.
/// </summary>
sealed class HomePresents : Walk
{
    protected override void Play()
    {
        if (Visit == 1)
        {
            Assert.Equal(Recall("gold"), $"{MngUserData.GetPlayerData.money}");
            ComeTooLate();
            return;
        }
        Look("home");
        var gold = Stored.Profile.money + Stored.Presents.Where(present => present.reward_type == (byte)REWARD_TYPE.MONEY)
            .Sum(present => present.amount);
        Tap("Upper/Present");
        Look("presents");
        LoseNextAnswer(FUNCTIONS.ACCEPT_PRESENT_LIST);
        Tap("Presents/All");
        Tap("Yes");
        Until(() => MngUserData.GetPlayerData.money == gold);
        Look("taken");
        Assert.Empty(Stored.Presents);
        Remember("gold", $"{gold}");
        ChangeStored((_, holdings) =>
            holdings.AddPresent(REWARD_TYPE.MONEY, 0, 100, "", (uint)ServerTime.ToUnixTimeSeconds() + 3600));
        Restart();
    }

    void ComeTooLate()
    {
        Tap("Upper/Present");
        UntilSays("受け取る");
        Pass(TimeSpan.FromHours(2));
        TapText("受け取る");
        UntilSays("プレゼントが見つかりませんでした");
        CloseDialog();
        Wait(1);
        Look("too late");
        Assert.True(Says("いまはプレゼントがありません"));
        CloseDialog();

        ChangeStored((_, holdings) =>
        {
            holdings.AddPresent(REWARD_TYPE.MONEY, 0, 100, "");
            holdings.AddPresent(REWARD_TYPE.MONEY, 0, 100, "", (uint)ServerTime.ToUnixTimeSeconds() + 3600);
        });
        Tap("Upper/Present");
        UntilSays("受け取る");
        Pass(TimeSpan.FromHours(2));
        Tap("Presents/All");
        Tap("Yes");
        UntilSays(SystemTextKey.DialogPresentBoxAcceptSuccess.ToText(1));
        CloseDialog();
        CloseDialog();
        AcceptAsMuchAsFits();
    }

    void AcceptAsMuchAsFits()
    {
        const uint Bouquet = 4101001;
        ChangeStored((player, holdings) =>
        {
            holdings.AddPresent(REWARD_TYPE.MONEY, 0, 100, "");
            holdings.Give(REWARD_TYPE.ITEM, Bouquet, 1100);
            // Old boxes hold several such presents. What stays of one joins the others.
            holdings.AddPresent(REWARD_TYPE.ITEM, Bouquet, 50, player.Presents[^1].message);
            player.Items[TAB_TYPE.ITEM].Single(static item => item.item_id == Bouquet).amount = 990;
        });
        Tap("Upper/Present");
        TapText("受け取る");
        UntilSays(SystemTextKey.DialogPresentBoxAcceptSuccess.ToText(1));
        Assert.All(Stored.Presents, static present => Assert.Equal(Bouquet, present.detail_id));
        CloseDialog();
        TapText("受け取る");
        UntilSays(SystemTextKey.DialogPresentBoxAcceptPartError.ToText(1));
        Look("as much as fits");
    }
}

/// <summary>The places around home open and lead back, with everything that a player can own.</summary>
sealed class HomePlaces : Walk
{
    protected override Who Player => Who.Veteran;

    protected override void Prepare(Player player, Holdings holdings) => player.Profile.stamina = 0;

    protected override void Play()
    {
        Tap("Item");
        RestOverTheItems();
        Tap("Material");
        Look("materials");
        Back();
        LookAtMotion("leaving", 1);
        foreach (var place in new[] { "Mission", "Menu", "Notice" })
        {
            Tap($"Upper/{place}");
            Settle();
            Look(place);
            Back();
        }
        Until(() => CanTap("Ways/Race"));
        GoBackWhileTheServerIsSlow();
    }

    void RestOverTheItems()
    {
        UntilSays("×20");
        Tap("Header/Stamina");
        Tap("Drop/Use");
        Tap("Use/Yes");
        TapText("はい");
        UntilSays("スタミナが回復しました");
        CloseDialog();
        Assert.True(Says("×19"));
    }

    /// <summary>The server wants to hear that the window was minimised, but the player doesn't wait for that.</summary>
    void GoBackWhileTheServerIsSlow()
    {
        LoseNextAnswer(FUNCTIONS.APP_RESUME);
        Minimise(5);
        Back();
        UntilSays(SystemTextKey.DlgAppQuiet.ToText(), 1);
    }
}

/// <summary>The profile takes what is typed at once, and no more than it keeps; the options stay as they were set.</summary>
sealed class HomeSettings : Walk
{
    protected override void Play()
    {
        Tap("Upper/Menu");
        Tap("Entries/Profile");
        Tap("Name/Change");
        Settle();
        for (var i = 0; i < 10; i++) Press(Key.Backspace);
        Type("あいうえおかきくけこさしすせそ");
        Look("name");
        Tap("NameDialog/Yes");
        Until(() => CanTap("Name/Change"));
        Assert.Equal("あいうえおかきくけこ", Text("Name/Text"));
        Look("profile");
        Back();
        Tap("Entries/Option");
        Tap("Rate/Off");
        Look("options");
    }
}
