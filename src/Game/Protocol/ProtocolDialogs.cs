namespace Velda;

/// <summary>Tells the player in dialogs what the protocol has to say.</summary>
public sealed class ProtocolDialogs : ProtocolScreens
{
    public override bool ReturnsToTitle(RESULT_CODE result) => result.ToResultCodeData().ReturnsToTitle;

    public override void ShowResultCode(RESULT_CODE result) => Dialog.ResultCodeDialog(result, success: null, error: null);

    public override void ShowConnectionLost(int rpc, string error) => Dialog.SetConnectErrorTitleDialog(rpc, error);
}
