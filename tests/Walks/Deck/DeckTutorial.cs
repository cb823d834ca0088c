/*
 * Plays the guided change of a team, from the stored tutorial step to the friendship skills, and
 * compares the team that ends up stored. Play first sets the step and loads, then starts the
 * guide. From there ReadUntil taps the talk along between the moves that the guide waits for.
 */
namespace Velda.Walks;

/// <summary>The guide leads through the member change and the friendship skills.</summary>
sealed class DeckTutorial : DeckWalk
{
    protected override void Prepare(Player player, Holdings holdings)
    {
        holdings.AddCharacter(Third);
        player.NewIcons.Clear();
    }

    protected override void Play()
    {
        ChangeStored((player, _) => player.Profile.tutorial_id = (byte)TUTORIAL_ID.CHARA_TEAM);
        var isLoaded = false;
        MngLoadInfo.Send(_ => isLoaded = true);
        Until(() => isLoaded);
        MngTutorialData.StartNextTutorial();
        ReadUntil(() => Says("メンバー変更」から"));
        Look("to the members");
        ReadUntil(() => CanTap("Change"));
        FollowToShift();
        Place(Isaura, Card(1, 1));
        UntilSays("リーダーを変更できません");
        TapText("OK");
        Place(Isaura, Card(1, 2));
        // Only two of the three places are settled here, so the choice can't be confirmed until
        // Third is placed too.
        Assert.False(CanTap("Buttons/Decide"));
        Place(Third, Card(1, 3));
        Look("full");
        Tap("Decide");
        ReadUntil(() => Says("ミラさま") && Stored.Profile.tutorial_id == (byte)TUTORIAL_ID.RACE2);
        ReadUntil(() => CanTap("Friendship"));
        Tap("Friendship");
        UntilSays("ずっと効いています");
        Look("friendship skills");
        ReadUntil(() => CanTap("Close"));
        Tap("Close");
        UntilSays("意外なふたり");
        Assert.Equal([Corvin, Isaura, Third], StoredTeam(1));
    }

    void FollowToShift()
    {
        Tap("Change");
        UntilSays("あなたと走る");
        ReadUntil(() => !NavigationUI.IsPlaying);
        LookAtMotion("cursor", 2);
    }

    void ReadUntil(Func<bool> condition) => Until(condition, meanwhile: () =>
    {
        Wait(0.4f);
        // The wait may have brought the condition about, and one more tap could then carry the
        // game past it.
        if (!condition() && NavigationUI.IsPlaying) TapAt(0, 60);
    });
}
