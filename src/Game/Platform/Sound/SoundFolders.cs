namespace Velda;

/// <summary>Where cue sheets lie, each below "Sounds/Android".</summary>
public static class SoundFolders
{
    const string BelowData = "Sounds/Android";

    /// <summary>Of the sheets in the application's own tables.</summary>
    public static string BuiltIn => PathUtils.Combine(DataFolder.Shipped, BelowData);

    /// <summary>Of the sheets that were downloaded.</summary>
    public static string Installed => PathUtils.Combine(DataFolder.Path, BelowData);
}
