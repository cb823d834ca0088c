/*
 * Turns touches into a gaze and adds it to the model's angle parameters. InputUpdate receives the
 * touches and, by mode, either chases a held finger or follows single taps; both set targets on
 * three followers for face, body and eyes. AngleUpdate moves the followers on by the frame's time
 * and writes their directions, so it has to run once a frame. Until SetModel has been given a
 * model with a controller, touches and updates do nothing.
 */
namespace Velda;

/// <summary>Lets a model look after the finger: for as long as it is held, or for a while after each tap.</summary>
public class Puppet2DTouchAngleManager : SceneComponent
{
    public const string PARAM_ANGLE_X = "PARAM_ANGLE_X", PARAM_ANGLE_Y = "PARAM_ANGLE_Y", PARAM_BODY_ANGLE_X = "PARAM_BODY_ANGLE_X";
    public const string PARAM_EYE_BALL_X = "PARAM_EYE_BALL_X", PARAM_EYE_BALL_Y = "PARAM_EYE_BALL_Y";

    readonly Puppet2DTouchAngle m_Face = new(), m_Body = new(), m_Eye = new();
    Puppet2DModel? m_Model;
    Puppet2DController? m_ModelController;
    float m_AngleTimeCount;
    bool m_IsAngleTimeStart, m_IsTouchActive;

    /// <summary>Where the eyes were on the screen when the touch began.</summary>
    Vector2 m_BasePos;

    public bool IsEnableAngleMode { get; set; } = true;
    public bool DragChaseMode { get; set; } = true;

    /// <summary>Touches on the model itself don't move its gaze.</summary>
    public bool IsDisableMyCollider { get; set; }

    /// <summary>
    /// Guards the public entry points: when it isn't null, model and controller are both set, which
    /// the ! on the controller relies on.
    /// </summary>
    Puppet2DTapAngleInfo? Info => m_Model == null || m_ModelController is null ? null : m_Model.TapAngleInfo;

    /// <summary>
    /// The controller is read only now. For a model that isn't ready it is null, and SetModel has
    /// to be called again later.
    /// </summary>
    public void SetModel(Puppet2DModel model) => (m_Model, m_ModelController) = (model, model.Controller as Puppet2DController);

    public void InputUpdate(Touch touch)
    {
        if (!IsEnableAngleMode || Info is not { } info) return;
        if (DragChaseMode) Chase(touch, info);
        else FollowTaps(touch, info);
    }

    /// <summary>
    /// Brings all three back to the front without delay. Followers already heading for zero ignore
    /// it, so repeated calls don't restart the return.
    /// </summary>
    public void ResetAngle()
    {
        if (Info is not { } info) return;
        foreach (var follower in (ReadOnlySpan<Puppet2DTouchAngle>)[m_Body, m_Face, m_Eye]) follower.Set(0f, 0f, 0f, info.m_AngleResetTime);
    }

    /// <summary>Adds the angles to what motion and expression have set.</summary>
    public void AngleUpdate()
    {
        // While the mode is off the followers stand still and nothing is added; they go on from
        // there when it is on again.
        if (!IsEnableAngleMode || Info is not { } info) return;
        m_Body.Update();
        m_Face.Update();
        m_Eye.Update();
        m_ModelController!.AddParameter(PARAM_ANGLE_X, m_Face.GetX() * info.m_FaceAngle_x);
        m_ModelController.AddParameter(PARAM_ANGLE_Y, m_Face.GetY() * info.m_FaceAngle_y);
        // The body turns sideways only, so its Y is followed but not written.
        m_ModelController.AddParameter(PARAM_BODY_ANGLE_X, m_Body.GetX() * info.m_BodyAngle_x);
        m_ModelController.AddParameter(PARAM_EYE_BALL_X, m_Eye.GetX() * info.m_EyeAngle_x);
        m_ModelController.AddParameter(PARAM_EYE_BALL_Y, m_Eye.GetY() * info.m_EyeAngle_y);
    }

    protected override void OnStart() => Puppet2DUtils.FirstFinger.Subscribe(InputUpdate).AddTo(this);

    protected override void OnDestroyed() => (m_Model, m_ModelController) = (null, null);

    void Chase(Touch touch, Puppet2DTapAngleInfo info)
    {
        if (touch.Phase == TouchPhase.Began) Begin(touch);
        if (!m_IsTouchActive) return;
        // A finger exactly on the eyes has no direction, and dividing by its length would give
        // NaN; the last target stays. Shorter offsets are stretched to length 1, longer ones kept:
        // (0.3, 0.4) has length 0.5 and becomes (0.6, 0.8).
        if (touch.Phase == TouchPhase.Held && OffsetOf(touch) is var offset && offset != Vector2.Zero)
            LookAt(offset / Math.Min(offset.Length(), 1f), info);
        if (touch.Phase != TouchPhase.Ended) return;
        ResetAngle();
        m_IsTouchActive = false;
    }

    /// <summary>The time runs only while a finger is down.</summary>
    void FollowTaps(Touch touch, Puppet2DTapAngleInfo info)
    {
        // With a lock of 1 and a reset of 2 seconds, a tap at 0.4 is ignored, while one at 1.2
        // sets a new target and starts the count again.
        if (touch.Phase == TouchPhase.Began && !(m_IsAngleTimeStart && m_AngleTimeCount < info.m_AngleLockTime))
        {
            Begin(touch);
            // A refused tap leaves an earlier count as it was.
            if (!m_IsTouchActive) return;
            (m_IsAngleTimeStart, m_AngleTimeCount) = (true, 0f);
            LookAt(OffsetOf(touch), info);
        }
        // The count grows with each touch event that gets here, the first included.
        if (!m_IsAngleTimeStart || (m_AngleTimeCount += Clock.Delta) <= info.m_AngleResetTime) return;
        ResetAngle();
        m_IsAngleTimeStart = false;
    }

    /// <summary>Touches on the interface are not meant for the model.</summary>
    void Begin(Touch touch)
    {
        // Cleared first, so that a touch refused below stays inactive until the next one begins.
        m_IsTouchActive = false;
        if (Camera.ThatShows(Node.Layer) is not { } camera || Pointer.Find(touch.Position) != null) return;
        if (IsDisableMyCollider && GetComponent<Puppet2DInputManager>() is { } input && input.IsHit(new(touch.Position, 0f))) return;
        m_IsTouchActive = true;
        // Taken once per touch: offsets are measured from here even if the model moves meanwhile.
        m_BasePos = camera.WorldToScreen(Transform.ToWorld(m_ModelController!.GetEyesPosition()));
    }

    /// <summary>
    /// In half screens: on a screen 1000 wide, 250 to the right of the eyes gives 0.5.
    /// </summary>
    Vector2 OffsetOf(Touch touch) => 2f * (touch.Position - m_BasePos) / new Vector2(Screen.Width, Screen.Height);

    /// <summary>
    /// A follower ignores an unchanged target; a new one restarts its delay and sets out from its
    /// present direction.
    /// </summary>
    void LookAt(Vector2 target, Puppet2DTapAngleInfo info)
    {
        m_Body.Set(target.X, target.Y, info.m_BodyAngleDelay, info.m_BodyAngleTime);
        m_Face.Set(target.X, target.Y, info.m_FaceAngleDelay, info.m_FaceAngleTime);
        m_Eye.Set(target.X, target.Y, info.m_EyeAngleDelay, info.m_EyeAngleTime);
    }
}
