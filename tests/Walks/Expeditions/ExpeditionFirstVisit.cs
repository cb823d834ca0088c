/*
 * Plays in two visits. The first finds the button locked, unlocks the lessons in the store and
 * restarts, which begins Play anew with another visit number. The second gets past two refused
 * requests, follows the guide, and goes forward to a mission and back again step by step.
 */
namespace Velda.Walks;

/// <summary>The button before and after the workshop's lesson, the guide, and a server that cannot tell the lists.</summary>
sealed class ExpeditionFirstVisit : ExpeditionWalk
{
    protected override Who Player => Who.Graduate;
    protected override bool KnowsGuides => false;

    protected override void Prepare(Player player, Holdings holdings)
    {
        player.Courses[1010101] = new("100", 1, 60_000);
        var lessons = player.Profile.sub_tutorial_id.ToCharArray();
        // The lessons are kept as a string with one character each, at the index of the lesson's
        // number. Only the workshop's is replaced by the sign for locked.
        lessons[(int)SUB_TUTORIAL_ID.WORK_SHOP] = Lessons.All(SUB_TUTORIAL_STATUS.LOCK)[0];
        player.Profile.sub_tutorial_id = new(lessons);
    }

    protected override void Play()
    {
        if (Visit == 0)
        {
            Tap("Expedition");
            Until(() => DialogBehaviour.ExistsActiveDialog || NavigationUI.IsPlaying);
            Look("locked");
            Assert.Empty(Stored.ToldExpeditions);
            ChangeStored((player, _) => player.Profile.sub_tutorial_id = Lessons.All(SUB_TUTORIAL_STATUS.UNLOCK));
            Restart();
        }
        // Both refusals must be set before the tap that sends the requests. Each brings a window
        // of its own, hence two taps on the centre.
        RefuseNext(FUNCTIONS.GET_EXPEDITION_INFO);
        RefuseNext(FUNCTIONS.GET_EXPEDITION_FRIEND_LIST);
        Tap("Expedition");
        Tap("Window/Center");
        Tap("Window/Center");
        Until(() => IsAt(SceneName.Expedition) && NavigationUI.IsPlaying);
        Look("guide", 1.5f);
        Until(() => CanTap("Empty/Select"), meanwhile: GoOn);
        Tap("Empty/Select");
        ChooseSlayer(Isaura);
        Assert.False(CanTap("Partner/Card"));
        GoAlone();
        Until(() => CanTap("Missions/Detail"));
        Look("first missions");
        Tap(Scene.FindComponents<ExpeditionListItem>().First(row => row.ExpeditionId == 13));
        UntilSays("お約束は、できかねます");
        Look("poor chances");

        // The screens stand in the order in which Back uncovers them, the reverse of the way in.
        foreach (var screen in new[] { "Missions/Detail", "Partner/Nobody", "Slayers/Slayer", "Empty/Select" })
        {
            Settle();
            Back();
            Until(() => CanTap(screen));
        }
        Back();
        UntilScreen(SceneName.Home, meanwhile: GoOn);
        EnterExpeditions();
        // The guide has been seen on the way in, so a second entry must not start it again.
        Assert.False(NavigationUI.IsPlaying);
    }
}
