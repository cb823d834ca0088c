using Common;

namespace Velda;

/// <summary>Offers to ask a stranger who went along to become a friend.</summary>
public class ExpeditionFriendRequestUI : OkCancelDialog
{
    [SceneField] Label mComment = null!;
    [SceneField] ExpeditionFriendUI mFriendInfoUI = null!;

    /// <param name="onEnded">Called whatever the player and the server have answered.</param>
    public void Offer(FriendExpeditionData partner, Action onEnded)
    {
        Title = SystemTextKey.Expedition_Dialog_FriendRequest_Title.ToText();
        mComment.SetText(SystemTextKey.Expedition_Dialog_FriendRequest_Confirm);
        Open(onEnded, () => MngFriendData.SendRequestFriend(partner.user_id, result => Dialog.ResultCodeDialog(result, Report, onEnded)));
        mFriendInfoUI.SetUI(partner, null);

        void Report() => Dialog.CreateConfirmDialog(
            Title, SystemTextKey.Expedition_Dialog_FriendRequest_Complete.ToText(), onEnded, isFade: true)?.Open();
    }
}
