/*
 * Two walks drive the skill test scene. The first goes through its buttons and keys: it sets up
 * the ground and the figures, plays one skill for each side and narrows the list to one id. The
 * second skips the buttons and calls the selector's callback for each row of the skill table. Both
 * take it as the end of a skill when all figures play "wait", which they read from the same static
 * property.
 */
using Velda.SkillManagerTest;

namespace Velda.Walks;

/// <summary>Other fighters on another ground, a special skill with its cut-in and a pause, an enemy's skill, and a range of ids.</summary>
sealed class DevSkills : DevWalk
{
    protected override string FirstScene => SceneName.SkillTestScene;

    /// <summary>
    /// With no figures in the scene this is true, as All is on an empty sequence. A figure without
    /// a main skeleton yields null and so counts as not waiting.
    /// </summary>
    public static bool AllWait => Scene.FindComponents<CharacterArmat>().All(figure => figure.GetMainSkeleton()?.MotionName == "wait");

    protected override void Play()
    {
        Look("stage");
        SetTheStage();
        TapText("カード演出を\nスキップする");
        TapText("Slayer\nskills");
        Tap("Skills/Item0");
        Until("Screen/CutIn");
        Look("cut-in");
        Press(Key.Two);
        Wait(8);
        Assert.True(Shows("Screen/CutIn"));
        Press(Key.One);
        LookAtMotion("special", 5);
        Until(() => AllWait);

        Wait(2);
        TapText("Enemy\nskills");
        Tap("Skills/Item0");
        // First some figure has to leave "wait"; otherwise the later wait for rest could pass
        // before the skill has begun.
        Until(() => !AllWait);
        LookAtMotion("enemy", 2);
        Until(() => AllWait);
        Assert.NotEqual("0F", Text("Timer/Frames"));

        // The highest id as lower bound leaves a single row in the range, which Assert.Single
        // relies on.
        var last = ActiveSkillMstTable.Instance.Max(row => row.ActiveSkillId);
        TapText("Skill range");
        Retype(Find("Range/Min"), $"{last}");
        TapText("Id range");
        Look("range");
        Tap("Range/Ok");
        Assert.Equal(last, Assert.Single(Find<SkillCheckSkillSelector>().SlayerSkillList)!.ActiveSkillId);
    }

    void SetTheStage()
    {
        TapText("Characters");
        Tap("Characters/Item2");
        Wait(2);
        TapText("Enemy");
        Pick("Characters/List", "茨の薔薇");
        Look("characters");
        TapText("Background");
        TapText("10000002");
        TapText("Numbers");
        TapText("Rivals 3");
        TapText("Enemies 2\nNear");
        var near = Find("Figures/6").Transform.LocalPosition.X;
        TapText("Enemies 2\nFar");
        Assert.Equal(near + 1, Find("Figures/6").Transform.LocalPosition.X, 0.01f);
        Look("numbers");
        Tap("Numbers/Ok");
    }
}

/// <summary>Every skill of the table comes to its end without an error.</summary>
sealed class DevSkillsAll : DevWalk
{
    protected override string FirstScene => SceneName.SkillTestScene;

    protected override void Play()
    {
        var skills = Find<SkillCheckSkillSelector>();
        foreach (var skill in ActiveSkillMstTable.Instance)
        {
            skills.OnReleased!(skill.ActiveSkillId, SKILL_TYPE.Slayer);
            Wait(0.5f);
            var frames = "";
            // The left side is read before the assignment, so each poll compares the previous text
            // with the present one. "" against "12F" fails, "12F" against "12F" passes once the
            // figures rest too.
            Until(() => frames == (frames = Text("Timer/Frames")) && DevSkills.AllWait, what: $"the end of {skill.ActiveSkillId}");
        }
    }
}
