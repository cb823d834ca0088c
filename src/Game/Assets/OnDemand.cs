namespace Velda;

/// <summary>A part of a screen that is made from its template when it is first needed, and kept. It comes inactive.</summary>
public sealed class OnDemand<T>(string path) where T : Component
{
    Action<T>? m_waiting;

    /// <summary>Null until it has been made.</summary>
    public T? Value { get; private set; }

    /// <summary>The small loading mark shows while it is on its way. Nobody is told when the parent has gone meanwhile.</summary>
    public void Get(Transform parent, Action<T> onReady)
    {
        if (Value != null)
        {
            onReady(Value);
            return;
        }
        var isOnItsWay = m_waiting != null;
        m_waiting += onReady;
        if (isOnItsWay) return;
        LoadingManager.ActiveSmall();
        Loader.Load<SceneNode>(path, template =>
        {
            LoadingManager.DeactiveSmall();
            if (parent != null) Make(template!, parent);
        });
    }

    void Make(SceneNode template, Transform parent)
    {
        var node = SceneNodeUtils.InstantiateWithoutCloneFitParent(template, parent);
        node.SetActive(false);
        Value = node.GetComponent<T>()!;
        var waiting = m_waiting!;
        m_waiting = null;
        waiting(Value);
    }
}
