/*
 * Leads from the menu item to the touch game's scene. The tutorial goes straight in, a locked item
 * opens the paid offer, and a free one asks first. All three meet in GotoSkinshipScene, which
 * loads the scene only once the server has accepted the start.
 */
namespace Velda;

// The way into the touch game: free now and then, else for a ticket or orbs.
partial class SlayerRoomUIRoot
{
    [SceneField] OrbAndTicketUseConfirmDialog m_UseConfirmDialog = null!;

    void OnTouchSkinship()
    {
        if (MngTutorialData.TutorialId == TUTORIAL_ID.TOUCH_SKINSHIP)
        {
            GotoSkinshipScene();
        }
        else if (m_RoomMenu.IsLockSkinship)
        {
            m_UseConfirmDialog.OnDecide = GotoSkinshipScene;
            m_UseConfirmDialog.Open(BILLING_ACTION_TYPE.TOUCH_SKINSHIP);
        }
        else
        {
            Dialog.Ask("", SystemTextKey.SlayerRoom_TouchSkinship_Confirm.ToText(), GotoSkinshipScene);
        }
    }

    void CloseOfferWhenFree()
    {
        // The countdown may end while the offer is open, and then there is nothing left to pay
        // for.
        if (m_UseConfirmDialog.IsOpening && !m_RoomMenu.IsLockSkinship) m_UseConfirmDialog.Close();
    }

    void GotoSkinshipScene()
    {
        EnableInput(false);
        // This way out doesn't pass through RoomMenuUI.Hide, so a changed favourite has to be sent
        // here.
        m_RoomMenu.SendSwitchFavorite(() => MngBillingAction.SendStartTouchSkinShip(SlayerRoomDataManager.CurrentCharaID, result =>
            Dialog.ResultCodeDialog(result, static () => FadeManager.FadeOut(LoadSkinshipScene), OnSkinshipRefused)));
    }

    void OnSkinshipRefused()
    {
        EnableInput(true);
        // Whoever is new is led to the button again.
        PlayRoomMenuTutorial();
    }

    static void LoadSkinshipScene()
    {
        TouchSkinshipUIRoot.CharaId = SlayerRoomDataManager.CurrentCharaID;
        // CheckPrevScene reads this on the way back and opens the room menu instead of the
        // selection.
        SlayerRoomDataManager.PrevSceneType = SlayerRoomDataManager.PREV_SCENE_TYPE.TouchSkinShip;
        SceneLoader.LoadScene(SceneName.TouchSkinship);
    }
}
