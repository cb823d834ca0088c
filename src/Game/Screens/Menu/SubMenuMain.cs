namespace Velda;

/// <summary>The entries of the sub menu.</summary>
public class SubMenuMain : SubMenuScreenBase
{
    [SceneField] SceneNode m_FriendNotifyIcon = null!;

    /// <summary>The player has been to the friends during this visit.</summary>
    public bool IsAlreadyFriendNotified { get; set; }

    public override void Open()
    {
        m_FriendNotifyIcon.SetActive(HomeUIRoot.FriendNotice && !IsAlreadyFriendNotified);
        base.Open();
    }
}
