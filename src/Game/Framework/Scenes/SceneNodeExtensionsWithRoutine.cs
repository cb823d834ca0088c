namespace Velda;

public static class SceneNodeExtensionsWithRoutine
{
    /// <summary>Switches a node on at once, and off in the next frame.</summary>
    public static void SetActiveSafe(this SceneNode node, bool isActive)
    {
        if (isActive) node.SetActive(true);
        else RoutineUtils.CallWaitForOneFrame(() => node.SetActive(false));
    }
}
