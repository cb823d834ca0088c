/*
 * Logs in to the game server with the ids and signatures held by Q3IDManager and a game key, then
 * goes on to LoadAssetBundle. Notifies registered along with the login put the names, the user
 * code and the cloud data in place, and the login answer decides whether SaveData is saved. A
 * failure is explained in a dialog and ends in OnFailedLogin.
 */
namespace Velda;

// The game server: who plays.
public partial class TitleUIRoot
{
    /// <summary>The kind of computer, never its name: that may be a person's.</summary>
    static DeviceInfo ThisDevice =>
        new() { os_info = $"{Environment.OSVersion}", model_name = VeldaNativePlugin.DeviceModel };

    void LoginGameServer() => taskLoginGameServer(result =>
    {
        if (result != RESULT_CODE.SUCCESS)
        {
            FadeManager.FadeIn();
            Dialog.ResultCodeDialog(result, null, OnFailedLogin);
            return;
        }
        // A finished tutorial counts as having seen the film, even if this device has no record of
        // it; the idle film waits for this flag.
        if (!SaveData.m_IsOpMovieEnd && MngTutorialData.IsEnd)
        {
            SaveData.m_IsOpMovieEnd = true;
            SaveData.Save();
        }
        LoadAssetBundle();
    });

    void taskLoginGameServer(Action<RESULT_CODE> ended)
    {
        var id = Q3IDManager.Instance;
        // The key held by Q3IDManager wins; the saved one serves only when that is empty.
        var gameKey = id.GdKey == "" ? SaveData.m_Gdkey : id.GdKey;
        Protocol.ClientProtocol
            .Recv_player_info_notify_completed_once(static notify => KeepNames(notify.player_data))
            .Recv_user_code_notify_completed_once(KeepUserCode)
            .Recv_get_local_save_data_notify_completed_once(static notify =>
                CloudSaveDataManager.RecvUpdateCloudData(notify.local_save_data))
            .Recv_login_r_completed_once(answer =>
            {
                if (answer.ResultCode == RESULT_CODE.SUCCESS)
                {
                    // Stored only after the server has accepted it, so a refused key does not
                    // replace the saved one.
                    SaveData.m_Gdkey = gameKey;
                    SaveData.Save();
                }
                ended(answer.ResultCode);
            })
            .send_login(new AuthQ3id
            {
                udkey = id.UdKey,
                signature = id.UdKeySignature,
                gdkey = gameKey,
                gdkey_signature = id.GdkeySignature,
                sign_nonce = id.UdkeySignNonce,
                sign_timestamp = id.UdkeySignTimeStamp,
            }, ThisDevice);
    }

    internal static void KeepNames(PlayerData player) =>
        (SaveData.m_UserName, SaveData.m_PlayerName) = (player.user_name, player.user_nickname);

    void KeepUserCode(RecvUserCodeNotify notify)
    {
        SaveData.m_UserCode = notify.user_code;
        SetUserCodeDisp();
    }
}
