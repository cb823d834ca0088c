/*
 * Tries out race items, card skills, enemy skills and support items, and compares the fighters
 * with what the tables promise. Try and UseSupport both bring the fighters into a known state with
 * Prepare, use the skill and ask Acts whether the effect is there. Acts finds out who should be
 * hit and which value should have changed, with IsHealed and RateOf reading the details.
 * ReceiveStones then checks the refilling of skills for both members of the team.
 */
using Velda.Race;

namespace Velda.Walks;

/// <summary>Every skill of cards, enemies and race items does to whom it names what each of its effects says.</summary>
sealed class BattleSkillTable : BattleWalk
{
    const float HurtShare = 0.3f;
    const uint Healer = 10000003, FirstOfRaces = 61001;

    /// <summary>In the order of their dialog. All of them are for the road.</summary>
    static readonly uint[] s_heals = [4101002, 4101006, 4101007], s_buffs = [4101003, 4101004, 4101008];

    /// <summary>
    /// Cards can share a skill, so Distinct keeps it from being tried twice, and sorting by id
    /// gives a steady order.
    /// </summary>
    IEnumerable<ActiveSkillMst> OfCards => Tables.Cards.SelectMany(card => card.ActiveSkill).Distinct()
        .Select(ActiveSkillMstTable.Require).OrderBy(skill => skill.ActiveSkillId);

    /// <summary>Those of judgments have a stage of their own.</summary>
    static IEnumerable<ActiveSkillMst> OfEnemies => EnemyAiMstTable.Instance.Select(action => action.ExecutionSkillId).Distinct()
        .Where(static id => id >= FirstOfRaces).Select(ActiveSkillMstTable.Require);

    IEnumerable<ActiveSkillMst> OfItems =>
        Tables.Items.Where(item => item.ItemType == ITEM_TYPE.RACE).Select(item => ActiveSkillMstTable.Require(item.ActiveSkillId));

    protected override void Prepare(Player player, Holdings holdings)
    {
        // One piece of each is enough, but also needed: UseSupport taps the first place of a row
        // each time and counts on the used item making room for the next.
        foreach (var item in s_heals.Concat(s_buffs)) holdings.Give(REWARD_TYPE.ITEM, item, 1);
        holdings.AddCharacter(Healer);
        TeamRules.SetMembers(player.Teams[0], [player.Characters[0].chara_id, Healer]);
        TeamRules.Acquaint(player);
    }

    protected override void Play()
    {
        Start(FirstCourse);
        Meet();
        // Some items need rivals who still run.
        foreach (var skill in OfItems) Try(skill, () => Cast.CallRaceItemActiveSkill(skill.ActiveSkillId, Runner));
        foreach (var skill in OfCards) Try(skill, () => Use(Runner, skill.ActiveSkillId));
        foreach (var skill in OfEnemies) Try(skill, () => Use(Enemy, skill.ActiveSkillId), Enemy);
        foreach (var item in s_heals) UseSupport(item, "Bottom");
        foreach (var item in s_buffs) UseSupport(item, "Top");
        ReceiveStones();
        // The second member has to run as well, because the stones are checked against the skills
        // of the current runner.
        Until(() => Runner.GetCharaID == Healer && IsCalm, 20, () => TryTap("Display/Sub1"));
        ReceiveStones();
    }

    void UseSupport(uint item, string row)
    {
        // Only the first effect of a support item is checked, whereas Try goes through all effects
        // of a skill.
        var effect = ActiveSkillMstTable.Require(Tables.Items[item].ActiveSkillId).SkillEffectMsts[0];
        Until(() => IsCalm && Enemy.IsIdle);
        Prepare(effect);
        Tap("Display/Item");
        Tap($"{row}/First/Icon");
        Tap("UseDialog/Yes");
        Until(() => Acts(effect), 5);
    }

    void Try(ActiveSkillMst skill, Action use, BattleCharacter? user = null)
    {
        foreach (var effect in skill.SkillEffectMsts)
        {
            // A skill may fail to take hold, so it is prepared and used anew for up to 120
            // seconds. Each attempt is watched for about 4 seconds in steps of 0.1 and ends early
            // once the effect is seen.
            Until(() => Acts(effect, user), 120, () =>
            {
                Until(() => IsCalm && Enemy.IsIdle);
                Prepare(effect);
                use();
                for (var wait = 0f; wait < 4 && !Acts(effect, user); wait += 0.1f) Wait(0.1f);
            });
        }
        Console.WriteLine($"{skill.ActiveSkillName}: {skill.ActiveSkillEffectDetail}");
    }

    static void Prepare(SkillEffectMst effect)
    {
        // Old states and wounds are removed from everybody, since Acts takes any health below the
        // maximum as a hit and any matching rate as a success.
        foreach (var fighter in Everybody)
        {
            fighter.CancelAllAbnormalStatus();
            fighter.CancelStatusAilment();
            Heal(fighter);
        }
        if (effect.EffectType != EFFECT_TYPE.HEAL) return;
        // A heal needs something to heal. Of a MaxHp of 1000 only 300 are left, the first skill
        // starts refilling, and darkness is added if the effect is to cure a state.
        Runner.BattleParam.SetCurHp((int)(Runner.BattleParam.MaxHp * HurtShare));
        Runner.SkillMgr.GetSkillSlotObject(0)!.StartRecastTimer();
        if (effect.TargetStatusType == TARGET_STATUS_TYPE.ABNORMAL_STATUS)
            Runner.AddAbnormalStatus(new(ABNORMAL_STATUS.DARKNESS, TARGET_STATUS_TYPE.NONE, 99f, 0f, false));
    }

    static BattleCharacter[] Everybody => [Runner, Enemy, .. Rivals];
    static IEnumerable<BattleCharacter> Rivals => Cast.Runners.Select(runner => runner.CurPlayer!).Where(rival => rival != Runner);

    /// <param name="user">The runner if nobody is named.</param>
    static bool Acts(SkillEffectMst effect, BattleCharacter? user = null)
    {
        // Sides depend on the user: for a skill of the enemy the only rival is the runner, for the
        // runner they are the other teams.
        var others = user == Enemy ? [Runner] : Rivals;
        var targets = effect.IsRivalTargetType ? others : effect.IsEnemyTargetType ? [Enemy] : [user ?? Runner];
        // One target that shows the effect is enough. The order of the cases matters: an attack
        // that also brings a state is judged by the lost health alone. In the last case a power of
        // 120 must give a rate of 1.2, give or take 0.01.
        return targets.Any(target => effect switch
        {
            { EffectType: EFFECT_TYPE.ATTACK } => target.BattleParam.Hp < target.BattleParam.MaxHp,
            { AbnormalStatus: not ABNORMAL_STATUS.NONE } => target.BattleParam.GetAbnormalStatus(effect.AbnormalStatus),
            { EffectType: EFFECT_TYPE.HEAL } => IsHealed(target, effect),
            _ => MathF.Abs(RateOf(target.BattleParam, effect.TargetStatusType) - effect.SkillEffectPower / 100f) < 0.01f,
        });
    }

    /// <summary>
    /// Healing starts from HurtShare, as Prepare left it. A power of 20 asks for a rate of at least
    /// 0.3 + 0.2 - 0.01 = 0.49. A cure has to leave no abnormal state behind at all.
    /// </summary>
    static bool IsHealed(BattleCharacter target, SkillEffectMst effect) => effect.TargetStatusType switch
    {
        TARGET_STATUS_TYPE.HP => target.BattleParam.HpRate >= HurtShare + effect.SkillEffectPower / 100f - 0.01f,
        TARGET_STATUS_TYPE.MP => target.SkillMgr.GetSkillSlotObject(0)!.CanExecute,
        _ => !target.BattleParam.GetAbnormalStatus(),
    };

    /// <summary>
    /// Any status other than attack and defence is read as the speed of movement.
    /// </summary>
    static float RateOf(BattleParameter values, TARGET_STATUS_TYPE status) => status switch
    {
        TARGET_STATUS_TYPE.ATTACK => values.RateAtk,
        TARGET_STATUS_TYPE.DEFENSE => values.RateDef,
        _ => values.RateMoveSpeed,
    };

    /// <summary>The stone of a skill's own colour fills it, and no other.</summary>
    void ReceiveStones()
    {
        foreach (var color in DropSkillBall.Colors)
            for (var slot = 0; slot < 3; slot++)
            {
                var skill = Runner.SkillMgr.GetSkillSlotObject(slot)!;
                // The slot is emptied before each stone, or the one before could have filled it
                // already. It must also not refill by itself during the two seconds of waiting, as
                // a foreign colour would then seem to work.
                skill.StartRecastTimer();
                DropItemManager.Instance.CreateSkillBallEffect(0, Runner.Position, 99, slot, color);
                Wait(2);
                var own = skill.Mst.SkillEffectMsts[0].EffectType switch
                {
                    EFFECT_TYPE.ATTACK => DropSkillBall.COLOR_TYPE.RED,
                    EFFECT_TYPE.DEBUFF => DropSkillBall.COLOR_TYPE.BLUE,
                    _ => DropSkillBall.COLOR_TYPE.GREEN,
                };
                // With a skill of attack in the slot, only the red stone may make it ready; blue
                // and green must leave it empty.
                Assert.Equal(color == own, skill.CanExecute);
            }
    }
}
