/*
 * Leads from the race into the crimson rush and back to the same spot. CallCrimzonRushExecute
 * starts a routine that holds the race, loads the rush's scene behind a covering transition, plays
 * it, and then releases the race and destroys the rush. HoldForCrimsonRush switches the rules of
 * the race, such as timers, commands and menu, while SwitchCrimsonDisplay switches what is seen.
 * Both are called once with true and once with false, and the display changes while the screen is
 * covered.
 */
using System.Collections;

namespace Velda.Race;

/// <summary>What the race needs of the crimson rush, whose scene is loaded over it.</summary>
public interface ICrimsonRush
{
    /// <summary>
    /// Has to complete before Setup is called.
    /// </summary>
    void LoadResources(uint charaId, Action onCompleted);
    void Setup(PlayerCharacter player, int charaIndex, uint charaId, Camera raceCamera, Camera uiCamera);

    /// <summary>At its end the rush calls <see cref="ProductionManager.CrimsonRushToRace"/>, and passes on both of its notices.</summary>
    /// <param name="onFadeEnded">The screen is covered, and the score is stored.</param>
    void Play(Action onFadeEnded, Action onCompleted);
    /// <summary>
    /// Hangs on the race clock's time scale event while the rush plays, so that both worlds slow
    /// down together.
    /// </summary>
    void SetWorldTimeScale(float timeScale);
    void MyDestroy();
}

// The way into the crimson rush, and back to the same spot.
partial class ProductionManager
{
    [SceneField] RaceToCrimsonChangeUI mRaceToCrimsonChangeUI = null!;
    [SceneField] CutInUI mCrimsonCutIn = null!;

    public bool IsCrimsonRush { get; private set; }

    public void CallCrimzonRushExecute()
    {
        // Ignored while another production holds the race, which also keeps a second rush from
        // starting during the first.
        if (!IsSpecialProduction) StartRoutine(OnCrimsonRushOverallProduction());
    }

    /// <param name="waitCallback">The screen is covered.</param>
    public void CrimsonRushToRace(Action? waitCallback, Action? onCompleted) =>
        mRaceToCrimsonChangeUI.CrimsonToRace(waitCallback, onCompleted);

    public void ShowBalloonMessage(string text, Vector3 characterPos, bool isFlip, Action? onCompleted)
    {
        SoundDataKey.SE1052.Play();
        Player.ShowBalloonMessage(text, characterPos, isFlip, onCompleted);
    }

    public void ShowCrimsonRushResultCutIn(uint slayerId, string text, Action? onCompleted)
    {
        var picture = mCrimsonCutIn.GetComponent<CrimsonRushResultCutInUI>()!;
        // The cut-in waits for its texture, and the texture is released once the cut-in has ended.
        picture.SetTexture(slayerId, () =>
        {
            mCrimsonCutIn.SetActive(true);
            mCrimsonCutIn.Play(text, () =>
            {
                picture.ReleseTexture();
                onCompleted.Call();
            });
        });
    }

    IEnumerator OnCrimsonRushOverallProduction()
    {
        HoldForCrimsonRush(true);
        Player.CrimsonRushInterruptCommand();
        Player.ShowBalloonEmotion(null);
        SoundDataKey.SE1200.Play();
        MwSoundManager.StopFadeBGM();

        ICrimsonRush rush = null!;
        // The transition cannot end before the rush is loaded, because its speed is 0 until then.
        // That is why rush is set by the time the wait is over.
        yield return RaceWait.For(ended => mRaceToCrimsonChangeUI.RaceToCrimson(() => LoadCrimsonRush(loaded => rush = loaded), ended));
        SoundDataKey.BGM_CRIMSON.PlayBgm(useFade: false);
        RaceClock.ChangeTimeScaleEvent += rush.SetWorldTimeScale;
        yield return RaceWait.For(ended => rush.Play(() =>
        {
            // Must be removed before MyDestroy, or the clock would go on calling a rush that is
            // gone.
            RaceClock.ChangeTimeScaleEvent -= rush.SetWorldTimeScale;
            SwitchCrimsonDisplay(false);
            // The race's own music replaces the rush's while the screen is still covered.
            Config.PlayBgm();
        }, ended));

        Player.CrimsonRushProductionEnd();
        HoldForCrimsonRush(false);
        rush.MyDestroy();
    }

    /// <summary>The transition stands still over the covered screen until the rush is ready.</summary>
    void LoadCrimsonRush(Action<ICrimsonRush> onLoaded)
    {
        mRaceToCrimsonChangeUI.SetSpeed(0f);
        SwitchCrimsonDisplay(true);
        LevelLoader.LoadAdditiveAllowActivation(SceneName.CrimsonRush, () =>
        {
            var (rush, runner) = (Scene.FindComponent<ICrimsonRush>()!, Player.CurPlayer!);
            rush.LoadResources(runner.GetCharaID, () =>
            {
                rush.Setup(runner, Player.GetCurrentPlayerIndex(), runner.GetCharaID, InGameCamera, mUICamera);
                // Handed over before the transition moves again, since the routine uses the rush
                // as soon as the transition ends.
                onLoaded(rush);
                mRaceToCrimsonChangeUI.SetSpeed(1f);
            });
        });
    }

    void HoldForCrimsonRush(bool isHeld)
    {
        // IsMenu keeps ShowMenuDialog from opening a menu over the rush, and IsSpecialProduction
        // turns away another call for a rush.
        IsSpecialProduction = IsCrimsonRush = IsMenu = isHeld;
        mButtonMenuUI.SetGrayoutInChildren(isHeld, isColliderEnable: !isHeld);
        mCollectionSystem.SetRaceTimer(isRunning: !isHeld);
        Player.SetSkillRecastTimerStop(isHeld);
        Player.SetEnableRaceCommand(!isHeld, isAuto: true);
        Player.SetCheerSystemEnable(!isHeld);
        Player.CurPlayer!.SetActiveBattleUIRoot(!isHeld);
        mCharaMgr.SetProductionPause(CharacterManager.PAUSE_TARGET.PATTERN_OTHERS, isHeld);
        mCharaMgr.SetEnableNpcUI(!isHeld);
        SetRankingRootUIActive(!isHeld);
        // Set directly, because SafeSetEnableAttributeUI does nothing while IsCrimsonRush is true
        // and so could not hide it here.
        SetEnableAttributeUI(!isHeld);
    }

    void SwitchCrimsonDisplay(bool isRush)
    {
        EnableProducitonUI(!isRush);
        mRaceStageMgr.ChangeCrimsonColor(isRush);
        mRaceStageMgr.SetVisibleStageObject(!isRush);
        Player.CurPlayer!.SetVisibleEffect(!isRush);
        foreach (var rival in mCharaMgr.Rivals) rival.SetRendererEnable(!isRush);
        foreach (var enemy in mCharaMgr.EnemyCtrl.GetAliveEnemy()) enemy.SetVisibleEffect(!isRush);
        mCharaMgr.EnemyCtrl.SetActive(!isRush);
    }
}
