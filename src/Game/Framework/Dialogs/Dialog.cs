namespace Velda;

/// <summary>
/// Puts up the standard messages. The operations that begin with "Create" fill the one resident dialog and return it; the caller opens it.
/// </summary>
public static partial class Dialog
{
    /// <summary>Opens a message with a button that closes it.</summary>
    public static void Tell(string? title, string message, Action? onClosed = null) =>
        CreateCloseDialog(title, message, onClosed, isFade: true)?.Open();

    public static void Tell(SystemTextKey title, SystemTextKey message, Action? onClosed = null) =>
        Tell(title.ToText(), message.ToText(), onClosed);

    /// <summary>Opens a question. The back key says no.</summary>
    public static void Ask(string? title, string question, Action onYes, Action? onNo = null) =>
        CreateYesNoDialog(title, question, onNo, onYes, isFade: true)?.Open();

    public static void Ask(SystemTextKey title, SystemTextKey question, Action onYes, Action? onNo = null) =>
        Ask(title.ToText(), question.ToText(), onYes, onNo);

    /// <summary>
    /// With two captions and two actions there are two buttons, with nothing at all none, else one. The back key acts as the first.
    /// </summary>
    public static CommonDialog? CreateDialog(
        string? title, string message, string? btnLabel1, Action? onClickLeftBtn, string? btnLabel2, Action? onClickRightBtn, bool isFade)
    {
        if (CommonDialogManager.Instance.GetDialog(CommonDialogManager.DialogType.Dialog1) is not { } dialog) return null;
        CloseWebPages();
        if (btnLabel1 is null && onClickLeftBtn is null && btnLabel2 is null && onClickRightBtn is null) FillWithoutButton(dialog, message);
        else Fill(dialog, message, btnLabel1, onClickLeftBtn, btnLabel2, onClickRightBtn);
        SetTitle(dialog, title, isFade);
        return dialog;
    }

    public static CommonDialog? CreateCloseDialog(string? title, string message, Action? onClickBtn, bool isFade) =>
        CreateDialog(title, message, LocalTextKey.Close.ToText(), onClickBtn, null, null, isFade);

    public static CommonDialog? CreateConfirmDialog(string? title, string message, Action? onClickBtn, bool isFade) =>
        CreateDialog(title, message, LocalTextKey.Confirm.ToText(), onClickBtn, null, null, isFade);

    public static CommonDialog? CreateYesNoDialog(string? title, string message, Action? onClickNoBtn,
        Action? onClickYesBtn, bool isFade) =>
        CreateDialog(title, message, LocalTextKey.No.ToText(), onClickNoBtn, LocalTextKey.Yes.ToText(), onClickYesBtn, isFade);

    public static CommonDialog? CreateNonButtonDialog(string? title, string message, bool isFade) =>
        CreateDialog(title, message, null, null, null, null, isFade);

    public static CommonDialog? CreateTipsDialog(string message, Action? onClickBtn, bool isFade) =>
        CreateCloseDialog(LocalTextKey.DlgTipsTitle.ToText(), message, onClickBtn, isFade);

    /// <summary>The player has too few orbs: does he want to buy some?</summary>
    public static CommonDialog? CreateNoBillingDialog(Action? onClickNoBtn, Action? onClickYesBtn, bool isFade) =>
        CreateYesNoDialog("", SystemTextKey.Common_Orb_Nothing.ToText(), onClickNoBtn, onClickYesBtn, isFade);

    /// <summary>A reward had no room and went to the present box.</summary>
    public static void RewardOverflow(REWARD_TYPE rewardType, uint detailId, Action? onClose)
    {
        var name = rewardType == REWARD_TYPE.EQUIP
            ? SystemTextKey.ItemShop_Dialog_InventoryExtendLimit_Type_Equip.ToText()
            : RewardUtils.GetRewardName(rewardType, detailId, isSupplement: false);
        Tell("", SystemTextKey.RewardOverflow_Dialog_Single_Message.ToText(name), onClose);
    }

    public static void RewardOverflow(RewardData? reward, Action? onClose)
    {
        if (reward is null) onClose.Call();
        else RewardOverflow((REWARD_TYPE)reward.reward_type, reward.detail_id, onClose);
    }

    /// <summary>Several rewards had no room and went to the present box.</summary>
    public static void SomeRewardOverflow(Action? onClose) =>
        Tell("", SystemTextKey.RewardOverflow_Dialog_Something_Message.ToText(), onClose);

    /// <summary>In the error dialog: downloads are planned in the dark, too.</summary>
    /// <param name="size">What is to be downloaded, in megabytes; nothing means no question.</param>
    public static void VersionupResourcesConfirmDialog(bool addData, uint size, Action? ended)
    {
        if (size == 0)
        {
            ended.Call();
            return;
        }
        var message = addData ? LocalTextKey.DataDownLoadConfirm_Message2 : LocalTextKey.DataDownLoadConfirm_Message;
        CreateErrorDialog(LocalTextKey.DataDownLoadConfirm_Title.ToText(), message.ToText(size),
            LocalTextKey.Ok.ToText(), ended, null, null, isFade: true)?.Open();
    }

    static void FillWithoutButton(CommonDialog dialog, string message)
    {
        dialog.IsNonButton = true;
        dialog.SetOneButton(false);
        dialog.m_OnClickEvent1 = dialog.m_OnClickEvent2 = dialog.m_OnClickEvent3 = dialog.m_OnClickEventDefault = null;
        dialog.OneBtnMessage = message;
    }

    static void Fill(CommonDialog dialog, string message, string? btnLabel1, Action? onClickLeftBtn,
        string? btnLabel2, Action? onClickRightBtn)
    {
        var hasTwoButtons = btnLabel2 is not null && onClickRightBtn is not null;
        dialog.IsNonButton = false;
        dialog.SetOneButton(!hasTwoButtons);
        dialog.m_OnClickEventDefault = onClickLeftBtn;
        if (hasTwoButtons)
        {
            (dialog.m_OnClickEvent1, dialog.m_OnClickEvent2, dialog.m_OnClickEvent3) = (null, onClickLeftBtn, onClickRightBtn);
            (dialog.LeftLabel, dialog.RightLabel, dialog.TwoBtnMessage) = (btnLabel1 ?? "", btnLabel2!, message);
            return;
        }
        (dialog.m_OnClickEvent1, dialog.m_OnClickEvent2, dialog.m_OnClickEvent3) = (onClickLeftBtn, null, null);
        (dialog.CenterLabel, dialog.OneBtnMessage) = (btnLabel1 ?? "", message);
    }

    static void SetTitle(CommonDialog dialog, string? title, bool isFade)
    {
        dialog.IsFadeBg = isFade;
        dialog.Title = string.IsNullOrEmpty(title) ? LocalTextKey.Confirm.ToText() : title;
    }

    static void CloseWebPages()
    {
        if (WebViewDialogManager.IsInstanceExist) WebViewDialogManager.Instance.CloseAll();
    }
}
