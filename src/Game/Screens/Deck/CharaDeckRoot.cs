/*
 * Coordinates the deck screen, with mSceneType recording which part is in front. Loading runs a
 * chain of steps that ends by showing either the top or the member change. Ways out of the top go
 * through LeaveTop, which hides it before the next part opens, and ways back go through
 * ReturnToTop. Every showing of the top or the member change ends in Show, which restores what
 * other screens have hidden and then runs the waiting callbacks.
 */
namespace Velda;

/// <summary>The part of the deck that is in front.</summary>
public enum CharaDeckSceneType
{
    NONE = -1,
    TOP = 0,
    EDIT = 1,
    SUPPORT = 2,
    SPRIT_MENU = 3,
    DETAIL = 4,
}

/// <summary>The deck: the five teams, the changing of their members, and the ways to a slayer's detail and to the spirits.</summary>
public partial class CharaDeckRoot : SceneBase
{
    [SceneField] FormationUIRoot mCharaDeckTop = null!;
    [SceneField] FormationShiftUIRoot mCharaDeckEdit = null!;
    [SceneField] Camera mCamera = null!;

    /// <summary>Takes all touches while one part gives way to another.</summary>
    [SceneField] SceneNode mCollider = null!;

    /// <summary>Hidden while another screen lies over the deck.</summary>
    [SceneField] SceneNode mUIObj = null!;
    [SceneField] BackButton mBackButton = null!;

    CharaDeckSceneType mSceneType = CharaDeckSceneType.NONE;

    /// <summary>Called when the top or the member change has been shown the next time.</summary>
    Action? mSceneChangedOnce;

    /// <summary>With EDIT the player has come from the way into a race, and returns there.</summary>
    public static CharaDeckSceneType FirstSceneType { get; private set; }

    public static void LoadScene(CharaDeckSceneType sceneType)
    {
        FirstSceneType = sceneType;
        // Coming from the way into a race adds a level of depth here, as LeaveTop does for moves
        // inside the deck.
        SceneLoader.LoadScene(SceneName.CharaDeck, sceneType == CharaDeckSceneType.EDIT ? SceneLoader.AddDeepScene : null);
    }

    protected override void DoAwake()
    {
        mBackButton.OnClick(GoBack);
        HomeBottomMenuButton.OnClickFormation = static () => FirstSceneType = CharaDeckSceneType.TOP;
        // Only the member change may hold the player back, so it gives the answer itself;
        // elsewhere leaving is allowed at once.
        HomeBottomMenuButton.OnChangeConfirmTask = answer =>
        {
            if (mSceneType == CharaDeckSceneType.EDIT) mCharaDeckEdit.OnClickFooterBtn(answer);
            else answer(true);
        };
        RegistEvent();
    }

    protected override void DoLoadContent(Action onCompleted)
    {
        (MngTutorialData.IsEnd ? SoundDataKey.BGM_MENU : SoundDataKey.BGM_MAP_ALT2).PlayBgm();
        HeaderFooterManager.Instance.SetActive(true);
        HeaderFooterManager.Instance.SetActiveButtonSprite(SceneName.CharaDeck);
        // The steps run in order: details and unsent teams are dealt with before the picture fades
        // in, and the first part is shown last.
        new SingleTask
        {
            FetchDetails,
            SendTeamsAgain,
            static () => FadeManager.FadeIn(),
            static () => SceneLoader.LoadEndScene(),
            FirstSceneType == CharaDeckSceneType.EDIT ? ShowEditUI : ShowTopUI,
        }.Play(onCompleted);
    }

    protected override void DoOnDestroy()
    {
        DetailDialog.Destroy();
        MngTeamData.SaveSelectedTeamId();
        // These handlers are static and would outlive the screen; the second one also holds on to
        // this object.
        HomeBottomMenuButton.OnClickFormation = null;
        HomeBottomMenuButton.OnChangeConfirmTask = null;
        FirstSceneType = CharaDeckSceneType.TOP;
    }

    static void FetchDetails(Action ended)
    {
        // Details already in memory are used again, so the server is asked only when there are
        // none.
        if (MngCharaData.DetailList.Count > 0) ended();
        else Protocol.ClientProtocol.Recv_get_chara_detail_info_r_completed_once(answer => answer.ShowThen(ended))
            .send_get_chara_detail_info();
    }

    static void SendTeamsAgain(Action ended)
    {
        if (MngTeamData.IsDirty) MngTeamData.SendUpdateCharaTeam([.. MngTeamData.List.Select(static team => team.TeamData)], ended);
        else ended();
    }

    void RegistEvent()
    {
        mCharaDeckTop.OnTeamEdit = () => LeaveTop(CharaDeckSceneType.EDIT, () => ShowEditUI(null));
        mCharaDeckTop.OnSpiritMenu = () => LeaveTop(CharaDeckSceneType.SPRIT_MENU, OpenSpiritMenu);
        mCharaDeckTop.OnSupportSpirit = () => LeaveTop(CharaDeckSceneType.SUPPORT, OpenSupport);
        mCharaDeckTop.OnDetail = charaId => LeaveTop(CharaDeckSceneType.DETAIL, () => OpenDetail(charaId, ReturnToTop));
        // Unlike the way from the top, this one adds no depth, and so its return shows the member
        // change directly without taking any off.
        mCharaDeckEdit.OnDetail = charaId => OpenDetail(charaId, () => ShowEditUI(null));
        mCharaDeckEdit.OnBack = () =>
        {
            if (FirstSceneType == CharaDeckSceneType.EDIT) SceneLoader.LoadScene(SceneName.StageSelect);
            else ReturnToTop();
        };
    }

    /// <summary>
    /// While another screen is in front this button is hidden: when that screen couldn't be loaded, it leads back to the teams.
    /// </summary>
    void GoBack()
    {
        // The type changes before another screen has loaded, while the button is hidden only after
        // loading. If loading fails the type is still, say, SUPPORT, and the last branch brings
        // the top back.
        if (mSceneType == CharaDeckSceneType.EDIT) mCharaDeckEdit.OnClickBack();
        else if (mSceneType == CharaDeckSceneType.TOP) SceneLoader.LoadScene(SceneName.Home);
        else ReturnToTop();
    }

    void LeaveTop(CharaDeckSceneType next, Action onHidden)
    {
        // Depth is added here and taken off in ReturnToTop; a new way out of the top must keep the
        // two paired.
        mSceneType = next;
        SceneLoader.AddDeepScene();
        mCharaDeckTop.Hide(onHidden);
    }

    void ReturnToTop()
    {
        SceneLoader.SubDeepScene();
        ShowTopUI(null);
    }

    void OpenSpiritMenu() => SpiritMenuUI.CreateSceneAdditive(menu =>
    {
        mUIObj.SetActive(false);
        menu.SetUI(SpiritMenuType.TOP, SpiritMenuType.TOP);
    }, () => SpiritMenuUI.DestroyScene(ReturnToTop));

    void OpenSupport() =>
        SpiritSupportUIRoot.CreateSceneAdditive(_ => mUIObj.SetActive(false), () => SpiritSupportUIRoot.DestroyScene(ReturnToTop));

    void OpenDetail(uint charaId, Action onEnded)
    {
        mSceneType = CharaDeckSceneType.DETAIL;
        // The deck and its camera go off only once the detail has loaded, so the deck stays
        // visible until then. Show turns both on again.
        CharaDetailScene.LoadLevelAddtive(charaId, onEnded, onLoaded: () =>
        {
            mUIObj.SetActive(false);
            mCamera.Enabled = false;
        });
    }

    /// <summary>
    /// A waiting tutorial step runs first, then the choice of guide, then onComp.
    /// </summary>
    void ShowTopUI(Action? onComp) => Show(CharaDeckSceneType.TOP, mCharaDeckTop.Show, () =>
    {
        TopMenuSubTutorial();
        onComp.Call();
    });

    void ShowEditUI(Action? onComp) => Show(CharaDeckSceneType.EDIT, mCharaDeckEdit.Show, onComp);

    void Show(CharaDeckSceneType type, Action<Action> show, Action? onShown)
    {
        mSceneType = type;
        mCamera.Enabled = true;
        mUIObj.SetActive(true);
        mCollider.SetActive(true);
        show(() =>
        {
            mCollider.SetActive(false);
            // Copied and emptied before the call, so that the callback can set another one for the
            // next showing. Emptying it afterwards would wipe that out and stall the team edit
            // guide.
            var changed = mSceneChangedOnce;
            mSceneChangedOnce = null;
            changed.Call();
            onShown.Call();
        });
    }
}
