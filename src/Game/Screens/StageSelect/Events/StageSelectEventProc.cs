/*
 * Offers the list of events and decides where the chosen one leads. Load resets the event
 * selection, then fetches the events, the background and the menu, whose callback is set before it
 * can be shown. Launch and Terminate need Load to have finished, as they use the menu without a
 * check.
 */
namespace Velda;

/// <summary>The events that have races. They lead to a screen of their own, or straight to their courses.</summary>
public class StageSelectEventProc : StageSelectProc
{
    readonly OnDemand<StageSelectEventMenu> m_Menu = new(StageSelectEventMenu.DefaultBlueprintPath);

    public override string Name => EventName;

    public override void Load(Action onComplete) => Selection.SetupEvent(0, () => new MultiTask
    {
        MngEventData.SendGetEventLoad,
        RequestLoadStageBg,
        ended => m_Menu.Get(Stage, menu =>
        {
            menu.NotifySelectEvent = OnSelectEvent;
            ended();
        }),
    }.Play(onComplete));

    public override void Launch(bool isForward, Action? onComplete)
    {
        ShowFrame(PageTitleKey.StageSelect_EventRace);
        // Drops the race of an earlier choice when the player comes back to this list.
        Selection.RaceId = 0;
        RequestPlayBGM();
        m_Menu.Value!.Show(isForward, onComplete);
    }

    public override void Terminate(bool isForward, Action onComplete) => m_Menu.Value!.Hide(isForward, onComplete);

    void OnSelectEvent(EventDataWithMst eventData)
    {
        var race = MngQuestData.GetEventRaceData(eventData);
        var hasOwnScreen = EventUtils.ExistsTopUI(eventData.EventType);
        // The end of the display refuses any event. An ended run or a missing race refuses only
        // one without its own screen; the others still open, with 0 as race when there is none.
        if (eventData.IsDispEnd || !hasOwnScreen && (eventData.IsEnd || race == null))
        {
            SayEventIsOver();
            // The next run may have begun while the list was open.
            if (eventData.IsDispEnd) MngEventData.SendGetEventLoad(() => m_Menu.Value!.UpdateList(null));
            return;
        }
        (Selection.RaceId, Selection.EventId) = (race?.RaceId ?? 0, eventData.EventId);
        RequestForward(hasOwnScreen ? EventContentName : CourseName);
    }
}
