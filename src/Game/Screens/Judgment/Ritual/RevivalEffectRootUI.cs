/*
 * Plays the ritual's effects around the slayer, from the opening through hold, revival and result
 * to the last fade. CreateUI has to come first, since it builds the pool of tap effects; the Seq
 * methods then follow one another, each reporting its end through a callback. During the hold, the
 * inherited WaitForHold counts held frames and calls OnHeld, which sets the backgrounds to the
 * share reached. A released hold stops the effects but keeps the count, so the next one goes on
 * from there.
 */
using System.Collections;
using static Velda.Judgment.RevivalEffectRootUI.ANIMATION_NAME;
using static Velda.Judgment.RevivalEffectRootUI.STATE_NAME;

namespace Velda.Judgment;

/// <summary>The five steps of the ritual, each played by some of six animators around the slayer.</summary>
public class RevivalEffectRootUI : RevivalPresentation
{
    /// <summary>
    /// The values are indices into mAnimators, so the order here has to match the order of the
    /// animators in the scene.
    /// </summary>
    public enum ANIMATION_NAME
    {
        BG_AFTER,
        BG_BEFORE,
        EFFECTS_TAP,
        EFFECTS_OTHER,
        REVIVAL_TOUCH,
        FADE,
    }

    /// <summary>
    /// The values are indices into s_states; a state added or moved here needs the same change
    /// there.
    /// </summary>
    public enum STATE_NAME
    {
        STATE_START,
        STATE_TAP,
        STATE_REVIVAL,
        STATE_RESULT,
        STATE_END,
    }

    const float CREATE_TAP_EFFECT_WAIT = 0.5f, PauseBeforeLine = 0.5f, TypingSpeed = 0.3f;
    const int PoolKey = 0;

    static readonly string[] s_states = ["Start", "Tap", "Revival", "Result", "End"];

    [SceneField] SimpleAnimator[] mAnimators = [];

    PoolSystem<SimpleAnimator> mTapEffectPool = null!;
    /// <summary>
    /// Set when a hold breaks off, so that the next held frame starts the touch effects again
    /// although it isn't the first touch.
    /// </summary>
    bool mIsInputCancel;

    SimpleAnimator this[ANIMATION_NAME name] => mAnimators[(int)name];

    public override void CreateUI(uint charaId, string motionName, Vector3 offset, Action onCompleted)
    {
        // The animators are hidden at first. EFFECTS_TAP also serves as the pool's base object, so
        // the pool has to exist before OnHeld starts making effects.
        foreach (var animator in mAnimators) animator.SetActive(false);
        mTapEffectPool = new(this[EFFECTS_TAP].Transform.Parent!);
        mTapEffectPool.RegistBaseObj(PoolKey, this[EFFECTS_TAP].Node);
        base.CreateUI(charaId, motionName, offset, onCompleted);
    }

    public void SeqStartUI(float waitTime, Action onCompleted) => new SingleTask
    {
        () => Play(STATE_START, BG_BEFORE, BG_AFTER, EFFECTS_OTHER),
        ended => PlayAnimation(FADE, STATE_START, null, ended),
        ended => RoutineUtils.CallWaitForSeconds(this, waitTime, ended),
        () => Play(STATE_START, REVIVAL_TOUCH),
    }.Play(onCompleted);

    public void SeqTapUI(Action onCompleted)
    {
        mPuppet2D.mCancel = () =>
        {
            // Ends CreateTapEffects, which has no end of its own.
            StopRoutines();
            SetBackgroundSpeed(0f);
            // Whoever only tapped is asked again to hold.
            Play(STATE_START, REVIVAL_TOUCH);
            mIsInputCancel = true;
        };
        WaitForHold(() =>
        {
            // mCancel no longer comes once the hold is complete, so the running tap effects have
            // to be stopped here too.
            StopRoutines();
            onCompleted();
        });
    }

    /// <summary>
    /// The eyes open after the EFFECTS_TAP animation has ended, and the line follows half a second
    /// after that.
    /// </summary>
    public void SeqRevivalUI(Action onCompleted) => new SingleTask
    {
        () =>
        {
            SoundDataKey.SE1165.Play();
            this[BG_BEFORE].SetActive(false);
            Play(STATE_REVIVAL, FADE, BG_AFTER, EFFECTS_OTHER);
        },
        ended => PlayAnimation(EFFECTS_TAP, STATE_REVIVAL, null, ended),
        mPuppet2D.SetMotionAfterRevivalMotion,
        ended => RoutineUtils.CallWaitForSeconds(this, PauseBeforeLine, ended),
        Speak,
    }.Play(onCompleted);

    /// <param name="pos">Moves the standing figure.</param>
    public void SeqResultUI(CharaDataWithMst beforeCharaData, CharaDataWithMst afterCharaData, Vector3 pos, Action onCompleted)
    {
        this[EFFECTS_TAP].SetActive(false);
        SoundDataKey.SE0407.Play();
        // StepBack hangs on the key event inside the fade, so the figure changes its framing while
        // the fade is still running; the dialog opens when the fade has ended.
        PlayAnimation(FADE, STATE_RESULT, StepBack, () => mStatusUpDialogUI.Open(beforeCharaData, afterCharaData, onCompleted));

        void StepBack()
        {
            mPuppet2D.SkipZoomOut(pos);
            Play(STATE_RESULT, BG_AFTER, EFFECTS_OTHER);
        }
    }

    /// <summary>
    /// The callback is passed as the key event, not as the completion, so the next step begins at
    /// that event and doesn't wait for the animation's end.
    /// </summary>
    public void SeqEndFadeUI(Action onCompleted) => PlayAnimation(FADE, STATE_END, onCompleted, null);

    protected override void OnHeld(Vector3 position, bool isFirstTouch)
    {
        if (isFirstTouch) Play(STATE_TAP, EFFECTS_OTHER);
        // True on the first touch and on the first held frame after a break. In other frames a new
        // routine would pile up beside the running one.
        if (isFirstTouch || mIsInputCancel)
        {
            Play(STATE_TAP, REVIVAL_TOUCH);
            StartRoutine(CreateTapEffects(position));
            SetBackgroundSpeed(1f);
            mIsInputCancel = false;
        }
        // Progress is the normalized time, so the hold sets the picture: 90 of 180 frames shows
        // the middle of the animation.
        this[BG_BEFORE].Animator.Play(NameOf(STATE_TAP), 0, Progress);
        this[BG_AFTER].Animator.Play(NameOf(STATE_TAP), 0, Progress);
    }

    static string NameOf(STATE_NAME state) => s_states[(int)state];

    void Speak(Action onCompleted)
    {
        this[FADE].SetActive(false);
        // For a slayer without a line SayLine has already called onCompleted, so there is nothing
        // left to do, and calling it again would end the step twice.
        if (SayLine(null, onCompleted) is not { } line) return;
        // A voiced line moves the lips by its voice, in place of the text length that SayLine has
        // just set.
        if (line.VoiceName != "") mPuppet2D.SetVoiceLipSync(line.VoiceName);
        mMessageUI.SetTimeScale(TypingSpeed);
    }

    void Play(STATE_NAME state, params ANIMATION_NAME[] animators)
    {
        foreach (var animator in animators) PlayAnimation(animator, state, null, null);
    }

    void PlayAnimation(ANIMATION_NAME name, STATE_NAME state, Action? onKeyEvent, Action? onCompleted)
    {
        // State and key event have to be set before Play, which starts what is set.
        this[name].SetStateName(NameOf(state), onKeyEvent);
        this[name].Play(onCompleted);
    }

    void SetBackgroundSpeed(float speed)
    {
        this[BG_BEFORE].SetTimeScale(speed);
        this[BG_AFTER].SetTimeScale(speed);
    }

    /// <summary>
    /// Places an effect at once and then another every 0.5 seconds until StopRoutines. The position
    /// is the one where the hold began, so the effects don't follow a moving finger.
    /// </summary>
    IEnumerator CreateTapEffects(Vector3 position)
    {
        while (true)
        {
            var effect = mTapEffectPool.GetPoolObject(PoolKey)!;
            (effect.Transform.LocalScale, effect.Transform.Position) = (Vector3.One, position with { Z = 0f });
            effect.SetStateName(NameOf(STATE_TAP));
            effect.Play(null);
            yield return Wait.Seconds(CREATE_TAP_EFFECT_WAIT);
        }
    }
}
