using System.Collections;

namespace Velda.Race;

/// <summary>Builds the course, loads all that the race can show, and makes the fighters.</summary>
public sealed class LoadState : RaceState
{
    /// <summary>Of each kind: the lanes often show the same one at once.</summary>
    const int EffectsAtHand = 3;

    static uint CourseId => MngQuestData.RaceStartData?.CourseId ?? RaceManager.DUMMY_COURSE_ID;

    public override void begin(RaceManager race) => new SingleTask
    {
        SetupRaceStage,
        SetupTutorial,
        LoadRace,
        ended => race.StartRoutine(CreateRutine(ended)),
    }.Play(() => race.ChangeState(RACE_STATE.START));

    static void SetupRaceStage(Action onCompleted)
    {
        Config.SetupRaceConfigs();
        Collection.Initilize();
        Stage.LoadStageData(CourseId, isBuilt =>
        {
            if (!isBuilt) throw new InvalidOperationException($"The course {CourseId} has no sheet");
            ProductionManager.VeldaRaceCamera.SetStageLimit(Stage.GetBlockPosition(Stage.FinalBlockIndex).X);
            if (!Config.IsSoloRace && !Config.IsGrandBoss) Config.ChangeExclusionLane(Stage.GetExclusionLanes);
            onCompleted();
        });
    }

    static void SetupTutorial(Action onCompleted)
    {
        Collection.EnableTutorialMode(MngTutorialData.IsTutorialRace);
        if (!Collection.IsTutorial)
        {
            if (MngTutorialData.IsEnd) NavigationUI.End();
            onCompleted();
            return;
        }
        Director.PreSetupTutorial(MngTutorialData.TutorialId);
        Stage.LoadTutorialData(CourseId, () =>
        {
            Config.ChangePlayerLane(Stage.EventLane);
            onCompleted();
        });
    }

    static void LoadRace(Action onCompleted)
    {
        var loads = new MultiTask
        {
            Characters.AllLoadArmat,
            Director.LoadCutInFaces,
            Characters.PlayerCtrl.PreLoadEffect,
            ended => Effects.AllLoadEffect(Config.GetUseEffectList(), ended),
            ended => Characters.PreLoadActiveSkill(Config.GetUseCardDataList(), Config.GetUseSkillList(), ended),
            ended => Characters.PreLoadSpiritBurst(Config.PlayerConfigureArray, ended),
        };
        if (Config.IsBossRace && Array.Find(Config.EnemySpawnArray, static spawn => spawn.EnemyMst.Isboss != 0) is { } boss)
            loads.Add(ended => Director.LoadBossStartTelop(boss.EnemyMst, ended));
        loads.Play(onCompleted);
    }

    /// <summary>One fighter a frame, so that the loading mark keeps turning.</summary>
    static IEnumerator CreateRutine(Action onCompleted)
    {
        foreach (var player in Config.PlayerConfigureArray)
        {
            Characters.CreatePlayer(player);
            yield return null;
        }
        foreach (var rival in Config.RivalConfigureArray)
        {
            Characters.CreateNpc(rival);
            yield return null;
        }
        if (!Config.IsSoloRace) RandomUtils.Random(Characters.NpcCtrlArray).IsNotUseSupportSkill = true;

        // Every runner meets ordinary enemies of its own; the boss's group is there once.
        foreach (var spawn in Config.EnemySpawnArray)
            for (var copies = spawn.IsBelongBoss ? 1 : Config.RivalConfigureArray.Length + 1; copies > 0; copies--)
            {
                Characters.EnemyCtrl.PreCreateEnemy(spawn);
                yield return null;
            }
        Effects.Stock(Config.GetUseEffectList(), EffectsAtHand);
        MwSoundManager.Instance?.HoldCueSheets(Config.GetUseCueSheets()).AddTo(Director);
        yield return Wait.For(Characters.CheckCharacterReady);
        onCompleted();
    }
}
