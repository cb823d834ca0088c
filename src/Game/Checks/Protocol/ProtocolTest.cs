namespace Velda;

/// <summary>A bare scene with a ready client, to try requests in: the loading mark follows them, and failures are only logged.</summary>
public class ProtocolTest : ProtocolCheck
{
    [SceneField] UIButtonEvent m_Button = null!;

    public static bool Dialog(RESULT_CODE result) => result == RESULT_CODE.SUCCESS;

    protected override void Begin()
    {
        Client.mActiveLoading += LoadingManager.ActiveSmall;
        Client.mDeactiveLoading += LoadingManager.DeactiveSmall;
        Client.mConnectErrorDialog = ErrorDiarog;
        // The request that is to be tried goes here.
        m_Button.OnClick(static () => { });
    }

    static void ErrorDiarog(int rpc, string error) => Log.Info("ダイアログ表示");
}
