/*
 * Runs the life of the player's team during a race. RegistPlayer must have built the team before
 * MyStartController wires items, members, skills and camera; MyStartMonitoring then applies
 * illnesses and starts auto play, and the monitoring and update methods watch the running race.
 * Orders go to mCurPlayer, the one member on the course, while mPlayerList holds the whole team.
 * Productions hide and stop the race through paired calls, and OnPlayerGoal or DisableController
 * shuts the controls down.
 */
namespace Velda.Race;

/// <summary>Drives the player's team, of which one runs at a time, and turns the buttons of the screen into orders.</summary>
public partial class PlayerController : CommonController
{
    const int PLAYER_NUM = 3;
    const float IllnessTime = 999f;

    [SceneField] RaceInputManager mInputMgr = null!;
    [SceneField] AutoSkillSystem mAutoSkillSystem = null!;
    [SceneField] CheerSystem? mCheerSystem;
    [SceneField] EscapeBonus mEscapeBonus = null!;
    [SceneField] PlayerUI mMainPlayerUI = null!;

    /// <summary>The warning of low hp.</summary>
    [SceneField] SceneNode mHpCautionUI = null!;

    PlayerCharacter[] mPlayerList = [];
    /// <summary>
    /// Set on the first announcement of the last spurt and not reset here, so it is made once.
    /// </summary>
    bool mIsLastSpurtUI;
    /// <summary>
    /// Passed by reference to FriendshipSystem.IsGuardDue, which keeps its state in it between
    /// updates.
    /// </summary>
    bool mIsFriendshipTemp;

    [SceneField] public PlayerItems Items { get; private set; } = null!;

    public bool IsCharaChangeDisable { get; private set; }
    /// <summary>
    /// Evaluated anew on each enumeration, so it follows changes of the runner and deaths.
    /// </summary>
    public IEnumerable<PlayerCharacter> AliveOtherPlayers => mPlayerList.Where(member => member != mCurPlayer && !member.IsDead);

    public bool IsAliveOtherPlayer
    {
        get
        {
            foreach (var member in mPlayerList)
                if (member != mCurPlayer && !member.IsDead) return true;
            return false;
        }
    }

    static VeldaRaceCamera Camera => ProductionManager.VeldaRaceCamera;

    /// <summary>
    /// Gives out the array itself. RegistPlayer puts a new array in its place, so one fetched
    /// earlier lacks members added later.
    /// </summary>
    public PlayerCharacter[] GetPlayerList() => mPlayerList;
    /// <summary>
    /// Gives -1 when the runner is not in the team, for example before anyone is registered.
    /// </summary>
    public int GetCurrentPlayerIndex() => Array.IndexOf(mPlayerList, mCurPlayer);
    public void PreLoadEffect(Action onCompleted) => mMainPlayerUI.LoadSpiritBurstEffect(onCompleted);

    /// <summary>The first member starts the race.</summary>
    public void RegistPlayer(PlayerCharacter player)
    {
        // A fourth member is ignored without notice.
        if (mPlayerList.Length >= PLAYER_NUM) return;
        mPlayerList = [.. mPlayerList, player];
        mCurPlayer = mPlayerList[0];
        Adopt(player);
    }

    public void SetPlayerGoalStagePath(Vector3[] path) => mPlayerList.ForEach(member => SetGoalStagePath(path, member, OnPlayerGoal));

    public void EnableImmortality(bool enable) => mPlayerList.ForEach(member => member.EnableSystemImmortality(enable, 0));

    public void PlayRaceStartPause()
    {
        // The callback reads mCurPlayer when the gesture ends, so the order to idle goes to
        // whoever is the runner then.
        mCurPlayer.OrderGesture("start", isLoop: false, () => mCurPlayer.OrderIdle());
        PlayRaceStartVoice();
    }

    /// <summary>Lights up the player's lane across the screen.</summary>
    public void StareRaceEffect()
    {
        if (EffectManager.Instance!.GetPoolEffectObject(Settings.RaceStartEffectId) is not { } effect) return;
        // Lanes count from 1 and the arrays from 0: lane 2 reads index 1. Without a background row
        // the offset is 0 and the scale 1.
        var (row, lane) = (Stage.GetBackGroundMst(), BelongLane - 1);
        effect.Node.SetLayerRecursively(RaceLayers.Fighters);
        effect.Play(new(0f, row?.LaneEffectOffset[lane] ?? 0f, 0f), mCurPlayer.Trans, null);
        effect.SetLocalScaleY(row?.LaneEffectScale[lane] ?? 1f);
        effect.SetSortingLayer(0, "Character");
        effect.SetNextEvent(effect.ForceEnd);
    }

    public override void DisableController()
    {
        base.DisableController();
        mHpCautionUI.SetActive(false);
        mCurPlayer.ShowOffBattleUI();
        mInputMgr.DisableInputManager();
        mEscapeBonus.Stop();
        mTargetSelectSystem.EndTargetSelect();
        SetSkillRecastTimerStop(true);
        // Covers the whole team, not just the runner, and is not taken back here.
        EnableImmortality(true);
    }

    public void CrimsonRushInterruptCommand()
    {
        // Comes first, so a pending item takes effect before the runner is stopped and hidden.
        Items.SkipRaceItemEffect();
        DoProduction();
        ShowForRace(false);
        mHpCautionUI.SetActive(false);
    }

    /// <summary>
    /// Counterpart of CrimsonRushInterruptCommand: shows the runner and controls again, then
    /// resumes the race.
    /// </summary>
    public void CrimsonRushProductionEnd()
    {
        ShowForRace(true);
        ProductionEnd();
        mInputMgr.AllReset();
        mEscapeBonus.Stop();
        // The warning was hidden by the interruption, so it is worked out again from the present
        // hp.
        CheckHpCuationUI(mCurPlayer.BattleParam.HpRate);
    }

    protected override void MyStartController()
    {
        if (Config.IsGrandBoss) ChangeNoPlayerMode();
        // Hands the component its team; until then its Runner cannot be read.
        Items.Setup(this);
        Characters.SetupFriendshipSystem();
        // Members get their callbacks before the skill buttons are filled and the recast timers
        // start.
        foreach (var member in mPlayerList) SetupMember(member);
        SetupCharaChangeUI();
        SetupPlayerSkillUI();
        mCurPlayer.SkillMgr.StartRecastTimer();
        ShowRecasts();
        Camera.StartRaceCamera(mCurPlayer.Trans);
        DropItemManager.Instance.RegistRecoveryFunc(OnSkillRecovery);
        SetupAutoRelease();
        mInputMgr.SetTapEvent(CheckReduceAbnormalTime);
        UpdateRaceStartPosition(isMove: false);
        mEscapeBonus.Setup();
        SetupSpiritBurstEnergy();
    }

    protected override void MyStartMonitoring()
    {
        // Ill members start with the penalty status of their condition, for 999 as its time. A
        // condition id without a row gives no status.
        foreach (var member in mPlayerList.Where(static member => member.BattleData.IsIllness))
            if (CharaConditionMstTable.FindRow(member.BattleData.ConditionId) is { } illness)
                member.AddAbnormalStatus(
                    new StatusAilmentData(illness.PenaltyAbnormalStatus, TARGET_STATUS_TYPE.NONE, IllnessTime, 0, false));
        if (IsBossBattle) mTargetSelectSystem.SetupSelectTarget(GetBossTargets());
        PlayAutoSkillSystem();
        SetEnableSpiritBurstButton(IsSpiritBurstFull);
        mCurPlayer.EnableBattleUIManager();
    }

    protected override void MyMonitoring()
    {
        if (!mIsStart) return;
        CheckRunMonitoring();
        CheckSuperiorityVoice();
    }

    protected override void OnUpdate()
    {
        // There may be no runner yet; the calls below need one.
        if (CurPlayer == null) return;
        if (mIsStart && !mIsStop) mInputMgr.CheckInputGuideUI(mCurPlayer);
        BossTargetMonitoring();
        // The escape bonus is watched only in the running race, not in a boss battle, a stop or
        // the tutorial.
        if (mIsStart && !mIsStop && !IsBossBattle && !Collection.IsTutorial) mEscapeBonus.Watch(this);
        FriendshipSystemMonitoring();
    }

    protected override void MyOnMove(Vector3 pos)
    {
        // Against a grand boss no course progress is counted, so the last spurt is not announced
        // either.
        if (Config.IsGrandBoss) return;
        Stage.CalcCharaStageProgress(pos, isItemSpawn: true);
        // Leaves unless this is the first time, in an ordinary race with announcements on, with
        // the runner in stride and on a last-spurt block of the path. A block reached before the
        // runner is in stride is therefore tried again on later moves.
        if (mIsLastSpurtUI || Config.IsBossRace || !Announce.IsAnnounce || !mCurPlayer.IsInStride
            || !Stage.IsLastSpurt(mCurPlayer.GetCurrentPathBlock)) return;
        mIsLastSpurtUI = true;
        mCurPlayer.PlayVoice(SoundDataKey.CV1001_300140, false);
        SoundDataKey.SE1011.Play();
        Announce.CallAnnounceCommentary(AnnounceCommentaryUI.ANNOUNCE_TYPE.LAST_SPURT);
    }

    protected override void MyStageClearMode()
    {
        mInputMgr.ShowOffInputGuide();
        mAutoSkillSystem.ChangeAuto(false, null);
    }

    protected override void SetupRunnerStatusUI(PlayerCharacter player)
    {
        base.SetupRunnerStatusUI(player);
        // The status display is shared by the team, so the icons of the previous runner are
        // cleared before those of this one are set.
        mStatusUI.AllRemoveStatusIcon();
        foreach (var attribute in player.BattleParam.GetResistAttributeArray()) mStatusUI.SetStatusIcon(attribute);
        if (player.IsSpiritBurst)
        {
            ShowSpiritBurstIcon();
            player.LoopPlayTrackingEffect(Settings.SpiritBurstEffectId, false);
        }
        player.ResetStatusAlimentUI();
    }

    void SetupMember(PlayerCharacter member)
    {
        // Members waiting for their turn are woken and put to sleep again at once, then hooked up;
        // the runner stays awake and skips this.
        if (member != mCurPlayer)
        {
            member.OnWakeup(null);
            member.OnSleep();
            Hook(member);
        }
        // The callback captures the member it belongs to, so damage is reported for that one even
        // when another runs.
        member.SetDamageCallback((_, _, _, _) => OnPlayerDamage(member));
        member.SetDeadCallback(OnDeadStartChangePlayer);
        member.SetDeadEndCallback(OnDeadChangePlayer);
        member.SetGetInputStateCallback(mInputMgr.GetInputState, mInputMgr.GetLongPressSate);
        member.SetSpiritBurstEffectCallback(OnSpiritBurstEffect, EndSpiritBurstEffect);
        member.SetShowBattleDamage(true);
        member.CreateCursorUI(member == mCurPlayer, null);
        // Start passes false and end passes true, the meaning SetActiveSkillEnableTimer gives its
        // flag.
        member.SetStartActiveSkillEvent(skillId => SetActiveSkillEnableTimer(skillId, false));
        member.SetEndedActiveSkillEvent(skillId => SetActiveSkillEnableTimer(skillId, true));
    }

    void FriendshipSystemMonitoring()
    {
        // The guard check stands last, so mIsFriendshipTemp is touched only once the race runs and
        // a teammate is alive.
        if (!mIsStart || !IsAliveOtherPlayer || !FriendshipSystem.IsGuardDue(mCurPlayer, ref mIsFriendshipTemp)) return;
        var partner = Characters.GetFrendshipHelper()!;
        if (FriendshipSystem.CheckSelfHelp(mCurPlayer, partner))
            Characters.EnableFriendshipSystem(FRIEND_SHIP_MODE.SELF_HELP, partner, null);
    }

    void ShowForRace(bool isShown)
    {
        mCurPlayer.SetVisibleEffect(isShown);
        mCurPlayer.Enabled = isShown;
        mInputMgr.SetInputActive(isShown);
        Items.RaceItemWindow.SetVisible(isShown);
        // One button per member besides the runner: a team of three switches two, and further
        // buttons are left alone.
        foreach (var button in mSubPlayerUI.Take(mPlayerList.Length - 1)) button.SetActive(isShown);
        SetEnableSpiritBurstButton(isShown);
    }

    void OnPlayerGoal()
    {
        mEscapeBonus.Stop();
        // A pending item is discarded here without taking effect, unlike in
        // CrimsonRushInterruptCommand, where it is brought into force.
        Items.DropRaceItemEffect();
        Items.RaceItemWindow.SetEnable(false);
        DisableInputManager();
        Announce.IsAnnounce = false;
        Director.ChangePreStageCler();
        Director.ChangeStageCler();
    }

    /// <summary>A burst may end, or a blow land, when the race is over: that is no danger any more.</summary>
    void CheckHpCuationUI(float rate) => mHpCautionUI.SetActive(
        !ProductionManager.IsGameEndCondition && !mCurPlayer.IsSpiritBurst && rate <= Settings.CalcPlayerExhaustionRate);
}
