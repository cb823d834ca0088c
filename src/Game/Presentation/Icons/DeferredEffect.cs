namespace Velda;

/// <summary>An effect that is loaded when its node shows first, and kept. Its widgets lie just above the node's own.</summary>
public class DeferredEffect : SceneComponent
{
    [SceneField] string m_Path = "";
    IDisposable? m_load;

    protected override void OnEnabled() => m_load ??= Loader.Load<SceneNode>(m_Path, Add);

    protected override void OnDestroyed() => m_load?.Dispose();

    void Add(SceneNode? template)
    {
        if (template == null) return;
        var effect = SceneNodeUtils.InstantiateWithoutCloneFitParent(template, Transform);
        var depth = GetComponent<Widget>()?.Depth ?? 0;
        foreach (var widget in effect.GetComponentsInChildren<Widget>(includeInactive: true)) widget.Depth += depth;
    }
}
