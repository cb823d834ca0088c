/*
 * Wires the home screen's buttons to their targets after the loading tasks have run. Some change
 * the scene, others open a dialog. Items and missions are laid over the home screen instead:
 * OpenOver starts the film, loads the screen and hides this one, and the back handler of that
 * screen must destroy it and call ComeBack to undo this.
 */
namespace Velda;

// Where the buttons of the screen lead.
public partial class HomeUIRoot
{
    void SettingButtonEvents()
    {
        mBackButton.OnClick(OpenQuitDialog);
        // A guide that is still playing is ended as the click begins, before the scene changes.
        mRaceEntryButton.OnBeginClick(static () =>
        {
            if (NavigationUI.IsPlaying) NavigationUI.End(0f, 0.15f, null);
        });
        mRaceEntryButton.OnClick(static () => SceneLoader.LoadScene(SceneName.StageSelect));
        mExpeditionButton.OnClick(OpenExpeditions);
        mNoticeButton.OnClick(OpenNews);
        mPresentButton.OnClick(OpenPresents);
        mSystemButton.OnClick(static () => SceneLoader.LoadScene(SceneName.Menu));
        mItemButton.OnClick(OpenItems);
        mPlayerMissionButton.OnClick(OpenMissions);
    }

    /// <summary>Gray, yet it answers: a tap tells what is missing.</summary>
    void SettingButtonUI() => mExpeditionButton.SetGrayoutInChildren(!SUB_TUTORIAL_ID.WORK_SHOP.IsUnlock());

    static void OpenExpeditions()
    {
        if (SUB_TUTORIAL_ID.WORK_SHOP.IsUnlock()) ExpeditionUI.LoadScene();
        else SUB_TUTORIAL_ID.WORK_SHOP.OpenDialog(SUB_TUTORIAL_STATUS.LOCK, null);
    }

    static void OpenQuitDialog() => Dialog.Ask("", SystemTextKey.DlgAppQuiet.ToText(), Loop.Quit);

    /// <summary>
    /// Both receivers are registered before the request goes out. The list arrives by the notify,
    /// which opens the dialog; the answer only hands its result code to a dialog.
    /// </summary>
    void OpenPresents() => Protocol.ClientProtocol
        .Recv_present_box_data_list_notify_completed_once(notify =>
        {
            m_PresentBoxDialog.mClosedOnce = () => mPresentIcon.SetIconActive(m_PresentBoxDialog.ItemNum);
            m_PresentBoxDialog.SetPresentBoxList(notify.present_data_list);
            m_PresentBoxDialog.Open();
        })
        .Recv_get_present_box_list_r_completed_once(static answer => Dialog.ResultCodeDialog(answer.ResultCode, null, null))
        .send_get_present_box_list();

    void OpenItems() =>
        OpenOver<ItemListUI>(static onLoaded => ItemListUI.CreateSceneAdditive(ItemListUI.ItemCategoryType.USEITEM, onLoaded), items =>
    {
        items.OnBack = () =>
        {
            items.Close();
            ItemListUI.DestroyScene();
            ComeBack();
        };
        items.Open(null);
    });

    void OpenMissions()
    {
        // Cleared and saved before the screen loads, so the mark stays off at the next visit
        // unless the server reports new missions.
        if (Options.m_IsNewPlayerMissionFlg)
        {
            Options.m_IsNewPlayerMissionFlg = false;
            Options.Save();
        }
        OpenOver<PlayerMissionUIRoot>(PlayerMissionUIRoot.LoadScene, missions =>
        {
            missions.mOnBack = ReturnFromMissions;
            mPlayerMissionIconNew.SetActive(false);
        });
    }

    void ReturnFromMissions()
    {
        mPlayerMissionIcon.SetIconActive(MngPlayerMissionData.GetClearCount());
        PlayerMissionUIRoot.DestroyScene();
        ComeBack();
    }

    /// <summary>Another screen lies over this one, with the film behind it, until <see cref="ComeBack"/>.</summary>
    void OpenOver<T>(Action<Action<T>> load, Action<T> onLoaded)
    {
        MwSoundManager.StopAllVoice(fadeout: false);
        BgMovie.Play(() => load(screen =>
        {
            // Hidden only once the other screen has loaded, and before that screen is set up.
            m_Screen.SetActive(false);
            onLoaded(screen);
        }));
    }

    void ComeBack()
    {
        BgMovie.SetActive(false);
        HeaderFooterManager.Instance.SetActive(true);
        HeaderFooterManager.Instance.SetPageTitle(PageTitleKey.None);
        m_Screen.SetActive(true);
        mTalk.ForceClickPlay();
    }

    void OpenNews()
    {
        // This static flag would switch the mark on again at the next visit, so it is cleared
        // along with the saved one.
        m_NewsNotice = false;
        if (Options.m_IsNewNewsFlg)
        {
            Options.m_IsNewNewsFlg = false;
            Options.Save();
        }
        // Only the first main news opens; without one there is no dialog and the mark stays as it
        // is.
        if (Array.Find(m_NewsData, static news => news.IsMain) is { } main)
            Dialog.OpenHomeNews(main, () => mNoticeIcon.SetIconActive(!SaveDataManager.Instance.IsAllReadNewsData()));
    }
}
