/*
 * Chooses at each change of health whether the fighter bursts, cries out or does neither, and runs
 * what a burst and a death set going. OnHpChanged makes the choice and tells the battle UI.
 * OnSpiritBurst then starts two separate clocks: a routine that ends invincibility, and a timer
 * that ends the burst and moves only when UpdateSpiritBurstTimer is called each frame. The voices
 * pass through PlayVoice, which keeps fighters quiet that are neither the player, marked for sound
 * nor forced.
 */
using System.Collections;

namespace Velda.Race;

// What low health brings: a cry, a spirit burst, death.
public sealed partial class PlayerCharacter
{
    const SoundDataKey BurstVoice = SoundDataKey.CV1001_300180;
    const SoundDataKey PinchVoice = SoundDataKey.CV1001_300160;
    const SoundDataKey DeathVoice = SoundDataKey.CV1001_300170;

    /// <summary>Plays a character's cut-in, and calls back.</summary>
    Action<uint, Action>? mSpiritBurstPlayCallback;
    Action? mSpiritBurstEffectCallback;
    Action? mSpiritBurstEffectEndCallback;
    bool mIsSpiritBurst;

    /// <summary>Its one burst is spent, or switched off.</summary>
    bool mIsSpiritBurstEnd;

    /// <summary>It has cried out since its health fell low.</summary>
    bool mIsPinch;
    Routine? mInvincibleRutine;
    EventTimer? mSpiritBurstTimer;

    public override void PlayVoice(SoundDataKey key, bool isForce)
    {
        if (mEnableVoice && (IsPlayer || IsSound || isForce))
            MwSoundManager.PlayCharaSound(mCharaMst.SoundPrefixName, key.toString(), isLoop: false, isForce);
    }

    public override void CheckPlayVoice(SoundDataKey playKey, SoundDataKey checkKey)
    {
        if (!MwSoundManager.IsPlaySound(MwSoundManager.GetCharaSoundCue(mCharaMst.SoundPrefixName, checkKey.toString())))
            PlayVoice(playKey, isForce: false);
    }

    public bool CheckSpiritBurst(float hpRate)
    {
        if (ActionState == BATTLE_ACTION_STATE.SKILL_1 && IsSpecialProduction) return false;
        if (mIsSpiritBurstEnd || IsDead || !IsPlayer || hpRate > Settings.CalcSpiritBurstRate) return false;
        // The roll must fall below the probability: at 30, a roll of 29.9 bursts and one of 30
        // does not. Without a config the probability is 0 and no roll can pass. A failed roll
        // spends nothing, so the next change of health at or below the threshold rolls again.
        if (RandomUtils.Range(0f, 100f) >= (RaceConfigDataManager.Instance?.SpiritburstProbability ?? 0f)) return false;

        ExecuteSpiritBurst();
        return true;
    }

    protected override void OnDead(bool isDeadProduction)
    {
        // With the flag down UpdateSpiritBurstTimer no longer advances the timer, so the burst's
        // timed end does not run on a dead fighter.
        mIsSpiritBurst = false;
        mBattleUIManager.SetSpiritBurstIcon(false);
        OnDeadCallback.Call();
        mStatusAilmentMgr.AllClear();
        AllResetEffect();
        SetSearchSystem(false);
        if (!isDeadProduction)
        {
            mDeadEndCallback.Call();
            return;
        }
        PlayVoice(DeathVoice, isForce: false);
        PlayMotion("death", isLoop: false, () => mDeadEndCallback.Call());
    }

    void OnHpChanged(int value, float hpRate, bool isHeal)
    {
        // Decided before any voice, because a burst takes the place of the cry for low health.
        var bursts = CheckSpiritBurst(hpRate);
        OnDamageCallback?.Invoke(BattleParam.Hp, BattleParam.MaxHp, value, hpRate);
        mBattleUIManager.SetEnemyHp(hpRate);
        if (!isHeal && !bursts) PlayCautionVoice(hpRate);
        else if (hpRate > Settings.CalcSpiritBurstRate) mIsPinch = false;
    }

    void PlayCautionVoice(float hpRate)
    {
        if (mIsPinch || IsDead || !IsPlayer || hpRate > Settings.CalcSpiritBurstRate) return;
        // Marked even if CheckPlayVoice then stays silent because the burst voice is sounding; the
        // cry is not tried again until a heal clears the mark.
        mIsPinch = true;
        CheckPlayVoice(PinchVoice, BurstVoice);
    }

    /// <summary>The cut-in is over.</summary>
    void OnSpiritBurst()
    {
        BattleParam.ExecuteSpiritBurstRate();
        LoopPlayTrackingEffect(Settings.SpiritBurstEffectId);
        EnableSpecialProductionFunc?.Invoke(false);
        mInvincibleRutine = StartRoutine(InvincibleRutine(ConfigKey.RACE_SPiRITBURST_INVINCIBLE_TIME.ToFloatOrDefault(0f)));
        mSpiritBurstTimer = new EventTimer(ConfigKey.RACE_SPIRIT_BURST_TIME.ToFloatOrDefault(0f), () =>
        {
            // Emptied before the burst is ended, so the spent timer is not updated again.
            mSpiritBurstTimer = null;
            ForceEndSpiritBurst();
        });
        mSpiritBurstEffectCallback.Call();
    }

    IEnumerator InvincibleRutine(float seconds)
    {
        BattleParam.IsInvincibleMode = true;
        yield return Wait.Seconds(seconds);
        BattleParam.IsInvincibleMode = false;
    }

    void UpdateSpiritBurstTimer()
    {
        if (mIsSpiritBurst) mSpiritBurstTimer?.Update();
    }
}
