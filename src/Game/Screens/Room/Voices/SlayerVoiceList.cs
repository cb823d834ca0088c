/*
 * Keeps one slayer's voices and fills the scroll's rows from them. SetupVoice stores the voices
 * and the callback before it creates rows, because Fill needs both; later changes reach the
 * existing rows through Refresh, which setting Playing also calls.
 */
namespace Velda;

/// <summary>The voices of one slayer, each as the stores have it now.</summary>
public class SlayerVoiceList : SceneComponent
{
    [SceneField] ScrollUI mScrollUI = new();

    List<VoiceMst> m_voices = [];
    Action<VoiceMst>? m_onSelect;

    public VoiceMst? Playing
    {
        get;
        set
        {
            field = value;
            Refresh();
        }
    }

    /// <summary>
    /// Open either by the table or by the slayer's own data; where that data is missing, the
    /// comparison with true makes the answer false.
    /// </summary>
    public static bool HasVoice(VoiceMst voice) => voice.OpenFlag == 1
        || MngCharaData.FindCharaDetailData(voice.CharaId)?.chara_voice_data.Any(open => open.voice_id == voice.VoiceId) == true;

    public void SetupVoice(uint charaId, Action<VoiceMst> onSelect, Action ended)
    {
        (m_voices, m_onSelect) = ([.. VoiceMstTable.Instance.Where(voice => voice.CharaId == charaId)], onSelect);
        Playing = null;
        mScrollUI.mInitializedItem = row => Fill(row.mValue);
        mScrollUI.ClearAndCreate(m_voices.Count, ended);
    }

    public void Refresh()
    {
        foreach (var row in mScrollUI.List) Fill(row);
    }

    /// <summary>Where the voice's row is in the world.</summary>
    public Vector3 PlaceOf(VoiceMst voice) =>
        (mScrollUI.List.FirstOrDefault(row => row.Index == m_voices.IndexOf(voice))?.Transform ?? Transform).Position;

    void Fill(SlayerVoice row)
    {
        // SetupVoice refreshes old rows before it rebuilds them, so row 12 may meet a new list of
        // 10 voices; it is then left as it was.
        if (m_voices.ElementAtOrDefault(row.Index) is not { } voice) return;

        var state = !HasVoice(voice) ? SlayerVoice.VOICE_STATE.Lock
            : voice == Playing ? SlayerVoice.VOICE_STATE.Playing
            : SlayerVoice.VOICE_STATE.Normal;
        row.Setup(voice, state, m_onSelect);
    }

    public class ScrollUI : MultilineScrollUI<SlayerVoice>;
}
