namespace Velda.Race;

/// <summary>The kinds of assists.</summary>
public enum FRIEND_SHIP_MODE
{
    /// <summary>A team-mate wards off a blow.</summary>
    SELF_HELP,

    /// <summary>A team-mate follows up a skill.</summary>
    SELF_CHAIN,

    /// <summary>The player's runner turns back to take a blow for a rival.</summary>
    RIVAL_HELP,
    NONE,
}

public static class FriendshipModeExtensions
{
    public static CUTIN_TYPE ToCutinType(this FRIEND_SHIP_MODE mode) => mode switch
    {
        FRIEND_SHIP_MODE.SELF_HELP => CUTIN_TYPE.PARTY_GUARD,
        FRIEND_SHIP_MODE.SELF_CHAIN => CUTIN_TYPE.PARTY_BONUS_ATTACK,
        FRIEND_SHIP_MODE.RIVAL_HELP => CUTIN_TYPE.RIVAL_GUARD,
        _ => CUTIN_TYPE.NONE,
    };
}

/// <summary>Where a helper comes from, stands and goes, and how long the player has to ask for one.</summary>
public class FriendshipSystemSettings : DataAsset
{
    [SceneField] public float GuardWaitTime = 0.8f;
    [SceneField] public Vector2 HelpOffsetPos = new(0.5f, -0.1f);
    [SceneField] public float HelpAppearOffset_Y = -4f;
    [SceneField] public float HelpEndOffset_X = -3f;
    [SceneField] public float RivalHelpEndOffset_X = 5f;
    [SceneField] public float ButtonTime = 2f;
}
