/*
 * Links the device with an id account and then settles which game account it plays. Offer and
 * taskFarstLinkage are two ways in, through different windows; both reach taskLinkageID, which
 * logs in, refreshes the status and calls taskCheckOverAccount. That looks up the linked accounts
 * into m_OverlapDataList and, by their number, lets the player choose, links the one found or
 * leaves things as they are. LinkAccount writes the account into the shared save data and saves it
 * once the server agrees. Everything runs in callbacks, so each branch has to end in its
 * onComplete or onEnded, or the caller would wait forever.
 */
namespace Velda;

/// <summary>An id account brings a player's game accounts from one device to another.</summary>
public class AccountLinkage : SceneComponent
{
    [SceneField] Q3IDLinkageInfoDialog m_LinkageInfoDialog = null!;
    [SceneField] Q3IDLinkageAskWindow m_LinkageAskWindow = null!;
    [SceneField] Q3IDLinkageSelectWindow m_LinkageSelectWindow = null!;
    [SceneField] Q3IDLinkageListUI m_LinkageListUI = null!;

    /// <summary>The game accounts that the last look-up found.</summary>
    List<GDKeySelectUserData> m_OverlapDataList = [];

    /// <summary>
    /// Speaks of the latest look-up only: it turns false as soon as GetLinkedAccount starts
    /// another.
    /// </summary>
    public bool HasFoundAccounts => m_OverlapDataList.Count > 0;

    static UserSaveData SaveData => SaveDataManager.Instance.UserSaveData;

    TitleUIRoot Title => GetComponent<TitleUIRoot>()!;

    /// <summary>Links the device with an id account, or leads to the page that makes one.</summary>
    public void Offer(Action onEnded) => m_LinkageInfoDialog.Open(() =>
    {
        if (m_LinkageInfoDialog.Result == Q3IDLinkageInfoDialog.RESULT_TYPE.OK) Select(onEnded);
        else onEnded();
    });

    void Select(Action onEnded)
    {
        // Set before Open, and reads Result only once the window has closed. Whatever the choice,
        // onEnded follows: after a link attempt, successful or not, after the web page was opened,
        // or at once.
        m_LinkageSelectWindow.mClosedOnce = () =>
        {
            if (m_LinkageSelectWindow.Result == Q3IDLinkageSelectWindow.SelectResult.LINKAGE)
            {
                taskLinkageID(_ => onEnded());
                return;
            }
            if (m_LinkageSelectWindow.Result == Q3IDLinkageSelectWindow.SelectResult.CREATE)
                WebAddress.Open(Q3IDManager.Q3_USER_CREATE_URL);
            onEnded();
        };
        m_LinkageSelectWindow.Open();
    }

    /// <param name="onComplete">Told whether it failed.</param>
    void taskLinkageID(Action<bool> onComplete)
    {
        // A failure is told twice.
        var isOver = false;
        Q3IDManager.Instance.LinkageID(hasFailed =>
        {
            // The flag belongs to this one attempt. Without it a failure would run onComplete
            // twice, and so everything the caller does next.
            if (isOver) return;
            isOver = true;
            if (hasFailed) onComplete(true);
            else Title.taskLoginQ3IDServer((_, _) => Title.UpdateQ3Status(() => taskCheckOverAccount(onComplete)));
        });
    }

    /// <summary>Offers a new device the accounts of another one, before it gets its own.</summary>
    /// <param name="onComplete">Told whether the player needs a new account.</param>
    public void taskFarstLinkage(Action<bool> onComplete)
    {
        // With id accounts switched off there is nothing to take over, so the player needs a new
        // account.
        if (!MngLogInInfo.GetFlag(IS_APP_TYPE.IS_Q3ID_ON))
        {
            onComplete(true);
            return;
        }
        m_LinkageInfoDialog.Open(() =>
        {
            if (m_LinkageInfoDialog.Result == Q3IDLinkageInfoDialog.RESULT_TYPE.OK) AskForOtherDevice(onComplete);
            else onComplete(false);
        });
    }

    void AskForOtherDevice(Action<bool> onComplete)
    {
        m_LinkageAskWindow.mClosedOnce = () =>
        {
            // Only NO asks for a new account. YES reports false even if the link failed, and
            // closing the window without an answer (NONE) reports false too.
            if (m_LinkageAskWindow.Result == Q3IDLinkageAskWindow.AskResult.YES) taskLinkageID(_ => onComplete(false));
            else onComplete(m_LinkageAskWindow.Result == Q3IDLinkageAskWindow.AskResult.NO);
        };
        m_LinkageAskWindow.Open();
    }

    /// <summary>
    /// Reports true if the look-up failed, the player chose no account or the link was refused;
    /// false if an account was linked or none had to be.
    /// </summary>
    public void taskCheckOverAccount(Action<bool> onComplete) => GetLinkedAccount(SaveData.m_Udkey, result =>
    {
        if (result == RESULT_CODE.SUCCESS) OnCompleteGetLinkedAccount(onComplete);
        else Dialog.ResultCodeDialog(result, null, () => onComplete(true));
    });

    public void GetLinkedAccount(string udkey, Action<RESULT_CODE> ended)
    {
        // Emptied first, so that a failed look-up leaves no accounts of an earlier one. The
        // notification fills the list by pairing users and players by position, and Zip stops at
        // the shorter list: three users and two players give two accounts.
        m_OverlapDataList = [];
        Protocol.ClientProtocol
            .Recv_user_player_list_notify_completed_once(notify =>
                m_OverlapDataList =
                    [.. notify.user_data_list.Zip(notify.player_data_list, static (user, player) => new GDKeySelectUserData(user, player))])
            .Recv_check_link_account_r_completed_once(answer => ended(answer.ResultCode))
            .send_check_link_account(udkey);
    }

    void OnCompleteGetLinkedAccount(Action<bool> onComplete)
    {
        // Several accounts need a choice, and the list shows icons, so those are loaded first. A
        // single account is linked if no gdkey is saved or GdkeyCount isn't 1; with a saved gdkey
        // and a count of 1 nothing is linked, as when none was found.
        if (m_OverlapDataList.Count > 1) GDKeySelectUserData.LoadIcons(() => ChooseAccount(onComplete));
        else if (m_OverlapDataList.Count == 1 && (string.IsNullOrWhiteSpace(SaveData.m_Gdkey) || Q3IDManager.Instance.GdkeyCount != 1))
            LinkAccount(m_OverlapDataList[0], onComplete);
        else onComplete(false);
    }

    void ChooseAccount(Action<bool> onComplete) => m_LinkageListUI.Open(m_OverlapDataList, (result, selected) =>
    {
        if (result != Q3IDLinkageListUI.ListResult.YES || selected == null)
        {
            onComplete(true);
            return;
        }
        // Comes before LinkAccount, whose notifications write the chosen account into the same
        // save data. LinkAccount sends m_Udkey after this, so it relies on that key outliving the
        // reset.
        SaveData.ResetData();
        LinkAccount(selected, onComplete);
    });

    void LinkAccount(GDKeySelectUserData account, Action<bool> onComplete) => Protocol.ClientProtocol
        .Recv_get_user_notify_completed_once(static notify =>
        {
            // The code of another account comes with the next log-in.
            if (SaveData.m_Gdkey != notify.user_data.gdkey) SaveData.m_UserCode = "";
            // Must follow the comparison above, which needs the gdkey that was saved until now.
            SaveData.m_Gdkey = notify.user_data.gdkey;
        })
        .Recv_player_info_notify_completed_once(static notify =>
        {
            TitleUIRoot.KeepNames(notify.player_data);
            SaveData.m_GetRewardStatusCode = Q3IDManager.Instance.StatusCode;
        })
        .Recv_link_account_r_completed_once(answer =>
        {
            if (answer.ResultCode != RESULT_CODE.SUCCESS)
            {
                ExplainLinkage(answer.ResultCode, () => onComplete(true));
                return;
            }
            // The notifications changed the save data in memory only; a refused link returns above
            // without reaching this line.
            SaveData.Save();
            Title.ShowAccount();
            CloudSaveDataManager.ClearFirstSend();
            Title.UpdateQ3Status(() => onComplete(false));
        })
        .send_link_account(SaveData.m_Udkey, account.gdkey);

    static void ExplainLinkage(RESULT_CODE result, Action ended) => TitleUIRoot.ExplainIdFault(
        result, LocalTextKey.Q3_DataSelect_ResultMaintenance, LocalTextKey.Q3_DataSelect_ResultGenericError,
        LocalTextKey.Q3_DataSelect_ResultCannotAccess, ended);
}
