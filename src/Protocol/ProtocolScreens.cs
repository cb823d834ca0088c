namespace Velda;

/// <summary>What the protocol needs of the game's dialogs and tables. By itself it shows nothing.</summary>
public class ProtocolScreens
{
    /// <summary>The result ends the session, and the current scene doesn't exempt it.</summary>
    public virtual bool ReturnsToTitle(RESULT_CODE result) => false;

    public virtual void ShowResultCode(RESULT_CODE result) { }

    /// <summary>An answer cannot be used; the only way on is the title.</summary>
    public virtual void ShowConnectionLost(int rpc, string error) { }
}
