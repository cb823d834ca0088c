/*
 * Gathers the setup of one race or judgment into an instance that other race code reads through
 * Instance. SetupRaceConfigs works from the stored start data in a fixed order: race flags, the
 * player's team, rivals and enemies, support items, the lane, and last the probabilities.
 * SetupJudgementConfig takes the shorter way, with one opponent and no rivals or boxes. Both raise
 * IsReady as their final step, so readers should wait for it. Afterwards lanes and invincibility
 * can still change, and lesson states are remembered from the first time they are asked for.
 */
using Velda.Judgment;

namespace Velda.Race;

/// <summary>Who and what takes part in this race, made once from the server's start data and the tables.</summary>
public partial class RaceConfigDataManager : RaceSystem<RaceConfigDataManager>
{
    public const int LaneCount = 4;
    /// <summary>
    /// In percent, the scale of the probabilities below.
    /// </summary>
    const float Always = 100f;

    [SceneField] RaceSettings mSettings = new();
    [SceneField] RaceMoveSettings mMoveSettings = new();
    [SceneField] RaceTimeSettings mTimeSettings = new();

    // The server moves a lesson on with the result; the race keeps what held when it began.
    readonly Dictionary<SUB_TUTORIAL_ID, SUB_TUTORIAL_STATUS> mSubTutorialTable = [];
    string mPlayBgmKey = "";

    /// <summary>
    /// These three need a living manager. RaceSettings.Current checks for one first and otherwise
    /// gives the defaults.
    /// </summary>
    public static RaceSettings RaceSettings => Instance.mSettings;
    public static RaceMoveSettings RaceMoveSettings => Instance.mMoveSettings;
    public static RaceTimeSettings RaceTimeSettings => Instance.mTimeSettings;

    /// <summary>The player's team, in running order.</summary>
    public PlayerConfigData[] PlayerConfigureArray { get; private set; } = [];
    public RivalConfigData[] RivalConfigureArray { get; private set; } = [];

    /// <summary>The ordinary enemies, and behind them the boss's group.</summary>
    public EnemySpawnData[] EnemySpawnArray { get; private set; } = [];
    public ItemDataWithMst[] SupportItemArray { get; private set; } = [];
    public ItemBoxData[] ItemBoxArray { get; private set; } = [];
    public uint[] BuffEventIds { get; private set; } = [];

    /// <summary>1 at the top to 4 at the bottom.</summary>
    public int PlayerBelongLane { get; private set; }

    public bool IsReady { get; private set; }
    public bool IsBossRace { get; private set; }
    public bool IsGrandBoss { get; private set; }
    /// <summary>
    /// Follows the rival array, so it only tells the truth once the rivals have been created.
    /// </summary>
    public bool IsSoloRace => RivalConfigureArray.Length == 0;
    public bool IsAllInvincible { get; private set; }

    /// <summary>The server allows a crimson rush.</summary>
    public bool IsCrimsonRush { get; private set; }

    /// <summary>An enemy's skill that a special skill interrupts always comes again.</summary>
    public bool IsNotSkillCancelSystem { get; private set; }

    /// <summary>The number of ordinary enemies.</summary>
    public int MaxKillCount { get; private set; }
    public float CloseCombatProbability { get; private set; }
    public float SpiritburstProbability { get; private set; }
    public uint EventId { get; private set; }

    /// <summary>
    /// Without start data the team, support items, lane and probabilities are still set up, while
    /// rivals, enemies and race flags stay as they are.
    /// </summary>
    public void SetupRaceConfigs()
    {
        var start = MngQuestData.RaceStartData;
        // The runners' tickets and the event's bonuses come from it.
        if (start != null) CreateRaceData(start);
        CreatePlayerConfigData();
        if (start != null)
        {
            RivalConfigureArray = [.. start.CourseRivalDatas.Select(static rival => new RivalConfigData(rival))];
            CreateEnemySpawnData(start);
        }
        SupportItemArray = [.. MngInventoryData.ItemDataList.Where(static item => item.ItemType == ITEM_TYPE.SUPPORT)
            .OrderBy(static item => item.ItemSortId)];
        // The rivals must be in place before this line, as they decide both the branch and the
        // free lanes. Beside rivals the player gets the free lane with the highest number: with
        // rivals on 4 and 2 that is 3. If all four are held, the present value stays.
        PlayerBelongLane = IsSoloRace ? RandomUtils.Range(1, LaneCount + 1) : Lanes.LastOrDefault(IsFreeLane, PlayerBelongLane);
        SetupProbability();
        IsReady = true;
    }

    /// <summary>
    /// The arrays of an earlier race are replaced, so no rivals or boxes remain. Race flags and
    /// probabilities are not touched here.
    /// </summary>
    public void SetupJudgementConfig(int spawnId, JudgmentEnemyData enemy)
    {
        CreatePlayerConfigData();
        (EnemySpawnArray, RivalConfigureArray, ItemBoxArray) = ([new EnemySpawnData(spawnId, enemy)], [], []);
        PlayerBelongLane = 1;
        IsReady = true;
    }

    /// <summary>A rival on that lane takes the one that becomes free.</summary>
    public void ChangePlayerLane(int lane)
    {
        if (lane < 1) return;
        // The rival must get the player's old lane before that is overwritten. With the player on
        // 2 and a rival on 4, a change to 4 puts the rival on 2 and the player on 4.
        foreach (var rival in RivalConfigureArray.Where(rival => rival.Lane == lane)) rival.Lane = PlayerBelongLane;
        PlayerBelongLane = lane;
    }

    public void ChangEventLane(int lane) => ChangePlayerLane(lane);

    public void ChangeExclusionLane(uint[]? lanes)
    {
        // The player is moved only when the present lane is among those named; null moves nobody.
        if (lanes == null || !lanes.Contains((uint)PlayerBelongLane)) return;
        ChangePlayerLane(RandomUtils.Random([.. Lanes.Where(lane => lane != PlayerBelongLane)]));
    }

    public void PlayBgm() => MwSoundManager.PlayBGM(mPlayBgmKey, isLoop: true, useFade: false);
    public void SetAllInvincible(bool flg) => IsAllInvincible = flg;
    public void AllDestroy() => Destroy(this);

    /// <summary>
    /// A grand boss goes by the skill's judgment flag, any other boss by its boss battle flag; any
    /// value but 0 allows the skill.
    /// </summary>
    public static bool EnableBossActiveSkill(ActiveSkillMst skill) =>
        (Instance.IsGrandBoss ? skill.EnabledJudgmentBattle : skill.EnabledBossBattle) != 0;

    /// <summary>The lesson is being taught in this race.</summary>
    public bool IsSubTutorial(SUB_TUTORIAL_ID id) => StatusOf(id) == SUB_TUTORIAL_STATUS.DOING;

    /// <summary>What the lesson teaches is unlocked.</summary>
    public bool IsSystemLimit(SUB_TUTORIAL_ID id) => StatusOf(id) == SUB_TUTORIAL_STATUS.UNLOCK;

    public bool IsRaceSubTutorial() => IsSubTutorial(SUB_TUTORIAL_ID.RACE_1) || IsSubTutorial(SUB_TUTORIAL_ID.RACE_2)
        || IsSubTutorial(SUB_TUTORIAL_ID.RACE_3) || IsSubTutorial(SUB_TUTORIAL_ID.SKILL);

    static IEnumerable<int> Lanes => Enumerable.Range(1, LaneCount);

    bool IsFreeLane(int lane) => !Array.Exists(RivalConfigureArray, rival => rival.Lane == lane);

    /// <summary>
    /// The first question about a lesson stores its status, and later ones get the stored value
    /// even if the lesson has moved on since. SetupProbability asks about RACE_1, which fixes that
    /// one during setup.
    /// </summary>
    SUB_TUTORIAL_STATUS StatusOf(SUB_TUTORIAL_ID id) =>
        mSubTutorialTable.TryGetValue(id, out var status) ? status : mSubTutorialTable[id] = id.GetStatus();

    void CreateRaceData(RaceStartDataWithMst start)
    {
        // One entry for a boss is enough to make this a boss race. MaxKillCount below leaves the
        // boss's group out: 12 enemies and 2 bosses give 12.
        IsBossRace = start.CourseBossDatas.Length > 0;
        MaxKillCount = start.CourseEnemyDatas.Length;
        IsGrandBoss = MngQuestData.GetCourseData(start.CourseId) is { GrandBoss: true };
        (IsCrimsonRush, BuffEventIds, ItemBoxArray) = (start.IsCrimsonRush, start.BuffEventIds, start.ItemBoxDatas);
        EventId = MngQuestData.GetSelectRaceData()?.EventId ?? 0;

        var course = MngQuestData.GetSelectCourseData();
        // The default music plays when no course is selected or the course names none.
        mPlayBgmKey = course?.Mst.BgmFilename ?? SoundDataKey.BGM_RACE01.toString();
        // Voices can be skipped only on a course that was cleared before.
        if (course is { IsClear: true } && ProductionManager.Exists) ProductionManager.TalkUI.EnableVoiceSkip();
    }

    /// <summary>The characters as they enter the race.</summary>
    public static IReadOnlyList<CharaDataWithMst> TeamCharaDatas => MngQuestData.CharaDataList.Count > 0
        ? MngQuestData.CharaDataList
        : [.. MngQuestData.SelectTeamData?.ToSortCharaDatas().OfType<CharaDataWithMst>() ?? []];

    void CreatePlayerConfigData()
    {
        var members = TeamCharaDatas;
        // With no team selected there are no positions to sort by, so the members keep their given
        // order. On this path only a lone member is the leader.
        if (MngQuestData.SelectTeamData is not { } team || members.Count <= 1)
        {
            PlayerConfigureArray = [.. members.Select(member => new PlayerConfigData(member, isLeader: members.Count == 1))];
            return;
        }
        // Places are sorted by position and matched to members by character id. The index is taken
        // before empty places are dropped, so only the character in the first place can lead: if
        // the second of three is missing, two runners remain and the first still leads.
        PlayerConfigureArray = [.. team.CharaPostionDatas.OrderBy(static place => place.position_id)
            .Select(place => members.FirstOrDefault(member => member.CharaId == place.chara_id))
            .Select(static (member, index) => member == null ? null : new PlayerConfigData(member, index == 0)).NotNull()];
    }

    void CreateEnemySpawnData(RaceStartDataWithMst start)
    {
        // The first id in the course's list serves the whole group, so all its members get the
        // same number of hp bars. A missing course row or an empty list gives 0.
        var bossId = CourseMstTable.FindRow(start.CourseId)?.BossEnemyIdList.FirstOrDefault() ?? 0;
        var lastId = start.CourseEnemyDatas.Length - 1;
        EnemySpawnArray =
        [
            .. start.CourseEnemyDatas.Select(static (enemy, index) => new EnemySpawnData(index, enemy, isBoss: false, 0)),
            .. start.CourseBossDatas.Select((enemy, index) => new EnemySpawnData(lastId + index, enemy, isBoss: true, bossId)),
        ];
    }

    void SetupProbability()
    {
        // The RACE_1 lesson makes close combat certain; otherwise the settings decide.
        CloseCombatProbability = IsSubTutorial(SUB_TUTORIAL_ID.RACE_1) ? Always : mSettings.CloseCombatProbability;
        // RACE1 rules the burst out and RACE2 forces it, so the configured rate counts only
        // outside these two tutorials.
        SpiritburstProbability = MngTutorialData.TutorialId switch
        {
            TUTORIAL_ID.RACE1 => 0f,
            TUTORIAL_ID.RACE2 => Always,
            _ => ConfigKey.RACE_SPIRITBURST_RATE.ToIntOrDefault(0),
        };
        IsNotSkillCancelSystem = MngTutorialData.TutorialId == TUTORIAL_ID.RACE2;
    }
}
