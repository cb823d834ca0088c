namespace Velda;

/// <summary>Keeps the effects in a list within its view. It stands on the clipping panel.</summary>
public class UIParticleSystemClipping : SceneComponent
{
    const string ShaderName = "Unlit/Particles Additive Area Clip";
    const string AreaProperty = "_Area";

    /// <summary>All effects here share the area; each keeps its own picture.</summary>
    readonly Material m_material = new(ShaderName);
    Panel? m_targetPanel;

    /// <summary>Takes in the effects that are below by now.</summary>
    public void InitClip() => AddClipObject(Node);

    public void AddClipObject(SceneNode node)
    {
        foreach (var renderer in node.GetComponentsInChildren<EffectRenderer>(includeInactive: true)) AddClipObject(renderer);
    }

    public void AddClipObject(EffectRenderer renderer) => renderer.Material = m_material;

    protected override void OnWake()
    {
        m_targetPanel = GetComponent<Panel>();
        if (m_targetPanel == null) Log.Error("Cann't find the right UIPanel", this);
        else if (!m_targetPanel.IsClipping) Log.Error("Don't need to clip", this);
    }

    protected override void OnStart() => InitClip();

    protected override void OnLateUpdate()
    {
        if (m_targetPanel != null) m_material.SetVector(AreaProperty, CalcClipArea(m_targetPanel));
    }

    /// <summary>Smallest x and y, largest x and y, in the world.</summary>
    static Vector4 CalcClipArea(Panel panel)
    {
        var area = panel.FinalClip.Transform(panel.Transform.FlatWorld);
        return new Vector4(area.Min, area.Max.X, area.Max.Y);
    }
}
