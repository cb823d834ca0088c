namespace Velda.Race;

// The boss's entrance, and the player's side of the fight.
partial class PlayerController
{
    const float BossZoomTime = 0.5f;

    [SceneField] TargetSelectSystem mTargetSelectSystem = null!;

    /// <summary>The runner's place in the line before the boss.</summary>
    Vector3 mBossBattlePosition;

    /// <summary>A grand boss is faced from the first moment on.</summary>
    public void ChangeGrandBossMode(Vector3 endPos)
    {
        Announce.IsAnnounce = true;
        Characters.ChangeActiveSkillMode(isBoss: true);
        foreach (var member in mPlayerList)
        {
            member.OnDisabeleSearchSystem();
            member.Trans.LocalPosition = endPos with { Z = 0f };
        }
        mIsStart = false;
        EnterBossBattle();
        Camera.GoToBoss(endPos, 0f, 0f);
    }

    protected override bool IsBossSearchWait(Vector3 searchPos) =>
        base.IsBossSearchWait(searchPos) || mIsStop || mCurPlayer.IsDead || Director.IsSpecialProduction;

    protected override void OnMyBossSearch(Vector3 searchPos, Vector3 endPos)
    {
        MwSoundManager.StopBGM();
        mInputMgr.ShowOffInputGuide();
        Characters.ChangeActiveSkillMode(isBoss: true);
        Characters.RemoveRacePlayerActiveSkillTarget();
        HoldForBoss(true);
        mEscapeBonus.Stop();
        mIsStart = false;
        mCurPlayer.EndLookMove();
        mCurPlayer.CancelStatusAilment(TARGET_STATUS_TYPE.SPEED);
        foreach (var member in mPlayerList) member.OnDisabeleSearchSystem();
        mCurPlayer.OrderRunOn();

        Camera.GoToBoss(endPos, BossZoomTime, Settings.BossStartCameraTime, () =>
        {
            Characters.EnemyCtrl.ShowBossHpUI(true);
            Director.SetRankingRootUIActive(false);
            mIsStart = true;
        });
        Camera.OnParentShakeCamera();
        Characters.CallWakeupBoss();
        Director.PlayBossStartTelopUI(static () => SoundDataKey.BGM_BOSS01.PlayBgm(useFade: false));
    }

    protected override void OnMyBossBattle(Vector3 endPos)
    {
        mIsStart = false;
        mCurPlayer.OrderSuddenBraking(PlaceInLine(endPos), () =>
        {
            foreach (var member in mPlayerList) Collection.StartContributionCount(member.UniqueId, CHARACTER_TYPE.PLAYER);
            HoldForBoss(false);
            EnterBossBattle();
            mTargetSelectSystem.SetupSelectTarget(GetBossTargets());
            SetBossUseSkillButtonEnable();
            OnBossRankSkillEffect();
            foreach (var rival in Characters.Rivals) rival.StartPlayerBossBattle();
        });
    }

    void HoldForBoss(bool isHeld)
    {
        IsCharaChangeDisable = Director.IsSpecialProduction = isHeld;
        Announce.IsAnnounce = mAutoSkillSystem.Enabled = !isHeld;
        EnableInputManager(!isHeld, isForce: false);
        SetEnableRaceCommand(!isHeld, isAuto: false);
        SetEnableSpiritBurstButton(!isHeld);
        mAutoButton.SetEnableCancel(!isHeld);
        SetAutoButtonCollider(!isHeld && !Collection.IsTutorial);
    }

    void EnterBossBattle()
    {
        (IsBossBattle, mBossBattlePosition) = (true, mCurPlayer.Position);
        mTargetSelectSystem.SetSelectEventCallback(OnBossSelect);
        foreach (var member in mPlayerList) member.ChangeBossBattleMode(GetBossTargets);
        Characters.RegisterActiveSkillTarget(mCurPlayer, isEnemy: false);
        Characters.StartDamageBoss();
    }

    /// <summary>The first to reach the boss fights with a raise.</summary>
    void OnBossRankSkillEffect()
    {
        if (RankNum != TOP_NUM) return;
        Announce.CallAnnounceCommentary(AnnounceCommentaryUI.ANNOUNCE_TYPE.BOSS_TOP_EFFECT);
        if (RaceConfigDataManager.GetSkillMst(Settings.BossRankSkillId_1) is { } skill)
            OnSimpleSkillEffect(skill.SkillEffectMsts[0], mCurPlayer);
    }

    bool OnBossSelect(int uniqueId)
    {
        if (Characters.GetBattleCharacter(uniqueId) is not { IsDead: false } target) return false;
        mCurPlayer.ChangeBattleTarget(target);
        return true;
    }

    void BossTargetMonitoring()
    {
        if (!IsBossBattle || mCurPlayer.IsAliveBattleTarget) return;
        var isWon = Characters.GetMainBossEnemy() is { IsDead: true };
        if (isWon || Array.Find(GetBossTargets(), static boss => !boss.IsDead) is not { } next)
        {
            mTargetSelectSystem.EndTargetSelect();
            return;
        }
        OnBossSelect(next.UniqueId);
        mTargetSelectSystem.ChangeTarget(next.UniqueId);
        // A special skill that has felled the last one is still playing: its end brings the marker back.
        if (mCurPlayer.SkillMgr.GetSkillData(mCurPlayer.SkillMgr.CurSkillId) is { IsSpecialSkill: true })
            mTargetSelectSystem.ShowTargetUI(false);
    }
}
