namespace Velda;

/// <summary>Where cue sheets lie, each below "Sounds/Android". The program says it once.</summary>
public static class SoundFolders
{
    const string BelowData = "Sounds/Android";

    /// <summary>The data that ships with the application.</summary>
    public static string Application { get; set; } = "";

    /// <summary>Of the sheets in the application's own tables.</summary>
    public static string BuiltIn => PathUtils.Combine(Application, BelowData);

    /// <summary>Of the sheets that were downloaded.</summary>
    public static string Installed => PathUtils.Combine(DataFolder.Path, BelowData);
}
