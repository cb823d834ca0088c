/*
 * Checks how story scripts are read and whether the stage can show what they ask for. `Read` turns
 * a short script into lines for the first two tests, the second of which feeds them to a fresh
 * `StageRules`. The last test reads the real stories found by `FindContent`.
 */
using Velda.Content.Stories;
using Xunit;

namespace Velda.Content.Tests.Stories;

public sealed class StoryTests
{
    /// <summary>
    /// This must stand before `s_reader`, since static fields are set in the order of the text.
    /// </summary>
    static readonly string s_content = FindContent(AppContext.BaseDirectory);
    static readonly StoryReader s_reader = new(Path.Combine(s_content, "stories"));

    /// <summary>
    /// Climbs from the test's output folder until a parent holds content/stories. Above the root
    /// there is no parent, and the null makes `Path.Combine` throw.
    /// </summary>
    static string FindContent(string folder) =>
        Directory.Exists(Path.Combine(folder, "content/stories"))
            ? Path.Combine(folder, "content")
            : FindContent(Path.GetDirectoryName(folder)!);

    static List<ScriptLine> Read(string source) => s_reader.Read(source.Split(';'), Vocabulary.Story);

    /// <summary>
    /// Neighbouring lines that end in "&amp;" are wrapped in one `MultipleStart` and `MultipleEnd`.
    /// A remark between them vanishes without parting them.
    /// </summary>
    [Theory]
    [InlineData("> 一 / 二", "Narration|一\r\n二|NULL")]
    [InlineData("行商人: やあ", "Talk|行商人|OTHER|やあ|NULL|NULL|NULL")]
    [InlineData("？？？=イザウラ (joy !nod): はい",
        "Expression|イザウラ|joy|NULL|NULL|NULL|NULL;PlayMotion|イザウラ|nod|NULL|NULL;Talk|？？？|FEMALE|はい|イザウラ|NULL|cv1002_100121")]
    [InlineData("ShowDialog - \"a b\"", "ShowDialog|NULL|a b")]
    [InlineData("Wait 1 &;# remark;Wait 2 &;Wait 3;Wait 4", "MultipleStart;Wait|1;Wait|2;MultipleEnd;Wait|3;Wait|4")]
    [InlineData("Leave マルゴ", "FadeOutCharacter|マルゴ|0.3")]
    public void What_people_write_becomes_the_lines_that_the_game_reads(string source, string lines) =>
        Assert.Equal(lines, string.Join(';', Read(source)));

    [Theory]
    [InlineData("SetScene 1;ShowWindow;> 暗い", "covered")]
    [InlineData("Begin 1 街 BGM_ADV01;HideWindow;> 窓がない", "no window")]
    [InlineData("Begin 2 街 BGM_ADV01;Left 甲;Right 乙;Centre 丙", "too many")]
    [InlineData("Begin 2 街 BGM_ADV01;Left 甲;Leave 甲;SlideInCharacter 甲 LEFT RIGHT", "unseen")]
    [InlineData("Begin 2 街 BGM_ADV01;甲 (joy): いない", "not on the stage")]
    public void What_the_player_would_not_see_is_found(string source, string fault)
    {
        var stage = new StageRules(_ => true);
        // `Follow` gives null for a line without fault, which `OfType` drops. `Single` demands
        // exactly one fault in the whole script.
        Assert.Contains(fault, Assert.Single(Read(source).Select(stage.Follow).OfType<string>()));
    }

    [Fact]
    public void The_stories_use_every_command_so_that_reading_them_tries_all()
    {
        var used = StorySources.Read(s_content).Where(script => script.Vocabulary == Vocabulary.Story).SelectMany(script => script.Lines);
        // `ScriptChange` must be the only unused command, so this fails for a new command that no
        // story uses, and also once a story uses `ScriptChange`.
        Assert.Equal(["ScriptChange"], Vocabulary.Story.Commands.Except(used.Select(line => line.Command)));
    }
}
