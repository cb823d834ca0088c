namespace Velda;

/// <summary>The campaigns for which the server takes codes at present.</summary>
public class SubMenuSerialCode : SubMenuScreenBase
{
    public class ScrollUI : MultilineScrollUI<SubMenuSerialCodeItem>;

    [SceneField] SubMenuSerialCode_InputDialog m_Dialog = null!;
    [SceneField] ScrollUI mScrollUI = new();

    /// <summary>Says that there is no campaign.</summary>
    [SceneField] SceneNode m_Empty = null!;

    /// <summary>None until the server has told.</summary>
    uint[]? m_SerialCodeIdList;

    /// <summary>Called when the campaigns can't be had: there is nothing to see here.</summary>
    public Action? OnUnavailable { get; set; }

    public override void Open()
    {
        base.Open();
        if (m_SerialCodeIdList != null) mScrollUI.ResetPositionAndMomentum();
        else Fetch();
    }

    protected override void OnWake() => mScrollUI.mInitializedItem = data =>
    {
        var id = m_SerialCodeIdList![data.mIndex];
        data.mValue.SetItem(SerialCodeMstTable.Require(id).CampaignName, () => m_Dialog.Open(id));
    };

    void Fetch()
    {
        uint[] ids = [];
        m_Empty.SetActive(false);
        mScrollUI.SetActive(false);
        Protocol.ClientProtocol
            .Recv_serial_code_list_notify_completed_once(notify => ids = notify.serial_id)
            .Recv_get_serial_code_list_r_completed_once(answer =>
                Dialog.ResultCodeDialog(answer.ResultCode, () => Show(ids), OnUnavailable))
            .send_get_serial_code_list();
    }

    void Show(uint[] ids)
    {
        m_SerialCodeIdList = ids;
        m_Empty.SetActive(ids.Length == 0);
        mScrollUI.SetActive(ids.Length > 0);
        mScrollUI.ClearAndCreate(ids.Length);
    }
}
