namespace Velda;

/// <summary>The entries of the sub menu.</summary>
public class SubMenuMain : SubMenuScreenBase
{
    [SceneField] SceneNode m_FriendNotifyIcon = null!;

    public override void Open()
    {
        m_FriendNotifyIcon.SetActive(HomeUIRoot.FriendNotice);
        base.Open();
    }
}
