/*
 * Prepares what the battle tests share: seeded chance, the race clock, the rule data and a Config
 * table with simple numbers. A test makes a target with Fighter, strikes it through Blow and Hit,
 * and moves time on with Pass. Fighters are Dummy objects whose parts are wired by hand, in place
 * of the loading that a race would do.
 */
using Velda.Engine;
using Velda.Race;

namespace Velda.Game.Tests.Race;

/// <summary>A race's clock and rules, and fighters without figures: no course, no director.</summary>
public abstract class BattleTest : StoreTest
{
    int m_fighters;

    protected BattleTest()
    {
        Chance.Seed(1);
        var systems = new SceneNode("systems");
        systems.AddComponent<RaceTimeManager>();
        systems.AddComponent<RaceConfigDataManager>();
        // The random range runs from 1 to 1, so damage doesn't vary and the tests can expect exact
        // numbers.
        LoadTable("Config", "key,value",
            "RACE_RANDOM_RANGE_MIN,1", "RACE_RANDOM_RANGE_MAX,1", "RACE_DAMAGE_REDUCTION_VALUE,100", "RACE_DAMAGE_LIMIT_VALUE,999999",
            "RACE_CRITICAL_RATE,1.5", "RACE_SPIRITBURST_ATTACK_RATE,2", "RACE_SPIRITBURST_DEFFENCE_RATE,0.5",
            "RACE_GUARD_ABNORMAL_RATE,0.5", "RACE_REDUCE_ABNORMAL_TAP_NUM,5", "RACE_REDUCE_ABNORMAL_TIME,1");
    }

    /// <summary>
    /// Time passes in whole frames, rounded to the nearest, so that managers and fighters are
    /// updated as in play.
    /// </summary>
    protected static void Pass(float seconds)
    {
        for (var left = MathF.Round(seconds / Frame); left > 0f; left--) Loop.Step(Frame);
    }

    protected static AttackData Blow(int atk, float power = 1f, ATTRIBUTE_TYPE attribute = ATTRIBUTE_TYPE.NONE) =>
        AttackUtility.CreateAttackData(
            atk, power, hitRate: 100f, criticalRate: -1f, 0, false, attribute, CHARACTER_TYPE.NPC, 1f, 1f, ABNORMAL_STATUS.NONE);

    /// <summary>
    /// Deaths are allowed and no callback is given; tests that need either otherwise call CommonHit
    /// themselves.
    /// </summary>
    protected static bool Hit(BattleCharacter target, AttackData data) =>
        AttackUtility.CommonHit(data, target, isShowDamage: true, canDead: true, null);

    /// <summary>
    /// The default defence of 100 equals the reduction value in the table, so a plain blow takes
    /// exactly its attack times its power.
    /// </summary>
    protected Dummy Fighter(
        CHARACTER_TYPE type = CHARACTER_TYPE.ENEMY, int hp = 1000, int defense = 100, ATTRIBUTE_TYPE attribute = ATTRIBUTE_TYPE.NONE)
    {
        var stats =
            new BasicParameter { LimitHp = hp, MaxHp = hp, Atk = 100, Def = defense, Dexterity = 81, DefenceAttributeType = attribute };
        var fighter = LoadRootTemplate("UI/Race/Fighter").AddComponent<Dummy>();
        // The parts must be in place before SetBattleData uses the fighter.
        fighter.Assemble();
        // Ids count up from 1, so that two fighters in one test can be told apart.
        var identity = new BattleCharacterData(type, true, CHARA_SIZE_TYPE.SIZE_S, 0, false) { UniqueId = ++m_fighters, BelongLane = 1 };
        fighter.SetBattleData(0, identity, new BattleParameter(stats), LoadTemplate("UI/Race/BattleUI").GetComponent<BattleUIManager>()!);
        Loop.Step(Frame);
        return fighter;
    }

    protected sealed class Dummy : BattleCharacter
    {
        public void Assemble()
        {
            (mMoveCtr, mBattleMonitoringSystem) = (GetComponent<Mover>()!, GetComponent<BattleMonitoringSystem>()!);
            (mSkillMgr, mSearcher, mTargeter) = (Part<SkillManager>(), Part<TargetSearcher>(), Part<Target>());
            // An empty figure stands where a loaded one would, and IsReady is set directly since
            // nothing is loaded.
            SetPossessArmat(new SceneNode("figure").AddComponent<CharacterArmat>(), 1f);
            IsReady = true;
        }

        T Part<T>() where T : class => Node.GetComponentInChildren<T>()!;
    }
}
