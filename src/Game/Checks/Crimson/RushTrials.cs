namespace CrimsonRush;

/// <summary>Lists the rush's time lines, and plays a rush inside a race.</summary>
public class scpTestPirotCrimsonRush : DeskScene
{
    [SceneField] CheckList m_list = null!;
    [SceneField] RushRun m_run = null!;

    protected override void Show(Action onCompleted) => CrimsonRushSettings.LoadAssetBundle(settings =>
    {
        m_list.Show(settings!.mTimeLines, static line => line.mTitle, chosen: -1);
        Buttons.Add("Start", m_run.Play);
        onCompleted();
    });
}

/// <summary>Leads a thing along the rush's first path, again and again, with its face ahead.</summary>
public class scpTestPirotCrimsonMove : DeskScene
{
    [SceneField] Transform m_object = null!;

    CrimsonMoveSegment mMove = null!;

    protected override void Show(Action onCompleted) => CrimsonRushSettings.LoadAssetBundle(settings =>
    {
        mMove = new(settings!.mMoveParameter.mSegments[0], new(), Vector2.Zero);
        onCompleted();
    });

    protected override void DoUpdate()
    {
        if (mMove.IsFinished) mMove = mMove.Again();
        mMove.Update(Clock.Delta);
        m_object.LocalPosition = new(mMove.Position, 0f);
        m_object.LocalScale = new(mMove.GetMoveVector().X > 0f ? -1f : 1f, 1f, 1f);
    }
}

/// <summary>Shows a label for half a second when a stroke was a slash.</summary>
public class PirotTestTouchEffect : DeskScene
{
    const float LabelSeconds = 0.5f;

    [SceneField] Label mLabel = null!;
    [SceneField] CrimsonRushPlayerSlash mSlash = null!;
    [SceneField] Camera mRaceCamera = null!;

    float mDispSlash;
    bool mIsTouching;

    protected override void DoUpdate()
    {
        SceneLoader.Set30FPS();
        mDispSlash -= Clock.Delta;
        // The wheel makes two touches.
        if (Input.Touches is [var touch]) OnTouchScreen(touch);
        else mIsTouching = false;
        mLabel.SetActive(mDispSlash > 0f);
    }

    void OnTouchScreen(Touch touch)
    {
        var phase = touch.Phase == TouchPhase.Held && !mIsTouching ? TouchPhase.Began : touch.Phase;
        mIsTouching = phase != TouchPhase.Ended;
        mSlash.Exec(mRaceCamera.ScreenToWorld(touch.Position) with { Z = 0f }, touch.Position, phase);
        if (mIsTouching) return;
        mDispSlash = mSlash.IsSlashed ? LabelSeconds : 0f;
        mSlash.Clear();
    }
}
