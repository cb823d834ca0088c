namespace Velda;

/// <summary>A slayer's face with its marks; gray for who cannot be chosen.</summary>
public class SlayerSelectCharaIcon : ScrollItemBehaviour
{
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
        var isActive = charaData.ReleaseFlag == IS_RELEASE_FLAG.NONE;
        mIsExpedition = isActive && charaData.IsExpedition;
        var isUnwell = isActive && charaData.GetConditionRecoveryTime() > 0;
        SetCharaIcon(charaData.ConditionId != 0);
        SetBannerIcon(isUnwell ? CharaConditionMstTable.FindRow(charaData.ConditionId)?.CharaConditionType ?? default : default);
        SetFavoriteIconVisible(isActive && charaData.Favorite == 1);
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

    protected override void OnWake() => mButton.OnClick(() => mOnSelect?.Invoke(CharaData!));

    void SetCharaIcon(bool isUnwell) =>
        mCharaIcon.SetSpriteName(string.Format(CharaImageMstTable.Require(CharaId).SlayerSelectSpriteName, isUnwell ? 2 : 1));

    void SetBannerIcon(CHARA_CONDITION_TYPE condition)
    {
        var banner = mIsExpedition ? "slayer_state_icon_02" : condition switch
        {
            CHARA_CONDITION_TYPE.INJURY => "slayer_state_icon_03",
            CHARA_CONDITION_TYPE.ILL => "slayer_state_icon_01",
            _ => null,
        };
        mStateIcon.Node.SetActive(banner != null);
        if (banner != null) mStateIcon.SetSpriteName(banner);
        mFrame.SetSpriteName(condition == CHARA_CONDITION_TYPE.NONE ? "slayer_select_flame_layer" : "slayer_select_flame_sick");
    }
}
