namespace Velda;

/// <summary>The files and settings of one model. The content build writes it from content/models.</summary>
public class Puppet2DInfo : DataAsset
{
    /// <summary>A description names files with these endings; as assets they have an underscore for the dot.</summary>
    static readonly string[] FILE_NAME_REPLACE_LIST = [".model", ".moc", ".mtn", ".physics", ".pose", ".exp"];

    /// <summary>Somebody has changed the settings.</summary>
    public event Action? mOnValidate;

    [SceneField("jsonFile")] public TextAsset? JsonFile { get; set; }
    [SceneField("modelFile")] public TextAsset? ModelFile { get; set; }
    [SceneField("textureFileList")] public Texture[] TextureFileList { get; set; } = [];
    [SceneField("motionFileList")] public MotionData[] MotionFileList { get; set; } = [];

    /// <summary>In the order of the description's expressions.</summary>
    [SceneField("expressionFileList")] public TextAsset[] ExpressionFileList { get; set; } = [];
    [SceneField("physicsFile")] public TextAsset? PhysicsFile { get; set; }
    [SceneField("poseFile")] public TextAsset? PoseFile { get; set; }

    /// <summary>Ends with a slash.</summary>
    [SceneField("directoryName")] public string DirectoryName { get; set; } = "";
    [SceneField("isLoopMotion")] public bool IsLoopMotion { get; set; }
    [SceneField("lipSyncInfo")] public Puppet2DUtils.LipSyncInfo LipSysncInfo { get; set; } = new();
    [SceneField("eyeBlinkInfo")] public Puppet2DUtils.EyeBlinkInfo EyeBlinkInfo { get; set; } = new();
    [SceneField("hitAreaBlueprint")] public SceneNode? HitAreaBlueprint { get; set; }
    [SceneField("breathCurve")] public Puppet2DBreathCurve? BreathCurve { get; set; }

    public static string ReplaceFileName(string name) =>
        Array.Find(FILE_NAME_REPLACE_LIST, name.Contains) is { } ending ? name.Replace(ending, $"_{ending[1..]}") : name;

    public string GetFilePath(string name) => DirectoryName + ReplaceFileName(name);

    /// <summary>Tells the living models of changed settings.</summary>
    public void Validate() => mOnValidate.Call();

    public void Release() => mOnValidate = null;

    /// <summary>The motions of one name, by their numbers.</summary>
    public class MotionData
    {
        [SceneField] public string mMotionName = "";
        [SceneField] public TextAsset[] mMotionFialeList = [];
    }
}
