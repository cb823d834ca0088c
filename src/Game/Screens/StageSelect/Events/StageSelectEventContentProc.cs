/*
 * Leads the player through the own screen of the selected event. Load fetches the event's data and
 * rewards and then creates the EventScene, Launch tells the story if needed and opens the scene,
 * Terminate closes it and OnDestroyed removes it. Without a fitting event Load completes at once
 * and m_Scene stays null, which Launch and Terminate both allow for.
 */
namespace Velda;

/// <summary>Fetches how the player stands in an event, tells its opening story once, and shows its screen.</summary>
public class StageSelectEventContentProc : StageSelectProc
{
    EventScene? m_Scene;

    public override string Name => EventContentName;
    public override bool HasBg => true;

    /// <summary>
    /// Worked out from the selection at each use. It is null when no event is selected and also
    /// when its type has no screen of its own.
    /// </summary>
    static EventDataWithMst? Event => Selection.EventData is { } held && EventUtils.ExistsTopUI(held.EventType) ? held : null;

    public override void Load(Action onComplete)
    {
        if (Event is not { } held)
        {
            onComplete();
            return;
        }
        LoadingManager.ActiveSmall();
        new MultiTask
        {
            ended => MngEventData.SendGetEventTopData(held.EventId, result => Dialog.ResultCodeDialog(result, ended, ended)),
            ended => MngEventData.SendGetEventReward(held.EventId, ended),
        }.Play(() =>
        {
            LoadingManager.DeactiveSmall();
            EventScene.CreateScene(scene =>
            {
                m_Scene = scene;
                // Load is completed by the scene, which receives onComplete, and not when the
                // requests end.
                scene.Create(new(held, OnRequestClose, this.GetRoot().GetComponentInChildren<Camera>()), onComplete);
            });
        });
    }

    public override void Launch(bool isForward, Action? onComplete) => PlayEpisode(Event, () =>
    {
        ShowFrame(PageTitleKey.None, showsSpiritBust: false);
        RequestPlayBGM();
        // Without an event there is nothing but the way back.
        RequestDisplayBackButton(m_Scene == null);
        if (m_Scene != null) m_Scene.Open(null);
        FadeManager.FadeIn(onComplete);
    });

    public override void Terminate(bool isForward, Action onComplete)
    {
        if (m_Scene != null) m_Scene.Close(onComplete);
        else onComplete();
    }

    protected override void OnDestroyed() => EventScene.DestroyScene();

    void OnRequestClose(bool startsRace)
    {
        // False means the way back. With true, a tower event goes on to the choice of team and
        // other types to the courses.
        if (!startsRace) RequestBackward();
        else RequestForward(Event!.EventType == EVENT_TYPE.TOWER_EVENT ? TeamName : CourseName);
    }

    /// <summary>As long as the player has read nothing of the event's story.</summary>
    void PlayEpisode(EventDataWithMst? eventData, Action onComplete)
    {
        var episodes = eventData == null ? null : MngEpisodeData.GetEventEpisodeData(eventData.EventId)?.DetailData;
        // No event, no episodes, or a single read one among several is enough to go on without a
        // story.
        if (episodes is not [var first, ..] || Array.Exists(episodes, static episode => episode.IsReaded))
        {
            onComplete();
            return;
        }
        new SingleTask
        {
            // Only the first episode is played. Marking it as read is what keeps the story from
            // starting again at the next Launch.
            ended => PlayStoryOver(this, first.ScriptName, ended),
            ended => MngEpisodeData.SendUpdateReadEpisode(first.Data, _ => ended()),
        }.Play(onComplete);
    }
}
