/*
 * Shows a ranking event's rewards on a tab for points and one for ranks, and sends the requests to
 * receive them. Open checks the event, fetches the steps and fills the list; SetItemData builds
 * the rows again on a change of tab and after each receipt. ShowRows wraps the typed fill action
 * in mFill, so the scroll's one callback can draw both kinds of row.
 */
namespace Velda;

/// <summary>The rewards of a ranking event without the event's screen: it fetches the steps by itself, and shows a reward a row.</summary>
public class RewardUI : EventPage
{
    public enum Tab { Point, Rank }

    public class ScrollUI : MultilineScrollUI<RewardElm>;

    [SceneField] ScrollUI m_ScrollUI = new();
    [SceneField] EventTabs m_Tabs = null!;
    [SceneField] UIButtonEvent m_BatchButton = null!;
    [SceneField] Label m_Title = null!;
    [SceneField] RewardRankingDialog m_RewardRankingDialog = null!;

    uint mEventId;
    Action<RewardElm> mFill = null!;

    /// <summary>
    /// A query, not a stored list: each use reads MngEventData again, which is how rebuilt rows get
    /// the new state after a receipt.
    /// </summary>
    IEnumerable<EventRewardDataWithMst> Steps => MngEventData.RewardDataList.Where(step => step.EventId == mEventId);

    public static void Say(SystemTextKey message, Action? onClosed) =>
        Dialog.Tell(LocalTextKey.Confirm.ToText(), message.ToText(), onClosed);

    public void Open(uint eventId, Action? backEvent)
    {
        mEventId = eventId;
        // The pattern fails for a missing event as well as for one whose display has ended.
        // Neither shows the page: a notice appears, and closing it loads the stage selection.
        if (MngEventData.GetEventData(eventId) is not { IsDispEnd: false })
        {
            NoEventDialog();
            return;
        }
        // The rows are built in the reply, and ended is called only after that, so showing isn't
        // reported as finished while the list is still empty.
        Show(ended => MngEventData.SendGetEventReward(eventId, () =>
        {
            // Chosen before SetItemData, which reads the tab's index to decide between points and
            // ranks.
            m_Tabs.Choose((int)Tab.Point);
            SetItemData();
            ended();
        }), backEvent);
    }

    protected override void OnWake()
    {
        base.OnWake();
        m_Title.SetText(SystemTextKey.Event_Reward_Title);
        m_Tabs.OnChanged = SetItemData;
        m_ScrollUI.mInitializedItem = data => mFill(data.mValue);
        m_BatchButton.OnClick(RewardAllGetProcessing);
    }

    static void NoEventDialog() =>
        Say(SystemTextKey.Event_Reward_Warning_Dialog, static () => SceneLoader.LoadScene(SceneName.StageSelect));

    void SetItemData()
    {
        if ((Tab)m_Tabs.Index == Tab.Rank)
        {
            var bands = EventRankingRewardMstTable.Instance.FindAll(band => band.EventId == mEventId);
            ShowRows(bands, (row, band) => row.SetUI(band, () => m_RewardRankingDialog.Open(band)));
        }
        else
        {
            // One row for each reward, not for each step: steps with two and three rewards make
            // five rows. Pressing any row of a step requests the whole step.
            var rewards = Steps.SelectMany(static step => step.RewardMstList, static (step, reward) => (Step: step, Reward: reward));
            ShowRows([.. rewards], (row, pair) => row.SetUI(pair.Reward, pair.Step, () => RewardGetProcessing(pair.Step)));
        }
    }

    void ShowRows<T>(List<T> entries, Action<RewardElm, T> fill)
    {
        // Must be set before ClearAndCreate, whose rows are filled through mFill. The closure
        // keeps its own list, so row indexes fit the rows being built.
        mFill = row => fill(row, entries[row.Index]);
        m_ScrollUI.ClearAndCreate(entries.Count);
    }

    void RewardGetProcessing(EventRewardDataWithMst step) =>
        MngEventData.SendReceiveEventReward(step, hasOverflow => OnReceived(SystemTextKey.Event_Reward_Get_Dialog, hasOverflow));

    void RewardAllGetProcessing()
    {
        // No request is sent when nothing can be received; the player gets a notice instead.
        if (!Steps.Any(static step => step.CanReceive)) Say(SystemTextKey.Event_Reward_All_Get_Btn_None, null);
        else MngEventData.SendReceiveEventRewardAll(mEventId, EVENT_REWARD_ACHIEVE_TYPE.PERSON,
            hasOverflow => OnReceived(SystemTextKey.Event_Reward_All_Get_Dialog, hasOverflow));
    }

    void OnReceived(SystemTextKey notice, bool hasOverflow)
    {
        // The reply can arrive after the page has been destroyed, which the comparison with null
        // detects.
        if (this == null) return;
        SetItemData();
        // The overflow notice waits until the first one is closed, so the two don't appear
        // together.
        Say(notice, hasOverflow ? static () => Dialog.SomeRewardOverflow(null) : null);
    }
}

/// <summary>The rewards of a band of ranks.</summary>
public class RewardRankingDialog : StandardDialog
{
    [SceneField] EventRewardSlots m_ItemList = null!;
    [SceneField] UIButtonEvent m_CloseBtn = null!;

    public void Open(EventRankingRewardMst band)
    {
        Open();
        Title = SystemTextKey.Event_Reward_Dialog_Title.ToText();
        // The icons get no tap action here, so this dialog only lists the rewards.
        m_ItemList.Show(RankingEventRewardListItem.RewardsOf(band), opensDetail: false, isSupplement: true);
    }

    protected override void SetUp() => m_CloseBtn.OnClick(() => Close());
}
