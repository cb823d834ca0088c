using Common;

namespace Velda;

// Asking, approving, rejecting and removing.
public partial class FriendUI
{
    /// <summary>What the dialog about another player is for.</summary>
    public enum DialogType
    {
        Request = 0,
        Reject = 1,
        Info = 2,
        Remove = 3,
        Approval = 4,
    }

    void ShowFriendRequestDialog(FriendData data) => mFriendDialog.Open(DialogType.Request, data, () =>
    {
        // Asking someone who asked first makes friends.
        var success = data.friend_status == (byte)FRIEND_STATUS.PENDING
            ? SystemTextKey.Friend_Dialog_Approval_Succeed
            : SystemTextKey.Friend_Dialog_Request_Succeed;
        if (FindObstacle(data) is { } obstacle) Tell(obstacle.ToText());
        else MngFriendData.SendRequestFriend(data.user_id, Report(data, success));
    });

    static SystemTextKey? FindObstacle(FriendData data) => (FRIEND_STATUS)data.friend_status switch
    {
        _ when MngFriendData.Count >= FriendMax => SystemTextKey.Friend_Dialog_Request_Failed_Limit,
        FRIEND_STATUS.NONE or FRIEND_STATUS.PENDING => null,
        FRIEND_STATUS.FRIEND => SystemTextKey.Expedition_Dialog_FriendRequest_Error_AlreadyFriend,
        FRIEND_STATUS.REQUEST => SystemTextKey.Friend_Dialog_Request_Failed_AlreadyRequest,
        _ => SystemTextKey.Friend_Dialog_Search_Self,
    };

    void ShowFriendInfoDialog(FriendData data) =>
        mFriendDialog.Open(DialogType.Info, data, () => mFriendDialog.Open(DialogType.Remove, data, () => OnRemoveFriend(data)));

    void ShowFriendApprovalDialog(FriendData data) => mFriendDialog.Open(
        DialogType.Approval, data, () => OnApprovalFriend(data),
        () => mFriendDialog.Open(DialogType.Reject, data, () => OnRejectFriend(data)));

    void OnApprovalFriend(FriendData data) =>
        MngFriendData.SendEntryFriend(data.user_id, Report(data, SystemTextKey.Friend_Dialog_Approval_Succeed));

    void OnRejectFriend(FriendData data) =>
        MngFriendData.SendRejectFriend(data.user_id, Report(data, SystemTextKey.Friend_Dialog_Reject_Succeed));

    void OnRemoveFriend(FriendData data) =>
        MngFriendData.SendReleaseFriend(data.user_id, Report(data, SystemTextKey.Friend_Dialog_Remove_Succeed));

    /// <summary>
    /// Tells of the answer, and brings the lists up to date. Whom the server no longer knows as that leaves them at once.
    /// </summary>
    Action<RESULT_CODE> Report(FriendData data, SystemTextKey success) => result =>
    {
        if (result == RESULT_CODE.ERROR_FRIEND_NOT_FOUND)
        {
            MngFriendData.Remove(data.user_id);
            StartUI(mSelectedTab, null);
        }
        Dialog.ResultCodeDialog(result, () => Tell(success.ToText(WithoutMarkup(data.user_name)), () => SendGetFriendList(null)), null);
    };

    /// <summary>A message reads brackets as colours; wide ones look nearly the same.</summary>
    static string WithoutMarkup(string name) => name.Replace('[', '［').Replace(']', '］');
}
