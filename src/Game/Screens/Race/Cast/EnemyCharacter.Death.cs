/*
 * Takes a dying enemy out of the fight, drops its rewards and shows its end. OnDead clears up and
 * calls Fall, unless a rush is on, in which case CheckChargeBreakRushDead calls it later. Fall
 * leads a stage boss through the PlayBossDeadMotion routine and others through Vanish, with or
 * without a death motion. Both ways end in DeadReset, which puts the enemy to sleep for another
 * use and tells the listener last.
 */
using System.Collections;

namespace Velda.Race;

// Falling, and what is left behind. A boss takes its time over it.
partial class EnemyCharacter
{
    const float LongShakeTime = 15f, LastShakeTime = 0.5f, LastShakeWidth = 0.8f, TrembleWidth = 0.3f;
    const int TrembleVibrations = 500;

    Action<EnemyCharacter>? OnDeadOnceCallback;
    DropData? mDropData;
    bool mIsDropEnd;

    /// <param name="onGone">Told when it has vanished.</param>
    public void SetDeadOnceCallback(Action<EnemyCharacter>? onGone) => OnDeadOnceCallback = onGone;

    public void DropSkillBall()
    {
        if (!DropItemManager.Exists) return;
        // The + 1 lets the maximum itself come up: 2 to 4 is asked for as Range(2, 5). Sizes other
        // than M use the numbers for S.
        var count = EnemyMst.Size == CHARA_SIZE_TYPE.SIZE_M
            ? RandomUtils.Range(Settings.SkillBall_M_DropNumMin, Settings.SkillBall_M_DropNumMax + 1)
            : RandomUtils.Range(Settings.SkillBall_S_DropNumMin, Settings.SkillBall_S_DropNumMax + 1);
        for (; count > 0; count--) DropItemManager.Instance.CreateSkillBall().OnDrop(Position);
    }

    protected override void OnDead(bool isDeadProduction)
    {
        SetSearchSystem(false);
        StartTargetSystem(false);
        OnDeadCallback.Call();
        mStatusAilmentMgr.AllClear();
        // Drops come before the fall, since Fall can go straight on to DeadReset, and the items
        // need the position where the enemy died.
        Drop();
        ResetSkillCancel();
        AllResetEffect();
        // Under a rush it stands until the last blow.
        if (!mIsChargeBreakRush) Fall(isDeadProduction);
    }

    void Drop()
    {
        // Drops come once at most, and && binds before ||: an ordinary enemy in a rival's lane
        // leaves nothing, while a boss drops in any lane.
        if (mIsDropEnd || !DropItemManager.Exists || !IsBossMode && BelongLane != RaceConfigDataManager.Instance.PlayerBelongLane) return;
        mIsDropEnd = true;
        if (RandomUtils.Range(0f, 100f) <= Settings.SkillBallDropRate) DropSkillBall();
        if (mDropData == null) return;
        DropItemManager.Instance.CreateCoin(Position, mDropData.CoinNum);
        if (mDropData.TreasureBox_Num >= 1) DropItemManager.Instance.CreateTreasureBox(Position, mDropData.TreasureBox_Rarity);
    }

    /// <param name="returnTime">The camera is on its way back for so long: a boss's fall is shown from where it then stands.</param>
    void Fall(bool hasDeathMotion, float returnTime = 0f)
    {
        // A stage boss gets its routine whatever hasDeathMotion says, and it alone uses
        // returnTime.
        if (IsStageBoss) StartRoutine(PlayBossDeadMotion(returnTime));
        else if (hasDeathMotion) PlayMotion("death", isLoop: false, onKilled: Vanish);
        else Vanish();
    }

    void Vanish()
    {
        PlaySE(SoundDataKey.SE1068);
        // The effect takes its place and sort order from the fighter, so it has to start before
        // DeadReset puts that to sleep.
        PlayDeadEffect(Settings.EnemyDeathEffectId);
        DeadReset();
    }

    EffectObject? PlayDeadEffect(uint effectId)
    {
        // Null stands for no effect manager or no effect under this id. PlayOwnDeadEffect uses
        // that to find out whether a boss has one of its own.
        if (EffectManager.Instance?.GetPoolEffectObject(effectId) is not { } effect) return null;
        effect.SetLayerRecursively(RaceLayers.Fighters);
        effect.Transform.LocalPosition = ShadowBonePosition;
        effect.Play(Vector3.Zero, null);
        effect.SetSortingLayer(GetEffectSortOrder(), GetSortingLayerName());
        return effect;
    }

    void DeadReset()
    {
        ResetAccompanyEffect();
        // The callback is put aside and its field cleared, then it is called at the very end. So
        // it is told once, finds the enemy already asleep and marked for respawn, and may set a
        // new callback without losing it.
        var onGone = OnDeadOnceCallback;
        (OnDeadOnceCallback, mMoveOnceCallback, mLockTarget, mCurChargeSkillId, mIsReActSkill) = (null, null, null, 0, false);
        OnSelectBossTargetCallback.Call(null, false);
        mBattleMonitoringSystem.AllReset();
        mBattleUIManager.EndBattle();
        mMoveCtr.AllReset();
        BattleData.AllReset();
        mSearcher.OnSleepSearch();
        OnSleep();
        IsRespawn = true;
        onGone.Call(this);
    }

    IEnumerator PlayBossDeadMotion(float returnTime)
    {
        if (RaceConfigDataManager.Instance.IsGrandBoss) MwSoundManager.StopBGM();
        OnSelectBossTargetCallback.Call(null, false);
        // The boss's own effect moves the camera from where it stands when the effect starts, so a
        // camera on its way back must arrive first. After a rush this is 0.3 seconds.
        yield return Wait.Seconds(returnTime);
        var hasOwnEffect = PlayOwnDeadEffect();
        PlayVoice(SoundDataKey.CV1025_300325, false);
        // The routine goes on when the death motion is over. The switch of the drawing mode
        // follows PlayMotion because it reads the figure's EndMotionTime for the length of the
        // tint.
        yield return RaceWait.For(ended =>
        {
            PlayMotion("death", isLoop: false, onKilled: ended);
            ChangeRenderTextureMode();
        });

        if (!hasOwnEffect) SoundDataKey.SE1155.Play();
        // The shake runs beside the routine, and the wait below has the same length, so the blast
        // comes as the trembling stops.
        Tween.Shake(mMyArmat.Transform, Settings.BossDeadShakeTime, Vector3.UnitX * TrembleWidth, TrembleVibrations);
        yield return Wait.Seconds(Settings.BossDeadShakeTime);
        if (!hasOwnEffect)
        {
            SoundDataKey.SE1069.Play();
            PlayDeadEffect(Settings.BossDeathEffectId);
        }
        RaceCamera?.CallParentShakeCamera(LastShakeWidth, 0f, LastShakeTime);
        // Without a ProductionManager there is no camera to fade with, and the boss goes at once.
        // Otherwise DeadReset waits for the fade, so the figure stays until it has faded.
        if (ProductionManager.Exists)
            yield return RaceWait.For(static ended =>
                ProductionManager.VeldaRenderTextureCamera.StartRenderTextureFade(Settings.BossDeadAlphaTime, ended));
        DeadReset();
    }

    bool PlayOwnDeadEffect()
    {
        if (PlayDeadEffect(EnemyMst.DeadEffectId) is not { } effect) return false;
        effect.SetNextEvent(static () => SoundDataKey.SE1166.Play());
        // True is returned even when the effect does not lead the camera: it has been played, and
        // the common sounds and blast must stay out.
        if (effect.CameraRootTrans is not { } lead || RaceCamera is not { } camera) return true;
        // Place and zoom are noted once, and each update adds the lead's offset to them, so
        // nothing piles up from frame to frame. Z carries the zoom: a start of 5 and a Z of -1
        // give 4.
        var (place, zoom) = (camera.Position, camera.GetCurrentZoomVal());
        effect.SetShakeEvent(width => camera.CallParentShakeCamera(width, width, LongShakeTime));
        effect.SetCameraUpdateEvent(() =>
        {
            camera.SetCameraPosition(place + lead.LocalPosition with { Z = 0f });
            camera.SetZoomVal(zoom + lead.LocalPosition.Z);
        });
        return true;
    }

    void ChangeRenderTextureMode()
    {
        if (!ProductionManager.Exists) return;
        var tint = ProductionManager.VeldaRenderTextureCamera;
        ResetAccompanyEffect();
        // The figure is now drawn by way of the render texture, so the quad that shows it takes
        // over the fighter's layer and order and keeps its place among the others.
        tint.SetQuadViewSortingOrder(GetSortingLayerName(), GetSortOrder());
        mMyArmat.SetLayerRecursively(tint.GetTargetLayer);
        tint.StartRenderTextureColor(mMyArmat.EndMotionTime);
    }
}
