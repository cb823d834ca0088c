namespace Velda.Server;

/// <summary>Things that missions count.</summary>
enum Deed { RunRace, CombineCard, GiveGift, SendExpedition, VisitRoom, RunGacha, CreateEquipment, ClearFirstRace }

/// <summary>Which missions there are, and how far the player is with them.</summary>
static class MissionRules
{
    const uint RankFive = 102, RankTen = 103;

    /// <summary>What each mission counts. Two follow the player's rank, which needs no counting.</summary>
    static readonly Dictionary<uint, Deed> s_deeds = new()
    {
        [1] = Deed.RunRace, [2] = Deed.RunRace, [3] = Deed.CombineCard,
        [4] = Deed.GiveGift, [5] = Deed.SendExpedition, [6] = Deed.VisitRoom,
        [101] = Deed.RunRace, [104] = Deed.CreateEquipment, [105] = Deed.ClearFirstRace,
    };

    /// <summary>The missions of the day have the lowest ids.</summary>
    public static bool IsDaily(uint mission) => mission < 100;

    public static void Count(Player player, Deed deed, uint times, int today)
    {
        foreach (var (mission, counted) in s_deeds)
            if (counted == deed)
                player.Missions[mission] = RecordOf(player, mission, today) with { Count = RecordOf(player, mission, today).Count + times };
    }

    static MissionRecord RecordOf(Player player, uint mission, int today)
    {
        var day = IsDaily(mission) ? today : 0;
        return player.Missions.TryGetValue(mission, out var record) && record.Day == day
            ? record
            : new(0, day, false, record?.IsRead ?? false, record?.IsTold ?? false);
    }

    static uint CountOf(Player player, uint mission, int today) =>
        mission is RankFive or RankTen ? player.Profile.user_rank : RecordOf(player, mission, today).Count;

    public static IEnumerable<MissionData> Open(GameTables tables, Player player, int today)
    {
        foreach (var row in tables.Missions)
        {
            var (record, count) = (RecordOf(player, row.MissionId, today), CountOf(player, row.MissionId, today));
            if (!record.IsRewarded)
                yield return new MissionData
                {
                    mission_id = row.MissionId, mission_date = (uint)record.Day,
                    is_read_flag = (byte)(record.IsRead ? IS_READ_FLAG.READ : record.IsTold ? IS_READ_FLAG.NOTICE : IS_READ_FLAG.NONE),
                    is_clear_flag = count >= row.GoalCount ? (byte)1 : (byte)0, now_count = count, goal_count = row.GoalCount,
                };
        }
    }

    public static IEnumerable<PlayerMissionMst> Cleared(GameTables tables, Player player, int today) =>
        Open(tables, player, today).Where(mission => mission.is_clear_flag == 1).Select(mission => tables.Missions[mission.mission_id]);

    public static void Close(Player player, uint mission) =>
        player.Missions[mission] = (player.Missions.GetValueOrDefault(mission) ?? new(0, 0, false, true)) with { IsRewarded = true };

    public static void MarkTold(GameTables tables, Player player, int today)
    {
        foreach (var row in tables.Missions) player.Missions[row.MissionId] = RecordOf(player, row.MissionId, today) with { IsTold = true };
    }

    public static void MarkRead(GameTables tables, Player player, int today)
    {
        foreach (var row in tables.Missions) player.Missions[row.MissionId] = RecordOf(player, row.MissionId, today) with { IsRead = true };
    }
}
