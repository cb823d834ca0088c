/*
 * Shows what an episode costs in key items beside what the player owns, and runs the caller's
 * action when OK is pressed. Open gets the price from EpisodeKey, keeps the action, fills the
 * texts and opens the dialog. Spending the items is left to that action.
 */
namespace Velda;

/// <summary>Asks before bookmarks are spent on the route that a slayer hasn't taken.</summary>
public class DialogEpisodeUnlock : StandardDialog
{
    [SceneField] Label m_Message = null!;
    [SceneField] Label m_NeedNum = null!;
    [SceneField] Label m_OwnNum = null!;
    [SceneField] Color m_NeedNumDefaultColor;
    [SceneField] Color m_NeedNumEmptyColor;
    [SceneField] RewardIcon m_ItemIcon = null!;
    [SceneField] UIButtonEvent m_CancelButton = null!;
    [SceneField] UIButtonEvent m_OkButton = null!;

    Action? m_onDecide;

    /// <summary>
    /// Every subtype other than LIGHT is named as the second route.
    /// </summary>
    public static string RouteOf(EpisodeDetailDataWithMst episode) => episode.SubTypeId == (uint)MIND_SCALE_TYPE.LIGHT ? "光" : "影";

    /// <summary>Nothing opens for an episode that cannot be bought.</summary>
    public void Open(EpisodeDetailDataWithMst data, Action onDecide)
    {
        if (EpisodeKey.Of(data.EpisodeId) is not { } key) return;
        m_onDecide = onDecide;
        m_Message.SetText(SystemTextKey.Episode_UnlockEpisode_AskMessage, key.ItemName, key.Needed, RouteOf(data), data.EpisodeName);
        m_NeedNum.SetText(SystemTextKey.Common_ItemAmount, key.Needed);
        m_NeedNum.Color = key.IsHeld ? m_NeedNumDefaultColor : m_NeedNumEmptyColor;
        m_OwnNum.SetText(SystemTextKey.Common_OwnCount, key.Owned);
        // With too few items OK is gray and its collider is off, so the action can't be started.
        m_OkButton.SetGrayoutInChildren(!key.IsHeld, isColliderEnable: key.IsHeld);
        Open();
        m_ItemIcon.SetIcon(REWARD_TYPE.ITEM, key.ItemId, 0, null, null, null);
    }

    protected override void SetUp()
    {
        m_CancelButton.OnClick(() => Close());
        // The action is read at the press, so this single wiring runs the one given to the latest
        // Open.
        m_OkButton.OnClick(() => Close(m_onDecide));
    }
}
