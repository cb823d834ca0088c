/*
 * Checks that loading the downloaded master data replaces the tables and reports once, or not at
 * all if a table is broken. The constructor points MasterFiles.LoadDownloaded at packed files in
 * memory, and Dispose puts the earlier delegate back. Loading finishes only while the loop runs,
 * so the tests step it until the effect shows.
 */
using System.Text;
using MasterCreator;
using Velda.Engine;
using Xunit;

namespace Velda.Tests;

public sealed class MasterDataLoaderTests : IDisposable
{
    static readonly byte[] s_empty = MasterFile.Pack(Encoding.UTF8.GetBytes("{}"));

    readonly Dictionary<string, byte[]> m_files = MasterTables.All.ToDictionary(static table => table.AssetPath, static _ => s_empty);
    /// <summary>
    /// Field initialisers run before the constructor body, so this still holds the delegate to
    /// restore.
    /// </summary>
    readonly Action<string, Action<byte[]>> m_before = MasterFiles.LoadDownloaded;

    public MasterDataLoaderTests() => MasterFiles.LoadDownloaded = (path, onLoaded) => onLoaded(m_files[path]);

    public void Dispose() => MasterFiles.LoadDownloaded = m_before;

    [Fact]
    public void All_tables_are_replaced_before_the_one_report()
    {
        Tables.Load("Chara", "chara_id", "1");
        Tables.Load("WorldMapStageGroup", "stage_group_id", "1");
        var before = CharaMstTable.Instance;
        var reports = 0;
        MasterDataLoader.LoadAssetbundle(() =>
        {
            reports++;
            Assert.Empty(CharaMstTable.Instance);
            Assert.Empty(WorldMapStageGroupMstTable.Instance);
        });
        // Nothing is replaced yet when the call returns, even though the files arrive at once.
        Assert.Same(before, CharaMstTable.Instance);

        Assert.True(Loop.RunUntil(() => reports > 0));
        // Runs on a little, so that a second report would be counted.
        Loop.Run(0.1f);
        Assert.Equal(1, reports);
    }

    [Fact]
    public void One_broken_table_keeps_the_report_back_and_its_old_rows()
    {
        Tables.Load("Chara", "chara_id", "1");
        Tables.Load("Card", "card_id", "1");
        // The range copies the array, so the shared empty file stays whole.
        m_files[CharaMstTable.ASSET_PATH] = s_empty[..^2];
        var errors = 0;
        void Count(LogEntry entry) => errors += entry.Kind == LogKind.Exception ? 1 : 0;
        Log.Written += Count;
        MasterDataLoader.LoadAssetbundle(() => Assert.Fail("reported as loaded"));

        // Waits for the error and for Card to become empty: the other tables load in spite of the
        // broken one.
        Assert.True(Loop.RunUntil(() => errors > 0 && CardMstTable.Instance.Count == 0));
        Log.Written -= Count;
        Assert.Equal(1, errors);
        Assert.Single(CharaMstTable.Instance);
    }
}
