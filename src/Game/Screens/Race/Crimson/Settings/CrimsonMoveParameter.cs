namespace CrimsonRush;

/// <summary>The ways that crimsons go. The game uses the segments; the other kinds are only kept and edited.</summary>
public sealed class CrimsonMoveParameter
{
    /// <summary>The area in which the tools draw paths.</summary>
    public const float CALC_AREA_LEFT = -2.8f, CALC_AREA_TOP = 1f, CALC_AREA_RIGHT = 2.8f, CALC_AREA_BOTTOM = -2f, POSITION_Z = 10f;

    public const float CALC_AREA_WIDTH = 5.6f, CALC_AREA_HEIGHT = 3f, CALC_AREA_CENTER_X = 0f, CALC_AREA_CENTER_Y = -0.5f;
    const string JumpFromName = "新規 ジャンプ(下から）移動";

    [SceneField] public CrimsonMoveParameterSegments[] mSegments = [], mStraight = [], mSegmentsCeil = [];
    [SceneField] public CrimsonMoveParameterJumps[] mJump = [], mJumpFloor = [], mJumpCeil = [];

    public IReadOnlyList<CrimsonMoveParameterBase> PathsOf(BasicCrimson.MoveType type) => type switch
    {
        BasicCrimson.MoveType.Straight => mStraight,
        BasicCrimson.MoveType.Jump => mJump,
        BasicCrimson.MoveType.Segment => mSegments,
        BasicCrimson.MoveType.Floor => mJumpFloor,
        BasicCrimson.MoveType.CeilJump => mJumpCeil,
        BasicCrimson.MoveType.CeilSegment => mSegmentsCeil,
        _ => [],
    };

    public CrimsonMoveParameterSegments AddStraight() => Add(ref mStraight, "新規 直線移動", []);
    public CrimsonMoveParameterSegments AddSegments() => Add(ref mSegments, "新規 ジグザグ移動", []);
    public CrimsonMoveParameterSegments AddSegmentsFromCeil() => Add(ref mSegmentsCeil, "新規 ジグザグ（落下)移動", [0f]);
    public CrimsonMoveParameterJumps AddJump() => Add(ref mJump, "新規 ジャンプ移動", []);
    public CrimsonMoveParameterJumps AddJumpFromFloor() => Add(ref mJumpFloor, JumpFromName, []);
    public CrimsonMoveParameterJumps AddJumpFromCeil() => Add(ref mJumpCeil, JumpFromName, [0f]);

    public CrimsonMoveParameterSegments CopyStraight(CrimsonMoveParameterSegments path, string suffix = "") =>
        Copy(ref mStraight, path, suffix);

    public CrimsonMoveParameterSegments CopySegments(CrimsonMoveParameterSegments path, string suffix = "") =>
        Copy(ref mSegments, path, suffix);

    public CrimsonMoveParameterSegments CopySegmentsFromCeil(CrimsonMoveParameterSegments path, string suffix = "") =>
        Copy(ref mSegmentsCeil, path, suffix);

    public CrimsonMoveParameterJumps CopyJump(CrimsonMoveParameterJumps path, string suffix = "") => Copy(ref mJump, path, suffix);

    public CrimsonMoveParameterJumps CopyJumpFromFloor(CrimsonMoveParameterJumps path, string suffix = "") =>
        Copy(ref mJumpFloor, path, suffix);

    public CrimsonMoveParameterJumps CopyJumpFromCeil(CrimsonMoveParameterJumps path, string suffix = "") =>
        Copy(ref mJumpCeil, path, suffix);

    static CrimsonMoveParameterSegments Add(ref CrimsonMoveParameterSegments[] list, string name, float[] landings) =>
        Entries.addElement(ref list, new() { mName = name, mPosition = [Vector2.Zero], mLandY_FromCeil = landings, mNodes = [new()] });

    static CrimsonMoveParameterJumps Add(ref CrimsonMoveParameterJumps[] list, string name, float[] landings) =>
        Entries.addElement(ref list, new() { mName = name, mPosition = [Vector2.Zero], mLandY_FromCeil = landings, mJumps = [new()] });

    static T Copy<T>(ref T[] list, T source, string suffix) where T : CrimsonMoveParameterBase =>
        Entries.addElement(ref list, (T)(source.DeepCopy() with { mName = source.mName + suffix }));
}

/// <summary>What all paths have: where they begin, and a fall that may come first.</summary>
public record CrimsonMoveParameterBase
{
    [SceneField] public int mID;
    [SceneField] public string mName = "";
    [SceneField] public bool mIsEnable = true, mIsFall;

    /// <summary>One of these is drawn as the start.</summary>
    [SceneField] public Vector2[] mPosition = [];

    /// <summary>The speed is the way of a sixtieth of a second; the time is the rest after the landing.</summary>
    [SceneField] public float mInitialFallSpeed = 0.05f, mFallSyncTime = 0.1f, mGravityScale = 0.02f;

    /// <summary>One of these is drawn as the height of the landing.</summary>
    [SceneField] public float[] mLandY_FromCeil = [];

    public virtual CrimsonMoveParameterBase DeepCopy() => this with { mPosition = [.. mPosition], mLandY_FromCeil = [.. mLandY_FromCeil] };
}

/// <summary>A path from node to node.</summary>
public sealed record CrimsonMoveParameterSegments : CrimsonMoveParameterBase
{
    [SceneField] public CrimsonMoveNode[] mNodes = [];
    [SceneField] public bool mUseCubicInterpol = true;

    public override CrimsonMoveParameterSegments DeepCopy() =>
        (CrimsonMoveParameterSegments)base.DeepCopy() with { mNodes = Array.ConvertAll(mNodes, static node => node with { }) };
}

/// <summary>A place, counted from the path's start, and the seconds of the way there.</summary>
public sealed record CrimsonMoveNode
{
    [SceneField] public Vector2 position;
    [SceneField] public float time;
}

/// <summary>A path of leaps.</summary>
public sealed record CrimsonMoveParameterJumps : CrimsonMoveParameterBase
{
    [SceneField] public CrimsonMoveParameterJump[] mJumps = [];
    [SceneField] public float mTo, mSpeedFinish;
    [SceneField] public int mLoopJumpIndex, mIsResetYPositionWhenLoop = 1;

    public override CrimsonMoveParameterJumps DeepCopy() =>
        (CrimsonMoveParameterJumps)base.DeepCopy() with { mJumps = Array.ConvertAll(mJumps, static jump => jump with { }) };
}

public sealed record CrimsonMoveParameterJump
{
    [SceneField] public float mSpeed, mJumpF, mLandY;
}
