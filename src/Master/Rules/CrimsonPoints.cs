namespace Velda;

/// <summary>What a team's passive skills add to the score of a crimson rush.</summary>
public static class CrimsonPoints
{
    public static int Percent(IEnumerable<AutoSkillMst> skills) =>
        skills.Where(static skill => skill.TargetStatusType == TARGET_STATUS_TYPE.CRIMSON_POINT).Sum(static skill => (int)skill.SkillPower);

    public static int WithSkills(int points, int percent) => points * (100 + percent) / 100;
}
