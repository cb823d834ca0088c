/*
 * Checks which effect a skill picks by health or by chance, and how its effects, power and motion
 * names are read from its row. Each test loads the SkillEffect and ActiveSkill tables itself and
 * then takes skill 1 from the static table.
 */
using Velda.Engine;
using Xunit;

namespace Velda.Tests;

public class SkillTests
{
    sealed record User(int Hp, int MaxHp) : ISkillUser;

    [Theory]
    [InlineData(333, 1000, 2)]
    [InlineData(1000, 1000, 3)]
    [InlineData(0, 1000, 1)]
    [InlineData(3, 10, 2)] // a little over 30 percent in single precision
    [InlineData(12, 10, 1)] // nothing reaches it: the first
    public void A_skill_that_branches_by_health_takes_the_lowest_threshold_not_passed(int hp, int maxHp, uint effect)
    {
        // The thresholds belong to effects 1, 2 and 3 in order. 333 of 1000 is 33.3 percent, above
        // 30 but not above 60, so effect 2 is taken. Without a user it is the first.
        var skill = Skill("HP", "30/60/100");
        Assert.Equal(effect, skill.GetFirstSkillEffectData(new User(hp, maxHp))?.SkillEffectId);
        Assert.Equal(1u, skill.GetFirstSkillEffectData(null)?.SkillEffectId);
        Assert.Null(skill.GetOtherSkillEffectDatas());
    }

    [Theory]
    [InlineData("20/20/0", 0.8, 0.2)]
    [InlineData("30/70/0", 0.3, 0.7)]
    [InlineData("", 1, 0)]
    public void A_skill_that_branches_by_chance_follows_its_weights(string weights, double first, double second)
    {
        // The fixed seed makes the draws repeatable.
        Chance.Seed(1);
        var skill = Skill("RANDOM", weights);
        var uses = Enumerable.Range(0, 5000).CountBy(_ => skill.GetFirstSkillEffectData(null)!.SkillEffectId).ToDictionary();
        // Weights are percentages, and what is missing to 100 falls to the first effect: 20 + 60 =
        // 80. The tolerance of 0.03 is over four standard deviations at 5000 draws.
        Assert.Equal(first, uses.GetValueOrDefault(1u) / 5000d, 0.03);
        Assert.Equal(second, uses.GetValueOrDefault(2u) / 5000d, 0.03);
    }

    [Fact]
    public void Only_attacks_have_power_and_a_lost_effect_is_left_out()
    {
        Tables.Load("SkillEffect", "skill_effect_id,effect_type,target_type,attribute", "1,BUFF,SELF,",
            "2,ATTACK,ENEMY,FIRE/DARK", "3,DEBUFF,ENEMY_ALL,");
        Tables.Load("ActiveSkill", "active_skill_id,skill_effect_id_list,skill_power,motion_names", "1,9/1/2/3,700,ready/hit/miss/end");
        var skill = ActiveSkillMstTable.Instance[1];

        // Effect 9 has no row and is dropped, which moves the attack to index 1. Of its two
        // attributes, the first counts.
        Assert.Equal([0u, 700u, 0u], skill.SkillEffectDatas.Select(effect => effect.SkillPower));
        Assert.Equal(ATTRIBUTE_TYPE.FIRE, skill.SkillEffectDatas[1].AttributeType);
        Assert.Equal(1u, skill.GetAttributeEffectData()?.SkillEffectId);
        Assert.Equal(("ready", "hit", "miss", "end"),
            (skill.ReadyMotionName, skill.GetSuccessMotionName(0), skill.FailedMotionName, skill.EndMotionName));
    }

    /// <summary>
    /// The arguments become CSV cells, so they must not contain a comma.
    /// </summary>
    static ActiveSkillMst Skill(string branch, string parameters)
    {
        Tables.Load("SkillEffect", "skill_effect_id", "1", "2", "3");
        Tables.Load("ActiveSkill", "active_skill_id,skill_effect_id_list,is_diverge,diverge_skill_type,diverge_skill_params",
            $"1,1/2/3,1,{branch},{parameters}");
        return ActiveSkillMstTable.Instance[1];
    }
}
