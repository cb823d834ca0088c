/*
 * Shows a character, fades it in and lets it speak. Appear leads through Create, which reuses the
 * present figure or loads a model or a picture, and goes on to the speech setup and the fade once
 * the figure is complete. Loading takes time, so each Appear and Hide raises m_turn, and a load
 * that finds another number than its own gives up its result. m_figure stays null until a figure
 * is complete, and both Hide and Create go by that.
 */
namespace Workshop;

/// <summary>Who stands behind the counter and greets: a living model, or a picture for those who have none in stories.</summary>
public class WorkshopPuppet2D : SceneComponent
{
    public enum TalkType
    {
        Workshop,
        ItemShop_Normal,
        ItemShop_OnSale,
        ItemShop_New,
        ItemShop_Limited,
    }

    const float FadeSeconds = 0.2f;

    /// <summary>Gives the model its size, and the unit of its position.</summary>
    [SceneField] SceneNode m_Puppet2DRoot = null!;
    [SceneField] Vector3 m_Puppet2DPosition = new(-0.3f, -0.25f, 0f);
    [SceneField] AdjustSlayerPosSetting m_Puppet2DPosSetting = null!;
    [SceneField] PictureWidget m_CharaTexture = null!;
    [SceneField] PictureWidget m_CharaExpressionTexture = null!;
    [SceneField] CharaSerifUI m_CharaSerif = null!;

    /// <summary>
    /// Null while a picture is shown; the speech is then set up without a controller.
    /// </summary>
    Puppet2DModel? m_model;

    /// <summary>The model or the picture, when it is complete.</summary>
    SceneNode? m_figure;
    /// <summary>
    /// Set when loading begins, so it doesn't prove by itself that the character is there.
    /// </summary>
    uint m_CharaId;

    /// <summary>Counts comings and goings: what has been loaded for an earlier one doesn't show.</summary>
    int m_turn;

    /// <summary>Loads nothing when that character is there already.</summary>
    /// <param name="resetSerif">The clerk begins with the greeting.</param>
    public void Appear(uint charaId, TalkType talkType, bool enableSerif, bool resetSerif)
    {
        // The callbacks keep this number. If Appear gives 5 and Hide makes it 6, a model loaded
        // for 5 is thrown away.
        var turn = ++m_turn;
        Node.SetActive(true);
        Create(charaId, turn, () =>
        {
            m_CharaSerif.Setup(charaId, ToSceneType(talkType), m_model != null ? m_model.Controller : null, isUseBadCdnSerif: true);
            Fade(0f, 1f, () =>
            {
                if (enableSerif) Speak(resetSerif);
            });
        });
    }

    public void Hide(Action onComplete)
    {
        // Raised first, so that a load still under way can't bring up a figure after the end. A
        // finished figure is kept for the next Appear.
        m_turn++;
        m_CharaSerif.SetActive(false);
        // With nothing loaded there is nothing to fade, and onComplete is called at once.
        if (m_figure == null) End();
        else Fade(1f, 0f, End);

        void End()
        {
            Node.SetActive(false);
            onComplete();
        }
    }

    static SCENE_TYPE ToSceneType(TalkType talkType) => talkType switch
    {
        TalkType.ItemShop_Normal => SCENE_TYPE.ITEM_SHOP_NORMAL,
        TalkType.ItemShop_OnSale => SCENE_TYPE.ITEM_SHOP_ON_SALE,
        TalkType.ItemShop_New => SCENE_TYPE.ITEM_SHOP_NEW,
        TalkType.ItemShop_Limited => SCENE_TYPE.ITEM_SHOP_LIMITED,
        _ => SCENE_TYPE.WORK_SHOP,
    };

    /// <summary>Somebody whom the stories don't know stays away.</summary>
    void Create(uint charaId, int turn, Action onCreated)
    {
        // Both tests are needed: if Hide came before loading ended, the id matches but there is no
        // figure, and it has to be loaded again.
        if (charaId == m_CharaId && m_figure != null)
        {
            onCreated();
            return;
        }
        RemoveCharaObject();
        m_CharaId = charaId;
        var name = CharaMstTable.FindRow(charaId)?.CharaName;
        // Without an entry onCreated isn't called, so there is neither fade nor speech. The same
        // holds for a picture character without a row of pictures.
        if (AdvCharacterInfoMstTable.Instance.FirstOrDefault(row => row.CharaName == name) is not { } info) return;
        if (info.AssetType == ADV_CHARA_ASSET_TYPE.PUPPET2D) CreateModel(turn, onCreated);
        else if (TextureCharacterMstTable.Instance.FirstOrDefault(row => row.TextureId == info.TextureiId) is { } pictures)
            CreatePicture(pictures, turn, onCreated);
    }

    void CreateModel(int turn, Action onCreated) => Puppet2DCreater.SetCharacterModel(m_CharaId, m_Puppet2DRoot, model =>
    {
        if (turn != m_turn)
        {
            // No field holds this late model, so it has to be destroyed here or it would stay
            // under the root.
            model.Node.Destroy();
            return;
        }
        (m_model, m_figure) = (model, model.Node);
        // The common position plus the character's own offset: -0.3 and an offset of 0.1 give -0.2
        // across.
        model.Transform.LocalPosition =
            m_Puppet2DPosition + m_Puppet2DPosSetting.CharaAdjustOffset(m_CharaId, AdjustSlayerPosSetting.TYPE.Puppet2D);
        // One above the panel, so the model is drawn in front of it.
        model.Renderer.SortingOrder = GetComponent<Panel>()!.SortingOrder + 1;
        onCreated();
    });

    void CreatePicture(TextureCharacterMst row, int turn, Action onCreated)
    {
        var face = row.ExpressionFileNames.FirstOrDefault();
        m_CharaExpressionTexture.SetActive(face != null);
        // Matches a position of exactly two numbers; with any other count the face stays where it
        // was.
        if (row.ExpressionPosition is [var x, var y]) m_CharaExpressionTexture.Transform.LocalPosition = new(x, y, 0f);
        // The face is a second load where there is one, and the figure isn't shown until each load
        // has ended.
        var loads = new MultiTask { ended => Load(row.FileName, m_CharaTexture, ended) };
        if (face != null) loads.Add(ended => Load(face, m_CharaExpressionTexture, ended));
        loads.Play(() =>
        {
            m_figure = m_CharaTexture.Node;
            m_figure.SetActive(true);
            onCreated();
        });

        void Load(string file, PictureWidget widget, Action ended) => TextureLoader.LoadAdvCharaTexture(file, texture =>
        {
            // Leaves without calling ended, so the loads don't complete and the figure stays
            // hidden when the turn has passed or the texture is missing.
            if (turn != m_turn || texture == null) return;
            widget.SetTexture(texture);
            widget.SetSize(texture.Width, texture.Height);
            ended();
        }).AddTo(this);
    }

    void RemoveCharaObject()
    {
        // The model is destroyed, while the picture's widget belongs to the scene and is hidden to
        // be used again. The references go before the unloading, since what is still referred to
        // can't be freed.
        if (m_model != null) m_model.Node.Destroy();
        (m_model, m_figure) = (null, null);
        m_CharaTexture.SetActive(false);
        Global.ResourcesUnload(immediately: false, null);
    }

    /// <summary>
    /// Needs a complete figure, which both callers make sure of.
    /// </summary>
    void Fade(float from, float to, Action onEnded)
    {
        var tween = AlphaTween.Begin(m_figure!, FadeSeconds, to);
        // The start is set explicitly, so the fade runs from the given value whatever alpha the
        // figure had. Sampling at once applies it before the next frame, and a newcomer doesn't
        // flash up at full strength.
        tween.From = from;
        tween.Finished.Set(onEnded);
        tween.Sample();
    }

    void Speak(bool resetSerif)
    {
        m_CharaSerif.Show(null);
        m_CharaSerif.Play(resetSerif, isPlayVoice: true);
    }
}
