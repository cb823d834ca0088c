namespace Velda.Race;

/// <summary>A rival as it enters a race.</summary>
public sealed class RivalConfigData
{
    public RivalConfigData(CourseRivalData data)
    {
        CharaMst = CharaMstTable.Require(data.chara_id);
        (Level, Lane) = ((int)data.chara_level, (int)data.lane_num);

        var param = BasicParameter = RunnerStats.Of(CharaMst);
        (param.Atk, param.Def, param.MaxHp) = ((int)data.chara_attack, (int)data.chara_defense, (int)data.chara_hp_max);
        param.Hp = param.LimitHp = (int)data.chara_hp;
        param.Dexterity = ConfigKey.RACE_DEFAULT_HIT_VALUE.ToIntOrDefault(0);
        param.Critical = ConfigKey.RACE_DEFAULT_CRITICAL_VALUE.ToIntOrDefault(0);
    }

    public uint CharaId => CharaMst.CharaId;
    public CharaMst CharaMst { get; }
    public BasicParameter BasicParameter { get; }
    public int Lane { get; set; }
    public int Level { get; set; }
    public uint UseAttackSkillId => Skills?.mAttackSkillId ?? 0;
    public uint UseSupportSkillId_1 => Skills?.GetSupportSkillId_1() ?? 0;
    public uint UseSupportSkillId_2 => Skills?.GetSupportSkillId_2() ?? 0;
    public ArmatMst[] ArmatMstArray => RunnerStats.Model(CharaMst, BasicParameter);

    RivalSettings.RivalData? Skills => RaceSettings.Current.RivalSettings?.GetRivalData(CharaMst.WeaponType);

    public BattleParameter CreateBattleParamater() => new(BasicParameter);
}

/// <summary>What follows from a runner's weapon, on either side.</summary>
static class RunnerStats
{
    public static BasicParameter Of(CharaMst chara)
    {
        var weapon = WeaponCategoryMstTable.Require(chara.WeaponType);
        return new BasicParameter
        {
            SearchRange = weapon.SearchRange,
            HitRange = weapon.SearchRange,
            ActionWaitTime = weapon.AttackSpeed,
            TargetRange = RaceSettings.Current.DefaultCharaTarget,
            WeaponSubCategoryId = (uint)chara.DefaultArmatIndex,
        };
    }

    public static ArmatMst[] Model(CharaMst chara, BasicParameter param) =>
        [ArmatMstTable.Require(chara.ArmatId[param.WeaponSubCategoryId])];
}
