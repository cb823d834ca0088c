/*
 * Changes a slider and two buttons in the options window, then deactivates it and checks that the
 * new values can be loaded again.
 */
using Fibra;
using Velda.Engine;
using Xunit;

namespace Velda.Game.Tests;

public class OptionTests : StoreTest
{
    /// <summary>Changes count at once, and are in the file when the player has left.</summary>
    [Fact]
    public void OptionsAreKept()
    {
        var node = LoadTemplate("scenes/menu/Options");
        var window = node.Transform.Find("Window")!;
        window.Find("Se")!.GetComponent<Slider>()!.Value = 0.25f;
        foreach (var button in (string[])["Rate/Off", "Leader/On"])
        {
            window.Find(button)!.GetComponent<UIButtonEvent>()!.ForceOnClickWithoutAnimation();
            Loop.Run(0.5f);
        }
        Assert.Equal(0.25f, MwSoundManager.GetVolume(MwSoundManager.SOUND_TYPE.JINGLE));
        node.SetActive(false);

        // The values must outlast Delete, so they have to be stored by the time the window is
        // deactivated. m_LocalNotifyActive was not touched and is expected to be true.
        SaveDataManager.Delete();
        var options = SaveDataManager.Instance.OptionSaveData;
        Assert.Equal((0.25f, false, true, true),
            (options.m_VolumeSE, options.m_FPSRate60, options.m_HomeLeaderStable, options.m_LocalNotifyActive));
    }
}
