/*
 * Writes small CSV sources into a temporary folder, builds them with MasterSources and checks the
 * outcome. A sound build is loaded back through MasterDataLoader; a broken one must give one fault
 * and no output. Each test has its own folder, which Dispose deletes.
 */
using Velda.Sources;
using Xunit;

namespace Velda.Tests;

public sealed class MasterSourcesTests : IDisposable
{
    readonly string m_folder = Directory.CreateTempSubdirectory("velda-").FullName;
    readonly List<string> m_faults = [];

    public void Dispose() => Directory.Delete(m_folder, recursive: true);

    [Fact]
    public void Sources_become_tables_and_missing_sources_become_empty_ones()
    {
        // The line with # is skipped. In the quoted cell a doubled quote stands for one, the comma
        // is text, and \n written as two characters becomes a line break. [5/6] is a list.
        Write("Character/Chara", "# heroes", "chara_id,chara_name,armat_id", "1,\"夜の\"\"番\"\", ルカ\\n\",", "2,ミア,[5/6]");
        // Chara refers to these rows by armat_id; without them the build would report a fault.
        Write("Character/Armat", "armat_id", "5", "6");
        Assert.True(Build());

        // ReadAllBytes throws when a file is missing, so tables without a source need an output
        // file as well.
        MasterDataLoader.LoadAll(path => File.ReadAllBytes(Path.Combine(m_folder, "out", path)));
        Assert.Equal("夜の\"番\", ルカ\n", CharaMstTable.Instance[1].CharaName);
        Assert.Equal([5u, 6u], CharaMstTable.Instance[2].ArmatId);
        Assert.Empty(CardMstTable.Instance);
        Assert.Empty(LocalTextMstTable.Instance);
    }

    [Theory]
    [InlineData("Character/Chara", "chara_id,weapon_type;1,SWORD;2,SPOON", "Chara.csv:3, weapon_type: WEAPON_TYPE has no member \"SPOON\"")]
    [InlineData("Character/Chara", "chara_id,default_armat_index;1,-1", "Chara.csv:2, default_armat_index: \"-1\" is no UInt32")]
    [InlineData("Character/Chara", "chara_id;1;1", "Chara.csv:3: the key 1 stands there twice")]
    [InlineData("Character/Chara", "chara_id,armat_id;1,[7/0]", "Chara.csv:2, armat_id: Armat has no row 7")]
    [InlineData("Character/Chara", "chara_id,chara_name;1", "Chara.csv:2: 1 cells for 2 columns")]
    [InlineData("Character/Chara", "chara_id,chara_name;1,\"a", "Chara.csv:2: a quote is never closed")]
    [InlineData("Character/Chara", "chara_id,chara_nmae;1,a", "Chara.csv:1: the table has no column \"chara_nmae\"")]
    [InlineData("Character/Charas", "chara_id;1", "Charas.csv: there is no such table")]
    [InlineData("Text/SystemText", "text_key,text;days,日", "SystemText.csv:2, text_key: SystemTextKey has no member \"days\"")]
    [InlineData("Text/SystemText", "text_key,text;Days,{0日", "SystemText.csv:2, text: the braces in \"{0日\" don't fit together")]
    [InlineData("Tutorial/TutorialReward", "tutorial_id,reward_type,detail_id;END,MONEY,5;END,CARD,5",
        "TutorialReward.csv:3, detail_id: Card has no row 5")]
    [InlineData("Tutorial/TutorialReward", "tutorial_id,reward_type,detail_id;END,MONEY,;END,CARD,0",
        "TutorialReward.csv:3, detail_id: the reward is no row of Card")]
    [InlineData("Tutorial/TutorialReward", "tutorial_id,reward_type,detail_id;END,,5",
        "TutorialReward.csv:2, detail_id: its reward_type is missing")]
    public void A_broken_source_stops_the_build_with_one_line(string table, string lines, string fault)
    {
        // The semicolon separates lines in the test data, so no cell can contain one.
        Write(table, lines.Split(';'));
        Assert.False(Build());
        // Only the end is compared, which leaves open what precedes the file name. Single also
        // fails if one mistake is reported twice.
        Assert.EndsWith(fault, Assert.Single(m_faults));
        Assert.False(Directory.Exists(Path.Combine(m_folder, "out")));
    }

    void Write(string table, params string[] lines)
    {
        // The table's name includes its subfolder, which has to be created first.
        var file = Path.Combine(m_folder, "tables", table + ".csv");
        Directory.CreateDirectory(Path.GetDirectoryName(file)!);
        File.WriteAllLines(file, lines);
    }

    bool Build() =>
        MasterSources.Build(Path.Combine(m_folder, "tables"), Path.Combine(m_folder, "out"),
            (place, fault) => m_faults.Add($"{place}: {fault}"));
}
