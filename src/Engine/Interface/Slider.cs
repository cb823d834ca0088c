using System.Numerics;

namespace Velda.Engine;

/// <summary>A progress bar whose value the player sets by pressing or dragging it, or one of its widgets.</summary>
public class Slider : ProgressBar, IKeepsDrag, IPressHandler, IDragHandler
{
    public Action? DragFinished { get; set; }

    void IPressHandler.OnPress(bool isPressed) => OnTrackPressed(isPressed);

    void IDragHandler.OnDrag(Vector2 delta) => Follow();

    protected override void OnStart()
    {
        ListenTo(Background);
        ListenTo(Foreground);
        if (Thumb != null) ListenTo(Thumb);
    }

    void ListenTo(Component? part)
    {
        if (part == null || part.Node == Node) return;
        var listener = PointerListener.Of(part.Node);
        listener.Pressed += OnTrackPressed;
        listener.Dragged += _ => Follow();
    }

    void OnTrackPressed(bool isPressed)
    {
        if (!IsRunning) return;
        if (isPressed)
        {
            if (FindShare() is { } share) Grab(share);
            Follow();
        }
        else DragFinished?.Invoke();
    }

    void Follow()
    {
        if (IsRunning && FindShare() is { } share) Value = ValueAt(share);
    }

    /// <summary>A press began at a share of the track.</summary>
    private protected virtual void Grab(float share) { }

    private protected virtual float ValueAt(float share) => share;

    /// <summary>How far along the track the touch is.</summary>
    float? FindShare()
    {
        if (Pointer.Current is not { } contact || (Background ?? Foreground) is not { } track || track == null) return null;
        var place = track.Transform.ToLocal(contact.WorldPosition);
        var area = track.LocalArea;
        if (area.IsEmpty) return null;
        var share = IsHorizontal ? (place.X - area.X) / area.Width : (place.Y - area.Y) / area.Height;
        return IsInverted ? 1f - share : share;
    }
}
