namespace Common;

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
}
