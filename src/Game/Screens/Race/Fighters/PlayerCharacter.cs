/*
 * Runs a fighter through the race: sets it up, turns taps and holds into guards and attacks, and
 * moves it according to its state. OnStart puts the player's fighter in manual mode and the others
 * in automatic mode. Each frame OnMyUpdate advances the burst timer, then in manual mode handles
 * guard, attack and next blow in that order, and moves the fighter last. The three share one
 * waiting tap, which the first to read it uses up, so their order decides what a tap means.
 */
namespace Velda.Race;

/// <summary>A runner: one of the player's team, steered by taps, or a rival.</summary>
public sealed partial class PlayerCharacter : BattleCharacter
{
    public const float LOOK_MOVE_TIME = 3f;

    static readonly Vector3 s_hpBarPlace = new(-35f, 140f, 0f);
    static readonly Vector2 s_numbersPlace = new(-84f, -70f);

    readonly List<uint> mSkillIdList = [];

    /// <summary>Reading it uses a waiting tap up.</summary>
    Func<bool>? mGetInputStateCallback;
    Func<bool>? mGetLongPressStateCallback;
    Action<Vector3>? mMoveCallback;
    Action<PlayerCharacter, BattleCharacter>? mCloseCombatCallback;
    Action? mDeadEndCallback;
    /// <summary>
    /// Having one also means that there is an item to strike: IsItemAttackState is false without
    /// it.
    /// </summary>
    Action? mItemBreakCallback;
    CharaMst mCharaMst = null!;
    BattleCharacter? mSaveBattleTarget;

    /// <summary>A tap now adds the next blow to the combination.</summary>
    bool mIsInputCheck;

    bool mIsManualMode;
    bool mEnableVoice;

    /// <summary>It only stands in to help another.</summary>
    bool mIsScarecrow;

    public bool IsManualAttackState =>
        mIsManualMode && ActionMode == CHARACTER_MODE.BATTLE && IsAttack && (!IsBattleTarget || !IsSpecialProduction);
    public bool IsItemAttackState => mIsManualMode && ActionMode != CHARACTER_MODE.BATTLE && mItemBreakCallback != null && IsAttack;

    /// <summary>
    /// Looked up anew at each reading, by the weapon type of the character.
    /// </summary>
    WeaponCategoryMst Weapon => WeaponCategoryMstTable.Require(mCharaMst.WeaponType);

    public void DoRun()
    {
        // Running starts only from idle, so a call during an attack, a guard or any other state is
        // dropped.
        if (IsSpecialProduction || !IsIdle || IsDead) return;
        ActionMode = CHARACTER_MODE.RUN;
        OrderMove();
    }

    public void CreateCursorUI(bool enable, Action<bool>? onShown)
    {
        mBattleUIManager.SetShowCursorEvent(onShown);
        mBattleUIManager.CreatePlayerCursor(enable);
    }

    public void ShowOffBattleUI()
    {
        mBattleUIManager.EndBattle();
        mBattleUIManager.ResetAllUI();
        mBattleUIManager.ShowPlayerCursor(false);
    }

    public void EnableBattleUIManager() => mBattleUIManager.IsShowHpBar = IsPlayer;

    public void SetSearchRange() => SetSearchRange(Weapon.SearchRange);

    public void SetSearchRange(float range) => mSearcher.SetHitRange(range);

    public void CallMoveCallback() => mMoveCallback?.Invoke(Position);

    protected override void OnStart()
    {
        base.OnStart();
        StartTargetSystem(true);

        // Rivals are slowed by their wounds, but always reach the goal.
        EnableSystemImmortality(!IsPlayer, 0);
        if (IsPlayer) ChangeManualMode();
        else ChangeAutoMode();
    }

    protected override void OnMyUpdate()
    {
        UpdateSpiritBurstTimer();
        if (mIsManualMode)
        {
            // Guard goes before attack, because a hold must take the tap that began it before
            // UpdateManualAttack can read it as a blow.
            UpdateManualGuard();
            UpdateManualAttack();
            CheckManualNormalAttackNext();
        }
        else if (IsGuarding && !mIsScarecrow)
        {
            // An automatic fighter does not stay on guard, save one that stands in to help.
            SafeOrderSkipIdle();
        }
        UpdateMover();
    }

    protected override void OnLateUpdate()
    {
        base.OnLateUpdate();
        // Sent in the late update, so listeners get the position after this frame's move.
        if (!IsStopUpdate) CallMoveCallback();
    }

    protected override void SetupParam()
    {
        // The callback is set before UpdateRateSpeed is called, so it is in place for that first
        // update. A fixed speed of 2 at a rate of 0.5 gives the mover a coefficient of 1.
        BattleParam.SetUpdateRateMoveSpeedCallback(rate => mMoveCtr.SpeedCoefficient = BattleParam.FixSpeed * rate);
        BattleParam.UpdateRateSpeed();
    }

    protected override void SetupBattleUI()
    {
        var weapon = CharaMstTable.Require(ConfigIndex).WeaponType;
        mBattleUIManager.CreateHpUI(BattleParam.BasicParam.AttackAttributeType, weapon, s_hpBarPlace, isPlayer: true);
        mBattleUIManager.SetNumbersPlace(s_numbersPlace);
        // This ties health to the burst, the cry and the health bar, all handled in OnHpChanged.
        BattleParam.SetOnDamageCallback(OnHpChanged);
    }

    protected override void SetupMyActiveSkill()
    {
        foreach (var id in mSkillIdList) mSkillMgr.AddSkill(ActiveSkillMstTable.Require(id));
    }

    protected override void OnMyWakeup(Action? onCompleted)
    {
        Node.SetActive(true);
        mSkillMgr.SetActive(true);
        OrderIdle();
        onCompleted.Call();
    }

    /// <summary>
    /// Without a callback there is no tap.
    /// </summary>
    bool TakeTap() => mGetInputStateCallback?.Invoke() == true;

    void UpdateManualGuard()
    {
        // While actions are limited neither guard nor tap is touched, so a tap made now is still
        // waiting afterwards.
        if (IsBattleActionLimit) return;
        var isHeld = ActionMode == CHARACTER_MODE.BATTLE && mGetLongPressStateCallback?.Invoke() == true;
        // Reset in each such frame off guard, so every guard begins from the reset rate.
        if (!IsGuarding) BattleParam.ResetActionGuardRate();

        if (isHeld && IsIdle)
        {
            TakeTap();
            OrderGuard();
        }
        else if (!isHeld && IsGuarding)
        {
            // Letting go may leave a tap behind; it is thrown away so that it does not become an
            // attack.
            TakeTap();
            SafeOrderSkipIdle();
        }
    }

    void UpdateManualAttack()
    {
        // During an attack a tap waits for the next blow; at any other time it counts now or never.
        if (ActionState == BATTLE_ACTION_STATE.ATTACK_1 || !TakeTap() || IsBattleActionLimit || !IsAttack) return;

        if (ActionMode != CHARACTER_MODE.BATTLE)
        {
            StopLookMove();
            OrderMoveAttack();
        }
        else if (mBattleMonitoringSystem.IsComandMode && !TryCloseCombat())
        {
            OrderAttack();
        }
    }

    void UpdateMover()
    {
        // In a boss battle or while taking damage the fighter is not moved from here. The close
        // combat step runs in any mode, the other two moves only in MOVE_1.
        if (IsBossMode || ActionState == BATTLE_ACTION_STATE.DAMAGE) return;
        var isMoving = ActionState == BATTLE_ACTION_STATE.MOVE_1;
        if (ActionState == BATTLE_ACTION_STATE.CLOSE_COMBAT) mMoveCtr.UpdatetQuickaStepMove();
        else if (isMoving && ActionMode == CHARACTER_MODE.RUN) mMoveCtr.DoPathMove();
        else if (isMoving && ActionMode == CHARACTER_MODE.BATTLE) mMoveCtr.UpdateBetweenMove();
    }
}
