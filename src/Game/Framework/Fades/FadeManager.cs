/*
 * The static methods lead every request through Use, which finds the cover for a type, switches it
 * on and hands it to FadeAnimBehaviour for the animation. If there is no manager or no such cover,
 * Use calls the completion callback directly, so a caller's flow goes on. After a fade in, the
 * cover's node is switched off again; after a fade out it stays on and keeps hiding the screen.
 * OnUpdate switches the common root off once no cover is in use.
 */
namespace Velda;

public enum FadeUIType
{
    System = 0,
    PlayerTop = 1,
}

/// <summary>The resident covers through which every screen fades. Without a cover, callers go on at once.</summary>
public class FadeManager : SceneComponent
{
    /// <summary>
    /// Taken by the overloads that name no time. FadeOutAndIn uses it once for each half.
    /// </summary>
    public const float FadeDuration = 0.25f;

    readonly Dictionary<FadeUIType, FadeAnimBehaviour> mFadeDictionary = [];
    [SceneField] SceneNode mFadeRoot = null!;
    [SceneField] FadeAnimBehaviour? mSystemUIFade;
    [SceneField] FadeAnimBehaviour? mPlayerTopUIFade;

    public static FadeManager? Instance { get; private set; }

    /// <summary>The cover hides the whole screen.</summary>
    public static bool IsDark => GetFadeAnime(FadeUIType.System) is { IsFadeOutEnd: true };

    public static void FadeOut(Action? onComplete = null) => FadeOut(FadeUIType.System, FadeDuration, onComplete);
    public static void FadeOut(float time, Action? onComplete) => FadeOut(FadeUIType.System, time, onComplete);
    public static void FadeOut(FadeUIType type, Action? onComplete) => FadeOut(type, FadeDuration, onComplete);

    public static void FadeOut(FadeUIType type, float time, Action? onComplete) =>
        Use(type, onComplete, fade => fade.FadeOut(time, onComplete));

    public static void FadeOutForce(Action? onComplete = null) => FadeOutForce(FadeUIType.System, FadeDuration, onComplete);
    public static void FadeOutForce(float time, Action? onComplete) => FadeOutForce(FadeUIType.System, time, onComplete);
    public static void FadeOutForce(FadeUIType type, Action? onComplete) => FadeOutForce(type, FadeDuration, onComplete);

    /// <summary>
    /// A cover that is already dark answers FadeOut at once; this one plays again from the clear
    /// screen.
    /// </summary>
    public static void FadeOutForce(FadeUIType type, float time, Action? onComplete) =>
        Use(type, onComplete, fade => fade.FadeOutForce(time, onComplete));

    public static void FadeIn(Action? onComplete = null) => FadeIn(FadeUIType.System, FadeDuration, onComplete);
    public static void FadeIn(FadeUIType type, Action? onComplete) => FadeIn(type, FadeDuration, onComplete);

    /// <summary>
    /// The callback goes through Leave, so the node is off by the time the caller hears of it. A
    /// missing cover has nothing to switch off and gets the plain callback.
    /// </summary>
    public static void FadeIn(FadeUIType type, float time, Action? onComplete) =>
        Use(type, onComplete, fade => fade.FadeIn(time, () => Leave(fade, onComplete)));

    public static void FadeInForce(Action? onComplete = null) => FadeInForce(FadeUIType.System, FadeDuration, onComplete);
    public static void FadeInForce(float time, Action? onComplete) => FadeInForce(FadeUIType.System, time, onComplete);
    public static void FadeInForce(FadeUIType type, Action? onComplete) => FadeInForce(type, FadeDuration, onComplete);

    public static void FadeInForce(FadeUIType type, float time, Action? onComplete) =>
        Use(type, onComplete, fade => fade.FadeInForce(time, () => Leave(fade, onComplete)));

    public static void CompleteFadeOut(FadeUIType type = FadeUIType.System) => Use(type, null, static fade => fade.CompleteFadeOut());

    /// <summary>
    /// Use switches the node on first, so it has to be switched off again here, as no animation end
    /// will do it.
    /// </summary>
    public static void CompleteFadeIn(FadeUIType type = FadeUIType.System) => Use(type, null, static fade =>
    {
        fade.CompleteFadeIn();
        fade.Node.SetActive(false);
    });

    public static void FadeOutAndIn(Action? onCompleteOut, Action? onCompleteIn) =>
        FadeOutAndIn(FadeUIType.System, onCompleteOut, onCompleteIn);

    /// <summary>
    /// The fade in begins as soon as onCompleteOut returns, so whatever is to be swapped in the
    /// dark must be done within that call. Without a cover both callbacks run at once, in the same
    /// order.
    /// </summary>
    public static void FadeOutAndIn(FadeUIType type, Action? onCompleteOut, Action? onCompleteIn) => FadeOut(type, () =>
    {
        onCompleteOut.Call();
        FadeIn(type, onCompleteIn);
    });

    /// <summary>
    /// Null before the manager wakes, after it is destroyed, and for a cover that the scene doesn't
    /// set.
    /// </summary>
    public static FadeAnimBehaviour? GetFadeAnime(FadeUIType type) => Instance == null ? null : Instance.GetFadeBehaviour(type);

    public FadeAnimBehaviour? GetFadeBehaviour(FadeUIType type) => mFadeDictionary.GetValueOrDefault(type);

    static void Use(FadeUIType type, Action? onMissing, Action<FadeAnimBehaviour> action)
    {
        if (GetFadeAnime(type) is not { } fade)
        {
            onMissing.Call();
            return;
        }
        // A cover can't be seen while its root is off, and OnUpdate may have switched that off
        // since the last fade.
        Instance!.mFadeRoot.SetActive(true);
        fade.Node.SetActive(true);
        action(fade);
    }

    static void Leave(FadeAnimBehaviour fade, Action? onComplete)
    {
        // The node goes off before the callback: a callback that begins a new fade switches it on
        // again, and the other order would hide that fade.
        fade.Node.SetActive(false);
        onComplete.Call();
    }

    protected override void OnWake()
    {
        Instance = this;
        Register(FadeUIType.System, mSystemUIFade);
        Register(FadeUIType.PlayerTop, mPlayerTopUIFade);
    }

    void Register(FadeUIType type, FadeAnimBehaviour? fade)
    {
        // A cover that isn't set stays out of the dictionary, which is how Use comes to treat it
        // as missing.
        if (fade == null) return;
        fade.Node.SetActive(false);
        mFadeDictionary.Add(type, fade);
    }

    protected override void OnUpdate()
    {
        var isUsed = false;
        foreach (var fade in mFadeDictionary.Values) isUsed |= fade.Node.ActiveSelf;
        mFadeRoot.SetActive(isUsed);
    }

    protected override void OnDestroyed()
    {
        mFadeDictionary.Clear();
        // If another manager has woken since, Instance is that one and has to stay.
        if (ReferenceEquals(Instance, this)) Instance = null;
    }
}
