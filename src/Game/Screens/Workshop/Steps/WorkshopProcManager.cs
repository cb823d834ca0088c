/*
 * Keeps the stack of workshop steps and runs each change of it as a queue of tasks. Going forward
 * copies a template, hides the step it covers and launches the copy; going back hides the top,
 * destroys all above the target and launches the target again. Switch locks input during a change
 * and turns away a second one. The ids of equipment the player has seen gather here and are passed
 * on when the component is destroyed.
 */
namespace Workshop;

/// <summary>The stack of steps, of which the topmost shows. A change that is asked for while another one runs is dropped.</summary>
public class WorkshopProcManager : SceneComponent
{
    [SceneField] SceneNode m_TouchGaurd = null!;
    [SceneField] BackButton m_BackButton = null!;
    [SceneField] SceneNode m_Background = null!;

    // The way from the entrance to a race.
    [SceneField] WorkshopFacilityProc m_FacilityProc = null!;
    [SceneField] WorkshopTopProc m_TopProc = null!;
    [SceneField] WorkshopMakeSelectProc m_MakeSelectProc = null!;
    [SceneField] WorkshopMakeDetailProc m_MakeDetailProc = null!;
    [SceneField] WorkshopMakeTraceProc m_MakeTraceProc = null!;
    [SceneField] WorkshopMakeRaceProc m_MakeRaceProc = null!;

    readonly List<WorkshopProc> m_ProcStack = [];

    // What the player has seen keeps its mark until he leaves the workshop.
    readonly HashSet<ulong> m_ReadEquipUniqIdList = [];
    readonly HashSet<uint> m_ReadAlbumEquipIdList = [];

    /// <summary>
    /// Only grows, so node names stay distinct even after steps have been popped.
    /// </summary>
    uint m_CreatedProcCounter;

    public bool IsSwitching { get; private set; }

    /// <summary>The step that shows.</summary>
    public Proc.ID Current => m_ProcStack.Count > 0 ? Top.ID : Proc.ID.Unknown;

    WorkshopProc Top => m_ProcStack[^1];

    public void SwitchForward(WorkshopProc template, Action? onComplete = null)
    {
        // Read before the push, because the copy then becomes the last entry. It is null on an
        // empty stack, and nothing is hidden.
        var covered = m_ProcStack.LastOrDefault();
        var tasks = new SingleTask { ended => PushCopy(template, ended) };
        if (covered != null) tasks.Add(ended => covered.Terminate(isForward: true, ended));
        // Top is read when the task runs, so it is the new copy and not the covered step.
        tasks.Add(ended => Top.Launch(isForward: true, ended));
        Switch(tasks, onComplete);
    }

    /// <summary>From the first step the way leads home.</summary>
    public void SwitchBackward(Action? onComplete = null)
    {
        // During a switch even a lone step goes to PopTo, so the scene isn't left in mid-change:
        // index 1 - 2 = -1 only calls onComplete. With three steps the target is index 1.
        if (m_ProcStack.Count > 1 || IsSwitching)
        {
            PopTo(m_ProcStack.Count - 2, onComplete);
            return;
        }
        SceneLoader.LoadScene(SceneName.Home);
        onComplete.Call();
    }

    public void SwitchBackwardLatest(Proc.ID id) => PopTo(m_ProcStack.FindLastIndex(step => step.ID == id), null);

    public void SwitchBackwardOldest(Proc.ID id) => PopTo(m_ProcStack.FindIndex(step => step.ID == id), null);

    /// <summary>Builds the stack as it was when the player left to race for a material, and goes back from there.</summary>
    /// <param name="equip">What the material is needed for.</param>
    public void RestoreToEquipMakeRace(RecipeMaterialMst material, EquipMst equip, Action onComplete)
    {
        // The templates are set up before the tasks play, because each copy takes its values over
        // while it is cloned.
        m_MakeSelectProc.Setup(equip.EquipType, equip.WeaponType);
        m_MakeDetailProc.Setup(new RecipeDataWithMst(new RecipeData(material.RecipeId)));
        m_MakeTraceProc.Setup(material, SearchListUI.TabType.Cource);
        m_MakeRaceProc.Setup(0, material);
        var tasks = new SingleTask();
        foreach (var template in (WorkshopProc[])[m_FacilityProc, m_TopProc, m_MakeSelectProc,
            m_MakeDetailProc, m_MakeTraceProc, m_MakeRaceProc])
            tasks.Add(ended => PushCopy(template, ended));
        // The six copies are pushed without being launched. From an empty stack, SwitchBackward
        // then goes from index 5 to 4, so the trace step is the first to show.
        tasks.Play(() => SwitchBackward(onComplete));
    }

    public void ActivateReturnButton(bool value) => m_BackButton.SetActive(value);

    public void ActivateBackground(bool value) => m_Background.SetActive(value);

    public void UpdateReadEquip(IEnumerable<ulong> equipUniqIds) => m_ReadEquipUniqIdList.UnionWith(equipUniqIds);

    public void UpdateReadAlbumEquip(IEnumerable<uint> equipIds) => m_ReadAlbumEquipIdList.UnionWith(equipIds);

    protected override void OnWake()
    {
        m_BackButton.OnClick(() => SwitchBackward());
        HomeBottomMenuButton.OnClickWorkshop = () => SwitchBackwardOldest(Proc.ID.Facility);
    }

    protected override void OnDestroyed()
    {
        // This callback is static and would otherwise outlive the object and call into a destroyed
        // stack.
        HomeBottomMenuButton.OnClickWorkshop = null;
        if (m_ReadEquipUniqIdList.Count > 0) MngEquipData.ProcessReadEquip([.. m_ReadEquipUniqIdList]);
        if (m_ReadAlbumEquipIdList.Count > 0) MngEquipAlbumData.ProcessRead([.. m_ReadAlbumEquipIdList]);
    }

    void PushCopy(WorkshopProc template, Action ended) => template.Clone(copy =>
    {
        copy.Node.Name = $"{copy.ID}<{++m_CreatedProcCounter}>";
        copy.ProcManager = this;
        m_ProcStack.Add(copy);
        ended();
    });

    /// <summary>The steps between are hidden already, and only dropped.</summary>
    void PopTo(int index, Action? onComplete)
    {
        // An id that isn't on the stack gives -1. Then, or when the target is on top already,
        // nothing changes, but onComplete still runs.
        if (index < 0 || index == m_ProcStack.Count - 1)
        {
            onComplete.Call();
            return;
        }
        Switch(new SingleTask
        {
            ended => Top.Terminate(isForward: false, ended),
            () => DestroyAbove(index),
            ended => Top.Launch(isForward: false, ended),
        }, onComplete);
    }

    void DestroyAbove(int index)
    {
        foreach (var step in m_ProcStack.Skip(index + 1)) step.Node.Destroy();
        // With five steps and index 1, the steps 2 to 4 go: 5 - 1 - 1 = 3 entries.
        m_ProcStack.RemoveRange(index + 1, m_ProcStack.Count - index - 1);
    }

    void Switch(SingleTask tasks, Action? onComplete)
    {
        if (IsSwitching)
        {
            // The refused change still reports its end, so that its caller doesn't wait forever.
            onComplete.Call();
            return;
        }
        EnableInput(false);
        tasks.Play(() =>
        {
            // Input is released before onComplete, which may therefore ask for the next switch
            // itself.
            EnableInput(true);
            onComplete.Call();
        });
    }

    void EnableInput(bool value)
    {
        IsSwitching = !value;
        m_TouchGaurd.SetActive(!value);
        m_BackButton.Enable = value;
    }
}
