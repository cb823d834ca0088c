/*
 * Binds three volume sliders and two pairs of buttons to the shared option save data. OpenEvent
 * fills the controls from that data; from then on each change is written back and applied in the
 * same step. Slider changes are saved only when the dialog closes or on quitting, whereas Choose
 * saves at once.
 */
using static Velda.MwSoundManager.SOUND_TYPE;

namespace Velda.Race;

/// <summary>The options that matter in a race: volumes, frame rate, and the table of attributes. Each takes effect at once.</summary>
public sealed class OptionDialog : BaseDialog
{
    [SceneField] Slider mBgm = null!;
    [SceneField] Slider mSe = null!;
    [SceneField] Slider mVoice = null!;
    [SceneField] UIButtonEvent mLight = null!;
    [SceneField] UIButtonEvent mNormal = null!;
    [SceneField] UIButtonEvent mAttributeOn = null!;
    [SceneField] UIButtonEvent mAttributeOff = null!;
    [SceneField] Common_Button_5_Settings mSettings = null!;

    /// <summary>The table of attributes, where the scene has one.</summary>
    [SceneField] SceneNode? mAttributeCompatibilityObject;

    static OptionSaveData Options => SaveDataManager.Instance.OptionSaveData;

    /// <summary>Shows or hides the table as the player left it.</summary>
    public void StartWindow()
    {
        if (mAttributeCompatibilityObject != null) mAttributeCompatibilityObject.SetActive(Options.m_RaceAttributeView);
    }

    protected override void SetUp()
    {
        base.SetUp();
        mBgm.Changed = volume => MwSoundManager.SetVolume(BGM, Options.m_VolumeBGM = volume);
        mVoice.Changed = volume => MwSoundManager.SetVolume(VOICE, Options.m_VolumeVoice = volume);
        // One slider drives two sound types, but only the SE volume is stored in the options.
        mSe.Changed = volume =>
        {
            MwSoundManager.SetVolume(SE, Options.m_VolumeSE = volume);
            MwSoundManager.SetVolume(JINGLE, volume);
        };
        mLight.OnClick(() => Choose(ref Options.m_FPSRate60, false));
        mNormal.OnClick(() => Choose(ref Options.m_FPSRate60, true));
        mAttributeOn.OnClick(() => Choose(ref Options.m_RaceAttributeView, true));
        mAttributeOff.OnClick(() => Choose(ref Options.m_RaceAttributeView, false));
    }

    protected override void OpenEvent()
    {
        // Without notifying, so that filling the sliders does not run the Changed handlers.
        mBgm.SetValue(Options.m_VolumeBGM, notifies: false);
        mSe.SetValue(Options.m_VolumeSE, notifies: false);
        mVoice.SetValue(Options.m_VolumeVoice, notifies: false);
        ShowChoices();
    }

    protected override void CloseEvent() => Options.Save();

    protected override void OnQuit() => Options.Save();

    /// <summary>
    /// The option is a reference into the save data, so the assignment must come before Save and
    /// the refreshes, which read the options again. Choosing the value already set does nothing.
    /// </summary>
    void Choose(ref bool option, bool value)
    {
        if (option == value) return;
        option = value;
        Options.Save();
        // Runs for the attribute buttons too, where it derives the rate from an unchanged flag.
        Clock.TargetFrameRate = SaveDataManager.GetTargetFrameRate(Options.m_FPSRate60);
        StartWindow();
        ShowChoices();
    }

    void ShowChoices()
    {
        // Both buttons of a pair read the same flag, one negated, so exactly one is passed true.
        mSettings.SetButton(mNormal, Options.m_FPSRate60);
        mSettings.SetButton(mLight, !Options.m_FPSRate60);
        mSettings.SetButton(mAttributeOn, Options.m_RaceAttributeView);
        mSettings.SetButton(mAttributeOff, !Options.m_RaceAttributeView);
    }
}
