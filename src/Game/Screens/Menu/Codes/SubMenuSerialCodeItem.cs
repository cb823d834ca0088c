namespace Velda;

/// <summary>A campaign in the list of those that take codes.</summary>
public class SubMenuSerialCodeItem : ScrollItemBehaviour
{
    [SceneField] Label m_CampaignName = null!;
    Action? m_OnClickEvent;

    protected override void OnWake() => GetComponent<UIButtonEvent>().OnClick(() => m_OnClickEvent.Call());

    protected override void OnDestroyed() => m_OnClickEvent = null;

    public void SetItem(string campaignName, Action act)
    {
        m_OnClickEvent = act;
        m_CampaignName.SetText(campaignName);
    }
}
