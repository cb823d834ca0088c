namespace Velda;

/// <summary>
/// A cover over the screen: it fades out until nothing else shows, and in until it is gone. Touches are blocked meanwhile.
/// </summary>
public class FadeAnimBehaviour : CachableSceneComponent
{
    public enum State
    {
        FADE_IN = 0,
        FADE_OUT = 1,
        FADE_IN_WAIT = 2,
        FADE_OUT_WAIT = 3,
    }

    Widget? mUIWidget;

    /// <summary>The node's own, if no others are set.</summary>
    [SceneField] AlphaTween? mTweenAlpha;
    [SceneField] BoxArea? mBoxCollider;

    /// <summary>How much a whole fade hides.</summary>
    [SceneField] public float MaxAlpha = 1f;

    Action? mCompletedFadeIn;
    Action? mCompletedFadeOut;
    State mState = State.FADE_IN_WAIT;

    Widget Cover => mUIWidget ??= GetComponent<Widget>()!;
    AlphaTween Tween => mTweenAlpha ??= GetComponent<AlphaTween>()!;
    BoxArea Blocker => mBoxCollider ??= GetComponent<BoxArea>()!;

    public bool IsFadeOutEnd => mState == State.FADE_OUT_WAIT;

    public void Fade(bool isIn, float time, Action? onCompleted)
    {
        if (isIn) FadeIn(time, onCompleted);
        else FadeOut(time, onCompleted);
    }

    /// <summary>Covers the screen. Joins a fade of the same kind that is going on.</summary>
    public void FadeOut(float time, Action? onCompleted)
    {
        Blocker.Enabled = true;
        if (mState == State.FADE_OUT) mCompletedFadeOut += onCompleted;
        else if (mState == State.FADE_OUT_WAIT) onCompleted.Call();
        else FadeOutForce(time, onCompleted);
    }

    /// <summary>Shows the screen again. Joins a fade of the same kind that is going on.</summary>
    public void FadeIn(float time, Action? onCompleted)
    {
        Blocker.Enabled = true;
        if (mState == State.FADE_IN)
        {
            mCompletedFadeIn += onCompleted;
        }
        else if (mState == State.FADE_IN_WAIT)
        {
            Blocker.Enabled = false;
            onCompleted.Call();
        }
        else
        {
            FadeInForce(time, onCompleted);
        }
    }

    /// <summary>Begins with the clear screen, whatever there is now.</summary>
    public void FadeOutForce(float time, Action? onCompleted)
    {
        mCompletedFadeOut += () =>
        {
            mState = State.FADE_OUT_WAIT;
            onCompleted.Call();
        };
        Play(State.FADE_OUT, 0f, MaxAlpha, time, () => CallAll(ref mCompletedFadeOut));
    }

    /// <summary>Begins with the covered screen, whatever there is now.</summary>
    public void FadeInForce(float time, Action? onCompleted)
    {
        mCompletedFadeIn += () =>
        {
            mState = State.FADE_IN_WAIT;
            onCompleted.Call();
        };
        Play(State.FADE_IN, MaxAlpha, 0f, time, () =>
        {
            Blocker.Enabled = false;
            CallAll(ref mCompletedFadeIn);
        });
    }

    void Play(State state, float from, float to, float time, Action onFinished)
    {
        mState = state;
        Blocker.Enabled = true;
        Cover.Enabled = true;
        Node.SetActive(true);
        (Tween.From, Tween.To, Tween.Duration) = (from, to, time);
        Tween.Finished.Set(onFinished);
        Tween.Restart();
    }

    /// <summary>A callback may begin the next fade, whose own callbacks have to stay.</summary>
    static void CallAll(ref Action? callbacks)
    {
        var all = callbacks;
        callbacks = null;
        all.Call();
    }

    public void CompleteFadeOut()
    {
        mState = State.FADE_OUT_WAIT;
        Cover.Alpha = 1f;
        Cover.Enabled = true;
    }

    public void CompleteFadeIn()
    {
        Blocker.Enabled = false;
        mState = State.FADE_IN_WAIT;
        Cover.Alpha = 0f;
        Cover.Enabled = false;
    }

    public void OnUpdateFade(float value) => Cover.Alpha = value;
}
