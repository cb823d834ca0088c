namespace Velda;

/// <summary>A developers' scene that changes the hooks of the one protocol client, and leaves them as it found them.</summary>
public abstract class ProtocolCheck : CheckScene
{
    Action? m_restore;

    protected static GameClientProtocol Client => Protocol.ClientProtocol;

    /// <summary>The game server that the client knows, or else the one on this machine.</summary>
    protected static string KnownServerUrl => Protocol.ServerUrl != "" ? Protocol.ServerUrl : ServerConfig.Address + "game/";

    protected override void Show(Action onCompleted)
    {
        HeaderFooterManager.Instance.SetActive(false);
        Protocol.Init(KnownServerUrl);
        var hooks = (Client.mActiveLoading, Client.mDeactiveLoading, Client.mConnectErrorDialog, Client.mConnectResultErrorDialog);
        m_restore = () =>
            (Client.mActiveLoading, Client.mDeactiveLoading, Client.mConnectErrorDialog, Client.mConnectResultErrorDialog) = hooks;
        Begin();
        onCompleted();
    }

    /// <summary>The client is ready to send.</summary>
    protected abstract void Begin();

    protected override void DoOnDestroy()
    {
        // No dialog is there to decide about a request that has failed in this scene.
        if (Client.getEngine().State == WWWNetworkGameEngine.WWW_STATE.RETRY_WAIT) Client.Cancel();
        m_restore.Call();
    }
}
