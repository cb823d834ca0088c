/*
 * Keeps one current instance across scene changes, and through it runs the clock and reports
 * pauses. OnWake replaces an earlier instance and calls TimeManager.init, after which OnUpdate
 * calls TimeManager.process. OnPause asks CheckSendScene first, then sends a suspend, or a ping
 * followed by a resume.
 */
using Velda;

namespace UI.SystemUI;

/// <summary>The root of what lies over every screen. It drives the game's clock and tells the server when the player is away.</summary>
public class SystemUIRoot : SceneComponent
{
    /// <summary>The screens on which the server wants to know.</summary>
    static readonly string[] SendPingScene =
    [
        SceneName.Home, SceneName.CharaDeck, SceneName.SlayerRoom, SceneName.Gacha, SceneName.Workshop, SceneName.Episode,
        SceneName.Expedition, SceneName.StageSelect, SceneName.QuestResult,
    ];

    static SystemUIRoot? mInstance;

    [SceneField] SceneNode mLetterBox = null!;

    public static SystemUIRoot? Instance => mInstance;

    public static void Destroy()
    {
        if (mInstance != null) Destroy(mInstance.Node);
        mInstance = null;
    }

    protected override void OnWake()
    {
        if (mInstance != null) Destroy(mInstance.Node);
        mInstance = this;
        TimeManager.init();
        Node.SurviveSceneChange();
    }

    protected override void OnStart() => mLetterBox.SetActive(!VeldaNativePlugin.IsIPhoneX());

    protected override void OnUpdate() => TimeManager.process();

    protected override void OnPause(bool isPaused)
    {
        if (!CheckSendScene()) return;
        if (isPaused)
        {
            Protocol.ClientProtocol.send_app_suspend_sync(false);
        }
        else
        {
            Protocol.ClientProtocol.send_ping_sync(false);
            Protocol.ClientProtocol.send_app_resume_sync(false);
        }
    }

    protected override void OnDestroyed()
    {
        // When OnWake replaces an instance, the field may already hold the new one by the time the
        // old one gets here; clearing it unchecked would lose the replacement.
        if (ReferenceEquals(mInstance, this)) mInstance = null;
    }

    /// <summary>
    /// The listed bundle paths go through GetSceneName because the current scene is compared by
    /// name.
    /// </summary>
    static bool CheckSendScene() =>
        Protocol.IsInitialize && TimeManager.IsRecv && !Purchase.IsPurchaseInProgress
        && Array.Exists(SendPingScene, static path => SceneLoader.GetSceneName(path) == SceneLoader.CurrentSceneName);
}
