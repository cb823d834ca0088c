/*
 * Picks the next job to do with equipment and plays it out by taps. Each errand method queries the
 * game's data and returns the first match, or null when nothing is due, so that NextErrand goes on
 * to the next kind. The taps sit in the errand's action and run only once Try calls it.
 */
using Workshop;

namespace Velda.Walks;

// Making, wearing and enhancing equipment.
partial class Journey
{
    const int MostPieces = 5;

    Errand? BetterPiece() => (
        from slayer in Team
        from piece in MngEquipData.NotEquippedList.OrderByDescending(piece => piece.Rarity)
        where Improves(piece.Mst, slayer)
        select new Errand($"gives {slayer.CharaName} {piece.EquipName}", () =>
        {
            OpenWorkshop("Change/Entry");
            ChooseText(slayer.CharaName);
            Choose($"Slots/{NameOf(piece.EquipType)}/Piece");
            ChoosePiece(piece);
            Choose("Buttons/Decide");
        })).FirstOrDefault();

    /// <summary>He leaves alone what would melt down other pieces.</summary>
    Errand? Crafting() => (
        from recipe in MngRecipeData.List
        let piece = recipe.Equip!
        where recipe.IsReady() && !Recipes.MaterialsOf(recipe.RecipeId).Any(Recipes.IsEquip) && Team.Any(slayer => Improves(piece, slayer))
        select new Errand($"crafts {piece.EquipName}", () =>
        {
            OpenWorkshop(piece.IsWeapon ? "MakeWeapon/Entry" : "MakeArmor/Entry");
            ChooseTab(piece.IsWeapon ? piece.WeaponType : piece.EquipType);
            ChooseText(piece.EquipName);
            Choose("Decide");
        })).FirstOrDefault();

    /// <summary>
    /// Takes up to five spare pieces of the same type and needs at least two: of seven he gives
    /// five, with only one the piece is passed over. ToList fixes the choice, so he taps the very
    /// pieces that were counted.
    /// </summary>
    Errand? Enhancing()
    {
        var spare = MngEquipData.NotEquippedList;
        return (
            from piece in Team.SelectMany(slayer => MngEquipData.FindAllByCharaId(slayer.CharaId))
            let materials = spare.Where(other => other.EquipType == piece.EquipType).Take(MostPieces).ToList()
            where EquipGrowth.CanGrow(piece.Mst) && !piece.IsRankMax && materials.Count > 1 && Gold >= GoldKept
            select new Errand($"enhances {piece.EquipName} with {materials.Count}", () =>
            {
                OpenWorkshop("Enhance/Entry");
                ChooseTab(piece.EquipType);
                ChoosePiece(piece);
                Choose("Buttons/Decide", "Slots");
                ChooseTab(piece.EquipType);
                materials.ForEach(ChoosePiece);
                Choose("Buttons/Decide");
                Rest();
                Choose("Decide");
            })).FirstOrDefault();
    }

    /// <summary>
    /// Only a higher rarity than that worn counts: 4 beats 3, but 3 against 3 doesn't, or he would
    /// swap equals without end. All is true of an empty list, so a slayer who wears nothing of that
    /// type takes any fitting piece.
    /// </summary>
    static bool Improves(EquipMst piece, CharaDataWithMst slayer) =>
        SUB_TUTORIAL_ID.WORK_SHOP.IsUnlock() && piece.CombineMaterialFlag == 0 && (!piece.IsWeapon || piece.WeaponType == slayer.WeaponType)
        && MngEquipData.FindAllByCharaId(slayer.CharaId).All(worn => worn.EquipType != piece.EquipType || worn.Rarity < piece.Rarity);

    void OpenWorkshop(params string[] entries) => FromHome(["Footer/Studio", "Facilities/Workshop/Entry", .. entries]);

    void ChooseTab(Enum kind) => ChooseTab($"Tabs/{NameOf(kind)}");

    /// <summary>
    /// Goes by unique id, since pieces of one kind share a name.
    /// </summary>
    void ChoosePiece(EquipDataWithMst piece) =>
        Choose<WorkshopMenuEquipmentItem>(cell => cell.Alpha > 0 && cell.Data?.EquipUniqueId == piece.EquipUniqueId);

    /// <summary>As nodes are named.</summary>
    static string NameOf(Enum kind) => $"{kind}"[..1] + $"{kind}"[1..].ToLowerInvariant();
}
