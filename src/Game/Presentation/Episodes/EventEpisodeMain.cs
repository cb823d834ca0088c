/*
 * Runs the episode screen of an event, from opening it to playing a story and going back.
 * CreateInstance loads the screen or takes the one that exists, and Show then synchronizes the
 * episode list, fills the shelf and only at the end plays the opening tween. A choice on the shelf
 * comes back through MarkAndPlay, which has the episode marked as read before its story starts.
 */
namespace Velda;

/// <summary>The episodes of an event, over the event's own screen.</summary>
public class EventEpisodeMain : SceneComponent
{
    const string ASSET_PATH = "UI/Event/EventEPisode/EventEpisodeUI.blueprint";

    /// <summary>
    /// The one screen, used again by later calls of CreateInstance. It is cleared when the
    /// component is destroyed, so that the next call loads a new one.
    /// </summary>
    static EventEpisodeMain? mInstance;

    [SceneField] EventEpisodeShelf m_Shelf = null!;
    [SceneField] MenuTweenManager mMenuTween = null!;
    [SceneField] UIButtonEvent mBackButton = null!;

    SceneNode mRootObj = null!;
    Camera? mCamera;
    Action? mOnBack;

    /// <summary>Opens the screen, which is made once and shows itself when it is filled.</summary>
    /// <param name="parentObj">Hidden while a story plays, as is the camera.</param>
    /// <param name="onComp">Told when the screen is there, before it shows.</param>
    public static void CreateInstance(SceneNode parentObj, Camera? camera, uint eventId, Action? onBack, Action? onComp)
    {
        if (mInstance != null) Open(mInstance);
        else GoLoader.Load<EventEpisodeMain>(ASSET_PATH, parentObj, screen =>
        {
            mInstance = screen!;
            (mInstance.mRootObj, mInstance.mCamera) = (parentObj, camera);
            // Opened only after the parent and camera are stored, as a story started from here
            // hides both.
            Open(mInstance);
        }, usesLoadingMark: true);

        void Open(EventEpisodeMain screen)
        {
            screen.mOnBack = onBack;
            screen.Show(eventId);
            onComp.Call();
        }
    }

    protected override void OnWake()
    {
        m_Shelf.OnPlay = MarkAndPlay;
        // The node is switched off only when the hiding tween has ended. The field mOnBack is read
        // at that moment, so the callback of the latest opening is the one told.
        mBackButton.OnClick(() => mMenuTween.HideUndisturbed(() =>
        {
            Node.SetActive(false);
            mOnBack.Call();
        }));
    }

    protected override void OnDestroyed() => mInstance = null;

    void Show(uint eventId)
    {
        Node.SetActive(true);
        mMenuTween.WaitToShow();
        UIButtonEvent.AlwaysInputEnable = false;
        // The shelf reads the synchronized episode data, so it must wait for this callback; the
        // tween in turn waits for the shelf, which keeps a half-filled list out of sight.
        MngEpisodeData.SynchronizeEpisodeList(forcesSync: false, () => m_Shelf.Setup(eventId, () => mMenuTween.ShowUndisturbed(null)));
    }

    /// <summary>
    /// An unread episode plays from the callback of the update request, not beside it; one already
    /// read skips the request.
    /// </summary>
    void MarkAndPlay(EpisodeDetailDataWithMst episode)
    {
        if (episode.IsReaded) PlayEpisode(episode);
        else MngEpisodeData.SendUpdateReadEpisode(episode.Data, _ => PlayEpisode(episode));
    }

    /// <summary>
    /// The closing callback puts back the menu music and the page title for this screen.
    /// </summary>
    void PlayEpisode(EpisodeDetailDataWithMst episode) => AdvManager.PlayOver([episode.ScriptName], ShowOpener, static () =>
    {
        SoundDataKey.BGM_MENU.PlayBgm();
        HeaderFooterManager.Instance.SetPageTitle(PageTitleKey.Episode_Event);
    });

    /// <summary>
    /// Called with false to hide the opener and with true to bring it back. The camera is optional,
    /// the parent is not.
    /// </summary>
    void ShowOpener(bool isShown)
    {
        mRootObj.SetActive(isShown);
        if (mCamera != null) mCamera.Node.SetActive(isShown);
    }
}
