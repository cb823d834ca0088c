using static Velda.FriendUI;

namespace Velda;

/// <summary>Shows another player, with the question and the buttons of what can be done about him.</summary>
public class FriendDialog : StandardDialog
{
    /// <summary>Where things stand in a window of one size. Title and buttons keep to its edges by themselves.</summary>
    public class DialogSetting
    {
        [SceneField] public bool IsSmall;
        [SceneField] public int FrameHeight;
        [SceneField] public float FriendInfoPosY;
    }

    [SceneField] FriendListItemUI m_FriendItemUI = null!;
    [SceneField] DialogSetting[] m_DialogSettings = [];
    [SceneField] Widget m_FrameSprite = null!;
    [SceneField] Label m_Message = null!;
    [SceneField] UIButtonEvent m_CancelBtn = null!;
    [SceneField] UIButtonEvent m_OkBtn = null!;
    [SceneField] UIButtonEvent m_CloseBtn = null!;
    [SceneField] UIButtonEvent m_RejectBtn = null!;
    [SceneField] UIButtonEvent m_ApprovalBtn = null!;
    [SceneField] UIButtonEvent m_RemoveBtn = null!;

    Action? m_OnAgree;
    Action? m_OnReject;

    /// <summary>The actions run when the dialog has closed, and may open it again.</summary>
    /// <param name="onAgree">For OK, approval or removal, whichever this kind has.</param>
    public void Open(DialogType type, FriendData data, Action onAgree, Action? onReject = null)
    {
        (m_OnAgree, m_OnReject) = (onAgree, onReject);
        SetMessage(type);
        SetButton(type);
        AdjustDialog(isSmall: type == DialogType.Info);
        Open();
        m_FriendItemUI.SetUI(data, null);
    }

    protected override void SetUp()
    {
        foreach (var agreeing in new[] { m_OkBtn, m_ApprovalBtn, m_RemoveBtn }) agreeing.OnClick(() => Close(m_OnAgree));
        m_RejectBtn.OnClick(() => Close(m_OnReject));
        m_CancelBtn.OnClick(() => Close());
        m_CloseBtn.OnClick(() => Close());
    }

    void SetMessage(DialogType type) => m_Message.SetText(type switch
    {
        DialogType.Request => SystemTextKey.Friend_Question_Request.ToText(),
        DialogType.Reject => SystemTextKey.Friend_Question_Reject.ToText(),
        DialogType.Approval => SystemTextKey.Friend_Question_Approval.ToText(),
        DialogType.Remove => SystemTextKey.Friend_Reject_Confirm.ToText(),
        _ => "",
    });

    void SetButton(DialogType type)
    {
        var isYesOrNo = type is not (DialogType.Info or DialogType.Approval);
        m_CancelBtn.SetActive(isYesOrNo);
        m_OkBtn.SetActive(isYesOrNo);
        m_CloseBtn.SetActive(!isYesOrNo);
        m_RemoveBtn.SetActive(type == DialogType.Info);
        m_RejectBtn.SetActive(type == DialogType.Approval);
        m_ApprovalBtn.SetActive(type == DialogType.Approval);
    }

    void AdjustDialog(bool isSmall)
    {
        var layout = Array.Find(m_DialogSettings, setting => setting.IsSmall == isSmall)!;
        m_FrameSprite.Height = layout.FrameHeight;
        m_FriendItemUI.Transform.LocalPosition = new Vector3(0f, layout.FriendInfoPosY, 0f);
    }
}
