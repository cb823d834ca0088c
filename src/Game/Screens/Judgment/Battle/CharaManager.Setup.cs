/*
 * Builds the two fighters of a duel and connects them to the gauge, the input, the automatic
 * skills and the event trigger. Create prepares the script and the race configuration, then runs a
 * chain of steps: preloading, placing the slayer, placing the foe, holding the sounds and, last,
 * SetEvent. Place ends its step only when the fighter is awake, so SetEvent finds both wrappers
 * ready. Most of the wiring only relays the fighters' events to the delegates of this class.
 */
using Velda.Race;

namespace Velda.Judgment;

// Loading and making the two fighters, and tying them to all that follows them.
partial class CharaManager
{
    /// <summary>
    /// The ids tell the two apart; both stand in the same lane.
    /// </summary>
    const int UNIQUE_ID_PLAYER = 0, UNIQUE_ID_ENEMY = 1, LANE_ID = 1;
    const int DEFAULT_JUDGMENT_ENEMY_NUM_GAUGE = 1;
    const float ReferenceAspect = 16f / 9f;

    [SceneField] ChargeBreakSystem mChargeBreakSystem = null!;
    [SceneField] Vector2 mPlayerCharaStartPos, mPlayerCharaBattlePos, mEnemyCharaBattlePos;
    [SceneField] ScreenRoot mUIRoot = null!;
    [SceneField] Camera mCharaCamera = null!;
    [SceneField] Label mEnemyNameUI = null!;

    static RaceConfigDataManager Config => RaceConfigDataManager.Instance;

    /// <param name="cardData">None for a slayer who carries no card.</param>
    /// <param name="enemyData">It names the slayer whom it faces.</param>
    public void Create(CardDataWithMst? cardData, JudgmentEnemyData enemyData, Action onCompleted)
    {
        // The view only ever grows: an aspect of 2 gives 2 / 1.78, about 1.125 times the size, and
        // one below the reference is held at 1.
        if (ScreenSize.FitWidth) mCharaCamera.Size *= Math.Max(1f, ScreenSize.ASPECT / ReferenceAspect);
        Node.SetActive(true);
        // Has to exist before ShowEnemyGauge counts its thresholds and the skill list takes its
        // ids.
        mScript = new JudgmentScript(enemyData.judgment_enemy_id);
        Config.SetupRaceConfigs();
        Config.SetupJudgementConfig(0, enemyData);
        // Throws when no configured member has the chara_id that the foe's data names.
        var member = Config.PlayerConfigureArray.First(member => member.CharaId == enemyData.chara_id);
        var spawn = Config.EnemySpawnArray[0];
        ShowEnemyGauge(spawn);
        // The lesson's blow is loaded for every duel, whether the lesson is on or not.
        uint[] skills = [.. Config.GetUseSkillList(), .. mScript.SkillIds, CharaEventTrigger.TutorialSkillId];
        // Steps that take a callback hold the chain until they call it; the others pass on at
        // once. The fighters come after the preloading, and SetEvent after both fighters.
        new SingleTask
        {
            mCharaCreator.AllLoadArmat,
            ended => mCharaCreator.PreLoadActiveSkill(cardData == null ? [] : [cardData], skills, ended),
            ended => mCharaCreator.PreLoadSpiritBurst([member], ended),
            ended => EffectManager.Instance!.AllLoadEffect(Config.GetUseEffectList(), ended),
            ended => PlayerArmatChara = Place(mCharaCreator.CreateJudgementPlayer(member), UNIQUE_ID_PLAYER, mPlayerCharaStartPos, ended),
            ended => EnemyArmatChara = Place(mCharaCreator.CreateJudgementEnemy(spawn), UNIQUE_ID_ENEMY, mEnemyCharaBattlePos, ended),
            () => MwSoundManager.Instance?.HoldCueSheets(Config.GetUseCueSheets()).AddTo(this),
            SetEvent,
        }.Play(onCompleted);
    }

    /// <summary>
    /// Place hides each fighter as soon as it is ready, so that none is seen while the rest still
    /// loads. This brings both into view.
    /// </summary>
    public void ShowCharacters()
    {
        PlayerArmatChara.BattleChara.SetRendererEnable(true);
        EnemyArmatChara.BattleChara.SetRendererEnable(true);
    }

    void ShowEnemyGauge(EnemySpawnData spawn)
    {
        mEnemyNameUI.Text = spawn.EnemyMst.CharaName;
        mHpGaugeUI.SetJudgmentIcon();
        // One gauge, and one more for each health threshold of the script: two thresholds make
        // three gauges.
        mHpGaugeUI.NumGauge = DEFAULT_JUDGMENT_ENEMY_NUM_GAUGE + mScript.Thresholds.Count();
    }

    ArmatChara Place(BattleCharacter fighter, int uniqueId, Vector2 place, Action onReady)
    {
        fighter.SetLocalPosition(place);
        fighter.WgtPositionConverter = ToInterface;
        // Both fighters read and write the same mIsHeld. Whichever of them holds the stage,
        // CanExecuteSkill refuses the player's skills.
        fighter.SetProductionFunc(() => mIsHeld, isHeld => mIsHeld = isHeld, null, mCharaCreator.SetProductionPause);
        var wrapper = fighter.Node.AddComponent<ArmatChara>();
        wrapper.Init(uniqueId, LANE_ID, fighter, () =>
        {
            fighter.SetRendererEnable(false);
            onReady();
        });
        return wrapper;
    }

    /// <summary>
    /// Depth is set to zero first, so that it has no part in the place on the interface.
    /// </summary>
    Vector3 ToInterface(Vector3 place) => MovementUtility.GetWgtScreenPos(place with { Z = 0f }, mCharaCamera, mUIRoot);

    void SetEvent()
    {
        mCharaCreator.UpdateSortOrder();
        mCharaCreator.ChangeActiveSkillMode(isBoss: true);
        RaceTimeManager.Instance.ChangeTimeScaleEvent += mCharaCreator.SetWorldTimeScale;
        RaceTimeManager.Instance.ChangeTimeScaleEvent += EffectManager.Instance!.SetWorldTimeScale;
        SetTriggerEvents();
        SetPlayerEvents();
        SetEnemyEvents();
        // mChangedHp otherwise speaks only when health changes, so listeners get their first
        // values here.
        TellHp();
        mInputManager.EnableInput(true);
        // During the lesson the foe must outlive the player's blows until it has struck back;
        // SetSubTutorialImmortality lifts this later.
        if (SUB_TUTORIAL_ID.JUDGMENT.IsDoing()) EnemyArmatChara.SetImmortality(true);
    }

    void SetTriggerEvents()
    {
        mEventTrigger = GetComponent<CharaEventTrigger>()!;
        mEventTrigger.Init(mScript, PlayerArmatChara, EnemyArmatChara, mCharaCreator);
        mEventTrigger.mPlayBattle = OnPlayBattle;
        mEventTrigger.mPlayActiveSkill = OnPlayActiveSkill;
        // The lambda reads mCutInStart when the event comes, so a listener may be set after
        // Create. The same holds for the other relays here.
        mEventTrigger.mCutInStart = () => mCutInStart.Call();
        mEventTrigger.mCutInEnd = () => mCutInEnd.Call();
        mEventTrigger.mBattleWin = OnBattleWin;
        mEventTrigger.mBattleLose = OnBattleLose;
        mEventTrigger.mChangedHp = (hp, maxHp) => mHpGaugeUI.SetGauge(hp, maxHp, isAnimated: true);
        mEventTrigger.mChangeStatus = mHpGaugeUI.SetStatusAliment;
    }

    void SetPlayerEvents()
    {
        mCharaCreator.SetSwitchSpiritBurstCallback(isBursting =>
        {
            // Set before the callbacks below, because IsCutIn reads it and a listener may ask.
            IsSpiritBurst = isBursting;
            mSafeColliderRoot.SetActive(isBursting);
            (isBursting ? mCutInStart : mCutInEnd).Call();
        });
        var player = PlayerArmatChara;
        player.mChangedHp += (hp, maxHp, rate) => mChangedHp?.Invoke(hp, maxHp, rate);
        player.mUpdateRecastTime += (slot, rate) => mUpdateRecastTime?.Invoke(slot, rate);
        player.mReadySkill += slot => mReadySkill?.Invoke(slot);
        player.mRecoverSkill += (slot, color) => mRecoverSkill?.Invoke(slot, color);
        player.SetGetInputStateCallback(mInputManager.GetInputState, mInputManager.GetLongPressSate);
        // A dropped ball ends up in ArmatChara.RecoverSkill, which raises mRecoverSkill when the
        // colour fits, and so reaches the relay above.
        DropItemManager.Instance.RegistRecoveryFunc(player.RecoverSkill);
        // The automatic choice goes through PlayActiveSkil like a tap, and the slots offered to it
        // have already passed CanExecuteSkill.
        mAutoSkillSystem.SetSkillCondition(IsActiveSkill, GetUseSkillSlots, (_, slot) =>
        {
            PlayActiveSkil(slot);
            return true;
        }, static () => true);
        // Stands still until OnResumeBattle starts it.
        mAutoSkillSystem.PauseAutoSystem();
    }

    void SetEnemyEvents()
    {
        ChargeBreakSystem.SetChargeBreakSystem((EnemyCharacter)EnemyArmatChara.BattleChara, mChargeBreakSystem);
        // Tells of every skill of the foe, while the trigger's cut-in events tell only of the
        // player's special ones.
        EnemyArmatChara.mSkillStart += _ => mOnEnemySkill?.Invoke(false);
        EnemyArmatChara.mSkillEnd += _ => mOnEnemySkill?.Invoke(true);
    }
}
