namespace Velda;

/// <summary>A team while its members are being changed. It may have gaps, or nobody; it closes up when it is sent.</summary>
public sealed class TeamDraft
{
    const uint Leader = CTeamParameter.FIRST_POSITION_ID;

    readonly uint[] m_places = new uint[CMaxValue.IN_TEAM_CHARA_MAX];
    readonly uint[] m_stored;

    public TeamDraft(CharaTeamData team)
    {
        TeamId = team.team_id;
        foreach (var place in team.chara_postion_data) this[place.position_id] = place.chara_id;
        m_stored = [.. Members];
    }

    public uint TeamId { get; }

    /// <summary>The character at a position, which is 1 for the leader; 0 for nobody.</summary>
    public uint this[uint positionId]
    {
        get => m_places[positionId - Leader];
        set => m_places[positionId - Leader] = value;
    }

    public bool IsEmpty => !Members.Any();
    public bool IsFull => !m_places.Contains(0u);

    /// <summary>Moving into a gap changes nothing; another order does.</summary>
    public bool IsChanged => !Members.SequenceEqual(m_stored);

    /// <summary>One for each place.</summary>
    public CharaDataWithMst?[] Charas => [.. MngCharaData.FindAllAtCharaId(m_places)];

    /// <summary>Those whose friendships count, the leader first: nobody while the leader's place is empty.</summary>
    public List<CharaDataWithMst> Friends => this[Leader] == 0 ? [] : [.. Charas.NotNull()];

    IEnumerable<uint> Members => m_places.Where(static id => id != 0);

    /// <summary>0 for who isn't in the team.</summary>
    public uint PositionOf(uint charaId) => (uint)(Array.IndexOf(m_places, charaId) + Leader);

    public void Swap(uint a, uint b) => (this[a], this[b]) = (this[b], this[a]);

    public CharaTeamData ToData() => new(TeamId, 0, [.. Members.Select(static (id, i) => new CharaPostionData((uint)i + Leader, id))]);
}
