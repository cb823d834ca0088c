using Velda.Race;

namespace Velda.Judgment;

/// <summary>The duel itself: lets the two fight and stop, starts the player's skills, and tells who has won.</summary>
public sealed partial class CharaManager : CachableSceneComponent
{
    public Action? mResumeBattle, mPauseBattle, mCutInStart, mCutInEnd, mOnBattleWin, mOnBattleLose;

    // Of the player's fighter.
    public Action<int, int, float>? mChangedHp;
    public Action<int, float>? mUpdateRecastTime;
    public Action<int>? mReadySkill;
    public Action<int, DropSkillBall.COLOR_TYPE>? mRecoverSkill;

    /// <summary>False when the foe begins a skill, true when that has ended.</summary>
    public Action<bool>? mOnEnemySkill;

    [SceneField] CharacterManager mCharaCreator = null!;
    [SceneField] RaceInputManager mInputManager = null!;
    [SceneField] AutoSkillSystem mAutoSkillSystem = null!;
    [SceneField] MultipleHpGaugeUI mHpGaugeUI = null!;
    [SceneField] TweenSettings mPlayerRunSettings = new();

    /// <summary>Takes the taps that strike.</summary>
    [SceneField] SceneNode mInputManualCollider = null!;

    /// <summary>Swallows all taps.</summary>
    [SceneField] SceneNode mSafeColliderRoot = null!;

    readonly List<int> mUsableSlots = [];
    CharaEventTrigger mEventTrigger = null!;
    JudgmentScript mScript = null!;

    /// <summary>A charge, its break or a burst has the stage.</summary>
    bool mIsHeld;

    public ArmatChara PlayerArmatChara { get; private set; } = null!;
    public ArmatChara EnemyArmatChara { get; private set; } = null!;
    public bool IsBattleMode { get; private set; }
    public bool IsSpiritBurst { get; private set; }
    public bool IsCutIn => mEventTrigger is { IsCutIn: true } || IsSpiritBurst;

    public PlayerCharacter? GetPlayerCharacter() => PlayerArmatChara == null ? null : (PlayerCharacter)PlayerArmatChara.BattleChara;

    public void SetActiveInputCollider(bool isActive) => mInputManualCollider.SetActive(isActive);
    public void EnableSafeCollider() => mSafeColliderRoot.SetActive(true);
    public void DisableSafeCollider() => mSafeColliderRoot.SetActive(false);
    public void SetInputEvent(Action? onTap) => mInputManager.SetTapEvent(onTap);

    public void SetInputMode()
    {
        if (GetPlayerCharacter() is not { } player) return;
        PlayerArmatChara.SetInputMode(MngJudgmentData.IsManual);
        mAutoSkillSystem.ChangeAuto(!MngJudgmentData.IsManual, player);
    }

    /// <summary>The slayer runs in, and the foe speaks.</summary>
    public void PlayBattleReady(Action onCompleted)
    {
        PlayerArmatChara.ResetSkillRecastTime();
        EnemyArmatChara.ResetSkillRecastTime();
        GetPlayerCharacter()!.EnablePlayVoice(true);
        new SingleTask
        {
            ended => PlayerArmatChara.StartRun(mPlayerCharaBattlePos, mPlayerRunSettings, ended),
            ended => PlayTalk(mScript.GetReadyTextMsts(), ended),
            // Nothing is to be pressed before the first blow.
            EnableSafeCollider,
            SetInputMode,
        }.Play(onCompleted);
    }

    public void PlayBattle(Action onCompleted) => mEventTrigger.Play(onCompleted);

    public void OnResumeBattle()
    {
        // A rush that had begun when the time ran out may have felled the foe meanwhile.
        if (EnemyArmatChara.IsDead)
        {
            OnBattleWin();
            return;
        }
        // The end of the time cuts off the break of a charge, which then can't give the stage back.
        mIsHeld = IsSpiritBurst;
        SetActiveInputCollider(true);
        Register(PlayerArmatChara);
        Register(EnemyArmatChara);
        PlayerArmatChara.ResumeBattleMode(EnemyArmatChara);
        EnemyArmatChara.ResumeBattleMode(PlayerArmatChara);
        mAutoSkillSystem.PlayAutoSystem();
        IsBattleMode = true;
        mResumeBattle.Call();
    }

    public void PauseBattle()
    {
        IsBattleMode = false;
        SetActiveInputCollider(false);
        mCharaCreator.RemoveActiveSkillTarget(PlayerArmatChara.BattleChara);
        mCharaCreator.RemoveActiveSkillTarget(EnemyArmatChara.BattleChara);
        mInputManager.AllReset();
        PlayerArmatChara.PauseBattleMode();
        EnemyArmatChara.PauseBattleMode();
        mAutoSkillSystem.PauseAutoSystem();
        mPauseBattle.Call();
    }

    /// <summary>For the time of the menu.</summary>
    public void Pause()
    {
        RaceTimeManager.Instance.Pause();
        mTalkUI.Pause();
    }

    public void Resume()
    {
        RaceTimeManager.Instance.Resume();
        mTalkUI.Resume();
    }

    public bool CanExecuteSkill(int slotId) =>
        IsBattleMode && !IsCutIn && !mIsHeld && !RaceTimeManager.Instance.IsGamePause && PlayerArmatChara.CanExecuteSkill(slotId);

    public void PlayActiveSkil(int slotId)
    {
        if (!CanExecuteSkill(slotId) || !PlayerArmatChara.IsSkill()) return;
        var skill = PlayerArmatChara.SkillManager.GetSkillSlotData(slotId)!;
        if (!skill.IsSpecialSkill)
        {
            PlayerArmatChara.PlaySlotActiveSkill(slotId, null);
            return;
        }
        var player = PlayerArmatChara.BattleChara;
        mCharaCreator.CallSkillEnd(CHARACTER_TYPE.ENEMY, (int)skill.SkillCancelRate);
        EnableSafeCollider();
        player.SetSortingLayerName(BattleCharacter.FRONT_LAYER);
        PlayerArmatChara.PlaySlotActiveSkill(slotId, () =>
        {
            DisableSafeCollider();
            player.SetSortingLayerName(BattleCharacter.CHARACTER_LAYER);
        });
    }

    public bool IsActiveSkill(PlayerCharacter player) =>
        !EnemyArmatChara.IsDead && !EnemyArmatChara.BattleChara.IsSameState(BATTLE_ACTION_STATE.ATTACK_1)
        && player is { IsSkill: true, IsDead: false };

    /// <summary>The list is the same each time.</summary>
    public List<int> GetUseSkillSlots(PlayerCharacter player)
    {
        mUsableSlots.Clear();
        for (var slot = 0; slot < player.SkillMgr.GetSkillCount(); slot++)
            if (CanExecuteSkill(slot) && player.SkillMgr.GetSkillSlotData(slot)!.EnabledJudgmentBattle == 1) mUsableSlots.Add(slot);
        return mUsableSlots;
    }

    public void OrderRevival(Action onCompleted)
    {
        mEventTrigger.OnRevival();
        mInputManager.EnableInput(false);
        PlayerArmatChara.OrderRevival(() =>
        {
            TellHp();
            onCompleted();
        });
    }

    /// <summary>Who has lost the lesson once cannot fall again, and now the foe can.</summary>
    public void SetSubTutorialImmortality()
    {
        if (!SUB_TUTORIAL_ID.JUDGMENT.IsDoing()) return;
        PlayerArmatChara.SetImmortality(true);
        EnemyArmatChara.SetImmortality(false);
    }

    void TellHp() => mChangedHp?.Invoke(PlayerArmatChara.Hp, PlayerArmatChara.MaxHp, PlayerArmatChara.HpRate);

    void Register(ArmatChara fighter) => mCharaCreator.RegisterActiveSkillTarget(fighter.BattleChara, fighter == EnemyArmatChara);

    void OnPlayBattle(Action onCompleted)
    {
        PlayerArmatChara.BattleChara.PlayVoice(SoundDataKey.CV1001_300010, isForce: false);
        PlayerArmatChara.PlayBattleStartMotion(() =>
        {
            mInputManager.EnableInput(true);
            OnResumeBattle();
            onCompleted();
        });
    }

    /// <param name="talk">Only a skill without a talk can reach the player.</param>
    void OnPlayActiveSkill(JudgmentTextMst[]? talk, uint activeSkillId)
    {
        // The battle is lost already, or the foe is at another interruption.
        if (!IsBattleMode) return;
        PauseBattle();
        new SingleTask
        {
            ended =>
            {
                if (talk != null) PlayTalk(talk, ended);
                else ended();
            },
            () =>
            {
                if (talk == null) Register(PlayerArmatChara);
                Register(EnemyArmatChara);
            },
            ended => EnemyArmatChara.PlayActiveSkill(activeSkillId, ended),
        }.Play(() =>
        {
            if (!PlayerArmatChara.IsDead) OnResumeBattle();
        });
    }

    void OnBattleWin() => mOnBattleWin.Call();

    void OnBattleLose()
    {
        if (!EnemyArmatChara.IsDead) mOnBattleLose.Call();
    }
}
