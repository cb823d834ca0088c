using System.Collections;

namespace Velda.Race;

/// <summary>Base of all that drops. It plays its life as one routine, and goes back to its pool at the end of it.</summary>
public abstract class DropBaseItem : CachableSceneComponent
{
    [SceneField] Animator mDropAnimator = null!;

    protected static DropItemManager Drops => DropItemManager.Instance;

    protected virtual string DropState => "Drop";

    public virtual void OnSkipObtain() { }

    public void AllReset() => Node.SetActive(false);

    protected void Play(IEnumerator life)
    {
        mDropAnimator.Play(DropState);
        StartRoutine(Live(life));
    }

    protected bool IsDropping => mDropAnimator.GetCurrentState().IsName(DropState);

    protected void PlayState(string state) => mDropAnimator.Play(state);

    IEnumerator Live(IEnumerator life)
    {
        yield return life;
        AllReset();
    }
}
