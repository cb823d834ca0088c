/*
 * Checks the sparks that touches and swipes leave, and the pool that hands out such objects. The
 * constructor builds a TapEffectManager with one inactive template, and the tests count the
 * children beside it to tell new sparks from reused ones. The last test works on a PoolSystem of
 * its own and takes only the template from that scene.
 */
using Velda.Engine;
using Xunit;

namespace Velda.Game.Tests;

public class EffectTests : ScreenTest
{
    readonly SceneNode m_effects;

    public EffectTests() => m_effects = Build("""
        <scene>
          <node name="TapEffects">
            <TapEffectManager originals="@tap"/>
            <node name="Tap" id="tap" active="false">
              <ParticleObject objectID="0"/><ParticleSystem bursts="0 1" duration="0.1" lifetime="0.3"/>
            </node>
          </node>
        </scene>
        """);

    public override void Dispose()
    {
        // The tests choose effects through static calls, so the choice is put back before the next
        // test begins.
        TapEffectManager.SetCurrentTapEffect(TapEffectManager.TapEffectType.Normal);
        TapEffectManager.SetCurrentSwipeEffect(TapEffectManager.TapEffectType.None, 3);
        base.Dispose();
    }

    /// <summary>The template, and the sparks that were ever needed at once.</summary>
    int Made => m_effects.Transform.ChildCount - 1;

    /// <summary>
    /// Sparks that are over stay as inactive children, and the template is inactive too, so only
    /// running ones count.
    /// </summary>
    int Playing => m_effects.Transform.Children.Count(static effect => effect.Node.ActiveSelf);

    [Fact]
    public void EachFingerLeavesASparkAndSparksAreUsedAgain()
    {
        Input.BeginTouch(new(100, 100), 1);
        Input.BeginTouch(new(200, 100), 2);
        Loop.Step(Frame);
        Assert.Equal((2, 2), (Made, Playing));
        // Outlasts a spark, which emits for 0.1 s and whose particle lives for 0.3. Both are now
        // off but kept, so the next tap switches one on again and Made stays at 2.
        Loop.Run(0.6f);
        Assert.Equal(0, Playing);
        Tap(0, 0);
        Assert.Equal((2, 1), (Made, Playing));
    }

    [Theory]
    [InlineData(TapEffectManager.TapEffectType.None)]
    // This manager has no template for it.
    [InlineData(TapEffectManager.TapEffectType.Race)]
    public void OtherKindsMayLeaveNothing(TapEffectManager.TapEffectType type)
    {
        TapEffectManager.SetCurrentTapEffect(type);
        Tap(0, 0);
        Assert.Equal(0, Made);
    }

    [Fact]
    public void ASwipeLeavesATrailAtItsIntervals()
    {
        // Without this the press itself would leave a spark and spoil the count.
        TapEffectManager.SetCurrentTapEffect(TapEffectManager.TapEffectType.None);
        TapEffectManager.SetCurrentSwipeEffect(TapEffectManager.TapEffectType.Normal, swipeIntervalFrame: 6);
        Press(0, 0);
        // Twelve moves at an interval of six frames leave two sparks.
        for (var i = 0; i < 12; i++) Move(i * 10, 0);
        Assert.Equal(2, Made);
    }

    [Fact]
    public void APoolGivesOutWhatWasSwitchedOff()
    {
        var pool = new PoolSystem<ParticleObject>(Root.Transform);
        // Announces the key before its template is there. Until RegistBaseObj brings the template,
        // the key counts as loading and the pool gives out null.
        pool.PreRegistBaseObj(7);
        Assert.True(pool.IsLoadiong(7));
        Assert.Null(pool.GetPoolObject(7));
        pool.RegistBaseObj(7, m_effects.Transform.Find("Tap")!.Node);
        Assert.False(pool.IsLoadiong(7));

        var first = pool.GetPoolObject(7)!;
        var second = pool.GetPoolObject(7)!;
        // Made from the same template but not kept by the pool: it is in neither list below, and
        // switching it off doesn't make it available.
        var own = pool.GetNoPoolObject(7)!;
        first.Node.SetActive(false);
        own.Node.SetActive(false);
        Assert.Equal([second], pool.GetActivePoolList(7)!);
        // Switching an object off is all it takes to give it back, so the pool hands out the first
        // one again and makes no third.
        Assert.Same(first, pool.GetPoolObject(7));
        Assert.Equal([first, second], pool.GetAllPoolList());

        // A destroyed object can't be given out again, so the pool has to pass over it and still
        // return a living one.
        SceneObject.Destroy(first.Node);
        Loop.Step(Frame);
        Assert.True(pool.GetPoolObject(7) != null);
        pool.PoolClear();
        Assert.False(pool.IsRegist(7));
    }
}
