using static Velda.TouchSkinshipEffectObject;

namespace Velda;

/// <summary>Lets hearts fly, and shows the verdict on a touch. All places are those of the world.</summary>
public class TouchSkinshipEffectManager : CachableSceneComponent
{
    const int Key = 0;

    /// <summary>How far a heart leaps from where it begins, in units of the interface.</summary>
    const float LeapRadius = 100f, MostLift = 200f;

    [SceneField] SceneNode m_HeratObject = null!;
    [SceneField] TouchSkinshipEffectLabelObject m_DecisionLabel = null!;

    PoolSystem<TouchSkinshipEffectObject> HeartPool => field ??= CreatePool();

    /// <summary>A heart in a colour of the verdict.</summary>
    public void CreateHeartObj(int index, TOUCH_SKINSHIP_DECISION_TYPE decision, Vector3 start, Vector3 target, Action? onArrived) =>
        CreateHeartObj(index, decision, ColorOf(decision, index), start, target, onArrived);

    /// <summary>It leaps up and flies to the target. That of a failure drops instead, and counts as arrived at once.</summary>
    public void CreateHeartObj(
        int index, TOUCH_SKINSHIP_DECISION_TYPE decision, HeartType color, Vector3 start, Vector3 target, Action? onArrived)
    {
        var isFailure = decision == TOUCH_SKINSHIP_DECISION_TYPE.FAILURE;
        var (sin, cos) = MathF.SinCos(RandomUtils.Range(0f, MathF.Tau));
        var radius = MathF.Sqrt(RandomUtils.Value) * LeapRadius;
        var lift = MathF.Abs(sin * radius) + RandomUtils.Range(0f, MostLift);
        var pop = start + Transform.ToWorldVector(new(cos * radius, isFailure ? -lift : lift, 0f));
        Take(index, start).SetHeartType(decision, color, pop, isFailure ? pop : target, onArrived);
    }

    /// <summary>A heart that makes for the target without a leap.</summary>
    public void CreateHeartObjPop(
        int index, TOUCH_SKINSHIP_DECISION_TYPE decision, HeartType color, Vector3 start, Vector3 target, Action? onArrived) =>
        Take(index, start).SetHeartType(decision, color, target, target, onArrived);

    /// <summary>They fly on unseen, and still tell when they arrive.</summary>
    public void FadeOutHeartObj()
    {
        foreach (var heart in HeartPool.GetActivePoolList(Key) ?? []) heart.FadeOut();
    }

    public void CreateLabelObj(TOUCH_SKINSHIP_DECISION_TYPE decision, Vector3 position)
    {
        m_DecisionLabel.Transform.Position = position;
        m_DecisionLabel.Create(decision);
    }

    static HeartType ColorOf(TOUCH_SKINSHIP_DECISION_TYPE decision, int index) => (decision, IsEven: index % 2 == 0) switch
    {
        (TOUCH_SKINSHIP_DECISION_TYPE.CRITICAL, var isEven) => isEven ? HeartType.Red : HeartType.Pink,
        (TOUCH_SKINSHIP_DECISION_TYPE.GREAT, var isEven) => isEven ? HeartType.Orange : HeartType.Yellow,
        (TOUCH_SKINSHIP_DECISION_TYPE.SUCCESS, var isEven) => isEven ? HeartType.Green : HeartType.LightGreen,
        (TOUCH_SKINSHIP_DECISION_TYPE.FAILURE, true) => HeartType.Purple,
        (TOUCH_SKINSHIP_DECISION_TYPE.RANDOM, _) => RandomUtils.Random(Enum.GetValues<HeartType>()),
        _ => HeartType.Blue,
    };

    /// <summary>Two large ones and two small ones take turns.</summary>
    TouchSkinshipEffectObject Take(int index, Vector3 start)
    {
        var heart = HeartPool.GetPoolObject(Key)!;
        heart.Transform.LocalScale = new Vector3(index / 2 % 2 == 0 ? 1f : 0.5f);
        heart.Transform.Position = start;
        return heart;
    }

    PoolSystem<TouchSkinshipEffectObject> CreatePool()
    {
        var pool = new PoolSystem<TouchSkinshipEffectObject>(Transform);
        pool.RegistBaseObj(Key, m_HeratObject);
        return pool;
    }
}
