namespace Velda;

/// <summary>Two buttons that step a horizontal list by an item; held down, they go on. At an end of the list its button hides.</summary>
public class UIScrollByArrow : SceneComponent
{
    const string PATH_SETTINGS = "UI/MultilineScrollUI/UIScrollArrowSettings";

    [SceneField] UIButtonEvent mLeftArrow = null!;
    [SceneField] UIButtonEvent mRightArrow = null!;
    [SceneField] ScrollView mScrollView = null!;
    [SceneField] WrapContent mWrapContent = null!;

    /// <summary>The list ends with its first or last item in the middle of the view, as a choice of slayers does.</summary>
    [SceneField] bool mCentersEnds;

    UIScrollArrowSettings? mSettings;
    IDisposable? m_load;
    TweenScrollViewPosition? m_step;

    /// <summary>The button that steps on by itself.</summary>
    UIButtonEvent? m_held;

    bool IsMoving => m_step != null && m_step.Enabled;

    protected override void OnWake()
    {
        mLeftArrow.OnClick(() => Step(mLeftArrow));
        mRightArrow.OnClick(() => Step(mRightArrow));
        mLeftArrow.OnLongPress(() => m_held = mLeftArrow);
        mRightArrow.OnLongPress(() => m_held = mRightArrow);
    }

    protected override void OnEnabled()
    {
        mScrollView.Scrolled += ShowArrows;
        ShowArrows();
    }

    protected override void OnDisabled()
    {
        mScrollView.Scrolled -= ShowArrows;
        m_held = null;
    }

    protected override void OnUpdate()
    {
        if (IsMoving) m_step!.Duration += mSettings!.Friction * Clock.Delta;
        else if (m_held != null && m_held.mPressTrigger.CurrentValue) Step(m_held);
        else m_held = null;
    }

    /// <summary>To the next place at which an item begins; not while the list still runs on.</summary>
    void Step(UIButtonEvent arrow)
    {
        if (IsMoving || mScrollView.IsDragging || mScrollView.CurrentMomentum != Vector3.Zero) return;
        if (mSettings == null)
        {
            // The first step waits for them.
            m_load ??= Loader.Load<UIScrollArrowSettings>(PATH_SETTINGS, settings =>
            {
                mSettings = settings;
                Step(arrow);
            }).AddTo(this);
            return;
        }
        var (before, after) = GetWays();
        var passed = before / mWrapContent.ItemSize;
        var way = arrow == mRightArrow
            ? Math.Min((MathF.Floor(passed + 0.01f) + 1f) * mWrapContent.ItemSize - before, after)
            : Math.Max((MathF.Ceiling(passed - 0.01f) - 1f) * mWrapContent.ItemSize - before, -before);
        m_step = TweenScrollViewPosition.Begin(mScrollView.Node, mSettings.Duraution,
            mScrollView.Transform.LocalPosition - new Vector3(way, 0f, 0f));
        m_step.Method = TweenMethod.EaseInOut;
    }

    /// <summary>How far it is to each end.</summary>
    (float Before, float After) GetWays()
    {
        var (before, after) = mScrollView.GetHidden();
        var margin = mCentersEnds ? (mScrollView.Panel.ViewSize.X - mWrapContent.ItemSize) / 2f : 0f;
        return (before + margin, after + margin);
    }

    void ShowArrows()
    {
        var (before, after) = GetWays();
        mLeftArrow.SetActive(before > 1f);
        mRightArrow.SetActive(after > 1f);
    }
}

/// <summary>How the arrows beside lists move them.</summary>
public class UIScrollArrowSettings : DataAsset
{
    [SceneField] float mDuraution = 0.1f;
    [SceneField] float mFriction = 0.02f;

    /// <summary>Seconds for a step.</summary>
    public float Duraution => mDuraution;

    /// <summary>By how much a step becomes longer with each second that it takes.</summary>
    public float Friction => mFriction;
}
