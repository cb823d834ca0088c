/*
 * Fills one list cell from a character and, optionally, a card other than the one worn. SetUI
 * stores both first, because ShowParts and ShowValues read them from the properties; ShowParts
 * then decides which nodes are active, and ShowCard relies on that. Picture and small icon load
 * side by side, and the caller is told when both have ended. Without a character the cell falls
 * back to SetEmptyUI, which keeps it tappable. Taps go to OnReleased.
 */
namespace Velda;

/// <summary>A character in a list: picture and name, with either the values of a card or the title.</summary>
public class CharaScrollItemUI : ScrollItemBehaviour
{
    public enum TYPE
    {
        /// <summary>
        /// Shows neither the values nor the title, and no small icon.
        /// </summary>
        None = -1,
        Status = 0,
        CharaTitle = 1,
    }

    const string NoValue = "―";
    /// <summary>
    /// All parts of the small card except the lock, the selection toggle and the mark for new
    /// cards.
    /// </summary>
    const CardUI.Display CardParts = CardUI.Display.All & ~(CardUI.Display.Lock | CardUI.Display.SelectToggleIcon | CardUI.Display.New);

    [SceneField] SceneNode mStatusObj = null!;
    [SceneField] SceneNode mTitleObj = null!;
    [SceneField] SpiritScrollItemUI mSmallIcon = null!;
    [SceneField] CharacterBustupImage mCharaImage = null!;
    [SceneField] Label mTitle = null!;
    [SceneField] Label mLevelTextUI = null!;
    [SceneField] Label mLevelMaxTextUI = null!;
    [SceneField] Label mAttackTextUI = null!;
    [SceneField] Label mDefenceTextUI = null!;
    [SceneField] Label mLuckText = null!;
    [SceneField] Label mRankText = null!;
    [SceneField] Label mSlayerNameText = null!;
    [SceneField] Label mEmptyText = null!;
    [SceneField] SpriteWidget mExpeditionText = null!;
    [SceneField] SpriteWidget mFavoriteIcon = null!;
    [SceneField] SpriteWidget mTitleFrame = null!;
    [SceneField] SpriteWidget mAttackUp = null!;
    [SceneField] SpriteWidget mAttackDown = null!;
    [SceneField] SpriteWidget mDefenceUp = null!;
    [SceneField] SpriteWidget mDefenceDown = null!;

    public CharaDataWithMst? CharaData { get; private set; }
    public CardDataWithMst? CardData { get; private set; }
    public Action? OnReleased { get; set; }
    public UIButtonEvent Button => GetComponent<UIButtonEvent>()!;

    /// <param name="charaImage">A picture to copy; without one the cell loads its own.</param>
    public void SetUI(CharaDataWithMst? charaData, TYPE type, CharacterBustupImage? charaImage, Action? onComp) =>
        SetUI(charaData, charaData?.ToCardData(), type, charaImage, onComp);

    /// <param name="cardData">Arrows compare it with the card that the character wears.</param>
    public void SetUI(CharaDataWithMst? charaData, CardDataWithMst? cardData, TYPE type, CharacterBustupImage? charaImage, Action? onComp)
    {
        if (charaData == null)
        {
            SetEmptyUI();
            onComp.Call();
            return;
        }
        (CharaData, CardData) = (charaData, cardData);
        ShowParts(type);
        ShowValues();
        mSlayerNameText.SetText(charaData.CharaName);
        mRankText.SetText(charaData.ToRankText());
        mTitle.SetText(charaData.TitleName);
        mTitleFrame.SetSpriteName(charaData.TitleFrameName);
        // Being on an expedition counts only in the title list. In the status list such a
        // character is neither marked nor disabled for it.
        var isAway = type == TYPE.CharaTitle && charaData.IsExpedition;
        mExpeditionText.SetActive(isAway);
        EnableInput(charaData.ReleaseFlag != IS_RELEASE_FLAG.LEAVE && !isAway);
        new MultiTask { ended => ShowPicture(charaData.CharaId, charaImage, ended), ended => ShowCard(charaData, ended) }.Play(onComp);
    }

    public void SetEmptyUI()
    {
        (CharaData, CardData) = (null, null);
        // The status panel stays visible, and with both data properties null its values show as
        // dashes.
        ShowParts(TYPE.Status);
        ShowValues();
        mExpeditionText.SetActive(false);
        // Undoes the disabled state that an earlier character may have left on this cell.
        EnableInput(true);
    }

    public void EnableInput(bool isEnabled) => Button.SetGrayoutInChildren(!isEnabled, isEnabled);

    public void ResetCharaTexture() => mCharaImage.ReleaseImage();

    /// <summary>
    /// OnReleased is looked up at the tap, so it may be set or replaced after the cell wakes.
    /// </summary>
    protected override void OnWake() => Button.OnClick(() => OnReleased.Call());

    void ShowParts(TYPE type)
    {
        var hasChara = CharaData != null;
        mStatusObj.SetActive(type == TYPE.Status);
        mTitleObj.SetActive(type == TYPE.CharaTitle);
        mEmptyText.SetActive(!hasChara);
        mSlayerNameText.SetActive(hasChara);
        mCharaImage.SetActive(hasChara);
        mRankText.SetActive(hasChara);
        // Needs a worn card, even when SetUI was given another card to display.
        mSmallIcon.SetActive(type == TYPE.Status && CharaData?.ToCardData() != null);
        mFavoriteIcon.SetActive(CharaData?.Favorite == 1);
    }

    void ShowValues()
    {
        // Values come from the card being shown, arrows from comparing it with the worn one.
        // Attack 1,200 against a worn 1,000 lights the up arrow; equal values light neither. If
        // either card is missing, the comparisons with null are false and all four arrows stay
        // hidden.
        var (shown, own) = (CardData, CharaData?.ToCardData());
        Show(mLevelTextUI, shown?.Level);
        Show(mLevelMaxTextUI, shown?.MaxLevel);
        Show(mAttackTextUI, shown?.Attack);
        Show(mDefenceTextUI, shown?.Defense);
        Show(mLuckText, shown?.Luck);
        mAttackUp.SetActive(shown?.Attack > own?.Attack);
        mAttackDown.SetActive(shown?.Attack < own?.Attack);
        mDefenceUp.SetActive(shown?.Defense > own?.Defense);
        mDefenceDown.SetActive(shown?.Defense < own?.Defense);

        static void Show(Label label, uint? value) => label.SetText(value?.ToString("N0") ?? NoValue);
    }

    void ShowPicture(uint charaId, CharacterBustupImage? given, Action ended)
    {
        // A given picture that has no texture yet cannot be copied, so the cell loads its own.
        if (given == null || !given.IsImage)
        {
            mCharaImage.SetCharaImage(charaId, ended);
            return;
        }
        mCharaImage.CopyCharaImage(given);
        // Copying is immediate, but the task still has to be ended here, or the caller of SetUI
        // would wait forever.
        ended();
    }

    void ShowCard(CharaDataWithMst chara, Action ended)
    {
        // ShowParts has already decided whether the icon is visible. A hidden one has nothing to
        // load, so its task ends at once.
        if (!mSmallIcon.Node.ActiveSelf) ended();
        else mSmallIcon.SetUI(chara, TARGET_STATUS_TYPE.NONE, CardParts, CardUI.MultipleCardType.OnlyChara, () =>
        {
            // Adjusted only when the icon reports that it is set up. The equipped mark follows the
            // card the cell holds at that time.
            mSmallIcon.EnableInput(false);
            mSmallIcon.HideStatusUI();
            mSmallIcon.Card.SetEquipedVisible(CardData?.IsEquipped() ?? false);
            ended();
        });
    }
}
