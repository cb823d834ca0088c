/*
 * Runs one effect from Play or LoopPlay to End, after which the object can be played again. Begin
 * finds the renderers if needed, places the node and switches it on; OnUpdate watches a single
 * play until animator and particles are both over; OnLateUpdate follows the target, sorts and
 * informs the camera. ForceEnd is the way out that reports completion, whereas switching the node
 * off ends the effect silently. The flag mIsPlay guards all of this, and End clears it together
 * with the settings of that play.
 */
using System.Collections;

namespace Velda;

/// <summary>
/// The root of an effect: plays its particles and its animator, once or in a loop, beside what it follows, and ends by itself.
/// </summary>
public class EffectObject : SceneComponent
{
    /// <summary>
    /// Indices into mRendererRootArray.
    /// </summary>
    public const int FRONT = 0, BACK = 1;

    [SceneField] Animator? mAnimator;
    [SceneField] EffectEvent? mEffectEvent;

    /// <summary>What is drawn before the followed figure, and what behind it. Without these, everything is in front.</summary>
    [SceneField] SceneNode?[] mRendererRootArray = [];

    /// <summary>A node whose motion a camera may copy.</summary>
    [SceneField] Transform? mCameraRootTrans;

    ParticleSystem[] mParticleSystemArray = [];
    EffectRenderer[] mRenderers = [], mFrontRendererArray = [], mBackRendererArray = [];
    /// <summary>
    /// The start colours as first collected, index for index with mParticleSystemArray. SetAlpha
    /// fades from these, so repeated calls do not add up.
    /// </summary>
    Color[] mParticleColors = [];
    bool mIsCollected;

    Action? mEndCallback, mCameraUpdateCallback;
    bool mIsPlay, mIsLoop, mIsParentWorldPosition, mIsAutoSorting;
    Transform? mParentTrans;
    Vector3 mOffsetPosition;
    Func<int>? mFrontOrder, mBackOrder;
    int mSubSortOrder;
    float mLoacalTimeScale = 1f;

    /// <summary>Marks it for the fighter who carries it: to be removed at a reset.</summary>
    public bool IsRemove { get; set; }
    public bool IsParticleActive { get; set; }
    public bool IsAnimatorActive { get; set; }

    public Animator? Animator => mAnimator;
    public Transform? CameraRootTrans => mCameraRootTrans;
    public bool IsCameraRoot => mCameraRootTrans != null;
    public IReadOnlyList<Color> ParticleColors => Parts.mParticleColors;

    /// <summary>Itself, with its renderers found: the pool hands it out before it has woken.</summary>
    EffectObject Parts => mIsCollected ? this : Collect();

    /// <param name="parent">What it follows, without becoming its child; with none it stays where it is.</param>
    public void Play(Vector3 offset, Transform? parent, Action? onCompleted = null)
    {
        (mIsLoop, mEndCallback, mParentTrans, mOffsetPosition, mIsAutoSorting) = (false, onCompleted, parent, offset, false);
        // Has to come before the next lines: it fills mParticleSystemArray, whose length decides
        // whether there are particles to wait for.
        Begin();
        (IsAnimatorActive, IsParticleActive) = (mAnimator != null, mParticleSystemArray.Length > 0);
        foreach (var particles in mParticleSystemArray)
        {
            // Drops what is left of an earlier run. The array already holds the nested systems, so
            // each call leaves out the children.
            particles.Clear(withChildren: false);
            if (particles.IsRunning) particles.Play(withChildren: false);
        }
    }

    /// <summary>
    /// Keeps the target and offset set before. OnUpdate skips loops, so this runs until ForceEnd is
    /// called or the node is switched off.
    /// </summary>
    public void LoopPlay()
    {
        mIsLoop = true;
        Begin();
    }

    public void LoopPlay(Vector3 offset, Transform? parent)
    {
        (mParentTrans, mOffsetPosition) = (parent, offset);
        LoopPlay();
    }

    public void ForceEnd()
    {
        // A loop ends without reporting. The field is emptied before the call, so a callback that
        // calls ForceEnd again is not run twice; it runs before End, while the effect is still
        // active.
        var onCompleted = mIsLoop ? null : mEndCallback;
        mEndCallback = null;
        onCompleted.Call();
        End();
    }

    /// <summary>Holds it where it is, or lets it go on.</summary>
    public void StopSwitch(bool flg)
    {
        if (mAnimator != null) mAnimator.Enabled = !flg;
        foreach (var particles in Parts.mParticleSystemArray)
        {
            if (flg) particles.Pause(withChildren: false);
            else particles.Resume();
        }
    }

    public void StopParticles()
    {
        foreach (var particles in Parts.mParticleSystemArray) particles.Stop(withChildren: false);
    }

    public void PlayParticles()
    {
        foreach (var particles in Parts.mParticleSystemArray) particles.Play(withChildren: false);
        // Makes OnUpdate wait for the particles again, even if they had already been found
        // finished.
        IsParticleActive = true;
    }

    public void SetParentTrans(Transform? trans) => mParentTrans = trans;

    public void SetParentWorldPosition(bool flg) => mIsParentWorldPosition = flg;

    public void SetSubSortOrder(int order) => mSubSortOrder = order;

    /// <summary>
    /// Sets the order once, with the sub order of this moment, so SetSubSortOrder must come first.
    /// Automatic sorting overwrites the order in its next pass.
    /// </summary>
    public void SetSortingLayer(int sortOrder, string sortingLayer)
    {
        foreach (var renderer in Parts.mRenderers)
            (renderer.SortingLayer, renderer.SortingOrder) = (sortingLayer, sortOrder + mSubSortOrder);
    }

    public void SetSortingLayer(string sortingLayer)
    {
        foreach (var renderer in Parts.mRenderers) renderer.SortingLayer = sortingLayer;
    }

    public void SetAutoSortingLayer(Func<int>? sortorderFunc, string sortingLayer) =>
        SetAutoSortingLayer(sortorderFunc, null, sortingLayer);

    /// <summary>Asks for its orders in every frame from now on. <see cref="Play"/> ends that, so it comes first.</summary>
    public void SetAutoSortingLayer(Func<int>? frontSortorderFunc, Func<int>? backSortorderFunc, string sortingLayer)
    {
        (mFrontOrder, mBackOrder, mIsAutoSorting) = (frontSortorderFunc, backSortorderFunc, true);
        SetSortingLayer(sortingLayer);
        Sort();
    }

    /// <summary>A routine that calls once a frame while the effect plays.</summary>
    public IEnumerator UpdateSortOrder(Action updateFunc)
    {
        // The first call comes a frame after the start; the routine finishes once it finds the
        // effect no longer playing.
        yield return null;
        while (mIsPlay)
        {
            updateFunc();
            yield return null;
        }
    }

    public void SetInvisibleEffect() => Show(false);

    public void SetVisibleEffect() => Show(true);

    public void SetAlpha(float alpha)
    {
        // Reading the length through Parts collects the arrays before the body uses them directly.
        for (var i = 0; i < Parts.mParticleSystemArray.Length; i++)
        {
            var particles = mParticleSystemArray[i];
            particles.StartColor = mParticleColors[i].Fade(alpha);
            // A fully transparent system is switched off, and comes back with the next alpha that
            // makes it visible.
            particles.SetActive(particles.StartColor.A > 0f);
        }
    }

    public static void SetTransAcive(SceneNode obj, bool enable)
    {
        foreach (var node in obj.Walk(includeInactive: true)) node.SetActive(enable);
    }

    public void SetTimeScale(float timeScale)
    {
        if (mAnimator != null) mAnimator.Speed = timeScale;
        foreach (var particles in Parts.mParticleSystemArray) particles.SimulationSpeed = timeScale;
    }

    /// <summary>
    /// Multiplies by the stored local scale: local 0.5 and world 0.2 give a speed of 0.1.
    /// </summary>
    public void SetWorldTimeScale(float timeScale) => SetTimeScale(mLoacalTimeScale * timeScale);

    public void SetLocalTimeScale(float timeScale) => SetTimeScale(mLoacalTimeScale = timeScale);

    public void SetNextEvent(Action? func) => mEffectEvent?.SetNextEvent(func);

    public void SetHitEvent(Action? func) => mEffectEvent?.SetHitEvent(func);

    public void SetShakeEvent(Action<float>? func) => mEffectEvent?.SetShakeEvent(func);

    public void SetCameraUpdateEvent(Action? func) => mCameraUpdateCallback = func;

    protected override void OnUpdate()
    {
        if (!mIsPlay || mIsLoop) return;
        // A normalized time of 1 is one full pass of the state. Once false, the flag stays false
        // for this play, even if the animator moves on to another state.
        IsAnimatorActive = IsAnimatorActive && mAnimator!.GetCurrentState().NormalizedTime < 1f;
        IsParticleActive &= Array.Exists(mParticleSystemArray, static particles => particles.IsAlive(withChildren: false));
        // With neither animator nor particles, this is true in the first update.
        if (!IsAnimatorActive && !IsParticleActive) ForceEnd();
    }

    protected override void OnLateUpdate()
    {
        if (!mIsPlay) return;
        // Follows in the late update, after the target's own OnUpdate, and before the camera
        // callback, which thus sees the new position.
        Follow();
        if (mIsAutoSorting) Sort();
        if (IsCameraRoot) mCameraUpdateCallback.Call();
    }

    protected override void OnDisabled()
    {
        // Disabling just this component also leads here, but must not end the effect, so the node
        // itself is checked.
        if (!Node.ActiveInHierarchy) End();
    }

    EffectObject Collect()
    {
        // Done once per object; renderers added below it later are not found. Inactive ones are
        // included, since the effect is usually off at this point.
        mIsCollected = true;
        mRenderers = Node.GetComponentsInChildren<EffectRenderer>(includeInactive: true);
        mParticleSystemArray = [.. mRenderers.OfType<ParticleSystem>()];
        mParticleColors = Array.ConvertAll(mParticleSystemArray, static particles => particles.StartColor);
        (mFrontRendererArray, mBackRendererArray) = (mRendererRootArray.Length == 0 ? mRenderers : Below(FRONT), Below(BACK));
        return this;

        EffectRenderer[] Below(int root) =>
            mRendererRootArray.ElementAtOrDefault(root)?.GetComponentsInChildren<EffectRenderer>(true) ?? [];
    }

    void Begin()
    {
        Parts.mIsPlay = true;
        // Placed before it is switched on, so that it does not appear at its old position first.
        Follow();
        Node.SetActive(true);
    }

    void Follow()
    {
        if (mParentTrans == null) return;
        Transform.LocalPosition = (mIsParentWorldPosition ? mParentTrans.Position : mParentTrans.LocalPosition) + mOffsetPosition;
    }

    void Sort()
    {
        // A missing function counts as 0: with a front order of 20, no back function and a sub
        // order of 3, the front gets 23 and the back 3.
        var (front, back) = (mFrontOrder?.Invoke() ?? 0, mBackOrder?.Invoke() ?? 0);
        foreach (var renderer in mFrontRendererArray) renderer.SortingOrder = front + mSubSortOrder;
        foreach (var renderer in mBackRendererArray) renderer.SortingOrder = back + mSubSortOrder;
    }

    void Show(bool isVisible)
    {
        foreach (var renderer in Parts.mRenderers) renderer.IsVisible = isVisible;
    }

    /// <summary>Leaves it as the next user expects it.</summary>
    void End()
    {
        // The flag is cleared before the node is switched off below, so the OnDisabled this causes
        // returns here instead of ending twice.
        if (!mIsPlay) return;
        (mIsPlay, mIsLoop, mIsAutoSorting, mIsParentWorldPosition, IsRemove, mSubSortOrder) = (false, false, false, false, false, 0);
        (mEndCallback, mCameraUpdateCallback, mFrontOrder, mBackOrder, mParentTrans) = (null, null, null, null, null);
        // Undoes SetInvisibleEffect.
        Show(true);
        mEffectEvent?.ResetCallback();
        Node.SetActive(false);
        SetTimeScale(1f);
        Enabled = true;
        if (mAnimator != null) mAnimator.Enabled = true;
    }
}
