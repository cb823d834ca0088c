using System.Diagnostics;
using System.Runtime.InteropServices;

namespace Velda.Engine;

/// <summary>
/// The machine's sound output. A thread mixes ahead into a queue from which the device helps itself: so the sound outlasts the
/// moments in which all managed code stands still, and those in which a busy machine doesn't get to it.
/// </summary>
static partial class SoundDevice
{
    /// <summary>The queue holds two: while one sounds, the other is there.</summary>
    const int BlockFrames = SoundMixer.SampleRate * 40 / 1000;

    static readonly TimeSpan s_rest = TimeSpan.FromMilliseconds(4);

    /// <summary>When the device has taken nothing for so long, sounds keep their time without it; in the end it counts as lost.</summary>
    static readonly TimeSpan s_silence = TimeSpan.FromSeconds(0.5), s_loss = TimeSpan.FromSeconds(2);

    static Thread? s_thread;
    static DevicePace s_pace = new();
    static long s_lastTaken;
    static volatile bool s_isClosing;

    public static bool IsOpen => s_thread is { IsAlive: true };

    /// <summary>How far the device has read ahead of what is heard, in seconds.</summary>
    public static double Lead => s_pace.Lead;

    /// <summary>Whether the device takes frames, and in real time; one that hangs must not hold up the game.</summary>
    public static bool IsPulling =>
        IsOpen && !s_pace.IsSink && Stopwatch.GetElapsedTime(Volatile.Read(ref s_lastTaken)) < s_silence;

    public static void Open(SoundMixer mixer)
    {
        if (IsOpen || !MayExist()) return;
        if (OperatingSystem.IsLinux()) SetEnvironment("PULSE_LATENCY_MSEC", "50", replaces: 0);
        s_isClosing = false;
        s_thread = new Thread(() => Run(mixer)) { Name = "sound", IsBackground = true, Priority = ThreadPriority.Highest };
        s_thread.Start();
    }

    public static void Close()
    {
        s_isClosing = true;
        s_thread?.Join(s_loss);
    }

    /// <summary>For the sound server's own queue, which is far too short on a busy machine. .NET keeps its variables to itself.</summary>
    [LibraryImport("libc", EntryPoint = "setenv", StringMarshalling = StringMarshalling.Utf8)]
    private static partial int SetEnvironment(string name, string value, int replaces);

    /// <summary>Without one, Linux's sound library writes pages of complaints.</summary>
    static bool MayExist() => !OperatingSystem.IsLinux() || Directory.Exists("/dev/snd") || HasServer();

    static bool HasServer()
    {
        const string Socket = "unix:";
        var server = Environment.GetEnvironmentVariable("PULSE_SERVER")
            ?? Socket + Path.Join(Environment.GetEnvironmentVariable("XDG_RUNTIME_DIR"), "pulse/native");
        return !server.StartsWith(Socket) || File.Exists(server[Socket.Length..]);
    }

    /// <summary>A device that is lost comes back: the sound server may have been started anew.</summary>
    static void Run(SoundMixer mixer)
    {
        var library = SoundLibrary.Load();
        // Without its server we would take the sound card from it.
        var needsServer = HasServer();
        if (!library.Open(BlockFrames)) return;
        while (true)
        {
            Feed(library, mixer);
            if (!library.Close(s_loss))
            {
                if (SoundLibrary.LoadCopy() is not { } copy) return;
                library = copy;
            }
            do
            {
                if (s_isClosing) return;
                Thread.Sleep(s_silence);
            }
            while (needsServer && !HasServer() || !library.Open(BlockFrames));
        }
    }

    /// <summary>Plays until the device is lost or closed.</summary>
    static void Feed(SoundLibrary library, SoundMixer mixer)
    {
        s_pace = new();
        var block = new float[BlockFrames * 2];
        var opened = Stopwatch.GetTimestamp();
        Volatile.Write(ref s_lastTaken, opened);
        while (!s_isClosing && Stopwatch.GetElapsedTime(s_lastTaken) < s_loss)
        {
            var isFull = !library.TakesMore;
            if (isFull || s_pace.IsSink) Thread.Sleep(s_rest);
            if (isFull) continue;
            if (s_pace.IsSink || Loop.IsPaused) Array.Clear(block);
            else mixer.Render(block);
            library.Write(block);
            Volatile.Write(ref s_lastTaken, Stopwatch.GetTimestamp());
            s_pace.Take(BlockFrames, Stopwatch.GetElapsedTime(opened).TotalSeconds);
        }
    }
}
