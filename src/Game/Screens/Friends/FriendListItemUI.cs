/*
 * Shows one player's card, comment, last activity and new mark, in lists as well as in dialogs.
 * SetUI stores the data and the optional click action; the handlers from OnWake read both at the
 * tap, so an item can be refilled without hooking them up again. Whether there is an action
 * decides what a tap on the card does.
 */
using Common;

namespace Velda;

/// <summary>Another player, with what he has to say and when he was last seen.</summary>
public class FriendListItemUI : SceneComponent
{
    [SceneField] UIButtonEvent mBaseButtonEvent = null!;
    [SceneField] OtherPlayerPlate mPlate = null!;
    [SceneField] Label mUserComment = null!;
    [SceneField] Label mLastUpdateTime = null!;
    [SceneField] SceneNode mNewIcon = null!;

    FriendData m_data = null!;
    Action? m_OnClick;

    /// <param name="onClick">None in a dialog: there a tap on the card shows it large, as a long press does in a list.</param>
    public void SetUI(FriendData data, Action? onClick)
    {
        (m_data, m_OnClick) = (data, onClick);
        mBaseButtonEvent.SetEnableCollider(onClick != null);
        mPlate.SetUI(data.user_name, data.user_rank, data.title_id, data.icon_id);
        mPlate.Card.SetUI(data.card_id, data.luck, data.equip_set_id);
        mUserComment.SetText(data.comment);
        // An activity time ahead of this clock counts as 0 seconds ago.
        mLastUpdateTime.SetText(LastSeenText(TimeSpan.FromSeconds(Math.Max(0, UNIXTime.NowUnixTime - data.active_time))));
        mNewIcon.SetActive(MngFriendData.IsNew(data));
    }

    /// <summary>
    /// The first match wins, from the largest unit down: 6 days 23 hours reads as 6 days, 90
    /// minutes as 1 hour 30, and 40 seconds as 0 minutes.
    /// </summary>
    public static string LastSeenText(TimeSpan ago) => ago switch
    {
        { Days: >= 7 } => SystemTextKey.Friend_LastUpdateTime_Week.ToText(),
        { Days: > 0 } => SystemTextKey.Friend_LastUpdateTime_Day.ToText(ago.Days),
        { Hours: > 0 } => SystemTextKey.Friend_LastUpdateTime_Hour.ToText(ago.Hours, ago.Minutes),
        _ => SystemTextKey.Friend_LastUpdateTime_Minute.ToText(ago.Minutes),
    };

    protected override void OnWake()
    {
        mBaseButtonEvent.OnClick(Choose);
        var card = mPlate.Card.Button;
        card.mAskIfCanLongPress = () => m_OnClick != null;
        card.OnLongPress(OpenSpiritImageDialog);
        card.OnClick(() =>
        {
            if (m_OnClick != null) Choose();
            else OpenSpiritImageDialog();
        });
    }

    void Choose()
    {
        // Marked in the shared data as well as on screen, so a refilled list does not have to rely
        // on this icon.
        MngFriendData.MarkSeen(m_data);
        mNewIcon.SetActive(false);
        m_OnClick.Call();
    }

    void OpenSpiritImageDialog() => OtherPlayerCardViewer.Instance.Open(mPlate.Card);
}
