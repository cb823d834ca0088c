/*
 * Plays rushes inside real races. RunIntoRush lets the race run by itself until the rush begins; a
 * walk then cuts in its own way until a result exists, and RunOnAndCollect takes the race to its
 * goal and compares the points paid. RushLesson follows the lessons step by step, while RushHands
 * tries a bomb, a late stroke, no cuts and random strokes.
 */
using System.Numerics;
using CrimsonRush;
using Velda.Race;

namespace Velda.Walks;

/// <summary>Base of the walks that go into a crimson rush.</summary>
abstract class RushWalk : RaceWalk
{
    protected const uint Course = 1010301;

    protected static CrimsonRushRoot Rush => CrimsonRushRoot.Instance;
    /// <summary>
    /// Each read builds a new array from the crimsons active at that moment, so two reads in a row
    /// may differ in length and order.
    /// </summary>
    protected static BasicCrimson[] Cuttable => [.. Rush.Crimsons.ActiveCrimsons.Where(crimson => !crimson.IsInvincible)];
    protected static bool IsOver => Rush.Result != null;
    protected override bool MeetsRushes => true;

    protected override void Prepare(Player player, Holdings holdings) => Grow(player, 40);

    protected void RunIntoRush()
    {
        SetAuto(true);
        // The race plays itself only as far as the rush; from there on the walk has the pointer.
        Start(Course);
        Until(() => Director.IsCrimsonRush, 90, ReadOn);
        SetAuto(false);
        Until(() => Shows("CrimsonRush/Screen/Display"));
    }

    /// <summary>
    /// Scales a crimson's middle to the units that Drag takes: (1, 0.5) becomes (102.4, 51.2).
    /// </summary>
    protected static Vector2 PlaceOf(CrimsonBase crimson) => crimson.Middle * 102.4f;

    /// <summary>One through each that can be cut, where it is when its turn comes.</summary>
    public static IEnumerable<(Vector2 From, Vector2 To)> Strokes =>
        Cuttable.Select(crimson => (PlaceOf(crimson) - new Vector2(70, 30), PlaceOf(crimson) + new Vector2(70, 30)));

    protected void CutAll()
    {
        // The crimsons are listed once, when the loop starts, but each place is worked out only
        // when its turn comes, after the drags before it. One that appears meanwhile has to wait
        // for the next call.
        foreach (var (from, to) in Strokes) Drag(from, to, 0.07f);
    }

    /// <summary>The race goes on to its goal, and the result pays what the rush has shown.</summary>
    protected void RunOnAndCollect()
    {
        // Needs a finished rush, as Result is null until then. Both numbers are taken before the
        // race goes on: 1200 stored and a score of 300 must give 1500 at the end.
        var (before, score) = (Stored.Profile.crimson_point, (uint)Rush.Result!.Value.Score);
        var (place, hp) = (Runner.Position, Runner.BattleParam.Hp);
        Until(() => !Director.IsCrimsonRush, 30, ReadOn);
        // The runner must come back at the same place and with the same hp as when the rush ended.
        Assert.Equal((place, hp), (Runner.Position, Runner.BattleParam.Hp));
        Look("back", 0.3f);
        RunOut();
        UntilScreen(SceneName.QuestResult);
        Assert.Equal((before + score, score), (Stored.Profile.crimson_point, MngQuestData.CrimsonPoint));
    }
}

/// <summary>The first rush, with its four lessons and a boss that is beaten.</summary>
sealed class RushLesson : RushWalk
{
    protected override void Prepare(Player player, Holdings holdings)
    {
        base.Prepare(player, holdings);
        // Locks the lesson again after the common preparation so that it plays here; the last line
        // of Play checks that it is over.
        Lessons.Set(player, SUB_TUTORIAL_ID.RACE_3, SUB_TUTORIAL_STATUS.LOCK);
    }

    protected override void Play()
    {
        RunIntoRush();
        Look("wave", 0.3f);
        UntilSays("紅月の夢", meanwhile: ReadOn);
        Look("slash");
        Until(() => !NavigationUI.IsPlaying, 30, ReadOn);
        Wait(5);
        Look("cursor");

        // A single jump of the pointer across all three.
        var (first, last) = (PlaceOf(Cuttable[0]), PlaceOf(Cuttable[^1]));
        // Starts a quarter of the distance before the first and ends a quarter beyond the last:
        // with crimsons at x = -200 and 200 it goes from -300 to 300. A combo of 3 in 0.01 s needs
        // cuts along the whole line, not just where the pointer is seen.
        Drag(first - (last - first) / 4, last + (last - first) / 4, 0.01f);
        Assert.Equal(3, Rush.Score.Combo);
        LookAtMotion("cut", 1.2f);
        UntilSays("これが", meanwhile: ReadOn);
        Look("gauge");
        // Waits for the boss alone on the field with its lesson showing. Until then lessons are
        // read and waves cut, but once only the boss can be cut the strokes stop, so that it lives
        // for the steps below.
        Until(() => Rush.Crimsons.ActiveCrimsons is [{ IsBoss: true }] && NavigationUI.IsPlaying, 90, () =>
        {
            if (NavigationUI.IsPlaying) ReadOn();
            else if (Cuttable is not [{ IsBoss: true }]) CutAll();
        });
        Look("boss");
        Until(() => !NavigationUI.IsPlaying, 30, ReadOn);
        Wait(0.5f);
        Drag(new(-100, -100), new(220, 120), 0.2f, () => Look("boss cut", 0));
        Until(() => IsOver, 30, CutAll);
        Assert.True(Rush.Score.KillBossRemainTime > 0);
        LookAtMotion("finish", 2);
        Until("RushResult/Frame");
        Look("result");
        Tap("RushResult/Frame/Window/Ok");
        Until("CrimsonCutIn");
        Look("great", 0.7f);
        RunOnAndCollect();
        Assert.True(Lessons.IsOver(Stored, SUB_TUTORIAL_ID.RACE_3));
    }
}

/// <summary>Rushes end however the player behaves.</summary>
sealed class RushHands : RushWalk
{
    protected override void Prepare(Player player, Holdings holdings)
    {
        base.Prepare(player, holdings);
        player.Courses[Course] = new("000", 1, 60_000);
    }

    protected override void Play()
    {
        RunIntoRush();
        Until(() => Array.Exists(Cuttable, crimson => crimson is BombCrimson));
        Look("bomb", 0.4f);
        var bomb = PlaceOf(Array.Find(Cuttable, crimson => crimson is BombCrimson)!);
        Drag(bomb - new Vector2(20, 0), bomb + new Vector2(20, 0), 0.05f);
        LookAtMotion("blast", 1.4f);
        // The stroke is only 40 units long, so a combo above 1 speaks for the blast having taken
        // others along.
        Assert.True(Rush.Score.MaxCombo > 1);
        Until("Display/CountDown");
        Look("countdown", 0.2f);

        // In the last instant.
        Until(() => Find<CrimsonRushUITImer>().Time < 0.15f || IsOver);
        // These strokes fall into the last 0.15 s or come after the end; the rush has to finish in
        // both cases.
        CutAll();
        Until(() => IsOver);
        Tap("RushResult/Frame/Window/Ok");
        Until("Hud/Message");
        Look("poor");
        RunOnAndCollect();
        Leave();

        // Not a single stroke. The wheel's left finger passes over a crimson each time, and cuts nothing.
        RunIntoRush();
        Until(() => IsOver, 90, () =>
        {
            if (Cuttable is [var crimson, ..]) Wheel(PlaceOf(crimson) + new Vector2(130, 0), 3);
            Wait(0.3f);
        });
        Assert.Equal(0, Rush.Score.Total);
        // With a score of 0 the stored points must stay as they were.
        RunOnAndCollect();
        Leave();

        RunIntoRush();
        // The fixed seed gives the same sequence of numbers on each run. The lowest energy is
        // tracked after every stroke, because a single reading at the end could miss the dip.
        var (random, least) = (new Random(3), Rush.SlashEnergy);
        Until(() => IsOver, 90, () =>
        {
            Drag(Anywhere(), Anywhere(), random.NextSingle() * 0.2f + 0.01f);
            least = MathF.Min(least, Rush.SlashEnergy);
        });
        Assert.True(least < 1 && Rush.Score.MaxCombo > 3);
        RunOnAndCollect();

        Vector2 Anywhere() => new(random.Next(-280, 280), random.Next(-350, 300));
    }
}
