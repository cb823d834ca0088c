namespace Velda.DebugCheck;

/// <summary>Logs in to the id service as the game does, asks for the status, and opens the dialog for other keys.</summary>
public class Q3idLoginTest : DeskScene
{
    [SceneField] UI.DummyQ3IDLogin m_dummyLogin = null!;
    UIButtonEvent m_login = null!;

    static Q3IDManager Service => Q3IDManager.Instance;

    protected override void SetUp()
    {
        if (Protocol.ServerUrl == "") Protocol.Init(ServerConfig.Address + "game/");
        m_login = Buttons.Add("Login", LogIn);
        Buttons.Add("Status", static () => Service.UpdateQ3Status(static _ => Log.Info($"{Service.StatusCode} : {Service.StatusPoint}")));
        Buttons.Add("Dummy login", m_dummyLogin.Open);
        LogIn();
    }

    void LogIn() => Service.Login((_, _) => CheckButtons.SetCaption(m_login, Service.IsLoggedIn ? "Logged-in" : "Login"), null);
}
