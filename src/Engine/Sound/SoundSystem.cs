namespace Velda.Engine;

/// <summary>The engine's sound: categories, the mixer and, where there is one, the device. Stepped once a frame.</summary>
public static class SoundSystem
{
    static readonly Dictionary<string, SoundCategory> s_categories = [];
    static double s_seconds;
    static long s_frames;

    public static SoundMixer Mixer { get; } = new();

    /// <summary>The category of a name, made on first use.</summary>
    public static SoundCategory Category(string name)
    {
        if (s_categories.TryGetValue(name, out var category)) return category;
        return s_categories[name] = new SoundCategory(name);
    }

    /// <summary>Lets sound be heard; without a device, or before this call, everything only keeps its time.</summary>
    public static void OpenDevice() => SoundDevice.Open(Mixer);

    public static void CloseDevice() => SoundDevice.Close();

    /// <summary>Passes the time of a frame, in real seconds, and calls back for the sounds that ended in it.</summary>
    public static void Update(double seconds)
    {
        s_seconds += seconds;
        var frames = (long)Math.Round(s_seconds * SoundMixer.SampleRate);
        if (!SoundDevice.IsPulling(seconds)) Mixer.Skip((int)(frames - s_frames));
        s_frames = frames;
        LatencyEstimator.Update(seconds);
        Mixer.ReportEnded();
    }
}
