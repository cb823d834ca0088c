using System.Globalization;

namespace Velda.Server;

/// <summary>Notes installations and milestones down in a file that nobody but the player reads.</summary>
public sealed class LocalTracker(string dataFolder) : IInstallTracker
{
    readonly string m_file = Path.Combine(dataFolder, "milestones.log");

    public bool IsConversionCompleted => File.Exists(m_file);
    public void TrackInstall() => Note("install");
    public void TrackSession() => Note("session");
    public void TrackEvent(TrackedEvent milestone) => Note(milestone.ToString());

    void Note(string text)
    {
        Directory.CreateDirectory(dataFolder);
        File.AppendAllText(m_file, $"{DateTime.UtcNow.ToString("u", CultureInfo.InvariantCulture)} {text}\n");
    }
}
