/*
 * Wires three delete buttons to one shared confirmation dialog and fills a scroll list from
 * AppRootUI.m_ServerUrls, whose chosen entry goes to AppRootUI.Connection. The buttons and the row
 * callback are set in OnWake; the version text and the rows follow when Global.InitializeStream
 * fires.
 */
namespace Velda;

/// <summary>Where developers choose the server that the game starts with, and delete what the game keeps on the device.</summary>
public class AppRootPanel : SceneComponent
{
    [SceneField] ScrollUI m_ScrollUI = new();
    [SceneField] Label m_Status_Label = null!;
    [SceneField] UIButtonEvent m_Save_Data_btn = null!;
    [SceneField] UIButtonEvent m_SoundVersion_Data_btn = null!;
    [SceneField] UIButtonEvent m_CacheClear_Data_btn = null!;
    [SceneField] AppRootInfomationDialog m_InfoDialog = null!;

    protected override void OnWake()
    {
        Offer(m_Save_Data_btn, "セーブデータを削除します。", static () =>
        {
            SaveDataManager.DeleteGameSaveData();
            LocalNotificationBehaviour.ResetAllLocalNotificationData();
        });
        Offer(m_SoundVersion_Data_btn, "サウンドデータを削除します。", MwDownLoader.DeleteMwDlFile);
        Offer(m_CacheClear_Data_btn, "キャッシュクリアします。", static () =>
        {
            SaveDataManager.DeleteAssetBundleDLListSaveData();
            BundleCache.Clear();
        });
        // Rows and array share their numbering, so the row with mIndex 0 shows m_ServerUrls[0];
        // the row count in OnStart has to stay the array's length.
        m_ScrollUI.mInitializedItem = static item => item.mValue.SetUI(AppRootUI.m_ServerUrls[item.mIndex], AppRootUI.Connection);
    }

    /// <summary>
    /// The press only opens the dialog; delete runs after its OK button.
    /// </summary>
    void Offer(UIButtonEvent button, string message, Action delete) => button.OnClick(() => m_InfoDialog.Open(message, delete));

    protected override void OnStart() => Global.InitializeStream.Subscribe(_ =>
    {
        m_Status_Label.SetText(LocalTextKey.Version, MngLogInInfo.GetApplicationVersion);
        m_ScrollUI.ClearAndCreate(AppRootUI.m_ServerUrls.Length);
    }).AddTo(this);

    sealed class ScrollUI : MultilineScrollUI<AppRootItemElm>;
}
