/*
 * Builds the XML text of a stage as a list of lines inside one root element: the remarks first,
 * then goal, boss, enemies, items and crimson rushes. Parts that are empty or at their defaults
 * are left out. RaceStageEditorDataUtil.SaveData passes in the remarks of the old file and writes
 * the result.
 */
using Velda.Race;

namespace Velda.StageEditor;

/// <summary>Writes a stage as people do, so that a file changes only where its stage has.</summary>
public static class StageText
{
    /// <param name="remarks">The comments that head the file.</param>
    public static string Of(RaceStageData stage, IEnumerable<string> remarks)
    {
        List<string> lines = [.. remarks.Select(static remark => $"<!--{remark}-->")];
        if (stage.GoalSettings.Index != 0) lines.Add($"<goalSettings index=\"{stage.GoalSettings.Index}\"/>");
        // Compared by value: a boss whose fields all equal those of a new one gets no line.
        if (stage.BossSettings != new BossSettingData()) lines.Add(Element(stage.BossSettings));
        if (stage.EnemySettings.Length > 0)
            lines.AddRange(["<enemySettings>", .. stage.EnemySettings.Select(static wave => $"  {Element(wave)}"), "</enemySettings>"]);
        if (stage.ItemSettings.Length > 0) lines.Add($"<itemSettings>{string.Concat(stage.ItemSettings.Select(Element))}</itemSettings>");
        if (stage.CrimsonSettings.Length > 0)
            lines.Add($"<crimsonSettings>{string.Concat(stage.CrimsonSettings.Select(Element))}</crimsonSettings>");
        // Each line is indented by two spaces here, so a wave, which already has two, ends up with
        // four.
        return $"<RaceStageData courseId=\"{stage.CourseId}\" stageBlockNum=\"{stage.StageBlockNum}\">\n"
            + string.Concat(lines.Select(static line => $"  {line}\n")) + "</RaceStageData>\n";
    }

    static string Element(BossSettingData boss) =>
        $"<bossSettings index=\"{boss.Index}\" bossSerchBlockIndex=\"{boss.BossSerchBlockIndex}\" "
        + $"bossSettingBlock=\"{boss.BossSettingBlock}\"/>";

    static string Element(EnemySettingData wave) =>
        $"<EnemySettingData index=\"{wave.Index}\" block=\"{wave.EnemySettingBlock}\" lane=\"{wave.EnemySettingLane}\"/>";

    static string Element(ItemSettingData item) =>
        $"<ItemSettingData index=\"{item.Index}\"{UnlessUsual("itemSettingBlock", item.ItemSettingBlock)}/>";

    static string Element(CrimsonSettingData rush) =>
        $"<CrimsonSettingData index=\"{rush.Index}\"{UnlessUsual("crimsonSettingBlock", rush.CrimsonSettingBlock)}/>";

    /// <summary>
    /// Gives nothing for the enum's zero value, otherwise the attribute with its leading space, so
    /// that an omitted one leaves no gap in the tag.
    /// </summary>
    static string UnlessUsual<T>(string name, T pattern) where T : struct, Enum =>
        pattern.Equals(default(T)) ? "" : $" {name}=\"{pattern}\"";
}
