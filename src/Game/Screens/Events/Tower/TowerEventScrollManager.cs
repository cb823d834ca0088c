namespace Velda;

/// <summary>Moves the tower by its arrows, a floor for a tap and on while one is held, and lets the sky follow.</summary>
public class TowerEventScrollManager : SceneComponent
{
    /// <summary>The sign is that of the tower's own way, which goes against the arrow.</summary>
    enum DIRECTION { Up = -1, Down = 1 }

    /// <summary>So near to an end, an arrow has nowhere to lead.</summary>
    const float Slack = 8f;

    [SceneField] TowerEventBgScroll mBgScrollUI = null!;
    [SceneField] UIButtonEvent mUpArrow = null!;
    [SceneField] UIButtonEvent mDownArrow = null!;

    /// <summary>Blocks all touches from the click of an arrow to the end of its step.</summary>
    [SceneField] SceneNode mTouchGuard = null!;
    [SceneField] bool mCanLongPress = true;
    [SceneField] uint mScrollItemNum = 1;
    [SceneField] float mDuration = 0.2f;

    ScrollView mScrollView = null!;
    float mItemSize, mBottomLimit;
    DIRECTION? mHeld;
    (float From, float To)? mStep;
    float mStepTime;

    /// <summary>How far the tower has been scrolled from its top.</summary>
    float Offset => mScrollView.Transform.LocalPosition.Y;

    public void Follow(ScrollView view, int segments, float itemSize, float bgScrollSpeed)
    {
        (mScrollView, mItemSize, mBottomLimit) = (view, itemSize, MathF.Max(0f, segments * itemSize - view.Panel.LocalArea.Height));
        view.Scrolled += OnScrolled;
        OnScrolled();

        void OnScrolled()
        {
            mBgScrollUI.MoveTo(Offset * bgScrollSpeed);
            mUpArrow.SetActive(Offset > Slack);
            mDownArrow.SetActive(Offset < mBottomLimit - Slack);
        }
    }

    protected override void OnWake()
    {
        Bind(mUpArrow, DIRECTION.Up);
        Bind(mDownArrow, DIRECTION.Down);
    }

    protected override void OnUpdate()
    {
        if (Input.Touches.Count == 0) mHeld = null;
        if (mHeld is { } direction) BeginScroll(direction);
        if (mStep is var (from, to)) UpdateMove(from, to);
    }

    void Bind(UIButtonEvent arrow, DIRECTION direction)
    {
        arrow.OnBeginClick(() => mTouchGuard.SetActive(true));
        arrow.OnClick(() => BeginScroll(direction));
        if (mCanLongPress) arrow.OnLongPress(() => mHeld = direction);
    }

    void BeginScroll(DIRECTION direction)
    {
        if (mStep == null && !mScrollView.IsDragging)
        {
            mScrollView.StopMoving();
            (mStep, mStepTime) = ((Offset, Math.Clamp(Offset + (int)direction * mItemSize * mScrollItemNum, 0f, mBottomLimit)), 0f);
        }
        mTouchGuard.SetActive(mStep != null);
    }

    void UpdateMove(float from, float to)
    {
        mStepTime += Clock.Delta;
        mScrollView.MoveRelative(Vector3.UnitY * (float.Lerp(from, to, MathfUtils.SmoothStep(0f, mDuration, mStepTime)) - Offset));
        if (mStepTime < mDuration) return;
        mStep = null;
        mTouchGuard.SetActive(false);
    }
}

/// <summary>The endless sky behind the tower: tiles of one picture, one above the other.</summary>
public class TowerEventBgScroll : SceneComponent
{
    [SceneField] PictureWidget[] mTiles = [];

    public void CreateScrollUI(string textureName, Action onComp) =>
        TextureLoader.LoadTexture(TextureLoader.PATH_EVENT_TOP, textureName, texture =>
    {
        foreach (var tile in mTiles) tile.Texture = texture;
        onComp();
    }).AddTo(this);

    public void MoveTo(float y) => Transform.LocalPosition = new Vector3(0f, MathF.IEEERemainder(y, mTiles[0].Height), 0f);
}
