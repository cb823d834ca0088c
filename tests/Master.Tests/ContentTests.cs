/*
 * Loads the real content tables from the source tree and checks that the rows, texts and settings
 * which the program relies on exist. The constructor reads the sources, packs each table and loads
 * it into the static tables, and it does so for each test anew. Faults are collected, not thrown,
 * and one test asserts that there were none; the others look only at the loaded rows.
 */
using System.Runtime.CompilerServices;
using System.Text.RegularExpressions;
using Velda.Sources;
using Xunit;

namespace Velda.Tests;

/// <summary>What the screens take from the game's own rows without asking.</summary>
public sealed class ContentTests
{
    readonly List<string> m_faults = [];
    readonly MasterSources m_sources;

    public ContentTests()
    {
        m_sources = new MasterSources(Folder(), (place, fault) => m_faults.Add($"{place}: {fault}"));
        // This replaces the rows that other test classes may have left in the static tables.
        foreach (var table in MasterTables.All) table.Deseriaize(m_sources.Pack(table), null);
    }

    /// <summary>
    /// The compiler fills in the path of this source file, so the tests need the source tree at the
    /// place where they were compiled.
    /// </summary>
    static string Folder([CallerFilePath] string here = "") => Path.Combine(Path.GetDirectoryName(here)!, "../../content/tables");

    [Fact]
    public void The_sources_are_sound() => Assert.Empty(m_faults);

    [Fact]
    public void Every_table_that_is_read_has_rows()
    {
        // CardMst and CardMstTable in the sources both yield "Card". Words that merely look alike
        // drop out below, where only names of tables are kept.
        var named = ((string[])["Game", "Server"])
            .SelectMany(static project => Directory.EnumerateFiles($"{Folder()}/../../src/{project}", "*.cs", SearchOption.AllDirectories))
            .SelectMany(static file => Regex.Matches(File.ReadAllText(file), @"\b(\w+)Mst(?:Table)?\b"))
            .Select(static match => match.Groups[1].Value).ToHashSet();
        var read = MasterTables.All.Select(static table => table.Name).Where(named.Contains).ToList();
        // Guards the next assertion, which would pass on an empty list if the search found
        // nothing.
        Assert.Contains("Card", read);
        Assert.Empty(read.Where(name => !m_sources.RowsOf(name).Any()));
    }

    [Fact]
    public void Every_key_has_its_text_and_its_setting()
    {
        // ToText gives "" for a missing row, so a missing text and an empty one both fail here.
        // The last two checks ask only whether the row exists.
        Assert.Empty(Enum.GetValues<LocalTextKey>().Where(static key => key.ToText() == ""));
        Assert.Empty(Enum.GetValues<SystemTextKey>().Where(static key => key.ToText() == ""));
        Assert.Empty(Enum.GetValues<NaviTextKey>().Where(static key => !NaviTextMstTable.Instance.ContainsKey(key.toString())));
        Assert.Empty(Enum.GetValues<ConfigKey>().Where(static key => !ConfigMstTable.Instance.ContainsKey(key.toString())));
    }

    [Fact]
    public void Rows_that_the_program_names_are_there()
    {
        Assert.True(LocalResultCodeMstTable.Instance.ContainsKey("ERROR_GENERIC"));
        Assert.True(ResultCodeMstTable.Instance.ContainsKey("ERROR_GENERIC"));
        Assert.All([10102011u, 10102021u, 10201011u], static id => Assert.True(CardMstTable.Instance.ContainsKey(id)));
        Assert.All([4101001u, 4404002u], static id => Assert.True(ItemMstTable.Instance.ContainsKey(id)));
        Assert.All([1u, 6u, 11u], static id => Assert.True(ShopMstTable.Instance.ContainsKey(id)));
        Assert.All([0u, 16u], static age => Assert.True(Q3idLimitAgeMstTable.Instance.ContainsKey(age)));
        Assert.True(ProofMstTable.Instance.ContainsKey(1000001));
        // Each member of the enum needs at least one row, so adding a member requires a new row as
        // well.
        Assert.All(Enum.GetValues<BILLING_ACTION_TYPE>(),
            static type => Assert.True(BillingActionMstTable.Any(row => row.BillingActionType == type)));
    }

    [Fact]
    public void Every_character_is_complete() =>
        Assert.All(CharaMstTable.Instance.Where(static row => row.CharaType == CHARA_TYPE.MAIN), static row =>
    {
        Assert.True(CharaImageMstTable.Instance.ContainsKey(row.CharaId));
        Assert.Contains(CharaCostumeMstTable.Instance, costume => costume.CharaId == row.CharaId && costume.IsDefault == 1);
        // The index counts from 0, so it must stay below the length; a character without any armat
        // fails too.
        Assert.True(row.DefaultArmatIndex < row.ArmatId.Length);
        Assert.NotEmpty(CharacterTalksMstTable.ByCharaId.All(row.CharaId));
    });
}
