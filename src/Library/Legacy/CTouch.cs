using System.Numerics;
using Velda.Engine;

namespace DvkLibrary;

/// <summary>What the single pointer did in this frame.</summary>
public enum TCH_STATE
{
    NONE = 0,
    PUSH = 1,
    KEEP = 2,
    RELEASE = 3,
}

public delegate void TouchEventHandler();

/// <summary>
/// Follows one pointer, a finger or the mouse: presses, drags and flicks. Its owner calls <see cref="process"/> once a
/// frame, before anything reads the state. Lengths and places on the screen are those of the screen camera, y down.
/// </summary>
public static class CTouch
{
    const int NotDragging = -1;
    const float FlickStraightness = 0.75f;

    static float FLICK_LEN = 5;
    static float DRAG_LEN = 30;
    static Camera? mScreenCam;
    static bool mIsTchNow;
    static bool mIsTchMouseNow;
    static TCH_STATE mState;
    static Vector2 mPosNow;
    static Vector2 mScrPosNow;
    static Vector2 mScrPosPush;
    static Vector2 mScrPosDelta;
    static int mDragFrameCnt = NotDragging;

    public static event TouchEventHandler? OnTouchPressEvent;

    public static event TouchEventHandler? OnTouchReleaseEvent;

    public static void setParam(float flick_len, float drag_len, Camera? screen_cam)
    {
        FLICK_LEN = flick_len;
        DRAG_LEN = drag_len;
        setScreenCamera(screen_cam);
    }

    public static void setScreenCamera(Camera? cam) => mScreenCam = cam;

    public static void process()
    {
        var finger = TheOnlyFinger();
        var mouse = FindTouch(Input.MouseId);
        mPosNow = finger?.Position ?? Input.MousePosition;
        var before = mScrPosNow;
        mScrPosNow = ToScreen(mPosNow);
        mScrPosDelta = mScrPosNow - before;
        mState = TCH_STATE.NONE;

        if (!mIsTchNow && (finger is not null || mouse?.Phase == TouchPhase.Began)) Press(isMouse: finger is null);
        else if (mIsTchNow && (mIsTchMouseNow || finger?.Phase is TouchPhase.Began or TouchPhase.Held)) Hold();

        if (mIsTchNow && (finger?.Phase == TouchPhase.Ended || mouse?.Phase == TouchPhase.Ended)) Release();
    }

    public static TCH_STATE getTouchState() => mState;

    public static bool isTouchNone() => mState == TCH_STATE.NONE;

    public static bool isTouchPush() => mState == TCH_STATE.PUSH;

    public static bool isTouchKeep() => mState == TCH_STATE.KEEP;

    public static bool isTouchRelease() => mState == TCH_STATE.RELEASE;

    /// <summary>The pointer was released in motion.</summary>
    public static bool isFlick() => isFlick(FLICK_LEN);

    public static bool isFlick(float flickLen) => isTouchRelease() && getScrPosDeltaLen() >= flickLen;

    /// <summary>1 to the right, -1 to the left, 0 for no flick or one that is not level.</summary>
    public static int getFlickDirX() => FlickAlong(mScrPosDelta.X);

    /// <summary>1 up, -1 down, 0 for no flick or one that is not upright.</summary>
    public static int getFlickDirY() => FlickAlong(-mScrPosDelta.Y);

    /// <summary>The last press has become a drag; it stays so after the release.</summary>
    public static bool isDragMode() => mDragFrameCnt != NotDragging;

    public static bool isDrag() => isDragMode() && isTouchKeep();

    /// <summary>Frames since the drag began, or -1.</summary>
    public static int getDragFrameCnt() => mDragFrameCnt;

    /// <summary>In pixels.</summary>
    public static Vector3 getPosNow() => new(mPosNow, 0);

    public static Vector3 getScreenPosition() => new(mScrPosNow, 0);

    /// <summary>The place of a pixel; zero without a screen camera.</summary>
    public static Vector3 getScreenPosition(Vector3 tch_pos)
    {
        if (mScreenCam == null) return Vector3.Zero;
        var world = mScreenCam.ScreenToWorld(new Vector2(tch_pos.X, tch_pos.Y));
        return world with { Y = -world.Y };
    }

    /// <summary>The way since the last frame.</summary>
    public static Vector3 getScrPosDelta() => new(mScrPosDelta, 0);

    public static float getScrPosDeltaLen() => mScrPosDelta.Length();

    static void Press(bool isMouse)
    {
        mIsTchNow = true;
        mIsTchMouseNow = isMouse;
        mState = TCH_STATE.PUSH;
        mScrPosPush = mScrPosNow;
        mScrPosDelta = Vector2.Zero;
        mDragFrameCnt = NotDragging;
        OnTouchPressEvent?.Invoke();
    }

    static void Hold()
    {
        mState = TCH_STATE.KEEP;
        if (isDragMode() || Vector2.Distance(mScrPosPush, mScrPosNow) >= DRAG_LEN) mDragFrameCnt++;
    }

    static void Release()
    {
        mIsTchNow = false;
        mIsTchMouseNow = false;
        mState = TCH_STATE.RELEASE;
        OnTouchReleaseEvent?.Invoke();
    }

    static int FlickAlong(float way) => isFlick() && MathF.Abs(way) >= FlickStraightness * getScrPosDeltaLen() ? MathF.Sign(way) : 0;

    static Vector2 ToScreen(Vector2 pixel)
    {
        var place = getScreenPosition(new Vector3(pixel, 0));
        return new Vector2(place.X, place.Y);
    }

    static Touch? TheOnlyFinger()
    {
        Touch? finger = null;
        foreach (var touch in Input.Touches)
        {
            if (touch.Id == Input.MouseId) continue;
            if (finger is not null) return null;
            finger = touch;
        }
        return finger;
    }

    static Touch? FindTouch(int id)
    {
        foreach (var touch in Input.Touches)
            if (touch.Id == id) return touch;
        return null;
    }
}

/// <summary>Queries of the touches.</summary>
public static class InputUtils
{
    /// <summary>How far the first touch moved since the last frame, in pixels.</summary>
    public static Vector2 MovedDeltaPosition => Input.Touches.Count > 0 ? Input.Touches[0].Delta : Vector2.Zero;
}
