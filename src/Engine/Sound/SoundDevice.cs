using System.Diagnostics;
using System.Net.Sockets;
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

    static readonly ManualResetEventSlim s_closing = new();

    static Thread? s_thread;
    static DevicePace s_pace = new();
    static long s_lastTaken;

    public static bool IsOpen => s_thread is { IsAlive: true };

    /// <summary>How far the device has read ahead of what is heard, in seconds.</summary>
    public static double Lead => s_pace.Lead;

    /// <summary>Whether the device takes frames, and in real time; one that hangs must not hold up the game.</summary>
    public static bool IsPulling =>
        IsOpen && !s_pace.IsSink && Stopwatch.GetElapsedTime(Volatile.Read(ref s_lastTaken)) < s_silence;

    public static void Open(SoundMixer mixer)
    {
        if (IsOpen) return;
        if (OperatingSystem.IsLinux()) SetEnvironment("PULSE_LATENCY_MSEC", "50", replaces: 0);
        s_closing.Reset();
        s_thread = new Thread(() => Run(mixer)) { Name = "sound", IsBackground = true, Priority = ThreadPriority.Highest };
        s_thread.Start();
    }

    public static void Close()
    {
        s_closing.Set();
        s_thread?.Join(s_loss);
    }

    /// <summary>For the sound server's own queue, which is far too short on a busy machine. .NET keeps its variables to itself.</summary>
    [LibraryImport("libc", EntryPoint = "setenv", StringMarshalling = StringMarshalling.Utf8)]
    private static partial int SetEnvironment(string name, string value, int replaces);

    /// <summary>Without one, Linux's sound library writes pages of complaints.</summary>
    static bool MayHaveCard => !OperatingSystem.IsLinux() || Directory.Exists("/dev/snd");

    /// <summary>Whether one answers: the socket outlives a server that was killed.</summary>
    static bool HasServer()
    {
        const string Scheme = "unix:";
        var server = Environment.GetEnvironmentVariable("PULSE_SERVER")
            ?? Scheme + Path.Join(Environment.GetEnvironmentVariable("XDG_RUNTIME_DIR"), "pulse/native");
        if (!server.StartsWith(Scheme)) return true;
        var file = server[Scheme.Length..];
        if (!File.Exists(file)) return false;
        try
        {
            using var connection = new Socket(AddressFamily.Unix, SocketType.Stream, ProtocolType.Unspecified);
            connection.Connect(new UnixDomainSocketEndPoint(file));
            return true;
        }
        // A path may be too long for a socket.
        catch (Exception exception) when (exception is SocketException or ArgumentException)
        {
            return false;
        }
    }

    /// <summary>A sound server may start after the game, and a device that is lost may come back.</summary>
    static void Run(SoundMixer mixer)
    {
        var library = SoundLibrary.Load();
        var hadServer = false;
        var rest = s_silence;
        do
        {
            var hasServer = HasServer();
            hadServer |= hasServer;
            // Without its server we would take the sound card from it.
            if (!hasServer && (hadServer || !MayHaveCard)) continue;
            if (!library.Open(BlockFrames))
            {
                // Each attempt costs the library a file and some lines of complaints.
                if (rest < TimeSpan.FromMinutes(1)) rest *= 2;
                continue;
            }
            rest = s_silence;
            Feed(library, mixer);
            if (library.Close(s_loss)) continue;
            if (SoundLibrary.LoadCopy() is not { } copy) return;
            library = copy;
        }
        while (!s_closing.Wait(rest));
    }

    /// <summary>Plays until the device is lost or closed.</summary>
    static void Feed(SoundLibrary library, SoundMixer mixer)
    {
        s_pace = new();
        var block = new float[BlockFrames * 2];
        var opened = Stopwatch.GetTimestamp();
        Volatile.Write(ref s_lastTaken, opened);
        while (!s_closing.IsSet && Stopwatch.GetElapsedTime(s_lastTaken) < s_loss)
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
