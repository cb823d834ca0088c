namespace Velda.Walks;

/// <summary>A slayer's special skill with its cut-in, then an enemy's skill.</summary>
sealed class DevSkills : Walk
{
    protected override string FirstScene => SceneName.SkillTestScene;

    protected override void Play()
    {
        TapText("Rivals: 0");
        TapText("カード演出を\nスキップする");
        Look("stage");
        foreach (var list in (string[])["Card skills", "Enemy skills"])
        {
            TapText(list);
            Tap("List/Item0");
            Until(() => !AllWait, what: "the skill");
            Look(list, after: 0.6f);
            Look(list, after: 1.2f);
            Until(() => AllWait, what: "the skill's end");
            Wait(2);
        }
    }

    static bool AllWait => Scene.FindComponents<CharacterArmat>().All(figure => figure.GetMainSkeleton()?.MotionName == "wait");
}
