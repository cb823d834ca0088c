namespace Velda.DebugCheck;

/// <summary>Logs in with typed keys, and keeps them as the device's own when that succeeds.</summary>
public class DummyQ3IDLogin : DeskScene
{
    [SceneField] TextField m_udkey = null!;
    [SceneField] TextField m_gdkey = null!;
    bool m_isBusy;

    static UserSaveData Saved => SaveDataManager.Instance.UserSaveData;

    protected override void SetUp()
    {
        (m_udkey.Value, m_gdkey.Value) = (Saved.m_Udkey, Saved.m_Gdkey);
        Buttons.Add("Login", LogIn);
    }

    void LogIn()
    {
        if (m_isBusy) return;
        m_isBusy = true;
        var (udkey, gdkey) = (m_udkey.Value.Trim(), m_gdkey.Value.Trim());
        Q3IDManager.Instance.TestLogin(udkey, gdkey, isAborted =>
        {
            m_isBusy = false;
            if (isAborted) return;
            (Saved.m_Udkey, Saved.m_Gdkey) = (udkey, gdkey);
            Saved.Save();
            Log.Info("Logged-in");
        });
    }
}
