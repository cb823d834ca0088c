using System.Collections;
using Velda.Judgment;

namespace Velda.Race;

/// <summary>From the loaded scene to the running race: curtain, tickets, the rivals' entrance and the start signal.</summary>
public sealed class StartState : RaceState
{
    /// <summary>The rivals stand on the line when the signal is over.</summary>
    const float TelopDelay = 0.8f;
    const int StartTelop = 0;

    static PlayerController Player => Characters.PlayerCtrl;

    public override void begin(RaceManager race)
    {
        SetupSound();
        ScreenSleep.SetSleepMode(ScreenSleep.Never);
        if (Config.IsBossRace)
        {
            ProductionManager.VeldaRenderTextureCamera.SetupRenderTexture();
            Characters.SetBossSubjugationCallback(Director.ChangeStageCler, Director.ChangePreStageCler);
        }
        Characters.SetSwitchSpiritBurstCallback(static isBursting => Director.HoldForCutIn(isBursting));

        var path = Stage.GetCharaBlockPositionArray();
        StartControllers(path);
        Director.ChangeTutorialMode(MngTutorialData.TutorialId);
        FollowRaceClock();
        if (Config.IsGrandBoss) SetupGrandBoss(path[^1]);
        Characters.CharacterUpdate();
        PreCreateEffect();
        race.StartRoutine(Play(race));
    }

    static void SetupSound()
    {
        MwSoundManager.RemoveAllCueSheet(ignore_bgm: false);
        MwSoundManager.StopBGM();
        // The first enemies wake behind the curtain.
        MwSoundManager.Mute(MwSoundManager.SOUND_TYPE.SE, true);
    }

    static void StartControllers(Vector3[] path)
    {
        Characters.SetStagePath(path);
        Characters.StartControllers();
        if (Config.IsGrandBoss) return;
        Player.StartAutoButton();
        Characters.EnemyCtrl.CreateEenemyPositionUI();
    }

    static void FollowRaceClock()
    {
        var clock = RaceTimeManager.Instance;
        clock.ChangeTimeScaleEvent += Characters.SetWorldTimeScale;
        clock.ChangeTimeScaleEvent += Effects.SetWorldTimeScale;
        clock.ChangeTimeScaleEvent += static scale =>
        {
            Collection.SetSystemRaceTimer(isRunning: scale > 0f && !Characters.IsAssisting);
            if (scale > 0f) ProductionManager.TalkUI.Resume();
            else ProductionManager.TalkUI.Pause();
        };
    }

    static void SetupGrandBoss(Vector3 endPos)
    {
        SoundDataKey.BGM_BOSS02.PlayBgm(useFade: false);
        Director.ChangeGrandBossMode(endPos);
        Characters.CallWakeupBoss();
        Characters.GetMainBossEnemy()!.EndBossBattleMode();
        Player.SetBossUseSkillButtonEnable();
    }

    /// <summary>Fills the pools with what the first fights show.</summary>
    static void PreCreateEffect()
    {
        var settings = RaceConfigDataManager.RaceSettings;
        Effects.Stock([settings.EnemyAppearEffectId], Config.RivalConfigureArray.Length + 1);
        Effects.Stock([settings.EnemyDeathEffectId, settings.BuffSpeedEffectId, settings.BuffAttackEffectId], 1);
    }

    static IEnumerator Play(RaceManager race)
    {
        yield return null;
        yield return null;
        FadeManager.CompleteFadeIn();
        SceneLoader.LoadEndScene(0f);
        yield return RaceWait.For(Director.PlayStartSceneFadeOut);
        MwSoundManager.Mute(MwSoundManager.SOUND_TYPE.SE, false);
        MwSoundManager.StopSe();
        yield return RaceWait.For(Director.StartBuffTelopEffect);

        Clock.TargetFrameRate = SaveDataManager.GetTargetFrameRate(SaveDataManager.Instance.OptionSaveData.m_FPSRate60);
        TapEffectManager.SetCurrentTapEffect(TapEffectManager.TapEffectType.Race);
        ProductionManager.AnnounceUI.IsAnnounce = true;
        Director.StartReadyRutine(Config.IsGrandBoss);
        yield return Wait.Seconds(TelopDelay);

        Director.SetStopAndroidBackKey();
        yield return Config.IsGrandBoss ? StartGrandBoss() : StartRace();
        race.ChangeState(RACE_STATE.RUN);
        if (!Config.IsGrandBoss) Director.ChangeSubTutorialMode();
    }

    static IEnumerator StartRace()
    {
        Player.StareRaceEffect();
        yield return RaceWait.For(static ended => Director.PlayTelopUI(StartTelop, ended));
        Config.PlayBgm();
        Collection.StartRunMonitoring();
        Characters.StartMonitoring();
        Collection.FirstStartRaceTimer();
        Director.EnableInputSystem(true);
    }

    static IEnumerator StartGrandBoss()
    {
        Collection.StartRunMonitoring();
        var boss = Characters.GetMainBossEnemy()!;
        yield return Wait.Seconds(Times.GetGrandBossStepTime(GRAND_BOSS_STEP.GRAND_BOSS_TALK_START));
        Characters.StartBattleEventManager(boss);
        while (Characters.EnemyCtrl.IsBattleEventAction) yield return null;

        Characters.StartMonitoring();
        Characters.StartRacePause();
        boss.EndBossBattleMode();
        yield return Wait.Seconds(Times.GetGrandBossStepTime(GRAND_BOSS_STEP.GRAND_BOSS_BATTLE_START));

        Collection.FirstStartRaceTimer();
        boss.RestartBossBattleMode();
        Characters.StartDamageBoss();
        Player.StartAutoButton();
        Director.EnableInputSystem(true);
        Player.PlayAutoSkillSystem();
    }
}
