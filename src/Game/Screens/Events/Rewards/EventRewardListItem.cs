/*
 * Draws one step of rewards as a row, with its rewards spread over a fixed set of slots. Setup
 * writes both the shown and the hidden state of its widgets, because the same row can be filled
 * again with another state or step. EventRewardSlots gives each slot its reward or hides it, and
 * EventRewardSlot looks up the icon, name and amount. A tap hands the row's current Data to the
 * callback stored by Setup.
 */
namespace Velda;

/// <summary>A step of an event's rewards: what it asks for, what it gives, and whether it can be received.</summary>
public class EventRewardListItem : ScrollItemBehaviour
{
    static readonly Color s_readyOutline = ConvertUtils.ToRGBA(0x7E5525FF), s_waitingOutline = ConvertUtils.ToRGBA(0x434F73FF);

    [SceneField] EventRewardSlots m_RewardList = null!;
    [SceneField] UIButtonEvent m_ReceiveButton = null!;
    [SceneField] Label m_ReceiveButtonLabel = null!;
    [SceneField] SceneNode m_ReceivedText = null!;
    [SceneField] SpriteWidget m_AchieveMark = null!;
    [SceneField] Label m_PointName = null!;
    [SceneField] Label m_PointValue = null!;

    Action<EventRewardDataWithMst> m_RequestReceive = null!;

    public EventRewardDataWithMst Data { get; private set; } = null!;

    public void Setup(EventRewardDataWithMst data, Action<EventRewardDataWithMst> requestReceive)
    {
        (Data, m_RequestReceive) = (data, requestReceive);
        m_RewardList.Show(data.RewardMstList, opensDetail: true, isSupplement: true);
        m_PointName.SetText(data.PointItemMst?.ItemName);
        var unit = data.PointItemMst != null ? SystemTextKey.GiftEvent_PersonItemGet : SystemTextKey.GiftEvent_TeamItemGet;
        m_PointValue.SetText(unit.ToText(data.AchievePoint));
        m_AchieveMark.SetSpriteName(data.IsAchieved ? "event_achieved" : "event_achieved_non");
        m_ReceivedText.SetActive(data.IsReceived);
        // Three looks result: a received step shows the text in place of the button, a step that
        // can be received shows a lit button that takes taps, and any other shows a dim one that
        // doesn't.
        m_ReceiveButton.SetActive(!data.IsReceived);
        m_ReceiveButton.SetEnableCollider(data.CanReceive);
        m_ReceiveButton.UISprite.SetSpriteName(data.CanReceive ? "common_button_11" : "common_button_11_off");
        m_ReceiveButtonLabel.EffectColor = data.CanReceive ? s_readyOutline : s_waitingOutline;
        m_ReceiveButtonLabel.SetText(
            data.CanReceive ? SystemTextKey.Event_Reward_Get_Btn_Achieve : SystemTextKey.Event_Reward_Get_Btn_None);
    }

    /// <summary>
    /// Data and the callback are read at the tap, not when the handler is set, so a refilled row
    /// sends its new step.
    /// </summary>
    protected override void OnWake() => m_ReceiveButton.OnClick(() => m_RequestReceive(Data));
}

/// <summary>Rewards side by side, as many as there are slots below it.</summary>
public class EventRewardSlots : SceneComponent
{
    /// <summary>From slot to slot where they gather in the middle; 0 leaves them where they stand.</summary>
    [SceneField] float m_CenteredPitch;

    /// <summary>
    /// Looked up once and kept. Inactive slots must be included, because Show switches off the
    /// unused ones and a slot missed here would never be shown again.
    /// </summary>
    EventRewardSlot[] Slots => field ??= [.. Node.GetComponentsInChildren<EventRewardSlot>(includeInactive: true)];

    /// <summary>
    /// Rewards beyond the number of slots are not shown.
    /// </summary>
    public void Show(IReadOnlyList<EventRewardMst> rewards, bool opensDetail, bool isSupplement)
    {
        foreach (var (index, slot) in Slots.Index())
        {
            slot.Node.SetActive(index < rewards.Count);
            if (index >= rewards.Count) continue;
            slot.Show(rewards[index], opensDetail, isSupplement);
            // Offsets lie evenly around zero: three rewards give -1, 0 and 1, two give -0.5 and
            // 0.5. The count is capped at the number of slots, so seven rewards in five slots
            // still start at -2 and stay centred.
            var fromMiddle = index - (Math.Min(rewards.Count, Slots.Length) - 1) / 2f;
            if (m_CenteredPitch > 0f) slot.Transform.LocalPosition = new Vector3(fromMiddle * m_CenteredPitch, 0f, 0f);
        }
    }
}

/// <summary>A reward with its name and its amount.</summary>
public class EventRewardSlot : SceneComponent
{
    /// <summary>A detail lies above the dialog of a band.</summary>
    const int DetailOrder = 20;

    [SceneField] RewardIcon m_Icon = null!;
    [SceneField] Label m_Name = null!;
    [SceneField] Label m_Amount = null!;

    RARITY m_rarity;

    /// <summary>
    /// Only a parent page whose IsEffectActive is false turns the effect off; a slot that has no
    /// EventPage above it keeps it on.
    /// </summary>
    public void UpdateEffect() =>
        m_Icon.SetRarityEffect(m_rarity, isEnable: Node.GetComponentInParent<EventPage>() is not { IsEffectActive: false });

    public void Show(EventRewardMst reward, bool opensDetail, bool isSupplement)
    {
        // Set before SetIcon, which receives UpdateEffect as a callback, so that the callback
        // finds the new rarity whenever it runs.
        m_rarity = reward.Rarity;
        var (type, id) = (reward.EventRewardType, reward.EventRewardDetailId);
        // The tap action is null unless the caller wants details and the type has one. The amount
        // goes to its own label, not to the icon.
        m_Icon.SetIcon(type, id, 0,
            opensDetail && type.HasDetail() ? () => DetailDialog.OpenSmartly(type, id, 0, null, DetailOrder) : null, null, UpdateEffect);
        m_Name.SetText(RewardUtils.GetRewardName(type, id, isSupplement));
        m_Amount.SetText(SystemTextKey.Event_Reward_Num.ToText(reward.EventRewardAmount));
    }
}
