/*
 * Runs the collection screen: it requests the list from the server, fills the shelves from the
 * inventory and opens the detail dialog for a tapped keepsake. Showing the screen turns the
 * background film off, and leaving turns it on again. Clearing the new marks is a separate static
 * call that needs no instance of the screen.
 */
using Common;

namespace Velda;

/// <summary>The keepsakes that slayers have given, on shelves, with room for those still to come.</summary>
public class SubMenuCollectionMain : SubMenuScene<SubMenuCollectionMain>
{
    [SceneField] SubMenuCollectionList mCollectionList = null!;
    [SceneField] SubMenuCollectionDetailDlg mDetailDlg = null!;

    public static void CreateSceneAdditive(Action<SubMenuCollectionMain> onAwake) => CreateSceneAdditive(SceneName.Collection, onAwake);

    public static void DestroyScene(Action? onComplete) => DestroyScene(SceneName.Collection, onComplete);

    public static void LoadScene(Action? onCompleted) => SceneLoader.LoadScene(SceneName.Collection, onCompleted);

    /// <summary>The player has seen it all.</summary>
    public static void UpdateNewFlag()
    {
        // With nothing owned there is nothing to mark, and the options aren't written needlessly.
        if (MngInventoryData.CollectionItemDataList.Count == 0) return;
        var options = SaveDataManager.Instance.OptionSaveData;
        options.m_CloudData!.m_NewCollectionIdList.Clear();
        options.Save();
        MngInventoryData.UpdateCollectionItemDataRead();
    }

    /// <summary>
    /// The receiver is registered before the request goes out. The screen counts as filled only
    /// when the list reports completion, since onCompleted is handed on to it.
    /// </summary>
    protected override void Fill(Action onCompleted) => Protocol.ClientProtocol
        .Recv_get_collection_list_r_completed_once(
            answer => Require(answer.ResultCode, () => mCollectionList.Setup(onCompleted, mDetailDlg.Begin)))
        .send_get_collection_list();

    /// <summary>The cabinet covers the film.</summary>
    protected override void OnShown()
    {
        BgMovie.SetActive(false);
        OpenNoneCollectionDlg();
    }

    protected override void OnLeaving() => BgMovie.SetActive(true);

    static void OpenNoneCollectionDlg()
    {
        if (MngInventoryData.CollectionItemDataList.Count > 0) return;
        Dialog.Tell(SystemTextKey.Collection_None_Dialog_Title, SystemTextKey.Collection_None_Dialog_Comment);
    }
}
