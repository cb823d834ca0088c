/*
 * Sends a local notification after the typed delay and shows the seconds passed since, with
 * m_StartTime as the only state between updates.
 */
namespace Velda.DebugCheck;

/// <summary>Schedules a notification after a typed number of seconds, and counts towards it.</summary>
public class LocalNotifyTest : DeskScene
{
    const int NotificationKey = 1;

    [SceneField] TextField m_InputField = null!;
    [SceneField] Label m_Text = null!;

    /// <summary>Null while nothing is scheduled.</summary>
    double? m_StartTime;

    protected override void SetUp()
    {
        m_InputField.Value = "10";
        Buttons.Add("Send", Schedule);
        Buttons.Add("Cancel", Cancel);
        // Comes after the field is filled, because the label repeats its text: "0.0 / 10".
        ShowTime(0);
    }

    protected override void DoUpdate()
    {
        if (m_StartTime is not { } start || !int.TryParse(m_InputField.Value, out var delay)) return;
        // The start was copied above, so the last time can still be shown after the field is
        // cleared.
        if (Clock.RealNow - start >= delay) m_StartTime = null;
        ShowTime(Math.Min(Clock.RealNow - start, delay));
    }

    void Schedule()
    {
        if (!int.TryParse(m_InputField.Value, out var delay))
        {
            Log.Info($"\"{m_InputField.Value}\" is no number of seconds");
            return;
        }
        // Clears the start time as well as the notification, so it has to run before the new start
        // is set.
        Cancel();
        m_StartTime = Clock.RealNow;
        LocalNotification.Send(delay, NotificationKey, "title", "ticker", "message");
    }

    void Cancel()
    {
        LocalNotification.Cancel(NotificationKey);
        m_StartTime = null;
        ShowTime(0);
    }

    void ShowTime(double seconds) => m_Text.Text = $"{seconds:0.0} / {m_InputField.Value}";
}
