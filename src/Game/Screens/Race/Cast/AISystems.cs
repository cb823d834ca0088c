namespace Velda.Race;

/// <summary>Decides what a fighter does when its turn has come.</summary>
public interface IAISystem
{
    /// <summary>Keeps the count of the fighter's actions within the cycle of its skills.</summary>
    void CheckActionCount(BattleCharacter chara) { }

    bool OnNormalAttack(BattleCharacter chara) => chara.OrderAttack();

    /// <summary>True when a skill was started.</summary>
    bool CheckSkillAction(BattleCharacter chara) => false;

    void AllClear() { }
}

/// <summary>Only strikes: the skills of the player's team are its controller's matter.</summary>
public sealed class PlayerAISystem : IAISystem;

/// <summary>Only strikes: a rival's skills are its controller's matter.</summary>
public sealed class NpcAISystem : IAISystem;

/// <summary>Starts the skills of an enemy's rows by the number of actions that it has made.</summary>
public sealed class EnemyAISystem : IAISystem
{
    const int Unknown = -1;

    int mResetActionCount = Unknown;

    public void CheckActionCount(BattleCharacter chara)
    {
        if (mResetActionCount == Unknown)
            mResetActionCount = ((EnemyCharacter)chara).CountedActions.Select(static row => row.ConditionValue).DefaultIfEmpty().Max();
        var data = chara.BattleData;
        if (!data.IsNotActionCountReset && data.ActionCount > mResetActionCount) data.ActionCount = 0;
    }

    public bool CheckSkillAction(BattleCharacter chara)
    {
        if (!chara.IsIdle) return false;
        var enemy = (EnemyCharacter)chara;
        foreach (var row in enemy.CountedActions)
        {
            if (!IsDue(row.ConditionValue, enemy.BattleData.ActionCount, enemy.IsStageBoss) || !enemy.ReadyAutoSkill(row.AiId)) continue;
            enemy.BattleData.ActionCount = row.ConditionValue + 1;
            return true;
        }
        return false;
    }

    public void AllClear() => mResetActionCount = Unknown;

    /// <summary>A boss keeps to its count; others may come early, the likelier the nearer it is.</summary>
    public static bool IsDue(int due, int count, bool isBoss) => count <= due && count >= (isBoss ? due : RandomUtils.Range(due + 1));
}
