/*
 * Decides, after the log-in at the id service, whether the saved game key is used or a player is
 * created. With a saved key CreateCharacter goes straight to the key count check; without one a
 * linked account is looked up, or two names are asked for, checked, confirmed and sent with
 * send_create_save_data. The steps are chained by callbacks whose bool means aborted: true ends in
 * OnFailedLogin, false leads through a second id log-in and the key count check to the game
 * server. Between the steps the two dialogs hold the names.
 */
namespace Velda;

// A new player: two names, which the server judges, and a new account.
public partial class TitleUIRoot
{
    [SceneField] PlayerNameDialog m_PlayerNameSettingDialog = null!;
    [SceneField] PlayerNameConfirmDialog m_PlayerNameConfirmDialog = null!;

    /// <summary>A device that has a game account logs in with it; any other gets one.</summary>
    void CreateCharacter(bool q3errorLogin)
    {
        // The id service knows best, as long as it answers.
        if (Q3IDManager.Instance.GdkeyCount == 0 && !q3errorLogin)
        {
            (SaveData.m_Gdkey, SaveData.m_UserCode) = ("", "");
            // With the saved key emptied, the check below falls through to the creation. After an
            // id service error this block is skipped, because a count of 0 then proves nothing,
            // and the saved key stays in use.
            SaveData.Save();
            ShowAccount();
        }
        if (!string.IsNullOrWhiteSpace(SaveData.m_Gdkey))
        {
            CheckGdKeyCount();
            return;
        }
        taskCharacterCreateBase(isAborted =>
        {
            if (isAborted) OnFailedLogin();
            else LoginAgain();
        });
    }

    /// <summary>The id service has to know of the new game key.</summary>
    void LoginAgain() => taskLoginQ3IDServer((bAbort, bQ3ErrorLogin) =>
    {
        // An id service error ends the attempt here, unlike at the first log-in, after which
        // CreateCharacter may go on with a saved key.
        if (bAbort || bQ3ErrorLogin) OnFailedLogin();
        else CheckGdKeyCount();
    });

    void CheckGdKeyCount()
    {
        if (!Q3IDManager.Instance.CheckGDKeyNumOver())
        {
            LoginGameServer();
            return;
        }
        FadeManager.FadeIn();
        // The callback's argument is ignored: this branch ends in OnFailedLogin and does not reach
        // LoginGameServer.
        Linkage.taskCheckOverAccount(_ => OnFailedLogin());
    }

    /// <summary>Who has linked accounts needs no new one.</summary>
    void taskCharacterCreateBase(Action<bool> onComplete)
    {
        if (Q3IDManager.Instance.IsLinkedAccount)
        {
            Linkage.GetLinkedAccount(SaveData.m_Udkey, _ =>
            {
                // Found accounts count as not aborted, so LoginAgain follows without a name being
                // asked for.
                if (Linkage.HasFoundAccounts) onComplete(false);
                else taskCharacterCreateUI(onComplete);
            });
            return;
        }
        Linkage.taskFarstLinkage(needsAccount =>
        {
            // A false here counts as aborted: no name dialog opens, and CreateCharacter ends in
            // OnFailedLogin.
            if (needsAccount) taskCharacterCreateUI(onComplete);
            else onComplete(true);
        });
    }

    /// <param name="onComplete">Told whether the player gave up.</param>
    void taskCharacterCreateUI(Action<bool> onComplete) => m_PlayerNameSettingDialog.Open(() =>
    {
        if (m_PlayerNameSettingDialog.Result == PlayerNameDialog.RESULT_TYPE.OK) CheckNames(onComplete);
        else onComplete(true);
    });

    void CheckNames(Action<bool> onComplete)
    {
        // The user name is checked first; only its success sends the player name, and only the
        // success of both opens the confirmation. Each receiver is registered before its send, so
        // the answer finds it waiting.
        Protocol.ClientProtocol.Recv_check_user_name_r_completed_once(answer => IfAccepted(answer.ResultCode, onComplete, CheckNickname))
            .send_check_user_name(m_PlayerNameSettingDialog.UserName);

        void CheckNickname() => Protocol.ClientProtocol
            .Recv_check_user_nickname_r_completed_once(answer => IfAccepted(answer.ResultCode, onComplete, () => ConfirmNames(onComplete)))
            .send_check_user_nickname(m_PlayerNameSettingDialog.PlayerName);
    }

    /// <summary>A refused name can be changed; after any other fault the creation ends.</summary>
    void IfAccepted(RESULT_CODE result, Action<bool> onComplete, Action next) => Dialog.ResultCodeDialog(result, next, () =>
    {
        // The range compares the numeric values of the enum, so the order of RESULT_CODE matters:
        // a code from ERROR_ALREADY_USER to ERROR_TEXT_USE_ALPHANUMERIC reopens the name dialog,
        // and one outside it aborts.
        if (result is >= RESULT_CODE.ERROR_ALREADY_USER and <= RESULT_CODE.ERROR_TEXT_USE_ALPHANUMERIC) taskCharacterCreateUI(onComplete);
        else onComplete(true);
    });

    void ConfirmNames(Action<bool> onComplete)
    {
        var confirmation = m_PlayerNameConfirmDialog;
        (confirmation.UserName, confirmation.PlayerName) = (m_PlayerNameSettingDialog.UserName, m_PlayerNameSettingDialog.PlayerName);
        confirmation.mClosedOnce = () =>
        {
            // CANCEL goes back to the name dialog, after which both names pass the server's checks
            // again; another result creates the player.
            if (confirmation.Result == PlayerNameConfirmDialog.RESULT_TYPE.CANCEL) taskCharacterCreateUI(onComplete);
            else taskSaveName(result =>
            {
                if (result == RESULT_CODE.SUCCESS) openCreatedUserDialog(() => onComplete(false));
                else onComplete(true);
            });
        };
        confirmation.Open();
    }

    void taskSaveName(Action<RESULT_CODE> ended)
    {
        var id = Q3IDManager.Instance;
        Protocol.ClientProtocol
            .Recv_get_user_notify_completed_once(static notify => SaveData.m_Gdkey = notify.user_data.gdkey)
            .Recv_player_info_notify_completed_once(static notify => KeepNames(notify.player_data))
            .Recv_user_code_notify_completed_once(KeepUserCode)
            .Recv_create_save_data_r_completed_once(answer =>
            {
                // The notifies above only fill SaveData in memory. It is saved on SUCCESS, while a
                // failure is explained first and its code passed on after the dialog.
                if (answer.ResultCode == RESULT_CODE.SUCCESS)
                {
                    SaveData.Save();
                    ended(RESULT_CODE.SUCCESS);
                }
                else ExplainCreation(answer.ResultCode, () => ended(answer.ResultCode));
            })
            .send_create_save_data(
                ThisDevice, m_PlayerNameConfirmDialog.UserName, m_PlayerNameConfirmDialog.PlayerName,
                id.UdKey, id.UdKeySignature, id.UdkeySignNonce, id.UdkeySignTimeStamp);
    }

    static void ExplainCreation(RESULT_CODE result, Action ended) => ExplainIdFault(
        result, LocalTextKey.Q3_ResultMaintenance_NotExsistKey, LocalTextKey.Q3_DataCreate_ResultGenericError,
        LocalTextKey.Q3_DataCreate_ResultCannotAccess, ended);

    static void openCreatedUserDialog(Action onComp)
    {
        if (Dialog.CreateConfirmDialog("", LocalTextKey.Title_PlayerSaveDataCreate.ToText(), null, isFade: true) is not { } dialog) return;
        dialog.mClosedOnce = onComp;
        dialog.Open();
    }
}
