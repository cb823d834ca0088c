namespace Velda;

/// <summary>Passes on the events of the clip that plays while its node is active.</summary>
public class ExpeditionEffectAnimator : SceneComponent
{
    public Action? DepartureTelopEvent { private get; set; }
    public Action? EnableArmatCharaEvent { private get; set; }
    public Action? DisableArmatCharaEvent { private get; set; }
    public Action? CameraZoomEvent { private get; set; }
    public Action? CompletedEvent { private get; set; }

    /// <summary>How far the clip has played, from 0 to 1.</summary>
    public float NormalizedTime
    {
        get => Animator.GetCurrentState().NormalizedTime;
        set
        {
            Animator.Play(Animator.GetCurrentState().Name, 0, value);
            Animator.Step(0f);
        }
    }

    Animator Animator => GetComponent<Animator>()!;

    public void OnDepartureTelop() => DepartureTelopEvent.Call();
    public void OnEnableArmatChara() => EnableArmatCharaEvent.Call();
    public void OnDisableArmatChara() => DisableArmatCharaEvent.Call();
    public void OnCameraZoom() => CameraZoomEvent.Call();
    public void OnComplete() => CompletedEvent.Call();
}

/// <summary>The same for a return, which has its moment of truth.</summary>
public class ExpeditionResultEffectAnimator : ExpeditionEffectAnimator
{
    public Action? ResultTelopEvent { private get; set; }
    public Action? ResultArmatEvent { private get; set; }

    public void OnResultTelop() => ResultTelopEvent.Call();
    public void OnResultArmat() => ResultArmatEvent.Call();
}
