/*
 * Leads from a recipe to its equipment and on to that equipment's set; a missing row at either
 * step gives null.
 */
namespace Velda;

public sealed partial class RecipeMst
{
    /// <summary>What the recipe produces.</summary>
    public EquipMst? EquipMst => EquipMstTable.Instance.TryGetValue(EquipId, out var equip) ? equip : null;

    public EquipSetMst? EquipSetMst => EquipMst?.SetMst;
    public bool IsEquipSet => EquipSetMst != null;
}
