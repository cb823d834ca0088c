namespace Common;

/// <summary>A piece of equipment: one of the player's, or one made up from the design tables to be looked at.</summary>
public sealed class EquipDataWithMst : IJoinedRecord<CharaEquipData>
{
    public EquipDataWithMst(CharaEquipData data)
    {
        Mst = EquipMstTable.Require(data.equip_id);
        Data = data;
    }

    /// <summary>Keeps the piece as it is now, whatever its own record takes later.</summary>
    public EquipDataWithMst(EquipDataWithMst other) : this(other.Data) { }

    public EquipDataWithMst(CharaEquipAlbumData page) : this(page.equip_id) => IsNew = page.is_read_flag == 0;

    /// <summary>The piece as it is at first.</summary>
    public EquipDataWithMst(uint equipId)
    {
        Mst = EquipMstTable.Require(equipId);
        Data = new CharaEquipData
        {
            equip_id = Mst.EquipId,
            equip_rarity = (uint)Mst.Rarity,
            equip_hp = Mst.EquipHp,
            equip_attack = Mst.EquipAttack,
            equip_defense = Mst.EquipDefense,
            equip_speed = Mst.EquipSpeed,
            equip_critical = Mst.EquipCritical,
        };
    }

    public CharaEquipData Data { get; private set; }
    public EquipMst Mst { get; }

    /// <summary>The player hasn't looked at it yet.</summary>
    public bool IsNew { get; set; }

    public void SetupData(CharaEquipData data) => Data = data;

    void IJoinedRecord<CharaEquipData>.Set(CharaEquipData data) => SetupData(data);

    public ulong EquipUniqueId => Data.equip_uniqid;

    /// <summary>Who wears the piece; 0 for nobody.</summary>
    public uint CharaId => Data.chara_id;
    public uint Exp => Data.equip_exp;
    public uint Hp => Data.equip_hp;
    public uint Attack => Data.equip_attack;
    public uint Defense => Data.equip_defense;
    public uint Speed => Data.equip_speed;
    public uint Critical => Data.equip_critical;
    public bool IsEquipped => CharaId != 0;
    public bool IsLocked => Data.equip_lock != 0;
    public bool IsExpedtion => IsEquipped && MngCharaData.FindAtCharaId(CharaId) is { IsExpedition: true };

    public uint EquipId => Mst.EquipId;
    public string EquipName => Mst.EquipName;
    public string EquipDetail => Mst.EquipDetail;
    public RARITY Rarity => Mst.Rarity;
    public EQUIP_TYPE EquipType => Mst.EquipType;
    public ATTRIBUTE_TYPE AttributeType => Mst.AttributeType;
    public WEAPON_TYPE WeaponType => Mst.WeaponType;
    public uint SetId => Mst.SetId;
    public string AtlasName => Mst.IconAtlasName;
    public string SpriteName => Mst.IconSpriteName;
    public bool IsWeapon => Mst.IsWeapon;
    public bool IsArmor => Mst.IsArmor;
    public bool IsAccessory => Mst.IsAccessory;
    public bool HasRank => Mst.HasRank;

    /// <summary>The piece only serves to make others stronger.</summary>
    public bool IsMaterial => Mst.CombineMaterialFlag != 0;

    public AutoSkillMst? AutoSkillMst => Mst.AutoSkill is [var id, ..] ? AutoSkillMstTable.FindRow(id) : null;

    public uint Rank => this.GetRank();
    public bool IsRankMax => Rank >= this.GetRankLimit();
    public uint SellPrice => Mst.SellPrice + Rank * (EquipMaxStatusMstTable.FindRow(Rarity)?.SellCorrectionValue ?? 0);

    // What the piece gives to another one that takes it in.

    public uint EnhanceExpRarity => EquipMaxStatusMstTable.FindRow(Rarity)?.CombineExpRarityValue ?? 0;
    public uint EnhanceExpExtra => Mst.CombineExp;
    public float EnhanceExpRateRank => LevelupEquipMstTable.FindRow(Rank) is { } row ? row.CombineExpRankValue / 100f : 1f;

    // The set that the piece belongs to. Its bonuses are for the character that it is made for.

    public EquipSetMst? SetMst => Mst.SetMst;
    public bool IsSetEquip => SetMst != null;
    public uint SetCharaId => Mst.SetCharaId;
    public AutoSkillMst? SetAutoSkillMst => AutoSkillMstTable.FindRow(Mst.EquipBonusAutoSkill);
    public uint SetBonusHp => GetSetBonusParam(TARGET_STATUS_TYPE.HP, isFullSet: false);
    public uint SetBonusAttack => GetSetBonusParam(TARGET_STATUS_TYPE.ATTACK, isFullSet: false);
    public uint SetBonusDefense => GetSetBonusParam(TARGET_STATUS_TYPE.DEFENSE, isFullSet: false);

    /// <summary>The skills of the complete set, as far as they show on this kind of piece.</summary>
    public IReadOnlyList<AutoSkillMst> FullSetAutoSkillMstList =>
        field ??= [.. (SetMst?.SetAutoSkillIdList ?? []).Select(AutoSkillMstTable.FindRow).NotNull()
            .Where(skill => EquipSetRules.ShowsOn(EquipType, skill.TargetStatusType))];

    public bool MatchesSetChara() => MatchesSetChara(CharaId);
    public bool MatchesSetChara(uint charaId) => SetMst != null && SetMst.CharaId == charaId;

    public uint GetTotalParam() => Hp + Attack + Defense + Speed + Critical;

    public uint GetParam(TARGET_STATUS_TYPE type) => type switch
    {
        TARGET_STATUS_TYPE.HP => Hp,
        TARGET_STATUS_TYPE.ATTACK => Attack,
        TARGET_STATUS_TYPE.DEFENSE => Defense,
        TARGET_STATUS_TYPE.SPEED => Speed,
        TARGET_STATUS_TYPE.CRITICAL => Critical,
        _ => 0,
    };

    public uint GetSumParam(TARGET_STATUS_TYPE type, bool isFullSet) => GetSumParam(CharaId, type, isFullSet);

    /// <summary>The value for that character, with the bonuses that it gets.</summary>
    public uint GetSumParam(uint charaId, TARGET_STATUS_TYPE type, bool isFullSet) =>
        GetParam(type) + (MatchesSetChara(charaId) ? GetSetBonusParam(type, isFullSet) : 0);

    public uint GetSetBonusParam(TARGET_STATUS_TYPE type, bool isFullSet) =>
        EquipSetRules.OwnerBonus(Mst, type, GetParam(type)) + (isFullSet ? GetFullSetBonus(type) : 0);

    public uint GetFullSetBonus(TARGET_STATUS_TYPE type) => EquipSetRules.FullSetBonus(Mst, type, GetParam(type), FullSetAutoSkillMstList);

    /// <summary>The value that the set raises, and of several the one that matters most on this kind of piece.</summary>
    public TARGET_STATUS_TYPE GetPrimarySetBonusParamType()
    {
        TARGET_STATUS_TYPE[] types = IsArmor
            ? [TARGET_STATUS_TYPE.DEFENSE, TARGET_STATUS_TYPE.HP, TARGET_STATUS_TYPE.ATTACK]
            : IsWeapon
                ? [TARGET_STATUS_TYPE.ATTACK, TARGET_STATUS_TYPE.HP, TARGET_STATUS_TYPE.DEFENSE]
                : [TARGET_STATUS_TYPE.HP, TARGET_STATUS_TYPE.ATTACK, TARGET_STATUS_TYPE.DEFENSE];
        return Array.Find(types, type => GetSetBonusParam(type, isFullSet: false) != 0);
    }
}
