namespace Velda;

/// <summary>Puts all effects below its node into one sorting layer, once.</summary>
public class SortingLayers : SceneComponent
{
    [SceneField] bool m_autoSorting = true;

    /// <summary>Adds to the orders that the effects have, instead of replacing them.</summary>
    [SceneField] bool m_addSorting;
    [SceneField] int SortingOrder = 9999;
    [SceneField] string LayerName = "Character";

    protected override void OnStart()
    {
        Init();
        Enabled = false;
    }

    public void Init()
    {
        if (!m_autoSorting) return;
        foreach (var renderer in Node.GetComponentsInChildren<EffectRenderer>(includeInactive: true))
        {
            renderer.SortingLayer = LayerName;
            renderer.SortingOrder = m_addSorting ? renderer.SortingOrder + SortingOrder : SortingOrder;
        }
    }
}
