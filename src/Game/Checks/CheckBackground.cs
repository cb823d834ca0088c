/*
 * Loads the three layers of a background block side by side and stacks them by sorting order,
 * replacing the pieces of the block shown before.
 */
using Velda.Race;

namespace Velda;

/// <summary>One block of a race's background: distance, road and foreground, behind whatever the check shows.</summary>
public class CheckBackground : SceneComponent
{
    public const uint First = 10000001;

    /// <summary>
    /// The lowest order lies at the back, so the road at -20 comes between distance and foreground.
    /// </summary>
    static readonly (string Suffix, int Order)[] s_layers = [("_view", -30), ("", -20), ("_front", -10)];

    readonly List<SceneNode> m_pieces = [];
    uint m_id;

    /// <summary>Those that the game has.</summary>
    public static IEnumerable<uint> Ids =>
        Enumerable.Range((int)First, 99).Select(static id => (uint)id).Where(static id => CheckScene.IsDelivered(PathOf(id, "")));

    public void Show(uint id, Action? onCompleted = null)
    {
        m_id = id;
        m_pieces.ForEach(static piece => Destroy(piece));
        m_pieces.Clear();
        MultiTask.Play(s_layers.SelectTask(layer => ended => Loader.Load<SceneNode>(PathOf(id, layer.Suffix), template =>
        {
            // Drops a layer that arrives after another id was asked for, and skips a missing one.
            // The task ends either way, or onCompleted would never come.
            if (template != null && id == m_id) Add(template, layer.Order);
            ended();
        }).AddTo(this)), onCompleted);
    }

    /// <summary>
    /// For 10000001 and "_view", the path's second argument is "10000001_view".
    /// </summary>
    static string PathOf(uint id, string suffix) => string.Format(RaceStageManager.BACKGROUND_PATH, id, $"{id}{suffix}");

    void Add(SceneNode template, int order)
    {
        var piece = Instantiate(template, Transform);
        piece.SetLayerRecursively(Node.Layer);
        piece.GetOrAddComponent<Panel>().SortingOrder = order;
        m_pieces.Add(piece);
    }
}
