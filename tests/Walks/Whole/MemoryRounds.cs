using Velda.Race;

namespace Velda.Walks;

/// <summary>
/// However often a player goes round menu, missions, news and a race, the game takes no more memory. With "--look" also that of
/// the drawn pictures.
/// </summary>
sealed class MemoryRounds : RaceWalk
{
    const int Rounds = 50, Settled = 5;
    const double Growth = 1.1;

    public override bool IsLong => true;

    protected override void Play()
    {
        ReadMissionNotice();
        var settled = 0.0;
        for (var round = 1; round <= Rounds; round++)
        {
            foreach (var place in (string[])["Menu", "Mission", "Notice"])
            {
                Tap($"Upper/{place}");
                Settle();
                Draw();
                Back();
                Settle();
            }
            Start(FirstCourse);
            Draw();
            Leave();
            Draw();
            var resident = Environment.WorkingSet / 1e6;
            Console.WriteLine($"round {round}: {resident:0} MB, heap {GC.GetTotalMemory(false) / 1e6:0} MB, {Texture.Count} pictures");
            if (round == Settled) settled = resident;
        }
        Assert.InRange(Environment.WorkingSet / 1e6, 0, settled * Growth);
    }

    /// <summary>The missions tell once that there are special ones now.</summary>
    void ReadMissionNotice()
    {
        Tap("Upper/Mission");
        CloseDialog();
        Settle();
        Back();
        Settle();
    }

    static void Draw()
    {
        for (var frame = 0; frame < 20 && Window.IsOpen; frame++) Window.Step(1f / 30);
    }
}

/// <summary>Who comes home has left the pictures of every other screen behind.</summary>
sealed class MemoryOfLeftScreens : EventWalk
{
    const uint Festival = 100000, Course = 1010101;

    protected override void Play()
    {
        var held = HeldByPictures();
        foreach (var way in (string[][])[["Footer/Slayer", "Foot/Decide", "Menu/Trial/Button"], ["Footer/Formation", "Top/Support"]])
        {
            foreach (var button in way) Tap(button);
            Settle();
            GoHome();
        }
        EnterEvent(Festival);
        UntilTop();
        Tap("Buttons/Stories");
        Settle();
        GoHome();
        RaceWalk.Depart(Tables.Courses[Course], 1, []);
        Until(() => RaceWalk.IsIn(RACE_STATE.START));
        GoHome();

        void GoHome()
        {
            SceneLoader.LoadScene(SceneName.Home);
            UntilScreen(SceneName.Home);
            EnterHome();
            Assert.InRange(HeldByPictures(), 0, held * 1.05);
        }
    }

    static double HeldByPictures()
    {
        Texture.FreeUnused();
        return Texture.TotalBytes;
    }
}
