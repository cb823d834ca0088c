namespace Velda.Race;

/// <summary>Lets the first finger tap things on the course.</summary>
public class RaceTapManager : SceneComponent
{
    [SceneField] Camera mRaceCamera = null!;

    /// <summary>They cover the course. Buttons, menus and whatever else lies over them keep their touches.</summary>
    [SceneField] BarrageEvent[] mCourseAreas = [];

    protected override void OnUpdate()
    {
        if (Pointer.Contacts is not [{ Pressed: { } pressed } finger, ..] || !IsCourse(pressed)) return;
        var point = mRaceCamera.ScreenToWorld(finger.Position);
        foreach (var area in Triggers.AtPoint(new(point.X, point.Y), Layers.Mask(RaceLayers.Fighters)))
        {
            if (area.GetComponent<RaceTapEvent>() is not { } tapped) continue;
            tapped.CallTapEvent();
            return;
        }
    }

    bool IsCourse(SceneNode pressed)
    {
        foreach (var area in mCourseAreas)
            if (area.Node == pressed) return true;
        return false;
    }
}

/// <summary>Something on the course that can be tapped, within the box on its node.</summary>
public class RaceTapEvent : CachableSceneComponent
{
    Action? mTapEvent;
    Action? mTapEventOnce;

    public void SetTapEvent(Action? action) => mTapEvent = action;
    public void SetTapEventOnce(Action? action) => mTapEventOnce = action;
    public void SetColliderSize(float x, float y) => GetComponent<BoxTrigger>()?.Size = new(x, y);

    public void CallTapEvent()
    {
        var once = mTapEventOnce;
        mTapEventOnce = null;
        mTapEvent.Call();
        once.Call();
    }
}
