/*
 * Lets the player choose a piece for one slot, compares it with the worn one and sends the change
 * to the server. The embedded WorkshopMenuEquipment holds the selection: its OnChange redraws the
 * preview and its OnDecide starts OnChangeEquip. That asks first if another slayer wears the
 * piece, and ChangeEquip then sends it. NotifyComplete leads back once nothing had to change or
 * the closing message is done.
 */
using Workshop;
using static Workshop.WorkshopMenuEquipment;

namespace Velda;

/// <summary>The pieces that fit a slot, compared with the one that is worn. A choice goes to the server at once.</summary>
public class EquipChangeEquipSelect : WorkshopMenu
{
    [SceneField] WorkshopMenuEquipment m_Menu = null!;
    [SceneField] EquipChangeEquipSelectPreview m_Preview = null!;
    [SceneField] EquipChangeResultDialog m_ResultDialog = null!;

    CharaDataWithMst m_chara = null!;
    EQUIP_TYPE m_EquipType;

    public Action? NotifyComplete { get; set; }

    /// <summary>
    /// Worn and Candidate are looked up at each use, so they follow the slayer's data and the
    /// list's selection; either may be null.
    /// </summary>
    EquipDataWithMst? Worn => m_chara.FindEquip(m_EquipType);
    EquipDataWithMst? Candidate => m_Menu.SelectDataList.FirstOrDefault();
    IEnumerable<EquipDataWithMst> InOtherSlots => m_chara.ToEquipDatas().Where(piece => piece.EquipType != m_EquipType);

    public void Show(CharaDataWithMst chara, EQUIP_TYPE equipType, Action onComplete)
    {
        (m_chara, m_EquipType) = (chara, equipType);
        Node.SetActive(true);
        // The worn piece starts out selected, so deciding at once changes nothing. The list alone
        // reports the end of the showing; the motion in Appear gets an empty callback.
        m_Menu.Show(CreateProfile(), Worn is { } worn ? [worn] : [], onComplete);
        Appear(isForward: true, ShowPreview, static () => { });
    }

    public override void Hide(bool isForward, Action onComplete)
    {
        // The motion isn't waited for. The node is switched off when the list has finished hiding.
        Motion.Hide(isForward, null);
        m_Menu.Hide(isForward, () =>
        {
            Node.SetActive(false);
            onComplete();
        });
    }

    protected override void OnWake() => (m_Menu.OnDecide, m_Menu.OnChange) = (OnChangeEquip, ShowPreview);

    Profile CreateProfile() => new()
    {
        MenuName = m_EquipType switch
        {
            EQUIP_TYPE.WEAPON => "EquipChange_Weapon",
            EQUIP_TYPE.ARMOR => "EquipChange_Armor",
            _ => "EquipChange_Accessory",
        },
        Features = Feature.DecideButton | Feature.RemoveButton | Feature.SortButton
            | (m_EquipType == EQUIP_TYPE.ACCESSORY ? Feature.None : Feature.DisplayStatusDiff),
        CharaId = m_chara.CharaId,
        FullEquipSetId = EquipMstTable.Instance.FirstOrDefault(row => row.EquipType == m_EquipType && m_chara.IsEquipFullSet(row))?.SetId
            ?? 0,
        EquipType = m_EquipType,
        WeaponType = m_EquipType == EQUIP_TYPE.WEAPON ? m_chara.WeaponType : WEAPON_TYPE.NONE,
        TextNoItem = SystemTextKey.EquipMenu_NoItem_EquipChange,
    };

    /// <summary>
    /// The last argument lets the list redraw its lock marks after a detail dialog has closed.
    /// </summary>
    void ShowPreview() => m_Preview.Setup(m_chara, m_EquipType, Candidate, m_Menu.UpdateLockMark);

    void OnChangeEquip()
    {
        const SystemTextKey title = SystemTextKey.EquipChange_Title_ConfirmOtherSlayer;
        // Held in a local so that the later confirmation acts on the piece the player was asked
        // about.
        var candidate = Candidate;
        // Covers an empty slot with nothing selected too, as both are null; no request is sent. A
        // null candidate over a worn piece passes on to ChangeEquip and empties the slot.
        if (candidate == Worn) NotifyComplete.Call();
        else if (candidate == null || CharaMstTable.FindRow(candidate.CharaId) is not { } wearer) ChangeEquip(candidate);
        else if (candidate.IsExpedtion)
            Dialog.Tell(title.ToText(), SystemTextKey.EquipChange_Message_ConfirmOtherSlayer_Expedition.ToText(wearer.CharaName));
        else Dialog.Ask(title.ToText(), SystemTextKey.EquipChange_Message_ConfirmOtherSlayer.ToText(candidate.EquipName, wearer.CharaName),
            () => ChangeEquip(candidate));
    }

    /// <summary>After a refusal the player stays on the list.</summary>
    /// <param name="candidate">None empties the slot.</param>
    void ChangeEquip(EquipDataWithMst? candidate)
    {
        SoundDataKey.SE0200.Play();
        // The request carries the slayer's whole outfit, not just the change. With weapon A,
        // armour B and accessory C, choosing weapon D sends B, C and D, while removing the weapon
        // sends B and C.
        var pieces = candidate == null ? InOtherSlots : InOtherSlots.Append(candidate);
        MngEquipData.SendSetCharaEquip(m_chara.CharaId, pieces.ToUniqueIds(), result => Dialog.ResultCodeDialog(result, () =>
        {
            if (candidate != null) m_ResultDialog.Open(candidate, m_chara, NotifyComplete);
            else Dialog.Tell(SystemTextKey.EquipChange_Title.ToText(),
                SystemTextKey.EquipChange_Message_Remove.ToText(m_chara.CharaName, m_EquipType.ToName()), NotifyComplete);
        }, null));
    }
}
