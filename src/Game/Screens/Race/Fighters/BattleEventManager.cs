using System.Collections;

namespace Velda.Race;

public enum BATTLE_EVENT_TYPE { EVENT_TALK }

/// <param name="ConditionParam">The percentage of the boss's health at which it happens.</param>
/// <param name="ActionIds">The lines of a talk.</param>
public readonly record struct BattleEventData(
    int EventKey, BATTLE_EVENT_TYPE EventType, TARGET_STATUS_TYPE ConditionType, int ConditionParam, uint[] ActionIds);

/// <summary>Something that happens in the middle of a boss battle.</summary>
public interface IBattleEvent
{
    /// <summary>It is the next to happen.</summary>
    void Init(BattleCharacter chara, BattleEventData data);

    bool CheckCondition(BattleCharacter chara, BattleEventData data);

    void OnAction(BattleCharacter chara, BattleEventData data, Action onCompleted);

    void OnInterrupt(BattleCharacter chara, BattleEventData data);
}

/// <summary>Watches a boss, and lets its events happen one after another.</summary>
public sealed class BattleEventManager : SceneComponent
{
    public const float MONITORING_TIME = 0.1f;

    readonly Dictionary<BATTLE_EVENT_TYPE, IBattleEvent> mBatteEventTable = [];
    readonly List<BattleEventData> mBattleEventDataList = [];
    readonly List<BattleEventData> mOtherBattleEventDataList = [];
    Routine? mMonitoringRoutine;
    BattleEventData mCurrent;

    public bool IsAction { get; private set; }

    /// <summary>Those that nothing in the battle sets off, such as the words over the player's defeat.</summary>
    public IReadOnlyList<BattleEventData> OtherBattleEventDataList => mOtherBattleEventDataList;

    public void SetupBattleEvent() => mBatteEventTable[BATTLE_EVENT_TYPE.EVENT_TALK] = new TalkSystem();

    public void RegistBattleEventData(int key, BATTLE_EVENT_TYPE type, TARGET_STATUS_TYPE condition, int value, uint[] ids) =>
        mBattleEventDataList.Add(new BattleEventData(key, type, condition, value, ids));

    public void RegistOtherBattleEventData(int key, BATTLE_EVENT_TYPE type, TARGET_STATUS_TYPE condition, int value, uint[] ids) =>
        mOtherBattleEventDataList.Add(new BattleEventData(key, type, condition, value, ids));

    /// <summary>Does nothing unless the boss is in battle.</summary>
    public void StartMonitoring(BattleCharacter chara)
    {
        StopMonitoring();
        if (mBatteEventTable.Count > 0 && chara.ActionMode == CHARACTER_MODE.BATTLE) mMonitoringRoutine = StartRoutine(Monitor(chara));
    }

    public void StopMonitoring() => mMonitoringRoutine?.Stop();

    /// <summary>Breaks off an event that is under way, and all that would follow.</summary>
    public void EndMonitoring(BattleCharacter chara)
    {
        if (!IsAction) return;
        mBatteEventTable[mCurrent.EventType].OnInterrupt(chara, mCurrent);
        StopMonitoring();
        IsAction = false;
    }

    IEnumerator Monitor(BattleCharacter chara)
    {
        foreach (var data in mBattleEventDataList)
        {
            var coming = mBatteEventTable[data.EventType];
            coming.Init(chara, mCurrent = data);
            while (ProductionManager.Instance?.IsSpecialProduction == true || !coming.CheckCondition(chara, data))
            {
                yield return Wait.Seconds(MONITORING_TIME);
                if (chara == null || chara.IsDead) yield break;
            }
            IsAction = true;
            coming.OnAction(chara, data, () => IsAction = false);
            while (IsAction) yield return null;
        }
    }
}
