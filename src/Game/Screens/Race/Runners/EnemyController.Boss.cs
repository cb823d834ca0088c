/*
 * Runs the boss's side of the last fight: its group, its gauge, the marks on its targets and its
 * talk. GetWakeupBoss places the group and ties the stage boss to the gauge, and
 * ChangeBossBattleMode then gives each enemy GetEnemyBossTargets to find its targets with. The
 * stage boss reports its choice to ChangeBossTargetUI, which fills mMarked, and OnLateUpdate moves
 * the marks along with those runners. For a grand boss, StartController also registers talks, and
 * PlayGameOverTalk plays one of them when the game is lost.
 */
using System.Collections;
using Velda.Judgment;

namespace Velda.Race;

// The boss's group, its gauge, the marks of whom it aims at, and what a grand boss says.
partial class EnemyController
{
    /// <summary>With no ranks to show, the announcements move up by this much.</summary>
    public const float GrandBossPosY = 102f;
    const float HP_GRAND_BOSS_GAUGE_POS_Y = 278f;
    const float TARGET_UI_OFFSET = 90f;

    [SceneField] MultipleHpGaugeUI mHpGaugeUI = null!;
    [SceneField] BattleEventManager mBattleEventManager = null!;
    [SceneField] bool mIsShowBossTargetUI;

    /// <summary>One for each runner.</summary>
    [SceneField] SimpleAnimator[] mBossTargetUIs = [];

    /// <summary>
    /// Entry i belongs to mBossTargetUIs[i], so this must not grow longer than the array of marks.
    /// </summary>
    readonly List<BattleCharacter> mMarked = [];
    /// <summary>
    /// The last answer of GetEnemyBossTargets. It is replaced and not written into, so an array
    /// handed out earlier keeps its content.
    /// </summary>
    BattleCharacter[] mBossTargets = [];

    public bool IsBattleEventAction => mBattleEventManager.IsAction;

    public void ShowBossHpUI(bool flg) => mHpGaugeUI.SetActive(flg);
    public void StartBattleEventManager(EnemyCharacter enemy) => mBattleEventManager.StartMonitoring(enemy);
    public void EndBattleEventManager(EnemyCharacter enemy) => mBattleEventManager.EndMonitoring(enemy);

    public void StartController()
    {
        ShowBossHpUI(false);
        if (!Config.IsGrandBoss) return;
        mHpGaugeUI.SetLocalPositionY(HP_GRAND_BOSS_GAUGE_POS_Y);
        // Looks for the boss among the enemies already registered, so a boss with talks must be in
        // mEnemyTable by now, or no talk is set up.
        SetupBattleEventManager();
    }

    /// <summary>Places the boss and its escorts, still asleep.</summary>
    public EnemyCharacter[] GetWakeupBoss() =>
    [
        .. Config.EnemySpawnArray.Where(static spawn => spawn.IsBelongBoss).Zip(Stage.GetBossSpawnPostion()).Select((placed, index) =>
        {
            // Zip ends with the shorter list, so a spawn without a place is not created. Lanes are
            // dealt out from 1 in the order of the spawns.
            var enemy = CreateEnemy(placed.First, index + 1, placed.Second);
            enemy.SetShaded(false);
            if (enemy.IsStageBoss) ShowOnGauge(enemy, placed.First);
            return enemy;
        }),
    ];

    public void ChangeBossBattleMode(EnemyCharacter enemy)
    {
        enemy.ChangeBossBattleMode(GetEnemyBossTargets);
        if (enemy.IsStageBoss)
            enemy.SetBossTargetSelect((target, isAll) => ChangeBossTargetUI(target is { IsDead: false } ? target : null, isAll));
    }

    /// <summary>The runners that stand before the boss, the player's first.</summary>
    public BattleCharacter[] GetEnemyBossTargets()
    {
        // Asked for in every frame of the fight: the array is made anew only when it has changed.
        var count = 0;
        // Counted only while it can be aimed at. A player that has fallen drops out at the next
        // request, and the rivals move up.
        if (Characters.PlayerCtrl is { IsBossBattle: true, CurPlayer: { IsActive: true, IsNonTarget: false, IsDead: false } player })
            Put(player);
        foreach (var rival in Characters.NpcCtrlArray)
            if (rival.IsBossBattle) Put(rival.CurPlayer!);
        // If the list has only lost its tail, the front part is cut out here. With nobody before
        // the boss the result is an empty array, not null.
        return count == mBossTargets.Length ? mBossTargets : mBossTargets = mBossTargets[..count];

        void Put(BattleCharacter target)
        {
            // Keeps the front that still fits and drops the rest. If [A, B, C] loses B, A matches,
            // then C meets B at place 1 and the array becomes [A, C]. Unchanged targets pass
            // without an allocation.
            if (count == mBossTargets.Length || mBossTargets[count] != target) mBossTargets = [.. mBossTargets[..count], target];
            count++;
        }
    }

    /// <summary>The grand boss has the last word.</summary>
    public IEnumerator PlayGameOverTalk()
    {
        // Without a talk or a main boss it ends before anything is touched, the time scale
        // included.
        if (mBattleEventManager.OtherBattleEventDataList is not [var talk, ..] || Characters.GetMainBossEnemy() is not { } boss)
            yield break;
        // The boss's change to idle and the talk need time to run. It is set to 0 again at the
        // end, whatever it was before.
        SetWorldTimeScale(1f);
        EndBattleEventManager(boss);
        // The skill is ended before the order to idle, so that the boss doesn't speak in the
        // middle of an attack.
        if (boss.IsSameState(BATTLE_ACTION_STATE.SKILL_1)) boss.OrderSkillEnd(false);
        boss.EndBossBattleMode();
        boss.SafeOrderIdle();
        boss.RemoveSelectEffect();
        MwSoundManager.ResumeAllVoice();
        yield return RaceWait.For(ProductionManager.Instance.CommonBackFadeIn);
        yield return Wait.Seconds(RaceConfigDataManager.RaceTimeSettings.GetContinueStepTime(CONTINUE_STEP.GAME_OVER_TALK));

        var window = ProductionManager.TalkUI;
        window.SetActive(true);
        window.Resume();
        yield return RaceWait.For(ended => TalkSystem.Say(window, talk, new SingleTask(), ended));
        MwSoundManager.StopVoice();
        window.SetActive(false);
        SetWorldTimeScale(0f);
        yield return RaceWait.For(ProductionManager.Instance.CommonBackFadeOut);
    }

    protected override void OnLateUpdate()
    {
        for (var i = 0; i < mMarked.Count; i++)
        {
            // Moved out of sight, not hidden: its animation is to go on.
            var isShown = !ProductionManager.Instance.IsSpecialProduction;
            mBossTargetUIs[i].Transform.LocalScale = isShown ? Vector3.One : Vector3.Zero;
            mBossTargetUIs[i].Transform.LocalPosition =
                ProductionManager.Instance.GetWgtPlace(mMarked[i].HalfHeight) + Vector3.UnitX * TARGET_UI_OFFSET;
        }
    }

    static void SetWorldTimeScale(float scale)
    {
        EffectManager.Instance!.SetWorldTimeScale(scale);
        Characters.SetWorldTimeScale(scale);
    }

    void ShowOnGauge(EnemyCharacter boss, EnemySpawnData spawn)
    {
        mHpGaugeUI.NumGauge = (int)spawn.BossHpGaugeNum;
        mHpGaugeUI.SetAttributeIcon(spawn.EnemyMst.AttributeType);
        // Full from the beginning and without animation; only the damage callback below lets the
        // gauge slide.
        mHpGaugeUI.SetGauge(spawn.BasicParameter.MaxHp, spawn.BasicParameter.MaxHp, isAnimated: false);
        boss.SetStatusAlimentCallback(mHpGaugeUI.SetStatusAliment);
        boss.SetDamageCallback((hp, maxHp, _, rate) =>
        {
            mHpGaugeUI.SetGauge(hp, maxHp, true);
            ProductionManager.Instance.EnableBossRankAnnounceUI(rate);
        });
    }

    /// <param name="isAll">The attack will hit every runner.</param>
    void ChangeBossTargetUI(BattleCharacter? target, bool isAll)
    {
        // The same single target again keeps its mark, so the animation doesn't restart. An attack
        // on all is always marked anew, and after one on two runners a single target is too, as
        // the pattern fits only a list of one.
        if (!mIsShowBossTargetUI || !isAll && mMarked is [var marked] && marked == target) return;
        // The old marks are counted by mMarked, so they have to be ended before it is cleared.
        foreach (var marker in mBossTargetUIs.Take(mMarked.Count)) marker.PlayEnd(null);
        mMarked.Clear();
        if (target == null) return;
        mMarked.AddRange(isAll ? GetEnemyBossTargets() : [target]);
        foreach (var marker in mBossTargetUIs.Take(mMarked.Count))
        {
            marker.SetActive(false);
            marker.PlayStop(marker.PlayStopStateName);
        }
    }

    void SetupBattleEventManager()
    {
        if (mEnemyTable.Find(static enemy => enemy.IsStageBoss && enemy.EnemyMst.TalkIdList.Length > 0) is not { } boss) return;
        mBattleEventManager.SetupBattleEvent();
        foreach (var talk in boss.EnemyMst.TalkIdList.Select(EnemyTalkMstTable.Require))
        {
            var (key, status) = ((int)talk.TalkId, talk.TargetStatusType);
            // Talks tied to HP are registered as ordinary battle events. The others are registered
            // apart, and PlayGameOverTalk takes the first entry of OtherBattleEventDataList.
            if (status == TARGET_STATUS_TYPE.HP)
                mBattleEventManager.RegistBattleEventData(key, BATTLE_EVENT_TYPE.EVENT_TALK, status, talk.TargetStatusNum, talk.TalkTextId);
            else
                mBattleEventManager.RegistOtherBattleEventData(
                    key, BATTLE_EVENT_TYPE.EVENT_TALK, status, talk.TargetStatusNum, talk.TalkTextId);
        }
    }
}
