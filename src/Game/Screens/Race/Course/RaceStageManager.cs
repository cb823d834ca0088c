/*
 * Builds the blocks of one course and answers where runners, enemies, items and the boss stand, by
 * block index, wave count or world position. LoadStageData loads the scenery, then the stage data,
 * from which SetupStage makes BlockDataArray; the position queries rest on that array and on
 * mStageData. During the race CalcCharaStageProgress is the way in: with each reported move it
 * tries the tutorial events, the crimson rush and, if asked, the item boxes. Flags on the blocks
 * and the event counter keep these from happening twice.
 */
namespace Velda.Race;

/// <summary>The course: where everything on it stands, and what happens as the player's runner comes by.</summary>
public partial class RaceStageManager : CachableSceneComponent
{
    public const string STAGE_PATH = "DataAssets/RaceStage/{0}/{0}";
    public const string TUTORIAL_EVENT_PATH = "DataAssets/RaceEvent/Tutorial/{0}";

    [SceneField] RaceStageSettings mStageSettings = new();
    [SceneField] StageObjectManager mStageObjectMgr = null!;

    RaceStageData mStageData = new();
    RaceEventData? mEventData;
    /// <summary>
    /// Index of the event step that waits to be reached; steps fire in the order of the data, one
    /// at a time.
    /// </summary>
    int mEventProgressCount;
    bool mIsEvent;
    bool mIsCrimsonEnable;
    bool mIsCrimsonRush;

    /// <summary>
    /// A block's place in the array equals its BlockIndex, which every lookup by index relies on.
    /// </summary>
    public StageBlockData[] BlockDataArray { get; private set; } = [];

    /// <summary>The block of the goal, or else of the boss.</summary>
    public int FinalBlockIndex => GetGoalBlock() > 0 ? GetGoalBlock() : mStageData.BossSettings.Index;

    /// <summary>The player's lane in a tutorial race; 0 in others.</summary>
    public int EventLane => mEventData?.EventPlayerLane ?? 0;

    /// <param name="onCompleted">Told whether the course stands.</param>
    public void LoadStageData(uint courseId, Action<bool> onCompleted)
    {
        var course = CourseMstTable.FindRow(courseId);
        // Without a row, or with CourseSettingId 0, the course id itself names the data: course 7
        // with setting 3 loads 3, with setting 0 it loads 7.
        var settingId = course is { CourseSettingId: not 0 } ? course.CourseSettingId : courseId;
        LoadScenery(course?.BackgroundId ?? 0, () => Loader.Load<RaceStageData>(string.Format(STAGE_PATH, settingId), stage =>
        {
            if (stage != null)
            {
                // The blocks must exist before SetupScenery, which shows the first road pieces at
                // once and asks GetBlockData whether they carry the goal or the boss.
                SetupStage(stage, RaceConfigDataManager.Instance.IsCrimsonRush);
                SetupScenery();
            }
            onCompleted(stage != null);
        }).AddTo(this));
    }

    public void LoadTutorialData(uint courseId, Action onCompleted) =>
        Loader.Load<RaceEventData>(string.Format(TUTORIAL_EVENT_PATH, courseId), events =>
        {
            // Null or empty data is ignored here and onCompleted still runs, so the caller does
            // not learn of it.
            SetupEvent(events);
            onCompleted();
        }).AddTo(this);

    public void SetupStage(RaceStageData stage, bool isCrimsonEnable)
    {
        (mStageData, mIsCrimsonEnable) = (stage, isCrimsonEnable);
        // New blocks also start with their crimson and item box checks unset.
        BlockDataArray = [.. Enumerable.Range(0, stage.StageBlockNum).Select(index => new StageBlockData(index, stage))];
    }

    public void SetupEvent(RaceEventData? events)
    {
        if (events is { EventDataArray.Length: > 0 }) (mEventData, mEventProgressCount) = (events, 0);
    }

    public StageBlockData? GetBlockData(int index) => index >= 0 && index < BlockDataArray.Length ? BlockDataArray[index] : null;
    public Vector3 GetBlockPosition(int index) => GetBlockData(index)?.WorldPosition ?? Vector3.Zero;
    /// <summary>
    /// Index 0 stands for no goal: FinalBlockIndex then turns to the boss, and no block reports
    /// IsGoal.
    /// </summary>
    public int GetGoalBlock() => mStageData.GoalSettings.Index;

    public int GetGoalLastSpurtBlock() => Math.Max(GetGoalBlock() - RaceConfigDataManager.RaceSettings.RaceLastSpurtBlock, 0);

    /// <summary>
    /// With the goal at 30 and RaceLastSpurtBlock 5 this holds for blocks 25 to 29. A first block
    /// of 0, from a short course or a missing goal, means no last spurt.
    /// </summary>
    public bool IsLastSpurt(int block) => GetGoalLastSpurtBlock() is >= 1 and var first && block >= first && block < GetGoalBlock();

    /// <summary>The share of the course that lies before a place, in steps of a thousandth.</summary>
    public float GetStagePositonRate(float x) =>
        FinalBlockIndex > 0 ? MathF.Floor(x / GetBlockPosition(FinalBlockIndex).X * 1000f) / 1000f : 0f;

    /// <summary>The runners' path: the middles of the blocks up to the goal, or up to the edge of the boss's block.</summary>
    public Vector3[] GetCharaBlockPositionArray()
    {
        // The first boss or goal ends the path, so a boss before the goal cuts it short; with
        // neither, all blocks belong to it.
        var last = Array.FindIndex(BlockDataArray, static block => block.IsBoss || block.IsGoal);
        // A boss in block 12 has its middle at X 120, so the path ends at 115.
        return Array.ConvertAll(last < 0 ? BlockDataArray : BlockDataArray[..(last + 1)], static block =>
            block.IsBoss ? block.WorldPosition - Vector3.UnitX * RaceStageSettings.WORLD_BLOCK_HALF_WIDTH : block.WorldPosition);
    }

    public BossSettingData GetBossSpawnData() => mStageData.BossSettings;
    public Vector3 GetBossSearchPosition() => GetBlockPosition(mStageData.BossSettings.BossSerchBlockIndex);
    public Vector3 GetBossCameraPosition() => GetBlockPosition(mStageData.BossSettings.Index);

    /// <summary>The places of the boss and its two escorts.</summary>
    public Vector3[] GetBossSpawnPostion() => GetBlockData(mStageData.BossSettings.Index) is not { } block ? [] :
    [
        .. Enumerable.Range(RaceStageSettings.MAIN_BOSS, RaceStageSettings.SUB_BOSS_2 + 1)
            .Select(slot => mStageSettings.CalcBossPosition(block.WorldPosition, mStageData.BossSettings.BossSettingBlock, slot)),
    ];

    /// <summary>
    /// The count is the position in the list of waves, not a block index; outside the list the
    /// result is null.
    /// </summary>
    public EnemySettingData? GetEnemySpawnData(int progressCount) => mStageData.EnemySettings.ElementAtOrDefault(progressCount);
    public ItemSettingData? GetItemSpawnData(int progressCount) => mStageData.ItemSettings.ElementAtOrDefault(progressCount);

    /// <summary>
    /// Looks up the wave, then the block it names; if either is missing the result is the zero
    /// vector, which is also the middle of block 0.
    /// </summary>
    public Vector3 GetEnemySpawnPosition(int progressCount, int lane, CHARA_SIZE_TYPE size) =>
        GetEnemySpawnData(progressCount) is { } wave && GetBlockData(wave.Index) is { } block
            ? mStageSettings.CalcEnemyPosition(block.WorldPosition, lane, wave, size)
            : Vector3.Zero;

    public Vector3 GetItemSpawnPostion(int progressCount) =>
        GetItemSpawnData(progressCount) is { } item ? GetBlockPosition(item.Index) : Vector3.Zero;

    /// <summary>The block of a place; what lies beside the course counts as block 0.</summary>
    public int CalcStageProgress(Vector3 position)
    {
        // Blocks are centred on multiples of 10, hence the half width: X 14.9 gives block 1, X 15
        // gives block 2, and X -6 gives -1, which becomes 0.
        var index = (int)MathF.Floor((position.X + RaceStageSettings.WORLD_BLOCK_HALF_WIDTH) / RaceStageSettings.WORLD_BLOCK_WIDTH);
        return GetBlockData(index) == null ? 0 : index;
    }

    /// <summary>The player's runner has moved.</summary>
    public void CalcCharaStageProgress(Vector3 position, bool isItemSpawn)
    {
        CheckEvent(position);
        var director = ProductionManager.Instance;
        // The special production is tested first because CheckCrimsonRush uses up the block's only
        // draw; in this order the draw waits until the production is over.
        if (!director.IsSpecialProduction && CheckCrimsonRush(position))
        {
            ProductionManager.CollectionSystem.SetCrimsonOccurred(mIsCrimsonEnable);
            director.CallCrimzonRushExecute();
        }
        if (isItemSpawn) CheckItemSpawn(position);
    }

    /// <summary>Whether the rush starts here. Each crimson block is drawn for once, and there is one rush in a race.</summary>
    public bool CheckCrimsonRush(Vector3 position)
    {
        if (!mIsCrimsonEnable || mIsCrimsonRush) return false;
        // CalcStageProgress returns a valid index only if the course has at least one block.
        if (BlockDataArray[CalcStageProgress(position)] is not { IsCrimson: true, IsCrimsonCheck: false } block) return false;
        // Marked before the draw, whatever its outcome: the runner moves many times within a
        // block, and each move would otherwise draw again.
        block.IsCrimsonCheck = true;
        // The last crimson block skips the draw. The result is also stored, so a success closes
        // the check for later blocks.
        return mIsCrimsonRush = block.IsEndCrimsonPoint || mStageSettings.CrimsonRushIncidence >= RandomUtils.Range(100);
    }

    public void SetVisibleStageObject(bool flg) => mStageObjectMgr.SetVisibleStageObject(flg);

    void CheckEvent(Vector3 position)
    {
        if (mIsEvent || mEventData?.GetEventData(mEventProgressCount) is not { } next) return;
        // A step at block 3 with an offset of 2 fires once X reaches 32.
        if (position.X < GetBlockPosition(next.Index).X + next.OffsetPosition.X) return;
        // The step counts as done in any event mode, even where nothing is played for it.
        mEventProgressCount++;
        if (mEventData.EventMode == EVENT_MODE.TUTORIAL) PlayEvent(next);
    }

    void PlayEvent(EventSettingData step)
    {
        // Set before the call, so that a sequence that ends at once can still clear it; while it
        // is set, no further step fires.
        mIsEvent = true;
        ProductionManager.Instance.TutorialSeq(step, () => mIsEvent = false);
    }

    void CheckItemSpawn(Vector3 position)
    {
        if (BlockDataArray[CalcStageProgress(position)] is not { IsItemBox: true, IsItemBoxCheck: false } block) return;
        block.IsItemBoxCheck = true;
        var lane = RaceConfigDataManager.Instance.PlayerBelongLane;
        // The position is asked for with a lane index from 0, the box itself with the lane number
        // from 1.
        mStageObjectMgr.CreateObject(
            STAGE_OBJECT_TYPE.OBJECT_WOODEN_BOX, mStageSettings.CalcItemPossition(block.WorldPosition, lane - 1), lane);
    }
}
