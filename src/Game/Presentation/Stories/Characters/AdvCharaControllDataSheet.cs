namespace Velda;

/// <summary>Where the characters of stories stand and how they move, in units of the world: the screen is 2 high.</summary>
public class AdvCharaControllDataSheet : DataAsset
{
    [SceneField] public CharacterPositionInfo[] PositionInfo { get; private set; } = [];
    [SceneField] public CharacterTimeInfo TimeInfo { get; private set; } = new();
    [SceneField] public VibrationInfo VibrationInfo { get; private set; } = new();

    /// <summary>What makes a picture stand as a model does.</summary>
    [SceneField] public Vector3 TextureOffsetInfo { get; private set; }
    [SceneField] public Vector3 TextureScaleInfo { get; private set; } = Vector3.One;
}

/// <summary>A place under the name by which scripts know it.</summary>
public class CharacterPositionInfo
{
    [SceneField] public string Name { get; set; } = "";
    [SceneField] public Vector3 Position { get; set; }
}

/// <summary>Seconds, for lines that name none.</summary>
public class CharacterTimeInfo
{
    [SceneField] public float Fade { get; set; } = 0.5f;
    [SceneField] public float Moving { get; set; } = 0.2f;
    [SceneField] public float Slide { get; set; } = 0.2f;
}
