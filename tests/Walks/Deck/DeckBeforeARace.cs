/*
 * Follows a player who leaves the course selection for the deck and for a member's detail, and
 * checks that both ways lead back to the team step. Afterwards the stamina check is called
 * directly: it must offer a rest, fill the stamina and still report the first lack instead of
 * going on to the race.
 */
namespace Velda.Walks;

/// <summary>On the way into a race the player changes his team and looks at a member; both lead back to where he was.</summary>
sealed class DeckBeforeARace : MapWalk
{
    const uint Isaura = 10000002;

    /// <summary>
    /// Without stamina the check below is bound to come out short.
    /// </summary>
    protected override void Prepare(Player player, Holdings holdings) => player.Profile.stamina = 0;

    protected override void Play()
    {
        ChooseCourse(Tables.Races[101010].RaceName, Tables.Courses[1010101].CourseName);
        UntilStep(StageSelectProc.TeamName);
        Tap("Foot/Edit");
        UntilScreen(SceneName.CharaDeck);
        Settle();
        var waiting = Scene.FindComponents<FormationShiftWaitChara>().First(card => card.CharaId == Isaura);
        Drag(PlaceOf(waiting.Node), PlaceOf("Deck1/Member2/Card"));
        TapText("決定");
        UntilScreen(SceneName.StageSelect);
        UntilStep(StageSelectProc.TeamName);
        Look("team");

        Tap("Deck1/Member2/Card");
        UntilScreen(SceneName.CharaDetailScene);
        Look("detail", after: 1);
        Back();
        Until(() => CanTap("Foot/Edit") && IsSettled);
        RestForTheRace();
    }

    /// <summary>Resting doesn't start the race by itself.</summary>
    void RestForTheRace()
    {
        var outcome = "";
        // Both callbacks add to one string, so it would show if the two of them had run.
        StaminaCheck.Check(Selection.CourseData, () => outcome += "enough", () => outcome += "short");
        TapText("回復する");
        Look("out of stamina");
        Tap("Orbs/Use");
        Tap("Spend/Yes");
        Until(() => Stored.Profile.stamina > 0 && Says("閉じる"));
        Look("rested");
        // The answer is awaited while open dialogs are closed one by one, whatever their number.
        Until(() => outcome != "", meanwhile: () =>
        {
            if (DialogBehaviour.ExistsActiveDialog) CloseDialog();
            Step();
        });
        Assert.Equal("short", outcome);
        // The stamina suffices by now, though the outcome was "short": resting and starting stay
        // separate.
        Assert.True(StaminaCheck.IsStaminaEnough(Selection.CourseData));
    }
}
