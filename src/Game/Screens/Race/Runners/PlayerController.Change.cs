using System.Collections;

namespace Velda.Race;

// One member takes over from another: when the player asks, when one falls, and all rise again after a continue.
partial class PlayerController
{
    const float REVIVAL_WAIT = 1f;

    /// <summary>Those who wait.</summary>
    [SceneField] SubPlayerButtonUI[] mSubPlayerUI = [];

    public void OnContinueRevival()
    {
        foreach (var member in mPlayerList) member.OrderRevival(member == mCurPlayer, () => OnRevived(member));
    }

    void SetupCharaChangeUI()
    {
        Show(mMainPlayerUI, mCurPlayer, isAnimated: false);
        for (var i = 0; i < mSubPlayerUI.Length; i++)
        {
            var member = i + 1 < Settings.RunnerMaxNum ? mPlayerList.ElementAtOrDefault(i + 1) : null;
            mSubPlayerUI[i].SetActive(member != null);
            if (member == null) continue;
            Show(mSubPlayerUI[i], member, isAnimated: false);
            mSubPlayerUI[i].SetCharacterChangeCallback(OnSafeChangePlayer);
        }
    }

    void Show(PlayerUI panel, PlayerCharacter member, bool isAnimated)
    {
        panel.SetCharacterInfo(member);
        ShowHp(panel, member, isAnimated);
    }

    void ShowHp(PlayerUI panel, PlayerCharacter member, bool isAnimated)
    {
        var (live, isMain) = (member.BattleParam, panel == mMainPlayerUI);
        var rate = live.HpRate;
        panel.UpdateHpGauge(live.Hp, live.MaxHp, rate, isAnimated, isMain && live.IsHurt);
        if (!isMain) return;
        mStatusUI.UpdateHpGauge(rate);
        CheckHpCuationUI(rate);
    }

    SubPlayerButtonUI? FindButton(PlayerCharacter member) => Array.Find(mSubPlayerUI, button => button.IsCheckUniqueId(member.UniqueId));

    void OnPlayerDamage(PlayerCharacter member) => ShowHp(FindButton(member) ?? mMainPlayerUI, member, isAnimated: true);

    void OnSafeChangePlayer(SubPlayerButtonUI ui, int uniqueId)
    {
        if (IsCharaChangeDisable || Director.IsSpecialProduction || !mCurPlayer.IsCharacterChange) return;
        if (AliveOtherPlayers.FirstOrDefault(member => member.UniqueId == uniqueId) is { } next) OnChangePlayer(ui, next);
    }

    void OnDeadStartChangePlayer()
    {
        if (IsBossBattle && !IsAliveOtherPlayer) Config.SetAllInvincible(true);
        SetEnableChange(false);
    }

    void OnDeadChangePlayer()
    {
        mStatusUI.RemoveStatusIconSpiritBurst();
        mHpCautionUI.SetActive(false);
        if (ProductionManager.IsGameEndCondition) return;
        if (AliveOtherPlayers.LastOrDefault() is not { } next)
        {
            Director.IsSpecialProduction = true;
            Director.CheckContinue();
            return;
        }
        IsCharaChangeDisable = false;
        EnableInputManager(true, isForce: false);
        OnChangePlayer(FindButton(next)!, next);
    }

    void OnChangePlayer(SubPlayerButtonUI ui, PlayerCharacter next) => StartRoutine(Change(ui, mCurPlayer, next));

    IEnumerator Change(SubPlayerButtonUI ui, PlayerCharacter before, PlayerCharacter next)
    {
        SetEnableChange(false);
        SoundDataKey.SE1063.Play();
        Collection.StopRaceTimer();
        HoldOthers(true);
        before.BattleParam.IsInvincibleMode = next.BattleParam.IsInvincibleMode = true;
        DoProduction();
        yield return RaceWait.For(before.OnChangeSleep);

        before.BattleParam.IsInvincibleMode = false;
        yield return RaceWait.For(ended => before.PlayEffectUntilNext(Settings.CharaChangeEffectId, ended));
        OnWakeupPlayer(ui, before, next);
        yield return RaceWait.For(next.OnChangeAwake);

        ProductionEnd();
        HoldOthers(false);
        SetEnableChange(true);
        mAutoSkillSystem.ChangeAuto(!next.IsManualMode, next);
    }

    static void HoldOthers(bool isHeld)
    {
        Director.IsSpecialProduction = isHeld;
        Characters.SetProductionPause(CharacterManager.PAUSE_TARGET.PATTERN_OTHERS, isHeld);
        Characters.SetActiveSkillStop(isHeld);
    }

    void OnWakeupPlayer(SubPlayerButtonUI ui, PlayerCharacter before, PlayerCharacter next)
    {
        mCurPlayer = next;
        next.OnWakeup(null);
        next.TakeoverRaceState(before, IsBossBattle ? mBossBattlePosition : before.Position);
        next.EnableBattleUIManager();
        Camera.ChangeFollowTarget(next.Trans);
        Characters.RemoveActiveSkillTarget(before);
        Characters.RegisterActiveSkillTarget(next, isEnemy: false);
        Characters.CharacterUpdate();
        Collection.StartRaceTimer();

        Show(ui, before, isAnimated: false);
        Show(mMainPlayerUI, next, isAnimated: false);
        ShowSpiritBurstEnergy();
        SetupRunnerStatusUI(next);
        SetupPlayerSkillUI();
        Announce.CallAnnounceRankStatus(RankNum, next.GetCharaID);
        before.SkillMgr.IsRecastTimerUI = false;
        ShowRecasts();
        SetBossUseSkillButtonEnable();
    }

    void OnRevived(PlayerCharacter member)
    {
        if (member != mCurPlayer)
        {
            Show(FindButton(member)!, member, isAnimated: true);
            // One who had fallen on the road has missed the boss's entrance.
            if (IsBossBattle && !member.IsBossMode) member.ChangeBossBattleMode(GetBossTargets);
            return;
        }
        Director.IsSpecialProduction = IsCharaChangeDisable = false;
        member.ProductionEnd();
        member.EnableBattleUIManager();
        ShowHp(mMainPlayerUI, member, isAnimated: false);
        SetEnableChange(true);
        EnableInputManager(true, isForce: false);
        if (IsBossBattle) ReturnToBoss();
        else StartRoutine(CatchBreath());
    }

    IEnumerator CatchBreath()
    {
        mCurPlayer.SetSearchSystem(true);
        mIsStop = true;
        yield return Wait.Seconds(REVIVAL_WAIT);
        // A runner that fell in a skill has left its marker hidden.
        SetStop(false);
    }

    void ReturnToBoss()
    {
        Config.SetAllInvincible(false);
        mIsStop = false;
        mCurPlayer.OrderIdle();
        mCurPlayer.OrderBackMove();
        var target = mCurPlayer.BattleTarget;
        mCurPlayer.ChangeBossBattleMode(GetBossTargets);
        // Whom the player had chosen, and the marker still shows.
        if (target is { IsDead: false }) mCurPlayer.ChangeBattleTarget(target);
        SetBossUseSkillButtonEnable();
    }
}
