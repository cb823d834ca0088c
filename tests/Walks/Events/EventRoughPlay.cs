namespace Velda.Walks;

/// <summary>Rough play that is led back into the events, one kind after the other, whenever it has left them.</summary>
sealed class EventRoughPlay : RoughPlay
{
    static readonly uint[] s_events = [100000, 107, 108];

    int m_visits;

    public override bool IsLong => true;

    protected override void Steer()
    {
        if (!IsSettled || DialogBehaviour.ExistsActiveDialog || AdvManager.IsPlaying || IsAt(SceneName.StageSelect)) return;
        SceneLoader.LoadScene(SceneName.Home);
        EnterHome();
        StageSelectSceneData.Instance.SetJumpsToEventTop(
            MngEventData.GetEventData(s_events[m_visits++ % s_events.Length]), static () => SceneLoader.LoadScene(SceneName.StageSelect));
        Until(() => IsAt(SceneName.Event));
    }
}
