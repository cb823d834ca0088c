/*
 * Fills one row of the partner list, either with a player or, for null, with the choice of nobody.
 * The row's button and the card's button both lead to mReleased, and a long press on the card
 * opens the viewer.
 */
namespace Velda;

/// <summary>A partner with the strength of his leader, or the choice of none.</summary>
public class ExpeditionFriendUI : ScrollItemBehaviour
{
    [SceneField] UIButtonEvent mButton = null!;
    [SceneField] SceneNode mBodyRoot = null!;
    [SceneField] SceneNode mNobody = null!;
    [SceneField] OtherPlayerPlate mPlate = null!;
    [SceneField] SceneNode mFriendIcon = null!;
    [SceneField] Label mSlayerName = null!;
    [SceneField] Label mSlayerRank = null!;
    [SceneField] Label mAttack = null!;
    [SceneField] Label mDefense = null!;

    /// <summary>
    /// The handlers are bound once in OnWake and read this field on each click, so a row filled
    /// again needs no new ones.
    /// </summary>
    Action? mReleased;

    public void SetUI(FriendExpeditionData? partner, Action? onReleased)
    {
        mReleased = onReleased;
        mButton.SetEnableCollider(onReleased != null);
        mNobody.SetActive(partner == null);
        mBodyRoot.SetActive(partner != null);
        if (partner == null) return;

        mPlate.SetUI(partner.user_name, partner.user_rank, partner.title_id, partner.icon_id);
        mPlate.Card.SetUI(partner.card_id, partner.luck, partner.equip_set_id);
        mFriendIcon.SetActive(partner.friend_status == (int)FRIEND_STATUS.FRIEND);
        // Reads the card that SetUI has just filled, so it must come after it. Without card data
        // it looks up id 0.
        mSlayerName.SetText(CharaMstTable.FindRow(mPlate.Card.Data?.MainCharaId ?? 0)?.CharaName);
        mSlayerRank.SetText(SystemTextKey.Expedition_Slayer_Rank, partner.slayer_rank);
        mAttack.SetText(partner.chara_attack);
        mDefense.SetText(partner.chara_defense);
    }

    protected override void OnWake()
    {
        mButton.OnClick(() => mReleased.Call());
        mPlate.Card.Button.OnClick(() => mReleased.Call());
        mPlate.Card.Button.OnLongPress(() => OtherPlayerCardViewer.Instance.Open(mPlate.Card));
    }
}
