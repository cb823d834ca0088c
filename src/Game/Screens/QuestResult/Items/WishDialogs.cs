/*
 * Holds the two dialogs around a wish: the question, and the gift given in return. The question
 * ends in one of two callbacks, and which one depends on what mClosedOnce holds when the dialog
 * closes. The gift dialog only tells, and has a single way on.
 */
namespace Velda;

/// <summary>Asks whether a member gets what they wished for. The back key says no.</summary>
public class QuestResultDialogRequest : StandardDialog
{
    [SceneField] SpriteWidget m_CharaIcon = null!;
    [SceneField] RewardIcon m_Thing = null!;
    [SceneField] Label m_Message = null!;
    [SceneField] UIButtonEvent m_BtnYes = null!;
    [SceneField] UIButtonEvent m_BtnNo = null!;

    Action? m_OnOk;

    /// <summary>
    /// The refusal is set as the closing action from the start, so any way of closing other than
    /// the yes button counts as no.
    /// </summary>
    public void Open(CharaRequestDataWithMst wish, Action onOk, Action onCancel)
    {
        (m_OnOk, mClosedOnce) = (onOk, onCancel);
        m_Message.SetText(SystemTextKey.QuestResult_CharaRequest_Message, wish.CharaName, Wishes.NameOfThing(wish));
        m_Thing.SetIcon(wish.RewardType, wish.DetailId, wish.Amount, null, null, null);
        // Open is handed over as the callback of the icon, so the dialog appears only once the
        // face is set.
        m_CharaIcon.SetAtlasSprite(wish.IconAtlasName, wish.IconSpriteName, snap: false, Open);
    }

    protected override void SetUp()
    {
        m_BtnNo.OnClick(() => Close());
        m_BtnYes.OnClick(() =>
        {
            // Must come before Close, which would otherwise end in the refusal. The field is read
            // at the click, so the handler uses the wish opened last.
            mClosedOnce = m_OnOk;
            Close();
        });
    }
}

/// <summary>What a member gives in return.</summary>
public class QuestResultDialogRequestReturn : QuestResultDialog
{
    [SceneField] RewardIcon m_ItemIcon = null!;
    [SceneField] Label m_Message = null!;
    [SceneField] SceneNode m_CollectionMessage = null!;

    public void Open(QuestResultItemDataSet gift, string charaName, Action onClosed)
    {
        var name = RewardUtils.GetRewardName(gift.RewardType, gift.DetailId, isSupplement: false);
        m_ItemIcon.SetIcon(gift);
        m_Message.SetText(SystemTextKey.QuestResult_RequestReturn_Message, charaName, name);
        // Set on each opening, so an earlier keepsake leaves no message behind for another kind of
        // gift.
        m_CollectionMessage.SetActive(gift.RewardType == REWARD_TYPE.COLLECTION);
        Open(SoundDataKey.SE0107, onClosed);
    }
}
