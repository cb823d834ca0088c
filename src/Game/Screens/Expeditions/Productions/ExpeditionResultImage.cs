namespace Velda;

/// <summary>The caption of a production: one that waits for the result, and one that strikes.</summary>
public class ExpeditionResultImage : SceneComponent
{
    /// <summary>Between them lie the values of <see cref="EXPEDITION_RESULT"/>.</summary>
    public const int PLAY_NO_NONE = 0, PLAY_NO_BEGIN = 4;

    [SceneField] Animator mResultTelopAnimator = null!;
    [SceneField] Animator mResultWaitTelopAnimator = null!;

    public void StartResultAnim(int no)
    {
        mResultWaitTelopAnimator.SetActive(false);
        mResultTelopAnimator.SetActive(no != PLAY_NO_NONE);
        if (no != PLAY_NO_NONE) mResultTelopAnimator.SetInteger("Result", no);
    }

    public void StartResultWaitAnim()
    {
        mResultTelopAnimator.SetActive(false);
        mResultWaitTelopAnimator.SetActive(true);
    }
}
