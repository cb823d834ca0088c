/*
 * Takes a user code, has the server check it, asks once more through DeleteUserConfirmDialog and
 * then has the server delete the account. OnPushOK, DeleteConfrmDialog and SendDelete follow one
 * another, each started by the success of the one before; a refusal or an error leads to Retry,
 * which lets the player type again. The static methods work out the waiting time from the saved
 * time of the last deletion, and AccountDeletion uses them before it opens the dialog.
 */
using System.Globalization;

namespace Velda;

/// <summary>Shows the account that is to be deleted, and takes its user code as proof that the player means it.</summary>
public class DeleteUserDialog : StandardDialog
{
    /// <summary>Minutes from one deletion to the next.</summary>
    public const int WAIT_TIME = 20;
    const int LongestCode = 8;

    [SceneField] UIButtonEvent m_OkButton = null!;
    [SceneField] UIButtonEvent m_CancelButton = null!;
    [SceneField] TextField m_CodeInput = null!;
    [SceneField] Q3IDLinkageListItem m_Item = null!;
    [SceneField] DeleteUserConfirmDialog m_ConfirmDialog = null!;

    public void Open(GDKeySelectUserData data, Action closeAct)
    {
        mClosedOnce = closeAct;
        Open();
        m_CodeInput.Value = "";
        m_Item.UserData = data;
    }

    /// <summary>Minutes until the next deletion is allowed.</summary>
    public static int CheckCreateLimitTime(DateTime nowDate)
    {
        var last = SaveDataManager.Instance.OptionSaveData.m_DataDeleteTime;
        if (last == "") return 0;
        var elapsed =
            (int)(nowDate - DateTime.ParseExact(last, SaveDataManager.DeleteTimeFormat, CultureInfo.InvariantCulture)).TotalMinutes;
        // The cast drops started minutes: after 19 minutes 59 seconds elapsed is 19 and 1 minute
        // remains, after 20 minutes none. After 45 minutes the difference is -25, which Max raises
        // to 0.
        return Math.Max(WAIT_TIME - elapsed, 0);
    }

    public static bool CheckCreateEnableTime(DateTime nowDate) => CheckCreateLimitTime(nowDate) == 0;

    public static void NotDeleteConfrmDialog(Action? ended) =>
        Dialog.Tell("", LocalTextKey.Title_PlayerSaveDataDisableDelete.ToText(), ended);

    protected override void SetUp()
    {
        m_CodeInput.Input.Limit = LongestCode;
        // Cleans the text at each change, so the value that is checked and sent has no line
        // breaks, surrogates or outer spaces.
        m_CodeInput.Input.Changed = value => m_CodeInput.Value = value.RemoveNewLine().RemoveSurrogate().Trim();
        // Locks the field before OnPushOK runs. SendDelete reads the field again, so the code must
        // stay the one that the server has checked.
        m_OkButton.OnBeginClick(() => EnableInput(false));
        m_OkButton.OnClick(OnPushOK);
        m_CancelButton.OnClick(OnPushCancel);
    }

    /// <summary>
    /// Unlocks the field for the next opening, since a successful deletion closes the dialog
    /// without passing through Retry.
    /// </summary>
    protected override void ClosedEvent() => EnableInput(true);

    void OnPushCancel() => Close();

    void OnPushOK()
    {
        if (!CheckCreateEnableTime(TimeManager.getNowDateTime())) NotDeleteConfrmDialog(Retry);
        else if (m_CodeInput.Value == "") Retry();
        else Protocol.ClientProtocol
            .Recv_check_user_code_r_completed_once(answer => Dialog.ResultCodeDialog(answer.ResultCode, DeleteConfrmDialog, Retry))
            .send_check_user_code(Q3IDManager.Instance.UdKey, Q3IDManager.Instance.GdKey, m_CodeInput.Value, 0);
    }

    void DeleteConfrmDialog() => m_ConfirmDialog.Open(result =>
    {
        if (result == DeleteUserConfirmDialog.ResultType.Ok) SendDelete();
        else Retry();
    });

    void SendDelete() => Protocol.ClientProtocol
        .Recv_delete_save_data_r_completed_once(answer => Dialog.ResultCodeDialog(answer.ResultCode, () =>
        {
            // Local data go only after the server has reported success. The dialog closes when the
            // player has dismissed the notice, and that runs the callback given to Open.
            SaveDataManager.DeleteCharaUserData();
            Dialog.Tell("", LocalTextKey.Title_PlayerSaveDataDeleted.ToText(), () => Close());
        }, Retry))
        .send_delete_save_data(Q3IDManager.Instance.UdKey, Q3IDManager.Instance.GdKey, m_CodeInput.Value);

    void Retry() => EnableInput(true);

    void EnableInput(bool enabled) => m_CodeInput.IsTouchable = enabled;
}
