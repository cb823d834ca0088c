/*
 * Enters the developers' home twice, since each jump leaves it: first for the folding, the
 * displays and the race, then for the title.
 */
namespace Velda.Walks;

/// <summary>The developers' buttons: folding, the two displays, and both jumps.</summary>
sealed class HomeOfDevelopers : Walk
{
    const string Home = "Checks/DebugHome";

    protected override void Play()
    {
        Enter();
        Look("picture");
        Tap("Display");
        Assert.True(Shows("Puppet2DUIRoot") && !Shows("Character"));
        Tap("Fold");
        Assert.False(Shows("Display"));
        Look("model");
        // Unfolds the buttons again, since the folded ones are hidden and couldn't be tapped.
        Tap("Fold");
        Tap("Buttons/Race");
        UntilScreen(SceneName.Race);
        Look("race", 3);
        Assert.NotNull(Stored.Race);

        Enter();
        Tap("Buttons/Title");
        UntilScreen(SceneName.Title);
    }

    void Enter()
    {
        SceneLoader.LoadScene(Home);
        UntilScreen(Home);
    }
}
