namespace Velda.Server;

/// <summary>How a player rises, and how stamina comes back.</summary>
static class PlayerRules
{
    const uint StartStamina = 50, StartFriends = 30;

    public static uint StaminaAt(uint rank) => StartStamina + (rank - 1) / 2;
    public static uint FriendsAt(uint rank) => StartFriends + rank / 10 * 5;

    /// <summary>Gives what has changed, as the result screens show it: gains, and new limits where there are any.</summary>
    public static PlayerUpdateData AddExperience(GameTables tables, Player player, uint experience)
    {
        var profile = player.Profile;
        var (rank, exp) = (profile.user_rank, profile.exp);
        profile.exp = Math.Min(exp + experience, tables.PlayerLevels.Max(row => row.UserNeedExp));
        profile.user_rank = tables.PlayerLevels.Where(row => row.UserNeedExp <= profile.exp).Max(row => row.Rank);
        var update = new PlayerUpdateData { user_rank = profile.user_rank - rank, exp = profile.exp - exp };
        if (update.user_rank == 0) return update;

        update.stamina_max = Raise(ref profile.stamina_max, StaminaAt(profile.user_rank));
        update.friend_max = Raise(ref profile.friend_max, FriendsAt(profile.user_rank));
        update.expedition_max = Raise(ref profile.expedition_max, tables.Growth[profile.user_rank].ExpeditionMax);
        profile.stamina += profile.stamina_max;
        return update;
    }

    /// <summary>What the last so many ranks up to this one bring.</summary>
    public static IEnumerable<RewardData> RankRewards(GameTables tables, uint rank, uint gained) =>
        tables.PlayerLevelRewards.Where(row => rank - gained < row.Rank && row.Rank <= rank)
            .Select(row => new RewardData((byte)row.RewardType, row.DetailId, row.Amount));

    static uint Raise(ref uint limit, uint value) => value <= limit ? 0 : limit = value;

    /// <summary>What began while the clock was ahead begins now: nobody waits until that time has come.</summary>
    public static void ForgetFuture(Player player, uint now)
    {
        Limit(ref player.Profile.stamina_last_recover_time);
        Limit(ref player.Profile.tower_recover_time);
        Limit(ref player.Profile.last_skinship_time);
        foreach (var character in player.Characters) Limit(ref character.last_condition_time);
        foreach (var place in player.Expeditions) Limit(ref place.expedition_start_time);
        foreach (var proof in player.Proofs) Limit(ref proof.last_use_time);
        foreach (var wish in player.Wishes) Limit(ref wish.request_start_time);

        void Limit(ref uint time) => time = Math.Min(time, now);
    }

    /// <summary>One point for each term that has passed.</summary>
    public static void Recover(PlayerData profile, uint term, uint now)
    {
        if (profile.stamina >= profile.stamina_max || term == 0) profile.stamina_last_recover_time = now;
        if (now <= profile.stamina_last_recover_time) return;
        var points = Math.Min((now - profile.stamina_last_recover_time) / term, profile.stamina_max - profile.stamina);
        profile.stamina += points;
        profile.stamina_last_recover_time += points * term;
    }
}
