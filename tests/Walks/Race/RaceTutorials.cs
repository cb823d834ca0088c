/*
 * Walks through the races that teach the game. The two tutorial races share a base: Begin stores
 * the step and starts its course, Teach waits for a control and taps it, and End sees the step
 * passed. Their lessons must be met in the order in which the race gives them. RaceLessons stands
 * apart: it locks four smaller lessons, runs a course for each and checks that the result has
 * closed them.
 */
using Velda.Race;

namespace Velda.Walks;

/// <summary>Base of the two races of the tutorial.</summary>
abstract class TutorialRaceWalk : RaceWalk
{
    protected override void Prepare(Player player, Holdings holdings) => FormTeam(player, holdings);

    protected void Begin(TUTORIAL_ID step)
    {
        // The step is stored before Start, so that the race opens as a tutorial, which the
        // assertion below confirms.
        ChangeStored((player, _) => player.Profile.tutorial_id = (byte)step);
        Start(Tables.TutorialRaces[step].CourseId);
        Assert.True(ProductionManager.CollectionSystem.IsTutorial);
    }

    protected void Teach(string name, string control)
    {
        Look(name, 1);
        // The control may not be ready when the lesson begins, so the taps go on until it can be
        // touched. Only then is its picture taken and the control used.
        Until(() => CanTap(control), 20, KeepTapping);
        Look($"{name}-focus");
        Tap(control);
    }

    protected void End(TUTORIAL_ID step)
    {
        RunOut(KeepTapping);
        // The stored step must have moved past this one. The comparison is for greater, so it does
        // not matter how far it moved.
        Until(() => Stored.Profile.tutorial_id > (byte)step);
        Assert.Equal(1, Team.RankNum);
    }
}

/// <summary>Attack, skill and item.</summary>
sealed class RaceTutorialFirst : TutorialRaceWalk
{
    protected override void Play()
    {
        Begin(TUTORIAL_ID.RACE1);
        // Back opens the menu, where giving up must be barred in a tutorial, and a second Back
        // closes it again.
        Back();
        Look("menu");
        Assert.False(CanTap("MenuDialog/Frame/Window/GiveUp"));
        Back();
        Until(() => NavigationUI.IsPlaying);
        Look("attack", 1);
        UntilSays("OK", 20, KeepTapping);
        Look("help");
        TapText("OK");
        UntilSays("スキルを使って", 30, KeepTapping);
        Teach("skill", "Display/Skill1");
        UntilSays("手当て", 30, KeepTapping);
        // With a healer in the team nobody may be hurt by now.
        foreach (var member in Team.GetPlayerList()) member.BattleParam.OnHeal(member.BattleParam.MaxHp);
        Teach("item", "Display/Item");
        Look("bag", 1);
        Tap("Bottom/First/Icon");
        Look("use", 1);
        Tap("UseDialog/Frame/Window/Yes");
        End(TUTORIAL_ID.RACE1);
    }
}

/// <summary>Swap and burst.</summary>
sealed class RaceTutorialSecond : TutorialRaceWalk
{
    protected override void Play()
    {
        Begin(TUTORIAL_ID.RACE2);
        // Remembered before the swap, whose success is seen only by the runner being somebody
        // else.
        var leader = Runner;
        UntilSays("ひとりで走りぬく");
        Teach("swap", "Display/Sub1");
        Until(() => Runner != leader);
        UntilSays("強敵がいます", 60, KeepTapping);
        UntilSays("ダメージの多さ", 60, KeepTapping);
        Look("boss", 1);
        UntilSays("これがスピリットバースト", 60, KeepTapping);
        Look("burst", 1);
        End(TUTORIAL_ID.RACE2);

        // Her wounds show again, but nobody strikes her any more.
        Until(() => !Runner.IsSpiritBurst);
        Assert.False(Shows("Hud/Caution"));
    }
}

/// <summary>Four later races open with a picture, and their lessons are over with the result.</summary>
sealed class RaceLessons : RaceWalk
{
    protected override void Prepare(Player player, Holdings holdings)
    {
        player.Courses[1010101] = player.Courses[1010102] = new("000", 1, 60_000);
        var digits = player.Profile.sub_tutorial_id.ToCharArray();
        // The stored text has one character for each lesson, at the index of its enum value. Only
        // the four lessons under test are locked, and the rest keep their state.
        foreach (var (lesson, _) in s_lessons) digits[(int)lesson] = Lessons.All(SUB_TUTORIAL_STATUS.LOCK)[0];
        player.Profile.sub_tutorial_id = new(digits);
    }

    static readonly (SUB_TUTORIAL_ID Lesson, uint Course)[] s_lessons =
        [(SUB_TUTORIAL_ID.RACE_ITEM, 1010103), (SUB_TUTORIAL_ID.RACE_1, 1010201), (SUB_TUTORIAL_ID.RACE_2, 1010202),
            (SUB_TUTORIAL_ID.SKILL, 1010203)];

    protected override void Play()
    {
        GrowTo(18);
        foreach (var (lesson, course) in s_lessons)
        {
            Start(course);
            // The picture must come up within 2 of the start, before anything is tapped that could
            // pass it by.
            Until(() => NavigationUI.IsPlaying, 2);
            Look(lesson.ToString(), 1);
            // Two of the lessons teach something that happens on the way, a duel and a broken
            // charge. The race is played up to that point before it is run out, so a race without
            // it fails here.
            if (lesson == SUB_TUTORIAL_ID.RACE_1) Until("Duel/Guide", 20, KeepTapping);
            if (lesson == SUB_TUTORIAL_ID.RACE_2)
                Until(() => Runner.BattleTarget is EnemyCharacter { IsChargeBreak: true }, 20, KeepTapping);
            RunOut(KeepTapping);
            Finish();
            // Asked only after Finish, as it is the stored result that closes the lesson.
            Assert.True(Lessons.IsOver(Stored, lesson));
        }
    }
}
