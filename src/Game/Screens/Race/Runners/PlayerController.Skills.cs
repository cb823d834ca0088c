/*
 * Decides whether a skill may be used, plays it, and keeps the skill buttons in step. A press
 * reaches OnPlayerSkill, which checks the state, the slot and the target before ExecuteSkill
 * starts the PlaySkill routine; GetUseSkillSlots applies like checks to all slots and lists the
 * usable ones. PlaySkill halts the running, waits for OnRaceSkill or OnBossSkill, and takes up the
 * race again if the same runner still lives. IsCharaChangeDisable and Director.IsSpecialProduction
 * are set while skills play and make CanUseSkill refuse another.
 */
using System.Collections;
using Velda.Judgment;

namespace Velda.Race;

// The runner's skills, by button or by auto play.
partial class PlayerController
{
    [SceneField] SkillButtonUI[] mSkillButtonUIArray = [];
    [SceneField] SimpleAnimator mNoUseSkillLabel = null!;

    /// <summary>
    /// Reused by GetUseSkillSlots, which empties it on every call.
    /// </summary>
    readonly List<int> mUsableSlots = [];

    /// <summary>
    /// In a boss battle OnBossSkill raises IsCharaChangeDisable for its whole length, so a second
    /// skill cannot start in the middle of the first. Outside boss battles that flag does not
    /// matter here.
    /// </summary>
    bool CanUseSkill =>
        !(IsBossBattle && IsCharaChangeDisable) && !Director.IsSpecialProduction && mCurPlayer is { IsSkill: true, IsDead: false };

    /// <summary>Greys out the skills that are of no use against this boss.</summary>
    public void SetBossUseSkillButtonEnable()
    {
        if (!IsBossBattle) return;
        // Stops at the first empty slot or at the last button, whichever comes first, so filled
        // slots are expected to stand together at the front.
        for (var slot = 0; slot < mSkillButtonUIArray.Length && SkillIn(slot) is { } skill; slot++)
        {
            var isUsable = RaceConfigDataManager.EnableBossActiveSkill(skill);
            mSkillButtonUIArray[slot].SetUseEnable(isUsable);
            // A skill that is barred here has its recast stopped too, so its button does not go on
            // counting.
            if (!isUsable) mCurPlayer.SkillMgr.GetSkillSlotObject(slot)!.StopRecastTimer();
        }
    }

    /// <summary>An enemy behind the runner counts too.</summary>
    public bool IsSkillTargetEnemy(float range) =>
        range <= 0f
            || Characters.EnemyCtrl.GetBelongLaneEnemy(BelongLane).Any(enemy => enemy.IsActive && enemy.Position.X - Position.X <= range);

    /// <summary>Lets an effect act at once, without the play of a skill.</summary>
    public bool OnSimpleSkillEffect(SkillEffectMst effect, PlayerCharacter target)
    {
        // Power is a percentage, so 80 gives a factor of 0.8. The hit is made in the name of the
        // present runner, even when the target is a teammate.
        var hit = AttackUtility.CreateSkillData(effect.SkillEffectPower / 100f, 0f, 1f, false, 1f, effect, mCurPlayer);
        return AttackUtility.CommonHit(hit, target, target == mCurPlayer, true, null);
    }

    public void ShowSkillRecovery() => mSkillButtonUIArray.ForEach((_, slot) => OnSkillRecoveryProduct(slot));

    /// <summary>
    /// Null stands for a slot without a skill. GetUseSkillSlots has no other bound for its loop.
    /// </summary>
    ActiveSkillMst? SkillIn(int slot) => mCurPlayer.SkillMgr.GetSkillSlotData(slot);

    void SetupPlayerSkillUI() => mSkillButtonUIArray.ForEach((button, slot) =>
    {
        button.SetLitSkillIcon(SkillIn(slot) == null);
        if (SkillIn(slot) is not { } skill) return;
        // The press carries just the slot number, so the skill is looked up for whoever runs at
        // that moment. Icons and recast callbacks, in contrast, are those of the runner at the
        // time of this setup.
        button.SetExecuteEvent(() => OnPlayerSkill(slot));
        button.SetSkillIcons(skill);
        mCurPlayer.SkillMgr.GetSkillSlotObject(slot)!.SetUpdateRecastCallback(button.UpdateRecastTime, button.OnRecastCompleated);
    });

    void ShowRecasts()
    {
        mCurPlayer.SkillMgr.IsRecastTimerUI = true;
        mCurPlayer.SkillMgr.FirstAllRecastFull();
    }

    /// <summary>
    /// A slot with no object counts as not ready.
    /// </summary>
    bool IsSlotReady(int slot) => mCurPlayer.SkillMgr.GetSkillSlotObject(slot) is { CanExecute: true };

    /// <summary>
    /// Refuses in two ways. During an enemy event, or when the skill would find no target, the
    /// label explains the refusal; when the runner cannot act or the slot is still recasting, it
    /// returns false silently.
    /// </summary>
    bool OnPlayerSkill(int slot)
    {
        if (!Characters.EnemyCtrl.IsBattleEventAction)
        {
            if (!CanUseSkill || !IsSlotReady(slot)) return false;
            if (CheckSkillHit(SkillIn(slot)!)) return ExecuteSkill(mCurPlayer, slot);
        }
        ShowNoUseSkillLabel(slot);
        return false;
    }

    void ShowNoUseSkillLabel(int slot)
    {
        var label = mNoUseSkillLabel.Transform;
        // One label serves all the buttons, so it is moved over the pressed one; its other
        // coordinates stay.
        label.Position = label.Position with { X = mSkillButtonUIArray[slot].Transform.Position.X };
        mNoUseSkillLabel.Play(null);
    }

    /// <summary>Whether the skill would find a target.</summary>
    bool CheckSkillHit(ActiveSkillMst skill)
    {
        var effect = skill.SkillEffectMsts[0];
        // In a boss battle a skill passes unless it is a debuff aimed at rivals and no rival is in
        // the battle.
        if (IsBossBattle)
            return skill.SkillHitType != HIT_TYPE.DEBUFF || !effect.IsRivalTargetType
                || Characters.Rivals.Any(static rival => rival.IsBossBattle);
        // In the race, damage and debuffs aimed at enemies need an active enemy in the runner's
        // lane. With range 5 and the runner at X 10, an enemy at 14 or at 3 counts and one at 16
        // does not; a range of 0 or less always passes.
        return skill.SkillHitType is not (HIT_TYPE.DAMAGE or HIT_TYPE.DEBUFF) || !effect.IsEnemyTargetType
            || IsSkillTargetEnemy(skill.SkillRange);
    }

    /// <summary>
    /// The last condition depends on the mode: a boss battle asks for a living target that is not
    /// yet the target of a skill, the race only that it has started.
    /// </summary>
    bool IsActiveSkill(PlayerCharacter player) =>
        !Characters.EnemyCtrl.IsBattleEventAction && CanUseSkill && !player.IsSameState(BATTLE_ACTION_STATE.ATTACK_1)
        && (IsBossBattle ? player.IsAliveBattleTarget && !player.IsSkillBattleTarget : mIsStart);

    List<int> GetUseSkillSlots(PlayerCharacter player)
    {
        mUsableSlots.Clear();
        for (var slot = 0; SkillIn(slot) is { } skill; slot++)
            if (IsSlotReady(slot) && (!IsBossBattle || RaceConfigDataManager.EnableBossActiveSkill(skill)) && CheckSkillHit(skill))
                mUsableSlots.Add(slot);
        // Hands out the shared list itself; the next call changes it, so a caller must not keep
        // it.
        return mUsableSlots;
    }

    /// <summary>
    /// Expects a filled slot that the caller has checked. True means the routine was started, not
    /// that the skill has hit.
    /// </summary>
    bool ExecuteSkill(PlayerCharacter player, int slot)
    {
        StartRoutine(PlaySkill(player, slot, SkillIn(slot)!));
        return true;
    }

    IEnumerator PlaySkill(PlayerCharacter player, int slot, ActiveSkillMst skill)
    {
        SoundDataKey.SE1005.Play();
        mInputMgr.ShowOffInputGuide();
        // Paired with ProductionEnd below, which is left out when the runner has changed or died
        // or the race is over.
        DoProduction();
        if (skill.IsSpecialSkill) BeginSpecialSkill(player, skill);
        Characters.CharacterUpdate();

        yield return IsBossBattle ? OnBossSkill(player, slot, skill) : OnRaceSkill(player, slot, skill);

        // A runner that fell meanwhile is its successor's matter, and after the end nothing takes up the race again.
        if (player == mCurPlayer && !player.IsDead && !ProductionManager.IsGameEndCondition) ProductionEnd();
        Characters.CharacterUpdate();
        // Runs even when ProductionEnd was left out, since immortality, camera and the production
        // flag have to be reset in any case.
        if (skill.IsSpecialSkill) EndSpecialSkill(player);
    }

    IEnumerator OnRaceSkill(PlayerCharacter player, int slot, ActiveSkillMst skill)
    {
        if (player.IsDead) yield break;
        yield return RaceWait.For(ended =>
        {
            // When the order is refused, the wait is ended here, so the routine does not hang on a
            // skill that did not start.
            if (!player.OrderSlotSkill(slot, ended)) ended();
        });
        // After an attack skill a partner may follow up; the routine then waits for that chain as
        // well.
        if (skill.EffectType == EFFECT_TYPE.ATTACK && Characters.GetFrendshipHelper() is { } partner
            && FriendshipSystem.CheckSelfChain(player, partner))
            yield return RaceWait.For(ended => Characters.EnableFriendshipSystem(FRIEND_SHIP_MODE.SELF_CHAIN, partner, ended));
    }

    /// <summary>For a skill with a motion the runner leaves its place in the line, and steps back afterwards.</summary>
    IEnumerator OnBossSkill(PlayerCharacter player, int slot, ActiveSkillMst skill)
    {
        var movesUp = skill.MotionNames.Length > 0;
        EnableInputManager(false, isForce: false);
        IsCharaChangeDisable = true;
        if (movesUp) yield return RaceWait.For(player.OrderTargetFrontMove);
        // The target can fall while the runner moves up. The skill is then dropped, but the step
        // back below still takes place.
        if (!movesUp || player.IsAliveBattleTarget) yield return OnRaceSkill(player, slot, skill);
        if (movesUp) yield return RaceWait.For(player.OrderBackMove);
        EnableInputManager(true, isForce: false);
        IsCharaChangeDisable = false;
    }

    void BeginSpecialSkill(PlayerCharacter player, ActiveSkillMst skill)
    {
        mEscapeBonus.Stop();
        Characters.CallSkillEnd(CHARACTER_TYPE.NPC, 0);
        Characters.CallSkillEnd(CHARACTER_TYPE.ENEMY, (int)skill.SkillCancelRate);
        player.EnableImmortality(true, 1);
        // Blocks further skills and the support item dialog until EndSpecialSkill clears it.
        Director.IsSpecialProduction = true;
        Camera.Pause();
        if (IsBossBattle) mTargetSelectSystem.ShowTargetUI(false);
    }

    void EndSpecialSkill(PlayerCharacter player)
    {
        player.EnableImmortality(false, 0);
        Director.IsSpecialProduction = false;
        Camera.Play();
        // The target display returns only if there is still a living target to mark.
        if (IsBossBattle && player.IsAliveBattleTarget) mTargetSelectSystem.ShowTargetUI(true);
    }

    /// <summary>
    /// Called with false when a skill starts and with true when it ends, as wired in SetupMember.
    /// Skills that are not special are ignored; for the others the start sets the hold and the end
    /// releases it.
    /// </summary>
    static void SetActiveSkillEnableTimer(uint skillId, bool flg)
    {
        if (RaceConfigDataManager.GetSkillMst(skillId) is not { IsSpecialSkill: true }) return;
        Director.HoldForCutIn(!flg);
        if (!flg) DropItemManager.Instance.SkipDropMove();
    }

    /// <summary>A stone speeds up the skills of its colour.</summary>
    void OnSkillRecovery(float time, int slot, DropSkillBall.COLOR_TYPE color)
    {
        // An empty slot or a colour that differs from that of the skill's hit type leaves the
        // recast as it is.
        if (SkillIn(slot) is not { } skill || DropSkillBall.GetColorType(skill.SkillHitType) != color) return;
        mCurPlayer.SkillMgr.GetSkillSlotObject(slot)!.RecoverTime(time);
        OnSkillRecoveryProduct(slot);
    }

    void OnSkillRecoveryProduct(int slot)
    {
        if (SkillIn(slot) is { } skill) mSkillButtonUIArray[slot].StartRecovery((int)DropSkillBall.GetColorType(skill.SkillHitType));
    }
}
