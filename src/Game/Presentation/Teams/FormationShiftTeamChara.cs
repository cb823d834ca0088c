namespace Velda;

/// <summary>A place in a team that is being changed: characters are dropped on it, and its member can be pulled down and away.</summary>
public class FormationShiftTeamChara : FormationTeamCharaBase
{
    /// <summary>What stays behind of a member who is being carried.</summary>
    const float LiftedAlpha = 0.35f;

    [SceneField] BoxArea m_Collider = null!;
    [SceneField] Widget m_Card = null!;
    MemberDrag? m_drag;

    public Action<FormationShiftTeamChara>? OnBeginDrag { get; set; }
    public Action<Vector3>? OnDrag { get; set; }

    /// <summary>Told where in the world the member was dropped; nowhere when the drag was cut short.</summary>
    public Action<FormationShiftTeamChara, Vector3?>? OnEndDrag { get; set; }

    public bool Contains(Vector3 world) => m_Collider.Bounds.Contains(new Vector2(world.X, world.Y));

    public void CancelDrag() => m_drag?.Cancel();

    protected override void OnWake()
    {
        base.OnWake();
        if (CharaDetailButton == null) return;
        m_drag = new MemberDrag(CharaDetailButton, -Vector2.UnitY, () => CharaId != 0)
        {
            Began = () =>
            {
                m_Card.Alpha = LiftedAlpha;
                OnBeginDrag?.Invoke(this);
            },
            Moved = position => OnDrag?.Invoke(position),
            Ended = place =>
            {
                m_Card.Alpha = 1f;
                OnEndDrag?.Invoke(this, place);
            },
        };
    }

    protected override void OnPause(bool isPaused)
    {
        if (isPaused) CancelDrag();
    }
}
