/*
 * Pauses and sets the loudness of sounds by their kind, over two separate routes. Pausing and
 * resuming end at the sources of the manager's own players, and do nothing while there is no
 * instance. Muting and volume go instead to a mixer category that CategoryOf picks, so they need
 * no instance and work on the category rather than on single players. GetTime reads a cue's length
 * from the sheet that a player names.
 */
namespace Velda;

public sealed partial class MwSoundManager
{
    public const string CATEGORY_BGM = "grp_BG";
    public const string CATEGORY_SE = "grp_SE";
    public const string CATEGORY_VOICE = "grp_VC";

    /// <summary>Interface sounds that go on while the game's own are paused.</summary>
    static readonly LocalSoundDataKey[] s_alwaysHeard =
        [LocalSoundDataKey.SE0002, LocalSoundDataKey.SE0002P, LocalSoundDataKey.SE0003, LocalSoundDataKey.SE0004];

    public static void PauseAll(SOUND_TYPE soundType) => SetPaused(soundType, isPaused: true);

    /// <summary>Everything but the music.</summary>
    public static void PauseAll()
    {
        PauseAll(SOUND_TYPE.SE);
        PauseAll(SOUND_TYPE.JINGLE);
        PauseAll(SOUND_TYPE.VOICE);
    }

    public static void PauseAllVoice() => PauseAll(SOUND_TYPE.VOICE);

    public static void PauseAllSE() => PauseAll(SOUND_TYPE.SE);

    public static void PauseAllSE_Voice()
    {
        PauseAllVoice();
        PauseAllSE();
        // Has to come after PauseAllSE, which has just paused these cues along with the other
        // effects. Jingles and music are left running here.
        foreach (var key in s_alwaysHeard) key.Pause(false);
    }

    /// <summary>Pauses or resumes the first player that plays the cue.</summary>
    public static void Pause(string cueName, bool on)
    {
        if (m_instance?.m_players.Find(player => player.source.CueName == cueName && player.IsPlaying()) is { } playing)
            playing.source.IsPaused = on;
    }

    public static void ResumeAll(SOUND_TYPE soundType) => SetPaused(soundType, isPaused: false);

    public static void ResumeAll()
    {
        ResumeAll(SOUND_TYPE.JINGLE);
        ResumeAll(SOUND_TYPE.SE);
        ResumeAll(SOUND_TYPE.VOICE);
    }

    public static void ResumeAllVoice() => ResumeAll(SOUND_TYPE.VOICE);

    public static void ResumeAllSE() => ResumeAll(SOUND_TYPE.SE);

    public static void ResumeAllSE_Voice()
    {
        ResumeAllVoice();
        ResumeAllSE();
    }

    /// <summary>
    /// Touches just the players that are playing at this moment. Music that is being stopped
    /// already counts as stopped while it fades, so a pause passes it by. A paused sound is found
    /// again on resume as long as its source reports neither stopped, ended nor error.
    /// </summary>
    static void SetPaused(SOUND_TYPE soundType, bool isPaused)
    {
        if (m_instance == null) return;
        foreach (var player in m_instance.m_players)
            if (player.soundType == soundType && player.IsPlaying()) player.source.IsPaused = isPaused;
    }

    /// <summary>
    /// Muting JINGLE silences SE too, since both lead to the same category.
    /// </summary>
    public static void Mute(SOUND_TYPE type, bool mute) => SoundSystem.Category(CategoryOf(type)).IsMuted = mute;

    public static void SetVolume(SOUND_TYPE type, float volume) => SoundSystem.Category(CategoryOf(type)).Volume = volume;

    public static float GetVolume(SOUND_TYPE type) => SoundSystem.Category(CategoryOf(type)).Volume;

    public void SetCategoryVolume(string categoryName, float volume) => SoundSystem.Category(categoryName).Volume = volume;

    public float GetCategoryVolume(string categoryName) => SoundSystem.Category(categoryName).Volume;

    /// <summary>Jingles share the volume of the effects.</summary>
    static string CategoryOf(SOUND_TYPE type) => type switch
    {
        SOUND_TYPE.BGM => CATEGORY_BGM,
        SOUND_TYPE.SE or SOUND_TYPE.JINGLE => CATEGORY_SE,
        SOUND_TYPE.VOICE => CATEGORY_VOICE,
        _ => "",
    };

    /// <summary>The length in seconds of a cue that a player of the category holds; 0 for any other.</summary>
    public static float GetTime(SOUND_TYPE type, string cueName)
    {
        if (string.IsNullOrEmpty(cueName) || m_instance == null) return 0f;
        // The player needn't be playing: its source keeps the names from the last setInfo.
        var player = m_instance.m_players.Find(player => player.soundType == type && player.source.CueName == cueName);
        // Without such a player the sheet name is null, GetCueSheet then gives null, and the chain
        // ends at 0, as it does for a sheet that was released.
        return (float)(m_instance.GetCueSheet(player?.source.SheetName)?.Find(cueName)?.Length ?? 0);
    }
}
