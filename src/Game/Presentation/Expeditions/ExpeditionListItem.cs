/*
 * Fills the card of an expedition from the master tables and handles its two buttons. SetItem
 * stores the id and callbacks and draws everything; a tap on the card runs Choose, which also
 * takes away the "new" mark, while the detail button only calls its own callback. The scroll item
 * at the end wraps such a card for use in a scrolling list and passes its calls on.
 */
using Common;

namespace Velda;

/// <summary>An expedition in a list: where it goes, how long and how hard it is, and what it may bring.</summary>
public class ExpeditionListItem : SceneComponent
{
    /// <summary>
    /// Shared by all cards and backed by a list in the options, so a mark removed through one card
    /// is gone for any card of that expedition filled later.
    /// </summary>
    static readonly MarkList<uint> s_new = new(static options => options.m_NewExpeditionList);

    [SceneField] UIButtonEvent mBaseButtonEvent = null!;
    [SceneField] UIButtonEvent mDetailButton = null!;
    [SceneField] Label mNameLabel = null!;
    [SceneField] SpriteWidget mExpeditionImage = null!;
    [SceneField] Label mExpeditionTime = null!;
    [SceneField] DifficultyLamps mDifficultyLamp = null!;
    [SceneField] RewardIcon[] mRewardIcon = [];
    [SceneField] SceneNode mRecommendIcon = null!;
    [SceneField] SceneNode mNewIcon = null!;
    [SceneField] UIGrayOut mGrayOut = null!;

    Action? m_OnClick;
    Action? m_OnClickDetail;

    public uint ExpeditionId { get; private set; }
    public UIButtonEvent BaseButton => mBaseButtonEvent;

    public void SetItem(uint expeditionId, Action? onClick, Action? onClickDetail)
    {
        (ExpeditionId, m_OnClick, m_OnClickDetail) = (expeditionId, onClick, onClickDetail);
        var mission = ExpeditionMstTable.Require(expeditionId);
        mNameLabel.SetText(mission.ExpeditionName);
        mExpeditionImage.SetAtlasSprite(mission.ExpeditionAtlasName, mission.ExpeditionSpriteName, snap: true, null);
        mExpeditionTime.SetText(DurationText(mission.ExpeditionTime));
        mDifficultyLamp.Show(mission.ExpeditionLevel);
        ShowRewards(MngExpeditionData.GetExpeditionRewardDataMst(expeditionId));
        mNewIcon.SetActive(s_new.Contains(expeditionId));
        // Undoes a grey-out left from earlier use, which would otherwise make Choose ignore taps.
        // A caller that wants the card grey has to set that after SetItem.
        mGrayOut.SetGrayOut(false);
    }

    public void SetRecommendIconDisplay(bool isDisplay) => mRecommendIcon.SetActive(isDisplay);

    protected override void OnWake()
    {
        mBaseButtonEvent.OnClick(Choose);
        mDetailButton.OnClick(() => m_OnClickDetail.Call());
    }

    /// <summary>
    /// The number of icons is the limit: rewards beyond it are not shown, and icons without a
    /// reward are hidden. The amount is passed as 0 because only the kind of reward matters here.
    /// </summary>
    void ShowRewards(ExpeditionRewardMst[] rewards)
    {
        foreach (var (place, icon) in mRewardIcon.Index())
        {
            icon.SetActive(place < rewards.Length);
            if (place < rewards.Length) icon.SetIcon(rewards[place].RewardType, rewards[place].DetailId, 0, null, null, null);
        }
    }

    void Choose()
    {
        // A grey card does nothing at all when tapped, and so keeps its "new" mark. The detail
        // button has no such check.
        if (mGrayOut.IsGrayOut) return;
        // The mark goes before the callback runs, so a callback that reads the marks finds this
        // one already removed.
        s_new.Remove([ExpeditionId]);
        mNewIcon.SetActive(false);
        m_OnClick.Call();
    }

    /// <summary>
    /// Leaves out a part that is zero, and drops seconds: 5400 gives 90 minutes, so 1 hour and 30
    /// minutes; 7200 gives only 2 hours; 59 gives an empty text.
    /// </summary>
    static string DurationText(uint seconds)
    {
        var (hours, minutes) = Math.DivRem(seconds / 60, 60);
        return (hours > 0 ? SystemTextKey.Hours.ToText(hours) : "") + (minutes > 0 ? SystemTextKey.Minutes.ToText(minutes) : "");
    }
}

/// <summary>An expedition as an entry of a scrolling list.</summary>
public class SearchListExpeditionScrollItem : ScrollItemBehaviour
{
    public const string DefaultBlueprintPath = "UI/Scenens/Expedition/Common/ExpeditionScrollListItem.blueprint";

    [SceneField] ExpeditionListItem m_Item = null!;

    /// <summary>
    /// Read through from the card, so it is 0 until SetItem has been called.
    /// </summary>
    public uint ExpeditionId => m_Item.ExpeditionId;

    public void SetItem(uint expeditionId, Action? onClick, Action? onClickDetail) => m_Item.SetItem(expeditionId, onClick, onClickDetail);

    public void SetRecommendIconDisplay(bool isDisplay) => m_Item.SetRecommendIconDisplay(isDisplay);

    public UIButtonEvent GetBaseButton() => m_Item.BaseButton;
}
