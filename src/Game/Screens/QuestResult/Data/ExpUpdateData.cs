namespace Velda;

/// <summary>How something has grown by a race: the player's rank, a character's, or the fame of a stage.</summary>
/// <param name="MaxRank">For fame one more than its levels: the full gauge of the last one.</param>
public sealed record ExpUpdateData(
    ExpUpdateData.Type ExpType, ExpUpdateData.Standing Before, ExpUpdateData.Standing Current, uint RankupCount, uint MaxRank)
{
    public enum Type
    {
        None = 0,
        Player = 1,
        Chara = 2,
        Fame = 3,
    }

    /// <summary>A rank and the total experience, with the totals at which that rank and the next begin.</summary>
    public readonly record struct Standing(uint Rank, uint Exp, uint BaseExp, uint NeedExp)
    {
        public float ExpPer => GetExpPer(Exp, BaseExp, NeedExp);
    }

    /// <summary>Of a character; else 0.</summary>
    public uint PositionId { get; private init; }
    public uint CharaId { get; private init; }

    public uint AddedExp => Current.Exp - Before.Exp;

    public static ExpUpdateData CreateFromPlayer(PlayerUpdateData update)
    {
        var player = MngUserData.GetPlayerData;
        var highest = LevelupPlayerMstTable.Instance.Max(static row => row.Rank);
        return new(Type.Player, At(player.user_rank - update.user_rank, player.exp - update.exp), At(player.user_rank, player.exp),
            update.user_rank, highest);

        static Standing At(uint rank, uint exp) => new(rank, exp, GetPlayerBaseExp(rank), GetPlayerNextExp(rank));
    }

    public static ExpUpdateData? CreateFromChara(CharaUpdateData? update, uint positionId)
    {
        if (update == null || MngCharaData.FindAtCharaId(update.chara_id) is not { } chara) return null;
        var before = chara.TotalExp - update.love_exp;
        return new(Type.Chara, At(GetCharaRank(before), before), At(chara.SlayerRank, chara.TotalExp), update.slayer_rank,
            LevelupCharaMstTable.Highest)
        {
            PositionId = positionId,
            CharaId = chara.CharaId,
        };

        static Standing At(uint rank, uint exp) => new(rank, exp, GetCharaBaseExp(rank), GetCharaNextExp(rank));
    }

    public static ExpUpdateData CreateFromFame(RaceResultData result, StageDataWithMst stage)
    {
        var update = result.course_update_data;
        if (MngEpisodeData.GetKingdomEpisodeData(stage.StageId) is not { } fame)
        {
            var unknown = new Standing(Rank: 1, Exp: 0, BaseExp: 0, NeedExp: 10);
            return new(Type.Fame, unknown, unknown, RankupCount: 0, MaxRank: 2);
        }
        var before = At(fame.EpisodeLv - update.kingdom_episode_level, fame.EpisodeExp - update.kingdom_episode_exp);
        return new(Type.Fame, before, At(fame.EpisodeLv, fame.EpisodeExp), update.kingdom_episode_level, fame.EpisodeMaxLv + 1);

        Standing At(uint level, uint exp) => new(level, exp, fame.GetTargetLvBaseExp(level), fame.GetTargetLvNeedExp(level));
    }

    public static uint GetPlayerBaseExp(uint rank) => LevelupPlayerMstTable.FindRow(rank)?.UserNeedExp ?? 0;

    public static uint GetPlayerNextExp(uint rank) => LevelupPlayerMstTable.FindRow(rank + 1)?.UserNeedExp ?? GetPlayerBaseExp(rank);

    public static uint GetCharaBaseExp(uint rank) => LevelupCharaMstTable.FindRow(rank)?.CharaNeedExp ?? 0;

    public static uint GetCharaNextExp(uint rank) => LevelupCharaMstTable.FindRow(rank + 1)?.CharaNeedExp ?? GetCharaBaseExp(rank);

    public static uint GetCharaRank(uint totalExp) =>
        LevelupCharaMstTable.Instance.Where(row => row.CharaNeedExp <= totalExp).Max(static row => (uint?)row.SlayerRank) ?? 1;

    /// <summary>The highest rank, which has no next one, is always full.</summary>
    public static float GetExpPer(uint nowExp, uint baseExp, uint needExp) =>
        baseExp < needExp ? (float)(nowExp - baseExp) / (needExp - baseExp) : 1f;

    /// <summary>How full the gauge is at a total of experience; empty at the highest rank.</summary>
    public static float ExpPerFromPlayer(uint exp) =>
        LevelupPlayerMstTable.Instance.FirstOrDefault(row => row.UserNeedExp > exp) is { } next
            ? GetExpPer(exp, GetPlayerBaseExp(next.Rank - 1), next.UserNeedExp)
            : 0f;

    public static float ExpPerFromChara(uint exp) =>
        LevelupCharaMstTable.Instance.FirstOrDefault(row => row.CharaNeedExp > exp) is { } next
            ? GetExpPer(exp, GetCharaBaseExp(next.SlayerRank - 1), next.CharaNeedExp)
            : 0f;

    /// <summary>The experience from a rank to the next; 0 for the highest, and for fame.</summary>
    public uint GetLocalExp(uint rank) => ExpType switch
    {
        Type.Player => GetPlayerNextExp(rank) - GetPlayerBaseExp(rank),
        Type.Chara => GetCharaNextExp(rank) - GetCharaBaseExp(rank),
        _ => 0,
    };
}
