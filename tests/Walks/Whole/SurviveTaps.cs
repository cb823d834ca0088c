namespace Velda.Walks;

/// <summary>The journey with restless hands in all that a rough player in the menus never sits through.</summary>
sealed class SurviveTaps : Journey
{
    const int MostOnAScreen = 1200;

    public override bool IsLong => true;

    protected override int Seed => RoughPlay.ChosenSeed;

    protected override bool MeetsMishaps => true;

    protected override void Play()
    {
        TravelByStages(static _ => { });
        TellWhims();
    }

    /// <summary>He leaves the menus alone, where he would undo his errands, and lets most races end.</summary>
    protected override void Fidget()
    {
        var passesBy = !Shows("Footer") || IsAt(SceneName.LoginBonus);
        var isDue = TutorialStep > TUTORIAL_ID.NONE && Whims.GetValueOrDefault(SceneLoader.CurrentSceneName) < MostOnAScreen;
        if (passesBy && isDue && Whim.Next(IsAt(SceneName.Race) ? 150 : 8) == 0) ActOnWhim(Tempting());
        else Step();
    }
}
