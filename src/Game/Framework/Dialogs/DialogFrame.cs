namespace Velda;

/// <summary>What all dialogs have in common: the dimmed screen, and the window with its title.</summary>
public class DialogFrame : SceneComponent
{
    /// <summary>What a window has besides its message, and the highest one that the screen has room for.</summary>
    const int HeightWithoutMessage = 228, HighestWindow = 920;

    /// <summary>A message with more lines is read more easily when they begin at the left.</summary>
    const int MostCentredLines = 5;

    int m_usualHeight;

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
}
