/*
 * Puts the tower event on the map as a marker that doesn't depend on the quest rank. Initialize
 * picks the event and, if it is open and not yet announced for its current period, hands the map a
 * pair of steps: one darkens the marker, the other plays the opening. The opening ends by writing
 * the time to the save data, which keeps it from being queued again.
 */
namespace Velda;

/// <summary>The way into the tower event. It stands on the map while the event is on show, and rises once in each of its periods.</summary>
public class WorldMapUIObjectIllusionTower : WorldMapUIObject
{
    const float FlightTime = 2f;

    EventDataWithMst? m_EventData;
    bool m_IsOpen;

    static List<CloudQuestSaveData.EventData> Announced => SaveDataManager.Instance.QuestSaveData.m_CloudData!.m_EventDataList;

    public override void Initialize(WorldMapUIWorld world)
    {
        // The base stores World, which is needed below to reach the map.
        base.Initialize(world);
        m_EventData = MngEventData.List.FirstOrDefault(static held => held is { EventType: EVENT_TYPE.TOWER_EVENT, IsDispOpen: true });
        m_IsOpen = m_EventData is { IsOpen: true } && MngTutorialData.IsEnd && SUB_TUTORIAL_ID.EVENT.IsUnlock();
        if (m_IsOpen && !HasRisen(m_EventData!))
            world.Map.AddProduction(new(PrepareOpenProduction, PlayOpenProduction, WorldMapUIMap.Production.Type.Event));
    }

    public override void SwitchQuestRank(QUEST_RANK questRank, Action onComplete)
    {
        // No event means no node, and so no click; DoOnClick relies on that when it reads
        // m_EventData.
        Node.SetActive(m_EventData != null);
        if (m_EventData == null) onComplete();
        else if (m_IsOpen) SetOn(onComplete);
        else SetOff(onComplete);
    }

    protected override void DoOnClick() => World.Map.NotifySelectEvent(m_EventData!.EventId);

    /// <summary>
    /// An announcement counts only from the start of the period on: told at tick 300 with a start
    /// at 500, the tower rises again.
    /// </summary>
    static bool HasRisen(EventDataWithMst tower) =>
        Announced.Exists(told => told.m_EventId == tower.EventId && told.m_AnnounceTimeTicks >= tower.StartTime.Ticks);

    void PrepareOpenProduction(Action onComplete) => DisplayNameplate(false, immediately: true, () => SetOff(onComplete));

    /// <summary>Afterwards the view returns to where the player was going.</summary>
    void PlayOpenProduction(Action onComplete)
    {
        var before = World.Map.Center;
        // Open comes before the nameplate, because a label is shown only in the On state. The
        // flight back takes a third of FlightTime, about 0.67 seconds.
        new SingleTask
        {
            FadeManager.FadeIn,
            ended => World.Map.Focus(Transform.LocalPosition.AsVector2(), FlightTime, ended),
            Open,
            ended => DisplayNameplate(true, immediately: false, ended),
            static ended => Dialog.Tell(SystemTextKey.Quest_WorldMapObject_OpenIllusionTower_Dialog_Title,
                SystemTextKey.Quest_WorldMapObject_OpenIllusionTower_Dialog_Message, ended),
            Remember,
            ended => World.Map.Focus(before, FlightTime / 3f, ended),
        }.Play(onComplete);
    }

    void Remember()
    {
        // Dropping the older record first leaves one per event, carrying the latest time.
        Announced.RemoveAll(told => told.m_EventId == m_EventData!.EventId);
        Announced.Add(new() { m_EventId = m_EventData!.EventId, m_AnnounceTimeTicks = TimeManager.getNowDateTime().Ticks });
        SaveDataManager.Instance.QuestSaveData.Save();
    }
}
