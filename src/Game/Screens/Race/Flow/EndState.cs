using System.Collections;

namespace Velda.Race;

/// <summary>Tells the server how the race went, shows goal and rank, and leaves for the next screen.</summary>
public sealed class EndState : RaceState
{
    public override void begin(RaceManager race) => race.StartRoutine(Play());

    static IEnumerator Play()
    {
        yield return Director.IsGameOver ? Wait.Seconds(Times.GetContinueStepTime(CONTINUE_STEP.GAME_OVER_END)) : StageClear();

        NavigationUI.SetAutoUnLoad(true);
        RaceManager.RestoreSettings();
        MwSoundManager.StopAll();
        MwSoundManager.RemoveAllCueSheet(ignore_bgm: false);
        yield return RaceWait.For(static ended => LevelLoader.UnLoad(SceneName.CrimsonRush, ended));
        yield return Director.IsStageClear && MngJudgmentData.IsAppeared ? LeaveForJudgment()
            : Leave(Director.IsRetire ? SceneName.StageSelect : SceneName.QuestResult);
    }

    static IEnumerator StageClear()
    {
        var (isSent, isJingleOver) = (false, Config.IsGrandBoss);
        Collection.CalcStageClerResult();
        MngProofData.SetSpiritBurstGaugeData(Characters.PlayerCtrl.SpiritBurstEnergy);
        Collection.SendRaceResult(() => isSent = true);
        if (Config.IsGrandBoss)
        {
            MwSoundManager.StopBGM();
            yield return Wait.Seconds(Times.GetGrandBossStepTime(GRAND_BOSS_STEP.GRAND_BOSS_END));
        }
        else
        {
            yield return Celebrate(() => isJingleOver = true);
        }
        yield return Wait.Seconds(Times.GetGoalStepTime(GOAL_STEP.GOAL_FADE));
        yield return Wait.For(() => isSent && isJingleOver);
    }

    static IEnumerator Celebrate(Action onJingleEnded)
    {
        yield return Wait.Seconds(Times.GetGoalStepTime(GOAL_STEP.GOAL_JINGLE));
        MwSoundManager.StopBGM();
        Director.PlayEndJingle(onJingleEnded);
        yield return Wait.Seconds(Times.GetGoalStepTime(GOAL_STEP.GOAL_TELOP));
        yield return RaceWait.For(Director.GoalTelopUI);
        if (Config.IsSoloRace) yield break;
        yield return Wait.Seconds(Times.GetGoalStepTime(GOAL_STEP.GOAL_RANK));
        yield return RaceWait.For(Director.RankTelopUI);
    }

    static IEnumerator LeaveForJudgment()
    {
        Director.PreAllDestroy();
        yield return RaceWait.For(Director.PlayJudgmentTelop);
        ClearAway();
        Judgment.JudgmentScene.LoadLevel();
    }

    static IEnumerator Leave(string scene)
    {
        yield return RaceWait.For(Director.PlayEndFade);
        FadeManager.CompleteFadeOut();
        Director.PreAllDestroy();
        ClearAway();
        SceneLoader.LoadScene(scene);
    }

    static void ClearAway()
    {
        Director.AllDestroy();
        Global.ResourcesUnload(immediately: false, null);
    }
}
