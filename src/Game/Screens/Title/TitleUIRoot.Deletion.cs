/*
 * Leads from the delete button to the deletion dialog. onPushDelete calls ActiveTitle(false) and
 * synchronizes the time, CheckDeletion looks at the user code and the permitted time, and
 * AskForDeletion has the server check the code before m_DeleteUserDialog opens. A new way out of
 * this chain has to call ActiveTitle(true), as the present ones do.
 */
namespace Velda;

// A player may delete his account and begin anew.
public partial class TitleUIRoot
{
    [SceneField] UIButtonEvent m_DataDeleteButtonEvent = null!;
    [SceneField] DeleteUserDialog m_DeleteUserDialog = null!;

    /// <summary>The code of the account, and the way to delete it, as far as there is one.</summary>
    void ShowAccount()
    {
        ShowDeleteButton();
        SetUserCodeDisp();
    }

    /// <summary>
    /// Both are needed: a key without a user code hides the button, since CheckDeletion turns back
    /// without the code.
    /// </summary>
    void ShowDeleteButton() => m_DataDeleteButtonEvent.SetActive(ExistGdKey && !string.IsNullOrEmpty(SaveData.m_UserCode));

    void onPushDelete()
    {
        if (m_IsPlayingMovie) return;
        ActiveTitle(false);
        // The synchronization comes first because CheckDeletion judges by
        // TimeManager.getNowDateTime.
        MngUserData.SynchronizeTime(isProtocolSync: true, CheckDeletion, () => ActiveTitle(true));
    }

    void CheckDeletion()
    {
        if (string.IsNullOrEmpty(SaveData.m_UserCode)) ActiveTitle(true);
        else if (!DeleteUserDialog.CheckCreateEnableTime(TimeManager.getNowDateTime()))
            DeleteUserDialog.NotDeleteConfrmDialog(() => ActiveTitle(true));
        else LoadPlayerIcons(AskForDeletion);
    }

    void AskForDeletion()
    {
        // Empty objects stand in until the notifies replace them; the dialog gets whatever the two
        // variables hold when the answer to the code check arrives.
        var user = new UserData();
        var player = new PlayerData();
        Protocol.ClientProtocol
            .Recv_get_user_notify_completed_once(notify => user = notify.user_data)
            .Recv_player_info_notify_completed_once(notify => player = notify.player_data)
            .Recv_check_user_code_r_completed_once(answer => Dialog.ResultCodeDialog(
                answer.ResultCode, () => m_DeleteUserDialog.Open(new GDKeySelectUserData(user, player), OnDeletionClosed),
                () => ActiveTitle(true)))
            .send_check_user_code(Q3IDManager.Instance.UdKey, Q3IDManager.Instance.GdKey, SaveData.m_UserCode, 0);
    }

    void OnDeletionClosed()
    {
        ShowAccount();
        LocalNotificationBehaviour.ResetAllLocalNotificationData();
        ActiveTitle(true);
    }

    /// <summary>The title may be left to before any downloaded table is there.</summary>
    static void LoadPlayerIcons(Action ended)
    {
        if (PlayerIconMstTable.Instance != null) ended();
        else PlayerIconMstTable.LoadAssetBundle(ended);
    }
}
