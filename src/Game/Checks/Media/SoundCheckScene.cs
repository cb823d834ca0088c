namespace Velda.DebugCheck;

/// <summary>Plays any cue, by its kind; voices also by their speaker. The key A removes all cue sheets.</summary>
public class SoundCheckScene : DeskScene
{
    const string Voice = "VOICE";

    readonly Dictionary<string, string> m_lastCues = [];
    [SceneField] CheckList m_list = null!;
    string m_type = "", m_speaker = "";

    protected override void SetUp()
    {
        foreach (var type in (string[])["BGM", "SE", "JINGLE", Voice]) Buttons.Add(type, () => SetSound(type));
        Buttons.Add("Speaker", ListSpeakers);
        Buttons.Add("Stop", static () => MwSoundManager.StopAll());
        SetSound("BGM");
    }

    protected override void DoUpdate()
    {
        if (Input.IsPressed(Key.A)) MwSoundManager.RemoveAllCueSheet(ignore_bgm: false);
    }

    void ListSpeakers() => m_list.Show(
        CharaMstTable.Instance.Select(static chara => (Name: chara.CharaName, Key: chara.SoundPrefixName)).Prepend((Name: "ALL", Key: "")),
        static speaker => speaker.Name, speaker =>
        {
            m_speaker = speaker.Key;
            SetSound(Voice);
        });

    void SetSound(string type)
    {
        m_type = type;
        var cues = LocalSoundDataMstTable.Instance!.Where(row => $"{row.SoundType}" == type).Select(static row => row.CueName)
            .Concat(SoundDataMstTable.Instance!.Where(row => $"{row.SoundType}" == type).Select(static row => row.CueName));
        m_list.Show(cues.Where(cue => type != Voice || cue.Contains(m_speaker)), static cue => cue, Play);
    }

    void Play(string cue)
    {
        if (m_type != "BGM") MwSoundManager.Stop(m_type, m_lastCues.GetValueOrDefault(m_type, ""), fadeout: false);
        MwSoundManager.PlaySound(m_lastCues[m_type] = cue);
    }
}
