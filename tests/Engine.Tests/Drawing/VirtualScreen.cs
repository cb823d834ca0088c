using System.Diagnostics;
using System.Runtime.InteropServices;

namespace Velda.Engine.Tests;

/// <summary>
/// A hidden window for tests that look at pixels, on a virtual display of its own. OpenGL wants to be called by one
/// thread, so everything that draws runs through <see cref="Run"/>.
/// </summary>
public static partial class VirtualScreen
{
    static readonly System.Collections.Concurrent.BlockingCollection<Action> s_work = [];
    static readonly Lazy<Thread> s_thread = new(Start);

    /// <summary>Runs on the drawing thread, with the window open; an exception comes back to the caller.</summary>
    public static void Run(Action work)
    {
        _ = s_thread.Value;
        var done = new TaskCompletionSource();
        s_work.Add(() =>
        {
            try
            {
                work();
                done.SetResult();
            }
            catch (Exception exception) { done.SetException(exception); }
        });
        done.Task.GetAwaiter().GetResult();
    }

    /// <summary>Steps one frame and saves what the screen shows.</summary>
    public static void SavePicture(string path)
    {
        Window.Step(1f / 30f);
        Screen.Capture().SavePng(path);
    }

    static Thread Start()
    {
        var thread = new Thread(Work) { IsBackground = true, Name = "drawing" };
        thread.Start();
        return thread;
    }

    static void Work()
    {
        SetEnvironment("DISPLAY", StartDisplay(), 1);
        Window.Open("test", isHidden: true);
        foreach (var work in s_work.GetConsumingEnumerable()) work();
    }

    static string StartDisplay()
    {
        // The display ends by itself when its first client has gone.
        var start = new ProcessStartInfo("Xvfb", "-displayfd 1 -screen 0 1280x1280x24 -nolisten tcp -terminate")
        {
            RedirectStandardOutput = true,
            RedirectStandardError = true
        };
        var display = Process.Start(start)!;
        return ":" + display.StandardOutput.ReadLine();
    }

    // The runtime keeps its own copy of the environment; the window's library reads the real one.
    [LibraryImport("libc", EntryPoint = "setenv", StringMarshalling = StringMarshalling.Utf8)]
    private static partial int SetEnvironment(string name, string value, int overwrite);
}
