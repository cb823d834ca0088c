/*
 * Lets a caller name the child to be centered by transform, node or number, and bring it in with
 * or without the movement. The overloads lead to one another until a Transform is left, which goes
 * to CenterOn of the component itself. Numbers pass through ChildAt first, and its null ends the
 * call there.
 */
namespace Velda;

/// <summary>More ways to bring a child into the middle.</summary>
public static class UICenterOnChildExtensions
{
    /// <summary>
    /// Being an extension, it can be called on a null reference, where a method of the component
    /// itself would throw.
    /// </summary>
    public static void RecenterIfNotNull(this CenterOnChild? self)
    {
        if (self != null) self.Recenter();
    }

    public static void CenterOn(this CenterOnChild self, SceneNode target) => self.CenterOn(target.Transform);

    /// <summary>Does nothing when there is no such child.</summary>
    public static void CenterOn(this CenterOnChild self, int index)
    {
        if (self.ChildAt(index) is { } child) self.CenterOn(child);
    }

    /// <summary>Without the way there.</summary>
    public static void CenterOnImmediate(this CenterOnChild self, Transform? target) => self.CenterOn(target, isSmooth: false);

    public static void CenterOnImmediate(this CenterOnChild self, SceneNode target) => self.CenterOnImmediate(target.Transform);

    public static void CenterOnImmediate(this CenterOnChild self, int index)
    {
        if (self.ChildAt(index) is { } child) self.CenterOnImmediate(child);
    }

    /// <summary>Nobody is told.</summary>
    public static void CenterOnImmediateWithoutCallback(this CenterOnChild self, Transform? target)
    {
        // The handlers are set aside for the length of the jump and then put back, so only what is
        // raised during that call goes unheard.
        var centered = self.Centered;
        self.Centered = null;
        self.CenterOnImmediate(target);
        self.Centered = centered;
    }

    public static void CenterOnImmediateWithoutCallback(this CenterOnChild self, SceneNode target) =>
        self.CenterOnImmediateWithoutCallback(target.Transform);

    public static void CenterOnImmediateWithoutCallback(this CenterOnChild self, int index)
    {
        if (self.ChildAt(index) is { } child) self.CenterOnImmediateWithoutCallback(child);
    }

    /// <summary>
    /// Counts direct children in their order under the transform: with three of them, 0 to 2 give a
    /// child, while -1 and 3 give null.
    /// </summary>
    static Transform? ChildAt(this CenterOnChild self, int index) =>
        index >= 0 && index < self.Transform.ChildCount ? self.Transform.GetChild(index) : null;
}
