namespace Velda;

/// <summary>Loads a template and puts a fresh copy of it under a parent.</summary>
public static class GoLoader
{
    public static void Load(string path, SceneNode? fitParent, Action<SceneNode?>? onComplete, bool usesLoadingMark = false)
    {
        if (onComplete == null) return;
        if (usesLoadingMark) LoadingManager.ActiveSmall();
        Loader.Load<SceneNode>(path, template =>
        {
            if (usesLoadingMark) LoadingManager.DeactiveSmall();
            onComplete(template == null ? null : SceneNodeUtils.InstantiateWithoutCloneFitParent(template, fitParent?.Transform));
        });
    }

    public static void Load<T>(string path, SceneNode? fitParent, Action<T?>? onComplete, bool usesLoadingMark = false) where T : class
    {
        if (onComplete != null) Load(path, fitParent, node => onComplete(node == null ? null : node.GetComponent<T>()), usesLoadingMark);
    }

    /// <summary>The same for what covers the whole screen and has no parent. The small loading mark shows meanwhile.</summary>
    public static void LoadOverlay<T>(string path, Action<T?> onComplete) where T : class
    {
        LoadingManager.ActiveSmall();
        Loader.Load<SceneNode>(path, template =>
        {
            LoadingManager.DeactiveSmall();
            if (template == null) onComplete(null);
            else onComplete(SceneNodeUtils.InstantiateWithoutClone(template, Vector3.Zero)
                .GetComponentInChildren<T>(includeInactive: true));
        });
    }
}
