namespace Gacha;

/// <summary>Finds out what a draw has put into the present box for lack of room, by comparing the box before and after.</summary>
sealed class PresentBoxWatch
{
    /// <summary>Null while nothing is known of the box.</summary>
    HashSet<ulong>? m_known;
    PresentBox[] m_arrived = [];

    public bool IsCardOverflow => HasArrived(REWARD_TYPE.CARD) && MngCardData.Count >= MngInventoryData.MaxCardCount;

    public bool IsEquipOverflow => HasArrived(REWARD_TYPE.EQUIP) && MngEquipData.List.Count >= MngInventoryData.MaxEquipCount;

    public bool IsItemOverflow => m_arrived.Any(static present =>
        (REWARD_TYPE)present.reward_type is (REWARD_TYPE.MATERIAL or REWARD_TYPE.GIFT or REWARD_TYPE.ITEM) and var type
        && RewardUtils.GetOwnsAmount(type, present.detail_id) >= type.InventoryLimit());

    /// <summary>Before a draw. Only the first one has to ask.</summary>
    public void Begin(Action onComplete)
    {
        if (m_known == null) Update(onComplete);
        else onComplete();
    }

    /// <summary>After a draw. When the server won't tell, nothing counts as arrived: the draw is paid for, and has to be shown.</summary>
    public void Update(Action onComplete)
    {
        var before = m_known;
        (m_known, m_arrived) = (null, []);
        Protocol.ClientProtocol
            .Recv_present_box_data_list_notify_completed_once(notify =>
            {
                m_known = [.. notify.present_data_list.Select(static present => present.present_incid)];
                if (before != null) m_arrived = [.. notify.present_data_list.Where(present => !before.Contains(present.present_incid))];
            })
            .Recv_get_present_box_list_r_completed_once(answer => answer.ShowThen(onComplete))
            .send_get_present_box_list();
    }

    bool HasArrived(REWARD_TYPE type) => m_arrived.Any(present => (REWARD_TYPE)present.reward_type == type);
}
