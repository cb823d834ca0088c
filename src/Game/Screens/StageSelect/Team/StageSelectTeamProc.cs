/*
 * Shows the player's teams as pages and ties the chosen page to MngTeamData.SelectedTeamId. Load
 * comes first, because View and Menu have no value until its callbacks have run; Launch then fills
 * and reveals them, and Terminate hides them. The menu's start button leads to StartRace, which
 * works through the checks and ends in RequestStartRace. The owner must set RequestEditTeam before
 * Load, which copies it into the menu.
 */
namespace Velda;

/// <summary>The last step before a race: the player's five teams as pages, and the button that sends one out.</summary>
public partial class StageSelectTeamProc : StageSelectProc
{
    [SceneField] MenuTweenManager m_MenuTweenManager = null!;

    readonly OnDemand<FormationTeamView> m_TeamView = new("UI/Scenens/StageSelect/Team/TeamView.blueprint");
    readonly OnDemand<StageSelectTeamMenu> m_TeamMenu = new("UI/Scenens/StageSelect/Team/TeamMenu.blueprint");

    /// <summary>The view reports the page on which it opens as a change too.</summary>
    bool m_IsTeamViewDeckCreated;

    public Action RequestEditTeam { get; set; } = null!;
    public Action<Action, Action> RequestSendRaceStart { get; set; } = null!;
    public Action RequestStartRace { get; set; } = null!;

    public override string Name => TeamName;

    FormationTeamView View => m_TeamView.Value!;
    StageSelectTeamMenu Menu => m_TeamMenu.Value!;

    /// <summary>
    /// The stage background is requested only when the course, the view and the menu have all
    /// reported back.
    /// </summary>
    public override void Load(Action onComplete) => new MultiTask
    {
        SynchronizeCourse,
        ended => m_TeamView.Get(Transform, view =>
        {
            view.OnSelectedDeckChanged = OnDeckChanged;
            view.OnTouchSlayerStatus = view.OnRequestCharaDetail = ShowCharaDetail;
            view.OnRequestSkillDetail = charaId => view.ShowSkillDetail(charaId, null);
            ended();
        }),
        ended => m_TeamMenu.Get(Transform, menu =>
        {
            (menu.RequestStartRace, menu.RequestEditTeam) = (StartRace, RequestEditTeam);
            ended();
        }),
    }.Play(() => RequestLoadStageBg(onComplete));

    public override void Launch(bool isForward, Action? onComplete)
    {
        ShowFrame(PageTitleKey.None, showsSpiritBust: false);
        SetShown(true);
        View.Init();
        Menu.Setup();
        m_MenuTweenManager.WaitToShow();
        // The order matters: the pages must be filled before one can take the focus, and what lies
        // outside the deck stays off until the menu has finished moving in.
        var tasks = new SingleTask
        {
            UpdateTeamView,
            () => View.SetFocus(MngTeamData.SelectedTeamId, isImmediate: true),
            () => View.EnableOutsideDeckView(false),
            ended => m_MenuTweenManager.Show(isForward, ended),
            () => View.EnableOutsideDeckView(true),
            ended => NavigationUI.SkipEnd(ended),
            StartTutorial,
        };
        if (SUB_TUTORIAL_ID.RACE_BUFF_ITEM.IsUnlock()) tasks.Add(ended => SUB_TUTORIAL_ID.RACE_BUFF_ITEM.OpenDialog(ended));
        tasks.Play(onComplete);
    }

    public override void Terminate(bool isForward, Action onComplete)
    {
        View.EnableOutsideDeckView(false);
        m_MenuTweenManager.Hide(isForward, () =>
        {
            // Hiding waits for the tween's end; done earlier, it would cut the animation off.
            SetShown(false);
            onComplete();
        });
    }

    void SetShown(bool isShown)
    {
        View.SetActive(isShown);
        Menu.SetActive(isShown);
    }

    void StartTutorial(Action onComplete) =>
        PointAt(Selection.TutorialRaceMst != null ? Menu.StartRaceButton : null, static () => NavigationUI.SkipEnd(), onComplete);

    void OnDeckChanged(uint teamId)
    {
        // The first report only raises the flag, so opening the view leaves the stored team alone.
        // From the second report on, the page's team id is stored.
        if (m_IsTeamViewDeckCreated) MngTeamData.SetSelectedTeamId(teamId);
        m_IsTeamViewDeckCreated = true;
        Menu.UpdateStartRaceButtonSE();
    }

    void UpdateTeamView(Action onComplete)
    {
        View.EnableOutsideDeckView(true);
        View.FillPages(onComplete);
    }

    /// <summary>The whole screen waits, hidden, below the detail.</summary>
    void ShowCharaDetail(uint charaId)
    {
        if (charaId == 0 || !MngTutorialData.IsEnd) return;
        // Taken while the screen is still active, so that Return wakes the same root which the
        // last callback below puts to sleep.
        var root = this.GetRoot();
        RequestEnableInput(false);
        BgMovie.Play(() => CharaDetailScene.LoadLevelAddtive(charaId, Return, () => root.SetActive(false)));

        void Return()
        {
            root.SetActive(true);
            BgMovie.SetActive(false);
            ShowFrame(PageTitleKey.None, showsSpiritBust: false);
            // Input comes back only after the pages are filled again, so no tap meets a page still
            // being refreshed.
            UpdateTeamView(() => RequestEnableInput(true));
        }
    }
}
