namespace Common;

/// <summary>Whose challenges the room lists.</summary>
public enum ChallengeListType { One = 0, All = 1 }

/// <summary>What the slayer room and the screens that lead to it tell each other.</summary>
public static class SlayerRoomDataManager
{
    public enum PREV_SCENE_TYPE
    {
        None = 0,
        StageSelectTeamView = 1,
        StageSelectVsGrandBoss = 2,
        TouchSkinShip = 3,
        CharaDetail = 4,
        StageSelectChallenge = 5,
    }

    /// <summary>The character of the room; 0 while none is chosen.</summary>
    public static uint CurrentCharaID { get; set; }

    /// <summary>How the room is entered, and so where its way back leads.</summary>
    public static PREV_SCENE_TYPE PrevSceneType { get; set; }

    /// <summary>A gift was given since the profile was last fetched.</summary>
    public static bool IsGivePresent { get; set; }

    /// <summary>The way back from the challenges leads to the map.</summary>
    public static bool IsBackStageSelectChallenge { get; set; }

    public static ChallengeListType ChallengeUIType { get; set; }

    /// <summary>The next visit begins with the choice of a character.</summary>
    public static void Reset(bool keepsCharacter = false)
    {
        if (!keepsCharacter) (CurrentCharaID, PrevSceneType) = (0, PREV_SCENE_TYPE.None);
        (IsGivePresent, IsBackStageSelectChallenge, ChallengeUIType) = (false, false, ChallengeListType.One);
    }
}
