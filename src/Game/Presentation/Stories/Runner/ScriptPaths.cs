namespace Velda;

/// <summary>Where the scripts of stories lie, and what has to be downloaded for them.</summary>
public static class ScriptPaths
{
    public const string SCRIPT_PATH = "ADV/EventScript/episode/";
    public const string STAFF_ROLL_PATH = "UI/Scenens/StaffRoll/staff_roll_0001";
    public const string EFFECT_PATH = "ADV/Effect/{0}/{0}.blueprint";
    public const string ANIMATED_BACKGROUND_PATH = "ADV/Texture/BG/Blueprint/{0}/{0}.blueprint";

    /// <summary>Of several in one name, the first here counts.</summary>
    static readonly string[] s_folders =
        ["character/private", "character/special", "character/profile", "kingdom", "main", "sub", "event", "npc"];

    /// <summary>From a name as tables have it, such as "main/main_001", to the asset. With a category it has a bundle of its own.</summary>
    public static string Of(string scriptName)
    {
        var parts = scriptName.Split('/', '\\');
        var name = Path.GetFileNameWithoutExtension(parts[^1]);
        var folder = Array.Find(s_folders, folder => parts.Contains(Path.GetFileName(folder)));
        return folder == null ? SCRIPT_PATH + name : $"{SCRIPT_PATH}{folder}/{name}/{name}";
    }

    /// <summary>The pictures and templates that the lines name.</summary>
    public static string[] GetPreDLFile(IEnumerable<string> lines) => [.. FieldsOf(lines).SelectMany(AssetsOf).Distinct()];

    /// <summary>The cue sheets and films that the lines name.</summary>
    public static string[] GetPreSoundDLFile(IEnumerable<string> lines) => [.. FieldsOf(lines).Select(FileOf).OfType<string>().Distinct()];

    static IEnumerable<(Field Kind, string Value)> FieldsOf(IEnumerable<string> lines) =>
        lines.SelectMany(Vocabulary.Story.Read).Distinct();

    static string? FileOf((Field Kind, string Value) field) => field.Kind switch
    {
        Field.CueName or Field.Music => SoundDataMstTable.FindRow(field.Value.ToLowerInvariant())?.CueSheetName,
        Field.Film => Path.GetFileNameWithoutExtension(field.Value),
        _ => null,
    };

    static IEnumerable<string> AssetsOf((Field Kind, string Value) field) => field.Kind switch
    {
        Field.Character when AdvCharacterManager.FindPictures(field.Value) is { } row =>
            Paths(TextureLoader.PATH_ADV_CHARACTER, [row.FileName, .. row.ExpressionFileNames]),
        Field.Background when AdvBgInfoMstTable.FindRow(field.Value) is { } row =>
        [
            .. Paths(TextureLoader.PATH_ADV_BACKGROUND, row.TextureName),
            .. Paths(ANIMATED_BACKGROUND_PATH, row.AnimationFlag == 1 ? row.TextureName : ""),
        ],
        Field.Still when AdvOnePictureInfoMstTable.FindRow(field.Value) is { } row =>
            Paths(TextureLoader.PATH_ADV_ONEPICTURE, row.TextureName),
        Field.Effect when AdvEffectInfoMstTable.FindRow(field.Value) is { } row => Paths(EFFECT_PATH, row.FileName),
        Field.Country when uint.TryParse(field.Value, out var id) && AdvCountryNameMstTable.FindRow(id) is { } row =>
            Paths(TextureLoader.PATH_ADV_COUNTRY, row.CountryTextureName, row.CountryInfoTextureName, row.BaseTextureName),
        _ => [],
    };

    static IEnumerable<string> Paths(string format, params string[] names) =>
        names.Where(static name => name != "").Select(name => string.Format(format, name));
}
