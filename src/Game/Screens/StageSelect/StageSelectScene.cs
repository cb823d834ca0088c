/*
 * Runs the stage selection as a stack of step names, of which the topmost is the step on show.
 * DoAwake hands each step its callbacks through Bind; a step asks for a move through them, an
 * OnSwitchProc method changes the stack, and SwitchFrom then swaps the steps in a fixed order. The
 * steps share the selection, the back button, the input gate and the stage's picture. Leaving for
 * a race or for the teams turns m_ClearsSceneDataOnSceneChange off, which keeps the selection and
 * holds the gate shut.
 */
namespace Velda;

/// <summary>The way from home into a race: a stack of steps, and what they all share.</summary>
public partial class StageSelectScene : SceneBase
{
    const string DefaultBgName = "stage_bg_1";

    [SceneField] StageSelectWorldMapProc m_WorldMapProc = null!;
    [SceneField] StageSelectRaceProc m_RaceProc = null!;
    [SceneField] StageSelectEventProc m_EventProc = null!;
    [SceneField] StageSelectEventContentProc m_EventContentProc = null!;
    [SceneField] StageSelectCourseProc m_CourseProc = null!;
    [SceneField] StageSelectTeamProc m_TeamProc = null!;
    [SceneField] StageSelectSlayerProc m_SlayerPorc = null!;
    [SceneField] PictureWidget m_Bg = null!;
    [SceneField] SceneNode m_BgFilter = null!;
    [SceneField] SceneNode m_TouchGaurd = null!;
    [SceneField] BackButton m_BackButton = null!;
    [SceneField] SpiritBustGauge m_SpiritBustGauge = null!;

    /// <summary>
    /// Names rather than steps, so that EditTeam can save the stack and a later scene can restore
    /// it.
    /// </summary>
    readonly Stack<string> m_ProcStack = [];
    StageSelectProc[] m_ProcList = [];

    /// <summary>The choice outlives the screen only for a race, and for a visit to the teams.</summary>
    bool m_ClearsSceneDataOnSceneChange = true;

    /// <summary>
    /// The picture last asked for, whether it shows already or is still loading; m_OnLoadBgComplete
    /// tells which.
    /// </summary>
    string m_StageBgTextureName = "";

    /// <summary>Who waits for the stage's picture; null while none is on its way.</summary>
    Action? m_OnLoadBgComplete;

    /// <summary>
    /// Null when the stack is empty or the name belongs to no step.
    /// </summary>
    public StageSelectProc? TopProc => m_ProcStack.TryPeek(out var name) ? GetProc(name) : null;

    static StageSelectSceneData Selection => StageSelectSceneData.Instance;

    protected override void DoAwake()
    {
        // A new step must be added here, or it gets no callbacks and GetProc does not find it.
        m_ProcList = [m_WorldMapProc, m_RaceProc, m_EventProc, m_EventContentProc, m_CourseProc, m_TeamProc, m_SlayerPorc];
        foreach (var proc in m_ProcList) Bind(proc);
        m_WorldMapProc.RequestOpenCharaRequestDialog = OpenCharaRequestDialog;
        m_WorldMapProc.RequestOpenChallengeDialog = OpenChallengeDialog;
        // The map names a difficulty itself; these two steps use the selected one.
        m_RaceProc.RequestOpenCharaRequestDialog = m_CourseProc.RequestOpenCharaRequestDialog = OnRequestOpenCharaRequestDialog;
        m_TeamProc.RequestSendRaceStart = m_SlayerPorc.RequestSendRaceStart = SendRaceStart;
        m_TeamProc.RequestStartRace = () => StartRace([]);
        m_TeamProc.RequestEditTeam = EditTeam;
        m_SlayerPorc.RequestStartRaceWithEpisode = StartRace;
        m_BackButton.OnClick(OnSwitchProcBackward);
    }

    protected override void DoOnDestroy()
    {
        if (m_ClearsSceneDataOnSceneChange) Selection.Clear();
        // A picture that arrives after this wakes nobody.
        m_OnLoadBgComplete = null;
        Global.ResourcesUnload(immediately: false, null);
    }

    void Bind(StageSelectProc proc)
    {
        proc.RequestForward = OnSwitchProcForward;
        proc.RequestBackward = OnSwitchProcBackward;
        proc.RequestBackTo = OnSwitchProcBackTo;
        proc.RequestEnableInput = EnableInput;
        proc.RequestDisplayBackButton = m_BackButton.SetActive;
        proc.RequestDisplaySpiritBust = m_SpiritBustGauge.Node.SetActive;
        proc.RequestDisplayStageBgFilter = m_BgFilter.SetActive;
        proc.RequestPlayBGM = StageSelectMusic.PlayBGM;
        proc.RequestLoadStageBg = LoadStageBg;
    }

    StageSelectProc? GetProc(string procName) => Array.Find(m_ProcList, proc => proc.Name == procName);

    /// <summary>Once the player is on the way to a race or to the teams, the gate stays closed.</summary>
    void EnableInput(bool isEnable)
    {
        // Once the flag is false, a call with true closes the gate too, so the last task of
        // SwitchFrom cannot reopen it.
        isEnable &= m_ClearsSceneDataOnSceneChange;
        m_BackButton.Enable = isEnable;
        EventScene.EnableBackButton(isEnable);
        m_TouchGaurd.SetActive(!isEnable);
    }

    void OnSwitchProcForward(string procName)
    {
        // An unknown name is turned away before the push, so that TopProc can still find its step.
        if (TopProc is not { } current || GetProc(procName) == null) return;
        m_ProcStack.Push(procName);
        SwitchFrom(current, isForward: true);
    }

    void OnSwitchProcBackward()
    {
        if (TopProc is not { } current) return;
        // Popped before SwitchFrom, which takes whatever is on top as its target.
        m_ProcStack.Pop();
        // Going back from the last step leaves the screen for the place the player came from, home
        // by default.
        if (m_ProcStack.Count > 0) SwitchFrom(current, isForward: false);
        else if (Selection.ComesFromSlayerRoom) SceneLoader.LoadScene(SceneName.SlayerRoom);
        else SceneLoader.LoadScene(Selection.ComesFromWorkshop ? SceneName.Workshop : SceneName.Home);
    }

    void OnSwitchProcBackTo(string procName)
    {
        // Skipping the top makes a request for the current step do nothing. It also proves that
        // the name lies below, so the loop ends before the stack is empty: from WorldMap, Race,
        // Course back to WorldMap it pops two.
        if (TopProc is not { } current || !m_ProcStack.Skip(1).Contains(procName)) return;
        do m_ProcStack.Pop();
        while (m_ProcStack.Peek() != procName);
        SwitchFrom(current, isForward: false);
    }

    /// <summary>To the top of the stack, which is loaded while the step that the player leaves still shows.</summary>
    void SwitchFrom(StageSelectProc current, bool isForward)
    {
        // The callers have already changed the stack, so this is the step to go to.
        var next = TopProc!;
        // Each task waits for the one before. The picture changes between the end of the old step
        // and the launch of the new, and input opens only when the launch is complete.
        new SingleTask
        {
            () => EnableInput(false),
            next.Load,
            ended => current.Terminate(isForward, ended),
            () => m_Bg.SetActive(!next.HasBg),
            ended => next.Launch(isForward, ended),
            () => EnableInput(true),
        }.Play();
    }

    void EditTeam()
    {
        // Saved before the scene changes; SetupFlow takes it up when the player comes back from
        // the teams.
        Selection.SaveProcStack(m_ProcStack);
        m_ClearsSceneDataOnSceneChange = false;
        EnableInput(false);
        CharaDeckRoot.LoadScene(CharaDeckSceneType.EDIT);
    }

    void LoadStageBg(Action onComplete)
    {
        if (Selection.StageData is not { } stage)
        {
            Log.Info("LoadStageBg() Invalid Stage Data !!! ");
            // The caller is called back even without a stage, since a step's loading may wait on
            // it.
            onComplete();
            return;
        }
        // An event's picture goes before the stage's. If the name so chosen is empty, the default
        // is used.
        var name = (Selection.EventData?.CourseMenuTextureName ?? stage.BgTextureName) is { Length: > 0 } own ? own : DefaultBgName;
        // The same name with nobody waiting means that the picture has already arrived.
        if (name == m_StageBgTextureName && m_OnLoadBgComplete == null)
        {
            onComplete();
            return;
        }
        // Callers join one chain. If A is asked for and then B, A is dropped on arrival, and B
        // calls back those who waited for either.
        m_OnLoadBgComplete += onComplete;
        // This picture is already on its way, so joining the chain is enough and no second load
        // starts.
        if (name == m_StageBgTextureName) return;
        m_StageBgTextureName = name;
        TextureLoader.LoadStageBgTexture(name, texture => ShowStageBg(name, texture)).AddTo(this);
    }

    void ShowStageBg(string name, Texture? texture)
    {
        // Another picture has been asked for since, and everybody waits for that one.
        if (name != m_StageBgTextureName) return;
        m_Bg.Texture = texture;
        // Taken out and cleared before the call, so that a waiter who asks for another picture
        // starts a new chain.
        var waiting = m_OnLoadBgComplete;
        m_OnLoadBgComplete = null;
        waiting.Call();
    }
}
