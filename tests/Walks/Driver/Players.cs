namespace Velda.Walks;

/// <summary>Who plays a walk.</summary>
enum Who
{
    /// <summary>Has no account; the walk begins at the title.</summary>
    Nobody,
    /// <summary>Has just finished the tutorial and all lessons.</summary>
    Graduate,
    /// <summary>Has every slayer, full boxes and purses, and has won every course.</summary>
    Veteran,
}

/// <summary>Makes players by the server's own rules.</summary>
static class Players
{
    public const string Name = "ミラ";

    public static Player Create(Who who, GameTables tables, ulong id, uint now)
    {
        var player = Starter.Create(tables, id, Name, Name, now);
        Starter.SkipTutorial(player, tables, now);
        var holdings = new Holdings(player, tables, now);
        if (who == Who.Veteran) Season(player, holdings, tables);
        // The tutorial's races have earned a title, and the home has told of it.
        holdings.Give(REWARD_TYPE.TITLE, 2, 1);
        TitleRules.Give(tables, player, holdings);
        player.NewTitles.Clear();
        return player;
    }

    /// <summary>Stores the player, and leaves the keys of the account on the device.</summary>
    public static void MoveIn(Database database, Player player)
    {
        var account = new Account(player.Profile.user_id, DeviceKey: "device", GameKey: "game", Code: "ABCD2345", player.ToText());
        database.Save(account);
        new UserSaveData
        {
            m_Udkey = account.DeviceKey,
            m_Gdkey = account.GameKey,
            m_UserCode = account.Code,
            m_IsOpMovieEnd = true
        }.Save();
    }

    static void Season(Player player, Holdings holdings, GameTables tables)
    {
        foreach (var slayer in tables.Characters.Where(row => row.CharaId < 20000000))
            holdings.Give(REWARD_TYPE.CHARACTER, slayer.CharaId, 1);
        Fill(REWARD_TYPE.CARD, [.. tables.Cards.Select(row => row.CardId)], player.Capacities[INVENTORY_TYPE.CARD] - player.Cards.Count);
        Fill(REWARD_TYPE.EQUIP, [.. tables.Equipment.Select(row => row.EquipId)],
            player.Capacities[INVENTORY_TYPE.EQUIP] - player.Equipment.Count);
        foreach (var item in tables.Items) holdings.Give(REWARD_TYPE.ITEM, item.ItemId, 20);
        foreach (var material in tables.Materials) holdings.Give(REWARD_TYPE.MATERIAL, material.MaterialId, 99);
        foreach (var gift in tables.Gifts.Where(row => row.EventId == 0)) holdings.Give(REWARD_TYPE.GIFT, gift.ItemId, 10);
        holdings.Give(REWARD_TYPE.MONEY, 0, 5_000_000);
        foreach (var purse in new[] { REWARD_TYPE.BILLING_POINT, REWARD_TYPE.ORB_PIECES,
            REWARD_TYPE.CRIMSON_POINT, REWARD_TYPE.PHANTOM_POINT })
            holdings.Give(purse, 0, 5000);
        foreach (var course in tables.Courses) player.Courses[course.CourseId] = new CourseRecord("100", 1, 60_000);
        player.ToldExpeditions.UnionWith(tables.Expeditions.Select(row => row.ExpeditionId));
        player.NewIcons.Clear();
        new MissionRules(tables, player, WalkClock.Beginning).MarkTold(isAtHome: false);

        void Fill(REWARD_TYPE type, uint[] ids, long room)
        {
            for (var i = 0; i < room; i++) holdings.Give(type, ids[i * 31 % ids.Length], 1);
        }
    }
}
