namespace Velda.Race;

public enum CHARACTER_TYPE { PLAYER, NPC, ENEMY }

public enum BATTLE_ACTION_STATE
{
    IDLE, MOVE_1, MOVE_2, ATTACK_1, GUARD_1, CLOSE_COMBAT, BREAK_MISS, DAMAGE, DOWN, DEAD, GESTURE, SKILL_1, SKILL_2, LIMIT_BREAK,
}

public enum CHARACTER_MODE { FREE, BATTLE, RUN, PRODUCTION }

/// <summary>Which of a skill's effects a moment of its motion lets loose.</summary>
public enum ArmatMotionEventType { None, MainSkill, SubSkill }

/// <summary>Who a fighter is in its race.</summary>
public sealed class BattleCharacterData(
    CHARACTER_TYPE type, bool canCloseCombat, CHARA_SIZE_TYPE size, uint conditionId, bool isProductionDead)
{
    public CHARACTER_TYPE CharaType { get; set; } = type;
    public bool CanCloseCombat { get; set; } = canCloseCombat;
    public int BelongLane { get; set => field = Math.Clamp(value, 1, 4); }
    public int ActionCount { get; set => field = Math.Clamp(value, 0, 99); }
    public int UniqueId { get; set; }
    public bool IsNotActionCountReset { get; set; }

    /// <summary>A production shows its death; the fighter only reports it.</summary>
    public bool IsProductionDead { get; set; } = isProductionDead;
    public CHARA_SIZE_TYPE Size { get; set; } = size;
    public uint ConditionId { get; set; } = conditionId;
    public bool IsIllness { get; set; } =
        conditionId != 0 && CharaConditionMstTable.FindRow(conditionId)?.CharaConditionType == CHARA_CONDITION_TYPE.ILL;

    public void AllReset() => (ActionCount, IsNotActionCountReset) = (0, false);
}
