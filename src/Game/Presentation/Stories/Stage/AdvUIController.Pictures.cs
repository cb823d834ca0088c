/*
 * Fills and clears the picture layers of a story: background, front layer, still and place card. A
 * request puts its load into the layer's serial slot, which disposes the load held there before,
 * and the callback sets the texture and reports the end. An animated background is an instance of
 * its own beside the plain one; showing either hides the other. It is kept while hidden, so that
 * asking for the same name again needs no load.
 */
namespace Velda;

/// <summary>Marks the root of an animated background.</summary>
public class AdvUIBgAnimationBlueprint : SceneComponent
{
    /// <summary>
    /// The texture name that the instance was made for; ShowAnimatedBackground compares it to
    /// decide whether the instance can be reused.
    /// </summary>
    public string ImageName { get; set; } = "";
}

// The background, the layer before it through which it changes, the still and the card that names a place.
public partial class AdvUIController
{
    const string TitleState = "TitleText";

    // Of each layer only the picture that was asked for last arrives.
    readonly SerialDisposable m_backgroundLoad = new(), m_frontLoad = new(), m_stillLoad = new(), m_titleLoad = new();

    [SceneField] PictureWidget mBackground = null!;
    [SceneField] PictureWidget mBackgroundFront = null!;
    [SceneField] PictureWidget mOnePicture = null!;
    [SceneField] Animator m_TitleRoot = null!;
    [SceneField] PictureWidget m_TitleBaseTex = null!;
    [SceneField] PictureWidget m_TitleTex = null!;
    [SceneField] PictureWidget m_TitleInfoTex = null!;
    AdvUIBgAnimationBlueprint? m_BgAnimationObject;

    /// <summary>
    /// A kept but hidden instance doesn't count, so fades reach the plain background again once
    /// that is shown.
    /// </summary>
    bool IsBackgroundAnimated => m_BgAnimationObject != null && m_BgAnimationObject.Node.ActiveSelf;

    public void ShowBackground(AdvBgInfoMst row, Action onEnded)
    {
        if (row.AnimationFlag == 1)
        {
            ShowAnimatedBackground(row.TextureName, onEnded);
            return;
        }
        // The animated background is hidden only when the texture has arrived, so the old picture
        // stays in sight during the load.
        m_backgroundLoad.Disposable = TextureLoader.LoadAdvBackGroundTexture(row.TextureName, texture =>
        {
            if (m_BgAnimationObject != null) m_BgAnimationObject.SetActive(false);
            Show(mBackground, texture, onEnded);
        });
    }

    /// <summary>This layer shows an animated background as its still.</summary>
    public void ShowBackgroundFront(AdvBgInfoMst row, Action onEnded) => m_frontLoad.Disposable =
        TextureLoader.LoadAdvBackGroundTexture(row.TextureName, texture => Show(mBackgroundFront, texture, onEnded));

    public void ShowOnePicture(AdvOnePictureInfoMst row, Action onEnded) => m_stillLoad.Disposable =
        TextureLoader.LoadAdvOnePictureTexture(row.TextureName, texture => Show(mOnePicture, texture, onEnded));

    public void HideBackground()
    {
        if (m_BgAnimationObject != null) m_BgAnimationObject.SetActive(false);
        // Plain and animated backgrounds load through the same slot, so this drops a pending load
        // of either kind.
        Hide(mBackground, m_backgroundLoad);
        HideBackgroundFront();
    }

    public void HideBackgroundFront() => Hide(mBackgroundFront, m_frontLoad);

    public void HideOnePicture() => Hide(mOnePicture, m_stillLoad);

    public void DestroyAnimationBackground()
    {
        if (m_BgAnimationObject != null) Destroy(m_BgAnimationObject.Node);
        // Clearing the field makes the next request for the same name load anew instead of
        // revealing a destroyed node.
        m_BgAnimationObject = null;
    }

    public void SetBackgroundFadeAlpha(float alpha)
    {
        // The alpha belongs to the plain picture, so a fade changes nothing while an animated
        // background shows.
        if (!IsBackgroundAnimated) mBackground.Alpha = alpha;
    }

    public void SetBackgroundFrontFadeAlpha(float alpha) => mBackgroundFront.Alpha = alpha;

    public void SetOnePictureFadeAlpha(float alpha) => mOnePicture.Alpha = alpha;

    /// <summary>Shows another part of a background that is larger than the screen.</summary>
    public void SetBackgroundOffset(Vector2 units) => PictureWindow.Move(mBackground, units);

    /// <summary>The card appears when its three pictures are there.</summary>
    public Animator ShowTitle(AdvCountryNameMst mst)
    {
        HideTitle();
        // The merged stream completes only after all three have. An empty name completes at once,
        // so a card with one named picture waits for that one alone.
        m_titleLoad.Disposable = Observable
            .Merge(Fill(m_TitleBaseTex, mst.BaseTextureName), Fill(m_TitleTex, mst.CountryTextureName),
                Fill(m_TitleInfoTex, mst.CountryInfoTextureName))
            .Subscribe(onNext: static _ => { }, onCompleted: _ =>
            {
                m_TitleRoot.Node.SetActive(true);
                m_TitleRoot.Play(TitleState);
            });
        // Returned at once, often before the pictures are there, so the title state may not be
        // playing yet.
        return m_TitleRoot;

        static Observable<Unit> Fill(PictureWidget widget, string name)
        {
            widget.ReleaseTexture();
            // A picture without a name is switched off, and the card appears without it.
            widget.Enabled = name != "";
            return name == ""
                ? Observable.Empty<Unit>()
                : TextureLoader.CreateStream(TextureLoader.PATH_ADV_COUNTRY, name, widget.SetTextureAndSnap);
        }
    }

    public void HideTitle()
    {
        m_titleLoad.Disposable = null;
        m_TitleRoot.Node.SetActive(false);
    }

    void ShowAnimatedBackground(string name, Action onEnded)
    {
        if (m_BgAnimationObject != null && m_BgAnimationObject.ImageName == name)
        {
            Reveal();
            return;
        }
        m_backgroundLoad.Disposable = Loader.Load<SceneNode>(string.Format(ScriptPaths.ANIMATED_BACKGROUND_PATH, name), template =>
        {
            // The old instance goes even if the new template is missing; the end is then still
            // reported, so the caller isn't left waiting.
            DestroyAnimationBackground();
            if (template == null)
            {
                onEnded();
                return;
            }
            m_BgAnimationObject = SceneNodeUtils.InstantiateWithoutCloneFitParent(template, mBackground.Transform.Parent)
                .GetOrAddComponent<AdvUIBgAnimationBlueprint>();
            m_BgAnimationObject.ImageName = name;
            Reveal();
        });

        void Reveal()
        {
            mBackground.Node.SetActive(false);
            m_BgAnimationObject.SetActive(true);
            onEnded();
        }
    }

    static void Show(PictureWidget layer, Texture? texture, Action onEnded)
    {
        PictureWindow.Show(layer, texture);
        // Undoes what an earlier fade left behind: a layer faded to 0 would otherwise show its new
        // picture unseen.
        layer.Alpha = 1f;
        // A missing texture hides the layer, and the end is reported all the same.
        layer.Node.SetActive(texture != null);
        onEnded();
    }

    static void Hide(PictureWidget layer, SerialDisposable load)
    {
        // The load is dropped first, so that a picture still on its way can't bring the layer back
        // after it was hidden.
        load.Disposable = null;
        layer.ReleaseTexture();
        layer.Node.SetActive(false);
    }
}
