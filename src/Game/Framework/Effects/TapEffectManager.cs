/*
 * Each frame the manager walks through the current touches: a new touch gets a spark, and a held
 * one may add to the swipe trail. Both ways end in CreateTapEffect, which plays a finished effect
 * again or copies a template from mOriginals. The pool works because ParticleObject switches its
 * own node off when it is over, and that marks the node as free. Types, trail interval, callback
 * and force flag are static, so they outlast one manager, while pool and counters belong to the
 * instance.
 */
namespace Velda;

/// <summary>Leaves a spark wherever a finger touches the screen, and a trail behind a swipe where a screen wants one.</summary>
public class TapEffectManager : SceneComponent
{
    public enum TapEffectType
    {
        None = 0,
        Normal = 1,
        Race = 2,
    }

    /// <summary>A resting or moving finger is looked at once in so many frames.</summary>
    const int SwipeThrottleFrames = 3;

    /// <summary>
    /// The numbers are compared with ParticleObject.ObjectID, so a template has to carry the id of
    /// its type. The setters ignore a type without an entry here, and looking one up in the pool
    /// would throw.
    /// </summary>
    static readonly Dictionary<TapEffectType, int> m_TapEffectIds = new()
    {
        [TapEffectType.None] = -1,
        [TapEffectType.Normal] = 0,
        [TapEffectType.Race] = 1,
    };

    /// <summary>Screens without sparks.</summary>
    static readonly string[] DEACTIVE_SCENE_NAMES = [];

    static bool mIsActiveForce;
    static Action? mOnCreateBigin;
    static TapEffectType mCurrentType = TapEffectType.Normal;
    static TapEffectType mCurrentSwipeType = TapEffectType.None;
    static int m_SwipeCreateIntervalFrame = SwipeThrottleFrames;

    [SceneField] List<ParticleObject> mOriginals = [];
    readonly List<SceneNode> mPlayingTapEffectList = [];
    int m_SwipeCreateFrameCount;
    int m_swipeRestFrames;
    bool mIsActive;

    public static void SetCurrentTapEffect(TapEffectType type)
    {
        // None has an entry too, so passing it is accepted and turns the touch sparks off.
        if (m_TapEffectIds.ContainsKey(type)) mCurrentType = type;
    }

    /// <param name="swipeIntervalFrame">Frames from one spark of the trail to the next.</param>
    public static void SetCurrentSwipeEffect(TapEffectType type, int swipeIntervalFrame)
    {
        if (m_TapEffectIds.ContainsKey(type)) (mCurrentSwipeType, m_SwipeCreateIntervalFrame) = (type, swipeIntervalFrame);
    }

    /// <summary>Until the next screen, sparks appear even where there are none.</summary>
    public static void SetActiveForce(bool isActive) => mIsActiveForce = isActive;

    public static void SetOnCreateBigin(Action? onCreateBegin) => mOnCreateBigin = onCreateBegin;

    /// <summary>
    /// Also moves the layer by which CreateTapEffect picks its camera; ChangeLayer touches only the
    /// pooled effects and leaves that choice alone.
    /// </summary>
    public static void CallEffectLayer(int layer)
    {
        if (Scene.FindComponent<TapEffectManager>() is { } manager) manager.Node.SetLayerRecursively(layer);
    }

    public void ChangeLayer(int layer) => mPlayingTapEffectList.ForEach(effect => effect.SetLayerRecursively(layer));

    protected override void OnWake()
    {
        mIsActive = !DEACTIVE_SCENE_NAMES.Select(LevelLoader.GetCutSceneName).Contains(LevelLoader.CurrentLevelName);
        LevelLoader.mLoaded += OnLevelLoaded;
    }

    /// <summary>
    /// The loader's event would otherwise keep calling a destroyed component.
    /// </summary>
    protected override void OnDestroyed() => LevelLoader.mLoaded -= OnLevelLoaded;

    void OnLevelLoaded(string path)
    {
        mIsActive = !DEACTIVE_SCENE_NAMES.Contains(path);
        mIsActiveForce = false;
        if (!mIsActive) mPlayingTapEffectList.Clear();
    }

    protected override void OnUpdate()
    {
        // Counts down before the activity check, so the pause also runs out while sparks are off.
        if (m_swipeRestFrames > 0) m_swipeRestFrames--;
        if (!mIsActive && !mIsActiveForce) return;
        for (var i = 0; i < Input.Touches.Count; i++)
        {
            var touch = Input.Touches[i];
            if (touch.Phase == TouchPhase.Began) CreateTapEffect(touch.Position, mCurrentType);
            else if (touch.Phase == TouchPhase.Held) FollowSwipe(touch.Position);
        }
    }

    void FollowSwipe(Vector2 position)
    {
        // The pause is shared by all fingers: the first held touch in the list takes the turn, and
        // the others find the counter above 0.
        if (mCurrentSwipeType == TapEffectType.None || m_swipeRestFrames > 0) return;
        m_swipeRestFrames = SwipeThrottleFrames;
        CreateSwipeEffect(position, mCurrentSwipeType);
    }

    public void CreateSwipeEffect(Vector2 position, TapEffectType type)
    {
        // Each call stands for 3 frames. With an interval of 10 the count goes 3, 6, 9, 12, so a
        // spark comes at every fourth call, 12 frames apart; the 2 frames too many are dropped.
        m_SwipeCreateFrameCount += SwipeThrottleFrames;
        if (m_SwipeCreateFrameCount < m_SwipeCreateIntervalFrame) return;
        m_SwipeCreateFrameCount = 0;
        CreateTapEffect(position, type);
    }

    /// <param name="position">In pixels of the screen.</param>
    public void CreateTapEffect(Vector2 position, TapEffectType type)
    {
        // Without a camera for the node's layer nothing happens, and the callback isn't called
        // either.
        if (type == TapEffectType.None || Camera.ThatShows(Node.Layer) is not { } camera) return;
        mOnCreateBigin.Call();
        var effect = GetTapListEffect(type) ?? MakeEffect(type);
        if (effect == null) return;
        // Placed before it is switched on, because switching on is what starts the effect.
        effect.Transform.LocalPosition = position.ScreenToTransformPoint(camera, Transform) with { Z = 0f };
        effect.SetActive(true);
    }

    /// <summary>An effect of this type that has played and can play again.</summary>
    public SceneNode? GetTapListEffect(TapEffectType type) =>
        mPlayingTapEffectList.Find(effect => !effect.ActiveSelf && effect.GetComponent<ParticleObject>()!.ObjectID == m_TapEffectIds[type]);

    /// <summary>
    /// Null if no template has the type's id. The copy joins the pool at once, so the pool grows
    /// only when all effects of a type are still playing.
    /// </summary>
    SceneNode? MakeEffect(TapEffectType type)
    {
        var template = mOriginals.Find(original => original.ObjectID == m_TapEffectIds[type]);
        if (template == null) return null;
        var effect = SceneNodeUtils.InstantiateWithoutCloneFitParent(template.Node, Transform);
        mPlayingTapEffectList.Add(effect);
        return effect;
    }
}
