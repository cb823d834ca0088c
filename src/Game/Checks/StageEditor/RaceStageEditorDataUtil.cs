using System.Globalization;
using System.Text;
using System.Text.RegularExpressions;
using Velda.Race;

namespace Velda.StageEditor;

/// <summary>The files of stages and backgrounds in the content's sources.</summary>
public static class RaceStageEditorDataUtil
{
    const string RaceDataPath = "DataAssets/RaceStage", BackGroundBlueprintPath = "Stage/BackGround";
    const string ExtAsset = ".asset", ExtBlueprint = ".template";

    /// <summary>The folder from which the bundles are built; the program sets it.</summary>
    public static string DataPath { get; set; } = "";

    public static string[] StageIds => FoldersIn(RaceDataPath);
    public static string[] BackGroundIds => FoldersIn(BackGroundBlueprintPath);

    /// <summary>An id becomes part of a path: only a decimal number above 0 is one.</summary>
    public static bool TryParseId(string text, out uint id) =>
        uint.TryParse(text, NumberStyles.None, CultureInfo.InvariantCulture, out id) && id > 0;

    public static string FileOf(uint id) => Path.Join(DataPath, string.Format(RaceStageManager.STAGE_PATH, id) + ExtAsset);

    public static bool IsRaceDataExisets(uint id) => File.Exists(FileOf(id));

    /// <summary>A stage of the caller's own, as its file has it now; null, with a warning, for one that cannot be read.</summary>
    public static RaceStageData? LoadAsset(uint id)
    {
        try
        {
            return (RaceStageData)SceneBuilder.Build(SceneXml.ReadAsset(File.ReadAllText(FileOf(id)), FileOf(id)), $"{id}");
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException or SceneFileException or InvalidCastException)
        {
            Log.Warning($"The stage {id} cannot be read: {error.Message}");
            return null;
        }
    }

    /// <summary>Writes the stage under its id, with the comments of the old file. False, with a warning, if it fails.</summary>
    public static bool SaveData(RaceStageData stage)
    {
        var file = FileOf(stage.CourseId);
        try
        {
            var remarks = Regex.Matches(File.Exists(file) ? File.ReadAllText(file) : "", "<!--(.*?)-->", RegexOptions.Singleline);
            SafeFile.Write(file, Encoding.UTF8.GetBytes(StageText.Of(stage, remarks.Select(static remark => remark.Groups[1].Value))));
            return true;
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Log.Warning($"The stage {stage.CourseId} cannot be saved: {error.Message}");
            return false;
        }
    }

    /// <summary>Afterwards the two stages are alike and share nothing.</summary>
    public static void CopyData(RaceStageData dest, RaceStageData src)
    {
        (dest.CourseId, dest.StageBlockNum) = (src.CourseId, src.StageBlockNum);
        (dest.GoalSettings, dest.BossSettings) = (src.GoalSettings with { }, src.BossSettings with { });
        dest.CrimsonSettings = Array.ConvertAll(src.CrimsonSettings, static rush => rush with { });
        dest.ItemSettings = Array.ConvertAll(src.ItemSettings, static item => item with { });
        dest.EnemySettings = Array.ConvertAll(src.EnemySettings, static wave => wave with { });
    }

    public static RaceStageData ReplicationData(RaceStageData original)
    {
        var copy = new RaceStageData();
        CopyData(copy, original);
        return copy;
    }

    public static void LoadBackGroundBlueprint(string name, Action<BackGroundPieces> onLoaded) =>
        LoadPiece(name, "", main => LoadPiece(name, "_view", back => LoadPiece(name, "_front", front => onLoaded(new(main, back, front)))));

    static void LoadPiece(string name, string type, Action<SceneNode?> onLoaded)
    {
        var path = string.Format(RaceStageManager.BACKGROUND_PATH, name, name + type);
        if (File.Exists(Path.Join(DataPath, path + ExtBlueprint))) Loader.Load(path, onLoaded);
        else onLoaded(null);
    }

    static string[] FoldersIn(string path) => new DirectoryInfo(Path.Join(DataPath, path)) is { Exists: true } folder
        ? [.. folder.GetDirectories().Select(static inner => inner.Name).Order(StringComparer.Ordinal)]
        : [];
}
