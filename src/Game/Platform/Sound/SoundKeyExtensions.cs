/*
 * Lets callers play, stop and pause a sound straight from its key, with one set of methods for
 * downloaded sounds and one for built-in ones. Playing and IsPlaying hand the key's name to
 * MwSoundManager. Stopping and pausing first look up the key's row with RowOf, because they need
 * its cue name, and for a stop its sound type as well. A key without a row is then passed over
 * quietly.
 */
namespace Velda;

/// <summary>Plays the cue that a key names.</summary>
public static class SoundKeyExtensions
{
    /// <summary>Music that doesn't begin while the other one plays, unless it is forced to.</summary>
    static readonly Dictionary<string, string> PriorityList = new()
    {
        [SoundDataKey.BGM_MENU.toString()] = LocalSoundDataKey.BGM_MAIN.toString()
    };

    /// <summary>
    /// True means that the cue has to wait: BGM_MENU while BGM_MAIN plays. A cue that isn't in the
    /// list gives false.
    /// </summary>
    public static bool IsPriority(string cueName) => PriorityList.TryGetValue(cueName, out var first) && MwSoundManager.IsPlaySound(first);

    public static void Play(this SoundDataKey key, Action? onPlayEnded = null) =>
        MwSoundManager.PlaySound(key.toString(), false, onPlayEnded);

    /// <summary>
    /// A player doesn't take over the end callback for a looping cue, so don't count on it to learn
    /// that the loop was stopped.
    /// </summary>
    public static void PlayLoop(this SoundDataKey key, Action? onPlayEnded = null) =>
        MwSoundManager.PlaySound(key.toString(), true, onPlayEnded);

    public static void PlayBgm(this SoundDataKey key, bool useFade = true, Action? onPlayEnded = null) =>
        key.PlayBgmForce(false, useFade, onPlayEnded);

    /// <summary>Does nothing, and never calls back, when the music plays already.</summary>
    public static void PlayBgmForce(this SoundDataKey key, bool isForce, bool useFade = true, Action? onPlayEnded = null)
    {
        // While BGM_MAIN plays, BGM_MENU starts only with isForce. Force doesn't restart music
        // that is playing already, as that check comes first.
        if (!key.IsPlaying() && (isForce || !IsPriority(key.toString())))
            MwSoundManager.PlayBGM(key.toString(), false, useFade, onPlayEnded);
    }

    public static bool IsPlaying(this SoundDataKey key) => MwSoundManager.IsPlaySound(key.toString());

    public static void Stop(this SoundDataKey key) => key.Stop(fadeout: false, null);

    public static void StopFadeOut(this SoundDataKey key) => key.Stop(fadeout: true, null);

    /// <summary>Calls back at once for a cue that isn't in the downloaded table.</summary>
    public static void StopFadeOut(this SoundDataKey key, Action? onEnded)
    {
        // The private Stop does nothing without a row, so onEnded would be lost if it weren't
        // called here.
        if (RowOf(key) == null) onEnded.Call();
        else key.Stop(fadeout: true, onEnded);
    }

    public static void Pause(this SoundDataKey key, bool on)
    {
        // MwSoundManager.Pause compares cue names with those of the sources, hence the row's
        // CueName and not the key's name.
        if (RowOf(key) is { } row) MwSoundManager.Pause(row.CueName, on);
    }

    static void Stop(this SoundDataKey key, bool fadeout, Action? onEnded)
    {
        if (RowOf(key) is { } row) MwSoundManager.Stop(row.SoundType, row.CueName, fadeout, onEnded);
    }

    static SoundDataMst? RowOf(SoundDataKey key) => SoundDataMstTable.Instance.TryGetValue(key.toString(), out var row) ? row : null;

    public static void Play(this LocalSoundDataKey key, Action? onPlayEnded = null) =>
        MwSoundManager.PlaySound(key.toString(), false, onPlayEnded);

    public static void PlayLoop(this LocalSoundDataKey key, Action? onPlayEnded = null) =>
        MwSoundManager.PlaySound(key.toString(), true, onPlayEnded);

    public static void PlayBgm(this LocalSoundDataKey key, bool useFade = true, Action? onPlayEnded = null) =>
        key.PlayBgmForce(false, useFade, onPlayEnded);

    /// <summary>
    /// Built-in music isn't checked against PriorityList; it is held back only while the same cue
    /// plays, and onPlayEnded isn't called then.
    /// </summary>
    public static void PlayBgmForce(this LocalSoundDataKey key, bool isForce, bool useFade = true, Action? onPlayEnded = null)
    {
        if (!key.IsPlaying()) MwSoundManager.PlayBGM(key.toString(), false, useFade, onPlayEnded);
    }

    public static bool IsPlaying(this LocalSoundDataKey key) => MwSoundManager.IsPlaySound(key.toString());

    public static void Stop(this LocalSoundDataKey key) => key.Stop(fadeout: false);

    public static void StopFadeOut(this LocalSoundDataKey key) => key.Stop(fadeout: true);

    public static void Pause(this LocalSoundDataKey key, bool on)
    {
        if (RowOf(key) is { } row) MwSoundManager.Pause(row.CueName, on);
    }

    /// <summary>
    /// Unlike its counterpart for downloaded sounds, it takes no end callback, so callers can't
    /// learn from it when a fade is over.
    /// </summary>
    static void Stop(this LocalSoundDataKey key, bool fadeout)
    {
        if (RowOf(key) is { } row) MwSoundManager.Stop(row.SoundType, row.CueName, fadeout);
    }

    /// <summary>
    /// Looks in the built-in table only; null tells the callers to do nothing.
    /// </summary>
    static LocalSoundDataMst? RowOf(LocalSoundDataKey key) =>
        LocalSoundDataMstTable.Instance.TryGetValue(key.toString(), out var row) ? row : null;
}
