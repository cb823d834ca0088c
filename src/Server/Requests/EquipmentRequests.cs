/*
 * Keeps the player's pieces of equipment: their lists, who wears them, and selling, making and
 * combining them. The wearer is stored on the piece itself, as chara_id with 0 for nobody, so
 * dressing a character means rewriting that field on the pieces taken off and put on. Pieces to be
 * sold or used up pass FreePieces, which lets none through that is worn or locked. RequireAtHome
 * holds back changes to the gear of a character on an expedition.
 */
namespace Velda.Server;

// The workshop, and what the characters wear.
partial class GameRequests
{
    CharaEquipData PieceOf(ulong id) =>
        Player.Equipment.Find(piece => piece.equip_uniqid == id) ?? throw Refuse(RESULT_CODE.ERROR_DATA_MISMATCH);

    protected override void GetEquipList(RecvGetEquipList request, AnswerWriter answer)
    {
        answer.EquipListNotify([.. Player.Equipment]);
        answer.GetEquipListR();
    }

    protected override void GetRecipeList(RecvGetRecipeList request, AnswerWriter answer)
    {
        answer.RecipeListNotify([.. Player.Recipes.Select(id => new RecipeData(id))]);
        answer.GetRecipeListR();
    }

    protected override void GetEquipAlbumList(RecvGetEquipAlbumList request, AnswerWriter answer)
    {
        // A player who has no entry under EQUIP yet gets an empty list.
        answer.EquipAlbumNotify([.. Player.Known.GetValueOrDefault(REWARD_TYPE.EQUIP, []).Select(id => new CharaEquipAlbumData(id, 1))]);
        answer.GetEquipAlbumListR();
    }

    protected override void UpdateEquipDetail(RecvUpdateEquipDetail request, AnswerWriter answer)
    {
        Holdings.Change(PieceOf(request.equip_uniqid)).equip_lock = Flag(request.equip_lock);
        Holdings.Tell(answer);
        answer.UpdateEquipDetailR();
    }

    /// <summary>The list names all that the character wears from now on; 0 leaves a place empty.</summary>
    protected override void SetEquipDeckList(RecvSetEquipDeckList request, AnswerWriter answer)
    {
        // Called for its refusal only: an unknown character must fail here even when the list
        // names no piece.
        CharacterOf(request.chara_id);
        RequireAtHome(request.chara_id);
        var pieces = request.equip_deck_data_list.Where(place => place.equip_uniqid != 0).Select(place => PieceOf(place.equip_uniqid))
            .ToList();
        // Pieces the list leaves out come off first, then each named one goes through Wear. With
        // 11 and 12 worn and a list of 12, 0 and 15, where 12 and 15 differ in type, 11 comes off,
        // 12 stays and 15 is put on.
        foreach (var piece in Player.Equipment.Where(piece => piece.chara_id == request.chara_id && !pieces.Contains(piece)).ToList())
            Holdings.Change(piece).chara_id = 0;
        foreach (var piece in pieces) Wear(request.chara_id, piece);
        Holdings.Tell(answer);
        answer.SetEquipDeckListR();
    }

    /// <summary>Takes the piece from whoever wore it, and puts off what the character wore in its place.</summary>
    void Wear(uint character, CharaEquipData piece)
    {
        CharacterOf(character);
        var row = Tables.Equipment[piece.equip_id];
        Require(row.EquipType is EQUIP_TYPE.WEAPON or EQUIP_TYPE.ARMOR or EQUIP_TYPE.ACCESSORY, RESULT_CODE.ERROR_DATA_MISMATCH);
        Require(row.CombineMaterialFlag == 0, RESULT_CODE.ERROR_DATA_MISMATCH);
        // The piece's present wearer must be at home as well; whether the new one is,
        // SetEquipDeckList has already checked.
        RequireAtHome(piece.chara_id);
        Require(row.EquipType != EQUIP_TYPE.WEAPON
            || row.WeaponType == Tables.Characters[character].WeaponType, RESULT_CODE.ERROR_DATA_MISMATCH);
        // Leaves one piece per type: of two armors in a list the later one stays on. A piece the
        // character already wears is taken off here too, which is why putting it on comes last.
        foreach (var other in Player.Equipment.Where(other => other.chara_id == character
            && Tables.Equipment[other.equip_id].EquipType == row.EquipType))
            Holdings.Change(other).chara_id = 0;
        Holdings.Change(piece).chara_id = character;
    }

    /// <summary>What is away on an expedition stays as it is.</summary>
    void RequireAtHome(uint wearer) =>
        Require(wearer == 0 || !Player.Expeditions.Exists(place => place.chara_id == wearer), RESULT_CODE.ERROR_CHARA_BUSY);

    protected override void SellEquip(RecvSellEquip request, AnswerWriter answer)
    {
        foreach (var piece in FreePieces(request.material_equip_uniqid_list))
        {
            Holdings.Lose(piece);
            Holdings.Give(REWARD_TYPE.MONEY, 0, EquipmentRules.SellPrice(Tables, piece));
        }
        Holdings.Tell(answer);
        answer.SellEquipR();
    }

    protected override void CreateEquipByRecipe(RecvCreateEquipByRecipe request, AnswerWriter answer)
    {
        Require(Player.Recipes.Contains(request.recipe_id), RESULT_CODE.ERROR_DATA_MISMATCH);
        var recipe = Tables.Recipes[request.recipe_id];
        var pieces = FreePieces(request.material_id_list);
        var needs = Tables.RecipeMaterials.Where(row => row.RecipeId == recipe.RecipeId).ToList();
        // The pieces sent are all lost further down, so one that the recipe doesn't call for must
        // be refused here.
        Require(pieces.TrueForAll(piece => needs.Exists(need => need.RewardType == REWARD_TYPE.EQUIP && need.MaterialId == piece.equip_id)),
            RESULT_CODE.ERROR_DATA_MISMATCH);
        // Asked while the materials still take up places: with 100 of 100 places full it refuses,
        // even if the recipe would use up two.
        Require(Player.Equipment.Count < Player.Capacities[INVENTORY_TYPE.EQUIP], RESULT_CODE.ERROR_OVER_EQUIP_INVENTORY);
        foreach (var need in needs)
        {
            // Equipment is counted among the pieces sent and must match exactly: with 2 needed, 1
            // and 3 are both refused. Other materials are taken by number from what the player
            // holds.
            if (need.RewardType != REWARD_TYPE.EQUIP) Holdings.TakeMaterial(need.MaterialId, need.MaterialNum);
            else Require(pieces.Count(piece => piece.equip_id == need.MaterialId) == need.MaterialNum, RESULT_CODE.ERROR_SHORTAGE_MATERIAL);
        }
        Holdings.Pay(CONSUMPTION_TYPE.MONEY, recipe.NeedPrice);
        foreach (var piece in pieces) Holdings.Lose(piece);
        Holdings.Give(REWARD_TYPE.EQUIP, recipe.EquipId, 1);
        Count(Deed.CreateEquipment);
        Holdings.Tell(answer);
        answer.CreateEquipByRecipeR(Holdings.ToPresentBox);
    }

    protected override void CombineEquip(RecvCombineEquip request, AnswerWriter answer)
    {
        var piece = PieceOf(request.base_equip_uniqid);
        var materials = FreePieces(request.material_equip_uniqid_list);
        Require(materials.Count > 0 && !materials.Contains(piece), RESULT_CODE.ERROR_SHORTAGE_COMBINE_MATERIAL);
        Require(materials.Count <= CProtocolSendLimit.EQUIP_COMBINE_MATERIAL, RESULT_CODE.ERROR_DATA_MISMATCH);
        Require(EquipmentRules.CanGrow(Tables, piece), RESULT_CODE.ERROR_DATA_MISMATCH);
        // The piece to be grown may itself be worn or locked, as only the materials go through
        // FreePieces, but its wearer must be at home.
        RequireAtHome(piece.chara_id);
        var isGreat = Dice.Shared.NextDouble() < EquipmentRules.GreatSuccess;
        Holdings.Pay(CONSUMPTION_TYPE.MONEY, EquipGrowth.Price(Tables.Equipment[piece.equip_id], materials.Count));
        EquipmentRules.Combine(Tables, Holdings.Change(piece), materials, isGreat);
        foreach (var material in materials) Holdings.Lose(material);
        Holdings.Tell(answer);
        answer.CombineEquipR(isGreat ? (byte)1 : (byte)0);
    }

    /// <summary>Pieces that may go: nobody wears or has locked them.</summary>
    List<CharaEquipData> FreePieces(ulong[] ids)
    {
        Require(ids.Length <= CProtocolSendLimit.EQUIP_SELL && ids.Distinct().Count() == ids.Length, RESULT_CODE.ERROR_DATA_MISMATCH);
        var pieces = ids.Select(PieceOf).ToList();
        // Wearing and locking get the same refusal, and one such piece stops the whole list.
        Require(pieces.TrueForAll(piece => piece is { equip_lock: 0, chara_id: 0 }), RESULT_CODE.ERROR_NOT_SELECT_LOCK_DATA);
        return pieces;
    }
}
