/*
 * Starts and stops sounds by cue name on a fixed choice of players per SOUND_TYPE. PlaySound looks
 * for the cue among the built-in rows and then the installed ones, has its sheet added and hands
 * it to Play, which picks a player of the right type. The Stop methods end matching players,
 * release their sheets and note the type in m_StopList. Play reads that note: when no player is
 * free shortly after a stop, it tries once more after RetrySeconds.
 */
namespace Velda;

public sealed partial class MwSoundManager
{
    const float RetrySeconds = 1f;

    public static void SetBgmFadeInTime(int fadeTime) => m_BgmFadeInTime = fadeTime;

    public static void SetBgmFadeOutTime(int fadeTime) => m_BgmFadeOutTime = fadeTime;

    public static void ResetDefaultBgmFadeTime() => (m_BgmFadeInTime, m_BgmFadeOutTime) = (FADE_IN_TIME, FADE_OUT_TIME);

    public static void SetSeFadeInTime(int fadeTime) => m_SeFadeInTime = fadeTime;

    public static void SetSeFadeOutTime(int fadeTime) => m_SeFadeOutTime = fadeTime;

    public static void ResetDefaultSeFadeTime() => (m_SeFadeInTime, m_SeFadeOutTime) = (FADE_IN_TIME, FADE_OUT_TIME);

    public static bool PlaySound(string CueName, bool isLoop = false, Action? onPlayEnded = null) =>
        PlaySound(CueName, isVoiceOverride: false, isLoop, useFade: false, onPlayEnded);

    public static bool PlayBGM(string CueName, bool isLoop = false, bool useFade = true, Action? onPlayEnded = null) =>
        PlaySound(CueName, isVoiceOverride: false, isLoop, useFade, onPlayEnded);

    /// <param name="isOverride">Silences all other voices first.</param>
    public static bool PlayVoice(string CueName, bool isOverride = false, Action? onPlayEnded = null) =>
        PlaySound(CueName, isOverride, isLoop: false, useFade: false, onPlayEnded);

    /// <summary>Plays the character's own take of a generic voice cue.</summary>
    public static bool PlayCharaSound(string CharaVoicePrefix, string CueName, bool isLoop = false, bool isForce = false) =>
        m_instance != null && PlaySound(GetCharaSoundCue(CharaVoicePrefix, CueName), isForce, isLoop, useFade: false, null);

    /// <summary>The prefix, followed by the cue's name from its first "_" on.</summary>
    public static string GetCharaSoundCue(string CharaVoicePrefix, string CueName) =>
        mVoiceNameBuilder.Clear().Append(CharaVoicePrefix).Append(CueName.AsSpan(Math.Max(0, CueName.IndexOf('_')))).ToString();

    /// <summary>
    /// Goes through SafeAddCueSheet as playing does, so asking about a cue can also bring in its
    /// sheet.
    /// </summary>
    public static bool IsPlaySound(string CueName)
    {
        if (m_instance == null) return false;
        // A built-in row whose sheet can be added settles the answer alone; the installed row is
        // consulted only without one, in the same order as in PlaySound.
        if (m_instance.GetLocalSoundDataMst(CueName) is { } local && SafeAddCueSheet(local))
            return m_instance.IsPlaying(local.SoundType, CueName);
        return m_instance.GetSoundDataMst(CueName) is { } row && SafeAddCueSheet(row) && m_instance.IsPlaying(row.SoundType, CueName);
    }

    /// <summary>Whether anything of a kind is heard.</summary>
    internal static bool IsPlaying(SOUND_TYPE type) =>
        m_instance != null && m_instance.m_players.Exists(player => player.soundType == type && player.IsPlaying());

    /// <summary>Stops a category by its name; <paramref name="onEnded"/> runs once for every player that was stopped.</summary>
    public static void Stop(string soundType, string cueName, bool fadeout, Action? onEnded = null)
    {
        // An unknown category name stops nothing, and onEnded doesn't run.
        if (mSoundTypeTable.TryGetValue(soundType, out var type)) Stop(type, cueName, fadeout, onEnded);
    }

    /// <summary>
    /// An empty cueName, the default, matches whatever music is on; the same holds for the other
    /// Stop methods.
    /// </summary>
    public static void StopBGM(string cueName = "", bool fadeout = false, Action? onEnded = null) =>
        Stop(SOUND_TYPE.BGM, cueName, fadeout, onEnded);

    public static void StopFadeBGM(string cueName = "", Action? onEnded = null) => StopBGM(cueName, fadeout: true, onEnded);

    public static void StopSe(string cueName = "", bool fadeout = false) => Stop(SOUND_TYPE.SE, cueName, fadeout, null);

    public static void StopVoice(string cueName = "", bool fadeout = false) => Stop(SOUND_TYPE.VOICE, cueName, fadeout, null);

    public static void StopJingle(string cueName = "", bool fadeout = false) => Stop(SOUND_TYPE.JINGLE, cueName, fadeout, null);

    public static void StopAll(bool fadeout = false)
    {
        StopBGM("", fadeout);
        StopSe("", fadeout);
        StopJingle("", fadeout);
        StopVoice("", fadeout);
    }

    public static void StopAll(SOUND_TYPE soundType, bool fadeout)
    {
        if (m_instance == null) return;
        foreach (var player in m_instance.m_players)
            if (player.soundType == soundType) Stop(soundType, player.source.CueName, fadeout, null);
    }

    public static void StopAllVoice(bool fadeout = false) => StopAll(SOUND_TYPE.VOICE, fadeout);

    /// <summary>
    /// The type is noted even when no player matched, which entitles the next Play of that type to
    /// a retry.
    /// </summary>
    static void Stop(SOUND_TYPE type, string cueName, bool fadeout, Action? onEnded)
    {
        if (m_instance == null) return;
        foreach (var player in m_instance.m_players)
            if (player.soundType == type && (cueName.Length == 0 || player.source.CueName == cueName))
                m_instance.Stop(player, fadeout, onEnded);
        m_instance.m_StopList.Add(type);
    }

    /// <summary>
    /// Stops one player and releases its sheet once the stop has finished, at the end of the fade
    /// if there is one.
    /// </summary>
    void Stop(SoundPlayer player, bool fadeout, Action? onEnded)
    {
        // Read before stopping, because End may run later, when the player might already hold
        // another sheet.
        var sheetName = player.source.SheetName;
        if (fadeout) player.StopFadeOut(End);
        else player.Stop(End);

        void End()
        {
            RemoveCueSheet(sheetName);
            onEnded.Call();
        }
    }

    /// <summary>The application's own cues come first, the downloaded ones second.</summary>
    static bool PlaySound(string cueName, bool isVoiceOverride, bool isLoop, bool useFade, Action? onPlayEnded)
    {
        // With no manager, or when neither table can serve the cue, the end callback runs at once,
        // so a caller that waits for the end of the sound isn't left hanging.
        if (m_instance != null
            && (m_instance.PlayBuiltIn(cueName, isLoop, useFade, onPlayEnded)
                || m_instance.PlayInstalled(cueName, isVoiceOverride, isLoop, useFade, onPlayEnded)))
            return true;
        onPlayEnded.Call();
        return false;
    }

    /// <summary>
    /// False sends PlaySound on to the installed cues. True means that the cue was handed to Play,
    /// which may still drop it for want of a player. A SoundType that isn't the name of a
    /// SOUND_TYPE makes Enum.Parse throw.
    /// </summary>
    bool PlayBuiltIn(string cueName, bool isLoop, bool useFade, Action? onPlayEnded)
    {
        if (GetLocalSoundDataMst(cueName) is not { } row || !SafeAddCueSheet(row)) return false;
        Play(Enum.Parse<SOUND_TYPE>(row.SoundType), row.CueSheetName, row.CueName, isLoop, useFade, onPlayEnded);
        return true;
    }

    bool PlayInstalled(string cueName, bool isVoiceOverride, bool isLoop, bool useFade, Action? onPlayEnded)
    {
        if (GetSoundDataMst(cueName) is not { } row) return false;
        var type = Enum.Parse<SOUND_TYPE>(row.SoundType);
        // Stopping a voice player also puts VOICE on the stop list, so if none is free at once,
        // Play can still start the new voice a little later.
        if (type == SOUND_TYPE.VOICE && isVoiceOverride) StopAllVoice();
        // Music that already plays goes on without a restart. Only its end callback is replaced,
        // so the earlier caller's never runs, and isLoop and useFade have no effect.
        if (type == SOUND_TYPE.BGM && m_players.Find(player => player.soundType == type && player.IsPlaying()
            && player.Holds(row.CueSheetName, row.CueName)) is { } playing)
        {
            playing.onEnded = onPlayEnded;
            return true;
        }
        if (!SafeAddCueSheet(row)) return false;
        Play(type, row.CueSheetName, row.CueName, isLoop, useFade, onPlayEnded);
        return true;
    }

    /// <summary>
    /// New music takes the place of the old. Other sounds without a free player are dropped, and their end callbacks never run; if
    /// players may still be fading out, they get a second chance.
    /// </summary>
    void Play(SOUND_TYPE type, string sheetName, string cueName, bool isLoop, bool useFade, Action? onPlayEnded)
    {
        // Music without a free player takes the first BGM player, busy or not; for other types
        // player stays null here.
        var player = FindFree(type) ?? (type == SOUND_TYPE.BGM ? m_players.Find(player => player.soundType == type) : null);
        // Remove both asks for the note and uses it up, so one stop allows one retry and not a
        // chain of them.
        if (player != null) Start(player);
        else if (m_StopList.Remove(type))
            RoutineUtils.CallWaitForSeconds(RetrySeconds, () =>
            {
                // Still no free player after the wait: the sound is given up without its callback.
                if (FindFree(type) is not { } later) return;
                // The stops may have released the sheet.
                AddCueSheets([sheetName]);
                Start(later);
            });

        void Start(SoundPlayer free)
        {
            // The player must know its sheet and cue before Play is called on it.
            free.setInfo(sheetName, cueName, isLoop);
            free.Play(useFade, onEnded: onPlayEnded);
            // A successful start withdraws the note, so a later shortage is no longer put down to
            // that stop.
            m_StopList.Remove(type);
        }
    }

    /// <summary>
    /// A player that is fading counts as taken, which is why a stop with fadeout doesn't free it at
    /// once.
    /// </summary>
    SoundPlayer? FindFree(SOUND_TYPE type) =>
        m_players.Find(player => player.soundType == type && !player.IsFadeing() && !player.IsPlaying());

    /// <summary>
    /// The type is compared as text because the sound rows keep it so; letter case counts.
    /// </summary>
    bool IsPlaying(string soundType, string cueName) =>
        m_players.Exists(player => player.source.CueName == cueName && player.soundType.ToString() == soundType && player.IsPlaying());
}
