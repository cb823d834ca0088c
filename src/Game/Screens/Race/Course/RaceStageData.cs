namespace Velda.Race;

public enum ENEMY_SETTING_BLOCK_PATTERN { PATTERN_A_1, PATTERN_B_1, PATTERN_B_2, PATTERN_C_1, PATTERN_C_2, PATTERN_C_3 }
public enum ENEMY_SETTING_LANE_PATTERN { PATTERN_A, PATTERN_B, PATTERN_C, PATTERN_D, PATTERN_E, PATTERN_F, PATTERN_G }
public enum BOSS_SETTING_BLOCK_PATTERN { PATTERN_A, PATTERN_B, PATTERN_C, PATTERN_D }
public enum ITEM_SETTING_BLOCK_PATTERN { PATTERN_A, PATTERN_B, PATTERN_C }
public enum CRIMSON_RUSH_SETTING_BLOCK_PATTERN { PATTERN_A }

/// <summary>Something that stands on a block of the course. <c>with { }</c> copies it.</summary>
public abstract record SettingData
{
    [SceneField] public int Index;
}

public sealed record GoalSettingData : SettingData;

public sealed record BossSettingData : SettingData
{
    [SceneField] public BOSS_SETTING_BLOCK_PATTERN BossSettingBlock = BOSS_SETTING_BLOCK_PATTERN.PATTERN_C;
    [SceneField] public int BossSerchBlockIndex;
}

public sealed record CrimsonSettingData : SettingData
{
    [SceneField] public CRIMSON_RUSH_SETTING_BLOCK_PATTERN CrimsonSettingBlock;
}

public sealed record ItemSettingData : SettingData
{
    [SceneField] public ITEM_SETTING_BLOCK_PATTERN ItemSettingBlock;
}

/// <summary>A wave: one enemy for each runner.</summary>
public sealed record EnemySettingData : SettingData
{
    /// <summary>Where in the block the wave stands.</summary>
    [SceneField("block")] public ENEMY_SETTING_BLOCK_PATTERN EnemySettingBlock;

    /// <summary>How it is staggered over the lanes.</summary>
    [SceneField("lane")] public ENEMY_SETTING_LANE_PATTERN EnemySettingLane;
}

/// <summary>
/// The sheet of a course: its length, and what stands on which block. Lists are sorted, with at most one entry for a block.
/// </summary>
public class RaceStageData : DataAsset
{
    [SceneField] public uint CourseId;
    [SceneField] public int StageBlockNum = 3;

    /// <summary>On block 0 there is none; likewise the boss.</summary>
    [SceneField] public GoalSettingData GoalSettings = new();
    [SceneField] public BossSettingData BossSettings = new();
    [SceneField] public CrimsonSettingData[] CrimsonSettings = [];
    [SceneField] public ItemSettingData[] ItemSettings = [];
    [SceneField] public EnemySettingData[] EnemySettings = [];
}
