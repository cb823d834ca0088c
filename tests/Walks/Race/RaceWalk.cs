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

    /// <summary>Whether the guide has explained the three assists before.</summary>
    protected virtual bool KnowsAssists => true;

    /// <summary>Every race has a crimson rush; else only that of the lesson has.</summary>
    protected virtual bool MeetsRushes => false;

    /// <summary>The injury or illness that every slayer has.</summary>
    protected virtual uint Condition => 0;

    protected override void Arrive()
    {
        base.Arrive();
        if (!KnowsAssists) return;
        foreach (var assist in Enum.GetValues<CUTIN_TYPE>()) SaveDataManager.Instance.OptionSaveData.SetFirstRaceCutinList((uint)assist);
    }

    /// <summary>Asks for a course as if all before it were won, and waits until its scene stands.</summary>
    protected void Enter(uint courseId, params UseItemData[] tickets)
    {
        ChangeStored((player, _) => Ready(player, courseId));
        var course = Tables.Courses[courseId];
        Depart(course, course.SoloFlag != 0 ? Stored.Teams[0].chara_postion_data[0].chara_id : 1, tickets);
        Until(() => IsIn(RACE_STATE.START));
    }

    public static bool IsIn(RACE_STATE state) => Scene.FindComponent<RaceManager>()?.IsSameState(state) == true;

    /// <summary>Does what the map does when a team sets out.</summary>
    public static void Depart(CourseMst course, uint team, UseItemData[] tickets)
    {
        var (id, world, stage) = (course.CourseId, CourseMap.WorldOf(course.CourseId), CourseMap.StageOf(course.CourseId));
        new SingleTask
        {
            ended => MngQuestData.SendGetStageList(world, ended),
            ended => MngQuestData.SendGetRaceList(world, stage, (QUEST_RANK)(course.Rank - 1), ended),
            ended => MngQuestData.SendRaceStart(world, stage, CourseMap.RaceOf(id), id, team, tickets, ended),
        }.Play(() =>
        {
            HeaderFooterManager.Instance.SetActive(false);
            SceneLoader.LoadScene(SceneName.Race);
        });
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
        if (NavigationUI.IsPlaying) ReadOn();
        else TapAt(0, -150);
        Wait(0.15f);
    }

    /// <summary>Saves the taps for the enemies, and so keeps in stride.</summary>
    protected void TapInFights()
    {
        if (Runner.IsAliveBattleTarget) KeepTapping();
    }

    /// <summary>Turns the pages of whatever the guide shows.</summary>
    protected void ReadOn()
    {
        TryTap("RushResult/Frame/Window/Ok");
        if (NavigationUI.IsPlaying && !TryTap("Arrows/Right") && !TryTap("Dialog/Close")) TapAt(-200, 300);
    }

    /// <summary>For controls that may be gone in the next frame.</summary>
    protected bool TryTap(string path)
    {
        if (!CanTap(path)) return false;
        TapAt(PlaceOf(path).X, PlaceOf(path).Y);
        return true;
    }

    /// <summary>Plays until the goal, the boss's fall, or the question whether to go on.</summary>
    protected void RunOut(Action? meanwhile = null, float seconds = 300) => Until(() => IsDecided || IsWipedOut, seconds, () =>
    {
        ReadOn();
        meanwhile?.Invoke();
    });

    protected static bool IsWipedOut =>
        DialogBehaviour.ExistsActiveDialog && !Shows("MenuDialog/Frame/Window")
            && Array.TrueForAll(Team.GetPlayerList(), member => member.IsDead);

    /// <summary>Goes home from wherever the race stands.</summary>
    protected void Leave()
    {
        SceneLoader.LoadScene(SceneName.Home);
        Until(() => !ProductionManager.Exists);
        EnterHome();
    }

    /// <summary>Plays the end of a decided race, or gives a lost one up, and goes home when the curtain falls.</summary>
    protected void Finish()
    {
        Until(() => ProductionManager.IsGameEnd && Shows("Screen/Curtain"), 60, () =>
        {
            if (!TryTap("Continue/Frame/Window/No") && !TryTap("Window/Center") && !TryTap("Window/Yes")) ReadOn();
        });
        Leave();
    }

    /// <summary>Three slayers run in the first team.</summary>
    public static void FormTeam(Player player, Holdings holdings)
    {
        holdings.AddCharacter(10000005);
        TeamRules.SetMembers(player.Teams[0], player.Characters.Take(3).Select(character => character.chara_id));
        TeamRules.Acquaint(player);
    }

    /// <summary>Makes every slayer, with the card that it began with, as strong as those for whom a level is made.</summary>
    protected void GrowTo(uint level) => ChangeStored((player, _) => Grow(player, level));

    public static void Grow(Player player, uint level)
    {
        var (par, fresh, start) = (new RaceRules.Par(level), new RaceRules.Par(13), CharacterRules.Create(0, 0));
        foreach (var character in player.Characters)
        {
            character.chara_hp = character.chara_hp_max = (uint)par.Hp;
            character.chara_attack = (uint)Math.Max(1, start.chara_attack + par.Attack - fresh.Attack);
            character.chara_defense = (uint)Math.Max(1, start.chara_defense + par.Defense - fresh.Defense);
        }
    }

    protected static void SetAuto(bool isOn) => SaveDataManager.Instance.OptionSaveData.m_RaceAutoFlg = isOn;

    void Ready(Player player, uint courseId)
    {
        (player.Profile.stamina, player.Profile.tower_count) = (50, 1);
        (player.RacesSinceRush, player.RacesSinceJudgment) = (MeetsRushes ? 4 : 0, 0);
        foreach (var team in Tables.EventTeams) player.EventTeams.TryAdd(team.EventId, team.TeamId);
        foreach (var character in player.Characters)
        {
            character.chara_condition = (byte)Condition;
            character.last_condition_time = (uint)WalkClock.Beginning.ToUnixTimeSeconds();
            character.title_id = Math.Max(character.title_id, Tables.Courses[courseId].TargetCharaTitleId);
        }
        if (CourseMap.StatusOf(Tables, player, Tables.Courses[courseId]) > QUEST_STATUS.NO_OPEN) return;
        foreach (var other in Tables.Courses.Where(row => row.CourseId != courseId))
            player.Courses.TryAdd(other.CourseId, new("000", 1, 60_000));
    }
}
