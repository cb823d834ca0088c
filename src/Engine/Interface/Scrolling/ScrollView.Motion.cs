using System.Numerics;

namespace Velda.Engine;

// How the view follows a touch, and runs on when it is let go.
public partial class ScrollView
{
    /// <summary>Makes the momentum of a finger's speed such that a fling begins with that speed, at the usual settings.</summary>
    const float MomentumOfSpeed = 10f / (UsualMomentumAmount * UsualDampenStrength);

    /// <summary>Momentum below this no longer shows.</summary>
    const float Still = 0.0005f;

    /// <summary>With less momentum, the contents seem to stand.</summary>
    const float Slow = 0.01f;

    /// <summary>How strongly a fling is braked beyond the end of the contents.</summary>
    const float BrakeStrength = 25f;

    /// <summary>The part of a drag that counts beyond the end of the contents.</summary>
    const float ShareBeyondEnd = 0.5f;

    Contact? m_contact;
    Vector3 m_dragged;
    bool m_isMoving;
    bool m_wasCaught;

    internal bool IsFollowing(Contact contact) => ReferenceEquals(m_contact, contact);

    internal void Follow(Contact contact)
    {
        if (!IsRunning || m_contact is not null) return;
        m_contact = contact;
        m_wasCaught = m_isMoving || Spring is { Enabled: true };
        contact.StopsFling |= CurrentMomentum.Length() > Slow;
        StopMoving();
    }

    internal void LetGo()
    {
        if (m_contact is null) return;
        m_contact = null;
        var wasDragging = IsDragging;
        IsDragging = false;
        if (!wasDragging && !m_wasCaught) return;
        if (DragEffect == DragEffect.None) CurrentMomentum = default;
        if (Centering is { } centering) centering.Recenter();
        else if (RestrictsWithinPanel) RestrictWithinBounds(instantly: DragEffect != DragEffect.MomentumAndSpring);
        m_isMoving = true;
        if (wasDragging) DragFinished?.Invoke();
    }

    /// <summary>Moves along with the touch that it follows.</summary>
    internal void Drag(Contact contact)
    {
        if (StaysPut) return;
        if (!IsDragging)
        {
            IsDragging = true;
            DragStarted?.Invoke();
            // Whoever was told may have ended the drag.
            if (!IsFollowing(contact)) return;
        }
        var way = Transform.ToLocalVector(contact.WorldDelta) * Allowed;
        if (RestrictsWithinPanel)
        {
            var back = WayBack(after: way);
            way += DragEffect == DragEffect.MomentumAndSpring
                ? Signs(back) * Vector3.Min(Vector3.Abs(back), Vector3.Abs(way)) * (1f - ShareBeyondEnd)
                : back;
        }
        MoveRelative(way);
        m_dragged += Transform.ToWorldVector(way);
        Dragged?.Invoke();

        static Vector3 Signs(Vector3 way) => new(MathF.Sign(way.X), MathF.Sign(way.Y), 0f);
    }

    /// <summary>How much of a movement counts along each axis.</summary>
    Vector3 Allowed => Movement switch
    {
        ScrollMovement.Horizontal => Vector3.UnitX,
        ScrollMovement.Vertical => Vector3.UnitY,
        ScrollMovement.Custom => new Vector3(CustomMovement, 0f),
        _ => new Vector3(1f, 1f, 0f),
    };

    /// <summary>The momentum follows the finger's speed, so that a finger that rests before it lifts leaves none.</summary>
    void TakeMomentum()
    {
        var delta = Clock.RealDelta;
        if (delta <= 0f) return;
        var momentum = m_dragged / delta * MomentumOfSpeed;
        m_dragged = default;
        CurrentMomentum = Vector3.Lerp(CurrentMomentum, momentum, 1f - MathF.Exp(-30f * delta));
    }

    void RunOn()
    {
        var rest = MathF.Exp(-DampenStrength * Clock.RealDelta);
        MoveAbsolute(CurrentMomentum * (MomentumAmount * 0.1f * (1f - rest)));
        CurrentMomentum *= rest;
        // Where a spring has brought it, it may stay.
        if (RestrictsWithinPanel && CurrentMomentum != default) BrakeBeyondEnd();
        if (CurrentMomentum.Length() > Still)
        {
            MomentumMoved?.Invoke();
            return;
        }
        CurrentMomentum = default;
        if (Spring is { Enabled: true }) return;
        m_isMoving = false;
        StoppedMoving?.Invoke();
    }

    void BrakeBeyondEnd()
    {
        var way = WayBack();
        if (way.Length() < 0.1f) return;
        if (DragEffect != DragEffect.MomentumAndSpring)
        {
            MoveRelative(way);
            CurrentMomentum = default;
            return;
        }
        CurrentMomentum *= MathF.Exp(-BrakeStrength * Clock.RealDelta);
        if (CurrentMomentum.Length() < Slow) RestrictWithinBounds(instantly: false);
    }
}
