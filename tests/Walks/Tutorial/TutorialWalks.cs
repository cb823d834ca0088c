namespace Velda.Walks;

/// <summary>A new player, from the title to the end of the tutorial and through the two lessons about spirits.</summary>
sealed class TutorialWhole : NewcomerWalk
{
    public override bool HasEmptyDevice => true;

    static string Cache => Path.Combine(DataFolder.Path, "AbCache");

    static long Downloaded =>
        new DirectoryInfo(DataFolder.Path).EnumerateFiles("*", SearchOption.AllDirectories).Sum(file => file.Length) >> 20;

    /// <summary>Bundles that no download has brought: they are missing in the table TutorialLoadAssetbundle.</summary>
    static IEnumerable<string> FetchedOnDemand => Directory.EnumerateFiles(Cache, "*", SearchOption.AllDirectories)
        .Select(file => Path.ChangeExtension(Path.GetRelativePath(Cache, file), null))
        .Where(bundle => !SaveDataManager.Instance.AssetBundleSaveData.IsHasData(bundle));

    protected override void Play()
    {
        FollowUntil(() => Scene.FindComponent<PrologueSoundPlayer>() != null, "the prologue");
        Look("prologue", after: 3);
        foreach (var step in Enum.GetValues<TUTORIAL_ID>()[1..])
        {
            FollowUntil(() => TutorialStep == step, step.ToString());
            Console.WriteLine($"{step} after {Clock.RealNow:0} s, with {Downloaded} MB");
        }
        Assert.Empty(FetchedOnDemand);
        FollowSpiritLessons(() => SUB_TUTORIAL_ID.EVO_CARD.IsUnlock() && Says("いっしょに走りましょう"));
        FollowUntil(() => !NavigationUI.IsPlaying, "the guide's last words");
        CheckHoldings();
        Console.WriteLine($"The lessons end with {Downloaded} MB");
        Tap("Footer/Home");
        EnterHome();
    }
}

/// <summary>
/// The same, but the game is killed whenever the server has heard of a step, and in the middle of those that take or give.
/// </summary>
sealed class TutorialRestarts : NewcomerWalk
{
    static readonly (string Name, Func<bool> IsThere)[] s_stops =
    [
        At(TUTORIAL_ID.PROLOGUE),
        At(TUTORIAL_ID.CHARA_SELECET),
        At(TUTORIAL_ID.RACE1),
        ("the first race", () => IsAt(SceneName.Race)),
        At(TUTORIAL_ID.CARD_UPDATE),
        At(TUTORIAL_ID.CHARA_TEAM),
        At(TUTORIAL_ID.RACE2),
        ("the second race", () => IsAt(SceneName.Race)),
        At(TUTORIAL_ID.TOUCH_SKINSHIP),
        ("the touch game's reward", () => Shows("RewardDialog/Ok")),
        At(TUTORIAL_ID.GIFT),
        At(TUTORIAL_ID.GACHA),
        At(TUTORIAL_ID.END),
    ];

    protected override bool LooksAtLines => false;

    protected override bool SkipsStories => true;

    static (string, Func<bool>) At(TUTORIAL_ID step) => (step.ToString(), () => TutorialStep == step);

    protected override void Play()
    {
        if (Visit < s_stops.Length)
        {
            FollowUntil(s_stops[Visit].IsThere, s_stops[Visit].Name);
            Console.WriteLine(s_stops[Visit].Name);
            Restart();
        }
        var lesson = Visit == s_stops.Length ? SUB_TUTORIAL_ID.COMBINE_CARD : SUB_TUTORIAL_ID.EVO_CARD;
        FollowSpiritLessons(() => lesson.IsUnlock());
        if (lesson == SUB_TUTORIAL_ID.COMBINE_CARD) Restart();
        CheckHoldings();
    }
}

/// <summary>Neither stray touches, nor the back key, nor a server that refuses each step once lead the player off the way.</summary>
sealed class TutorialRough : NewcomerWalk
{
    public static readonly FUNCTIONS[] Refused =
    [
        FUNCTIONS.UPDATE_TUTORIAL, FUNCTIONS.GET_START_RACE, FUNCTIONS.SET_RACE_RESULT,
        FUNCTIONS.UPDATE_MAIN_CARD, FUNCTIONS.UPDATE_CHARA_TEAM,
        FUNCTIONS.START_TOUCH_SKINSHIP, FUNCTIONS.UPDATE_TOUCH_SKINSHIP, FUNCTIONS.UPDATE_GIFT_CHARA,
        FUNCTIONS.GET_GACHA_LIST, FUNCTIONS.RUN_GACHA,
    ];

    protected override int Seed => int.Parse(Environment.GetEnvironmentVariable("ROUGH_SEED") ?? "1");

    protected override bool LooksAtLines => false;

    protected override bool SkipsStories => true;

    Random Hand => field ??= new(Seed);

    protected override void Fidget()
    {
        var whim = TutorialStep > TUTORIAL_ID.PROLOGUE ? Hand.Next(12) : -1;
        if (whim == 0) Back();
        else if (whim is 1 or 2) TapAt(Hand.Next(-280, 280), Hand.Next(-500, 500));
        else Step();
    }

    protected override void TapLifted(string button)
    {
        Drag(button, Hand.Next(-255, 255), Hand.Next(-255, 255));
        base.TapLifted(button);
    }

    protected override void Play()
    {
        foreach (var request in Refused) RefuseNext(request);
        foreach (var step in Enum.GetValues<TUTORIAL_ID>()[1..]) FollowUntil(() => TutorialStep == step, step.ToString());
    }
}

/// <summary>Whatever the server refuses once, the guide goes on: nobody has to look for her.</summary>
sealed class TutorialRefused : NewcomerWalk
{
    protected override bool LooksAtLines => false;

    protected override bool SkipsStories => true;

    protected override void Play()
    {
        foreach (var request in TutorialRough.Refused) RefuseNext(request);
        FollowGuideTo(TUTORIAL_ID.CHARA_TEAM);
        // The first time the deck has sent the teams by itself.
        RefuseNext(FUNCTIONS.UPDATE_CHARA_TEAM);
        FollowGuideTo(TUTORIAL_ID.END);
        RefuseNext(FUNCTIONS.COMBINE_CARD);
        RefuseNext(FUNCTIONS.EVO_CARD);
        FollowSpiritLessons(() => SUB_TUTORIAL_ID.EVO_CARD.IsUnlock());
    }

    void FollowGuideTo(TUTORIAL_ID step)
    {
        var since = Clock.RealNow;
        FollowUntil(() =>
        {
            if (!IsFree) since = Clock.RealNow;
            Assert.True(Clock.RealNow - since < 30, $"Nobody guides him at {TutorialStep}");
            return TutorialStep == step;
        }, step.ToString(), 1500);
    }
}

/// <summary>The second player of a server has an even id, and finds the other card.</summary>
sealed class TutorialOtherCard : NewcomerWalk
{
    const uint Card = 10102021;

    protected override bool LooksAtLines => TutorialStep == TUTORIAL_ID.CARD_UPDATE;

    protected override bool SkipsStories => TutorialStep != TUTORIAL_ID.CARD_UPDATE;

    protected override void Play()
    {
        if (Visit == 0)
        {
            RegisterSomebodyElse();
            FollowUntil(() => TutorialStep == TUTORIAL_ID.CARD_UPDATE, "the first race's end");
            // An ordinary log-in tells the client less than a registration.
            Restart();
        }
        FollowUntil(() => CanTap("AcquireCardUI/Close"), "the card");
        Assert.True(Says(Tables.Cards[Card].CardName));
        FollowUntil(() => TutorialStep == TUTORIAL_ID.CHARA_TEAM, "the team");
        Assert.Equal(Stored.Cards.Single(held => held.card_id == Card).card_uniqid, StoredSlayer(Corvin).card_uniqid);
    }
}
