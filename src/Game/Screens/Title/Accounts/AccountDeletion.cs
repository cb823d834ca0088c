/*
 * Leads a player to the deletion of his account through a chain of callbacks: Ask synchronizes the
 * time, Check looks for a user code and at the waiting time since the last deletion, and
 * ShowAccount fetches the account and opens DeleteUserDialog. Each step hands onEnded on, so that
 * the caller gets control back wherever the chain stops.
 */
namespace Velda;

/// <summary>A player may delete his account and begin anew.</summary>
public class AccountDeletion : SceneComponent
{
    [SceneField] DeleteUserDialog m_DeleteUserDialog = null!;

    static string UserCode => SaveDataManager.Instance.UserSaveData.m_UserCode;

    public void Ask(Action onEnded) => MngUserData.SynchronizeTime(isProtocolSync: true, () => Check(onEnded), onEnded);

    void Check(Action onEnded)
    {
        if (string.IsNullOrEmpty(UserCode)) onEnded();
        else if (!DeleteUserDialog.CheckCreateEnableTime(TimeManager.getNowDateTime())) DeleteUserDialog.NotDeleteConfrmDialog(onEnded);
        else GDKeySelectUserData.LoadIcons(() => ShowAccount(onEnded));
    }

    void ShowAccount(Action onEnded)
    {
        // The notifications must replace these two before the answer arrives: its handler shares
        // the variables and reads them when it opens the dialog.
        var user = new UserData();
        var player = new PlayerData();
        Protocol.ClientProtocol
            .Recv_get_user_notify_completed_once(notify => user = notify.user_data)
            .Recv_player_info_notify_completed_once(notify => player = notify.player_data)
            .Recv_check_user_code_r_completed_once(answer => Dialog.ResultCodeDialog(answer.ResultCode, () =>
                m_DeleteUserDialog.Open(new GDKeySelectUserData(user, player), () =>
                {
                    LocalNotificationBehaviour.ResetAllLocalNotificationData();
                    onEnded();
                }), onEnded))
            .send_check_user_code(Q3IDManager.Instance.UdKey, Q3IDManager.Instance.GdKey, UserCode, 0);
    }
}
