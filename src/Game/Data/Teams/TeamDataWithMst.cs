/*
 * Holds one team's record together with what is derived from it: the leader, the other members and
 * the friendship gains for each position. Set must run for the derived ids to follow the record,
 * and the constructor goes through it too. The gains arrive separately through SetFrienUpStatus,
 * and Set leaves them as they are.
 */
using System.Diagnostics.CodeAnalysis;

namespace Common;

/// <summary>A team of characters. The one at the lowest position leads.</summary>
public sealed class TeamDataWithMst
{
    public TeamDataWithMst(CharaTeamData data) => Set(data);

    public CharaTeamData TeamData { get; private set; }
    public uint LeaderCharaId { get; private set; }
    public uint[] SubCharaIds { get; private set; }
    public FrienUpStatusData FrienUpStatus { get; private set; } = new(null);

    public uint TeamId => TeamData.team_id;
    /// <summary>
    /// In the order of the record, which need not be that of the positions.
    /// </summary>
    public CharaPostionData[] CharaPostionDatas => TeamData.chara_postion_data;

    /// <summary>
    /// Tells the compiler that Set fills both properties, so the constructor may leave them to it.
    /// </summary>
    [MemberNotNull(nameof(TeamData), nameof(SubCharaIds))]
    public void Set(CharaTeamData data)
    {
        TeamData = data;
        // With characters 7, 5 and 9 at positions 2, 1 and 3, the leader is 5 and the others are 7
        // and 9. A team without positions gets leader 0 and no others.
        LeaderCharaId = data.chara_postion_data.MinBy(static position => position.position_id)?.chara_id ?? 0;
        // Needs the new LeaderCharaId, so it must come after the line above. The others keep the
        // record's order.
        SubCharaIds = [.. data.chara_postion_data.Select(static position => position.chara_id).Where(id => id != LeaderCharaId)];
    }

    /// <summary>
    /// Replaces all the gains at once; null leads to an empty record.
    /// </summary>
    public void SetFrienUpStatus(CharaTeamFriendshipUpData? data) => FrienUpStatus = new(data);

    /// <summary>For a team that is being edited: leader and others stay until the server sends it back.</summary>
    public void SetCharaPositionDatas(CharaPostionData[] datas) => TeamData.chara_postion_data = datas;

    /// <summary>What friendship adds to the character at each position.</summary>
    public sealed class FrienUpStatusData(CharaTeamFriendshipUpData? data)
    {
        /// <summary>
        /// Never null, so the getters work before any gains have arrived.
        /// </summary>
        readonly CharaTeamFriendshipUpData mData = data ?? new();

        public uint GetFrienUpStatusHp(uint positionId) => At(positionId,
            mData.position_1_friendship_auto_skill_hp,
            mData.position_2_friendship_auto_skill_hp,
            mData.position_3_friendship_auto_skill_hp);

        public uint GetFrienUpStatusHpMax(uint positionId) => At(positionId,
            mData.position_1_friendship_auto_skill_hp_max,
            mData.position_2_friendship_auto_skill_hp_max,
            mData.position_3_friendship_auto_skill_hp_max);

        public uint GetFrienUpStatusAttack(uint positionId) => At(positionId,
            mData.position_1_friendship_auto_skill_attack,
            mData.position_2_friendship_auto_skill_attack,
            mData.position_3_friendship_auto_skill_attack);

        public uint GetFrienUpStatusDefense(uint positionId) => At(positionId,
            mData.position_1_friendship_auto_skill_defense,
            mData.position_2_friendship_auto_skill_defense,
            mData.position_3_friendship_auto_skill_defense);

        /// <summary>
        /// Only 1 and 2 are checked: every other position, even 0 or 4, gets the third value.
        /// </summary>
        static uint At(uint positionId, uint first, uint second, uint third) => positionId switch
        {
            1 => first,
            2 => second,
            _ => third,
        };
    }
}
