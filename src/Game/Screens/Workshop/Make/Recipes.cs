/*
 * Looks up the materials of recipes and compares them with the player's holdings. Nothing is
 * cached here: each call reads the tables and the inventory anew, so answers change as soon as
 * those do.
 */
namespace Workshop;

/// <summary>What recipes need, and how much of it the player has.</summary>
public static class Recipes
{
    /// <summary>
    /// Goes through the whole table; a recipe without rows gives an empty array.
    /// </summary>
    public static RecipeMaterialMst[] MaterialsOf(uint recipeId) =>
        [.. RecipeMaterialMstTable.Instance.Where(row => row.RecipeId == recipeId)];

    public static PageTitleKey TitleOf(EQUIP_TYPE? equipType) =>
        equipType is null or EQUIP_TYPE.WEAPON ? PageTitleKey.Workshop_MakeWeapon : PageTitleKey.Workshop_MakeArmor;

    public static bool IsEquip(this RecipeMaterialMst material) => material.RewardType == REWARD_TYPE.EQUIP;

    /// <summary>
    /// The kind is tested as well as the number, because MaterialId points into the equipment table
    /// only for EQUIP rows.
    /// </summary>
    public static bool Accepts(this RecipeMaterialMst material, EquipDataWithMst piece) =>
        material.IsEquip() && piece.EquipId == material.MaterialId;

    /// <summary>Worn and locked pieces count too.</summary>
    public static uint CountHeld(this RecipeMaterialMst material) => material.IsEquip()
        ? (uint)MngEquipData.List.Count(material.Accepts)
        : MngInventoryData.FindEquipMaterialData(material.MaterialId)?.Amount ?? 0;

    public static string ToName(this RecipeMaterialMst material) =>
        (material.IsEquip()
            ? EquipMstTable.FindRow(material.MaterialId)?.EquipName
            : MaterialMstTable.FindRow(material.MaterialId)?.MaterialName) ?? "";

    /// <summary>
    /// Pieces count here by being held, whereas the detail menu also wants them chosen. A recipe
    /// without materials needs only its price.
    /// </summary>
    public static bool IsReady(this RecipeDataWithMst recipe) =>
        Util.Money >= recipe.Price && MaterialsOf(recipe.RecipeId).All(static material => material.CountHeld() >= material.MaterialNum);
}
