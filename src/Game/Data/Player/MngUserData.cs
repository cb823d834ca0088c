/*
 * Holds the newest user, player, balance and Q3id status records and raises an event when one is
 * replaced. Init connects the server's messages to the setters and also ties the server clock to
 * TimeManager, so it must run before any of this data is read. The player and the billing record
 * both carry the balances, and their setters keep the two in step. Before the first messages,
 * readers find empty records and not null.
 */
namespace Common;

/// <summary>The player's user, progress and balances, with an event for each change.</summary>
public static class MngUserData
{
    static readonly ReactiveProperty<UserData> m_UserData = new(new UserData());
    static readonly ReactiveProperty<PlayerData> m_PlayerData = new(new PlayerData());
    static readonly ReactiveProperty<RecvBillingNotify> m_PlayerBillingNotifyData = new(new RecvBillingNotify());
    static readonly ReactiveProperty<RecvQ3idStatusNotify> m_Q3idStatusNotify = new(new RecvQ3idStatusNotify());
    /// <summary>
    /// Never set back, so Init takes effect once in a run.
    /// </summary>
    static bool m_IsInitialized;
    /// <summary>
    /// Filled by the server's notify and emptied by the first read through GetExpeditionBonusNum.
    /// </summary>
    static uint m_ExpeditionBonusNum;

    public static event Action<UserData>? UpdateUserDataEvent;
    public static event Action<PlayerData>? UpdatePlayerDataEvent;
    public static event Action<RecvBillingNotify>? UpdatePlayerBillingDataEvent;
    public static event Action<RecvQ3idStatusNotify>? UpdateQ3idStatusNotifyEvent;

    public static string UserCode { get; private set; } = "";

    /// <summary>
    /// Free and paid orbs together: 30 free and 20 paid give 50.
    /// </summary>
    public static uint GetPlayerTotalBillingPoint =>
        GetPlayerBillingData.billing_data.free_billing_point + GetPlayerBillingData.billing_data.paid_billing_point;

    public static UserData GetUserData => m_UserData.Value;
    public static PlayerData GetPlayerData => m_PlayerData.Value;
    public static RecvBillingNotify GetPlayerBillingData => m_PlayerBillingNotifyData.Value;
    public static RecvQ3idStatusNotify GetQ3idStatusData => m_Q3idStatusNotify.Value;

    /// <summary>Comes before the other stores, so that these find the new player record.</summary>
    public static void Init()
    {
        // A second pass would subscribe everything again, and each change would then be told
        // twice.
        if (m_IsInitialized) return;
        m_IsInitialized = true;
        // A reactive property hands its present value to a new subscriber. Skip(1) drops that one,
        // so the empty starting record doesn't raise an event.
        m_UserData.Skip(1).Subscribe(static data => UpdateUserDataEvent?.Invoke(data));
        m_PlayerData.Skip(1).Subscribe(static data => UpdatePlayerDataEvent?.Invoke(data));
        m_PlayerBillingNotifyData.Skip(1).Subscribe(static data => UpdatePlayerBillingDataEvent?.Invoke(data));
        m_Q3idStatusNotify.Skip(1).Subscribe(static data => UpdateQ3idStatusNotifyEvent?.Invoke(data));
        // The protocol takes the time it sends from TimeManager, which also notes when something
        // is posted.
        Protocol.ClientProtocol.SendServerTime = TimeManager.getSendServerTime;
        Protocol.ClientProtocol.Posting += TimeManager.setSendTime;
        // These handlers stay for the whole run. The server's time arrives by two ways, the server
        // info and the answer to a ping, and both set the same clock.
        Protocol.ClientProtocol
            .Recv_get_user_notify_completed(static notify => SetUserData(notify.user_data))
            .Recv_player_info_notify_completed(static notify => SetPlayerData(notify.player_data))
            .Recv_billing_notify_completed(SetPlayerBillingData)
            .Recv_get_server_info_notify_completed(static notify => TimeManager.setServerTime(notify.server_time))
            .Recv_ping_r_completed(static answer => TimeManager.setServerTime(answer.server_utc))
            .Recv_q3id_status_notify_completed(SetQ3idStatusData)
            .Recv_expedition_bonus_notify_completed(static notify => m_ExpeditionBonusNum = notify.expedition_bonus_num)
            .Recv_user_code_notify_completed(static notify => UserCode = notify.user_code);
    }

    public static void SetUserData(UserData data) => m_UserData.Value = data;

    public static void SetQ3idStatusData(RecvQ3idStatusNotify data) => m_Q3idStatusNotify.Value = data;

    /// <summary>The balances come with the player and by themselves: both records share the newest.</summary>
    public static void SetPlayerData(PlayerData data)
    {
        // The balances are shared before the player record is replaced, so that listeners to the
        // player event already read the new total.
        GetPlayerBillingData.billing_data = data.billing_data;
        m_PlayerData.Value = data;
        // Only a field inside the billing record changed, not the property's value, so its event
        // has to be raised by hand.
        UpdatePlayerBillingDataEvent?.Invoke(GetPlayerBillingData);
    }

    public static void SetPlayerBillingData(RecvBillingNotify data)
    {
        // The mirror of SetPlayerData: the player record gets the balances first, then the billing
        // property raises its own event.
        GetPlayerData.billing_data = data.billing_data;
        m_PlayerBillingNotifyData.Value = data;
        // The player record is still the same object, so its property stays silent and the event
        // is raised here.
        UpdatePlayerDataEvent?.Invoke(GetPlayerData);
    }

    /// <summary>Each bonus is told once.</summary>
    public static uint GetExpeditionBonusNum()
    {
        var count = m_ExpeditionBonusNum;
        // A second read gives 0 until the server names another bonus.
        m_ExpeditionBonusNum = 0;
        return count;
    }

    /// <summary>Negative once the end has passed.</summary>
    public static TimeSpan GetRemainTime(uint beginTime, uint needTime) =>
        TimeManager.GetTimeUntil(UNIXTime.ToDateTime(unchecked(beginTime + needTime)));

    /// <summary>Sets the clock by the server's. Before the server has told its time there is nothing to correct.</summary>
    public static void SynchronizeTime(bool isProtocolSync, Action? onSuccess, Action? onError)
    {
        // Nothing is sent in this case, and onSuccess runs before the method returns.
        if (!Protocol.IsInitialize || !TimeManager.IsRecv)
        {
            onSuccess.Call();
            return;
        }
        // The clock itself is set by the ping handler from Init. This listener only looks at the
        // result code and leads to onSuccess or onError through the dialog.
        Protocol.ClientProtocol
            .Recv_ping_r_completed_once(answer => Dialog.ResultCodeDialog(answer.ResultCode, onSuccess, onError))
            .send_ping_sync(isProtocolSync);
    }
}
