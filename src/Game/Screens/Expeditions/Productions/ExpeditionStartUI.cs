/*
 * Stages a character's departure or return, drawn by two cameras into one picture.
 * PlayDepartureAnimation and PlayReturnAnimation pick the effect and hang their handlers on its
 * events. Play adds the shared handlers, loads the figure, sets up the cameras and then activates
 * the effect, whose clip drives the rest. The clip's completion event, or a touch during a return,
 * leads to End, which clears the stage and calls onCompleted. One production must end before the
 * next begins, since they share figure, cameras and picture.
 */
namespace Velda;

/// <summary>Plays a departure or a return over the whole screen. All timing lies in the clips, whose events this answers.</summary>
public class ExpeditionStartUI : SceneComponent
{
    const string JoyfulVoice = "cv1001_100121", SorryVoice = "cv1001_100122";

    /// <summary>The order of the camera's position tweens.</summary>
    enum Type
    {
        DEPARTURE = 0,
        RESULT = 1,
    }

    /// <summary>Zooms in on road and figure; the other draws what flies in front, into the same picture.</summary>
    [SceneField] Camera mCharaCamera = null!;
    [SceneField] Camera mEffectCamera = null!;
    [SceneField] TweenBehaviour mCameraZoomTween = null!;
    [SceneField] PictureWidget mRenderTargetObj = null!;
    [SceneField] ExpeditionArmatChara mPlayerArmat = null!;
    [SceneField] SceneNode mFade = null!;
    [SceneField] ExpeditionResultImage mTelopAnimator = null!;

    /// <summary>By <see cref="EXPEDITION_RESULT"/>; that of no result is the departure.</summary>
    [SceneField] ExpeditionEffectAnimator[] mDepartureEffect = [];

    PositionTween[] mCameraPosTween = [];
    RenderTexture? m_picture;
    /// <summary>
    /// Taken at wake, because the zoom overwrites the camera's size.
    /// </summary>
    float mCameraSizeDefault;

    /// <summary>Set while a touch ends the production.</summary>
    Action? mOnSkipped;

    public void PlayDepartureAnimation(uint charaId, Action onCompleted)
    {
        var effect = mDepartureEffect[(int)EXPEDITION_RESULT.NONE];
        effect.DepartureTelopEvent = () => mTelopAnimator.StartResultAnim(ExpeditionResultImage.PLAY_NO_BEGIN);
        // No skip is set here, unlike in a return, so a touch does not cut a departure short.
        effect.EnableArmatCharaEvent = () =>
        {
            PlayCharaVoice(charaId, nameof(SoundDataKey.CV1001_100120));
            mPlayerArmat.PlayDeparture();
            SoundDataKey.SE1160.Play();
        };
        Play(effect, Type.DEPARTURE, charaId, onCompleted);
    }

    public void PlayReturnAnimation(EXPEDITION_RESULT result, uint charaId, Action onCompleted)
    {
        var effect = mDepartureEffect[(int)result];
        // Handlers stay on an effect from one production to the next, so one that is not wanted
        // has to be cleared.
        effect.DepartureTelopEvent = null;
        effect.EnableArmatCharaEvent = () =>
        {
            // From here until HideActors a touch raises the same event as the end of the clip, so
            // a skipped return is cleared away by End like a full one.
            mOnSkipped = effect.OnComplete;
            mTelopAnimator.StartResultWaitAnim();
            mPlayerArmat.PlayWait();
        };
        // An effect of the plain kind has no such events and plays without a verdict.
        if (effect is ExpeditionResultEffectAnimator verdict)
        {
            verdict.ResultTelopEvent = () => ShowResult(result);
            verdict.ResultArmatEvent = () =>
            {
                // Relies on the good results having higher numbers than MISS.
                PlayCharaVoice(charaId, result > EXPEDITION_RESULT.MISS ? JoyfulVoice : SorryVoice);
                mPlayerArmat.PlayReturn(result);
            };
        }
        Play(effect, Type.RESULT, charaId, onCompleted);
    }

    protected override void OnWake()
    {
        mCameraSizeDefault = mCharaCamera.Size;
        mCameraPosTween = [.. mCharaCamera.Node.GetComponents<PositionTween>()];
        mCameraZoomTween.mOnUpdate = size => mCharaCamera.Size = size;
    }

    protected override void OnUpdate()
    {
        if (mOnSkipped is not { } skip || !Input.HasNewTouch) return;
        // The voice is not part of the clip, so ending the clip would not silence it.
        MwSoundManager.StopAllVoice(fadeout: false);
        skip();
    }

    protected override void OnDestroyed() => Destroy(m_picture);

    void Play(ExpeditionEffectAnimator effect, Type type, uint charaId, Action onCompleted)
    {
        effect.CameraZoomEvent = () => BeginCameraZoom(type);
        effect.DisableArmatCharaEvent = HideActors;
        effect.CompletedEvent = () => End(effect, onCompleted);
        MwSoundManager.StopAllVoice(fadeout: false);
        mPlayerArmat.SetActive(true);
        // The clip starts when its node is activated, so handlers, figure and cameras must be
        // ready by then; an early event would meet old handlers or none.
        mPlayerArmat.Load(charaId, () =>
        {
            SetupCameraZoom(type);
            effect.SetActive(true);
            mFade.SetActive(true);
        });
    }

    /// <summary>
    /// Called by the clip's event and again by End, since a skipped clip may not have reached that
    /// event. Running it twice leaves the same state.
    /// </summary>
    void HideActors()
    {
        mOnSkipped = null;
        mPlayerArmat.SetActive(false);
        mTelopAnimator.StartResultAnim(ExpeditionResultImage.PLAY_NO_NONE);
    }

    void End(ExpeditionEffectAnimator effect, Action onCompleted)
    {
        HideActors();
        effect.SetActive(false);
        FinalizeCameraZoom();
        mPlayerArmat.DestroyArmat();
        mFade.SetActive(false);
        // The clips end in the dark, out of which the next screen comes.
        FadeManager.CompleteFadeOut();
        FadeManager.FadeIn(FadeUIType.System, 0.6f, null);
        // Comes last, when the stage is cleared, because the caller goes straight on to its next
        // step.
        onCompleted();
    }

    void ShowResult(EXPEDITION_RESULT result)
    {
        // The result's number doubles as the caption's number, where 0 would hide the caption.
        mTelopAnimator.StartResultAnim((int)result);
        (result switch
        {
            EXPEDITION_RESULT.GREAT => SoundDataKey.SE0703,
            EXPEDITION_RESULT.SUCCESS => SoundDataKey.SE0702,
            _ => SoundDataKey.SE0701,
        }).Play();
    }

    static void PlayCharaVoice(uint charaId, string cue) =>
        MwSoundManager.PlayCharaSound(CharaMstTable.Require(charaId).SoundPrefixName, cue);

    /// <summary>The picture is made for each production, as large as the window is then.</summary>
    void SetupCameraZoom(Type type)
    {
        m_picture = new RenderTexture("Expedition", Screen.Width, Screen.Height);
        mRenderTargetObj.Texture = mCharaCamera.Target = mEffectCamera.Target = m_picture;
        // Gives the picture the shape of the window: a height of 720 in a window of 1920 by 1080
        // makes 720 * 1920 / 1080 = 1280. Multiplying first keeps the fraction from being lost
        // should the numbers be whole.
        mRenderTargetObj.Width = mRenderTargetObj.Height * Screen.Width / Screen.Height;
        // The last zoom has left its own size behind.
        mCharaCamera.Size = mCameraSizeDefault;
        mCameraPosTween[(int)type].ResetToBeginning();
        SetCameraActive(true);
    }

    void BeginCameraZoom(Type type)
    {
        mCameraZoomTween.Play();
        mCameraPosTween[(int)type].PlayForward();
    }

    void FinalizeCameraZoom()
    {
        mCameraZoomTween.Stop();
        // It is not told which production ran, so it stops the tweens of both.
        foreach (var tween in mCameraPosTween) tween.Enabled = false;
        SetCameraActive(false);
        // The cameras are off by now, so nothing draws into the picture when it goes.
        Destroy(m_picture);
    }

    void SetCameraActive(bool isActive)
    {
        mCharaCamera.SetActive(isActive);
        mEffectCamera.SetActive(isActive);
        mRenderTargetObj.SetActive(isActive);
    }
}
