namespace Velda.Server;

/// <summary>Titles come by themselves, as soon as their deeds are done.</summary>
static class TitleRules
{
    /// <summary>The home tells of new titles, which it does only after the tutorial.</summary>
    public static void Give(GameTables tables, Player player, Holdings holdings)
    {
        if (player.Profile.tutorial_id != (byte)TUTORIAL_ID.END) return;
        foreach (var row in tables.Titles)
            if (!player.Titles.Exists(title => title.title_id == row.TitleId) && IsEarned(tables, player, row))
                holdings.Give(REWARD_TYPE.TITLE, row.TitleId, 1);
    }

    static bool IsEarned(GameTables tables, Player player, PlayerTitleMst row)
    {
        var (deed, goal) = Deeds.OfTitle(row.TitleId, row.CharaId);
        return deed switch
        {
            Deed.BecomePlayer => true,
            Deed.MeetSpirits => player.Details.Sum(static details => details.card_album_data.Length) >= goal,
            Deed.ClearStage => CourseMap.HasClearedStage(tables, player, goal),
            Deed.RaiseSlayer =>
                player.Characters.Exists(slayer => slayer.chara_id == goal && slayer.title_id >= CCharaTitle.GRAND_SLAYER_ID),
            Deed.None => false,
            _ => MissionRules.TimesOf(player, deed) >= goal,
        };
    }
}
