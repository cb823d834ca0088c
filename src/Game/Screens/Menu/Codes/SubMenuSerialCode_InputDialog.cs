/*
 * Sends a typed code for the campaign given to Open and reports the server's answer. The field is
 * locked when OK is pressed, and each way out of Send, whether empty, refused or accepted, ends in
 * LetTryAgain, which unlocks it.
 */
namespace Velda;

/// <summary>Takes the code of a campaign. Only the server knows which are good; it stays open for the next one.</summary>
public class SubMenuSerialCode_InputDialog : StandardDialog
{
    [SceneField] UIButtonEvent m_OkBtn = null!;
    [SceneField] UIButtonEvent m_CancelBtn = null!;
    [SceneField] TextField m_SerialCodeInput = null!;
    uint m_SerialId;

    public void Open(uint serial_id)
    {
        m_SerialId = serial_id;
        Open();
    }

    protected override void SetUp()
    {
        // Locked at the start of the press, so the text can't be edited between the press and the
        // answer.
        m_OkBtn.OnBeginClick(() => m_SerialCodeInput.IsTouchable = false);
        m_OkBtn.OnClick(Send);
        m_CancelBtn.OnClick(() => Close());
        m_SerialCodeInput.Input.Changed = EnableOk;
    }

    protected override void OpenEvent()
    {
        m_SerialCodeInput.Value = "";
        EnableOk("");
    }

    void EnableOk(string code) => m_OkBtn.SetGrayoutInChildren(code == "", isColliderEnable: code != "");

    void Send()
    {
        // "AB 12" is sent as "AB12". A code of spaces alone enables OK but is empty here, so
        // nothing is sent.
        var code = m_SerialCodeInput.Value.RemoveNewLine().RemoveSpace().RemoveSurrogate();
        if (code == "") LetTryAgain();
        else Protocol.ClientProtocol
            .Recv_input_serial_code_r_completed_once(answer => Dialog.ResultCodeDialog(answer.ResultCode, Confirm, LetTryAgain))
            .send_input_serial_code(m_SerialId, code);
    }

    void Confirm() => Dialog.Tell("", SystemTextKey.DlgSerialCodeSuccess.ToText(), LetTryAgain);

    void LetTryAgain() => m_SerialCodeInput.IsTouchable = true;
}
