namespace Velda.Race;

/// <summary>Shakes its node, ever less, on top of whatever else places it in each frame.</summary>
public class Shaker : CachableSceneComponent
{
    public enum Type
    {
        VERTICAL,
        HORIZONTAL,
        RANDOM,
    }

    Type mType;
    float mTime;
    float mPower;
    float mCycle;
    float mElapsed;
    Action? mOnEnded;

    public bool IsShaker { get; private set; }

    /// <param name="cycle">Swings in the whole time.</param>
    public void Init(Type type, float time, float power, float cycle, Action? onEnded) =>
        (mType, mTime, mPower, mCycle, mElapsed, mOnEnded, IsShaker) = (type, time, power, cycle * MathF.Tau, 0f, onEnded, true);

    protected override void OnLateUpdate()
    {
        if (!IsShaker) return;
        mElapsed += Clock.Delta;
        if (mElapsed >= mTime)
        {
            IsShaker = false;
            mOnEnded.Call();
            return;
        }
        var share = mElapsed / mTime;
        var direction = mType switch
        {
            Type.VERTICAL => Vector3.UnitY * MathF.Sin(share * mCycle),
            Type.HORIZONTAL => Vector3.UnitX * MathF.Sin(share * mCycle),
            _ => new Vector3(Chance.Range(-1f, 1f), Chance.Range(-1f, 1f), 0f),
        };
        Transform.LocalPosition += Vector3.Transform(direction * mPower, Transform.Rotation) * (1f - share);
    }
}

/// <summary>Takes the sound events of an animation that is to play in silence.</summary>
public class SoundEvent : SceneComponent
{
    public void OnPlaySound(int id) { }
    public void OnStartLoopSound(int id) { }
    public void OnEndLoopSound(int id) { }
}
