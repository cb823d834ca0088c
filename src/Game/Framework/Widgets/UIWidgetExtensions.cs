using Velda;

namespace Common;

/// <summary>Sizes, edges and colours of widgets. Edges are in the parent's space, without the widget's own scale.</summary>
public static partial class UIWidgetExtensions
{
    public static float GetLocalLeft(this Widget self) => self.Transform.LocalPosition.X + self.LocalArea.Min.X;

    public static float GetLocalRight(this Widget self) => self.Transform.LocalPosition.X + self.LocalArea.Max.X;

    public static float GetLocalBottom(this Widget self) => self.Transform.LocalPosition.Y + self.LocalArea.Min.Y;

    public static float GetLocalTop(this Widget self) => self.Transform.LocalPosition.Y + self.LocalArea.Max.Y;

    public static Rect GetLocalRect(this Widget self)
    {
        var (area, position) = (self.LocalArea, self.Transform.LocalPosition);
        return area with { X = area.X + position.X, Y = area.Y + position.Y };
    }

    public static void SetSize(this Widget self, float width, float height) => self.SetSize((int)width, (int)height);

    public static void SetSize(this Widget self, Vector2 size) => self.SetSize(size.X, size.Y);

    /// <summary>Moves the widget and all below it to another depth; they keep their order among themselves.</summary>
    public static void SetDepthRecursively(this Widget self, int depth, bool includesInactive = true)
    {
        var shift = depth - self.Depth;
        foreach (var widget in self.Node.GetComponentsInChildren<Widget>(includesInactive)) widget.Depth += shift;
    }

    /// <summary>Makes the widget touchable, always at its own size.</summary>
    public static void AddAutoResizeBoxCollider(this Widget self) => self.Node.AddComponent<BoxArea>();

    public static void AddAutoResizeBoxCollider(this Widget self, int width, int height)
    {
        self.SetSize(width, height);
        self.AddAutoResizeBoxCollider();
    }

    public static void AddAutoResizeBoxCollider(this Widget self, Vector2 size) => self.AddAutoResizeBoxCollider((int)size.X, (int)size.Y);
}
