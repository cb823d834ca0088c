/*
 * Gives an enemy its behaviour on top of BattleCharacter: the Setup overrides fill in gauge,
 * skills and motion events from its EnemyMst row, and the On overrides turn each state into
 * motions, sounds and effects. OnAttack only starts the motion; the motion's own event calls
 * Strike, which lands the blow and may add an ailment, and the motion's end brings back idle.
 * Wounds arrive by two ways: OnHpChanged, registered in SetupBattleUI, moves the gauge and picks
 * the cry, while OnMyDamageEvent does the flash and the skill ball.
 */
using System.Collections;

namespace Velda.Race;

/// <summary>An enemy on the course, a boss, or the opponent of a judgment.</summary>
public sealed partial class EnemyCharacter : BattleCharacter
{
    /// <summary>
    /// Doubles as the check key for the smaller cries, which stay silent while this one still
    /// sounds.
    /// </summary>
    const SoundDataKey LargeDamageVoice = SoundDataKey.CV9001_300090;

    static readonly Vector2 s_numbersBehindEnemy = new(92f, -70f), s_numbersOnBoss = new(80f, 0f);

    /// <summary>These two have two cries for a small wound.</summary>
    static readonly uint[] s_twoVoiced = [11000046, 11000048];

    /// <summary>
    /// Holds the looping effects tied to its bones, so that a new sorting layer reaches them and
    /// they can be ended together.
    /// </summary>
    readonly List<EffectObject> mAccompanyEffectList = [];
    Action<Vector3>? mMoveOnceCallback;
    /// <summary>
    /// Kept so that a new hit can stop the flash before it; the older routine would otherwise
    /// switch the newer flash off too early.
    /// </summary>
    Routine? mFlashRutine;

    /// <summary>Asleep, and not yet called to a place on the course.</summary>
    public bool IsRespawn { get; set; } = true;
    /// <summary>
    /// Looked up on the first read and then kept, so ConfigIndex must be set before anything asks
    /// for the row; a later change of it would not be seen here.
    /// </summary>
    public EnemyMst EnemyMst => field ??= EnemyMstTable.Require(ConfigIndex);
    public bool IsStageBoss => EnemyMst.Isboss != 0;

    /// <summary>It fights beside a stage boss.</summary>
    public bool IsEscort => IsBossMode && !IsStageBoss;
    public override uint GetCharaID => ConfigIndex;

    uint WaitEffectId => EnemyMst.WaitEffectId;

    /// <param name="onMoved">Told while it walks up to its opponent.</param>
    public void SetMoveCallback(Action<Vector3>? onMoved) => mMoveOnceCallback = onMoved;

    /// <summary>One made for another wave of its kind takes on the strength and the drops of this one.</summary>
    public void RewriteBattleParam(EnemySpawnData spawn)
    {
        // The wave's MaxHp fills three fields: with 500 given, MaxHp, LimitHp and Hp all become
        // 500, so it starts at full health. Values not named here, such as MoveSpeed and
        // SearchRange, stay its own.
        var (own, given) = (BattleParam.BasicParam, spawn.BasicParameter);
        (own.Atk, own.Def, own.MaxHp, own.LimitHp, own.Hp) = (given.Atk, given.Def, given.MaxHp, given.MaxHp, given.MaxHp);
        (mDropData, mIsDropEnd) = (spawn.DropData, false);
    }

    public void StopWaitEffect() => RemoveCharacterEffect(WaitEffectId);

    public override void PlayVoice(SoundDataKey key, bool isForce) => Say(key.toString());

    public override void CheckPlayVoice(SoundDataKey playKey, SoundDataKey checkKey)
    {
        // Asks about the cue under this enemy's own sound prefix, so only its kind's cry can hold
        // playKey back.
        if (!MwSoundManager.IsPlaySound(MwSoundManager.GetCharaSoundCue(EnemyMst.SoundPrefixName, checkKey.toString())))
            PlayVoice(playKey, false);
    }

    protected override void SetupParam() => mMoveCtr.SetFixSpeed(BattleParam.BasicParam.MoveSpeed);
    protected override Vector2 GetArmatUIPos() => new(EnemyMst.SkillNamePosition[0], EnemyMst.SkillNamePosition[1]);
    protected override void MySetSortingLayerName(string name) => mAccompanyEffectList.ForEach(effect => effect.SetSortingLayer(name));
    protected override void OnPreSkill(uint skillId) => StopWaitEffect();
    protected override void OnMove() => PlayMotion("walk", isLoop: true);

    protected override void SetupBattleUI()
    {
        var place = new Vector3(EnemyMst.HpGaugePosition[0], EnemyMst.HpGaugePosition[1], 0f);
        mBattleUIManager.CreateHpUI(EnemyMst.AttributeType, WEAPON_TYPE.NONE, place, isPlayer: false);
        mBattleUIManager.SetNumbersPlace(IsStageBoss ? s_numbersOnBoss : s_numbersBehindEnemy);
        BattleParam.SetOnDamageCallback(OnHpChanged);
    }

    protected override void SetupMotionEvent()
    {
        // The blow lands when the attack motion raises this event, not when the motion starts, so
        // a motion without the event does no harm to the target.
        mMyArmat.RegistEventTrigger("OnHitAttack", _ => Strike());
        mMyArmat.RegistEventTrigger("OnAttackEffect", _ => DelayPlayTargetEffect(
            EnemyMst.AttackEffectId[0], isRemove: true, createEvent: effect =>
                effect.Transform.LocalScale = new(mArmatScale, mArmatScale, 1f)));
    }

    protected override void SetupMyActiveSkill()
    {
        // Each AI row names one skill to execute, so the enemy's skills follow the order of
        // ActionAiList.
        foreach (var aiId in EnemyMst.ActionAiList)
            mSkillMgr.AddSkill(ActiveSkillMstTable.Require(EnemyAiMstTable.Require(aiId).ExecutionSkillId));
    }

    /// <summary>
    /// The parameters are reset before SearchRange is read from them, and searching and targeting
    /// start only once mode, gauge and skills are ready. The caller is told last, when it can
    /// already fight.
    /// </summary>
    protected override void OnMyWakeup(Action? onCompleted)
    {
        Node.SetActive(true);
        SetSortingLayerName(CHARACTER_LAYER);
        BattleParam.AllReset();
        ActionMode = CHARACTER_MODE.FREE;
        SkipOrderIdle();
        mSearcher.ResetSearchSystem(BattleParam.BasicParam.SearchRange, BelongLane);
        CheckTutorialImmortality();
        mBattleUIManager.ResetAllUI();
        mBattleUIManager.SetBodyActive(true);
        mSkillMgr.SetActive(true);
        AddAccompanyEffect();
        SetSearchSystem(true);
        StartTargetSystem(true);
        onCompleted.Call();
    }

    protected override void OnMyUpdate()
    {
        // It closes in on its opponent only in battle and in MOVE_1; the callback then gets the
        // position reached after this frame's step.
        if (ActionMode != CHARACTER_MODE.BATTLE || ActionState != BATTLE_ACTION_STATE.MOVE_1) return;
        mMoveCtr.UpdateBetweenMove();
        mMoveOnceCallback.Call(Position);
    }

    protected override void OnIdle(bool isLerp)
    {
        if (mIsNotAttackTiming) return;
        PlayMotion(IsBattleActionLimit ? "fatigue" : "wait", isLoop: true);
        // Idle can be ordered again and again, so the effect is started only if it is not already
        // playing. An id of 0 means that the enemy has none, and a tired or dead one gets none.
        if (!IsBattleActionLimit && WaitEffectId > 0 && !IsDead && !mEffectManager.ContainsKey(WaitEffectId))
            LoopPlayTrackingEffect(WaitEffectId);
    }

    protected override void OnAttack(int attackCount)
    {
        PlaySE(EnemyMst.AttackSeName);
        if (EnemyMst.AttackVoiceName.Length > 0) Say(RandomUtils.Random(EnemyMst.AttackVoiceName));
        StopWaitEffect();
        // The number is padded to two digits: 1 plays "attack01", 12 plays "attack12". The action
        // is consumed only when the motion has run to its end.
        PlayMotion($"attack{attackCount:D2}", isLoop: false, () =>
        {
            SafeOrderIdle();
            ActionConsume();
        });
    }

    protected override void OnDamage(int mode)
    {
        if (!mIsNotAttackTiming && !mIsChargeBreakRush) PlayMotion("damage01", isLoop: false, () => SafeOrderIdle());
    }

    protected override void OnOverDamage()
    {
        // A boss keeps its feet; whatever else it was doing ends.
        if (IsStageBoss || IsBossMode) SafeOrderIdle();
        else PlayMotion("down01", isLoop: false, GetUp);

        void GetUp()
        {
            // The dead stay down: the motion of getting up is played only if it still lives when
            // the fall is over.
            if (!IsDead) PlayMotion("down03", isLoop: false, () => SafeOrderIdle());
        }
    }

    protected override void OnMyDamageEvent(bool isDamage, bool isHit, bool isCritical, bool isHeal, bool isShow)
    {
        if (isHeal || !isHit || !IsActive) return;
        // A stage boss flashes only for hits marked isShow; other enemies flash for each hit that
        // gets this far.
        if (isShow || !IsStageBoss)
        {
            mFlashRutine?.Stop();
            mFlashRutine = StartRoutine(Flash());
        }
        if (isCritical && IsBossMode) DropSkillBall();
    }

    protected override void MyProductionStopSwitch(bool isActive)
    {
        if (IsOpenToTap) mChargeBreakVisibleFunc.Call(isActive);
        if (ActionMode == CHARACTER_MODE.BATTLE) mBattleUIManager.SetHpUIActive(isActive, isAll: false);
    }

    /// <summary>Enemies out of sight are not heard.</summary>
    void Say(string cueName)
    {
        if (EnemyMst.SoundPrefixName != "" && IsSound) MwSoundManager.PlayCharaSound(EnemyMst.SoundPrefixName, cueName);
    }

    IEnumerator Flash()
    {
        mMyArmat.SetFlash(ARMAT_PARTS_TYPE.BODY, true);
        yield return Wait.Seconds(Settings.EnemyDamageFlashTime);
        mMyArmat.SetFlash(ARMAT_PARTS_TYPE.BODY, false);
    }

    /// <summary>
    /// The listener and the gauge learn of heals as well as wounds; only the cries below are for
    /// wounds alone.
    /// </summary>
    void OnHpChanged(int value, float hpRate, bool isHeal)
    {
        OnDamageCallback?.Invoke(BattleParam.Hp, BattleParam.MaxHp, value, hpRate);
        mBattleUIManager.SetEnemyHp(hpRate);
        if (isHeal || EnemyMst.SoundPrefixName == "") return;
        // An enemy that may flinch gives the large cry. One that may not gives a small cry
        // instead, and the two in s_twoVoiced draw one of theirs at random.
        if (!IsNoDamageMotion) PlayVoice(LargeDamageVoice, false);
        else if (!s_twoVoiced.Contains(ConfigIndex)) CheckPlayVoice(SoundDataKey.CV9001_300100, LargeDamageVoice);
        else CheckPlayVoice(RandomUtils.Random(SoundDataKey.CV1025_300091, SoundDataKey.CV1025_300092), LargeDamageVoice);
    }

    void Strike()
    {
        var target = BattleTarget;
        OnNormalAttackHitEvent(target);
        // The ailment is tried only on a living player, and only if the enemy's AbnormalStatus has
        // a row; the blow itself has been dealt by then.
        if (target is not { IsPlayer: true, IsDead: false } || AbnormalMstTable.FindRow(EnemyMst.AbnormalStatus) is not { } ailment) return;
        var hit = AttackUtility.CreateNormalAbnormalData(
            ailment.AbnormalStatus, EnemyMst.AbnormalRate, ailment.EffectTime, this, target.UniqueId);
        // The hit goes in by reference and AbnormalExecuted is read from it afterwards, so the
        // test must stay behind this call.
        AttackUtility.CommonHit(ref hit, target, isShowDamage: false, canDead: true, CallTargetDead);
        if (hit.AbnormalExecuted) BattleParam.AddTemporaryAttackAbnormalData(ailment.AbnormalStatus, target.UniqueId);
    }

    void AddAccompanyEffect()
    {
        // Bones and effects are paired by position, and Zip stops at the shorter list: three bones
        // and two ids give two effects.
        foreach (var (bone, effectId) in EnemyMst.AccompanyEffectSlotName.Zip(EnemyMst.AccompanyEffectId))
        {
            // If no effect can be had, only this pair is left out and the others still play.
            if (EffectManager.Instance?.GetPoolEffectObject(effectId) is not { } effect) continue;
            effect.SetLayerRecursively(RaceLayers.Fighters);
            effect.SetParentWorldPosition(true);
            effect.LoopPlay(Vector3.Zero, mMyArmat.AddBoneFollower(bone));
            effect.SetAutoSortingLayer(GetEffectSortOrder, GetBackEffectSortOrder, GetSortingLayerName());
            mAccompanyEffectList.Add(effect);
        }
    }

    void ResetAccompanyEffect()
    {
        // They are ended before the list is cleared, since the list is what this class holds them
        // by.
        mAccompanyEffectList.ForEach(static effect => effect.ForceEnd());
        mAccompanyEffectList.Clear();
    }
}
