namespace Velda;

/// <summary>Lays frames round other things.</summary>
public static class FrameExtensions
{
    /// <summary>Brings a widget to a rectangle of the world; what is below it stays where it is. An empty one changes nothing.</summary>
    public static void FitAround(this Widget self, Rect world)
    {
        if (world.IsEmpty) return;
        var scale = self.GetGlobalScale();
        self.MoveAlone(() =>
        {
            self.SetSize(world.Width / scale.X, world.Height / scale.Y);
            self.Transform.Position += new Vector3(world.Center, 0f) - self.WorldCenter;
        });
    }

    /// <summary>Moves a widget and leaves its children where they are in the world.</summary>
    public static void MoveAlone(this Widget self, Action move)
    {
        var children = self.Transform.Children.ToArray();
        foreach (var child in children) child.SetParent(self.Transform.Parent);
        move();
        foreach (var child in children) child.SetParent(self.Transform);
    }
}
