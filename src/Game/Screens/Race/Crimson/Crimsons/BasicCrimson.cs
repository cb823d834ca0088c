using Velda.Race;

namespace CrimsonRush;

/// <summary>A crimson that comes along a path, and leaves by it unless it is cut.</summary>
public class BasicCrimson : CrimsonBase
{
    public enum MoveType { Unknown = -1, Straight, Jump, Segment, Floor, CeilJump, CeilSegment, Count }

    public CrimsonMoveSegment Move { get; private set; } = null!;

    /// <summary>At the end of its path it begins again.</summary>
    public bool IsPlayLoop { get; private set; }

    public override bool IsInvincible => Move.IsEnterExit || base.IsInvincible;

    /// <summary>Gives it the path on which it sets out when it is started.</summary>
    public void SetMoveParameter(
        CrimsonRushAppearSettings group, CrimsonRushAppearSetting slot, CrimsonMoveParameterSegments path, float delay) =>
        Move = new(path, group, slot.mPosition.AsVector2()) { DelayTime = delay };

    public void StartUp(bool isPlayLoop)
    {
        IsPlayLoop = isPlayLoop;
        StartUp();
        SetOut(Move);
    }

    public Vector2 GetMoveVector() => Move.GetMoveVector();

    public void Exit() => Move.IsExit = true;

    protected override void OnUpdate()
    {
        base.OnUpdate();
        if (!IsAlive || IsFrozen) return;
        var wasWaiting = Move.MoveState == CrimsonMove.State.Wait;
        Move.Update(RaceTimeManager.Exists ? RaceTimeManager.Delta : Clock.Delta);
        MoveTo(Move.Position);
        if (wasWaiting != (Move.MoveState == CrimsonMove.State.Wait)) SetAnimation(isWaiting: !wasWaiting);
        if (!Move.IsFinished) return;
        if (IsPlayLoop) SetOut(Move.Again());
        else LifeState = State.Inactive;
    }

    void SetOut(CrimsonMoveSegment move)
    {
        Move = move;

        // Figures of enemies face left.
        Transform.LocalScale = new(move.GoesRight ? -1f : 1f, 1f, 1f);
        MoveTo(move.Position);
    }
}

/// <summary>Takes its neighbours with it.</summary>
public sealed class BombCrimson : BasicCrimson
{
    [SceneField] float mBombRange = 0.5f;

    public override float BombRange => mBombRange;
}
