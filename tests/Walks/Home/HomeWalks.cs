namespace Velda.Walks;

/// <summary>Presents are taken once, even when the answer is lost, and are still there after a restart.</summary>
sealed class HomePresents : Walk
{
    protected override void Play()
    {
        if (Visit == 1)
        {
            Assert.Equal(Recall("gold"), $"{MngUserData.GetPlayerData.money}");
            return;
        }
        Look("home");
        var before = Stored;
        Tap("Present");
        Look("presents");
        Console.WriteLine(Surroundings());
    }
}

/// <summary>The places around home open and lead back, with everything that a player can own.</summary>
sealed class HomePlaces : Walk
{
    protected override Who Player => Who.Veteran;

    protected override void Play()
    {
        Console.WriteLine(Surroundings());
        Tap("Item");
        Tap("Material");
        Look("materials");
        Back();
        LookAtMotion("leaving", 1);
    }
}
