/*
 * Turns a skill's row into its effects and picks the one that a use has. Effect ids become rows,
 * and rows become SkillEffectData with the skill's own numbers added; both steps run on first need
 * and are kept. GetFirstSkillEffectData gives the first effect, or for a branching skill the one
 * chosen by chance or by health, with the first as fallback. Sub effects come from a separate id
 * list and take no part in that choice.
 */
using DvkLibrary;

namespace Velda;

/// <summary>The health of whoever uses a skill.</summary>
public interface ISkillUser
{
    int Hp { get; }
    int MaxHp { get; }
}

public sealed partial class ActiveSkillMst
{
    public const int IDX_READY_MOTION = 0;
    public const int IDX_COMMON_MOTION = 0;
    public const int START_IDX_SUCCESS_MOTION = 1;
    public const int LAST_IDX_FAILED_MOTION = 2;
    public const int LAST_IDX_END_MOTION = 1;
    public const int RANDOM_MIN = 1;
    public const int RANDOM_MAX = 101;

    /// <summary>
    /// Filled on first use and not renewed afterwards. Callers get the kept arrays themselves, so a
    /// change to an element is seen by all who use this row.
    /// </summary>
    SkillEffectMst[]? m_effectMsts;
    SkillEffectData[]? m_effectDatas;
    SkillEffectData[]? m_otherEffectDatas;
    SkillEffectData[]? m_subEffectDatas;

    public bool IsSpecialSkill => SpecialSkillFlag == 1;

    /// <summary>A branching skill: each use has one of its effects.</summary>
    public bool IsDivergeSkill => IsDiverge == 1;
    public bool EnableAttributeEffect => EnabledAttributeEffect == 1;

    public SkillEffectMst[] SkillEffectMsts => m_effectMsts ??= Rows(SkillEffectIdList);

    public SkillEffectData[] SkillEffectDatas =>
        m_effectDatas ??= [.. SkillEffectMsts.Select((_, index) => SkillEffectData.CreateSkillEffectData(this, index))];

    public SkillEffectData? FirstSkillEffectData => SkillEffectDatas.FirstOrDefault();
    public SkillEffectData[] OtherSkillEffectDatas => m_otherEffectDatas ??= [.. SkillEffectDatas.Skip(1)];

    public ATTRIBUTE_TYPE AttributeType => FirstSkillEffectData?.AttributeType ?? ATTRIBUTE_TYPE.NONE;
    public EFFECT_TYPE EffectType => FirstSkillEffectData?.EffectType ?? EFFECT_TYPE.NONE;
    /// <summary>
    /// Asks the effect's row and not its data, so it doesn't cause the data to be built.
    /// </summary>
    public bool IsEnemyTargetType => SkillEffectMsts.FirstOrDefault()?.IsEnemyTargetType ?? false;

    /// <summary>
    /// The names stand in the order ready, success states, failed, end. Of five names A to E, A is
    /// both ready and common, states 0 and 1 are B and C, D is failed and E is end. A position
    /// outside the list gives an empty text.
    /// </summary>
    public string ReadyMotionName => MotionNames.ElementAtOrDefault(IDX_READY_MOTION) ?? "";
    public string CommonMotionName => MotionNames.ElementAtOrDefault(IDX_COMMON_MOTION) ?? "";
    public string FailedMotionName => MotionNames.ElementAtOrDefault(MotionNames.Length - LAST_IDX_FAILED_MOTION) ?? "";
    public string EndMotionName => MotionNames.ElementAtOrDefault(MotionNames.Length - LAST_IDX_END_MOTION) ?? "";
    public string GetSuccessMotionName(int stateIndex) => MotionNames.ElementAtOrDefault(START_IDX_SUCCESS_MOTION + stateIndex) ?? "";

    /// <summary>What a use has besides its first effect: null for a branching skill.</summary>
    public SkillEffectData[]? GetOtherSkillEffectDatas() => IsDivergeSkill ? null : OtherSkillEffectDatas;

    public SkillEffectData[] GetSubSkillEffectDatas() =>
        m_subEffectDatas ??= [.. Rows(SubSkillEffectIdList).Select(row => SkillEffectData.CreateSubSkillEffectData(this, row))];

    /// <summary>The effect of this one use.</summary>
    public SkillEffectData? GetFirstSkillEffectData(ISkillUser? battleParam)
    {
        if (!IsDivergeSkill) return FirstSkillEffectData;
        // Without a user there is no health to go by, and the first effect is used.
        var chosen = DivergeSkillType == DIVERGE_SKILL_TYPE.RANDOM ? EffectByChance()
            : battleParam != null ? EffectByHealth(battleParam)
            : null;
        return chosen ?? FirstSkillEffectData;
    }

    /// <summary>The effect whose attribute the skill shows: a helping one, unless the skill attacks.</summary>
    public SkillEffectData? GetAttributeEffectData()
    {
        // One attack anywhere in the list turns this search off, and the first effect is taken
        // whatever its type.
        var helps = SkillEffectDatas.Any(static effect => effect.EffectType == EFFECT_TYPE.ATTACK)
            ? null
            : SkillEffectDatas.FirstOrDefault(static effect => effect.EffectType is EFFECT_TYPE.HEAL or EFFECT_TYPE.BUFF);
        return helps ?? FirstSkillEffectData;
    }

    SkillEffectData? EffectByChance()
    {
        var left = RandomUtils.Range(RANDOM_MIN, RANDOM_MAX);
        // Each effect takes its share off the draw until nothing is left. With shares of 30 and
        // 70, a draw of 45 leaves 15 and then -55, so the second is chosen. If the shares add up
        // to less than the draw, the result is null.
        return SkillEffectDatas.FirstOrDefault(effect => (left -= effect.DivergeParam) <= 0);
    }

    /// <summary>The effect with the lowest threshold that the health, in percent, has not passed.</summary>
    SkillEffectData? EffectByHealth(ISkillUser user)
    {
        // Rounded up, so 301 of 1000 counts as 31 and has passed a threshold of 30; with
        // thresholds 30, 50 and 100 the effect at 50 is chosen. Above the highest threshold the
        // result is null.
        var rate = MathF.Ceiling((float)user.Hp / user.MaxHp * 100f);
        return SkillEffectDatas.Where(effect => effect.DivergeParam >= rate).MinBy(static effect => effect.DivergeParam);
    }

    /// <summary>
    /// OfType leaves out nulls, so an effect's index is its position among the rows found, not
    /// among the ids.
    /// </summary>
    static SkillEffectMst[] Rows(uint[] ids) => [.. ids.Select(SkillEffectMstTable.Get).OfType<SkillEffectMst>()];
}
