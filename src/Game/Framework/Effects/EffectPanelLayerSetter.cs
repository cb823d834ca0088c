namespace Velda;

/// <summary>Lets effects that stand among widgets take part in the order of the panel above, and in the clipping of its list.</summary>
public class EffectPanelLayerSetter : SceneComponent
{
    readonly List<Effect> m_EffectLayerObject = [];

    /// <summary>Effects that are there from the start.</summary>
    [SceneField] SceneNode[] m_EffectObject = [];

    /// <param name="DefaultSortOrder">Its order among the effects of the panel.</param>
    readonly record struct Effect(EffectRenderer Renderer, int DefaultSortOrder);

    public void AddEffectObject(SceneNode effectObject, bool includesInactive = false)
    {
        Register(effectObject, includesInactive);
        SetEffectLayer();
    }

    /// <summary>Takes the order of the panel above; to be called when that has another one, or the node another panel.</summary>
    public void SetEffectLayer()
    {
        if (Transform.Parent?.Node.GetComponentInParent<Panel>() is not { } panel) return;
        var clipping = Node.GetComponentInParent<ScrollView>()?.GetComponent<UIParticleSystemClipping>();
        foreach (var (renderer, order) in m_EffectLayerObject)
        {
            if (renderer == null) continue;
            (renderer.SortingLayer, renderer.SortingOrder) = (panel.SortingLayer, panel.SortingOrder + order);
            clipping?.AddClipObject(renderer);
        }
    }

    protected override void OnWake()
    {
        foreach (var node in m_EffectObject) Register(node, includesInactive: false);
    }

    void Register(SceneNode node, bool includesInactive)
    {
        foreach (var renderer in node.GetComponentsInChildren<EffectRenderer>(includesInactive))
            m_EffectLayerObject.Add(new Effect(renderer, renderer.SortingOrder));
    }
}
