/*
 * Drives the temple's animator through three phases: to the download, on to loading, and the flip
 * of each result. Each phase goes through Play, which notes it in m_State and lets m_Watch wait
 * for the animator state that ends it. Skip reads m_State to know which parameter hurries the
 * running phase.
 */
namespace Gacha;

/// <summary>The temple behind the reveal, whose light answers to what is coming.</summary>
public class GachaProductionBg : SceneComponent
{
    enum State
    {
        None = 0,
        ToDownloading = 1,
        ToLoading = 2,
        Flip = 3,
    }

    [SceneField] Animator m_Animator = null!;
    [SceneField] PictureWidget m_BgTexture = null!;

    readonly StateWatch m_Watch = new();
    State m_State;

    public void SetBg(Texture? texture) => m_BgTexture.SetTexture(texture);

    public void Init()
    {
        m_Animator.Play("Init");
        m_Animator.SetBool("Skip_Downloading_To_Loading", false);
        m_Animator.ResetTrigger("Download_Complete");
        m_Animator.ResetTrigger("Load_Complete");
        m_Animator.ResetTrigger("GoNext");
    }

    public void PlayFromStartToDownloading(Action? onComplete) =>
        Play(State.ToDownloading, "Downloading", onComplete, () => m_Animator.Play("Start"));

    public void PlayFromDownloadingToLoading(RARITY maxFakeRarity, Action? onComplete) => Play(State.ToLoading, "Loading", onComplete, () =>
    {
        m_Animator.SetInteger("Max_Rarity", (int)maxFakeRarity);
        m_Animator.SetTrigger("Download_Complete");
    });

    /// <summary>
    /// Starts from "Loading" each time, so one flip can follow another. GoNext is cleared last, or
    /// a tap left from the previous flip would hurry this one.
    /// </summary>
    public void PlayFlip(RARITY realRarity, RARITY fakeRarity, bool isCard, Action? onComplete) => Play(State.Flip, "End", onComplete, () =>
    {
        m_Animator.Play("Loading");
        m_Animator.SetInteger("Real_Rarity", (int)realRarity);
        m_Animator.SetInteger("Fake_Rarity", (int)fakeRarity);
        m_Animator.SetBool("IsCard", isCard);
        m_Animator.SetTrigger("Load_Complete");
        m_Animator.ResetTrigger("GoNext");
    });

    public void Skip()
    {
        if (m_State == State.Flip) m_Animator.SetTrigger("GoNext");
        if (m_State == State.ToLoading) m_Animator.SetBool("Skip_Downloading_To_Loading", true);
    }

    /// <summary>
    /// Jumps to the end and completes the wait by hand; the watch drops its listener, so entering
    /// "End" can't complete it again.
    /// </summary>
    public void PlayEnd()
    {
        m_Animator.Play("End");
        OnPlayComplete();
    }

    void Play(State state, string until, Action? onComplete, Action play)
    {
        // Set before the wait, since Await may complete at once and its callback must have the
        // last word. That callback clears the state before onComplete, which may already start the
        // next phase.
        m_State = state;
        m_Watch.Await(m_Animator, until, () =>
        {
            m_State = State.None;
            onComplete.Call();
        }, play);
    }

    // For the clips.
    void PlaySoulUpgradeSE() => SoundDataKey.SE0300.Play();
    void Pause() => m_Animator.Speed = 0f;
    void Resume() => m_Animator.Speed = 1f;
    void OnPlayComplete() => m_Watch.Complete();
}
