namespace Velda;

/// <summary>Shows a piece of equipment. The player's own pieces can be locked here, so that nothing uses them up.</summary>
public class EquipDetailDialog : StandardDialog
{
    [SceneField] UIEquipDetail m_Content = null!;
    [SceneField] UIButtonEvent m_LockButton = null!;
    [SceneField] UIButtonEvent m_CloseButton = null!;

    /// <summary>What only weapons and armour have.</summary>
    [SceneField] SceneNode m_ParamRoot = null!;

    /// <summary>What only the player's own pieces have.</summary>
    [SceneField] SceneNode m_ExpRoot = null!;

    /// <summary>What is said of the others instead.</summary>
    [SceneField] Label m_Description = null!;
    [SceneField] Label m_SetNote = null!;

    EquipDataWithMst? m_EquipData;

    /// <summary>As the player has chosen it; the server hears of it when the dialog closes.</summary>
    public bool Lock
    {
        get;
        set
        {
            field = value;
            m_LockButton.GetComponent<SpriteWidget>()
                .SetSpriteName(value ? AtlasConst.CommonUI.spirit_icon_lock_on : AtlasConst.CommonUI.spirit_icon_lock_off);
        }
    }

    public bool LockButton { set => m_LockButton.SetActive(value); }
    public bool EnableLockButton { set => m_LockButton.SetEnableCollider(value); }
    public bool EnableCloseButton { set => m_CloseButton.SetEnableCollider(value); }

    /// <summary>A dialog that is open already only shows the piece anew.</summary>
    /// <param name="canLock">Only for pieces that the player has.</param>
    public void Open(EquipDataWithMst equipData, bool canLock, bool immediately = false)
    {
        m_EquipData = MngEquipData.FindByUniqueId(equipData.EquipUniqueId);
        m_ExpRoot.SetActive(equipData.HasRank);
        m_Description.SetText("");
        Show(equipData, canLock && m_EquipData != null, immediately);
    }

    public void Open(EquipMst equipMst, bool immediately = false)
    {
        m_EquipData = null;
        m_ExpRoot.SetActive(false);
        m_Description.SetText(equipMst.EquipDetail);
        Show(new EquipDataWithMst(equipMst.EquipId), canLock: false, immediately);
    }

    public void ReleaseResource() => m_Content.ReleaseResource();

    protected override void SetUp()
    {
        m_LockButton.OnClick(() => Lock = !Lock);
        m_CloseButton.OnClick(() => SendLock(() => Close()));
    }

    void Show(EquipDataWithMst piece, bool canLock, bool immediately)
    {
        Lock = m_EquipData is { IsLocked: true };
        LockButton = canLock;
        m_ParamRoot.SetActive(piece.HasRank);
        var owner = CharaMstTable.FindRow(piece.SetCharaId);
        m_SetNote.SetActive(owner != null);
        if (owner != null) m_SetNote.SetText(SystemTextKey.EquipDetailDialog_EquipSetNote, owner.CharaName);
        m_Content.Setup(piece);
        if (immediately) OpenImmediately();
        else Open();
    }

    /// <summary>The dialog closes whether or not the server agrees.</summary>
    void SendLock(Action onEnded)
    {
        if (m_EquipData is not { } piece || piece.IsLocked == Lock) onEnded();
        else MngEquipData.SendLockEquip(piece.EquipUniqueId, Lock, result => Dialog.ResultCodeDialog(result, onEnded, onEnded));
    }
}
