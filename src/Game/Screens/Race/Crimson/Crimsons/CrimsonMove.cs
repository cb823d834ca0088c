/*
 * Moves a crimson along a path of timed nodes. Update runs one stage per call: the delay, then a
 * fall and the wait after it if SetFall was called, then OnMoveUpdate until IsFinished.
 * CrimsonMoveSegment fills that last stage, switching between legs (UpdatePosition) and rests
 * (BeginIdle, UpdateIdle) as ReachNode passes the nodes. Both share mElapsedTime, and node
 * positions are offsets from mOrgPos, which a fall moves to the landing place.
 */
namespace CrimsonRush;

/// <summary>Works out where a crimson is: it waits for its turn, perhaps falls, and then goes the way of its kind.</summary>
public abstract class CrimsonMove
{
    const float GRAVITY_Y = 9.8f;
    const float StepsASecond = 60f;

    Vector2 mPrevPosition;
    float mLandPosY, mFallSpeed, mFallSyncTime, mFallGravityScale;

    /// <summary>
    /// Move comes first and so is the default: a path without SetFall starts moving once its delay
    /// is over.
    /// </summary>
    public enum State { Move, Wait, Fall }

    public Vector2 Position { get; protected set; }
    public State MoveState { get; private set; }
    public bool IsFinished { get; protected set; }
    public float DelayTime { get; set; }

    /// <summary>It is asked to leave.</summary>
    public bool IsExit { get; set; }

    /// <summary>It stays, whatever it is asked.</summary>
    public bool IsNotExit { get; set; }

    /// <summary>It strays while it rests.</summary>
    public bool IsIdleMove { get; set; }

    /// <summary>The step of the last update.</summary>
    public Vector2 GetMoveVector() => Position - mPrevPosition;

    public void Update(float seconds)
    {
        mPrevPosition = Position;
        if (DelayTime > 0f) DelayTime -= seconds;
        else if (MoveState != State.Move) UpdateFall(seconds);
        else if (!IsFinished) OnMoveUpdate(seconds);
    }

    protected abstract void OnMoveUpdate(float seconds);
    protected abstract void OnFallEnded();

    protected void SetFall(float landY, float initialSpeed, float syncTime, float gravityScale) =>
        (MoveState, mLandPosY, mFallSpeed, mFallSyncTime, mFallGravityScale) = (State.Fall, landY, initialSpeed, syncTime, gravityScale);

    void UpdateFall(float seconds)
    {
        if (MoveState == State.Fall)
        {
            mFallSpeed += GRAVITY_Y * mFallGravityScale * seconds;
            // The speed is in units per sixtieth of a second: 0.1 covers 6 units in a second. Max
            // returns mLandPosY itself at the end, so the exact comparison below holds.
            Position = Position with { Y = MathF.Max(mLandPosY, Position.Y - mFallSpeed * seconds * StepsASecond) };
            if (Position.Y == mLandPosY) MoveState = State.Wait;
        }
        else if ((mFallSyncTime -= seconds) < 0f)
        {
            MoveState = State.Move;
            OnFallEnded();
        }
    }
}

/// <summary>Goes from node to node, and rests on each but the last.</summary>
public sealed class CrimsonMoveSegment : CrimsonMove
{
    static readonly Vector2[] s_directions = [Vector2.UnitX, Vector2.UnitY, -Vector2.UnitX, -Vector2.UnitY];

    readonly CrimsonMoveParameterSegments mParam;
    readonly CrimsonRushAppearSettings mGroup;
    readonly Vector2 m_offset;
    Vector2 mOrgPos, mIdleDirection;
    int mSegmentIndex, mCount;
    float mElapsedTime;
    bool mIsIdle;

    /// <summary>
    /// Without nodes it is finished from the start, so Update never reaches the code that indexes
    /// them. GetEnterTime still needs one.
    /// </summary>
    public CrimsonMoveSegment(CrimsonMoveParameterSegments path, CrimsonRushAppearSettings group, Vector2 offset)
    {
        (mParam, mGroup, m_offset, IsFinished) = (path, group, offset, path.mNodes.Length == 0);
        if (path.mPosition.Length > 0) Position = mOrgPos = RandomUtils.Random(path.mPosition) + offset;
        if (path is { mIsFall: true, mLandY_FromCeil.Length: > 0 })
            SetFall(RandomUtils.Random(path.mLandY_FromCeil), path.mInitialFallSpeed, path.mFallSyncTime, path.mGravityScale);
    }

    /// <summary>On its way in or out, where nothing can cut it.</summary>
    public bool IsEnterExit { get; private set; } = true;

    public bool IsAppearSync => mSegmentIndex < 1;
    public bool GoesRight => mParam.mNodes is [{ position.X: > 0f }, ..];

    /// <summary>
    /// With 3 nodes, 2 turns and 0.5 seconds a turn, this is 2 seconds; the last node has no rest.
    /// </summary>
    public float GetIdleTime() => (mParam.mNodes.Length - 1) * mGroup.mIdleTurnNum * mGroup.mIdleTurnTime;
    public float GetEnterTime() => mParam.mNodes[0].time;

    /// <summary>The same path from its beginning, with a start and a landing drawn anew.</summary>
    public CrimsonMoveSegment Again() => new(mParam, mGroup, m_offset) { IsIdleMove = IsIdleMove };

    Vector2 LastNode => mSegmentIndex == 0 ? mOrgPos : mOrgPos + mParam.mNodes[mSegmentIndex - 1].position;

    protected override void OnFallEnded() => mOrgPos = Position;

    protected override void OnMoveUpdate(float seconds)
    {
        mElapsedTime += seconds;
        if (mIsIdle) UpdateIdle();
        else UpdatePosition();
    }

    void UpdatePosition()
    {
        // At most one node is reached in an update, and surplus time is carried on. If it already
        // covers the next leg, the share below is 1 or more and the place waits for the next
        // update.
        if (mElapsedTime >= mParam.mNodes[mSegmentIndex].time) ReachNode();
        if (IsFinished || mIsIdle) return;
        var node = mParam.mNodes[mSegmentIndex];
        var share = mElapsedTime / node.time;
        if (share >= 1f) return;
        if (mParam.mUseCubicInterpol) share = MathfUtils.Hermite(0f, 1f, share);
        Position = Vector2.Lerp(LastNode, mOrgPos + node.position, share);
    }

    void ReachNode()
    {
        mElapsedTime -= mParam.mNodes[mSegmentIndex++].time;
        IsEnterExit = IsFinished = mSegmentIndex == mParam.mNodes.Length;
        if (!IsFinished && (mGroup.mIdleTurnNum > 0 || mGroup.mIdleTurnTime > 0f)) BeginIdle();
    }

    void BeginIdle()
    {
        (mIsIdle, mCount, Position) = (true, 0, LastNode);
        mIdleDirection = RandomUtils.Random(s_directions);
    }

    void UpdateIdle()
    {
        if (mElapsedTime >= mGroup.mIdleTurnTime)
        {
            mCount++;
            mElapsedTime -= mGroup.mIdleTurnTime;
            mIdleDirection = RandomUtils.Random(s_directions);
        }

        // IsExit changes the path only during a rest, so a crimson asked to leave on a leg goes on
        // to its next rest and cuts that short. IsNotExit overrides both the count and the
        // request.
        if ((mCount >= mGroup.mIdleTurnNum || IsExit) && !IsNotExit)
        {
            (mIsIdle, mElapsedTime, Position) = (false, 0f, LastNode);
            IsEnterExit = mSegmentIndex == mParam.mNodes.Length - 1;
        }
        else if (IsIdleMove && mGroup.mIdleTurnTime > 0f)
        {
            // Goes from 0 to 1 and back over a turn: 0.5 at a quarter of the time, 1 at half. A
            // turn begins and ends on the node, so a new direction makes no jump.
            var thereAndBack = 1f - MathF.Abs(2f * mElapsedTime / mGroup.mIdleTurnTime - 1f);
            Position = LastNode + mIdleDirection * mGroup.mIdleDistance * thereAndBack;
        }
    }
}
