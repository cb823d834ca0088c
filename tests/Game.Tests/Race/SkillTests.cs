/*
 * Checks whom a skill effect reaches, when a skill slot refills, and how a special skill strikes
 * when there is no stage for it. The range test fills a collision manager by hand from s_field and
 * needs no fighters. The other two use fighters from the base class; the slot test moves time with
 * Pass, while the special skill has to finish within the call that plays it.
 */
using System.Numerics;
using Velda.Engine;
using Velda.Race;
using Xunit;
using static TARGET_TYPE;

namespace Velda.Game.Tests.Race;

public class SkillTests : BattleTest
{
    /// <summary>The user is 1, at x 0 on lane 1. Enemies are numbered from 10.</summary>
    static readonly (int Id, uint Lane, float X)[] s_field =
        [(1, 1, 0f), (2, 2, 1f), (3, 3, -4f), (4, 4, 9f), (10, 1, 5f), (11, 1, 2f), (12, 2, 1f), (13, 1, 5.01f)];

    /// <summary>
    /// Enemy 12 is the nearest at distance 1 but stands on lane 2, so the single target is 11 on
    /// the user's lane. A distance of exactly 5 is within range and 5.01 is not. When range is
    /// ignored, the user's lane still comes first, by distance, and 12 follows last. The ALL types
    /// disregard range and keep the order of registration.
    /// </summary>
    [Theory]
    [InlineData(SELF, false, new[] { 1 })]
    [InlineData(ENEMY, false, new[] { 11 })]
    [InlineData(ENEMY, true, new[] { 11 })]
    [InlineData(ENEMY_AROUND, true, new[] { 11, 10, 13, 12 })]
    [InlineData(ENEMY_AROUND, false, new[] { 11, 10 })]
    [InlineData(SELF_ENEMY_AROUND, false, new[] { 1, 11, 10 })]
    [InlineData(ENEMY_ALL, false, new[] { 10, 11, 12, 13 })]
    [InlineData(OTHER_CHARA, false, new[] { 2 })]
    [InlineData(OTHER_CHARA_TOP, false, new[] { 3 })]
    [InlineData(OTHER_CHARA_AROUND, false, new[] { 2, 3 })]
    [InlineData(OTHER_CHARA_ALL, false, new[] { 2, 3, 4 })]
    public void AnEffectOfRangeFiveReaches(TARGET_TYPE type, bool isIgnoreRange, int[] expected)
    {
        var registry = new SceneNode().AddComponent<ActiveSkillCollisionManager>();
        foreach (var (id, lane, x) in s_field)
        {
            var place = new SceneNode().Transform;
            place.LocalPosition = new Vector3(x, 0f, 0f);
            registry.AddTarget(id, lane, place, CHARA_SIZE_TYPE.SIZE_S, isEnemy: id >= 10);
        }
        var targets = registry.GetTargetDatas(1, 1, new SkillEffectData { TargetType = type, Range = 5f }, Vector2.Zero, isIgnoreRange);
        Assert.Equal(expected, targets.Select(static target => target.UniqueId));
    }

    [Fact]
    public void ASkillRefillsOnlyAfterItHasEndedAndTellsOfItOnce()
    {
        var (runner, skill, chimes) = (Fighter(CHARACTER_TYPE.PLAYER), ActiveSkillMstTable.Require(1011), 0);
        runner.SkillMgr.AddSkill(skill);
        var slot = runner.SkillMgr.GetSkillSlotObject(0)!;
        slot.SetUpdateRecastCallback(null, () => chimes++);
        // A slot starts out empty, so the order is refused until the first fill.
        Assert.False(runner.OrderSlotSkill(0, null));

        runner.SkillMgr.FirstAllRecastFull();
        Assert.True(runner.OrderSlotSkill(0, null));
        // More than the whole recast time goes by while the skill is still running; none of it may
        // count towards the refill.
        Pass(skill.SkillRecastTime + 1f);
        runner.OrderSkillEnd(isReActSkill: false);
        // This second call must not fill the slot, or the check after 0.9 seconds would find it
        // ready.
        runner.SkillMgr.FirstAllRecastFull();
        // One second of recast is left after this: 0.9 seconds leave the slot closed, and the next
        // 2 open it.
        slot.RecoverTime(skill.SkillRecastTime - 1f);
        Pass(0.9f);
        Assert.False(slot.CanExecute);
        Pass(2f);
        Assert.Equal((true, 1), (slot.CanExecute, chimes));
    }

    [Fact]
    public void ASpecialSkillWithoutAStageStillStrikesAndEnds()
    {
        var skills = LoadRootTemplate("UI/Race/ActiveSkill").GetComponent<ActiveSkillManager>()!;
        var (runner, enemy, lasts, isOver) = (Fighter(CHARACTER_TYPE.PLAYER), Fighter(), new List<bool>(), false);
        // An attack count of 3 gives three hits, and only the third is flagged as the last.
        LoadTable("ActiveSkill",
            "active_skill_id,special_skill_flag,skill_effect_id_list,attack_count,skill_power,last_skill_power,skill_range,skill_hit_type",
            "5009,1,1051,3,90,300,7,DAMAGE");
        skills.RegisterTarget(enemy.UniqueId, 1, enemy.Transform, CHARA_SIZE_TYPE.SIZE_S, isEnemy: true);
        // Both handlers have to be attached before the skill is played, because the results are
        // read straight after the call with no frame run in between.
        skills.mHit += (_, _, _, isLast) => lasts.Add(isLast);
        skills.mCompleted += (_, _) => isOver = true;

        skills.PlayCutInSkill(runner.BattleParam, new(10901011), runner.UniqueId, 1, 5009, 0, runner.Transform);
        Assert.Equal([false, false, true], lasts);
        Assert.True(isOver);
    }
}
