namespace Velda;

/// <summary>Tells beside a locked entry which gifts open it and how many have been given, until the next touch.</summary>
public class SlayerProfileOpenCondition : SceneComponent
{
    [SceneField] Transform mObj = null!;
    [SceneField] Label mCondition = null!;
    [SceneField] UIButtonEvent mCollider = null!;
    [SceneField] Vector3 mAdjustVec;

    public void SetUI(ProfileEntry entry, Vector3 profileUIPos)
    {
        var profileId = entry.Row.ProfileId;
        var count = $"[000000FF]([-][FF0000FF]{entry.Count}[-][000000FF]/{EpisodeUtils.ProfileOpenMst(profileId)?.NeedGiftAmount})[-]";
        Node.SetActive(true);
        mCondition.Text = $"[000000FF]{EpisodeUtils.ProfileEpisodeOpenConditionText(profileId)}[-]{count}";
        mObj.LocalPosition = Transform.ToLocal(profileUIPos) + mAdjustVec;
    }

    public void Hide() => Node.SetActive(false);

    protected override void OnWake()
    {
        mCollider.GetComponent<BackButton>().OnClick(Hide);
        mCollider.OnDragEnded += Hide;
    }
}
