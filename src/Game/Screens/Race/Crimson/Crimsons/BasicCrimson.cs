using Velda.Race;

namespace CrimsonRush;

/// <summary>A crimson that comes along a path, and leaves by it unless it is cut.</summary>
public class BasicCrimson : CrimsonBase
{
    public enum MoveType { Unknown = -1, Straight, Jump, Segment, Floor, CeilJump, CeilSegment, Count }

    public CrimsonMoveSegment Move { get; private set; } = null!;
    public override bool IsInvincible => Move.IsEnterExit || base.IsInvincible;

    public void StartUp(CrimsonMoveSegment move, CrimsonRushAppearSettings group, float bossScale)
    {
        Move = move;
        StartUp(group.mHp, group.mIsBoss, bossScale);

        // Figures of enemies face left.
        Transform.LocalScale = new(move.GoesRight ? -1f : 1f, 1f, 1f);
        MoveTo(move.Position);
    }

    public void Exit() => Move.IsExit = true;

    protected override void OnUpdate()
    {
        base.OnUpdate();
        if (!IsAlive || IsFrozen) return;
        var wasWaiting = Move.MoveState == CrimsonMove.State.Wait;
        Move.Update(RaceTimeManager.Delta);
        MoveTo(Move.Position);
        if (wasWaiting != (Move.MoveState == CrimsonMove.State.Wait)) SetAnimation(isWaiting: !wasWaiting);
        if (Move.IsFinished) LifeState = State.Inactive;
    }
}

/// <summary>Takes its neighbours with it.</summary>
public sealed class BombCrimson : BasicCrimson
{
    [SceneField] float mBombRange = 0.5f;

    public override float BombRange => mBombRange;
}
