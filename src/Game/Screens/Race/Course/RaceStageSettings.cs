/*
 * Works out world positions on the course from a block's middle, a lane number and a placement
 * pattern. RaceStageManager finds the block and passes its position in; the methods here only read
 * the tunable fields and keep no state. Enemies, bosses and items all take their height from
 * GetLaneY, while their X comes from the block plus offsets chosen by pattern.
 */
namespace Velda.Race;

/// <summary>The measures of all courses, and the places that follow from them.</summary>
public class RaceStageSettings : DataAsset
{
    public const float WORLD_BLOCK_WIDTH = 10f;
    public const float WORLD_BLOCK_HALF_WIDTH = WORLD_BLOCK_WIDTH / 2f;
    public const float WORLD_BLOCK_QUARTER_WIDTH = WORLD_BLOCK_WIDTH / 4f;

    /// <summary>A block's length in the units of the scenery.</summary>
    public const float MAP_WIDTH = 1024f;

    /// <summary>
    /// The slots must stay consecutive from 0, because RaceStageManager runs through them as a
    /// range.
    /// </summary>
    public const int MAIN_BOSS = 0, SUB_BOSS_1 = 1, SUB_BOSS_2 = 2;

    /// <summary>Percent of the crimson blocks, but for the last, that start the rush.</summary>
    [SceneField] public int CrimsonRushIncidence = 20;
    [SceneField] public float FixLaneSpace = 1f;
    [SceneField] public float FixEnemyWidth_S = 0.25f, FixEnemyWidth_M = 0.5f, FixEnemyWidth_L = 1f;
    /// <summary>
    /// FixBlock3Halves is measured inward from a block's edge, FixBlock4Halves outward from its
    /// middle.
    /// </summary>
    [SceneField] public float FixBlock2Halves = 2.5f, FixBlock3Halves = 1.6f, FixBlock4Halves = 1.25f;
    [SceneField] public float FixItemHeght_S = 0.25f;

    /// <summary>
    /// Lanes count downwards from 1: with a spacing of 1, lanes 1 to 4 lie at Y 1, 0, -1 and -2.
    /// </summary>
    public float GetLaneY(int lane) => FixLaneSpace * (2 - lane);

    /// <summary>
    /// Used as a step along X, not between lanes; sizes other than L and M count as small.
    /// </summary>
    public float CalcLaneSpace(CHARA_SIZE_TYPE size) => size switch
    {
        CHARA_SIZE_TYPE.SIZE_L => FixEnemyWidth_L,
        CHARA_SIZE_TYPE.SIZE_M => FixEnemyWidth_M,
        _ => FixEnemyWidth_S,
    };

    public Vector3 CalcEnemyPosition(Vector3 block, int lane, EnemySettingData wave, CHARA_SIZE_TYPE size)
    {
        // With the default measures B_1 and B_2 give -3.4 and 3.4, C_1 and C_3 give -1.25 and
        // 1.25; other patterns keep to the middle.
        var inBlock = wave.EnemySettingBlock switch
        {
            ENEMY_SETTING_BLOCK_PATTERN.PATTERN_B_1 => FixBlock3Halves - WORLD_BLOCK_HALF_WIDTH,
            ENEMY_SETTING_BLOCK_PATTERN.PATTERN_B_2 => WORLD_BLOCK_HALF_WIDTH - FixBlock3Halves,
            ENEMY_SETTING_BLOCK_PATTERN.PATTERN_C_1 => -FixBlock4Halves,
            ENEMY_SETTING_BLOCK_PATTERN.PATTERN_C_3 => FixBlock4Halves,
            _ => 0f,
        };
        // Signs per lane: even is 1 for lanes 2 and 4, outer is 1 for lanes 1 and 4, and both are
        // -1 otherwise.
        var (even, outer) = (lane % 2 == 0 ? 1 : -1, lane is 1 or 4 ? 1 : -1);
        // B and C make a zigzag, D and E a bow, F and G a slant that grows with the lane number.
        var steps = wave.EnemySettingLane switch
        {
            ENEMY_SETTING_LANE_PATTERN.PATTERN_B => even,
            ENEMY_SETTING_LANE_PATTERN.PATTERN_C => -even,
            ENEMY_SETTING_LANE_PATTERN.PATTERN_D => outer,
            ENEMY_SETTING_LANE_PATTERN.PATTERN_E => -outer,
            ENEMY_SETTING_LANE_PATTERN.PATTERN_F => lane,
            ENEMY_SETTING_LANE_PATTERN.PATTERN_G => -lane,
            _ => 0,
        };
        // Block X 50, C_1, pattern F, lane 3 and size M give X 50 - 1.25 + 3 * 0.5 = 50.25 and Y
        // -1.
        return new(block.X + inBlock + steps * CalcLaneSpace(size), GetLaneY(lane), 0f);
    }

    /// <param name="slot"><see cref="MAIN_BOSS"/> or one of its escorts.</param>
    public Vector3 CalcBossPosition(Vector3 block, BOSS_SETTING_BLOCK_PATTERN pattern, int slot)
    {
        const float ahead = -WORLD_BLOCK_QUARTER_WIDTH;
        // The arm with the open slot is meant for the escorts only, since the main bosses of C and
        // D are matched above it.
        var (x, y, lanesDown) = (pattern, slot) switch
        {
            (BOSS_SETTING_BLOCK_PATTERN.PATTERN_A, MAIN_BOSS) or (BOSS_SETTING_BLOCK_PATTERN.PATTERN_B, SUB_BOSS_2) => (0f, 0f, 3),
            (BOSS_SETTING_BLOCK_PATTERN.PATTERN_A, SUB_BOSS_2) => (0f, 0f, 2),
            (BOSS_SETTING_BLOCK_PATTERN.PATTERN_B or BOSS_SETTING_BLOCK_PATTERN.PATTERN_C, MAIN_BOSS) => (0f, 0f, 2),
            (BOSS_SETTING_BLOCK_PATTERN.PATTERN_D, MAIN_BOSS) => (0f, 0.5f, 3),
            (BOSS_SETTING_BLOCK_PATTERN.PATTERN_C or BOSS_SETTING_BLOCK_PATTERN.PATTERN_D, _) => (ahead, 0f, slot == SUB_BOSS_2 ? 3 : 0),
            _ => (0f, 0f, 0),
        };
        // Three lanes down is lane 4, at Y -2 with a spacing of 1, so the result is -2.5; the main
        // boss of pattern D is raised to -2.
        return new(block.X + x, GetLaneY(1 + lanesDown) - 0.5f + y, 0f);
    }

    /// <param name="laneIndex">0 for lane 1.</param>
    public Vector3 CalcItemPossition(Vector3 block, int laneIndex) => block with { Y = FixItemHeght_S + GetLaneY(laneIndex + 1) };
}
