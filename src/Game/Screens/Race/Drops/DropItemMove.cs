/*
 * Flies a node from start to end over a curve with one control point and calls back once on
 * arrival; a subclass colours the spark and its trail. The stored callback doubles as the sign
 * that a flight is under way, so without it OnUpdate does nothing.
 */
namespace Velda.Race;

/// <summary>Carries its node along a bend, on the race clock.</summary>
public class DropItemMove : CachableSceneComponent
{
    const float MOVE_TIME = 0.5f;

    [SceneField] float mMoveTime = MOVE_TIME;

    readonly EventTimer mMoveTimer = new(0f);
    Vector3 mStartPos, mEndPos, mControlPos;
    Action? ObtainMoveCompletedFunc;

    public void StartPointMove(Vector3 startPos, Vector3 endPos, Vector3 controlPos, Action onCompleted)
    {
        (mStartPos, mEndPos, mControlPos, ObtainMoveCompletedFunc) = (startPos, endPos, controlPos, onCompleted);
        Transform.LocalPosition = startPos;
        mMoveTimer.ReStart(mMoveTime);
    }

    protected override void OnUpdate()
    {
        if (ObtainMoveCompletedFunc is not { } onCompleted) return;
        mMoveTimer.Update();
        Transform.LocalPosition = BezierCurve.Calculate(mStartPos, mControlPos, mEndPos, mMoveTimer.TimerRate);
        if (!mMoveTimer.IsEnd) return;
        // Cleared before the call, since the callback may start the next flight on this mover, and
        // clearing afterwards would wipe that one's callback.
        ObtainMoveCompletedFunc = null;
        onCompleted();
    }

    /// <summary>
    /// A flight cut short by disabling never reports its arrival, nor does it resume when the node
    /// is enabled again.
    /// </summary>
    protected override void OnDisabled() => ObtainMoveCompletedFunc = null;
}

/// <summary>A spark of a stone on its way to a skill button.</summary>
public class SkillBallMove : DropItemMove
{
    /// <summary>
    /// Indexed by COLOR_TYPE, so the order must stay red, green, blue.
    /// </summary>
    static readonly Color[] TrailColors = [Color.Parse("EC284D"), Color.Parse("D4F327"), Color.Parse("289CEC")];

    [SceneField] bool mIsLarge;
    [SceneField] SpriteWidget mSkillBallSprite = null!;
    [SceneField] ParticleSystem mTrackParticleSystem = null!;

    public void ChangeSprite(DropSkillBall.COLOR_TYPE color)
    {
        mSkillBallSprite.SetSpriteName(DropSkillBall.SpriteOf(color, mIsLarge));
        mTrackParticleSystem.StartColor = TrailColors[(int)color];
    }
}
