namespace Velda;

/// <summary>Asks for a newer version of the application and leads to its page in the store. It stays open meanwhile.</summary>
public class VersionUpDialog : StandardDialog
{
    [SceneField] UIButtonEvent m_ButtonEvent = null!;
    string m_url = "";

    public void Open(string url)
    {
        m_url = url;
        Open();
    }

    protected override void SetUp() => m_ButtonEvent.OnClick(() => WebAddress.Open(m_url));
}
