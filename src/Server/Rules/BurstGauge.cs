namespace Velda.Server;

/// <summary>
/// The gauge on the proof of the spirit burst: full when it is given, empty after a use, and full again some hours later.
/// </summary>
static class BurstGauge
{
    public const uint ProofId = 1000001, Full = 10000;

    public static ProofData NewProof(uint id) => new(id, id == ProofId ? Full : 0, 0);

    /// <summary>True when it has just become full.</summary>
    public static bool Refill(GameTables tables, Player player, uint now)
    {
        var cycle = tables.Number(ConfigKey.SRPIRIT_BURST_CYCLE_TIME);
        if (Of(player) is not { gauge_counter: < Full } proof || now < proof.last_use_time + cycle) return false;
        proof.gauge_counter = Full;
        return true;
    }

    /// <summary>True when the race has used it. A client cannot raise it.</summary>
    public static bool Spend(Player player, ProofData[] reported, uint now)
    {
        if (Of(player) is not { } proof || Array.Find(reported, sent => sent.proof_id == ProofId) is not { } left) return false;
        if (left.gauge_counter >= proof.gauge_counter) return false;
        (proof.gauge_counter, proof.last_use_time) = (left.gauge_counter, now);
        return true;
    }

    static ProofData? Of(Player player) => player.Proofs.Find(proof => proof.proof_id == ProofId);
}
