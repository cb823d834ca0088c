namespace Velda;

/// <summary>The way into an event of a kind of its own: fetches how the player stands in it, and tells its opening story once.</summary>
public class StageSelectEventContentProc : StageSelectProc
{
    public override string Name => EventContentName;
    public override bool HasBg => true;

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
            ended => MngEventData.SendGetEventTopData(held.EventId, _ => ended()),
            ended => MngEventData.SendGetEventReward(held.EventId, ended),
        }.Play(() =>
        {
            LoadingManager.DeactiveSmall();
            onComplete();
        });
    }

    public override void Launch(bool isForward, Action? onComplete) => PlayEpisode(Event, () =>
    {
        RequestPlayBGM();
        FadeManager.FadeIn(() =>
        {
            onComplete.Call();
            if (isForward) RequestForward(CourseName);
            else RequestBackward();
        });
    });

    public override void Terminate(bool isForward, Action onComplete) => onComplete();

    /// <summary>As long as the player has read nothing of the event's story.</summary>
    void PlayEpisode(EventDataWithMst? eventData, Action onComplete)
    {
        var episodes = eventData == null ? null : MngEpisodeData.GetEventEpisodeData(eventData.EventId)?.DetailData;
        if (episodes is not [var first, ..] || Array.Exists(episodes, static episode => episode.IsReaded))
        {
            onComplete();
            return;
        }
        new SingleTask
        {
            ended => PlayStoryOver(this, first.ScriptName, ended),
            ended => MngEpisodeData.SendUpdateReadEpisode(first.Data, _ => ended()),
        }.Play(onComplete);
    }
}
