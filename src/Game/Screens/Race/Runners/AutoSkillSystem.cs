namespace Velda.Race;

/// <summary>Uses a fighter's skills in auto play. What may be used when is its owner's knowledge: the race's or the judgment's.</summary>
public class AutoSkillSystem : AutoSystem
{
    Func<PlayerCharacter, bool>? mCheckCanSkill;
    Func<PlayerCharacter, List<int>> mGetUseSkillList = null!;
    Func<PlayerCharacter, int, bool> mExecuteSkill = null!;
    Func<bool> mCheckCanSupportSkill = null!;
    PlayerCharacter? mPlayer;
    bool mIsWait;

    /// <param name="canSupportSkill">Whether a fight is at hand.</param>
    public void SetSkillCondition(
        Func<PlayerCharacter, bool> canSkill, Func<PlayerCharacter, List<int>> getSlots, Func<PlayerCharacter, int, bool> execute,
        Func<bool> canSupportSkill) =>
        (mCheckCanSkill, mGetUseSkillList, mExecuteSkill, mCheckCanSupportSkill) = (canSkill, getSlots, execute, canSupportSkill);

    public override void ChangeAuto(bool enable, PlayerCharacter? chara)
    {
        (mPlayer, mIsWait) = (chara, false);
        base.ChangeAuto(enable, chara);
    }

    protected override bool IsWaitTimeUpdate() => !ProductionManager.Exists || !ProductionManager.Instance.IsSpecialProduction;

    protected override bool UpdateAuto()
    {
        // After a skill it rests until the fighter may use the next one.
        if (mPlayer == null || mCheckCanSkill?.Invoke(mPlayer) != true) return mIsWait;
        mIsWait = false;
        if (mGetUseSkillList(mPlayer) is not { Count: > 0 } slots) return false;
        var slot = slots[RandomUtils.Range(slots.Count)];
        return mIsWait = CheckSupportSkill(mPlayer, mPlayer.SkillMgr.GetSkillSlotData(slot)!) && mExecuteSkill(mPlayer, slot);
    }

    /// <summary>Skills that do no damage are kept for when they fit, and the runner is behind or hurt.</summary>
    bool CheckSupportSkill(PlayerCharacter player, ActiveSkillMst skill)
    {
        if (!ProductionManager.Exists || skill.SkillHitType == HIT_TYPE.DAMAGE) return true;
        var fits = skill.SkillEffectMsts[0].TargetStatusType switch
        {
            TARGET_STATUS_TYPE.ATTACK or TARGET_STATUS_TYPE.DEFENSE => mCheckCanSupportSkill(),
            TARGET_STATUS_TYPE.SPEED => !mCheckCanSupportSkill(),
            _ => true,
        };
        if (!fits || player.ActionMode == CHARACTER_MODE.BATTLE && !RaceConfigDataManager.EnableBossActiveSkill(skill)) return false;
        var settings = RaceConfigDataManager.RaceSettings;
        return ProductionManager.CharacterManager.PlayerCtrl.RankNum >= settings.AutoSupportSkillRank
            || AttackUtility.CalcHpRate(player.BattleParam.Hp, player.BattleParam.MaxHp) * 100f <= settings.AutoSupportSkillRate;
    }
}
