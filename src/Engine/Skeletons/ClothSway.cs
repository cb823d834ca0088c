using System.Numerics;

namespace Velda.Engine;

/// <summary>
/// How hair, a scarf or a cape bends just now: a spring that follows wind, weight and its wearer, with waves running down it.
/// </summary>
struct ClothSway
{
    const float Stiffness = 110f, Damping = 10f, LongestStep = 1f / 60f, WidestTurn = 70f;

    /// <summary>Degrees by which it lags for each unit a second that its bone rises.</summary>
    const float Lag = 0.07f;

    /// <summary>The speed of its bone, in units a second, that blows like full wind.</summary>
    const float WindSpeed = 300f;

    float m_angle, m_speed, m_phase, m_flutter;
    Vector2? m_place;

    public void Step(in Cloth cloth, in Matrix3x2 bone, float wind, float seconds)
    {
        var side = MathF.Sign(cloth.Length);
        var velocity = m_place is { } before && seconds > 0f ? (bone.Translation - before) / seconds : Vector2.Zero;
        wind = Math.Clamp(wind + velocity.X * side / WindSpeed, -0.3f, 1.2f);
        var lean = float.RadiansToDegrees(MathF.Atan2(bone.M12, bone.M11));
        var rest = Math.Clamp(side * (cloth.Hang * (1f - wind) + velocity.Y * Lag) - lean * 0.7f, -WidestTurn, WidestTurn);
        if (m_place == null) m_angle = rest;
        m_place = bone.Translation;
        for (var left = MathF.Min(seconds, 0.5f); left > 0f; left -= LongestStep)
        {
            var step = MathF.Min(left, LongestStep);
            m_speed += ((rest - m_angle) * Stiffness - m_speed * Damping) * step;
            m_angle += m_speed * step;
        }
        var strength = MathF.Max(0f, wind);
        m_flutter = cloth.Flutter * (0.3f + 0.7f * strength);
        m_phase = (m_phase + (3f + 15f * strength) * seconds) % MathF.Tau;
    }

    /// <summary>Radians by which the cloth is turned round its joint, at an x of its picture.</summary>
    public readonly float TurnAt(in Cloth cloth, float x)
    {
        var share = Math.Clamp((-x * MathF.Sign(cloth.Length) - cloth.Stiff) / MathF.Abs(cloth.Length), 0f, 2f);
        var loose = 1f - MathF.Exp(-2.5f * share);
        return float.DegreesToRadians(loose * (m_angle + m_flutter * MathF.Sin(m_phase - share * 4.5f)));
    }
}
