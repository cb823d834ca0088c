namespace Velda.Race;

/// <summary>The curtain between the race and the crimson rush. It closes, lets the scene behind it change, and opens.</summary>
public sealed class RaceToCrimsonChangeUI : AnimatedOverlay
{
    public const int START_STATE_1 = 10, START_STATE_2 = 11, END_STATE_1 = 20, END_STATE_2 = 21;

    /// <param name="waitCallback">Called when nothing can be seen; <see cref="SetSpeed"/> keeps it so.</param>
    public void RaceToCrimson(Action? waitCallback, Action? onCompleted) =>
        Play("Start", START_STATE_1, START_STATE_2, waitCallback, onCompleted);

    public void CrimsonToRace(Action? waitCallback, Action? onCompleted) =>
        Play("End", END_STATE_1, END_STATE_2, waitCallback, onCompleted);

    public void SetSpeed(float speed) => Animator.Speed = speed;

    void Play(string trigger, int closing, int opening, Action? waitCallback, Action? onCompleted)
    {
        if (!Begin(opening, onCompleted)) return;
        FindState(closing)?.OnStateExitObservable.Take(1).Subscribe(_ => waitCallback.Call()).AddTo(this);
        Animator.SetTrigger(trigger);
    }
}
