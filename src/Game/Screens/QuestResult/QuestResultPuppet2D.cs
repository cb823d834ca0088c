/*
 * Brings one character before the result, by two separate paths that share Fade. For a picture,
 * Show checks the team, brings the backdrop, loads the texture and fades it in, and Hide undoes
 * this and frees the texture. For a model, the caller goes through LoadModel, ShowModel, HideModel
 * and ReleaseModel in that order, and handles the backdrop itself with SetBackVisible.
 */
namespace Velda;

/// <summary>The layer on which a member of the team steps before the dimmed result: as a picture, or as a living model.</summary>
public class QuestResultPuppet2D : CSingletonSceneComponent<QuestResultPuppet2D>
{
    const float FadeSeconds = 0.5f, BackFadeSeconds = 0.2f;

    [SceneField] SceneNode m_Back = null!;
    [SceneField] SceneNode m_Puppet2DRoot = null!;
    [SceneField] CharacterImage mImage = null!;
    [SceneField] AdjustSlayerPosSetting? m_CharaPosSetting;

    /// <summary>
    /// While set, Show and Hide leave the backdrop alone; a direct call of SetBackVisible still
    /// works.
    /// </summary>
    bool m_LocksBack;
    /// <summary>
    /// Null until a load has finished, and again after ReleaseModel.
    /// </summary>
    Puppet2DModel? m_Puppet2DModel;

    public enum Type
    {
        RankUp = 0,
        CharaRequest = 1,
        ChallengeClear = 2,
    }

    /// <summary>Who isn't in the team doesn't come.</summary>
    public void Show(uint charaId, Type type, Action onComplete)
    {
        if (!QuestResultSceneData.Instance.TeamCharaIds.Contains(charaId))
        {
            onComplete();
            return;
        }
        if (!m_LocksBack) SetBackVisible(true);
        LoadTexture(charaId, type, () => Fade(mImage, 0f, 1f, onComplete));
    }

    public void Hide(Action onComplete)
    {
        // After a Show that turned the character away the picture may be inactive; then there is
        // nothing to fade and Leave runs at once.
        if (mImage.Node.ActiveSelf) Fade(mImage, 1f, 0f, Leave);
        else Leave();

        void Leave()
        {
            // The backdrop starts to go when the picture has gone, and onComplete doesn't wait for
            // its 0.2 seconds.
            if (!m_LocksBack) SetBackVisible(false);
            ReleaseImageTexture();
            onComplete();
        }
    }

    public void SetBackVisible(bool isVisible)
    {
        var tween = AlphaTween.Begin(m_Back, BackFadeSeconds, isVisible ? 1f : 0f);
        tween.Finished.Set(() => m_Back.SetActive(isVisible));
        // Needed for hiding too: the node has to be active while its alpha falls, and the handler
        // above switches it off at the end.
        m_Back.SetActive(true);
    }

    /// <summary>The backdrop stays as it is while characters come and go.</summary>
    public void LockBack(bool locks) => m_LocksBack = locks;

    public void LoadModel(CharaPostionData charaPosData, Action onComplete) =>
        Puppet2DCreater.SetCharacterModel(charaPosData.chara_id, m_Puppet2DRoot, isIdle: false, model =>
        {
            // The old model goes when the new one has arrived, not when the load begins, so at
            // most one is held here.
            ReleaseModel();
            m_Puppet2DModel = model;
            // Stays hidden until ShowModel, whose Fade activates the node.
            model.SetActive(false);
            model.Controller.SetEnableAngleMode(false);
            model.Controller.SetEnableBreath(false);
            model.Controller.IsForceEyeBlink = true;
            var panel = GetComponent<Panel>()!;
            (model.Renderer.SortingLayer, model.Renderer.SortingOrder) = (panel.SortingLayer, panel.SortingOrder + 1);
            onComplete();
        }, forceIdle: false);

    public void ShowModel(float offsetY, Action onComplete)
    {
        if (m_Puppet2DModel != null) m_Puppet2DModel.SetLocalPositionY(offsetY);
        Fade(m_Puppet2DModel, 0f, 1f, onComplete);
    }

    /// <summary>
    /// Leaves the model loaded and its node active at alpha 0. ReleaseModel has to follow to free
    /// it.
    /// </summary>
    public void HideModel(Action onComplete) => Fade(m_Puppet2DModel, 1f, 0f, onComplete);

    public void ReleaseModel()
    {
        // Makes a second call harmless, and lets LoadModel call this when there is no earlier
        // model.
        if (m_Puppet2DModel == null) return;
        m_Puppet2DModel.DestroySceneNodeIfExists();
        m_Puppet2DModel = null;
        Global.ResourcesUnload(immediately: false, null);
    }

    void LoadTexture(uint charaId, Type type, Action onComplete)
    {
        if (m_CharaPosSetting != null)
            mImage.Transform.LocalPosition = m_CharaPosSetting.CharaAdjustOffset(charaId, AdjustSlayerPosSetting.TYPE.TextureNoneWeapon);
        var face = type == Type.ChallengeClear ? CharacterImage.VIEW_PATTERN.JUDGMENT : CharacterImage.VIEW_PATTERN.SMILE;
        mImage.SetCharaImage(charaId, face, onComplete);
    }

    void ReleaseImageTexture()
    {
        mImage.SetActive(false);
        mImage.ReleaseImage();
        Global.ResourcesUnload(immediately: false, null);
    }

    /// <summary>
    /// A missing figure completes at once, so ShowModel and HideModel don't hold up a chain when no
    /// model is loaded.
    /// </summary>
    static void Fade(Component? figure, float from, float to, Action onComplete)
    {
        if (figure == null)
        {
            onComplete();
            return;
        }
        figure.Node.SetActive(true);
        var tween = AlphaTween.Begin(figure.Node, FadeSeconds, to);
        tween.From = from;
        // Applies the starting alpha now; otherwise the figure could show for a frame with the
        // alpha it had before.
        tween.Sample();
        tween.Finished.Add(() =>
        {
            // Cleared before onComplete, which may begin another fade on the same node. Clearing
            // afterwards could wipe the handler of that new fade, and not clearing at all could
            // run this one twice.
            tween.Finished.Clear();
            onComplete();
        });
    }
}
