namespace Velda;

/// <summary>The five teams as pages that go round, with arrows, marks and the name of the one in the middle.</summary>
/// <remarks>Its owner sets the callbacks, calls <see cref="Init"/>, fills the pages and sets the focus.</remarks>
public class FormationTeamView : SceneComponent
{
    const uint Teams = CMaxValue.CHARA_TEAM_MAX;

    [SceneField] SceneNode mPageMarkOn = null!;
    [SceneField] List<SceneNode> mPageMarkerList = [];

    /// <summary>Shows while the pages can be turned.</summary>
    [SceneField] SceneNode mScrollOver = null!;
    [SceneField] WrapContent mTeamViewWrapContent = null!;
    [SceneField] CenterOnChild mTeamViewCenterOnChild = null!;
    [SceneField] ScrollView mTeamScrollView = null!;
    [SceneField] UIButtonEvent mLeftArrow = null!;
    [SceneField] UIButtonEvent mRightArrow = null!;
    [SceneField] Label mTeamNameLabel = null!;

    /// <summary>Follows the finger; only where members are changed.</summary>
    [SceneField] FormationShiftTeamChara? mDragCharaIcon;
    [SceneField] SpriteWidget? mDragIconLeaderIcon;

    readonly List<FormationTeam> mTeamList = [];
    readonly LazyDialog<UISkillDetailAndStatusDialog> mSkillDetailDialog = new(UISkillDetailAndStatusDialog.DefaultBlueprintPath);
    SceneNode? m_PrevCenteredObject;
    uint mFocusTeam;
    bool mIsTutorial;

    public bool Initialized { get; private set; }
    public IReadOnlyList<FormationTeam> Pages => mTeamList;
    public bool IsDragging => mTeamScrollView.IsDragging;

    /// <summary>Called when another page sets out for the middle, the first one too.</summary>
    public Action<uint>? OnSelectedDeckChanged { get; set; }

    /// <summary>A member was tapped.</summary>
    public Action<uint>? OnTouchSlayerStatus { get; set; }

    /// <summary>A member was held, or their values tapped.</summary>
    public Action<uint>? OnRequestSkillDetail { get; set; }

    /// <summary>The card in the dialog of <see cref="ShowSkillDetail"/> was tapped.</summary>
    public Action<uint>? OnRequestCharaDetail { get; set; }

    /// <summary>A member was dropped at a place in the world.</summary>
    public Action<FormationShiftTeamChara, Vector3>? OnMemberDropped { get; set; }

    /// <summary>Where in the world the last empty place of the team in the middle is; zero when it is full.</summary>
    public Vector3 SetableIconPos =>
        GetDeckUI(mFocusTeam)?.TeamCharaObjects.LastOrDefault(static place => place.CharaId == 0)?.Transform.Position ?? Vector3.Zero;

    /// <summary>Makes the pages, the selected team's first; later calls do nothing.</summary>
    public void Init()
    {
        if (Initialized) return;
        Initialized = true;
        mFocusTeam = Math.Max(MngTeamData.SelectedTeamId, CTeamParameter.FIRST_TEAM_ID);
        var template = Node.GetComponentInChildren<FormationTeam>(includeInactive: true)!;
        for (var i = 0; i < Teams; i++) AddPage(template, Beside(mFocusTeam, i));
        mTeamViewWrapContent.SortByScrollMovement();
        mTeamViewCenterOnChild.NextPageThreshold = ScreenSize.DEFAULT_WIDTH * ScrollPageSnapSettings.Load().SnapNextThreshold;
        mTeamViewCenterOnChild.Centered = OnCentered;
        mLeftArrow.OnClick(() => ChangeFocus(-1));
        mRightArrow.OnClick(() => ChangeFocus(1));
    }

    /// <summary>Shows the stored teams.</summary>
    public void FillPages(Action? onCompleted)
    {
        Init();
        MultiTask.Play(mTeamList.SelectTask(static page => ended =>
            page.SetTeamData(MngTeamData.FindAtTeamId(page.DeckId)?.ToSortCharaDatas() ?? [], ended)), onCompleted);
    }

    public FormationTeam? GetDeckUI(uint teamId) => mTeamList.Find(page => page.DeckId == teamId);

    public void SetFocus(uint teamId, bool isImmediate)
    {
        if (GetDeckUI(teamId) is not { } page) return;
        mFocusTeam = teamId;
        page.SetActive(true);
        mTeamViewCenterOnChild.CenterOn(page.Transform, isSmooth: !isImmediate);
        LightFocus();
    }

    public void ShowSkillDetail(uint charaId, Action? onClosed) => mSkillDetailDialog.Use(this, dialog =>
    {
        (dialog.OnClosed, dialog.OnRequestCharaDetail) = (onClosed, OnRequestCharaDetail);
        dialog.Open(MngCharaData.FindAtCharaId(charaId));
    });

    public void DisableCharaImage()
    {
        foreach (var place in mTeamList.SelectMany(static page => page.TeamCharaObjects)) place.DisableCharaImage();
    }

    /// <summary>Off while the screen comes and goes: only the team in the middle shows, and stays there.</summary>
    public void EnableOutsideDeckView(bool isEnable)
    {
        foreach (var page in mTeamList) page.SetActive(isEnable || page.DeckId == mFocusTeam);
        mScrollOver.SetActive(isEnable && !mIsTutorial);
        mTeamScrollView.Enabled = isEnable && !mIsTutorial;
    }

    public void EnableAllDeckView(bool isEnable) => mTeamList.ForEach(page => page.SetActive(isEnable));

    /// <summary>The pages can't be turned any more.</summary>
    public void SetTutorialMode()
    {
        mIsTutorial = true;
        EnableOutsideDeckView(false);
    }

    public void EndDrag()
    {
        mDragCharaIcon.SetActive(false);
        mTeamScrollView.Enabled = mScrollOver.ActiveSelf;
    }

    static uint Beside(uint teamId, int steps) => (uint)((teamId - 1 + Teams + steps) % Teams + 1);

    void AddPage(FormationTeam template, uint teamId)
    {
        var page = Instantiate(template, mTeamViewWrapContent.Transform);
        (page.Node.Name, page.DeckId) = ($"Deck{teamId}", teamId);
        page.Transform.LocalPosition = new Vector3(mTeamList.Count * mTeamViewWrapContent.ItemSize, 0f, 0f);
        mTeamList.Add(page);
        foreach (var (index, place) in page.TeamCharaObjects.Index())
        {
            (place.DeckId, place.PositionId) = (teamId, (uint)index + CTeamParameter.FIRST_POSITION_ID);
            place.OnClick = tapped => OnTouchSlayerStatus.Call(tapped.CharaId);
            place.OnLongPress = place.OnSkillDetail = held => OnRequestSkillDetail.Call(held.CharaId);
            if (place is FormationShiftTeamChara movable)
                (movable.OnBeginDrag, movable.OnDrag, movable.OnEndDrag) = (OnBeginDrag, OnDrag, OnEndDrag);
        }
        page.SetActive(true);
        page.SetTeamData([], null);
    }

    void ChangeFocus(int addNum) => SetFocus(Beside(mFocusTeam, addNum), isImmediate: false);

    void OnCentered(SceneNode? node)
    {
        if (node == null || node == m_PrevCenteredObject) return;
        m_PrevCenteredObject = node;
        mFocusTeam = node.GetComponent<FormationTeam>()!.DeckId;
        mPageMarkOn.Transform.SetParent(mPageMarkerList[(int)mFocusTeam - 1].Transform, keepWorld: false);
        mTeamNameLabel.SetText(mFocusTeam == CTeamParameter.FIRST_TEAM_ID ? "メインパーティ" : $"パーティ{mFocusTeam}");
        OnSelectedDeckChanged.Call(mFocusTeam);
        LightFocus();
    }

    void LightFocus() => mTeamList.ForEach(page => page.SetActiveEffect(page.DeckId == mFocusTeam));

    void OnBeginDrag(FormationShiftTeamChara place)
    {
        var chara = MngCharaData.FindAtCharaId(place.CharaId);
        mDragCharaIcon!.Node.SetActive(true);
        mDragCharaIcon.SetCharaData(chara, is_large: false, null);
        mDragCharaIcon.SetStatusUI(chara, place.StatusType);
        mDragIconLeaderIcon.SetActive(place.PositionId == CTeamParameter.FIRST_POSITION_ID);
        mTeamScrollView.Enabled = false;
    }

    void OnDrag(Vector3 pos) => mDragCharaIcon!.Transform.Position = pos;

    void OnEndDrag(FormationShiftTeamChara place, Vector3? dropped)
    {
        EndDrag();
        if (dropped is { } position) OnMemberDropped?.Invoke(place, position);
    }
}
