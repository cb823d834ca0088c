namespace Velda;

/// <summary>The place for one kind of equipment: the piece, which opens its detail, or a sign of what belongs there.</summary>
public class EquipUI : CachableSceneComponent
{
    [SceneField] SpriteWidget m_EmptyIcon = null!;
    [SceneField] ItemIconUI m_Icon = null!;
    EquipDataWithMst? mEquipData;

    public void SetUI(EquipDataWithMst? piece, EQUIP_TYPE equipType, WEAPON_TYPE weaponType)
    {
        mEquipData = piece;
        m_EmptyIcon.SetSpriteName(equipType == EQUIP_TYPE.WEAPON ? weaponType.ToEmptyIconSpriteName() : equipType.ToEmptyIconSpriteName());
        m_Icon.SetActive(piece != null);
        if (piece != null) m_Icon.SetUI(piece, 0, ItemIconUI.EquipIconDisplay | ItemIconUI.Display.Rank, null);
    }

    public void SetActiveEffect(bool isActive)
    {
        if (mEquipData != null) m_Icon.SetRarityEffect(mEquipData.Rarity, isActive);
    }

    protected override void OnWake() => m_Icon.GetButton().OnClick(() => DetailDialog.Open(mEquipData, canLock: true));
}
