namespace Velda.Race;

/// <summary>What runners and enemies have in common: who they are, what they are doing, and the parts that do it.</summary>
/// <remarks>
/// A fighter is told what to do by orders, which answer whether it obeyed. What differs between the kinds stands in the hooks.
/// <see cref="SetBattleData"/> comes before its first frame; as soon as it has a figure it goes to sleep, until it is woken.
/// </remarks>
public abstract partial class BattleCharacter : CharacterBase
{
    public const string FRONT_LAYER = "Front";
    public const string CHARACTER_LAYER = "Character";

    protected readonly ActiveTimer mActiveTimer = new();
    protected readonly CharacterEffectManager mEffectManager = new();
    protected readonly AutoActionManager mAutoActionManager = new();
    protected readonly StatusAilmentManager mStatusAilmentMgr;

    [SceneField] protected SkillManager mSkillMgr = null!;
    [SceneField] protected TargetSearcher mSearcher = null!;
    [SceneField] protected Target mTargeter = null!;
    [SceneField] protected BattleMonitoringSystem mBattleMonitoringSystem = null!;

    protected BattleUIManager mBattleUIManager = null!;
    protected bool mIsNotAttackTiming;
    protected bool mIsChargeBreakRush;
    protected bool mIsReActSkill;
    protected bool mIsProductionStop;

    /// <summary>Which blow of a combination this is, from 0.</summary>
    protected int mNormalAttackCount;
    protected ABNORMAL_STATUS mNormalAttackType;

    float mLocalTimeScale = 1f;
    EventTimer? mHitStopTimer;

    protected BattleCharacter() => mStatusAilmentMgr = new StatusAilmentManager(this);

    public delegate void HpChanged(int hp, int maxHp, int value, float hpRate);

    /// <summary>From the world into the space of the displays that travel with fighters.</summary>
    public Func<Vector3, Vector3> WgtPositionConverter { get; set; } = static position => position * BattleUIManager.UnitHeight;
    public BattleCharacterData BattleData { get; private set; } = null!;
    public BattleParameter BattleParam { get; private set; } = null!;
    public SkillManager SkillMgr => mSkillMgr;

    /// <summary>The id of its row: a character's or an enemy's.</summary>
    public uint ConfigIndex { get; set; }
    public virtual uint GetCharaID => 0;
    public int UniqueId => BattleData.UniqueId;
    public int BelongLane => BattleData.BelongLane;
    public CHARACTER_TYPE CharaType => BattleData.CharaType;

    /// <summary>One of the player's team.</summary>
    public bool IsPlayer => CharaType == CHARACTER_TYPE.PLAYER;
    public bool IsReady { get; set; }
    public bool IsBossMode { get; set; }

    /// <summary>It has had its one duel.</summary>
    public bool IsCloseCombatEnd { get; set; }
    public bool IsShowDamage { get; set; }
    public bool IsStopUpdate { get; set; }

    /// <summary>Only who is on the screen is heard.</summary>
    public bool IsSound { get; private set; }
    public bool IsBattleActionLimit => BattleParam.IsBattleActionLimit;
    public float TargetRange => BattleParam.BasicParam.TargetRange;
    public float HitRange => BattleParam.BasicParam.HitRange;
    public bool IsActiveTimerEnd => mActiveTimer.IsActiveWaitCompleted;
    public bool IsAttackTiming => mActiveTimer.AttackTiming && !mIsNotAttackTiming;
    public Vector3 Height => Position + new Vector3(0f, Settings.CharaHeight, 0f);
    public Vector3 HalfHeight => Position + new Vector3(0f, Settings.CharaHalfHeight, 0f);
    public Vector3 ShadowBonePosition => ShadowBone.Position;
    public Transform UITrans => mBattleUIManager.Transform;

    protected static RaceSettings Settings => RaceSettings.Current;
    protected Transform ShadowBone => mMyArmat.ShadowBoneTrans == null ? Transform : mMyArmat.ShadowBoneTrans;
    protected HpChanged? OnDamageCallback { get; private set; }
    protected Action? OnDeadCallback { get; private set; }

    public void SetBattleData(uint configId, BattleCharacterData data, BattleParameter param, BattleUIManager uiManager)
    {
        (ConfigIndex, BattleData, BattleParam, mBattleUIManager) = (configId, data, param, uiManager);
        mMoveCtr.MainDirection = data.CharaType == CHARACTER_TYPE.ENEMY ? -1f : 1f;
        param.ResetParam();
        param.SetBuffCallback(mStatusAilmentMgr.GetStatusAtk, mStatusAilmentMgr.GetStatusDef, mStatusAilmentMgr.GetStatusSpeed);
        SetupBattleUI();
        foreach (var attribute in param.GetResistAttributeArray()) uiManager.AddResistAttributeIcon(attribute);
    }

    public void SetDamageCallback(HpChanged? callback) => OnDamageCallback = callback;

    public void SetDeadCallback(Action? callback) => OnDeadCallback = callback;

    public void OnWakeup(Action? onCompleted) => OnMyWakeup(onCompleted);

    public void OnSleep()
    {
        mSkillMgr.SetActive(false);
        Node.SetActive(false);
        mBattleUIManager.ResetAllUI();
        mEffectManager.AllReset();
        IsSound = IsCloseCombatEnd = false;
    }

    /// <summary>For good: the race is over.</summary>
    public void DisableUpdate()
    {
        IsStopUpdate = mSkillMgr.IsRecastTimerStiop = mActiveTimer.IsTimerStop = mStatusAilmentMgr.IsStopStatusUpdate = true;
        mBattleMonitoringSystem.PauseBattle();
    }

    public void EnableImmortality(bool enable, int hp) => BattleParam.EnableImmortality(enable, hp);

    public void EnableSystemImmortality(bool enable, int hp) => BattleParam.EnableSystemImmortality(enable, hp);

    public void SetTimeScale(float scale) => mMyArmat.SetTimeScale(mLocalTimeScale * scale);

    public void SetWorldTimeScale(float scale) => mMyArmat.SetWorldTimeScale(scale);

    /// <summary>Freezes the figure for a moment, which <see cref="UpdateHitStop"/> counts.</summary>
    public void OnHitStop()
    {
        SetLocalTimeScale(0f);
        (mHitStopTimer ??= new EventTimer(Settings.HitStopTime, EndHitStop)).ReStart();
    }

    public void UpdateHitStop()
    {
        if (mLocalTimeScale <= 0f) mHitStopTimer?.Update();
    }

    public void EndHitStop() => SetLocalTimeScale(1f);

    public void UpdateBattleUIPosition()
    {
        if (!IsReady) return;

        // In a skill the figure leaps away from its node.
        var place = IsPlayer && ActionState == BATTLE_ACTION_STATE.SKILL_1 ? ShadowBonePosition : Position;
        mBattleUIManager.SetRootPosition(WgtPositionConverter(place), WgtPositionConverter(place + Vector3.UnitY));
    }

    protected override void OnStart()
    {
        SetupParam();
        mActiveTimer.SetDuration(BattleParam.ActiveWaitTime);
        SetupMyActiveSkill();
        mSkillMgr.SetActive(true);
        mAutoActionManager.CreateAISystem(CharaType);
        mBattleMonitoringSystem.Setup(this);
        SetupSearch();
    }

    protected sealed override void OnUpdate()
    {
        if (IsStopUpdate || mIsProductionStop) return;
        if (!IsReady)
        {
            CheckActionRedy();
            return;
        }
        if (!IsSpecialProduction)
        {
            mActiveTimer.CallUpdateTimer();
            mStatusAilmentMgr.CallUpdateTimer();
        }
        OnMyUpdate();
    }

    protected override void OnLateUpdate()
    {
        if (!IsStopUpdate) UpdateBattleUIPosition();
    }

    protected override void OnDestroyed()
    {
        BattleParam?.Dispose();
        mStatusAilmentMgr.Dispose();
        mEffectManager.Dispose();
    }

    /// <summary>Once a frame, while the fighter is ready and nothing holds it.</summary>
    protected virtual void OnMyUpdate() { }

    protected virtual void OnMyWakeup(Action? onCompleted) => onCompleted.Call();

    protected virtual void SetupBattleUI() { }

    protected virtual void SetupParam() { }

    protected virtual void SetupMotionEvent() { }

    protected virtual void SetupMyActiveSkill() { }

    void CheckActionRedy()
    {
        if (mMyArmat == null || !mMyArmat.IsReady) return;
        IsReady = true;
        mMyArmat.SetOnBecamVisibleFunc(isVisible => IsSound = isVisible);
        SetEventOnNextProduction();
        SetupMotionEvent();
        OnSleep();
    }

    void SetupSearch()
    {
        mSearcher.SetupSearchSystem(this, BattleParam.BasicParam.SearchRange, BelongLane);
        mSearcher.SetSearchCallback(found => ChangeBattleMode(found, isForce: false));
        mTargeter.SetupTargetSystem(this, TargetRange);
    }

    void SetLocalTimeScale(float scale)
    {
        mLocalTimeScale = scale;
        SetTimeScale(1f);
    }
}
