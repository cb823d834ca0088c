/*
 * Runs the reveal of a draw as a queue of steps: fade out the last result, initialize, produce,
 * confirm. A caller gets the instance from CreateScene, calls Load, and calls Open once Load has
 * reported back; the buttons answer through the callbacks in the settings. Another run repeats
 * Load and Open on the same instance. Close hides the stage but keeps the scene, which
 * DestroyScene unloads.
 */
namespace Gacha;

/// <summary>The reveal of a draw, in a scene that lies over the gacha's and is used again for each draw.</summary>
public partial class GachaProduction : SceneBase
{
    /// <summary>What one run shows.</summary>
    /// <param name="ResultDataList">In the order of the reveal.</param>
    public sealed record Settings(GachaDataWithMst GachaData, IReadOnlyList<GachaProductionResultData> ResultDataList)
    {
        public Action? RequestClose { get; set; }
        public Action? RequestAgain { get; set; }
        public bool CanGachaAgain { get; init; }

        // The notices that follow the result.
        public bool ExistsExtraReward { get; init; }
        public bool ExistsEquipSet { get; init; }
        public bool IsCardOverflow { get; init; }
        public bool IsEquipOverFlow { get; init; }
        public bool IsItemOverFlow { get; init; }
    }

    /// <summary>
    /// Set in DoAwake, so that CreateScene can hand out a scene that is already loaded.
    /// </summary>
    static GachaProduction? ms_Instance;

    /// <summary>All that can be seen.</summary>
    [SceneField] SceneNode m_Stage = null!;
    [SceneField] BackButton m_GoNextButton = null!;
    [SceneField] UIButtonEvent m_DirectResultButton = null!;
    [SceneField] BackButton m_CloseButton = null!;
    [SceneField] UIButtonEvent m_AgainButton = null!;
    [SceneField] AlphaTween m_HiRaritySkipFade = null!;
    [SceneField] GachaProductionBg m_Bg = null!;
    [SceneField] GachaProductionSoulRoot m_SoulRoot = null!;
    [SceneField] GachaProductionCardFlip m_CardFlip = null!;
    [SceneField] GachaProductionItemFlip m_ItemFlip = null!;
    [SceneField] GachaProductionResultRoot m_ResultRoot = null!;
    /// <summary>Unseen entries, which keep the pictures of the whole draw loaded.</summary>
    [SceneField] GachaProductionResult[] m_VCacheList = [];

    /// <summary>
    /// Holds each queue started through Play, finished ones included, until ClearTasks empties it.
    /// </summary>
    readonly List<SingleTask> m_SingleTaskList = [];
    /// <summary>
    /// Backdrops by name, kept from run to run; for a known one Load reports back within the call.
    /// </summary>
    readonly Dictionary<string, Texture?> m_BgTextures = [];
    Settings m_Settings = null!;
    /// <summary>
    /// The place the button has in the scene, needed because ShowButtons may move it to the middle.
    /// </summary>
    Vector3 m_CloseButtonOriginPosition;

    /// <summary>What a tap does at present, and what the skip button does.</summary>
    Action? m_GoNextAction;
    Action? m_DirectResultAction;
    /// <summary>
    /// Stays set for the rest of the run; Initialize resets it for the next.
    /// </summary>
    bool m_SkipsToResult;
    /// <summary>Takes the last picture of a run away; null while there is none.</summary>
    Action<Action>? m_PlayOut;

    IReadOnlyList<GachaProductionResultData> Results => m_Settings.ResultDataList;

    bool IsSingle => Results.Count == 1;

    public static void CreateScene(Action<GachaProduction> onComplete)
    {
        // The instance is expected to be there after loading because DoAwake has set it.
        if (ms_Instance != null) onComplete(ms_Instance);
        else SceneLoader.LoadOver(SceneName.GachaProduction, () => onComplete(ms_Instance!));
    }

    public static void DestroyScene()
    {
        // Cleared first, so that a CreateScene during the unloading doesn't get the scene that is
        // going away.
        ms_Instance = null;
        LevelLoader.UnLoad(SceneName.GachaProduction, null);
    }

    /// <summary>Prepares a run. The last one may still be on the screen.</summary>
    public void Load(Settings settings, Action onComplete)
    {
        // Has to come before the settings change, since steps of the old queues read m_Settings
        // when they run. m_PlayOut is left alone, so that Open can still fade out the last
        // picture.
        ClearTasks();
        m_Settings = settings;
        var name = settings.GachaData.ConsumptionType == CONSUMPTION_TYPE.MONEY ? "bg_temple_normal" : "bg_temple_premium";
        if (m_BgTextures.TryGetValue(name, out var known)) Show(known);
        else TextureLoader.LoadBgTexture(name, Show).AddTo(this);

        void Show(Texture? texture)
        {
            m_Bg.SetBg(m_BgTextures[name] = texture);
            onComplete();
        }
    }

    /// <summary>Plays the run. It ends with the player's choice, of which the settings are told.</summary>
    public void Open()
    {
        // With nothing to reveal the caller is asked to close at once, and the later steps can
        // count on at least one result.
        if (Results.Count == 0)
        {
            m_Settings.RequestClose.Call();
            return;
        }

        m_Stage.SetActive(true);
        SceneLoader.Set60FPS();
        // FadeOutResult has to come before Initialize, which resets the very flips and list that
        // are to fade out.
        Play(new SingleTask { FadeOutResult, Initialize, Produce, Confirm }, null);
    }

    public void Close()
    {
        MwSoundManager.StopJingle(fadeout: true);
        m_Stage.SetActive(false);
        ClearTasks();
        // The stage is hidden now, so the next Open must not wait for an old picture to play out.
        m_PlayOut = null;
        SceneLoader.ChangevSyncMode(SceneLoader.CurrentSceneName);
        Global.ResourcesUnload(immediately: false, null);
    }

    protected override void DoAwake()
    {
        ms_Instance = this;
        m_CloseButtonOriginPosition = m_CloseButton.Transform.LocalPosition;
        // The settings are looked up at the tap: they are still null here, and each Load replaces
        // them.
        m_CloseButton.OnClick(() => m_Settings.RequestClose.Call());
        m_AgainButton.OnClick(() => m_Settings.RequestAgain.Call());
        m_GoNextButton.OnClick(() => m_GoNextAction.Call());
        m_DirectResultButton.OnClick(SkipToResult);

        m_CardFlip.RequestPlayHiRaritySkipFade = PlayHiRaritySkipFade;
        // While skipping, the card flip can hide the skip button but not bring it back.
        m_CardFlip.RequestDisplaySkipButton = isShown => m_DirectResultButton.SetActive(isShown && !m_SkipsToResult);
        m_CardFlip.RequestOpenDetailDialog = m_ItemFlip.RequestOpenDetailDialog = OpenDetailDialog;
        foreach (var entry in m_ResultRoot.List) entry.RequestOpenDetailDialog = OpenDetailDialog;
    }

    protected override void DoOnDestroy()
    {
        ClearTasks();
        // A newer instance may already have taken the field, and must not be lost.
        if (ReferenceEquals(ms_Instance, this)) ms_Instance = null;
    }

    void FadeOutResult(Action onComplete)
    {
        // Both buttons go first, so that the player can't choose again while the old result fades.
        m_CloseButton.SetActive(false);
        m_AgainButton.SetActive(false);
        if (m_PlayOut == null) onComplete();
        else m_PlayOut(onComplete);
    }

    void Initialize(Action onComplete)
    {
        Global.ResourcesUnload(immediately: false, null);
        (m_SkipsToResult, m_GoNextAction, m_DirectResultAction) = (false, null, null);
        m_DirectResultButton.SetActive(false);
        m_GoNextButton.SetActive(true);
        m_Bg.Init();
        m_SoulRoot.Init();
        HideFlips();
        m_ResultRoot.Init();
        if (NavigationUI.IsPlaying) NavigationUI.SkipEnd();
        RoutineUtils.CallWaitForOneFrame(onComplete);
    }

    void HideFlips()
    {
        m_CardFlip.Init();
        m_ItemFlip.Init();
    }

    void SkipToResult()
    {
        // Set before the action runs, because steps that end through it read the flag at once.
        m_SkipsToResult = true;
        m_DirectResultButton.SetActive(false);
        var cutShort = m_DirectResultAction;
        // Taken out before the call, so that it runs only once and an action set during the call
        // isn't wiped.
        m_DirectResultAction = null;
        cutShort.Call();
    }

    void PlayHiRaritySkipFade(bool forwards, bool immediately, Action? onComplete)
    {
        var (fade, end) = (m_HiRaritySkipFade, forwards ? 1f : 0f);
        // Only the latest request is told of the end; a callback left from an earlier fade is
        // dropped.
        fade.Finished.Clear();
        // There is nothing to play if the fade is already there, as when Confirm plays it
        // backwards at a factor of 0.
        if (fade.Factor == end)
        {
            onComplete.Call();
            return;
        }

        fade.Finished.Add(() => onComplete.Call());
        if (immediately) fade.Factor = end;
        fade.Play(forwards);
    }

    static void OpenDetailDialog(GachaResultDataWithMst result) =>
        DetailDialog.OpenSmartly(result.RewardType, result.DetailId, result.Amount);

    /// <summary>What is played this way stops with <see cref="ClearTasks"/>.</summary>
    void Play(SingleTask tasks, Action? onComplete)
    {
        // Added before it plays, so that a step which leads to ClearTasks at once finds its own
        // queue in the list. Queues can be nested: the one of OpenSoul runs inside that of
        // Produce, and both have to be stopped.
        m_SingleTaskList.Add(tasks);
        tasks.Play(onComplete);
    }

    void ClearTasks()
    {
        foreach (var tasks in m_SingleTaskList) tasks.Clear();
        m_SingleTaskList.Clear();
    }
}
