/*
 * Turns the game's pause into reminders and its return into their removal. Once Init has been
 * called, OnPause first cancels every key and then, if the game is being paused and the player's
 * option allows it, lets the three RemindOf methods work out the seconds left. Remind drops what
 * is already due and sends the rest through LocalNotification. Each reminder has a fixed key from
 * LOCAL_NOTIFICATION_TYPE, which is how it is replaced or cancelled later.
 */
namespace Velda;

/// <summary>While the game is paused, reminds of full stamina, rested characters and finished expeditions.</summary>
public class LocalNotificationBehaviour : CSingletonSceneComponent<LocalNotificationBehaviour>
{
    public enum LOCAL_NOTIFICATION_TYPE
    {
        STAMINA = 0,
        CONDISION = 1,

        /// <summary>The first expedition; further ones take the numbers after it.</summary>
        EXPEDITION = 2,
        /// <summary>
        /// The bound of the keys and not a key itself: expeditions have 2 to 6, so at most five are
        /// reminded of. Raising it widens both s_allKeys and that limit.
        /// </summary>
        NEXT = 7,
    }

    /// <summary>
    /// The keys 0 to 6, so a reset reaches all reminders without knowing which were sent.
    /// </summary>
    static readonly int[] s_allKeys = [.. Enumerable.Range(0, (int)LOCAL_NOTIFICATION_TYPE.NEXT)];

    bool m_IsInit;

    /// <summary>There is a player now, whom to remind of something.</summary>
    public void Init()
    {
        if (m_IsInit) return;
        m_IsInit = true;
        LocalNotification.Init();
    }

    protected override void OnWake() => Node.SurviveSceneChange();

    public static void RegisterForNotifications() => LocalNotification.RegisterForNotifications();

    public static void Destroy()
    {
        if (IsInstanceExist) SceneObject.Destroy(Instance.Node);
    }

    public static void ResetAllLocalNotificationData() => LocalNotification.Cancel(s_allKeys);

    public static void AddLocalNotificationData(int key, int sec, string title, string ticker, string message) =>
        LocalNotification.Send(sec, key, title, ticker, message);

    public static void RemoveLocalNotificationData(int key) => LocalNotification.Cancel([key]);

    /// <summary>For trying notifications by hand; it takes the place of the one on stamina.</summary>
    public static void Debug_AddLocalNotificationData(int sec, string title, string ticker, string message) =>
        AddLocalNotificationData((int)LOCAL_NOTIFICATION_TYPE.STAMINA, sec, title, ticker, message);

    public static void Debug_RemoveLocalNotificationData() => RemoveLocalNotificationData((int)LOCAL_NOTIFICATION_TYPE.STAMINA);

    protected override void OnPause(bool isPaused)
    {
        // Until Init has run there is no player data to remind of, so a pause does nothing.
        if (!m_IsInit) return;
        // Done on pausing and on returning alike: it clears reminders that the returned player no
        // longer needs, and leaves none behind from an earlier pause when the option is off.
        ResetAllLocalNotificationData();
        if (!isPaused || !SaveDataManager.Instance.OptionSaveData.m_LocalNotifyActive) return;
        RemindOfStamina();
        RemindOfCondition();
        RemindOfExpeditions();
    }

    static void RemindOfStamina()
    {
        var header = HeaderFooterManager.Instance;
        // Must precede the reading of StaminaRecoveryTime, which would otherwise be as old as the
        // header's last update.
        header.UpdateTime();
        Remind(LOCAL_NOTIFICATION_TYPE.STAMINA, header.StaminaRecoveryTime,
            SystemTextKey.LocalNotification_StaminaTitle, SystemTextKey.LocalNotification_StaminaTicker,
            SystemTextKey.LocalNotification_StaminaMessage);
    }

    /// <summary>One reminder, when the last character has recovered.</summary>
    static void RemindOfCondition() => Remind(
        LOCAL_NOTIFICATION_TYPE.CONDISION,
        MngCharaData.List.Select(static chara => chara.GetConditionRecoveryTime()).DefaultIfEmpty().Max(),
        SystemTextKey.LocalNotification_ConditionTitle, SystemTextKey.LocalNotification_ConditionTicker,
        SystemTextKey.LocalNotification_ConditionMessage);

    static void RemindOfExpeditions()
    {
        var key = LOCAL_NOTIFICATION_TYPE.EXPEDITION;
        foreach (var slot in MngExpeditionData.List)
        {
            // Passes over slots without a character and expeditions that the master data doesn't
            // know.
            if (slot.chara_id == 0 || MngExpeditionData.GetExpeditionDataMst(slot.expedition_id) is not { } expedition) continue;
            // Seconds until the return: a start at 1000 with a length of 600 leaves 400 when it is
            // 1200 now.
            var rest = slot.expedition_start_time + expedition.ExpeditionTime - UNIXTime.NowUnixTime;
            // Finished expeditions use up no key, since key advances only with a reminder; once it
            // reaches NEXT, later slots in the list go without.
            if (rest < 1 || key == LOCAL_NOTIFICATION_TYPE.NEXT) continue;
            Remind(key++, rest,
                SystemTextKey.LocalNotification_ExpeditionTitle, SystemTextKey.LocalNotification_ExpeditionTicker,
                SystemTextKey.LocalNotification_ExpeditionMessage);
        }
    }

    static void Remind(LOCAL_NOTIFICATION_TYPE key, long seconds, SystemTextKey title, SystemTextKey ticker, SystemTextKey message)
    {
        // Zero or less means that the moment has passed; an empty character list also arrives here
        // as 0. Larger values are capped at int.MaxValue before the cast, which could otherwise
        // turn them negative.
        if (seconds <= 0) return;
        AddLocalNotificationData((int)key, (int)Math.Min(seconds, int.MaxValue), title.ToText(), ticker.ToText(), message.ToText());
    }
}
