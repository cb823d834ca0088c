/*
 * Follows one stroke through Exec: Began starts a check, Held runs Move, and another phase runs
 * End. Both return the next state, and after SUCCEED or FAILED nothing changes until the next
 * Began or Clear. Callers read the outcome from IsSlashed and GetSlashDirection.
 */
using Velda.Race;

namespace CrimsonRush;

/// <summary>Judges whether one stroke was a slash: straight, long and quick enough.</summary>
public sealed class CrimsonRushPlayerSlash : SceneComponent
{
    const float LeastPixels = 2f, CosineOfSharpestTurn = 0.5f;

    [SceneField] float mSlashReceptionTime = 0.5f, mSlashJudgeLength = 1f;

    SLASH_STATE mSlashState = SLASH_STATE.NONE;
    Vector2 mSlashDirection, mTouchPosBegin, mTouchPosPrev;
    Vector3 mWorldPosBegin;
    float mSlashRemainTime;

    enum SLASH_STATE { NONE = -1, CHECK, SUCCEED, FAILED }

    public bool IsSlashed => mSlashState == SLASH_STATE.SUCCEED;

    public Vector3 GetTouchBeginPosition() => mWorldPosBegin;
    public Vector2 GetSlashDirection() => IsSlashed ? mSlashDirection : Vector2.Zero;
    public void Clear() => (mSlashState, mSlashDirection) = (SLASH_STATE.NONE, Vector2.Zero);

    public void Exec(Vector3 world, Vector2 screen, TouchPhase phase)
    {
        if (phase == TouchPhase.Began)
        {
            (mSlashState, mSlashRemainTime, mSlashDirection) = (SLASH_STATE.CHECK, mSlashReceptionTime, Vector2.Zero);
            (mWorldPosBegin, mTouchPosBegin, mTouchPosPrev) = (world, screen, screen);
        }
        else if (mSlashState == SLASH_STATE.CHECK)
        {
            mSlashState = phase == TouchPhase.Held ? Move(screen) : End(world, screen);
        }
    }

    SLASH_STATE Move(Vector2 screen)
    {
        mSlashRemainTime -= RaceTimeManager.Exists ? RaceTimeManager.Delta : Clock.Delta;
        if (mSlashRemainTime < 0f) return SLASH_STATE.FAILED;
        // A shorter step leaves mTouchPosPrev alone, so slow movement adds up until it reaches 2
        // pixels and is judged.
        if (Vector2.Distance(screen, mTouchPosPrev) < LeastPixels) return SLASH_STATE.CHECK;
        var direction = Vector2.Normalize(screen - mTouchPosPrev);
        // The dot product of unit vectors is the cosine of the turn: 0.5 allows 60 degrees between
        // steps, while a right angle gives 0 and fails. The first step has nothing to compare
        // with.
        if (mSlashDirection != Vector2.Zero && Vector2.Dot(direction, mSlashDirection) < CosineOfSharpestTurn) return SLASH_STATE.FAILED;
        (mSlashDirection, mTouchPosPrev) = (direction, screen);
        return SLASH_STATE.CHECK;
    }

    SLASH_STATE End(Vector3 world, Vector2 screen)
    {
        if (Vector3.Distance(world, mWorldPosBegin) < mSlashJudgeLength) return SLASH_STATE.FAILED;
        // Replaces the last step's direction with that of the whole stroke.
        mSlashDirection = Vector2.Normalize(screen - mTouchPosBegin);
        return SLASH_STATE.SUCCEED;
    }
}
