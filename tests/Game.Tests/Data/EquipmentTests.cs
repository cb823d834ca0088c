/*
 * Checks the pieces of equipment against small design tables that the constructor loads for each
 * test. Server messages fill the store MngEquipData, and the tests then read ranks, prices, set
 * bonuses and the result of crafting from it. The expected numbers follow from the table rows and
 * from the values in Piece, so a change to either changes them.
 */
using Common;
using Fibra;
using Xunit;

namespace Velda.Game.Tests;

public class EquipmentTests : StoreTest
{
    const uint Chara = 11, Set = 7;

    public EquipmentTests()
    {
        LoadTable("LevelupEquip", "equip_rank,equip_rare1_need_exp", "1,0", "2,100", "3,300");
        LoadTable("EquipMaxStatus", "rarity,sell_correction_value", "RARE1,20");
        LoadTable("AutoSkill", "auto_skill_id,target_status_type,skill_power,calc_type",
            "1,ATTACK,10,PERCENT", "2,DEFENSE,30,PLUS", "3,SPEED,5,PLUS");
        LoadTable("EquipSet", "set_id,chara_id,set_auto_skill_id_list", $"{Set},{Chara},1/2/3");
        LoadTable("Equip", "equip_id,rarity,equip_type,set_id,equip_bonus_attack,sell_price",
            $"1,RARE1,WEAPON,{Set},15,100", $"2,RARE1,ARMOR,{Set},0,100", $"3,RARE1,ACCESSORY,{Set},0,100", "4,RARE5,WEAPON,0,0,100");
    }

    /// <summary>
    /// All pieces have the same attack and speed, so differing sums come from the tables and the
    /// wearer. Character 0 stands for nobody.
    /// </summary>
    static CharaEquipData Piece(ulong id, uint equip, uint chara = 0, uint exp = 0) =>
        new() { equip_uniqid = id, equip_id = equip, chara_id = chara, equip_exp = exp, equip_attack = 250, equip_speed = 8 };

    /// <summary>
    /// The need is a total, not a step: 299 is rank 2, one short of the 300 for rank 3. At the last
    /// rank nothing is left to gain. Piece 4 is of a rarity without a column in the table, and so
    /// gets rank 0.
    /// </summary>
    [Theory]
    [InlineData(1, 0, 1, 100)]
    [InlineData(1, 99, 1, 1)]
    [InlineData(1, 100, 2, 200)]
    [InlineData(1, 299, 2, 1)]
    [InlineData(1, 300, 3, 0)]
    [InlineData(1, 10_000, 3, 0)]
    [InlineData(4, 300, 0, 0)]
    public void RanksComeWithExperience(uint equip, uint exp, uint rank, uint toNext)
    {
        var piece = new EquipDataWithMst(Piece(1, equip, exp: exp));
        Assert.Equal((rank, toNext), (piece.Rank, piece.GetExpToNextRank()));
        Assert.Equal(equip == 1 ? 100 + 20 * rank : 100, piece.SellPrice);
    }

    [Fact]
    public void ASetRaisesItsOwnCharactersPieces()
    {
        Push(static answer => answer.EquipListNotify([Piece(1, 1, Chara), Piece(2, 2, Chara), Piece(3, 3, Chara), Piece(4, 1, chara: 12)]));
        var weapon = MngEquipData.FindByUniqueId(1)!;
        // 15 percent of 250 is 37.5, cut to 37, and the set's skill adds 10 percent of the same
        // 250, not of the raised sum. Piece 4, worn by character 12, gets neither.
        Assert.Equal(250u + 37 + 25, weapon.GetSumParam(TARGET_STATUS_TYPE.ATTACK, isFullSet: true));
        Assert.Equal(250u, MngEquipData.FindByUniqueId(4)!.GetSumParam(TARGET_STATUS_TYPE.ATTACK, isFullSet: true));
        Assert.Equal([1u, 2, 3], MngEquipData.FindAllByCharaId(Chara).Select(static equip => equip.EquipId));
        // Of the set's list 1/2/3 the accessory receives the third skill alone.
        Assert.Equal([3u], MngEquipData.FindByUniqueId(3)!.FullSetAutoSkillMstList.Select(static skill => skill.AutoSkillId));

        // The index by character follows a change of the record.
        Push(static answer => answer.EquipUpdateNotify([Piece(3, 3, chara: 0)]));
        Assert.Equal(2, MngEquipData.FindAllByCharaId(Chara).Count);
    }

    [Fact]
    public void CraftingGivesTheFirstNewPieceAfterItWasAskedFor()
    {
        Push(static answer => answer.EquipListNotify([Piece(1, 1)]));
        Answer(static answer =>
        {
            // Piece 1 is already owned, so its update must neither pass for the crafted piece nor
            // mark it as new.
            answer.EquipUpdateNotify([Piece(1, 1), Piece(8, 2)]);
            answer.EquipUpdateNotify([Piece(9, 3)]);
            answer.CreateEquipByRecipeR(new GotoPresentBox());
        });
        Await(static done => MngEquipData.SendMakeEquip(1, [], _ => done()));
        Assert.Equal(8ul, MngEquipData.EquipMaked!.EquipUniqueId);
        Assert.Equal([false, true, true], MngEquipData.List.Select(static equip => equip.IsNew));
        Assert.Equal(9ul, MngEquipData.FindLatest()!.EquipUniqueId);
    }
}
