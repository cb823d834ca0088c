/*
 * Plays the logo and reports its end through the callback kept in mCompleted. The animator's own
 * end and a tap meet in EndLogoAnimation, while PauseLogoAnimation only sets a still picture and
 * calls nobody back.
 */
namespace Velda;

// The logo appears with music and a voice; a tap shows it at once.
public partial class TitleUIRoot
{
    void PauseLogoAnimation()
    {
        LocalSoundDataKey.BGM_MAIN.PlayBgm();
        mAnimatorSkipButton.SetActive(false);
        mAnimator.PlayStop(mAnimator.PlayStopStateName);
        mAnimator.Pause();
    }

    void PlayLogoAnimation(Action onCompleted)
    {
        LocalSoundDataKey.BGM_MAIN.PlayBgm();
        mCompleted = onCompleted;
        mAnimatorSkipButton.SetActive(true);
        MwSoundManager.PlayVoice(mLogoVoiceFileNames.toString(), isOverride: true);
        mAnimator.PlayStop(EndLogoAnimation);
        mAnimator.Resume();
    }

    void SkipLogoAnimation()
    {
        mAnimator.PlayStop(mAnimator.PlayEndStateName);
        EndLogoAnimation();
    }

    void EndLogoAnimation()
    {
        mAnimatorSkipButton.SetActive(false);
        var due = mCompleted;
        // Emptied before the call, so a second end does not run the same callback again.
        mCompleted = null;
        due.Call();
    }
}
