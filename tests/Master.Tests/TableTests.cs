/*
 * Pins what other data relies on: the numbers and texts of enum members, the paths of downloaded
 * tables, and which row a lookup returns when keys repeat. The row test fills the static tables
 * through Tables.Load before it looks anything up.
 */
using MasterCreator;
using Velda;
using Xunit;

namespace Velda.Tests;

public class TableTests
{
    [Fact]
    public void Numbers_of_keys_are_those_that_stored_data_holds()
    {
        Assert.Equal(
            [16, 17, 380, 381, 388, 419, 4500, 4604],
            new[]
            {
                SoundDataKey.BGM_CRIMSON, SoundDataKey.SE0100, SoundDataKey.SE4048,
                SoundDataKey.JIN_0001, SoundDataKey.CV1001_EP00000000_0010,
                SoundDataKey.CV1001_000010, SoundDataKey.CV1025_000010, SoundDataKey.CV9001_300330,
            }.Select(key => (int)key));
        Assert.Equal(33, (int)LocalSoundDataKey.CV1024_100010);
        Assert.Equal("se2006_3", SoundDataKey.SE2006_3.toString());
        Assert.Equal("", SoundDataKey.NONE.toString());
        Assert.Equal("", ((ConfigKey)77).toString());
    }

    [Fact]
    public void All_tables_have_their_place()
    {
        var downloaded = MasterDataLoader.AssetbundlePaths();
        Assert.Contains("Mst/Logo/LogoMstTable.bytes", downloaded);
        // Two tables with one path would lower the distinct count, and so would a table left out.
        Assert.Equal(MasterTables.All.Count(table => !table.IsPackaged), downloaded.Distinct().Count());
    }

    [Fact]
    public void The_first_of_several_rows_counts()
    {
        // Key 1 comes twice: the lookup gives "a", while enumeration still yields three rows in
        // file order.
        Tables.Load("Chara", "chara_id,chara_name", "3,c", "1,a", "1,b");
        Assert.Equal("a", CharaMstTable.Instance[1].CharaName);
        Assert.Equal(["c", "a", "b"], CharaMstTable.Instance.Select(row => row.CharaName));
        Assert.Null(CharaMstTable.Get(9));

        Tables.Load("CharaDetails", "chara_id,chara_detail", "1,one", "2,two", "1,three");
        Assert.Equal("one", CharaDetailsMstTable.ByCharaId.First(1)?.CharaDetail);
        Assert.Equal(2, CharaDetailsMstTable.ByCharaId.All(1).Count);
        Assert.Empty(CharaDetailsMstTable.ByCharaId.All(7));
    }
}
