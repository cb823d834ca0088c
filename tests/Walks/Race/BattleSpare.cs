/*
 * Calls a bullet, a hit stop and a cheer directly, one after another, within a single race. Play
 * starts the first course and has Meet bring the runner to an enemy; Bullets and HitStop use that
 * Enemy, so they must come after Meet. Each step waits until its effect is over before the next
 * begins.
 */
using System.Numerics;
using Velda.Race;

namespace Velda.Walks;

/// <summary>What a fight has and never calls by itself: bullets, the hit stop and the cheer.</summary>
sealed class BattleSpare : BattleWalk
{
    const uint Aura = 22000001;

    protected override void Play()
    {
        Start(FirstCourse);
        Meet();
        Bullets();
        HitStop();
        Cheer();
    }

    void Bullets()
    {
        var (effects, template, hits) = (EffectManager.Instance!, (SceneNode?)null, new List<BattleCharacter>());
        // The loads are nested: the template is asked for only when the effect has arrived, so a
        // template that is no longer null means both are there.
        effects.LoadEffect(Aura, () => Loader.Load<SceneNode>("UI/Race/Bullet", loaded => template = loaded));
        Until(() => template != null);
        var bullet = SceneObject.Instantiate(template!).GetComponent<BulletObject>()!;
        bullet.Setup(Enemy.Node.Tag, effects.GetNoPoolEffectObject(Aura)!, (fighter, _) => hits.Add(fighter));

        // From behind the runner, whom it must pass.
        var from = Runner.Transform.Position + new Vector3(-2f, 0.5f, 0f);
        Shoot(static _ => true);
        Assert.Equal([Enemy], hits);
        // The list is not cleared between the shots, so a filter that refuses everybody must leave
        // it at the single entry of the first.
        Shoot(static _ => false);
        Assert.Single(hits);

        void Shoot(Func<BattleCharacter, bool> mayHit)
        {
            bullet.Shoot(Runner.CreateNormalAttackData(), from, Vector3.UnitX, 6f, mayHit);
            Look("bullet", 0.3f);
            // Both shots use the same bullet object, so each must wait until its node is inactive.
            // The limit lies above SURVIVAL_TIME to let a bullet that meets nobody run out.
            Until(() => !bullet.Node.ActiveInHierarchy, BulletObject.SURVIVAL_TIME + 1);
        }
    }

    void HitStop()
    {
        var animation = Enemy.Node.GetComponentInChildren<ArmatControllerBase>()!.Animation;
        Enemy.OnHitStop();
        Assert.Equal(0f, animation.TimeScale);
        Until(() =>
        {
            // The wait drives the stop as well as watching it: each check calls UpdateHitStop and
            // then reads the time scale.
            Enemy.UpdateHitStop();
            return animation.TimeScale > 0f;
        }, 2);
    }

    void Cheer()
    {
        Find<CheerSystem>().Setup();
        TapAt(0, 0);
        var mark = Find<CheerUI>();
        Assert.True(PeakOf(mark) < 0.5f);
        // PeakOf has returned only once the mark of the single tap was gone, so the larger peak
        // must come from these taps.
        for (var taps = 0; taps < CheerSystem.CHEER_EVENT_COUNT; taps++) TapAt(0, 0);
        Look("cheer", 0.5f);
        Assert.True(PeakOf(mark) >= 1f);
    }

    /// <summary>Waits for the mark to go.</summary>
    float PeakOf(CheerUI mark)
    {
        var peak = 0f;
        Until(() =>
        {
            // Keeps the greatest X scale among the samples taken at each check, up to the one that
            // finds the node inactive.
            peak = Math.Max(peak, mark.Transform.LocalScale.X);
            return !mark.Node.ActiveInHierarchy;
        }, 6);
        return peak;
    }
}
