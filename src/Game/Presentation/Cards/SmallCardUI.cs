/*
 * Draws a small spirit card with its marks, and loads its image and frame. SetUI hides everything,
 * stores the card and flags, and calls LoadPictures, which takes the pair from SmallCardPictures
 * or waits for it. Either way Finish then shows the parts that the flags allow and calls the
 * owner's callback. That is the place for the owner's own marks, since ShowParts resets several of
 * them. The marks of use share m_state, so that one replaces another.
 */
namespace Velda;

/// <summary>The small picture of a spirit card in lists, teams and rewards.</summary>
public class SmallCardUI : CardUI
{
    [SceneField] SpriteWidget m_ImageBG = null!;
    [SceneField] PictureWidget m_Image = null!;
    [SceneField] PictureWidget m_Frame = null!;
    [SceneField] SpriteWidget m_RarityIcon = null!;
    [SceneField] SpriteWidget m_WeaponAttributeIcon = null!;

    /// <summary>The light of a full set of equipment.</summary>
    [SceneField] AttributeIconEffect m_AttributeIconEffect = null!;
    [SceneField] SpriteWidget m_LockIcon = null!;
    [SceneField] SpriteWidget m_NewSprite = null!;
    [SceneField] SceneNode m_Luck = null!;
    [SceneField] Label m_LuckNum = null!;

    /// <summary>Shining digits for the greatest luck.</summary>
    [SceneField] UISpriteNumber m_LuckMaxNum = null!;

    /// <summary>One node for each <see cref="State"/> but the first.</summary>
    [SceneField] SceneNode[] m_States = [];
    [SceneField] Label m_CheckedNumber = null!;
    [SceneField] SceneNode m_Awake = null!;
    [SceneField] SceneNode m_Limit = null!;
    [SceneField] SceneNode m_Combine = null!;
    [SceneField] SceneNode m_InvalidCombine = null!;
    [SceneField] RarityLight m_RarityLight = new();

    /// <summary>
    /// Assigning to it disposes the load before, so that late pictures of an earlier card can't
    /// land on a cell that has since been given another.
    /// </summary>
    readonly SerialDisposable m_TexLoader = new();
    CardDataWithMst? m_CurrentCardData;
    Display m_DisplayFlag;
    MultipleCardType m_MultiType;
    uint m_CharaId;
    State m_state;
    ATTRIBUTE_TYPE m_AttributeType;
    bool m_IsVisibleFrame = true;

    /// <summary>The pictures that were asked for last.</summary>
    (string Image, RARITY Rarity, uint Evolution) m_pictures;
    bool m_isLoading;

    /// <summary>Runs again when the picture is changed, because all marks begin anew.</summary>
    Action? mOnFinished;

    /// <summary>
    /// State n lights m_States[n - 1], so the nodes in the scene have to follow these numbers:
    /// Equiped (1) is at index 0, Formationed (6) at index 5.
    /// </summary>
    enum State
    {
        None = 0,
        Equiped = 1,
        Selected = 2,
        Supported = 3,
        Expedition = 4,
        Checked = 5,
        Formationed = 6,
    }

    public RARITY Rarity { get; private set; }

    /// <summary>The mark of weapon and attribute that shows.</summary>
    public string AttributeSpriteName { get; private set; } = "";

    /// <summary>The card is in use somewhere, or chosen.</summary>
    public bool IsToggle => Shows(Display.SelectToggleIcon) && m_state != State.None;

    public override bool IsEquiped => m_state == State.Equiped;
    public override bool IsSelected => m_state == State.Selected;
    public override bool IsSupported => m_state == State.Supported;
    public override bool IsExpedition => m_state == State.Expedition;
    public override bool IsChecked => m_state == State.Checked;
    public override bool IsFormationed => m_state == State.Formationed;
    public override bool IsAwaked => m_Awake.ActiveSelf;
    public override bool IsLimited => m_Limit.ActiveSelf;
    public override bool IsCombineed => m_Combine.ActiveSelf;

    /// <param name="onLoaded">Called at once when the pictures are those that show.</param>
    public override void SetUI(CardDataWithMst cardData, uint charaId, Display displayFlags, MultipleCardType multiType, Action? onLoaded)
    {
        (m_CurrentCardData, m_CharaId, m_DisplayFlag, m_MultiType) = (cardData, charaId, displayFlags, multiType);
        // Set before the calls below, because SetCardGrayout lights the card by Rarity. HideParts
        // puts that light out again until the pictures are there.
        Rarity = cardData.Rarity;
        if (IsGrayOut) SetCardGrayout(false);
        SetState(State.None);
        SetWeaponAttributeIcon(cardData, isLarge: false);
        HideParts();
        // It has to be in place before LoadPictures, which may finish within the call.
        mOnFinished = onLoaded;
        LoadPictures(cardData);
    }

    /// <summary>
    /// The stored card and Rarity stay those of SetUI, so the marks go on describing that card
    /// while the image and frame are the other's.
    /// </summary>
    public override void UpdateCardImage(CardDataWithMst cardData)
    {
        // Checked here because LoadPictures would answer equal pictures with Finish, which resets
        // the marks and runs the callback again for nothing.
        if (PicturesOf(cardData) != m_pictures) LoadPictures(cardData);
    }

    public Display GetDisplayFlags() => m_DisplayFlag;

    public void SetDisplayFlags(Display displayFlags)
    {
        m_DisplayFlag = displayFlags;
        // During a load nothing is shown yet; Finish applies the new flags when the pictures
        // arrive.
        if (m_CurrentCardData != null && !m_isLoading) ShowParts(m_CurrentCardData);
    }

    public override void ResetFrame()
    {
        HideParts();
        // Forgotten because the empty frame replaces the card's own: the next LoadPictures must
        // not take the same card's pictures for those on show.
        m_pictures = default;
        // The assignment below ends a running load, whose Finish would have cleared this.
        m_isLoading = false;
        m_TexLoader.Disposable = TextureLoader.LoadSmallCardFrameTexture(RARITY.NONE, 0, ShowFrame);
    }

    public override void SetVisibleFrame(bool isVisible)
    {
        // Remembered, not just applied, because ShowParts and ShowFrame switch the frame on again
        // after each load.
        m_IsVisibleFrame = isVisible;
        m_Frame.SetActive(isVisible);
    }

    public override void SetCharaIconVisible(bool isVisible) => m_Image.SetActive(isVisible);

    public override void SetRarityIconVisible(bool isVisible)
    {
        m_RarityIcon.SetActive(isVisible);
        SetRarityEffect(Rarity, isVisible);
    }

    public override void SetWeaponAttributeIconVisible(bool isVisible) => m_WeaponAttributeIcon.SetActive(isVisible);

    /// <summary>
    /// A card's own mark passes NONE as attribute, so the light of a full set stays off until a
    /// mark with an attribute replaces it.
    /// </summary>
    public override void SetWeaponAttributeIcon(CardDataWithMst cardData, bool isLarge) => SetMark(
        isLarge ? cardData.ToAttributeIconSpriteNameLarge() : cardData.ToAttributeIconSpriteName(ATTRIBUTE_TYPE.NONE), ATTRIBUTE_TYPE.NONE);

    public override void SetWeaponAttributeIcon(CharaDataWithMst charaData, bool isLarge) => SetMark(
        isLarge ? charaData.GetAttirbuteIconSpriteNameLarge() : charaData.GetAttributeIconSpriteName(containsAttributeType: false),
        charaData.GetWeaponAttributeType());

    /// <summary>The mark takes the colour of an attribute, and its light with a full set of equipment.</summary>
    public void SetEquipSetAttributeIcon(WEAPON_TYPE weaponType, ATTRIBUTE_TYPE attributeType, bool active)
    {
        // The mark comes first, because the light takes its colour from the attribute stored here.
        SetMark(attributeType.ToWeaponMarkSpriteName(weaponType), attributeType);
        PlayEquipSetAttributeEffect(active);
    }

    public override void SetLockIcon(bool isLocked) => m_LockIcon.SetActive(isLocked && Shows(Display.Lock));

    public override void SetNewVisible(bool isVisible) => m_NewSprite.SetActive(isVisible);

    /// <summary>A card that is in use is no longer marked as new.</summary>
    public void SetNew(bool isNew) => SetNewVisible(isNew && Shows(Display.New) && !IsToggle);

    public override void SetLuckVisible(uint luckNum, bool isVisible, bool isChangeColorByMax)
    {
        // Without the flag nothing is touched, not even hidden, which is why ShowParts hides the
        // luck itself beforehand.
        if (!Shows(Display.Luck)) return;
        // The stored card's luck decides whether the digits shine; luckNum is only the number they
        // show, and 0 hides them.
        var shines = isChangeColorByMax && m_CurrentCardData is { } card && card.Luck >= card.MaxLuck;
        m_Luck.SetActive(isVisible && luckNum != 0);
        m_LuckNum.SetActive(!shines);
        m_LuckMaxNum.SetActive(shines);
        if (shines) m_LuckMaxNum.SetNumber(luckNum, isGrayout: false);
        else m_LuckNum.SetText(luckNum);
    }

    public override void SetEquipedVisible(bool isVisible) => Switch(State.Equiped, isVisible);
    public override void SetSelectedVisible(bool isVisible) => Switch(State.Selected, isVisible);
    public override void SetSupportedVisible(bool isVisible) => Switch(State.Supported, isVisible);
    public override void SetExpeditionVisible(bool isVisible) => Switch(State.Expedition, isVisible);
    public override void SetFormationedVisible(bool isVisible) => Switch(State.Formationed, isVisible);

    public override void SetCheckedVisible(bool isVisible, int labelValue)
    {
        Switch(State.Checked, isVisible);
        if (labelValue != 0) m_CheckedNumber.SetText(labelValue);
    }

    public override void SetAwakeVisible(bool isVisible) => m_Awake.SetActive(isVisible);
    public override void SetLimitVisible(bool isVisible) => m_Limit.SetActive(isVisible);
    public override void SetCombineVisible(bool isVisible) => m_Combine.SetActive(isVisible);
    public override void SetInvalidCombineVisible(bool isVisible) => m_InvalidCombine.SetActive(isVisible);

    public override void SetCardGrayout(bool isGrayOut)
    {
        IsGrayOut = isGrayOut;
        // Leaving the gray state brings the light back only if the flags show the rarity.
        SetRarityEffect(Rarity, !isGrayOut && Shows(Display.Rarity));
        GetComponent<UIGrayOut>()!.SetGrayOutInChildren(isGrayOut);
    }

    public override UIButtonEvent GetButton() => GetComponent<UIButtonEvent>()!;

    public void EnabledButton(bool isEnabled) => GetButton().SetEnableCollider(isEnabled);

    public void SetRarityEffect(RARITY rarity, bool active) => m_RarityLight.Show(rarity, active);

    /// <summary>
    /// Besides SetEquipSetAttributeIcon this is what lights the equipment mark again after
    /// HideEffect; ShowParts brings back the light of the rarity only.
    /// </summary>
    public void ShowEffect()
    {
        SetRarityEffect(Rarity, Shows(Display.Rarity));
        PlayEquipSetAttributeEffect(true);
    }

    /// <summary>After the card has moved to another panel.</summary>
    public void UpdateEffect() => m_AttributeIconEffect.GetComponent<EffectPanelLayerSetter>()?.SetEffectLayer();

    public void HideEffect()
    {
        SetRarityEffect(RARITY.NONE, active: false);
        m_AttributeIconEffect.SetActive(false);
    }

    public void ReleaseIcon()
    {
        m_Image.ReleaseTexture();
        m_Frame.ReleaseTexture();
        // Without this, the next SetUI for the same pictures would count them as loaded and show
        // empty widgets.
        m_pictures = default;
    }

    protected override void OnDestroyed()
    {
        // Ends a running load, so that its callback doesn't reach widgets that are gone.
        m_TexLoader.Dispose();
        mOnFinished = null;
    }

    bool Shows(Display part) => (m_DisplayFlag & part) != 0;

    /// <summary>Both pictures appear together, and only those that were asked for last.</summary>
    void LoadPictures(CardDataWithMst card)
    {
        var wanted = PicturesOf(card);
        if (wanted == m_pictures)
        {
            // A load that is still running calls Finish itself, and by then mOnFinished is the
            // latest callback. If none runs, the pictures are there and only the parts need
            // showing.
            if (!m_isLoading) Finish();
            return;
        }
        (m_pictures, m_isLoading, m_TexLoader.Disposable) = (wanted, true, null);
        // Remembered pictures are shown within this call, so the callback given to SetUI can run
        // before SetUI returns.
        if (SmallCardPictures.Find(wanted.Image, wanted.Rarity, wanted.Evolution) is var (image, frame)) ShowPictures(image, frame);
        else m_TexLoader.Disposable = SmallCardPictures.Load(wanted.Image, wanted.Rarity, wanted.Evolution, ShowPictures);
    }

    void ShowPictures(Texture? image, Texture? frame)
    {
        m_Image.SetTexture(image);
        m_Frame.SetTexture(frame);
        Finish();
    }

    (string Image, RARITY Rarity, uint Evolution) PicturesOf(CardDataWithMst card) =>
        (SmallImageOf(card), card.Rarity, card.CardMst.EvoNum);

    string SmallImageOf(CardDataWithMst card) => m_MultiType switch
    {
        MultipleCardType.OnlyChara => card.GetSmallCardIdToChara(m_CharaId),
        MultipleCardType.EquipChara => card.GetSmallCardIdToEquipChara(),
        _ => card.SmallImageIdMain,
    };

    void Finish()
    {
        // Cleared before the callback, so that a call of SetDisplayFlags from there takes effect
        // at once.
        m_isLoading = false;
        if (m_CurrentCardData != null) ShowParts(m_CurrentCardData);
        // The callback comes after ShowParts, which hides the growth marks and sets the new mark
        // afresh; marks that the owner adds here therefore last.
        mOnFinished.Call();
    }

    void HideParts()
    {
        ReadOnlySpan<Component> parts = [m_ImageBG, m_Image, m_Frame, m_RarityIcon, m_WeaponAttributeIcon, m_LockIcon, m_NewSprite];
        foreach (var part in parts) part.SetActive(false);
        m_Luck.SetActive(false);
        HideGrowthMarks();
        HideEffect();
    }

    void HideGrowthMarks()
    {
        foreach (var mark in (ReadOnlySpan<SceneNode>)[m_Awake, m_Limit, m_Combine, m_InvalidCombine]) mark.SetActive(false);
    }

    void ShowParts(CardDataWithMst card)
    {
        m_ImageBG.SetActive(true);
        m_Image.SetActive(true);
        m_Frame.SetActive(m_IsVisibleFrame);
        m_RarityIcon.SetSpriteName(Rarity.ToCardSpriteName());
        SetRarityIconVisible(Shows(Display.Rarity));
        SetWeaponAttributeIconVisible(Shows(Display.WeaponAttribute));
        SetLockIcon(card.IsLock);
        m_Luck.SetActive(false);
        SetLuckVisible(card.Luck, isVisible: true, isChangeColorByMax: false);
        // The state stays the same, but its node is switched again by the current flags, which
        // SetDisplayFlags may have changed.
        SetState(m_state);
        HideGrowthMarks();
        // This has to follow SetState, which can hide the new mark, and it reads the state through
        // IsToggle.
        SetNew(card.IsNew);
    }

    void Switch(State state, bool isOn)
    {
        // Switching off a state that isn't the current one does nothing: on a selected card,
        // SetEquipedVisible(false) leaves the selection alone.
        if (isOn) SetState(state);
        else if (m_state == state) SetState(State.None);
    }

    void SetState(State state)
    {
        m_state = state;
        for (var i = 0; i < m_States.Length; i++) m_States[i].SetActive(i + 1 == (int)state && Shows(Display.SelectToggleIcon));
        // A check mark may stand beside the new mark, while the other uses hide it. Going back to
        // None doesn't restore it; that takes SetNew or SetNewVisible.
        if (state is not (State.None or State.Checked)) SetNewVisible(false);
    }

    void PlayEquipSetAttributeEffect(bool active)
    {
        var shines = active && m_AttributeType != ATTRIBUTE_TYPE.NONE;
        m_AttributeIconEffect.SetActive(shines);
        // The attribute is read when the effect has loaded, so a mark that changed in the meantime
        // gives the light its colour.
        if (shines) m_AttributeIconEffect.LoadEquipSetEffect(_ => m_AttributeIconEffect.SetAttributeType((int)m_AttributeType));
    }

    void SetMark(string spriteName, ATTRIBUTE_TYPE attributeType)
    {
        (AttributeSpriteName, m_AttributeType) = (spriteName, attributeType);
        m_WeaponAttributeIcon.SetSpriteName(spriteName);
    }

    void ShowFrame(Texture? texture)
    {
        m_Frame.SetTexture(texture);
        m_Frame.SetActive(m_IsVisibleFrame);
    }
}
