/*
 * Ties each slider and pair of buttons to a field of the shared option data. OnWake goes through
 * the two Bind methods, which first show the stored value and then pass each change to a callback
 * that updates the data and, for volumes and reminders, the system behind it. Nothing is written
 * to disk until OnDisabled or OnQuit saves.
 */
using static Velda.MwSoundManager;

namespace Velda;

/// <summary>
/// Volumes, frame rate, reminders, and who greets at home. Every change counts at once; the file is written when the player leaves.
/// </summary>
public class SubMenuOption : SubMenuScreenBase
{
    [SceneField] Slider m_BgmSlider = null!;
    [SceneField] Slider m_SeSlider = null!;
    [SceneField] Slider m_VoiceSlider = null!;
    [SceneField] UIButtonEvent m_Fps60 = null!;
    [SceneField] UIButtonEvent m_Fps30 = null!;
    [SceneField] UIButtonEvent m_PushNotifyOn = null!;
    [SceneField] UIButtonEvent m_PushNotifyOff = null!;
    [SceneField] UIButtonEvent m_LeaderStableOn = null!;
    [SceneField] UIButtonEvent m_LeaderStableOff = null!;

    /// <summary>How the chosen button of a pair looks, and the other one.</summary>
    [SceneField] Common_Button_5_Settings m_btnSetting = null!;

    static OptionSaveData Options => SaveDataManager.Instance.OptionSaveData;

    protected override void OnWake()
    {
        Bind(m_BgmSlider, Options.m_VolumeBGM, static volume =>
        {
            Options.m_VolumeBGM = volume;
            SetVolume(SOUND_TYPE.BGM, volume);
        });
        // One slider governs two sound types: jingles follow the volume of the effects.
        Bind(m_SeSlider, Options.m_VolumeSE, static volume =>
        {
            Options.m_VolumeSE = volume;
            SetVolume(SOUND_TYPE.SE, volume);
            SetVolume(SOUND_TYPE.JINGLE, volume);
        });
        Bind(m_VoiceSlider, Options.m_VolumeVoice, static volume =>
        {
            Options.m_VolumeVoice = volume;
            SetVolume(SOUND_TYPE.VOICE, volume);
        });
        // The sample waits for the end of the drag, so moving the slider doesn't set it off at
        // every change.
        m_SeSlider.DragFinished = static () => PlaySample(SOUND_TYPE.SE, LocalSoundDataKey.SE0004);
        m_VoiceSlider.DragFinished = static () => PlaySample(SOUND_TYPE.VOICE, LocalSoundDataKey.CV1001_100000);

        Bind(m_Fps60, m_Fps30, Options.m_FPSRate60, static is60 => Options.m_FPSRate60 = is60);
        Bind(m_LeaderStableOn, m_LeaderStableOff, Options.m_HomeLeaderStable, static isStable => Options.m_HomeLeaderStable = isStable);
        Bind(m_PushNotifyOn, m_PushNotifyOff, Options.m_LocalNotifyActive, static isActive =>
        {
            Options.m_LocalNotifyActive = isActive;
            // Registration is asked for only on a change to on, not when the screen merely shows a
            // stored on.
            if (isActive) LocalNotificationBehaviour.RegisterForNotifications();
        });
    }

    // Whichever way the player leaves.
    protected override void OnDisabled() => Options.Save();

    protected override void OnQuit() => Options.Save();

    static void Bind(Slider slider, float volume, Action<float> onChanged)
    {
        // Set before the handler is attached, so that showing the stored volume doesn't count as a
        // change by this screen.
        slider.Value = volume;
        slider.Changed = onChanged;
    }

    static void PlaySample(SOUND_TYPE type, LocalSoundDataKey cue)
    {
        // Cuts off an earlier sample at once, so that two quick drags don't sound over each other.
        StopAll(type, fadeout: false);
        cue.Play();
    }

    /// <summary>Two buttons, of which one is chosen.</summary>
    void Bind(UIButtonEvent on, UIButtonEvent off, bool isOn, Action<bool> onChanged)
    {
        // Paints the stored choice without calling onChanged. From here on, the captured isOn
        // parameter is the pair's own state.
        Show();
        on.OnClick(() => Choose(true));
        off.OnClick(() => Choose(false));

        void Choose(bool choice)
        {
            // Tapping the button that is already chosen does nothing, so onChanged hears only real
            // changes.
            if (choice == isOn) return;
            isOn = choice;
            Show();
            onChanged(choice);
        }

        void Show()
        {
            m_btnSetting.SetButton(on, isOn);
            m_btnSetting.SetButton(off, !isOn);
        }
    }
}
