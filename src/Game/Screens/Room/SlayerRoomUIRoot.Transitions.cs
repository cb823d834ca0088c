/*
 * Carries out each change of the room's status. OnChangeRoomStatus blocks input, hides what the
 * new status doesn't need, shows what belongs to it and frees input again. By then Status already
 * holds the new value, so HideRoom and Show decide by where the player is going. HideScreen is the
 * opposite: it closes what the present Status names, so callers run it first and set the status in
 * its callback.
 */
using static Common.SlayerRoomDataManager;

namespace Velda;

// What goes and what comes when the status changes.
partial class SlayerRoomUIRoot
{
    /// <summary>The screens that the room hosts are made below it, when they are first needed.</summary>
    [SceneField] Transform m_ScreenParent = null!;

    /// <summary>
    /// ShowScreen looks up every status that Show has no branch for, so a new screen needs an entry
    /// here.
    /// </summary>
    readonly Dictionary<RoomStatus, (OnDemand<RoomScreen> Screen, PageTitleKey Title)> m_screens = new()
    {
        [RoomStatus.PRESENT] = (new(SlayerGiftUIRoot.ASSET_PATH), PageTitleKey.SlayerRoom_Present),
        [RoomStatus.VOICE] = (new(SlayerVoiceUIRoot.ASSET_PATH), PageTitleKey.SlayerRoom_Voice),
        [RoomStatus.ALBUM] = (new(SlayerSpiritAlbumMain.ASSET_PATH), PageTitleKey.SlayerRoom_SpiritAlbum),
        [RoomStatus.PROFILE] = (new(SlayerProfileMain.ASSET_PATH), PageTitleKey.SlayerRoom_Profile),
    };

    /// <summary>The slayer steps aside for the screen.</summary>
    bool IsModelAtLeft => Status is RoomStatus.VOICE or RoomStatus.PROFILE;

    void OnChangeRoomStatus(RoomStatus status)
    {
        if (status == RoomStatus.TRIAL || (status == RoomStatus.ROOM_MAIN && !MngTutorialData.IsEnd)) SoundDataKey.BGM_MENU.PlayBgm();
        EnableInput(false);
        if (status == RoomStatus.CHARA_DETAIL)
        {
            // Input stays blocked, since another scene takes over from here.
            ShowCharaDetail();
            return;
        }
        new SingleTask { static ended => FadeManager.FadeIn(ended), HideRoom, Show }.Play(() =>
        {
            // Only the very first transition passes true to the selection's Show.
            m_IsFirstShow = false;
            EnableInput(true);
        });
    }

    void HideRoom(Action ended)
    {
        var parts = new MultiTask { m_SlayerSelect.Hide, m_RoomMenu.Hide };
        // The menu and the gifts leave the model standing. Voice and profile hide it but keep it,
        // because Show brings it back at the left; the other statuses destroy it.
        if (Status is not (RoomStatus.ROOM_MAIN or RoomStatus.PRESENT)) parts.Add(hidden => Model.Hide(isDestroy: !IsModelAtLeft, hidden));
        parts.Play(ended);
    }

    void Show(Action ended)
    {
        if (Status == RoomStatus.SELECT_SLAYER) m_SlayerSelect.Show(ended, isCompFade: m_IsFirstShow);
        else if (Status == RoomStatus.ROOM_MAIN) ShowRoomMenu(ended);
        else if (Status == RoomStatus.TRIAL) ShowChallenge(ended);
        else ShowScreen(ended);
    }

    /// <summary>
    /// The order matters: the menu takes the controller of the loaded model for its talk and reads
    /// the fetched details for its new marks. The tutorial comes last, when the button it points at
    /// is in place.
    /// </summary>
    void ShowRoomMenu(Action ended) => new SingleTask
    {
        static () => HeaderFooterManager.Instance.SetPageTitle(PageTitleKey.SlayerRoom),
        loaded => Model.Load(CurrentCharaID, m_IsStepRoomMain, loaded),
        FetchDetails,
        new MultiTask { shown => Model.Show(SlayerRoomPuppet2D.POS.Center, shown), shown => m_RoomMenu.Show(Model, shown) }.Play,
        PlayRoomMenuTutorial,
    }.Play(ended);

    void ShowScreen(Action ended)
    {
        var (source, title) = m_screens[Status];
        HeaderFooterManager.Instance.SetPageTitle(title);
        source.Get(m_ScreenParent, screen =>
        {
            var parts = new MultiTask();
            // Joins only for voice and profile. With the gifts the model is still in the centre,
            // and the album has none.
            if (IsModelAtLeft) parts.Add(shown => Model.Show(SlayerRoomPuppet2D.POS.Left, shown));
            parts.Add(shown => screen.Show(this, shown));
            parts.Play(ended);
        });
    }

    /// <summary>Closes what lies over the room, if anything does.</summary>
    void HideScreen(Action ended)
    {
        var parts = new MultiTask();
        if (Status == RoomStatus.TRIAL) parts.Add(HideChallenge);
        // The screen exists by now, because ShowScreen made it before input was freed.
        if (m_screens.TryGetValue(Status, out var open)) parts.Add(open.Screen.Value!.Hide);
        if (IsModelAtLeft) parts.Add(hidden => Model.Hide(isDestroy: false, hidden));
        parts.Play(ended);
    }

    /// <summary>The details take the place of the room, which is loaded anew after them.</summary>
    static void ShowCharaDetail()
    {
        // On return this keeps CheckPrevScene from calling Reset, and the selection shows again.
        PrevSceneType = PREV_SCENE_TYPE.CharaDetail;
        CharaDetailScene.LoadScene(CurrentCharaID, static () => SceneLoader.LoadScene(SceneName.SlayerRoom), null);
    }
}
