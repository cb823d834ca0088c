namespace Velda.Walks;

/// <summary>The lesson's blow falls even when the foe is worn down just as it lets a charged skill loose.</summary>
sealed class JudgmentLessonBlow : JudgmentWalk
{
    protected override void Prepare(Player player, Holdings holdings) =>
        Lessons.Set(player, SUB_TUTORIAL_ID.JUDGMENT, SUB_TUTORIAL_STATUS.LOCK);

    protected override void Play()
    {
        GrowTo(40);
        Summon();
        Send();
        UntilFight();
        Until("ChargeBreak/Touch", 55);
        TapAt(0, 100);
        Wait(0.1f);
        Wound(Foe, 0.1f);
        Until("FeatherDialog/Frame", 20, Strike);
    }
}
