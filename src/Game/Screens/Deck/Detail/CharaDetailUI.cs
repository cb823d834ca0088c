/*
 * Fills the widgets of the detail from the data of one character. SetUI writes the texts, icons,
 * gauge and equipment directly and leaves the card for last, because its loading reports the end
 * to the caller. The id is kept, so that the card and the dialogs opened later look up the current
 * data and not what SetUI was given.
 */
namespace Velda;

/// <summary>What the detail says of a slayer: rank, title, values, mind, card and equipment.</summary>
public class CharaDetailUI : CachableSceneComponent
{
    [SceneField] Label mSlayerRankUI = null!;
    [SceneField] Label mTitleUI = null!;
    [SceneField] SpriteWidget mTitleFrameUI = null!;
    [SceneField] CardInfo mCardInfoUI = null!;
    [SceneField] StatusLabels mStatus = new();
    [SceneField] SpriteWidget mLoveVictimIconUI = null!;
    [SceneField] Label mLoveVictimNumUI = null!;
    [SceneField] EquipUI mWeaponUI = null!;
    [SceneField] EquipUI mArmorUI = null!;
    [SceneField] EquipUI mAccessoryUI = null!;
    [SceneField] ExpGaugeUI mExpGaugeUI = null!;
    [SceneField] SpriteWidget mMindScaleIconUI = null!;
    [SceneField] UIButtonEvent mDetailButton = null!;
    [SceneField] CharaStatusDetailDialog mCharaStatusDetailDialog = null!;

    uint mCharaId;
    /// <summary>
    /// The card last put on display. LoadCardImage compares with it, so that filling the screen
    /// again doesn't load the same card twice.
    /// </summary>
    CardMst? mDisplayCard;

    CardDataWithMst? Card => MngCharaData.FindAtCharaId(mCharaId)?.ToCardData();

    /// <param name="onComplete">Called when the card shows.</param>
    public void SetUI(CharaDataWithMst chara, Action? onComplete)
    {
        mCharaId = chara.CharaId;
        mSlayerRankUI.SetText(SystemTextKey.CharaDetailScene_SlayerRankFmt, chara.SlayerRank);
        mTitleUI.SetText(chara.TitleName);
        mTitleFrameUI.SetSpriteName(chara.TitleFrameName);
        mStatus.ShowTotals(chara);
        mMindScaleIconUI.SetActive(chara.MindScaleType != MIND_SCALE_TYPE.NONE);
        mMindScaleIconUI.SetSpriteName(chara.MindScaleType.ToSpriteName());
        mExpGaugeUI.SetUI(chara);
        SetVictimUI(chara.LoveVictimNum);
        UpdateEquipIcon(chara);
        LoadCardImage(onComplete);
    }

    public void SetActiveEffect(bool isActive)
    {
        foreach (var slot in (EquipUI[])[mWeaponUI, mArmorUI, mAccessoryUI]) slot.SetActiveEffect(isActive);
    }

    protected override void OnWake() => mDetailButton.OnClick(() => mCharaStatusDetailDialog.Open(mCharaId, null));

    void SetVictimUI(uint count)
    {
        // The icon depends on the tutorial, the number on the count: with 0 the icon is gray and
        // has no number, with 3 it is in colour beside a 3.
        mLoveVictimIconUI.SetActive(SUB_TUTORIAL_ID.JUDGMENT.IsUnlock());
        mLoveVictimIconUI.SetGrayOut(count == 0);
        mLoveVictimNumUI.SetActive(count > 0);
        mLoveVictimNumUI.SetText(count);
    }

    void UpdateEquipIcon(CharaDataWithMst chara)
    {
        mWeaponUI.SetUI(chara.ToWeaponData(), EQUIP_TYPE.WEAPON, chara.WeaponType);
        mArmorUI.SetUI(chara.ToArmorData(), EQUIP_TYPE.ARMOR, WEAPON_TYPE.NONE);
        mAccessoryUI.SetUI(chara.ToAccessoryData(), EQUIP_TYPE.ACCESSORY, WEAPON_TYPE.NONE);
    }

    /// <summary>In the look that the player has chosen for the card.</summary>
    void LoadCardImage(Action? onComplete)
    {
        // Falls back to the card's own row when the chosen look has none, and is null when the
        // character has no card.
        var shown = Card is { } card ? CardMstTable.FindRow(card.ViewEvoCardId) ?? card.CardMst : null;
        var isNew = shown != mDisplayCard;
        mDisplayCard = shown;
        mCardInfoUI.SetActive(shown != null);
        // With the same card or none there is nothing to load, but onComplete must still run, as
        // SetUI's caller waits for it.
        if (isNew && shown != null) mCardInfoUI.SetUI(shown, onComplete, onClick: _ => OpenCardDetail());
        else onComplete.Call();
    }

    /// <summary>
    /// On closing, the look is read again, and the card is loaded only if it has changed.
    /// </summary>
    void OpenCardDetail() => DetailDialog.Open(Card, canLock: true, new(OnCloseComplete: () => LoadCardImage(null)), charaId: mCharaId);
}
