/*
 * Carries out the fighter's attacks: combinations of blows, close combat against a ready opponent,
 * and the rush after a charge break. The battle commands or a tap start an attack, and events in
 * the motion then drive the rest: they deal the hit, open the window for the next blow, move the
 * camera and play effects. mNormalAttackCount is the place in the combination, shared by the
 * power, the choice of the next blow and the test for whether one is left. mIsChargeBreakRush
 * turns the hits of a motion into rush hits until that motion is killed.
 */
namespace Velda.Race;

// Combinations, duels and the rush that follows a broken charge.
public sealed partial class PlayerCharacter
{
    const int AttackEffectsAWeapon = 3;

    Action? mMoveCameraFunc;

    /// <summary>
    /// The count starts at the blow being struck: with three combo ids, counts 0 and 1 have a next
    /// blow and 2 has none.
    /// </summary>
    bool HasNextBlow => IsAliveBattleTarget && mNormalAttackCount + 1 < Weapon.AttackComboId.Length;

    public bool CheckCloseCombat()
    {
        // The && binds first: this turns away boss battles, the player's fighter outside manual
        // mode, and a missing config. A rival is not asked for manual mode here.
        if (IsBossMode || IsPlayer && !mIsManualMode || RaceConfigDataManager.Instance is not { } config) return false;
        var isLesson = config.IsSubTutorial(SUB_TUTORIAL_ID.RACE_1);
        if (!isLesson && !config.IsSystemLimit(SUB_TUTORIAL_ID.RACE_1)) return false;
        if (!IsIdle || !IsBattleTarget || !CheckTargetCloseCombat(BattleTarget)) return false;
        if (!BattleData.CanCloseCombat || !BattleTarget.BattleData.CanCloseCombat) return false;
        // In the lesson the duel comes as soon as both sides are able, without timing or chance.
        if (isLesson) return true;

        // Manual mode stands in for the fighter's own timing, but the target's timing is still
        // required. The chance is rolled last, only when all else fits.
        return (mIsManualMode || IsAttackTiming) && BattleTarget.IsAttackTiming
            && RandomUtils.Range(0f, 100f) < config.CloseCombatProbability;
    }

    /// <summary>
    /// A null target fails the pattern and gives false.
    /// </summary>
    public static bool CheckTargetCloseCombat(BattleCharacter target) =>
        target is { IsDead: false, IsBattleActionLimit: false, IsIdle: true, IsCloseCombatEnd: false };

    /// <summary>The blow of a won duel: whom it reaches, falls.</summary>
    public void OnCloseCombatHitEvent(BattleCharacter? target)
    {
        if (target == null || target.IsDead) return;
        // Hit and critical are at their maximum and the DEATH status goes with the blow, so the
        // outcome does not rest on the power of 1.
        var data = AttackUtility.CreateAttackData(
            BattleParam.Atk, power: 1f, BattleParameter.MAX_HIT, BattleParameter.MAX_CRITICAL, UniqueId, isHitStop: false,
            BattleParam.BasicParam.AttackAttributeType, CharaType, spiritBurstRate: 1f, damageBonus: 1f, ABNORMAL_STATUS.DEATH);
        AttackUtility.CommonHit(data, target, IsShowDamage, canDead: true, CallTargetDead);
    }

    protected override bool OnCloseCombatHitAttack(BattleCharacter target)
    {
        if (ActionState != BATTLE_ACTION_STATE.CLOSE_COMBAT) return false;
        OnCloseCombatHitEvent(target);
        return true;
    }

    protected override float GetNormalAttackPower() =>
        mNormalAttackCount < Weapon.AttackComboRate.Length ? Weapon.AttackComboRate[mNormalAttackCount] : base.GetNormalAttackPower();

    protected override void SetupMotionEvent()
    {
        mMyArmat.RegistEventTrigger("OnHitAttack", _ => PlayerAttackHitEvent(), () => mIsChargeBreakRush || !IsSpecialProduction);
        mMyArmat.RegistEventTrigger("OnMoveCamera", _ => MoveCameraOnce(), () => mMoveCameraFunc != null);
        // In manual mode this event only opens the window, and CheckManualNormalAttackNext waits
        // there for a tap. In automatic mode OnNextAttack strikes by itself: each time for the
        // player's fighter, on a random yes or no for the others.
        mMyArmat.RegistEventTrigger("OnInputStart", _ => mIsInputCheck = HasNextBlow, () => mIsManualMode);
        mMyArmat.RegistEventTrigger(
            "OnNextAttack", _ => NextBlow(),
            () => !mIsManualMode && !IsSpecialProduction && HasNextBlow && (IsPlayer || RandomUtils.BoolValue));
        mMyArmat.RegistEventTrigger(
            "OnAttackEffect", blow => PlayAttackEffect(blow.Int), () => ActionState != BATTLE_ACTION_STATE.MOVE_1 && !IsSpecialProduction);
    }

    protected override void OnMyBattleStart(BattleCharacter target, Action onCompleted)
    {
        if (ProductionManager.Exists) ProductionManager.CharacterManager.UpdateSortOrder();
        if (IsPlayer)
        {
            StopLookMove();
            mSaveBattleTarget = target;
        }
        onCompleted();
        // The timer is filled and the move reset only after onCompleted has run. Death is checked
        // last, so that a dead fighter is not ordered back to idle.
        mActiveTimer.SetFullActiveRate();
        OnMyBattleEnd();
        if (!IsDead) OrderIdle();
    }

    protected override void OnMyBattleEnd() => mMoveCtr.ResetMove();

    protected override bool OnMyNormalBattleCommand(IAISystem ai)
    {
        if (ActionState == BATTLE_ACTION_STATE.SKILL_1 || IsSpecialProduction) return false;
        // Close combat is tried first and does not wait for the active timer; only the normal
        // attack does.
        return TryCloseCombat() || IsActiveTimerEnd && ai.OnNormalAttack(this);
    }

    protected override bool OnMyBossBattleCommand(IAISystem ai)
    {
        if (!IsAttack || !IsActiveTimerEnd || IsSpecialProduction) return false;
        // Comes before the check of the target, so that the check judges the target now chosen.
        AutoSelectBossTargets();
        return IsAliveBattleTarget && ai.OnNormalAttack(this);
    }

    /// <summary>The player chooses for the team.</summary>
    protected override void MyAutoSelectBossTarget(BattleCharacter[] targets)
    {
        if (!IsPlayer && targets.Length > 0) ChangeBattleTarget(RandomUtils.Random(targets));
    }

    protected override void OnChargeBreakRush(Action? onCompleted)
    {
        SoundDataKey.SE1022.Play();
        mBattleUIManager.ShowPlayerCursor(false);
        DelayPlayCharacterEffect(Settings.ChargeBreakRushEffectId);
        // The clean-up sits in onKilled and not in the end callback, which only orders idle. The
        // cursor, the flag, the spent action and the effect are thus settled in one place.
        PlayMotion("chargeattack01", isLoop: false, () => SafeOrderIdle(), onKilled: () =>
        {
            mBattleUIManager.ShowPlayerCursor(true);
            mIsChargeBreakRush = false;
            ActionConsume();
            onCompleted.Call();
            RemoveCharacterEffect(Settings.ChargeBreakRushEffectId);
        });
        // While this is up, PlayerAttackHitEvent sends hits to RushHit, and the hit event passes
        // even during a special production.
        mIsChargeBreakRush = true;
        if (Settings.ChargeBreakRushOffesetTime <= 0f || RaceCamera is not { } camera || !IsBattleTarget) return;

        // Half the distance between the two, whichever side the target is on: at X 100 and 300
        // this adds 100. The fighter's own position is not added, so the result is an offset and
        // not a place in the world.
        var between =
            HalfHeight + new Vector3(MathF.Abs(BattleTarget.Position.X - Position.X) / 2f, 0f, 0f) + Settings.ChargeBreakRushOffesetPos;
        // Only stored here; the motion's OnMoveCamera event sets it off through MoveCameraOnce.
        mMoveCameraFunc = () => camera.OnMove(between, Settings.ChargeBreakRushOffesetTime);
    }

    bool TryCloseCombat()
    {
        // The callback is checked first, so no chance is rolled for a duel that could not start.
        // CheckCloseCombat passes only with a battle target, which the call below relies on.
        if (mCloseCombatCallback == null || !CheckCloseCombat()) return false;
        mCloseCombatCallback(this, BattleTarget!);
        return true;
    }

    void CheckManualNormalAttackNext()
    {
        // TakeTap stands last because it uses the tap up; while the window is shut the tap stays
        // waiting.
        if (!mIsInputCheck || !HasNextBlow || !TakeTap()) return;
        NextBlow();
        mIsInputCheck = false;
    }

    /// <summary>
    /// Raises the count before reading: from 0 it strikes the id at 1. Callers must have checked
    /// HasNextBlow, or the index runs past the end.
    /// </summary>
    void NextBlow() => OnAttack((int)Weapon.AttackComboId[++mNormalAttackCount]);

    void PlayerAttackHitEvent()
    {
        mItemBreakCallback.Call();
        if (mIsChargeBreakRush) RushHit();
        else if (ActionState == BATTLE_ACTION_STATE.CLOSE_COMBAT) OnCloseCombatHitEvent(BattleTarget);
        else OnNormalAttackHitEvent(BattleTarget);
    }

    void RushHit()
    {
        RaceCamera?.OnShakeCamera();
        // Only the skill's first effect is used for the hit, so the list must not be empty.
        var skill = ActiveSkillMstTable.Require(mIsScarecrow ? Settings.RaceCutinChainSkillId : Settings.ChargeBreakRushSkillId);
        var data = CreateMstSkillAttackData(skill, skill.SkillEffectIdList[0]);
        AttackUtility.CommonHit(data, BattleTarget, isShowDamage: true, canDead: true, CallTargetDead);
    }

    void MoveCameraOnce()
    {
        mMoveCameraFunc.Call();
        // Emptied after use, so a second camera event in the same motion does nothing.
        mMoveCameraFunc = null;
    }

    /// <param name="blow">1 to 3.</param>
    void PlayAttackEffect(int blow)
    {
        var effects = mCharaMst.AttackEffectId;
        // Effects lie in groups of three, one group to a weapon subcategory: subcategory 2 with
        // blow 3 gives 2 * 3 + 2 = 8. Blows 0 and 1 share the first place of a group, and an index
        // past the end falls back on the first effect of all.
        var index = (int)BattleParam.BasicParam.WeaponSubCategoryId * AttackEffectsAWeapon + Math.Max(0, blow - 1);
        DelayPlayCharacterEffect(effects[index < effects.Length ? index : 0]);
    }
}
