/*
 * Keeps two lists: the fighters that can be struck and the skill objects in flight. GetTargetDatas
 * filters and sorts the fighters on request, for effects that strike at once. For flying objects,
 * OnUpdate looks each frame for a fighter that the object has just passed, reports the pair
 * through mCollisionEnter and then drops the objects that have stopped running.
 */
namespace Velda.Race;

/// <summary>A fighter as skills know it.</summary>
public sealed record SkillTargetData(int UniqueId, uint LaneId, Transform Transform, bool IsEnemy, CHARA_SIZE_TYPE CharaSizeType)
{
    /// <summary>
    /// A record stays listed until RemoveTarget, even if its transform is gone, so check this
    /// before reading Position.
    /// </summary>
    public bool Exists => Transform != null;
    public Vector2 Position => Transform.Position.AsVector2();

    /// <summary>How much higher than usual a special skill aims at it.</summary>
    public float Height => CharaSizeType switch { CHARA_SIZE_TYPE.SIZE_S => -0.3f, CHARA_SIZE_TYPE.SIZE_L => 0.6f, _ => 0f };
}

/// <summary>Knows everyone whom a skill can strike: answers whom an effect reaches, and watches what flies.</summary>
public sealed class ActiveSkillCollisionManager : CachableSceneComponent
{
    readonly List<ActiveSkillObject> mSkillObjectList = [];
    readonly List<SkillTargetData> mTargetList = [];

    public Action<ActiveSkillObject, SkillTargetData>? mCollisionEnter { get; set; }

    public void AddTarget(int uniqueId, uint laneId, Transform transform, CHARA_SIZE_TYPE sizeType, bool isEnemy)
    {
        // Id, lane and side together form the key; a repeat is ignored and the first transform and
        // size stay.
        if (mTargetList.Exists(target => (target.UniqueId, target.LaneId, target.IsEnemy) == (uniqueId, laneId, isEnemy))) return;
        mTargetList.Add(new SkillTargetData(uniqueId, laneId, transform, isEnemy, sizeType));
    }

    public void RemoveTarget(int uniqueId)
    {
        if (Find(uniqueId) is { } target) mTargetList.Remove(target);
    }

    /// <summary>
    /// An unknown id gives false.
    /// </summary>
    public bool IsEnemyAttack(int uniqueId) => Find(uniqueId)?.IsEnemy == true;

    public void RegisterActiveSkillObject(ActiveSkillObject item)
    {
        // An object listed twice would report the same hit twice in a frame.
        if (!mSkillObjectList.Contains(item)) mSkillObjectList.Add(item);
    }

    /// <summary>Enemies are reached on the given lane only, runners on any.</summary>
    /// <param name="isIgnoreRange">All are reached; the given lane, on which the chosen enemy stands, comes first.</param>
    public SkillTargetData[] GetTargetDatas(int uniqueId, uint laneId, SkillEffectData effect, Vector2 startPos, bool isIgnoreRange)
    {
        var type = effect.TargetType;
        if (type == TARGET_TYPE.SELF) return Find(uniqueId) is { } self ? [self] : [];

        var aimsAtRunners =
            type is TARGET_TYPE.OTHER_CHARA or TARGET_TYPE.OTHER_CHARA_TOP or TARGET_TYPE.OTHER_CHARA_AROUND or TARGET_TYPE.OTHER_CHARA_ALL;
        // The user's own entry passes only for SELF_ENEMY_AROUND. Everyone else is chosen by side:
        // with aimsAtRunners true, only those whose IsEnemy is false remain.
        var side = mTargetList.Where(target =>
            target.Exists && (target.UniqueId == uniqueId ? type == TARGET_TYPE.SELF_ENEMY_AROUND : target.IsEnemy != aimsAtRunners));
        // These types skip range, lane and sorting.
        if (effect.IsAllTargetType) return [.. side];

        // isIgnoreRange waives the lane as well as the distance. Otherwise, with Range 3 and a
        // start at X 10, an enemy at 12.5 is reached on the given lane, one at 14 is not. False
        // sorts before true, so the given lane leads; the negated distance puts the farthest first
        // for OTHER_CHARA_TOP.
        var reached = side
            .Where(target => isIgnoreRange || DistanceOf(target) <= effect.Range && (aimsAtRunners || target.LaneId == laneId))
            .OrderBy(target => !aimsAtRunners && target.LaneId != laneId)
            .ThenBy(target => type == TARGET_TYPE.OTHER_CHARA_TOP ? -DistanceOf(target) : DistanceOf(target));
        // Take(1) relies on the sorting above to pick the right one.
        return effect.IsOneTargetType ? [.. reached.Take(1)] : [.. reached];

        float DistanceOf(SkillTargetData target) => MathF.Abs(target.Position.X - startPos.X);
    }

    protected override void OnUpdate()
    {
        // The index lets a handler register further objects during the loop, where foreach would
        // throw.
        for (var i = 0; i < mSkillObjectList.Count; i++)
            if (mSkillObjectList[i] is { IsRunning: true } body && FirstPassed(body) is { } target) mCollisionEnter?.Invoke(body, target);
        mSkillObjectList.RemoveAll(static body => !body.IsRunning);
    }

    SkillTargetData? Find(int uniqueId) => mTargetList.Find(target => target.UniqueId == uniqueId);

    /// <summary>Of those that it has passed, the one farthest left.</summary>
    SkillTargetData? FirstPassed(ActiveSkillObject body)
    {
        // Stays null if nobody was passed. With fighters passed at X 4 and X 6, the one at 4 is
        // returned.
        SkillTargetData? first = null;
        foreach (var target in mTargetList)
        {
            if (target.LaneId != body.LaneId || target.IsEnemy != body.IsEnemyTargetType || target.UniqueId == body.UniqueId) continue;
            if (target.Exists && body.IsBetween(target.Position.X) && (first == null || target.Position.X < first.Position.X))
                first = target;
        }
        return first;
    }
}
