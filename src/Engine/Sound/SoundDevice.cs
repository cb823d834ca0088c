using System.Diagnostics;
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using Raylib_cs;

namespace Velda.Engine;

/// <summary>The machine's sound output, which takes its frames from the mixer on a thread of its own.</summary>
static unsafe class SoundDevice
{
    const double SilenceBeforeGivingUp = 0.5;
    const double LongestLead = 1;

    static SoundMixer? s_mixer;
    static AudioStream s_stream;
    static long s_pulled;
    static long s_pulledBefore;
    static double s_silence;
    static long s_openedAt;
    static double s_lead;

    public static bool IsOpen => s_mixer != null;

    /// <summary>How far the device has read ahead of what is heard, in seconds.</summary>
    public static double Lead => Volatile.Read(ref s_lead);

    public static void Open(SoundMixer mixer)
    {
        if (IsOpen || !MayExist()) return;
        Raylib.InitAudioDevice();
        if (!Raylib.IsAudioDeviceReady()) return;
        s_mixer = mixer;
        (s_pulled, s_pulledBefore, s_silence, s_lead) = (0, 0, 0, 0);
        s_stream = Raylib.LoadAudioStream(SoundMixer.SampleRate, 32, 2);
        Raylib.SetAudioStreamCallback(s_stream, &Fill);
        Raylib.PlayAudioStream(s_stream);
    }

    public static void Close()
    {
        if (!IsOpen) return;
        Raylib.StopAudioStream(s_stream);
        Raylib.UnloadAudioStream(s_stream);
        Raylib.CloseAudioDevice();
        s_mixer = null;
    }

    /// <summary>Without one, Linux's sound library writes pages of complaints.</summary>
    static bool MayExist() =>
        !OperatingSystem.IsLinux() || Directory.Exists("/dev/snd") || Environment.GetEnvironmentVariable("PULSE_SERVER") != null
        || File.Exists(Path.Join(Environment.GetEnvironmentVariable("XDG_RUNTIME_DIR"), "pulse/native"));

    /// <summary>Some machines have a device that swallows sound as fast as it comes. It can't keep the time.</summary>
    static bool IsSink => Lead > LongestLead;

    /// <summary>Whether the device takes frames, and in real time; one that hangs must not hold up the game.</summary>
    public static bool IsPulling(double seconds)
    {
        if (!IsOpen || IsSink) return false;
        var pulled = Interlocked.Read(ref s_pulled);
        s_silence = pulled == s_pulledBefore ? s_silence + seconds : 0;
        s_pulledBefore = pulled;
        return s_silence < SilenceBeforeGivingUp;
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    static void Fill(void* output, uint frames)
    {
        if (s_pulled == 0) s_openedAt = Stopwatch.GetTimestamp();
        Interlocked.Add(ref s_pulled, frames);
        var lead = (double)s_pulled / SoundMixer.SampleRate - Stopwatch.GetElapsedTime(s_openedAt).TotalSeconds;
        if (lead > s_lead) Volatile.Write(ref s_lead, lead);
        var samples = new Span<float>(output, (int)frames * 2);
        if (IsSink || Loop.IsPaused) samples.Clear();
        else s_mixer?.Render(samples);
    }
}
