namespace Velda.Engine;

/// <summary>The engine's sound: cue sheets, categories, the mixer and, where there is one, the device. The loop steps it.</summary>
public static class SoundSystem
{
    static readonly Dictionary<string, SoundCategory> s_categories = [];
    static readonly Dictionary<string, CueSheet> s_sheets = [];
    static string[][] s_busSettings = [];
    static double s_seconds;
    static long s_frames;

    static SoundSystem() => Loop.On(FramePhase.Input, Step);

    public static SoundMixer Mixer { get; } = new();

    /// <summary>The category of a name, made on first use.</summary>
    public static SoundCategory Category(string name)
    {
        if (s_categories.TryGetValue(name, out var category)) return category;
        return s_categories[name] = new SoundCategory(name);
    }

    /// <summary>Makes a sheet's cues playable by name; it takes the place of an earlier one.</summary>
    public static void AddSheet(string name, CueSheet sheet) => s_sheets[name] = sheet;

    /// <summary>What still sounds plays on to its end.</summary>
    public static void RemoveSheet(string name) => s_sheets.Remove(name);

    public static Cue? FindCue(string sheetName, string cueName) => s_sheets.GetValueOrDefault(sheetName)?.Find(cueName);

    /// <summary>Reads the settings of the effect buses, a line each: its name, then its buses. Null forgets them.</summary>
    public static void Configure(string? file) => s_busSettings =
        file == null ? [] : [.. File.ReadLines(file).Select(static line => line.Split(' ', StringSplitOptions.RemoveEmptyEntries))];

    /// <summary>Gives the mixer the buses of a setting; of an unknown one, none.</summary>
    public static void AttachBuses(string? settingName) => Mixer.Buses =
        Array.Find(s_busSettings, words => words is [var name, ..] && name == settingName) is [_, .. var buses]
            ? Array.ConvertAll(buses, EffectBus.Parse)
            : [];

    /// <summary>Lets sound be heard; without a device, or before this call, everything only keeps its time.</summary>
    public static void OpenDevice() => SoundDevice.Open(Mixer);

    public static void CloseDevice() => SoundDevice.Close();

    /// <summary>While the program is paused, sounds stand still, with a device and without one.</summary>
    static void Step()
    {
        if (Loop.IsPaused) return;
        s_seconds += Clock.RealDelta;
        var frames = (long)Math.Round(s_seconds * SoundMixer.SampleRate);
        if (!SoundDevice.IsPulling) Mixer.Skip((int)(frames - s_frames));
        s_frames = frames;
        LatencyEstimator.Step(Clock.RealDelta);
        Mixer.ReportEnded();
    }
}
