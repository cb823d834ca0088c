namespace Velda.Race;

/// <summary>A fighter's numbers as they are now: health, rates and ailments on top of its base stats.</summary>
public sealed class BattleParameter : ISkillUser
{
    public const float DEFAULT_RATE = 1f;
    public const float GUARD_RATE = 0.5f;
    public const float MAX_HIT = 100f;
    public const float MAX_CRITICAL = 100f;

    readonly HashSet<ABNORMAL_STATUS> mAbnormalStatus = [];

    /// <summary>One attack tries each ailment on each target once, however many blows it has.</summary>
    readonly HashSet<(ABNORMAL_STATUS, int)> mAttackAbnormalList = [];
    bool mIsImmortality;
    bool mIsSystemImmortality;
    int mImmortalityHp;
    HpChanged? mOnDamageCallback;
    Action<float>? mUpdateRateMoveSpeedCallback;
    Action<ABNORMAL_STATUS, bool>? mUpdateAbnormalStatusCallback;
    Func<float>? GetAtkRate;
    Func<float>? GetDefRate;
    Func<float>? GetSpeedRate;

    public BattleParameter(BasicParameter basicParam)
    {
        BasicParam = basicParam;
        ResetParam();
    }

    public delegate void HpChanged(int value, float hpRate, bool isHeal);

    public BasicParameter BasicParam { get; }
    public int Hp { get; private set; }
    public int MaxHp => BasicParam.MaxHp;
    public int LimitHp => BasicParam.LimitHp;
    public float HpRate => AttackUtility.CalcHpRate(Hp, MaxHp);

    /// <summary>No hit takes the fighter below this; 0 for none.</summary>
    public int SafeHp { get; private set; }
    public int Atk => (int)MathF.Floor(BasicParam.Atk * RateAtk * PermanenceRateAtk);
    public int Def => (int)MathF.Floor(BasicParam.Def * RateDef * PermanenceRateDef);
    public float Hit => MathF.Floor(BasicParam.Dexterity * RateHit);
    public float Critical => MathF.Floor(BasicParam.Critical * RateCritical);
    public float ActiveWaitTime => BasicParam.ActionWaitTime;
    public float AttributeDamageRate => BasicParam.AttributeDamageRate;
    public bool IsHurt => BasicParam.IsHurt;

    public float FixSpeed
    {
        get => BasicParam.MoveSpeed;
        set
        {
            BasicParam.MoveSpeed = value;
            UpdateRateSpeed();
        }
    }

    public float RateAtk { get; private set; }
    public float RateDef { get; private set; }
    public float RateMoveSpeed { get; private set; }
    public float RateMoveAdjustment { get; private set; }
    public float RateHit { get; set; }
    public float RateCritical { get; set; }
    public float PermanenceRateAtk { get; set; }
    public float PermanenceRateDef { get; set; }
    public float PermanenceRateDamageBonus { get; set; }
    public float AtkSpiritBurstRate { get; private set; }
    public float DefSpiritBurstRate { get; private set; }
    public float DefGuardRate { get; private set; }

    /// <summary>A friend takes the blows.</summary>
    public bool IsHelpGuard { get; set; }
    public bool IsCriticalState { get; set; }
    public bool IsInvincibleMode { get; set; }
    public bool IsBattleActionLimit { get; private set; }

    /// <summary>Back to full health. Safe hp and immortality are the race's, and stay.</summary>
    public void ResetParam()
    {
        Hp = LimitHp;
        RateAtk = RateDef = RateMoveSpeed = RateMoveAdjustment = RateHit = RateCritical = DEFAULT_RATE;
        PermanenceRateAtk = PermanenceRateDef = PermanenceRateDamageBonus = DEFAULT_RATE;
        AtkSpiritBurstRate = DefSpiritBurstRate = DefGuardRate = DEFAULT_RATE;
        mImmortalityHp = 0;
        IsCriticalState = IsHelpGuard = IsInvincibleMode = IsBattleActionLimit = false;
        mAbnormalStatus.Clear();
        mAttackAbnormalList.Clear();
    }

    public void AllReset() => ResetParam();

    /// <returns>Whether the fighter died of it.</returns>
    public bool OnDamage(int damage, Action? onDead)
    {
        SetCurHp(Hp - damage);
        var isImmortal = mIsImmortality || mIsSystemImmortality;
        if (isImmortal) Hp = Math.Max(Hp, mImmortalityHp < 1 ? MaxHp / 10 : mImmortalityHp);
        mOnDamageCallback?.Invoke(damage, HpRate, false);
        if (isImmortal || Hp > 0) return false;

        onDead.Call();
        return true;
    }

    public void OnHeal(int heal)
    {
        SetCurHp(Hp + heal);
        mOnDamageCallback?.Invoke(heal, HpRate, true);
    }

    public void SetCurHp(int hp) => Hp = Math.Clamp(hp, 0, LimitHp);

    public void SetSafeHp(int percent) => SafeHp = AttackUtility.ToRatioInt(MaxHp, Math.Clamp(percent, 0, 100));

    public bool CheckCurHpRate(int percent) => HpRate <= ToRate(percent);

    /// <param name="hp">What is always left; 0 for a tenth.</param>
    public void EnableImmortality(bool enable, int hp) => (mIsImmortality, mImmortalityHp) = (enable, hp);

    public void EnableSystemImmortality(bool enable, int hp) => (mIsSystemImmortality, mImmortalityHp) = (enable, hp);

    public void SetActionLimitFlg(bool isLimited) => IsBattleActionLimit = isLimited;

    public void ExecuteActionGuardRate() => DefGuardRate = GUARD_RATE;

    public void ResetActionGuardRate() => DefGuardRate = DEFAULT_RATE;

    public void ExecuteSpiritBurstRate()
    {
        AtkSpiritBurstRate = ConfigKey.RACE_SPIRITBURST_ATTACK_RATE.ToFloatOrDefault(0f);
        DefSpiritBurstRate = ConfigKey.RACE_SPIRITBURST_DEFFENCE_RATE.ToFloatOrDefault(0f);
    }

    public void ResetSpiritBurstRate() => AtkSpiritBurstRate = DefSpiritBurstRate = DEFAULT_RATE;

    public void UpdateRateAtk() => RateAtk = GetAtkRate?.Invoke() ?? DEFAULT_RATE;

    public void UpdateRateDef() => RateDef = GetDefRate?.Invoke() ?? DEFAULT_RATE;

    public void UpdateRateSpeed()
    {
        RateMoveSpeed = GetSpeedRate?.Invoke() ?? DEFAULT_RATE;
        SetMoveAdjustment(RateMoveAdjustment);
    }

    public void SetMoveAdjustment(float rate)
    {
        RateMoveAdjustment = rate;
        mUpdateRateMoveSpeedCallback?.Invoke(RateMoveSpeed * rate);
    }

    public bool IsStatusFluctuation() => RateAtk != DEFAULT_RATE || RateDef != DEFAULT_RATE || RateMoveSpeed != DEFAULT_RATE;

    public bool IsStatusFluctuation(TARGET_STATUS_TYPE type, bool isUp)
    {
        var rate = type switch
        {
            TARGET_STATUS_TYPE.ATTACK => RateAtk,
            TARGET_STATUS_TYPE.DEFENSE => RateDef,
            TARGET_STATUS_TYPE.SPEED => RateMoveSpeed,
            _ => DEFAULT_RATE,
        };
        return isUp ? IsStatusUp(rate) : IsStatusDown(rate);
    }

    public static bool IsStatusUp(float rate) => rate > DEFAULT_RATE;

    public static bool IsStatusDown(float rate) => rate < DEFAULT_RATE;

    public static float ToRate(int percent) => percent / 100f;

    public int GetResistAttributeValue(ATTRIBUTE_TYPE type) => BasicParam.ResistAttributeValue.GetValueOrDefault(type);

    public ATTRIBUTE_TYPE[] GetResistAttributeArray() => [.. BasicParam.ResistAttributeValue.Keys];

    public bool IsResistAbormalStatus(ABNORMAL_STATUS state) =>
        BasicParam.ResistAbormalTable.TryGetValue(state, out var percent) && (percent >= 100 || RandomUtils.Range(100) < percent);

    public void ChangeAbnormalStatus(ABNORMAL_STATUS state, bool isActive)
    {
        if (isActive) mAbnormalStatus.Add(state);
        else mAbnormalStatus.Remove(state);
        mUpdateAbnormalStatusCallback?.Invoke(state, isActive);
    }

    public bool GetAbnormalStatus(ABNORMAL_STATUS state) => mAbnormalStatus.Contains(state);

    public bool GetAbnormalStatus() => mAbnormalStatus.Count > 0;

    /// <summary>A fighter has one ailment of each category, and a milder one doesn't displace a graver one.</summary>
    /// <returns>The ailment that has to make room.</returns>
    public ABNORMAL_STATUS CheckRemoveAbnormalOverwrite(ABNORMAL_STATUS state, out bool isOverwrite)
    {
        var coming = AbnormalMstTable.Require(state);
        var present = AbnormalMstTable.Instance.Find(row =>
            row.AbnormalCategoryType == coming.AbnormalCategoryType && GetAbnormalStatus(row.AbnormalStatus));
        isOverwrite = present == null || present.CategoryRank <= coming.CategoryRank;
        return isOverwrite && present != null ? present.AbnormalStatus : ABNORMAL_STATUS.NONE;
    }

    public void AddTemporaryAttackAbnormalData(ABNORMAL_STATUS state, int uniqueId) => mAttackAbnormalList.Add((state, uniqueId));

    public bool GetTemporaryAttackAbnormalData(ABNORMAL_STATUS state, int uniqueId) => mAttackAbnormalList.Contains((state, uniqueId));

    public void ClearTemporaryAttackAbnormalData() => mAttackAbnormalList.Clear();

    public void SetOnDamageCallback(HpChanged? callback) => mOnDamageCallback = callback;

    public void SetUpdateRateMoveSpeedCallback(Action<float>? callback) => mUpdateRateMoveSpeedCallback = callback;

    public void SetUpdateAbnormalStatusCallback(Action<ABNORMAL_STATUS, bool>? callback) => mUpdateAbnormalStatusCallback = callback;

    public void SetBuffCallback(Func<float>? getAtk, Func<float>? getDef, Func<float>? getSpeed) =>
        (GetAtkRate, GetDefRate, GetSpeedRate) = (getAtk, getDef, getSpeed);

    public void Dispose()
    {
        (mOnDamageCallback, mUpdateRateMoveSpeedCallback, mUpdateAbnormalStatusCallback) = (null, null, null);
        SetBuffCallback(null, null, null);
    }
}
