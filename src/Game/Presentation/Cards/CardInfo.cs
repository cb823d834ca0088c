/*
 * Fills one card view again and again, as a list or dialog needs it. The SetUI overloads all end
 * in the last one, which hides the parts, starts the loads that PicturesOf lists and shows
 * everything together a frame after the last has ended. The running loads belong to mLoader, so
 * setting another card or releasing the view drops them. Clicks are bound once in OnStart and read
 * the actions of the latest SetUI.
 */
namespace Velda;

/// <summary>A spirit card at full size. It appears when all of its pictures are there.</summary>
public class CardInfo : CachableSceneComponent
{
    const string MaskedShader = "Unlit/Transparent Masked";

    [SceneField] PictureWidget m_Background = null!;
    [SceneField] PictureWidget m_Character = null!;
    [SceneField] PictureWidget m_CardFrame = null!;
    [SceneField] PictureWidget m_LogoTexture = null!;
    [SceneField] WeaponIconUI m_WeaponIcon = null!;
    [SceneField] Label m_Name = null!;

    /// <summary>Whether the mark shows the attribute of the weapon that the character carries.</summary>
    [SceneField] bool m_isWeaponAttributeEnable;
    [SceneField] UIButtonEvent? m_TouchEvent;

    /// <summary>
    /// Disposes what it held whenever it gets something new, so pictures of the former card can't
    /// arrive in the new one.
    /// </summary>
    readonly SerialDisposable mLoader = new();
    /// <summary>
    /// Each view has its own, since the mask set on it belongs to one card.
    /// </summary>
    readonly Material m_CharacterCardMaterial = new(MaskedShader);
    Action<int>? m_OnClick;
    Action<int>? m_OnLongPress;
    /// <summary>
    /// -1 stands for a card that is in no list.
    /// </summary>
    int m_ScrollIndex = -1;

    public void SetUI(CardMst cardMst, Action? onCompleted, int scrollIndex = -1, Action<int>? onClick = null,
        Action<int>? onLongPress = null) =>
        SetUI(new CardDataWithMst(cardMst), onCompleted, scrollIndex, onClick, onLongPress);

    public void SetUI(
        CardDataWithMst cardData, Action? onCompleted, int scrollIndex = -1,
        Action<int>? onClick = null, Action<int>? onLongPress = null) =>
        SetUI(cardData, cardData.ToCharaData(), onCompleted, scrollIndex, onClick, onLongPress);

    /// <summary>The card that a character wears; nothing for one without.</summary>
    public void SetUI(
        CharaDataWithMst charaData, Action? onCompleted, int scrollIndex = -1, Action<int>? onClick = null, Action<int>? onLongPress = null)
    {
        if (charaData.ToCardData() is { } card)
        {
            SetUI(card, charaData, onCompleted, scrollIndex, onClick, onLongPress);
            return;
        }
        // The view may still hold another card, whose loads and pictures must go before the
        // callback runs.
        ReleaseResource();
        SetActiveAll(false);
        onCompleted.Call();
    }

    /// <param name="charaData">Who wears the card, if anyone does.</param>
    /// <param name="scrollIndex">The card's place in its list, which the actions are told.</param>
    public void SetUI(CardDataWithMst cardData, CharaDataWithMst? charaData, Action? onCompleted, int scrollIndex = -1,
        Action<int>? onClick = null, Action<int>? onLongPress = null)
    {
        (m_ScrollIndex, m_OnClick, m_OnLongPress) = (scrollIndex, onClick, onLongPress);
        SetActiveAll(false);
        // The character's weapon decides only if a character is given and the switch is on;
        // otherwise the mark comes from the card itself.
        if (charaData != null && m_isWeaponAttributeEnable) m_WeaponIcon.SetIcon(charaData);
        else m_WeaponIcon.SetIcon(cardData, isLarge: true);
        m_Name.SetText(cardData.CardName);
        var loads = new CompositeDisposable();
        // Assigned before the new loads start, which cancels the former ones first. A load added
        // to this group after it was disposed is disposed at once.
        mLoader.Disposable = loads;
        // The wait for the next frame belongs to the group too, so another card set in between
        // also prevents this showing and its callback.
        new MultiTask { PicturesOf(cardData, loads) }.Play(() => loads.Add(Observable.NextFrame().Subscribe(_ =>
        {
            SetActiveAll(true);
            onCompleted.Call();
        })));
    }

    /// <summary>
    /// SetUI calls this with true when its pictures are there. To keep a part hidden, hide it in or
    /// after onCompleted, not before.
    /// </summary>
    public void SetActiveAll(bool isActive)
    {
        foreach (var part in (Component[])[m_Background, m_Character, m_CardFrame, m_LogoTexture, m_Name]) part.SetActive(isActive);
        m_WeaponIcon.SetActive(isActive);
    }

    /// <summary>Without its frame a card is the painting alone.</summary>
    public void SetActiveFrame(bool isActive)
    {
        foreach (var part in (Component[])[m_CardFrame, m_LogoTexture, m_Name]) part.SetActive(isActive);
        m_WeaponIcon.SetActive(isActive);
    }

    public void SetActiveBg(bool isActive) => m_Background.SetActive(isActive);
    public void SetActiveChara(bool isActive) => m_Character.SetActive(isActive);
    public void SetActiveLogo(bool isActive) => m_LogoTexture.SetActive(isActive);

    public void CanPlayButtonSE(bool canPlay)
    {
        if (m_TouchEvent != null) m_TouchEvent.mCanPlaySE = canPlay;
    }

    /// <summary>The painting is as wide as the screen, whatever the card's own scale.</summary>
    public void FitScreen()
    {
        // The view must stand below a ScreenRoot. The screen's width in the world is divided by
        // the painting's: a screen 1280 wide at scale 1, and a painting 640 wide on a card of
        // scale 0.5, give 1280 / 320 = 4.
        var screen = Node.GetComponentInParent<ScreenRoot>()!;
        ScalePainting(screen.ActiveSize.X * screen.Transform.WorldScale.X / (m_Character.Width * Transform.WorldScale.X));
    }

    /// <summary>The painting is as large as it was painted.</summary>
    public void FullScreen() => ScalePainting(m_Character.Texture is { } painting ? (float)painting.Height / m_Character.Height : 1f);

    /// <summary>The painting fits its frame again.</summary>
    public void ResetSize() => ScalePainting(1f);

    public void ReleaseResource()
    {
        // Loads are cancelled before the textures go, or a late one could put its picture back.
        // Null leaves the loader usable for the next card.
        mLoader.Disposable = null;
        foreach (var picture in (PictureWidget[])[m_Background, m_Character, m_CardFrame, m_LogoTexture]) picture.ReleaseTexture();
    }

    protected override void OnStart()
    {
        // Without a touch event the card is for display only, and the actions given to SetUI are
        // not called.
        if (m_TouchEvent == null) return;
        m_TouchEvent.OnClick(() => m_OnClick.Call(m_ScrollIndex));
        m_TouchEvent.OnLongPress(() => m_OnLongPress.Call(m_ScrollIndex));
        // Asked anew through the field, so the answer follows the latest SetUI rather than the
        // first.
        m_TouchEvent.mAskIfCanLongPress = () => m_OnLongPress != null;
    }

    protected override void OnDestroyed() => mLoader.Dispose();

    /// <summary>
    /// Background and character take the same scale, so that the cut-out figure stays in its place.
    /// Frame, logo, name and mark keep theirs.
    /// </summary>
    void ScalePainting(float scale) => m_Background.Transform.LocalScale = m_Character.Transform.LocalScale = new Vector3(scale, scale, 1f);

    /// <summary>A card without a background is a whole painting; of the others the character is cut out.</summary>
    IEnumerable<Action<Action>> PicturesOf(CardDataWithMst card, CompositeDisposable loads)
    {
        var hasBackground = card.ImageBgId != "";
        // Set for each card, as the view may have shown one of the other kind before. Without the
        // material the painting is drawn unmasked.
        m_Character.Material = hasBackground ? m_CharacterCardMaterial : null;
        yield return Load(ended => TextureLoader.LoadCardTexture(card.ImageId, ended), m_Character.SetTexture);
        yield return Load(ended => TextureLoader.LoadCardFrameTexture(card.Rarity, ended), m_CardFrame.SetTexture);
        if (hasBackground)
        {
            // The mask has the same image id as the painting and goes into the material, not into
            // a widget of its own.
            yield return Load(ended => TextureLoader.LoadCardAlphaTexture(card.ImageId, ended),
                texture => m_CharacterCardMaterial.SetTexture("_Mask", texture));
            yield return Load(ended => TextureLoader.LoadCardBackgroundTexture(card.ImageBgId, ended), m_Background.SetTexture);
        }
        else
        {
            // Otherwise the former card's background would stay behind the whole painting.
            m_Background.ReleaseTexture();
        }
        // Released before it is known whether this card has a logo, since the steps below may end
        // early.
        m_LogoTexture.ReleaseTexture();
        if (!card.HasLogo || LogoMstTable.FindRow(card.LogoId) is not { } logo) yield break;
        PlaceLogo(card.LogoPosId);
        yield return Load(ended => TextureLoader.LoadCharaLogoTexture(logo.ImageId, ended), m_LogoTexture.SetTextureAndSnap);

        // Shows the texture first and reports the end after it, so that every picture is in place
        // when the last load ends. The handle goes into the group, through which the load can be
        // cancelled.
        Action<Action> Load(Func<Action<Texture?>, IDisposable> load, Action<Texture?> show) => ended => loads.Add(load(texture =>
        {
            show(texture);
            ended();
        }));
    }

    void PlaceLogo(uint logoPosId)
    {
        m_LogoTexture.Transform.LocalPosition = Vector3.Zero;
        // Without a row for the position, the logo stays at the centre of its parent's
        // coordinates.
        if (LogoPositionMstTable.FindRow(logoPosId) is not { } place) return;
        m_LogoTexture.Transform.LocalPosition = new Vector3(place.BigLogoPosition[0], place.BigLogoPosition[1], 0f);
        // The one number counts for all three axes, so the logo keeps its proportions.
        m_LogoTexture.Transform.LocalScale = new Vector3(place.LogoScale);
    }
}
