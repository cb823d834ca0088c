namespace Velda.Engine;

/// <summary>Numbers all transforms in walk order, again only when the tree has changed.</summary>
static class TreeOrder
{
    static bool s_isStale;
    static int s_last;

    /// <summary>Grows with every new numbering.</summary>
    public static int Version { get; private set; }

    public static void MarkStale() => s_isStale = true;

    public static void Refresh()
    {
        if (!s_isStale) return;
        s_isStale = false;
        s_last = 0;
        Version++;
        Number(Scene.Resident);
        foreach (var scene in Scene.Loaded) Number(scene);
    }

    static void Number(Scene scene)
    {
        foreach (var root in scene.Roots) Number(root.Transform);
    }

    static void Number(Transform transform)
    {
        transform.TreeNumber = ++s_last;
        for (var i = 0; i < transform.ChildCount; i++) Number(transform.GetChild(i));
    }
}
