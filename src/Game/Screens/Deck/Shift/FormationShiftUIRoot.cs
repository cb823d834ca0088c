/*
 * Lets the player rearrange teams by dragging, and works on drafts until they are sent. Show makes
 * a TeamDraft for every stored team. A drop changes the draft of the selected team, and
 * UpdateDeckView then draws the pages and the waiting list from the drafts. The decide button and
 * the opening of a detail go through UpdateCharaTeam, which sends the drafts first; back and
 * footer only ask whether unsent changes may be lost. In the tutorial each change also calls
 * PointAtNextStep, which decides whether the team can be sent yet.
 */
namespace Velda;

/// <summary>
/// The member change: the teams above, the waiting characters below, and dragging between them. All teams are changed as drafts,
/// which are sent together when the player decides or opens a detail.
/// </summary>
public partial class FormationShiftUIRoot : SceneComponent
{
    [SceneField] FormationTeamView mTeamView = null!;
    [SceneField] FormationShiftWaitCharaView mWaitCharaView = null!;
    [SceneField] StatusCycle mStatus = new();
    [SceneField] UIButtonEvent mFriendSkillButton = null!;
    [SceneField] UIButtonEvent mDecideButton = null!;
    [SceneField] MenuTweenManager mTweenCharaView = null!;

    readonly LazyDialog<FriendSkillInfoDialogUI> mFriendSkillInfoDialogUI = new(FriendSkillInfoDialogUI.DefaultBlueprintPath);
    List<TeamDraft> mTeamTable = [];
    /// <summary>
    /// The page in view. It can differ from the stored selection until UpdateCharaTeam saves it.
    /// </summary>
    uint mSelectedTeamId = CTeamParameter.FIRST_TEAM_ID;

    /// <summary>The leader stays, no detail opens, and only a full team can be decided.</summary>
    public bool IsTutorial { get; set; }

    /// <summary>Both are called when the screen has gone.</summary>
    public Action<uint>? OnDetail { get; set; }
    public Action? OnBack { get; set; }

    TeamDraft Team => DraftOf(mSelectedTeamId);
    FormationTeam Page => mTeamView.GetDeckUI(mSelectedTeamId)!;
    bool IsChangeTeam => mTeamTable.Exists(static team => team.IsChanged);

    /// <summary>Begins anew from the stored teams.</summary>
    public void Show(Action onComp)
    {
        mTeamTable = [.. MngTeamData.List.Select(static team => new TeamDraft(team.TeamData)).OrderBy(static team => team.TeamId)];
        Node.SetActive(true);
        HeaderFooterManager.Instance.SetPageTitle(PageTitleKey.CharaDeck_FormationChange);
        mTweenCharaView.WaitToShow();
        mStatus.Reset();
        mTeamView.Init();
        // The field is set within the call, and before UpdateDeckView, which needs it to find the
        // team for the waiting list.
        mTeamView.SetFocus(mSelectedTeamId = MngTeamData.SelectedTeamId, isImmediate: true);
        mTeamView.EnableOutsideDeckView(false);
        UpdateDeckView();
        mWaitCharaView.Init(MngCharaData.CharaList(SortFlag.Normal, LeaveCharaFlag.WithIn), () => mTweenCharaView.ShowUndisturbed(() =>
        {
            mTeamView.EnableOutsideDeckView(true);
            if (IsTutorial) SetUITutorialMode();
            onComp();
        }));
    }

    public void OnClickBack() => AskBeforeLeaving(SystemTextKey.CharaDeck_Dialog_Confirm_Back_Title,
        SystemTextKey.CharaDeck_Dialog_Confirm_Back,
        leaves =>
        {
            if (leaves) PrevScene();
        });

    /// <param name="onComp">Told whether the player leaves.</param>
    public void OnClickFooterBtn(Action<bool> onComp) =>
        AskBeforeLeaving(SystemTextKey.CharaDeck_Dialog_Confirm_Footer_Title, SystemTextKey.CharaDeck_Dialog_Confirm_Footer, onComp);

    protected override void OnWake()
    {
        mDecideButton.OnClick(() => UpdateCharaTeam(PrevScene));
        mFriendSkillButton.OnClick(() => mFriendSkillInfoDialogUI.Use(this, dialog => dialog.Open(Team.Friends)));
        mStatus.Bind(UpdateDeckView);
        // The waiting list is drawn for the selected team, so it changes with the page. Balloons
        // still in the air belong to places on the page before, and are stopped.
        mTeamView.OnSelectedDeckChanged = teamId =>
        {
            mSelectedTeamId = teamId;
            ShowWaiting();
            mSkillBalloonMgr.Stop();
        };
        mTeamView.OnTouchSlayerStatus = mTeamView.OnRequestCharaDetail = mWaitCharaView.OnClick = OpenCharaDetail;
        mTeamView.OnRequestSkillDetail = mWaitCharaView.OnLongPress = ShowSkillDetail;
        mTeamView.OnMemberDropped = DropMember;
        mWaitCharaView.OnDropped = DropWaiting;
    }

    /// <summary>
    /// The id must be one of the teams that Show read; for another one the result would be null
    /// despite the mark.
    /// </summary>
    TeamDraft DraftOf(uint teamId) => mTeamTable.Find(team => team.TeamId == teamId)!;

    void UpdateDeckView()
    {
        // Draws all pages and not just the one in view, because a change of the status type
        // concerns every team.
        foreach (var page in mTeamView.Pages) page.SetTeamUI(DraftOf(page.DeckId).Charas, mStatus.Type);
        ShowWaiting();
    }

    void ShowWaiting() => mWaitCharaView.Show(Team, mStatus.Type);

    void ShowSkillDetail(uint charaId)
    {
        if (!IsTutorial) mTeamView.ShowSkillDetail(charaId, null);
    }

    void OpenCharaDetail(uint charaId)
    {
        if (!IsTutorial) UpdateCharaTeam(() => Hide(() => OnDetail.Call(charaId)));
    }

    /// <param name="onComp">Not called while a team is empty: the player is shown that one.</param>
    void UpdateCharaTeam(Action onComp)
    {
        // One empty team holds everything back: neither the selection is saved nor a draft sent,
        // even if the other teams are in order.
        if (mTeamTable.Find(static team => team.IsEmpty) is { } empty)
        {
            mTeamView.SetFocus(empty.TeamId, isImmediate: false);
            Dialog.Tell("", SystemTextKey.Party_Chara_Empty.ToText());
            return;
        }
        MngTeamData.SaveSelectedTeamId(mSelectedTeamId);
        // The tutorial sends the teams even when nothing has changed. Otherwise unchanged drafts
        // cause no request, and onComp runs at once.
        if (IsTutorial || IsChangeTeam) MngTeamData.SendUpdateCharaTeam([.. mTeamTable.Select(static team => team.ToData())], onComp);
        else onComp();
    }

    void AskBeforeLeaving(SystemTextKey title, SystemTextKey question, Action<bool> answer)
    {
        // Having turned to another page is enough for the question, as that selection isn't saved
        // yet either. With no difference at all, the answer is yes without a dialog.
        if (!IsChangeTeam && mSelectedTeamId == MngTeamData.SelectedTeamId) answer(true);
        else Dialog.Ask(title, question, () => answer(true), () => answer(false));
    }

    void PrevScene()
    {
        MwSoundManager.StopAllVoice(fadeout: false);
        // Undoes the lock from SetUITutorialMode, which would otherwise outlast this screen.
        if (IsTutorial) HeaderFooterManager.Instance.SetTouchEnableWithOutGrayOut(true);
        Hide(() => OnBack.Call());
    }

    void Hide(Action onComp)
    {
        mTeamView.EnableOutsideDeckView(false);
        mSkillBalloonMgr.Stop();
        mTweenCharaView.HideUndisturbed(() =>
        {
            Node.SetActive(false);
            onComp();
        });
    }

    void SetUITutorialMode()
    {
        HeaderFooterManager.Instance.SetTouchEnableWithOutGrayOut(false);
        mFriendSkillButton.SetEnableCollider(false);
        mStatus.Button.SetEnableCollider(false);
        mTeamView.SetTutorialMode();
        // Locked until PointAtNextStep releases it. That first happens when the messages have
        // ended, so the finger doesn't appear while they are being read.
        mDecideButton.SetGrayoutInChildren(true, isColliderEnable: false);
        NavigationUI.BeginMessage([NaviTextKey.CharaDeck0006, NaviTextKey.CharaDeck0007], () => NavigationUI.End(PointAtNextStep));
    }

    /// <summary>A finger shows the next drag, until the team is full or nobody is left to join it.</summary>
    void PointAtNextStep()
    {
        // Null for two reasons, a full team or no icon left to choose, and both release the decide
        // button. As this runs after every change, taking a member out again can lock the button
        // once more.
        var waiting = Team.IsFull ? null : mWaitCharaView.SelectableIconPos;
        mDecideButton.SetGrayoutInChildren(waiting != null, isColliderEnable: waiting == null);
        if (waiting is { } from)
        {
            NavigationUI.BeginCursor(from, mTeamView.SetableIconPos);
            return;
        }
        // The finger must go before the focus moves to the decide button, since no further drag is
        // expected.
        NavigationUI.EndCursor();
        NavigationUI.BeginFocusWithoutFade(mDecideButton, static () => NavigationUI.SkipEnd());
    }
}
