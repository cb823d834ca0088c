namespace Velda;

/// <summary>Clips that the story's scene brings itself, beside the cues of the sound system.</summary>
public class AdvSoundManager : SceneComponent
{
    [SceneField] SoundInfo[] mSoundInfos = [];

    [SceneField] public float Volume { get; private set; } = 1f;

    public void Initialize()
    {
        foreach (var info in mSoundInfos) CSoundManager.AddAudioClipInfo(new CAudioClipInfo(info.Name, info.Clip));
    }

    public class SoundInfo
    {
        [SceneField] public string Name { get; set; } = "";
        [SceneField] public SoundWave? Clip { get; set; }
    }
}
