namespace Velda.Race;

/// <summary>One block of the course, and what has happened on it.</summary>
public sealed class StageBlockData(int index, RaceStageData stage)
{
    public int BlockIndex => index;
    public Vector3 WorldPosition => new(RaceStageSettings.WORLD_BLOCK_WIDTH * index, 0f, 0f);
    public Vector3 WgtPosition => new(RaceStageSettings.MAP_WIDTH * index, 0f, 0f);

    public bool IsGoal { get; } = index > 0 && stage.GoalSettings.Index == index;
    public bool IsBoss { get; } = index > 0 && stage.BossSettings.Index == index;
    public bool IsItemBox { get; } = Array.Exists(stage.ItemSettings, item => item.Index == index);
    public bool IsCrimson { get; } = Array.Exists(stage.CrimsonSettings, crimson => crimson.Index == index);

    /// <summary>The last chance of a crimson rush, which never fails.</summary>
    public bool IsEndCrimsonPoint { get; } = stage.CrimsonSettings.LastOrDefault()?.Index == index;

    public bool IsCrimsonCheck { get; set; }
    public bool IsItemBoxCheck { get; set; }
}
