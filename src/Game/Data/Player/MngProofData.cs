namespace Common;

/// <summary>
/// The player's proofs. One of them governs the spirit burst: its gauge goes from battle to battle, and each use takes time to
/// recover.
/// </summary>
public static class MngProofData
{
    const uint SpiritBurstId = 1000001;

    static readonly List<ProofData> mList = [];

    public static IReadOnlyList<ProofData> List => mList;

    static ProofData? SpiritBurst => mList.Find(static proof => proof.proof_id == SpiritBurstId);

    public static void Init() => mList.Clear();

    /// <summary>Both messages bring all proofs.</summary>
    public static void RegisterNotify() => Protocol.ClientProtocol
        .Recv_get_proof_notify_completed(static notify => SetData(notify.proof_data))
        .Recv_update_proof_notify_completed(static notify => SetData(notify.proof_data));

    public static void SetData(ProofData[] datas)
    {
        mList.Clear();
        mList.AddRange(datas);
    }

    public static IEnumerable<ProofData> GetSpiritBurstProofData() => mList.Where(static proof => proof.proof_id == SpiritBurstId);

    public static bool HasSpiritBurstProofData() => SpiritBurst != null;

    public static uint GetSpiritBurstGaugeData() => SpiritBurst?.gauge_counter ?? 0;

    /// <summary>The server learns of it when the race or the judgment ends.</summary>
    public static void SetSpiritBurstGaugeData(uint val)
    {
        if (SpiritBurst is { } proof) proof.gauge_counter = val;
    }

    /// <summary>The time until the next use; negative once it is possible.</summary>
    public static TimeSpan GetSpiritBurstProofTime() => SpiritBurst is { last_use_time: not 0 } proof
        ? MngUserData.GetRemainTime(proof.last_use_time, ConfigKey.SRPIRIT_BURST_CYCLE_TIME.ToUIntOrDefault(0))
        : TimeSpan.Zero;

    public static ProofMst[] GetProofList() =>
        [.. ProofMstTable.Instance.Where(static row => mList.Exists(proof => proof.proof_id == row.ProofId))];

    public static ProofMst? GetProof(uint id) => ProofMstTable.FindRow(id);
}
