/*
 * Wires the parts of the scene together, so that panel, battle manager, clock and menu need not
 * know each other. SetEvent sets the callbacks, and Decide turns the end of a fight into a change
 * of state. The clock stops at once for a pause, a cut-in or the menu, but starts again only when
 * the conditions in ResumeTimer or ResumeBattle hold.
 */
namespace Velda.Judgment;

// How battle, panel, clock and menu hear of each other.
partial class JudgmentScene
{
    void SetEvent()
    {
        mState.mChanged = Enter;
        mVictimCharaUI.SetChageMessageEvent(OnVictimLine);
        mCharaSelectUI.mSelected = Choose;
        mMenuButton.mAskIfCanClick = () => CanUseMenu;
        mMenuButton.OnClick(OpenMenuDialog);
        SetPanelEvents();
        SetClockEvents();
        SetContinueEvents();
    }

    void SetPanelEvents()
    {
        mCharaManager.mChangedHp = mCharaInfoUI.SetHpGauge;
        mCharaManager.mUpdateRecastTime = mCharaInfoUI.SetRecastTime;
        mCharaManager.mReadySkill = mCharaInfoUI.SetReadySkill;
        mCharaManager.mRecoverSkill = mCharaInfoUI.RecoverSkill;
        // A foe's skill that ends after the win would otherwise switch the buttons on again.
        mCharaManager.mOnEnemySkill = enable =>
            mCharaInfoUI.ChangeForcellSkillButton(enable && !mIsWin, MngJudgmentData.IsManual);
        mCharaInfoUI.mReleasedSkill = mCharaManager.PlayActiveSkil;
        mCharaInfoUI.mCanExecuteSkill = mCharaManager.CanExecuteSkill;
        mCharaInfoUI.mReleasedAutoButton = mCharaManager.SetInputMode;
        mCharaInfoUI.mGetPlayer = mCharaManager.GetPlayerCharacter;
    }

    void SetClockEvents()
    {
        // The end of a pause and of a cut-in share one check, because either can come while the
        // other still holds the clock.
        mCharaManager.mResumeBattle = mCharaManager.mCutInEnd = ResumeTimer;
        mCharaManager.mPauseBattle = mCharaManager.mCutInStart = mBattleTimer.Pause;
        mCharaManager.mOnBattleWin = () => Decide(JudgmentSceneState.BATTLE_WIN);
        mCharaManager.mOnBattleLose = () => Decide(JudgmentSceneState.BATTLE_LOSE);
        mBattleTimer.mUpdateFrame = mBattleTimerUI.SetUI;
        // Running out of time is a loss, unless the battle was decided before.
        mBattleTimer.mEnded = () =>
        {
            mBattleTimerUI.SetUI(0f);
            Decide(JudgmentSceneState.BATTLE_LOSE);
        };
    }

    /// <summary>
    /// Runs before the choice is complete, as the result is later sent under the id of the slayer
    /// stored here.
    /// </summary>
    protected void Choose(CharaDataWithMst chara)
    {
        (mCharaData, mCardData, mEnemyData) = (chara, chara.ToCardData(), MngJudgmentData.Find(chara.CharaId)!);
        mMenuDialogUI.SetSkillData(mCardData, chara.CharaId);
    }

    /// <summary>A blow that lands after the decision changes nothing.</summary>
    void Decide(JudgmentSceneState outcome)
    {
        // Only the first outcome counts, since it leaves BATTLE_START. A revival enters that state
        // again and so allows a new one.
        if (State == JudgmentSceneState.BATTLE_START) SetState(outcome);
    }

    void ResumeTimer()
    {
        // A cut-in may end under the open menu. The clock then stays stopped until the menu closes
        // and ResumeBattle starts it.
        if (State == JudgmentSceneState.BATTLE_START && mCharaManager is { IsBattleMode: true, IsCutIn: false } && !mMenuDialogUI.IsShown)
            mBattleTimer.Resume();
    }

    void OpenMenuDialog()
    {
        // A second opening would pause sounds and battle again, so it stops here.
        if (!CanUseMenu || mMenuDialogUI.IsShown) return;
        MwSoundManager.PauseAllSE_Voice();
        PauseBattle();
        mMenuDialogUI.mClosedOnce = () =>
        {
            MwSoundManager.ResumeAllSE_Voice();
            ResumeBattle();
        };
        mMenuDialogUI.Open();
    }

    void PauseBattle()
    {
        mBattleTimer.Pause();
        mCharaManager.Pause();
    }

    void ResumeBattle()
    {
        // The battle resumes first, and the clock follows only outside a cut-in. If one is still
        // running, its end starts the clock through ResumeTimer.
        mCharaManager.Resume();
        if (mCharaManager is { IsBattleMode: true, IsCutIn: false }) mBattleTimer.Resume();
    }
}
