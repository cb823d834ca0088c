using Velda.Race;

namespace Velda.Walks;

/// <summary>Base of the walks that run races. They begin a race from anywhere, without the map.</summary>
abstract class RaceWalk : Walk
{
    protected const uint FirstCourse = 1010101, FirstBoss = 1010303, BossWithEscorts = 1020303, GrandBoss = 1090201;

    protected static ProductionManager Director => ProductionManager.Instance;
    protected static CharacterManager Cast => ProductionManager.CharacterManager;
    protected static PlayerController Team => Cast.PlayerCtrl;
    protected static PlayerCharacter Runner => Team.CurPlayer!;
    protected static bool IsDecided => ProductionManager.IsGameEndCondition;

    /// <summary>Asks for a course as if all before it were won, and waits until its scene stands.</summary>
    protected void Enter(uint courseId, params UseItemData[] tickets)
    {
        ChangeStored((player, _) => Ready(player, courseId));
        var (world, stage, course) = (CourseMap.WorldOf(courseId), CourseMap.StageOf(courseId), Tables.Courses[courseId]);
        var team = course.SoloFlag != 0 ? Stored.Teams[0].chara_postion_data[0].chara_id : 1;
        var isGranted = false;
        new SingleTask
        {
            ended => MngQuestData.SendGetStageList(world, ended),
            ended => MngQuestData.SendGetRaceList(world, stage, (QUEST_RANK)course.Rank, ended),
            ended => MngQuestData.SendRaceStart(world, stage, CourseMap.RaceOf(courseId), courseId, team, tickets, ended),
        }.Play(() => isGranted = true);
        Until(() => isGranted);
        HeaderFooterManager.Instance.SetActive(false);
        SceneLoader.LoadScene(SceneName.Race);
        Until(() => ProductionManager.Exists && !IsDecided && Scene.FindComponent<RaceManager>()!.IsSameState(RACE_STATE.START));
    }

    /// <summary>Enters a course, and waits for the start signal.</summary>
    protected void Start(uint courseId)
    {
        Enter(courseId);
        Until(() => Director.IsInput, 60);
    }

    /// <summary>What a plain player does in a frame: some four taps a second, on the empty road.</summary>
    protected void KeepTapping()
    {
        TapAt(0, -150);
        Wait(0.15f);
    }

    /// <summary>Plays until the goal, the boss's fall, or the question whether to go on.</summary>
    protected void RunOut(Action? meanwhile = null, float seconds = 300) => Until(() => IsDecided || IsWipedOut, seconds, () =>
    {
        if (NavigationUI.IsPlaying) TapAt(0, 0);
        meanwhile?.Invoke();
    });

    protected static bool IsWipedOut => DialogBehaviour.ExistsActiveDialog && Array.TrueForAll(Team.GetPlayerList(), member => member.IsDead);

    /// <summary>Goes home from wherever the race stands.</summary>
    protected void Leave()
    {
        SceneLoader.LoadScene(SceneName.Home);
        Until(() => !ProductionManager.Exists);
        EnterHome();
    }

    void Ready(Player player, uint courseId)
    {
        player.Profile.stamina = 50;
        foreach (var character in player.Characters) character.chara_condition = 0;
        if (CourseMap.StatusOf(Tables, player, Tables.Courses[courseId]) > QUEST_STATUS.NO_OPEN) return;
        foreach (var other in Tables.Courses.Where(row => row.CourseId != courseId)) player.Courses.TryAdd(other.CourseId, new("000", 1, 60_000));
    }
}
