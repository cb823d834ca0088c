/*
 * Turns taps and strokes into counted touches, verdicts, answers and gauge points. ListenToTouches
 * converts pixels to places on m_Screen; OnTap, OnTapBeside and OnSwipe drop what comes during a
 * pause or lock; Touch passes the rest to the awaited first touch or to AddDecisionPoint. That
 * judges the touch, starts the lock, counts and scores it, and lets the slayer answer. Score sends
 * out hearts, and the gauge grows as they land. In fever the verdict depends on the spot chosen by
 * HideTreasure.
 */
using static Velda.Puppet2DInputManager;
using Decision = TOUCH_SKINSHIP_DECISION_TYPE;
using Mode = TOUCH_SKINSHIP_MODE;
using Part = TOUCH_SKINSHIP_PARTS_TYPE;
using TouchType = TOUCH_SKINSHIP_TOUCH_TYPE;

namespace Velda;

// From a finger on the screen to a verdict, and to hearts that carry its points to the gauge.
partial class TouchSkinshipUIRoot
{
    /// <summary>Places are counted in its units, so that the size of the window doesn't matter.</summary>
    [SceneField] Transform m_Screen = null!;
    [SceneField] Camera m_UiCamera = null!;
    [SceneField] Transform m_HeartTarget = null!, m_LabelEffectPos = null!;
    [SceneField] float m_SwipeTriggerDistance = 4f;

    TouchInfo m_TouchInfo;
    TouchSkinshipSwipe? m_swipe;
    /// <summary>
    /// The touch counts are fractional because a stroke in fever adds only a share of a touch each
    /// time.
    /// </summary>
    float m_LockTimeCount, m_TotalTouchCount, m_RemainTouchCount;
    /// <summary>
    /// Hearts still on their way. Each one that arrives is taken off, even if its points no longer
    /// count.
    /// </summary>
    int m_HeartCount;

    /// <summary>In fever, the nearer a touch is to this hidden spot, the better.</summary>
    Vector2 m_TreasurePosition;

    bool IsFever => m_CurrentSkinshipMode == Mode.FEVER;

    bool TakesTouches => m_IsSkinshipStart && !m_IsSkinshipPause && !DialogBehaviour.ExistsActiveDialog;

    bool IsLocked => m_LockTimeCount > 0f;

    bool HasTouchesLeft => m_IsTutorial || m_RemainTouchCount > 0f;

    /// <summary>
    /// The trigger distance is meant for the default height: on a screen twice as high, 4 becomes 8
    /// pixels.
    /// </summary>
    void ListenToTouches() => m_Puppet2DRoot.Listen(
        m_SwipeTriggerDistance * ScreenSize.HEIGHT / ScreenSize.DEFAULT_HEIGHT,
        onTap: (part, pixel) => OnTap(part, PlaceOf(pixel)),
        onTapBeside: pixel => OnTapBeside(PlaceOf(pixel)),
        onSwipe: (part, pixel, status) =>
        {
            // In fever a stroke counts anywhere, before that only on the slayer.
            if (TakesTouches && IsFever == (part == Part.NONE)) OnSwipe(part, PlaceOf(pixel), status);
        });

    Vector2 PlaceOf(Vector3 pixel) => pixel.ScreenToTransformPoint(m_UiCamera, m_Screen).AsVector2();

    Vector3 WorldOf(Vector2 place) => m_Screen.ToWorld(new(place, 0f));

    bool IsOnTerminateButton(Vector2 place) =>
        m_TerminateButton.IsRunning && m_TerminateButton.GetComponent<BoxArea>()!.Contains(WorldOf(place).AsVector2());

    void OnTap(Part part, Vector2 place)
    {
        if (TakesTouches && !IsLocked) Touch(part, TouchType.TAP, place);
    }

    /// <summary>
    /// In fever this is judged like any tap, by its distance from the hidden spot. Before fever it
    /// costs a whole touch and earns no points, but it is ignored while a first touch is awaited.
    /// </summary>
    void OnTapBeside(Vector2 place)
    {
        if (IsFever) OnTap(Part.NONE, place);
        if (IsFever || !TakesTouches || IsLocked || m_awaitedTouch != TouchType.NONE || IsOnTerminateButton(place)) return;

        Count(1f);
        SetDisibleSelif();
    }

    void OnSwipe(Part part, Vector2 place, InputSwipeStatus status)
    {
        if (status == InputSwipeStatus.Down) m_swipe = new TouchSkinshipSwipe(place, TouchRules.SwipeTime(m_CurrentSkinshipMode), IsFever);
        // Angle mode goes off when the finger comes down and on again when it leaves.
        if (status != InputSwipeStatus.Move) m_Puppet2DRoot.SetAngleMode(status == InputSwipeStatus.Up);
        if (m_swipe is not { } swipe) return;

        if (swipe.Move(place, Clock.Delta, IsLocked) is { } scored) Touch(part, TouchType.SWIPE, scored);
        if (status != InputSwipeStatus.Up) return;

        m_swipe = null;
        // The lock is read anew: if Move has just scored in fever, the lock set by that touch
        // keeps this one from scoring in the same frame.
        if (swipe.End(IsLocked) is { } last) Touch(part, TouchType.SWIPE, last);
    }

    /// <summary>
    /// While a first touch is awaited, one of the other kind is dropped without being counted.
    /// </summary>
    void Touch(Part part, TouchType type, Vector2 place)
    {
        if (m_awaitedTouch == TouchType.NONE) AddDecisionPoint(part, type, place, null);
        else if (m_awaitedTouch == type) TakeFirstTouch(type, place);
    }

    /// <summary>
    /// The callback is passed on only outside fever, and not at all when the touch is refused at
    /// the top.
    /// </summary>
    void AddDecisionPoint(Part touched, TouchType type, Vector2 place, Action? onAnswered)
    {
        if (!HasTouchesLeft || IsOnTerminateButton(place)) return;

        var part = TouchRules.Fold(m_CurrentSkinshipMode, touched);
        var row = IsFever ? null : GetDecisionData(type, part);
        var decision = IsFever ? TouchRules.DecideFever(Vector2.Distance(place, m_TreasurePosition)) : row?.DecisionType ?? Decision.NONE;
        // Compared before Push replaces the last touch. Only a changed verdict lets the new line
        // override the voice.
        var isOtherDecision = decision != m_TouchInfo.DecisionType;
        m_TouchInfo = m_TouchInfo.Push(part, type, decision);
        m_LockTimeCount = TouchRules.LockTime(m_CurrentSkinshipMode);

        // With a limit of 3, the fourth equal touch in a row is a repeat. It scores as a failure,
        // while m_TouchInfo keeps the verdict of the row.
        var isRepeat = m_TouchInfo.IsRepeat && !IsFever;
        // If a fever stroke scores every 0.1 seconds and the lock lasts 0.5, each score is worth
        // 0.2 of a tap.
        var share = IsFever && type == TouchType.SWIPE ? TouchRules.FeverSwipeShare : 1f;
        // Strokes in fever score too often to be answered each time. Going from 3.9 to 4.1 touches
        // brings an answer; from 3.3 to 3.5 only a changed verdict does.
        var wholeTouches = (int)m_TotalTouchCount;
        Count(share);
        Score(isRepeat ? Decision.FAILURE : decision, share, WorldOf(place));

        if (!IsFever) TouchResponse(row, isRepeat, isOtherDecision, onAnswered);
        else if (isOtherDecision || (int)m_TotalTouchCount > wholeTouches) TouchResponseFever(decision, isOtherDecision);
    }

    /// <summary>
    /// Tension follows the gauge, so the same touch can earn another verdict as the gauge fills. No
    /// match gives null, which counts as NONE.
    /// </summary>
    TouchSkinshipDecisionMst? GetDecisionData(TouchType type, Part part) => Decisions.Find(row =>
        (row.SkinshipMode, row.TensionType, row.TouchType, row.PartsType) == (m_CurrentSkinshipMode,
            TouchRules.TensionAt(m_Gauge.Value), type, part));

    void Count(float touches) => (m_TotalTouchCount, m_RemainTouchCount) = (m_TotalTouchCount + touches, m_RemainTouchCount - touches);

    /// <summary>
    /// The gain is split evenly over the hearts: 6 points on a gauge of 100 with 3 hearts push 0.02
    /// each. Without hearts it is pushed at once.
    /// </summary>
    void Score(Decision decision, float share, Vector3 from)
    {
        var mode = m_CurrentSkinshipMode;
        var (points, hearts) = TouchRules.Score(mode, decision, share);
        var gain = (double)points / TouchRules.PointsOfMode;
        SoundOf(decision).Play();
        if (decision != Decision.NONE) m_EffectManager.CreateLabelObj(decision, m_LabelEffectPos.Position);
        if (hearts < 1) m_Gauge.Push(gain);

        m_HeartCount += hearts;
        for (var i = 0; i < hearts; i++) m_EffectManager.CreateHeartObj(i, decision, from, m_HeartTarget.Position, Arrive);

        void Arrive()
        {
            m_HeartCount--;
            // A heart may land after the mode has changed or the game has stopped. Its gain
            // belongs to the gauge it set out for, so it is dropped.
            if (mode != m_CurrentSkinshipMode || !m_IsSkinshipStart) return;

            m_Gauge.Push(gain / hearts);
            if (gain > 0) m_GaugeHeart.PlayAbsorbHeartEffect();
        }
    }

    static SoundDataKey SoundOf(Decision decision) => decision switch
    {
        Decision.CRITICAL => SoundDataKey.SE0401,
        Decision.GREAT => SoundDataKey.SE0402,
        Decision.SUCCESS => SoundDataKey.SE0403,
        Decision.FAILURE => SoundDataKey.SE0404,
        _ => SoundDataKey.SE0400,
    };

    /// <summary>In any cell of a grid that lies on the slayer, away from the edges of the screen.</summary>
    void HideTreasure()
    {
        // Cells are measured from the middle of the default screen: column 2, row 7 has its centre
        // at (80, 240) less half the screen size. Columns run from 2 to 14, rows from 7 to 24.
        const int Cell = 32, FirstRow = 7, Rows = 18, FirstColumn = 2, Columns = 13;
        var spots = (from row in Enumerable.Range(FirstRow, Rows)
                     from column in Enumerable.Range(FirstColumn, Columns)
                     let place = new Vector2(column + 0.5f, row + 0.5f) * Cell - ScreenSize.DEFAULT_SIZE / 2f
                     where m_Puppet2DRoot.IsHitModel(m_UiCamera.WorldToScreen(WorldOf(place)))
                     select place).ToList();
        // When no cell hits the model, the origin serves as the spot, so fever touches can still
        // be judged.
        m_TreasurePosition = spots.Count > 0 ? spots.ElementAtRandom() : Vector2.Zero;
    }
}
