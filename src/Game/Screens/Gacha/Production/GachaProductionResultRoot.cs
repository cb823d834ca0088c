/*
 * Brings the result list in and out through one animator, with a shared watch that reports when
 * "End" or "OutEnd" is entered.
 */
namespace Gacha;

/// <summary>The list of all that a draw has given.</summary>
public class GachaProductionResultRoot : SceneComponent
{
    [SceneField] Animator m_Animator = null!;
    [SceneField] ResultFormation m_Formation = null!;

    readonly StateWatch m_Watch = new();

    /// <summary>
    /// Looked up on first use and kept, so callers get the same entries each time.
    /// </summary>
    public IReadOnlyList<GachaProductionResult> List => field ??= m_Formation.SlotsOf<GachaProductionResult>();

    public void Init() => m_Animator.Play("Init");

    public void Play(int gachaCount, Action onComplete) => m_Watch.Await(m_Animator, "End", onComplete, () =>
    {
        m_Formation.SetCount(gachaCount);
        m_Animator.Play("Standby");
        m_Animator.SetInteger("Gacha_Count", gachaCount);
        if (gachaCount > 1) SoundDataKey.SE0305.Play();
    });

    public void PlayOut(Action onComplete) => m_Watch.Await(m_Animator, "OutEnd", onComplete, () => m_Animator.Play("Out"));
}
