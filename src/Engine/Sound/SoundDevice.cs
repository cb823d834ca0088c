using System.Diagnostics;
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using Raylib_cs;

namespace Velda.Engine;

/// <summary>The machine's sound output, which takes its frames from the mixer on a thread of its own.</summary>
static unsafe class SoundDevice
{
    const double SilenceBeforeGivingUp = 0.5;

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
        if (IsOpen) return;
        Raylib.InitAudioDevice();
        if (!Raylib.IsAudioDeviceReady())
        {
            Raylib.CloseAudioDevice();
            return;
        }
        s_mixer = mixer;
        s_pulled = s_pulledBefore = 0;
        s_silence = 0;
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

    /// <summary>Whether the device still takes frames; one that hangs must not hold up the game.</summary>
    public static bool IsPulling(double seconds)
    {
        if (!IsOpen) return false;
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
        s_mixer?.Render(new Span<float>(output, (int)frames * 2));
    }
}
