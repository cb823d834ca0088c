/*
 * Turns fighters into the ids, lanes and positions that ActiveSkillManager works with, and turns
 * its events back into motions, hits and pauses. A common skill is made ready in OnSkill and
 * played when the caster's motion raises its event. A special skill pauses the others and runs as
 * a cut-in until ActiveSkillCutInCompleted releases everyone. Race items skip the caster's motion
 * and are played directly or when a thrown effect lands. PreLoadActiveSkill connects the events
 * and so must come before any skill.
 */
namespace Velda.Race;

// The bridge between the staging of skills, which knows only ids, and the fighters.
partial class CharacterManager
{
    /// <summary>The race items that send something flying at each of their targets.</summary>
    const uint FirstThrownSkillId = 91000001, LastThrownSkillId = 91000003;
    const float Certain = 100f;

    [SceneField] ActiveSkillManager mActiveSkillMgr = null!;

    /// <summary>
    /// Call this once: a second call would subscribe the handlers again, and each hit would be
    /// dealt twice.
    /// </summary>
    public void PreLoadActiveSkill(CardDataWithMst[] cardDatas, uint[] skillIds, Action onCompleted)
    {
        SetupActiveSkill();
        new MultiTask
        {
            ended => mActiveSkillMgr.PreLoad(cardDatas, ended),
            ended => mActiveSkillMgr.PreLoad(skillIds, ended),
        }.Play(onCompleted);
    }

    public void ChangeActiveSkillMode(bool isBoss) => mActiveSkillMgr.ChangeActiveSkillMode(isBoss);
    public void DisableActiveSkillEffect() => mActiveSkillMgr.SetActive(false);
    public void StopRaceItemActiveSkill(int uniqueId) => mActiveSkillMgr.Stop(uniqueId);
    public void RemoveActiveSkillTarget(BattleCharacter chara) => mActiveSkillMgr.RemoveTarget(chara.UniqueId);

    public void RegisterActiveSkillTarget(BattleCharacter chara, bool isEnemy) =>
        mActiveSkillMgr.RegisterTarget(chara.UniqueId, (uint)chara.BelongLane, chara.Trans, chara.BattleData.Size, isEnemy);

    /// <summary>On their way to the boss the runners cannot be hit.</summary>
    public void RemoveRacePlayerActiveSkillTarget()
    {
        // Runners already fighting the boss remain targets.
        foreach (var runner in Runners.Where(static runner => !runner.IsBossBattle)) RemoveActiveSkillTarget(runner.CurPlayer!);
    }

    /// <summary>Ends the running skills of a group.</summary>
    /// <param name="cancelRate">The chance in 99 that enemies lose theirs for good; else they take them up again.</param>
    public void CallSkillEnd(CHARACTER_TYPE type, int cancelRate)
    {
        // Copied first, because ending a skill changes the very state that the filter looks at.
        BattleCharacter[] casters = [.. Active(type).Where(static fighter => fighter.IsSameState(BATTLE_ACTION_STATE.SKILL_1))];
        if (casters.Length == 0) return;
        // The draw runs from 1 to 99, so a rate of 0 never cancels, 30 does so in 30 of 99 cases,
        // and 99 or more is certain. Groups other than enemies, and races with the cancel system
        // off, always let the skill be taken up again.
        var isCancelled = type == CHARACTER_TYPE.ENEMY && !Config.IsNotSkillCancelSystem && RandomUtils.Range(1, 100) <= cancelRate;
        foreach (var caster in casters) caster.OrderSkillEnd(isReActSkill: !isCancelled);
    }

    public void CallRaceItemActiveSkill(uint skillId, BattleCharacter chara)
    {
        // Items outside the thrown range have no flight to wait for and take effect at once.
        if (skillId is < FirstThrownSkillId or > LastThrownSkillId)
        {
            CallRaceItemSkipActiveSkill(skillId, chara);
            return;
        }
        var skill = ActiveSkillMstTable.Require(skillId);
        var cast = ItemCast(skillId, chara);
        // Only the cast that is played on landing loses its start position; the search for targets
        // below still uses the caster's place.
        var hit = skill.SkillEffectMsts[0].TargetType == TARGET_TYPE.OTHER_CHARA_TOP ? cast with { StartPos = Vector2.Zero } : cast;
        // Each target gets its own flying effect, and the skill is played as that effect hits:
        // three targets mean three plays. A target whose fighter cannot be found is passed over.
        foreach (var target in mActiveSkillMgr.GetRaceItemTarget(chara.BattleParam, cast))
            GetBattleCharacter(target.UniqueId)?.DelayPlayCharacterEffect(
                skill.SubEffectId, createEvent: effect => effect.SetHitEvent(() => mActiveSkillMgr.PlayRaceItemSkill(hit)));
    }

    public void CallRaceItemSkipActiveSkill(uint skillId, BattleCharacter chara) => mActiveSkillMgr.PlaySkill(ItemCast(skillId, chara));

    /// <summary>
    /// Reads position and sorting at the moment of the call, so a cast should be made when it is
    /// needed, not kept from earlier.
    /// </summary>
    static SkillCast Cast(uint skillId, BattleCharacter chara, int lane) => new(
        chara.GetCharaID, chara.UniqueId, (uint)lane, skillId, chara.GetSortingLayerName(), chara.GetSortOrder(),
            chara.Position.AsVector2());

    /// <summary>
    /// Items belong to no lane, so lane 0 is passed, and their sort order is the offset one for
    /// skills.
    /// </summary>
    SkillCast ItemCast(uint skillId, BattleCharacter chara) =>
        Cast(skillId, chara, 0) with { SortOrder = GetActiveSkillOffsetSortOrder(chara) };

    void SetupActiveSkill()
    {
        mActiveSkillMgr.mChangedMotion += ActiveSkillChangeMotion;
        mActiveSkillMgr.mCompleted += ActiveSkillCutInCompleted;
        mActiveSkillMgr.mHit += ActiveSkillHit;
        mActiveSkillMgr.mOnSelfDamage += ActiveSkillSelfDamage;
        mActiveSkillMgr.mChangedTimeScale += SetTimeScale;
        mActiveSkillMgr.mHitTarget += ActiveSkillHitTarget;
        // Skills stop only when time stands still; at a scale of 0.5 they go on.
        RaceTimeManager.Instance.ChangeTimeScaleEvent += scale => SetActiveSkillStop(scale <= 0f);
    }

    void OnSkill(uint skillId, BattleCharacter chara, int targetLane)
    {
        // A special skill is led by its stage, whatever motions it borrows.
        var skill = ActiveSkillMstTable.Require(skillId);
        // Passing null also clears the callback of an earlier common skill, which would otherwise
        // answer the motions of this one.
        chara.SetActiveSkillNextCallback(skill.IsSpecialSkill ? null : OnPlayCommonSkill);
        if (skill.IsSpecialSkill) OnCutInSkill(skill, chara, targetLane);
        else mActiveSkillMgr.ReadySkill(Cast(skillId, chara, targetLane), chara.ArmatScale);
    }

    /// <summary>
    /// The cast is built anew here, so the skill starts from where the caster stands at the event,
    /// not where it stood when the skill was ordered.
    /// </summary>
    void OnPlayCommonSkill(ArmatMotionEventType eventType, uint skillId, BattleCharacter chara, int lane) =>
        mActiveSkillMgr.PlaySkill(Cast(skillId, chara, lane), eventType);

    void OnCutInSkill(ActiveSkillMst skill, BattleCharacter chara, int lane)
    {
        // Only the player's team has cards to show.
        if (!chara.IsPlayer
            || Array.Find(Config.PlayerConfigureArray, member => member.CharaId == chara.ConfigIndex)?.CardDataWithMst is not { } card)
        {
            // With no cut-in to play, no completion would ever end this skill, so it ends here.
            // Nothing has been paused yet, so there is nothing to undo.
            chara.OrderSkillEnd(isReActSkill: false);
            return;
        }
        // ActiveSkillCutInCompleted lifts this pause and shows the rivals' UI again.
        SetProductionPause(PAUSE_TARGET.PATTERN_OTHERS, true);
        SetEnableNpcUI(false);
        // Picks whose sort order the staging follows. A skill aimed at enemies takes the caster's
        // target, then the first enemy of the lane, then the caster; other skills take the caster
        // at once. The transform handed over below is the caster's in each case.
        var stage = !skill.IsEnemyTargetType ? chara : chara.BattleTarget ?? EnemyCtrl?.GetBelongLaneEnemy(lane).FirstOrDefault() ?? chara;
        mActiveSkillMgr.PlayCutInSkill(
            chara.BattleParam, card, chara.UniqueId, (uint)lane, skill.ActiveSkillId, GetActiveSkillOffsetSortOrder(stage), chara.Trans);
    }

    /// <summary>A special skill has the stage to itself and its targets.</summary>
    void ActiveSkillHitTarget(IReadOnlyList<int> uniqueIds)
    {
        // Fighters of the player's side are left as they are.
        foreach (var fighter in Active().Where(static fighter => !fighter.IsPlayer))
        {
            if (!uniqueIds.Contains(fighter.UniqueId))
            {
                fighter.ProductionRenderSwitch(false);
                continue;
            }
            // Those hit are released from the pause so that they can react, but wait until
            // ActiveSkillHit sets them going.
            fighter.ProductionPauseSwitch(false);
            fighter.DoProductionWait();
        }
    }

    void ActiveSkillCutInCompleted(int uniqueId, uint skillId)
    {
        if (GetBattleCharacter(uniqueId) is not { } caster) return;
        SetProductionPause(PAUSE_TARGET.PATTERN_ALLS, false);
        // Works on a copy, so a fighter that leaves the group during the loop does not upset it.
        foreach (var fighter in Active().ToArray())
        {
            fighter.ProductionRenderSwitch(true);
            // A rival at the goal stays in its pose.
            if (!fighter.IsSameState(BATTLE_ACTION_STATE.GESTURE)) fighter.ProductionEnd();
        }
        SetEnableNpcUI(true);
        // Last, so that the caster goes back to action only when the pause is lifted and all are
        // visible again.
        caster.OrderSkillEnd(isReActSkill: false);
    }

    void ActiveSkillChangeMotion(int uniqueId, string motionName)
    {
        // The end of the motion also ends the skill, and it is not taken up again.
        if (GetBattleCharacter(uniqueId) is { } caster)
            caster.PlayActiveSkillMotion(motionName, () => caster.OrderSkillEnd(isReActSkill: false));
    }

    void ActiveSkillHit(int mainUniqueId, int targetUniqueId, SkillEffectData? effect, bool isLast)
    {
        if (effect == null || GetBattleCharacter(mainUniqueId) is not { } caster || GetBattleCharacter(targetUniqueId) is not { } target)
            return;
        // The target of a special skill falls only when all its blows have landed.
        var isStaged = caster != target && ActiveSkillMstTable.Require(effect.ActiveSkillId).IsSpecialSkill;
        // A skill that hits its own caster is not staged, so the caster is not set going here and
        // may fall at once.
        if (isStaged) target.DoProductionPlay();

        var hit = caster.CreateSkillAttackData(effect.ActiveSkillId, effect.SkillEffectId);
        hit.IsLast = isLast;
        // Powers are given in percent: 150 becomes 1.5. The last blow has a power of its own, and
        // effects other than attacks keep what CreateSkillAttackData set.
        if (hit.EffectType == EFFECT_TYPE.ATTACK) hit.Power = (isLast ? effect.LastSkillPower : effect.SkillPower) / 100f;
        if (effect.IsLastCritical) hit.RateCritical = Certain;
        // Carries over what earlier hits stored for this status and target; the outcome is stored
        // again after the hit.
        hit.AbnormalExecuted = caster.BattleParam.GetTemporaryAttackAbnormalData(hit.AbnormalStatus, targetUniqueId);
        // Damage is not shown when a rival deals or takes it.
        var showsDamage = caster.CharaType != CHARACTER_TYPE.NPC && target.CharaType != CHARACTER_TYPE.NPC;
        // Passed by reference, since AbnormalExecuted is read again after the hit.
        AttackUtility.CommonHit(ref hit, target, showsDamage, canDead: !isStaged, caster.CallTargetDead);
        if (hit.AbnormalExecuted) caster.BattleParam.AddTemporaryAttackAbnormalData(hit.AbnormalStatus, targetUniqueId);
    }

    void ActiveSkillSelfDamage(int uniqueId, SkillEffectData? effect, bool enabledDamageMotion)
    {
        if (effect == null || GetBattleCharacter(uniqueId) is not { } caster) return;
        // The price of a skill is dealt as a hit by the caster on itself, a share of its maximum
        // health: a cost of 20 becomes 0.2. It cannot miss and plays no motion.
        var cost = caster.CreateSkillAttackData(effect.ActiveSkillId, effect.SkillEffectId);
        (cost.MaxHpDamageRate, cost.RateHit, cost.IsMotion) = (effect.HpCost / 100f, Certain, false);
        // The caster can die of its own cost.
        AttackUtility.CommonHit(cost, caster, isShowDamage: true, canDead: true, caster.CallTargetDead);
    }
}
