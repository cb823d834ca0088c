using Velda.Race;

namespace CrimsonRush;

public enum CrimsonType { Unknown = -1, Normal, Bomb, Gold, Count }

/// <summary>Something to cut: its life, its figure with an aura, and how it flinches and bursts.</summary>
public abstract class CrimsonBase : CachableSceneComponent
{
    const float InvincibleTimeMax = 0.15f, DamagedScale = 0.75f;
    const int ExplosionOrder = 20000;

    [SceneField] Transform mScaler = null!;
    [SceneField] EffectObject mAuraEffect = null!;
    [SceneField] EffectObject mExplosionEffect = null!;
    [SceneField] string mMoveStateName = "walk", mWaitStateName = "wait";

    /// <summary>The circle that a stroke has to touch, above the feet.</summary>
    [SceneField] float mCollisionRadius = 0.6f, mCollisionHeight = 0.6f;

    /// <summary>Lies over the figure's own colours.</summary>
    [SceneField] Color mFillColor = Color.Clear;

    CharacterArmat mArmat = null!;
    float mScale = 1f, mInvincibleTime, mFlash;
    bool mIsFrozen;

    public enum State { Active, Explode, Inactive }

    [SceneField] public CrimsonType Type { get; private set; } = CrimsonType.Unknown;
    [SceneField] public int BossLifeMax { get; private set; } = 500;

    /// <summary>Its figure; none for a normal one, which looks like an enemy of the course.</summary>
    [SceneField] public uint ArmatId { get; private set; }

    public int Life { get; private set; }
    public bool IsBoss { get; private set; }

    /// <summary>It was killed, and did not just leave.</summary>
    public bool IsDestroyed { get; private set; }

    public State LifeState { get; protected set; } = State.Inactive;
    public bool IsAlive => LifeState == State.Active;
    public virtual bool IsInvincible => mInvincibleTime > 0f;
    public virtual float BombRange => 0f;

    /// <summary>Of its feet, on the field.</summary>
    public Vector2 Place => Transform.LocalPosition.AsVector2();

    public Vector2 Middle => Place + Vector2.UnitY * mCollisionHeight * mScale;
    public float Radius => mCollisionRadius * mScale;
    protected bool IsFrozen => mIsFrozen;

    /// <summary>Who stands lower on the field is drawn in front.</summary>
    public static int OrderAt(float y) => (int)((5f - y) * 10f);

    public Vector3 GetWholePosition() => Transform.Parent!.ToWorld(new(Middle, 0f));

    public void SetArmat(CharacterArmat figure)
    {
        mArmat.DestroySceneNodeIfExists();
        mArmat = figure;
        figure.Transform.SetParent(mScaler, keepWorld: false);
        Node.SetLayerRecursively(RaceLayers.Fighters);
    }

    public void SetLife(int life) => Life = life;
    public void ResetInvincibleTime() => mInvincibleTime = 0f;

    /// <summary>A boss is larger, and has a life of its own in place of its group's.</summary>
    public void SetBoss(bool isBoss, float scale)
    {
        (IsBoss, mScale) = (isBoss, isBoss ? scale : 1f);
        if (isBoss) SetLife(BossLifeMax);
        mExplosionEffect.Transform.LocalScale = new(mScale, mScale, 1f);
        Flinch(0f);
        UpdateSortOrderByPosY();
    }

    public void UpdateSortOrderByPosY()
    {
        // A boss would hide the runner.
        mArmat.SetSortOrder(IsBoss ? 0 : OrderAt(Place.Y), BattleCharacter.FRONT_LAYER);
        mAuraEffect.SetSortingLayer(mArmat.SortOrder + 1, BattleCharacter.FRONT_LAYER);
    }

    public void Hit(Action<CrimsonBase> onExplode, int damage)
    {
        if (!IsAlive) return;
        Life -= damage;
        if (Life < 1) Explode(onExplode);
        else (mInvincibleTime, mFlash) = (InvincibleTimeMax, 0.8f * mArmat.BeginFlash());
    }

    /// <summary>It is cut, and waits as it is for the runner's blow.</summary>
    public void StopAnim()
    {
        mIsFrozen = true;
        mArmat.SetTimeScale(0f);
        mAuraEffect.SetTimeScale(0f);
        mArmat.ChangeFillColor(ARMAT_PARTS_TYPE.BODY, Color.White.Fade(0.45f));
    }

    public void SetTimeScale(float scale)
    {
        mArmat.SetTimeScale(mIsFrozen ? 0f : scale);
        mAuraEffect.SetTimeScale(mIsFrozen ? 0f : scale);
        mExplosionEffect.SetTimeScale(scale);
    }

    /// <summary>No trace of its last death remains.</summary>
    protected void StartUp()
    {
        (LifeState, IsDestroyed, mIsFrozen) = (State.Active, false, false);
        ResetInvincibleTime();
        Node.SetActive(true);
        mScaler.SetActive(true);
        mAuraEffect.LoopPlay();
        SetTimeScale(1f);
        SetAnimation(isWaiting: false);
        Flinch(0f);
    }

    public void SetAnimation(bool isWaiting) => mArmat.PlayBody(isWaiting ? mWaitStateName : mMoveStateName, isLoop: true);

    protected void MoveTo(Vector2 place)
    {
        this.SetLocalPosition(place);
        UpdateSortOrderByPosY();
    }

    protected override void OnUpdate()
    {
        if (mInvincibleTime <= 0f) return;
        mInvincibleTime = MathF.Max(0f, mInvincibleTime - RaceTimeManager.Delta);
        Flinch(mInvincibleTime / InvincibleTimeMax);
    }

    void Explode(Action<CrimsonBase> onExplode)
    {
        (LifeState, IsDestroyed) = (State.Explode, true);
        mScaler.SetActive(false);
        mExplosionEffect.Play(Vector3.Zero, null, () => LifeState = State.Inactive);
        mExplosionEffect.SetSortingLayer(ExplosionOrder, BattleCharacter.FRONT_LAYER);
        onExplode(this);
    }

    /// <param name="left">Of the flinch, from 1 to 0.</param>
    void Flinch(float left)
    {
        mArmat.ChangeFillColor(ARMAT_PARTS_TYPE.BODY, left > 0f ? Color.White.Fade(left * mFlash) : mFillColor);
        mScaler.LocalScale = new(mScale, mScale * (1f - MathF.Sin(left * MathF.PI) * (1f - DamagedScale)), 1f);
    }
}
