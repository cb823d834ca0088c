namespace Velda;

/// <summary>The world map as a whole: its view, its touches, and all that happens when the player enters it.</summary>
public class WorldMap : SceneComponent
{
    /// <summary>What a unit more between two fingers adds to the scale.</summary>
    const float ZoomOfPinch = 0.001f;

    [SceneField] WorldMapController m_Controller = null!;
    [SceneField] WorldMapUITouch m_UITouch = null!;

    [SceneField("map")] public WorldMapUIMap UIMap { get; private set; } = null!;

    /// <summary>Something has opened of which the map has yet to tell.</summary>
    public static bool ExistsProduction =>
        StageOpenings.GetNewStageList(QUEST_RANK.NORMAL).Count > 0 || StageOpenings.GetNewStageList(QUEST_RANK.HARD).Count > 0;

    public uint SelectWorldId => UIMap.CurrentWorld.WorldId;

    /// <summary>Builds the map out of sight. A stage that has newly opened draws it to its world and difficulty.</summary>
    public void Create(uint worldId, QUEST_RANK questRank, Action onComplete)
    {
        if (StageOpenings.GetNewStageList(QUEST_RANK.NORMAL).Count > 0)
            (worldId, questRank) = (MngQuestData.GetQuestWorldId(), QUEST_RANK.NORMAL);
        var world = WorldMapMstTable.FindRow(worldId) ?? WorldMapMstTable.Instance.First();
        Hide();
        MngQuestData.SynchronizeStageList(world.WorldId, forcesSync: false, () => UIMap.CreateWorld(world, questRank, onComplete));
    }

    /// <summary>Plays what has opened since the last visit, or else looks at a stage; then come the notices.</summary>
    public void Show(uint focusStageId, Action onComplete)
    {
        var scriptId = StageOpenings.ChooseScript(StageOpenings.GetNewStageList(QUEST_RANK.NORMAL));
        UIMap.ZoomTo(UIMap.Setting.MapScaleDefault, Vector2.Zero, 0f, null);
        UIMap.Focus(focusStageId, 0f, null);
        var tasks = WorldMapController.ExistsScript(scriptId)
            ? ShowWithScript(scriptId)
            : new SingleTask { UIMap.PrepareProduction, UIMap.Show };
        if (MngTutorialData.IsEnd)
        {
            tasks.Add(FadeManager.FadeIn);
            tasks.Add(StageOpenings.OpenStageOpenDialog);
        }
        tasks.Add(() => StageOpenings.MarkAsRead(SelectWorldId));
        tasks.Add(UIMap.PlayProduction);
        tasks.Add(() => m_UITouch.Enabled = true);
        tasks.Play(onComplete);
    }

    /// <summary>As it was left.</summary>
    public void Show()
    {
        UIMap.Show();
        m_UITouch.Enabled = true;
    }

    public void Hide()
    {
        m_UITouch.Enabled = false;
        UIMap.Hide();
    }

    public UIButtonEvent? GetStageButtonForTutorial(uint stageId) =>
        UIMap.CurrentWorld.GetStage(stageId) is { } marker ? marker.Button : null;

    protected override void OnWake()
    {
        m_UITouch.NotifyPinchBegin = _ => UIMap.EnableScroll = false;
        m_UITouch.NotifyPinchEnd = _ => UIMap.EnableScroll = true;
        m_UITouch.NotifyPinch = touch => UIMap.Zoom(touch.PinchDelta * ZoomOfPinch, touch.PinchCenter, 0f, null);
    }

    SingleTask ShowWithScript(uint scriptId) => new()
    {
        ended => UIMap.SwitchQuestRank(QUEST_RANK.NORMAL, ended),
        UIMap.PrepareProduction,
        () => UIMap.AdjustsNameplate = false,
        ended => m_Controller.PlayScript(scriptId, UIMap.Show, ended),
        () => UIMap.AdjustsNameplate = true,
    };
}
