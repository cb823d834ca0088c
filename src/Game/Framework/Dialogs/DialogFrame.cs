namespace Velda;

/// <summary>What all dialogs have in common: the dimmed screen, and the window with its title.</summary>
public class DialogFrame : SceneComponent
{
    /// <summary>What a window has besides its message, and the highest one that the screen has room for.</summary>
    const int HeightWithoutMessage = 228, HighestWindow = 920;

    /// <summary>A message with more lines is read more easily when they begin at the left.</summary>
    const int MostCentredLines = 5;

    int m_usualHeight;

    /// <summary>By how much the window and its list are lower than they were written.</summary>
    int m_cut;

    [SceneField] public Widget Fade { get; private set; } = null!;
    [SceneField] public Label Title { get; private set; } = null!;
    [SceneField] public Widget Window { get; private set; } = null!;

    /// <summary>The window grows with its message; only one that is longer than the screen is written smaller.</summary>
    public void FitTo(Label message)
    {
        if (m_usualHeight == 0) m_usualHeight = Window.Height;
        (message.Overflow, message.Alignment) = (LabelOverflow.ResizeHeight, LabelAlignment.Automatic);
        if (message.LineCount > MostCentredLines) message.Alignment = LabelAlignment.Left;
        var needed = (int)message.PrintedSize.Y + HeightWithoutMessage;
        Window.Height = Math.Clamp(needed, m_usualHeight, HighestWindow);
        if (needed > HighestWindow)
            (message.Overflow, message.Height) = (LabelOverflow.ShrinkContent, HighestWindow - HeightWithoutMessage);
    }

    public void FitToRows(int count) =>
        FitToList(Math.Max(count, 1) * Window.Node.GetComponentInChildren<WrapContent>(includeInactive: true)!.ItemSize);

    /// <summary>The window shrinks around a short list. The list's view stands in a node of its own, which follows the title.</summary>
    public void FitToList(float height)
    {
        var view = Window.Node.GetComponentInChildren<ScrollView>(includeInactive: true)!.Panel;
        var clip = view.BaseClip;
        var change = Math.Max((int)(clip.Height - 2 * view.Softness.Y - height), -m_cut);
        m_cut += change;
        Window.Height -= change;
        view.BaseClip = clip with { Y = clip.Y + change, Height = clip.Height - change };
        view.Transform.Parent!.LocalPosition -= new Vector3(0f, change / 2f, 0f);
    }
}
