namespace Velda;

/// <summary>Where a mind stops being in shadow, and where it begins to be in light.</summary>
public static class CMindScaleInterval
{
    public const int SHADOW_MAX = 90, LIGHT_START = 110;
}

/// <summary>Teams and their places are counted from here.</summary>
public static class CTeamParameter
{
    public const int FIRST_TEAM_ID = 1, FIRST_POSITION_ID = 1;
}

/// <summary>The percent that support cards pass on: by their place, and by how many share a weapon.</summary>
public static class CCharaParameter
{
    public const int SUPPORT_FIRST_PARAMETER = 100, SUPPORT_SECOND_PARAMETER = 70, SUPPORT_THIRD_PARAMETER = 40;
    public const int SUPPORT_OTHER_PARAMETER = 10;
    public const int SUPPORT_WEAPON_TYPE_0 = 3, SUPPORT_WEAPON_TYPE_1 = 5, SUPPORT_WEAPON_TYPE_2 = 7, SUPPORT_WEAPON_TYPE_3 = 9;
    public const int SUPPORT_WEAPON_TYPE_4 = 10, SUPPORT_WEAPON_TYPE_5 = 11, SUPPORT_WEAPON_TYPE_6 = 12, SUPPORT_WEAPON_TYPE_7 = 13;
    public const int SUPPORT_WEAPON_TYPE_8 = 14, SUPPORT_WEAPON_TYPE_9 = 15, SUPPORT_WEAPON_TYPE_10 = 16;
}

/// <summary>The highest title of a slayer, and the challenges that lead to it.</summary>
public static class CCharaTitle
{
    public const uint GRAND_SLAYER_ID = 10, GRAND_SLAYER_CHALLENGE_GROUP_ID = 20;

    /// <summary>The step at which a grand slayer's own story ends, in two ways. Who has read both sees a logo for the name.</summary>
    public const uint LAST_CHAPTER = 21;
}

/// <summary>Free visits of the touch game.</summary>
public static class CCharaTouchSkinshipCount
{
    public const int NORMAL = 1, FEVER = 3;
}

/// <summary>Tickets for one more visit.</summary>
public static class CCharaTouchSkinshipTicketValue
{
    public const int NORMAL = 1;
}
