/*
 * Shows the choices gathered in Data for a last look and reports consent through OnOK. Fill needs
 * a mission and a character to be set in Data, while the partner may be missing. The success rate
 * never appears as a number: it is turned into the id of a line that the character speaks.
 */
using Common;

namespace Velda;

/// <summary>Mission, partner and character once more. What the character says tells how good the chances are.</summary>
public class ExpeditionConfirmUI : ExpeditionScreen
{
    [SceneField] SearchListExpeditionScrollItem mExpeditionUI = null!;
    [SceneField] CharacterBustupImage mCharaImage = null!;
    [SceneField] Label mCharaName = null!;
    [SceneField] Label mComment = null!;
    [SceneField] OtherPlayerCard mFriendCardIcon = null!;
    [SceneField] Label mFriendName = null!;
    [SceneField] Label mFriendStatusText = null!;
    [SceneField] SceneNode mFriendEmpty = null!;
    [SceneField] UIButtonEvent mOKButton = null!;

    public Action? OnOK { get; set; }

    protected override void OnWake()
    {
        mOKButton.OnClick(() => OnOK.Call());
        mFriendCardIcon.Button.OnClick(() => OtherPlayerCardViewer.Instance.Open(mFriendCardIcon));
    }

    protected override void Fill(Action onCompleted)
    {
        var (expeditionId, chara) = (Data.mExpedition!.ExpeditionId, Data.mCharaData!);
        mExpeditionUI.SetItem(expeditionId, null, () => ExpeditionDialogManager.Instance.OpenRewardDetail(expeditionId));
        mExpeditionUI.SetRecommendIconDisplay(Data.mIsRecommend);
        // The row serves only for display here. It gets no tap action, and its base button is made
        // deaf.
        mExpeditionUI.GetBaseButton().SetEnableCollider(false);
        ShowPartner(MngExpeditionData.FindFriend(Data.mPartner));

        var rate = ExpeditionDataUtil.GetSuccessRate(expeditionId, chara.CharaId, Data.mPartner);
        mCharaName.SetText(chara.CharaName);
        mComment.SetText(ExpeditionDataText.LineOf(chara.CharaId, ExpeditionDataText.GetIdSuccessRate(rate)));
        mCharaImage.SetCharaImageUpdate(chara.CharaId, null);
        onCompleted();
    }

    /// <summary>
    /// Runs once the screen has been hidden. The next Fill sets the picture again.
    /// </summary>
    protected override void NotifyChangeUI() => mCharaImage.ReleaseImage();

    void ShowPartner(FriendExpeditionData? partner)
    {
        // Without a partner the comparison is with null and so false: the heading falls back to
        // the partner text, and the empty mark takes the card's place.
        var isFriend = partner?.friend_status == (int)FRIEND_STATUS.FRIEND;
        mFriendStatusText.SetText(isFriend ? SystemTextKey.Expedition_Confirm_Friend : SystemTextKey.Expedition_Confirm_Partner);
        mFriendName.SetText(partner?.user_name);
        mFriendEmpty.SetActive(partner == null);
        if (partner == null) mFriendCardIcon.SetActive(false);
        else mFriendCardIcon.SetUI(partner.card_id, partner.luck, partner.equip_set_id);
    }
}
