using System.Diagnostics;

namespace Velda;

/// <summary>Reminds by way of the desktop, where it shows notifications, as long as the program runs.</summary>
sealed class DesktopNotification : ILocalNotification
{
    const string Program = "notify-send";

    /// <summary>As long as a timer can wait.</summary>
    static readonly TimeSpan s_longestWait = TimeSpan.FromDays(49);

    readonly Dictionary<int, System.Threading.Timer> m_waiting = [];

    public void Init() { }

    public void RegisterForNotifications() { }

    public void Send(int sec, int key, string title, string ticker, string message)
    {
        Cancel(key);
        var wait = TimeSpan.FromSeconds(sec);
        m_waiting[key] = new System.Threading.Timer(_ => Show(title, message), null,
            wait < s_longestWait ? wait : s_longestWait, Timeout.InfiniteTimeSpan);
    }

    public void Cancel(int key)
    {
        if (m_waiting.Remove(key, out var timer)) timer.Dispose();
    }

    static void Show(string title, string message)
    {
        try
        {
            Process.Start(new ProcessStartInfo(Program) { ArgumentList = { "--", title, message } })?.Dispose();
        }
        catch (System.ComponentModel.Win32Exception)
        {
            // This desktop has no such program: there is nobody to remind.
        }
    }
}
