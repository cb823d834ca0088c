/*
 * Walks through the challenge pages of the slayer room, reached from the room's menu or from the
 * map. Prepare puts slayers into a chosen challenge group before the first log-in, and Play then
 * checks what pages, course lists and dialogs show for it. ChallengeWalk holds the shared steps;
 * ChallengeInRoom follows challenges to their courses and back, and ChallengeFromMap turns the
 * pages.
 */
using System.Numerics;

namespace Velda.Walks;

/// <summary>What the walks through challenges share.</summary>
abstract class ChallengeWalk : RoomWalk
{
    /// <summary>The page in the middle.</summary>
    protected SlayerRoomChallengeUI Page =>
        FindAll("Pages").Single().GetComponentsInChildren<SlayerRoomChallengeUI>().MinBy(page => MathF.Abs(page.Transform.Position.X))!;

    protected void UntilPage() => UntilFree("Head/Title");

    /// <summary>
    /// Faded-out rows are skipped, and Single fails the walk if the words fit no row or more than
    /// one.
    /// </summary>
    protected void Try(string words) => Tap(Page.Node.GetComponentsInChildren<SlayerRoomChallengeItem>()
        .Single(row => row.Alpha > 0 && row.Node.GetComponentInChildren<Label>()!.Text.Contains(words)).Transform.Find("Try")!.Node);

    /// <summary>
    /// Title and challenge data are set together, so that they belong to the same group. The player
    /// must already have the character and its details, or Single throws.
    /// </summary>
    protected void Climb(Player player, uint charaId, uint group)
    {
        var character = player.Characters.Single(character => character.chara_id == charaId);
        character.title_id = group;
        player.Details.Single(details => details.chara_id == charaId).chara_challenge_group_data =
            ChallengeRules.Begin(Tables, character, group);
    }
}

/// <summary>From the room's challenges to their courses, and back.</summary>
sealed class ChallengeInRoom : ChallengeWalk
{
    /// <summary>
    /// Gives the player's own object, not a copy, so a count set on it changes the player.
    /// </summary>
    static CharaChallengeData Ghosts(Player player) =>
        player.Details.Single(details => details.chara_id == Corvin).chara_challenge_group_data.chara_challenge_data[1];

    /// <summary>
    /// The count of 2 is what the course list has to show as "2体". Isaura's group is one whose
    /// challenges have no open course yet, for the two dialogs at the end.
    /// </summary>
    protected override void Prepare(Player player, Holdings holdings)
    {
        Climb(player, Isaura, 3);
        Ghosts(player).now_count = 2;
    }

    protected override void Play()
    {
        OpenSelection();
        EnterRoom(Corvin);
        Tap("Menu/Trial/Button");
        UntilPage();
        Look("one");
        // Entered from a room there is just this slayer's page, so no arrow leads on.
        Assert.False(Shows("Arrows/Right"));

        // The refusal holds for one request: the first try must end in a dialog, and the second
        // must reach the map.
        RefuseNext(FUNCTIONS.GET_COURSE_DATA);
        Try("1着");
        Until(() => DialogBehaviour.ExistsActiveDialog);
        CloseDialog();
        Try("1着");
        VisitTeam();
        UntilPage();

        Try("倒す");
        UntilFree("Courses/Body");
        Assert.True(Says("2体"));
        Look("enemy");
        Tap("Courses/Body");
        // The count changes on the server while the player is away from the list. The list must
        // show 4 when it reopens, which proves that it isn't still using the 2 from before.
        ChangeStored((player, _) => Ghosts(player).now_count = 4);
        VisitTeam();
        UntilFree("Courses/Body");
        Look("reopened");
        Assert.True(Says("4体"));
        Back();
        UntilPage();
        Look("again");
        BackToMenu();

        Back();
        UntilFree("SlayerSelect/Foot/Decide");
        EnterRoom(Isaura);
        Tap("Menu/Trial/Button");
        UntilPage();
        // Both challenges are closed for Isaura, but each gives a reason of its own: no course to
        // attempt, or none where the enemy appears.
        Try("1着");
        UntilSays("挑めるコースが、まだありません");
        Look("closed");
        CloseDialog();
        Try("倒す");
        UntilSays("出会えるコースが、まだありません");
        Look("nowhere");
    }

    /// <summary>The map may have news for the player first.</summary>
    void VisitTeam()
    {
        UntilScreen(SceneName.StageSelect);
        // Waits before the first look and after each dialog, since the next one needs a moment to
        // open.
        for (Wait(2); DialogBehaviour.ExistsActiveDialog; Wait(1)) CloseDialog();
        Assert.True(Says("城門前・はじまりの夜") && Says("出発"));
        Back();
        UntilScreen(SceneName.SlayerRoom);
    }
}

/// <summary>From the map the list pages through everybody, without end.</summary>
sealed class ChallengeFromMap : ChallengeWalk
{
    protected override void Prepare(Player player, Holdings holdings)
    {
        holdings.Give(REWARD_TYPE.CHARACTER, 10000003, 1);
        Climb(player, Isaura, 10);
    }

    protected override void Play()
    {
        SceneLoader.LoadScene(SceneName.StageSelect);
        Until(() => CanTap("Buttons/Challenge") && IsSettled, 60, GoOn);
        Tap("Buttons/Challenge");
        Until("CharaSelectDialog");
        Wait(1);
        Tap(Find("CharaSelectDialog").GetComponentsInChildren<CharaScrollItemUI>().First(cell => cell.Index == 0));
        UntilScreen(SceneName.SlayerRoom);
        UntilPage();
        // Four looks at three slayers: a, b, c and a again. The fourth tap on the arrow then
        // leaves b in the middle.
        var seen = new List<uint>();
        for (var turns = 0; turns < 4; turns++)
        {
            seen.Add(Page.CharaId);
            // Only Isaura was lifted to group 10, so her page alone may show the mark for being
            // done.
            Assert.Equal(Page.CharaId == Isaura, CanSee(Page, "Window/Done"));
            Look($"page {turns}");
            Tap("Arrows/Right");
            Wait(1);
        }
        // Three different slayers, and the fourth page equals the first: the list has gone round.
        Assert.Equal((3, seen[0]), (seen.Distinct().Count(), seen[3]));
        // A drag to the right brings the previous page, from b back to a, which is seen[0].
        Drag(new Vector2(-150, 280), new Vector2(100, 280));
        LookAtMotion("turn", 0.6f, 6);
        Wait(1);
        Assert.Equal(seen[0], Page.CharaId);
        Back();
        UntilScreen(SceneName.StageSelect);
        EnterRoomFromSupport();
    }

    /// <summary>The footer leads to the choice of a slayer, not back to these challenges.</summary>
    void EnterRoomFromSupport()
    {
        Tap("Footer/Formation");
        UntilScreen(SceneName.CharaDeck);
        Tap("Top/Support");
        UntilFree("Top/Rely");
        Tap("Footer/Slayer");
        UntilFree("SlayerSelect/Foot/Decide");
    }

    /// <summary>
    /// Looks at the whole chain of parents: a node that is on under a hidden parent doesn't count
    /// as seen.
    /// </summary>
    static bool CanSee(SlayerRoomChallengeUI page, string path) => page.Transform.Find(path)!.Node.ActiveInHierarchy;
}
