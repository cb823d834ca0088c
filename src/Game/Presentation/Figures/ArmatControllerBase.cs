/*
 * Wraps the animation and the renderer of one skeleton for the rest of the game. Motions are
 * played on track 0 alone, and its end and its events come back through handlers stored here. Draw
 * order and speed are each made of two parts that are kept or applied separately. OnWake connects
 * the handlers, and a subclass calls CreateArmat when it starts to apply the stored layer and
 * order; the two subclasses differ only in what they do after that.
 */
namespace Velda;

/// <summary>One skeleton of a figure, as the game sees it: its order, colours, sprites, events and speed.</summary>
public abstract class ArmatControllerBase : SceneComponent
{
    const string DefaultLayer = "Default";

    [SceneField] SkeletonAnimation mSkeletonCntroller = null!;
    [SceneField] SkeletonRenderer mArmatMeshRenderer = null!;

    /// <summary>
    /// By event name: what to do, and an optional condition that is asked each time the event
    /// happens.
    /// </summary>
    readonly Dictionary<string, (Action<MotionEvent> Action, Func<bool>? Condition)> mEventTriggerTabel = [];
    int mBaseSortOrder;
    int mSubSortOrder = CharacterArmat.SUB_ORDER_BODY;
    /// <summary>
    /// The part's own speed, kept apart from the world's so that a change of the latter can be
    /// worked out from it again.
    /// </summary>
    float mLocalTimeScale = 1f;
    Action? mCompleatedStateFunc;
    Action<string>? mFixTransitionStateFunc;
    Action<bool>? mOnBecamVisibleFunc;
    /// <summary>
    /// Kept beside the renderer's own value because CreateArmat writes it to the renderer once more
    /// at the start; a layer set earlier thus survives.
    /// </summary>
    string mLayerName = DefaultLayer;

    public bool IsRedy { get; set; }

    /// <summary>How many orders lie between two figures; it counts from the next change of the order on.</summary>
    public int BaseOrderRate { get; set => field = Math.Clamp(value, 1, 100); } = 100;

    public SkeletonAnimation Animation => mSkeletonCntroller;
    public SkeletonRenderer Renderer => mArmatMeshRenderer;

    public virtual string SortingLayer => Renderer.SortingLayer;
    /// <summary>
    /// With a rate of 100, base 3 and sub 5 give 305. A sub order as large as the rate would reach
    /// into the range of the next figure.
    /// </summary>
    public virtual int SortOrder => BaseOrderRate * mBaseSortOrder + mSubSortOrder;
    public virtual int BaseSortOrder => mBaseSortOrder;
    public virtual int SubSortOrder => mSubSortOrder;

    public virtual void SetSortingLayerName(string layerName) => Renderer.SortingLayer = mLayerName = layerName;

    public virtual void SetBaseSortOrder(int order) => SetSortOrder(order, mSubSortOrder);

    public virtual void SetSubSortOrder(int order) => SetSortOrder(mBaseSortOrder, order);

    /// <summary>
    /// The setters for a single part both end here, so a subclass that overrides this method
    /// catches them too.
    /// </summary>
    public virtual void SetSortOrder(int baseOrder, int subOrder)
    {
        (mBaseSortOrder, mSubSortOrder) = (baseOrder, subOrder);
        SetupSortOrder();
    }

    /// <summary>
    /// Writes the current sum to the renderer. Call it after a change of BaseOrderRate, which
    /// doesn't do so itself.
    /// </summary>
    public virtual void SetupSortOrder() => Renderer.SortingOrder = SortOrder;

    public void SetOnBecamVisibleFunc(Action<bool>? onBecamVisibleFunc) => mOnBecamVisibleFunc = onBecamVisibleFunc;

    /// <summary>An event keeps its first handler.</summary>
    public void SetEventTrigger(string eventName, Action<MotionEvent> action, Func<bool>? isExecFunc = null) =>
        mEventTriggerTabel.TryAdd(eventName, (action, isExecFunc));

    /// <summary>
    /// Needed before an event can get another handler, because SetEventTrigger ignores a name that
    /// is already there.
    /// </summary>
    public void RemoveEventTrigger(string eventName) => mEventTriggerTabel.Remove(eventName);

    public void ArmatReset() => Animation.Initialize();

    public void ChangeColor(Color col) => Renderer.Color = col;

    public void ChangeSlotColor(string slotName, Color col) => Renderer.SetSlotColor(slotName, col);

    public void ChangeFillColor(Color col) => Renderer.FlashColor = col;

    public void ResetFillColor() => Renderer.FlashColor = Color.White with { A = 0f };

    /// <summary>Without a sprite the slot keeps what it shows.</summary>
    public void ChangeSprite(Sprite? sprite, string slot)
    {
        if (sprite != null) Renderer.SetSlotSprite(slot, sprite);
    }

    /// <summary>
    /// Passes null on to the renderer, which ChangeSprite refuses to do, so this is the way to take
    /// back a sprite put in a slot.
    /// </summary>
    public void ResetSprite(string slot) => Renderer.SetSlotSprite(slot, null);

    public void ChangeSkin(string? skinName)
    {
        if (!string.IsNullOrEmpty(skinName)) Renderer.Skin = skinName;
    }

    public void ChangeOriginalMaterial(Material? keyMat, Material? changeMat)
    {
        // A second change for the same key replaces the first. The same key is needed to remove
        // it, and GetBaseMaterialKey gives the one of the sheet.
        if (keyMat != null && changeMat != null) Renderer.MaterialOverrides[keyMat] = changeMat;
    }

    public void RemoveOriginalMaterial(Material? keyMat)
    {
        if (keyMat != null) Renderer.MaterialOverrides.Remove(keyMat);
    }

    /// <summary>
    /// Needs a renderer that already has its sheet.
    /// </summary>
    public Material GetBaseMaterialKey() => Renderer.Sheet!.Material;

    public Material GetRendererMaterial() => Renderer.SheetMaterial;

    /// <summary>A new node that goes with a bone; where there is no such bone, the part's own.</summary>
    public Transform AddBoneFollower(string boneName)
    {
        // A negative index means that there is no such bone. The caller then holds the part's own
        // transform, so moving it moves the whole part.
        if (Animation.Skeleton.Data.FindBone(boneName) < 0) return Transform;
        // Made anew at each call, even for a bone that already has a follower.
        var follower = new SceneNode(boneName, Transform);
        AttachBoneFollower(follower, boneName);
        return follower.Transform;
    }

    /// <summary>
    /// Uses the follower that the node already has, so a second call points it at another bone
    /// instead of adding one more.
    /// </summary>
    public virtual void AttachBoneFollower(SceneNode target, string boneName) =>
        target.GetOrAddComponent<BoneFollower>().Follow(Animation, boneName);

    public void SetTimeScale(float timeScale) => Animation.TimeScale = mLocalTimeScale = timeScale;

    /// <summary>
    /// Multiplies the part's own speed and doesn't store the factor: an own speed of 0.5 in a world
    /// at 2 runs at 1. A later SetTimeScale therefore sets the plain own speed until this is called
    /// again.
    /// </summary>
    public void SetWorldTimeScale(float timeScale) => Animation.TimeScale = mLocalTimeScale * timeScale;

    /// <param name="fixTransition">Told the motion's name at its end, when there is no <paramref name="onCompleated"/>.</param>
    public virtual void Play(string animationName, bool loop, bool lerp, Action<string>? fixTransition, Action? onCompleated)
    {
        // Clears the old motion before the handlers are replaced. For an unknown name the track
        // stays empty, so the part plays nothing and the handlers given here wait in vain.
        ResetTrack();
        (mCompleatedStateFunc, mFixTransitionStateFunc) = (onCompleated, fixTransition);
        if (Animation.HasMotion(animationName)) Animation.Play(0, animationName, loop, lerp);
        else Log.Warning($"{Name} has no motion \"{animationName}\"", this);
    }

    /// <summary>
    /// Does nothing while track 0 is empty; the two getters below give 0 then.
    /// </summary>
    public void SetPlayTime(float time) => Animation.GetTrack(0)?.Time = time;

    public float GetPlayTime() => Animation.GetTrack(0)?.Time ?? 0f;

    public float GetEndTime() => Animation.GetTrack(0)?.Motion.Length ?? 0f;

    public void ResetTrack() => Animation.ClearTrack(0);

    public virtual void AnimationSwitch(bool enable) => Animation.Enabled = enable;

    /// <summary>
    /// For subclasses to call from OnStart. It sets position and scale back to their defaults, so
    /// an offset given before the start is lost.
    /// </summary>
    protected virtual void CreateArmat()
    {
        Renderer.SortingLayer = mLayerName;
        SetupSortOrder();
        (Transform.LocalPosition, Transform.LocalScale) = (Vector3.Zero, Vector3.One);
    }

    protected override void OnWake()
    {
        Animation.Completed += OnCompleteAnimation;
        Animation.Event += EventTrigger;
        // Reads the field at each change, so a handler set or replaced after waking is the one
        // told.
        Renderer.SeenChanged += isSeen => mOnBecamVisibleFunc?.Invoke(isSeen);
    }

    /// <summary>
    /// Lets go of the callbacks, so that a late signal from the skeleton reaches no one and their
    /// owners aren't held.
    /// </summary>
    protected override void OnDestroyed()
    {
        mEventTriggerTabel.Clear();
        (mCompleatedStateFunc, mFixTransitionStateFunc, mOnBecamVisibleFunc) = (null, null, null);
    }

    void OnCompleteAnimation(MotionTrack track)
    {
        // Motions on other tracks may end as well, but the handlers belong only to the one started
        // by Play.
        if (track != Animation.GetTrack(0)) return;
        // One of the two is told, never both. They stay in place afterwards, until the next Play
        // replaces them.
        if (mCompleatedStateFunc != null) mCompleatedStateFunc();
        else mFixTransitionStateFunc?.Invoke(track.Motion.Name);
    }

    void EventTrigger(MotionEvent happening)
    {
        // Compared with false because a missing condition gives null, which has to let the event
        // through.
        if (mEventTriggerTabel.TryGetValue(happening.Name, out var trigger) && trigger.Condition?.Invoke() != false)
            trigger.Action(happening);
    }
}

/// <summary>A part that the game plays motions on. It is ready once it has started.</summary>
public class ArmatControllerSkeleton : ArmatControllerBase
{
    protected override void OnStart()
    {
        CreateArmat();
        // Set only after CreateArmat, so whoever waits for it finds the layer, order and position
        // in place.
        IsRedy = true;
    }
}

/// <summary>A part that is driven by the animator on its node.</summary>
public class ArmatControllerAnimGraph : ArmatControllerBase
{
    [SceneField] AnimatorGraph? mRuntimeAnimatorController;

    protected override void OnStart()
    {
        CreateArmat();
        // Hands the graph to an animator on the same node; a part without one is left as it is.
        if (GetComponent<Animator>() is { } animator) animator.Graph = mRuntimeAnimatorController;
    }
}
