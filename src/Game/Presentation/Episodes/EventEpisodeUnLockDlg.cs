/*
 * Handles the two ways in which a locked event episode can be answered. CheckMyTeamEpisode is
 * asked first and only shows a message, for episodes that open through a course. For others, Open
 * shows the price and the amount of keys before and after, and OK closes the dialog and sends the
 * unlock request. OnDecide follows once the request has succeeded.
 */
namespace Velda;

/// <summary>Sells an episode of another team, and says how those of the player's own team open.</summary>
public class EventEpisodeUnLockDlg : StandardDialog
{
    [SceneField] UIButtonEvent mOKButton = null!;
    [SceneField] UIButtonEvent mCalcelButton = null!;
    [SceneField] Label m_Message = null!;
    [SceneField] RewardIcon m_ItemIcon = null!;
    [SceneField] Label mBeforeStoryKeyNum = null!;
    [SceneField] Label mAfterStoryKeyNum = null!;
    [SceneField] Color m_EmptyColor;

    /// <summary>
    /// Set by Open and read again in OnUnLock, after the dialog was closed, so it must outlast the
    /// closing.
    /// </summary>
    EpisodeMst m_episode = null!;

    /// <summary>Told of an episode that has been unlocked.</summary>
    public Action<uint>? OnDecide { get; set; }

    /// <summary>True, with a message that names its course, for a locked episode of the player's team.</summary>
    public static bool CheckMyTeamEpisode(uint episodeId, uint eventId)
    {
        var teamId = EventEpisodeOrder.TeamOf(eventId);
        if (teamId == 0 || EpisodeMstTable.FindRow(episodeId) is not { } episode || episode.SubTypeId != teamId) return false;
        // Asks for "known and open", so an episode the server hasn't sent counts as locked and
        // gets the message.
        if (MngEpisodeData.GetEventEpisodeData(eventId)?.FindDetail(episodeId) is { IsOpen: true }) return false;
        // The first open condition is used as a course id. Without a condition, or without such a
        // course, the message has an empty name.
        var course = CourseMstTable.FindRow(episode.OpenCondition.FirstOrDefault());
        Say(SystemTextKey.EventEpisode_UnlockWithEpisodeMessage.ToText(course?.CourseName ?? ""));
        return true;
    }

    /// <summary>Nothing opens for an episode that cannot be bought.</summary>
    public void Open(EpisodeMst episode, bool canUnLock)
    {
        if (EpisodeKey.Of(episode.EpisodeId) is not { } key) return;
        m_episode = episode;
        Title = SystemTextKey.SlayerRoom_OpenProfileEpisodeDlgTitle.ToText();
        // The category of an event episode is its event's id, which is why it can be used to look
        // up the player's team.
        m_Message.SetText(EventEpisodeOrder.TeamOf(episode.CategoryId) == 0
            ? SystemTextKey.EventEpisode_UnlockNeedsTeam.ToText()
            : SystemTextKey.EventEpisode_UnlockWithItemMessage.ToText(key.ItemName));
        // Both amounts are unsigned, so taking 5 from 2 would wrap round to a huge number; too few
        // keys give 0 instead. With 5 owned and 3 needed, 2 are left.
        var rest = key.IsHeld ? key.Owned - key.Needed : 0;
        mBeforeStoryKeyNum.SetText(SystemTextKey.SlayerVoice_Required, key.Owned);
        // White as long as a purchase would lower the number. With 2 owned of 5 needed the rest is
        // 0 and 2 stays white; with 0 owned both are 0 and the empty colour is used.
        mBeforeStoryKeyNum.Color = key.Owned > rest ? Color.White : m_EmptyColor;
        mAfterStoryKeyNum.SetText(SystemTextKey.SlayerVoice_Required, rest);
        mOKButton.SetGrayoutInChildren(!canUnLock, isColliderEnable: canUnLock);
        Open();
        m_ItemIcon.SetIcon(REWARD_TYPE.ITEM, key.ItemId, key.Needed, null, null, null);
    }

    protected override void SetUp()
    {
        // The request is passed to Close as its callback instead of being sent straight from the
        // tap.
        mOKButton.OnClick(() => Close(OnUnLock));
        mCalcelButton.OnClick(() => Close());
    }

    static void Say(string message) => Dialog.Tell(SystemTextKey.SlayerRoom_OpenProfileEpisodeDlgTitle.ToText(), message);

    void OnUnLock() => MngEpisodeData.SendUnlockEpisode(new(m_episode.EpisodeId, 0, 0), onUnlocked: () =>
    {
        var team = EventTeamMstTable.Instance.Find(row => row.TeamId == m_episode.SubTypeId);
        SoundDataKey.SE0113.Play();
        Say(SystemTextKey.EventEpisode_UnLockDlg.ToText(team?.TeamName ?? "", m_episode.EpisodeName));
        // Told only here, after the unlock, since the list is read again from the episode data in
        // answer to it.
        OnDecide?.Invoke(m_episode.EpisodeId);
    });
}
