namespace Velda.Race;

/// <summary>Moves a fighter: along its lane, up to an opponent, in a dash. Its owner calls one of the updates in a frame.</summary>
public sealed class Mover : CachableSceneComponent
{
    public const float DEFAULT_LANE_BASE = 1f;
    public const float DEFAULT_LANE_OFFSET = -1f;

    /// <summary>A dash loses its resistance this often in a second, so that it carries as far at any frame rate.</summary>
    const float DashStepsASecond = 60f;

    IReadOnlyList<Vector3> mMovePath = [];
    int mCurLane;
    Tween? mMoveTweener;

    /// <summary>Where it stops for a battle; 0 for nowhere.</summary>
    float mBattleTargetX;
    Vector3 mBetweenTargetPos;
    float mDashDirection;
    float mDashPower;
    bool mIsDecele;
    Action? mPathMoveCompleated;

    public float FixSpeed { get; set; } = RaceSettings.Current.DefaultCharaSpeed;

    /// <summary>Buffs and the like; they count only while it runs the course.</summary>
    public float SpeedCoefficient { get; set; } = 1f;

    /// <summary>Falls from 1 while it brakes.</summary>
    public float ActionCoefficient { get; set; } = 1f;

    /// <summary>1 for those who face right, -1 for enemies.</summary>
    public float MainDirection { get; set; }
    public float Speed => FixSpeed * SpeedCoefficient * ActionCoefficient;
    public float ActionSpeed => FixSpeed * ActionCoefficient;
    public Transform Trans => Transform;
    public Vector3 Position { get => Transform.LocalPosition; set => Transform.LocalPosition = value; }

    /// <summary>The point of the path that it is heading for.</summary>
    public int PathIndex { get; private set; }

    public bool IsPathMove() => mMovePath.Count > 0;

    public void SetFixSpeed(float speed) => FixSpeed = speed;

    public void AllReset()
    {
        ResetMove();
        (SpeedCoefficient, PathIndex) = (1f, 0);
    }

    public void ResetMove() => (mIsDecele, mDashPower, ActionCoefficient, mBattleTargetX) = (false, 0f, 1f, 0f);

    public void SetTracePath(IReadOnlyList<Vector3> path, int index = 0)
    {
        mMovePath = path;
        DoPathPos(index);
        SetPathIndex(index + 1);
    }

    public void SetTraceLane(int lane)
    {
        mCurLane = Math.Clamp(lane, 1, 4);
        PositionReset();
    }

    public void PositionReset() => SetTracePath(mMovePath);

    public void SetPathIndex(int index) => PathIndex = SafeValue(index);

    public void DoPathPos(int index)
    {
        if (IsPathMove()) Position = PointAt(SafeValue(index));
    }

    public void SetPathMoveEvent(Action? onCompleted) => mPathMoveCompleated = onCompleted;

    public void StartBattleBrake(Vector3 battlePos) => (mBattleTargetX, mIsDecele) = (battlePos.X, true);

    public void StartBattlePiointMove(Vector3 battlePos) => mBattleTargetX = battlePos.X;

    public void DoPathMove()
    {
        if (!IsPathMove()) return;
        var goal = PointAt(PathIndex);
        if (mBattleTargetX > 0f) TargetMove(goal with { X = mBattleTargetX });
        else PathMove(goal);
    }

    public void StartBetweenMove(Vector3 targetPos) => mBetweenTargetPos = targetPos;

    public void UpdateBetweenMove() => MoveTowards(mBetweenTargetPos, ActionSpeed);

    /// <summary>A dash, or a knock back: it begins at this speed and dies away.</summary>
    public void StartQuickaStepMove(Vector3 direct, float firstPower)
    {
        ResetMove();
        (mDashDirection, mDashPower) = (direct.X, firstPower);
    }

    public void UpdatetQuickaStepMove()
    {
        if (mDashPower <= 0f) return;
        var seconds = RaceTimeManager.Delta;
        mDashPower = Math.Clamp(mDashPower - RaceSettings.Current.DefaultCharaDashRegist * DashStepsASecond * seconds, 0f, 999f);
        Position += new Vector3(mDashDirection * mDashPower * seconds, 0f, 0f);
    }

    public void StartKnockBackMove(Vector3 direct, float firstPower) => StartQuickaStepMove(direct, firstPower);

    public void UpdateKnockBackMove() => UpdatetQuickaStepMove();

    /// <summary>On the engine's clock: productions move fighters while the race stands still.</summary>
    public void StartTweenerMove(Vector3 target, float time, Action? onCompleted)
    {
        mMoveTweener?.Kill();
        mMoveTweener = Tween.Move(Transform, target, time, isLocal: false).OnComplete(() => onCompleted.Call());
    }

    public void CalcActionCoefficient(float change) =>
        ActionCoefficient = Math.Clamp(ActionCoefficient + RaceTimeManager.Delta * change, 0f, 1f);

    /// <summary>Heads for the first point that is still ahead.</summary>
    public void CalcPathCheck()
    {
        for (var i = PathIndex; i < mMovePath.Count; i++)
        {
            if (mMovePath[i].X <= Position.X) continue;
            PathIndex = i;
            return;
        }
    }

    int SafeValue(int index) => Math.Max(0, Math.Min(index, mMovePath.Count - 1));

    Vector3 PointAt(int index) => mMovePath[index] + new Vector3(0f, DEFAULT_LANE_BASE + DEFAULT_LANE_OFFSET * (mCurLane - 1), 0f);

    void PathMove(Vector3 goal)
    {
        if (Position == goal && PathIndex >= mMovePath.Count - 1)
        {
            var arrived = mPathMoveCompleated;
            mPathMoveCompleated = null;
            arrived.Call();
            return;
        }

        // The faster it runs, the earlier it turns to the next point.
        if (Vector3.DistanceSquared(Position, goal) < Speed) SetPathIndex(PathIndex + 1);
        MoveTowards(goal, Speed);
    }

    void TargetMove(Vector3 goal)
    {
        if (mIsDecele) CalcActionCoefficient(-RaceSettings.Current.DefaultCharaDecele);
        if (Position == goal)
        {
            ActionCoefficient = 0f;
            CalcPathCheck();
        }
        MoveTowards(goal, ActionSpeed);
    }

    void MoveTowards(Vector3 goal, float speed)
    {
        var (way, step) = (goal - Position, speed * RaceTimeManager.Delta);
        Position = way.Length() <= step ? goal : Position + Vector3.Normalize(way) * step;
    }
}
