namespace Velda.Race;

public enum EVENT_MODE { NONE, TUTORIAL, ALL }
public enum NAVI_TYPE { TEXT, TEXTURE }
public enum RACE_TUTORIAL_STATE { NONE, STATE_1_1, STATE_1_2, STATE_1_3, STATE_2_1, STATE_2_2 }

/// <summary>A step of the tutorial, and the place on the course where it begins.</summary>
public sealed record EventSettingData : SettingData
{
    [SceneField] public Vector2 OffsetPosition;
    [SceneField] public int EventId;
    [SceneField] public RACE_TUTORIAL_STATE TutorialState;
    [SceneField] public NAVI_TYPE NaviType = NAVI_TYPE.TEXTURE;
    [SceneField] public NaviTextKey NaviTextKey = NaviTextKey.CharaDeck0001;
    [SceneField] public NaviTextureKey NaviTextureKey = NaviTextureKey.TutorialRace0001;
}

/// <summary>The steps of a tutorial race, in the order in which the player meets them.</summary>
public class RaceEventData : DataAsset
{
    [SceneField] public EVENT_MODE EventMode;
    [SceneField] public int EventPlayerLane = 1;
    [SceneField] public EventSettingData[] EventDataArray = [];

    public EventSettingData? GetEventData(int index) => index < EventDataArray.Length ? EventDataArray[index] : null;
}
