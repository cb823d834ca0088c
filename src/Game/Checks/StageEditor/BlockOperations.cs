using Velda.Race;

namespace Velda.StageEditor;

/// <summary>What the editor does to the blocks of a stage. Blocks beyond its buffer are ignored.</summary>
public static class BlockOperations
{
    /// <summary>The number of blocks that the editor can show.</summary>
    public const int BufferSize = 100;
    public const int FewestBlocks = 3;

    /// <summary>What stands on one block, and travels with it.</summary>
    readonly record struct Contents(CrimsonSettingData? Crimson, ItemSettingData? Item, EnemySettingData? Enemy);

    public static int Clamp(int index) => Math.Clamp(index, 0, BufferSize - 1);

    public static T? FindSettingData<T>(this T[] settings, int index) where T : SettingData =>
        Array.Find(settings, setting => setting.Index == index);

    /// <summary>The settings in the order of their blocks, with a copy of this one on the block, or with none there.</summary>
    public static T[] CreateNewArraySetData<T>(this T[] settings, int index, T? data) where T : SettingData
    {
        var others = settings.Where(setting => setting.Index != index);
        return data == null ? [.. others] : [.. others.Append(data with { Index = index }).OrderBy(static setting => setting.Index)];
    }

    public static void InsertBlock(this RaceStageData stage, int index)
    {
        if (!IsBlock(index)) return;
        stage.StageBlockNum = Math.Min(stage.StageBlockNum + 1, BufferSize);
        foreach (var setting in stage.Placed().Where(setting => setting.Index >= index)) setting.Index++;
    }

    public static void RemoveBlock(this RaceStageData stage, int index)
    {
        if (!IsBlock(index)) return;
        if (stage.StageBlockNum > FewestBlocks) stage.TakeOut(index);
        else stage.StageBlockNum = FewestBlocks;
    }

    public static void ClearBlock(this RaceStageData stage, int index)
    {
        if (IsBlock(index)) stage.Put(index, default);
    }

    public static void CopyBlock(this RaceStageData stage, int src, int dst)
    {
        if (AreTwoBlocks(src, dst)) stage.Put(dst, stage.ContentsOf(src));
    }

    /// <summary>The block comes to lie before the one that was at <paramref name="to"/>. A goal or boss on it is lost.</summary>
    public static void MoveBlock(this RaceStageData stage, int from, int to)
    {
        if (!AreTwoBlocks(from, to)) return;
        var contents = stage.ContentsOf(from);
        stage.TakeOut(from);
        if (to > from) to--;
        stage.InsertBlock(to);
        stage.Put(to, contents);
    }

    public static void SwapBlock(this RaceStageData stage, int blockA, int blockB)
    {
        if (!AreTwoBlocks(blockA, blockB)) return;
        var (a, b) = (stage.ContentsOf(blockA), stage.ContentsOf(blockB));
        stage.Put(blockA, b);
        stage.Put(blockB, a);
    }

    static bool IsBlock(int index) => index is >= 0 and < BufferSize;

    static bool AreTwoBlocks(int first, int second) => IsBlock(first) && IsBlock(second) && first != second;

    /// <summary>A goal or boss on block 0 is none, and stays there.</summary>
    static IEnumerable<SettingData> Ends(this RaceStageData stage) =>
        new SettingData[] { stage.GoalSettings, stage.BossSettings }.Where(static end => end.Index != 0);

    static SettingData[] Placed(this RaceStageData stage) =>
        [.. stage.Ends(), .. stage.CrimsonSettings, .. stage.ItemSettings, .. stage.EnemySettings];

    static void TakeOut(this RaceStageData stage, int index)
    {
        stage.StageBlockNum--;
        stage.Put(index, default);
        foreach (var end in stage.Ends().Where(end => end.Index == index)) end.Index = 0;
        foreach (var setting in stage.Placed().Where(setting => setting.Index > index)) setting.Index--;
    }

    static Contents ContentsOf(this RaceStageData stage, int index) => new(
        stage.CrimsonSettings.FindSettingData(index),
        stage.ItemSettings.FindSettingData(index),
        stage.EnemySettings.FindSettingData(index));

    static void Put(this RaceStageData stage, int index, Contents contents)
    {
        stage.CrimsonSettings = stage.CrimsonSettings.CreateNewArraySetData(index, contents.Crimson);
        stage.ItemSettings = stage.ItemSettings.CreateNewArraySetData(index, contents.Item);
        stage.EnemySettings = stage.EnemySettings.CreateNewArraySetData(index, contents.Enemy);
    }
}
