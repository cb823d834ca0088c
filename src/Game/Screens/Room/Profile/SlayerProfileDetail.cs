namespace Velda;

/// <summary>One entry of a profile. Only a locked one answers to a tap.</summary>
public class SlayerProfileDetail : ScrollItemBehaviour
{
    [SceneField] Label mName = null!;
    [SceneField] Label mDetail = null!;
    [SceneField] SceneNode mLockObj = null!;
    [SceneField] SceneNode mNewIconObj = null!;
    [SceneField] UIButtonEvent mButtonEv = null!;

    ProfileEntry m_entry = null!;
    Action<ProfileEntry, Vector3>? m_onSelectLocked;

    /// <param name="onSelectLocked">Told the entry's place in the world too.</param>
    public void Set(ProfileEntry entry, Action<ProfileEntry, Vector3> onSelectLocked)
    {
        (m_entry, m_onSelectLocked) = (entry, onSelectLocked);
        mName.Text = entry.Row.ProfileName;
        mDetail.Text = entry.IsOpen ? entry.Row.ProfileDetail : SystemTextKey.SlayerProfile_LockedProfile.ToText();
        mLockObj.SetActive(!entry.IsOpen);
        mNewIconObj.SetActive(entry.IsNew);
        mButtonEv.SetEnableCollider(!entry.IsOpen);
    }

    protected override void OnWake() => mButtonEv.OnClick(() => m_onSelectLocked?.Invoke(m_entry, Transform.Position));
}
