/*
 * Checks the editor's block operations by writing the stage before and after as text. Stage turns
 * each letter into a setting whose Index is its place in the text, the operation changes that
 * stage, and StageText renders both stages for comparison. Operations that do not apply have to
 * leave the stage as it was.
 */
using Velda.Race;
using Velda.StageEditor;
using Xunit;

/// <summary>Stages are written a letter a block: an item, an enemy, a crimson rush, the goal, the boss, or a dot for nothing.</summary>
public sealed class BlockOperationTests
{
    /// <summary>
    /// Indexes count from 0. An insertion shifts what follows, so the boss goes from 2 to 3. A
    /// place outside the stage changes nothing, nor does clearing the goal. A moved block ends up
    /// directly before the one that stood at the target: from 2 to 5 it lands at 4, since its own
    /// removal shifts the rest down.
    /// </summary>
    [Theory]
    [InlineData("i.G", "insert", 0, 0, ".i.G")]
    [InlineData(".eBc", "insert", 2, 0, ".e.Bc")]
    [InlineData("i.G", "insert", 100, 0, "i.G")]
    [InlineData("ieG", "remove", 0, 0, "ieG")]
    [InlineData("iecG", "remove", 1, 0, "icG")]
    [InlineData("ieGc", "remove", 2, 0, "iec")]
    [InlineData("ieG", "clear", 1, 0, "i.G")]
    [InlineData("ieG", "clear", 2, 0, "ieG")]
    [InlineData("ie.G", "copy", 0, 1, "ii.G")]
    [InlineData("ie.G", "copy", -1, 1, "ie.G")]
    [InlineData("iecG", "swap", 0, 2, "ceiG")]
    [InlineData("..i..e.G", "move", 2, 5, "....ie.G")]
    [InlineData("..i..e.G", "move", 5, 2, "..ei...G")]
    [InlineData("ieG", "move", 1, 0, "eiG")]
    [InlineData("ieG", "move", 1, 1, "ieG")]
    public void BlocksChange(string before, string operation, int first, int second, string after)
    {
        var stage = Stage(before);
        // Any name not listed is run as a move.
        Action apply = operation switch
        {
            "insert" => () => stage.InsertBlock(first),
            "remove" => () => stage.RemoveBlock(first),
            "clear" => () => stage.ClearBlock(first),
            "copy" => () => stage.CopyBlock(first, second),
            "swap" => () => stage.SwapBlock(first, second),
            _ => () => stage.MoveBlock(first, second),
        };
        apply();
        Assert.Equal(StageText.Of(Stage(after), []), StageText.Of(stage, []));
    }

    /// <summary>
    /// A stage without the letter G or B gets default settings, so removing the goal is expected to
    /// leave the same text as never having had one.
    /// </summary>
    static RaceStageData Stage(string blocks)
    {
        return new()
        {
            StageBlockNum = blocks.Length,
            GoalSettings = Each<GoalSettingData>('G').FirstOrDefault(new GoalSettingData()),
            BossSettings = Each<BossSettingData>('B').FirstOrDefault(new BossSettingData()),
            ItemSettings = Each<ItemSettingData>('i'),
            EnemySettings = Each<EnemySettingData>('e'),
            CrimsonSettings = Each<CrimsonSettingData>('c'),
        };

        // Upper and lower case differ here; Index pairs every letter with its position.
        T[] Each<T>(char letter) where T : SettingData, new() =>
            [.. blocks.Index().Where(block => block.Item == letter).Select(block => new T { Index = block.Index })];
    }
}
