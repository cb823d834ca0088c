/*
 * Lets a scene start its one-shot animations by key instead of holding each animator. Every call
 * finds the animator through GetAnim and hands the work to its SimpleAnimator, which also does the
 * reporting back. After AllDestroy no key is found any more, so each of these calls then throws.
 */
namespace Velda.Judgment;

/// <summary>
/// Members without a number count on from the one before: FADE_05 is 5, TELOP_2 is 101 and CRAYSTAL
/// is 2001. A new member in the middle shifts those that follow it.
/// </summary>
public enum AnimKeyType
{
    FADE_01 = 1, FADE_02, FADE_03, FADE_04, FADE_05,
    TELOP = 100, TELOP_2,
    GAME_OVER = 1000,
    REVIVAL = 2000, CRAYSTAL,
}

/// <summary>An animator and the key that it is known by.</summary>
public class SimpleKeyAnimator<T> where T : struct
{
    [SceneField] public T Key { get; private set; }
    [SceneField] public SimpleAnimator SimpleAnimator { get; private set; } = null!;
}

public sealed class SimpleKeyAnim : SimpleKeyAnimator<AnimKeyType>;

/// <summary>The fades and telops of a scene, by key.</summary>
public sealed class SimpleAnimPlayer
{
    [SceneField] SimpleKeyAnim?[] mAnims = [];

    /// <summary>
    /// Passes over empty entries and takes the first with the key, so a second one with the same
    /// key is never reached. An entry without an animator throws just as a missing key does.
    /// </summary>
    public SimpleAnimator GetAnim(AnimKeyType key) =>
        Array.Find(mAnims, anim => anim?.Key == key)?.SimpleAnimator ?? throw new KeyNotFoundException($"No animation {key}");

    public void Play(AnimKeyType key, Action? onComp) => GetAnim(key).Play(onComp);
    public void PlayEnd(AnimKeyType key, Action? onComp) => GetAnim(key).PlayEnd(onComp);
    public void PlayStop(AnimKeyType key, Action? onComp) => GetAnim(key).PlayStop(onComp);

    public void PlayText(AnimKeyType key, string text, Action? onComp) => GetAnim(key).PlayText(text, onComp);
    public void PlayEndText(AnimKeyType key, string text, Action? onComp) => GetAnim(key).PlayEndText(text, onComp);
    public void PlayStopText(AnimKeyType key, string text, Action? onComp) => GetAnim(key).PlayStopText(text, onComp);

    public void PlayText(AnimKeyType key, SystemTextKey text, Action? onComp) => GetAnim(key).PlayText(text, onComp);
    public void PlayEndText(AnimKeyType key, SystemTextKey text, Action? onComp) => GetAnim(key).PlayEndText(text, onComp);
    public void PlayStopText(AnimKeyType key, SystemTextKey text, Action? onComp) => GetAnim(key).PlayStopText(text, onComp);

    public void SetLocalPotision(AnimKeyType key, Vector2 position) => GetAnim(key).SetLocalPosition(position);
    /// <summary>
    /// Goes to zero, not to where the animation stood before it was moved.
    /// </summary>
    public void RevertLocalPotision(AnimKeyType key) => SetLocalPotision(key, Vector2.Zero);

    public void AllDestroy()
    {
        // The nodes must be destroyed before the array is cleared, as they are reached through it.
        // A second call finds nothing to do.
        foreach (var anim in mAnims.NotNull()) SceneObject.Destroy(anim.SimpleAnimator.Node);
        Array.Clear(mAnims);
    }
}
