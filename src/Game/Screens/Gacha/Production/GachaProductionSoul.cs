/*
 * Shows one result as a light that appears, flares and flies off. Setup comes first, as it hands
 * over the result and the flare, which belongs to the caller and serves other souls too. Play
 * leaves a soul without a result alone, while Appeal needs one.
 */
namespace Gacha;

/// <summary>The light that stands for a result until it is revealed.</summary>
public class GachaProductionSoul : SceneComponent
{
    [SceneField] Animator m_Animator = null!;
    [SceneField] PositionTween m_MoveTweenPosition = null!;
    [SceneField] ScaleTween m_MoveTweenScale = null!;

    AnimatorHandler m_Appeal = null!;

    /// <summary>Null when the draw has fewer results than there are souls.</summary>
    public GachaProductionResultData? Data { get; private set; }

    public void Setup(GachaProductionResultData? data, AnimatorHandler appeal) => (Data, m_Appeal) = (data, appeal);

    /// <summary>It disappears.</summary>
    public void Init()
    {
        // A flight ends with the scale at zero, so the tweens are stopped and the scale is
        // restored before the soul can be seen again.
        m_MoveTweenPosition.Enabled = m_MoveTweenScale.Enabled = false;
        Transform.LocalScale = Vector3.One;
        m_Animator.Play("Init");
        m_Animator.SetInteger("Rarity", 0);
        m_Animator.ResetTrigger("Skip");
    }

    public void Play()
    {
        if (Data == null) return;
        m_Animator.Play("Start");
        m_Animator.SetInteger("Rarity", (int)Data.FakeRarity);
        m_Animator.ResetTrigger("Skip");
    }

    public void Skip() => m_Animator.SetTrigger("Skip");

    public void Appeal(Action onComplete)
    {
        // The shared flare still has the place and colour of the soul before, so both are set
        // before it plays.
        m_Appeal.Transform.LocalPosition = Transform.LocalPosition;
        m_Appeal.GetComponent<RarityTint>()!.Rarity = Data!.FakeRarity;
        m_Appeal.Play("Orb_Appeal_Start", onComplete);
        m_Appeal.ResetTrigger("Skip");
    }

    public void SkipAppeal() => m_Appeal.SetTrigger("Skip");

    /// <summary>Flies there and shrinks to nothing.</summary>
    public void Move(Vector3 destination, Action onComplete)
    {
        (m_MoveTweenPosition.From, m_MoveTweenPosition.To) = (Transform.LocalPosition, destination);
        (m_MoveTweenScale.From, m_MoveTweenScale.To) = (Transform.LocalScale, Vector3.Zero);
        // Only the position tween reports the end of the flight; the scale tween runs beside it
        // unheard.
        m_MoveTweenPosition.Finished.Set(onComplete);
        foreach (var tween in (WidgetTween[])[m_MoveTweenPosition, m_MoveTweenScale]) tween.Restart();
    }

    public void SkipMove() => m_MoveTweenPosition.Factor = m_MoveTweenScale.Factor = 1f;
}
