/*
 * Builds the state of a new player in memory and hands out the rewards tied to steps of the
 * tutorial. Create first fills a bare Player, then lets Holdings and the team and expedition rules
 * work on that same object, so its lists and teams must be there before them. The characters have
 * to come before the teams are completed, because an empty team is filled with the player's first
 * character. SkipTutorial changes a player who exists already and uses GiveRewards for the last
 * step.
 */
namespace Velda.Server;

/// <summary>What a new player begins with.</summary>
static class Starter
{
    /// <summary>The first one leads all teams.</summary>
    static readonly uint[] s_characters = [10000001, 10000002];

    const uint Orbs = 30, Money = 10_000;
    /// <summary>
    /// Thirty days, or 2,592,000 seconds, added to the time of creation: a player made at 1,000,000
    /// gets presents that carry 3,592,000.
    /// </summary>
    const uint WelcomeSeconds = 30 * 24 * 60 * 60;

    /// <summary>They wait in the present box.</summary>
    static readonly (REWARD_TYPE Type, uint Id, uint Amount, string Message)[] s_welcome =
    [
        (REWARD_TYPE.CARD, 19901011, 1, "はじめての夜に。イザウラより。"),
        (REWARD_TYPE.ITEM, 4201001, 3, "今夜の狩りが、よいものになりますように。"),
        (REWARD_TYPE.GIFT, 302002, 1, "気になる誰かと、分けあってください。"),
        (REWARD_TYPE.MONEY, 0, 3000, "身支度をととのえるために。"),
    ];

    public static Player Create(GameTables tables, ulong id, string name, string nickname, uint now)
    {
        var player = new Player
        {
            Profile = new PlayerData
            {
                user_id = id,
                user_name = name,
                user_nickname = nickname,
                comment = tables.Setting(ConfigKey.DEFAULT_COMMENT),
                user_rank = 1,
                title_id = 1,
                icon_id = 1,
                money = Money,
                stamina = PlayerRules.StaminaAt(1),
                stamina_max = PlayerRules.StaminaAt(1),
                stamina_last_recover_time = now,
                friend_max = PlayerRules.FriendsAt(1),
                expedition_max = tables.Growth[1].ExpeditionMax,
                tutorial_id = (byte)TUTORIAL_ID.PROLOGUE,
                sub_tutorial_id = Lessons.All(SUB_TUTORIAL_STATUS.LOCK),
                active_time = now,
                billing_data = new(Orbs, 0),
            },
            Capacities = new()
            {
                [INVENTORY_TYPE.CARD] = CInitValue.CARD_INVENTORY_MAX,
                [INVENTORY_TYPE.EQUIP] = CInitValue.EQUIP_INVENTORY_MAX,
                [INVENTORY_TYPE.MATERIAL] = 9999,
                [INVENTORY_TYPE.ITEM] = 9999,
            },
            SupportDeck = [.. Enumerable.Range(1, CMaxValue.SUPPORT_CARD_MAX)
                .Select(position => new SupportCardDeckData((uint)position, 0))],
            Teams = [.. Enumerable.Range(1, CMaxValue.CHARA_TEAM_MAX).Select(team => new CharaTeamData((uint)team, 0, []))],
            Titles = [new(1, 1)],
        };
        // Each tab but NONE gets an empty list, so that a lookup by tab finds one even before the
        // first item.
        foreach (var tab in Enum.GetValues<TAB_TYPE>().Where(tab => tab != TAB_TYPE.NONE)) player.Items[tab] = [];
        ExpeditionRules.AddPlaces(player);

        var holdings = new Holdings(player, tables, now);
        foreach (var character in s_characters) holdings.AddCharacter(character);
        // Drops the marks that adding the characters may have left. The presents come later, so
        // this does not touch theirs.
        player.NewIcons.Clear();
        player.Teams[0].is_main_party = 1;
        // The teams were made without members. This puts the first character into each and makes
        // the starting characters known to each other.
        TeamRules.Complete(player);
        foreach (var (type, detail, amount, message) in s_welcome) holdings.AddPresent(type, detail, amount, message, now + WelcomeSeconds);
        return player;
    }

    /// <summary>For tests and measurements: the tutorial and all lessons count as done, and the farewell gifts are there.</summary>
    public static void SkipTutorial(Player player, GameTables tables, uint now)
    {
        // TitleRules.Give does nothing until this is END.
        player.Profile.tutorial_id = (byte)TUTORIAL_ID.END;
        player.Profile.sub_tutorial_id = Lessons.All(SUB_TUTORIAL_STATUS.UNLOCK);
        // Gives the rows of END alone, not those of the steps passed over.
        GiveRewards(new Holdings(player, tables, now), tables, TUTORIAL_ID.END);
    }

    /// <summary>What the player gets on reaching a step of the tutorial.</summary>
    public static void GiveRewards(Holdings holdings, GameTables tables, TUTORIAL_ID step)
    {
        // A step without rows gives nothing. No note is kept here of steps already rewarded, so a
        // second call passes the same rows to Give again.
        foreach (var row in tables.TutorialRewards.Where(row => row.TutorialId == step))
            holdings.Give(row.RewardType, row.DetailId, row.Amount);
    }
}
