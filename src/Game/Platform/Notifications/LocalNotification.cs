using System.Diagnostics;

namespace Velda;

/// <summary>Reminds the player by way of the desktop, where it shows notifications, as long as the program runs.</summary>
public static class LocalNotification
{
    const string Program = "notify-send";

    static readonly Dictionary<int, CancellationTokenSource> s_waiting = [];

    /// <summary>Shows a notification; replaceable where nobody should see it.</summary>
    public static Action<string, string> Show { get; set; } = ShowOnDesktop;

    /// <summary>A new reminder takes the place of an earlier one with the same key.</summary>
    public static void Send(int sec, int key, string title, string ticker, string message)
    {
        Cancel(key);
        var cancel = s_waiting[key] = new CancellationTokenSource();
        System.Threading.Tasks.Task.Delay(TimeSpan.FromSeconds(sec), cancel.Token).ContinueWith(
            _ => Show(title, message), cancel.Token, System.Threading.Tasks.TaskContinuationOptions.OnlyOnRanToCompletion, System.Threading.Tasks.TaskScheduler.Default);
    }

    public static void Cancel(int key)
    {
        if (s_waiting.Remove(key, out var cancel)) cancel.Cancel();
    }

    public static void Cancel(IEnumerable<int> keys)
    {
        foreach (var key in keys.ToArray()) Cancel(key);
    }

    static void ShowOnDesktop(string title, string message)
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
