/*
 * Counts taps in OnTouch and turns the count into the size of the cheer display in OnUpdate, frame
 * by frame. Once the display is full, or the taps have stopped for too long, a closing animation
 * plays and further taps are ignored. ResetCheer, handed to that animation as its callback, clears
 * the count so that the next tap can begin anew.
 */
namespace Velda.Race;

/// <summary>Five quick taps on the course grow into a cheer; a pause lets it die.</summary>
public sealed class CheerSystem : SceneComponent
{
    public const int CHEER_EVENT_COUNT = 5;
    public const float CHEER_NEXT_TIME = 0.5f;
    public const float CHEER_WAIT_TIME = 1f;
    public const float VIEW_SPACE_Y = 50f;

    [SceneField] CheerUI mCheerUI = null!;
    int mCheerCount;
    bool mIsCheerProduction;
    float mCurCheerScale;
    double mCurTapTimer;

    float SinceLastTap => (float)(Clock.Now - mCurTapTimer);

    public static bool CheckTouchPoint(Vector2 pos) => pos is { X: >= -280f and <= 280f, Y: >= -203f and <= 214f };

    /// <summary>Until this is called, taps are not heard.</summary>
    public void Setup() => TouchUtil.TouchStream.Where(static touch => touch.Phase == TouchPhase.Began).Subscribe(OnTouch).AddTo(this);

    public void SetCheerEnable(bool isEnabled)
    {
        if (!isEnabled) ResetCheer();
    }

    public void OnTouch(Touch touch)
    {
        // From pixels to units around the middle of the screen: at 1000 by 2000 with a reference
        // height of 1000, a touch at (600, 1200) becomes (50, 100).
        var place = (touch.Position - new Vector2(Screen.Width, Screen.Height) / 2f) * Screen.ReferenceHeight / Screen.Height;
        if (ProductionManager.Instance?.IsSpecialProduction == true || mIsCheerProduction) return;
        if (!CheckTouchPoint(place) || mCheerCount >= CHEER_EVENT_COUNT) return;

        if (mCheerCount++ == 0)
        {
            // Only the first tap places the display, a little off the finger and kept within
            // bounds: a tap at Y 200 would give 250 and is held at 189.
            mCheerUI.SetLocalPosition(Math.Clamp(place.X, -170f, 170f), Math.Clamp(place.Y + VIEW_SPACE_Y, -178f, 189f));
            mCheerUI.Transform.LocalScale = Vector3.UnitZ;
            mCheerUI.SetActive(true);
        }
        mCurTapTimer = Clock.Now;
    }

    public void ResetCheer()
    {
        mCheerUI.SetActive(false);
        (mCheerCount, mCurCheerScale, mIsCheerProduction) = (0, 0f, false);
    }

    protected override void OnUpdate()
    {
        if (mCheerCount == 0 || mIsCheerProduction) return;
        // The goal is the share of taps made, 0.6 after three, and is reached at the latest half a
        // second after the last tap. Only the fifth tap makes the goal 1.
        mCurCheerScale = float.Lerp(mCurCheerScale, (float)mCheerCount / CHEER_EVENT_COUNT, Math.Min(1f, SinceLastTap / CHEER_NEXT_TIME));
        mCheerUI.Transform.LocalScale = new Vector3(mCurCheerScale, mCurCheerScale, 1f);

        // Set before either animation starts, so that this method does not start it again in the
        // next frame.
        mIsCheerProduction = mCurCheerScale >= 1f || SinceLastTap >= CHEER_WAIT_TIME;
        if (mCurCheerScale >= 1f) mCheerUI.PlayCheerUI((CheerUI.CHEER_TYPE)RandomUtils.Range((int)CheerUI.CHEER_TYPE.Num), ResetCheer);
        else if (mIsCheerProduction) mCheerUI.PlayFailureCheerUI(ResetCheer);
    }
}
