namespace Velda.Race;

/// <summary>An area that tells taps from long presses, by the race's clock.</summary>
public sealed class BarrageEvent : SceneComponent, IPressHandler, IClickHandler
{
    public const float LONG_PRESS_TIME = 0.25f;

    bool mIsPress;
    bool mIsLongPress;
    EventTimer? mTimer;

    /// <summary>At the press, and again at the click.</summary>
    public event Action? OnPreClickEvent;

    /// <summary>Not after a long press.</summary>
    public event Action? OnClickEvent;

    /// <summary>In every frame of it.</summary>
    public event Action? OnLongPressEvent;
    public event Action? OnReleaseEvent;

    /// <summary>Without it the area knows only clicks.</summary>
    public void SetupLongPressMode() => mTimer = new EventTimer(LONG_PRESS_TIME, () => mIsLongPress = true);

    public void FlgReset() => mIsPress = mIsLongPress = false;

    public void AllReset()
    {
        FlgReset();
        OnPreClickEvent = OnClickEvent = OnLongPressEvent = OnReleaseEvent = null;
        mTimer = null;
    }

    public void OnPress(bool isDown)
    {
        if (mTimer == null) return;
        (isDown ? OnPreClickEvent : OnReleaseEvent).Call();
        mIsPress = isDown;
        if (!isDown) return;

        mIsLongPress = false;
        mTimer?.ReStart();
    }

    public void OnClick()
    {
        if (mIsLongPress) return;
        OnPreClickEvent.Call();
        OnClickEvent.Call();
    }

    protected override void OnUpdate()
    {
        if (!mIsPress) return;
        mTimer?.Update();
        if (mIsLongPress) OnLongPressEvent.Call();
    }
}
