/*
 * Lets a developer hear the cues of the sound tables, and a handful of fixed ones in CuePlay. In
 * SoundCheckScene the choice of a kind or a speaker leads to SetSound, which rebuilds the cue
 * list; a tap there leads to Play. m_CurrentType and m_speaker carry the choices between them, so
 * they must be set before the list is rebuilt or a cue is played.
 */
namespace Velda.DebugCheck;

/// <summary>Plays any cue, by its kind; voices also by their speaker. The key A removes all cue sheets.</summary>
public class SoundCheckScene : DeskScene
{
    /// <summary>
    /// The cue last played of each kind, which Play must name in order to stop it.
    /// </summary>
    readonly Dictionary<SoundType, string> m_lastCues = [];
    [SceneField] CheckList m_ScrollWrap = null!, m_ScrollWrap_Chara = null!;
    SoundType m_CurrentType;
    VoiceList m_speaker = new("ALL", "");

    /// <summary>Spelt as in the tables.</summary>
    public enum SoundType { BGM, SE, JINGLE, VOICE }

    /// <param name="m_key">What the names of the speaker's cues contain.</param>
    public sealed record VoiceList(string m_name, string m_key);

    protected override void SetUp()
    {
        Buttons.AddChoices(Enum.GetValues<SoundType>(), static type => $"{type}", SetSound);
        Buttons.Add("Stop", static () => MwSoundManager.StopAll());
        var speakers = CharaMstTable.Instance.Select(static chara => new VoiceList(chara.CharaName, chara.SoundPrefixName));
        // The starting m_speaker is put first in the list, so that chosen: 0 marks the speaker who
        // is really in force.
        m_ScrollWrap_Chara.Show(speakers.Where(static one => one.m_key != "").Prepend(m_speaker), static one => one.m_name, one =>
        {
            m_speaker = one;
            SetSound(SoundType.VOICE);
        }, chosen: 0);
        SetSound(SoundType.BGM);
    }

    protected override void DoUpdate()
    {
        if (Input.IsPressed(Key.A)) MwSoundManager.RemoveAllCueSheet(ignore_bgm: false);
    }

    void SetSound(SoundType type)
    {
        m_CurrentType = type;
        m_ScrollWrap_Chara.SetActive(type == SoundType.VOICE);
        // The tables have their own type for the kind, so the two are compared by name. Cues of
        // the local table come first.
        var cues = LocalSoundDataMstTable.Instance!.Where(row => $"{row.SoundType}" == $"{type}").Select(static row => row.CueName)
            .Concat(SoundDataMstTable.Instance!.Where(row => $"{row.SoundType}" == $"{type}").Select(static row => row.CueName));
        // Only voices are narrowed by speaker: a key of cv1007 would keep cv1007_300050 and drop
        // cv1009_300220.
        m_ScrollWrap.Show(cues.Where(cue => type != SoundType.VOICE || cue.Contains(m_speaker.m_key)), static cue => cue, Play, chosen: -1);
    }

    void Play(string cue)
    {
        // The previous cue of the same kind is cut off without a fade, so quick taps don't pile
        // up. Cues of other kinds play on, and for music no stop is asked here.
        if (m_CurrentType != SoundType.BGM)
            MwSoundManager.Stop($"{m_CurrentType}", m_lastCues.GetValueOrDefault(m_CurrentType, ""), fadeout: false);
        // Records the cue for the next stop, which is why it must follow the stop that reads the
        // old one.
        MwSoundManager.PlaySound(m_lastCues[m_CurrentType] = cue);
    }
}

/// <summary>Plays and stops a few fixed cues.</summary>
public class CuePlay : DeskScene
{
    static readonly (string Caption, string Cue)[] s_cues =
    [
        ("BGM1", "bgm_main"), ("BGM2", "bgm_map"), ("JIN", "jin_0001"), ("SE", "se0001"),
        ("VOICE1", "cv1007_300050"), ("VOICE2", "cv1009_300220"), ("VOICE3", "cv1014_100270"),
    ];

    protected override void SetUp()
    {
        // The log shows what PlaySound returned for the cue.
        foreach (var (caption, cue) in s_cues) Buttons.Add($"{caption} play", () => Log.Info($"{cue}: {MwSoundManager.PlaySound(cue)}"));
        Buttons.Add("BGM stop", static () => MwSoundManager.StopBGM());
    }
}
