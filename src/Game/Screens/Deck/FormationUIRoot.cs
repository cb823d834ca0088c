/*
 * Shows the stored teams and passes the player's choices on through callbacks, without opening the
 * next screens itself. Show fills the pages, focuses the selected team and then brings the menu
 * in; Hide goes the other way and switches the node off at the end. OnWake wires buttons and team
 * view once. The tutorials use the same buttons and the same friendship skill dialog as normal
 * play, so changes to those affect the guide as well.
 */
namespace Velda;

/// <summary>
/// The top of the deck: the teams as they are stored, and the buttons that lead on. The page in the middle is the selected team.
/// </summary>
public class FormationUIRoot : SceneComponent
{
    /// <summary>The player looks at the friendship skills before the guide goes on.</summary>
    const float LookSeconds = 1.2f;

    [SceneField] UIButtonEvent mSpiritListButton = null!;
    [SceneField] UIButtonEvent mMembersChangeButton = null!;
    [SceneField] UIButtonEvent mSupportButton = null!;
    [SceneField] UIButtonEvent mFriendSkillButton = null!;
    [SceneField] FormationTeamView mDeckView = null!;
    [SceneField] MenuTweenManager mMenuTween = null!;
    [SceneField] NaviArrowUI mSupportBtnArrow = null!;

    readonly LazyDialog<FriendSkillInfoDialogUI> mFriendSkillInfoDialogUI = new(FriendSkillInfoDialogUI.DefaultBlueprintPath);

    public bool IsTutorial { get; set; }
    public FormationTeamView DeckView => mDeckView;
    public UIButtonEvent MembersChangeButton => mMembersChangeButton;

    /// <summary>
    /// The four callbacks are read at the moment of the touch, so they can be set or replaced after
    /// OnWake.
    /// </summary>
    public Action? OnTeamEdit { get; set; }
    public Action? OnSupportSpirit { get; set; }
    public Action? OnSpiritMenu { get; set; }
    public Action<uint>? OnDetail { get; set; }

    public void Show(Action onComp)
    {
        // Read before the pages are filled and focused, because the team view's
        // OnSelectedDeckChanged writes to this same stored selection.
        var selected = MngTeamData.SelectedTeamId;
        Node.SetActive(true);
        HeaderFooterManager.Instance.SetPageTitle(PageTitleKey.CharaDeck);
        mMenuTween.WaitToShow();
        mDeckView.FillPages(() =>
        {
            mDeckView.SetFocus(selected, isImmediate: true);
            // What lies outside the focused page stays off while the menu moves, and returns once
            // it stands still.
            mDeckView.EnableOutsideDeckView(false);
            mMenuTween.ShowUndisturbed(() =>
            {
                mDeckView.EnableOutsideDeckView(true);
                onComp();
            });
        });
    }

    public void Hide(Action onComp)
    {
        SetActiveSupportForcsArrow(false);
        mDeckView.EnableOutsideDeckView(false);
        mMenuTween.HideUndisturbed(() =>
        {
            // Only after the menu has moved out, or the movement wouldn't be seen. onComp can thus
            // count on the node being off.
            Node.SetActive(false);
            onComp();
        });
    }

    public void SetActiveSupportForcsArrow(bool isActive)
    {
        // The button may sit under another parent, so its position is brought into this node's own
        // space for the arrow.
        var place = Transform.ToLocal(mSupportButton.Transform.Position);
        if (isActive) mSupportBtnArrow.Play(new Vector2(place.X, place.Y), mSupportButton.UIWidget!.Size, isAdjustPos: true);
        else mSupportBtnArrow.Stop();
    }

    /// <summary>Leads to the lesson in combining.</summary>
    public void PlaySubTutorial() => NavigationUI.Begin(mSpiritListButton, static () => NavigationUI.End(),
    [
        NaviTextKey.CharaDeck0008, NaviTextKey.CharaDeck0009, NaviTextKey.CharaDeck0010,
        NaviTextKey.CharaDeck0011, NaviTextKey.CharaDeck0012,
    ], fadeStartDelay: 1f, fadeDuration: 1f, null);

    /// <summary>
    /// Each step starts when the one before has called ended, and the dialog is fetched first
    /// because two steps hook into it. The player opens and closes it by hand: one step waits for
    /// the opening, the last for the closing.
    /// </summary>
    public void PlayFriendSkillTutorial(Action onComplete) => mFriendSkillInfoDialogUI.Use(this, dialog => new SingleTask
    {
        static ended => NavigationUI.BeginMessage(NaviTextKey.FriendSkill0001, ended, null, MngUserData.GetPlayerData.user_nickname),
        static ended => NavigationUI.PlayMessage(NaviTextKey.FriendSkill0002, ended),
        ended =>
        {
            // The hook is set before the guide points at the button, so the opening can't be
            // missed. It is used up once, and later openings don't touch the tutorial.
            dialog.AddOpenCompleteOnceEvent(ended);
            // Locked until the last step, so that the player can't close the dialog with this
            // button while the messages still explain it.
            dialog.CloseButton.SetGrayoutInChildren(true, isColliderEnable: false);
            dialog.SetBlockAndroidBackKey(true);
            NavigationUI.BeginFocus(mFriendSkillButton, static () => NavigationUI.SkipEnd(), 0f, 0f, null);
        },
        ended => RoutineUtils.CallWaitForSeconds(this, LookSeconds, ended),
        static ended => NavigationUI.BeginMessageWithoutFade(NaviTextKey.FriendSkill0003, ended),
        static ended => NavigationUI.PlayMessage(NaviTextKey.FriendSkill0004, ended),
        static ended => NavigationUI.PlayMessage(NaviTextKey.FriendSkill0005, ended),
        static ended => NavigationUI.ClearMessage(ended),
        ended =>
        {
            dialog.AddCloseCompleteOnceEvent(ended);
            dialog.CloseButton.SetGrayoutInChildren(false, isColliderEnable: true);
            NavigationUI.BeginFocusWithoutFade(dialog.CloseButton, null);
        },
    }.Play(onComplete));

    protected override void OnWake()
    {
        // Turning the page stores the selection at once, which is why the friendship skill button
        // can simply ask MngTeamData for the team.
        mDeckView.OnSelectedDeckChanged = MngTeamData.SetSelectedTeamId;
        mDeckView.OnTouchSlayerStatus = mDeckView.OnRequestCharaDetail = charaId => OnDetail.Call(charaId);
        mDeckView.OnRequestSkillDetail = charaId =>
        {
            if (!IsTutorial) mDeckView.ShowSkillDetail(charaId, null);
        };
        mSupportBtnArrow.Init();
        mSpiritListButton.OnClick(() => OnSpiritMenu.Call());
        mMembersChangeButton.OnClick(() => OnTeamEdit.Call());
        mSupportButton.OnClick(() => OnSupportSpirit.Call());
        mFriendSkillButton.OnClick(() => mFriendSkillInfoDialogUI.Use(this, static dialog => dialog.Open(MngTeamData.SelectedTeamId)));
    }
}
