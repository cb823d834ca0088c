/*
 * Joins the server's record of a character with its rows in the master tables. The constructor
 * looks up the rows that depend on the character alone, then calls Set, which takes in new data
 * and works out the costume and title anew. The plain values are read from Data at each call, so
 * they follow an update at once. UpStatus is kept apart: SetUpStatus replaces it, Set leaves it
 * alone, and Hp, Attack and Defense don't include it.
 */
using System.Diagnostics.CodeAnalysis;

namespace Common;

/// <summary>One of the player's characters.</summary>
public sealed class CharaDataWithMst : IJoinedRecord<CharaData>
{
    /// <summary>The titles above this one make a grand slayer.</summary>
    const uint HighestPlainTitle = 9;

    /// <summary>
    /// Found once, by the constructor, so Set must be given data of the same character, or these
    /// rows and Data would disagree.
    /// </summary>
    readonly CharaMst mMst;
    readonly CharaImageMst mCharaImageMst;
    CharaTitleMst? mTitleMst;

    public CharaDataWithMst(CharaData data)
    {
        mMst = CharaMstTable.Require(data.chara_id);
        mCharaImageMst = CharaImageMstTable.Require(data.chara_id);
        Set(data);
    }

    /// <summary>A copy that later messages don't change. It has no bonuses.</summary>
    public CharaDataWithMst(CharaDataWithMst other) : this(new CharaData(other.Data)) { }

    public CharaData Data { get; private set; }

    /// <summary>The costume worn. Screens may try others on.</summary>
    public uint CostumeId { get; set; }

    /// <summary>What equipment and cards add.</summary>
    public CharaUpStatusData UpStatus { get; private set; } = new();

    [MemberNotNull(nameof(Data))]
    public void Set(CharaData data)
    {
        // Most updates say nothing about friendships.
        if (Data != null && data.chara_friendship_data is { Length: 0 }) data.chara_friendship_data = Data.chara_friendship_data;
        // Data has to be in place first, because CharaId and TitleId, which the next steps search
        // by, read it.
        Data = data;
        // A costume that a screen was trying on gives way here to the one in the data. An id of 0
        // stands for no choice and leads to the default costume, or to 0 if the character has
        // none.
        CostumeId = data.chara_costume_id != 0 ? data.chara_costume_id : FindDefaultCostumeId();
        mTitleMst = CharaTitleMstTable.ByCharaId.All(CharaId).FirstOrDefault(title => title.CharaTitleId == TitleId);
    }

    public void SetUpStatus(CharaUpStatusData data) => UpStatus = data;

    public uint CharaId => Data.chara_id;
    public uint TitleId => Data.title_id;
    public uint ChallegeGroupId => Data.challenge_group_id;
    public uint SlayerRank => Data.slayer_rank;
    /// <summary>
    /// The love_victim share is added to both Hp and MaxHp, so the gap between them stays the same:
    /// 80 of 100 with a share of 20 reads 100 of 120.
    /// </summary>
    public uint Hp => Data.chara_hp + Data.love_victim_hp;
    public uint MaxHp => Data.chara_hp_max + Data.love_victim_hp;
    public uint Attack => Data.chara_attack + Data.love_victim_attack;
    public uint Defense => Data.chara_defense + Data.love_victim_defense;
    public uint Dexterity => Data.chara_dexterity;
    public uint Critical => Data.chara_critical;
    public uint Status => Data.chara_status;

    /// <summary>0 when nothing ails the character.</summary>
    public uint ConditionId => Data.chara_condition;
    public uint LastConditionTime => Data.last_condition_time;
    public ulong CardUniqueId => Data.card_uniqid;
    public ulong MindScale => Data.mind_scale;
    public MIND_SCALE_TYPE MindScaleType => (MIND_SCALE_TYPE)Data.mind_scale_type;
    public uint LoveVictimNum => Data.love_victim_num;
    public uint TouchSkinshipCount => Data.touch_skinship_count;
    public uint LastSkinshipTime => Data.last_skinship_time;

    /// <summary>1 for a favourite.</summary>
    public uint Favorite => Data.favorite_flag;
    public bool AdaptEquipView => Data.view_equip_flag == 0;
    public IS_RELEASE_FLAG ReleaseFlag => (IS_RELEASE_FLAG)Data.release_flag;
    public CharaFriendshipData[] FrinedShipDatas => Data.chara_friendship_data;
    public bool IsGrandSlayer => TitleId > HighestPlainTitle;
    public bool IsExpedition => MngExpeditionData.IsExpedition(CharaId);

    public string CharaName => mMst.CharaName;
    public CHARA_TYPE CharaType => mMst.CharaType;
    public WEAPON_TYPE WeaponType => mMst.WeaponType;
    public string TitleName => mTitleMst?.TitleName ?? "";
    public string TitleFrameName => mTitleMst?.FrameSpriteName ?? "";
    public string RaceMainImageSpriteName => mCharaImageMst.RaceMainSpriteName;
    public string RaceSubImageIconSpriteName => mCharaImageMst.RaceSubSpriteName;
    public string RaceSubImageIconAtlasName => mCharaImageMst.RaceSubAtlasName;

    /// <summary>The skeletons of the character's figure.</summary>
    public IReadOnlyList<ArmatMst> ArmatMsts => field ??= ArmatMstTable.Instance.FindAll(armat => mMst.ArmatId.Contains(armat.ArmatId));

    public bool IsMaxRank => SlayerRank == LevelupCharaMstTable.Highest;
    public uint TotalExp => Data.love_exp;
    public uint TotalNeedExp => LevelupCharaMstTable.Nearest(SlayerRank + 1).CharaNeedExp;
    /// <summary>
    /// The table's needs count from the start, not from the last rank, so this rank's need is taken
    /// off. With needs of 300 for this rank and 500 for the next, a total of 420 gives 120 of 200.
    /// TotalExp must not be below RankExp, as the subtraction is unsigned.
    /// </summary>
    public uint LocalExp => TotalExp - RankExp;
    public uint LocalNeedExp => TotalNeedExp - RankExp;

    uint RankExp => LevelupCharaMstTable.Nearest(SlayerRank).CharaNeedExp;

    public uint GetParam(TARGET_STATUS_TYPE type) => type switch
    {
        TARGET_STATUS_TYPE.HP => Hp,
        TARGET_STATUS_TYPE.ATTACK => Attack,
        TARGET_STATUS_TYPE.DEFENSE => Defense,
        _ => 0,
    };

    public uint GetTotalParam() => Hp + Attack + Defense;

    public uint GetFriendshipRank(uint charaId) =>
        Array.Find(FrinedShipDatas, friendship => friendship.friend_chara_id == charaId)?.friendship_rank ?? 0;

    /// <summary>The seconds until the character is well again.</summary>
    public long GetConditionRecoveryTime()
    {
        // No condition, or one without a row in the table, gives 0. Otherwise a condition caught
        // at 1000 with a period of 600 has 400 seconds left at 1200.
        if (ConditionId == 0 || CharaConditionMstTable.Get(ConditionId) is not { } condition) return 0;
        return Math.Max(0, LastConditionTime + condition.SickPeriod - UNIXTime.NowUnixTime);
    }

    uint FindDefaultCostumeId() =>
        CharaCostumeMstTable.ByCharaId.All(CharaId).FirstOrDefault(static costume => costume.IsDefault == 1)?.CharaCostumeId ?? 0;
}
