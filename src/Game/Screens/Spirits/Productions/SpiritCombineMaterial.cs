using System.Collections;

namespace Velda;

/// <summary>A material on the arc below the card. Once it is hidden it ignores what it was still to do.</summary>
public class SpiritCombineMaterial : SceneComponent
{
    [SceneField] CardInfo m_Card = null!;
    [SceneField] Animator m_Animator = null!;

    Vector3 m_Anchor;
    float m_Radius;
    float m_Degree;

    /// <param name="degree">0 is straight above the anchor; more is further left.</param>
    public void Setup(CardDataWithMst card, Vector3 anchor, float radius, float degree, Action onComplete)
    {
        (m_Anchor, m_Radius) = (anchor, radius);
        SetTransform(degree);
        m_Card.SetUI(card, onComplete);
    }

    public void PlayChange()
    {
        if (IsRunning) m_Animator.Play("Change");
    }

    public void PlayMove(float degree, float seconds)
    {
        if (IsRunning) StartRoutine(Move(m_Degree, degree, seconds));
    }

    IEnumerator Move(float from, float to, float seconds)
    {
        for (var share = 0f; share < 1f;)
        {
            yield return null;
            share = Math.Min(share + Clock.Delta / seconds, 1f);
            SetTransform(float.Lerp(from, to, share * share));
        }
    }

    void SetTransform(float degree)
    {
        m_Degree = degree;
        var (sin, cos) = MathF.SinCos(float.DegreesToRadians(degree));
        Transform.LocalPosition = m_Anchor + m_Radius * new Vector3(-sin, cos, 0f);
        Transform.LocalEulerAngles = new Vector3(0f, 0f, degree);
    }
}
