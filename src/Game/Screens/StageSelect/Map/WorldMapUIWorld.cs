/*
 * Builds the pieces of one world's map, keeps them in lists and passes orders on to them. Create
 * gathers a task for each piece into one MultiTask; Load adds a piece to its list when it arrives,
 * Place names and positions it, and its own setup then ends the task. The lists fill by degrees
 * and are whole only when onComplete runs. Markers added by AddVirtualStage live in a dictionary
 * of their own, which Create and the loops over the lists leave alone.
 */
namespace Velda;

/// <summary>
/// What lies on the map: the ground in cells, the stages' markers, landmarks and clouds. All is built from the world's rows.
/// </summary>
public class WorldMapUIWorld : SceneComponent
{
    [SceneField] Grid m_CellGrid = null!;
    [SceneField] SceneNode m_StageRoot = null!;
    [SceneField] SceneNode m_ObjectRoot = null!;
    [SceneField] SceneNode m_CloudRoot = null!;

    readonly List<WorldMapUICell> m_CellList = [];
    readonly List<WorldMapUIStage> m_StageList = [];
    readonly List<WorldMapUIObject> m_ObjectList = [];
    readonly List<WorldMapUICloud> m_CloudList = [];

    /// <summary>Markers that scripts add for groups of stages.</summary>
    readonly Dictionary<uint, OnDemand<WorldMapUIStage>> m_VirtualStageList = [];

    [SceneField] public WorldMapUIMap Map { get; private set; } = null!;
    [SceneField] public SceneNode EffectRoot { get; private set; } = null!;

    public uint WorldId { get; private set; }
    public QUEST_RANK QuestRank { get; private set; }
    public IReadOnlyList<WorldMapUIStage> StageList => m_StageList;

    /// <summary>Of the world that is there already, only the markers are made anew.</summary>
    public void Create(WorldMapMst world, QUEST_RANK questRank, Action onComplete)
    {
        // Compared before the next line overwrites WorldId.
        var isAnother = world.WorldId != WorldId;
        (WorldId, QuestRank) = (world.WorldId, questRank);
        var tasks = new MultiTask { ended => CreateStage(world, ended) };
        // The spreads run through all three sequences here, so the old ground is destroyed and the
        // new cells are added before the tasks play.
        if (isAnother) tasks.Add([.. CreateCell(world), .. CreateObject(world), .. CreateCloud(world)]);
        tasks.Play(onComplete);
    }

    public void Show() => SetGroundActive(true);

    public void Hide() => SetGroundActive(false);

    public void SwitchQuestRank(QUEST_RANK questRank, Action onComplete)
    {
        // Stored first, since pieces still loading read QuestRank when they arrive.
        QuestRank = questRank;
        // Stage markers are map objects too, which lets both lists go through one sequence.
        var pieces = m_ObjectList.Concat(m_StageList);
        MultiTask.Play(pieces.SelectTask(piece => ended => piece.SwitchQuestRank(questRank, ended)), onComplete);
    }

    public void DisplayNameplate(bool displays, bool immediately)
    {
        foreach (var stage in m_StageList) stage.DisplayNameplate(displays, immediately, null);
        foreach (var landmark in m_ObjectList) landmark.DisplayNameplate(displays, immediately, null);
    }

    public void AdjustCloud(float scale)
    {
        foreach (var cloud in m_CloudList) cloud.SetVisibility(scale);
    }

    public WorldMapUIStage? GetStage(uint stageId) => m_StageList.Find(stage => stage.StageId == stageId);

    public WorldMapUIStage? GetVirtualStage(uint stageId) => m_VirtualStageList.GetValueOrDefault(stageId)?.Value;

    /// <summary>
    /// The highest id counts, not the place in the list: 3, 12 and 7 give 12. Null while there are
    /// no markers.
    /// </summary>
    public WorldMapUIStage? GetLatestStage() => m_StageList.MaxBy(static stage => stage.StageId);

    /// <summary>A stage without a marker lies where the first one does.</summary>
    public Vector2 GetStagePosition(uint stageId) => PositionOf(GetStage(stageId) is { } stage ? stage : m_StageList.FirstOrDefault());

    /// <summary>
    /// Zero while there are no markers.
    /// </summary>
    public Vector2 GetLatestStagePosition() => PositionOf(GetLatestStage());

    /// <summary>Once, however many ask for it.</summary>
    public void AddVirtualStage(WorldMapStageMst row, Action onComplete)
    {
        // A repeated request waits for the loaded marker, but does not place or create it again.
        if (m_VirtualStageList.TryGetValue(row.StageId, out var marker))
        {
            marker.Get(m_StageRoot.Transform, _ => onComplete());
            return;
        }
        // Entered before the load begins, so that a request made meanwhile finds it and does not
        // load a second marker.
        m_VirtualStageList[row.StageId] = marker = new(row.BlueprintPath);
        marker.Get(m_StageRoot.Transform, stage =>
        {
            Place(stage, row.Name, row.Position);
            stage.Create(row, QuestRank, onComplete);
        });
    }

    /// <summary>
    /// The position is local to the marker's parent, as Place has set it.
    /// </summary>
    static Vector2 PositionOf(WorldMapUIStage? stage) => stage != null ? stage.Transform.LocalPosition.AsVector2() : Vector2.Zero;

    /// <summary>
    /// Switches the grid of cells and the root of the clouds; the roots of markers and landmarks
    /// are not touched.
    /// </summary>
    void SetGroundActive(bool isActive)
    {
        m_CellGrid.SetActive(isActive);
        m_CloudRoot.SetActive(isActive);
    }

    /// <summary>The old markers stay until the new ones are complete.</summary>
    void CreateStage(WorldMapMst world, Action onComplete)
    {
        // A copy, because the shared list is emptied next and takes in the new markers. From then
        // on GetStage no longer finds the old ones, though they still show.
        List<WorldMapUIStage> old = [.. m_StageList];
        m_StageList.Clear();
        // Ids without quest data or without a row are passed over and get no marker.
        var rows =
            world.StageList.Where(static id => MngQuestData.GetStageData(id) != null).Select(WorldMapStageMstTable.FindRow).NotNull();
        MultiTask.Play(rows.SelectTask(row => ended => Load(row.BlueprintPath, m_StageRoot, m_StageList, stage =>
        {
            Place(stage, row.Name, row.Position);
            stage.Create(row, QuestRank, ended);
        })), () =>
        {
            DestroyAll(old);
            onComplete();
        });
    }

    IEnumerable<Action<Action>> CreateCell(WorldMapMst world)
    {
        // An iterator's body waits until it is enumerated, so the old cells go when Create spreads
        // the sequence.
        DestroyAll(m_CellList);
        (m_CellGrid.CellWidth, m_CellGrid.CellHeight, m_CellGrid.MaxPerLine) = (world.CellSize, world.CellSize, (int)world.CellCol);
        m_CellGrid.RequestReposition();
        foreach (var row in world.CellList.Select(WorldMapCellMstTable.FindRow).NotNull())
        {
            // Cells are added here and not in their tasks, so their order in the grid follows the
            // rows, whichever Create ends first.
            var cell = WorldMapUICell.AddTo(m_CellGrid, row.Name);
            m_CellList.Add(cell);
            yield return ended => cell.Create(row, ended);
        }
    }

    IEnumerable<Action<Action>> CreateObject(WorldMapMst world)
    {
        // This method is no iterator: the old landmarks go as soon as it is called, and the tasks
        // load the new ones later.
        DestroyAll(m_ObjectList);
        return world.ObjectList.Select(WorldMapObjectMstTable.FindRow).NotNull().SelectTask(row => ended =>
            Load(row.BlueprintPath, m_ObjectRoot, m_ObjectList, landmark =>
            {
                Place(landmark, row.Name, row.Position);
                // QuestRank is read on arrival, so a switch made during the load is taken into
                // account.
                landmark.SwitchQuestRank(QuestRank, ended);
            }));
    }

    IEnumerable<Action<Action>> CreateCloud(WorldMapMst world)
    {
        DestroyAll(m_CloudList);
        return world.CloudList.Select(WorldMapCloudMstTable.FindRow).NotNull().SelectTask(row => ended =>
            Load(row.BlueprintPath, m_CloudRoot, m_CloudList, cloud =>
            {
                // A cloud is set up in one call without a callback, so its task can end right
                // after it.
                cloud.Create(row);
                ended();
            }));
    }

    /// <summary>
    /// Needs two numbers in the position: [120, -40] gives (120, -40, 0). The piece is named,
    /// placed and active by the time Initialize gets this world.
    /// </summary>
    void Place(WorldMapUIObject piece, string name, int[] position)
    {
        piece.Node.Name = name;
        piece.Transform.LocalPosition = new Vector3(position[0], position[1], 0f);
        piece.SetActive(true);
        piece.Initialize(this);
    }

    static void Load<T>(string path, SceneNode root, List<T> list, Action<T> onLoaded) where T : Component =>
        GoLoader.Load<T>(path, root, made =>
        {
            // Listed before onLoaded runs, so the piece can be found during its own setup. The
            // order in the list is that in which the loads call back.
            list.Add(made!);
            onLoaded(made!);
        }, usesLoadingMark: true);

    static void DestroyAll<T>(List<T> parts) where T : Component
    {
        foreach (var part in parts)
        {
            part.SetActive(false);
            part.DestroySceneNode();
        }
        // The lists outlive their pieces; emptying them keeps later loops away from destroyed
        // ones.
        parts.Clear();
    }
}
