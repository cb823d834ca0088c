/*
 * Shows a slayer and one card, and serves both as a row in the list of slayers and as a panel in
 * the choice of cards. SetUI stores both, fills the texts and sets arrows against the card that
 * the slayer wears. OnWake ties the button and the icon to callbacks that the owner supplies.
 * Parts of the scene that are nullable may be missing, depending on where it is used.
 */
namespace Velda;

/// <summary>A slayer with a card and its values; arrows compare it with the card that is worn.</summary>
public class SpiritEquipSlayerUI : ScrollItemBehaviour
{
    const CardUI.Display Parts = CardUI.Display.All & ~(CardUI.Display.SelectToggleIcon | CardUI.Display.New);
    const string Nothing = "―";

    [SceneField] UIButtonEvent? mButton;
    [SceneField] SpiritScrollItemUI mSmallIcon = null!;
    [SceneField] Label mLevelTextUI = null!;
    [SceneField] Label mAttackTextUI = null!;
    [SceneField] Label mDefenceTextUI = null!;
    [SceneField] Label mLuckText = null!;
    [SceneField] Label? mRankText;
    [SceneField] Label? mSlayerNameText;
    [SceneField] SpriteWidget mAttackArrow = null!;
    [SceneField] SpriteWidget mDefenceArrow = null!;
    [SceneField] SceneNode? mMask;
    [SceneField] SceneNode? mExpeditionMark;
    [SceneField] CharacterBustupImage? mCharaImage;

    /// <summary>
    /// Worked out by ShowSlayer and asked at the moment of a tap, so a reused row follows its
    /// present slayer.
    /// </summary>
    bool m_canBeChosen;

    public CharaDataWithMst? Data { get; private set; }
    public CardDataWithMst? CurrentCardData { get; private set; }

    public Action? OnReleased { get; set; }
    public Action? OnClickIcon { get; set; }
    public Action? OnLongPressIcon { set => mSmallIcon.mOnLongPress = value; }

    /// <param name="card">None for a place that waits for the player's choice.</param>
    /// <param name="picture">The slayer's bust, where it is at hand.</param>
    public void SetUI(CharaDataWithMst slayer, CardDataWithMst? card, CharacterBustupImage? picture = null)
    {
        (Data, CurrentCardData) = (slayer, card);
        ShowSlayer(slayer, picture);
        // If the shown card is the worn one, the values are equal and no arrow appears; so a panel
        // showing the worn card has none.
        var worn = slayer.ToCardData();
        SetArrow(mAttackArrow, card?.Attack, worn?.Attack);
        SetArrow(mDefenceArrow, card?.Defense, worn?.Defense);
        mLevelTextUI.SetText(card == null ? Nothing : $"{card.Level}/{card.MaxLevel}");
        mAttackTextUI.SetText(card?.Attack.ToString("N0") ?? Nothing);
        mDefenceTextUI.SetText(card?.Defense.ToString("N0") ?? Nothing);
        mLuckText.SetText(card?.Luck.ToString() ?? Nothing);
        // Without a card the icon is hidden rather than cleared, and the texts show a dash.
        mSmallIcon.SetActive(card != null);
        if (card != null) mSmallIcon.SetUI(card, slayer.CharaId, TARGET_STATUS_TYPE.NONE, Parts, CardUI.MultipleCardType.OnlyChara, null);
    }

    /// <summary>
    /// Needs an earlier SetUI, because the slayer's id is read from Data.
    /// </summary>
    public void OpenDetail(Action onClosed) =>
        DetailDialog.Open(CurrentCardData, canLock: true, new(OnCloseComplete: onClosed), charaId: Data!.CharaId);

    protected override void OnWake()
    {
        mButton.OnClick(() => OnReleased.Call());
        mSmallIcon.NotGrayout = true;
        // The icon refuses a tap under the same condition that switches off the row's button.
        mSmallIcon.mCanRelease = () => m_canBeChosen;
        mSmallIcon.mReleased = () => OnClickIcon.Call();
        // Runs after the icon is filled, since it adjusts what the filling has shown: the status
        // goes, and the weapon attribute follows the slayer.
        mSmallIcon.Filled = icon =>
        {
            icon.HideStatusUI();
            icon.SetWeaponAttribute(Data!);
        };
    }

    void ShowSlayer(CharaDataWithMst slayer, CharacterBustupImage? picture)
    {
        var hasLeft = slayer.ReleaseFlag == IS_RELEASE_FLAG.LEAVE;
        m_canBeChosen = !hasLeft && !slayer.IsExpedition;
        // Input ends just for a slayer who has left. One on an expedition can't be tapped either,
        // through mCanRelease, but the icon still takes input for a long press.
        mSmallIcon.EnableInput(!hasLeft);
        mRankText.SetText($"Rank {slayer.SlayerRank}");
        mSlayerNameText.SetText(slayer.CharaName);
        if (mButton != null) mButton.SetEnableCollider(m_canBeChosen);
        if (mMask != null) mMask.SetActive(!m_canBeChosen);
        if (mExpeditionMark != null) mExpeditionMark.SetActive(slayer.IsExpedition);
        // The same bust isn't loaded twice, which matters when a row is refilled for the same
        // slayer.
        if (mCharaImage == null || mCharaImage.LoadId == slayer.CharaId) return;
        // A picture that is already loaded is copied; otherwise the bust is loaded by the slayer's
        // id.
        if (picture is { IsImage: true }) mCharaImage.CopyCharaImage(picture);
        else mCharaImage.SetCharaImage(slayer.CharaId, null);
    }

    static void SetArrow(SpriteWidget arrow, uint? shown, uint? worn)
    {
        // Comparing with null gives false both ways, so a missing card or an equal value hides the
        // arrow. Against a worn 1,000, a shown 1,200 points up and 900 points down.
        arrow.SetActive(shown > worn || shown < worn);
        arrow.SetSpriteName(shown > worn
            ? AtlasConst.CommonUI.icon_announce_status_arrow_up
            : AtlasConst.CommonUI.icon_announce_status_arrow_down);
    }
}
