namespace Velda;

/// <summary>Missions of courses that more than their judge must know.</summary>
public static class CourseMissions
{
    public const uint NobodyFalls = 3;
}

/// <summary>The percent of the points for a quick run.</summary>
public static class CRaceEarlyTimeBonusPointValue
{
    public const int NORMAL = 100, FEVER = 120;
}

/// <summary>What counts as a quick run.</summary>
public static class CRaceEarlyTimeValue
{
    public const int NORMAL = 15_000;
}

/// <summary>The percent of a race's gold.</summary>
public static class CRaceGoldUpValue
{
    public const int NORMAL = 100, FEVER = 150;
}

/// <summary>The percent of a race's affection.</summary>
public static class CRaceLoveExpUpValue
{
    public const int NORMAL = 100, FEVER = 120;
}

/// <summary>The bonus for each of the first places.</summary>
public static class CRaceResultBonusPointValue
{
    public const uint RACE_RESULT_FIRST = 50, RACE_RESULT_SECOND = 30, RACE_RESULT_THIRD = 10;
}

/// <summary>The percent of its stamina that a race costs.</summary>
public static class CRaceStaminaValue
{
    public const int NORMAL = 100, DISCOUNT = 50;
}

/// <summary>How many items of each group a race allows.</summary>
public static class CRaceUseLimitValue
{
    public const int GROUP_A = 3, GROUP_B = 3;
}
