/*
 * Draws one row of the voice list from the voice and state that Setup is given, and hands the
 * voice back when the row is clicked.
 */
namespace Velda;

/// <summary>One row of the voices.</summary>
public class SlayerVoice : ScrollItemBehaviour
{
    /// <summary>
    /// The values index BG_SPRITE_NAME, so both must keep one order: Lock = 2 takes
    /// "slayer_button_voice_3".
    /// </summary>
    public enum VOICE_STATE
    {
        Normal = 0,
        Playing = 1,
        Lock = 2,
    }

    static readonly string[] BG_SPRITE_NAME = ["slayer_button_voice_1", "slayer_button_voice_2", "slayer_button_voice_3"];

    [SceneField] SpriteWidget mBg = null!;
    [SceneField] SceneNode mNewIcon = null!;
    [SceneField] SceneNode mCanUnLockIcon = null!;
    [SceneField] Label mName = null!;
    [SceneField] UIButtonEvent mButton = null!;

    VoiceMst m_voice = null!;
    Action<VoiceMst>? m_onSelect;

    public void Setup(VoiceMst voice, VOICE_STATE state, Action<VoiceMst>? onSelect)
    {
        (m_voice, m_onSelect) = (voice, onSelect);
        (mName.Text, mBg.SpriteName) = (voice.VoiceTitle, BG_SPRITE_NAME[(int)state]);
        mNewIcon.SetActive(NewVoiceMarks.IsNew(voice));
        mCanUnLockIcon.SetActive(state == VOICE_STATE.Lock && VoiceCost.CanPay(voice));
    }

    /// <summary>
    /// Bound once, but the fields are read at the click, so a row that was set up again reports its
    /// present voice.
    /// </summary>
    protected override void OnWake() => mButton.OnClick(() => m_onSelect.Call(m_voice));
}
