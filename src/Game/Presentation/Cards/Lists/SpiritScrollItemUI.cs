namespace Velda;

/// <summary>
/// A spirit card in a list: its small picture, where it is in use, and one value below. Further marks go through <see cref="Card"/>.
/// </summary>
public class SpiritScrollItemUI : ScrollItemBehaviour
{
    [SceneField] SmallCardUI mCardUI = null!;
    [SceneField] SceneNode mStatusObj = null!;

    /// <summary>The parents of these two are the groups of which one shows.</summary>
    [SceneField] Label mLevelTextUI = null!;
    [SceneField] Label mParamTextUI = null!;
    [SceneField] SpriteWidget mParamIconUI = null!;

    TARGET_STATUS_TYPE m_statusType;
    Action? m_onFilled;
    Action? m_onLoaded;

    public Func<bool>? mCanRelease;
    public Func<bool>? mCanLongPress;

    /// <summary>Asked once, before the cell's first card, whether it ever answers to a long press.</summary>
    public Func<bool>? mCanLongPressIcon;
    public Action? mReleased;
    public Action? mOnLongPress;

    /// <summary>Called each time that the cell has set its own marks.</summary>
    public Action<SpiritScrollItemUI>? Filled { get; set; }

    public CardDataWithMst? Data { get; set; }
    public SmallCardUI Card => mCardUI;

    /// <summary>A cell that can't be chosen keeps its colours, and still takes taps.</summary>
    public bool NotGrayout { get; set; }

    public bool IsSelectable => !mCardUI.IsGrayOut;

    /// <summary>Details would lead out of the guides.</summary>
    public static bool AreGuidesOver =>
        MngTutorialData.IsEnd && SUB_TUTORIAL_ID.COMBINE_CARD.IsUnlock() && SUB_TUTORIAL_ID.EVO_CARD.IsUnlock();

    public void Init()
    {
        if (m_onLoaded != null) return;
        m_onLoaded = ShowLoaded;
        var button = GetButton();
        button.mAskIfCanClick = () => IsSelectable && UIButtonEvent.IsCan(mCanRelease);
        button.mAskIfCanLongPress = () => mOnLongPress != null && UIButtonEvent.IsCan(mCanLongPress);
        button.OnClick(() => mReleased.Call());
        if (UIButtonEvent.IsCan(mCanLongPressIcon) && AreGuidesOver) button.OnLongPress(() => mOnLongPress.Call());
    }

    /// <param name="charaId">0 for no particular character.</param>
    public void SetUI(CardDataWithMst cardData, uint charaId, TARGET_STATUS_TYPE type, CardUI.Display displayFlags,
        CardUI.MultipleCardType multiType, Action? onComplete)
    {
        Init();
        (Data, m_statusType, m_onFilled) = (cardData, type, onComplete);
        HideStatusUI();
        mCardUI.SetUI(cardData, charaId, displayFlags, multiType, m_onLoaded);
    }

    /// <summary>The card that a character wears, with the character's own weapon.</summary>
    public void SetUI(
        CharaDataWithMst charaData, TARGET_STATUS_TYPE type, CardUI.Display displayFlags,
        CardUI.MultipleCardType multiType, Action? onComplete)
    {
        if (charaData.ToCardData() is not { } card) onComplete.Call();
        else SetUI(card, charaData.CharaId, type, displayFlags, multiType, () =>
        {
            SetWeaponAttribute(charaData);
            onComplete.Call();
        });
    }

    /// <param name="type">NONE for the level.</param>
    /// <param name="isChanleColorByMax">The highest level stands out.</param>
    public void SetStatusUI(CardDataWithMst? data, TARGET_STATUS_TYPE type, bool isChanleColorByMax)
    {
        m_statusType = type;
        mStatusObj.SetActive(data != null);
        if (data == null) return;
        var isLevel = type == TARGET_STATUS_TYPE.NONE;
        mLevelTextUI.Transform.Parent!.Node.SetActive(isLevel);
        mParamTextUI.Transform.Parent!.Node.SetActive(!isLevel);
        if (!isLevel)
        {
            mParamIconUI.SetSpriteName(type.ToSpriteName());
            mParamTextUI.SetText(data.GetParam(type));
        }
        else if (isChanleColorByMax && data.Level >= data.MaxLevel) mLevelTextUI.SetText(SystemTextKey.Color_Yellw, data.Level);
        else mLevelTextUI.SetText(data.Level);
    }

    public void HideStatusUI() => mStatusObj.SetActive(false);

    public void SetSelectable(bool isSelectable)
    {
        SetGrayout(!isSelectable && !NotGrayout);
        GetButton().mCanPlaySE = isSelectable;
        SetActiveEffect(isSelectable);
    }

    public void SetActiveEffect(bool isActive)
    {
        if (Data != null) mCardUI.SetRarityEffect(Data.Rarity, isActive && !mCardUI.IsGrayOut);
    }

    public void SetVisibleExpeditionBlock(bool isVisible)
    {
        mCardUI.SetExpeditionVisible(isVisible);
        SetGrayout(isVisible);
    }

    public void SetGrayout(bool isGrayout) => mCardUI.SetCardGrayout(isGrayout);
    public void SetWeaponAttribute(CharaDataWithMst charaData) => mCardUI.SetWeaponAttributeIcon(charaData, isLarge: false);
    public void EnableInput(bool isEnabled) => mCardUI.EnabledButton(isEnabled);
    public void ResetLongPressEvent() => mOnLongPress = null;
    public UIButtonEvent GetButton() => mCardUI.GetButton();

    void ShowLoaded()
    {
        var card = Data!;
        var (isWorn, isAway) = (card.IsEquipped(), card.IsExpedition);
        mCardUI.SetEquipedVisible(isWorn && !isAway);
        mCardUI.SetExpeditionVisible(isAway);
        mCardUI.SetSupportedVisible(!isWorn && card.IsSupport());
        mCardUI.SetCombineVisible(card.IsConmbinMtl);
        SetStatusUI(card, m_statusType, isChanleColorByMax: false);
        SetSelectable(card.CharaReleaseFlag != IS_RELEASE_FLAG.LEAVE);
        Filled?.Invoke(this);
        m_onFilled.Call();
    }
}
