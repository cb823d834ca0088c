namespace Velda.Engine;

/// <summary>A progress bar whose value the player sets by pressing or dragging it.</summary>
public class Slider : ProgressBar, IKeepsDrag
{
    public Action? DragFinished { get; set; }
}
