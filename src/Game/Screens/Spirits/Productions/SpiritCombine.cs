/*
 * Plays the strengthening of a card as a chain of steps, each of which starts the next by calling
 * ended. Setup lays the materials out on an arc, and Produce builds the chain: Appear, ShowResult,
 * the steps for a limit break if there was one, and Enhance. The base animator is shared by the
 * steps and is moved on by its NextAnimation trigger, so their order has to match its states.
 * SpiritProfile shows the values, and SpiritCombineMaterial moves each material.
 */
namespace Velda;

/// <summary>
/// The materials turn to light and enter the card; then come the verdict, the limit break and the growth, level by level.
/// </summary>
public class SpiritCombine : GrowthProduction<SpiritCombine.Setting>
{
    const string Voice = "100250";
    const float GatherSeconds = 0.7f;

    public sealed record Setting(
        CardDataWithMst BaseBefore, CardDataWithMst BaseAfter, IReadOnlyList<CardDataWithMst> MaterialList, bool IsGreatSuccess,
        bool IsSubTutorial = false)
    {
        public bool IsLimitBreak => BaseAfter.LimitBreakNum > BaseBefore.LimitBreakNum;
    }

    [SceneField] CardInfo m_Base = null!;
    [SceneField] AnimatorController m_BaseAnimation = null!;
    [SceneField] SpiritProfile m_BaseProfile = null!;
    [SceneField] SpiritCombineMaterial[] m_MaterialList = [];
    [SceneField] AnimatorController m_TelopAnimation = null!;
    [SceneField] Vector3 m_MaterialAnchor;
    [SceneField] float m_MaterialRadius;

    /// <summary>Degrees between neighbours, by the number of materials less one.</summary>
    [SceneField] float[] m_MaterialPositionInterval = [];
    [SceneField] float m_MaterialAppearDuration = 0.8f;
    [SceneField] float m_MaterialAppearCompleteTime = 1.25f;
    [SceneField] float m_MaterialHideTime = 2f;

    protected override string ScenePath => SceneName.SpiritCombine;
    protected override string MissingSetting => "スピリット合成演出用データ不足";

    /// <summary>
    /// Capped at the slots in the scene, so that neither Setup nor Appear reaches past them.
    /// </summary>
    int MaterialCount => Math.Min(Current.MaterialList.Count, m_MaterialList.Length);

    public static void Begin(Setting setting, Action? onStart, Action? onComplete) =>
        Begin(SceneName.SpiritCombine, setting, onStart, onComplete);

    protected override void Setup(Action ended)
    {
        var count = MaterialCount;
        // The table starts with one material at index 0. Without materials the index is -1, which
        // yields 0 here instead of throwing.
        var spacing = m_MaterialPositionInterval.ElementAtOrDefault(count - 1);
        var loads = new MultiTask { done => m_Base.SetUI(Current.BaseBefore, done), done => m_BaseProfile.Setup(Current.BaseBefore, done) };
        // Centres the arc on 0 degrees, first material furthest left. With a spacing of 20, three
        // materials stand at 20, 0 and -20, and two at 10 and -10.
        foreach (var (i, slot) in m_MaterialList.Take(count).Index())
            loads.Add(done =>
                slot.Setup(Current.MaterialList[i], m_MaterialAnchor, m_MaterialRadius, spacing * ((count - 1) / 2f - i), done));
        loads.Play(ended);
    }

    protected override void Produce(Action ended)
    {
        var steps = new SingleTask { Appear, ShowResult };
        if (Current.IsLimitBreak) steps.Add(BreakLimit);
        if (Current is { IsLimitBreak: true, IsSubTutorial: true }) steps.Add(ExplainLimitBreak);
        steps.Add(Enhance);
        steps.Play(ended);
    }

    void Appear(Action ended)
    {
        m_BaseAnimation.Play(null);
        // Spreads the starts so that the last change has its full duration before the gathering.
        // With the defaults and three materials the interval is (1.25 - 0.8) / 3 = 0.15: changes
        // start at 0.15, 0.3 and 0.45 seconds, and the last is over at 1.25. The inner Math.Max
        // prevents a division by zero.
        var interval = Math.Max(0f, m_MaterialAppearCompleteTime - m_MaterialAppearDuration) / Math.Max(MaterialCount, 1);
        foreach (var (i, slot) in m_MaterialList.Take(MaterialCount).Index())
        {
            slot.SetActive(true);
            RoutineUtils.CallWaitForSeconds(this, (i + 1) * interval, slot.PlayChange);
            // All gather together; with the defaults they arrive at 1.25 + 0.7 = 1.95 seconds,
            // just before they are hidden at 2.
            RoutineUtils.CallWaitForSeconds(this, m_MaterialAppearCompleteTime, () => slot.PlayMove(0f, GatherSeconds));
        }
        RoutineUtils.CallWaitForSeconds(this, m_MaterialHideTime, HideMaterials);
        AwaitState(m_BaseAnimation, HideMaterials, ended);
    }

    /// <summary>
    /// May run more than once, which changes nothing. Timers from Appear can still fire afterwards,
    /// but the slots check IsRunning and do nothing.
    /// </summary>
    void HideMaterials()
    {
        foreach (var slot in m_MaterialList) slot.SetActive(false);
    }

    void ShowResult(Action ended)
    {
        // Set before the trigger, so that the flag is in place when the animator moves on.
        m_BaseAnimation.Animator!.SetBool("IsLimitBreak", Current.IsLimitBreak);
        m_BaseAnimation.Animator.SetTrigger("NextAnimation");
        m_TelopAnimation.Play(null);
        m_TelopAnimation.Animator!.SetBool("IsSuccess", !Current.IsGreatSuccess);
        m_TelopAnimation.Animator.SetBool("IsGreatSuccess", Current.IsGreatSuccess);
        m_BaseProfile.SetActive(true);
        // With a limit break the new limits wait for BreakLimit, so as not to give it away here.
        if (!Current.IsLimitBreak) m_BaseProfile.ShowLimits(Current.BaseAfter);
        (Current.IsGreatSuccess ? SoundDataKey.SE0206 : SoundDataKey.SE0205).Play();
        AwaitState(m_BaseAnimation, () => m_TelopAnimation.Skip(), ended);
    }

    void BreakLimit(Action ended)
    {
        m_BaseAnimation.Animator!.SetTrigger("NextAnimation");
        m_TelopAnimation.Animator!.SetTrigger("IsLimitBreak");
        m_BaseProfile.ShowLimits(Current.BaseAfter);
        SoundDataKey.SE0204.Play();
        AwaitState(m_BaseAnimation, () => m_TelopAnimation.Skip(), ended);
    }

    static void ExplainLimitBreak(Action ended) =>
        NavigationUI.BeginMessage([NaviTextKey.SpiritStrengthen0011, NaviTextKey.SpiritStrengthen0012, NaviTextKey.SpiritStrengthen0013],
            () => NavigationUI.SkipEnd(() => NavigationUI.SetDispTexture(NaviTextureKey.TutorialSpiritUp0002, ended)));

    void Enhance(Action ended)
    {
        SpiritProfile.Speak(Current.BaseAfter, Voice, null);
        // Set before the call below, because Enhance ends at once when no experience was gained.
        // The voice gets no callback, so the step doesn't wait for it.
        SkipAction = m_BaseProfile.Skip;
        m_BaseProfile.Enhance(Current.BaseAfter, ended);
    }
}

/// <summary>The sounds that the clips of a combination call for.</summary>
public class SpiritCombineAnimationSound : SceneComponent
{
    public void PlayCombineSE() => SoundDataKey.SE0203.Play();

    public void PlayMaterialTransformSE() => SoundDataKey.SE0210.Play();
}
