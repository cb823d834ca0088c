namespace Velda;

/// <summary>Moves the tower by its arrows, a floor for a tap and on while one is held, and lets the sky follow.</summary>
public class TowerEventScrollManager : SceneComponent
{
    const float RepeatSeconds = 0.2f;

    /// <summary>So near to an end, an arrow has nowhere to lead.</summary>
    const float Slack = 8f;

    [SceneField] TowerEventBgScroll mBgScrollUI = null!;
    [SceneField] UIButtonEvent mUpArrow = null!;
    [SceneField] UIButtonEvent mDownArrow = null!;

    ScrollView mScrollView = null!;

    /// <summary>The direction of the arrow that is held; 0 for none.</summary>
    int mHeld;
    float mUntilRepeat;

    public void Follow(ScrollView view, float towerHeight, float bgScrollSpeed)
    {
        mScrollView = view;
        view.Scrolled += OnScrolled;
        OnScrolled();

        void OnScrolled()
        {
            var fromTop = view.Transform.LocalPosition.Y;
            mBgScrollUI.MoveTo(fromTop * bgScrollSpeed);
            mUpArrow.SetActive(fromTop > Slack);
            mDownArrow.SetActive(fromTop < towerHeight - view.Panel.LocalArea.Height - Slack);
        }
    }

    protected override void OnWake()
    {
        Bind(mUpArrow, 1);
        Bind(mDownArrow, -1);
    }

    protected override void OnUpdate()
    {
        if (mHeld == 0) return;
        if (Input.Touches.Count == 0) mHeld = 0;
        else if ((mUntilRepeat -= Clock.Delta) <= 0f) Step(mHeld);
    }

    void Bind(UIButtonEvent arrow, int direction)
    {
        arrow.OnClick(() => Step(direction));
        arrow.OnLongPress(() => (mHeld, mUntilRepeat) = (direction, 0f));
    }

    /// <summary>A notch of the wheel is a floor.</summary>
    void Step(int direction)
    {
        mUntilRepeat = RepeatSeconds;
        mScrollView.Scroll(direction);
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
