/*
 * Lets fighters find one another through two trigger boxes: Target marks a body with its owner,
 * and TargetSearcher reports the bodies that its own box touches. Both are set up switched off and
 * must be enabled afterwards. A find counts only on the same lane and against another side, and
 * goes to the callback set with SetSearchCallback.
 */
namespace Velda.Race;

/// <summary>The body by which a fighter is found.</summary>
public sealed class Target : SceneComponent
{
    [SceneField] BoxTrigger mCollider = null!;

    public BattleCharacter Owner { get; private set; } = null!;
    public float TargetRange => mCollider.Size.X;

    public void SetupTargetSystem(BattleCharacter owner, float range)
    {
        Owner = owner;
        Shape(mCollider, range);
        TargetEnable(false);
    }

    public void TargetEnable(bool enable) => mCollider.Enabled = enable;

    /// <summary>One unit high, standing on the fighter's feet.</summary>
    internal static void Shape(BoxTrigger box, float width) => (box.Size, box.Offset) = (new Vector2(width, 1f), new Vector2(0f, 0.5f));
}

/// <summary>The reach in which a fighter finds those of another side on its lane.</summary>
public sealed class TargetSearcher : SceneComponent, ITriggerHandler
{
    [SceneField] BoxTrigger mCollider = null!;
    BattleCharacter mOwner = null!;
    Action<BattleCharacter>? HitFunc;
    int mBelongLane;
    bool mIsNoSearch;

    public float SearchRange => mCollider.Size.X;

    public void SetupSearchSystem(BattleCharacter owner, float range, int lane)
    {
        mOwner = owner;
        ResetSearchSystem(range, lane);
        SearchEnable(false);
    }

    public void ResetSearchSystem(float range, int lane)
    {
        SetHitRange(range);
        mBelongLane = lane;
    }

    public void SetHitRange(float range) => Target.Shape(mCollider, range);

    public void SearchEnable(bool enable) => mCollider.Enabled = enable;

    public void SetSearchCallback(Action<BattleCharacter>? hitFunc) => HitFunc = hitFunc;

    /// <summary>
    /// Changes only the lane; ResetSearchSystem has to give the lane again before the search works
    /// as before.
    /// </summary>
    public void OnSleepSearch() => mBelongLane = 0;

    /// <summary>For good.</summary>
    public void NoSearchMode() => mIsNoSearch = true;

    /// <summary>
    /// First contact is handled like lasting contact, so the callback may come again and again for
    /// the same fighter while the boxes overlap.
    /// </summary>
    public void OnTriggerEnter(TriggerArea other) => OnTriggerStay(other);

    public void OnTriggerStay(TriggerArea other)
    {
        // Areas without a Target, and a Target not yet given its owner, are passed over.
        if (mIsNoSearch || other.GetComponent<Target>()?.Owner is not { } found) return;
        if (found.BelongLane == mBelongLane && found.CharaType != mOwner.CharaType) HitFunc?.Invoke(found);
    }
}
