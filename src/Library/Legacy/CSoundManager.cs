using Velda.Engine;

namespace DvkLibrary;

/// <summary>
/// Plays registered clips by name: music on two channels, effects in named groups of slots. Clips can be registered
/// before a manager exists.
/// </summary>
public class CSoundManager : CSingletonSceneComponent<CSoundManager>
{
    const int MAX_CH_BGM = 2;
    const int MAX_DEFAULT_SE = 30;
    const string DEFAULT_SE_GROUP = "default";

    static readonly Dictionary<string, CAudioClipInfo> mAudioClipInfo = [];

    readonly CSoundControl[] mBgmObj = new CSoundControl[MAX_CH_BGM];
    readonly Dictionary<string, SeGroup> mSeGroup = [];
    SceneNode mSeRootObj = null!;

    static IEnumerable<CSoundControl> Channels => Instance is { } manager ? manager.mBgmObj : [];

    static IEnumerable<CSoundControl> Slots => Instance is { } manager ? manager.mSeGroup.Values.SelectMany(group => group.SeObjs) : [];

    /// <summary>Makes sure that the manager exists.</summary>
    public static void Create() => _ = Instance;

    public static bool IsPlayingBgm() => Channels.Any(channel => channel.IsPlaying());

    public static int IsPlayingBgmNum() => Channels.Count(channel => channel.IsPlaying());

    public static bool IsPlayingSe() => Slots.Any(slot => slot.IsPlaying());

    public static int IsPlayingSeNum() => Slots.Count(slot => slot.IsPlaying());

    public static void Stop()
    {
        StopBgm();
        StopSe();
    }

    /// <summary>Plays on the channel that holds the piece already, as it is, or else on an idle one.</summary>
    public static void PlayBgm(string name, float volume = 1)
    {
        if (FindChannel(name, out var isLoaded) is not { } channel) return;
        if (!isLoaded) channel.SetVolume(volume);
        channel.Play();
    }

    public static void StopBgm() => Channels.ForEach(channel => channel.Stop());

    public static void StopBgm(string name) => FindLoaded(Channels, name)?.Stop();

    /// <summary>As <see cref="PlayBgm"/>, with a volume that fades from one value to another.</summary>
    public static void FadePlayBgm(string name, float fromVolume, float toVolume, float sec)
    {
        if (FindChannel(name, out _) is not { } channel) return;
        channel.SetFadeVolume(fromVolume, toVolume, sec);
        if (!channel.IsPlaying()) channel.Play();
    }

    /// <summary>Fades the first channel that plays.</summary>
    public static void FadePlayBgm(float fromVolume, float toVolume, float sec) =>
        Channels.FirstOrDefault(channel => channel.IsPlaying())?.SetFadeVolume(fromVolume, toVolume, sec);

    public static void PauseBgm(string name) => FindLoaded(Channels, name)?.Pause();

    public static void PauseBgm() => Channels.ForEach(channel => channel.Pause());

    public static void PlaySe(string name, float volume = 1, bool isForce = false, bool isOverlap = true) =>
        PlaySe(name, DEFAULT_SE_GROUP, volume, isForce, isOverlap);

    /// <summary>
    /// Plays on a free slot of the group; with all taken only if forced, on the first. Without overlap an effect that is
    /// loaded already starts again.
    /// </summary>
    public static void PlaySe(string name, string groupName, float volume = 1, bool isForce = false, bool isOverlap = true)
    {
        if (FindSeGroup(groupName) is not { } group) return;
        volume *= group.Info.VolumeRate;
        if (!isOverlap && FindLoaded(group.SeObjs, name) is { } loaded)
        {
            loaded.SetVolume(volume);
            loaded.Stop();
            loaded.Play();
            return;
        }

        var slot = group.SeObjs.Find(slot => !slot.IsPlaying()) ?? (isForce ? group.SeObjs[0] : null);
        if (slot is null) return;
        if (!mAudioClipInfo.TryGetValue(name, out var info))
        {
            Log.Error("サウンド再生失敗 " + name);
            return;
        }
        if (info.mClip is null) return;
        slot.SetClip(info.mClip, name);
        slot.SetLoop(false);
        slot.SetVolume(volume);
        slot.Play();
    }

    public static void StopSe() => Slots.ForEach(slot => slot.Stop());

    public static void PauseSe() => Slots.ForEach(slot => slot.Pause());

    public static void StopSe(string name) => FindLoaded(Slots, name)?.Stop();

    public static void PauseSe(string name) => FindLoaded(Slots, name)?.Pause();

    /// <summary>Keeps the clip that already bears the name.</summary>
    public static void AddAudioClipInfo(CAudioClipInfo info) => mAudioClipInfo.SafeAdd(info.mName, info);

    /// <summary>Channels and slots keep the clip.</summary>
    public static void RemoveAudioClipInfo(CAudioClipInfo info) => mAudioClipInfo.Remove(info.mName, registered => registered.Destroy());

    /// <summary>Unloads the clip from channels and slots as well.</summary>
    public static void RemoveAudioClipInfo(string name)
    {
        if (!mAudioClipInfo.TryGetValue(name, out var info)) return;
        RemoveAudioClipInfo(info);
        ResetBgm(name);
        ResetSe(name);
    }

    public static void RemoveAllAudioClipInfo()
    {
        foreach (var info in mAudioClipInfo.Values) info.Destroy();
        mAudioClipInfo.Clear();
    }

    public static void ResetBgm(string name) => FindLoaded(Channels, name)?.SetClip(null, "");

    public static void ResetSe(string name) => FindLoaded(Slots, name)?.SetClip(null, "");

    /// <summary>Replaces all groups; the default group is always there.</summary>
    public static void SeGroupSettings(params SeGroupInfo[] array)
    {
        if (Instance is not { } manager) return;
        foreach (var group in manager.mSeGroup.Values) group.Root.Destroy();
        manager.mSeGroup.Clear();
        manager.CreateDefaultSeGroup();
        array.ForEach(manager.CreateGroupSeObject);
    }

    public static void SetSeGroupVolumeRate(string groupName, float volumeRate)
    {
        if (FindSeGroup(groupName) is not { } group) return;
        group.Info.VolumeRate = volumeRate;
        group.SeObjs.ForEach(slot => slot.SetVolume(volumeRate));
    }

    public static void StopSeGroup(string groupName) => FindSeGroup(groupName)?.SeObjs.ForEach(slot => slot.Stop());

    public static void PauseSeGroup(string groupName) => FindSeGroup(groupName)?.SeObjs.ForEach(slot => slot.Pause());

    protected override void OnWake()
    {
        if (Instance != this)
        {
            SceneObject.Destroy(this);
            return;
        }
        Node.DontDestroyOnLoad();
        var bgmRoot = new SceneNode("Bgm", Transform);
        for (var i = 0; i < MAX_CH_BGM; i++) mBgmObj[i] = new SceneNode("Bgm" + i, bgmRoot.Transform).AddComponent<CSoundControl>();
        mSeRootObj = new SceneNode("Se", Transform);
        CreateDefaultSeGroup();
    }

    protected override void OnDestroyed()
    {
        if (IsInstanceExist && Instance == this) RemoveAllAudioClipInfo();
        base.OnDestroyed();
    }

    void CreateDefaultSeGroup() => CreateGroupSeObject(new SeGroupInfo(DEFAULT_SE_GROUP, MAX_DEFAULT_SE, 1));

    void CreateGroupSeObject(SeGroupInfo info)
    {
        var root = new SceneNode(info.GroupName.DefaultIfEmpty(DEFAULT_SE_GROUP), mSeRootObj.Transform);
        var slots = info.SoundNum.ToSequence(i => new SceneNode($"{info.GroupName}_{i}", root.Transform).AddComponent<CSoundControl>());
        mSeGroup.Add(info.GroupName, new SeGroup(root, slots.ToArray(), info));
    }

    static SeGroup? FindSeGroup(string groupName) => Instance is { } manager ? manager.mSeGroup.GetOrDefault(groupName, null) : null;

    static CSoundControl? FindLoaded(IEnumerable<CSoundControl> controls, string name) =>
        controls.FirstOrDefault(control => control.GetClip() is not null && control.GetClipFileName() == name);

    /// <summary>The channel that holds the piece, or else an idle one, into which it is loaded.</summary>
    static CSoundControl? FindChannel(string name, out bool isLoaded)
    {
        isLoaded = false;
        foreach (var channel in Channels)
        {
            isLoaded = channel.GetClip() is not null && channel.GetClipFileName() == name;
            if (isLoaded) return channel;
            if (channel.IsPlaying() || mAudioClipInfo.GetOrDefault(name, null)?.mClip is not { } clip) continue;
            channel.SetClip(clip, name);
            channel.SetLoop(true);
            return channel;
        }
        return null;
    }

    /// <summary>The settings of a group of effects.</summary>
    public class SeGroupInfo(string groupName, int soundNum, float volumeRate)
    {
        public string GroupName { get; } = groupName;

        public int SoundNum { get; } = soundNum;

        /// <summary>Multiplies the volume of every effect of the group.</summary>
        public float VolumeRate { get; set; } = volumeRate;
    }

    /// <summary>A group of effects: as many can sound at once as it has slots.</summary>
    public record SeGroup(SceneNode Root, CSoundControl[] SeObjs, SeGroupInfo Info);
}
