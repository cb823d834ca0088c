/*
 * Joins the areas of many widgets into one rectangle in world space; the overload for components
 * reduces them to their nodes first.
 */
namespace WgtLibrary;

/// <summary>Measures widgets in the world.</summary>
public static class WgtUtils
{
    /// <summary>The rectangle round the widgets of all nodes; empty when there are none.</summary>
    public static Rect GetWidgetBorderRect(IEnumerable<SceneNode?>? targetList, bool includesInactive, bool includesChildren)
    {
        // Null until the first area, so no empty rectangle at the origin is joined in: a lone
        // widget from 100 to 200 gives just that, not 0 to 200.
        Rect? border = null;
        foreach (var node in targetList ?? [])
        {
            if (node == null || !includesInactive && !node.ActiveInHierarchy) continue;
            // Without children only the node's first widget counts.
            var widgets = includesChildren ? node.GetComponentsInChildren<Widget>(includesInactive) : node.GetComponents<Widget>().Take(1);
            foreach (var widget in widgets)
            {
                var area = widget.LocalArea.Transform(widget.Transform.FlatWorld);
                border = border is { } known ? known.Union(area) : area;
            }
        }
        return border ?? default;
    }

    /// <summary>
    /// Missing components are dropped, but the list itself must exist here.
    /// </summary>
    public static Rect GetWidgetBorderRect(IEnumerable<Component?> targetList, bool includesInactive, bool includesChildren) =>
        GetWidgetBorderRect(targetList.Where(component => component != null).Select(component => component!.Node),
            includesInactive, includesChildren);
}
