/*
 * Forwards notification calls to the one device held in Device, at first the desktop's; reminders
 * that were sent through one device can't be cancelled here once another has taken its place.
 */
namespace Velda;

/// <summary>Schedules notifications on the device that the game runs on.</summary>
public static class LocalNotification
{
    public static ILocalNotification Device { get; set; } = new DesktopNotification();

    public static void Init() => Device.Init();

    public static void RegisterForNotifications() => Device.RegisterForNotifications();

    public static void Send(int sec, int key, string title, string ticker, string message) => Device.Send(sec, key, title, ticker, message);

    public static void Cancel(int key) => Device.Cancel(key);

    public static void Cancel(IEnumerable<int> keyList)
    {
        foreach (var key in keyList) Device.Cancel(key);
    }
}
