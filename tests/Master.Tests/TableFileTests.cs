/*
 * Takes master tables through packing and loading, then reads them back from each table's static
 * Instance. Text rows go in through Tables.Load; hand-written JSON goes through the local Load,
 * which finds the entry of MasterTables.All whose name plus "MstTable" is the type's name.
 * Instance outlives a test, so each test loads its own rows before it asserts.
 */
using System.Text;
using MasterCreator;
using Velda;
using Xunit;

namespace Velda.Tests;

public class TableFileTests
{
    [Fact]
    public void Every_value_survives_its_file()
    {
        // A list cell is split by slashes, since Tables.Rows splits a row at its commas: [11/12]
        // is read back as 11 and 12.
        Tables.Load("Chara", "chara_id,chara_name,chara_type,armat_id", "1,灯の騎士 \"ルカ\",MAIN,[11/12]", "2,,sub,");
        Tables.Load("SkillEffect", "skill_effect_id,attribute,skill_effect_power", "7,fire/DARK,-5");

        var first = CharaMstTable.Instance[1];
        Assert.Equal(("灯の騎士 \"ルカ\"", CHARA_TYPE.MAIN), (first.CharaName, first.CharaType));
        Assert.Equal([11u, 12u], first.ArmatId);
        Assert.Equal(("", CHARA_TYPE.SUB), (CharaMstTable.Instance[2].CharaName, CharaMstTable.Instance[2].CharaType));
        Assert.Equal([ATTRIBUTE_TYPE.FIRE, ATTRIBUTE_TYPE.DARK], SkillEffectMstTable.Instance[7].Attribute);
        Assert.Equal(-5, SkillEffectMstTable.Instance[7].SkillEffectPower);
    }

    [Fact]
    public void A_document_may_lack_members_and_hold_others_in_any_order()
    {
        Load<CharaMstTable>("""{"later":{"x":[1]},"mTable":{"mList":[{"Value":{"mWeaponType":3,"new":[{}],"mCharaId":5},"Key":5}]}}""");
        Assert.Equal((5u, "", WEAPON_TYPE.SPEAR),
            (CharaMstTable.Instance[5].CharaId, CharaMstTable.Instance[5].CharaName, CharaMstTable.Instance[5].WeaponType));

        Load<CharaMstTable>("{}");
        Assert.Empty(CharaMstTable.Instance);
    }

    [Theory]
    [InlineData(-1, 0)]
    [InlineData(0, 1)]
    [InlineData(22, 3)]
    [InlineData(30, 1)]
    public void A_damaged_file_leaves_the_table_as_it_was(int at, byte change)
    {
        Tables.Load("Chara", "chara_id", "1");
        var before = CharaMstTable.Instance;
        var file = MasterFile.Pack(Encoding.UTF8.GetBytes("""{"mTable":{"mList":[]}}"""));
        // A position of -1 cuts off the last byte; any other flips only the bits set in change.
        if (at < 0) file = file[..^1];
        else file[at] ^= change;

        Assert.ThrowsAny<Exception>(() => CharaMstTable.Deseriaize(file, () => Assert.Fail("reported as loaded")));
        // Compares references, so a failed load may not even swap in an equal table.
        Assert.Same(before, CharaMstTable.Instance);
    }

    static void Load<T>(string json) => MasterTables.All.Single(table => table.Name + "MstTable" == typeof(T).Name)
        .Deseriaize(MasterFile.Pack(Encoding.UTF8.GetBytes(json)), null);
}
