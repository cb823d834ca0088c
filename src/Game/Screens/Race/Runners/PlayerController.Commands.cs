namespace Velda.Race;

// Which of the player's controls answer, and auto play.
partial class PlayerController
{
    [SceneField] AutoButtonUI mAutoButton = null!;

    /// <summary>An enemy's skill holds the skill buttons off.</summary>
    bool mIsBossSkill;
    int mReduceAbnormalTapCount;

    public void StartInputManager() => EnableInputManager(true, isForce: false);

    /// <param name="isForce">Also while a boss speaks.</param>
    public void EnableInputManager(bool enable, bool isForce)
    {
        if (enable && !isForce && Characters.EnemyCtrl.IsBattleEventAction) return;
        mInputMgr.EnableInput(enable);
        mInputMgr.AllReset();
    }

    public void DisableInputManager()
    {
        mInputMgr.EnableInput(false);
        mInputMgr.ShowOffInputGuide();
    }

    public void EnableRecasetTimer(bool enable) => SetSkillRecastTimerStop(!enable);
    public void SetSkillRecastTimerStop(bool isStop) => mCurPlayer.SkillMgr.IsRecastTimerStiop = isStop;
    public void SetCheerSystemEnable(bool flg) => mCheerSystem?.SetCheerEnable(flg);

    public void SetEnableSkillCollider(bool flg) => mSkillButtonUIArray.ForEach(button => button.ChangeCollider(flg));
    public void SetEnableSubPlayerCollider(bool flg) => mSubPlayerUI.ForEach(button => button.ChangeCollider(flg));
    public void SetEnableItemCollider(bool flg) => Items.ItemButton.SetEnableCollider(flg);
    public void SetAutoButtonCollider(bool flg) => mAutoButton.SetButtonEnable(flg);

    // In auto play the buttons stay grey, unless they are forced.
    public void SetEnableSkillCommand(bool enable, bool isForce)
    {
        if (isForce || mCurPlayer.IsManualMode) mSkillButtonUIArray.ForEach(button => button.SetEnable(enable));
    }

    public void SetEnableSubPlayerCommand(bool enable, bool isForce)
    {
        if (isForce || mCurPlayer.IsManualMode) mSubPlayerUI.ForEach(button => button.SetSystemEnable(enable));
    }

    public void SetEnableItemCommand(bool enable, bool isForce)
    {
        if (isForce || mCurPlayer.IsManualMode) Items.ItemButton.SetEnable(enable);
    }

    public void SetForceEnableSkillCommand(bool enable, bool isForce)
    {
        mIsBossSkill = !enable;
        SetEnableSkillCommand(enable, isForce);
        SetEnableSkillCollider(enable);
    }

    public void SetEnableAutoCommand(bool enable)
    {
        mAutoButton.SetEnable(enable);
        if (enable) mAutoButton.SetAuto(!mCurPlayer.IsManualMode);
    }

    public void SetEnableRaceCommand(bool isEnable, bool isAuto)
    {
        SetEnableSkillCommand(isEnable, isForce: false);
        SetEnableSkillCollider(isEnable);
        SetEnableChange(isEnable);
        SetEnableItemCommand(isEnable, isForce: false);
        SetEnableItemCollider(isEnable);
        Items.RaceItemWindow.SetEnable(isEnable);
        if (isAuto) SetEnableAutoCommand(isEnable);
    }

    /// <param name="enable">A lesson is running, which the player has to play by hand.</param>
    public void SetSubTutorialAutoButtonEnable(bool enable)
    {
        OnAutoReleaseTapEvent();
        SetEnableSkillCommand(true, isForce: true);
        mAutoButton.SetButtonEnable(!enable);
    }

    public void StartAutoButton()
    {
        mAutoSkillSystem.SetSkillCondition(
            IsActiveSkill, GetUseSkillSlots, ExecuteSkill, () => IsBossBattle || IsSkillTargetEnemy(Settings.AutoSupportSkillDistance));
        mAutoSkillSystem.PauseAutoSystem();
        // The tutorial is played by hand, whatever an earlier player of this device has chosen.
        if (!Collection.IsTutorial) mAutoButton.StartAutoButton();
        RaceTimeManager.Instance.ChangeTimeScaleEvent += scale => mAutoSkillSystem.Enabled = scale > 0f;
    }

    public void PlayAutoSkillSystem() => mAutoSkillSystem.PlayAutoSystem();

    public void SetEnableChange(bool enable)
    {
        SetEnableSubPlayerCommand(enable, isForce: false);
        SetEnableSubPlayerCollider(enable);
    }

    /// <summary>Every few taps shorten a stun.</summary>
    void CheckReduceAbnormalTime()
    {
        mReduceAbnormalTapCount = mCurPlayer.BattleParam.GetAbnormalStatus(ABNORMAL_STATUS.STUN) ? mReduceAbnormalTapCount + 1 : 0;
        if (mReduceAbnormalTapCount < ConfigKey.RACE_REDUCE_ABNORMAL_TAP_NUM.ToIntOrDefault(int.MaxValue)) return;
        mReduceAbnormalTapCount = 0;
        mCurPlayer.AddReduceAbnormalTime(ConfigKey.RACE_REDUCE_ABNORMAL_TIME.ToFloatOrDefault(0f), ABNORMAL_STATUS.STUN);
    }

    /// <summary>Touching any control ends auto play.</summary>
    void SetupAutoRelease()
    {
        mAutoButton.SetExecuteEvent(OnAutoButtonExecute);
        mAutoButton.SetTapCancel(OnAutoReleaseTapEvent);
        foreach (var button in mSkillButtonUIArray) button.mButtonTapEvent += OnAutoReleaseTapEvent;
        foreach (var button in mSubPlayerUI) button.mButtonTapEvent += OnAutoReleaseTapEvent;
        Items.RaceItemWindow.mButtonTapEvent += OnAutoReleaseTapEvent;
        Items.ItemButton.mButtonTapEvent += OnAutoReleaseTapEvent;
    }

    void OnAutoReleaseTapEvent()
    {
        if (!mCurPlayer.IsManualMode) mAutoButton.OnForceClick();
    }

    void OnAutoButtonExecute(bool isAuto)
    {
        foreach (var member in mPlayerList) member.SetManualMode(!isAuto);
        mAutoSkillSystem.ChangeAuto(isAuto, mCurPlayer);
        SetEnableSkillCommand(!mIsBossSkill && !isAuto, isForce: true);
        SetEnableItemCommand(!isAuto, isForce: true);
        SetEnableSubPlayerCommand(!isAuto, isForce: true);
    }
}
