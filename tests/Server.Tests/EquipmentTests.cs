/*
 * Checks enhancing, crafting and wearing equipment through requests, and the growth formulas by
 * calling EquipGrowth directly. The constructor empties the player's equipment before a test, so
 * the pieces counted later are those that Add has put in. Base is the id of the main piece, and
 * SendAway puts a character on the first expedition so that what this character wears counts as
 * busy.
 */
using Xunit;

namespace Velda.Server.Tests;

public sealed class EquipmentTests : IDisposable
{
    const uint Corvin = 10000001, Isaura = 10000002;
    const uint PlainSword = 100001, SilverSword = 100002, Bracelet = 300001, Hammer = 500001, Anvil = 501001, Scrap = 201001;
    const ulong Base = 9000;

    static readonly GameTables Tables = new TestContent().Tables;

    readonly TestClient m_client = new TestClient().Enter();

    public EquipmentTests() => m_client.Change(player => player.Equipment.Clear());

    public void Dispose() => m_client.Dispose();

    CharaEquipData[] Pieces =>
        m_client.Ask(FUNCTIONS.GET_EQUIP_LIST).Get<RecvEquipListNotify>(FUNCTIONS.EQUIP_LIST_NOTIFY).chara_equip_data;

    /// <summary>
    /// Puts a piece in directly, past crafting and room checks. The rarity comes from the table,
    /// and an id missing there fails here.
    /// </summary>
    void Add(ulong id, uint equipId, uint wearer = 0, uint exp = 0) => m_client.Change(player => player.Equipment.Add(new CharaEquipData
    {
        equip_uniqid = id,
        equip_id = equipId,
        equip_rarity = (uint)Tables.Equipment[equipId].Rarity,
        chara_id = wearer,
        equip_exp = exp,
    }));

    void SendAway(uint character) => m_client.Change(player => player.Expeditions[0].chara_id = character);

    /// <summary>
    /// Five materials are accepted and six are not. 67,040 is the highest experience a plain sword
    /// can hold, so such a base is refused too. The last row has the base worn by Corvin, who is
    /// away.
    /// </summary>
    [Theory]
    [InlineData(PlainSword, 0, 0, 5, RESULT_CODE.SUCCESS)]
    [InlineData(PlainSword, 0, 0, 6, RESULT_CODE.ERROR_DATA_MISMATCH)]
    [InlineData(PlainSword, 67_040, 0, 1, RESULT_CODE.ERROR_DATA_MISMATCH)]
    [InlineData(Bracelet, 0, 0, 1, RESULT_CODE.ERROR_DATA_MISMATCH)]
    [InlineData(Hammer, 0, 0, 1, RESULT_CODE.ERROR_DATA_MISMATCH)]
    [InlineData(PlainSword, 0, Corvin, 1, RESULT_CODE.ERROR_CHARA_BUSY)]
    public void A_refused_enhancement_uses_nothing_up(uint equipId, uint exp, uint wearer, int count, RESULT_CODE expected)
    {
        Add(Base, equipId, wearer, exp);
        ulong[] materials = [.. Enumerable.Range(1, count).Select(i => Base + (ulong)i)];
        foreach (var id in materials) Add(id, PlainSword);
        SendAway(Corvin);

        var request = new RecvCombineEquip { base_equip_uniqid = Base, material_equip_uniqid_list = materials };
        Assert.Equal(expected, m_client.Ask(FUNCTIONS.COMBINE_EQUIP, request).Result);
        // Success leaves the base alone, whereas a refusal must leave the base and all materials:
        // with six materials, seven pieces.
        Assert.Equal(expected == RESULT_CODE.SUCCESS ? 1 : count + 1, Pieces.Length);
    }

    [Fact]
    public void Crafting_takes_no_piece_that_the_recipe_does_not_name_and_needs_room()
    {
        m_client.Give(REWARD_TYPE.RECIPE, PlainSword, 1);
        m_client.Give(REWARD_TYPE.MATERIAL, Scrap, 20);
        Add(Base, SilverSword);
        // The silver sword takes one of the two places. The refused attempt must not fill the
        // other, the next one does, and the third finds no room.
        m_client.Change(player => player.Capacities[INVENTORY_TYPE.EQUIP] = 2);

        Assert.Equal(RESULT_CODE.ERROR_DATA_MISMATCH, Make(Base));
        Assert.Equal(RESULT_CODE.SUCCESS, Make());
        Assert.Equal(RESULT_CODE.ERROR_OVER_EQUIP_INVENTORY, Make());

        RESULT_CODE Make(params ulong[] pieces) =>
            m_client.Ask(FUNCTIONS.CREATE_EQUIP_BY_RECIPE,
                new RecvCreateEquipByRecipe { recipe_id = PlainSword, material_id_list = pieces }).Result;
    }

    /// <summary>
    /// The second row has Isaura at home, but the sword is worn by Corvin, who is away, so it
    /// cannot be taken from him.
    /// </summary>
    [Theory]
    [InlineData(Corvin, PlainSword, 0, RESULT_CODE.ERROR_CHARA_BUSY)]
    [InlineData(Isaura, PlainSword, Corvin, RESULT_CODE.ERROR_CHARA_BUSY)]
    [InlineData(Isaura, Anvil, 0, RESULT_CODE.ERROR_DATA_MISMATCH)]
    [InlineData(Isaura, PlainSword, 0, RESULT_CODE.SUCCESS)]
    public void Nobody_wears_materials_and_what_is_away_stays_as_it_is(uint character, uint equipId, uint wearer, RESULT_CODE expected)
    {
        Add(Base, equipId, wearer);
        SendAway(Corvin);

        var request = new RecvSetEquipDeckList { chara_id = character, equip_deck_data_list = [new(1, Base)] };
        Assert.Equal(expected, m_client.Ask(FUNCTIONS.SET_EQUIP_DECK_LIST, request).Result);
    }

    /// <summary>
    /// The same piece brings most, 190, and another sword of the group 120. With a rank rate of
    /// 1.106, 120 becomes 132.72 and is cut to 132. The last row gets the plain 100.
    /// </summary>
    [Theory]
    [InlineData(100003, 100003, 1f, 450 + 190)]
    [InlineData(100003, 101003, 1f, 450 + 120)]
    [InlineData(PlainSword, SilverSword, 1.106f, 50 + 132)]
    [InlineData(200001, 201001, 1f, 50 + 100)]
    public void Likeness_adds_to_the_experience_but_having_nothing_is_no_likeness(uint material,
        uint target, float rankRate, uint expected) =>
        Assert.Equal(expected, EquipGrowth.ExpFrom(Tables.Equipment[material], 100, rankRate, Tables.Equipment[target]));

    /// <summary>
    /// The first number returned is the experience kept: 1,000,000 is cut to 67,040, where attack
    /// ends at 90.
    /// </summary>
    [Theory]
    [InlineData(99, 99, 30)]
    [InlineData(500, 500, 36)]
    [InlineData(1_000_000, 67_040, 90)]
    public void A_sword_grows_by_ranks_and_no_further_than_the_highest(uint exp, uint kept, uint attack) =>
        Assert.Equal((kept, 0u, attack, 0u), EquipGrowth.Grow(Tables.Equipment[PlainSword], exp, Tables.EquipmentLevels));
}
