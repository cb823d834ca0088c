namespace Velda;

// Effects that sounds can be sent through. The game's own sounds bring their echoes with them.
public sealed partial class MwSoundManager
{
    /// <param name="acfFile">Among the data that ships with the program; see <see cref="SoundSystem.Configure"/>.</param>
    public void RegisterAcf(string? acfFile)
    {
        if (!string.IsNullOrEmpty(acfFile)) SoundSystem.Configure(PathUtils.Combine(DataFolder.Shipped, acfFile));
    }

    public void UnregisterAcf() => SoundSystem.Configure(null);

    public void AttachDspBusSetting(string settingName) => SoundSystem.AttachBuses(settingName);

    public void DetachDspBusSetting() => SoundSystem.AttachBuses(null);

    public void ChangeDspBusSetting(string settingName)
    {
        DetachDspBusSetting();
        AttachDspBusSetting(settingName);
    }

    public void SetBusSendLevel(SoundSource source, int busId, float level) => source.SetBusSend(busId, level: level);

    public void SetBusSendLevelOffset(SoundSource source, int busId, float levelOffset) => source.SetBusSend(busId, offset: levelOffset);
}
