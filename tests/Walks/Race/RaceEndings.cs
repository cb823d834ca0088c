/*
 * Ends races in the ways other than reaching the goal: falling, giving up, and a win that arrives
 * in the midst of either. Play runs the three cases in turn, each with its own race from Start to
 * the stored result. Refused calls are arranged just before the tap that sends them.
 * WinByALateBlow reports a victory directly, and whether it counts depends on whether the game is
 * already over.
 */
using Velda.Race;

namespace Velda.Walks;

/// <summary>The menu, giving up, going on for orbs, and losing.</summary>
sealed class RaceEndings : RaceWalk
{
    const string Menu = "MenuDialog/Frame/Window";

    protected override void Prepare(Player player, Holdings holdings) => FormTeam(player, holdings);

    protected override void Play()
    {
        Fall();
        WinWhileGivingUp();
        GiveUp();
    }

    void Fall()
    {
        Start(1040101);
        var leader = Runner;
        // No swap is asked for, so a change of runner shows that another member has taken over
        // from the leader.
        Until(() => Runner != leader, 90);
        LookAtMotion("replaced", 1.5f, 6);
        Until(() => IsWipedOut, 120);
        Look("continue");
        // Read before the refusal and its cancelling, so the later check also proves that these
        // cost nothing: from 20 orbs, only the accepted offer leads to 15.
        var orbs = MngUserData.GetPlayerTotalBillingPoint;
        Tap("Continue/Frame/Window/No");
        TapText("キャンセル");
        Tap("Continue/Frame/Window/Yes");
        Until(() => Array.TrueForAll(Team.GetPlayerList(), member => !member.IsDead));
        LookAtMotion("revived", 1.5f, 6);
        Assert.Equal(orbs - 5, MngUserData.GetPlayerTotalBillingPoint);
        Until(() => IsWipedOut, 120);
        RefuseNext(FUNCTIONS.SET_RACE_CONTINUE);
        Tap("Continue/Frame/Window/Yes");
        TapText("確認");
        TapText("OK");
        Until(() => Director.IsGameOver);
        // The game is over by now, so this victory must change nothing; the empty rewards below
        // prove it.
        WinByALateBlow();
        Finish();
        Assert.Empty(Stored.LastRace!.Result.race_reward_data);
    }

    void WinWhileGivingUp()
    {
        Start(FirstCourse);
        Pause(() => Tap("Display/Menu"));
        Tap($"{Menu}/GiveUp");
        UntilSays(SystemTextKey.DialogGiveupConfirm.ToText());
        // The victory comes while the question is still open. Confirming it afterwards must
        // neither end the game nor take the rewards.
        WinByALateBlow();
        TapText("OK");
        Wait(1);
        Assert.False(Director.IsGameOver);
        Finish();
        Assert.NotEmpty(Stored.LastRace!.Result.race_reward_data);
    }

    /// <summary>What a boss reports who falls to a blow that was already on its way.</summary>
    static void WinByALateBlow()
    {
        Director.ChangePreStageCler();
        Director.ChangeStageCler();
    }

    void GiveUp()
    {
        Start(FirstCourse);
        Pause(() => Tap("Display/Menu"));
        Look("menu");
        Tap($"{Menu}/Skills");
        Look("skills");
        CloseDialog();
        Tap($"{Menu}/Close");
        // The menu must open in three ways: by its button, by Back and by a return from the
        // background. It is closed after the second, and left open after the third for giving up.
        Pause(Back);
        CloseDialog();
        Pause(() => Minimise(60));

        Tap($"{Menu}/GiveUp");
        Look("sure");
        // Only the next call is refused, so the retry below goes through and the race ends.
        RefuseNext(FUNCTIONS.SET_RACE_RETIRE);
        TapText("OK");
        Look("refused", 1.5f);
        TapText("リトライ");
        Until("Telops/GameOver");
        var place = Runner.Position;
        Back();
        // After the game is over, Back must not bring the menu up: IsOpening is true, yet neither
        // the window nor its fade may show.
        Assert.True(Find<MenuDialogUI>().IsOpening);
        Assert.False(Shows(Menu) || Shows("MenuDialog/Frame/Fade"));
        Look("game-over", 1);
        UntilSays("OK");
        Look("tip");
        Assert.Equal(place, Runner.Position);
        TapText("OK");
        Until(() => IsAt(SceneName.StageSelect));
        Assert.Null(Stored.Race);
    }

    /// <summary>
    /// Opens the menu by the given action and proves that the race stands still: one second later
    /// the runner must be at the same place, with the timer stopped.
    /// </summary>
    void Pause(Action open)
    {
        Wait(1);
        open();
        Until(() => CanTap($"{Menu}/Close"));
        var place = Runner.Position;
        Wait(1);
        Assert.Equal(place, Runner.Position);
        Assert.False(ProductionManager.CollectionSystem.IsRaceTimerRunning);
    }
}
