/*
 * Brings a walk to the result scene without playing a race: StartRace and EndRace send the
 * requests, and OpenResult loads the scene. Race does all three in a row; a walk that has to alter
 * the stored race or its report calls them itself and makes the change in between. From there
 * Hurry is the single step that HurryTo, HurryOut and UntilMap repeat until their goal is reached.
 */
namespace Velda.Walks;

/// <summary>What the walks through results share: races that are run by requests alone.</summary>
abstract class ResultWalk : MapWalk
{
    protected const uint Corvin = 10000001, Isaura = 10000002, Tamsin = 10000003;
    protected const string Hint = "Screen/Hint";

    protected static QuestResultSceneData Result => QuestResultSceneData.Instance;

    protected static void FormTrio(Player player, Holdings holdings)
    {
        holdings.AddCharacter(Tamsin);
        player.Teams[0].chara_postion_data = [new(1, Corvin), new(2, Isaura), new(3, Tamsin)];
        player.Profile.stamina = 200;
    }

    /// <summary>Leaves a slayer on a rung of the ladder, where the next race clears all that is left.</summary>
    protected void AlmostClear(Player player, uint charaId, uint group)
    {
        // Single throws if the slayer is missing, so one who has to be added, as FormTrio does
        // with Tamsin, must be added before this call.
        var character = player.Characters.Single(character => character.chara_id == charaId);
        var details = player.Details.Single(details => details.chara_id == charaId);
        character.title_id = group;
        details.chara_challenge_group_data = ChallengeRules.Begin(Tables, character, group);
        foreach (var challenge in details.chara_challenge_group_data.chara_challenge_data)
            challenge.is_clear_flag = challenge.is_read_flag = 1;
    }

    protected void StartRace(uint course, uint team = 1)
    {
        var (world, stage) = (CourseMap.WorldOf(course), CourseMap.StageOf(course));
        Await(ended => MngQuestData.SendGetStageList(world, ended));
        // The table's rank is one higher than the enum's value: rank 1 is sent as QUEST_RANK 0.
        Await(ended => MngQuestData.SendGetRaceList(world, stage, (QUEST_RANK)(Tables.Courses[course].Rank - 1), ended));
        Selection.SetFromCourse(course);
        Await(ended => MngQuestData.SendRaceStart(world, stage, CourseMap.RaceOf(course), course, team, null, ended));
    }

    protected void EndRace(byte place = 1, uint crimson = 0, bool escapes = false, params CutinData[] cutins)
    {
        MngQuestData.CrimsonPoint = crimson;
        // The stored race must carry the flag before the end is sent, so that it agrees with the
        // crimson values in the request.
        if (crimson > 0) ChangeStored((player, _) => player.Race!.is_crimson_flag = 1);
        RaceCharaRunResultData[] runners = [.. Stored.RaceTeam.Select(id => new RaceCharaRunResultData { chara_id = id, chara_hp = 9999 })];
        Await(ended => MngQuestData.SendRaceEnd(place, 62_050, crimson > 0, crimson, escapes ? (byte)1 : (byte)0, runners, [], cutins,
            _ => ended()));
    }

    protected void OpenResult()
    {
        SceneLoader.LoadScene(SceneName.QuestResult);
        UntilScreen(SceneName.QuestResult);
    }

    protected void Race(uint course, byte place = 1)
    {
        StartRace(course);
        EndRace(place);
        OpenResult();
    }

    /// <summary>One step of a player in a hurry.</summary>
    protected void Hurry()
    {
        // One action per step, and a dialog goes first: while one is open, neither the story nor
        // the result behind it is touched.
        if (DialogBehaviour.ExistsActiveDialog) Back();
        else if (AdvManager.IsPlaying) Read();
        else if (IsAt(SceneName.QuestResult)) TapAt(0, -480);
        Wait(0.15f);
    }

    protected void HurryTo(string path) => Until(path, 120, Hurry);

    /// <summary>Hurries back to the courses, and gives the names of the dialogs on the way.</summary>
    protected HashSet<string> HurryOut()
    {
        var dialogs = new HashSet<string>();
        Until(() => !IsAt(SceneName.QuestResult), 120, () =>
        {
            // The names are taken before Hurry acts, since that step may close the dialog. What
            // opens only after the result scene has been left is not included.
            dialogs.UnionWith(DialogBehaviour.ActiveStack.Select(dialog => dialog.Name));
            Hurry();
        });
        UntilMap();
        return dialogs;
    }

    protected void UntilMap()
    {
        UntilScreen(SceneName.StageSelect, 400, ReadAnyStory);
        // Reaching the scene is not enough: a story, a dialog or the guard can still be in the
        // way, and all three must be gone at the same moment.
        Until(() => !AdvManager.IsPlaying && !DialogBehaviour.ExistsActiveDialog && !Shows("StageSelect/Screen/Guard"), 400, Hurry);
    }

    /// <summary>Waits for a dialog, looks at it and closes it.</summary>
    protected void See(string dialog, string words = "", float after = 0.5f)
    {
        Until($"{dialog}/Frame");
        Look(dialog, after);
        Assert.True(Says(words), words);
        Tap($"{dialog}/Ok");
        Wait(0.2f);
    }

    /// <summary>
    /// Turns a request with a callback into a wait, so that requests written one after another also
    /// run one after another.
    /// </summary>
    void Await(Action<Action> begin)
    {
        var isOver = false;
        begin(() => isOver = true);
        Until(() => isOver);
    }
}
