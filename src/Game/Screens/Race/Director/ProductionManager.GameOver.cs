/*
 * Decides what follows when the team has fallen or the player gives up. CheckContinue darkens the
 * screen and offers to go on; buying leads to OnReviveSeq, while declining leads to OnGameOverSeq,
 * where giving up enters directly. OnGameOverSeq marks the race as lost, stops it, reports it and
 * plays the ending. The offer and the ending both begin with a check of IsGameEndCondition, so a
 * race that is already decided is not decided again.
 */
using System.Collections;

namespace Velda.Race;

// When all have fallen: going on for orbs, or the game over. Giving up ends the same way.
partial class ProductionManager
{
    [SceneField] ContinueOrbDialogUI mOrbDialogsUI = null!;
    [SceneField] FadeAnimBehaviour mFadeSystem = null!;
    [SceneField] SceneNode mDropUIRoot = null!;

    static float TimeOf(CONTINUE_STEP step) => RaceConfigDataManager.RaceTimeSettings.GetContinueStepTime(step);

    public void CommonBackFadeIn(Action? onEnded) => mFadeSystem.FadeInForce(TimeOf(CONTINUE_STEP.CONTINUE_FADE_IN), onEnded);
    public void CommonBackFadeOut(Action? onEnded) => mFadeSystem.FadeOutForce(TimeOf(CONTINUE_STEP.CONTINUE_FADE_OUT), onEnded);

    public void CheckContinue()
    {
        if (!IsGameEndCondition) StartRoutine(OfferContinue());
    }

    public void OnGameOverSeq(bool isRetire)
    {
        if (IsGameEndCondition) return;
        // Stored before the race is taken apart, while the player's energy is still at hand.
        MngProofData.SetSpiritBurstGaugeData(Player.SpiritBurstEnergy);
        HideEffects();
        Player.DisableInputManager();
        (IsRetire, IsGameOver) = (isRetire, true);
        // Comes after the flags, because PreEndRace reads IsGameOver and leaves the rivals'
        // actions alone when it is set.
        PreEndRace();
        foreach (var enemy in mCharaMgr.EnemyCtrl.GetAliveEnemy()) enemy.BattleParam.IsInvincibleMode = true;
        PreGameOverProduction();
        // Giving up comes straight from the menu, so the screen is darkened at once. After a
        // declined offer it is dark already.
        if (isRetire) mFadeSystem.FadeOutForce(0f, null);
        StartRoutine(PlayGameOver());
    }

    IEnumerator OfferContinue()
    {
        yield return RaceWait.For(mMenuDialogUI.CloseRaceMenu);
        mCharaMgr.EnableRivalActions(false);
        // Set after the menu has closed, since closing the menu sets IsMenu to false.
        IsMenu = true;
        yield return RaceWait.For(CommonBackFadeOut);
        yield return Wait.Seconds(TimeOf(CONTINUE_STEP.CONTINUE_DIALOG));
        // The boss may have fallen to a rival's blow that was already on its way.
        if (IsGameEndCondition) CommonBackFadeIn(null);
        else OpneOrbContinueWindow();
    }

    void OpneOrbContinueWindow()
    {
        RaceClock.Pause();
        MwSoundManager.PauseAllSE_Voice();
        // If going on is not possible, the player is told so, and the OK button leads to the game
        // over.
        if (mOrbDialogsUI.IsContinue()) mOrbDialogsUI.Open();
        else Tell(SystemTextKey.RaceContinue_0001, SystemTextKey.RaceContinue_0007.ToText(), () => OnGameOverSeq(isRetire: false));
    }

    void BuyContinue() => MngBillingAction.SendSetRaceContinue(result =>
    {
        // A failed purchase shows its message first and then asks whether to end the race.
        // Cancelling that question reopens the offer.
        if (result == RESULT_CODE.SUCCESS) OnReviveSeq();
        else Dialog.CreateConfirmDialog("", result.ToResultCodeData().IgnoreText, ConfirmGameOver, isFade: true)?.Open();
    });

    void ConfirmGameOver() => Dialog.CreateDialog(
        SystemTextKey.RaceContinue_0001.ToText(), SystemTextKey.DialogGameOverConfirm.ToText(),
        LocalTextKey.Cancel.ToText(), mOrbDialogsUI.Open,
        LocalTextKey.Ok.ToText(), DeclineContinue, isFade: true)?.Open();

    void DeclineContinue()
    {
        // After a refusal the offer has closed already.
        if (mOrbDialogsUI.IsOpening) mOrbDialogsUI.Close(EndGame);
        else EndGame();

        void EndGame() => OnGameOverSeq(isRetire: false);
    }

    void OnReviveSeq()
    {
        // Undoes the pause made for the offer. The team rises and the rivals act again once the
        // screen is clear, and IsMenu falls last.
        RaceClock.Resume();
        MwSoundManager.ResumeAllSE_Voice();
        CommonBackFadeIn(() =>
        {
            Player.OnContinueRevival();
            mCharaMgr.EnableRivalActions(true);
            IsMenu = false;
        });
    }

    void HideEffects()
    {
        foreach (var fighter in mCharaMgr.BattleCharacterList)
        {
            fighter.SetVisibleEffect(false);
            fighter.RemoveSelectEffect();
        }
        mCharaMgr.DisableActiveSkillEffect();
        mDropUIRoot.SetActive(false);
        EffectManager.Instance!.AllEndTempList();
    }

    void PreGameOverProduction()
    {
        RaceClock.Pause();
        MwSoundManager.PauseAllSE_Voice();
        IsSpecialProduction = true;
    }

    IEnumerator PlayGameOver()
    {
        // Chosen by the flag that OnGameOverSeq set before it started this routine.
        Action<Action<RESULT_CODE>> send = IsRetire ? MngQuestData.SendRaceRetire : MngQuestData.SendRaceGameOver;
        yield return RaceWait.For(ended => Dialog.SendUntilAccepted(send, ended));
        MwSoundManager.StopFadeBGM();
        yield return mCharaMgr.EnemyCtrl.PlayGameOverTalk();
        yield return Wait.Seconds(TimeOf(CONTINUE_STEP.GAME_OVER_START));
        yield return RaceWait.For(PlayGameOverTelopUI);
        yield return Wait.Seconds(TimeOf(CONTINUE_STEP.GAME_OVER_HINT));
        // The OK button calls ChangeGameOver, which makes IsGameEnd true. Until then the race
        // counts as decided but not ended.
        Tell(SystemTextKey.RaceHit_0001, RandomUtils.Random([.. RaceTipsMstTable.Instance]).Message, ChangeGameOver);
    }

    static void Tell(SystemTextKey title, string message, Action onOk) =>
        Dialog.CreateDialog(title.ToText(), message, LocalTextKey.Ok.ToText(), onOk, null, null, isFade: false)?.Open();
}
