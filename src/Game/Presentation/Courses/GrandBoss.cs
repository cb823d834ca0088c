namespace Velda;

/// <summary>What comes before the course of a grand boss, whom one grand slayer faces alone.</summary>
public static class GrandBoss
{
    /// <summary>The grand slayers who are at home.</summary>
    public static List<CharaDataWithMst> FindEligible() =>
        [.. MngCharaData.List.Where(static chara => chara.IsGrandSlayer && !MngExpeditionData.IsExpedition(chara.CharaId))];

    /// <summary>Goes on when somebody can go, the stamina is enough, and the player has said yes once more.</summary>
    public static void Confirm(CourseDataWithMst? course, Action onYes)
    {
        if (FindEligible().Count == 0) SayNobodyCanGo();
        else StaminaCheck.Check(course, () => AskOnceMore(onYes), null);
    }

    static void SayNobodyCanGo() =>
        Dialog.Tell(SystemTextKey.Quest_GrandBoss_NoGrandSlayer_Dialog_Title, SystemTextKey.Quest_GrandBoss_NoGrandSlayer_Dialog_Message);

    static void AskOnceMore(Action onYes) =>
        Dialog.Ask(SystemTextKey.Quest_GrandBoss_LastConfirm_Dialog_Title, SystemTextKey.Quest_GrandBoss_LastConfirm_Dialog_Message, onYes);
}
