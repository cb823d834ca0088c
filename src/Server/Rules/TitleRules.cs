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
        var (deed, goal) = TitleDeeds.Of(row.TitleId, row.CharaId);
        return deed switch
        {
            TitleDeed.Beginning => true,
            TitleDeed.Races => MissionRules.TimesOf(player, Deed.RunRace) >= goal,
            TitleDeed.Spirits => player.Details.Sum(static details => details.card_album_data.Length) >= goal,
            TitleDeed.Pieces => MissionRules.TimesOf(player, Deed.CreateEquipment) >= goal,
            TitleDeed.Expeditions => MissionRules.TimesOf(player, Deed.SendExpedition) >= goal,
            TitleDeed.Stage => CourseMap.HasClearedStage(tables, player, goal),
            TitleDeed.GrandSlayer =>
                player.Characters.Exists(slayer => slayer.chara_id == goal && slayer.title_id >= CCharaTitle.GRAND_SLAYER_ID),
            _ => false,
        };
    }
}
