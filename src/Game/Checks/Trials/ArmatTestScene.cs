using Velda.SkillManagerTest;

namespace Velda.DebugCheck;

/// <summary>How many figures does a scene hold? Every tap on the ground adds the next slayer there.</summary>
public class ArmatTestScene : DeskScene
{
    readonly List<SceneNode> m_children = [];
    [SceneField] CharacterArmatManager m_figures = null!;
    [SceneField] SceneNode m_ground = null!;
    int m_index;

    protected override void SetUp()
    {
        PointerListener.Of(m_ground).Clicked = () =>
            Spawn(Camera.ThatShows(m_figures.Node.Layer)!.ScreenToWorld(Pointer.Current!.Position));
        Buttons.Add("Clear", () =>
        {
            m_children.ForEach(static child => Destroy(child));
            m_children.Clear();
        });
        Buttons.Add("Add", () => Spawn(default));
    }

    void Spawn(Vector3 place)
    {
        var slayers = CheckFigures.Slayers.ToList();
        var fighter = new SkillCheckFighter(0, 0, place.AsVector2(), isEnemy: false);
        fighter.Create(slayers[m_index++ % slayers.Count].CharaId, m_figures, () =>
        {
            m_children.Add(fighter.Armat.Node);
            Log.Info($"{m_children.Count}");
        });
    }
}

/// <summary>Tells the log of every contact of its node's trigger.</summary>
public class CrimsonTriggerTest : SceneComponent, ITriggerHandler
{
    public void OnTriggerEnter(TriggerArea other) => Report(nameof(OnTriggerEnter));

    public void OnTriggerStay(TriggerArea other) => Report(nameof(OnTriggerStay));

    public void OnTriggerExit(TriggerArea other) => Report(nameof(OnTriggerExit));

    static void Report(string contact) => Log.Warning($"{contact} is CrimsonTriggerTest ");
}
