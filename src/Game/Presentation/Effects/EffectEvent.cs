namespace Velda;

/// <summary>Hands the events of an effect's clip on to whoever plays it. It stands beside the animator.</summary>
public class EffectEvent : SceneComponent
{
    Action? NextProduction;
    Action? HitProduction;
    Action<float>? ShakeProduction;

    public void SetNextEvent(Action? func) => NextProduction = func;

    public void SetHitEvent(Action? func) => HitProduction = func;

    public void SetShakeEvent(Action<float>? func) => ShakeProduction = func;

    /// <summary>The shake's listener stays.</summary>
    public void ResetCallback() => (NextProduction, HitProduction) = (null, null);

    public void OnNextProduction(int num) => NextProduction.Call();

    public void OnHitProduction(int num) => HitProduction.Call();

    public void OnShakeProduction(float val) => ShakeProduction?.Invoke(val);

    protected override void OnDestroyed() => (NextProduction, HitProduction, ShakeProduction) = (null, null, null);
}
