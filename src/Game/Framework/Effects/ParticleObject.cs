namespace Velda;

/// <summary>
/// A one-shot effect: it plays when its node is switched on, and switches it off when it is over, ready for the next time.
/// </summary>
public class ParticleObject : SceneComponent
{
    [SceneField] int m_ObjectID;
    ParticleSystem[] mParticleSystemArray = [];

    public int ObjectID => m_ObjectID;
    public bool IsParticleActive { get; private set; }

    protected override void OnWake() => mParticleSystemArray = Node.GetComponentsInChildren<ParticleSystem>(includeInactive: true);

    protected override void OnEnabled() => IsParticleActive = true;

    protected override void OnUpdate()
    {
        if (!IsParticleActive || !Array.Exists(mParticleSystemArray, static particles => !particles.IsAlive())) return;
        Node.SetActive(false);
        IsParticleActive = false;
    }

    protected override void OnDestroyed() => (mParticleSystemArray, IsParticleActive) = ([], false);
}
