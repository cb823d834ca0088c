/*
 * Checks the map with the lessons locked, then enters it at two steps of the tutorial. EnterAt
 * rewrites the stored step and loads the map again; UntilPointedAt reads on until the guide has
 * lifted a button, and hands that node back for the tap. The RACE1 round follows the guide through
 * to the race.
 */
namespace Velda.Walks;

/// <summary>In the tutorial, guides point at marker, race, course and start, and nothing else can be done.</summary>
sealed class MapGuides : MapWalk
{
    protected override void Prepare(Player player, Holdings holdings) =>
        player.Profile.sub_tutorial_id = Lessons.All(SUB_TUTORIAL_STATUS.LOCK);

    protected override void Play()
    {
        EnterMap();
        UntilStep(StageSelectProc.WorldMapName);
        Look("locked");
        Tap("Buttons/Events");
        UntilSays("イベントに参加できます");
        CloseDialog();
        Tap("Buttons/Challenge");
        UntilSays("チャレンジに挑めるようになります");
        CloseDialog();

        EnterAt(TUTORIAL_ID.TOUCH_SKINSHIP);
        LookAtMotion("the flight", 8);
        UntilPointedAt("Slayer");
        Look("to the room");
        Wait(1.5f);
        Assert.True(MwSoundManager.IsPlaying(MwSoundManager.SOUND_TYPE.BGM));
        NavigationUI.SkipEnd();

        EnterAt(TUTORIAL_ID.RACE1);
        // Race and course rows are both named Body, so the name comes twice: marker, race, course,
        // start.
        foreach (var button in new[] { "Button", "Body", "Body", "Start" })
        {
            var lifted = UntilPointedAt(button);
            Look(button, after: 0.8f);
            Assert.False(CanTap("Footer/Home"));
            // The node itself is tapped, as its name may fit other buttons too.
            Tap(lifted);
            Wait(0.5f);
        }
        UntilScreen(SceneName.Race, meanwhile: ReadAnyStory);
        Assert.Equal(1010001u, Stored.Race!.course_id);
    }

    void EnterAt(TUTORIAL_ID step)
    {
        SceneLoader.LoadScene(SceneName.Home);
        UntilScreen(SceneName.Home);
        // The step is changed while home stands, and Send comes before the map is loaded, so that
        // the map starts from the changed player.
        ChangeStored((player, _) => player.Profile.tutorial_id = (byte)step);
        MngLoadInfo.Send(_ => SceneLoader.LoadScene(SceneName.StageSelect));
        UntilScreen(SceneName.StageSelect);
    }

    /// <summary>Reads on until the guide lifts a button of this name out of the dimmed screen.</summary>
    SceneNode UntilPointedAt(string button)
    {
        Until(() => Lifted() != null, 120, Read, button);
        return Lifted()!;

        SceneNode? Lifted() => FindAll(button).FirstOrDefault(node => node.Transform.Parent!.Name.StartsWith("Lift"));
    }
}
