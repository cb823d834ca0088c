using System.Numerics;

namespace Velda.Engine;

/// <summary>
/// The top of an interface: scales what is below so that its height, or its width, fills the screen.
/// One unit of the world is half the screen's height.
/// </summary>
public sealed class ScreenRoot : SceneComponent
{
    static readonly List<ScreenRoot> s_all = [];

    int m_manualWidth = Screen.ReferenceWidth;
    int m_manualHeight = Screen.ReferenceHeight;
    bool m_fitsWidth;
    bool m_fitsHeight = true;

    static ScreenRoot() => Screen.Resized += static () => s_all.ForEach(static root => root.Fit());

    /// <summary>The width that always has room when <see cref="FitsWidth"/> is set.</summary>
    [SceneField] public int ManualWidth { get => m_manualWidth; set => Set(ref m_manualWidth, value); }

    /// <summary>The height that always has room when <see cref="FitsHeight"/> is set.</summary>
    [SceneField] public int ManualHeight { get => m_manualHeight; set => Set(ref m_manualHeight, value); }

    [SceneField] public bool FitsWidth { get => m_fitsWidth; set => Set(ref m_fitsWidth, value); }

    [SceneField] public bool FitsHeight { get => m_fitsHeight; set => Set(ref m_fitsHeight, value); }

    /// <summary>The screen's height in units of the interface.</summary>
    public int ActiveHeight
    {
        get
        {
            var forWidth = (int)MathF.Round((float)m_manualWidth * Screen.Height / Screen.Width);
            if (m_fitsWidth) return m_fitsHeight ? Math.Max(m_manualHeight, forWidth) : forWidth;
            return m_manualHeight;
        }
    }

    public Vector2 ActiveSize => new((float)ActiveHeight * Screen.Width / Screen.Height, ActiveHeight);

    /// <summary>The whole screen in the space of a node below a root.</summary>
    internal static Rect AreaFor(Component component)
    {
        var size = component.Node.GetComponentInParent<ScreenRoot>() is { } root
            ? root.ActiveSize
            : new Vector2(Screen.ReferenceWidth, Screen.ReferenceHeight);
        return Pivot.Center.Place(size);
    }

    protected override void OnEnabled()
    {
        s_all.Add(this);
        Fit();
    }

    protected override void OnDisabled() => s_all.Remove(this);

    void Fit() => Transform.LocalScale = new Vector3(2f / ActiveHeight);

    void Set<T>(ref T field, T value)
    {
        field = value;
        if (IsRunning) Fit();
    }
}
