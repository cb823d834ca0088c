namespace Gacha;

/// <summary>All souls of a draw, which fall together.</summary>
public class GachaProductionSoulRoot : SceneComponent
{
    [SceneField] Animator m_Animator = null!;
    [SceneField] SoulFormation m_Formation = null!;
    /// <summary>The flare before a soul flies; all souls share it.</summary>
    [SceneField] AnimatorHandler m_AppealAnimation = null!;

    readonly StateWatch m_Watch = new();

    /// <summary>In the order of the reveal.</summary>
    public IReadOnlyList<GachaProductionSoul> List => field ??= m_Formation.SlotsOf<GachaProductionSoul>();

    public void Init()
    {
        m_Animator.Enabled = true;
        m_Animator.Play("Init");
        m_Animator.ResetTrigger("Skip");
        m_AppealAnimation.Play("Init", null);
        m_AppealAnimation.ResetTrigger("Skip");
        foreach (var soul in List) soul.Init();
    }

    public void Setup(IReadOnlyList<GachaProductionResultData> results)
    {
        for (var i = 0; i < List.Count; i++) List[i].Setup(results.ElementAtOrDefault(i), m_AppealAnimation);
    }

    public void Play(int gachaCount, Action onComplete) => m_Watch.Await(m_Animator, "End", () =>
    {
        // From now on each soul moves by itself.
        m_Animator.Enabled = false;
        onComplete();
    }, () =>
    {
        m_Formation.SetCount(gachaCount);
        m_Animator.Enabled = true;
        m_Animator.Play("Begin");
        m_Animator.SetInteger("Gacha_Count", gachaCount);
        foreach (var soul in List) soul.Play();
    });

    public void Skip()
    {
        if (m_Animator.Enabled) m_Animator.SetTrigger("Skip");
        foreach (var soul in List) soul.Skip();
    }
}
