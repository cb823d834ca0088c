/*
 * Brings the sound system up once, with a fixed set of players, and takes it down again. OnWake
 * waits for Global.InitializeStream, then Initialize publishes the instance, fetches the built-in
 * tables, creates the players and measures the output latency. Only when that measurement ends is
 * the manager marked as initialized and the waiting callbacks run. Who comes earlier queues up
 * through AddOrCall. The instance, the flag and the queue are static, so OnDestroyed resets them
 * for a later manager.
 */
using System.Collections;
using System.Text;

namespace Velda;

/// <summary>Plays music, effects, voices and jingles by the names of their cues. Lives in the resident scene "SoundSystem".</summary>
public sealed partial class MwSoundManager : SceneComponent
{
    public enum SOUND_TYPE
    {
        BGM,
        SE,
        JINGLE,
        VOICE,
    }

    public const int MAX_CH_BGM = 1;
    public const int MAX_CH_SE = 16;
    public const int MAX_CH_VOICE = 8;
    public const int MAX_CH_JINGLE = 1;
    public const int FADE_IN_TIME = 0;
    public const int FADE_OUT_TIME = 1000;

    /// <summary>Milliseconds, for when the output can't be measured.</summary>
    const uint AssumedLatency = 50;

    /// <summary>Far from everything that cameras see.</summary>
    const float SourcesPositionX = 9999f;

    static readonly StringBuilder mVoiceNameBuilder = new();
    /// <summary>
    /// Leads from a name to its kind, so "SE" gives SOUND_TYPE.SE; the match is case-sensitive.
    /// </summary>
    static readonly Dictionary<string, SOUND_TYPE> mSoundTypeTable = Enum.GetValues<SOUND_TYPE>()
        .ToDictionary(static type => type.ToString());

    /// <summary>
    /// The fade times are in milliseconds; SoundPlayer divides them by 1000, so 1000 means one
    /// second.
    /// </summary>
    static int m_BgmFadeInTime = FADE_IN_TIME;
    static int m_BgmFadeOutTime = FADE_OUT_TIME;
    static int m_SeFadeInTime = FADE_IN_TIME;
    static int m_SeFadeOutTime = FADE_OUT_TIME;
    static MwSoundManager? m_instance;
    static bool m_initialized;
    /// <summary>
    /// Starts as an empty action rather than null, so it can be added to and invoked without a
    /// check.
    /// </summary>
    static Action<MwSoundManager> OnInitializeCompleted = static _ => { };

    readonly List<SoundPlayer> m_players = [];
    readonly HashSet<SOUND_TYPE> m_StopList = [];
    LocalSoundFileMstTable mLocalSoundFileMstTable = null!;
    LocalSoundDataMstTable mLocalSoundDataMstTable = null!;
    bool m_isProssesing;
    uint m_estimatedLatency;

    /// <summary>The node below which all sources are placed; without one, this component's own.</summary>
    [SceneField] Transform? m_mwRoot;
    [SceneField] bool m_initializeOnAwake = true;

    public static MwSoundManager? Instance => m_instance;

    /// <summary>Until then, nothing plays.</summary>
    public static bool Initialized => m_initialized;

    public bool DuringMeasurementOfLatency => m_isProssesing;

    /// <summary>Milliseconds from a sound's start until it is heard.</summary>
    public uint EstimatedLatency => m_estimatedLatency;

    protected override void OnWake()
    {
        // A manager is in charge already, so this one removes its whole node and subscribes to
        // nothing.
        if (m_instance != null)
        {
            Destroy(Node);
            return;
        }
        // With the flag off, someone else has to call Initialize, and the node isn't kept across
        // scene changes here.
        if (!m_initializeOnAwake) return;
        Node.SurviveSceneChange();
        Global.InitializeStream.Subscribe(_ => Initialize(null)).AddTo(this);
    }

    public void Initialize(Action? onComp)
    {
        if (m_initialized)
        {
            onComp.Call();
            return;
        }
        // Set before the measurement, so Instance can be non-null while Initialized is still
        // false.
        m_instance = this;
        mLocalSoundFileMstTable = LocalSoundFileMstTable.Instance;
        mLocalSoundDataMstTable = LocalSoundDataMstTable.Instance;
        CreatePlayers();
        MeasurementEdtimateSoundLatency(_ =>
        {
            // The flag goes first, so that an AddOrCall made from within a callback runs at once
            // instead of joining the queue.
            m_initialized = true;
            onComp.Call();
            // The queue is emptied before it runs, so each waiting callback is called once.
            var waiting = OnInitializeCompleted;
            OnInitializeCompleted = static _ => { };
            waiting(this);
        });
    }

    /// <summary>Calls back once the sound system is ready: at once, or later.</summary>
    public static void AddOrCall(Action<MwSoundManager>? onCompleted)
    {
        if (onCompleted == null) return;
        if (m_initialized) onCompleted(m_instance!);
        else OnInitializeCompleted += onCompleted;
    }

    public static void Destroy()
    {
        if (m_instance != null) Destroy(m_instance.Node);
    }

    void CreatePlayers()
    {
        var root = new SceneNode("MwAtomSources", m_mwRoot != null ? m_mwRoot : Transform);
        // Moves only X; the groups and sources below follow their parent.
        root.Transform.Position = root.Transform.Position with { X = SourcesPositionX };
        CreatePlayers(root, SOUND_TYPE.BGM, MAX_CH_BGM);
        CreatePlayers(root, SOUND_TYPE.SE, MAX_CH_SE);
        CreatePlayers(root, SOUND_TYPE.VOICE, MAX_CH_VOICE);
        CreatePlayers(root, SOUND_TYPE.JINGLE, MAX_CH_JINGLE);
    }

    void CreatePlayers(SceneNode root, SOUND_TYPE type, int count)
    {
        // Sources are numbered from 0, so the 16 effects become SE0 to SE15 below SESources.
        var group = new SceneNode($"{type}Sources", root.Transform);
        for (var i = 0; i < count; i++)
            m_players.Add(new SoundPlayer(type, new SceneNode($"{type}{i}", group.Transform).AddComponent<SoundSource>()));
    }

    /// <summary>Measures how late sounds are heard; a second call while it runs is ignored.</summary>
    public void MeasurementEdtimateSoundLatency(Action<uint>? onEnded)
    {
        // The ignored call's onEnded is dropped, not run when the current measurement ends.
        if (m_isProssesing) return;
        m_isProssesing = true;
        StartRoutine(MeasureLatency(onEnded));
    }

    IEnumerator MeasureLatency(Action<uint>? onEnded)
    {
        LatencyEstimator.Start();
        while (LatencyEstimator.Status is LatencyStatus.Stopped or LatencyStatus.Processing) yield return null;
        // Stopped and Processing both count as unfinished above. An outcome other than Done gives
        // 50 milliseconds. The value is read before the estimator is stopped.
        m_estimatedLatency = LatencyEstimator.Status == LatencyStatus.Done ? LatencyEstimator.Milliseconds : AssumedLatency;
        LatencyEstimator.Stop();
        // Cleared before the callback, which may therefore start another measurement.
        m_isProssesing = false;
        onEnded?.Invoke(m_estimatedLatency);
    }

    protected override void OnQuit() => Destroy();

    protected override void OnDestroyed()
    {
        // A surplus manager that destroyed itself in OnWake ends up here too, and must not reset
        // what belongs to the one in charge.
        if (!ReferenceEquals(m_instance, this)) return;
        foreach (var name in m_CueSheetList.Keys) SoundSystem.RemoveSheet(name);
        m_CueSheetList.Clear();
        m_players.Clear();
        m_initialized = false;
        m_instance = null;
        // Callbacks that still wait are discarded without being called.
        OnInitializeCompleted = static _ => { };
    }
}
