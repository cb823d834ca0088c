/*
 * Takes the scene from a decided battle to the next scene. A win sends its result at once and then
 * plays its ending. A loss first offers to continue: an accepted offer leads through
 * BATTLE_REVIVAL and Revive back to BATTLE_START, and a declined one through the game over to
 * BATTLE_END. Only there does EndBattle send the loss. mIsWin is set in Win and later steers the
 * result, the end of battle and the scene that Leave loads.
 */
using Velda.Race;

namespace Velda.Judgment;

// Winning, losing and rising again, and the way out.
partial class JudgmentScene
{
    const BILLING_ACTION_TYPE Continue = BILLING_ACTION_TYPE.CONTINUE_JUDGMENT;

    [SceneField] ContinueItemDialogUI mContinueItemDialogUI = null!;
    [SceneField] ContinueBillingDialogUI mContinueBillingDialogUI = null!;

    /// <summary>The darkness behind the game over.</summary>
    [SceneField] FadeAnimBehaviour mFadeAnimBehavior = null!;

    bool mIsWin;

    static uint ContinueItemId => MngBillingAction.FindMst(Continue)?.ItemId ?? 0;

    void SetContinueEvents()
    {
        mContinueItemDialogUI.mOnUsed = ContinueByItem;
        // When the orbs are refused too, there is nothing more to offer, and it ends as if the
        // player had declined.
        mContinueBillingDialogUI.mOnBuy = () => SendContinue(FORCE_FLAG.BILLING_POINT, OnCancelContinue);
        mContinueItemDialogUI.mOnCancel = mContinueBillingDialogUI.mOnCancel = OnCancelContinue;
    }

    void Win()
    {
        // Set before anything else, because SendResult reports it and the handler for the foe's
        // skills reads it to keep the buttons off.
        mIsWin = true;
        mCharaManager.PauseBattle();
        mMenuButton.SetGrayoutInChildren(true);
        mMenuButton.mCanScaleAnimation = false;
        mCharaInfoUI.DisableAllSkillButton();
        mCharaInfoUI.DisableDamageEffect();
        SendResult(() =>
        {
            if (m_isVictim) StopBGM();
            if (m_isVictim) loveVictimProduction();
            else new SingleTask { mCharaManager.PlayBattleWinTalk, WhiteOut }.Play(() => SetState(JudgmentSceneState.BATTLE_END));
        });
    }

    /// <summary>
    /// An override must call onAnswered in the end, since both the ending of a win and the way out
    /// after a loss wait for it.
    /// </summary>
    protected virtual void SendResult(Action onAnswered)
    {
        // The energy left in the panel is stored before the result goes out, so that an unspent
        // burst is kept.
        MngProofData.SetSpiritBurstGaugeData(mCharaInfoUI.SpiritBurstEnergy);
        MngJudgmentData.SendSetJudgmentResult(mCharaData.CharaId, mIsWin, onAnswered);
    }

    void WhiteOut(Action onEnded)
    {
        SoundDataKey.SE3160.Play();
        // The fade starts 2.5 seconds into the animation, and onEnded follows the animation, not
        // the fade.
        this.CallWaitForSeconds(2.5f, static () => FadeManager.FadeOut());
        mAnimPlayer.PlayStop(AnimKeyType.FADE_04, onEnded);
    }

    void Lose()
    {
        mCharaManager.PauseBattle();
        mCharaManager.SetSubTutorialImmortality();
        new SingleTask
        {
            // The offer comes last, after the foe's talk has been heard.
            mCharaManager.PlayBattleLoseTalk,
            mCharaManager.EnableSafeCollider,
        }.Play(m_isTutorial ? OfferFreeFeather : OfferContinue);
    }

    void OfferFreeFeather() => mAnimPlayer.Play(AnimKeyType.CRAYSTAL, () =>
    {
        mContinueItemDialogUI.SetDialogBackKey(false);
        // The lesson shows one feather made up on the spot, whatever the inventory holds, and
        // ContinueByItem spends nothing for it.
        mContinueItemDialogUI.Open(new ItemDataWithMst(new ItemData { item_id = ContinueItemId, amount = 1 }));
    });

    void OfferContinue()
    {
        // The item goes before orbs, which are offered only when the item cannot be used.
        if (MngBillingAction.CanUseItem(Continue)) mContinueItemDialogUI.Open(MngInventoryData.FindItemData(ContinueItemId));
        else mContinueBillingDialogUI.Open();
    }

    void ContinueByItem()
    {
        // Undoes the lock that the lesson put on the back key.
        mContinueItemDialogUI.SetDialogBackKey(true);
        // The lesson goes straight to the revival without a request. Otherwise a refused item
        // leads on to the offer for orbs.
        if (m_isTutorial) SetState(JudgmentSceneState.BATTLE_REVIVAL);
        else SendContinue(FORCE_FLAG.ITEM, mContinueBillingDialogUI.Open);
    }

    void SendContinue(FORCE_FLAG means, Action onRefused) => MngBillingAction.SendSetJudgmentContinue(means, result =>
    {
        if (result == RESULT_CODE.SUCCESS) SetState(JudgmentSceneState.BATTLE_REVIVAL);
        else Dialog.CreateConfirmDialog("", result.ToResultCodeData().IgnoreText, onRefused, isFade: true)?.Open();
    });

    void Revive()
    {
        mCharaManager.EnableSafeCollider();
        new SingleTask { PlayFeather, mCharaManager.OrderRevival }.Play(() =>
        {
            mCharaManager.DisableSafeCollider();
            // The clock is refilled and drawn before the state becomes BATTLE_START, as from then
            // on the battle can resume it and be decided again.
            mBattleTimer.Set(ConfigKey.JudgmentBattleTimeSec);
            mBattleTimerUI.SetUI(mBattleTimer.RemainingTime);
            mCharaInfoUI.ResetSpiritBurstEffect();
            if (!m_isTutorial) SoundDataKey.SE3161.Play();
            SetState(JudgmentSceneState.BATTLE_START);
        });
    }

    /// <summary>The lesson's feather has come down already, and only bursts.</summary>
    void PlayFeather(Action onEnded)
    {
        // Outside the lesson the feather has not been shown yet, so the whole revival animation
        // plays.
        if (!m_isTutorial)
        {
            mAnimPlayer.PlayEnd(AnimKeyType.REVIVAL, onEnded);
            return;
        }
        var feather = mAnimPlayer.GetAnim(AnimKeyType.CRAYSTAL);
        feather.Play(feather.PlayStopStateName, () => feather.SetActive(false), onEnded);
    }

    void OnCancelContinue()
    {
        var seconds = RaceConfigDataManager.RaceTimeSettings.GetContinueStepTime(CONTINUE_STEP.CONTINUE_FADE_OUT);
        new SingleTask
        {
            ended => mFadeAnimBehavior.FadeOut(seconds, ended),
            () => SoundDataKey.JIN_0003.Play(),
            ended => mAnimPlayer.Play(AnimKeyType.GAME_OVER, ended),
            WhiteOut,
            StopBGM,
        }.Play(() => SetState(JudgmentSceneState.BATTLE_END));
    }

    void EndBattle()
    {
        FadeManager.CompleteFadeOut();
        mAnimPlayer.AllDestroy();
        // Win has sent its result already, so only a loss is sent here, once no further attempt
        // can follow.
        if (mIsWin) SetState(JudgmentSceneState.SCENE_END);
        else SendResult(() => SetState(JudgmentSceneState.SCENE_END));
    }

    void Leave()
    {
        RaceManager.RestoreSettings();
        // Only a victim who has won goes on to the ritual, and the previous scene's name is passed
        // along for the way back.
        if (mIsWin && m_isVictim) RevivalRitualScene.LoadLevel(m_prevSceneName);
        else SceneLoader.LoadScene(m_prevSceneName);
    }
}
