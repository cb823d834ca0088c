/*
 * Checks that pausing the application schedules reminders for running expeditions and that
 * resuming cancels them. A recording device takes the place of the static LocalNotification.Device
 * for each test and is exchanged again in Dispose.
 */
using Common;
using Fibra;
using Velda.Engine;
using Xunit;

namespace Velda.Game.Tests;

public class LocalNotificationTests : StoreTest
{
    sealed class Device : ILocalNotification
    {
        public readonly SortedDictionary<int, int> Scheduled = [];
        public void Init() { }
        public void RegisterForNotifications() { }
        /// <summary>
        /// Add throws on a key that is already there, so reminders left over from an earlier pause
        /// would make the test fail.
        /// </summary>
        public void Send(int sec, int key, string title, string ticker, string message) => Scheduled.Add(key, sec);
        public void Cancel(int key) => Scheduled.Remove(key);
    }

    readonly ILocalNotification m_usual = LocalNotification.Device;
    readonly Device m_device = new();

    public LocalNotificationTests() => LocalNotification.Device = m_device;

    public override void Dispose()
    {
        LocalNotification.Device = m_usual;
        base.Dispose();
    }

    static ExpeditionData Expedition(byte slot, long secondsAgo) =>
        new() { position_id = slot, chara_id = 1, expedition_id = 11, expedition_start_time = (uint)(UNIXTime.NowUnixTime - secondsAgo) };

    [Fact]
    public void WhatIsStillGoingOnIsRemindedOfWhileThePlayerIsAwayIfHeWants()
    {
        TimeManager.setServerTime("");
        // Slot 4 has no expedition. Of the others, slot 2 began 7200 seconds ago and is over.
        MngExpeditionData.SetData([Expedition(1, 600), Expedition(2, 7200), Expedition(3, 0), new() { position_id = 4 }]);
        Loop.SetPaused(true);
        // Nothing is scheduled before Init.
        Assert.Empty(m_device.Scheduled);
        Loop.SetPaused(false);

        LocalNotificationBehaviour.Instance.Init();
        Loop.SetPaused(true);
        Assert.Equal([2, 3], m_device.Scheduled.Keys);
        // Key 2 is the reminder for slot 1, not slot 2: of 3600 seconds 600 have gone, which
        // leaves 3000. The range allows for seconds that pass during the test.
        Assert.InRange(m_device.Scheduled[2], 2995, 3000);
        Loop.SetPaused(false);
        Assert.Empty(m_device.Scheduled);

        SaveDataManager.Instance.OptionSaveData.m_LocalNotifyActive = false;
        Loop.SetPaused(true);
        Assert.Empty(m_device.Scheduled);
    }
}
