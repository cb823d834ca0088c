/*
 * Carries a change of attack, defence or speed into the fighter's parameters and shows it with a
 * sound, an effect and a state notice. A timed change is not written as a value: Execute and
 * Release both ask BattleParameter to update the rate of the stat concerned. MakePermanent instead
 * stores the value directly and has no matching release.
 */
namespace Velda.Race;

/// <summary>A buff or debuff of attack, defence or speed.</summary>
public sealed class StatusAilmentRate : IStatusAilmentEffect
{
    /// <summary>For the rest of the race, in place of an earlier one.</summary>
    public static void MakePermanent(StatusAilmentData data, BattleCharacter owner)
    {
        // A later value overwrites the earlier one, even a higher one. Speed has no permanent rate
        // here, so it returns before anything is shown.
        if (data.TargetStatusType == TARGET_STATUS_TYPE.ATTACK) owner.BattleParam.PermanenceRateAtk = data.Value;
        else if (data.TargetStatusType == TARGET_STATUS_TYPE.DEFENSE) owner.BattleParam.PermanenceRateDef = data.Value;
        else return;
        Show(data, owner);
    }

    public void Execute(StatusAilmentData data, BattleCharacter owner)
    {
        UpdateRate(data, owner.BattleParam);
        Show(data, owner);
    }

    public void Release(StatusAilmentData data, BattleCharacter owner)
    {
        // The run has already cleared its IsExecute flag by now, so GetStatusRate no longer counts
        // it.
        UpdateRate(data, owner.BattleParam);
        owner.CallStatusAliment(data, false);
    }

    /// <summary>
    /// Anything but attack and defence is taken as speed, which holds because the manager creates
    /// this effect for those three types only.
    /// </summary>
    static void UpdateRate(StatusAilmentData data, BattleParameter param)
    {
        if (data.TargetStatusType == TARGET_STATUS_TYPE.ATTACK) param.UpdateRateAtk();
        else if (data.TargetStatusType == TARGET_STATUS_TYPE.DEFENSE) param.UpdateRateDef();
        else param.UpdateRateSpeed();
    }

    static void Show(StatusAilmentData data, BattleCharacter owner)
    {
        (data.IsStatusUp ? SoundDataKey.SE1150 : SoundDataKey.SE1151).Play();
        owner.DelayPlayCharacterEffect(EffectOf(data, RaceSettings.Current));
        owner.CallStatusAliment(data, true);
    }

    /// <summary>
    /// The limits are inclusive and face opposite ways. If the large limits were 1.5 and 0.5, a
    /// buff of 1.5 and a debuff of 0.5 would both get the large effect, while 1.4 and 0.6 would get
    /// the ordinary one.
    /// </summary>
    static uint EffectOf(StatusAilmentData data, RaceSettings s) => (data.TargetStatusType, data.IsStatusUp) switch
    {
        (TARGET_STATUS_TYPE.ATTACK, true) => data.Value >= s.BuffLargeAttackValue ? s.BuffLargeAttackEffectId : s.BuffAttackEffectId,
        (TARGET_STATUS_TYPE.DEFENSE, true) => data.Value >= s.BuffLargeDeffenceValue ? s.BuffLargeDefenceEffectId : s.BuffDefenceEffectId,
        (_, true) => data.Value >= s.BuffLargeSpeedValue ? s.BuffLargeSpeedEffectId : s.BuffSpeedEffectId,
        (TARGET_STATUS_TYPE.ATTACK, _) => data.Value <= s.DeBuffLargeAttackValue ? s.DebuffLargeAttackEffectId : s.DebuffAttackEffectId,
        (TARGET_STATUS_TYPE.DEFENSE, _) =>
            data.Value <= s.DeBuffLargeDeffenceValue ? s.DebuffLargeDefenceEffectId : s.DebuffDefenceEffectId,
        _ => data.Value <= s.DeBuffLargeSpeedValue ? s.DebuffLargeSpeedEffectId : s.DebuffSpeedEffectId,
    };
}
