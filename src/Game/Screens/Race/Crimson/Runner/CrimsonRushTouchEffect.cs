using Velda.Race;

namespace CrimsonRush;

/// <summary>The stroke that the player is drawing: its points, oldest first, and a tapering ribbon through them.</summary>
/// <remarks>Its node stands at the origin of the interface's world, whose units are those of all lengths here.</remarks>
public sealed class CrimsonRushTouchEffect : SceneComponent
{
    const int MostPoints = 127, SplineSteps = 4;

    [SceneField] MeshRenderer mRenderer = null!;
    [SceneField] Color mColor = Color.White;
    [SceneField] float mLineWidth = 0.04f, mMaxLength = 2f;

    /// <summary>The least movement that makes a point, and that from which a curve is laid between two.</summary>
    [SceneField] float mTouchPosMinLength = 0.01f, mInterpolLength = 0.1f;

    /// <summary>A point widens at the beginning of its life, and narrows at its end.</summary>
    [SceneField] float mVertexLifeTime = 0.3f, mVertexScaleUpTime = 0.1f, mVertexScaleDownTime = 0.1f;

    static readonly ushort[] s_indices =
        [.. Enumerable.Range(0, MostPoints + 1).SelectMany(static quad => ((int[])[0, 1, 2, 1, 3, 2]).Select(i => (ushort)(2 * quad + i)))];

    readonly List<TouchPoint> mPoints = new(MostPoints);
    readonly Vertex[] mVertexBuffer = new Vertex[2 * MostPoints + 4];
    Vector2 mPrevTouchPos, mPrevPrevTouchPos;
    bool mTouchPress;

    record struct TouchPoint(Vector2 World, float Life);

    /// <summary>The stroke was released, cleared or has faded.</summary>
    public Action? OnCancelled { get; set; }

    public int TouchPositionNum => mPoints.Count;

    /// <summary>What the last sample has added.</summary>
    public float LastTouchLength { get; private set; }

    public float MaxLength => mMaxLength;
    public bool IsMaxLength => Length >= MaxLength;
    public bool IsOverLength => Length > MaxLength;

    float Length
    {
        get
        {
            var length = 0f;
            for (var i = 1; i < mPoints.Count; i++) length += Vector2.Distance(mPoints[i - 1].World, mPoints[i].World);
            return length;
        }
    }

    public Vector2 GetTouchPositionWorld(int index) => index >= 0 && index < mPoints.Count ? mPoints[index].World : Vector2.Zero;

    /// <summary>Leads the stroke on to where the pointer is.</summary>
    public void UpdateTouchPosition(Vector2 world)
    {
        LastTouchLength = 0f;
        var moved = Vector2.Distance(world, mPrevTouchPos);
        if (!mTouchPress) mPoints.Clear();
        else if (moved < mTouchPosMinLength) return;

        // A pointer that rested until its stroke faded sets out from where it was.
        if (mTouchPress && mPoints.Count == 0) AddTouchPosition(mPrevTouchPos, mVertexLifeTime);
        if (mPoints.Count >= 2 && moved >= mInterpolLength) AddCurveTo(world);
        AddTouchPosition(world, mVertexLifeTime);
        if (IsOverLength) Trim();
        (mTouchPress, mPrevPrevTouchPos, mPrevTouchPos) = (true, mPrevTouchPos, world);
    }

    /// <summary>What is drawn fades; the next sample begins a new stroke.</summary>
    public void Release()
    {
        if (mTouchPress) OnCancelled.Call();
        (mTouchPress, LastTouchLength) = (false, 0f);
    }

    public void Clear()
    {
        Release();
        mPoints.Clear();
    }

    protected override void OnLateUpdate()
    {
        UpdateVertexLifeTime(RaceTimeManager.Exists && mTouchPress ? RaceTimeManager.Delta : Clock.Delta);
        var count = mPoints.Count < 2 ? 0 : UpdateVertexPosition();
        mRenderer.SetMesh(mVertexBuffer.AsSpan(0, count), s_indices.AsSpan(0, Math.Max(0, count - 2) * 3));
    }

    void AddCurveTo(Vector2 world)
    {
        var (spline, life) = (new CublicSpline(mPrevPrevTouchPos, mPrevTouchPos, world), mPoints[^1].Life);
        for (var step = 1f; step < SplineSteps; step++)
            AddTouchPosition(spline.Culc(step / SplineSteps), float.Lerp(life, mVertexLifeTime, step / SplineSteps));
    }

    void AddTouchPosition(Vector2 world, float life)
    {
        if (mPoints.Count > 0) LastTouchLength += Vector2.Distance(world, mPoints[^1].World);
        if (mPoints.Count == MostPoints) mPoints.RemoveAt(0);
        mPoints.Add(new(world, life));
    }

    /// <summary>Cuts off the tail beyond the greatest length, but nothing of what has just been drawn.</summary>
    void Trim()
    {
        var left = MathF.Max(mMaxLength, LastTouchLength);
        for (var i = mPoints.Count - 1; i > 0; i--)
        {
            var length = Vector2.Distance(mPoints[i].World, mPoints[i - 1].World);
            if (length > left)
            {
                mPoints[i - 1] = mPoints[i - 1] with { World = Vector2.Lerp(mPoints[i].World, mPoints[i - 1].World, left / length) };
                mPoints.RemoveRange(0, i - 1);
                return;
            }

            left -= length;
        }
    }

    void UpdateVertexLifeTime(float seconds)
    {
        for (var i = 0; i < mPoints.Count; i++) mPoints[i] = mPoints[i] with { Life = mPoints[i].Life - seconds };
        if (mPoints.RemoveAll(static point => point.Life <= 0f) > 0 && mPoints.Count == 0 && mTouchPress) OnCancelled.Call();
    }

    /// <returns>The number of vertices: two for each point, and two for each cap.</returns>
    int UpdateVertexPosition()
    {
        var (count, last, color) = (0, mPoints.Count - 1, mColor.ToBytes());
        for (var i = 0; i <= last; i++)
        {
            var (place, life) = mPoints[i];
            var direction = Unit(Unit(place - mPoints[Math.Max(i - 1, 0)].World) + Unit(mPoints[Math.Min(i + 1, last)].World - place));
            var width = MathF.Min(1f, MathF.Min((mVertexLifeTime - life) / mVertexScaleUpTime, life / mVertexScaleDownTime));
            var ahead = direction * mLineWidth / 2f * (i == 0 ? width / 4f : width);
            if (i == 0) AddPair(place - ahead, ahead, 0f);
            AddPair(place, ahead, 0.5f);
            if (i == last) AddPair(place + ahead, ahead, 1f);
        }

        return count;

        void AddPair(Vector2 middle, Vector2 ahead, float u)
        {
            var side = new Vector2(ahead.Y, -ahead.X);
            mVertexBuffer[count++] = new(middle + side, new(u, 1f), color);
            mVertexBuffer[count++] = new(middle - side, new(u, 0f), color);
        }

        static Vector2 Unit(Vector2 way) => way == Vector2.Zero ? way : Vector2.Normalize(way);
    }

    /// <summary>The natural cubic spline through three points.</summary>
    readonly struct CublicSpline(Vector2 first, Vector2 second, Vector2 third)
    {
        readonly Vector2 mBend = 3f * (first - 2f * second + third) / 4f;

        /// <param name="share">Of the way from the second to the third.</param>
        public Vector2 Culc(float share) => second + share * (third - second - 2f * mBend / 3f + share * (mBend - share * mBend / 3f));
    }
}
