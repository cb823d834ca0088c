namespace Velda.Race;

/// <summary>A member of the player's team as it enters a race.</summary>
public sealed class PlayerConfigData
{
    public PlayerConfigData(CharaDataWithMst data, bool isLeader)
    {
        var config = RaceConfigDataManager.Instance;
        CharaMst = CharaMstTable.Require(data.CharaId);
        CostumeMst = CharaCostumeMstTable.FindRow(data.CostumeId);
        CardDataWithMst = data.ToCardData();
        EquipWeaponMst = data.ToWeaponData()?.Mst;
        EquipArmorMst = data.ToArmorData()?.Mst;
        IsAdaptEquipView = data.AdaptEquipView;
        ConditionId = data.ConditionId;
        Level = (int)data.SlayerRank;
        EventBornusList = [.. EventBonuses(data, config?.EventId ?? 0)];
        IsFirstRareVoice = NoteFirstFullSet(data);

        var param = BasicParameter = RunnerStats.Of(CharaMst);
        (param.Atk, param.Def) = ((int)data.Attack, (int)data.Defense);
        (param.Dexterity, param.Critical) = ((int)data.Dexterity, (int)data.Critical);

        // Who is weakened starts with a full, but shorter bar.
        param.Hp = param.LimitHp = param.MaxHp = (int)Math.Min(data.Hp, data.MaxHp);
        param.IsHurt =
            CharaConditionMstTable.FindRow(ConditionId) is { CharaConditionType: not CHARA_CONDITION_TYPE.NONE, PenaltyHp: not 0 };
        param.AttackAttributeType = EquipWeaponMst?.AttributeType ?? ATTRIBUTE_TYPE.NONE;
        param.DefenceAttributeType = EquipArmorMst?.AttributeType ?? ATTRIBUTE_TYPE.NONE;
        if (IsAdaptEquipView) param.WeaponSubCategoryId = (uint)CharacterArmatManager.GetBodyIndex(CharaMst, EquipWeaponMst);
        if (isLeader) param.MoveSpeed = SpeedOfTickets(config?.BuffEventIds ?? []);
        foreach (var id in AutoSkillIds(data)) SetAutoSkilParam(AutoSkillMstTable.FindRow(id), param);
    }

    public uint CharaId => CharaMst.CharaId;
    public CharaMst CharaMst { get; }
    public CharaCostumeMst? CostumeMst { get; }
    public CardDataWithMst? CardDataWithMst { get; }
    public EquipMst? EquipWeaponMst { get; }
    public EquipMst? EquipArmorMst { get; }
    public BasicParameter BasicParameter { get; }
    public int Level { get; }
    public uint ConditionId { get; set; }

    /// <summary>The figure carries the weapon that is equipped.</summary>
    public bool IsAdaptEquipView { get; }

    /// <summary>This is the character's first race in a full set of equipment.</summary>
    public bool IsFirstRareVoice { get; }
    public TARGET_STATUS_TYPE[] EventBornusList { get; }
    public ArmatMst[] ArmatMstArray => RunnerStats.Model(CharaMst, BasicParameter);

    public BattleParameter CreateBattleParamater() => new(BasicParameter);

    /// <summary>Only resistances: what raises a stat is in the numbers that the server sent.</summary>
    public static void SetAutoSkilParam(AutoSkillMst? mst, BasicParameter param)
    {
        if (mst?.TargetStatusType == TARGET_STATUS_TYPE.ABNORMAL_STATUS) param.AddResistAbnormal(mst.AbnormalStatus, (int)mst.SkillPower);
        if (mst?.TargetStatusType == TARGET_STATUS_TYPE.ATTRIBUTE_STATUS) param.AddResistAttribute(mst.Attribute, (int)mst.SkillPower);
    }

    uint[] AutoSkillIds(CharaDataWithMst data)
    {
        var accessory = data.ToAccessoryData();
        var ofAccessory =
            accessory?.MatchesSetChara() == true && accessory.SetAutoSkillMst is { } ofSet ? [ofSet.AutoSkillId] : accessory?.Mst.AutoSkill;
        return [.. CardDataWithMst?.AutoSkillIds ?? [], .. EquipWeaponMst?.AutoSkill ?? [], .. EquipArmorMst?.AutoSkill ?? [],
            .. ofAccessory ?? []];
    }

    static IEnumerable<TARGET_STATUS_TYPE> EventBonuses(CharaDataWithMst data, uint eventId) => (data.GetEventBonus(eventId) ?? [])
        .Select(static bonus => bonus.TargetStatusType)
        .Where(static type => type is TARGET_STATUS_TYPE.HP or TARGET_STATUS_TYPE.ATTACK or TARGET_STATUS_TYPE.DEFENSE);

    static float SpeedOfTickets(IEnumerable<uint> buffEventIds) => buffEventIds
        .Select(RaceBuffEventTalkMstTable.FindRow).OfType<RaceBuffEventTalkMst>()
        .Select(static talk => RaceBuffItemEffectMstTable.Instance
            .Find(row => row.RaceBuffItemType == talk.RaceBuffItemType && row.IsRareFlag == talk.IsRareFlag))
        .Where(static effect => effect?.TargetStatusType == TARGET_STATUS_TYPE.SPEED)
        .Aggregate(1f, static (speed, effect) => speed * effect!.UpStatusValue / 100f);

    static bool NoteFirstFullSet(CharaDataWithMst data)
    {
        var options = SaveDataManager.Instance.OptionSaveData;
        if (options.IsPlayedRaceWithEquipSet(data.CharaId) || !data.IsEquipFullSet()) return false;
        options.SetPlayedRaceWithEquipSet(data.CharaId);
        options.Save();
        return true;
    }
}
