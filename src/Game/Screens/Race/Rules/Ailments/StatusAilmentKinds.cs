namespace Velda.Race;

/// <summary>What an ailment or buff does to a fighter, from its start to its end.</summary>
public interface IStatusAilmentEffect
{
    void Execute(StatusAilmentData data, BattleCharacter owner);

    /// <summary>In every frame of a run that has a duration.</summary>
    void Update() { }

    /// <summary>The fighter was out of sight, and lost the effects that hung on it.</summary>
    void ShowAgain(StatusAilmentData data, BattleCharacter owner) { }

    void Release(StatusAilmentData data, BattleCharacter owner);
}

/// <summary>An ailment that shows on the fighter, with the sound and the effects of its row.</summary>
public abstract class VisibleStatusAilment : IStatusAilmentEffect
{
    public void Execute(StatusAilmentData data, BattleCharacter owner)
    {
        var row = AbnormalMstTable.Require(data.AbnormalType);
        if (row.HitSoundName.Length > 0) MwSoundManager.PlaySound(row.HitSoundName);
        Begin(row, owner);
        owner.BattleParam.ChangeAbnormalStatus(data.AbnormalType, true);
        owner.RemoveCharacterEffect(row.LoopEffectId);
        owner.PlayStatusEffect(row.HitEffectId, row.LoopEffectId, () => owner.BattleParam.GetAbnormalStatus(data.AbnormalType));
        owner.CallStatusAliment(data, true);
    }

    public virtual void Update() { }

    public void ShowAgain(StatusAilmentData data, BattleCharacter owner) =>
        owner.LoopPlayTrackingEffect(AbnormalMstTable.Require(data.AbnormalType).LoopEffectId);

    public void Release(StatusAilmentData data, BattleCharacter owner)
    {
        End(owner);
        owner.BattleParam.ChangeAbnormalStatus(data.AbnormalType, false);
        owner.RemoveCharacterEffect(AbnormalMstTable.Require(data.AbnormalType).LoopEffectId);
        owner.CallStatusAliment(data, false);
    }

    protected abstract void Begin(AbnormalMst row, BattleCharacter owner);

    protected virtual void End(BattleCharacter owner) { }
}

/// <summary>Poison and fire: a percentage of the full health, every few seconds.</summary>
public abstract class BaseStatusAlimentContinuedDamage : VisibleStatusAilment
{
    EventTimer? mTimer;

    public override void Update() => mTimer?.Update();

    protected override void Begin(AbnormalMst row, BattleCharacter owner) => mTimer = new EventTimer(row.CommonParam2, () =>
    {
        AttackUtility.CommonContinueDamage(owner, row.CommonParam1);
        mTimer?.ReStart();
    });
}

/// <summary>Poison, plain or deadly.</summary>
public sealed class StatusAilmentPoison : BaseStatusAlimentContinuedDamage;

/// <summary>The fighter is on fire.</summary>
public sealed class StatusAilmentBurning : BaseStatusAlimentContinuedDamage;

/// <summary>Darkness and charm: blows go wide.</summary>
public abstract class BaseStatusAlimentHit : VisibleStatusAilment
{
    protected override void Begin(AbnormalMst row, BattleCharacter owner) => owner.BattleParam.RateHit = row.CommonParam1 / 100f;

    protected override void End(BattleCharacter owner) => owner.BattleParam.RateHit = BattleParameter.DEFAULT_RATE;
}

/// <summary>The fighter can hardly see.</summary>
public sealed class StatusAilmentDarkness : BaseStatusAlimentHit;

/// <summary>The fighter is smitten.</summary>
public sealed class StatusAilmentCharm : BaseStatusAlimentHit;

/// <summary>Fatigue, sleep, ice and stun: the fighter does nothing.</summary>
public abstract class BaseStatusAlimentStop : VisibleStatusAilment
{
    protected override void Begin(AbnormalMst row, BattleCharacter owner)
    {
        owner.BattleParam.SetActionLimitFlg(true);
        owner.ActionCancel();
    }

    protected override void End(BattleCharacter owner)
    {
        owner.BattleParam.SetActionLimitFlg(false);

        // Else it would go on hanging its head until its next action.
        if (owner.IsIdle && !owner.IsDead && owner.ActionMode != CHARACTER_MODE.PRODUCTION) owner.OrderIdle();
    }
}

/// <summary>The fighter is worn out.</summary>
public sealed class StatusAilmentFatigue : BaseStatusAlimentStop;

/// <summary>The fighter sleeps.</summary>
public sealed class StatusAilmentSleep : BaseStatusAlimentStop;

/// <summary>The fighter is caught in ice.</summary>
public sealed class StatusAilmentFrozen : BaseStatusAlimentStop;

/// <summary>The fighter is dazed.</summary>
public sealed class StatusAilmentStun : BaseStatusAlimentStop;

/// <summary>Being down is only a mark.</summary>
public sealed class StatusAilmentDown : IStatusAilmentEffect
{
    public void Execute(StatusAilmentData data, BattleCharacter owner) => Mark(data, owner, true);

    public void Release(StatusAilmentData data, BattleCharacter owner) => Mark(data, owner, false);

    static void Mark(StatusAilmentData data, BattleCharacter owner, bool isDown)
    {
        owner.BattleParam.ChangeAbnormalStatus(ABNORMAL_STATUS.DOWN, isDown);
        owner.CallStatusAliment(data, isDown);
    }
}

/// <summary>Only shows among the fighter's states.</summary>
public sealed class StatusAilmentContinuedHeal : IStatusAilmentEffect
{
    public void Execute(StatusAilmentData data, BattleCharacter owner) => owner.CallStatusAliment(data, true);

    public void Release(StatusAilmentData data, BattleCharacter owner) => owner.CallStatusAliment(data, false);
}
