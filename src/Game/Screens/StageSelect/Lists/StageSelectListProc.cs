namespace Velda;

/// <summary>A step that lists races or courses. What the player sees there for the first time appears with an effect.</summary>
public abstract class StageSelectListProc(string menuPath) : StageSelectProc
{
    readonly OnDemand<StageSelectListMenu> m_Menu = new(menuPath);
    bool m_WaitsOpening;

    public Action RequestOpenCharaRequestDialog { get; set; } = null!;

    protected StageSelectListMenu Menu => m_Menu.Value!;

    protected abstract PageTitleKey Title { get; }

    /// <summary>The next launch holds the new entries back for <see cref="PlayOpening"/>: the screen can't be seen yet.</summary>
    public void WaitOpening() => m_WaitsOpening = true;

    public void PlayOpening(Action onComplete) => Menu.PlayOpening(onComplete);

    public override void Load(Action onComplete) => new MultiTask
    {
        RequestLoadStageBg,
        ended => MngQuestData.SynchronizeRaceList(Selection.WorldId, Selection.StageId, Selection.QuestRank, forcesSync: false, ended),
        ended => m_Menu.Get(Stage, menu =>
        {
            (menu.NotifySelect, menu.RequestOpenCharaRequestDialog) = (OnSelect, RequestOpenCharaRequestDialog);
            ended();
        }),
    }.Play(onComplete);

    public override void Launch(bool isForward, Action? onComplete)
    {
        ShowFrame(Title);
        var tasks = new SingleTask { ended => Menu.Show(isForward, ended) };
        if (!m_WaitsOpening) tasks.Add(PlayOpening);
        m_WaitsOpening = false;
        tasks.Add(ended => NavigationUI.SkipEnd(ended));
        tasks.Add(StartTutorial);
        tasks.Play(onComplete);
    }

    public override void Terminate(bool isForward, Action onComplete) => Menu.Hide(isForward, onComplete);

    /// <param name="id">Of the race or the course.</param>
    protected abstract void OnSelect(uint id);

    /// <summary>The entry that leads to a race of the tutorial.</summary>
    protected abstract uint EntryOf(TutorialRaceMst race);

    void StartTutorial(Action onComplete) =>
        PointAt(Selection.TutorialRaceMst is { } race ? Menu.FindButton(EntryOf(race)) : null, static () => NavigationUI.End(), onComplete);
}

/// <summary>The races of the chosen stage.</summary>
public class StageSelectRaceProc() : StageSelectListProc(StageSelectRaceMenu.DefaultBlueprintPath)
{
    public override string Name => RaceName;

    protected override PageTitleKey Title => PageTitleKey.StageSelect_Race;

    protected override uint EntryOf(TutorialRaceMst race) => race.RaceId;

    protected override void OnSelect(uint id)
    {
        Selection.RaceId = id;
        RequestForward(CourseName);
    }
}
