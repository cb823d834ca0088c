namespace Velda.Race;

/// <summary>
/// Where a runner is: a face on the course's bar, and for a rival out of sight a marker at the edge, with the metres to go.
/// </summary>
/// <remarks>The markers of a race stand side by side below one node, and learn of each other there.</remarks>
public sealed class RunnerUI : CachableSceneComponent
{
    /// <summary>How far beyond the edge a runner still counts as seen.</summary>
    public const float OFFSET_VALUE = 60f;
    public const float LARGE_SCALE = 1.2f;

    /// <summary>Between the markers of two lanes.</summary>
    const float LeastSpacing = 80f;
    const float HalfWidth = Screen.ReferenceWidth / 2f, HalfHeight = Screen.ReferenceHeight / 2f;

    [SceneField] SpriteWidget mNumberSprite = null!;
    [SceneField] SpriteWidget mArrow = null!;
    [SceneField] SpriteWidget mMinPositionSprite = null!;
    [SceneField] Label mDistanceLabel = null!;

    /// <summary>From the right edge; mirrored at the left one, like the places of the parts.</summary>
    [SceneField] Vector2 mOffsetPos;

    /// <summary>
    /// How low and how high the marker of the lane at 0 may stand. A zoom spreads the lanes: the markers stay clear of what is around them.
    /// </summary>
    [SceneField] Vector2 mHeights = new(-5f, 115f);
    [SceneField] Color mDistanceChangeColor = Color.Parse("F54545");
    int mRankNum;
    float mWorldX;
    int mShownDistance = -1;
    bool mIsPlayer;
    bool mIsDisable;
    bool mIsView;

    public enum DIRECTION { RIGHT, LEFT, NONE }

    public DIRECTION Direction { get; private set; } = DIRECTION.NONE;
    public bool IsNotScreen { get; private set; }

    /// <summary>Farther inwards than the marker when several line up.</summary>
    public Transform Face => mNumberSprite.Transform;

    RunnerUI[] Runners => field ??= Transform.Parent!.Node.GetComponentsInChildren<RunnerUI>(includeInactive: true);
    float Side => Direction == DIRECTION.LEFT ? -1f : 1f;

    public void SetRunnerNum(string spriteName)
    {
        mNumberSprite.SetSpriteName(spriteName);
        mMinPositionSprite.SetSpriteName(spriteName);
    }

    /// <param name="rate">0 at the start, 1 at the goal.</param>
    public void SetMinPosition(float rate) => mMinPositionSprite.SetLocalPositionX(CourseBar.X(rate));

    /// <param name="screen">In units of the interface, from its middle.</param>
    public void SetArrowPosition(Vector3 world, Vector3 screen, bool isPlayer, int rankNum)
    {
        (mWorldX, mRankNum, mIsPlayer) = (world.X, rankNum, isPlayer);
        var isBeside = !isPlayer && MathF.Abs(screen.X) > HalfWidth + OFFSET_VALUE;
        IsNotScreen = isBeside || !isPlayer && MathF.Abs(screen.Y) > HalfHeight;
        Direction = !isBeside ? DIRECTION.NONE : screen.X < 0f ? DIRECTION.LEFT : DIRECTION.RIGHT;
        // In a near view the fighters and their numbers reach the edges.
        Node.SetActive(isBeside && mIsView && !ProductionManager.VeldaRaceCamera.IsZoomedIn);
        if (!isBeside) return;
        var middle = world.Y * LeastSpacing;
        var height = Math.Clamp(screen.Y + mOffsetPos.Y, middle + mHeights.X, middle + mHeights.Y);
        this.SetLocalPosition(Side * (HalfWidth + mOffsetPos.X), height);
    }

    /// <summary>Whether the marker may show.</summary>
    public void SetNumberActive(bool isAllowed)
    {
        Node.SetActive(false);
        mIsView = isAllowed && !mIsDisable;
    }

    /// <summary>For the rest of the race.</summary>
    public void DisableNumber()
    {
        mIsDisable = true;
        SetNumberActive(false);
    }

    /// <summary>Nobody runs under this marker.</summary>
    public void ShowOffUI()
    {
        mMinPositionSprite.SetActive(false);
        DisableNumber();
    }

    protected override void OnLateUpdate()
    {
        // Several at one edge line up inwards, the nearest to the player innermost.
        var farther = 0;
        foreach (var other in Runners)
        {
            if (other.mIsPlayer) ShowDistanceTo(other);
            else if (other.Direction == Direction && (mRankNum - other.mRankNum) * Side > 0f) farther++;
        }
        mNumberSprite.SetLocalPositionX(-Side * farther * RaceSettings.Current.RunnerRankPositionX);
        Mirror(mArrow);
        Mirror(mDistanceLabel);
        mArrow.Flip = Side < 0f ? Flip.Horizontally : Flip.None;
    }

    void Mirror(Widget part) => part.SetLocalPositionX(Side * MathF.Abs(part.Transform.LocalPosition.X));

    void ShowDistanceTo(RunnerUI player)
    {
        var isNextToBeat = mRankNum == (player.mRankNum == 1 ? 2 : player.mRankNum - 1);
        mDistanceLabel.Color = isNextToBeat ? mDistanceChangeColor : Color.White;
        mDistanceLabel.Transform.LocalScale = new Vector3(new Vector2(isNextToBeat ? LARGE_SCALE : 1f), 1f);

        var metres = (int)MathF.Abs(player.mWorldX - mWorldX);
        if (metres != mShownDistance) mDistanceLabel.Text = $"{mShownDistance = metres}m";
    }
}
