using System.Runtime.CompilerServices;

namespace Velda.Walks;

/// <summary>
/// A player who only taps, on his way from a new account to the epilogue. He has no script, only errands: whenever he is free he does the
/// first that is due. So he finds his way again after a refusal or a restart.
/// </summary>
abstract partial class Journey : NewcomerWalk
{
    /// <summary>How often in a row an errand may change nothing before he counts as stuck.</summary>
    int Patience => MeetsMishaps ? 10 : 2;

    sealed record Errand(string Name, Action Do, [CallerMemberName] string Kind = "");

    /// <summary>A screen stands still without what he is looking for.</summary>
    sealed class Astray(string message) : Exception(message);

    readonly HashSet<uint> m_usedUp = [];

    /// <summary>The player as it stood when the errand began.</summary>
    Player m_me = null!;

    protected override bool LooksAtLines => false;

    protected override bool SkipsStories => true;

    /// <summary>Where all goes well, he never has to begin an errand anew.</summary>
    protected virtual bool MeetsMishaps => false;

    /// <summary>The kinds of errand that have come to something, and what he has won on the way.</summary>
    protected HashSet<string> Deeds { get; } = [];

    /// <summary>Takes him as far as he is to go.</summary>
    protected void Travel(Func<Player, bool> isThere)
    {
        FollowTutorial();
        for (var fruitless = 0; !isThere(m_me = Stored);)
        {
            var (errand, before) = (NextErrand(), Progress());
            Console.WriteLine($"{ServerTime:dd HH:mm} {errand.Name}");
            Try(errand);
            Rest(1200);
            Belongings.AssertSame(Belongings.OnServer(Stored), Belongings.OnClient());
            fruitless = Progress() == before ? fruitless + 1 : 0;
            if (fruitless == 0) Deeds.Add(errand.Kind);
            NoteThings();
            Assert.True(fruitless < Patience, $"He gets nowhere with: {errand.Name}");
            AfterErrand();
        }
    }

    /// <summary>What has been used up and is won again has to count like before.</summary>
    void NoteThings()
    {
        var held = HeldBy(Stored).ToHashSet();
        if (held.Overlaps(m_usedUp)) Deeds.Add("WonAgain");
        m_usedUp.UnionWith(HeldBy(m_me).Except(held));

        static IEnumerable<uint> HeldBy(Player player) =>
            Belongings.HeldBy(player).Where(thing => thing.Amount > 0).Select(thing => thing.Id);
    }

    /// <summary>Where a mishap has silenced the guide, he goes home to find her again.</summary>
    void FollowTutorial()
    {
        for (var silences = 0; ; silences++)
        {
            var since = Clock.RealNow;
            FollowUntil(() => TutorialStep == TUTORIAL_ID.END || Clock.RealNow - (since = IsFree ? since : Clock.RealNow) > 30,
                "the tutorial's end", 1500);
            if (TutorialStep == TUTORIAL_ID.END) break;
            Console.WriteLine($"   nobody guides him at {TutorialStep}");
            Assert.True(MeetsMishaps && silences < 10, "He is lost in the tutorial");
            Tap("Footer/Home");
        }
        Rest();
    }

    /// <summary>All the way, with a halt after each stage that he has yet to win.</summary>
    protected void TravelByStages(Action<uint> halt)
    {
        foreach (var stage in Story.Where(row => row.SoloFlag == 0).GroupBy(row => CourseMap.StageOf(row.CourseId), row => row.CourseId))
        {
            if (KeptPlayer?.Courses.ContainsKey(stage.Last()) == true) continue;
            Travel(player => player.Courses.ContainsKey(stage.Last()));
            halt(stage.Key);
        }
        Travel(player => player.Courses.ContainsKey(LastCourse));
    }

    protected virtual void AfterErrand() { }

    Errand NextErrand() => Lesson() ?? Presents() ?? Missions() ?? Summons() ?? BetterCard() ?? Support() ?? Awakening() ?? Shopping()
        ?? Combining() ?? BetterPiece() ?? Crafting() ?? Enhancing() ?? Gifts() ?? TouchGame() ?? Reading() ?? Friend() ?? Expedition()
        ?? EventRewards() ?? Event() ?? Race();

    string Progress() => string.Concat([.. Belongings.OnServer(Stored), .. StoredRelations.Select(relation => $"{relation.Status}")]);

    void Try(Errand errand)
    {
        try
        {
            errand.Do();
        }
        catch (Astray) when (MeetsMishaps)
        {
            Console.WriteLine("   begins anew");
        }
    }

    /// <summary>Taps one button after the other.</summary>
    void Choose(params string[] paths)
    {
        foreach (var path in paths) Choose(() => FindAll(path), path);
    }

    /// <summary>One that is open already doesn't answer.</summary>
    void ChooseTab(string path)
    {
        Rest();
        TryTap(path);
    }

    void ChooseText(string caption) => Choose(() => Captioned(caption), caption, ScrollOn);

    /// <summary>Taps an entry of a list.</summary>
    void Choose<T>(Func<T, bool> fits, Func<T, SceneComponent>? button = null) where T : SceneComponent => Choose(
        () => Scene.FindComponents<T>().Where(entry => entry.IsRunning && fits(entry))
            .Select(entry => (button?.Invoke(entry) ?? entry).Node),
        typeof(T).Name, ScrollOn);

    /// <summary>On the way there he does what he is asked to.</summary>
    /// <param name="search">Brings other things into view; it is told for how many seconds he has been looking.</param>
    void Choose(Func<IEnumerable<SceneNode>> buttons, string what, Action<double>? search = null)
    {
        var since = Clock.RealNow;
        Tap(() => IsSettled ? buttons() : [], what, 300, () =>
        {
            if (!IsFree)
            {
                if (DialogBehaviour.ActiveStack.All(dialog => dialog.CanInput())) Follow();
                since = Clock.RealNow;
            }
            else if (Clock.RealNow - since > 20) throw new Astray($"He finds no {what}");
            else if (Clock.RealNow - since > 2) search?.Invoke(Clock.RealNow - since);
            Wait(0.2f);
        });
        Wait(0.3f);
    }

    /// <summary>To the end of a list, and back to its top.</summary>
    void ScrollOn(double seconds) => Wheel(new(0, -150), seconds < 10 ? -2 : 2);

    /// <summary>By way of home, so that every screen opens at its top.</summary>
    void FromHome(params string[] paths)
    {
        if (!IsAt(SceneName.Home) || !CanTap("Ways/Race")) GoHome();
        Choose(paths);
    }

    /// <summary>Home has news only for who comes from elsewhere.</summary>
    protected void ComeHomeAnew()
    {
        FromHome("Upper/Menu");
        GoHome();
    }

    void GoHome()
    {
        Choose("Footer/Home");
        Rest();
    }

    /// <summary>He pays for no second chance: what he wins, he wins at one go.</summary>
    protected override bool Answer()
    {
        if (Shows("RushResult/Frame") && CrimsonRush.CrimsonRushRoot.Instance.Score.KillBossRemainTime > 0) Deeds.Add("Rush");
        return Array.Exists(s_secondChances, TryTap) || base.Answer();
    }

    static readonly string[] s_secondChances = ["Continue/Frame/Window/No", "OrbDialog/Frame/Window/No"];

    protected override void Act()
    {
        var isTaught = !MngTutorialData.IsEnd || !SUB_TUTORIAL_ID.EVO_CARD.IsUnlock();
        if (isTaught || AdvManager.IsPlaying || Shows("CrimsonRush/Screen/Display")) base.Act();
        else if (IsAt(SceneName.Race) && Scene.FindComponent<Race.AutoButtonUI>() is { } auto) LetRun(auto);
        else if (TryTap("Front/Skip")) Wait(0.5f);
        else if (!Array.Exists(s_menus, IsAt) || CanTap("Controls/Skip") || Touchable().Count() < 3) base.Act();
    }

    /// <summary>Screens full of buttons, on which he doesn't tap blindly.</summary>
    static readonly string[] s_menus =
    [
        SceneName.StageSelect, SceneName.CharaDeck, SceneName.Gacha, SceneName.Workshop, SceneName.Expedition, SceneName.SlayerRoom,
        SceneName.Menu, SceneName.Episode,
    ];

    /// <summary>Some lessons have to be played by hand.</summary>
    void LetRun(Race.AutoButtonUI auto)
    {
        m_glances++;
        if (Velda.Race.ProductionManager.CharacterManager.PlayerCtrl.RankNum == 1) m_glancesAhead++;
        if (!auto.IsAutoOn && !TryTap("Display/Auto")) base.Act();
        else if (Velda.Race.ProductionManager.IsGameEndCondition) base.Act();
    }
}
