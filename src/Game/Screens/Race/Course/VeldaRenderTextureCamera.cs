/*
 * Draws a boss into a texture of its own and shows that texture on a quad, so that one colour and
 * one alpha apply to the whole figure. SetupRenderTexture has to come first, since both starts
 * return at once without a texture. StartRenderTextureColor then runs from white to red and
 * StartRenderTextureFade from red to nothing, on one shared timer that OnLateUpdate reads.
 */
namespace Velda.Race;

/// <summary>Draws a defeated boss apart from the rest, so that it can redden and fade as a whole and not limb by limb.</summary>
public class VeldaRenderTextureCamera : CachableSceneComponent
{
    const float FADE_TIME = 5f;

    [SceneField] Camera mRaceCamera = null!;
    [SceneField] Camera mMainCamera = null!;
    [SceneField] Panel mQuadPanel = null!;

    /// <summary>Shows what the camera drew, over all that the race camera sees.</summary>
    [SceneField] PictureWidget mQuadView = null!;

    readonly EventTimer mFadeTimer = new(FADE_TIME);
    RenderTexture? mTargetTexture;
    Action? mFadeEndEvent;
    bool mIsFade;

    public bool IsRendering { get; set; }
    public int GetTargetLayer => RaceLayers.Tinted;

    public void SetupRenderTexture()
    {
        mTargetTexture = new RenderTexture("Defeated boss", Screen.Width, Screen.Height);
        (mMainCamera.Target, mQuadView.Texture, IsRendering) = (mTargetTexture, mTargetTexture, false);
    }

    public void SetQuadViewSortingOrder(string sortingLayerName, int sortingOrder) =>
        (mQuadPanel.SortingLayer, mQuadPanel.SortingOrder) = (sortingLayerName, sortingOrder);

    /// <summary>From white to red.</summary>
    public void StartRenderTextureColor(float time)
    {
        // A second call while it renders is ignored, so the reddening can't jump back to white.
        if (IsRendering || mTargetTexture == null) return;
        IsRendering = true;
        mFadeTimer.ReStart(time);
        Node.SetActive(true);
    }

    public void StartRenderTextureFade(float time, Action? onCompleted)
    {
        if (mTargetTexture == null) return;
        (mIsFade, mFadeEndEvent) = (true, onCompleted);
        mFadeTimer.ReStart(time);
    }

    protected override void OnLateUpdate()
    {
        mMainCamera.Size = mRaceCamera.Size;
        // The view is twice Size in height, so a size of 5 and a quad 2 high give a scale of 5.
        mQuadView.Transform.LocalScale = Vector3.One * (2f * mRaceCamera.Size / mQuadView.Height);
        mFadeTimer.Update();
        var left = mFadeTimer.InverseTimerRate;
        // The reddening ends at opaque red, which is just where the fade begins.
        mQuadView.Color = mIsFade ? new Color(1f, 0f, 0f, left) : new Color(1f, left, left, 1f);
        if (!mIsFade || !mFadeTimer.IsEnd) return;
        (mIsFade, IsRendering) = (false, false);
        Node.SetActive(false);
        mFadeEndEvent.Call();
    }

    protected override void OnDestroyed() => Destroy(mTargetTexture);
}
