namespace Velda.Engine;

/// <summary>Where the program keeps its files: a folder of the user's own, unless the program sets another one.</summary>
public static class DataFolder
{
    /// <summary>Without a slash at the end; it need not exist yet.</summary>
    public static string Path { get; set; } = System.IO.Path.Join(
        Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.DoNotVerify),
        AppDomain.CurrentDomain.FriendlyName);
}
