namespace Velda;

/// <summary>A device that can show the player something later, outside the game.</summary>
public interface ILocalNotification
{
    void Init();

    /// <summary>Asks the player whether the game may remind him, where a device wants that.</summary>
    void RegisterForNotifications();

    /// <summary>A new notification takes the place of an earlier one with the same key.</summary>
    /// <param name="sec">From now.</param>
    void Send(int sec, int key, string title, string ticker, string message);

    void Cancel(int key);
}
