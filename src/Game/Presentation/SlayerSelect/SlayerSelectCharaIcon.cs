/*
 * Setup derives the face, banner, frame, favorite mark and grayness from a slayer's data. The
 * banner has one place for two facts: an expedition goes before an illness or injury, while the
 * frame follows the condition alone. HideBadConditionIcon later redoes face, banner and frame from
 * the CharaData and mIsExpedition that Setup has stored, so Setup must come first.
 */
namespace Velda;

/// <summary>A slayer's face with its marks; gray for who cannot be chosen.</summary>
public class SlayerSelectCharaIcon : ScrollItemBehaviour
{
    const string EXPEDITION_BANNER_NAME = "slayer_state_icon_02";

    /// <summary>By <see cref="CHARA_CONDITION_TYPE"/>.</summary>
    static readonly string[] BAD_CONDITION_BANNER_NAME_TBL = ["", "slayer_state_icon_03", "slayer_state_icon_01"],
        FRAEM_NAME_TBL = ["slayer_select_flame_layer", "slayer_select_flame_sick", "slayer_select_flame_sick"];

    [SceneField] SpriteWidget mCharaIcon = null!;
    [SceneField] SpriteWidget mStateIcon = null!;
    [SceneField] SpriteWidget mFrame = null!;
    [SceneField] SceneNode mFavoriteIcon = null!;
    [SceneField] SceneNode mSelectedCursor = null!;
    [SceneField] UIButtonEvent mButton = null!;
    Action<CharaDataWithMst>? mOnSelect;
    bool mIsExpedition;

    public CharaDataWithMst? CharaData { get; private set; }
    public uint CharaId => CharaData?.CharaId ?? 0;

    public void Setup(CharaDataWithMst charaData, bool isVsGrandBoss, Action<CharaDataWithMst> onSelect)
    {
        (CharaData, mOnSelect) = (charaData, onSelect);
        // With any other flag the slayer shows no expedition, condition banner or favorite mark.
        var isActive = charaData.ReleaseFlag == IS_RELEASE_FLAG.NONE;
        mIsExpedition = isActive && charaData.IsExpedition;
        var isUnwell = isActive && charaData.GetConditionRecoveryTime() > 0;
        SetCharaIcon(charaData.ConditionId != 0);
        // The default is 0, the index of the empty banner and the plain frame; a condition without
        // a table row ends there too.
        SetBannerIcon(isUnwell ? CharaConditionMstTable.FindRow(charaData.ConditionId)?.CharaConditionType ?? default : default);
        SetFavoriteIconVisible(isActive && charaData.Favorite == 1);
        // Leaving or an expedition bars in each mode, not being a grand slayer only against the
        // grand boss.
        var isBarred = charaData.ReleaseFlag == IS_RELEASE_FLAG.LEAVE || mIsExpedition || isVsGrandBoss && !charaData.IsGrandSlayer;
        mButton.SetGrayoutInChildren(isBarred, isColliderEnable: !isBarred);
    }

    /// <summary>The slayer has got well.</summary>
    public void HideBadConditionIcon()
    {
        SetCharaIcon(isUnwell: false);
        SetBannerIcon(CHARA_CONDITION_TYPE.NONE);
    }

    public void SetSelectedCursorActive(bool isActive) => mSelectedCursor.SetActive(isActive);

    public void SetFavoriteIconVisible(bool isVisible) => mFavoriteIcon.SetActive(isVisible);

    /// <summary>
    /// Reads both fields at the click, so one registration serves later Setups too.
    /// </summary>
    protected override void OnWake() => mButton.OnClick(() => mOnSelect?.Invoke(CharaData!));

    /// <summary>
    /// The sprite name in the table is a format, filled with 1 for well and 2 for unwell.
    /// </summary>
    void SetCharaIcon(bool isUnwell) =>
        mCharaIcon.SetSpriteName(string.Format(CharaImageMstTable.Require(CharaId).SlayerSelectSpriteName, isUnwell ? 2 : 1));

    void SetBannerIcon(CHARA_CONDITION_TYPE condition)
    {
        var banner = mIsExpedition ? EXPEDITION_BANNER_NAME : BAD_CONDITION_BANNER_NAME_TBL[(int)condition];
        mStateIcon.Node.SetActive(banner != "");
        if (banner != "") mStateIcon.SetSpriteName(banner);
        mFrame.SetSpriteName(FRAEM_NAME_TBL[(int)condition]);
    }
}
