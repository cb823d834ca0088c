/*
 * Carries one reusable shot from launch to hit or expiry. Setup comes first: it hangs the effect
 * on the node and leaves the node switched off. Each Shoot then loads the attack and velocity,
 * restarts the survival time and switches the node on. OnUpdate moves it until a hit or the timer
 * switches the node off again, ready for the next Shoot.
 */
namespace Velda.Race;

/// <summary>Flies straight on, and hands its attack to the first fighter of one side that it touches.</summary>
public sealed class BulletObject : CachableSceneComponent, ITriggerHandler
{
    public const float SURVIVAL_TIME = 5f;

    Vector3 mVelocity;
    Action<BattleCharacter, AttackData> mHitFunc = null!;
    EventTimer mTimer = null!;
    AttackData mAttackData;
    string mTargetTagName = "";
    EffectObject mBulletEffect = null!;
    Func<BattleCharacter, bool> IsHitFunc = static _ => true;

    public void Setup(string targetTag, EffectObject effect, Action<BattleCharacter, AttackData> hitFunc)
    {
        (mTargetTagName, mBulletEffect, mHitFunc) = (targetTag, effect, hitFunc);
        mTimer = new EventTimer(SURVIVAL_TIME, EndSurvivalTime);
        SetupHitCollider(1f);
        effect.Transform.SetParent(Transform, keepWorld: false);
        Node.Layer = RaceLayers.Bullets;
        Node.SetActive(false);
    }

    /// <summary>
    /// A second call resizes the box that the first one added; only the width changes, the height
    /// stays 1.
    /// </summary>
    public void SetupHitCollider(float range) => GetOrAddComponent<BoxTrigger>().Size = new Vector2(range, 1f);

    public void SetBulletSortingLayer(int layer, Func<int> getSortOrderFunc, string sortingLayer)
    {
        mBulletEffect.SetLayerRecursively(layer);
        mBulletEffect.SetAutoSortingLayer(getSortOrderFunc, sortingLayer);
    }

    /// <param name="func">Whom it may hit; null keeps the choice of the last shot.</param>
    public void Shoot(in AttackData attackData, Vector3 initPos, Vector3 vec, float speed, Func<BattleCharacter, bool>? func)
    {
        (mAttackData, mVelocity, IsHitFunc) = (attackData, vec * speed, func ?? IsHitFunc);
        Transform.LocalPosition = initPos;
        mTimer.ReStart();
        Node.SetActive(true);
        mBulletEffect.LoopPlay();
    }

    public void EndSurvivalTime() => Node.SetActive(false);

    public void OnTriggerEnter(TriggerArea other)
    {
        // Whatever has no Target, or belongs to a dead fighter, is passed through and the shot
        // flies on.
        if (other.GetComponent<Target>()?.Owner is not { IsDead: false } fighter) return;
        if (fighter.Node.Tag != mTargetTagName || !IsHitFunc(fighter)) return;
        mHitFunc(fighter, mAttackData);
        EndSurvivalTime();
    }

    protected override void OnUpdate()
    {
        // Shoot does not normalise the direction, so its length counts: a vec of length 2 at speed
        // 3 covers 6 units a second.
        Transform.LocalPosition += mVelocity * Clock.Delta;
        mTimer.Update();
    }
}
