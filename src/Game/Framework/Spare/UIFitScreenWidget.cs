namespace Velda;

/// <summary>Makes a widget cover the screen, and those of its kind below it too. No screen counts as smaller than the layout.</summary>
public class UIFitScreenWidget : SceneComponent
{
    [SceneField] Target m_Target;
    [SceneField] Widget? m_Widget;

    /// <summary>The widget has another size or place than before.</summary>
    public event Action? OnWidgetChange;

    public enum Target
    {
        /// <summary>The upright picture that the game is laid out for.</summary>
        Velda = 0,

        /// <summary>All of the screen.</summary>
        Device = 1,

        /// <summary>All of the screen, and its touches.</summary>
        FadeCollider = 2,
        LetterBox = 3,
    }

    public Target TargetScreen => m_Target;

    public float Width { get; private set; } = ScreenSize.DEFAULT_WIDTH;
    public float Height { get; private set; } = ScreenSize.DEFAULT_HEIGHT;

    public Widget Widget => m_Widget != null ? m_Widget : m_Widget = GetOrAddComponent<Widget>();

    public Vector2 GetScreenSize() => GetScreenSize(new Vector2(Screen.Width, Screen.Height), m_Target);

    /// <summary>The size of a screen in units of the interface, in even numbers.</summary>
    public static Vector2 GetScreenSize(Vector2 pixels, Target target)
    {
        var size = ScreenSize.DEFAULT_SIZE;
        if (ScreenSize.FitsHeight(pixels.Y / pixels.X) || target == Target.LetterBox) size.X = Even(pixels.X / pixels.Y * size.Y);
        else if (target is Target.Device or Target.FadeCollider) size.Y = Even(pixels.Y / pixels.X * size.X);
        return Vector2.Max(size, ScreenSize.DEFAULT_SIZE);

        static float Even(float length) => MathF.Ceiling(MathF.Ceiling(length) / 2f) * 2f;
    }

    public void FitScreen()
    {
        var size = GetScreenSize();
        var root = Node.GetComponentInParent<ScreenRoot>() is { } screen ? screen.Transform.Position : Vector3.Zero;
        var isSame = Transform.Position == root && Transform.LocalScale == Vector3.One && Widget.Size == size;
        (Width, Height) = (size.X, size.Y);
        if (isSame) return;
        (Transform.Position, Transform.LocalScale) = (root, Vector3.One);
        Widget.SetSize(size);
        OnWidgetChange.Call();
        if (m_Target != Target.FadeCollider) UpdateChildFitScreenWidget(Transform);
    }

    protected override void OnEnabled()
    {
        Screen.Resized += FitScreen;
        FitScreen();
    }

    protected override void OnDisabled() => Screen.Resized -= FitScreen;

    protected override void OnDestroyed() => OnWidgetChange = null;

    /// <summary>The nearest ones on each branch; they go on themselves.</summary>
    static void UpdateChildFitScreenWidget(Transform parent)
    {
        foreach (var child in parent.Children)
        {
            if (child.Node.GetComponent<UIFitScreenWidget>() is { } widget) widget.FitScreen();
            else UpdateChildFitScreenWidget(child);
        }
    }
}
