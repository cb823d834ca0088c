/*
 * Opens and closes the challenge list for the status TRIAL. ShowChallenge creates the list and
 * keeps it in m_ChallengeUI, which HideChallenge relies on. Going back leads from the search to
 * the list, and from the list to the map or the room menu.
 */
using static Common.SlayerRoomDataManager;

namespace Velda;

// The list of challenges, which the map opens too, and the search that opens from it.
partial class SlayerRoomUIRoot
{
    SlayerRoomChallengeScrollUI? m_ChallengeUI;

    void ShowChallenge(Action ended)
    {
        HeaderFooterManager.Instance.SetPageTitle(PageTitleKey.SlayerRoom_Challenge);
        SlayerRoomChallengeScrollUI.CreateInstance(m_ScreenParent.Node, list =>
        {
            (m_ChallengeUI, list.OnEnableInput) = (list, EnableInput);
            list.Setup(CurrentCharaID, () => list.Show(ended));
        });
    }

    void HideChallenge(Action ended)
    {
        if (SlayerRoomChallengeScrollUI.IsSearchList) m_ChallengeUI!.SearchListHide(ended);
        else m_ChallengeUI!.Hide(ended, isInactive: true);
    }

    void OnBackFromChallenge()
    {
        // Read before the hiding, so that nothing the hiding does can alter the choice below.
        var wasSearching = SlayerRoomChallengeScrollUI.IsSearchList;
        HideChallenge(() =>
        {
            // The status is TRIAL already, and setting an equal value would notify nobody, so the
            // transition is called directly.
            if (wasSearching) OnChangeRoomStatus(RoomStatus.TRIAL);
            else if (IsBackStageSelectChallenge) LeaveForMap();
            else Status = RoomStatus.ROOM_MAIN;
        });
    }

    static void LeaveForMap()
    {
        IsBackStageSelectChallenge = false;
        SceneLoader.LoadScene(SceneName.StageSelect);
    }
}
