using System.Globalization;
using Velda.Engine;

namespace Velda.Server;

/// <summary>Notes installations and milestones down in a file that nobody but the player reads.</summary>
public sealed class LocalTracker(string dataFolder) : IInstallTracker
{
    readonly string m_file = Path.Combine(dataFolder, "milestones.log");

    /// <summary>It asks nobody who they are.</summary>
    public void Activate(int appId, string key, string salt) { }

    public bool IsConversionCompleted => File.Exists(m_file);
    public void TrackInstall() => Note("install");
    public void TrackSession() => Note("session");
    public void TrackEvent(TrackedEvent milestone) => Note(milestone.ToString());

    /// <summary>Nothing depends on a note: without room for it the game goes on.</summary>
    void Note(string text)
    {
        try
        {
            Directory.CreateDirectory(dataFolder);
            File.AppendAllText(m_file, $"{DateTime.UtcNow.ToString("u", CultureInfo.InvariantCulture)} {text}\n");
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            Log.Warning($"\"{text}\" was not noted down: {exception.Message}");
        }
    }
}
